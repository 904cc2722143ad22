using System.Text;

namespace Calyra.Solitaire;

/// <summary>
/// The cards of a game without their views, to play ahead on. A copy costs as much as the list of its containers.
/// </summary>
public sealed class SolverBoard
{
    private readonly SolverContainer?[] containers;
    private readonly int foundations;
    private readonly int piles;

    private SolverBoard(SolverContainer?[] containers, int foundations, int piles)
    {
        this.containers = containers;
        this.foundations = foundations;
        this.piles = piles;
        foreach (var container in containers) Key += container?.Key ?? 0;
    }

    private SolverBoard(SolverBoard source)
    {
        containers = [.. source.containers];
        (foundations, piles, Key) = (source.foundations, source.piles, source.Key);
    }

    public SolverContainer? Stock => containers[0];
    public SolverContainer? Waste => containers[1];
    public ReadOnlySpan<SolverContainer> Foundations => containers.AsSpan(FirstFoundation, foundations)!;
    public ReadOnlySpan<SolverContainer> Piles => containers.AsSpan(FirstPile, piles)!;
    public ReadOnlySpan<SolverContainer> Cells => containers.AsSpan(FirstCell)!;

    /// <summary>The same for two boards exactly when <see cref="BoardHash"/> is.</summary>
    public ulong Key { get; private set; }

    private const int FirstFoundation = 2;
    private int FirstPile => FirstFoundation + foundations;
    private int FirstCell => FirstPile + piles;

    public static SolverBoard FromOriginalBoard(Stock? stock, Waste? waste, IReadOnlyList<Foundation> foundations, IReadOnlyList<Pile> piles,
        IReadOnlyList<Cell> cells) =>
        new([Copy(stock), Copy(waste), .. foundations.Select(Copy), .. piles.Select(Copy), .. cells.Select(Copy)], foundations.Count, piles.Count);

    private static SolverContainer? Copy(BaseSolitaireObject? container) => container is null ? null : new SolverContainer(
        container.ContainerType, container.Id, [.. container.Cards.Select(card => new SolverCard(card.Id, card.Suit, card.Rank, card.IsFacingFront))]);

    public SolverBoard Clone() => new(this);

    public SolverContainer this[ContainerType type, int id]
    {
        get => containers[PlaceOf(type, id)]!;
        private set
        {
            ref var container = ref containers[PlaceOf(type, id)];
            Key += value.Key - container!.Key;
            container = value;
        }
    }

    private int PlaceOf(ContainerType type, int id) => type switch
    {
        ContainerType.STOCK => 0,
        ContainerType.WASTE => 1,
        ContainerType.FOUNDATION => FirstFoundation + id,
        ContainerType.PILE => FirstPile + id,
        ContainerType.CELL => FirstCell + id,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No board has such a place"),
    };

    /// <summary>The card goes with all cards on it, and what it uncovers turns up.</summary>
    public void ExecuteMove(SolverUndoRecord move)
    {
        var origin = this[move.Origin, move.OriginId];
        var start = origin.IndexOf(move.Card.Id);
        this[move.Destination, move.DestinationId] = this[move.Destination, move.DestinationId].With(origin.Cards[start..]);
        this[move.Origin, move.OriginId] = origin.Without(start);
    }

    /// <summary>The board as text, from which journey levels are dealt.</summary>
    public string BoardHash()
    {
        var text = new StringBuilder();
        AppendCards(Stock);
        text.Append('w');
        AppendCards(Waste);
        text.Append('p');
        foreach (var pile in Piles)
        {
            text.Append($"{pile.Cards.Length:00}");
            AppendCards(pile);
        }
        text.Append('f');
        foreach (var foundation in Foundations)
        {
            text.Append('n');
            if (!foundation.IsEmpty) text.Append("hcds"[(int)foundation.Cards[0].Suit]).Append(foundation.Cards.Length + 52);
        }
        return text.ToString();

        void AppendCards(SolverContainer? container)
        {
            if (container is null) return;
            foreach (var card in container.Cards) text.Append($"{(card.IsFacingFront ? 'a' : 'b')}{card.Id:00}");
        }
    }
}

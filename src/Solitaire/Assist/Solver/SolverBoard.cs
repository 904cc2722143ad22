/*
 * Keeps a game's containers in one array: piles, foundations, cells, then stock and waste as the
 * last two. The spans, the indexer and PlaceOf all rely on that order, which FromOriginalBoard
 * sets up. A move changes the board in place by putting other containers into the slots, so
 * whoever tries something out makes a Clone first. Key and BoardHash describe the position that
 * results.
 */
using System.Text;

namespace Calyra.Solitaire;

/// <summary>
/// The cards of a game without their views, to play ahead on. A copy costs as much as the list of its containers.
/// </summary>
public sealed partial class SolverBoard
{
    // In the order in which a card is looked for.
    private readonly SolverContainer?[] containers;
    /// <summary>
    /// The two counts mark where each kind begins. With 7 piles, 4 foundations and no cells, the
    /// foundations are at 7 to 10, the stock at 11 and the waste at 12.
    /// </summary>
    private readonly int piles;
    private readonly int foundations;

    private SolverBoard(SolverContainer?[] containers, int piles, int foundations) =>
        (this.containers, this.piles, this.foundations) = (containers, piles, foundations);

    /// <summary>
    /// A view into the array, not a copy: later moves on this board show through it.
    /// </summary>
    public ReadOnlySpan<SolverContainer> Piles => containers.AsSpan(0, piles)!;
    public ReadOnlySpan<SolverContainer> Foundations => containers.AsSpan(piles, foundations)!;
    public ReadOnlySpan<SolverContainer> Cells => containers.AsSpan((piles + foundations)..^2)!;
    /// <summary>
    /// Null when the game has no stock; the slot is there all the same, so that the places from the
    /// end hold.
    /// </summary>
    public SolverContainer? Stock => containers[^2];
    public SolverContainer? Waste => containers[^1];

    /// <summary>The same for two boards exactly when <see cref="BoardHash"/> is.</summary>
    public ulong Key
    {
        get
        {
            var key = 0ul;
            // A sum doesn't depend on the order, so only the containers' own keys can tell which
            // place each of them is in.
            foreach (var container in containers) key += container?.Key ?? 0;
            return key;
        }
    }

    public static SolverBoard FromOriginalBoard(BaseGameController game) => new(
        [.. game.Piles.Select(Copy), .. game.Foundations.Select(Copy), .. game.Cells.Select(Copy), Copy(game.Stock), Copy(game.Waste)],
        game.Piles.Count, game.Foundations.Count);

    private static SolverContainer? Copy(BaseSolitaireObject? container) => container is null ? null : new SolverContainer(
        container.ContainerType, container.Id, [.. container.Cards.Select(card => new SolverCard(card.Id, card.Suit, card.Rank, card.IsFacingFront))]);

    /// <summary>
    /// The array is new but the containers are shared; a move on one board fills slots of its own
    /// array only.
    /// </summary>
    public SolverBoard Clone() => new([.. containers], piles, foundations);

    public SolverContainer this[ContainerType type, int id]
    {
        get => containers[PlaceOf(type, id)]!;
        private set => containers[PlaceOf(type, id)] = value;
    }

    /// <summary>
    /// Ids count from 0 within each kind and must follow the order in which the containers were
    /// copied. Stock and waste ignore theirs.
    /// </summary>
    private int PlaceOf(ContainerType type, int id) => type switch
    {
        ContainerType.PILE => id,
        ContainerType.FOUNDATION => piles + id,
        ContainerType.CELL => piles + foundations + id,
        ContainerType.STOCK => containers.Length - 2,
        ContainerType.WASTE => containers.Length - 1,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No board has such a place"),
    };

    /// <summary>The card goes with all cards on it, and what it uncovers turns up.</summary>
    public void ExecuteMove(SolverUndoRecord move)
    {
        var origin = this[move.Origin, move.OriginId];
        var start = origin.IndexOf(move.Card.Id);
        // With the card at index 3 of 5, the cards at 3 and 4 go over. The slice is taken from the
        // origin as read above, before either slot is written.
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
            // Nothing separates the piles, so the count in two digits tells where each ends. An
            // open card 5 is written a05, a hidden card 12 b12.
            text.Append($"{pile.Cards.Length:00}");
            AppendCards(pile);
        }
        text.Append('f');
        foreach (var foundation in Foundations)
        {
            text.Append('n');
            // The suit is that of the lowest card. Four hearts give nh56, and an empty foundation
            // only the n.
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

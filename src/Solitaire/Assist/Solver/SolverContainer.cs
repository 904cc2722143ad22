namespace Calyra.Solitaire;

/// <summary>
/// A place with its cards, bottom to top. It never changes: a move makes new ones of the two that it touches, and all
/// boards share the rest.
/// </summary>
public sealed class SolverContainer
{
    private readonly SolverCard[] cards;
    private ulong key;

    public SolverContainer(ContainerType containerType, int id, SolverCard[] cards)
    {
        ContainerType = containerType;
        Id = id;
        this.cards = cards;
    }

    public ContainerType ContainerType { get; }
    public int Id { get; }
    public ReadOnlySpan<SolverCard> Cards => cards;
    public bool IsEmpty => cards.Length == 0;
    public SolverCard Top => cards[^1];
    public SolverCard Bottom => cards[0];

    /// <summary>Its part of the board's key.</summary>
    public ulong Key => key == 0 ? key = MakeKey() : key;

    /// <summary>Face-down cards lie below all others.</summary>
    public int HiddenCards
    {
        get
        {
            var hidden = 0;
            while (hidden < cards.Length && !cards[hidden].IsFacingFront) hidden++;
            return hidden;
        }
    }

    /// <summary>Where the run of one suit begins that ends with the top card: in Spider, what moves together.</summary>
    public int StartOfTopRun()
    {
        var start = cards.Length - 1;
        while (start > 0 && cards[start - 1].IsFacingFront && cards[start].ContinuesSuitOf(cards[start - 1])) start--;
        return start;
    }

    public int IndexOf(int cardId) => Array.FindIndex(cards, card => card.Id == cardId);

    /// <summary>What stays when the card at this place leaves with all cards on it. A hidden card turns up.</summary>
    public SolverContainer Without(int start)
    {
        var left = cards[..start];
        if (start > 0) left[^1] = left[^1].Turned(isFacingFront: true);
        return new SolverContainer(ContainerType, Id, left);
    }

    /// <summary>What stays of a place where cards keep their side.</summary>
    public SolverContainer Upto(int start) => new(ContainerType, Id, cards[..start]);

    public SolverContainer WithTopHidden() => new(ContainerType, Id, [.. cards[..^1], Top.Turned(isFacingFront: false)]);

    public SolverContainer With(ReadOnlySpan<SolverCard> added) => new(ContainerType, Id, [.. cards, .. added]);

    // As in the written key of a board: cells don't count, and a foundation is its suit and height.
    private ulong MakeKey()
    {
        if (ContainerType == ContainerType.CELL) return 0;
        var key = Mix((ulong)ContainerType << 8 | (uint)Id, 1);
        if (ContainerType == ContainerType.FOUNDATION) return IsEmpty ? key : Mix(key, (ulong)cards[0].Suit << 8 | (uint)cards.Length);
        foreach (var card in cards) key = Mix(key, (ulong)card.Code + 1);
        return key;
    }

    private static ulong Mix(ulong key, ulong value)
    {
        key = (key ^ value) * 0x9E3779B97F4A7C15;
        return key ^ key >> 29;
    }
}

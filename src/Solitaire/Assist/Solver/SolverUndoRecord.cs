namespace Calyra.Solitaire;

/// <summary>
/// A move from place to place, which can be played on any board where the card lies there. Millions of them wait in a long
/// search, so it is kept small.
/// </summary>
public readonly record struct SolverUndoRecord
{
    private readonly byte origin;
    private readonly byte originId;
    private readonly byte destination;
    private readonly byte destinationId;
    private readonly byte hiddenCards;

    public SolverUndoRecord(ContainerType origin, int originId, SolverCard card, ContainerType destination, int destinationId)
    {
        (this.origin, this.originId) = ((byte)origin, (byte)originId);
        Card = card;
        (this.destination, this.destinationId) = ((byte)destination, (byte)destinationId);
    }

    public SolverUndoRecord(PlacedCard card, SolverContainer destination)
        : this(card.Place.ContainerType, card.Place.Id, card.Card, destination.ContainerType, destination.Id) =>
        hiddenCards = (byte)card.Place.HiddenCards;

    public ContainerType Origin => (ContainerType)origin;
    public int OriginId => originId;
    public SolverCard Card { get; }
    public ContainerType Destination => (ContainerType)destination;
    public int DestinationId => destinationId;

    /// <summary>How many lay face down where the card came from when the move was planned.</summary>
    public int HiddenCards => hiddenCards;

    /// <summary>The player made this move; it is to be taken back.</summary>
    public bool IsUndo { get; init; }
}

namespace Calyra.Solitaire;

// Questions about the board that hints, solver, layout and the families ask.
public abstract partial class BaseGameController
{
    public BaseSolitaireObject? GetCardContainerObject(Card card) => GetCardContainerObject(card.ContainerType, card.ContainerId);

    public BaseSolitaireObject? GetCardContainerObject(ContainerType containerType, int containerId) => containerType switch
    {
        ContainerType.STOCK => Stock,
        ContainerType.WASTE => Waste,
        ContainerType.PILE => At(Piles, containerId),
        ContainerType.FOUNDATION => At(Foundations, containerId),
        ContainerType.CELL => At(Cells, containerId),
        _ => null,
    };

    private static T? At<T>(IReadOnlyList<T> containers, int id) where T : class =>
        id >= 0 && id < containers.Count ? containers[id] : null;

    /// <summary>Stock, waste, foundations, piles and cells, as far as this game has them.</summary>
    public IEnumerable<BaseSolitaireObject> AllContainers()
    {
        if (Stock is not null) yield return Stock;
        if (Waste is not null) yield return Waste;
        foreach (var foundation in Foundations) yield return foundation;
        foreach (var pile in Piles) yield return pile;
        foreach (var cell in Cells) yield return cell;
    }

    public static bool AreCardsWithSameColor(AbstractCard first, AbstractCard second) => !CalyraCommon.AreSuitsOfOppositeColor(first.Suit, second.Suit);

    public int HowManyCardsInFoundations() => Foundations.Sum(foundation => foundation.CardsCount);

    public List<Card> GetAllDraggableCards() => [.. AllContainers().SelectMany(container => container.Cards).Where(IsDraggable)];

    public Card? GetBottomDraggableCard(BaseSolitaireObject container) => container.Cards.Find(IsDraggable);

    public bool AreAllCardsInContainerDraggable(BaseSolitaireObject container) =>
        container.BottomCard is not { } bottom || IsDraggable(bottom);

    /// <summary>If it came to its top now. Any card will do where the stock is dealt once and can't lead round and round.</summary>
    public virtual bool CouldLeaveWaste(Card card) => true;

    public int GetNumberOfCardsToDealFromStockToPiles() => Math.Min(Stock?.CardsCount ?? 0, Piles.Count);

    public bool AreAllPilesRevealedAndOrdered() =>
        Piles.All(pile => pile.IsEmpty || pile.NumberOfRevealedCardsOrderedBySuit() == pile.CardsCount);

    public int HowManyCardsOfHighestRankAreInPilesBottomOrFoundations()
    {
        var highest = HighestRank;
        return Piles.Count(pile => pile.BottomCard is { IsFacingFront: true } card && card.Rank == highest)
            + Foundations.Count(foundation => foundation.TopCard?.Rank == highest);
    }

    /// <summary>The rank that fills an empty pile where only kings may.</summary>
    public Rank HighestRank => JourneyLevel is { KingNotTheHighestRank: true } level ? level.HighestRank : Rank.KING;

    /// <summary>Face up below the top card, and ranks never rise towards it: nothing hides a card that is needed earlier.</summary>
    protected bool AreAllCardsInPilesRevealedAndInDescendingOrder()
    {
        foreach (var pile in Piles)
            for (var i = 0; i < pile.CardsCount - 1; i++)
                if (!pile.Cards[i].IsFacingFront || pile.Cards[i].Rank < pile.Cards[i + 1].Rank) return false;
        return true;
    }
}

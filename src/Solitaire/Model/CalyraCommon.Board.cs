namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    public static bool AreSuitsOfOppositeColor(Suit suit1, Suit suit2) => (int)suit1 % 2 != (int)suit2 % 2;

    public static bool AreTwoCardsListsIdentical(IReadOnlyList<AbstractCard> firstCardsList, IReadOnlyList<AbstractCard> secondCardsList) =>
        firstCardsList.Count == secondCardsList.Count
        && firstCardsList.Zip(secondCardsList).All(pair =>
            pair.First.Rank == pair.Second.Rank && pair.First.Suit == pair.Second.Suit && pair.First.IsFacingFront == pair.Second.IsFacingFront);

    public static int GetCardPositionInContainer(Card card) =>
        Singletons.Instance.Game!.GetCardContainerObject(card)!.GetCardPositionInContainer(card);

    /// <summary>The card right below in the same container.</summary>
    public static Card? PreviousCardInContainer(Card card)
    {
        var position = GetCardPositionInContainer(card);
        return position > 0 ? Singletons.Instance.Game!.GetCardContainerObject(card)!.Cards[position - 1] : null;
    }

    /// <summary>Whether a card of a shaped board still lies under another one.</summary>
    public static bool IsCardOverlappedInPyramid(IReadOnlyList<Cell> cells, BaseGameRules rules, Card card)
    {
        foreach (var slot in rules.PyramidStructure!.OverlappingCells(card.ContainerId))
            if (cells[slot].NotEmpty) return true;
        return false;
    }

    /// <summary>Asked before a move that takes one covering card away.</summary>
    private static bool WillCellBeUnblockedAfterTheMove(int cellId)
    {
        var game = Singletons.Instance.Game!;
        return game.Rules.PyramidStructure!.OverlappingCells(cellId).Count(slot => game.Cells[slot].NotEmpty) < 2;
    }

    /// <summary>Of the slots under the card and its destination: how many the move frees, and how many there are.</summary>
    public static (int Freed, int Examined) NumberOfCellsAndCardsMoveCanFreeInPyramid(Card card, BaseSolitaireObject dropZone)
    {
        var slots = SlotsUnderMove(card, dropZone) ?? [];
        return (slots.Count(WillCellBeUnblockedAfterTheMove), slots.Count);
    }

    /// <summary>An empty slot that the move frees gives an absent card; without a shaped board there is no list at all.</summary>
    public static List<Card?>? CardsTheMoveCanFreeInPyramid(Card card, BaseSolitaireObject dropZone) =>
        SlotsUnderMove(card, dropZone)?
            .Where(WillCellBeUnblockedAfterTheMove)
            .Select(slot => Singletons.Instance.Game!.Cells[slot].TopCard)
            .ToList();

    private static List<int>? SlotsUnderMove(Card card, BaseSolitaireObject dropZone)
    {
        if (Singletons.Instance.Game?.Rules.PyramidStructure is not { } structure) return null;
        return
        [
            .. card.ContainerType == ContainerType.CELL ? structure.OverlappedCells(card.ContainerId) : [],
            .. dropZone is Cell ? structure.OverlappedCells(dropZone.Id) : [],
        ];
    }
}

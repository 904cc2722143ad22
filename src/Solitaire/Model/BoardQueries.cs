/*
 * Answers questions about cards for any card type, the solver's included, from the arguments alone
 * and without touching the running game.
 */
namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    /// <summary>
    /// The counts are compared first because Zip stops at the shorter list. Order matters, the face
    /// does not.
    /// </summary>
    public static bool AreTwoCardsListsIdentical(IReadOnlyList<AbstractCard> firstCardsList, IReadOnlyList<AbstractCard> secondCardsList) =>
        firstCardsList.Count == secondCardsList.Count
        && firstCardsList.Zip(secondCardsList).All(pair => pair.First.Rank == pair.Second.Rank && pair.First.Suit == pair.Second.Suit);

    /// <summary>Whether a card of a shaped board still lies under another one.</summary>
    public static bool IsCardOverlappedInPyramid<T>(IReadOnlyList<AbstractBaseSolitaireObject<T>> cells, BaseGameRules rules, T card)
        where T : AbstractCard
    {
        // Slot numbers serve as indexes into cells.
        foreach (var slot in rules.PyramidStructure!.OverlappingCells(card.ContainerId))
            if (cells[slot].NotEmpty) return true;
        return false;
    }
}

/*
 * Adds the tags for a card that comes down from a foundation and for one that leaves a free cell.
 * AddAll calls AddOfLowering and AddOfLeavingCell, and the former lets TagOfPileThatGains judge
 * one pile at a time. They ask which other cards could then lie on the moved card, while the board
 * still stands as it was.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

// What a card that comes down from a foundation is good for, and what free cells open up.
public sealed partial class HintTags
{
    private void AddOfLowering()
    {
        if (card.Rank <= Rank.TWO)
        {
            tags.Add(MOVE_FROM_FOUNDATION_OF_ACE_AND_TWO);
            return;
        }
        // The first pile that gains ends the search, so several such piles still add a single tag.
        foreach (var pile in board.PilesBeside(dropZone))
            if (TagOfPileThatGains(pile) is { } tag)
            {
                tags.Add(tag);
                break;
            }
        if (game.Cells.Any(cell => cell != dropZone && cell.TopCard is { } top && game.IsDraggable(top) && board.CanLieOn(card, top)))
            tags.Add(MOVE_FROM_FOUNDATION_TO_ALLOW_MOVE_FROM_ANOTHER_CELL);
    }

    /// <summary>Whether cards of the pile could go onto the card once it has come down.</summary>
    private HintFilter? TagOfPileThatGains(Pile pile)
    {
        var (top, start) = (pile.TopCard!, game.GetBottomDraggableCard(pile));
        var wouldOnlyFreePile = start == pile.BottomCard && board.AreEmptyPilesWorthless;
        if (board.IsKlondikeOrVegas && start is not null && !wouldOnlyFreePile && board.CanLieOn(card, start))
            return MOVE_FROM_FOUNDATION_TO_ALLOW_MOVE_FROM_ANOTHER_PILE_BOTTOM_DRAGGABLE_CARD;
        if (!game.IsDraggable(top) || !board.CanLieOn(card, top)) return null;

        // With alternating colours the top card has to be the whole movable run, and in FreeCell
        // an empty cell could take it anyway.
        var isWorthIt = !board.AlternatesColors || (start == top && !wouldOnlyFreePile && !(board.IsFreecell && board.EmptyCells > 0));
        return isWorthIt ? MOVE_FROM_FOUNDATION_TO_ALLOW_MOVE_FROM_ANOTHER_PILE_TOP_CARD : null;
    }

    /// <summary>
    /// Without a card below, TrueForAll would be true for the empty list, hence the check of the
    /// position.
    /// </summary>
    private bool CanAllCardsBelowGoToFoundation() =>
        position > 0 && origin is not Foundation && origin.Cards[..position].TrueForAll(board.DoesFoundationTake);

    private void AddOfLeavingCell()
    {
        foreach (var cell in game.Cells)
            if (cell != origin && cell.TopCard is { } other && board.CanLieOn(card, other))
                tags.Add(MOVE_FROM_CELL_TO_EMPTY_PILE_TO_ALLOW_MOVE_FROM_ANOTHER_CELL);

        // Counted as after the move to an empty pile: 2 empty piles and 1 empty cell become 1 and
        // 2.
        var limit = BaseGameController.FreecellMovingCardsAmountLimit(board.EmptyPiles - 1, board.EmptyCells + 1);
        // The run must fit the limit and have no other pile that would take it already.
        foreach (var pile in game.Piles)
            if (game.GetBottomDraggableCard(pile) is { } start && board.CanLieOn(card, start)
                && pile.CardsCount - pile.GetCardPositionInContainer(start) <= limit
                && !board.PilesBeside(pile).Any(other => board.CanLieOn(other.TopCard!, start)))
                tags.Add(MOVE_FROM_CELL_TO_EMPTY_PILE_TO_MOVE_BOTTOM_DRAGGABLE_PILE_CARD_OVER_IT);
    }
}

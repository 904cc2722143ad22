/*
 * Looks at the cards that stay in the origin and tags what they could do once the moving card is
 * gone. AddOfCardBelow chooses the FreeCell, Spider or Alaska branch by the rules of the board,
 * and only when a card lies below, so the position is at least 1 here. The Spider branch asks
 * where the card below could go and what could go onto it, then whether its run could complete a
 * suit.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

// What the cards that are left underneath could do next.
public sealed partial class HintTags
{
    /// <summary>The rest of the run that could have moved as a whole.</summary>
    private void AddOfSetUnderneathInFreecell()
    {
        var start = game.GetBottomDraggableCard(origin);
        // If the card starts the run itself, nothing of the run stays behind.
        if (start is null || start == card || dropZone is not Pile { NotEmpty: true }) return;

        // A run of the same length waits there already: the change is only worth it for what lies below.
        var mayTakeEmptyPile = false;
        if (game.GetBottomDraggableCard(dropZone) is { } otherStart && otherStart.Rank == start.Rank)
        {
            if (!IsBelowWantedByFoundation(start) || IsBelowWantedByFoundation(otherStart)) return;
            mayTakeEmptyPile = true;
        }

        // A run that starts at 3 leaves 2 cards when the moving card is at 5.
        var left = position - origin.GetCardPositionInContainer(start);
        foreach (var zone in game.GetFreecellHiddenDropZones(start))
        {
            // An empty pile counts only in the case of equal runs, and not for a run that is the
            // whole pile, which would just change places.
            if (zone.IsEmpty && !(mayTakeEmptyPile && start != origin.BottomCard)) continue;
            // An empty pile that is the destination can't help to carry the cards, so it is taken
            // off the count.
            if (BaseGameController.FreecellMovingCardsAmountLimit(board.EmptyPiles - (zone.IsEmpty ? 1 : 0), board.EmptyCells) < left) continue;
            tags.Add(zone.IsEmpty ? WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_TO_EMPTY_PILE : WILL_ENABLE_TO_MOVE_SET_UNDERNEATH);
            return;
        }
    }

    private bool IsBelowWantedByFoundation(Card start) => CalyraCommon.PreviousCardInContainer(start) is { } below && board.DoesFoundationTake(below);

    private void AddOfSetUnderneathInSpider(Card below)
    {
        if (below.IsFacingFront)
        {
            AddOfMovingBelow(below);
            AddOfBuildingOnBelow(below);
        }
        if (!game.IsDraggable(below)) AddOfCompletingSuitWith(SetUnderneath());
    }

    private void AddOfMovingBelow(Card below)
    {
        // The card below is then in the middle of a run and not its start.
        if (position > 1 && origin.Cards[position - 2] is { IsFacingFront: true } next && below.ContinuesSuitOf(next)) return;
        var tag = position == 1 ? WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_AND_EMPTY_PILE_SAME_SUIT : WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_SAME_SUIT;
        // Each pile that fits adds the tag again, which counts in the ranking.
        foreach (var pile in board.PilesBeside(dropZone))
            if (below.ContinuesSuitOf(pile.TopCard!)) tags.Add(tag);
    }

    private void AddOfBuildingOnBelow(Card below)
    {
        foreach (var pile in board.PilesBeside(origin))
        {
            if (game.GetBottomDraggableCard(pile) is not { } start || start.Rank != below.Rank - 1) continue;
            HintFilter? tag = (start == pile.BottomCard, start.Suit == below.Suit) switch
            {
                (true, true) => WILL_ENABLE_TO_MOVE_SET_ON_TOP_AND_EMPTY_PILE_SAME_SUIT,
                (true, false) => WILL_ENABLE_TO_MOVE_SET_ON_TOP_AND_EMPTY_PILE,
                (false, true) => WILL_ENABLE_TO_MOVE_SET_ON_TOP_SAME_SUIT,

                // One card of this rank would only take the place of another.
                _ => card.Rank == below.Rank - 1 ? null : WILL_ENABLE_TO_MOVE_SET_ON_TOP,
            };
            if (tag is { } found && !tags.Contains(found)) tags.Add(found);
        }
    }

    /// <summary>The run of one suit that ends with the card below, from there down.</summary>
    private List<Card> SetUnderneath()
    {
        // Goes from the top down: the first entry lies directly under the moving card, the last
        // one deepest.
        List<Card> set = [origin.Cards[position - 1]];
        for (var i = position - 2; i >= 0 && origin.Cards[i].IsFacingFront && set[^1].ContinuesSuitOf(origin.Cards[i]); i--) set.Add(origin.Cards[i]);
        return set;
    }

    private void AddOfCompletingSuitWith(List<Card> set)
    {
        if (CanEndSuitElsewhere(set)) tags.Add(WILL_ENABLE_TO_COMPLETE_STREAK_WITH_SET_UNDERNEATH);
        foreach (var pile in board.PilesBeside(origin))
        {
            if (game.GetBottomDraggableCard(pile) is not { } start || start.Suit != set[0].Suit) continue;
            // A set of 5 in a suit of 13 lacks 8 cards, which have to be the top 8 of the pile.
            if (HoldsRestOfSuit(pile, set[0], DeckRules.SuitLength - set.Count)) tags.Add(WILL_ENABLE_TO_COMPLETE_STREAK_WITH_SET_UNDERNEATH);
            if (tags.Contains(WILL_ENABLE_TO_COMPLETE_STREAK_WITH_SET_UNDERNEATH)) return;
        }
    }

    private bool CanEndSuitElsewhere(List<Card> set)
    {
        // Only the upper i + 1 cards of the set would move: at i = 2, three cards complete a run
        // of 10 in a suit of 13.
        for (var i = 0; i < set.Count; i++)
            foreach (var pile in board.PilesBeside(origin))
                if (set[i].ContinuesSuitOf(pile.TopCard!)
                    && pile.CardsCount - pile.GetCardPositionInContainer(game.GetBottomDraggableCard(pile)!) + i + 1 == DeckRules.SuitLength) return true;
        return false;
    }

    private void AddOfSetUnderneathInAlaska()
    {
        // This card travels with the moving ones and ends on top of the destination, so a 5 or a 7
        // left behind could join a 6 of its suit there.
        var top = origin.TopCard!;
        foreach (var below in origin.Cards[..position])
            if (below.IsFacingFront && below.Suit == top.Suit && Math.Abs(below.Rank - top.Rank) == 1) tags.Add(WILL_ENABLE_TO_MOVE_SET_UNDERNEATH);
    }
}

/*
 * Weeds out legal moves in two stages. CreateAllHintsForACard asks ShouldAddDropZoneToHints about
 * each hint as it is made, judging it by its tags, the rules and what was shown before recent
 * moves. FilterHints runs once all are gathered, because some of its rules weigh hints against
 * each other, and it shrinks the caller's list in place. The first stage reads lastHints,
 * secondToLastHints and the top undo record, so equal boards can give different results.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

// Which legal moves aren't worth showing.
public sealed partial class BaseHintManager
{
    private bool ShouldAddDropZoneToHints(HintedBoard board, HintData hint)
    {
        // An unwanted tag rejects the hint, but MOVE_TO_EMPTY_PILE is forgiven when the hint also
        // has one of EmptyPileHintFilters. Its other tags are still checked.
        foreach (var filter in game.Rules.HintRules.UnnecessaryHints)
            if (hint.HasFilter(filter) && !(filter == MOVE_TO_EMPTY_PILE && game.Rules.HintRules.EmptyPileHintFilters.Exists(hint.HasFilter)))
                return false;
        if (game.Cells.Count > 0 && hint is { Origin: Foundation, DropZone: Pile { IsEmpty: true } }) return false;
        // Returning here keeps Freecell from the lowering test below.
        if (board.IsFreecell) return !BreaksRunInVain(board, hint) && !TakesBackHintInFreecell(hint);
        if (inTheProcessOfLoweringFromFoundation)
            return !hint.HasAnyFilter(MOVE_TO_FOUNDATION, WILL_FREE_CARD_TO_GO_TO_FOUNDATION, WILL_FREE_CARD_TO_GO_TO_FOUNDATION_HIGH_DISTANCE);
        return !board.IsSpiderOfSeveralSuits || game.Stock is null || !TakesBackHintInSpider(hint);
    }

    private static bool FreesCardForFoundation(HintData hint) =>
        hint.HasAnyFilter(WILL_FREE_CARD_TO_GO_TO_FOUNDATION, WILL_FREE_CARD_TO_GO_TO_FOUNDATION_HIGH_DISTANCE);

    private static bool BreaksRunInVain(HintedBoard board, HintData hint) =>
        FreesCardForFoundation(hint) && !hint.HasFilter(MOVE_TO_FOUNDATION)
        && hint.Card.Rank != Rank.KING && hint.DropZone!.IsEmpty && !board.IsBottomDraggable(hint.Card);

    private bool TakesBackHintInFreecell(HintData hint)
    {
        var below = CalyraCommon.PreviousCardInContainer(hint.Card);
        foreach (var last in lastHints)
        {
            if (last.Card != hint.Card) continue;
            // The card lies where the last hint sent it, on a card fetched from a foundation just
            // before, so moving it on would waste both steps.
            if (last.DropZone == hint.Origin && secondToLastHints.Any(earlier =>
                earlier.Card == below && earlier.HasFilter(MOVE_FROM_FOUNDATION_TO_ALLOW_MOVE_FROM_ANOTHER_PILE_TOP_CARD))) return true;
            // The card beneath can move by now; with a six on a seven, going to another seven
            // would only swap one seven for the other.
            if (last.HasFilter(WILL_ENABLE_TO_MOVE_SET_UNDERNEATH)
                && below is not null && game.IsDraggable(below) && hint.DropZone!.TopCard?.Rank == below.Rank) return true;
            // Going back would cover the card that the last hint uncovered for the foundation.
            if (FreesCardForFoundation(last) && hint.DropZone == last.Origin) return true;
        }
        return false;
    }

    /// <summary>
    /// Rejects the exact reverse of the latest move if that move had been hinted, unless the way
    /// back frees a set or joins its own suit.
    /// </summary>
    private bool TakesBackHintInSpider(HintData hint) =>
        game.UndoManager.UndoRecords.TryPeek(out var move)
        && hint.IsMoveOf(move.Card, move.OriginContainer)
        && lastHints.Any(last => last.IsMoveOf(move.Card, move.DestinationContainer))
        && !hint.HasAnyFilter(WILL_ENABLE_TO_MOVE_SET_UNDERNEATH, MOVE_TO_SAME_SUIT_PILE);

    private void FilterHints(HintedBoard board, List<HintData> hints)
    {
        // FindAll makes a new list, so hints can shrink during the loop. If a card can go to its
        // own suit and to another, the hint for the other goes.
        if (board.IsSpider)
            foreach (var hint in hints.FindAll(hint => hint.HasFilter(MOVE_TO_SAME_SUIT_PILE)))
                hints.RemoveAll(other => other.Card == hint.Card && !other.HasFilter(MOVE_TO_SAME_SUIT_PILE));

        if (board.IsFreecell)
            hints.RemoveAll(hint => hint.HasFilter(MOVE_TO_SAME_RANK_PILE) && !FreesCardForFoundation(hint)
                && !hint.HasAnyFilter(WILL_ENABLE_TO_MOVE_SET_UNDERNEATH, WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_TO_EMPTY_PILE));
        else if (board.AlternatesColors)
            hints.RemoveAll(hint => hint.HasFilter(MOVE_TO_SAME_RANK_PILE) && !hint.HasFilter(MOVE_TO_FOUNDATION) && !FreesCardForFoundation(hint));
        if (board.IsSpiderOfSeveralSuits) KeepOneShuttle(hints);
        if (board.IsAlaska)
            hints.RemoveAll(hint =>
                (hint.HasFilter(MOVE_TO_SAME_SUIT_PILE_FROM_ORDERED_SET) && !hint.HasFilter(WILL_ENABLE_TO_MOVE_SET_UNDERNEATH))
                || (board.AreAllKingsPlaced && hint is { DropZone: Pile, Origin: Pile, Card.Rank: Rank.KING } && hint.Card == hint.Origin.BottomCard));

        // Pointless moves must go before the next check, or one of them from a pile would push out
        // useful foundation hints.
        hints.RemoveAll(hint => IsPointless(board, hint));

        // Whoever can do anything else leaves the foundations alone.
        if (hints.Exists(hint => hint.Origin is not Foundation)) hints.RemoveAll(hint => hint.Origin is Foundation);
    }

    /// <summary>Of the moves that only carry a run from one card to another of the same rank, at most one leads anywhere.</summary>
    private void KeepOneShuttle(List<HintData> hints)
    {
        var shuttles = hints.FindAll(hint => hint.HasFilter(MOVE_TO_SAME_RANK_PILE) && !hint.HasAnyFilter(
            DIFFERENT_RANK_PILE, MOVE_TO_SAME_SUIT_PILE,
            WILL_ENABLE_TO_MOVE_SET_UNDERNEATH, WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_TO_EMPTY_PILE, WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_SAME_SUIT,
            WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_AND_EMPTY_PILE, WILL_ENABLE_TO_MOVE_SET_UNDERNEATH_AND_EMPTY_PILE_SAME_SUIT,
            WILL_ENABLE_TO_MOVE_SET_ON_TOP, WILL_ENABLE_TO_MOVE_SET_ON_TOP_SAME_SUIT,
            WILL_ENABLE_TO_MOVE_SET_ON_TOP_AND_EMPTY_PILE, WILL_ENABLE_TO_MOVE_SET_ON_TOP_AND_EMPTY_PILE_SAME_SUIT));
        if (shuttles.Count == 0) return;
        // The look-ahead gets all hints, so it may pick one that is no shuttle, or return null;
        // then all shuttles go.
        var best = HintLookAhead.GetHintWithSuitOrderingMoveDownTheLine(game, hints);
        hints.RemoveAll(hint => hint != best && shuttles.Contains(hint));
    }

    /// <summary>It brings nothing about, least of all a card that comes down from its foundation.</summary>
    private static bool IsPointless(HintedBoard board, HintData hint)
    {
        var isFromFoundation = hint.Origin is Foundation;
        if (board.IsFreecell) return isFromFoundation && hint.Filters.Count == 0;
        if (!board.AlternatesColors && !board.IsOfYukonFamily) return false;
        // List patterns match the whole list: a lone MOVE_TO_EMPTY_PILE from a foundation is
        // dropped, but one with a second tag passes that pattern.
        return hint.Filters is []
            || (isFromFoundation && hint.Filters is [MOVE_TO_EMPTY_PILE or MOVE_FROM_FOUNDATION_OF_ACE_AND_TWO])
            || (isFromFoundation && board.IsOfYukonFamily && !board.IsAlaska && hint.Filters.Count == 2 && hint.HasFilter(ACE_MOVE_NOT_TO_FOUNDATION));
    }
}

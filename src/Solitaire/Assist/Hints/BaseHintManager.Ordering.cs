/*
 * Puts the filtered hints in order; SuggestHints returns the first and numbers them by position
 * when it shows them. SortHints groups them by the game's HintsOrderSetup, then AdditionalSorting
 * pulls some forward by the kind of game. Where no golf sequence applies, this can depend on the
 * latest undo record and lastHints, so equal boards may be ordered differently. First sorts
 * stably, which keeps the earlier order among hints that meet the same condition.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

// The best hint first. Hints that are equally good keep their order.
public sealed partial class BaseHintManager
{
    private List<HintData> SortHints(HintedBoard board, List<HintData> hints)
    {
        var rules = game.Rules.HintRules;
        var left = new List<HintData>(hints);
        var sorted = new List<HintData>(hints.Count);
        foreach (var filter in rules.HintsOrderSetup)
        {
            // A hint falls under the first listed tag it has, and taking it out of left stops it
            // from turning up again: with the order A, B, a hint tagged with both lands in A.
            var group = left.FindAll(hint => hint.HasFilter(filter));
            if (group.Count == 0) continue;
            left.RemoveAll(group.Contains);
            // Foundation moves ignore HintsOrderForSameFilter: the lowest rank leads, and among
            // equal ranks the hint with more tags.
            sorted.AddRange(filter == MOVE_TO_FOUNDATION
                ? group.OrderBy(hint => hint.Card.Rank).ThenByDescending(hint => hint.Filters.Count)
                : SortHintsWithSameFilter(group));
        }
        sorted.AddRange(SortHintsWithSameFilter(left));
        return AdditionalSorting(board, sorted);

        IEnumerable<HintData> SortHintsWithSameFilter(List<HintData> group) => rules.HintsOrderForSameFilter switch
        {
            HintsOrderForSameFilter.HIGHER_RANK_FIRST => group.OrderByDescending(hint => hint.Card.Rank),
            HintsOrderForSameFilter.LOWER_RANK_FIRST => group.OrderBy(hint => hint.Card.Rank),
            HintsOrderForSameFilter.PYRAMID_PRIORITIZE_CARDS_FROM_CELLS =>
                group.Where(hint => hint.Origin is Cell).Concat(group.Where(hint => hint.Origin is Waste)),
            _ => group,
        };
    }

    /// <summary>
    /// The first matching arm wins, so the pyramid layout counts just for games where a golf
    /// sequence applies.
    /// </summary>
    private List<HintData> AdditionalSorting(HintedBoard board, List<HintData> hints) => game.Rules switch
    {
        { GolfSequenceRule: GolfSequenceRule.NOT_RELEVANT } => board.AlternatesColors || board.IsAlaska ? SortAfterLastMove(board, hints) : hints,
        { IsPyramidShapedLayout: true } => First(hints, FreesNeighbour, hint => Uncovers(hint).Freed > 0, hint => Uncovers(hint).Examined > 0),
        _ => First(hints, LiesOnNeighbour, hint => CalyraCommon.PreviousCardInContainer(hint.Card) is not null),
    };

    /// <summary>What meets the first condition comes first, then what meets the second, and so on.</summary>
    private static List<HintData> First(List<HintData> hints, params Predicate<HintData>[] conditions) =>
        [.. hints.OrderBy(hint => Array.FindIndex(conditions, condition => condition(hint)) is >= 0 and var place ? place : conditions.Length)];

    private static (int Freed, int Examined) Uncovers(HintData hint) => CalyraCommon.NumberOfCellsAndCardsMoveCanFreeInPyramid(hint.Card, hint.DropZone!);

    /// <summary>As far as the player can see.</summary>
    private static bool FreesNeighbour(HintData hint) =>
        CalyraCommon.CardsTheMoveCanFreeInPyramid(hint.Card, hint.DropZone!)!.Exists(card => card is { IsFacingFront: true } && Math.Abs(card.Rank - hint.Card.Rank) == 1);

    /// <summary>
    /// Ranks one apart are neighbours, so the card beneath can follow next; king and ace count if
    /// the rule joins them.
    /// </summary>
    private bool LiesOnNeighbour(HintData hint) => CalyraCommon.PreviousCardInContainer(hint.Card) is { } below
        && Math.Abs(below.Rank - hint.Card.Rank) is var distance
        && (distance == 1 || (distance == Rank.KING - Rank.ACE && game.Rules.GolfSequenceRule == GolfSequenceRule.ACES_AND_KING_ARE_SEQUENCE));

    private List<HintData> SortAfterLastMove(HintedBoard board, List<HintData> hints)
    {
        // lastHints holds what was shown before this move, so the cases apply if the player
        // followed a hint. A matching case returns at once; otherwise the checks after the switch
        // decide.
        if (game.UndoManager.UndoRecords.TryPeek(out var move) && lastHints.Any(last => last.IsMoveOf(move.Card, move.DestinationContainer)))
            switch (move.OriginContainer, move.DestinationContainer)
            {
                // The hinted move was meant to free a card, so foundation moves lead now.
                case (Pile, Pile) when lastHints.Any(last => last.Card == move.Card && FreesCardForFoundation(last)):
                    return First(hints, hint => hint.HasFilter(MOVE_TO_FOUNDATION));
                // The way straight back goes last instead of being removed.
                case (Pile, Pile) when board.IsAlaska:
                    return First(hints, hint => !hint.IsMoveOf(move.Card, move.OriginContainer));
                // Hints that lay something on the card just brought to the pile lead, as they make
                // use of that move.
                case (Foundation or Cell, Pile):
                    return First(hints, hint => hint.DropZone!.TopCard == move.Card);
            }
        // A lone foundation hint can count as premature too, as no other contradicts it, but then
        // the order cannot change.
        if (hints.Find(hint => IsPremature(board, hint, hints)) is { } premature) return First(hints, hint => hint != premature);
        return board.IsFreecell ? PutMovesOfTargetsFirst(hints) : hints;
    }

    /// <summary>All other hints need the card where it is.</summary>
    private static bool IsPremature(HintedBoard board, HintData hint, List<HintData> hints) =>
        hint.HasFilter(MOVE_TO_FOUNDATION) && !board.IsBottomDraggable(hint.Card)
        && hints.TrueForAll(other => other == hint || (other.DropZone!.TopCard == hint.Card && board.IsBottomDraggable(other.Card)));

    /// <summary>A card that can go onto a pile in order does so before others are laid on it.</summary>
    private List<HintData> PutMovesOfTargetsFirst(List<HintData> hints)
    {
        var sorted = new List<HintData>(hints.Count);
        foreach (var hint in hints)
        {
            // If a five goes onto a six, and the six's one hint is onto a seven in an ordered
            // pile, the six is placed first. Place then skips it when the loop reaches it.
            if (hint is { Origin: Pile, DropZone: Pile { TopCard: { } target } } && hints.FindAll(other => other.Card == target) is [var only]
                && only.DropZone is Pile && game.AreAllCardsInContainerDraggable(only.DropZone)) Place(only);
            Place(hint);
        }
        return sorted;

        void Place(HintData hint)
        {
            if (!sorted.Contains(hint)) sorted.Add(hint);
        }
    }
}

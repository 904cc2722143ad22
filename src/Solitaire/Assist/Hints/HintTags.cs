/*
 * Builds the HintData of one move by putting a series of questions to the board and noting the
 * answers as tags. CreateHintData makes an instance for this move alone, whose constructor finds
 * the card's container and its place there. AddAll then runs the checks of destination, origin and
 * card below, and those that only some games need. They share the fields and append to one list,
 * which goes into the result. The move is never played here, so what follows from it is worked out
 * from positions and counts.
 */
using static Calyra.Solitaire.HintFilter;

namespace Calyra.Solitaire;

/// <summary>
/// Finds out what one move would bring about. Hints are ranked by the number of their tags too, so the order in which
/// they are looked for and their repetition count.
/// </summary>
public sealed partial class HintTags
{
    /// <summary>A foundation this little higher than the lowest one won't lack its cards on the piles.</summary>
    private const int SMALL_DIFFERENCE_BETWEEN_FOUNDATIONS = 3;

    private readonly HintedBoard board;
    private readonly BaseGameController game;
    private readonly Card card;
    private readonly BaseSolitaireObject origin;
    private readonly BaseSolitaireObject dropZone;
    /// <summary>
    /// Counted from the bottom, starting at 0, so 0 means that the whole container moves.
    /// </summary>
    private readonly int position;
    /// <summary>
    /// A list and not a set, since a tag that is added twice has to count twice.
    /// </summary>
    private readonly List<HintFilter> tags = [];

    private HintTags(HintedBoard board, Card card, BaseSolitaireObject dropZone)
    {
        (this.board, game, this.card, this.dropZone) = (board, board.Game, card, dropZone);
        // The card must lie in some container; everything below relies on it.
        origin = game.GetCardContainerObject(card)!;
        position = origin.GetCardPositionInContainer(card);
    }

    private Card? Below => position > 0 ? origin.Cards[position - 1] : null;
    /// <summary>
    /// The card takes along all that lies on it: at position 4 of 7 cards, 3 move.
    /// </summary>
    private int MovingCards => origin.CardsCount - position;

    /// <param name="earlierHints">Of the cards that were handled before this one.</param>
    /// <param name="continuesLowering">It is a further step of a plan that takes cards down from a foundation.</param>
    public static HintData CreateHintData(HintedBoard board, Card card, BaseSolitaireObject dropZone, IReadOnlyList<HintData> earlierHints,
        bool continuesLowering = false)
    {
        var move = new HintTags(board, card, dropZone);
        move.AddAll(earlierHints, continuesLowering);
        return new HintData(card, move.origin, dropZone, move.tags);
    }

    private void AddAll(IReadOnlyList<HintData> earlierHints, bool continuesLowering)
    {
        AddOfDestination();
        if (continuesLowering) tags.Add(LOWERING_FROM_FOUNDATION_PROCESS);
        if (origin is Foundation) AddOfLowering();
        AddOfOrigin();
        if (origin is Pile)
        {
            // The pattern also rules out an empty pile, which has no top card to compare.
            if (dropZone is Pile { TopCard: { IsFacingFront: true } top } && top.Suit == card.Suit) AddOfSameSuit();
            if (Below is { } below) AddOfCardBelow(below);
        }
        if (WillHintCompleteFullSuitStreakInPile()) tags.Add(WILL_COMPLETE_FULL_SUIT_STREAK_IN_PILE);
        if (board.IsSpiderOfSeveralSuits && game.Stock is not null && WillHintCompleteFullSuitStreakInPileAfterTwoMoves())
            tags.Add(WILL_COMPLETE_FULL_SUIT_STREAK_IN_PILE_IN_THE_NEXT_MOVE);
        if (game.Rules.MovingCardToFoundationRule == MovingCardToFoundationRule.PAIR_OF_THIRTEENS) AddOfPyramid(earlierHints);
        if (board.IsFreecell && origin is Cell) AddOfLeavingCell();
    }

    private void AddOfDestination()
    {
        if (dropZone is Foundation)
        {
            // Changing from one foundation to another brings no card up, so it earns no tag for
            // the destination.
            if (origin is Foundation) return;
            tags.Add(MOVE_TO_FOUNDATION);
            if (card.Rank == Rank.KING) tags.Add(KING_GOING_TO_FOUNDATION);
            return;
        }
        if (board.IsAutoCompletePossible) tags.Add(MOVE_NOT_TO_FOUNDATION_WHEN_AUTOCOMPLETE_POSSIBLE);
        if (card.Rank == Rank.ACE) tags.Add(ACE_MOVE_NOT_TO_FOUNDATION);
        // The tags that follow are for empty places only.
        if (dropZone.NotEmpty) return;
        if (dropZone is Pile) tags.Add(MOVE_TO_EMPTY_PILE);
        else if (dropZone is Cell)
            tags.Add(board.IsFreecell && CanAllCardsBelowGoToFoundation()
                ? MOVE_TO_EMPTY_CELL_ALL_CARDS_UNDERNEATH_CAN_GO_TO_THE_FOUNDATION
                : MOVE_TO_EMPTY_CELL);
    }

    private void AddOfOrigin()
    {
        if (origin is Waste) tags.Add(MOVE_FROM_WASTE);
        // Cards that stay behind keep the place occupied.
        if (position > 0) return;
        if (origin is Pile && !board.AreEmptyPilesWorthless) tags.Add(WILL_FREE_PILE);
        if (origin is Cell) tags.Add(WILL_FREE_CELL);
    }

    private void AddOfSameSuit()
    {
        tags.Add(MOVE_TO_SAME_SUIT_PILE);
        if (Below is not { } below)
        {
            if (!board.AreEmptyPilesWorthless) tags.Add(MOVE_TO_SAME_SUIT_PILE_WILL_FREE_PILE);
            return;
        }
        if (!game.IsDraggable(below)) tags.Add(MOVE_TO_SAME_SUIT_PILE_WILL_FREE_CARD);
        if (!below.IsFacingFront) tags.Add(MOVE_TO_SAME_SUIT_PILE_WILL_REVEAL_CARD);
        else if (card.ContinuesSuitOf(below)) tags.Add(MOVE_TO_SAME_SUIT_PILE_FROM_ORDERED_SET);
    }

    private void AddOfCardBelow(Card below)
    {
        // The cards left behind would equal those of the destination, so the move would only
        // exchange two like piles.
        if (CalyraCommon.AreTwoCardsListsIdentical(origin.Cards[..position], dropZone.Cards)) tags.Add(MOVE_BETWEEN_IDENTICAL_PILES);
        if (dropZone is { BottomCard: { } bottom, TopCard: { } top })
        {
            // When the bottom card can be dragged, so can the whole pile on it.
            if (game.IsDraggable(bottom)) tags.Add(MOVE_TO_PILE_WHERE_ALL_CARDS_ARE_DRAGGABLE);
            if (below.IsFacingFront && (!ComparesOnlyDraggableCards || game.IsDraggable(below)))
            {
                tags.Add(below.Rank == top.Rank ? MOVE_TO_SAME_RANK_PILE : DIFFERENT_RANK_PILE);
                if (top.Rank > card.Rank) tags.Add(MOVE_TO_HIGHER_RANK_PILE);
            }
        }

        if (below.IsFacingFront) AddOfFreeing(below);
        else tags.Add(WILL_REVEAL_CARD);
        if (!game.IsDraggable(below)) tags.Add(WILL_FREE_CARD);

        if (board.IsFreecell) AddOfSetUnderneathInFreecell();
        if (board.IsSpiderOfSeveralSuits) AddOfSetUnderneathInSpider(below);
        if (board.IsAlaska) AddOfSetUnderneathInAlaska();
        // Compares the runs that the card would join and leave, without the card. Leaving 3 cards
        // of its suit for a run of 2 or 3 is tagged, for a run of 4 it isn't.
        if (dropZone is Pile && LengthOfSuitBelow(dropZone.Cards, dropZone.CardsCount) <= LengthOfSuitBelow(origin.Cards, position + 1) - 1)
            tags.Add(MOVE_TO_SHORTER_STREAK);
    }

    /// <summary>Where cards can lie face up in any order, only those that could move themselves say anything about a run.</summary>
    private bool ComparesOnlyDraggableCards => board.AlternatesColors && game.Rules.ShouldMarkDraggableCards;

    private void AddOfFreeing(Card below)
    {
        if (below.Rank == Rank.ACE) tags.Add(WILL_FREE_ACE);
        if (game.GetFoundationsDropZonesForCard(below, false) is not [var foundation, ..]) return;
        // With the lowest foundation at 2 cards, one at 5 is still near, and one at 6 is high.
        var isHigh = (board.IsKlondikeOrVegas || board.IsFreecell)
            && foundation.CardsCount - game.Foundations.Min(other => other.CardsCount) > SMALL_DIFFERENCE_BETWEEN_FOUNDATIONS;
        tags.Add(isHigh ? WILL_FREE_CARD_TO_GO_TO_FOUNDATION_HIGH_DISTANCE : WILL_FREE_CARD_TO_GO_TO_FOUNDATION);
        if (below.Rank == Rank.TWO) tags.Add(WILL_FREE_TWO_TO_GO_TO_FOUNDATION);
    }

    /// <summary>Of the run of one suit that ends below the given place.</summary>
    private static int LengthOfSuitBelow(List<Card> cards, int end)
    {
        // An empty pile has no run, and the loop below needs at least one card.
        if (end == 0) return 0;
        var start = end - 1;
        while (start > 0 && cards[start - 1].IsFacingFront && cards[start].ContinuesSuitOf(cards[start - 1])) start--;
        // The end is exclusive: a run from 4 up to an end of 7 has 3 cards.
        return end - start;
    }

    private bool WillHintCompleteFullSuitStreakInPile()
    {
        if (game.GetBottomDraggableCard(dropZone) is not { Rank: Rank.KING } king || king.Suit != card.Suit) return false;
        var start = dropZone.GetCardPositionInContainer(king);
        // King to 5 are 9 cards, so exactly 4 must arrive to make a suit of 13. The order is
        // checked only after the count fits.
        if (dropZone.CardsCount - start + MovingCards != DeckRules.SuitLength) return false;

        // Where any face-up card moves, what lies on the king can be anything.
        Card[] suit = [.. dropZone.Cards[start..], .. origin.Cards[position..]];
        return suit.Zip(suit.Skip(1)).All(pair => pair.Second.ContinuesSuitOf(pair.First));
    }

    /// <summary>Another pile then holds the rest of the suit.</summary>
    private bool WillHintCompleteFullSuitStreakInPileAfterTwoMoves()
    {
        if (game.GetBottomDraggableCard(dropZone) is not { Rank: Rank.KING } king || king.Suit != card.Suit) return false;
        // In a suit of 13, with 3 cards moving onto a run of 6, a third pile has to supply 4.
        var missing = DeckRules.SuitLength - MovingCards - (dropZone.CardsCount - dropZone.GetCardPositionInContainer(king));
        return board.PilesBeside(dropZone, origin).Any(pile => HoldsRestOfSuit(pile, origin.TopCard!, missing));
    }

    /// <summary>The top cards of the pile, as many as are missing, continue the card.</summary>
    private bool HoldsRestOfSuit(Pile pile, Card last, int missing)
    {
        // With 4 missing, a pile of 6 is checked at index 2. Nothing missing, or more than the
        // pile holds, is turned down.
        var start = pile.CardsCount - missing;
        return missing > 0 && start >= 0 && game.IsDraggable(pile.Cards[start]) && pile.Cards[start].ContinuesSuitOf(last);
    }

    private void AddOfPyramid(IReadOnlyList<HintData> earlierHints)
    {
        // The same two cards were already paired the other way round. Each earlier hint must have
        // a drop zone here.
        if (earlierHints.Any(hint => hint.DropZone!.TopCard == card && dropZone.TopCard == hint.Card)) tags.Add(SAME_PAIRS);
        var (freed, covered) = CalyraCommon.NumberOfCellsAndCardsMoveCanFreeInPyramid(card, dropZone);
        // Relies on the four tags following one another in the enum: 3 freed cards give the first
        // tag plus 2. Zero or more than four add none.
        if (freed is >= 1 and <= 4) tags.Add(FREES_ONE_CARD_IN_PYRAMID + freed - 1);
        if (covered is >= 1 and <= 4) tags.Add(FREES_ONE_CELL_IN_PYRAMID + covered - 1);
    }
}

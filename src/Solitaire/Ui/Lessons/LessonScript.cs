/*
 * Decides what the teacher says and which move he points at, for four chapters. Next wraps the
 * game in a LessonBoard and asks the chapter's method, which goes through its conditions from top
 * to bottom and returns the step of the first that fits, so their order is part of the lesson.
 * Nothing is remembered here: the caller passes the id of the shown text and its age, which
 * chapters 3 and 4 use to keep quiet for a while.
 */
using static Calyra.Solitaire.Rank;
using static Calyra.Solitaire.Suit;

namespace Calyra.Solitaire;

/// <summary>
/// The teacher of the guided first game. He looks at the board anew each time, so he also finds his way when the player
/// went another one.
/// </summary>
public static class LessonScript
{
    private const float ChapterThreeSearchPause = 4, ChapterFourSearchPause = 3;

    /// <summary>With so many cards on the foundations a lesson is won.</summary>
    private static readonly int[] CardsToWin = [0, 14, 14, 16, 26];

    /// <summary>
    /// Entry 0 of the table only fills the place, so that chapters count from 1: five entries make
    /// four chapters.
    /// </summary>
    public static int ChapterCount => CardsToWin.Length - 1;

    /// <summary>
    /// The totals agree with the highest ranks given to Choose: two suits up to the seven make 14,
    /// up to the eight 16 and up to the king 26. Change them together.
    /// </summary>
    public static int TotalCards(int chapter) => CardsToWin[chapter];

    /// <param name="hintId">Of the text that is shown.</param>
    /// <returns>Null: nothing has to be said or shown now.</returns>
    public static LessonStep? Next(int chapter, BaseGameController game, int hintId, float secondsSinceHint)
    {
        var board = new LessonBoard(game);
        return chapter switch
        {
            1 => MoveToFoundations(board),
            2 => BuildPiles(board),
            3 => SearchStock(board, hintId, secondsSinceHint),
            4 => MoveKings(board, hintId, secondsSinceHint),
            _ => null,
        };
    }

    /// <summary>
    /// The ids are the ones that Next gives with the same texts, so text and id must be changed in
    /// both places. Chapters other than 1 to 3 get the text of chapter 4.
    /// </summary>
    public static (Func<BaseLocalization, string> Text, int HintId) FirstText(int chapter) => chapter switch
    {
        1 => (text => text.OnboardingTheGoalOfSolitaireIs, 1),
        2 => (text => text.OnboardingCardsCanBeMovedOver, 1),
        3 => (StockIsInTheTop, 9),
        _ => (text => text.OnboardingLastRuleOnlyAKing, 1),
    };

    /// <summary>Its first line says that the stock lies on the right.</summary>
    private static string StockIsInTheTop(BaseLocalization text) => Singletons.Instance.OptionsManager.IsRightHanded
        ? text.OnboardingTheStockIsInTheTop
        : text.AfterFirstLine(text.OnboardingTheStockIsInTheTop);

    private static LessonHint To(BaseSolitaireObject? destination, Suit suit, Rank rank) => new(suit, (int)rank, destination);

    /// <summary>
    /// The destination is null when the suit has no foundation and none is empty.
    /// </summary>
    private static LessonHint ToFoundation(LessonBoard board, (Suit Suit, int Rank) card) => new(card.Suit, card.Rank, board.FoundationFor(card.Suit));

    private static LessonHint ToFoundation(LessonBoard board, Suit suit, Rank rank) => ToFoundation(board, (suit, (int)rank));

    /// <summary>The next card of one of two suits for the foundations.</summary>
    private static (Suit Suit, int Rank) Choose(LessonBoard board, Suit first, Suit second, Rank highest, bool leavesFullSuit)
    {
        // The second suit is taken if its next card is on top of a pile, within the highest rank,
        // and either not behind the first suit or the only one of the two at hand. If hearts wait
        // for the five and spades for the three, the three of spades is chosen only while the five
        // of hearts isn't on top of a pile. Otherwise the first suit is returned, even if its card
        // can't be reached yet.
        var (nextFirst, nextSecond) = (board.Next(first), board.Next(second));
        var canTakeSecond = nextSecond <= (int)highest && board.IsTopOfPile(second, nextSecond)
            && (nextSecond >= nextFirst || !board.IsTopOfPile(first, nextFirst));
        // With leavesFullSuit a first suit that is past the highest rank gives way to the second,
        // whether or not that card is at hand.
        return canTakeSecond || (leavesFullSuit && nextFirst > (int)highest) ? (second, nextSecond) : (first, nextFirst);
    }

    private static LessonStep MoveToFoundations(LessonBoard board)
    {
        var hint = ToFoundation(board, Choose(board, HEART, SPADE, SEVEN, leavesFullSuit: false));
        // The number of cards picks the words: 0, 1 and 2 bring a text, 4 empties the bubble, and
        // other counts give only a hint. The first hint is fixed to the ace of spades instead of
        // chosen.
        return board.CardsInFoundations switch
        {
            0 => new(text => text.OnboardingTheGoalOfSolitaireIs, 1, ToFoundation(board, SPADE, ACE)),
            1 => new(text => text.OnboardingGreatLetsMoveTheTwo, 2, hint),
            2 => new(text => text.OnboardingPerfectNowLetsMoveAllOtherCards, 3, hint),
            4 => new(Hint: hint) { EmptiesBubble = true },
            _ => new(Hint: hint),
        };
    }

    /// <summary>
    /// Leads to both aces, then lets Choose finish up to the seven.
    /// </summary>
    private static LessonStep? BuildPiles(LessonBoard board)
    {
        var (hasHeart, hasSpade) = (board.IsInFoundation(HEART, ACE), board.IsInFoundation(SPADE, ACE));
        // IsFree looks at piles and waste, not at foundations, so once the ace is up this no
        // longer holds and the later steps get their turn.
        if (board.IsFree(HEART, ACE)) return new(text => text.OnboardingMoveTheAceOfHeartsToTheFoundation, 2, ToFoundation(board, HEART, ACE));
        if (board.IsFree(SPADE, ACE)) return new(text => text.OnboardingCardsCanBeMovedOver, 1, ToFoundation(board, SPADE, ACE));
        // Here the ace of spades is neither up nor free, so the three of hearts has to go onto the
        // four of spades first.
        if (!hasSpade) return new(text => text.OnboardingCardsCanBeMovedOver, 1, To(board.ContainerUnder(SPADE, FOUR), HEART, THREE));
        // From here on the ace of spades is up. While the ace of hearts is missing, the four of
        // hearts moves as long as the two of spades isn't free; after that the two goes up.
        if (!hasHeart && board.IsFree(HEART, FOUR) && !board.IsFree(SPADE, TWO))
            return new(text => text.OnboardingMoveTheFourOfHeartsOverTheFive, 3, To(board.ContainerUnder(SPADE, FIVE), HEART, FOUR));
        if (!hasHeart && board.IsFree(SPADE, TWO))
            return new(text => text.OnboardingMoveTheTwoOfSpadesToTheFoundation, 4, ToFoundation(board, SPADE, TWO));
        return hasHeart
            ? new(text => text.OnboardingPerfectNowLetsMoveAllOtherCards, 5, ToFoundation(board, Choose(board, HEART, SPADE, SEVEN, leavesFullSuit: false)))
            : null;
    }

    /// <summary>
    /// First come the aces, then single moves between stock, waste and piles, and once all pile
    /// cards face front, the way up to the eight.
    /// </summary>
    private static LessonStep? SearchStock(LessonBoard board, int hintId, float secondsSinceHint)
    {
        var hasHeart = board.IsInFoundation(HEART, ACE);
        if (board.IsFree(HEART, ACE)) return new(text => text.OnboardingMoveTheAceToTheFoundation, 10, ToFoundation(board, HEART, ACE));
        if (board.IsFree(SPADE, ACE)) return new(text => text.OnboardingMoveTheAceToTheFoundation, 11, ToFoundation(board, SPADE, ACE));
        // Only worth a move while the two of spades is still out of reach; once it is free or up,
        // this is skipped.
        if (board.IsFree(SPADE, FOUR) && !board.IsFree(SPADE, TWO) && !board.IsInFoundation(SPADE, TWO))
            return new(StockIsInTheTop, 9, To(board.ContainerUnder(HEART, FIVE), SPADE, FOUR));
        if (!hasHeart && board.HasStock) return new(text => text.OnboardingTapTheStockAndSearchForTheAce, 12, LessonHint.Stock);
        if (hasHeart && board.IsInStock(HEART, (int)FOUR)) return new(text => text.OnboardingSearchForTheFourOfHeartsInTheStock, 13, LessonHint.Stock);
        if (hasHeart && board.IsTopOfWaste(HEART, (int)FOUR))
            return new(text => text.OnboardingMoveTheFourOfHeartsOverTheFive, 15, To(board.ContainerUnder(SPADE, FIVE), HEART, FOUR));
        // The three of spades needs the four of hearts only as long as it hasn't reached its
        // foundation.
        if (board.PileUnder(HEART, FOUR) is { } pile && !board.IsInFoundation(SPADE, THREE))
            return new(text => text.OnboardingMoveTheThreeOfSpadesOverTheFour, 16, To(pile, SPADE, THREE));

        // True up to 4 seconds after that text appeared. The search steps then return null and
        // leave the player time to look: with id 18 at 3.5 seconds nothing comes, at 4.5 the step
        // is given again.
        bool WasJustSaid(int id) => hintId == id && secondsSinceHint <= ChapterThreeSearchPause;
        // While a pile card faces down, the teacher speaks only when the stock has run out; with
        // cards in it the player searches alone.
        if (!board.AreAllPileCardsFacingFront)
            return board.HasStock || WasJustSaid(20) ? null : new(text => text.OnboardingTapTheStockAgainToBringCardsBack, 20, LessonHint.Stock);

        var next = Choose(board, HEART, SPADE, EIGHT, leavesFullSuit: true);
        // A fitting card on top of the waste can be played now, so it goes before the choice from
        // Choose. If the chosen card is in the stock or covered in the waste, the player is sent
        // to search for it.
        if (NextOnWaste(board, HEART, SPADE) is { } top) next = top;
        else if (board.IsInStock(next.Suit, next.Rank) || board.IsInWaste(next.Suit, next.Rank))
            return WasJustSaid(18) ? null : new(text => text.OnboardingSearchTheStockForTheNextCard, 18, LessonHint.Stock);
        return new(text => text.OnboardingMoveAllCardsInOrderToTheFoundation, 19, ToFoundation(board, next));
    }

    /// <summary>
    /// The waste has one top card, so at most one suit can match. A full suit waits for a rank
    /// above the king and never does.
    /// </summary>
    private static (Suit Suit, int Rank)? NextOnWaste(LessonBoard board, params ReadOnlySpan<Suit> suits)
    {
        foreach (var suit in suits)
            if (board.IsTopOfWaste(suit, board.Next(suit))) return (suit, board.Next(suit));
        return null;
    }

    /// <summary>
    /// Counts on the deal of this lesson: the numbers 0, 2 and 4 are fixed places in Piles.
    /// </summary>
    private static LessonStep? MoveKings(LessonBoard board, int hintId, float secondsSinceHint)
    {
        if (board.IsFree(DIAMOND, ACE)) return new(text => text.OnboardingMoveTheAceToTheFoundation, 6, ToFoundation(board, DIAMOND, ACE));
        if (board.IsFree(CLUB, ACE)) return new(text => text.OnboardingMoveTheAceToTheFoundation, 1, ToFoundation(board, CLUB, ACE));
        // True until the king of diamonds has left pile 2; only then is the queen of clubs in that
        // pile asked for.
        var isKingInPlace = board.IsInPile(DIAMOND, KING, 2);
        if (isKingInPlace && board.IsTopOfPile(DIAMOND, (int)KING)) return new(text => text.OnboardingLastRuleOnlyAKing, 1, To(board.EmptyPile, DIAMOND, KING));
        if (!isKingInPlace && board.IsInPile(CLUB, QUEEN, 2)) return new(text => text.OnboardingMoveTheQueenOfClubsOver, 2, To(board.Pile(0), CLUB, QUEEN));
        // The jack goes onto the queen of clubs wherever she is: pile 0 after her move, otherwise
        // pile 2.
        if (board.IsInPile(DIAMOND, JACK, 4))
            return new(text => text.OnboardingMoveTheJackOfDiamondsOver, 3, To(board.Pile(board.IsInPile(CLUB, QUEEN, 0) ? 0 : 2), DIAMOND, JACK));
        if (board.IsInFoundation(DIAMOND, ACE) && board.IsInPile(CLUB, KING, 4))
            return new(text => text.OnboardingMoveTheKingOfClubsToTheEmptyPile, 4, To(board.EmptyPile, CLUB, KING));
        if (board.IsInFoundation(CLUB, TWO) && board.IsTopOfWaste(CLUB, (int)THREE))
            return new(text => text.OnboardingMoveTheThreeOfClubsToTheFoundation, 6, ToFoundation(board, CLUB, THREE));
        // The search for the three of clubs waits until the diamonds are up to the queen.
        if (board.IsInFoundation(CLUB, TWO) && board.IsInFoundation(DIAMOND, QUEEN) && (board.IsInStock(CLUB, (int)THREE) || board.IsInWaste(CLUB, (int)THREE)))
            return new(text => text.OnboardingSearchTheStockForTheThreeOfClubs, 5, LessonHint.Stock);

        // When the diamonds are full they wait for a rank above the king, so Choose goes on to the
        // clubs.
        var next = NextOnWaste(board, DIAMOND, CLUB) ?? Choose(board, DIAMOND, CLUB, KING, leavesFullSuit: true);
        // Choose may name a card that is still covered, so the move is shown only if the card lies
        // on top. Otherwise the stock is pointed at, but not within 3 seconds of the same text.
        if (board.IsTopOfWaste(next.Suit, next.Rank) || board.IsTopOfPile(next.Suit, next.Rank))
            return new(text => text.OnboardingMoveAllCardsToTheFoundationsToWin, 7, ToFoundation(board, next));
        return hintId == 9 && secondsSinceHint <= ChapterFourSearchPause ? null : new(text => text.OnboardingSearchTheStockForTheNextCard, 9, LessonHint.Stock);
    }
}

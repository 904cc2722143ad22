/*
 * Turns counts, flags, dates and ids into finished Polish display strings for the solitaire game,
 * some with rich-text color and size tags. Each override builds its text on its own and keeps no
 * state here. Word endings are chosen through inherited helpers such as Plural and
 * PluralByLastDigit, or by a local switch where the whole phrase changes. The FreeCell cell and
 * pile texts are two halves of one sentence, so they must be changed together. When the games left
 * for a level are neither 1 nor 2, the body text falls back to StartNextGame.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The four scales are only handed to the base constructor, so this class stores none of them
/// itself.
/// </summary>
public sealed class PolishLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.POLISH, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Replaces the whole number format with WithBlanks, where the Portuguese class changes just
    /// GroupSeparator.
    /// </summary>
    public override string NumbersFormat(int inputNumber) => WithBlanks(inputNumber);

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Więcej gier";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Ruch {hintNumber} z {totalHintsNumber}";

    /// <summary>
    /// The size tag encloses only the two line breaks, so it sets the gap before the question and
    /// leaves the visible words at their normal size.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Rozpoczęcie nowej gry przerwie Twój ciąg {streak} wygranych z rzędu<size=50>\n\n</size>Jesteś pewien?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Próbowałeś przenieść razem {numCards} kart na {(movingToEmptyPile ? "pusty stos" : "stos z kartami")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Próbowałeś przenieść razem {numCards} kart.";

    /// <summary>
    /// A switch is used because verb, adjective and noun all change with the count, not just the
    /// noun. Each arm ends in a blank and has no full stop, because the pile text goes on with "i":
    /// 2 cells and 1 pile read "Jednak dostępne są tylko 2 wolne komórki i 1 pusty stos na
    /// planszy."
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) => numEmptyCells switch
    {
        0 => "Jednak dostępnych jest 0 wolnych komórek ",
        1 => "Jednak dostępna jest tylko 1 wolna komórka ",
        2 => "Jednak dostępne są tylko 2 wolne komórki ",
        _ => $"Jednak dostępnych jest tylko {numEmptyCells} wolnych komórek ",
    };

    /// <summary>
    /// The asterisk sticks to the number only when the target is an empty pile: 2 and true give "i
    /// 2* puste stosy na planszy."
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile)
    {
        // Zero has no arm of its own and takes the default, giving "0 pustych stosów".
        var piles = numEmptyPiles switch
        {
            1 => "pusty stos",
            2 => "puste stosy",
            _ => "pustych stosów",
        };
        return $"i {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {piles} na planszy.";
    }

    /// <summary>
    /// One card needs its own sentence, since "do" (up to) calls for the genitive "kart", while a
    /// single card is the plain object "kartę". The target pile does not affect the wording.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) => numMovableCards == 1
        ? "Oznacza to, że możesz przenieść <color=#FFE505>1</color> kartę."
        : $"Oznacza to, że możesz przenieść do <color=#FFE505>{numMovableCards}</color> kart jednocześnie.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Przenieś na pusty stos";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Kliknięcie na kartę na stosie zrzutu przeniesie ją na pusty stos";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Nazwa użytkownika jest zbyt długa,\n może mieć maksymalnie {maxNameLength} znaków";
    /// <summary>
    /// The ending "znaki" is fixed and fits a minimum such as 3; a minimum of 5 would need
    /// "znaków".
    /// </summary>
    public override string TheNameIsTooShortText(int minNameLength) => $"Nazwa użytkownika jest zbyt krótka,\n wymagane są minimum {minNameLength} znaki";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Znak '{notAllowedCharacter}' jest niedozwolony w nazwie użytkownika";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"miejsce {highscorePosition} za {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The list may be null and is passed on unchecked, so GamesLeftToUnlock has to deal with that
    /// case.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Zostało: ", " i więcej");

    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Zmień\ngrę" : ChangeGame;

    /// <summary>
    /// Polish needs three forms here: one, a few and many. The small-space flag has no effect on
    /// this text.
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "wygrana", "wygrane", "wygranych")} do nagrody";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} z {numberOfWinsToLevelUp} wygranych";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} z 3 wyzwań";

    /// <summary>
    /// Two forms are enough because a day has 3 challenges, as CurrentDailyChallengeNumber spells
    /// out: 1 takes "wyzwanie", 2 and 3 take "wyzwania".
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"Jeszcze {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "wyzwanie", "wyzwania")} na dzisiaj";

    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Jeszcze {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "gra", "gry")}, aby przejść ten poziom"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Poziom {levelNumber}";
    /// <summary>
    /// The rate is printed as given before the percent sign, so it must already be a whole
    /// percentage, such as 40 for "40%".
    /// </summary>
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% graczy przeszło ten poziom</size>";
    public override string AlbumNumber(int albumNumber) => $"Historia {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Zagraj na\nPoziomie {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Zdobądź trzy {GetTokenSpritesText(journeyId)}, aby otrzymać pocztówkę";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Pozostały czas: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// One hour is handled first because Polish says "1 godzina" but "21 godzin", and a choice by
    /// last digit alone cannot tell them apart. That is why the helper's first form is " godzin"
    /// too. Days need only two forms, as "dni" serves all counts but one.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds, days => Plural(days, " dzień", " dni"), " i ",
        hours => hours == 1 ? " godzina" : PluralByLastDigit(hours, " godzin", " godziny", " godzin"));

    /// <summary>
    /// False for ace, jack and king only; the Serbian class leaves the ace out of this exception.
    /// </summary>
    protected override bool TakesOtherForms(Rank rank) => rank is not (Rank.ACE or Rank.JACK or Rank.KING);
    protected override string BetweenCards(JourneyLevelObjective objective, bool inDepth) => " i ";

    /// <summary>
    /// Calls the overload that takes a lead-in and a unit, so this is not recursion. The
    /// autocomplete wording needs both the in-depth view and a finish-the-game objective; otherwise
    /// the short lead-in is used.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth) => Limit(objective,
        inDepth && objective.IsToFinishGame ? "\nRozpocznij autouzupełnianie w mniej niż " : "\nw mniej niż ", " ruchach");
}

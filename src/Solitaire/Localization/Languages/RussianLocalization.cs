/*
 * Produces the Russian texts of the solitaire game from the numbers, flags, dates and ids it is
 * given. Russian nouns change with the count, so three forms go to the inherited Plural or
 * PluralByLastDigit, and a small local helper covers groups of cards. Some sentences avoid the
 * choice by using a fixed genitive or by spelling the number out. The level button uses "во" for
 * level 2 and "в" otherwise, as the spoken ordinal "второй" requires. Journey limits differ from
 * the other languages in that the word for moves also varies.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Only passes its arguments on to the base constructor, adding Language.RUSSIAN.
/// </summary>
public sealed class RussianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.RUSSIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Sets the whole format through WithBlanks, so GroupSeparator is not overridden here.
    /// </summary>
    public override string NumbersFormat(int inputNumber) => WithBlanks(inputNumber);

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Больше игр";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Ход {hintNumber} из {totalHintsNumber}";

    public override string YourStreakWillBeLost(int streak) =>
        $"Начав новую игру, вы прервете свою серию из {streak} побед.<size=50>\n\n</size>Вы уверены?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Вы хотели перенести {numCards} {Cards(numCards)} вместе в {(movingToEmptyPile ? "свободный" : "занятый")} ряд.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"Вы хотели перенести {numCards} {Cards(numCards)} вместе.";

    /// <summary>
    /// The three forms follow Russian agreement: "1 свободная ячейка", "2 свободных ячейки", "5
    /// свободных ячеек". The closing blank leaves room for the pile text, which starts with "и".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Но сейчас есть {numEmptyCells} {Plural(numEmptyCells, "свободная ячейка", "свободных ячейки", "свободных ячеек")} ";

    /// <summary>
    /// Ends the sentence that the cell text opened. The asterisk marks the number when the target
    /// is an empty row.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"и {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "свободный ряд", "свободных ряда", "свободных рядов")}.";

    /// <summary>
    /// "до" (up to) takes the genitive plural, so "карт" fits any count from 2 to 20, while 1 needs
    /// the accusative "карту" and a sentence without "up to" or "together".
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) => numMovableCards == 1
        ? "Поэтому можно перенести <color=#FFE505>1</color> карту."
        : $"Поэтому можно перенести вместе до <color=#FFE505>{numMovableCards}</color> карт.";

    /// <summary>
    /// Used by the two texts about cards moved together, so it has no singular: 4 gives "карты", 5
    /// gives "карт". A FreeCell run from king to ace has 13 cards, so larger endings such as those
    /// for 22 do not arise.
    /// </summary>
    private static string Cards(int count) => count < 5 ? "карты" : "карт";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Нажать для пустого ряда";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Нажатием отправлять карту из отбоя в пустой ряд";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Слишком длинное имя,\n можно не более {maxNameLength} символов";
    /// <summary>
    /// "символа" is fixed and fits a minimum of 2 to 4; from 5 it would have to be "символов".
    /// </summary>
    public override string TheNameIsTooShortText(int minNameLength) => $"Слишком короткое имя,\n требуется минимум {minNameLength} символа";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Имя не должно содержать символ {notAllowedCharacter}";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"{highscorePosition} место по {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// Null is accepted by the signature and left for GamesLeftToUnlock to handle.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Осталось: ", " и другие...");

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Ещё {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "победа", "победы", "побед")} до следующего приза";

    /// <summary>
    /// After "из" the noun is in the genitive plural, so no choice by count is made, unlike in
    /// WinsLeftToLevelUp: "3 из 5 побед".
    /// </summary>
    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} из {numberOfWinsToLevelUp} побед";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} из 3 задач";

    /// <summary>
    /// The count is written as a word rather than a digit, which means the wording covers 1 and 2
    /// only.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"Еще {(numberOfChallengesLeft == 1 ? "одна задача" : "две задачи")} на сегодня";

    /// <summary>
    /// Adds the year in color after the month, which the other languages here leave out of this
    /// text.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}, <color=#FFE500>{date.Year}</color>";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Еще {numberOfChallengesLeft} {(numberOfChallengesLeft == 1 ? "партия" : "партии")}, чтобы пройти уровень"
        : StartNextGame;

    public override string ZivodazUraGameNumber(int gameNumber) => $"{GameModes} {gameNumber}";
    /// <summary>
    /// The size tag is part of the returned name, so code that measures or compares it gets the tag
    /// as well.
    /// </summary>
    public override string ZivodazUraLevelName(int levelNumber) => $"<size=64>Уровень {levelNumber}</size>";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"52\">{winRate}% игроков прошли этот уровень</size>";
    public override string AlbumNumber(int albumNumber) => $"История {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Играть {(levelNumber == 2 ? "во" : "в")}\n{levelNumber}-й уровень";
    public override string JourneyTokenExplanation(int journeyId) => $"Соберите три {GetTokenSpritesText(journeyId)} и получите открытку";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Оставшееся время: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Days and hours both go by the last digit, as Russian does: "21 день", "22 дня", "25 дней".
    /// The clock text gets Russian marks for hours, minutes and seconds.
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => PluralByLastDigit(days, " день", " дня", " дней"), " и ", hours => PluralByLastDigit(hours, " час", " часа", " часов"),
        seconds => Clock(seconds, "ч:", "м:", "с"));

    protected override bool TakesOtherForms(Rank rank) => rank is not (Rank.ACE or Rank.JACK or Rank.KING);

    /// <summary>
    /// Works in two steps, first the word for moves and then the lead-in, before the inherited
    /// overload with text arguments puts them together.
    /// </summary>
    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // Shared by the short and the autocomplete wording; its trailing blank separates it from
        // the number.
        const string within = "менее чем за ";
        // The ending depends on the limit itself, as in "21 ход", "22 хода", "25 ходов", so a
        // fixed unit like that of the other languages would not do.
        var moves = PluralByLastDigit(objective.MaxMovesAllowed, " ход", " хода", " ходов");
        // The line break is added outside the helper's result here, so it is present whatever
        // Limit returns. In the in-depth case below it is part of the lead-in instead.
        if (!inDepth) return "\n" + Limit(objective, within, moves);
        return Limit(objective, objective.IsToFinishGame ? "\nДостаточно начать автозавершение " + within : "\n" + within, moves);
    }
}

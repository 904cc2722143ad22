/*
 * Supplies the Greek wording of the solitaire game through overrides of BaseLocalization. Greek
 * changes verbs and adjectives along with the noun, so some calls to the inherited Plural pass
 * whole phrases instead of single words, and the limit text picks its comparative to suit moves or
 * time. The first albums are named with ordinals from a small table, later ones by number.
 * Countdowns and the list of games left come from inherited helpers that are given Greek
 * fragments.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Nothing here reads the scales after they have been passed to the base constructor.
/// </summary>
public sealed class GreekLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.GREEK, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Feminine ordinals that agree with "ιστορία" (story). Entry 0 belongs to album 1; AlbumNumber
    /// subtracts one and checks the range first.
    /// </summary>
    private static readonly string[] FirstAlbums = ["Πρώτη", "Δεύτερη", "Τρίτη", "Τέταρτη", "Πέμπτη", "Έκτη"];

    /// <summary>
    /// Only the grouping mark differs from the base, so number formatting itself is not overridden.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => makeLongTextInTwoLines ? "Περισσότερα\nπαιχνίδια" : "Περισσότερα παιχνίδια";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Κίνηση {hintNumber} από {totalHintsNumber}";
    public override string CollectiblesTextForInGameMenu() => "Συλλεκτικά\nΑντικείμενα";

    /// <summary>
    /// The tag pair around the line breaks affects the gap alone; the text before and after it
    /// keeps its size.
    /// </summary>
    public override string YourStreakWillBeLost(int streak) =>
        $"Η έναρξη νέου παιχνιδιού θα σπάσει το σερί νικών {streak} παιχνιδιών<size=50>\n\n</size>Είστε βέβαιοι;";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Προσπαθήσατε να μετακινήσετε {numCards} φύλλα μαζί σε μια {(movingToEmptyPile ? "" : "μη ")}άδεια στοίβα.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) => $"Προσπαθήσατε να μετακινήσετε {numCards} φύλλα μαζί.";

    /// <summary>
    /// The verb changes with the count as well, so both alternatives start at the verb. The
    /// singular has its 1 written out and is correct for exactly one cell: "υπάρχει 1 άδειο κελί"
    /// against "υπάρχουν 3 άδεια κελιά".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Ωστόσο, τώρα {Plural(numEmptyCells, "υπάρχει 1 άδειο κελί", $"υπάρχουν {numEmptyCells} άδεια κελιά")} ";

    /// <summary>
    /// Continues the sentence on empty cells, hence the lower-case "και" at the start and the full
    /// stop at the end.
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"και {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "άδεια στοίβα", "άδειες στοίβες")} στον πίνακα.";

    /// <summary>
    /// "μαζί" (together) is part of the plural alternative and so disappears when just one card can
    /// be moved. The number stays in colour in both cases.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"Αυτό σημαίνει ότι μπορείτε να μετακινήσετε έως <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "φύλλο", "φύλλα μαζί")}.";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Μετακίνηση σε άδεια στοίβα";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Πατώντας ένα φύλλο στα αχρησιμοποίητα το μετακινείτε σε μια άδεια στοίβα";
    public override string TheNameIsTooLongText(int maxNameLength) => $"Το ψευδώνυμο είναι πολύ μεγάλο,\n επιτρέπονται το πολύ {maxNameLength} γράμματα";
    public override string TheNameIsTooShortText(int minNameLength) => $"Το ψευδώνυμο είναι πολύ μικρό,\n απαιτούνται τουλάχιστον {minNameLength} γράμματα";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Το γράμμα '{notAllowedCharacter}' δεν επιτρέπεται σε ψευδώνυμο";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"θέση {highscorePosition} για {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The helper receives the list even when it is null; this method adds only the Greek words
    /// around it.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Απέμειναν: ", " και άλλα..");

    /// <summary>
    /// "ακόμα" stands between the number and the noun, so the noun is the only part that varies: "1
    /// ακόμα νίκη", "3 ακόμα νίκες".
    /// </summary>
    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"{numberOfWinsToLevelUp} ακόμα {Plural(numberOfWinsToLevelUp, "νίκη", "νίκες")} για να αποκτήσετε την επιβράβευση";

    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} από {numberOfWinsToLevelUp} νίκες";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} από 3 προκλήσεις";

    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"{numberOfChallengesLeft} ακόμα {Plural(numberOfChallengesLeft, "πρόκληση", "προκλήσεις")} για σήμερα";

    /// <summary>
    /// Unlike the German and Finnish dates, the day is followed by a blank and no dot.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day} {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"{numberOfChallengesLeft} ακόμα {Plural(numberOfChallengesLeft, "παιχνίδι", "παιχνίδια")} για να κερδίσετε αυτό το επίπεδο"
        : StartNextGame;

    public override string ZivodazUraLevelName(int levelNumber) => $"Επίπεδο {levelNumber}";
    /// <summary>
    /// The size tag encloses the complete sentence, so the percentage and the words shrink
    /// together.
    /// </summary>
    public override string ZivodazUraWinRate(int winRate) => $"<size=41>Το {winRate}% όλων των παικτών έλυσαν αυτό το επίπεδο</size>";

    /// <summary>
    /// Albums 1 to 6 use entries 0 to 5, so album 2 becomes "Δεύτερη ιστορία"; 0, negative numbers
    /// and 7 upwards give "Ιστορία" and the number. The upper bound is a literal, so a longer table
    /// needs it raised too.
    /// </summary>
    public override string AlbumNumber(int albumNumber) =>
        albumNumber is >= 1 and <= 6 ? $"{FirstAlbums[albumNumber - 1]} ιστορία" : $"Ιστορία {albumNumber}";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Παίξτε το\nΕπίπεδο {levelNumber}";
    public override string JourneyTokenExplanation(int journeyId) => $"Αποκτήστε τρία {GetTokenSpritesText(journeyId)} για να συλλέξετε το καρτ ποστάλ";
    /// <summary>
    /// Adds a label and a colour around JourneyCountdown, so a change to the time format there
    /// shows up here as well.
    /// </summary>
    public override string CurrentJourneyCountdown(int timeLeft) => $"Χρόνος που Απομένει: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Days and hours each choose their own form, so one day with several hours reads "ημέρα" and
    /// "ώρες".
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) =>
        Countdown(remainingSeconds, days => Plural(days, " ημέρα", " ημέρες"), " και ", hours => Plural(hours, " ώρα", " ώρες"));

    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The comparative must agree with what is counted: "λιγότερες" goes with the feminine
        // plural "κινήσεις" (moves), "λιγότερο" with a time.
        var within = objective.RestrictingMoves ? "σε λιγότερες από " : "σε λιγότερο από ";
        // The short text always leaves the next line to the limit.
        if (!inDepth) return "\n" + Limit(objective, " " + within, " κινήσεις");
        // The parentheses keep the condition to the opening words. Without them "within" would
        // join the second branch only, and the autocompletion text would lose its "less than".
        return Limit(objective, (objective.IsToFinishGame ? "\nΞεκινήστε την αυτόματη συμπλήρωση " : "\n") + within, " κινήσεις");
    }
}

/*
 * Creates the Serbian strings for the solitaire game, combining caller-supplied numbers and flags
 * with inherited texts. Count agreement is split between the inherited helpers, which receive two
 * or three forms, and a local helper for groups of cards. Ordinals are written as a number with a
 * full stop, in dates, level names and album titles alike. The FreeCell cell and pile texts join
 * into one sentence, and the journey limit picks its preposition from the objective before handing
 * over to the base.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Keeps nothing of its own: language and scales are all passed to the base constructor.
/// </summary>
public sealed class SerbianLocalization(float previousLanguagePrimaryFontScale, float previousLanguageSecondFontScale,
    float previousLanguageThirdFontScale, float previousLanguageLineSpacingScale)
    : BaseLocalization(Language.SERBIAN, previousLanguagePrimaryFontScale, previousLanguageSecondFontScale,
        previousLanguageThirdFontScale, previousLanguageLineSpacingScale)
{
    /// <summary>
    /// Changes the separator alone and leaves NumbersFormat to the base.
    /// </summary>
    protected override string GroupSeparator => ".";

    // In-game screen and its notices
    public override string MoreGames(bool makeLongTextInTwoLines) => "Još igara";
    public override string HintNumberText(int hintNumber, int totalHintsNumber) => $"Potez {hintNumber} od {totalHintsNumber}";

    public override string YourStreakWillBeLost(int streak) =>
        $"Početak nove igre će prekinuti vaš pobednički niz od {streak} igara.<size=50>\n\n</size>Jeste li sigurni?";

    // FreeCell move-limit explanation
    public override string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile) =>
        $"Probali ste da pomerite {numCards} {Cards(numCards)} zajedno na {(movingToEmptyPile ? "prazan niz" : "niz koji nije prazan")}.";

    public override string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards) =>
        $"Probali ste da pomerite {numCards} {Cards(numCards)} zajedno.";

    /// <summary>
    /// The three forms match Serbian agreement, as in "1 prazno polje", "2 prazna polja", "5
    /// praznih polja". The blank at the end is needed because the pile text continues with "i".
    /// </summary>
    public override string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells) =>
        $"Međutim, trenutno ima {numEmptyCells} {Plural(numEmptyCells, "prazno polje", "prazna polja", "praznih polja")} ";

    /// <summary>
    /// Finishes the sentence of the cell text; for 2 piles and an empty target it reads "i 2*
    /// prazna niza na tabli."
    /// </summary>
    public override string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile) =>
        $"i {numEmptyPiles}{(movingToEmptyPile ? "*" : "")} {Plural(numEmptyPiles, "prazan niz", "prazna niza", "praznih nizova")} na tabli.";

    /// <summary>
    /// Unlike the Polish and Russian versions, one sentence serves all counts, because "maksimalno"
    /// does not force a case. "zajedno" is therefore part of the second and third form and absent
    /// from the first.
    /// </summary>
    public override string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile) =>
        $"To znači da možete pomeriti maksimalno <color=#FFE505>{numMovableCards}</color> {Plural(numMovableCards, "kartu", "karte zajedno", "karata zajedno")}.";

    /// <summary>
    /// Serves groups of at least two cards, so there is no singular: 4 gives "karte", 5 gives
    /// "karata". Single cards are worded in FreecellExplanationYouCanMoveMultipleCards with its own
    /// forms.
    /// </summary>
    private static string Cards(int count) => count < 5 ? "karte" : "karata";

    // Options, nickname and rules
    public override string AutoMoveFromWasteToEmptyPileText() => "Dodirom na prazno mesto";
    public override string AutoMoveFromWasteToEmptyPileDescText() => "Dodirom iskorišćene karte će se možda premestiti na prazno mesto";
    /// <summary>
    /// "slova" is the right form both after 2 to 4 and after 5 and more, so the limit can change
    /// without a new ending.
    /// </summary>
    public override string TheNameIsTooLongText(int maxNameLength) => $"Nadimak je predugačak,\n maksimalno je dozvoljeno {maxNameLength} slova";
    public override string TheNameIsTooShortText(int minNameLength) => $"Nadimak je prekratak,\n zahtevani minimum je {minNameLength} slova";
    public override string IsNotAllowedInTheNameText(char notAllowedCharacter) => $"Slovo '{notAllowedCharacter}' nije dozvoljeno u nadimku";

    // Records, rewards and achievements
    public override string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition) =>
        $"pozicija {highscorePosition} za {GotHighscoreTypeText(highScoreType)}";

    /// <summary>
    /// The list can be null and is not tested before it reaches GamesLeftToUnlock.
    /// </summary>
    public override string LeftToUnlockText(IReadOnlyList<(SolitaireType Type, int Wins)>? gamesLeft) =>
        GamesLeftToUnlock(gamesLeft, "Ostalo: ", " i još..");

    /// <summary>
    /// The line break is placed by hand for narrow buttons; otherwise the inherited ChangeGame text
    /// is returned.
    /// </summary>
    public override string ChangeGameButtonEndGame(bool smallSpaceInd) => smallSpaceInd ? "Promeni\nigru" : ChangeGame;

    public override string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd) =>
        $"Još {numberOfWinsToLevelUp} {Plural(numberOfWinsToLevelUp, "pobeda", "pobede", "pobeda")} do nagrade";

    /// <summary>
    /// "od" puts the noun in the genitive, so the forms differ from those in WinsLeftToLevelUp and
    /// the first two are equal: "3 od 21 pobede", "3 od 22 pobede", "3 od 25 pobeda".
    /// </summary>
    public override string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp) =>
        $"{currentNumberOfWinsForTheLevel} od {numberOfWinsToLevelUp} {PluralByLastDigit(numberOfWinsToLevelUp, "pobede", "pobede", "pobeda")}";

    // Daily challenges
    public override string CurrentDailyChallengeNumber(int challengeNumber) => $"{challengeNumber} od 3 izazova";

    /// <summary>
    /// Two forms are enough, since "izazova" follows 2 to 4 as well as 5 and more.
    /// </summary>
    public override string DailyChallengesLeftForAday(int numberOfChallengesLeft) =>
        $"Još {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "izazov", "izazova")} za danas";

    /// <summary>
    /// The full stop after the day makes it an ordinal, as Serbian dates require, and must stay
    /// even though the text continues.
    /// </summary>
    public override string DailyChallengeDateEndGame(DateTime date) => $"{date.Day}. {MonthText(date, true)}";

    // Zivodaz Ura and mascot stories
    public override string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft) => numberOfChallengesLeft is 1 or 2
        ? $"Još {numberOfChallengesLeft} {Plural(numberOfChallengesLeft, "igra", "igre")} za prelazak ovog nivoa"
        : StartNextGame;

    public override string ZivodazUraGameNumber(int gameNumber) => $"{GameModes} {gameNumber}";
    public override string ZivodazUraLevelName(int levelNumber) => $"{levelNumber}. nivo";
    public override string ZivodazUraWinRate(int winRate) => $"<size=\"54\">{winRate}% svih igrača je rešilo ovaj nivo</size>";
    public override string AlbumNumber(int albumNumber) => $"{albumNumber}. priča";

    // Journeys
    public override string JourneysPlayLevel(int levelNumber) => $"Igraj {levelNumber}. nivo";
    public override string JourneyTokenExplanation(int journeyId) => $"Sakupite tri {GetTokenSpritesText(journeyId)} da biste dobili razglednicu";
    public override string CurrentJourneyCountdown(int timeLeft) => $"Preostalo vreme: <color=#FFE500>{JourneyCountdown(timeLeft)}</color>";

    /// <summary>
    /// Days repeat " dana" because the form for a few and the form for many are the same, while
    /// hours need all three: "21 sat", "22 sata", "25 sati".
    /// </summary>
    public override string JourneyCountdown(int remainingSeconds) => Countdown(remainingSeconds,
        days => PluralByLastDigit(days, " dan", " dana", " dana"), " i ", hours => PluralByLastDigit(hours, " sat", " sata", " sati"));

    /// <summary>
    /// Only jack and king are excepted, so the ace returns true here but false in the Polish and
    /// Russian classes.
    /// </summary>
    protected override bool TakesOtherForms(Rank rank) => rank is not (Rank.JACK or Rank.KING);

    protected override string Limit(JourneyLevelObjective objective, bool inDepth)
    {
        // The preposition depends on the kind of objective: "u" when it restricts moves, "za"
        // otherwise. This choice is dropped when the in-depth autocomplete wording applies, as
        // that lead-in already contains "za". The unit " poteza" stays fixed because it suits 2 to
        // 4 and larger limits alike.
        var within = objective.RestrictingMoves ? "\nu manje od " : "\nza manje od ";
        return Limit(objective, inDepth && objective.IsToFinishGame ? "\nZapočni automatsko dovršavanje za manje od " : within, " poteza");
    }
}

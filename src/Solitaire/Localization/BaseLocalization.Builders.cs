/*
 * Puts together the texts that need more than a fixed string: notices, headers, countdowns of what
 * is left and the link for friends. Abstract methods leave the whole sentence to each language,
 * because word order and plurals differ, while virtual ones have a body that a language can
 * replace. Notice and Header hold the markup that several texts share. Most results depend on the
 * arguments and the language's own texts, but the album header also reads the screen's orientation
 * and ShareLink reads the current settings.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Texts that are put together. The bodies here fit most languages; flags that a body ignores exist for languages whose
/// words need more room.
/// </summary>
public abstract partial class BaseLocalization
{
    // In-game screen and its notices
    public virtual string ScoreText(int score) => Compose($"<color=white>{Score}:</color> <color=yellow>{score}</color>");
    public virtual string CollectiblesTextForInGameMenu() => Collectibles;
    public string CollectiblesTabOfStories() => CollectiblesTabHasShortName ? Stories : DiduruvedEduzozi;
    public abstract string HintNumberText(int hintNumber, int totalHintsNumber);
    public abstract string YourStreakWillBeLost(int streak);

    /// <summary>
    /// Upright screens get the name of the game alone; in landscape a second line says that it is
    /// the daily challenge. ZivodazUraGameStarted follows the same rule.
    /// </summary>
    public virtual string DailyChallengeStarted(SolitaireType solitaireType, bool isPortrait) =>
        isPortrait ? LongGameNameText(solitaireType, false) : Lines([LongGameNameText(solitaireType, false), DailyChallenge]);

    /// <summary>
    /// A gameId of 0 or below means that there is no number to show, so the second entry is empty
    /// and the label doesn't appear without its number.
    /// </summary>
    public virtual string NumberedGameStarted(SolitaireType solitaireType, int gameId) =>
        Lines([LongGameNameText(solitaireType, false), gameId > 0 ? Compose($"{GameNumber}{gameId}") : ""]);

    // FreeCell move-limit explanation
    public abstract string FreecellExplanationSpecificYouTriedToMoveXCards(int numCards, bool movingToEmptyPile);
    public abstract string FreecellExplanationGeneralYouTriedToMoveXCards(int numCards);
    public abstract string FreecellExplanationThereAreMultipleEmptyCells(int numEmptyCells);
    public abstract string FreecellExplanationAndMultipleEmptyPiles(int numEmptyPiles, bool movingToEmptyPile);
    public abstract string FreecellExplanationYouCanMoveMultipleCards(int numMovableCards, bool movingToEmptyPile);

    // Options, nickname and rules
    public abstract string AutoMoveFromWasteToEmptyPileText();
    public abstract string AutoMoveFromWasteToEmptyPileDescText();
    public abstract string TheNameIsTooLongText(int maxNameLength);
    public abstract string TheNameIsTooShortText(int minNameLength);
    public abstract string IsNotAllowedInTheNameText(char notAllowedCharacter);
    public string TipWithColon() => Compose($"{Tip}: ");

    // Statistics and leaderboard
    public virtual string GamesWonWithoutUndoStatsScreen(bool isPortrait) => GamesWonWithoutUndo;
    /// <summary>
    /// LeaderboardEntry sets this sentence as the body of a Notice, which adds the size, so a
    /// language writes the words alone.
    /// </summary>
    public abstract string GotIntoHighscoresText(HighScoreType highScoreType, int highscorePosition);

    public virtual string LeaderboardEntry(HighScoreType highScoreType, int highscorePosition) =>
        Notice(YouEnteredTheLeaderboard, GotIntoHighscoresText(highScoreType, highscorePosition));

    /// <summary>
    /// Shares its header with the internal error below; the body is what tells players whether
    /// their connection is the cause.
    /// </summary>
    public virtual string NoInternetEndGameDailyChallenge() => Notice(CouldNotLoadTheLeaderboard, PleaseCheckInternetConnection);
    public virtual string LoadingLeaderboardFailedEndGameDailyChallenge() => Notice(CouldNotLoadTheLeaderboard, InternalError);

    /// <summary>
    /// Header over body, each in its own size and the header in colour. The sizes are parameters so
    /// that a language with longer words can pass smaller ones from its override and still keep the
    /// common look.
    /// </summary>
    protected string Notice(string header, string body, int headerSize = 66, int bodySize = 56) =>
        Compose($"<SIZE={headerSize}><color=#FDE500>{header}</SIZE></color>\n<SIZE={bodySize}>{body}</SIZE>");

    // End-of-game screen
    public virtual string TimeHeaderForEndGame() => TimeEndGame;
    public virtual string StreakHeaderForEndGame() => Streak;
    public virtual string ScoreHeaderForEndGame() => ScoreHeader;
    public virtual string VegasHeaderForEndGame() => VegasScore;
    public virtual string MovesHeaderForEndGame() => MovesHeader;
    public virtual string ChangeGameButtonEndGame(bool smallSpaceInd) => ChangeGame;

    /// <param name="value">A number or a time as one reads it.</param>
    public virtual string NewHighscore(string header, string value) => Compose($"{header} <color=yellow>{Stored(value.TrimStart())}</color>");

    // Daily challenges
    public virtual string DailyChallengeButtonEndGame(bool smallSpaceInd) => DailyChallenge;
    public virtual string EndGameNextChallengeButton() => NextChallenge;
    public abstract string CurrentDailyChallengeNumber(int challengeNumber);
    /// <summary>
    /// DailyChallengeEndGameText asks for this with 1 and with 2, so the wording has to fit both
    /// the singular and the plural.
    /// </summary>
    public abstract string DailyChallengesLeftForAday(int numberOfChallengesLeft);

    public virtual string DailyChallengeEndGameText(EndGameDailyChallengeMessageType endGameDailyChallengeMessageType)
    {
        // Message types other than these two, later additions included, invite the player to the
        // next challenge.
        var text = endGameDailyChallengeMessageType switch
        {
            EndGameDailyChallengeMessageType.ONE_MORE_CHALLENGE_FOR_TODAY => DailyChallengesLeftForAday(1),
            EndGameDailyChallengeMessageType.TWO_MORE_CHALLENGES_FOR_TODAY => DailyChallengesLeftForAday(2),
            _ => TryNextDailyChallenge,
        };
        return Compose($"<SIZE=70>{text}</SIZE>");
    }

    // Zivodaz Ura
    public virtual string ZivodazUraEndGameHeader(bool isPortrait) => Header(ZivodazUra);
    public virtual string ZivodazUraLevelCompletedHeader(bool isPortrait) => Header(LevelCompleted);
    public virtual string ZivodazUraAllLevelsSolvedHeader(bool isPortrait) => Header(Congratulations);
    public virtual string ZivodazUraButtonEndGame(bool smallSpaceInd) => ZivodazUra;
    public virtual string ZivodazUraGameNumber(int gameNumber) => Compose($"{gameNumber}");
    /// <summary>
    /// Two line breaks between the sentences leave an empty line, so that they read as paragraphs.
    /// </summary>
    public virtual string ZivodazUraHelp() =>
        Lines([ZivodazUraHelpSentence1, ZivodazUraHelpSentence2, ZivodazUraHelpSentence3], between: "\n\n");

    public abstract string ZivodazUraChallengesLeftForLevelBody(int numberOfChallengesLeft);
    public abstract string ZivodazUraLevelName(int levelNumber);
    public abstract string ZivodazUraWinRate(int winRate);

    public virtual string ZivodazUraGameStarted(SolitaireType solitaireType, bool isPortrait) =>
        isPortrait ? LongGameNameText(solitaireType, false) : Lines([LongGameNameText(solitaireType, false), ZivodazUra]);

    /// <summary>
    /// Private, so a language that overrides one of the three headers above has to write the colour
    /// tag itself.
    /// </summary>
    private string Header(string text) => Compose($"<color=#FEE505>{text}</color>");

    // Mascot stories
    public abstract string AlbumNumber(int albumNumber);
    public virtual string ContinueButtonKivStoriesScreen() => Continue;

    public virtual string KivStoriesAlbumHeaderInEndGame(int albumNumber, KivStoriesAlbumTitle albumTitle)
    {
        // The orientation is read at the moment of the call and its size is written into the text.
        // After the screen is turned, the text must be built again to get the other size, and the
        // call needs a UIManager that already exists.
        var size = Singletons.Instance.UIManager.IsPortraitOrientation ? 64 : 48;
        // The size holds for the line with the album's number; the title below it keeps the size
        // of the label.
        return Compose($"<SIZE=\"{size}\">{AlbumNumber(albumNumber)}</SIZE>\n{KivStoriesAlbumTitleText(albumTitle)}");
    }

    public virtual string WatchTheWholeAdForRewardKivStories() =>
        Lines([YouClosedTheAdTooEarly, PleaseWatchTheEntireAdToAddCardToAlbum], between: "\n\n");

    // Themes and rewards
    public abstract string WinsLeftToLevelUp(int numberOfWinsToLevelUp, bool smallSpaceInd);
    public abstract string LevelNumberOfWins(int currentNumberOfWinsForTheLevel, int numberOfWinsToLevelUp);

    public virtual string NoInternetYouCanClaimTheRewardLaterFromThemesScreen() =>
        Lines([NoInternetError, YouCanClaimTheRewardAtAnyTimeYouWantFromThemesScreen]);

    /// <summary>
    /// A count below zero is taken as zero, because the string constructor throws on a negative
    /// length. Three dots give the text followed by "...".
    /// </summary>
    public virtual string LoadingAdWithDots(int numberOfDots) =>
        Compose($"{LoadingAd}{new string('.', Math.Max(0, numberOfDots))}");

    // Outside the program
    public virtual string GetDeviceNotificationTitle() => ItsTimeForSolitaire;
    public virtual string GetDeviceNotificationBody() => WeMissYou;

    /// <summary>The page that tells friends of the running edition.</summary>
    public string ShareLink()
    {
        var site = Settings.Current.WebSite;
        // Without a site there is no link at all, rather than a page name behind a bare slash.
        if (site.Length == 0) return "";
        // Editions without a page of their own share the one for the collection.
        var page = Settings.Current.Edition switch
        {
            ApplicationType.ANDROID_SPIDER => "spider",
            ApplicationType.ANDROID_FREECELL => "freecell",
            ApplicationType.ANDROID_SOLITAIRE => "solitaire",
            _ => "collection",
        };
        // Slashes at the end of the setting are cut off first, so one slash stands before the page
        // whether or not the setting ends in one.
        return $"{site.TrimEnd('/')}/{page}";
    }
}

/*
 * Turns a notification about a win into the texts, signs and links that the news card shows. Of
 * picks the case by the notification's type; the nine records go through Score, Time or Moves,
 * which choose sign, name and value, and then through Record, which puts them together. The
 * optional properties tell the card what to offer: a badge, a medal, a way to the statistics or a
 * way to a leaderboard.
 */
using Calyra.Engine;
using static Calyra.Solitaire.EndGameNotificationType;

namespace Calyra.Solitaire;

/// <summary>What one piece of news about a win says. Without a header the language has put all lines into the text.</summary>
internal sealed record EndGameNews(string Sign, string Text)
{
    /// <summary>
    /// Empty for leaderboard entries and plain messages, whose text then stands alone. Achievements
    /// and records set it.
    /// </summary>
    public string Header { get; init; } = "";

    /// <summary>Shows its badge in place of the sign.</summary>
    public AchievementType? Achievement { get; init; }

    /// <summary>Shown in its own colours in place of the sign.</summary>
    public Picture? Medal { get; init; }

    /// <summary>The view of the statistics in which the game stands out.</summary>
    public PlayerPerformanceType? Statistics { get; init; }

    /// <summary>The board on which it has a place.</summary>
    public HighScoreType? Leaderboard { get; init; }

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    /// <summary>
    /// Gives no news for a type that isn't listed, nor for an achievement without its type, which
    /// fails the first pattern and falls through to the last case. A leaderboard notification gives
    /// one piece of news for each entry, and none if its entries are null. The other cases give
    /// exactly one.
    /// </summary>
    public static IEnumerable<EndGameNews> Of(EndGameNotificationData notification, EndGameUiData win) => notification.NotificationType switch
    {
        ACHIEVEMENT when notification.AchievementType is { } achievement =>
            [new("trophy", Localization.AchievementDescription(achievement)) { Header = Localization.NewAchievement, Achievement = achievement }],
        LEADERBOARD_ENTRY => (notification.LeaderboardEntriesData ?? []).Select(entry => new EndGameNews("medal", entry.Text) { Leaderboard = entry.Board, Medal = Medals.Of(entry.Place) }),
        LOADING_LEADERBOARD_FAILED => [new("info", Localization.LoadingLeaderboardFailedEndGameDailyChallenge())],
        LOADING_LEADERBOARD_NO_INTERNET => [new("info", Localization.NoInternetEndGameDailyChallenge())],
        APP_UPGRADE_REQUIRE => [new("info", Localization.AppUpgradeNeededEndGameMessage)],
        DAILY_CHALLENGE_SOLVED => [new("calendar", Localization.DailyChallengeEndGameText(notification.EndGameDailyChallengeMessageType))],
        ALLTIME_HIGHEST_SCORE => [Score(win, Localization.AllTime, PlayerPerformanceType.BEST_SCORE)],
        ALLTIME_FASTEST_TIME => [Time(win, Localization.AllTime, PlayerPerformanceType.BEST_TIME)],
        ALLTIME_FEWEST_MOVES => [Moves(win, Localization.AllTime, PlayerPerformanceType.BEST_MOVES)],
        WEEKLY_HIGHEST_SCORE => [Score(win, Localization.ThisWeekEndGameLabel, PlayerPerformanceType.WEEKLY_STATS)],
        WEEKLY_FASTEST_TIME => [Time(win, Localization.ThisWeekEndGameLabel, PlayerPerformanceType.WEEKLY_STATS)],
        WEEKLY_FEWEST_MOVES => [Moves(win, Localization.ThisWeekEndGameLabel, PlayerPerformanceType.WEEKLY_STATS)],
        DAILY_HIGHEST_SCORE => [Score(win, Localization.Today, PlayerPerformanceType.DAILY_STATS)],
        DAILY_FASTEST_TIME => [Time(win, Localization.Today, PlayerPerformanceType.DAILY_STATS)],
        DAILY_FEWEST_MOVES => [Moves(win, Localization.Today, PlayerPerformanceType.DAILY_STATS)],
        _ => [],
    };

    /// <summary>
    /// The value is the OwnScore of this win, not a stored record, so the text is right only for a
    /// notification that belongs to the same win. Time and Moves rely on this too.
    /// </summary>
    private static EndGameNews Score(EndGameUiData win, string period, PlayerPerformanceType view) =>
        Record("score-best", period, view, Localization.HighestScoreRecord, Localization.NumbersFormat(win.OwnScore));

    private static EndGameNews Time(EndGameUiData win, string period, PlayerPerformanceType view) =>
        Record("time-best", period, view, Localization.FastestTimeRecord, CalyraCommon.ConvertTimeFromSecondsToMMSS(win.Time));

    private static EndGameNews Moves(EndGameUiData win, string period, PlayerPerformanceType view) =>
        Record("moves-fewest", period, view, Localization.FewestMovesRecord, Localization.NumbersFormat(win.Moves));

    /// <summary>
    /// The period becomes the header, so records are shown in two parts. Statistics is set for each
    /// of them, which gives the card its statistics button and the shorter display time.
    /// </summary>
    private static EndGameNews Record(string sign, string period, PlayerPerformanceType view, string name, string value) =>
        new($"progress/statistics/{sign}", Localization.NewHighscore(name.Trim(), value)) { Header = period, Statistics = view };
}

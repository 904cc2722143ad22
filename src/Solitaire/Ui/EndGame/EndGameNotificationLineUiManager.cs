using Calyra.Engine;
using static Calyra.Solitaire.EndGameNotificationType;

namespace Calyra.Solitaire;

/// <summary>
/// The card with the figures of the won game, whose place new achievements, records and other news take in turn. News that
/// come later join at the next turn.
/// </summary>
public sealed class EndGameNotificationLineUiManager : Component
{
    private const float notificationFadeDuration = 0.2f, notificationDisplayDuration = 3, fasterNotificationDisplayDuration = 2;
    private const float Edge = 40, SignSize = 104, ButtonRadius = 50;

    private static readonly TextStyle FirstLine = new(41, Font.Bold), SecondLine = new(39, Font.Regular);

    private EndGameFigures figures = null!;
    private Node notifications = null!;
    private CanvasGroup canvasGroup = null!;
    private Image sign = null!;
    private Text header = null!, body = null!, single = null!;
    private PushButton personalRecordStatButton = null!;
    private Node leaderboardInvisibleButton = null!;
    private Node leaderboardArrow = null!;
    private EndGameUiData results = null!;
    private PlayerPerformanceType statisticsTab;
    private HighScoreType currentlyDisplayedHighscoreType;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    /// <summary>What one piece of news says, and how long it stays.</summary>
    private sealed record News(string Sign, string Header, string Body)
    {
        public PlayerPerformanceType? Statistics { get; init; }
        public HighScoreType? Leaderboard { get; init; }
    }

    public static EndGameNotificationLineUiManager On(Node place)
    {
        place.AddPlate(PlateStyle.Group with { Radius = Look.LargeGroupRadius }).Touchable = false;
        var made = place.Add<EndGameNotificationLineUiManager>();
        var content = new Node("Content", place).Fill();
        made.canvasGroup = content.Add<CanvasGroup>();
        made.figures = EndGameFigures.On(new Node("Figures", content).Fill());
        made.BuildNotifications(new Node("News", content).Fill());
        return made;
    }

    private void BuildNotifications(Node place)
    {
        const float textLeft = Edge + SignSize + 32, textRight = Edge + 2 * ButtonRadius + 20;
        notifications = place;
        leaderboardInvisibleButton = new Node("Leaderboard", place).Fill();
        leaderboardInvisibleButton.AddTouchArea();
        leaderboardInvisibleButton.AddTap(new Node("Shade", leaderboardInvisibleButton).Fill().AddPlate(PlateStyle.Soft), DisplayLeaderboard);
        sign = place.AddIcon("trophy", SignSize, Look.Brand);
        sign.Node.At(Side.Left, Edge, 0, SignSize, SignSize);
        header = place.AddText(FirstLine, Look.Brand, alignment: TextAlignment.Left);
        header.Node.Across(40, 64, textLeft, textRight);
        body = place.AddText(SecondLine, Look.Ink, alignment: TextAlignment.Left);
        body.Node.Across(104, 64, textLeft, textRight);
        single = place.AddText(FirstLine, Look.Brand, alignment: TextAlignment.Left);
        single.Node.Fill(textLeft, 20, textRight, 20);
        personalRecordStatButton = place.AddRoundButton(ButtonKind.Soft, "statistics", PersonalRecordStatsClicked, ButtonRadius, 56);
        personalRecordStatButton.Node.At(Side.Right, Edge, 0, 2 * ButtonRadius, 2 * ButtonRadius);
        leaderboardArrow = place.AddIcon("arrow", 44, Look.Ink2).Node.At(Side.Right, Edge, 0, 44, 44);
    }

    public void Initialize(EndGameUiData dataToDisplay, bool isFirstDisplay)
    {
        StopAllRoutines();
        results = dataToDisplay;
        canvasGroup.Alpha = 1;
        ShowFigures(true);
        figures.Show(results, countsUp: isFirstDisplay);
        Run(TakeTurns());
    }

    private void ShowFigures(bool shown) => (figures.Node.IsActive, notifications.IsActive) = (shown, !shown);

    private IEnumerator<Wait?> TakeTurns()
    {
        while (true)
        {
            yield return Wait.Seconds(notificationDisplayDuration);
            if (results.Notifications.Count == 0) continue;
            yield return Run(Fade(1, 0));
            ShowFigures(false);
            foreach (var notification in results.Notifications.ToList())
            {
                foreach (var news in Describe(notification))
                {
                    Show(news);
                    yield return Run(Fade(0, 1));
                    yield return Wait.Seconds(news.Statistics is null ? notificationDisplayDuration : fasterNotificationDisplayDuration);
                    yield return Run(Fade(1, 0));
                }
            }
            ShowFigures(true);
            yield return Run(Fade(0, 1));
        }
    }

    private IEnumerator<Wait?> Fade(float from, float to) => CalyraCommon.FadeCanvasGroup(canvasGroup, notificationFadeDuration, from, to);

    private void Show(News news)
    {
        sign.Picture = Icons.Get(news.Sign);
        Say(header, news.Body.Length > 0 ? news.Header : "");
        Say(body, news.Body);
        Say(single, news.Body.Length > 0 ? "" : news.Header);
        personalRecordStatButton.Node.IsActive = news.Statistics is not null && Singletons.Instance.WindowManager.HasWindow(WindowType.STATISTICS);
        statisticsTab = news.Statistics ?? statisticsTab;
        leaderboardInvisibleButton.IsActive = leaderboardArrow.IsActive =
            news.Leaderboard is not null && Singletons.Instance.WindowManager.HasWindow(WindowType.LEADERBOARD);
        currentlyDisplayedHighscoreType = news.Leaderboard ?? HighScoreType.SCORE;

        static void Say(Text text, string words) => text.Node.Get<Wording>()!.Say(() => words);
    }

    private IEnumerable<News> Describe(EndGameNotificationData notification) => notification.NotificationType switch
    {
        LEADERBOARD_ENTRY => (notification.LeaderboardEntriesData ?? []).Select(entry => TwoLines("medal", entry.Text) with { Leaderboard = entry.Board }),
        ACHIEVEMENT when notification.AchievementType is { } achievement =>
            [new News("trophy", Localization.NewAchievement, PopupText.WithoutSizes(Localization.AchievementDescription(achievement)))],
        DAILY_CHALLENGE_SOLVED => [TwoLines("calendar", Localization.DailyChallengeEndGameText(notification.EndGameDailyChallengeMessageType))],
        LOADING_LEADERBOARD_FAILED => [TwoLines("info", Localization.LoadingLeaderboardFailedEndGameDailyChallenge())],
        LOADING_LEADERBOARD_NO_INTERNET => [TwoLines("info", Localization.NoInternetEndGameDailyChallenge())],
        APP_UPGRADE_REQUIRE => [TwoLines("info", Localization.AppUpgradeNeededEndGameMessage)],
        ALLTIME_HIGHEST_SCORE => [Score(Localization.AllTime, PlayerPerformanceType.BEST_SCORE)],
        ALLTIME_FASTEST_TIME => [Time(Localization.AllTime, PlayerPerformanceType.BEST_TIME)],
        ALLTIME_FEWEST_MOVES => [Moves(Localization.AllTime, PlayerPerformanceType.BEST_MOVES)],
        WEEKLY_HIGHEST_SCORE => [Score(Localization.ThisWeekEndGameLabel, PlayerPerformanceType.WEEKLY_STATS)],
        WEEKLY_FASTEST_TIME => [Time(Localization.ThisWeekEndGameLabel, PlayerPerformanceType.WEEKLY_STATS)],
        WEEKLY_FEWEST_MOVES => [Moves(Localization.ThisWeekEndGameLabel, PlayerPerformanceType.WEEKLY_STATS)],
        DAILY_HIGHEST_SCORE => [Score(Localization.Today, PlayerPerformanceType.DAILY_STATS)],
        DAILY_FASTEST_TIME => [Time(Localization.Today, PlayerPerformanceType.DAILY_STATS)],
        DAILY_FEWEST_MOVES => [Moves(Localization.Today, PlayerPerformanceType.DAILY_STATS)],
        _ => [],
    };

    private News Score(string period, PlayerPerformanceType tab) =>
        Record("score-best", period, tab, Localization.HighestScoreRecord, Localization.NumbersFormat(results.TotalScore));

    private News Time(string period, PlayerPerformanceType tab) =>
        Record("time-best", period, tab, Localization.FastestTimeRecord, CalyraCommon.ConvertTimeFromSecondsToMMSS(results.Time));

    private News Moves(string period, PlayerPerformanceType tab) =>
        Record("moves-fewest", period, tab, Localization.FewestMovesRecord, Localization.NumbersFormat(results.Moves));

    private static News Record(string sign, string period, PlayerPerformanceType tab, string name, string value) =>
        new($"progress/statistics/{sign}", period, PopupText.WithoutSizes(Localization.NewHighscore(name.TrimEnd(), $"<b>{value}</b>"))) { Statistics = tab };

    private static News TwoLines(string sign, string text)
    {
        var lines = PopupText.WithoutSizes(text).Split('\n', 2);
        return new News(sign, lines[0], lines.Length > 1 ? lines[1] : "");
    }

    /// <summary>The board of the place that is told of.</summary>
    private void DisplayLeaderboard() => Singletons.Instance.GameManager.DisplayLeaderboardForCurrentlyEndedGame(currentlyDisplayedHighscoreType);

    private void PersonalRecordStatsClicked() => Singletons.Instance.GameManager.DisplayPlayerStatistics(
        WindowType.END_GAME, statisticsTab, results.TotalScore, results.Time, results.Moves);
}

namespace Calyra.Solitaire;

/// <summary>
/// The journeys: weeks of levels that are played in order on a map. Here every request to see them finds its window; the
/// levels themselves are in the other parts.
/// </summary>
public sealed partial class JourneysManager
{
    public JourneysManager() => Singletons.Instance.JourneysManager = this;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static GameManagerSnapshotData Usage => GameManager.GameManagerSnapshotData;
    private static IUiManager Ui => Singletons.Instance.UIManager;
    private static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;

    /// <summary>What the player sees behind whatever window asks.</summary>
    private static SolitaireType CurrentType => GameManager.CurrentGameData?.SolitaireType ?? SolitaireType.KLONDIKE_1_CARD;

    public JourneyMapData? CurrentMapData { get; private set; }

    /// <summary>A damaged record doesn't lead off the map: what isn't complete has a level to play.</summary>
    private static JourneyProgress ProgressOf(JourneySetup journey)
    {
        var progress = Singletons.Instance.SaveLoadManager.LoadSpecificJourneyProgress(journey.JourneyId);
        progress.LastSolvedLevel = Math.Clamp(progress.LastSolvedLevel, -1, journey.Levels.Count - (progress.Completed ? 1 : 2));
        return progress;
    }

    public bool IsThereACurrentJourney() => JourneySchedule.Look().Current is not null;
    public bool IsThereANextJourneyAvailable() => JourneySchedule.Look().Next is not null;
    public int GetCurrentJourneyId() => JourneySchedule.Look().Current?.JourneyId ?? -1;
    public int GetPreviousJourneyId() => JourneySchedule.Look().Previous?.JourneyId ?? -1;
    public int GetNextJourneyId() => JourneySchedule.Look().Next?.JourneyId ?? -1;

    /// <summary>In seconds; -1 without a journey.</summary>
    public int TimeUntillEndOfCurrentJourney() => JourneySchedule.Look().Current is { } journey ? GetLeftTime(journey) : -1;

    /// <summary>In seconds; 0 when it is over, even if another one runs by now. Never more than there was, whatever the clock says.</summary>
    public static int GetLeftTime(JourneySetup journey)
    {
        JourneySchedule.Look();
        return ProgressOf(journey) switch
        {
            { IsOver: true } => 0,
            { MapOpened: true } progress => Math.Min(journey.DurationInSeconds, journey.DurationInSeconds + progress.StartSeconds - GameManager.GetSecondsSinceInstall()),
            _ => journey.DurationInSeconds,
        };
    }

    /// <summary>None when its time is over. It need not be the current one: a wrong clock can bring back the one before it.</summary>
    private static JourneySetup? FindRunning(int journeyId) =>
        JourneySetup.All.FirstOrDefault(journey => journey.JourneyId == journeyId && GetLeftTime(journey) > 0);

    /// <summary>In seconds; -1 when none is left.</summary>
    public int TimeUntillStartOfNextJourney() => JourneySchedule.Look() is { Next: not null } schedule ? schedule.LeftCooldown : -1;

    /// <summary>The last one solved; -1 before the first.</summary>
    public int GetJourneyFarthestLevel(int journeyId) => Singletons.Instance.SaveLoadManager.LoadSpecificJourneyProgress(journeyId).LastSolvedLevel;

    /// <summary>Ask before the map counts as opened.</summary>
    public bool ShouldShowJourneyTutorial() => Usage.TimesScreenJourneyMapOpened <= 0;

    public void SetCurrentMapOpenWindow(JourneyMapOpenWindow openWindow) => CurrentMapData = CurrentMapData! with { CurrentMapOpenWindow = openWindow };

    /// <summary>The map calls it when it stands. Made anew, it doesn't tell the same progress twice.</summary>
    public void JourneyMapOpened()
    {
        CurrentMapData = CurrentMapData! with { ShowProgress = false, IsFirstDisplay = false };
        if (ShouldShowJourneyTutorial()) QueueGoal(Constants.JOURNEY_FIRST_TIME_MAP_OPENED_EVENT_NAME, isForAnalytics: true);
        Usage.TimesScreenJourneyMapOpened++;
    }

    /// <summary>The one way to the journeys: the map, or the window that says why there is none.</summary>
    public void DisplayJourney(SolitaireType solitaireType)
    {
        Analytics.LogCrashlytics("DisplayJourney called");
        var schedule = JourneySchedule.Look();
        var isOverShown = Ui.IsWindowOpen(WindowType.PREVIOUS_JOURNEY_IS_OVER);
        if (schedule.Previous is { } previous && !isOverShown && ProgressOf(previous) is { Completed: false, PlayerKnowsTimeOver: false, EndSeconds: var end })
            JourneyTimeIsOver(previous.JourneyId, end);
        else if (schedule.Current is { } current)
        {
            if (solitaireType == SolitaireType.KLONDIKE_1_CARD) OpenMap(current);
            else Ui.OpenWindow(WindowType.SHOULD_OPEN_KLONDIKE_JOURNEY);
        }
        else if (!isOverShown) ShowThatThereIsNoJourney(schedule);
    }

    public void OpenClassicKlondikeJourney() => DisplayJourney(SolitaireType.KLONDIKE_1_CARD);

    private void OpenMap(JourneySetup journey)
    {
        var progress = ProgressOf(journey);
        progress.JourneyMapOpened();
        if (ShouldShowJourneyTutorial()) Usage.JourneyFirstTryDay = GameManager.GetDaysSinceInstall();
        ShowMap(new JourneyMapData(journey, progress.LastSolvedLevel + 1), shouldPlaySfx: true);
    }

    private void ShowMap(JourneyMapData map, bool shouldPlaySfx)
    {
        CurrentMapData = map;
        lossesInRow = 0;
        Ui.CloseWindow(WindowType.JOURNEY_MAP, shouldPlaySfx: false);
        Ui.OpenWindow(WindowType.JOURNEY_MAP, shouldPlaySfx);
    }

    private static void ShowThatThereIsNoJourney(JourneySchedule schedule)
    {
        if (schedule.Next is not null)
        {
            Ui.OpenWindow(WindowType.NEXT_JOURNEY_AVAILABLE_IN);
            return;
        }
        if (Usage.TimesOutOfJourneysSeen++ == 0) Analytics.SendOutOfJourneysEvent();
        Ui.OpenWindow(WindowType.MORE_JOURNEYS_SOON);
    }

    public void JourneyTimeIsOver(int journeyId, int endSeconds)
    {
        Analytics.LogCrashlytics($"JourneyTimeIsOver {journeyId}, {endSeconds}");
        var progress = Singletons.Instance.SaveLoadManager.LoadSpecificJourneyProgress(journeyId);
        if (progress.Completed) return;
        progress.JourneysTimeIsOver(endSeconds);
        if (!Ui.IsWindowOpen(WindowType.PREVIOUS_JOURNEY_IS_OVER)) Ui.OpenWindow(WindowType.PREVIOUS_JOURNEY_IS_OVER);
    }

    /// <summary>The window doesn't come by itself any more.</summary>
    public void PlayerSawJourneyTimeOverWindow()
    {
        if (JourneySchedule.Look().Previous is { } previous) ProgressOf(previous).PlayerSawThatJourneyIsOver();
    }

    /// <summary>Nothing of the ended journey stays behind it.</summary>
    public void JourneyTimeOverWindowIsClosed()
    {
        if (GetCurrentJourneyId() != CurrentMapData?.JourneyId) Ui.CloseWindow(WindowType.JOURNEY_MAP, shouldPlaySfx: false);
        if (GameManager.JourneyActive) StartNewGame();
    }

    public void CloseJourneyAndStartNewGame()
    {
        Ui.CloseWindow(WindowType.JOURNEY_MAP, shouldPlaySfx: true);
        StartNewGame();
    }

    private static void StartNewGame() => GameManager.StartGameRequested(GameStartupData.SetNewGame(CurrentType));

    private static void QueueGoal(string name, bool isForAnalytics = false) =>
        Singletons.Instance.TargetEventsSender.QueueEvent(name, isForAnalytics, true, true);
}

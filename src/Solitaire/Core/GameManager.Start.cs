using Calyra.Engine;

namespace Calyra.Solitaire;

// From the first frame to the first game.
public sealed partial class GameManager
{
    protected override void OnFirstRun() => Run(StartApplication());

    private IEnumerator<Wait?> StartApplication()
    {
        // Everybody else of the scene has run once by then, and the window shows something.
        yield return Wait.EndOfFrame;
        CreateManagers();
        SendFirstPingIfNeeded();
        CallGetGdprConsent();
        AskForMetadataOfThisVersion();
        Ui.InitializeApp(IsFirstAppRun);
    }

    /// <summary>Those that need the records. Whoever plays without a scene calls this instead of waiting for a frame.</summary>
    public void CreateManagers()
    {
        UpgradeOlderInstall();
        _ = new FirebaseRemoteConfigManager();
        AdsManager = CreateAdsManager();
        CreateModes();
        CreateStatisticsManager();
        UpgradeOlderInstallFromStatistics();
        ThemesRewardsManager = new ThemesRewardsManager();
        KivStoriesManager = new KivStoriesManager(GameManagerData.WasKivStoriesIntroShown,
            upgradeToVersionWithNewStories: previousInternalVersionNumber < Constants.COLLECTIBLES_NEW_STORIES_INTERNAL_VERSION);
        _ = new TargetManager();
        _ = new MmpEventsManager();
        _ = new FacebookManager();
        TakeStoredBannerModes();
        _ = new JourneysManager();
        _ = new EndGameManager();
    }

    /// <summary>The UI hub stands: the table gets the game that was left, or a new one.</summary>
    public void UIReady()
    {
        if (IsFirstAppRun)
        {
            GameManagerData.PlayerName = Ui.Localization.DefaultPlayerNameInCurrentLanguage();
            GameManagerData.OrigAppVersion = Version;
            GameManagerData.OrigAndroidApiLevel = World!.Device.ApiLevel;
            Singletons.Instance.TargetEventsSender.QueueEvent(Constants.FIRST_OPEN_EVENT_NAME, true, true, false);
        }
        CreateMissingDailyEvent();
        StartGameRequested(FindGameToResume() ?? GameStartupData.SetNewGame(FirstGameType));
        AskForLanguage();
        if (IsFirstAppRun) WelcomeScreenClosed();
        SaveGameManagerAndSnapshotData(true);
        Run(KeepGameSafe());
        Run(InitializeAppComponentManagers());
        Run(ExpiredAdsMonitor());
    }

    private static GameStartupData? FindGameToResume()
    {
        if (!Storage.IsAutoSavedGameExists()) return null;
        var saved = GameStartupData.SetSavedGame(SaveSlotType.ON_EXIT_AUTOSAVE);
        return saved.PlayMode == PlayMode.JOURNEY ? Singletons.Instance.JourneysManager.FindGameToResume(saved) : saved;
    }

    /// <summary>What was played last. An install may know a type that this edition doesn't offer.</summary>
    public SolitaireType FirstGameType =>
        AppParams.AllGames.Contains(GameManagerData.NextGameType) ? GameManagerData.NextGameType : AppParams.DefaultGame;

    /// <summary>The player has chosen the cards to begin with.</summary>
    public void WelcomeScreenClosed()
    {
        UserPickedInitialCardsSet = true;
        GameManagerSnapshotData.OrigCardFrontId = OptionsManager.CardFrontId;
        Analytics.SetInitialCardsSetUserProperty(OptionsManager.CardFrontId);
        DisplayGameExplanationIfNeeded();
    }

    /// <summary>The rules of a type are explained once, and that not every Vegas game can be won after a few of them.</summary>
    private void DisplayGameExplanationIfNeeded()
    {
        var type = CurrentGameData!.SolitaireType;
        if (!GameManagerData.WasTutorialShown(type) && !Ui.IsWindowOpen(WindowType.CHOOSE_SERBIAN_OR_CROATIAN))
        {
            GameManagerData.SolitaireTypesWhereTutorialWasShown.Add(type);
            SaveGameManagerAndSnapshotData(true);
            Ui.DisplayTutorial();
        }
        else if (CurrentGameData.IsVegasGame && Constants.NUMBER_OF_VEGAS_DEALS_TO_EXPLAIN_THAT_NOT_ALL_GAMES_SOLVABLE
            .Contains(Statistics.GetGameStatistics(type)?.TotalDealt ?? 0))
            Ui.OpenWindow(WindowType.MOST_VEGAS_GAMES_UNSOLVABLE);
    }
}

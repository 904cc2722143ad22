using System.Reflection;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The centre of the running program: this install, its usage, and the one road by which every game starts and ends.
/// Its records stand as soon as it exists; in a scene it then starts the program.
/// </summary>
public sealed partial class GameManager : Component
{
    /// <summary>Counts releases. Stored with the install, so that the next release knows what it upgrades.</summary>
    public static int InternalVersionNumber { get; } = Build.Revision;

    /// <summary>The server's scripts for this program.</summary>
    public const string ServerUrlVersion = "v1";

    private readonly int previousInternalVersionNumber;

    private static Version Build => typeof(GameManager).Assembly.GetName().Version!;

    public GameManager()
    {
        Singletons.Instance.GameManager = this;
        Singletons.Instance.Outside ??= new OutsideServices(Engine.World.Current.Store);
        AppParams = CalyraCommon.GetApplicationParameters();
        _ = new FirebaseAnalyticsManager();
        _ = new SaveLoadManager();
        TargetRevenueSentEvents = Storage.LoadTargetRevenueSentEvents();

        var install = Storage.LoadGameManagerData();
        IsFirstAppRun = install is null;
        UserPickedInitialCardsSet = !IsFirstAppRun;
        GameManagerData = install ?? GameManagerData.ForFirstRun(AppParams, InternalVersionNumber);
        GameManagerSnapshotData = Storage.LoadGameManagerSnapshotData() ?? GameManagerSnapshotData.ForFirstRun();
        previousInternalVersionNumber = GameManagerData.PrevInternalVersionNumber;
        GameManagerData.PrevInternalVersionNumber = InternalVersionNumber;
        ScreenCounters = new ScreenCounters(GameManagerSnapshotData);
        if (GameManagerData.InstallationEpochDate <= 0) GameManagerData.InstallationEpochDate = EstimateInstallationDate();

        _ = new OptionsManager();
        TakeLanguageFromDevice();
    }

    public ApplicationParameters AppParams { get; }
    public GameManagerData GameManagerData { get; }
    public GameManagerSnapshotData GameManagerSnapshotData { get; }
    public ScreenCounters ScreenCounters { get; }
    public DealChoice DealChoice { get; } = new();

    /// <summary>No install was known when the program started.</summary>
    public bool IsFirstAppRun { get; }

    /// <summary>What is played, or is about to be dealt: it changes earlier than the game. Null until the first game is asked for.</summary>
    public GameStartupData? CurrentGameData { get; set; }

    public string Version { get; } = Build.ToString(3);

    /// <summary>The version with the first letters of the commit that it was built from.</summary>
    public string BuildIdentifier { get; } =
        typeof(GameManager).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+') is [var version, { Length: > 7 } commit]
            ? $"{version}+{commit[..7]}"
            : "";

    public bool IsCollection => Settings.Current.Edition is ApplicationType.ANDROID_COLLECTION or ApplicationType.IOS_COLLECTION;
    public bool IsFirstGameSinceInstall => GameManagerData.TotalDealsSinceInstall == 1;
    public bool OnboardingActive => CurrentGameData?.PlayMode == PlayMode.ONBOARDING;
    public bool JourneyActive => CurrentGameData?.PlayMode == PlayMode.JOURNEY;
    public bool IsGameInProgress => Game is { GameState: not SolitaireGameState.GAME_FINISHED };
    public int ExperimentalDifficultyLevel => GameManagerData.ExperimentalDifficultyLevel;
    public int CurrentNumberedGameNumber => GameManagerData.CurrentlyPlayedNumberedGameId;
    public int NextNumberedGameNumber => GameManagerData.NextNumberedGameIdToPlay;

    private static float RunningTime => World.Current.Time;
    private static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;
    private static BaseGameController? Game => Singletons.Instance.Game;
    private static EndGameManager? EndGameManager => Singletons.Instance.EndGameManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;
    private static OptionsManager OptionsManager => Singletons.Instance.OptionsManager;
    private static PellixManager Pellix => Singletons.Instance.PellixManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;
    private static StatisticsManager Statistics => Singletons.Instance.StatisticsManager;

    /// <summary>One flush covers both records.</summary>
    public void SaveGameManagerAndSnapshotData(bool writeToDisk)
    {
        Storage.SaveGameManagerData(GameManagerData, writeToDisk: false);
        Storage.SaveSnapshotData(GameManagerSnapshotData, writeToDisk);
    }

    /// <summary>Seconds played of the game on the table. What was played before a save by hand was counted then.</summary>
    public int GetCurrentPlayTime()
    {
        if (Game?.InGameStats is not { WasGamePlayed: true } game) return 0;
        return game.Timer - (GameManagerData.LastPlayedGameIsAManuallySavedGame ? GameManagerData.GameTimerAtManuallySavedGameStart : 0);
    }
}

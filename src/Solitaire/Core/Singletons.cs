namespace Calyra.Solitaire;

/// <summary>Where the long-lived services of one running game find each other. Each service fills its own slot.</summary>
public sealed partial class Singletons
{
    [ThreadStatic] private static Singletons? instance;

    public static Singletons Instance => instance ??= new Singletons();

    /// <summary>Forgets every service of this thread's game.</summary>
    public static void Reset() => instance = null;

    // One line a slot, in alphabetical order. A slot that may be empty says when; all others are filled before anybody asks.
    public FirebaseAnalyticsManager AnalyticsManager { get; set; } = null!;
    public AndroidNotificationsManager AndroidNotificationsManager { get; set; } = null!;

    /// <summary>Null without a screen.</summary>
    public AudioManager? AudioManager { get; set; }
    public DeviceMigrationManager DeviceMigrationManager { get; set; } = null!;

    /// <summary>Null for a bare table, as tests and tools play on: nothing counts there.</summary>
    public EndGameManager? EndGameManager { get; set; }
    public FacebookManager FacebookManager { get; set; } = null!;

    /// <summary>Null until the first deal.</summary>
    public BaseGameController? Game { get; set; }
    public GameHelper GameHelper { get; set; } = null!;
    public GameManager GameManager { get; set; } = null!;
    public JourneysManager JourneysManager { get; set; } = null!;
    public BaseLayoutManager LayoutManager { get; set; } = null!;
    public MmpEventsManager MmpEventsManager { get; set; } = null!;
    public MovementManager MovementManager { get; set; } = null!;
    public OptionsManager OptionsManager { get; set; } = null!;

    /// <summary>Those whom the program reports to, or what stands in for them.</summary>
    public OutsideServices Outside { get; set; } = null!;
    public IOutsidePanels OutsidePanels { get; set; } = null!;
    public PellixManager PellixManager { get; set; } = null!;
    public PellixPullManager PellixPullManager { get; set; } = null!;
    public FirebaseRemoteConfigManager RemoteConfigManager { get; set; } = null!;
    public SaveLoadManager SaveLoadManager { get; set; } = null!;
    public ServerCommunication ServerCommunication { get; set; } = null!;
    public SessionController SessionController { get; set; } = null!;
    public ShareManager ShareManager { get; set; } = null!;
    public SnapshotManager SnapshotManager { get; set; } = null!;

    /// <summary>Null without a screen: nobody could see the solution.</summary>
    public SolverManager? SolverManager { get; set; }
    public StatisticsManager StatisticsManager { get; set; } = null!;
    public TargetEventsSender TargetEventsSender { get; set; } = null!;
    public TargetManager TargetManager { get; set; } = null!;
    public Timer Timer { get; set; } = null!;
    public IUiManager UIManager { get; set; } = null!;
}

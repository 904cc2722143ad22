namespace Calyra.Solitaire;

/// <summary>Where the long-lived services of one running game find each other. Each service fills its own slot.</summary>
public sealed partial class Singletons
{
    [ThreadStatic] private static Singletons? instance;

    public static Singletons Instance => instance ??= new Singletons();

    /// <summary>Forgets every service of this thread's game.</summary>
    public static void Reset() => instance = null;

    // One line a slot, in alphabetical order. An unfilled slot is null.
    public FirebaseAnalyticsManager? AnalyticsManager { get; set; }
    public AndroidNotificationsManager? AndroidNotificationsManager { get; set; }
    public AudioManager? AudioManager { get; set; }
    public DeviceMigrationManager? DeviceMigrationManager { get; set; }
    public EndGameManager? EndGameManager { get; set; }
    public FacebookManager? FacebookManager { get; set; }
    public BaseGameController? Game { get; set; }
    public GameHelper GameHelper { get; set; } = null!;
    public GameManager GameManager { get; set; } = null!;
    public JourneysManager JourneysManager { get; set; } = null!;
    public BaseLayoutManager? LayoutManager { get; set; }
    public MmpEventsManager? MmpEventsManager { get; set; }
    public MovementManager MovementManager { get; set; } = null!;
    public OptionsManager OptionsManager { get; set; } = null!;

    /// <summary>Those whom the program reports to, or what stands in for them.</summary>
    public OutsideServices Outside { get; set; } = null!;
    public PellixManager? PellixManager { get; set; }
    public PellixPullManager? PellixPullManager { get; set; }
    public FirebaseRemoteConfigManager? RemoteConfigManager { get; set; }
    public SaveLoadManager SaveLoadManager { get; set; } = null!;
    public ServerCommunication? ServerCommunication { get; set; }
    public SessionController? SessionController { get; set; }
    public ShareManager? ShareManager { get; set; }
    public SnapshotManager? SnapshotManager { get; set; }

    /// <summary>Part of the scene: a game that is played without one can't be solved.</summary>
    public SolverManager? SolverManager { get; set; }
    public StatisticsManager StatisticsManager { get; set; } = null!;
    public TargetEventsSender? TargetEventsSender { get; set; }
    public TargetManager? TargetManager { get; set; }
    public Timer Timer { get; set; } = null!;
    public IUiManager UIManager { get; set; } = null!;
}

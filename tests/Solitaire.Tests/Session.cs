/*
 * Runs the game's managers on a headless host, so that tests can deal, tap and let time pass. The
 * constructor resets the singletons and fills them anew, which allows only one session at a time.
 * Pass, TapStock and Win finish the animations after they act, so a test sees the settled board. A
 * second session on the same store plays the next start of the program.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>The program from its start to its end, with a board but without a screen. What lasts lies in the store.</summary>
internal sealed class Session : IDisposable
{
    private readonly HeadlessHost host;

    public Session(Store store, DateTime? start = null, string language = "en", int width = 1074, int height = 1905, string? sdk = null)
    {
        // First, so that nothing of an earlier session is left. The outside services and the clock
        // follow before the managers are added, which then start with them in place.
        Singletons.Reset();
        if (sdk is not null) Singletons.Instance.Outside = new OutsideServices(store, SdkAnswers.Parse(sdk));
        host = new HeadlessHost(width, height, store) { Device = { Language = language } };
        if (start is { } time) host.Clock.Set(time);
        Singletons.Instance.UIManager = Ui;
        var managers = new Node("Managers", host.World.Root);
        managers.Add<GameManager>();
        ServiceComponents.AddTo(managers);
        managers.Add<Timer>();
        managers.Add<GameHelper>();
        new Node("Top", host.World.Root).Fill().Add<TopSheet>();
        // Gives the new components their first frames before a test uses them.
        Pass(0.3f);
    }

    public HeadlessUiManager Ui { get; } = new();
    public GameManager Manager => Singletons.Instance.GameManager;
    public BaseGameController Game => Singletons.Instance.Game!;
    public GameStatisticsAfter1_0_9 Statistics => Singletons.Instance.StatisticsManager.GetGameStatistics(Game.SolitaireType)!;
    public string Board => Truths.Board(Game);
    public DateTime Now => host.Clock.UtcNow;

    public void Pass(float seconds)
    {
        host.Seconds(seconds);
        Ui.FinishAnimations();
    }

    /// <summary>For what comes from outside: frames go by in real time.</summary>
    public void WaitFor(Func<bool> condition) => Assert.True(host.WaitFor(condition), "it never happens");

    public void TapStock()
    {
        Game.MoveWasAttempted();
        Game.CardClicked(Game.Stock!.TopCard!);
        Ui.FinishAnimations();
    }

    public void Start(GameStartupData game)
    {
        Manager.StartGameRequested(game);
        Pass(0.2f);
    }

    /// <summary>Puts a game on the table that one tap wins, and taps.</summary>
    public void Win(SolitaireType type = SolitaireType.EASY_GOLF, PlayMode mode = PlayMode.RANDOM)
    {
        // The six is the only card left and goes on the five, so moving it empties the table. As a
        // saved game, this board is laid out instead of a deal.
        var saved = BoardText.Parse(type, "FOUNDATION 0: 5H", "PILE 0: 6S");
        Start(new GameStartupData
        {
            SolitaireType = type, PlayMode = mode, SavedGame = saved, DailyChallengeDate = CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow), DailyChallengeSequenceId = 0,
            ZivodazUraLevelId = 0, ZivodazUraChallengeId = 0,
        });
        Game.MoveWasAttempted();
        Game.CardClicked(Game.Piles[0].TopCard!);
        Ui.FinishAnimations();
    }

    public void PressKey(Key key)
    {
        host.PressKey(key);
        host.Frames();
    }

    public void SetFocus(bool hasFocus) => host.SetFocus(hasFocus);

    /// <summary>Time of the calendar goes on while the program sleeps.</summary>
    public void Sleep(double seconds) => host.Clock.Set(Now.AddSeconds(seconds));

    /// <summary>
    /// Ends the host only. The store came from the caller, who may go on using it.
    /// </summary>
    public void Dispose() => host.Dispose();
}

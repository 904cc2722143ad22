/*
 * Finds out how long the longest frame is when a page is the first window to open. Run is the
 * parent's side: for each page it starts this program again several times and reads one number
 * from its standard output. Open is the child's side: it builds the game, waits until that is at
 * rest, opens the page, writes the longest frame of the next 1.5 seconds and closes. EachFrame
 * feeds the meter meanwhile and tells of long frames on standard error, apart from that number.
 */
using System.Diagnostics;
using System.Globalization;
using Calyra.Engine;
using Calyra.Solitaire;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Benchmarks;

/// <summary>
/// Every page as the first window that the player opens: how long its longest frame keeps the main thread. Each opens in a
/// process of its own, as the first one makes the others faster.
/// </summary>
internal sealed class FirstPages : Component, IEachFrame
{
    private const int Openings = 3;

    /// <summary>Frames as long as this, in milliseconds, are told one by one.</summary>
    private const double WorthTelling = 4;

    /// <summary>
    /// The parent reads only the keys; an action runs in the child, once a game is in progress.
    /// </summary>
    private static readonly Dictionary<WindowType, Action> Pages = new()
    {
        [MORE_GAMES] = () => Hub.DisplayMoreGames(),
        [OPTIONS] = () => Hub.DisplayOptions(),
        [TUTORIAL] = () => Hub.Run(Hub.DisplayTutorial(isAutoDisplayTutorial: false)),
        [ACHIEVEMENTS] = () => Hub.DisplayAchievementsFromMenu(),
        [STATISTICS] = () => Manager.DisplayPlayerStatisticsFromMenu(),
        [COLLECTIBLES] = () => Hub.DisplayCollectibles(CollectiblesTabToFocus.JOURNEY),
        [THEMES] = () => Hub.DisplayThemes(),
        [DAILY_CHALLENGE] = () => Manager.DailyChallengeManager.DisplayDailyChallenges(null, SolitaireType.KLONDIKE_1_CARD),
        [ZIVODAZ_URA] = () => Manager.DisplayZivodazUra(),
        [NEW_GAME] = () => Hub.DisplayNewGameMenu(NewGameOpenSource.GAME),
        [IN_GAME_MENU] = () => Hub.DisplayInGameMenu(),
        [SHOULD_QUIT_APP] = () => Singletons.Instance.WindowManager.OpenWindow(SHOULD_QUIT_APP, shouldPlaySfx: true),
        [LEADERBOARD] = () => Manager.DisplayLeaderboard(HighScoreType.SCORE, Manager.DailyChallengeManager.Describe(SolitaireType.KLONDIKE_1_CARD).FocusedChallenge),
        [LANGUAGES] = () => Singletons.Instance.WindowManager.OpenWindow(LANGUAGES, shouldPlaySfx: true),
    };

    private readonly FrameMeter meter = new();
    /// <summary>
    /// Null until the page is opened, which keeps EachFrame silent about the frames of loading.
    /// </summary>
    private double? opened;

    private static UiManager Hub => Singletons.Instance.UiHub;
    private static GameManager Manager => Singletons.Instance.GameManager;

    public static void Run(int width, int height)
    {
        Console.WriteLine($"Pages that open first, in a window of {width} x {height}");
        foreach (var page in Pages.Keys)
        {
            // Order draws the results one after another, so the processes never run side by side
            // and don't disturb each other.
            var frames = Enumerable.Range(0, Openings).Select(_ => OpenElsewhere(page, width, height)).Order().ToArray();
            // Sorted upwards, the first is the least and the one at 3 / 2 = 1 the median: 60, 50
            // and 90 ms give 50 and 60.
            Console.WriteLine($"{page,-32} longest frame {frames[0],7:0.0} ms, as a rule {frames[Openings / 2]:0.0}");
        }
    }

    private static double OpenElsewhere(WindowType page, int width, int height)
    {
        // The assembly comes first as the process path is taken to be the dotnet host. The words
        // after it reach the child as its arguments, in the order that Program matches.
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!,
            [typeof(FirstPages).Assembly.Location, "page", $"{page}", $"{width}", $"{height}"])
        { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // Keeps the error pipe empty; a full one would block the child while the parent waits for
        // its output. Without a handler the lines are dropped.
        process.BeginErrorReadLine();
        // Waits until the child's output ends. A child that fails without writing its number makes
        // this throw. The culture has to match the one used for writing.
        return double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
    }

    public static void Open(WindowType page, int width, int height) => WindowHost.Run(new WindowSettings("First page", width, height), new Store(), world =>
    {
        world.ChangeScene(GameScene.Build);
        var player = new FirstPages();
        world.Root.Add(player);
        player.Run(player.Open(page));
    });

    public void EachFrame()
    {
        meter.CountFrame();
        if (opened is not { } start || meter.Last.Time < WorthTelling) return;
        Console.Error.WriteLine($"{World!.PreciseTime - start,6:0.000} s after the tap: {meter.Last.Time:0.0} ms, {meter.Last.Bytes / 1024} KB");
    }

    private IEnumerator<Wait?> Open(WindowType page)
    {
        yield return Wait.Until(() => Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME });
        // The rehearsal's own work would otherwise be counted as the page's.
        yield return Wait.Until(() => World!.Root.FindAll<Rehearsal>().Count == 0);
        yield return Wait.Seconds(1);
        opened = World!.PreciseTime;
        // Begins directly before the action, so the next counted frame includes the opening call
        // itself.
        meter.Begin();
        Pages[page]();
        yield return Wait.Seconds(1.5f);
        Console.WriteLine(meter.Longest.Time.ToString(CultureInfo.InvariantCulture));
        World!.Device.Close();
    }
}

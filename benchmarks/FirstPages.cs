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
    private const int Openings = 5;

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
        [LANGUAGES] = () => Singletons.Instance.WindowManager.OpenWindow(LANGUAGES, shouldPlaySfx: true),
    };

    private readonly FrameMeter meter = new();

    private static UiManager Hub => Singletons.Instance.UiHub;
    private static GameManager Manager => Singletons.Instance.GameManager;

    public static void Run(int width, int height)
    {
        Console.WriteLine($"Pages that open first, in a window of {width} x {height}");
        foreach (var page in Pages.Keys)
        {
            var frames = Enumerable.Range(0, Openings).Select(_ => OpenElsewhere(page, width, height)).Order().ToArray();
            Console.WriteLine($"{page,-32} longest frame {frames[0],7:0.0} ms, as a rule {frames[Openings / 2]:0.0}");
        }
    }

    private static double OpenElsewhere(WindowType page, int width, int height)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!,
            [typeof(FirstPages).Assembly.Location, "page", $"{page}", $"{width}", $"{height}"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        process.BeginErrorReadLine();
        return double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
    }

    public static void Open(WindowType page, int width, int height) => WindowHost.Run(new WindowSettings("First page", width, height), new Store(), world =>
    {
        world.ChangeScene(GameScene.Build);
        var player = new FirstPages();
        world.Root.Add(player);
        player.Run(player.Open(page));
    });

    private static readonly bool Detail = Environment.GetEnvironmentVariable("DETAIL") is not null;
    private Spent lastSpent;
    private TimeSpan lastJit;
    private long lastCount;
    private int frames;
    private JitListener? listener;
    public void EachFrame()
    {
        meter.CountFrame();
        if (Environment.GetEnvironmentVariable("REST") is not null && !watching && (meter.Now - lastSpent) is { Time: > 12 } slow) Console.Error.WriteLine($"REST {World!.PreciseTime:0.00} {slow.Time:0.0} ms jit {(System.Runtime.JitInfo.GetCompilationTime(true) - lastJit).TotalMilliseconds:0.0}");
        if (!watching) (lastSpent, lastJit) = (meter.Now, System.Runtime.JitInfo.GetCompilationTime(true));
        if (!Detail || !watching) return;
        var now = meter.Now; var jit = System.Runtime.JitInfo.GetCompilationTime(true); var count = System.Runtime.JitInfo.GetCompiledMethodCount(true);
        if (frames == int.Parse(Environment.GetEnvironmentVariable("FRAME") ?? "0")) Console.Error.WriteLine($"WINDOW {startStamp} {Stopwatch.GetTimestamp()}");
        startStamp = Stopwatch.GetTimestamp();
        if (frames++ < 40) Console.Error.WriteLine($"frame {frames}: {(now - lastSpent).Time:0.0} ms, jit {(jit - lastJit).TotalMilliseconds:0.0} ms {count - lastCount} methods, {(now-lastSpent).Bytes / 1024} KB");
        (lastSpent, lastJit, lastCount) = (meter.Now, jit, count);
    }
    private bool watching; private long startStamp;
    private sealed class JitListener : System.Diagnostics.Tracing.EventListener
    {
        protected override void OnEventSourceCreated(System.Diagnostics.Tracing.EventSource source)
        {
            if (source.Name == "Microsoft-Windows-DotNETRuntime") EnableEvents(source, System.Diagnostics.Tracing.EventLevel.Verbose, (System.Diagnostics.Tracing.EventKeywords)0x10);
        }
        protected override void OnEventWritten(System.Diagnostics.Tracing.EventWrittenEventArgs e)
        {
            if (e.EventName?.StartsWith("MethodLoadVerbose") == true) Console.Error.WriteLine($"JIT {e.OSThreadId} {e.Payload![6]}.{e.Payload[7]} {e.Payload[8]} size {e.Payload[4]} flags {e.Payload[5]}");
        }
    }

    private IEnumerator<Wait?> Open(WindowType page)
    {
        yield return Wait.Until(() => Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME });
        yield return Wait.Until(() => World!.Root.FindAll<Rehearsal>().Count == 0);
        yield return Wait.Seconds(1);
        if (Environment.GetEnvironmentVariable("JITS") is not null) { listener = new JitListener(); yield return Wait.Seconds(1); }
        if (Environment.GetEnvironmentVariable("OTHERS") is not null)
            foreach (var other in Pages.Keys.Where(other => other != page))
            {
                Pages[other]();
                yield return Wait.Seconds(1f);
                Singletons.Instance.WindowManager.CloseAll();
                yield return Wait.Seconds(0.5f);
            }
        meter.Begin(); watching = true; startStamp = Stopwatch.GetTimestamp(); (lastSpent, lastJit, lastCount) = (meter.Now, System.Runtime.JitInfo.GetCompilationTime(true), System.Runtime.JitInfo.GetCompiledMethodCount(true));
        Pages[page]();
        if (Detail) Console.Error.WriteLine($"itself: {(meter.Now - lastSpent).Time:0.0} ms, jit {(System.Runtime.JitInfo.GetCompilationTime(true) - lastJit).TotalMilliseconds:0.0} ms, {System.Runtime.JitInfo.GetCompiledMethodCount(true) - lastCount} methods, {(meter.Now-lastSpent).Bytes / 1024} KB");
        yield return Wait.Seconds(1.5f);
        for (var again = 0; Detail && again < 4; again++)
        {
            Singletons.Instance.WindowManager.CloseAll();
            yield return Wait.Seconds(1);
            var lasting = (System.Collections.IDictionary)typeof(WindowManager).GetField("lastingWindows", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!.GetValue(Singletons.Instance.WindowManager)!;
            foreach (var key in lasting.Keys.Cast<(WindowType Type, bool)>().ToList()) if (key.Type == page) lasting.Remove(key);
            frames = 36;
            Console.Error.WriteLine("again");
            (lastSpent, lastJit, lastCount) = (meter.Now, System.Runtime.JitInfo.GetCompilationTime(true), System.Runtime.JitInfo.GetCompiledMethodCount(true));
            Pages[page]();
            Console.Error.WriteLine($"itself: {(meter.Now - lastSpent).Time:0.0} ms");
            yield return Wait.Seconds(1.5f);
        }
        Console.WriteLine(meter.Longest.Time.ToString(CultureInfo.InvariantCulture));
        World!.Device.Close();
    }
}

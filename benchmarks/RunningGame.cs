/*
 * Plays the game in a real window and writes how long single frames keep the main thread. Run
 * opens the window and starts Play, which waits for the game to be ready, runs one script,
 * DoEverything or PlayAllGames, and closes the window. The steps are enumerators that hand out
 * waits, so frames go on between them. EachFrame counts into one meter that the steps share: each
 * begins it anew and reads it before it ends, so they have to run one after another.
 */
using System.Diagnostics;
using System.Numerics;
using Calyra.Engine;
using Calyra.Solitaire;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Calyra.Benchmarks;

/// <summary>The whole game in a real window, while a player does what makes the most work: how long the main thread is busy with a single frame.</summary>
internal sealed class RunningGame : Component, IEachFrame
{
    private const int Games = 200;

    private readonly FrameMeter meter = new();

    public static void Run(int width, int height, bool playsLong)
    {
        Console.WriteLine($"Window of {width} x {height}");
        WindowHost.Run(new WindowSettings("Running game", width, height), new Store(), world =>
        {
            world.ChangeScene(GameScene.Build);
            var player = new RunningGame();
            world.Root.Add(player);
            player.Run(player.Play(playsLong ? player.PlayAllGames() : player.DoEverything()));
        });
    }

    /// <summary>
    /// Counts between the steps, too; Begin discards what those frames left.
    /// </summary>
    public void EachFrame() => meter.CountFrame();

    private static Singletons Services => Singletons.Instance;

    private IEnumerator<Wait?> Play(IEnumerator<Wait?> steps)
    {
        yield return Wait.Until(() => Services.Game is { GameState: SolitaireGameState.DURING_GAME });

        // Nobody new plays here, who would be asked in between whether he wants to learn the game.
        Services.GameManager.GameManagerSnapshotData.OnboardingSuggested = true;
        yield return Wait.Until(() => World!.Root.FindAll<Rehearsal>().Count == 0);
        // Waits for the whole script, as the window is closed right after it.
        yield return Run(steps);
        World!.Device.Close();
    }

    private IEnumerator<Wait?> DoEverything()
    {
        foreach (var id in new[] { 604, 606, 609, 600 })
            yield return Run(Watch("Another background", () => Services.OptionsManager.ChangeVisualOption(OptionType.BACKGROUND, id)));
        for (var turn = 0; turn < 4; turn++) yield return Run(Watch("Dark mode on or off", () => Services.OptionsManager.ChangeOption(OptionType.DARK_MODE)));
        // Taken before the first change, so that the second step can return to it. A size of 1280
        // x 900 shrinks to 768 x 540.
        var size = World!.ScreenSize;
        for (var turn = 0; turn < 2; turn++)
        {
            yield return Run(Watch("A smaller window", () => Resize(size * 0.6f)));
            yield return Run(Watch("The window maximised", () => Resize(size)));
        }
        // 33 comes twice: the second time shows the cost without what only a first opening needs.
        foreach (var rows in new[] { 33, 33, 360, 1000 })
        {
            // Set by the first step and destroyed by the second, which works because the first is
            // awaited.
            Node window = null!;
            yield return Run(Watch($"A page of {rows} rows opens", () => window = OpenPage(rows)));
            yield return Run(Watch("... and closes", () => window.Destroy()));
        }
        foreach (var colors in new[] { 4, 100 }) yield return Run(Fall(colors));
        yield return Run(Rest("The game left alone"));
        // Started between the two rests, so that their difference is the cost of the running
        // clock.
        Services.Timer.StartTimer(0);
        yield return Run(Rest("... while its clock runs"));
    }

    private IEnumerator<Wait?> Watch(string name, Action act)
    {
        meter.Begin();
        // Measures the call alone. The longest frame contains it as well, together with work that
        // was put off until the frame, and the 1.5 seconds also catch what follows later.
        var before = meter.Now;
        act();
        var itself = meter.Now - before;
        yield return Wait.Seconds(1.5f);
        Console.WriteLine($"{name,-32} longest frame {meter.Longest.Time,7:0.0} ms, {meter.Longest.Bytes / 1024.0 / 1024:0.0} MB; itself {itself.Time,6:0.0} ms, {itself.Bytes / 1024.0 / 1024:0.0} MB");
    }

    private static IEnumerator<Wait?> Rest(string name)
    {
        const float seconds = 10;
        // Lets the work of earlier steps fade before counting starts.
        yield return Wait.Seconds(2);
        // The time of all threads: 0.5 seconds within 10 are 5 %, and several busy threads can
        // pass 100 %.
        var before = Environment.CpuUsage.TotalTime;
        yield return Wait.Seconds(seconds);
        Console.WriteLine($"{name,-32} {(Environment.CpuUsage.TotalTime - before).TotalSeconds / seconds * 100,7:0.0} % of one core");
    }

    private static unsafe void Resize(Vector2 size)
    {
        // Takes the first window of the process, so it counts on the game having just one. The
        // list is SDL's memory and is freed by the using.
        using var windows = SDL_GetWindows();
        SDL_SetWindowSize(windows![0], (int)size.X, (int)size.Y);
    }

    private static Node OpenPage(int rows)
    {
        var window = new Node("Window", Services.WindowManager.WindowLayer).Fill();
        var page = Page.On(window, () => "A long list", () => { });
        var list = page.Left.AddRows();
        for (var row = 0; row < rows; row++) list.AddRow(() => "A row that leads on").Open(() => { }, () => "Value");
        return window;
    }

    /// <summary>Pieces of paper that tumble through the window.</summary>
    private IEnumerator<Wait?> Fall(int colors)
    {
        const int pieces = 100, frames = 120;
        var sky = new Node("Sky", Services.WindowManager.WindowLayer).Fill();
        // Spreads the hues evenly: 4 colours give 0, 90, 180 and 270, shared by 25 pieces each,
        // while with 100 each piece has its own.
        for (var index = 0; index < pieces; index++)
            sky.AddIcon("trophy", 100, SKColor.FromHsv(360f * (index % colors) / colors, 60, 90));
        // Keeps the making of the pieces out of the measurement.
        yield return Wait.Seconds(0.5f);
        meter.Begin();
        var before = meter.Now;
        for (var frame = 0; frame < frames; frame++)
        {
            for (var index = 0; index < pieces; index++)
            {
                // Counts on AddIcon having added one child to the sky per call, in order.
                var piece = sky.Children[index];
                // Ten columns, 90 apart. Y grows by 5 a frame and wraps from 500 to -500; piece 37
                // starts at (7 * 90 - 400, 1369 % 1000 - 500) = (230, -131).
                piece.AnchoredPosition = new Vector2(index % 10 * 90 - 400, (frame * 5 + index * 37) % 1000 - 500);
                piece.Rotation = new Vector3(0, 0, frame * 3 + index * 7);
            }
            yield return null;
        }
        var spent = meter.Now - before;
        Console.WriteLine($"{$"100 falling pieces, {colors} colours",-32} {spent.Time / frames,7:0.00} ms a frame");
        sky.Destroy();
    }

    private IEnumerator<Wait?> PlayAllGames()
    {
        var types = Enum.GetValues<SolitaireType>();
        for (var game = 0; game < Games; game++)
        {
            // The number of the game is its seed and picks its type in turn, so every run plays
            // the same list.
            Services.GameManager.StartGameApproved(new GameStartupData { SolitaireType = types[game % types.Length], PlayMode = PlayMode.RANDOM, SeedNumber = game });
            yield return Wait.Seconds(0.8f);
        }
        yield return Wait.Seconds(5);
        using var process = Process.GetCurrentProcess();
        // Shifting by 20 bits divides by 1024 * 1024.
        Console.WriteLine($"{$"Memory after {Games} games",-32} {process.WorkingSet64 >> 20,7} MB");
    }
}

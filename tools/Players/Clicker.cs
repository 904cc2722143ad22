/*
 * Drives a staged game with pointer and key input, window changes and direct calls to the hub, all
 * chosen by one seeded Random. Play deals a game, then alternates bursts of up to twelve actions
 * with a Rest, after which the stage checks the board. Act draws an action by weight and lets few
 * frames pass, so the next one can land while cards still move. Because later choices depend on
 * earlier draws, adding or removing a single draw changes the rest of a seed's play.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>
/// Plays with mouse and keys, faster than cards can move, while windows open and the screen changes. Whenever
/// everything rests, the board has to show exactly what the game says.
/// </summary>
public sealed class Clicker
{
    private const int ActionsBetweenRests = 12;
    private static readonly float[] FrameRates = [30, 60, 144];
    /// <summary>
    /// An entry listed twice is drawn twice as often: U and Space each come up in two of six
    /// presses.
    /// </summary>
    private static readonly Key[] Keys = [Key.U, Key.U, Key.Backspace, Key.H, Key.Space, Key.Space];

    /// <summary>
    /// Each entry looks up the singletons only when it is called, so the array can be built before
    /// a game exists.
    /// </summary>
    private static readonly Action[] Openers =
    [
        () => Hub.OptionsClicked(), () => Hub.DisplayMoreGames(), () => Hub.DisplayNewGameMenu(NewGameOpenSource.GAME),
        () => Hub.DisplayInGameMenu(), () => Singletons.Instance.GameManager.PauseGameIfOneBeingPlayed(),
        () => Singletons.Instance.GameManager.DailyChallengeManager.DisplayDailyChallenges(null, Singletons.Instance.Game!.SolitaireType),
        () => Singletons.Instance.GameManager.DisplayZivodazUra(),
    ];

    private readonly Stage stage;
    private readonly Random random;
    private readonly (Action Do, int Weight)[] actions;
    private readonly int weights;

    private Clicker(Stage stage, int seed)
    {
        this.stage = stage;
        random = new Random(seed);
        actions =
        [
            (TapMovableCard, 30), (TapAnyCard, 10), (TapStock, 15), (Drag, 25), (PressKey, 12), (Complete, 4),
            (Resize, 1), (LoseFocus, 1), (OpenWindow, 1), (ChangeHand, 1),
        ];
        weights = actions.Sum(action => action.Weight);
    }

    private HeadlessHost Host => stage.Host;
    private BaseGameController Game => stage.Game;
    private bool IsOver => Game.GameState == SolitaireGameState.GAME_FINISHED;
    private static UiManager Hub => Singletons.Instance.UiHub;

    public static void Play(Stage stage, int seed, int rests)
    {
        var clicker = new Clicker(stage, seed);
        var types = Enum.GetValues<SolitaireType>();
        // The remainder of the seed picks the type and the quotient the frame rate, so seeds cover
        // every pair. With n types, seeds 0 to n-1 play at 30 frames a second, the next n at 60,
        // the next n at 144.
        stage.Host.FrameSeconds = 1 / FrameRates[seed / types.Length % FrameRates.Length];
        stage.Deal(types[seed % types.Length], seed);
        for (var rest = 0; rest < rests && !clicker.IsOver; rest++)
        {
            for (var action = 0; action < ActionsBetweenRests && !clicker.IsOver; action++) clicker.Act();
            clicker.Rest();

            // The cards of a won game fly.
            if (!clicker.IsOver) stage.Check();
        }
    }

    private void Act()
    {
        // The weights add up to 100. A draw of 35 becomes 5 after TapMovableCard's 30 and -5 after
        // TapAnyCard's 10, so TapAnyCard runs.
        var chosen = random.Next(weights);
        foreach (var (action, weight) in actions)
            if ((chosen -= weight) < 0)
            {
                action();
                break;
            }
        // One time in three up to 19 frames pass, otherwise at most two. With none, the next
        // action meets the very same frame.
        Host.Frames(random.Next(3) == 0 ? random.Next(20) : random.Next(3));
    }

    private void Rest()
    {
        if (!Host.Until(() => !Hub.IsMovementInProcess && Game.GameState != SolitaireGameState.AUTO_COMPLETE, mostSeconds: 60))
            throw new BrokenTruthException("the cards never come to rest");
        // Something may start moving again during this second, so movement is tested once more
        // below, now together with cards still turning.
        Host.Seconds(1);
        if (!Host.Until(() => !Hub.IsMovementInProcess && Hub.CardsUIConnectors.TrueForAll(card => !card.IsTurning))) throw new BrokenTruthException("the cards never come to rest");
    }

    /// <summary>
    /// An empty list gives null without using up a draw; callers then skip the action or, in Drag,
    /// fall back to the corner.
    /// </summary>
    private T? Any<T>(IReadOnlyList<T> choices) where T : class => choices.Count == 0 ? null : choices[random.Next(choices.Count)];

    private Card? MovableCard() => Any(stage.MovableCards);

    private Card? AnyCard() => Any([.. Game.AllContainers().SelectMany(container => container.Cards)]);

    private void Tap(Node? node)
    {
        if (node is null) return;
        Host.World.Input.PointerPressed(Stage.PointOn(node).X, Stage.PointOn(node).Y);
        Host.World.Input.PointerReleased(Stage.PointOn(node).X, Stage.PointOn(node).Y);
    }

    private void TapMovableCard() => Tap(MovableCard() is { } card ? Stage.NodeOf(card) : null);

    private void TapAnyCard() => Tap(AnyCard() is { } card ? Stage.NodeOf(card) : null);

    private void TapStock() => Tap(Game.Stock is { } stock ? Stage.NodeOf(stock) : null);

    private void Drag()
    {
        if ((random.Next(5) > 0 ? MovableCard() : AnyCard()) is not { } card) return;
        // Three in four drags aim at a zone that accepts the card, the others at any container, so
        // refused drops are played too.
        var zone = random.Next(4) > 0 ? Any(Game.GetDropZones(card)) : Any([.. Game.AllContainers()]);
        var to = zone is null ? Vector2.Zero : Stage.PointOn(Stage.NodeOf(zone));
        Host.Press(Stage.PointOn(card));
        var from = Host.World.Input.PointerPosition;
        var steps = random.Next(1, 8);
        for (var step = 1; step <= steps; step++)
        {
            // The cast keeps the division from being a whole-number one, which would give 0 until
            // the last step. At the last step the fraction is 1 and the pointer is on the target.
            Host.Move(Vector2.Lerp(from, to, step / (float)steps));
            if (random.Next(30) == 0) PressKey();
        }
        Host.Release(to);
    }

    private void PressKey() => Host.World.Input.KeyPressed(Keys[random.Next(Keys.Length)]);

    private void Complete()
    {
        if (Game.IsAutoCompletePossible()) Hub.AutoCompleteClicked();
    }

    private void Resize() => Host.Resize(random.Next(400, 2000), random.Next(400, 2000));

    private void LoseFocus()
    {
        Host.SetFocus(false);
        Host.Frames(random.Next(10));
        Host.SetFocus(true);
    }

    private void OpenWindow()
    {
        Openers[random.Next(Openers.Length)]();
        Host.Frames(random.Next(30));
        if (random.Next(3) == 0) Resize();
        Host.Frames(random.Next(30));
        // Each round sends one Escape, so a window still open after ten of them counts as stuck. A
        // game that ends meanwhile stops the loop, whatever is open.
        for (var tries = 0; Singletons.Instance.WindowManager.AreAnyWindowsOpen() && !IsOver; tries++)
        {
            if (tries == 10) throw new BrokenTruthException($"{Singletons.Instance.WindowManager.GetTopWindow()} doesn't close");
            Host.PressKey(Key.Escape);
            Host.Frames(random.Next(40));
        }
    }

    private static void ChangeHand() => Singletons.Instance.OptionsManager.ChangeOption(OptionType.RIGHT_HANDED);
}

/*
 * Drives a game controller directly, with a clock moved by hand and a UI without a screen. The
 * constructor fills the shared Singletons, then Deal or Load creates the controller, and the other
 * methods act on it through Game, which is null until then. Moves end by finishing the animations,
 * so that the next call meets a settled board, unless Tap is told not to wait.
 */
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>
/// A whole game without a screen, touched the way the board's views touch it. One table a thread: the services of the
/// newest one are those of its thread.
/// </summary>
public sealed class Table
{
    public Table()
    {
        // The reset comes first, since it would drop what the following lines set up. The managers
        // aren't kept here, as later calls reach them through Singletons.
        Singletons.Reset();
        World = new World(Clock);
        Singletons.Instance.UIManager = Ui;
        _ = new GameManager();
        _ = new StatisticsManager();
        _ = new JourneysManager();
        World.Root.Add<Solitaire.Timer>();
        World.Root.Add<GameHelper>();
        World.Root.Add<PellixManager>();
    }

    public ManualClock Clock { get; } = new();
    public World World { get; }
    public HeadlessUiManager Ui { get; } = new();
    public BaseGameController Game { get; private set; } = null!;

    private bool IsPlaying => Game.GameState == SolitaireGameState.DURING_GAME;

    public BaseGameController Deal(SolitaireType type, int dealNumber) =>
        Deal(new GameStartupData { SolitaireType = type, PlayMode = PlayMode.RANDOM, SeedNumber = dealNumber });

    public BaseGameController Deal(JourneyLevel level)
    {
        Singletons.Instance.JourneysManager.CurrentJourneyLevel = level;
        return Deal(GameStartupData.SetJourneyMode(level.SolitaireType, 0, level.LevelNumber, level.SeedNumber));
    }

    public BaseGameController Deal(GameStartupData data)
    {
        // Set before the controller is created and started; Save reads it from the same place.
        Singletons.Instance.GameManager.CurrentGameData = data;
        Game = Create(data.SolitaireType);
        Game.New(data);
        Ui.FinishAnimations();
        return Game;
    }

    public void Pass(double seconds)
    {
        // Time is cut into frames no longer than LongestFrame: if that were 0.1, then 0.25 seconds
        // would run as 0.1, 0.1 and 0.05. Zero or less does nothing.
        for (; seconds > 0; seconds -= World.LongestFrame)
        {
            Clock.Advance(Math.Min(seconds, World.LongestFrame));
            World.Frame();
            World.EndFrame();
        }
    }

    public SavedGame Save() => SavedGame.Of(Game, Singletons.Instance.GameManager.CurrentGameData!, playerId: 0, version: "");

    public BaseGameController Load(SavedGame saved)
    {
        Game = Create(saved.gameType);
        Game.Load(saved);
        Ui.FinishAnimations();
        return Game;
    }

    private static BaseGameController Create(SolitaireType type)
    {
        // The timer belongs to the table's world and outlives a game, so it is stopped before the
        // next controller is made.
        Singletons.Instance.Timer.StopTimer();
        return Dictionaries.GamesDictionary[type].GameController(type);
    }

    /// <summary>Of a place such as PILE 3.</summary>
    public Card TopCard(string place)
    {
        // The place must hold a card; for an empty one null comes back in spite of the return
        // type.
        var (type, id) = BoardText.ParsePlace(place);
        return Game.GetCardContainerObject(type, id)!.TopCard!;
    }

    public void Tap(Card card, bool waitForAnimations = true)
    {
        if (!IsPlaying) return;
        Game.MoveWasAttempted();
        Game.CardClicked(card);
        if (waitForAnimations) Ui.FinishAnimations();
    }

    /// <summary>The top card of the stock, or its empty place.</summary>
    public void TapStock()
    {
        if (!IsPlaying) return;
        // A game without a stock and one whose stock is empty both go on to StockClicked.
        if (Game.Stock?.TopCard is { } card)
        {
            Tap(card);
            return;
        }
        Game.MoveWasAttempted();
        Game.StockClicked();
        Ui.FinishAnimations();
    }

    /// <summary>Drops the card, with those on it, on a container.</summary>
    public void Drag(Card card, BaseSolitaireObject destination)
    {
        if (!IsPlaying) return;
        Game.MoveWasAttempted();
        // A card that can't be dragged has by now been reported as an attempt, but it isn't
        // recorded as a drag.
        if (!Game.IsDraggable(card)) return;
        Game.RecordDrag();
        Game.MoveCardToContainer(destination, card, isNewUndoSequence: true, isFollowUpMove: false);
        Ui.FinishAnimations();
    }

    /// <returns>What the board would show; none when there is only a notice or nothing to say.</returns>
    public IReadOnlyList<HintData> AskForHints()
    {
        Game.MoveWasAttempted();
        Game.ShowHints();
        Ui.FinishAnimations();
        return Game.HintManager.Hints;
    }

    public void Undo()
    {
        if (!Game.Rules.IsUndoAllowed) return;
        Game.PerformUndo();
        Ui.FinishAnimations();
    }

    public void Complete()
    {
        // Whether the game can be completed isn't asked here; SolvedGame checks
        // IsAutoCompletePossible before it calls this.
        Game.StartAutoComplete();
        Ui.FinishAnimations();
    }
}

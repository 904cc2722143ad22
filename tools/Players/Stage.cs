using System.Diagnostics;
using System.Numerics;
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>The whole program with its scene, in a window that nobody sees.</summary>
public sealed class Stage : IDisposable
{
    private const float Tolerance = 0.01f;

    private string? failure;

    /// <param name="isLearning">The player gets the rules and lessons that are offered to somebody new.</param>
    /// <param name="sdk">What third parties answer.</param>
    public Stage(int width = 1074, int height = 1905, Store? store = null, bool isLearning = false, string? sdk = null)
    {
        Singletons.Reset();
        store ??= new Store();
        if (sdk is not null) Singletons.Instance.Outside = new OutsideServices(store, SdkAnswers.Parse(sdk));
        Host = new HeadlessHost(width, height, store: store);
        Host.World.Failed = (source, exception) => failure ??= $"{source}: {exception}";
        Host.World.ChangeScene(GameScene.Build);
        if (!Host.Until(() => Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME }))
            throw new BrokenTruthException($"the program doesn't start a game. {failure}");

        if (!isLearning) SkipExplanations(Singletons.Instance.GameManager);

        // The loading picture fades away.
        Host.Seconds(1);
    }

    private static void SkipExplanations(GameManager manager)
    {
        manager.GameManagerData.SolitaireTypesWhereTutorialWasShown = [.. Enum.GetValues<SolitaireType>()];
        manager.GameManagerSnapshotData.OnboardingSuggested = true;
    }

    public HeadlessHost Host { get; }

    /// <summary>Where somebody looks, it is checked with the rest.</summary>
    public KeptScreen? Screen { get; set; }

    public BaseGameController Game => Singletons.Instance.Game!;

    public void Deal(SolitaireType type, int dealNumber)
    {
        var data = new GameStartupData { SolitaireType = type, PlayMode = PlayMode.RANDOM, SeedNumber = dealNumber };
        Singletons.Instance.GameManager.StartGameApproved(data);
        if (!Host.Until(() => Singletons.Instance.GameManager.CurrentGameData == data && Game.GameState == SolitaireGameState.DURING_GAME))
            throw new BrokenTruthException($"{type} isn't dealt. {failure}");
    }

    /// <summary>Those that have somewhere to go.</summary>
    public List<Card> MovableCards => Game.GetAllDraggableCards().FindAll(card => Game.GetDropZones(card).Count > 0);

    /// <summary>A move that the game allows, or the stock.</summary>
    public void TapSomething(Random random)
    {
        var cards = MovableCards;
        if (Game.Stock?.TopCard is { } top) cards.Add(top);
        if (cards.Count > 0) ViewOf(cards[random.Next(cards.Count)]).CardClicked();
    }

    /// <summary>Near the upper edge, which other cards leave free.</summary>
    public static Vector2 PointOn(Node node) => node.ToScreenPoint(new Vector2(0, -0.06f * node.Height));

    public static Vector2 PointOn(Card card) => PointOn(NodeOf(card));

    public static CardUIConnector ViewOf(Card card) => (CardUIConnector)card.CardUIConnector;

    public static Node NodeOf(Card card) => ViewOf(card).Node;

    /// <summary>What can be touched of it: the top card, or the empty place.</summary>
    public static Node NodeOf(BaseSolitaireObject container) =>
        container.TopCard is { } top ? NodeOf(top) : ((BaseSolitaireObjectUIConnector)container.UIConnector).Node;

    /// <summary>Where the next card of a container would be touched.</summary>
    private static Vector2 PointFor(BaseSolitaireObject container)
    {
        var view = (BaseSolitaireObjectUIConnector)container.UIConnector;
        return PointOn(view.Node) + (view.GetNextTopCardAnchoredPosition() - view.Node.AnchoredPosition) * Singletons.Instance.UiHub.GetGameCanvasScale();
    }

    private void LetCardsRest()
    {
        if (!Host.Until(() => !Singletons.Instance.UiHub.IsMovementInProcess)) throw new BrokenTruthException("the cards never come to rest");
    }

    public void TapStock()
    {
        LetCardsRest();
        Host.Tap(PointOn(NodeOf(Game.Stock!)));
        LetCardsRest();
    }

    public void TakeFromStock()
    {
        if (Game.Stock!.TopCard is { } top) Game.CardClicked(top);
        else Game.StockClicked();
    }

    /// <summary>Without waiting for them.</summary>
    public static void PutCardsInPlace() => Singletons.Instance.MovementManager.TerminateAllMovement();

    public void Drag(Card card, BaseSolitaireObject destination)
    {
        LetCardsRest();
        Host.Drag(PointOn(card), PointFor(destination), steps: 3);
        LetCardsRest();
    }

    public void Complete()
    {
        Singletons.Instance.UiHub.AutoCompleteClicked();
        Host.Until(() => Game.GameState == SolitaireGameState.GAME_FINISHED, mostSeconds: 60);
        LetCardsRest();
    }

    /// <summary>Asks for a solution and lets time pass.</summary>
    /// <param name="isInRealTime">The search gets no more time than the table, as on a screen; otherwise all that it needs.</param>
    public void Solve(float seconds, bool isInRealTime = false)
    {
        LetCardsRest();
        var watch = Stopwatch.StartNew();
        Singletons.Instance.UiHub.SolverClicked();
        var start = Host.World.Time;
        while (Host.World.Time - start < seconds)
        {
            while (Singletons.Instance.SolverManager!.IsSearching && (!isInRealTime || watch.Elapsed.TotalSeconds < Host.World.Time - start)) Thread.Sleep(1);
            Host.Frames();
        }
    }

    /// <summary>Takes up a card that has somewhere to go and holds it over the middle of the board.</summary>
    public void HoldSomething()
    {
        var start = PointOn(Game.GetAllDraggableCards().MaxBy(card => Game.GetDropZones(card).Count)!);
        Host.Press(start);
        Host.Move(Vector2.Lerp(start, Host.World.ScreenSize / 2, 0.8f));
        Host.Frames(10);
    }

    /// <summary>Throws unless the board at rest shows what the game says.</summary>
    public void Check()
    {
        ThrowFailure();

        // Those that the level of a journey is about jump.
        Singletons.Instance.MovementManager.StopAllJourneyRelevantCardsJumping();
        Truths.Hold(Game, WrongOf);
        Singletons.Instance.MovementManager.ManageJourneyRelevantCardsJumping();
        var hub = Singletons.Instance.UiHub;
        if (hub.CardsUIConnectors.Count != Truths.CardsOf(Game)) throw new BrokenTruthException($"{hub.CardsUIConnectors.Count} views show {Truths.CardsOf(Game)} cards");
        if (hub.IsPortraitOrientation != Host.Device.IsPortrait) throw new BrokenTruthException("the board has the wrong shape for its window");
        Screen?.Check();
    }

    private static string? WrongOf(Card card, BaseSolitaireObject container, int place)
    {
        var view = ViewOf(card);
        var due = container.UIConnector.GetAnchoredPositionForCard(place);
        var picture = Singletons.Instance.UiHub.GetCardSprite(card.Suit, card.Rank, card.IsFacingFront);
        return !view.Exists() ? "has no view"
            : view.IsInMovement || view.HasUncompletedMovement ? "still moves"
            : Vector2.Distance(view.Node.AnchoredPosition, due) > Tolerance ? $"is shown at {view.Node.AnchoredPosition} instead of {due}"
            : view.Node.Rotation != Vector3.Zero ? "stands askew"
            : view.Get<Image>()!.Picture != picture ? "shows the wrong side"
            : due.X > 0 && place > 0 && NodeOf(container.Cards[place - 1]).SiblingIndex > view.Node.SiblingIndex ? "lies below the card it covers"
            : null;
    }

    /// <summary>Puts a game on the table that lacks one card, and plays that card.</summary>
    /// <param name="game">For wins in a mode, or of another type with the same board.</param>
    public void Win(GameStartupData? game = null)
    {
        static string Suit(char suit) => string.Join(' ', "A23456789TJQK".Select(rank => $"{rank}{suit}"));
        var saved = BoardText.Parse(game?.SolitaireType ?? SolitaireType.KLONDIKE_1_CARD, $"FOUNDATION 0: {Suit('H')}", $"FOUNDATION 1: {Suit('C')}", $"FOUNDATION 2: {Suit('D')}",
            $"FOUNDATION 3: {Suit('S')[..^3]}", "PILE 0: KS");
        saved.savedStatsJson = RecordJson.Write(new SavedStats { score = 1040, moves = 117, time = 271, wasGamePlayed = true });
        Load(saved, game);
        ViewOf(Game.Piles[0].TopCard!).CardClicked();
    }

    public void Load(SavedGame saved, GameStartupData? game = null)
    {
        Singletons.Instance.GameManager.StartGameRequested((game ?? new GameStartupData { SolitaireType = saved.gameType, PlayMode = PlayMode.RANDOM }) with { SavedGame = saved });
        Host.Seconds(1);
    }

    /// <summary>The player has met the mascot and collected everything before this picture.</summary>
    public static void ReachStory(int album, int picture, int squares)
    {
        Singletons.Instance.SaveLoadManager.SaveCollectibleCardsData(new KivStoriesSavedData
        {
            completedAlbums = [.. Enum.GetValues<KivStoriesAlbumTitle>().Take(album)],
            currentAlbumTitle = (KivStoriesAlbumTitle)album,
            currentCardIndex = picture,
            currentPieceIndex = squares,
        });
        Singletons.Instance.GameManager.Debug_ReloadKivStories(storiesIntroShown: true);
    }

    /// <summary>For what has no board to compare.</summary>
    public void ThrowFailure()
    {
        if (failure is not null) throw new BrokenTruthException(failure);
    }

    /// <summary>Taps the uppermost text that says this, or else the button of that name, and waits for what follows.</summary>
    public void Tap(string words)
    {
        var seen = CalyraCommon.SeenWords(words);
        var texts = Host.World.Root.FindAll<Text>(includeInactive: false);
        var node = texts.FindLast(text => text.Content == words || text.Content == seen)?.Node
            ?? Host.World.Root.FindAll<Button>(includeInactive: false).FindLast(button => button.Node.Name == words)?.Node
            ?? throw new BrokenTruthException(
                $"nothing here says \"{words}\", only {string.Join(", ", texts.Select(text => text.Content).Where(text => text.Length > 0).Distinct().Select(text => $"\"{text}\""))}");
        KeyboardPath.Reveal(node);
        Host.Tap(node);
        Host.Seconds(1);
    }

    /// <summary>Again and again at one place, as an impatient hand does that never quite rests.</summary>
    public void ClickOn(Vector2 place, int times)
    {
        for (; times > 0; times--)
        {
            Host.Drag(place, place + new Vector2(8, 0), steps: 1);
            Host.Seconds(0.3f);
        }
    }

    public void Dispose() => Host.Dispose();
}

/*
 * Keeps the views of the running game and brings them in line with the model. A game passes
 * through InitializeForGame, the CreateUI calls for its containers, ShowBoardBeforeDeal, the
 * cards, GameReadyForLayout and UpdateAfterGameStarted. UpdateAfterMoveCompleted then follows the
 * moves, and DestroyCurrentGame clears the board. The lists of views and the stock and waste
 * fields are the shared state: creation fills them, layout and clearing go through them.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// The board of the running game. The game changes first; everything here only shows the change.
public sealed partial class UiManager
{
    private readonly List<FoundationUIConnector> foundationsUI = [];
    private readonly List<PileUIConnector> pilesUI = [];
    private readonly List<CellUIConnector> cellsUI = [];
    /// <summary>
    /// Null between two games and in a game that has no stock; the same holds for the waste.
    /// </summary>
    private StockUIConnector? stockUI;
    private WasteUIConnector? wasteUI;

    public List<CardUIConnector> CardsUIConnectors { get; } = [];

    private static MovementManager Movement => Singletons.Instance.MovementManager;
    private static bool IsJourney => Singletons.Instance.GameManager.JourneyActive;

    public bool IsDragInProcess => Movement.IsDragInProcess;
    public bool IsMovementInProcess => Movement.IsMovementInProgress;

    // A new game's views

    public void InitializeForGame(BaseGameController game, Func<BaseLayoutManager> layoutManager)
    {
        // Whoever clicks on the loading picture waits for the first one.
        if (this.game is not null) Data.gameAreaCanvasRT.Get<PointerLayer>()!.Renew();
        this.game = game;
        // The factory runs after the new game is stored, and the layout is calculated before
        // PrepareCards, because the cards are drawn in the size that it gives.
        this.layoutManager = layoutManager();
        this.layoutManager.Initialize();
        Movement.Initialize();

        // The cards are dealt a moment later: time to draw them in their new size.
        this.layoutManager.CalculateLayoutParameters(IsPortraitOrientation);
        PrepareCards();
    }

    private T Place<T>(string name) where T : Component, new() =>
        new Node(name, Data.boardAreaRT) { Anchor = new Vector2(0, 1), Pivot = new Vector2(0.5f, 1) }.Add<T>();

    private T Place<T>(BaseSolitaireObject container) where T : BaseSolitaireObjectUIConnector, new()
    {
        var view = Place<T>(container.ContainerType.ToString());
        view.Init(container);
        return view;
    }

    private static T Keep<T>(List<T> views, T view)
    {
        views.Add(view);
        return view;
    }

    /// <summary>
    /// One per game: a second call would replace the reference, and DestroyCurrentGame would no
    /// longer reach the first view. The same goes for the waste.
    /// </summary>
    public IStockView CreateUIStock(Stock stock) => stockUI = Place<StockUIConnector>(stock);
    public IContainerView CreateUIWaste(Waste waste) => wasteUI = Place<WasteUIConnector>(waste);
    public IContainerView CreateUIFoundation(Foundation foundation) => Keep(foundationsUI, Place<FoundationUIConnector>(foundation));
    public IContainerView CreateUIPile(Pile pile) => Keep(pilesUI, Place<PileUIConnector>(pile));
    public IContainerView CreateUICell(Cell cell) => Keep(cellsUI, Place<CellUIConnector>(cell));

    public ICardView CreateUICard(Card card)
    {
        var view = Keep(CardsUIConnectors, Place<CardUIConnector>("Card"));
        view.Init(card);
        return view;
    }

    ICardView IGameTable.CreateCardCopyForHint(ICardView card) => CreateCardCopyForHint(card);

    public CardUIConnector CreateCardCopyForHint(ICardView card)
    {
        // Not kept in CardsUIConnectors, so neither a new layout nor DestroyCurrentGame reaches
        // the copy through that list.
        var copy = Place<CardUIConnector>("Hint");
        copy.Node.MoveToBack();
        copy.InitForHint(card.Card);
        return copy;
    }

    /// <summary>
    /// Yields lazily from the live lists, so no container may be added or removed during a loop
    /// over it.
    /// </summary>
    public IEnumerable<BaseSolitaireObjectUIConnector> GetAllSolitaireUiConnectors()
    {
        if (stockUI is not null) yield return stockUI;
        if (wasteUI is not null) yield return wasteUI;
        foreach (var foundation in foundationsUI) yield return foundation;
        foreach (var pile in pilesUI) yield return pile;
        foreach (var cell in cellsUI) yield return cell;
    }

    /// <summary>The places stand and the deck lies ready, so that the table never looks bare between two games.</summary>
    public void ShowBoardBeforeDeal()
    {
        foreach (var container in GetAllSolitaireUiConnectors()) container.AdjustToLayout();
        stockUI?.ShowDeck(cardBack);
    }

    public void GameReadyForLayout(bool isLoadedGame)
    {
        Singletons.Instance.AudioManager!.GameStarted();
        if (!isLoadedGame) PlaySFX(SoundableActions.DEAL_FROM_DECK);
        InGameScreen.RefreshCardsNumberInWasteAndStock("", "");
        SetStockImageAndNumberOfStockRedeals(markNoRedeals: false);
        RecordScreen();
        BuildLayout(rebuildAllUiElements: true);
        Singletons.Instance.AnalyticsManager.UpdateGameLayoutDimensions();
    }

    private void AdjustBoardToLayout()
    {
        // A new layout would put cards that have left the board back on it.
        if (haveCardsTakenOff) return;
        RefreshAmountOfCardsInWasteAndStock();
        // Shakes and jumps end before the places are set, as they move the same views. What is
        // still in flight gets its new target once cards and containers stand, and the jumping is
        // taken up again last.
        Movement.StopAllShaking();
        Movement.StopAllJourneyRelevantCardsJumping();
        foreach (var card in CardsUIConnectors) card.AdjustToLayout();
        foreach (var container in GetAllSolitaireUiConnectors()) container.AdjustToLayout();
        Movement.AimAtPresentLayout();
        Movement.ManageJourneyRelevantCardsJumping();
    }

    public void UpdateAfterGameStarted(bool isFromLoad)
    {
        IgnoreClicksOnInGameMenu(false);

        // A window that opened just before found no clock to stop.
        if (Windows.IsGameTimeStopped) PauseGame();
        InGameScreen.UpdateAfterGameStarted();
        // After a fresh deal this passes true, so the counters of waste and stock are not
        // refreshed here; a loaded game refreshes them at once.
        UpdateAfterMoveCompleted(isDeckDealMove: !isFromLoad);
        ShowStartNotice(Singletons.Instance.GameManager.CurrentGameData);
        SetStockImageAndNumberOfStockRedeals(markNoRedeals: false);
        InGameScreen.SetPlayModeBadge();
        Movement.ManageJourneyRelevantCardsJumping();
    }

    private void ShowStartNotice(GameStartupData? game)
    {
        // Missing start data, like a mode not named here, gives the plain start notice; onboarding
        // shows none.
        switch (game?.PlayMode)
        {
            case PlayMode.DAILY_CHALLENGE: ShowNotification(NotificationType.DAILY_CHALLENGE_STARTED); break;
            case PlayMode.NUMBERED: ShowNumberedGameNotification(game.SolitaireType, game.NumberedGameId); break;
            case PlayMode.ZIVODAZ_URA: ShowNotification(NotificationType.ZIVODAZ_URA_STARTED); break;
            case PlayMode.ONBOARDING: break;
            case PlayMode.JOURNEY: ShowJourneyStart(); break;
            default: ShowNotification(NotificationType.GAME_STARTED); break;
        }
    }

    // After moves

    public void UpdateAfterMoveCompleted(bool isDeckDealMove)
    {
        // A journey marks cards even with the option off.
        if (OptionsManager.IsToMarkDraggableCards || IsJourney) MarkDraggableCards(true);
        if (!isDeckDealMove) RefreshAmountOfCardsInWasteAndStock();
        UpdateJourneyLevelTimeAndMovesLeft();
    }

    public void RefreshAmountOfCardsInWasteAndStock()
    {
        InGameScreen.RefreshCardsNumberInWasteAndStock(Count(game?.Stock), Count(game?.Waste));

        // A missing container and an empty one both give an empty text, not 0.
        static string Count(BaseSolitaireObject? container) => container is { NotEmpty: true } ? $"{container.CardsCount}" : "";
    }

    public void SetStockImageAndNumberOfStockRedeals(bool markNoRedeals)
    {
        if (stockUI is null || game is null) return;
        // With 3 redeals allowed and 1 used, 2 are left; more used than allowed gives 0. Before
        // the deal, rules that count redeals get one more, added after that limit, so 3 allowed
        // and none used shows 4.
        var redealsLeft = Math.Max(0, game.Rules.NumberOfStockRedeals() - game.InGameStats.StockRedeals);
        if (game is { GameState: SolitaireGameState.BEFORE_DEAL, Rules.CountsRedeals: true }) redealsLeft++;
        stockUI.SetImage(markNoRedeals ? 0 : redealsLeft);
    }

    public void MarkDraggableCards(bool shouldMark)
    {
        if (game is null) return;
        // Unmarking, or rules that mark nothing, highlights every card that is visited, which
        // gives all of them the same tint. Cards in the middle of a flip are passed over and keep
        // their look.
        var marksAll = !shouldMark || !game.Rules.ShouldMarkDraggableCards;
        foreach (var pile in game.Piles)
            foreach (var card in pile.Cards)
                if (card.CardUIConnector is CardUIConnector { HasUncompletedFlip: false } view)
                    view.SetHighlight(marksAll || game.IsDraggable(card));
    }

    public SKColorF GetCardHighlightColor(bool shouldHighlight)
    {
        if (shouldHighlight) return AllElementsForUIFromInspector.highlightedCardColor;
        // This journey objective has its own tint, which goes before dark mode. Without a current
        // level the comparison is false and the usual tints apply.
        if (IsJourney && Singletons.Instance.JourneysManager.CurrentJourneyLevel?.Objective.ObjectiveType
            == JourneyLevelObjectiveType.FINISH_GAME_ALL_CARD_FACE_FRONT)
            return AllElementsForUIFromInspector.journeyAllCardsFaceFrontNotHighlightedCardColor;
        return OptionsManager.DarkMode
            ? AllElementsForUIFromInspector.notHighlightedCardColorDarkMode
            : AllElementsForUIFromInspector.notHighlightedCardColorDayMode;
    }

    public void ShowAutoComplete(bool isToShowAutoComplete) => InGameScreen.ShowAutoComplete(isToShowAutoComplete);

    /// <summary>
    /// Without a game the comparison with true fails, and the button is hidden.
    /// </summary>
    public void ShowAutoCompleteIfShouldShow() =>
        ShowAutoComplete(game?.IsAutoCompletePossible() == true && !Singletons.Instance.SolverManager!.IsSolverWindowOpen);

    public void TimerChanged(int timer)
    {
        InGameScreen.RefreshTimer(timer);
        UpdateJourneyLevelTimeAndMovesLeft();
    }

    public void RefreshMovesAndScore() => InGameScreen.RefreshMovesAndScore();

    // The end

    public void GameEnded()
    {
        Movement.TerminateAllMovement();
        StopNotice();
        ShowAutoComplete(false);
        InGameScreen.GameEnded();
    }

    public void DestroyCurrentGame()
    {
        if (game is null) return;
        // Ends movement and notices while the views still exist.
        GameEnded();
        // Left true, it would make AdjustBoardToLayout skip the next game's board.
        haveCardsTakenOff = false;
        CancelRevealCards();
        DestroyViews(CardsUIConnectors);
        stockUI?.Node.Destroy();
        wasteUI?.Node.Destroy();
        stockUI = null;
        wasteUI = null;
        DestroyViews(foundationsUI);
        DestroyViews(pilesUI);
        DestroyViews(cellsUI);
        DestroyViews(dropZonesUI);
        containersToRedraw.Clear();
    }

    private static void DestroyViews<T>(List<T> views) where T : Component
    {
        foreach (var view in views) view.Node.Destroy();
        // Cleared after the loop, since changing the list within it would throw.
        views.Clear();
    }
}

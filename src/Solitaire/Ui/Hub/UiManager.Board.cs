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
    private readonly List<DropZoneUIConnector> dropZonesUI = [];
    private readonly HashSet<BaseSolitaireObjectUIConnector> containersToRedraw = [];
    private StockUIConnector? stockUI;
    private WasteUIConnector? wasteUI;
    private Routine? cardsReveal;

    public List<CardUIConnector> CardsUIConnectors { get; } = [];

    private static MovementManager Movement => Singletons.Instance.MovementManager;
    private static bool IsJourney => Singletons.Instance.GameManager.JourneyActive;

    public bool IsDragInProcess => Movement.IsDragInProcess;
    public bool IsMovementInProcess => Movement.IsMovementInProgress;

    /// <summary>No cards move and the player may act.</summary>
    private bool IsBoardAtRest => !IsDragInProcess && !IsMovementInProcess;

    // A new game's views

    public void InitializeForGame(BaseGameController game, Func<BaseLayoutManager> layoutManager)
    {
        this.game = game;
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
        var copy = Place<CardUIConnector>("Hint");
        copy.Node.MoveToBack();
        copy.InitForHint(card.Card);
        return copy;
    }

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
        if (haveCardsTakenOff) return;
        RefreshAmountOfCardsInWasteAndStock();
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
        UpdateAfterMoveCompleted(isDeckDealMove: !isFromLoad);
        ShowStartNotice(Singletons.Instance.GameManager.CurrentGameData);
        SetStockImageAndNumberOfStockRedeals(markNoRedeals: false);
        InGameScreen.SetPlayModeBadge();
        Movement.ManageJourneyRelevantCardsJumping();
    }

    private void ShowStartNotice(GameStartupData? game)
    {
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
        if (OptionsManager.IsToMarkDraggableCards || IsJourney) MarkDraggableCards(true);
        if (!isDeckDealMove) RefreshAmountOfCardsInWasteAndStock();
        UpdateJourneyLevelTimeAndMovesLeft();
    }

    public void RefreshAmountOfCardsInWasteAndStock()
    {
        InGameScreen.RefreshCardsNumberInWasteAndStock(Count(game?.Stock), Count(game?.Waste));

        static string Count(BaseSolitaireObject? container) => container is { NotEmpty: true } ? $"{container.CardsCount}" : "";
    }

    public void SetStockImageAndNumberOfStockRedeals(bool markNoRedeals)
    {
        if (stockUI is null || game is null) return;
        var redealsLeft = Math.Max(0, game.Rules.NumberOfStockRedeals() - game.InGameStats.StockRedeals);
        if (game is { GameState: SolitaireGameState.BEFORE_DEAL,
            Rules.StockRedealRule: StockRedealRule.ZERO_REDEALS or StockRedealRule.ONE_REDEAL or StockRedealRule.TWO_REDEALS }) redealsLeft++;
        stockUI.SetImage(markNoRedeals ? 0 : redealsLeft);
    }

    public void MarkDraggableCards(bool shouldMark)
    {
        if (game is null) return;
        var marksAll = !shouldMark || !game.Rules.ShouldMarkDraggableCards;
        foreach (var pile in game.Piles)
            foreach (var card in pile.Cards)
                if (card.CardUIConnector is CardUIConnector { HasUncompletedFlip: false } view)
                    view.SetHighlight(marksAll || game.IsDraggable(card));
    }

    public SKColorF GetCardHighlightColor(bool shouldHighlight)
    {
        if (shouldHighlight) return AllElementsForUIFromInspector.highlightedCardColor;
        if (IsJourney && Singletons.Instance.JourneysManager.CurrentJourneyLevel?.Objective.ObjectiveType
            == JourneyLevelObjectiveType.FINISH_GAME_ALL_CARD_FACE_FRONT)
            return AllElementsForUIFromInspector.journeyAllCardsFaceFrontNotHighlightedCardColor;
        return OptionsManager.DarkMode
            ? AllElementsForUIFromInspector.notHighlightedCardColorDarkMode
            : AllElementsForUIFromInspector.notHighlightedCardColorDayMode;
    }

    // Between the game and the card animations

    public void AddMove(Move move) => Movement.AddMove(move);

    public void FlushMovement() => Movement.FlushMovement();

    public void UpdateBeforeFlushMovement(BaseSolitaireObject? container, bool isDealToPiles, bool isReturnFromWasteToStock) =>
        Movement.UpdateBeforeFlushMovement(container, isDealToPiles, isReturnFromWasteToStock);

    public void MoveStarted(Move move)
    {
        if (!move.IsTerminated && move.SoundableActions is { } sound) PlaySFX(sound, move.MoveType == MoveType.HINT ? 0 : move.Delay + move.Duration);
        if (move.MoveType == MoveType.HINT && !Singletons.Instance.GameManager.OnboardingActive) ShowHintNotice(move);
    }

    public void MoveCompleted(Move completedMove)
    {
        if (completedMove.MoveType == MoveType.CHANGE_CONTAINER)
        {
            AddContainerToRedrawList(completedMove.OriginConnector);
            AddContainerToRedrawList(completedMove.DestinationConnector);
        }
        Movement.MoveCompleted(completedMove);
        if (completedMove.MoveType == MoveType.HINT) ((CardUIConnector)completedMove.CardConnector).Node.Destroy();

        // A game that is taken off the table doesn't go on completing itself.
        if (completedMove is { IsAutoComplete: true, IsTerminated: false }) game?.AutoCompleteMoveCompleted();
    }

    private void AddContainerToRedrawList(IContainerView? view)
    {
        if (view is WasteUIConnector || view is PileUIConnector or StockUIConnector && view.Container.CardsCount > 1)
            containersToRedraw.Add((BaseSolitaireObjectUIConnector)view);
    }

    public void MoveSequenceCompleted(Move move)
    {
        if (move.MoveType == MoveType.HINT) HideAllNotices();
        if (move is { MoveType: MoveType.CHANGE_CONTAINER, Origin: ContainerType.DECK }) RefreshAmountOfCardsInWasteAndStock();
        foreach (var container in containersToRedraw)
        {
            if (IsJourney)
                foreach (var card in container.Container.Cards) Movement.StopJump((CardUIConnector)card.CardUIConnector);
            container.Redraw();
        }
        containersToRedraw.Clear();
        if (IsJourney) Movement.ManageJourneyRelevantCardsJumping();
    }

    public void RedrawPlayAreaWithDelay(float delayInSeconds, Action callbackFunction) =>
        Run(After(delayInSeconds, () =>
        {
            SendToFoundations();
            callbackFunction();
        }));

    /// <summary>The cards that belong there already, but still lie elsewhere.</summary>
    private void SendToFoundations()
    {
        foreach (var foundation in foundationsUI)
            for (var i = 0; i < foundation.Container.CardsCount; i++)
                if (foundation.Container.Cards[i].CardUIConnector is CardUIConnector { IsUnderWay: false } card
                    && card.Node.AnchoredPosition != foundation.GetAnchoredPositionForCard(i))
                    AddMove(new Move(MoveType.CHANGE_CONTAINER, isAutoComplete: false, card, foundation, foundation, null));
        FlushMovement();
    }

    public void RevealCards(ICardView firstCardConnector, ICardView secondCardConnector, float delayInSeconds, Action callbackFunction)
    {
        CancelRevealCards();
        firstCardConnector.ChangeCardImage();
        secondCardConnector.ChangeCardImage();
        cardsReveal = Run(After(delayInSeconds, callbackFunction));
    }

    public void CancelRevealCards() => cardsReveal?.Stop();

    private static IEnumerator<Wait?> After(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    // Drags

    public void DragStarted(CardUIConnector mainMovedCardConnector)
    {
        var card = mainMovedCardConnector.Card;
        game!.RecordDrag();
        foreach (var container in game.GetDropZones(card)) dropZonesUI.Add(Place<DropZoneUIConnector>(container));
        if (game.Rules.MovingCardFromPileRule == MovingCardFromPileRule.ONLY_ORDERED_SET_WITH_FREECELLS_LIMIT)
            foreach (var container in game.GetFreecellHiddenDropZones(card)) dropZonesUI.Add(Place<FreecellHiddenDropZoneUIConnector>(container));
        Movement.DragStarted(mainMovedCardConnector);
    }

    public void DragEnded(CardUIConnector movedCardConnector, BaseSolitaireObject? destinationDropZone, BaseSolitaireObject? freecellHiddenDestinationDropZone)
    {
        var card = movedCardConnector.Card;
        if (destinationDropZone is null && freecellHiddenDestinationDropZone is not null && card.ContainerType == ContainerType.PILE)
            ShowFreecellImpossibleMoveExplanation([freecellHiddenDestinationDropZone], game!.GetCardsToMove(card).Count);
        Movement.DragEnded(movedCardConnector, destinationDropZone);
        DestroyViews(dropZonesUI);
    }

    public void NonDraggableCardClicked(ICardView cardUIConnector)
    {
        game!.RecordUnmoveable();
        if (OptionsManager.IsNonDraggableAnimationOn) Movement.NonDraggableCardClicked((CardUIConnector)cardUIConnector);
    }

    // What the player asks for

    private bool CanPlayerAct => game is { GameState: SolitaireGameState.DURING_GAME };

    public void UndoClicked()
    {
        if (!CanPlayerAct) return;
        if (!game!.Rules.IsUndoAllowed)
        {
            ShowNotification(NotificationType.UNDO_NOT_POSSIBLE);
            return;
        }
        TerminateHintsAndNotifications();

        // Cards on their way arrive first: nobody has to wait for them before he clicks again.
        if (IsDragInProcess) return;
        Singletons.Instance.SolverManager!.CloseAndStopSolver(SolverWindowCloseReason.GAME_UNDO_TAPPED);
        game.PerformUndo();
        if (InGameScreen.IsAutoCompleteShown && !game.IsAutoCompletePossible()) ShowAutoComplete(false);
    }

    public void HintClicked()
    {
        if (!CanPlayerAct) return;
        game!.MoveWasAttempted();
        if (IsBoardAtRest) game.ShowHints();
    }

    public void AutoCompleteClicked()
    {
        if (IsDragInProcess || game is null) return;
        TerminateHintsAndNotifications();
        game.StartAutoComplete();
        ShowAutoComplete(false);
    }

    public void DealFromStockShortcutClicked()
    {
        if (stockUI is null || game?.Stock is not { } stock) return;
        TerminateHintsAndNotifications();
        if (!IsBoardAtRest || !CanPlayerAct) return;
        if (stock.TopCard?.CardUIConnector is CardUIConnector top) top.CardClicked();
        else stockUI.StockClicked();
    }

    public void ShowAutoComplete(bool isToShowAutoComplete) => InGameScreen.ShowAutoComplete(isToShowAutoComplete);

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
        GameEnded();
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
        views.Clear();
    }
}

namespace Calyra.Solitaire;

/// <summary>What the running game asks of the table it lies on: views, moves and notices. A game without a screen has one, too.</summary>
public interface IGameTable
{
    ICardView CreateUICard(Card card);
    IStockView CreateUIStock(Stock stock);
    IContainerView CreateUIWaste(Waste waste);
    IContainerView CreateUIFoundation(Foundation foundation);
    IContainerView CreateUIPile(Pile pile);
    IContainerView CreateUICell(Cell cell);

    /// <summary>Prepares board layout and animations for a game whose containers don't exist yet.</summary>
    void InitializeForGame(BaseGameController game, Func<BaseLayoutManager> layoutManager);

    /// <summary>Takes every card and container of the present game off the board.</summary>
    void DestroyCurrentGame();

    /// <summary>All containers exist, the cards don't yet.</summary>
    void ShowBoardBeforeDeal() { }
    void GameReadyForLayout(bool isLoadedGame);
    void UpdateAfterGameStarted(bool isFromLoad);
    void UpdateAfterMoveCompleted(bool isDeckDealMove);

    /// <summary>Cards are animated after one another by sequence and together within one.</summary>
    void AddMove(Move move);
    void FlushMovement();
    bool IsMovementInProcess { get; }
    bool IsDragInProcess => false;

    /// <summary>Cards are about to leave: shakes end in the container, else in the waste or in all piles.</summary>
    void UpdateBeforeFlushMovement(BaseSolitaireObject? container, bool isDealToPiles, bool isReturnFromWasteToStock);

    /// <summary>Shows two cards for a while. A new call replaces the one still running.</summary>
    void RevealCards(ICardView firstCardConnector, ICardView secondCardConnector, float delayInSeconds, Action callbackFunction);
    void CancelRevealCards();
    void RedrawPlayAreaWithDelay(float delayInSeconds, Action callbackFunction);

    void PlaySFX(SoundableActions action);
    void NonDraggableCardClicked(ICardView cardUIConnector);
    void ShowFreecellImpossibleMoveExplanation(IReadOnlyList<BaseSolitaireObject> potentialDropZones, int numCardsTriedToMove);
    void SetStockImageAndNumberOfStockRedeals(bool markNoRedeals);
    void ShowAutoComplete(bool isToShowAutoComplete);

    /// <summary>Flies in the card's place when a hint shows where it could go.</summary>
    ICardView CreateCardCopyForHint(ICardView card);
    void ShowNotification(NotificationType notificationType);
    void TerminateHintsAndNotifications();
    void TimerChanged(int timer);
    void RefreshMovesAndScore();
}

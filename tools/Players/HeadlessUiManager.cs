/*
 * Stands in for the visible board, so that games run without waiting for time to pass. The game
 * collects moves with AddMove and closes them into a sequence with FlushMovement; FinishAnimations
 * then plays the queued sequences, updating the card views and telling the moves and the game that
 * they are done. Delayed reveals and redraws are kept as callbacks and run after the moves.
 * InitializeForGame has to come first, since it sets the game that the later steps use. Windows,
 * results and notices are only recorded for the caller to read.
 */
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>
/// A board without a screen. Animations wait until <see cref="FinishAnimations"/> completes them in order, as they
/// would while nobody touches the board.
/// </summary>
public sealed class HeadlessUiManager : IUiManager
{
    private readonly Queue<List<Move>> sequences = new();
    /// <summary>
    /// Moves added since the last flush. They don't count as movement in process until
    /// FlushMovement queues them.
    /// </summary>
    private List<Move> openSequence = [];
    /// <summary>
    /// Moves left in the sequence being played. That sequence has already left the queue, so
    /// without this count the board would seem at rest halfway through it.
    /// </summary>
    private int uncompletedMoves;
    private BaseGameController game = null!;
    private Action? reveal;
    private Action? redraw;

    public bool IsPortraitOrientation { get; init; }
    public BaseLocalization Localization { get; init; } = BaseLocalization.Create(Language.ENGLISH, predecessor: null);
    public bool IsMovementInProcess => uncompletedMoves > 0 || sequences.Count > 0;

    /// <summary>The windows that this screen could open, and those that were opened.</summary>
    public HashSet<WindowType> KnownWindows { get; } = [];
    public List<WindowType> OpenedWindows { get; } = [];
    public EndGameUiData? Results { get; private set; }
    public ZivodazUraUiData? Ladder { get; private set; }

    /// <summary>What the player reads just now.</summary>
    public NotificationType? Notice { get; private set; }

    public bool OpenWindow(WindowType windowType, bool shouldPlaySfx = true)
    {
        // KnownWindows starts empty, so every request is refused until the caller fills it.
        // Opening the same window twice records it twice.
        if (!KnownWindows.Contains(windowType)) return false;
        OpenedWindows.Add(windowType);
        return true;
    }

    public void DisplayZivodazUra(ZivodazUraUiData zivodazUraUiData) => Ladder = zivodazUraUiData;
    public void DisplayEndGame(EndGameUiData endGameUiData) => Results = endGameUiData;

    public void InitializeForGame(BaseGameController game, Func<BaseLayoutManager> layoutManager)
    {
        this.game = game;
        // Whatever the last game left waiting is dropped, or its moves and callbacks would run
        // against the new one.
        sequences.Clear();
        openSequence = [];
        uncompletedMoves = 0;
        reveal = redraw = null;
    }

    public void AddMove(Move move) => openSequence.Add(move);

    public void FlushMovement()
    {
        // An empty sequence in the queue would make IsMovementInProcess true with nothing to move.
        if (openSequence.Count == 0) return;
        sequences.Enqueue(openSequence);
        openSequence = [];
    }

    public void FinishAnimations()
    {
        // Completing a move can make the game flush more moves. The queue is asked again after
        // each sequence, so those are played in the same call.
        while (sequences.TryDequeue(out var sequence))
        {
            uncompletedMoves = sequence.Count;
            foreach (var move in sequence)
            {
                Show(move);
                move.SetCompleted();
                // Counted down before the game hears of it, so that after the last move of the
                // last sequence the game already finds the board at rest.
                uncompletedMoves--;
                if (move.IsAutoComplete) game.AutoCompleteMoveCompleted();
            }
        }
        if (openSequence.Count > 0) throw new BrokenTruthException("a card was moved whose animation never starts");
        Finish(ref reveal);
        Finish(ref redraw);
    }

    private static void Finish(ref Action? step)
    {
        var due = step;
        // Emptied before the call, so that a callback may schedule its successor in the same slot
        // without having it wiped afterwards.
        step = null;
        due?.Invoke();
    }

    private static void Show(Move move)
    {
        // A hint moves only a copy, whose view lies nowhere, so it must leave before the origin is
        // checked below.
        if (move.MoveType == MoveType.HINT) return;
        var card = (HeadlessCardView)move.CardConnector;
        if (move.MoveType == MoveType.FLIP)
        {
            // The view takes the side that the card has now, not the one it had when the flip was
            // queued.
            card.ChangeCardImage();
            return;
        }
        // Every move has to start where the previous one left the card. A move from pile 3 fails
        // if the card was last put on pile 2, which shows moves that are missing or out of order.
        if (card.Lies != move.OriginConnector)
            throw new BrokenTruthException($"{card.Card} is shown leaving {move.OriginConnector?.Container.ContainerType} but lies elsewhere");
        card.Put(move.DestinationConnector!, move.DestinationPosition);
    }

    private void Redraw(IEnumerable<BaseSolitaireObject> containers)
    {
        foreach (var container in containers)
            for (var i = 0; i < container.CardsCount; i++)
                ((HeadlessCardView)container.Cards[i].CardUIConnector).Put(container.UIConnector, container.UIConnector.GetAnchoredPositionForCard(i));
    }

    // A loaded game's cards never travel to their places.
    public void GameReadyForLayout(bool isLoadedGame) => Redraw(game.AllContainers());

    public void RevealCards(ICardView firstCardConnector, ICardView secondCardConnector, float delayInSeconds, Action callbackFunction) =>
        reveal = callbackFunction;

    /// <summary>
    /// Only the reveal is dropped; a waiting redraw still runs.
    /// </summary>
    public void CancelRevealCards() => reveal = null;

    /// <summary>
    /// The delay is ignored: FinishAnimations runs this after any reveal. The first foundation's
    /// cards are put in place before the callback, so the callback finds them there.
    /// </summary>
    public void RedrawPlayAreaWithDelay(float delayInSeconds, Action callbackFunction) => redraw = () =>
    {
        Redraw(game.Foundations.Take(1));
        callbackFunction();
    };

    public ICardView CreateUICard(Card card) => new HeadlessCardView(card);
    public IStockView CreateUIStock(Stock stock) => new HeadlessContainerView(stock);
    public IContainerView CreateUIWaste(Waste waste) => new HeadlessContainerView(waste);
    public IContainerView CreateUIFoundation(Foundation foundation) => new HeadlessContainerView(foundation);
    public IContainerView CreateUIPile(Pile pile) => new HeadlessContainerView(pile);
    public IContainerView CreateUICell(Cell cell) => new HeadlessContainerView(cell);

    public void DestroyCurrentGame() { }
    public void UpdateAfterGameStarted(bool isFromLoad) { }
    public void UpdateAfterMoveCompleted(bool isDeckDealMove) { }
    public void UpdateBeforeFlushMovement(BaseSolitaireObject? container, bool isDealToPiles, bool isReturnFromWasteToStock) { }
    public void PlaySFX(SoundableActions action) { }
    public void NonDraggableCardClicked(ICardView cardUIConnector) => game.RecordUnmoveable();
    public void ShowFreecellImpossibleMoveExplanation(IReadOnlyList<BaseSolitaireObject> potentialDropZones, int numCardsTriedToMove) { }
    public void SetStockImageAndNumberOfStockRedeals(bool markNoRedeals) { }
    public void ShowAutoComplete(bool isToShowAutoComplete) { }
    public ICardView CreateCardCopyForHint(ICardView card) => new HeadlessCardView(card.Card);
    public void ShowNotification(NotificationType notificationType) => Notice = notificationType;
    public void TerminateHintsAndNotifications() => Notice = null;
    public void TimerChanged(int timer) { }
    public void RefreshMovesAndScore() { }
}

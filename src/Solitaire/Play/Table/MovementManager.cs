using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Shows what happened in the game: moves that were added together run together, and each group of them waits for
/// the one before it.
/// </summary>
public sealed partial class MovementManager : Component, IEachFrame
{
    private const float MostSecondsToSettle = 0.2f;

    private readonly Queue<List<Move>> waitingSequences = new();
    private readonly List<Move> runningMoves = [];
    private readonly List<Move> stepping = [];
    private readonly List<(CardUIConnector Card, Vector2 From, Vector2 To)> settlingCards = [];
    private List<Move> openSequence = [];
    private int uncompletedMoves;
    private double sequenceStart;
    private float secondsToSettle;

    private static UiManager Hub => Singletons.Instance.UiHub;
    private static BaseLayoutManager Layout => Singletons.Instance.LayoutManager;
    private static BaseGameController Game => Singletons.Instance.Game!;

    /// <summary>A sequence is playing.</summary>
    public bool IsMovementInProgress { get; private set; }

    private IEnumerable<Move> UncompletedMoves =>
        runningMoves.Concat(waitingSequences.SelectMany(sequence => sequence)).Concat(openSequence).Where(move => !move.IsCompleted);

    protected override void OnCreated() => Singletons.Instance.MovementManager = this;

    /// <summary>Forgets everything of the game before.</summary>
    public void Initialize()
    {
        waitingSequences.Clear();
        runningMoves.Clear();
        openSequence = [];
        settlingCards.Clear();
        uncompletedMoves = 0;
        IsMovementInProgress = IsDragInProcess = false;
        draggedCards.Clear();
        lift?.End();
        lift = null;
        shakes.Clear();
        jumpingCards.Clear();
    }

    public void AddMove(Move move)
    {
        openSequence.Add(move);
        View(move).MoveWasQueued(move);
    }

    public void FlushMovement()
    {
        if (openSequence.Count > 0)
        {
            waitingSequences.Enqueue(openSequence);
            openSequence = [];
        }
        StartNextSequence();
    }

    private void StartNextSequence()
    {
        if (uncompletedMoves > 0) return;
        IsMovementInProgress = false;
        runningMoves.Clear();
        settlingCards.Clear();
        if (!waitingSequences.TryDequeue(out var sequence))
        {
            Hub.ShowAutoCompleteIfShouldShow();
            return;
        }
        IsMovementInProgress = true;
        sequenceStart = World!.PreciseTime;
        uncompletedMoves = sequence.Count;
        runningMoves.AddRange(sequence);
        if (sequence[0].Origin == ContainerType.DECK) MoveSpeeds.SpreadDeal(sequence);
        foreach (var move in sequence)
            if (move.MoveType != MoveType.FLIP) move.Duration = MoveSpeeds.DurationOf(move);
        foreach (var move in sequence)
        {
            if (move.MoveType == MoveType.FLIP) move.Duration = MoveSpeeds.DurationOfFlip(sequence);
            Hub.MoveStarted(move);
            View(move).StartMovement(move);
        }

        HideCoveredMoves(sequence);
        for (var i = 1; i < sequence.Count; i++)
            if (sequence[i].MoveType == MoveType.HINT && sequence[i].DestinationConnector == sequence[i - 1].DestinationConnector)
                View(sequence[i]).JoinHintBelow(View(sequence[i - 1]));

        // The stock lies where the deck was.
        foreach (var move in sequence)
            if (move is { Origin: ContainerType.DECK, DestinationConnector: StockUIConnector }) FinishNow(move);

        // At the end of the sequence every card is put in its place.
        secondsToSettle = Math.Min(MostSecondsToSettle, sequence.Max(move => move.Delay + move.Duration));
        foreach (var move in sequence)
        {
            Settle(move.OriginConnector);
            Settle(move.DestinationConnector);
        }
    }

    /// <summary>A whole waste that turns over is seen as one card: the shadows of all would add up to black.</summary>
    private static void HideCoveredMoves(List<Move> sequence)
    {
        for (var i = 1; i < sequence.Count; i++)
        {
            var (below, above) = (sequence[i - 1], sequence[i]);
            below.IsCovered = below.MoveType == MoveType.CHANGE_CONTAINER && above.MoveType == below.MoveType && above.Delay == below.Delay
                && above.DestinationPosition == below.DestinationPosition && View(above).Node.AnchoredPosition == View(below).Node.AnchoredPosition;
        }
    }

    /// <summary>The cards that stay make room while the others arrive or leave, instead of jumping when all is over.</summary>
    private void Settle(IContainerView? view)
    {
        if (view is not BaseSolitaireObjectUIConnector container) return;
        container.HideCoveredCards();
        if (container is not (PileUIConnector or WasteUIConnector)) return;
        StopShakingInContainer(container.Container);
        var cards = container.Container.Cards;
        for (var i = 0; i < cards.Count; i++)
            if (cards[i].CardUIConnector is CardUIConnector { IsUnderWay: false } card
                && container.GetAnchoredPositionForCard(i) is var place && place != card.Node.AnchoredPosition)
                settlingCards.Add((card, card.Node.AnchoredPosition, place));
    }

    public void EachFrame()
    {
        if (uncompletedMoves > 0) ShowMoves();
        if (shakes.Count > 0) ShowShakes();
        if (jumpingCards.Count > 0) ShowJumps();
        if (lift?.Show(World!.PreciseTime) == false) lift = null;
    }

    private void ShowMoves()
    {
        // Ends may start the next sequence, which begins to move in the next frame.
        var elapsed = World!.SecondsSince(sequenceStart);
        foreach (var (card, from, to) in settlingCards) card.Node.AnchoredPosition = CalyraCommon.SmootherStep(from, to, elapsed / secondsToSettle);
        stepping.Clear();
        stepping.AddRange(runningMoves);
        foreach (var move in stepping)
            if (!move.IsCompleted && View(move).ShowMovement(move, elapsed - move.Delay)) Hub.MoveCompleted(move);
        stepping.Clear();
    }

    public void MoveCompleted(Move completedMove)
    {
        if (completedMove.IsCompleted) return;
        completedMove.SetCompleted();
        View(completedMove).MoveWasCompleted(completedMove);
        if (--uncompletedMoves > 0) return;
        foreach (var container in runningMoves.Select(move => move.DestinationConnector).Distinct())
            (container as BaseSolitaireObjectUIConnector)?.HideCoveredCards();
        Hub.MoveSequenceCompleted(completedMove);
        StartNextSequence();
    }

    /// <summary>Puts every card where its moves would have brought it, in silence.</summary>
    public void TerminateAllMovement()
    {
        FlushMovement();
        Terminate(move => true);
        StopAllShaking();
        StopAllJourneyRelevantCardsJumping();
    }

    public void TerminateAllHints() => Terminate(move => move.MoveType == MoveType.HINT);

    private void Terminate(Predicate<Move> isMeant)
    {
        if (uncompletedMoves == 0) return;
        foreach (var move in UncompletedMoves)
            if (isMeant(move)) move.SetTerminated();

        // Each end of a sequence starts the next one, whose moves may be terminated too.
        while (runningMoves.Find(move => move is { IsTerminated: true, IsCompleted: false }) is { } move)
            FinishNow(move);
    }

    private static void FinishNow(Move move)
    {
        View(move).ShowMovement(move, float.PositiveInfinity);
        Hub.MoveCompleted(move);
    }

    /// <summary>The board has changed its shape while cards are on their way.</summary>
    public void AimAtPresentLayout()
    {
        settlingCards.Clear();
        foreach (var move in UncompletedMoves) move.AimAtPresentLayout();
    }

    public bool IsThereMovementToOrFromContainer(IContainerView container) =>
        uncompletedMoves > 0 && UncompletedMoves.Any(move => move.OriginConnector == container || move.DestinationConnector == container);

    private static CardUIConnector View(Move move) => (CardUIConnector)move.CardConnector;
}

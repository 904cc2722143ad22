using System.Numerics;

namespace Calyra.Solitaire;

public enum MoveType { CHANGE_CONTAINER, FLIP, HINT }

/// <summary>One card animation: the model has already changed, the board shows it later.</summary>
public sealed class Move
{
    public Move(MoveType type, bool isAutoComplete, ICardView cardConnector, IContainerView? originContainerConnector,
        IContainerView? destinationContainerConnector, SoundableActions? soundableActions)
    {
        MoveType = type;
        IsAutoComplete = isAutoComplete;
        CardConnector = cardConnector;
        OriginConnector = originContainerConnector;
        DestinationConnector = destinationContainerConnector;
        SoundableActions = soundableActions;
        AimAtPresentLayout();
    }

    /// <summary>A suggested move: nothing has changed, so the place in the destination has to be told.</summary>
    public Move(MoveType type, bool isAutoComplete, ICardView cardConnector, IContainerView? originContainerConnector,
        IContainerView destinationContainerConnector, int cardPositionInDestination)
        : this(type, isAutoComplete, cardConnector, originContainerConnector, destinationContainerConnector, null) =>
        DestinationPosition = destinationContainerConnector.GetAnchoredPositionForCard(cardPositionInDestination);

    public bool IsTerminated { get; private set; }
    public bool IsCompleted { get; private set; }
    public bool IsAutoComplete { get; }
    public MoveType MoveType { get; }
    public ICardView CardConnector { get; private set; }
    public IContainerView? OriginConnector { get; }
    public Vector2 DestinationPosition { get; private set; }
    public IContainerView? DestinationConnector { get; }
    public SoundableActions? SoundableActions { get; private set; }

    /// <summary>In seconds, known when the move starts.</summary>
    public float Duration { get; set; }

    /// <summary>Another card flies exactly above it all the way.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Seconds that the card waits after the others have started.</summary>
    public float Delay { get; set; }

    /// <summary>Counts from 1 within the hints of one request.</summary>
    public int HintMoveNumber { get; private set; }
    public int TotalHintMoves { get; private set; }

    /// <summary>The tint a card takes as its new face shows.</summary>
    public bool CardShouldBeHighlightedAfterFlip { get; init; }

    public ContainerType Origin => OriginConnector?.Container.ContainerType ?? ContainerType.DECK;

    public void SetTerminated() => IsTerminated = true;
    public void SetCompleted() => IsCompleted = true;

    /// <summary>A card that a later move takes elsewhere keeps its aim.</summary>
    public void AimAtPresentLayout()
    {
        if (MoveType != MoveType.CHANGE_CONTAINER || DestinationConnector is not { } destination) return;
        var place = destination.Container.GetCardPositionInContainer(CardConnector.Card);
        if (place >= 0) DestinationPosition = destination.GetAnchoredPositionForCard(place);
    }

    /// <summary>A hint moves a copy of the card.</summary>
    public void CompleteDataForHintMove(ICardView hintedCardCopyConnector, int hintMoveNumber, int totalHintMoves, SoundableActions? soundableActions)
    {
        CardConnector = hintedCardCopyConnector;
        HintMoveNumber = hintMoveNumber;
        TotalHintMoves = totalHintMoves;
        SoundableActions = soundableActions;
    }
}

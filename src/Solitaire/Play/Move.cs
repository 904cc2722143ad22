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
        if (type == MoveType.CHANGE_CONTAINER && destinationContainerConnector is { } destination)
            DestinationPosition = destination.GetAnchoredPositionForCard(
                destination.Container.GetCardPositionInContainer(cardConnector.Card));
    }

    public bool IsTerminated { get; private set; }
    public bool IsCompleted { get; private set; }
    public bool IsAutoComplete { get; }
    public MoveType MoveType { get; }
    public ICardView CardConnector { get; }
    public IContainerView? OriginConnector { get; }
    public Vector2 DestinationPosition { get; }
    public IContainerView? DestinationConnector { get; }
    public SoundableActions? SoundableActions { get; }

    /// <summary>The tint a card takes as its new face shows.</summary>
    public bool CardShouldBeHighlightedAfterFlip { get; init; }

    public ContainerType Origin => OriginConnector?.Container.ContainerType ?? ContainerType.DECK;

    public void SetTerminated() => IsTerminated = true;
    public void SetCompleted() => IsCompleted = true;
}

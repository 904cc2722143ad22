namespace Calyra.Solitaire;

/// <summary>One step of a player's action, for the game's cards and for those the solver thinks with.</summary>
public abstract class AbstractUndoRecord<TCard, TContainer> where TCard : AbstractCard where TContainer : class
{
    [ThreadStatic] private static int sequencesNumerator;

    protected AbstractUndoRecord() { }

    protected AbstractUndoRecord(TContainer originContainer, TCard card, bool? wasPreviousCardFacingFront, bool wasStockRedealed,
        bool isNewSequence, ScoreableAction? scoreableActions, TContainer? destinationContainer, List<TCard> cardsMoved)
    {
        OriginContainer = originContainer;
        Card = card;
        WasPreviousCardFacingFront = wasPreviousCardFacingFront;
        WasStockRedealed = wasStockRedealed;
        ScoreableActions = scoreableActions;
        DestinationContainer = destinationContainer;
        CardsMoved = cardsMoved;
        Numerator = sequencesNumerator = isNewSequence ? 0 : sequencesNumerator + 1;
    }

    public TContainer OriginContainer { get; protected init; } = null!;

    /// <summary>The lowest card moved, or the card turned face up.</summary>
    public TCard Card { get; protected init; } = null!;

    /// <summary>None when nothing lay below the card.</summary>
    public bool? WasPreviousCardFacingFront { get; protected init; }

    public bool WasStockRedealed { get; protected init; }
    public ScoreableAction? ScoreableActions { get; protected init; }

    /// <summary>0 opens an action; the steps that belong to it count up.</summary>
    public int Numerator { get; protected init; }

    public TContainer? DestinationContainer { get; protected init; }
    public List<TCard> CardsMoved { get; protected init; } = [];

    /// <summary>The record that opened the action is the last one to be undone.</summary>
    public bool IsEndOfSequence() => Numerator == 0;
}

/*
 * Holds one step of an action for undo and converts it to and from its saved form. UndoManager
 * uses the first constructor while the game is played and the second on loading, after UndoHistory
 * has dropped damaged steps. SavedText is written once and kept, so a record must not change after
 * its first read.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

public sealed class UndoRecord : AbstractUndoRecord<Card, BaseSolitaireObject>
{
    private string? savedText;

    public UndoRecord(BaseSolitaireObject originContainer, Card card, bool? wasPreviousCardFacingFront, bool wasStockRedealed,
        bool isNewSequence, ScoreableAction? scoreableActions, BaseSolitaireObject destinationContainer, List<Card> cardsMoved)
        : base(originContainer, card, wasPreviousCardFacingFront, wasStockRedealed, isNewSequence, scoreableActions,
            destinationContainer, cardsMoved)
    { }

    public UndoRecord(SavedUndo saved, BaseGameController game, IReadOnlyDictionary<int, Card> loadedCards)
    {
        // An unknown id throws KeyNotFoundException here, while unknown ids among the moved cards
        // are left out below.
        Card = loadedCards[saved.cardId];
        OriginContainer = game.GetCardContainerObject(saved.container, saved.containerId)
            ?? throw new InvalidDataException($"An undo step names a missing container: {saved.container} {saved.containerId}");
        // Unlike the origin, a destination may be null; ToSaveFormat then writes UNKNOWN and -1.
        DestinationContainer = game.GetCardContainerObject(saved.destContainer, saved.destContainerId);
        // Null means that no card lay below the moved one, or that the step is a flip. It is saved
        // as 'N', and any other character also reads as null.
        WasPreviousCardFacingFront = saved.wasPreviousCardFacingFront switch { 'T' => true, 'F' => false, _ => null };
        WasStockRedealed = saved._wasStockRedealed;
        Numerator = saved.numerator;
        ScoreBefore = saved.scoreBefore;
        CardsMoved = [.. saved.cardsMovedIds.Where(loadedCards.ContainsKey).Select(id => loadedCards[id])];
        ScoreableActions = saved.scoreableAction == SavedUndo.NoScoreableAction ? null : (ScoreableAction)saved.scoreableAction;
    }

    /// <summary>The score that an action found. Unlimited in the steps that follow within the action.</summary>
    public int ScoreBefore { get; init; } = int.MaxValue;

    /// <summary>As a save holds it. A step never changes, and long games are saved after every move.</summary>
    public string SavedText => savedText ??= RecordJson.Write(ToSaveFormat());

    /// <summary>
    /// Mirror of the loading constructor: a value added to one must be added to the other. The
    /// numerator has to survive unchanged, since UndoHistory takes 0 as the first step of an action
    /// and cuts there.
    /// </summary>
    private SavedUndo ToSaveFormat() => new()
    {
        cardId = Card.Id,
        container = OriginContainer.ContainerType,
        containerId = OriginContainer.Id,
        wasPreviousCardFacingFront = WasPreviousCardFacingFront switch { true => 'T', false => 'F', null => 'N' },
        _wasStockRedealed = WasStockRedealed,
        numerator = Numerator,
        destContainer = DestinationContainer?.ContainerType ?? ContainerType.UNKNOWN,
        destContainerId = DestinationContainer?.Id ?? -1,
        cardsMovedIds = [.. CardsMoved.Select(card => card.Id)],
        scoreableAction = (int?)ScoreableActions ?? SavedUndo.NoScoreableAction,
        scoreBefore = ScoreBefore,
    };
}

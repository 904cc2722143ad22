namespace Calyra.Solitaire;

/// <summary>
/// Reads a saved history backwards from the board that was saved with it. A damaged step would take wrong cards back, so
/// nothing from there on is kept.
/// </summary>
public sealed class UndoHistory(BaseGameController game)
{
    private readonly Dictionary<(ContainerType, int), List<int>> board =
        game.AllContainers().ToDictionary(container => (container.ContainerType, container.Id), container => container.Cards.ConvertAll(card => card.Id));

    /// <summary>Whole actions only, oldest step first.</summary>
    public IEnumerable<SavedUndo> SoundPartOf(List<SavedUndo> steps)
    {
        var start = steps.Count;
        for (var i = steps.Count - 1; i >= 0 && TakeBack(steps[i]); i--)
            if (i == 0 || steps[i].numerator == 0) start = i;
        return steps.Skip(start);
    }

    private bool TakeBack(SavedUndo step)
    {
        if (!board.TryGetValue((step.container, step.containerId), out var origin)) return false;
        if (step.scoreableAction == (int)ScoreableAction.FLIP) return origin.Count > 0 && origin[^1] == step.cardId;
        if (!board.TryGetValue((step.destContainer, step.destContainerId), out var destination)) return false;

        var place = destination.IndexOf(step.cardId);
        if (place < 0 || !destination.Skip(place).SequenceEqual(step.cardsMovedIds)) return false;
        destination.RemoveRange(place, destination.Count - place);
        origin.AddRange(step.cardsMovedIds);
        return true;
    }
}

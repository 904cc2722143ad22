namespace Calyra.Solitaire;

/// <summary>A suggested move of a card, with all cards on it, and what it would bring about.</summary>
/// <param name="origin">Where the card lies.</param>
/// <param name="dropZone">None when the hint is to deal from the stock.</param>
/// <param name="filters">In the order in which they were found; a tag can occur more than once.</param>
public sealed class HintData(Card card, BaseSolitaireObject origin, BaseSolitaireObject? dropZone, IReadOnlyList<HintFilter> filters)
{
    public Card Card { get; } = card;
    public BaseSolitaireObject Origin { get; } = origin;
    public BaseSolitaireObject? DropZone { get; } = dropZone;
    public IReadOnlyList<HintFilter> Filters { get; } = filters;

    public bool IsDeal => DropZone is null;

    public bool HasFilter(HintFilter filter) => Filters.Contains(filter);

    public bool HasAnyFilter(params ReadOnlySpan<HintFilter> wanted)
    {
        foreach (var filter in Filters)
            if (wanted.Contains(filter)) return true;
        return false;
    }

    public bool IsMoveOf(Card? card, BaseSolitaireObject? destination) => Card == card && DropZone == destination;
}

namespace Calyra.Solitaire;

/// <summary>A place where cards lie, bottom to top. The game and the solver fill it with cards of their own.</summary>
public abstract class AbstractBaseSolitaireObject<T>(int id = 0) where T : AbstractCard
{
    public int Id { get; set; } = id;
    public ContainerType ContainerType { get; set; }
    public List<T> Cards { get; set; } = [];

    public int CardsCount => Cards.Count;
    public T? TopCard => Cards.Count == 0 ? null : Cards[^1];
    public T? BottomCard => Cards.Count == 0 ? null : Cards[0];
    public bool IsEmpty => Cards.Count == 0;
    public bool NotEmpty => Cards.Count > 0;

    public virtual void UpdateCardsPosition()
    {
        for (var i = 0; i < Cards.Count; i++)
            Cards[i].SetPosition(i == Cards.Count - 1 ? CardPosition.TOP : CardPosition.BOTTOM);
    }

    /// <summary>Several cards in a row: only the last one needs to refresh the container.</summary>
    public virtual void AddCardToTop(T card, bool shouldRefreshContainer)
    {
        card.SetPlace(ContainerType, Id);
        Cards.Add(card);
        if (shouldRefreshContainer) UpdateCardsPosition();
    }

    /// <summary>The card keeps its old place until another container takes it: the score reads where it came from.</summary>
    public virtual T RemoveCardFromTop(bool shouldRefreshContainer)
    {
        var card = Cards[^1];
        Cards.RemoveAt(Cards.Count - 1);
        if (shouldRefreshContainer) UpdateCardsPosition();
        return card;
    }

    /// <summary>Takes out the card and all above it, bottom to top.</summary>
    public virtual List<T> RemoveCardsFromTop(T startingCard)
    {
        var amount = startingCard.IsTopCard ? 1 : Cards.Count - GetCardPositionInContainer(startingCard);
        var removed = new List<T>(amount);
        for (var left = amount - 1; left >= 0; left--) removed.Add(RemoveCardFromTop(left == 0));
        removed.Reverse();
        return removed;
    }

    public virtual int NumberOfRevealedCardsOrderedBySuit() => 0;

    public int GetCardPositionInContainer(T card)
    {
        for (var i = 0; i < Cards.Count; i++)
            if (ReferenceEquals(Cards[i], card)) return i;
        return -1;
    }

    public List<T> GetCardsUntilTop(T startingCard) =>
        startingCard.IsTopCard ? [Cards[^1]] : Cards[GetCardPositionInContainer(startingCard)..];

    /// <summary>Turns a face-down top card up in the model; the caller animates the view.</summary>
    public T? RevealTopCard()
    {
        if (TopCard is not { IsFacingFront: false } card) return null;
        card.Flip(true, false);
        return card;
    }
}

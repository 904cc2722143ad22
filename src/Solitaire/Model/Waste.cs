namespace Calyra.Solitaire;

public sealed class Waste : BaseSolitaireObject
{
    public Waste(int id) : base(id, ContainerType.WASTE) =>
        UIConnector = Singletons.Instance.UIManager.CreateUIWaste(this);

    public override IContainerView UIConnector { get; }

    public override void AddCardToTop(Card card, bool isLastCardToAdd)
    {
        card.Flip(true, true);
        base.AddCardToTop(card, isLastCardToAdd);
    }

    /// <summary>Top to bottom, so that putting them on the stock in this order turns the waste over.</summary>
    public override List<Card> RemoveCardsFromTop(Card startingCard)
    {
        var cards = base.RemoveCardsFromTop(startingCard);
        cards.Reverse();
        return cards;
    }
}

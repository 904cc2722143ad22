/*
 * Holds the cards still to be dealt, turning each one face down before the base class takes it in.
 */
namespace Calyra.Solitaire;

public sealed class Stock : BaseSolitaireObject
{
    public Stock(int id) : base(id, ContainerType.STOCK) =>
        UIConnector = Singletons.Instance.UIManager.CreateUIStock(this);

    public override IStockView UIConnector { get; }

    public override void AddCardToTop(Card card, bool isLastCardToAdd)
    {
        card.Flip(false, true);
        base.AddCardToTop(card, isLastCardToAdd);
    }
}

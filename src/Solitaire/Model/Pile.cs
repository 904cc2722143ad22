namespace Calyra.Solitaire;

public sealed class Pile : BaseSolitaireObject
{
    public Pile(int id) : base(id, ContainerType.PILE) =>
        UIConnector = Singletons.Instance.UIManager.CreateUIPile(this);

    public override IContainerView UIConnector { get; }

    /// <summary>Length of the face-up run of one suit at the top, descending by one rank a card.</summary>
    public override int NumberOfRevealedCardsOrderedBySuit()
    {
        if (!Cards[^1].IsFacingFront) return 0;
        var length = 1;
        while (length < Cards.Count && Continues(Cards[^(length + 1)], Cards[^length])) length++;
        return length;

        static bool Continues(Card below, Card above) =>
            below.IsFacingFront && below.Suit == above.Suit && below.Rank == above.Rank + 1;
    }
}

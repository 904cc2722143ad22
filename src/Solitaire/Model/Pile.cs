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
        while (length < Cards.Count && Cards[^(length + 1)].IsFacingFront && Cards[^length].ContinuesSuitOf(Cards[^(length + 1)])) length++;
        return length;
    }
}

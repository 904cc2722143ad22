namespace Calyra.Solitaire;

/// <summary>A container on the board of the running game.</summary>
public abstract class BaseSolitaireObject : AbstractBaseSolitaireObject<Card>
{
    protected BaseSolitaireObject(int id, ContainerType containerType) : base(id) => ContainerType = containerType;

    public abstract IContainerView UIConnector { get; }
}

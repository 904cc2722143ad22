/*
 * Creates its view after the base has set the id and container type.
 */
namespace Calyra.Solitaire;

public sealed class Foundation : BaseSolitaireObject
{
    public Foundation(int id) : base(id, ContainerType.FOUNDATION) =>
        UIConnector = Singletons.Instance.UIManager.CreateUIFoundation(this);

    public override IContainerView UIConnector { get; }
}

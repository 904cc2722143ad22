/*
 * Creates its view after the base has set the id and container type.
 */
namespace Calyra.Solitaire;

public sealed class Cell : BaseSolitaireObject
{
    public Cell(int id) : base(id, ContainerType.CELL) =>
        UIConnector = Singletons.Instance.UIManager.CreateUICell(this);

    public override IContainerView UIConnector { get; }
}

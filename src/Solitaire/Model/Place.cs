namespace Calyra.Solitaire;

/// <summary>Where a card lies. One record serves a card for its whole life and is rewritten as the card moves.</summary>
public sealed class Place(ContainerType container, int containerId, CardPosition position)
{
    public ContainerType Container { get; private set; } = container;
    public int ContainerId { get; private set; } = containerId;
    public CardPosition Position { get; set; } = position;

    public void SetPlace(ContainerType container, int containerId, CardPosition position)
    {
        SetPlace(container, containerId);
        Position = position;
    }

    public void SetPlace(ContainerType container, int containerId)
    {
        Container = container;
        ContainerId = containerId;
    }

    public Place Clone() => new(Container, ContainerId, Position);
}

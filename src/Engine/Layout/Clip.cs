namespace Calyra.Engine;

/// <summary>Hides what of its children lies outside its rectangle, also from the pointer.</summary>
public sealed class Clip : Component
{
    public float CornerRadius { get; set { field = value; World?.Invalidate(Node); } }
}

namespace Calyra.Solitaire;

/// <summary>A blurred copy of a shape, made smaller by <paramref name="Inset"/> on every side and moved down.</summary>
public readonly record struct Shadow(float Inset, float Down, float Blur, float Opacity, float DarkOpacity, float Right = 0)
{
    public float Reach => MathF.Max(0, MathF.Max(Down, Right) + 3 * Blur - Inset);
}

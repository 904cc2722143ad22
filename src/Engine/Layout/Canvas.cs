using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// A sheet in units of its own over the whole window. The reference area always fits: the longer direction of the
/// window gets more units. The reference turns with the window's shape. Sheets may lie in one another, each with its own unit;
/// what is between them fills the window.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>The area that must fit, as it is in an upright window.</summary>
    private static readonly Vector2 Reference = new(1074, 1905);

    /// <summary>For sheets that don't grow with the window: makes their unit of the one with which the reference fits. Both are in pixels.</summary>
    public Func<World, float, float>? Unit { get; set; }

    public float PixelsPerUnit { get; private set; } = 1;

    protected internal override void OnCreated() => Fit();

    public void Fit()
    {
        if (World is not { } world) return;
        var window = world.ScreenSize;
        var wanted = window.X > window.Y ? new Vector2(Reference.Y, Reference.X) : Reference;
        var fit = Math.Max(1e-4f, Math.Min(window.X / wanted.X, window.Y / wanted.Y));
        PixelsPerUnit = Unit?.Invoke(world, fit) ?? fit;
        Node.Anchor = new Vector2(0.5f, 0.5f);
        Node.AnchoredPosition = Vector2.Zero;
        Node.Scale = new Vector2(PixelsPerUnit / (Node.Parent?.GetInParents<Canvas>()?.PixelsPerUnit ?? 1));
        Node.SizeDelta = window / PixelsPerUnit;
    }
}

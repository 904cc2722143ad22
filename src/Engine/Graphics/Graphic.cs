using SkiaSharp;

namespace Calyra.Engine;

/// <summary>Something to see at the place of its node.</summary>
public abstract class Graphic : Component, ITouchable
{
    private SKColorF color = new(1, 1, 1, 1);
    private bool shown = true;

    /// <summary>Tints what is drawn; its alpha fades it.</summary>
    public SKColorF Color { get => color; set => Change(ref color, value); }

    public float Alpha { get => color.Alpha; set => Color = color.WithAlpha(value); }

    /// <summary>Off: nothing is drawn, but the pointer still finds it.</summary>
    public bool Shown { get => shown; set => Change(ref shown, value); }

    /// <summary>Off: the pointer falls through to what lies behind.</summary>
    public bool Touchable { get; set; } = true;

    bool ITouchable.TakesPointer => Touchable;

    /// <summary>Draws with the node's space as <see cref="SceneDrawer.ToPixels"/>; the canvas has any matrix until this sets one.</summary>
    protected internal abstract void Draw(SceneDrawer drawer);

    /// <summary>Hides all that lies behind its node's rectangle.</summary>
    protected internal virtual bool IsOpaque => false;

    /// <summary>How far beyond the node's rectangle it may draw.</summary>
    protected internal virtual float Reach => 0;

    protected bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        World?.Invalidate(Node);
        return true;
    }
}

using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Keeps the graphic of its node in a colour that follows the mode.</summary>
public sealed class Tint : Component, IFollowsColorMode
{
    public Tone Tone
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    private void Apply()
    {
        if (Node?.Get<Graphic>() is { } graphic) graphic.Color = (SKColorF)Tone.Now;
    }

    protected override void OnEnabled() => Apply();

    void IFollowsColorMode.ColorModeChanged() => Apply();
}

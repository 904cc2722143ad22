/*
 * Paints a round halo whose radius is half the width: it is clear out to 0.4 of that radius,
 * strongest at 0.7 and clear again at the edge, so what lies under its middle stays visible.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Light around the mascot, none on his face.</summary>
public sealed class KivGlow : Picture
{
    public static readonly KivGlow Shared = new();

    public override SKSize Size => new(200, 200);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var middle = new SKPoint(size.Width / 2, size.Height / 2);
        var light = SKColor.Parse("#FFE9B0");
        using var halo = SKShader.CreateRadialGradient(middle, middle.X,
            [light.WithAlpha(0), light.Faded(0.25f), light.Faded(0.95f), light.Faded(0.4f), light.WithAlpha(0)], [0.4f, 0.56f, 0.7f, 0.8f, 1], SKShaderTileMode.Clamp);
        canvas.FillRect(SKRect.Create(size), halo);
    }
}

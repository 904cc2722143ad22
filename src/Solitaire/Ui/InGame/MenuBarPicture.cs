/*
 * Paints a glass plate with only its upper corners rounded and a thin light line along its top
 * edge.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The bar along the table's lower edge, its upper line fading out at both ends.</summary>
public sealed class MenuBarPicture : Picture
{
    public override SKSize Size => new(1074, 180);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        const float radius = 48;
        using var outline = new SKRoundRect();
        var corner = new SKPoint(radius, radius);
        // The radii run clockwise from the top left, so the two lower corners stay square.
        outline.SetRectRadii(SKRect.Create(size.Width, size.Height), [corner, corner, new(), new()]);
        using var glass = new SKPaint { IsAntialias = true, Color = Look.GlassBar };
        canvas.DrawRoundRect(outline, glass);

        var light = SKColors.White.Faded(0.20f);
        // The line spans only the straight part of the edge. At a width of 1074 it runs from 48 to
        // 1026 and has its full light between about 244 and 830.
        using var line = SKShader.CreateLinearGradient(new(radius, 0), new(size.Width - radius, 0),
            [light.WithAlpha(0), light, light, light.WithAlpha(0)], [0, 0.2f, 0.8f, 1], SKShaderTileMode.Clamp);
        canvas.FillRect(new SKRect(radius, 0, size.Width - radius, 2), line);
    }
}

/*
 * Paints from back to front, first a blurred glow, then the dark ground that covers its inner
 * half, and last a sharp ring along the edge.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A ground for the copy of a button, as dark as the real one's, with a shining ring.</summary>
public sealed class Spotlight(float radius) : Picture
{
    private const float RingWidth = 8, GlowWidth = 16, GlowBlur = 14;

    private static readonly SKColor Ground = SKColor.Parse("#0B2C35");

    public override SKSize Size => new(100, 100);

    /// <summary>
    /// Room for what is painted outside the area: 16 + 3 * 14 = 58 units, as a blur has all but
    /// faded after three times its sigma.
    /// </summary>
    public override float Overhang(SKSize size) => GlowWidth + 3 * GlowBlur;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var area = SKRect.Create(size);
        // At most half the shorter side: at 80 by 80, a radius of 44 becomes 40.
        var round = MathF.Min(radius, MathF.Min(size.Width, size.Height) / 2);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, GlowBlur))
        using (var glow = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = GlowWidth, Color = Look.HintCard.Faded(0.75f), MaskFilter = blur })
            canvas.DrawRoundRect(area, round, round, glow);
        canvas.FillRect(area, Ground, round);
        // A stroke lies half on either side of its path. Moving the path and its radius in by 4
        // keeps the ring of 8 inside the area.
        area.Inflate(-RingWidth / 2, -RingWidth / 2);
        canvas.StrokeRect(area, Look.HintCard, RingWidth, round - RingWidth / 2);
    }
}

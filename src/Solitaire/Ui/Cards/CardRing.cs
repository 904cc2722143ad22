using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A line around a card, which shines outwards.</summary>
public sealed class CardRing(SKColor color, float groundOpacity) : Picture
{
    private const float Width = 11, GlowWidth = 26, GlowBlur = 15;

    /// <summary>Where a dragged card may go.</summary>
    public static readonly CardRing Target = new(Look.HintTarget, 0.16f);

    /// <summary>Around cards that won or show a hint.</summary>
    public static readonly CardRing Glow = new(Look.HintCard, 0);

    public override SKSize Size => new(CardBody.Width, CardBody.Height);

    public override float Overhang(SKSize size) => (GlowWidth + 2 * GlowBlur) * size.Width / CardBody.Width;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var count = canvas.Save();
        canvas.Scale(size.Width / CardBody.Width, size.Height / CardBody.Height);
        var withGlow = canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(CardBody.Area, CardBody.Radius), SKClipOperation.Difference, antialias: true);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, GlowBlur))
        using (var paint = new SKPaint { IsAntialias = true, Color = color.Faded(0.6f), IsStroke = true, StrokeWidth = GlowWidth, MaskFilter = blur })
            canvas.DrawRoundRect(CardBody.Area, CardBody.Radius, CardBody.Radius, paint);
        canvas.RestoreToCount(withGlow);
        if (groundOpacity > 0) canvas.FillRect(CardBody.Area, color.Faded(groundOpacity), CardBody.Radius);
        canvas.StrokeRect(CardBody.Area, color, Width, CardBody.Radius);
        canvas.RestoreToCount(count);
    }
}

using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A line around a card or a run of cards, which shines outwards.</summary>
public sealed class CardRing(SKColor color, float groundOpacity) : Picture
{
    private const float Width = 11, GlowWidth = 26, GlowBlur = 15;

    /// <summary>Where a dragged card may go.</summary>
    public static readonly CardRing Target = new(Look.HintTarget, 0.16f);

    /// <summary>Around cards that won or show a hint.</summary>
    public static readonly CardRing Glow = new(Look.HintCard, 0);

    /// <summary>Around the place that cards go to on a picture.</summary>
    public static readonly CardRing TargetGlow = new(Look.HintTarget, 0);

    public override SKSize Size => new(CardBody.Width, CardBody.Height);

    /// <summary>Longer than a card it is only stretched.</summary>
    public override SKSize Core(SKSize size) => new(size.Width, Math.Min(size.Height, size.Width * CardBody.Aspect));

    public override float Overhang(SKSize size) => (GlowWidth + 2 * GlowBlur) * size.Width / CardBody.Width;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var count = canvas.Save();
        var scale = size.Width / CardBody.Width;
        canvas.Scale(scale);
        var area = SKRect.Create(CardBody.Width, size.Height / scale);
        var withGlow = canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(area, CardBody.Radius), SKClipOperation.Difference, antialias: true);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, GlowBlur))
        using (var paint = new SKPaint { IsAntialias = true, Color = color.Faded(0.6f), IsStroke = true, StrokeWidth = GlowWidth, MaskFilter = blur })
            canvas.DrawRoundRect(area, CardBody.Radius, CardBody.Radius, paint);
        canvas.RestoreToCount(withGlow);
        if (groundOpacity > 0) canvas.FillRect(area, color.Faded(groundOpacity), CardBody.Radius);
        canvas.StrokeRect(area, color, Width, CardBody.Radius);
        canvas.RestoreToCount(count);
    }
}

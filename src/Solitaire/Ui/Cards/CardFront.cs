using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>What a small card shows: where the other cards of a game can't be read either, one large sign is better.</summary>
public enum CardDetail { BySize, LargeSign, Whole }

/// <summary>The face of one card in one set, with its shadow.</summary>
public sealed class CardFront(CardFrontStyle style, Suit suit, Rank rank, CardDetail detail = CardDetail.BySize) : Picture
{
    // Below these widths in pixels details turn to noise.
    private const float FineFrom = 110, WholeFrom = 70;

    public override SKSize Size => new(CardBody.Width, CardBody.Height);
    public override bool IsQuick => false;

    public override float Overhang(SKSize size) => CardBody.ShadowReach * size.Width / CardBody.Width;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var count = canvas.Save();
        canvas.Scale(size.Width / CardBody.Width, size.Height / CardBody.Height);
        var pixels = canvas.PixelsPerUnit() * CardBody.Width;

        CardBody.DrawShadow(canvas);
        CardBody.DrawPaper(canvas, style.PaperTop, style.PaperBottom);
        if (detail == CardDetail.LargeSign || (detail == CardDetail.BySize && pixels < WholeFrom)) CardIndexDrawing.DrawThumbnail(canvas, style, suit, rank);
        else
        {
            CardFrames.Draw(canvas, style, suit, isFine: pixels >= FineFrom);
            if (style.IsGlowing) DrawGlow(canvas);
            DrawMiddle(canvas, isFine: pixels >= FineFrom);
            CardIndexDrawing.Draw(canvas, style, suit, rank);
        }
        CardBody.DrawEdge(canvas, style.Edge);
        canvas.RestoreToCount(count);
    }

    private void DrawMiddle(SKCanvas canvas, bool isFine)
    {
        var plan = CardPlan.For(style);
        if (rank is > Rank.ACE and < Rank.JACK)
        {
            CardPips.Draw(canvas, style, suit, rank, plan);
            return;
        }
        canvas.Save();
        canvas.Translate(plan.Middle.X, plan.Middle.Y);
        canvas.Scale(rank == Rank.ACE ? plan.AceScale : plan.CourtScale);
        // The traditional index stands where a figure holds up its sign.
        if (style.Index == CardIndex.Classic && rank != Rank.ACE) canvas.Scale(-1, 1);
        if (rank == Rank.ACE) AceDrawing.Draw(canvas, style, suit, isFine);
        else CourtFigure.Draw(canvas, style, suit, rank, isFine);
        canvas.Restore();
    }

    /// <summary>Blurred at half the size: nobody sees it, and it costs a quarter.</summary>
    private void DrawGlow(SKCanvas canvas)
    {
        var scale = canvas.PixelsPerUnit() / 2;
        using var half = SKSurface.Create(new SKImageInfo((int)(CardBody.Width * scale) + 1, (int)(CardBody.Height * scale) + 1));
        half.Canvas.Scale(scale);
        using (var blur = SKImageFilter.CreateBlur(6, 6))
        using (var glow = new SKPaint { ImageFilter = blur })
            half.Canvas.SaveLayer(glow);
        CardIndexDrawing.Draw(half.Canvas, style, suit, rank);
        if (rank is > Rank.ACE and < Rank.JACK) CardPips.Draw(half.Canvas, style, suit, rank, CardPlan.For(style));
        half.Canvas.Restore();

        using var image = half.Snapshot();
        using var faint = new SKPaint { Color = SKColors.White.Faded(0.48f) };
        canvas.DrawImage(image, SKRect.Create(image.Width / scale, image.Height / scale), new SKSamplingOptions(SKFilterMode.Linear), faint);
    }
}

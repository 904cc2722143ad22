/*
 * Paints the large sign in the middle of an ace, in units around 0, 0. Draw works from back to
 * front: the ornament, the pip and then, for some styles only, an engraved line and a star, so
 * each layer relies on the one before it being there already. Placed wraps the shifted or scaled
 * layers and restores the canvas after each.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The ace's large pip on its ornament, around 0, 0.</summary>
internal static class AceDrawing
{
    // The engraved line and the star sit in the body of each sign, not in the middle of its box: spade, heart, diamond, club.
    private static readonly float[] LineShift = [3, -3, 0, 1];
    /// <summary>
    /// Read by suit.DesignOrder(), as LineShift is, so both need one entry per suit in that order.
    /// Positive values move down: the heart's star rises by 8.
    /// </summary>
    private static readonly float[] StarShift = [4, -8, 0, -2];

    public static void Draw(SKCanvas canvas, CardFrontStyle style, Suit suit, bool isFine)
    {
        DrawOrnament(canvas, style, suit);
        DrawPip(canvas, style, suit);
        // The comparison goes by the enum's numeric order, so moving members of PipStyle changes
        // which styles get the line and star.
        if (style.SuitCut != "calyra" || style.Pips > PipStyle.Half || style.Ace == AceOrnament.Plain) return;

        var signs = Drawings.Sheet("cards/suits");
        if (isFine)
        {
            var line = signs[$"ace-line-{suit.DrawingName()}"].Path!;
            Placed(canvas, LineShift[suit.DesignOrder()], 0.96f, () => canvas.Stroke(line, style.Pale(style.SuitColor(suit), 0.62f), 2.6f));
        }
        Placed(canvas, StarShift[suit.DesignOrder()], 1, () => canvas.Fill(signs["star"].Path!, style.Trim));
    }

    /// <summary>
    /// With no ornament to fit into, a plain ace's sign is larger. On an ornament a Flat pip is
    /// drawn as Half.
    /// </summary>
    public static void DrawPip(SKCanvas canvas, CardFrontStyle style, Suit suit) => Placed(canvas, 0,
        style.Ace == AceOrnament.Plain ? 1.38f : 1.20f,
        () => CardPips.DrawPip(canvas, style, suit, style.Pips == PipStyle.Flat && style.Ace != AceOrnament.Plain ? PipStyle.Half : style.Pips));

    /// <summary>
    /// Plain matches no case, so nothing is drawn behind its sign.
    /// </summary>
    private static void DrawOrnament(SKCanvas canvas, CardFrontStyle style, Suit suit)
    {
        var cloth = style.Cloth(suit);
        var pale = style.Pale(cloth, style.IsOnDarkPaper ? 0.74f : 0.90f);
        var paler = style.Pale(cloth, style.IsOnDarkPaper ? 0.52f : 0.78f);
        using var disc = CardDiscs.Outline(style.Disc);
        switch (style.Ace)
        {
            case AceOrnament.Medallion:
                canvas.Fill(disc, pale);
                using (var petals = CardDiscs.Petals(16, 42, 81, 7.4f)) canvas.Fill(petals, paler);
                StrokeRing(canvas, style, 85, style.Trim, 3);
                break;
            case AceOrnament.Rays:
                canvas.Save();
                canvas.ClipPath(disc, antialias: true);
                canvas.Fill(disc, pale);
                using (var rays = CardDiscs.Rays(20, 110)) canvas.Fill(rays, paler);
                // Lifts the clip before the ring is stroked, or the disc's edge could cut into it.
                canvas.Restore();
                StrokeRing(canvas, style, 85, style.Trim, 3);
                break;
            case AceOrnament.Ring:
                StrokeRing(canvas, style, 90, style.SuitColor(suit), 3.5f);
                StrokeRing(canvas, style, 83, style.Pale(style.SuitColor(suit), 0.78f), 2);
                break;
            case AceOrnament.Blocks:
                DrawBlocks(canvas, style, suit);
                break;
        }
    }

    private static void StrokeRing(SKCanvas canvas, CardFrontStyle style, float radius, SKColor color, float width)
    {
        using var ring = CardDiscs.Outline(style.Disc, radius);
        canvas.Stroke(ring, color, canvas.Visible(width));
    }

    /// <summary>Two squares and two quarter discs.</summary>
    private static void DrawBlocks(SKCanvas canvas, CardFrontStyle style, Suit suit)
    {
        const float side = 88;
        canvas.FillRect(new SKRect(-side, -side, 0, 0), style.Pale(style.Trim, 0.25f));
        canvas.FillRect(new SKRect(0, 0, side, side), style.Pale(style.Cloth(suit), 0.78f));
        // Skia counts angles clockwise from three o'clock, so 270 fills the upper right quarter
        // and 90 the lower left, the two that the squares leave free.
        FillQuarter(canvas, 270, style.Pale(style.Cloth(suit), 0.62f));
        FillQuarter(canvas, 90, style.Pale(style.SuitColor(suit), 0.80f));

        static void FillQuarter(SKCanvas canvas, float angle, SKColor color)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = color };
            canvas.DrawArc(new SKRect(-side, -side, side, side), angle, 90, useCenter: true, paint);
        }
    }

    /// <summary>
    /// The shift comes before the scale and so stays in card units: 3 at a scale of 0.96 moves by
    /// 3, not 2.88.
    /// </summary>
    private static void Placed(SKCanvas canvas, float down, float scale, Action draw)
    {
        var count = canvas.Save();
        canvas.Translate(0, down);
        canvas.Scale(scale);
        draw();
        canvas.RestoreToCount(count);
    }
}

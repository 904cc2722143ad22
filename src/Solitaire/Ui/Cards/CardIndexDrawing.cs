/*
 * Draws ranks and suit signs in the corners of a card, or at large size on a thumbnail, in the
 * card's own units. Draw picks the layout from the style's Index and passes positions to DrawRank,
 * which snaps letters to pixels, and to DrawSuit or DrawSign, which place signs around their
 * middle. Paths come from shared drawing sheets, and the helpers restore the canvas, so calls
 * don't affect one another.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Ranks and suits at the corners. All flat sides of the letters lie on whole pixels.</summary>
internal static class CardIndexDrawing
{
    /// <summary>
    /// Indexed by the rank's numeric value, so the ace must be 0 and the king 12.
    /// </summary>
    private static readonly string[] Labels = ["A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];

    public static void Draw(SKCanvas canvas, CardFrontStyle style, Suit suit, Rank rank)
    {
        var color = style.SuitColor(suit);
        // A Bar frame fills the top with the suit's colour, where signs of that colour would
        // vanish, so the top pair takes the paper's.
        var topColor = style.Frame == CardFrame.Bar ? style.PaperTop : color;
        switch (style.Index)
        {
            case CardIndex.Classic:
                DrawClassicPair(canvas, style, suit, rank, color);
                canvas.RotateDegrees(180, CardBody.Width / 2, CardBody.Height / 2);
                DrawClassicPair(canvas, style, suit, rank, color);
                // A second half turn completes the circle and puts the canvas back without a Save.
                canvas.RotateDegrees(180, CardBody.Width / 2, CardBody.Height / 2);
                break;
            case CardIndex.Grand:
                DrawRank(canvas, style, rank, 14, 100, 86, topColor);
                DrawSuit(canvas, style, suit, 237, 57, 76, topColor, isRight: true);
                DrawRank(canvas, style, rank, 236, 341, 42, color, isRight: true);
                // The middle lies half of 38 above the baseline 341, so the sign stands level with
                // the rank.
                DrawSuit(canvas, style, suit, 14, 341 - 19, 38, color);
                break;
            default:
                // Moves the index inwards, clear of the notched Deco line.
                var inset = style.Frame == CardFrame.Deco ? 6 : 0;
                var down = style.Frame == CardFrame.Deco ? 4 : 0;
                DrawRank(canvas, style, rank, 15 + inset, 73 + down, 56, topColor);
                DrawSuit(canvas, style, suit, 235 - inset, 45 + down, 52, topColor, isRight: true);
                DrawRank(canvas, style, rank, 235 - inset, 339 - down, 37, color, isRight: true);
                DrawSuit(canvas, style, suit, 15 + inset, 339 - down - 17, 34, color);
                break;
        }
    }

    /// <summary>One rank, one suit and one pip fill the whole of a card too small for more.</summary>
    public static void DrawThumbnail(SKCanvas canvas, CardFrontStyle style, Suit suit, Rank rank)
    {
        // No paper colour for Bar sets here: CardFront draws no frame behind a thumbnail.
        var color = style.SuitColor(suit);
        DrawRank(canvas, style, rank, 15, 102, 84, color);
        DrawSuit(canvas, style, suit, 235, 60, 76, color, isRight: true);
        DrawSign(canvas, CardPips.Sign(style.SuitCut, suit), 125, 228, 150, color);
    }

    private static void DrawClassicPair(SKCanvas canvas, CardFrontStyle style, Suit suit, Rank rank, SKColor color)
    {
        var path = RankPath(style, rank);
        var squeeze = rank == Rank.TEN ? 0.86f : 1;
        // Centres the rank on x = 34, above its sign. At height 46 the scale is 0.46, so a ten
        // whose path reaches 100 starts at 34 - 100 * 0.86 * 0.46 / 2 = 14.22.
        DrawRank(canvas, style, rank, 34 - path.TightBounds.Right * squeeze * 0.46f / 2, 62, 46, color, squeeze: squeeze);
        DrawSign(canvas, CardPips.Sign(style.SuitCut, suit), 34, 87, 34, color);
    }

    public static SKPath RankPath(CardFrontStyle style, Rank rank) => Drawings.Sheet("cards/ranks")[$"{style.Font}-{Labels[(int)rank]}"].Path!;

    private static void DrawRank(SKCanvas canvas, CardFrontStyle style, Rank rank, float x, float baseLine, float height, SKColor color,
        bool isRight = false, float squeeze = 1)
    {
        var path = RankPath(style, rank);
        var scale = canvas.WholePixels(height) / 100;
        var width = path.TightBounds.Right * scale * squeeze;
        // For right alignment the right end is snapped and the width taken off, so that end meets
        // the pixel grid rather than the left one.
        var left = isRight ? canvas.SnapX(x) - width : canvas.SnapX(x);
        var count = canvas.Save();
        canvas.Translate(left, canvas.SnapY(baseLine));
        canvas.Scale(scale * squeeze, scale);
        canvas.Fill(path, color);
        // Hairlines would fade away at card size.
        if (style.IsHairFine) canvas.Stroke(path, color, 3);
        canvas.RestoreToCount(count);
    }

    private static void DrawSuit(SKCanvas canvas, CardFrontStyle style, Suit suit, float edge, float middle, float height, SKColor color, bool isRight = false)
    {
        var sign = CardPips.Sign(style.SuitCut, suit);
        // Signs are centred on 0, so Right is half the width; this turns the outer edge into a
        // middle.
        var reach = sign.TightBounds.Right * height / 100;
        DrawSign(canvas, sign, isRight ? edge - reach : edge + reach, middle, height, color);
    }

    private static void DrawSign(SKCanvas canvas, SKPath sign, float x, float y, float height, SKColor color)
    {
        var count = canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(height / 100);
        canvas.Fill(sign, color);
        canvas.RestoreToCount(count);
    }
}

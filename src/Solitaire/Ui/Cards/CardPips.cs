/*
 * Supplies the suit signs and lays out and paints the pips in the middle of number cards. Draw
 * chooses one large sign, the traditional columns or a compact cluster from the style's Centre,
 * and sends each place to the private DrawPip, which sets position, size and turn. The public
 * DrawPip then paints the sign in the style's look, in a space where it is 100 high around 0, 0.
 * Ranks without an entry in the tables, such as the ace and the court cards, must not reach Draw;
 * CardFront filters them out.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

internal static class CardPips
{
    /// <summary>Suit signs are drawn in a box 100 high around 0, 0.</summary>
    public static SKPath Sign(string cut, Suit suit) => Drawings.Sheet("cards/suits")[$"{cut}-{suit.DrawingName()}"].Path!;

    /// <summary>
    /// Height is that of one pip; Places are pip centres in card units, laid out around
    /// ClusterMiddle.
    /// </summary>
    private readonly record struct Cluster(float Height, params SKPoint[] Places);

    /// <summary>
    /// The point the cluster places are measured from. Moving it without moving the places would
    /// shift scaled clusters off centre.
    /// </summary>
    private static readonly SKPoint ClusterMiddle = new(125, 190);

    /// <summary>
    /// Pips get smaller as their number grows, from 56 for two to 41 for ten, so that neighbours
    /// stay apart.
    /// </summary>
    private static readonly Dictionary<Rank, Cluster> Clusters = new()
    {
        [Rank.TWO]   = new(56, new(125, 145), new(125, 235)),
        [Rank.THREE] = new(54, new(125, 147), new(79, 233), new(171, 233)),
        [Rank.FOUR]  = new(54, new(79, 144), new(171, 144), new(79, 236), new(171, 236)),
        [Rank.FIVE]  = new(45, new(77, 139), new(173, 139), new(125, 190), new(77, 241), new(173, 241)),
        [Rank.SIX]   = new(48, new(65, 159), new(125, 159), new(185, 159), new(65, 221), new(125, 221), new(185, 221)),
        [Rank.SEVEN] = new(44, new(96.5f, 138), new(153.5f, 138), new(68, 190), new(125, 190), new(182, 190), new(96.5f, 242), new(153.5f, 242)),
        [Rank.EIGHT] = new(44, new(68, 138), new(125, 138), new(182, 138), new(96.5f, 190), new(153.5f, 190), new(68, 242), new(125, 242), new(182, 242)),
        [Rank.NINE]  = new(44, new(68, 138), new(125, 138), new(182, 138), new(68, 190), new(125, 190), new(182, 190), new(68, 242), new(125, 242), new(182, 242)),
        [Rank.TEN]   = new(41, new(74, 138), new(125, 138), new(176, 138), new(48.5f, 190), new(99.5f, 190), new(150.5f, 190), new(201.5f, 190), new(74, 242), new(125, 242), new(176, 242)),
    };

    // The traditional columns: rows as distances from the middle, first in both outer columns, then in the middle one
    private static readonly Dictionary<Rank, (float[] Sides, float[] Middle)> Columns = new()
    {
        [Rank.TWO]   = ([], [-111, 111]),
        [Rank.THREE] = ([], [-111, 0, 111]),
        [Rank.FOUR]  = ([-111, 111], []),
        [Rank.FIVE]  = ([-111, 111], [0]),
        [Rank.SIX]   = ([-111, 0, 111], []),
        [Rank.SEVEN] = ([-111, 0, 111], [-55.5f]),
        [Rank.EIGHT] = ([-111, 0, 111], [-55.5f, 55.5f]),
        [Rank.NINE]  = ([-111, -37, 37, 111], [0]),
        [Rank.TEN]   = ([-111, -37, 37, 111], [-74, 74]),
    };

    public static void Draw(SKCanvas canvas, CardFrontStyle style, Suit suit, Rank rank, CardPlan plan)
    {
        switch (style.Centre)
        {
            case CardCentre.Single:
                // Shows the suit once whatever the rank, so the number is read from the index
                // alone.
                DrawPip(canvas, style, suit, plan.Middle.X, plan.Middle.Y + 6, plan.PipScale < 1 ? 104 : 112);
                break;
            case CardCentre.Classic:
                // A row in sides gives two pips and one in middle gives one: seven has 3 * 2 + 1,
                // ten has 4 * 2 + 2. Rows below the middle are turned upside down, while a row at
                // exactly 0 stays upright.
                var (sides, middle) = Columns[rank];
                foreach (var row in sides)
                {
                    DrawPip(canvas, style, suit, 83, plan.Middle.Y + row, 40, row > 0);
                    DrawPip(canvas, style, suit, 167, plan.Middle.Y + row, 40, row > 0);
                }
                foreach (var row in middle) DrawPip(canvas, style, suit, 125, plan.Middle.Y + row, 40, row > 0);
                break;
            default:
                var cluster = Clusters[rank];
                // Clubs are drawn slightly smaller: a two at PipScale 1 is 56 high, but 53.2 for
                // clubs.
                var height = cluster.Height * plan.PipScale * (suit == Suit.CLUB ? 0.95f : 1);
                // At full scale the cluster keeps its own middle; a reduced one moves to the
                // plan's. With PipScale 0.8, the place at y = 145 lies 45 above ClusterMiddle and
                // so lands 36 above plan.Middle.
                var to = plan.PipScale < 1 ? plan.Middle : ClusterMiddle;
                foreach (var place in cluster.Places)
                    DrawPip(canvas, style, suit, to.X + (place.X - ClusterMiddle.X) * plan.PipScale, to.Y + (place.Y - ClusterMiddle.Y) * plan.PipScale, height);
                break;
        }
    }

    private static void DrawPip(SKCanvas canvas, CardFrontStyle style, Suit suit, float x, float y, float height, bool isTurned = false)
    {
        var count = canvas.Save();
        canvas.Translate(x, y);
        // A negative scale on both axes is a half turn, not a mirror image: height 40 gives 0.4
        // upright and -0.4 turned.
        canvas.Scale(height / 100 * (isTurned ? -1 : 1));
        DrawPip(canvas, style, suit, style.Pips);
        canvas.RestoreToCount(count);
    }

    /// <summary>One pip of the set, 100 high around 0, 0.</summary>
    public static void DrawPip(SKCanvas canvas, CardFrontStyle style, Suit suit, PipStyle look)
    {
        var sign = Sign(style.SuitCut, suit);
        var color = style.SuitColor(suit);
        switch (look)
        {
            case PipStyle.Half:
                canvas.Fill(sign, color.Lighter(0.08f));
                // Repaints only the right half; the rectangle goes past the sign's 50 units so
                // that it cuts nothing but the middle line.
                FillPart(canvas, sign, color.Darker(0.20f), new SKRect(0, -60, 60, 60));
                break;
            case PipStyle.Facet:
                canvas.Fill(sign, color);
                // Three quarters are repainted over the base colour; the lower left one keeps it.
                FillPart(canvas, sign, color.Lighter(0.38f), new SKRect(-60, -60, 0, 0));
                FillPart(canvas, sign, color.Lighter(0.16f), new SKRect(0, -60, 60, 0));
                FillPart(canvas, sign, color.Darker(0.22f), new SKRect(0, 0, 60, 60));
                break;
            case PipStyle.Inline:
                canvas.Fill(sign, color);
                StrokeCopy(canvas, sign, style.PaperTop, 0.70f, 3.5f);
                break;
            case PipStyle.Line:
                // The outline is drawn on a copy at 0.90 because a stroke spreads to both sides:
                // 90 plus 6.3 stays within the sign's 100.
                StrokeCopy(canvas, sign, color, 0.90f, 6.3f);
                break;
            case PipStyle.Cut:
                // Must come before the fill, which covers the part of the shadow under the sign.
                DrawDropShadow(canvas, sign);
                canvas.Fill(sign, color);
                // This scale stays on the canvas after the method returns, so callers need their
                // own Save and restore, as the private DrawPip has.
                canvas.Scale(0.66f);
                canvas.Fill(sign, color.Lighter(0.22f));
                break;
            default:
                canvas.Fill(sign, color);
                break;
        }
    }

    private static void FillPart(SKCanvas canvas, SKPath sign, SKColor color, SKRect part)
    {
        // A clip can only be narrowed, so it has to be undone before the next part is painted.
        var count = canvas.Save();
        canvas.ClipRect(part, SKClipOperation.Intersect, antialias: true);
        canvas.Fill(sign, color);
        canvas.RestoreToCount(count);
    }

    private static void StrokeCopy(SKCanvas canvas, SKPath sign, SKColor color, float size, float width)
    {
        var count = canvas.Save();
        canvas.Scale(size);
        // Dividing by size cancels the canvas scale: 3.5 / 0.70 = 5 units, drawn at 0.70, is 3.5
        // again.
        canvas.Stroke(sign, color, canvas.Visible(width / size), SKStrokeJoin.Round);
        canvas.RestoreToCount(count);
    }

    private static void DrawDropShadow(SKCanvas canvas, SKPath sign)
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        using var shadow = new SKPaint { IsAntialias = true, Color = SKColors.Black.Faded(0.32f), MaskFilter = soft };
        canvas.Translate(0, 7);
        canvas.DrawPath(sign, shadow);
        // Moves back by hand, so that the sign painted next is not shifted along with its shadow.
        canvas.Translate(0, -7);
    }
}

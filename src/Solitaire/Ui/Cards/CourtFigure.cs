/*
 * Draws a king, queen or jack from a vector sheet chosen by rank, in the colours of CourtColors
 * and with only the ornaments of its own suit. Draw paints the half figure twice, the second time
 * upside down, and then covers the joint with the sash and the brooch. The body takes a way of its
 * own through DrawBody, which cuts it to the style's disc. Saves and restores are paired, so the
 * caller's canvas state is the same afterwards.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A king, queen or jack around 0, 0: the same half twice, a sash over the seam.</summary>
internal static class CourtFigure
{
    /// <summary>
    /// Indexed by DesignOrder, so the order must match the rows in CourtColors.
    /// </summary>
    private static readonly string[] OnlySuits = ["only-spade", "only-heart", "only-diamond", "only-club"];

    public static void Draw(SKCanvas canvas, CardFrontStyle style, Suit suit, Rank rank, bool isFine)
    {
        var figure = Drawings.Sheet(rank switch { Rank.KING => "cards/court-king", Rank.QUEEN => "cards/court-queen", _ => "cards/court-jack" });
        var own = OnlySuits[suit.DesignOrder()];
        // For a heart this hides only-spade, only-diamond and only-club; a figure that isn't fine
        // loses its "fine" parts too.
        var hidden = OnlySuits.Where(only => only != own).ToHashSet();
        if (!isFine) hidden.Add("fine");
        var dye = new SvgDye
        {
            Colors = CourtColors.For(style, suit),
            Hidden = hidden,
            Shown = new HashSet<string> { own },
            Outline = style.Dress == CourtDress.Engrave ? style.FrameColor : null,
            OutlineWidth = canvas.Visible(1.3f),
        };
        using var disc = CardDiscs.Outline(style.Disc);
        using var seam = figure["clip-half"].Outline();

        for (var half = 0; half < 2; half++)
        {
            var count = canvas.Save();
            canvas.RotateDegrees(180 * half);
            // Set after the turn, so that the clip turns with the drawing and each half keeps to
            // its own side of the seam. The restore at the end of the round removes both before
            // the next.
            canvas.ClipPath(seam, antialias: true);
            foreach (var part in figure["half"].Children)
            {
                if (part.Id == "body") DrawBody(canvas, part, style, disc, dye);
                else part.Draw(canvas, dye);
            }
            canvas.RestoreToCount(count);
        }
        canvas.Save();
        canvas.ClipPath(disc, antialias: true);
        foreach (var part in figure["sash"].Children) part.Draw(canvas, dye);
        canvas.Restore();
        // Drawn after the restore, so it lies on top of the sash and the disc doesn't cut it.
        figure["brooch"].Draw(canvas, dye);
    }

    /// <summary>The files show the body in a round disc; other sets cut it, and its hem, to another outline.</summary>
    private static void DrawBody(SKCanvas canvas, SvgNode body, CardFrontStyle style, SKPath disc, SvgDye dye)
    {
        canvas.Save();
        canvas.ClipPath(disc, antialias: true);
        foreach (var part in body.Children)
        {
            if (part.Id != "cloak")
            {
                part.Draw(canvas, dye);
                continue;
            }
            // The cloak's own trim follows the round disc of the file, so it is left out and a hem
            // along the style's outline is stroked over the cloak instead.
            foreach (var half in part.Children.Where(child => !child.IsOfClass("trim"))) half.Draw(canvas, dye);
            using var hem = CardDiscs.Outline(style.Disc, 85);
            canvas.Stroke(hem, dye.Colors["trim"], 3.5f);
        }
        canvas.Restore();
    }
}

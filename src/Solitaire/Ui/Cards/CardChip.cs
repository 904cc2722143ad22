/*
 * Draws a rank, followed by its suit sign when there is one, on a paper chip laid out in units
 * where the height is 100. Size gives the natural width at that height, while Draw scales to the
 * size it receives and centres the content in it. Both add up the same letter, gap and sign
 * widths, so they must change together.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A card no higher than a line of text: its rank, and its suit when one is meant.</summary>
internal sealed class CardChip(Rank rank, Suit? suit) : Picture
{
    private const float Height = 100, Edge = 13, Letter = 60, Gap = 9, Sign = 54;

    private static readonly CardFrontStyle Style = CardFrontStyles.All[0];

    private float LetterWidth => CardIndexDrawing.RankPath(Style, rank).TightBounds.Right * Letter / 100;

    public override SKSize Size => new(Math.Max(76, 2 * Edge + LetterWidth + (suit is { } shown ? Gap + SignWidth(shown) : 0)), Height);

    private static float SignWidth(Suit suit) => CardPips.Sign(Style.SuitCut, suit).TightBounds.Width * Sign / 100;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Height / Height);
        // Width in chip units: a size of 60 by 50 gives 60 * 100 / 50 = 120.
        var width = size.Width * Height / size.Height;
        var paper = SKRect.Create(1, 1, width - 2, Height - 2);
        canvas.FillRect(paper, Style.PaperTop, 17);
        canvas.StrokeRect(paper, Style.Edge, 3, 17);

        var color = suit is { } colored ? Style.SuitColor(colored) : Look.SuitBlack;
        var left = (width - LetterWidth - (suit is { } counted ? Gap + SignWidth(counted) : 0)) / 2;
        canvas.Translate(left, (Height + Letter) / 2);
        canvas.Save();
        canvas.Scale(Letter / 100);
        canvas.Fill(CardIndexDrawing.RankPath(Style, rank), color);
        canvas.Restore();
        if (suit is not { } sign) return;
        // The origin is still the left end of the baseline; the sign is drawn around its centre,
        // hence half its width.
        canvas.Translate(LetterWidth + Gap + SignWidth(sign) / 2, -Letter / 2);
        canvas.Scale(Sign / 100);
        canvas.Fill(CardPips.Sign(Style.SuitCut, sign), color);
    }
}

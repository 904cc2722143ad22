/*
 * Paints the ground and border of an empty card place and then lets an optional delegate draw a
 * sign on it. Draw first scales the canvas to the card's own measures, so the sign methods can
 * work in CardBody units around Middle whatever the size on screen. The instances are static and
 * shared; For picks the one for a rank.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The place of a card that isn't there, with a sign of what may lie there.</summary>
public sealed class EmptySlot(Action<SKCanvas>? sign) : Picture
{
    private static readonly SKColor Ground = SKColors.Black.Faded(0.14f);

    // Fainter than the cards in either mode
    private static readonly Tone Line = new(SKColors.White.Faded(0.34f), SKColors.White.Faded(0.17f));
    private static readonly Tone Sign = new(SKColors.White.Faded(0.42f), SKColors.White.Faded(0.24f));
    private static readonly SKPoint Middle = new(CardBody.Width / 2, CardBody.Height / 2);

    public static readonly EmptySlot Plain = new(null);
    public static readonly EmptySlot Foundation = new(DrawSuits);
    public static readonly EmptySlot Redeal = new(canvas => DrawTurn(canvas));
    public static readonly EmptySlot NoRedeal = new(DrawCross);

    /// <summary>
    /// Enum.GetValues sorts by value, so the cast to an index in For finds the right slot as long
    /// as the ranks count up from 0 without gaps.
    /// </summary>
    private static readonly EmptySlot[] Ranks = [.. Enum.GetValues<Rank>().Select(rank => new EmptySlot(canvas => DrawRank(canvas, rank)))];

    public static EmptySlot For(Rank rank) => Ranks[(int)rank];

    public override SKSize Size => new(CardBody.Width, CardBody.Height);
    public override bool IsQuick => false;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var count = canvas.Save();
        // Width and height scale apart, so a size in other proportions than a card's stretches the
        // sign as well.
        canvas.Scale(size.Width / CardBody.Width, size.Height / CardBody.Height);
        var width = canvas.Visible(4.5f);
        var area = CardBody.Area;
        canvas.FillRect(area, Ground, CardBody.Radius);
        // A stroke lies half on each side of its path: with a width of 4.5 the path moves in by
        // 2.25 and the line stays within the card's edge. The radius shrinks by as much to keep
        // the corners parallel. The area is a copy of a struct, so CardBody.Area doesn't change.
        area.Inflate(-width / 2, -width / 2);
        canvas.StrokeRect(area, Line, width, CardBody.Radius - width / 2);
        sign?.Invoke(canvas);
        // Also undoes what the sign did to the canvas; DrawRank moves and scales it without
        // restoring.
        canvas.RestoreToCount(count);
    }

    private static void DrawSuits(SKCanvas canvas)
    {
        (Suit Suit, float X, float Y)[] places = [(Suit.SPADE, -1, -1), (Suit.HEART, 1, -1), (Suit.DIAMOND, -1, 1), (Suit.CLUB, 1, 1)];
        foreach (var (suit, x, y) in places)
        {
            var count = canvas.Save();
            // Moved before scaling, so the offsets count in card units: the heart's middle lies 38
            // to the right of the card's middle and 40 above it.
            canvas.Translate(Middle.X + x * 38, Middle.Y + y * 40);
            canvas.Scale(0.54f);
            canvas.Fill(CardPips.Sign("calyra", suit), Sign);
            canvas.RestoreToCount(count);
        }
    }

    private static void DrawTurn(SKCanvas canvas)
    {
        // Skia counts degrees clockwise from the right, so the arc runs from 10 to 300 and leaves
        // a gap of 70 for the head.
        const float radius = 62, width = 13, start = 10, sweep = 290;
        using var arc = CanvasDrawing.Path(path => path.ArcTo(
            SKRect.Create(Middle.X - radius, Middle.Y - radius, 2 * radius, 2 * radius), start, sweep, forceMoveTo: true));
        canvas.Stroke(arc, Sign, width);

        // The head goes on where the arc ends.
        var count = canvas.Save();
        canvas.Translate(Middle.X, Middle.Y);
        // Turned to 300 degrees, the x axis passes through the arc's end: (62, 0) lies on the line
        // and y points onwards along it. The triangle's base spans 39 to 85 across the line and
        // its tip reaches 42 ahead.
        canvas.RotateDegrees(start + sweep);
        using var head = CanvasDrawing.Path(path =>
        {
            path.MoveTo(radius - 23, 0);
            path.LineTo(radius + 23, 0);
            path.LineTo(radius, 42);
            path.Close();
        });
        canvas.Fill(head, Sign);
        canvas.RestoreToCount(count);
    }

    private static void DrawCross(SKCanvas canvas)
    {
        const float reach = 38;
        // Both bars belong to one path, so the translucent colour isn't laid on twice where they
        // cross.
        using var cross = CanvasDrawing.Path(path =>
        {
            path.MoveTo(Middle.X - reach, Middle.Y - reach);
            path.LineTo(Middle.X + reach, Middle.Y + reach);
            path.MoveTo(Middle.X + reach, Middle.Y - reach);
            path.LineTo(Middle.X - reach, Middle.Y + reach);
        });
        canvas.Stroke(cross, Sign, 13, SKStrokeJoin.Round);
    }

    private static void DrawRank(SKCanvas canvas, Rank rank)
    {
        var path = CardIndexDrawing.RankPath(CardFrontStyles.All[0], rank);
        // The path is scaled after the move, so its middle must be scaled here too: a MidX of 20
        // moves the canvas 22 to the left, and 20 * 1.1 brings the middle back onto Middle.X.
        canvas.Translate(Middle.X - path.TightBounds.MidX * 1.1f, Middle.Y + 55);
        canvas.Scale(1.1f);
        canvas.Fill(path, Sign);
    }
}

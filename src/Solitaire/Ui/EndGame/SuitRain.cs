/*
 * Lets a fixed number of pieces fall once through the window. Fall draws lots for their properties
 * and sets the start and end times; EachFrame asks for new pictures until the end, and Draw
 * computes each place from the time alone, so no piece is moved or stored between frames.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Coloured suits and paper strips that fall once through the whole window after a win.</summary>
public sealed class SuitRain : Graphic, IEachFrame
{
    private const int Pieces = 70;
    private const float LastStart = 2.2f, Sway = 46, FadeWidth = 50;

    private static readonly SKColor[] Colors =
        [SKColor.Parse("#F9BE45"), SKColor.Parse("#FF7F6B"), SKColor.Parse("#7FE3D4"), SKColor.Parse("#B6A8F5"), SKColor.Parse("#F58DB0"), SKColors.White];

    private static readonly Suit[] Suits = Enum.GetValues<Suit>();

    /// <summary>
    /// Start and Seconds are in seconds after Fall, X is a share of the width, and Phase shifts
    /// sway, turn and tumble so that the pieces do not move in step.
    /// </summary>
    private readonly record struct Piece(float X, float Start, float Seconds, float Size, float Phase, float Turns, Suit? Suit, SKColor Color);

    private readonly Piece[] pieces = new Piece[Pieces];
    private readonly SKPaint paint = new() { IsAntialias = true };
    /// <summary>
    /// Before Fall the start lies infinitely far ahead and the end at 0, so nothing is drawn and no
    /// frame is asked for.
    /// </summary>
    private float start = float.PositiveInfinity;
    private float end;

    /// <summary>Nothing falls over this text.</summary>
    public Node? Spared { get; set; }

    public void Fall()
    {
        var random = new Random();
        // Each piece gets its own strip, 1/70 of the width, which spreads them evenly despite the
        // chance. Every third one has no suit and becomes a paper strip.
        for (var index = 0; index < Pieces; index++)
            pieces[index] = new Piece((index + random.NextSingle()) / Pieces, random.NextSingle() * LastStart, float.Lerp(2.4f, 4.2f, random.NextSingle()),
                float.Lerp(26, 46, random.NextSingle()), random.NextSingle() * MathF.Tau, float.Lerp(-1.5f, 1.5f, random.NextSingle()),
                index % 3 == 0 ? null : Suits[random.Next(Suits.Length)], Colors[random.Next(Colors.Length)]);
        start = World!.Time;
        // The last piece to land decides, at most 2.2 + 4.2 = 6.4 seconds after the start.
        end = start + pieces.Max(piece => piece.Start + piece.Seconds);
    }

    void IEachFrame.EachFrame()
    {
        if (World!.Time < end) World.Invalidate();
    }

    protected override void Draw(SceneDrawer drawer)
    {
        var now = World!.Time;
        if (now < start || now >= end) return;
        var (area, canvas) = (drawer.Area, drawer.Canvas);
        var spared = Spared is null ? SKRect.Empty : AreaOf(Spared);
        foreach (ref readonly var piece in pieces.AsSpan())
        {
            // Below 0 the piece has not started yet, above 1 it is through; both are skipped.
            var fallen = (now - start - piece.Start) / piece.Seconds;
            if (fallen is < 0 or > 1) continue;
            var x = area.Left + area.Width * piece.X + Sway * MathF.Sin(piece.Phase + fallen * 9);
            // Begins and ends one piece size outside the area, so that nothing pops in or out at
            // the edges.
            var y = float.Lerp(area.Top - piece.Size, area.Bottom + piece.Size, fallen);
            // Fades over the last 50 units before the spared text: 25 away gives half the alpha,
            // and inside it the distance is negative and clamps to 0.
            var alpha = Math.Clamp(DistanceTo(spared, x, y) / FadeWidth, 0, 1) * drawer.Alpha;
            if (alpha == 0) continue;
            paint.Color = piece.Color.Faded(alpha);
            // Sets the matrix afresh, or the moves and turns of the previous pieces would add up.
            canvas.SetMatrix(drawer.ToPixels);
            canvas.Translate(x, y);
            canvas.RotateDegrees(360 * piece.Turns * fallen + piece.Phase * 57);

            // It tumbles: seen from the side it is thin.
            canvas.Scale(piece.Size / 100, piece.Size / 100 * MathF.Cos(piece.Phase + fallen * 14));
            if (piece.Suit is { } suit) canvas.DrawPath(CardPips.Sign("calyra", suit), paint);
            else canvas.DrawRoundRect(-14, -50, 28, 100, 8, 8, paint);
        }
    }

    private SKRect AreaOf(Node text)
    {
        var rect = text.Rect;
        // Nodes count y upwards and the canvas downwards, so the signs are turned and the upper
        // edge becomes the smaller value.
        var (low, high) = (text.PointIn(Node, new Vector2(rect.Left, rect.Bottom)), text.PointIn(Node, new Vector2(rect.Right, rect.Top)));
        return new SKRect(low.X, -high.Y, high.X, -low.Y);
    }

    /// <summary>
    /// The larger of the two axis distances, negative inside: 30 to the side and 40 below gives 40,
    /// not 50. An empty area is infinitely far in effect, so nothing fades.
    /// </summary>
    private static float DistanceTo(SKRect area, float x, float y) => area.IsEmpty ? float.MaxValue
        : Math.Max(Math.Max(area.Left - x, x - area.Right), Math.Max(area.Top - y, y - area.Bottom));

    protected override void OnDestroyed() => paint.Dispose();
}

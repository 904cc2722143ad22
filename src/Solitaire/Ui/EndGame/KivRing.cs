/*
 * Draws a broken ring in one colour, with as many arcs as a card has pieces; the shared instances
 * differ only in that colour, and the caller reveals part of the picture to show progress.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The six parts of the ring around the mascot, each for one square of the picture.</summary>
public sealed class KivRing : Picture
{
    /// <summary>The outer edge, in radii of the disc.</summary>
    public const float Reach = 1.24f;

    /// <summary>
    /// The stroke reaches half its width beyond the middle line: 1.17 + 0.07 = 1.24, which is
    /// Reach.
    /// </summary>
    private const float Middle = 1.17f, Width = 0.14f, GapDegrees = 7;

    public static readonly KivRing Track = new(SKColors.White.Faded(0.2f));
    public static readonly KivRing Open = new(Look.Accent.Day);
    public static readonly KivRing Complete = new(SKColor.Parse("#7FE3D4"));

    private readonly SKColor color;

    private KivRing(SKColor color) => this.color = color;

    public override SKSize Size => new(200, 200);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        const float part = 360f / KivStoriesAlbumSetup.PiecesOfCard;
        canvas.Translate(size.Width / 2, size.Height / 2);
        canvas.Scale(size.Width / 2 / Reach);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = Width, Color = color };
        // Six pieces give 60 degrees each: the first arc runs from -86.5 over 53 degrees, so half
        // a gap lies on either side of the top.
        for (var piece = 0; piece < KivStoriesAlbumSetup.PiecesOfCard; piece++)
            canvas.DrawArc(new SKRect(-Middle, -Middle, Middle, Middle), piece * part - 90 + GapDegrees / 2, part - GapDegrees, false, paint);
    }
}

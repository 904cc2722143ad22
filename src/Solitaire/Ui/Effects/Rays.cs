using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Light that spreads over the whole of its place from one point.</summary>
/// <param name="origin">From the middle of the place, y downwards.</param>
/// <param name="covered">So far around it somebody stands before them. While he fades, they would shine through him.</param>
public sealed class Rays(Vector2 origin, float covered = 0) : Picture
{
    private const float Reach = 1300, DegreesPerSecond = 25;

    /// <summary>The light alone, around the middle of its picture.</summary>
    public static readonly SvgPicture Drawing = Drawings.Part("progress/win", "rays", 1200, 1200);

    public override SKSize Size => new(2 * Reach, 2 * Reach);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Translate(size.Width / 2 + origin.X - Reach, size.Height / 2 + origin.Y - Reach);
        using var hole = new SKRoundRect(SKRect.Create(Reach - covered, Reach - covered, 2 * covered, 2 * covered), covered);
        canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
        Drawing.Draw(canvas, Size);
    }

    /// <summary>Without end.</summary>
    public static IEnumerator<Wait?> Turn(Node rays)
    {
        while (true)
        {
            yield return null;
            rays.Rotation -= new Vector3(0, 0, DegreesPerSecond * rays.World!.DeltaTime);
        }
    }
}

/*
 * Paints a gradient ground over the whole picture, then lays five faint leaves on it, turned about
 * one point near the lower right.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The ground behind the title of a window, with a fan of leaves at its right.</summary>
public sealed class WindowHead : Picture
{
    private const float LeafLength = 250;

    public static readonly WindowHead Shared = new();

    public override SKSize Size => new(1074, 250);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        using var ground = SKShader.CreateLinearGradient(new(0, 0), new(0, size.Height), [Look.HeadTop, Look.HeadBottom], SKShaderTileMode.Clamp);
        canvas.FillRect(SKRect.Create(size.Width, size.Height), ground);
        // The leaves reach beyond the head and are cut off here.
        canvas.ClipRect(SKRect.Create(size.Width, size.Height));
        // Angles are -58, -29, 0, 29 and 58 degrees; Save and Restore keep one leaf's turn from
        // adding to the next.
        for (var angle = -58; angle <= 58; angle += 29)
        {
            canvas.Save();
            canvas.Translate(size.Width - 150, 235);
            canvas.RotateDegrees(angle);
            canvas.Scale(LeafLength / 1360);
            canvas.Fill(BackgroundRecipes.Leaf, SKColors.White.Faded(0.055f));
            canvas.Restore();
        }
    }
}

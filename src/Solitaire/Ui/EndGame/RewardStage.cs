/*
 * Paints a leaf-shaped ground with a gradient from light to dark and lays rays over it; the clip
 * set first keeps both inside the leaf.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The green ground with rays on which a reward is shown.</summary>
public sealed class RewardStage : Picture
{
    private const float WideCorner = 44, TightCorner = 18;

    public static readonly RewardStage Shared = new();

    private static readonly Rays Rays = new(default);
    private static readonly SKColor Light = SKColor.Parse("#25807C"), Dark = SKColor.Parse("#10525B");

    public override SKSize Size => new(800, 985);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        using var shape = Look.Leaf(SKRect.Create(size), WideCorner, TightCorner);
        canvas.ClipPath(shape, antialias: true);
        // Measured by the longer side so that the gradient reaches the corners: at 800 by 985 its
        // radius is 689.5, and a corner is about 634 away.
        var longSide = Math.Max(size.Width, size.Height);
        using var ground = SKShader.CreateRadialGradient(new(size.Width / 2, size.Height / 2), longSide * 0.7f, [Light, Dark], SKShaderTileMode.Clamp);
        canvas.FillRect(SKRect.Create(size), ground, 0);
        Rays.Draw(canvas, size);
    }
}

/*
 * Draws five leaves that share one foot near the lower edge, two on each side and a brighter one
 * upright in the middle. Draw sets the origin and the scale once, and DrawLeaf turns and sizes the
 * common leaf path around that foot. Nothing is kept between calls, so one shared picture can
 * serve many places.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A fan of leaves behind somebody who is celebrated. They grow from the middle of the lower edge.</summary>
public sealed class GoldLeaves : Picture
{
    private const float OuterAngle = 73, InnerAngle = 42;

    public static readonly GoldLeaves Shared = new();

    private static readonly SKColor Foot = SKColor.Parse("#B8701A"), Tip = SKColor.Parse("#E9A93A");
    private static readonly SKColor MiddleFoot = SKColor.Parse("#E0942A"), MiddleTip = SKColor.Parse("#FFD98A");
    private static readonly SKColor Vein = SKColor.Parse("#FFE9B0").Faded(0.6f);

    public override SKSize Size => new(1074, 620);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Translate(size.Width / 2, size.Height * 0.95f);
        // Only the width sets the scale: 537 wide gives 0.5 for leaves and lengths alike.
        canvas.Scale(size.Width / Size.Width);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            DrawLeaf(canvas, side * InnerAngle, 585, Foot, Tip);
            DrawLeaf(canvas, side * OuterAngle, 545, Foot, Tip);
        }
        // Last, so that it covers the feet of the side leaves.
        DrawLeaf(canvas, 0, 560, MiddleFoot, MiddleTip);
    }

    private static void DrawLeaf(SKCanvas canvas, float angle, float length, SKColor foot, SKColor tip)
    {
        // Without this pair of Save and Restore the turn and scale of one leaf would add to the
        // next.
        canvas.Save();
        canvas.RotateDegrees(angle);
        canvas.Scale(length / BackgroundRecipes.LeafLength);
        using var light = SKShader.CreateLinearGradient(new(0, 0), new(0, -BackgroundRecipes.LeafLength), [foot, tip], SKShaderTileMode.Clamp);
        canvas.Fill(BackgroundRecipes.Leaf, light);
        using var vein = SKPath.ParseSvgPathData("M0 -420V-1060");
        canvas.Stroke(vein!, Vein, 8, SKStrokeJoin.Round);
        canvas.Restore();
    }
}

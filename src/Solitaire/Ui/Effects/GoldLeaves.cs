using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The golden fan behind the mascot when something was achieved. Its foot is the middle of the lower edge.</summary>
public sealed class GoldLeaves : Picture
{
    public static readonly GoldLeaves Shared = new();

    private static readonly (float Angle, float Size)[] Leaves = [(-74, 0.94f), (74, 0.94f), (-40, 0.98f), (40, 0.98f), (0, 1)];
    private static readonly SKColor OuterFoot = SKColor.Parse("#B8701A"), OuterTip = SKColor.Parse("#E9A93A"), Foot = SKColor.Parse("#E0942A"), Tip = SKColor.Parse("#FFD98A");

    public override SKSize Size => new(1060, 530);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        const float drawnLength = 1360;
        foreach (var (angle, length) in Leaves)
        {
            canvas.Save();
            canvas.Translate(size.Width / 2, size.Height);
            canvas.RotateDegrees(angle);
            canvas.Scale(size.Height * length / drawnLength);
            using var shine = SKShader.CreateLinearGradient(new(0, 0), new(0, -drawnLength), angle == 0 ? [Foot, Tip] : [OuterFoot, OuterTip], SKShaderTileMode.Clamp);
            canvas.Fill(BackgroundRecipes.Leaf, shine);
            canvas.Restore();
        }
    }
}

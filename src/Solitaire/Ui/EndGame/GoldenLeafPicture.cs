using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A leaf of the golden fan behind Kiv at a win. It stands on the middle of its lower edge and turns around it.</summary>
/// <param name="outwards">0 in the middle of the fan, 1 at its ends.</param>
public sealed class GoldenLeafPicture(float outwards) : Picture
{
    /// <summary>The fan from back to front. It unfolds from the middle.</summary>
    public static readonly IReadOnlyList<(Picture Leaf, float Angle, float Height)> Fan =
    [
        .. new[] { (0f, 0f, 650f), (0.4f, -24.5f, 585), (0.4f, 24.5f, 585), (1, -74, 520), (1, 74, 520), (0.75f, -49, 555), (0.75f, 49, 555) }
            .Select(leaf => ((Picture)new GoldenLeafPicture(leaf.Item1), leaf.Item2, leaf.Item3)),
    ];

    private static readonly SKColor[] Middle = [SKColor.Parse("#FFD98A"), SKColor.Parse("#E0942A")];
    private static readonly SKColor[] Outside = [SKColor.Parse("#E9A93A"), SKColor.Parse("#B8701A")];

    public override SKSize Size => new(440, 1360);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Save();
        canvas.Scale(size.Width / Size.Width, size.Height / Size.Height);
        canvas.Translate(Size.Width / 2, Size.Height);
        using var gold = SKShader.CreateLinearGradient(new(0, -1360), new(0, 0),
            [Middle[0].Mixed(Outside[0], outwards), Middle[1].Mixed(Outside[1], outwards)], SKShaderTileMode.Clamp);
        canvas.Fill(BackgroundRecipes.Leaf, gold);
        using var vein = CanvasDrawing.Path(path =>
        {
            path.MoveTo(0, -300);
            path.LineTo(0, -1130);
        });
        canvas.Stroke(vein, SKColors.White.Faded(0.28f), 8, SKStrokeJoin.Round);
        canvas.Restore();
    }
}

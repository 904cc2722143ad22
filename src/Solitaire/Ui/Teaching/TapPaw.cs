/*
 * Draws a paw with a long arm in units of 330 by 700, scaled to the size asked for. The arm is a
 * single line stroked twice, once below the paw's drawing and once above it.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Kiv's paw that taps a card; his arm comes from far below.</summary>
public sealed class TapPaw : Picture
{
    public const float Width = 330, Height = 700;

    public static readonly TapPaw Shared = new();

    private static readonly SvgPicture Drawing = Drawings.Part("screens/teaching", "paw", Width, Height);
    private static readonly SKColor Skin = SKColor.Parse("#F3C79C"), Shade = SKColor.Parse("#0B1020");

    public override SKSize Size => new(Width, Height);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / Width, size.Height / Height);
        using var arm = CanvasDrawing.Path(path =>
        {
            path.MoveTo(140, 178);
            path.LineTo(270, 660);
        });
        canvas.Stroke(arm, Shade.Faded(0.24f), 62, SKStrokeJoin.Round);
        Drawing.Draw(canvas, Size);
        // The skin is 58 wide on a shade of 62, which leaves 2 of shade on each side. Coming after
        // the paw, it covers the join.
        canvas.Stroke(arm, Skin, 58, SKStrokeJoin.Round);
    }
}

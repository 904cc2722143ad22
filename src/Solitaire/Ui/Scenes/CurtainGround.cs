using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Behind the loading picture: light in the middle, like the tables themselves.</summary>
public sealed class CurtainGround : Picture
{
    private static readonly Tone Middle = new("#1F6B6E", "#262D40"), Between = new("#176164", "#191E2C"), Rim = new("#0A3440", "#0C0F17");

    public override SKSize Size => new(1074, 1905);

    public override bool IsOpaque => true;

    /// <summary>The first thing drawn after the start: nobody sees that so soft a ground has fewer pixels, which take a fifth of the time.</summary>
    public override void Draw(SKCanvas canvas, SKSize size)
    {
        const int Width = 270, Height = 270;
        using var shader = SKShader.CreateRadialGradient(new(0.5f, 0.45f), 0.75f, [Middle, Between, Rim], [0, 0.5f, 1],
            SKShaderTileMode.Clamp, SKMatrix.CreateScale(Width, Height));
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        surface.Canvas.FillRect(SKRect.Create(Width, Height), shader);
        using var soft = surface.Snapshot();
        canvas.DrawImage(soft, SKRect.Inflate(SKRect.Create(size), 2, 2), new SKSamplingOptions(SKFilterMode.Linear));
    }
}

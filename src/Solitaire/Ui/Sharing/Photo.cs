using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A picture that was taken, with round corners.</summary>
public sealed class Photo(byte[] png, float radius) : Picture
{
    private readonly SKImage image = SKImage.FromEncodedData(png);

    public override SKSize Size => new(image.Width, image.Height);

    // It has to be unpacked first.
    public override bool IsQuick => false;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        using var shape = new SKRoundRect(SKRect.Create(size), radius);
        canvas.ClipRoundRect(shape, antialias: true);
        canvas.DrawImage(image, SKRect.Create(size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}

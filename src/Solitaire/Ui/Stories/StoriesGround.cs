/*
 * Paints an opaque backdrop: a radial gradient over the whole area, then a faint white fan from
 * just below the lower edge. Everything is measured from the given size.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The violet evening behind the album.</summary>
public sealed class StoriesGround : Picture
{
    public static readonly StoriesGround Shared = new();

    private static readonly Tone Middle = new("#6A5EBB", "#2F2A58"), Edge = new("#2B2560", "#12101F");

    public override SKSize Size => new(1074, 1905);

    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        // At 1074 by 1905 the light's centre is 685.8 below the top and its radius 1714.5, taken
        // from the longer side.
        using var light = SKShader.CreateRadialGradient(
            new(size.Width / 2, size.Height * 0.36f), 0.9f * Math.Max(size.Width, size.Height), [Middle, Edge], SKShaderTileMode.Clamp);
        canvas.FillRect(SKRect.Create(size), light);
        WindowHead.DrawFan(canvas, size.Width / 2, size.Height + 10, 0.5f * Math.Min(size.Width, size.Height) + 240, SKColors.White.Faded(0.045f));
    }
}

using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The ground behind the title of a window, with a fan of leaves at its right.</summary>
public sealed class WindowHead : Picture
{
    private const float LeafLength = 250;

    public static readonly WindowHead Shared = new();

    public override SKSize Size => new(1074, 250);
    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        using var ground = SKShader.CreateLinearGradient(new(0, 0), new(0, size.Height), [Look.HeadTop, Look.HeadBottom], SKShaderTileMode.Clamp);
        canvas.FillRect(SKRect.Create(size.Width, size.Height), ground);
        canvas.ClipRect(SKRect.Create(size.Width, size.Height));
        DrawFan(canvas, size.Width - 150, 235, LeafLength, SKColors.White.Faded(0.055f));
    }

    /// <summary>Five leaves that grow from one foot.</summary>
    public static void DrawFan(SKCanvas canvas, float x, float y, float length, SKColor color)
    {
        for (var angle = -58; angle <= 58; angle += 29)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(angle);
            canvas.Scale(length / BackgroundRecipes.LeafLength);
            canvas.Fill(BackgroundRecipes.Leaf, color);
            canvas.Restore();
        }
    }
}

/// <summary>Leaves that fill the lower part of a sheet of paper with few rows.</summary>
public sealed class PaperLeaves : Picture
{
    public static readonly PaperLeaves Shared = new();

    public override SKSize Size => new(842, 1377);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.ClipRect(SKRect.Create(size.Width, size.Height));
        WindowHead.DrawFan(canvas, size.Width / 2, size.Height + 12, size.Height * 0.34f, Look.Soft.Now.Faded(0.55f));
    }
}

/// <summary>The same leaves on paper, in a corner that nothing else needs.</summary>
public sealed class SoftFan : Picture
{
    public static readonly SoftFan Shared = new();

    public override SKSize Size => new(500, 500);

    public override void Draw(SKCanvas canvas, SKSize size) =>
        WindowHead.DrawFan(canvas, size.Width / 2, size.Height, size.Height * 0.62f, Look.Soft);
}

using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>What every card has, front or back: its units, shadow, paper and edge.</summary>
internal static class CardBody
{
    public const float Width = 250, Height = 355, Radius = 17;

    /// <summary>Height to width.</summary>
    public const float Aspect = Height / Width;

    /// <summary>The room the shadow needs around a card, in card units.</summary>
    public const float ShadowReach = 32;

    public const float LiftedDepth = 14, LiftedBlur = 16;

    public static readonly SKRect Area = new(0, 0, Width, Height);

    private static readonly SKColor ShadowColor = SKColor.Parse("#06141A");

    public static void DrawShadow(SKCanvas canvas)
    {
        canvas.DrawShadow(SKRect.Create(0, 5, Width, Height), Radius, ShadowColor.Faded(0.30f), 9);
        canvas.DrawShadow(SKRect.Create(0, 1.5f, Width, Height), Radius, ShadowColor.Faded(0.28f), 2);
    }

    /// <summary>Under cards in the hand.</summary>
    public static void DrawLiftedShadow(SKCanvas canvas, float height) =>
        canvas.DrawShadow(SKRect.Create(0, LiftedDepth, Width, height), Radius, ShadowColor.Faded(0.34f), LiftedBlur);

    public static void DrawPaper(SKCanvas canvas, SKColor top, SKColor bottom)
    {
        if (top == bottom)
        {
            canvas.FillRect(Area, top, Radius);
            return;
        }
        using var paper = SKShader.CreateLinearGradient(new(0, 0), new(0, Height), [top, bottom], SKShaderTileMode.Clamp);
        canvas.FillRect(Area, paper, Radius);
    }

    public static void DrawEdge(SKCanvas canvas, SKColor color) => DrawLine(canvas, color, 0, 1.2f);

    /// <summary>A line along the card's outline, its outer side <paramref name="inset"/> within it.</summary>
    public static void DrawLine(SKCanvas canvas, SKColor color, float inset, float width)
    {
        width = canvas.Visible(width);
        inset += width / 2;
        var area = Area;
        area.Inflate(-inset, -inset);
        canvas.StrokeRect(area, color, width, Radius - inset);
    }
}

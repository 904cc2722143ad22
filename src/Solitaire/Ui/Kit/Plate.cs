/*
 * Paints grounds from a PlateStyle: shadows first, then the fill, the shine and the line on top.
 * Callers get a Plate through Plate.Of, which keeps one per style, so equal styles lead to the
 * same object. The constructor works out from the shadows how far they reach and how far from a
 * corner they still change. Overhang and Core hand these figures on as sizes, and Draw paints the
 * whole at the size it is given.
 */
using System.Collections.Concurrent;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

public enum PlateShape { Rounded, RoundedAbove, Leaf }

/// <summary>What a ground looks like. Equal looks share their pixels.</summary>
public sealed record PlateStyle(Tone Ground)
{
    /// <summary>Half the height, whatever that is.</summary>
    public const float Pill = float.PositiveInfinity;

    /// <summary>What the ground becomes towards the lower edge.</summary>
    public Tone? Lower { get; init; }

    public PlateShape Shape { get; init; }
    public float Radius { get; init; } = Pill;

    /// <summary>White on the upper half, strongest at the edge.</summary>
    public float Shine { get; init; }

    /// <summary>A line along the inside of the edge.</summary>
    public Tone? Line { get; init; }
    public float LineWidth { get; init; } = 2;

    /// <summary>
    /// A record compares an array by reference, so two styles are equal when they hold the same
    /// array, not when two arrays hold equal shadows.
    /// </summary>
    public Shadow[]? Shadows { get; init; }

    // Grounds that many screens use
    public static readonly PlateStyle Group = new(Look.Card) { Radius = Look.GroupRadius, Shadows = Look.GroupShadow };
    public static readonly PlateStyle Popup = new(Look.Card) { Radius = Look.PopupRadius, Shadows = Look.PopupShadow };
    public static readonly PlateStyle Panel = new(Look.Paper) { Radius = Look.PopupRadius, Shadows = Look.PopupShadow };
    public static readonly PlateStyle Soft = new(Look.Soft) { Radius = Look.GroupRadius };
    public static readonly PlateStyle Badge = new(Look.Accent);
    public static readonly PlateStyle Number = new(Look.SuitBlack) { Line = SKColors.White, LineWidth = 3 };
    public static readonly PlateStyle Glass = OnTable(Look.Glass);
    public static readonly PlateStyle GlassNotice = OnTable(Look.GlassNotice);

    private static PlateStyle OnTable(SKColor glass) => new(glass) { Line = SKColors.White.Faded(0.12f) };
}

/// <summary>A ground of any size with its shadows, drawn from its style.</summary>
public sealed class Plate : Picture
{
    private static readonly ConcurrentDictionary<PlateStyle, Plate> Known = new();

    private readonly PlateStyle style;

    /// <summary>Where a shadow is still as dark at a corner as along the edge, counted from the shape's own corner.</summary>
    private readonly float shade;
    private readonly float overhang;

    private Plate(PlateStyle style)
    {
        this.style = style;
        foreach (var shadow in style.Shadows ?? [])
        {
            overhang = MathF.Max(overhang, shadow.Reach);
            // With Inset 4, Blur 10, Down 6 and Right 0 a shadow asks for 4 + 30 + 6 = 40. The
            // largest one counts; without shadows it stays 0.
            shade = MathF.Max(shade, shadow.Inset + 3 * shadow.Blur + MathF.Max(shadow.Down, shadow.Right));
        }
    }

    public static Plate Of(PlateStyle style) => Known.GetOrAdd(style, static style => new Plate(style));

    public override SKSize Size => new(100, 100);

    public override float Overhang(SKSize size) => overhang;

    public override SKSize Core(SKSize size)
    {
        if (style.Shape == PlateShape.Leaf) return size;
        // A pill of 400 by 80 with no shadows and a LineWidth of 2 gives 2 * (40 + 0 + 2) = 84, so
        // its core is 84 by 80. LineWidth counts even where Line is null.
        var corners = 2 * (Radius(SKRect.Create(size)) + shade + style.LineWidth);
        // A gradient or a shine differs from one height to the next, so such a ground keeps its
        // full height and is shortened in width alone.
        var isSameDownwards = style is { Lower: null, Shine: 0 };
        return new SKSize(MathF.Min(size.Width, corners), isSameDownwards ? MathF.Min(size.Height, corners) : size.Height);
    }

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var area = SKRect.Create(size.Width, size.Height);
        foreach (var shadow in style.Shadows ?? [])
        {
            var dark = SKRect.Inflate(area, -shadow.Inset, -shadow.Inset);
            dark.Offset(shadow.Right, shadow.Down);
            var color = Look.ShadowColor.Now.Faded(Look.IsDark ? shadow.DarkOpacity : shadow.Opacity);
            canvas.DrawShadow(dark, Radius(dark), color, shadow.Blur);
        }
        using var shape = Shape(area);
        using var run = style.Lower is { } lower ? Down(size.Height, 1, style.Ground, lower) : null;
        if (run is null) canvas.Fill(shape, style.Ground);
        else canvas.Fill(shape, run);
        if (style.Shine > 0)
        {
            // The shine has faded out at 55% of the height; the clamped gradient stays transparent
            // from there down.
            using var shine = Down(size.Height, 0.55f, SKColors.White.Faded(style.Shine), SKColors.White.WithAlpha(0));
            canvas.Fill(shape, shine);
        }
        if (style.Line is not { } line) return;
        // A stroke lies half on each side of its path. Moved in by half its width, a line of 3
        // covers the 3 units inside the edge and doesn't stick out.
        using var inner = Shape(SKRect.Inflate(area, -style.LineWidth / 2, -style.LineWidth / 2));
        canvas.Stroke(inner, line, style.LineWidth);
    }

    private static SKShader Down(float height, float part, SKColor top, SKColor bottom) =>
        SKShader.CreateLinearGradient(new(0, 0), new(0, height * part), [top, bottom], SKShaderTileMode.Clamp);

    /// <summary>
    /// For a leaf this rounds its shadows alone, as its outline comes from Look.Leaf. Otherwise
    /// half the shorter side is the limit, which turns the infinite Pill into a real radius.
    /// </summary>
    private float Radius(SKRect area) => style.Shape == PlateShape.Leaf
        ? 0.3f * MathF.Min(area.Width, area.Height)
        : MathF.Min(style.Radius, MathF.Min(area.Width, area.Height) / 2);

    private SKPath Shape(SKRect area)
    {
        if (style.Shape == PlateShape.Leaf) return Look.Leaf(area);
        var corner = new SKPoint(Radius(area), Radius(area));
        var lower = style.Shape == PlateShape.RoundedAbove ? default : corner;
        using var shape = new SKRoundRect();
        shape.SetRectRadii(area, [corner, corner, lower, lower]);
        return CanvasDrawing.Path(path => path.AddRoundRect(shape));
    }
}

using SkiaSharp;

namespace Calyra.Engine;

/// <summary>A group or a shape of a drawing.</summary>
public sealed class SvgNode
{
    private readonly SvgFile file;
    private readonly List<SvgNode> children = [];
    private readonly SKMatrix place;
    private readonly string? clip;
    private readonly string[] classes;
    private readonly bool isHidden;
    private readonly float opacity;
    private readonly Func<SKPath?> shape;
    private SKPath? path;
    private SKShader? fillShader, strokeShader;

    internal SvgNode(SvgFile file, string element, SvgAttributes attributes, SvgStyle inherited)
    {
        this.file = file;
        place = attributes.Transform();
        clip = attributes.Reference("clip-path");
        classes = attributes["class"]?.Split(' ') ?? [];
        isHidden = attributes["display"] == "none";
        opacity = attributes.Number("opacity", 1);
        shape = () => SvgShapes.Path(element, attributes);
        Id = attributes["id"];
        Style = inherited.With(attributes);
    }

    public string? Id { get; }
    public IReadOnlyList<SvgNode> Children => children;
    internal SvgStyle Style { get; }

    /// <summary>The shape's outline without its place on the sheet; null for a group.</summary>
    public SKPath? Path
    {
        get
        {
            if (path is not null || shape() is not { } made) return path;

            // Threads that need it at the same moment share the first one, which lives as long as this node; and a path works
            // out its bounds when first asked, which they must not do at once.
            _ = made.Bounds;
            return Interlocked.CompareExchange(ref path, made, null) ?? made;
        }
    }

    public bool IsOfClass(string name) => classes.Contains(name);

    internal void Add(SvgNode child) => children.Add(child);

    public void Draw(SKCanvas canvas, SvgDye dye)
    {
        if (isHidden && !classes.Any(dye.Shown.Contains) || classes.Any(dye.Hidden.Contains)) return;
        var count = canvas.Save();
        canvas.Concat(place);
        DrawInPlace(canvas, dye);
        canvas.RestoreToCount(count);
    }

    /// <summary>Draws without the own transform, which for the parts of a sheet is only their place on it.</summary>
    public void DrawInPlace(SKCanvas canvas, SvgDye dye)
    {
        var count = canvas.Save();
        if (clip is not null && file.Find(clip) is { } window)
        {
            using var outline = window.Outline();
            canvas.ClipPath(outline, antialias: true);
        }
        var path = Path;
        var isLayer = opacity < 1 && (path is null || !Style.Fill.IsNone && !Style.Stroke.IsNone);
        using var paint = new SKPaint { IsAntialias = true };
        if (isLayer)
        {
            paint.Color = SKColors.Black.Faded(opacity);
            canvas.SaveLayer(paint);
        }
        if (path is not null) DrawShape(canvas, path, paint, dye, isLayer ? 1 : opacity);
        foreach (var child in children) child.Draw(canvas, dye);
        canvas.RestoreToCount(count);
    }

    private void DrawShape(SKCanvas canvas, SKPath path, SKPaint paint, SvgDye dye, float opacity)
    {
        if (!Style.Fill.IsNone)
        {
            Dip(paint, Style.Fill, ref fillShader, path, dye, opacity);
            canvas.DrawPath(path, paint);
            if (dye.Outline is { } line && !IsSmallCopy) DrawLine(canvas, path, paint, line, dye.OutlineWidth);
        }
        if (Style.Stroke.IsNone) return;
        Dip(paint, Style.Stroke, ref strokeShader, path, dye, opacity);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Style.StrokeWidth;
        paint.StrokeCap = Style.Cap;
        paint.StrokeJoin = Style.Join;
        using var dashes = Style.Dashes.Length == 0 ? null : SKPathEffect.CreateDash(Style.Dashes, 0);
        paint.PathEffect = dashes;
        canvas.DrawPath(path, paint);
    }

    private float Scale => MathF.Sqrt(MathF.Abs(place.ScaleX * place.ScaleY - place.SkewX * place.SkewY));

    /// <summary>Shapes much smaller than drawn would drown in an outline.</summary>
    private bool IsSmallCopy => Scale < 0.5f;

    /// <summary>The width is measured outside the shape's own scaling, as on one plate.</summary>
    private void DrawLine(SKCanvas canvas, SKPath path, SKPaint paint, SKColor color, float width)
    {
        paint.Shader = null;
        paint.Color = color;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.StrokeWidth = width / Scale;
        canvas.DrawPath(path, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    private void Dip(SKPaint paint, SvgInk ink, ref SKShader? shader, SKPath path, SvgDye dye, float opacity)
    {
        var color = classes.Length > 0 && dye.Colors.TryGetValue(classes[0], out var dyed) ? dyed
            : ink.IsCurrent ? Style.Current ?? dye.Current
            : ink.Color ?? SKColors.Black;
        paint.Shader = ink.Gradient is null ? null : shader ??= file.Gradient(ink.Gradient)?.Shader(path.Bounds);
        paint.Color = color.Faded(ink.Opacity * opacity);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>All shapes in this node as one path, in the coordinates around it.</summary>
    public SKPath Outline()
    {
        using var builder = new SKPathBuilder();
        if (Path is { } own) builder.AddPath(own);
        foreach (var child in children)
        {
            using var part = child.Outline();
            builder.AddPath(part);
        }
        using var outline = builder.Detach();
        var placed = new SKPath();
        outline.Transform(place, placed);
        return placed;
    }
}

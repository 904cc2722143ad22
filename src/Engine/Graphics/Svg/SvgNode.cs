using SkiaSharp;

namespace Calyra.Engine;

/// <summary>A group or a shape of a drawing.</summary>
public sealed class SvgNode
{
    private readonly SvgFile _file;
    private readonly List<SvgNode> _children = [];
    private readonly SKMatrix _place;
    private readonly string? _clip;
    private readonly string[] _classes;
    private readonly bool _isHidden;
    private readonly float _opacity;
    private readonly Func<SKPath?> _shape;
    private SKPath? _path;
    private SKShader? _fillShader, _strokeShader;

    internal SvgNode(SvgFile file, string element, SvgAttributes attributes, SvgStyle inherited)
    {
        _file = file;
        _place = attributes.Transform();
        _clip = attributes.Reference("clip-path");
        _classes = attributes["class"]?.Split(' ') ?? [];
        _isHidden = attributes["display"] == "none";
        _opacity = attributes.Number("opacity", 1);
        _shape = () => SvgShapes.Path(element, attributes);
        Id = attributes["id"];
        Style = inherited.With(attributes);
    }

    public string? Id { get; }
    public IReadOnlyList<SvgNode> Children => _children;
    internal SvgStyle Style { get; }

    /// <summary>The shape's outline without its place on the sheet; null for a group.</summary>
    public SKPath? Path => _path ??= Measured(_shape());

    /// <summary>A path works out its bounds when first asked, which threads that share it must not do at once.</summary>
    private static SKPath? Measured(SKPath? path)
    {
        _ = path?.Bounds;
        return path;
    }

    public bool IsOfClass(string name) => _classes.Contains(name);

    internal void Add(SvgNode child) => _children.Add(child);

    public void Draw(SKCanvas canvas, SvgDye dye)
    {
        if (_isHidden && !_classes.Any(dye.Shown.Contains) || _classes.Any(dye.Hidden.Contains)) return;
        var count = canvas.Save();
        canvas.Concat(_place);
        DrawInPlace(canvas, dye);
        canvas.RestoreToCount(count);
    }

    /// <summary>Draws without the own transform, which for the parts of a sheet is only their place on it.</summary>
    public void DrawInPlace(SKCanvas canvas, SvgDye dye)
    {
        var count = canvas.Save();
        if (_clip is not null && _file.Find(_clip) is { } clip)
        {
            using var outline = clip.Outline();
            canvas.ClipPath(outline, antialias: true);
        }
        var path = Path;
        var isLayer = _opacity < 1 && (path is null || !Style.Fill.IsNone && !Style.Stroke.IsNone);
        using var paint = new SKPaint { IsAntialias = true };
        if (isLayer)
        {
            paint.Color = SKColors.Black.Faded(_opacity);
            canvas.SaveLayer(paint);
        }
        if (path is not null) DrawShape(canvas, path, paint, dye, isLayer ? 1 : _opacity);
        foreach (var child in _children) child.Draw(canvas, dye);
        canvas.RestoreToCount(count);
    }

    private void DrawShape(SKCanvas canvas, SKPath path, SKPaint paint, SvgDye dye, float opacity)
    {
        if (!Style.Fill.IsNone)
        {
            Dip(paint, Style.Fill, ref _fillShader, path, dye, opacity);
            canvas.DrawPath(path, paint);
            if (dye.Outline is { } line && !IsSmallCopy) DrawLine(canvas, path, paint, line, dye.OutlineWidth);
        }
        if (Style.Stroke.IsNone) return;
        Dip(paint, Style.Stroke, ref _strokeShader, path, dye, opacity);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Style.StrokeWidth;
        paint.StrokeCap = Style.Cap;
        paint.StrokeJoin = Style.Join;
        using var dashes = Style.Dashes.Length == 0 ? null : SKPathEffect.CreateDash(Style.Dashes, 0);
        paint.PathEffect = dashes;
        canvas.DrawPath(path, paint);
    }

    private float Scale => MathF.Sqrt(MathF.Abs(_place.ScaleX * _place.ScaleY - _place.SkewX * _place.SkewY));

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
        var color = _classes.Length > 0 && dye.Colors.TryGetValue(_classes[0], out var dyed) ? dyed
            : ink.IsCurrent ? Style.Current ?? dye.Current
            : ink.Color ?? SKColors.Black;
        paint.Shader = ink.Gradient is null ? null : shader ??= _file.Gradient(ink.Gradient)?.Shader(path.Bounds);
        paint.Color = color.Faded(ink.Opacity * opacity);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>All shapes in this node as one path, in the coordinates around it.</summary>
    public SKPath Outline()
    {
        using var builder = new SKPathBuilder();
        if (Path is { } own) builder.AddPath(own);
        foreach (var child in _children)
        {
            using var part = child.Outline();
            builder.AddPath(part);
        }
        using var outline = builder.Detach();
        var placed = new SKPath();
        outline.Transform(_place, placed);
        return placed;
    }
}

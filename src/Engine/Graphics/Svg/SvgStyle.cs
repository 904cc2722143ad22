/*
 * Holds the inherited part of a shape's look. Each node derives its style from its parent's by
 * calling With on its own attributes, beginning at Default for the root, so a finished style needs
 * no walk up the tree. Both types are immutable values, and siblings can't affect each other.
 */
using SkiaSharp;

namespace Calyra.Engine;

/// <summary>What a shape takes over from the groups around it.</summary>
internal readonly record struct SvgStyle
{
    public SvgInk Fill { get; init; }
    public SvgInk Stroke { get; init; }
    public SKColor? Current { get; init; }
    public float StrokeWidth { get; init; }
    public SKStrokeCap Cap { get; init; }
    public SKStrokeJoin Join { get; init; }
    /// <summary>
    /// Null in a style made by default rather than from Default, whose empty array stands for a
    /// solid line.
    /// </summary>
    public float[] Dashes { get; init; }

    public static readonly SvgStyle Default = new()
    {
        Fill = new SvgInk { Color = SKColors.Black, Opacity = 1 },
        Stroke = new SvgInk { Opacity = 1 },
        StrokeWidth = 1,
        Dashes = [],
    };

    /// <summary>
    /// Builds a new value instead of copying this one, so a property added to the style must be set
    /// here too or it is lost at the first child.
    /// </summary>
    public SvgStyle With(SvgAttributes attributes) => new()
    {
        Fill = Fill.With(attributes, "fill"),
        Stroke = Stroke.With(attributes, "stroke"),
        Current = attributes.Color("color") ?? Current,
        StrokeWidth = attributes.Number("stroke-width", StrokeWidth),
        Cap = attributes["stroke-linecap"] switch { null => Cap, "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt },
        Join = attributes["stroke-linejoin"] switch { null => Join, "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter },
        Dashes = attributes.Numbers("stroke-dasharray") switch
        {
            [] => Dashes,
            var odd when odd.Length % 2 == 1 => [.. odd, .. odd],
            var dashes => dashes,
        },
    };
}

/// <summary>One colour, a gradient, the colour of the user (<see cref="IsCurrent"/>), or nothing.</summary>
internal readonly record struct SvgInk
{
    public SKColor? Color { get; init; }
    public string? Gradient { get; init; }
    public bool IsCurrent { get; init; }
    public float Opacity { get; init; }

    /// <summary>
    /// Opacity plays no part: an ink with opacity 0 still counts as present.
    /// </summary>
    public bool IsNone => Color is null && Gradient is null && !IsCurrent;

    public SvgInk With(SvgAttributes attributes, string name)
    {
        // Taken over separately from the colour, so a child can change one and keep the other. Its
        // own value replaces the inherited one and isn't multiplied with it.
        var opacity = attributes.Number(name + "-opacity", Opacity);
        return attributes[name] switch
        {
            null => this with { Opacity = opacity },
            "none" => new SvgInk { Opacity = opacity },
            "currentColor" => new SvgInk { IsCurrent = true, Opacity = opacity },
            _ when attributes.Reference(name) is { } gradient => new SvgInk { Gradient = gradient, Opacity = opacity },
            _ => new SvgInk { Color = attributes.Color(name) ?? SKColors.Black, Opacity = opacity },
        };
    }
}

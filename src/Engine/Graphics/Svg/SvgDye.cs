using SkiaSharp;

namespace Calyra.Engine;

/// <summary>Draws a drawing in other colours: shapes name their colour by the first word of their class.</summary>
public sealed class SvgDye
{
    public static readonly SvgDye None = new();

    /// <summary>Takes the place of <c>currentColor</c>.</summary>
    public SKColor Current { get; init; } = SKColors.Black;

    public IReadOnlyDictionary<string, SKColor> Colors { get; init; } = new Dictionary<string, SKColor>();

    /// <summary>Classes left out, and classes drawn although the file hides them.</summary>
    public IReadOnlySet<string> Hidden { get; init; } = new HashSet<string>();
    public IReadOnlySet<string> Shown { get; init; } = new HashSet<string>();

    /// <summary>A line around every filled shape, for engraved looks.</summary>
    public SKColor? Outline { get; init; }
    public float OutlineWidth { get; init; }
}

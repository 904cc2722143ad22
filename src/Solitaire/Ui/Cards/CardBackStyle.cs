using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Everything in which one card back differs from another.</summary>
public sealed class CardBackStyle
{
    public required int Id { get; init; }
    public required string Name { get; init; }
    public required SKColor Paper { get; init; }

    /// <summary>The panel's colour in the middle and at the rim.</summary>
    public required SKColor Inner { get; init; }
    public required SKColor Outer { get; init; }

    // The pattern's own colours; those a pattern doesn't use are empty.
    public SKColor A { get; init; }
    public SKColor B { get; init; }
    public SKColor C { get; init; }
    public SKColor D { get; init; }

    /// <summary>Lines and emblem. Without it the pattern runs to the panel's rim.</summary>
    public SKColor? Trim { get; init; }
    public string? Emblem { get; init; }
    public SKColor EmblemGround { get; init; }

    /// <summary>Draws around 0, 0, over the whole panel.</summary>
    public required Action<SKCanvas, CardBackStyle> Pattern { get; init; }
}

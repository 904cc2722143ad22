using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>What a button looks like in its states.</summary>
/// <param name="Lip">Seen under the button until it is pressed.</param>
/// <param name="Shine">White on the upper half.</param>
/// <param name="Pressed">The ground while pressed, when it isn't a shade of the usual one.</param>
/// <param name="Hovered">The same for the pointer over it.</param>
public sealed record ButtonKind(Tone Ground, Tone Ink, Tone? Lip = null, float Shine = 0, Tone? Pressed = null, Tone? Hovered = null)
{
    private static readonly Tone None = SKColors.Transparent;

    //                                                 ground              text              lip                          shine
    /// <summary>The thing most people want next; one in each window.</summary>
    public static readonly ButtonKind Primary   = new(Look.Accent,         Look.AccentInk,   Look.Accent2,                0.26f);
    public static readonly ButtonKind Brand     = new(Look.Brand,          Look.BrandInk,    Darker(Look.Brand, 0.28f),   0.13f);
    public static readonly ButtonKind Danger    = new(Look.Danger,         Look.DangerInk,   Darker(Look.Danger, 0.25f),  0.13f);
    public static readonly ButtonKind Soft      = new(Look.Soft,           Look.Brand,       Hovered: Deeper(Look.Soft, 0.05f));
    public static readonly ButtonKind Quiet     = new(None,                Look.Brand,       Pressed: Look.Soft);
    public static readonly ButtonKind QuietDanger = new(None,              Look.Danger,      Pressed: Look.Soft);
    public static readonly ButtonKind Chosen    = new(Look.Brand,          Look.BrandInk);

    /// <summary>On the coloured head of a window.</summary>
    public static readonly ButtonKind OnHead    = new(SKColors.White.Faded(0.14f), SKColors.White, Pressed: SKColors.White.Faded(0.30f), Hovered: SKColors.White.Faded(0.21f))
    { Disabled = SKColors.White.Faded(0.06f), DisabledInk = SKColors.White.Faded(0.45f) };

    /// <summary>On the table.</summary>
    public static readonly ButtonKind Glass     = new(Look.Glass,          SKColors.White,   Pressed: SKColors.White.Faded(0.22f), Hovered: SKColors.White.Faded(0.11f))
    { Line = SKColors.White.Faded(0.12f) };

    public Tone? Line { get; init; }

    public Tone Disabled { get; init; } = Look.Disabled;
    public Tone DisabledInk { get; init; } = Look.DisabledInk;

    private static Tone Darker(Tone tone, float part) => new(tone.Day.Darker(part), tone.Dark.Darker(part));

    private static Tone Lighter(Tone tone, float part) => new(tone.Day.Lighter(part), tone.Dark.Lighter(part));

    /// <summary>Pressed grounds go to black by day and to white in the dark.</summary>
    private static Tone Deeper(Tone tone, float part = 0.10f) => new(tone.Day.Darker(part), tone.Dark.Lighter(1.2f * part));

    private PlateStyle Plain(Tone ground) => new(ground) { Line = Line };

    public PlateStyle Face(bool isEnabled, bool isPressed, bool isHovered) =>
        !isEnabled ? Plain(Ground == None ? None : Disabled)
        : isPressed ? Plain(Pressed ?? Deeper(Ground))
        : isHovered ? Plain(Hovered ?? (Ground == None ? Look.Soft.Faded(0.5f) : Lighter(Ground, 0.06f))) with { Shine = Shine }
        : Plain(Ground) with { Shine = Shine };

    public PlateStyle? LipFace(bool isPressed) => Lip is { } lip ? new PlateStyle(lip) { Shadows = isPressed ? null : UnderLip } : null;

    // The shadow is measured from the face, which lies higher.
    private static readonly Shadow[] UnderLip = [.. Look.ButtonShadow.Select(shadow => shadow with { Down = shadow.Down - PushButton.Travel })];
}

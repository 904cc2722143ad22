using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>One colour with its two looks; used as a colour it gives the one of the present mode.</summary>
public readonly record struct Tone(SKColor Day, SKColor Dark)
{
    public Tone(string day, string dark) : this(SKColor.Parse(day), SKColor.Parse(dark)) { }

    public SKColor Now => Look.IsDark ? Dark : Day;

    public Tone Faded(float opacity) => new(Day.Faded(opacity), Dark.Faded(opacity));

    public static implicit operator SKColor(Tone tone) => tone.Now;
    public static implicit operator SKColorF(Tone tone) => tone.Now;
    public static implicit operator Tone(SKColor color) => new(color, color);
}

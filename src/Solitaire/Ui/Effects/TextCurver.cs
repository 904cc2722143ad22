using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Bends texts along a ribbon: their middle is raised, their ends stay.</summary>
public static class TextCurver
{
    /// <param name="curveScale">How far the middle is raised.</param>
    public static void CurveText(this Text text, float curveScale) => text.Bend = glyph =>
    {
        var (left, right) = (float.MaxValue, float.MinValue);
        foreach (ref readonly var other in text.Glyphs) (left, right) = (Math.Min(left, other.Box.Left), Math.Max(right, other.Box.Right));
        var width = Math.Max(1, right - left);
        var (sin, cos) = MathF.SinCos(MathF.Tau * (glyph.Box.Center.X - left) / width);
        return new GlyphBend(new Vector2(0, curveScale * (1 - cos) / 2), float.RadiansToDegrees(MathF.Atan2(MathF.PI * curveScale * sin, width)));
    };
}

/*
 * Paints the square ground of a level, key or slot from a journey's colours, with the look
 * deciding which layers appear. Draw works from back to front: glow and shadow, lip, face, purple
 * corner, outline, and last the disc for a badge. The order matters, since each layer partly
 * covers those before it.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

public enum JourneyTileLook { Solved, Current, Locked, LockedKey, LockedBadge, OpenSlot, WonSlot }

/// <summary>The ground of a level on the map, and of a key above it.</summary>
public sealed class JourneyTile(JourneyDesign design, JourneyTileLook look) : Picture
{
    private const float Lip = 7, LineWidth = 4, Glow = 26;

    private static readonly SKColor Purple = SKColor.Parse("#C466F5");
    private static readonly SKColor PaperTop = SKColor.Parse("#FFFDF6"), PaperBottom = SKColor.Parse("#F4E4C2"), PaperLip = SKColor.Parse("#EFA024");

    private bool IsPaper => look is JourneyTileLook.Solved or JourneyTileLook.Current;

    public override SKSize Size => new(116, 116);

    /// <summary>
    /// Room for what is painted outside the tile; the glow of the current level reaches much
    /// further (3 * 26 = 78) than the plain shadow.
    /// </summary>
    public override float Overhang(SKSize size) => look == JourneyTileLook.Current ? 3 * Glow : 36;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var area = SKRect.Create(size);
        var radius = 0.3f * size.Width;
        if (look == JourneyTileLook.Current) canvas.DrawShadow(SKRect.Inflate(area, 8, 8), radius, design.CompletedOverlay.Faded(0.85f), Glow);
        canvas.DrawShadow(SKRect.Create(4, 14, size.Width - 8, size.Height - 4), radius, JourneyDesign.Night.Faded(0.45f), 9);
        // The same leaf as the face, 7 lower. The face then covers all but a strip at the bottom,
        // which reads as thickness.
        using var lip = Look.Leaf(SKRect.Create(0, Lip, size.Width, size.Height));
        canvas.Fill(lip, IsPaper ? PaperLip : design.LockedBadgeOverlay);

        using var face = Look.Leaf(area);
        // Slots get the same colour twice, so their gradient is flat. A look not named here is
        // painted as locked.
        var (top, bottom) = look switch
        {
            JourneyTileLook.Solved or JourneyTileLook.Current => (PaperTop, PaperBottom),
            JourneyTileLook.OpenSlot or JourneyTileLook.WonSlot => (design.LockedBadgeOverlay, design.LockedBadgeOverlay),
            _ => (design.Overlay.Lighter(0.10f), design.Overlay),
        };
        using var run = SKShader.CreateLinearGradient(new(0, 0), new(0, size.Height), [top, bottom], SKShaderTileMode.Clamp);
        canvas.Fill(face, run);
        if (look is JourneyTileLook.LockedKey or JourneyTileLook.LockedBadge)
        {
            using var corner = SKShader.CreateRadialGradient(new(size.Width, 0), size.Width * 0.85f, [Purple, Purple.WithAlpha(0)], SKShaderTileMode.Clamp);
            canvas.Fill(face, corner);
        }
        if (!IsPaper)
        {
            // A stroke lies half on each side of its path, so the path is drawn in by half the
            // line width to keep the outline within the face.
            using var inner = Look.Leaf(SKRect.Inflate(area, -LineWidth / 2, -LineWidth / 2));
            canvas.Stroke(inner, look == JourneyTileLook.WonSlot ? design.CompletedOverlay : design.Overlay.Lighter(0.25f), LineWidth);
        }
        if (look == JourneyTileLook.LockedBadge)
            canvas.FillCircle(area.MidX, area.MidY, size.Width * 60 / 168, design.LockedBadgeOverlay.Faded(0.75f));
    }
}

/*
 * Draws a card's back in units of 250 by 355, scaled to the size asked for. Draw lays shadow,
 * paper and edge from the card's corner, then moves 0, 0 to the middle, where panel, pattern and
 * emblem expect it. A style with a Trim gets a framed field and perhaps an emblem; without one the
 * pattern fills the panel and Emblem is not looked at.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A card lying face down. Its paper rim keeps stacked backs apart.</summary>
public sealed class CardBack(CardBackStyle style) : Picture
{
    private static readonly SKRect Panel = SKRect.Create(-118, -170.5f, 236, 341);
    private static readonly SKRect Field = SKRect.Create(-112, -164.5f, 224, 329);
    private const float PanelRadius = 11, FieldRadius = 7, LineWidth = 2, GroundRadius = 205;

    private static readonly SKColor LightEdge = SKColor.Parse("#D9D5CC"), DarkEdge = SKColor.Parse("#3A4262");

    public override SKSize Size => new(CardBody.Width, CardBody.Height);
    public override bool IsQuick => false;

    /// <summary>
    /// Converts card units to the drawn size: at a width of 125 the reach is 32 * 125 / 250 = 16.
    /// </summary>
    public override float Overhang(SKSize size) => CardBody.ShadowReach * size.Width / CardBody.Width;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var count = canvas.Save();
        canvas.Scale(size.Width / CardBody.Width, size.Height / CardBody.Height);
        CardBody.DrawShadow(canvas);
        CardBody.DrawPaper(canvas, style.Paper, style.Paper);
        // Red alone stands for brightness: paper #414A75 has a red of 65 and gets the dark edge.
        CardBody.DrawEdge(canvas, style.Paper.Red > 128 ? LightEdge : DarkEdge);

        canvas.Translate(CardBody.Width / 2, CardBody.Height / 2);
        if (style.Trim is { } trim)
        {
            canvas.FillRect(Panel, style.Outer, PanelRadius);
            DrawField(canvas, Field, FieldRadius);
            canvas.StrokeRect(Field, trim, canvas.Visible(LineWidth), FieldRadius);
            if (style.Emblem is not null) DrawEmblem(canvas, trim);
        }
        else DrawField(canvas, Panel, PanelRadius);
        canvas.RestoreToCount(count);
    }

    private void DrawField(SKCanvas canvas, SKRect area, float radius)
    {
        // The field's corners lie about 199 from the middle, so the gradient nearly reaches Outer
        // there.
        using var ground = SKShader.CreateRadialGradient(new(0, 0), GroundRadius, [style.Inner, style.Outer], SKShaderTileMode.Clamp);
        using var outline = new SKRoundRect(area, radius);
        canvas.FillRect(area, ground, radius);
        // Patterns paint past the rim and may leave the canvas turned, as Sunbeams does; the clip
        // and Restore keep both inside.
        canvas.Save();
        canvas.ClipRoundRect(outline, SKClipOperation.Intersect, antialias: true);
        style.Pattern(canvas, style);
        canvas.Restore();
    }

    private void DrawEmblem(SKCanvas canvas, SKColor trim)
    {
        canvas.FillCircle(0, 0, 42, style.Outer);
        canvas.FillCircle(0, 0, 39, trim);
        canvas.FillCircle(0, 0, 35.5f, style.EmblemGround);
        var (sign, height) = style.Emblem switch
        {
            "star" => (CardBackPatterns.Star, 54f),
            "moon" => (CardBackPatterns.Moon, 42f),
            _ => (CardPips.Sign("calyra", Suit.DIAMOND), 40f),
        };
        // Dividing by the sign's own height makes it as tall as the switch says, whatever units
        // its path uses.
        CardBackPatterns.Stamp(canvas, sign, 0, 0, height / sign.TightBounds.Height, trim);
    }
}

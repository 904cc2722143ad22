/*
 * Draws a journey's postcards in two ways, both by letting another picture draw itself on a
 * prepared canvas. PostcardHeader crops a postcard to a wide strip, while FramedPostcard adds
 * shadow, metal edge, white border and medal. In the second, one stage number picks the metal, the
 * postcard and the badge, so the three must stay in the same order.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A postcard's middle, as much of it as fills the place.</summary>
public sealed class PostcardHeader(Picture postcard) : Picture
{
    public override SKSize Size => new(900, 380);
    public override bool IsOpaque => true;
    public override bool IsQuick => false;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        // The larger ratio covers both sides and the rest is cut off evenly. A postcard of 900 by
        // 600 in a place of 900 by 380 keeps scale 1 and loses 110 above and below.
        var scale = Math.Max(size.Width / postcard.Size.Width, size.Height / postcard.Size.Height);
        var whole = new SKSize(postcard.Size.Width * scale, postcard.Size.Height * scale);
        canvas.ClipRect(SKRect.Create(size));
        canvas.Translate((size.Width - whole.Width) / 2, (size.Height - whole.Height) / 2);
        postcard.Draw(canvas, whole);
    }
}

/// <summary>A postcard as it is collected: in its frame, with the badge that brought it on a corner.</summary>
public sealed class FramedPostcard(JourneyDesign design, int stage) : Picture
{
    private const float Edge = 3, Border = 11, Radius = 16, MedalPart = 0.1875f, MedalInwards = 0.05f;

    private static readonly SKColor[] Metals = Colors.ParseAll("#C97B4A #AEBBD2 #F2B233");

    public override SKSize Size => new(900, 600);
    public override bool IsQuick => false;
    /// <summary>
    /// The medal sticks out by half its size less the inset: at a width of 900 that is 84.375 - 45
    /// = 39.375, with 30 more for the shadow.
    /// </summary>
    public override float Overhang(SKSize size) => 30 + size.Width * (MedalPart / 2 - MedalInwards);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var area = SKRect.Create(size);
        canvas.DrawShadow(SKRect.Create(4, 10, size.Width - 8, size.Height - 4), Radius, Look.ShadowColor.Now.Faded(0.3f), 7);
        canvas.FillRect(area, Metals[stage], Radius);
        canvas.FillRect(SKRect.Inflate(area, -Edge, -Edge), SKColors.White, Radius - Edge);
        var inner = SKRect.Inflate(area, -Border, -Border);
        canvas.Save();
        using var corners = new SKRoundRect(inner, Radius - Border);
        canvas.ClipRoundRect(corners, antialias: true);
        canvas.Translate(Border, Border);
        design.Postcards[stage].Draw(canvas, inner.Size);
        // Ends the clip and the shift of the postcard; otherwise the medal would be cut at the
        // inner frame.
        canvas.Restore();

        var medal = size.Width * MedalPart;
        var inwards = size.Width * MedalInwards;
        canvas.Translate(size.Width - inwards - medal / 2, size.Height - inwards - medal / 2);
        design.BadgesOut[stage].Draw(canvas, new SKSize(medal, medal));
    }
}

using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The shadow of cards in the hand, one for all that hang together.</summary>
public sealed class LiftedShadow : Picture
{
    private const float Reach = CardBody.LiftedDepth + 3 * CardBody.LiftedBlur;

    public static readonly LiftedShadow Instance = new();

    public override SKSize Size => new(CardBody.Width, CardBody.Height);

    public override float Overhang(SKSize size) => Reach * size.Width / CardBody.Width;

    /// <summary>Between its ends the shadow of a long run is the same all along.</summary>
    public override SKSize Core(SKSize size) =>
        size with { Height = MathF.Min(size.Height, 2 * (CardBody.Radius + Reach) * size.Width / CardBody.Width) };

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        var scale = size.Width / CardBody.Width;
        var count = canvas.Save();
        canvas.Scale(scale);
        CardBody.DrawLiftedShadow(canvas, size.Height / scale);
        canvas.RestoreToCount(count);
    }
}

using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <param name="color">That of the suit when none is given, as legible as the words around it.</param>
internal sealed class SuitSign(Suit suit, SKColor? color = null) : Picture
{
    private static readonly Tone Red = new(Look.SuitRed, Look.Danger.Dark), Black = new(Look.SuitBlack, Look.Ink.Dark);

    public override SKSize Size => new(100, 100);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Translate(size.Width / 2, size.Height / 2);
        canvas.Scale(size.Height / 112);
        canvas.Fill(CardPips.Sign("calyra", suit), color ?? (suit is Suit.HEART or Suit.DIAMOND ? Red : Black));
    }
}

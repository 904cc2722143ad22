/*
 * Draws the decoration between a card's paper and its index, chosen by the style's Frame. Line and
 * Deco are thin and need isFine; without it they match no case and nothing is drawn, while Edge
 * and Bar appear at either setting.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

internal static class CardFrames
{
    private const float BarHeight = 88;

    public static void Draw(SKCanvas canvas, CardFrontStyle style, Suit suit, bool isFine)
    {
        switch (style.Frame)
        {
            case CardFrame.Line when isFine:
                CardBody.DrawLine(canvas, style.FrameColor, 6.5f, 1.8f);
                break;
            case CardFrame.Deco when isFine:
                // Half the 2.2 stroke is added to the inset, so at that width its outer side lies
                // 6 from the card's edge.
                using (var notched = Notched(6 + 1.1f, 9)) canvas.Stroke(notched, style.FrameColor, canvas.Visible(2.2f));
                break;
            case CardFrame.Edge:
                CardBody.DrawLine(canvas, style.SuitColor(suit), 1.2f, 6);
                break;
            case CardFrame.Bar:
                canvas.Save();
                // Clipping the full rounded card shape gives the bar the card's own round top
                // corners and a straight lower side.
                canvas.ClipRect(new SKRect(0, 0, CardBody.Width, canvas.SnapY(BarHeight)));
                canvas.FillRect(CardBody.Area, style.SuitColor(suit), CardBody.Radius);
                canvas.Restore();
                break;
        }
    }

    private static SKPath Notched(float inset, float notch) => CanvasDrawing.Path(path =>
    {
        var (left, top, right, bottom) = (inset, inset, CardBody.Width - inset, CardBody.Height - inset);
        path.AddPoly(
        [
            new(left + notch, top), new(right - notch, top), new(right - notch, top + notch), new(right, top + notch),
            new(right, bottom - notch), new(right - notch, bottom - notch), new(right - notch, bottom), new(left + notch, bottom),
            new(left + notch, bottom - notch), new(left, bottom - notch), new(left, top + notch), new(left + notch, top + notch),
        ], close: true);
    });
}

/*
 * Turns a gradient's attributes and stops into a shader for one shape, reading the geometry once
 * and fitting it to the shape's box only when the shader is made.
 */
using SkiaSharp;

namespace Calyra.Engine;

internal sealed class SvgGradient(bool isRadial, SvgAttributes attributes, SKColor[] colors, float[] offsets)
{
    private readonly bool fillsBox = attributes["gradientUnits"] != "userSpaceOnUse";
    private readonly SKPoint start = isRadial
        ? new(attributes.Number("cx", 0.5f), attributes.Number("cy", 0.5f))
        : new(attributes.Number("x1"), attributes.Number("y1"));
    private readonly SKPoint end = new(attributes.Number("x2", 1), attributes.Number("y2"));
    private readonly float radius = attributes.Number("r", 0.5f);

    public SKShader Shader(SKRect box)
    {
        // Without user space units the geometry is in fractions of the box: 0.5 across a box with
        // left 10 and width 40 lands at 30.
        var place = fillsBox
            ? new SKMatrix(box.Width, 0, box.Left, 0, box.Height, box.Top, 0, 0, 1)
            : SKMatrix.Identity;
        return isRadial
            ? SKShader.CreateRadialGradient(start, radius, colors, offsets, SKShaderTileMode.Clamp, place)
            : SKShader.CreateLinearGradient(start, end, colors, offsets, SKShaderTileMode.Clamp, place);
    }
}

/*
 * Paints a fan of triangles around the middle, filled with one radial gradient that fades to
 * nothing at the radius, so their straight outer edges are not seen.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Soft light behind Kiv at a win, from the middle of its square to the edges.</summary>
public sealed class WinRays : Picture
{
    public static readonly WinRays Shared = new();

    private const int Rays = 14;
    /// <summary>
    /// In radians, to either side of a ray's middle. A ray is thus 0.22 wide while the rays are
    /// about 0.449 apart, which leaves gaps nearly as wide as the rays.
    /// </summary>
    private const float HalfRay = 0.11f;

    private static readonly SKColor Light = SKColor.Parse("#FFE9B0");

    public override SKSize Size => new(1900, 1900);

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Save();
        canvas.Translate(size.Width / 2, size.Height / 2);
        var radius = size.Width / 2;
        using var fading = SKShader.CreateRadialGradient(default, radius, [Light.Faded(0.34f), Light.Faded(0.10f), Light.WithAlpha(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        using var rays = CanvasDrawing.Path(path =>
        {
            for (var ray = 0; ray < Rays; ray++)
            {
                // Angle 0 points straight up, since x takes the sine and y the negative cosine;
                // from there the rays go round clockwise.
                var angle = MathF.Tau * ray / Rays;
                path.MoveTo(0, 0);
                path.LineTo(radius * MathF.Sin(angle - HalfRay), -radius * MathF.Cos(angle - HalfRay));
                path.LineTo(radius * MathF.Sin(angle + HalfRay), -radius * MathF.Cos(angle + HalfRay));
                path.Close();
            }
        });
        canvas.Fill(rays, fading);
        canvas.Restore();
    }
}

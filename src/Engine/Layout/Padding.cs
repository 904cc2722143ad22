/*
 * Keeps four side widths and answers by axis: Padding(1, 2, 3, 4) gives 2 before and 6 for both
 * vertically.
 */
namespace Calyra.Engine;

/// <summary>Room kept free on the four sides.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public static Padding All(float width) => new(width, width, width, width);

    internal float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;
    internal float Both(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}

/*
 * Shows a turning wheel of leaves as a sign of waiting. On puts the shared white picture and a
 * tint on a node, then adds the component that turns the node in each frame.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Twelve leaves that go round while something is awaited.</summary>
public sealed class LeafWheel : Component, IEachFrame
{
    private const float SecondsForTurn = 1.2f;
    private const int Leaves = 12;

    public static LeafWheel On(Node node)
    {
        node.AddPicture(Wheel.Shared).Touchable = false;
        node.Add<Tint>(tint => tint.Tone = Look.Brand);
        return node.Add<LeafWheel>();
    }

    /// <summary>
    /// Worked out from the time instead of added up, so the frame rate doesn't matter: at 1.5
    /// seconds 1.5 / 1.2 % 1 = 0.25, which gives -90 degrees.
    /// </summary>
    void IEachFrame.EachFrame() => Node.Rotation = new Vector3(0, 0, -360 * (World!.Time / SecondsForTurn % 1));

    private sealed class Wheel : Picture
    {
        public static readonly Wheel Shared = new();

        public override SKSize Size => new(200, 200);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            const float inner = 40, length = 54;
            canvas.Scale(size.Width / Size.Width);
            canvas.Translate(Size.Width / 2, Size.Height / 2);
            for (var leaf = 1; leaf <= Leaves; leaf++)
            {
                // Stands before Save, so the turns of 30 degrees add up, while the shift and scale
                // of each leaf are undone by Restore.
                canvas.RotateDegrees(360f / Leaves);
                canvas.Save();
                canvas.Translate(0, -inner);
                canvas.Scale(length / BackgroundRecipes.LeafLength);
                canvas.Fill(BackgroundRecipes.Leaf, SKColors.White.Faded((float)leaf / Leaves));
                canvas.Restore();
            }
        }
    }
}

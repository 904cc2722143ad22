/*
 * Runs the animation steps of CalyraCommon on a headless host and checks where they have brought a
 * node halfway and after their end. Run does the shared work: it starts a step on the image, moves
 * time on in two parts and reads the state after each. The jumping and scrolling tests drive the
 * host themselves. One image node serves a whole test, so each step starts from what the one
 * before it left.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire.Tests;

public sealed class UiStepsTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Image image;

    public UiStepsTests() => image = new Node("Moved", host.World.Root).Add<Image>();

    public void Dispose() => host.Dispose();

    /// <summary>Each step takes a second; the state is told in its middle and after its end.</summary>
    private (T Middle, T End) Run<T>(IEnumerator<Wait?> step, Func<T> state)
    {
        // Half a second is the middle of a one-second step; 0.5 + 0.6 = 1.1 seconds lies just past
        // its end, so the end state can be compared exactly.
        image.Run(step);
        host.Seconds(0.5f);
        var middle = state();
        host.Seconds(0.6f);
        return (middle, state());
    }

    [Fact]
    public void GradientsFadeAsAWhole()
    {
        image.Gradient = CornerColors.Down(SKColors.Red, SKColors.Blue);
        var (middle, end) = Run(CalyraCommon.FadeGradient(image, 1, 1, 0), () => image.Gradient);
        Assert.Equal((0.5f, 0.5f), (middle.TopLeft.Alpha, middle.BottomRight.Alpha), Near);
        Assert.Equal(CornerColors.Down(SKColors.Red, SKColors.Blue).WithAlpha(0), end);
    }

    [Fact]
    public void NodesMoveTurnAndGrowTogether()
    {
        var node = image.Node;
        var (from, to, turn) = (new Vector2(10, 20), new Vector2(110, 220), new Vector3(0, 0, 90));

        var scaled = Run(CalyraCommon.MoveObjectLocalPositionWhileChangingScaleAndRotation(
            node, 1, from, to, Vector2.One, new Vector2(3), Vector3.Zero, turn), () => (node.LocalPosition.X, node.Scale.Y));
        Assert.Equal((60, 2), scaled.Middle, Near);
        Assert.Equal(((110f, 3f), turn), (scaled.End, node.Rotation));

        var sized = Run(CalyraCommon.MoveObjectLocalPositionWhileChangingRectWidthAndHeightAndRotation(
            node, 1, from, to, new Vector2(100), new Vector2(300, 200), turn, Vector3.Zero), () => (node.LocalPosition.Y, node.Width));
        Assert.Equal((120, 200), sized.Middle, Near);
        Assert.Equal(((220f, 300f), Vector3.Zero), (sized.End, node.Rotation));

        // The node still has the scale 3 by 3 of the first step, and this one is given only its
        // goals: 3 to 1 is 2 halfway, 3 to 5 is 4.
        var grown = Run(CalyraCommon.ChangeScaleGradually(node, 1, 1, 5), () => (node.Scale.X, node.Scale.Y));
        Assert.Equal((2, 4), grown.Middle, Near);
        Assert.Equal((1, 5), grown.End);
    }

    [Fact]
    public void AttentionIsDrawnForAsLongAsItIsWanted()
    {
        var node = image.Node;
        var place = node.AnchoredPosition;
        var jumps = image.Run(CalyraCommon.JumpEffect(node));
        for (var jump = 0; jump < 2; jump++)
        {
            // Seeing the node 40 up and then exactly back, twice over, shows that the jump repeats
            // until it is stopped.
            Assert.True(host.Until(() => node.AnchoredPosition.Y >= place.Y + 40, 2));
            Assert.True(host.Until(() => node.AnchoredPosition == place, 2));
        }
        jumps.Stop();
        host.Seconds(1);
        Assert.Equal(place, node.AnchoredPosition);
    }

    /// <summary>
    /// The row's middle comes to the middle of the view: row 1 has its middle at 150, less half the
    /// view of 300 gives 0. Row 10 gives 1050 - 150 = 900, where the list already stands.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(10, 10 * 100 + 50 - 150)]
    public void ListsShowTheirRow(int row, float position)
    {
        var view = new Node("View", host.World.Root) { Size = new Vector2(200, 300) };
        var list = new Node("List", view) { Size = new Vector2(200, 2000) };
        var scroll = view.Add<ScrollView>(added => added.Content = list);
        scroll.Position = 900;
        var top = new Vector2(0, 1);
        var target = new Node("Row", list) { AnchorMin = top, AnchorMax = top, Pivot = top, Size = new Vector2(200, 100), AnchoredPosition = new Vector2(0, -100 * row) };

        scroll.Run(CalyraCommon.ScrollListToRow(target, scroll, 300, 0.5f));
        host.Seconds(1);
        Assert.Equal(position, scroll.Position, 0.01);
    }

    /// <summary>
    /// Adds both differences and allows 0.02 plus 2 percent of the first expected value, so 60 may
    /// be off by 1.22 but 0.5 only by 0.03.
    /// </summary>
    private static bool Near((float, float) expected, (float, float) actual) =>
        Math.Abs(expected.Item1 - actual.Item1) + Math.Abs(expected.Item2 - actual.Item2) < 0.02f * (1 + Math.Abs(expected.Item1));
}

using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// After a win the cards leave the board and fly, far smaller than they lay.
public sealed partial class CardUIConnector
{
    /// <summary>Below it the pixels of the board are far too fine, and making them coarser takes longer than a frame.</summary>
    private const float SmallFrom = 0.5f;

    /// <summary>The shadows of cards that lie on each other add up to black: those below stay hidden for this part of their way.</summary>
    private const float SpreadOutAfter = 0.2f;

    private float widestUncovered;
    private Image? small;
    private Task smallIsDrawn = Task.CompletedTask;

    /// <summary>On the board.</summary>
    public Vector2 Middle => Node.AnchoredPosition - new Vector2(0, Node.Height * Node.Scale.Y / 2);

    /// <summary>Nothing that belonged to its place on the board may stay.</summary>
    /// <param name="flyingWidth">How wide it will be: it is drawn in that size on another thread.</param>
    public void TakeOff(float flyingWidth)
    {
        image.Rim = WholeRim;
        SetHighlight(true);
        var front = Hub.GetCardSprite(Card.Suit, Card.Rank, isFacingFront: true);
        widestUncovered = float.Lerp(Node.Width, flyingWidth, SpreadOutAfter);
        var part = flyingWidth / Node.Width;
        small = new Node("Small", Node) { SizeDelta = Node.Size * part, Scale = new Vector2(1 / part) }.AddPicture(front);
        (small.Touchable, small.Shown) = (false, false);
        smallIsDrawn = small.Prepare(front);
    }

    public void FlyTo(Vector2 middle, float width)
    {
        Node.Scale = new Vector2(width / Node.Width);
        Node.AnchoredPosition = middle + new Vector2(0, Node.Height * Node.Scale.Y / 2);
        if (small is not { Shown: false }) return;
        if (width <= widestUncovered) IsCovered = false;
        if (Node.Scale.X <= SmallFrom && smallIsDrawn.IsCompleted) (small.Shown, image.Shown) = (true, false);
    }
}

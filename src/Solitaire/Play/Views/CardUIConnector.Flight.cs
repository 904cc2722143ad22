using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// After a win the cards leave the board and fly, far smaller than they lay.
public sealed partial class CardUIConnector
{
    /// <summary>Where its pixels are twice as fine as needed, and it is small enough for those of the flight.</summary>
    private const float PartToChangePictureAt = 0.5f;

    private SmallCard? smallPicture;
    private Task? smallPictureIsDrawn;

    /// <summary>On the board.</summary>
    public Vector2 Middle => Node.AnchoredPosition - new Vector2(0, Node.Height * Node.Scale.Y / 2);

    /// <summary>Nothing that belonged to its place on the board may stay. Its small picture is drawn ahead, elsewhere.</summary>
    /// <param name="flyingWidth">How wide it will be.</param>
    public void TakeOff(float flyingWidth)
    {
        IsCovered = false;
        image.Rim = WholeRim;
        SetHighlight(true);
        if (!Hub.IsDrawn) return;
        smallPicture = SmallCard.Of(Hub.GetCardSprite(Card.Suit, Card.Rank, Card.IsFacingFront));
        smallPictureIsDrawn = Hub.PrepareInGameCanvas(smallPicture, new SKSize(flyingWidth, flyingWidth * Node.Height / Node.Width));
    }
}

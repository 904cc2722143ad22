/*
 * Shows one story album as a titled group with its cards in a row. On chooses a picture for each
 * card: the framed one that opens on a tap, the partly covered one of the card in progress, or the
 * plain cover. The layout asks Preferred for the height and then calls Arrange; both use CardSize,
 * so the room asked for and the places given agree. The window fades and prepares the cards
 * through PicturesAlpha and PreparePictures.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>One album: its name and its six pictures, with covers where they are still to win.</summary>
public sealed class KivAlbumCollectibleLineUiConnector : Component, ILayoutSize, ILayoutArranger
{
    /// <summary>
    /// Lengths in layout units, except GapPart, which is a share of the node's width.
    /// </summary>
    private const float Edge = 24, TitleTop = 18, TitleHeight = 60, CardsTop = 88, Below = 30, GapPart = 0.016f;

    private readonly List<Image> cards = [];

    private Text title = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    /// <param name="opened">Gets a complete picture that was tapped.</param>
    public static KivAlbumCollectibleLineUiConnector On(Node column, int albumIndex, CollectiblesAlbumsUiData progress, Action<Image> opened)
    {
        var album = AllElementsForUIFromInspector.kivStoriesCards[albumIndex];
        var node = new Node("Album", column);
        var made = new KivAlbumCollectibleLineUiConnector();
        node.AddPlate(PlateStyle.Group).Touchable = false;
        made.title = node.AddText(Look.BoldRow, Look.Ink, () => Localization.KivStoriesAlbumTitleText(album.AlbumTitle), TextAlignment.Left);
        for (var card = 0; card < album.AlbumSprites.Count; card++)
        {
            var isComplete = progress.IsCardComplete(albumIndex, card);
            // A complete card is tested first, so it shows its framed picture even if the indexes
            // still point to it.
            var image = new Node("Card", node).AddPicture(
                isComplete ? album.FramedSprites[card]
                : (albumIndex, card) == (progress.CurrentAlbumIndex, progress.CurrentCardIndex) ? Unfinished(album.AlbumSprites[card], progress)
                : FramedStory.Covered);
            // The image is declared inside the loop, so each handler opens its own card.
            if (isComplete) image.Node.Add<Button>(button => button.OnTap = () => opened(image));
            else image.Touchable = false;
            made.cards.Add(image);
        }
        // Joined to the node only now that title and cards exist: the layout methods use both, and
        // CardSize divides by the number of cards.
        node.Add(made);
        return made;
    }

    /// <summary>
    /// Passes on the pieces that are still covered: if a card had four pieces and 0 and 2 were
    /// revealed, these would be 1 and 3.
    /// </summary>
    private static FramedStory Unfinished(Picture picture, CollectiblesAlbumsUiData progress) =>
        new(picture, [.. Enumerable.Range(0, KivStoriesAlbumSetup.PiecesOfCard).Except(progress.CurrentCardRevealedPiecesIds)]);

    public float PicturesAlpha
    {
        set
        {
            foreach (var card in cards) card.Alpha = value;
        }
    }

    public void PreparePictures()
    {
        foreach (var card in cards) card.Prepare(card.Picture!);
    }

    /// <summary>
    /// Leaves the width open with -1. The height follows from the node's width, so that must be
    /// settled before the vertical axis is asked for.
    /// </summary>
    float ILayoutSize.Preferred(Axis axis) => axis == Axis.Horizontal ? -1 : CardsTop + CardSize.Y + Below;

    private Vector2 CardSize
    {
        get
        {
            // The cards and the gaps between them fill the width inside the edges. With six cards
            // in 1000 the gap is 16 and a card about 145.3 wide: 6 * 145.3 + 5 * 16 gives 952,
            // which is 1000 less twice 24.
            var width = (Node.Width - 2 * Edge) / cards.Count - Node.Width * GapPart * (cards.Count - 1) / cards.Count;
            return new Vector2(width, width * StoryCard.Height / StoryCard.Width);
        }
    }

    void ILayoutArranger.Arrange(Axis axis)
    {
        // Both directions are placed in the vertical pass, as the cards' height depends on the
        // final width.
        if (axis != Axis.Vertical) return;
        title.Node.Across(TitleTop, TitleHeight, Edge + 4, Edge);
        var (size, gap) = (CardSize, Node.Width * GapPart);
        for (var card = 0; card < cards.Count; card++) cards[card].Node.At(Side.TopLeft, Edge + card * (size.X + gap), CardsTop, size.X, size.Y);
    }
}

/*
 * Builds a framed picture of a theme item as one node, so that moving or scaling it takes frame
 * and content along. The item's type picks the frame and its measures; card fronts show a row of
 * cards, other types a single rounded picture.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A theme item in a golden frame.</summary>
public static class FramedReward
{
    private const float Edge = 44;

    /// <summary>The frames as they are drawn, with the window for the item between their edges.</summary>
    private static readonly Dictionary<ThemesItemType, (string Frame, Vector2 Size, float Radius)> Frames = new()
    {
        [ThemesItemType.BACKGROUND] = ("flight-background", new(388, 537), 28),
        [ThemesItemType.CARD_FRONT] = ("flight-card-front", new(522, 388), 28),
        [ThemesItemType.CARD_BACK] = ("flight-card-back", new(338, 443), 17),
    };

    /// <returns>A node in the middle of the parent, to be moved as a whole.</returns>
    public static Node AddFramedReward(this Node parent, ThemesItemUiData item, float scale)
    {
        // A type without an entry in Frames throws here, so a new one needs its row first.
        var (frame, size, radius) = Frames[item.ThemesItemSetup.ItemType];
        var reward = new Node("Reward", parent).AtMiddle(0, 0, size.X, size.Y);
        reward.Scale = new Vector2(scale);
        var window = new Node("Window", reward).Fill(Edge, Edge, Edge, Edge);
        // Only the first preview counts for other types, and there must be one.
        if (item.ThemesItemSetup.ItemType == ThemesItemType.CARD_FRONT) AddCards(window, item.PreviewSprites, radius);
        else window.AddPicture(RoundedPicture.Of(item.PreviewSprites[0], radius)).Touchable = false;
        // Added last, to lie over the edges of the content.
        new Node("Frame", reward).Fill().AddPicture(Drawings.Part("progress/win", frame, size.X, size.Y)).Touchable = false;
        return reward;
    }

    private static void AddCards(Node window, IReadOnlyList<Picture> cards, float radius)
    {
        const float width = 122, step = 72;
        window.AddPlate(new PlateStyle(Look.Paper.Day) { Radius = radius }).Touchable = false;
        for (var index = 0; index < cards.Count; index++)
        {
            // Centres the row: three cards stand at -72, 0 and 72, four at -108, -36, 36 and 108.
            // At 122 wide they overlap by 50.
            var x = (index - (cards.Count - 1) / 2f) * step;
            // Even cards sit at -6, odd ones at 6.
            var card = new Node("Card", window).AtMiddle(x, index % 2 * 12 - 6, width, width * CardBody.Aspect);
            card.AddPicture(cards[index]).Touchable = false;
        }
    }
}

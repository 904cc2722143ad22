using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The 52 pictures of one set, with the overlaps at which its corners stay readable.</summary>
public sealed class CardFrontSet
{
    private static readonly CardFrontSet[] Sets = [.. CardFrontStyles.All.Select(style => new CardFrontSet(style))];
    private static readonly Dictionary<int, Picture> Backs = CardBackStyles.All.ToDictionary(style => style.Id, style => (Picture)new CardBack(style));

    private readonly CardFront[] pictures;

    private CardFrontSet(CardFrontStyle style)
    {
        pictures = [.. Enum.GetValues<Suit>().SelectMany(suit => Enum.GetValues<Rank>().Select(rank => new CardFront(style, suit, rank)))];
        if (style.Index == CardIndex.Grand) (MarginBetweenRevealedCard, MarginInPiramidBetweenCardsRows, MarginInTripeaksBetweenCardsRows) = (0.35f, 0.36f, 0.38f);
    }

    public static CardFrontSet Default => Sets[Constants.DEFAULT_CARD_FRONT_ID];
    public static Picture DefaultBack => Backs[Constants.DEFAULT_CARD_BACK_ID];

    // In card heights
    public float MarginBetweenRevealedCard { get; } = 0.32f;
    public float MarginInPiramidBetweenCardsRows { get; } = 0.33f;
    public float MarginInTripeaksBetweenCardsRows { get; } = 0.37f;

    public CardFront this[Suit suit, Rank rank] => pictures[(int)suit * 13 + (int)rank];

    public static CardFrontSet Of(int id) => Sets[id];

    public static Picture BackOf(int id) => Backs[id];
}

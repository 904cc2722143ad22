/*
 * Builds one set of 52 faces for each entry of CardFrontStyles.All and one picture for each back
 * style, once, in static fields that the whole program shares. Faces lie in flat arrays, suit
 * after suit, and PlaceOf turns a suit and rank into the index that the indexer, WithLargeSign and
 * Preview use. The constructor is private, so sets are reached through Default or Of.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The 52 pictures of one set, with the overlaps at which its corners stay readable.</summary>
public sealed class CardFrontSet
{
    /// <summary>
    /// Indexed by position, not by Id, so Of(id) is right only while the list holds its styles in
    /// id order from 0. Backs are looked up by their Id instead.
    /// </summary>
    private static readonly CardFrontSet[] Sets = [.. CardFrontStyles.All.Select(style => new CardFrontSet(style))];
    private static readonly Dictionary<int, Picture> Backs = CardBackStyles.All.ToDictionary(style => style.Id, style => (Picture)new CardBack(style));

    private readonly CardFront[] pictures;
    /// <summary>
    /// Built on first request, since the ordinary faces in pictures serve the indexer without them.
    /// </summary>
    private readonly Lazy<CardFront[]> withLargeSign, whole;

    private CardFrontSet(CardFrontStyle style)
    {
        SmallestMarginBetweenRevealedCard = style.IndexDepth;
        pictures = AllCards(style, CardDetail.BySize);
        withLargeSign = new Lazy<CardFront[]>(() => AllCards(style, CardDetail.LargeSign));
        whole = new Lazy<CardFront[]>(() => AllCards(style, CardDetail.Whole));
        IsLargeCardsSet = style.Index == CardIndex.Grand;
    }

    /// <summary>
    /// Suits on the outside and ranks on the inside, in ascending enum value: the order PlaceOf
    /// relies on.
    /// </summary>
    private static CardFront[] AllCards(CardFrontStyle style, CardDetail detail) =>
        [.. Enum.GetValues<Suit>().SelectMany(suit => Enum.GetValues<Rank>().Select(rank => new CardFront(style, suit, rank, detail)))];

    public static CardFrontSet Default => Sets[Constants.DEFAULT_CARD_FRONT_ID];
    public static Picture DefaultBack => Backs[Constants.DEFAULT_CARD_BACK_ID];

    // In card heights
    public float MarginBetweenRevealedCard => 0.32f;
    public float SmallestMarginBetweenRevealedCard { get; }
    public float MarginInPiramidBetweenCardsRows => 0.33f;
    public float MarginInTripeaksBetweenCardsRows => 0.37f;

    public IReadOnlyList<Picture> Pictures => pictures;

    public bool IsLargeCardsSet { get; }

    /// <summary>Five faces that show what the set is like, at any size.</summary>
    public IReadOnlyList<Picture> Preview =>
    [
        Whole(Suit.SPADE, Rank.NINE), Whole(Suit.HEART, Rank.TEN), Whole(Suit.SPADE, Rank.JACK), Whole(Suit.DIAMOND, Rank.QUEEN), Whole(Suit.CLUB, Rank.KING),
    ];

    private CardFront Whole(Suit suit, Rank rank) => whole.Value[PlaceOf(suit, rank)];

    public CardFront this[Suit suit, Rank rank] => pictures[PlaceOf(suit, rank)];

    /// <summary>For pictures that explain something: readable at any size.</summary>
    public CardFront WithLargeSign(Suit suit, Rank rank) => withLargeSign.Value[PlaceOf(suit, rank)];

    /// <summary>
    /// Needs suits and ranks numbered from 0 without gaps: suit 2 and rank 4 give 2 * 13 + 4 = 30.
    /// </summary>
    private static int PlaceOf(Suit suit, Rank rank) => (int)suit * 13 + (int)rank;

    public static CardFrontSet Of(int id) => Sets[id];

    public static Picture BackOf(int id) => Backs[id];
}

namespace Calyra.Solitaire;

/// <summary>
/// Turns a deal number into one fixed card order. The premade deal lists depend on every step,
/// so build order, reordering and generator stay exactly as they are.
/// </summary>
public sealed class Deck
{
    private static readonly Suit[] SuitsInBuildOrder = Enum.GetValues<Suit>();

    private readonly List<Card> cards = [];
    private int cardsNumerator;
    private int currentSeed;

    /// <param name="rules">What the deck is made of.</param>
    /// <param name="currentSeed">The deal number.</param>
    /// <param name="isSpecialHighestRank">True in journey levels whose suits end below or above the usual card.</param>
    /// <param name="highestRank">That last card.</param>
    public Deck(DeckRules rules, int currentSeed, bool isSpecialHighestRank = false, Rank? highestRank = null)
    {
        this.currentSeed = currentSeed;
        var topRank = isSpecialHighestRank && highestRank is { } special ? special
            : rules.RankTenCap ? Rank.TEN
            : Rank.KING;

        var built = Build(rules, topRank);
        RotateGroupsOfFour(built);
        Shuffle(built);
    }

    public int NextSeed()
    {
        currentSeed = (int)(unchecked((uint)currentSeed * 214013u + 2531011u) & 0x7FFFFFFF);
        return (currentSeed >> 16) & 0x7FFF;
    }

    public Card DrawTopCard(bool shouldDealTheCardRevealed) => DrawCard(cards[0], shouldDealTheCardRevealed);

    public Card DrawSpecificCard(Suit suit, Rank rank, bool shouldDealTheCardRevealed) =>
        DrawCard(cards.First(card => card.Suit == suit && card.Rank == rank), shouldDealTheCardRevealed);

    public Card DrawSpecificCardById(int id, bool shouldDealTheCardRevealed) =>
        DrawCard(cards.First(card => card.Id == id), shouldDealTheCardRevealed);

    public Card DrawCard(Card card, bool shouldDealTheCardRevealed)
    {
        card.Flip(shouldDealTheCardRevealed, true);
        cards.Remove(card);
        return card;
    }

    public List<Card> DrawAllCards()
    {
        List<Card> cards = [.. this.cards];
        this.cards.Clear();
        return cards;
    }

    private List<Card> Build(DeckRules rules, Rank topRank)
    {
        var built = new List<Card>(rules.NumberOfCardsInDeck);
        switch (rules.DeckShuffleType)
        {
            case DeckShuffleType.CLASSIC_FREECELL:
                for (var pack = 0; pack < rules.PacksAmount; pack++)
                    for (var rank = Rank.ACE; rank <= Rank.KING; rank++)
                        foreach (var suit in SuitsInBuildOrder) AddCard(suit, rank);
                break;
            case DeckShuffleType.SPIDER_SUIT2:
                for (var pack = 0; pack < rules.PacksAmount; pack++) AddSuit(Suit.HEART);
                for (var pack = 0; pack < rules.PacksAmount; pack++) AddSuit(Suit.SPADE);
                break;
            default:
                for (var pack = 0; pack < rules.PacksAmount; pack++)
                    foreach (var suit in SuitsInBuildOrder.Where(rules.IsWith)) AddSuit(suit);
                break;
        }
        return built;

        void AddSuit(Suit suit)
        {
            for (var rank = Rank.ACE; rank <= topRank; rank++) AddCard(suit, rank);
        }

        void AddCard(Suit suit, Rank rank) => built.Add(new Card(cardsNumerator++, suit, rank));
    }

    private static void RotateGroupsOfFour(List<Card> cards)
    {
        for (var i = 0; i + 4 <= cards.Count; i += 4)
            (cards[i], cards[i + 1], cards[i + 2]) = (cards[i + 1], cards[i + 2], cards[i]);
    }

    private void Shuffle(List<Card> remaining)
    {
        while (remaining.Count > 0)
        {
            var chosen = NextSeed() % remaining.Count;
            cards.Add(remaining[chosen]);
            remaining[chosen] = remaining[^1];
            remaining.RemoveAt(remaining.Count - 1);
        }
    }
}

namespace Calyra.Solitaire;

/// <summary>
/// Turns a deal number into one fixed card order. The premade deal lists depend on every step,
/// so build order, reordering and generator stay exactly as they are.
/// </summary>
public sealed class Deck
{
    private static readonly Suit[] SuitsInBuildOrder = Enum.GetValues<Suit>();

    private readonly List<Card> cards = [];
    private int currentSeed;

    /// <param name="rules">What the deck is made of.</param>
    /// <param name="currentSeed">The deal number.</param>
    /// <param name="isSpecialHighestRank">True in journey levels whose suits end below or above the usual card.</param>
    /// <param name="highestRank">That last card.</param>
    public Deck(DeckRules rules, int currentSeed, bool isSpecialHighestRank = false, Rank? highestRank = null)
    {
        this.currentSeed = currentSeed;
        List<Card> built = [.. BuildOrder(rules, isSpecialHighestRank ? highestRank : null).Select((card, id) => new Card(id, card.Suit, card.Rank))];
        RotateGroupsOfFour(built);
        Shuffle(built);
    }

    private int NextSeed()
    {
        currentSeed = (int)(unchecked((uint)currentSeed * 214013u + 2531011u) & 0x7FFFFFFF);
        return (currentSeed >> 16) & 0x7FFF;
    }

    public Card DrawTopCard(bool shouldDealTheCardRevealed) => DrawCard(cards[0], shouldDealTheCardRevealed);

    public Card DrawSpecificCard(Suit suit, Rank rank, bool shouldDealTheCardRevealed) =>
        DrawCard(cards.First(card => card.Suit == suit && card.Rank == rank), shouldDealTheCardRevealed);

    public Card DrawSpecificCardById(int id, bool shouldDealTheCardRevealed) =>
        DrawCard(cards.First(card => card.Id == id), shouldDealTheCardRevealed);

    private Card DrawCard(Card card, bool shouldDealTheCardRevealed)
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

    /// <summary>What a deck is made of, in the order of the cards' ids.</summary>
    public static IEnumerable<(Suit Suit, Rank Rank)> BuildOrder(DeckRules rules, Rank? specialHighestRank = null)
    {
        var packs = Enumerable.Range(0, rules.PacksAmount);
        var ranks = Enumerable.Range(0, (int)(specialHighestRank ?? (rules.RankTenCap ? Rank.TEN : Rank.KING)) + 1).Select(rank => (Rank)rank).ToList();
        return rules.DeckShuffleType switch
        {
            DeckShuffleType.CLASSIC_FREECELL => packs.SelectMany(pack => Enum.GetValues<Rank>().SelectMany(rank => SuitsInBuildOrder.Select(suit => (suit, rank)))),
            DeckShuffleType.SPIDER_SUIT2 => packs.SelectMany(pack => Whole(Suit.HEART)).Concat(packs.SelectMany(pack => Whole(Suit.SPADE))),
            _ => packs.SelectMany(pack => SuitsInBuildOrder.Where(rules.IsWith).SelectMany(Whole)),
        };

        IEnumerable<(Suit, Rank)> Whole(Suit suit) => ranks.Select(rank => (suit, rank));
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

using Calyra.Solitaire;

namespace Calyra.Players;

public static class BoardText
{
    public static string Of(Card card) => CardNotation.Of(card);

    public static string Of(BaseSolitaireObject container) => string.Join(' ', container.Cards.Select(Of));

    /// <summary>As in the lines of a board: PILE 3.</summary>
    public static string PlaceOf(Card card) => $"{card.ContainerType} {card.ContainerId}";

    /// <summary>WASTE and STOCK need no number.</summary>
    public static (ContainerType Type, int Id) ParsePlace(string place)
    {
        var words = place.Split(' ');
        return (Enum.Parse<ContainerType>(words[0]), words.Length > 1 ? int.Parse(words[1]) : 0);
    }

    /// <summary>A whole deck can then be saved and comes back.</summary>
    private static void GiveIdsOfDeck(SolitaireType type, List<SavedCard> cards)
    {
        var deck = Deck.BuildOrder(Dictionaries.GamesDictionary[type].RulesSet().DeckRules).ToList();
        if (cards.Count != deck.Count) return;
        var free = Enumerable.Range(0, deck.Count).ToList();
        foreach (var card in cards)
        {
            card.id = free.Find(id => deck[id] == (card.suit, card.rank));
            free.Remove(card.id);
        }
    }

    /// <summary>
    /// Lays out a board from lines such as "PILE 0: /KS QH", bottom to top. Cards that no line names are in no place.
    /// </summary>
    public static SavedGame Parse(SolitaireType type, params string[] containers)
    {
        var cards = new SavedCards();
        foreach (var line in containers)
        {
            var parts = line.Split(':');
            var (container, containerId) = ParsePlace(parts[0]);
            var texts = parts[1].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            foreach (var text in texts)
            {
                var (rank, suit, isFacingFront) = CardNotation.Parse(text);
                cards.savedCards.Add(new SavedCard
                {
                    id = cards.savedCards.Count,
                    container = container,
                    containerId = containerId,
                    position = ReferenceEquals(text, texts[^1]) ? CardPosition.TOP : CardPosition.BOTTOM,
                    rank = rank,
                    suit = suit,
                    isFacingFront = isFacingFront,
                });
            }
        }
        GiveIdsOfDeck(type, cards.savedCards);
        return new SavedGame { gameType = type, savedCardsJson = Engine.RecordJson.Write(cards) };
    }
}

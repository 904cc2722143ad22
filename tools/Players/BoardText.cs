using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>Cards as text, 7D or TC, a slash before a face-down one.</summary>
public static class BoardText
{
    private const string Ranks = "A23456789TJQK";
    private const string Suits = "HCDS";

    public static string Of(Card card) => $"{(card.IsFacingFront ? "" : "/")}{Ranks[(int)card.Rank]}{Suits[(int)card.Suit]}";

    public static string Of(BaseSolitaireObject container) => string.Join(' ', container.Cards.Select(Of));

    /// <summary>
    /// Lays out a board from lines such as "PILE 0: /KS QH", bottom to top. Cards that no line names are in no place.
    /// </summary>
    public static SavedGame Parse(SolitaireType type, params string[] containers)
    {
        var cards = new SavedCards();
        foreach (var line in containers)
        {
            var (place, content) = (line[..line.IndexOf(':')].Split(' '), line[(line.IndexOf(':') + 1)..]);
            var texts = content.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            foreach (var text in texts)
                cards.savedCards.Add(new SavedCard
                {
                    id = cards.savedCards.Count,
                    container = Enum.Parse<ContainerType>(place[0]),
                    containerId = place.Length > 1 ? int.Parse(place[1]) : 0,
                    position = ReferenceEquals(text, texts[^1]) ? CardPosition.TOP : CardPosition.BOTTOM,
                    rank = (Rank)Ranks.IndexOf(text[^2]),
                    suit = (Suit)Suits.IndexOf(text[^1]),
                    isFacingFront = text[0] != '/',
                });
        }
        return new SavedGame { gameType = type, savedCardsJson = Engine.RecordJson.Write(cards) };
    }
}

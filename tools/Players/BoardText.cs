using Calyra.Solitaire;

namespace Calyra.Players;

public static class BoardText
{
    public static string Of(Card card) => CardNotation.Of(card);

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
            {
                var (rank, suit, isFacingFront) = CardNotation.Parse(text);
                cards.savedCards.Add(new SavedCard
                {
                    id = cards.savedCards.Count,
                    container = Enum.Parse<ContainerType>(place[0]),
                    containerId = place.Length > 1 ? int.Parse(place[1]) : 0,
                    position = ReferenceEquals(text, texts[^1]) ? CardPosition.TOP : CardPosition.BOTTOM,
                    rank = rank,
                    suit = suit,
                    isFacingFront = isFacingFront,
                });
            }
        }
        return new SavedGame { gameType = type, savedCardsJson = Engine.RecordJson.Write(cards) };
    }
}

/*
 * Answers LessonScript's questions about where cards lie. It keeps no copy: each answer is read
 * from the game's piles, waste, stock and foundations at that moment, and nothing is moved.
 */
namespace Calyra.Solitaire;

/// <summary>Where the cards of a lesson are.</summary>
internal sealed class LessonBoard(BaseGameController game)
{
    public int CardsInFoundations => game.HowManyCardsInFoundations();
    /// <summary>
    /// Also false when the game has no stock at all.
    /// </summary>
    public bool HasStock => game.Stock is { NotEmpty: true };
    /// <summary>
    /// Empty piles don't count against it.
    /// </summary>
    public bool AreAllPileCardsFacingFront => game.Piles.All(pile => pile.Cards.TrueForAll(card => card.IsFacingFront));

    /// <summary>With what lies on it.</summary>
    public bool IsFree(Suit suit, Rank rank) =>
        game.Piles.SelectMany(pile => pile.Cards).FirstOrDefault(card => Is(card, suit, rank)) is { } card ? card.IsFacingFront : IsTopOfWaste(suit, (int)rank);

    /// <summary>
    /// A foundation grows upwards without gaps, so a suit that waits for a higher rank already
    /// holds this one.
    /// </summary>
    public bool IsInFoundation(Suit suit, Rank rank) => Next(suit) > (int)rank;

    /// <summary>
    /// The rank is a number because Next can give one above the king, which no card matches.
    /// </summary>
    public bool IsTopOfPile(Suit suit, int rank) => game.Piles.Any(pile => Is(pile.TopCard, suit, rank));
    public bool IsTopOfWaste(Suit suit, int rank) => Is(game.Waste!.TopCard, suit, rank);
    public bool IsInStock(Suit suit, int rank) => game.Stock!.Cards.Exists(card => Is(card, suit, rank));
    public bool IsInWaste(Suit suit, int rank) => game.Waste!.Cards.Exists(card => Is(card, suit, rank));
    public bool IsInPile(Suit suit, Rank rank, int pile) => game.Piles[pile].Cards.Exists(card => Is(card, suit, rank));

    /// <summary>The rank that the suit's foundation waits for; above the king when it is full.</summary>
    public int Next(Suit suit) => game.Foundations.FirstOrDefault(foundation => foundation.TopCard?.Suit == suit) is { TopCard: { } top } ? (int)top.Rank + 1 : 0;

    public BaseSolitaireObject Pile(int pile) => game.Piles[pile];
    public BaseSolitaireObject? EmptyPile => game.Piles.FirstOrDefault(pile => pile.IsEmpty);

    public BaseSolitaireObject? PileUnder(Suit suit, Rank rank) => game.Piles.FirstOrDefault(pile => Is(pile.TopCard, suit, rank));

    /// <summary>
    /// A pile with that card on top goes before a foundation; null if the card is covered or
    /// elsewhere.
    /// </summary>
    public BaseSolitaireObject? ContainerUnder(Suit suit, Rank rank) =>
        PileUnder(suit, rank) ?? game.Foundations.FirstOrDefault(foundation => Is(foundation.TopCard, suit, rank));

    /// <summary>
    /// The foundation that the suit has begun, else the first empty one, so an ace finds a place
    /// too. Null if there is neither.
    /// </summary>
    public BaseSolitaireObject? FoundationFor(Suit suit) =>
        game.Foundations.FirstOrDefault(foundation => foundation.TopCard?.Suit == suit) ?? game.Foundations.FirstOrDefault(foundation => foundation.IsEmpty);

    private static bool Is(Card? card, Suit suit, Rank rank) => Is(card, suit, (int)rank);
    private static bool Is(Card? card, Suit suit, int rank) => card is not null && card.Suit == suit && (int)card.Rank == rank;
}

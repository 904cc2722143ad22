/*
 * Writes and reads cards by using the enum numbers as positions in two strings, whose letters must
 * therefore keep the enums' order.
 */
namespace Calyra.Solitaire;

/// <summary>Cards as text, 7D or TC, with a slash before a face-down one.</summary>
public static class CardNotation
{
    private const string Ranks = "A23456789TJQK";
    private const string Suits = "HCDS";

    public static string Of(AbstractCard card) => Of(card.Rank, card.Suit, card.IsFacingFront);

    public static string Of(SolverCard card) => Of(card.Rank, card.Suit, card.IsFacingFront);

    private static string Of(Rank rank, Suit suit, bool isFacingFront) => $"{(isFacingFront ? "" : "/")}{Ranks[(int)rank]}{Suits[(int)suit]}";

    /// <summary>
    /// Rank and suit are read from the end, so a leading slash doesn't shift them: /TC is a
    /// face-down ten of clubs.
    /// </summary>
    public static (Rank Rank, Suit Suit, bool IsFacingFront) Parse(string card) =>
        ((Rank)Ranks.IndexOf(card[^2]), (Suit)Suits.IndexOf(card[^1]), card[0] != '/');
}

/*
 * Spells a card by using its rank and suit as positions in two strings, and builds the longer
 * texts from that.
 */
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Cards and boards as text: 7D, TC; a face-down card in brackets.</summary>
public static class BoardText
{
    /// <summary>
    /// Must keep the order of the Rank values, counted from 0: position 9 is T.
    /// </summary>
    private const string Ranks = "A23456789TJQK";
    private const string Suits = "HCDS";

    public static string Of(Card card) => $"{Ranks[(int)card.Rank]}{Suits[(int)card.Suit]}";

    public static string Of(IEnumerable<Card> cards) => string.Join(' ', cards.Select(Of));

    public static string Of(BaseSolitaireObject container) =>
        $"{container.ContainerType} {container.Id}: "
        + string.Join(' ', container.Cards.Select(card => card.IsFacingFront ? Of(card) : $"({Of(card)})"));
}

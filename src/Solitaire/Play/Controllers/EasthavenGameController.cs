/*
 * Deals two face-down cards and one face-up card to each pile, leaves the rest as stock, and holds
 * back auto-completion until that stock is gone.
 */
namespace Calyra.Solitaire;

/// <summary>Klondike whose stock deals a row onto the piles.</summary>
public sealed class EasthavenGameController(SolitaireType solitaireType) : BaseKlondikeGameController(solitaireType)
{
    protected override void DealCards()
    {
        foreach (var pile in Piles) AddCardsToTop(pile, [.. DrawCards(2, false), Deck.DrawTopCard(true)], false);
        AddCardsToTop(Stock!, Deck.DrawAllCards(), false);
    }

    /// <summary>
    /// A null Stock passes this pattern just as an empty one does.
    /// </summary>
    public override bool IsAutoCompletePossible() =>
        GameState == SolitaireGameState.DURING_GAME && Stock is not { NotEmpty: true } && AreAllCardsInPilesRevealedAndInDescendingOrder();
}

using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire;

/// <summary>The cards of stock and waste that can come to the top of the waste.</summary>
public sealed class ReachableCards(HintedBoard board)
{
    private const int CardsDealtTogether = 3;

    private readonly List<Card> stock = board.Game.Stock?.Cards ?? [];
    private readonly List<Card> waste = board.Game.Waste?.Cards ?? [];

    public List<Card> MovableCardsInStockAndWaste(bool canRedealStock)
    {
        var top = waste.TakeLast(1);
        if (board.Type == VEGAS_1_CARD) return [.. stock, .. top];
        if (board.Type is not (KLONDIKE_3_CARDS or DOUBLE_KLONDIKE_3_CARDS or VEGAS_3_CARDS)) return [.. stock, .. waste];

        IEnumerable<Card> cards = LastOfEachDeal(stock).Concat(top);
        if (canRedealStock || board.IsKlondike) cards = cards.Concat(LastOfEachDeal([.. stock, .. Enumerable.Reverse(waste)]));
        return [.. cards.Distinct()];
    }

    /// <summary>Dealing takes them from the end.</summary>
    private static IEnumerable<Card> LastOfEachDeal(List<Card> cards) => cards.Where((_, i) => i == 0 || (cards.Count - i) % CardsDealtTogether == 0);

    /// <summary>Only Klondike's players are spared a stock that has nothing for them.</summary>
    public bool AreThereAnyMeaningfulHintsInStock(bool canRedealStock) =>
        !board.IsKlondikeOrVegas || MovableCardsInStockAndWaste(canRedealStock)
            .Exists(card => board.Game.GetPilesDropZonesForCard(card, true).Count > 0 || board.DoesFoundationTake(card));
}

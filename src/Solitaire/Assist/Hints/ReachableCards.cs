namespace Calyra.Solitaire;

/// <summary>The cards of stock and waste that can come to the top of the waste.</summary>
public sealed class ReachableCards(HintedBoard board)
{
    private readonly int cardsDealtTogether = board.Game.Rules.StockCardsAmountToDeal;
    private readonly List<Card> stock = board.Game.Stock?.Cards ?? [];
    private readonly List<Card> waste = board.Game.Waste?.Cards ?? [];

    public List<Card> MovableCardsInStockAndWaste(bool canRedealStock)
    {
        var top = waste.TakeLast(1);
        if (cardsDealtTogether <= 1) return [.. stock, .. canRedealStock ? waste : top];

        var cards = LastOfEachDeal(stock).Concat(top);
        if (canRedealStock) cards = cards.Concat(LastOfEachDeal([.. stock, .. Enumerable.Reverse(waste)]));
        return [.. cards.Distinct()];
    }

    /// <summary>Dealing takes them from the end.</summary>
    private IEnumerable<Card> LastOfEachDeal(List<Card> cards) => cards.Where((_, i) => i == 0 || (cards.Count - i) % cardsDealtTogether == 0);

    /// <summary>Nobody is sent round and round through stock and waste when they have nothing for him.</summary>
    public bool AreThereAnyMeaningfulHintsInStock(bool canRedealStock) =>
        board.Game.Waste is null || MovableCardsInStockAndWaste(canRedealStock).Exists(board.Game.CouldLeaveWaste);
}

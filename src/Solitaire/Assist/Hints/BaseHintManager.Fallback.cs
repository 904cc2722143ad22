/*
 * Runs when SuggestHints has neither a hint nor a lowering step left, and falls through the
 * possible answers in order: empty piles, empty cells, the stock, then no hints. Dealing from a
 * filled stock goes out as a hint through Hints; the other answers are notifications, and
 * SuggestHints returns null either way.
 */
namespace Calyra.Solitaire;

// What to say when no move is worth showing.
public sealed partial class BaseHintManager
{
    private void ShowGeneralHints(HintedBoard board)
    {
        if (board.EmptyPiles > 0 && game.Rules.MovingCardToEmptyPileRule == MovingCardToEmptyPileRule.ANY_SEQUENCE)
        {
            var dealsToPiles = game is { Stock: not null, Rules.StockDealDestination: StockDealDestination.PILES };
            // Here the empty pile is not advised: the answer is to deal, or no hints once the
            // stock is empty.
            if (dealsToPiles && board.SuitsLeaveWhole && game.AreAllPilesRevealedAndOrdered())
            {
                if (game.Stock is { NotEmpty: true }) ShowDealFromStockHint();
                else table.ShowNotification(NotificationType.NO_HINTS);
                return;
            }
            if (!dealsToPiles || board.SuitsLeaveWhole || game.Piles.Any(pile => pile.NotEmpty && NeedsEmptyPile(board, pile)))
            {
                table.ShowNotification(NotificationType.MOVE_CARDS_TO_EMPTY_PILE);
                return;
            }
        }
        if (board.EmptyCells > 0) table.ShowNotification(NotificationType.MOVE_CARDS_TO_EMPTY_CELL);
        else if (!ShowStockHint(board)) table.ShowNotification(NotificationType.NO_HINTS);
    }

    /// <summary>Where the stock fills empty piles by itself and cards go to the foundations one by one.</summary>
    private bool NeedsEmptyPile(HintedBoard board, Pile pile) =>
        !game.IsDraggable(pile.BottomCard!)
        || pile.Cards.Exists(card => !card.IsFacingFront || (game.Stock is { IsEmpty: true } && board.DoesFoundationTake(card)));

    private bool ShowStockHint(HintedBoard board)
    {
        if (game.Stock is not { } stock) return false;
        // With two redeals allowed, counts 0 and 1 pass and 2 does not.
        var canRedeal = game.InGameStats.StockRedeals < game.Rules.NumberOfStockRedeals();
        var reachable = new ReachableCards(board);
        if (stock.NotEmpty)
        {
            if (!reachable.AreThereAnyMeaningfulHintsInStock(canRedeal)) return false;
            ShowDealFromStockHint();
            return true;
        }
        if (!canRedeal || game.Waste is not { NotEmpty: true } || !reachable.AreThereAnyMeaningfulHintsInStock(true)) return false;
        // An empty stock has no top card to build a hint from, so the stock itself lights up.
        stock.UIConnector.HighlightSelf();
        table.ShowNotification(NotificationType.DEAL_FROM_STOCK);
        table.PlaySFX(SoundableActions.HINT);
        return true;
    }

    private void ShowDealFromStockHint()
    {
        // Callers check NotEmpty first, as TopCard must exist; the null drop zone makes IsDeal
        // true.
        Hints = [new HintData(game.Stock!.TopCard!, game.Stock, null, [])];
        SendHintsMovesToUI();
    }
}

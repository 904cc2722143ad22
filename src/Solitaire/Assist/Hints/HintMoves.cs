namespace Calyra.Solitaire;

/// <summary>Copies of cards that fly where the cards could go.</summary>
public static class HintMoves
{
    public static List<Move> Of(BaseGameController game, HintData hint) =>
        hint.DropZone is { } zone ? Of(game, hint.Card, zone, zone.CardsCount) : OfDeal(game);

    /// <summary>The card and all cards on it, from a place in the destination on.</summary>
    public static List<Move> Of(BaseGameController game, Card card, BaseSolitaireObject destination, int firstPosition)
    {
        var origin = game.GetCardContainerObject(card)!;
        return [.. origin.GetCardsUntilTop(card).Select((moved, i) => MoveOf(moved, origin, destination, firstPosition + i))];
    }

    /// <summary>Nobody knows the next cards: one back flies to every place that gets a card.</summary>
    private static List<Move> OfDeal(BaseGameController game)
    {
        IEnumerable<BaseSolitaireObject> destinations = game.Rules.StockDealDestination switch
        {
            StockDealDestination.WASTE => [game.Waste!],
            StockDealDestination.FOUNDATION => [game.Foundations[0]],
            StockDealDestination.PILES => game.Piles.Take(game.GetNumberOfCardsToDealFromStockToPiles()),
            _ => [],
        };
        return [.. destinations.Select(destination => MoveOf(game.Stock!.TopCard!, game.Stock, destination, destination.CardsCount))];
    }

    private static Move MoveOf(Card card, BaseSolitaireObject origin, BaseSolitaireObject destination, int position) =>
        new(MoveType.HINT, false, card.CardUIConnector, origin.UIConnector, destination.UIConnector, position);

    /// <summary>They fly together, after the hints before them.</summary>
    public static void Show(List<Move> moves, int number, int total, SoundableActions? sound)
    {
        IGameTable table = Singletons.Instance.UIManager;
        foreach (var move in moves)
        {
            move.CompleteDataForHintMove(table.CreateCardCopyForHint(move.CardConnector), number, total, move == moves[0] ? sound : null);
            table.AddMove(move);
        }
        table.FlushMovement();
    }
}

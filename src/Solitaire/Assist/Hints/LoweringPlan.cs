namespace Calyra.Solitaire;

/// <summary>
/// In Klondike a card that holds up others can find a place on cards that come down from a foundation, which may need
/// others to come down first.
/// </summary>
public sealed class LoweringPlan(HintedBoard board, bool isUnderWay)
{
    /// <summary>The first card to come down and its place, and the place of the last one, onto which the next goes.</summary>
    private readonly record struct Steps(Card First, Pile FirstPlace, Pile LastPlace);

    private readonly BaseGameController game = board.Game;
    private readonly Dictionary<Card, Steps?> known = [];

    public HintData? FirstStep()
    {
        if (!board.IsKlondike) return null;
        var reachable = new ReachableCards(board);
        if (reachable.AreThereAnyMeaningfulHintsInStock(true)) return null;

        var stuck = game.Piles.Where(pile => pile.BottomCard is { IsFacingFront: false }).Select(pile => game.GetBottomDraggableCard(pile)!);
        if (game.Rules.StockCardsAmountToDeal > 1)
            stuck = stuck.Concat(reachable.MovableCardsInStockAndWaste(true).OrderByDescending(card => card.Rank));
        foreach (var card in stuck)
            if (StepsFor(card) is { } steps)
                return HintTags.CreateHintData(board, steps.First, steps.FirstPlace, [], continuesLowering: isUnderWay);
        return null;
    }

    private Steps? StepsFor(Card card)
    {
        if (!known.TryGetValue(card, out var steps)) known[card] = steps = FindSteps(card);
        return steps;
    }

    private Steps? FindSteps(Card card)
    {
        var triedRanks = new HashSet<Rank>();
        foreach (var foundation in game.Foundations.OrderBy(foundation => foundation.CardsCount))
            if (foundation.TopCard is { } top && !BaseGameController.AreCardsWithSameColor(top, card) && top.Rank > card.Rank
                && triedRanks.Add(top.Rank) && StepsDownTo(foundation, card.Rank + 1) is { } steps) return steps;
        return null;
    }

    private Steps? StepsDownTo(Foundation foundation, Rank rank)
    {
        Steps? all = null;
        for (var i = foundation.CardsCount - 1; i >= (int)rank; i--)
        {
            var card = foundation.Cards[i];
            if ((PlaceFor(card) ?? StepsFor(card)) is not { } steps) return null;
            all = new Steps(all?.First ?? steps.First, all?.FirstPlace ?? steps.FirstPlace, steps.LastPlace);
        }
        return all;
    }

    private Steps? PlaceFor(Card card) =>
        game.Piles.FirstOrDefault(pile => game.CanCardGoToPile(pile, card, false)) is { } pile ? new Steps(card, pile, pile) : null;
}

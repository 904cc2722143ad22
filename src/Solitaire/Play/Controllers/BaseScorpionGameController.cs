namespace Calyra.Solitaire;

/// <summary>Scorpion: any face-up card moves with all cards on it, but only onto its own suit.</summary>
public class BaseScorpionGameController(SolitaireType solitaireType) : BaseSpiderGameController(solitaireType)
{
    protected virtual int PilesWithHiddenCards => 4;
    protected override int MostMovesToComplete => 5;

    protected override void DealCards()
    {
        foreach (var pile in Piles)
            AddCardsToTop(pile, [.. DrawCards(3, pile.Id >= PilesWithHiddenCards), .. DrawCards(4, true)], false);
        AddCardsToTop(Stock!, Deck.DrawAllCards(), false);
    }

    public override List<BaseSolitaireObject> GetDropZones(Card card) => GetPilesDropZonesForCard(card, true);

    // A move also changes the pile that it leaves, and a suit may end there.
    protected override void MakeMovesThatRulesDemand(BaseSolitaireObject destination)
    {
        foreach (var pile in Piles)
            while (IsFullSuitInPile(pile)) MoveStreakToFoundation(pile);
    }

    protected override Join? FindNextJoin(List<List<Card>> piles)
    {
        for (var destination = 0; destination < piles.Count; destination++)
            for (var pile = 0; pile < piles.Count; pile++)
            {
                if (pile == destination || piles[destination].Count == 0) continue;
                var next = piles[pile].FindIndex(card => card.ContinuesSuitOf(piles[destination][^1]));
                if (next >= 0) return new Join(pile, next, destination);
            }
        var empty = piles.FindIndex(pile => pile.Count == 0);
        if (empty < 0) return null;
        for (var pile = 0; pile < piles.Count; pile++)
            for (var card = 1; card < piles[pile].Count; card++)
                if (IsWorthAnEmptyPile(piles[pile][card - 1], piles[pile][card])) return new Join(pile, card, empty);
        return null;
    }

    /// <summary>Whether the completion may put the card, with all cards on it, onto an empty pile.</summary>
    protected virtual bool IsWorthAnEmptyPile(Card below, Card card) => card.Rank == Rank.KING;
}

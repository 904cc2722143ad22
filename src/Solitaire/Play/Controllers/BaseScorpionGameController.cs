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
    protected override void TryToMakeFollowUpMove(BaseSolitaireObject destination, bool isFollowUpMove)
    {
        foreach (var pile in Piles)
            while (IsFullSuitInPile(pile)) MoveStreakToFoundation(pile);
    }

    protected override void JoinCards()
    {
        foreach (var destination in Piles)
            foreach (var pile in Piles)
                if (pile != destination && destination.TopCard is { } top
                    && pile.Cards.Find(card => Continues(top, card)) is { } next && AttemptToMoveCardToSameSuitPile(next)) return;
        foreach (var pile in Piles)
            for (var i = 1; i < pile.CardsCount; i++)
                if (IsWorthAnEmptyPile(pile.Cards[i - 1], pile.Cards[i]) && AttemptToMoveCardToEmptyPile(pile.Cards[i])) return;
    }

    /// <summary>Whether the completion may put the card, with all cards on it, onto an empty pile.</summary>
    protected virtual bool IsWorthAnEmptyPile(Card below, Card card) => card.Rank == Rank.KING;

    protected override bool SimulateMove(List<List<Card>> piles)
    {
        piles.ForEach(RemoveFullSuit);
        foreach (var destination in piles.Where(pile => pile.Count > 0))
            foreach (var pile in piles.Where(pile => pile != destination))
            {
                var next = pile.FindIndex(card => Continues(destination[^1], card));
                if (next < 0) continue;
                MoveFrom(pile, next, destination);
                return true;
            }
        if (piles.Find(pile => pile.Count == 0) is not { } empty) return false;
        foreach (var pile in piles)
            for (var i = 1; i < pile.Count; i++)
            {
                if (!IsWorthAnEmptyPile(pile[i - 1], pile[i])) continue;
                MoveFrom(pile, i, empty);
                return true;
            }
        return false;
    }
}

/*
 * Replaces the pile rules with its own: a card goes on a neighbouring rank of its suit, a king on
 * an empty pile, and automatic moves try foundations before piles.
 */
namespace Calyra.Solitaire;

/// <summary>Yukon built by suit, up or down.</summary>
public sealed class AlaskaSolitaireGameController(SolitaireType solitaireType) : YukonGameController(solitaireType)
{
    public override List<BaseSolitaireObject> GetDropZones(Card card) =>
        [.. Piles.Where(pile => Takes(pile, card)), .. GetFoundationsDropZonesForCard(card, true)];

    private static bool Takes(Pile pile, Card card)
    {
        // Without this, a card could be offered the pile it already lies on.
        if (card.ContainerType == ContainerType.PILE && card.ContainerId == pile.Id) return false;
        return pile.TopCard is { } top
            ? top.Suit == card.Suit && Math.Abs(top.Rank - card.Rank) == 1
            : card.Rank == Rank.KING;
    }

    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones)
    {
        if (ChooseFoundationForAutoMove(card, dropZones) is { } foundation) return foundation;
        var piles = dropZones.FindAll(zone => zone is Pile);
        // Building down is preferred to building up, and both to an empty pile. An empty pile has
        // no top rank, so it fails both comparisons.
        return Next(pile => pile.TopCard?.Rank > card.Rank)
            ?? Next(pile => pile.TopCard?.Rank < card.Rank)
            ?? (card == GetCardContainerObject(card)!.BottomCard ? null : Next(pile => pile.IsEmpty));

        BaseSolitaireObject? Next(Func<BaseSolitaireObject, bool> fits) =>
            GetNextPileDropZoneForAutoMove(card, piles.Where(fits));
    }
}

/*
 * Runs the games that have cells: it finds where a card may go, ranks the targets for an automatic
 * move, and deals. The abstract base holds these rules, and the sealed classes below add only
 * their deal. Three of them share DealInRows and differ in how many ranks start on the
 * foundations, while EightOffGameController fills piles and cells by fixed counts.
 */
namespace Calyra.Solitaire;

public abstract class BaseFreecellGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    public override List<BaseSolitaireObject> GetDropZones(Card card)
    {
        var zones = GetPilesDropZonesForCard(card, true);
        // A covered card would take the cards on it along, so it is offered piles only;
        // foundations and empty cells are added for a top card alone.
        if (!card.IsTopCard) return zones;
        zones.AddRange(GetFoundationsDropZonesForCard(card, true));
        zones.AddRange(Cells.Where(cell => cell.IsEmpty));
        return zones;
    }

    public override List<BaseSolitaireObject> GetFreecellHiddenDropZones(Card card) => GetPilesDropZonesForCard(card, false);

    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones)
    {
        var occupied = dropZones.FindAll(zone => zone.NotEmpty);
        // Each null falls through to the next choice, so an empty zone is tried only after the
        // occupied ones, and a cell comes last.
        return ChooseFoundationForAutoMove(card, dropZones)
            ?? ChooseDropZoneForAutoMoveInPiles(card, occupied.FindAll(AreAllCardsInContainerDraggable))
            ?? ChooseDropZoneForAutoMoveInPiles(card, occupied)
            ?? ChooseDropZoneForAutoMoveInPiles(card, dropZones.FindAll(zone => zone.IsEmpty))
            ?? ChooseCell(card, dropZones);
    }

    /// <summary>
    /// The option is asked only for cards on a foundation; wherever the card lies, the base test
    /// must pass too.
    /// </summary>
    public override bool IsDraggable(Card card) =>
        (card.ContainerType != ContainerType.FOUNDATION || Singletons.Instance.OptionsManager.IsFreecellAllowToMoveFromFoundation)
        && base.IsDraggable(card);

    /// <summary>Lays the easier deals' first ranks out on the foundations and all other cards row by row on the piles.</summary>
    protected void DealInRows(int ranksOnFoundations)
    {
        // The foundation's Id is read as its suit. These cards must leave the deck before the rows
        // below draw from its top.
        foreach (var foundation in Foundations)
            for (var rank = Rank.ACE; (int)rank < ranksOnFoundations; rank++)
                AddCardToTop(foundation, Deck.DrawSpecificCard((Suit)foundation.Id, rank, true), false);

        // With 52 cards in the deck rules and 12 laid out, 40 draws remain; with 8 piles, the
        // ninth card lands on pile 0 again.
        var cardsOnPiles = Rules.DeckRules.NumberOfCardsInDeck - HowManyCardsInFoundations();
        for (var i = 0; i < cardsOnPiles; i++)
            AddCardToTop(Piles[i % Piles.Count], Deck.DrawTopCard(true), false);
    }

    /// <summary>
    /// A card already in a cell gets null, which keeps an automatic move from shifting it from cell
    /// to cell.
    /// </summary>
    private static BaseSolitaireObject? ChooseCell(Card card, List<BaseSolitaireObject> dropZones) =>
        card.ContainerType != ContainerType.CELL && Singletons.Instance.OptionsManager.IsFreecellOneClickToCells
            ? dropZones.Find(zone => zone is Cell)
            : null;
}

public sealed class ClassicFreecellGameController(SolitaireType solitaireType) : BaseFreecellGameController(solitaireType)
{
    protected override void DealCards() => DealInRows(ranksOnFoundations: 0);
}

public sealed class MediumFreecellGameController(SolitaireType solitaireType) : BaseFreecellGameController(solitaireType)
{
    protected override void DealCards() => DealInRows(ranksOnFoundations: 1);
}

public sealed class EasyFreecellGameController(SolitaireType solitaireType) : BaseFreecellGameController(solitaireType)
{
    protected override void DealCards() => DealInRows(ranksOnFoundations: 3);
}

public sealed class EightOffGameController(SolitaireType solitaireType) : BaseFreecellGameController(solitaireType)
{
    private const int CardsOnEachPile = 6;
    private const int CardsInCells = 4;

    protected override void DealCards()
    {
        foreach (var pile in Piles)
            AddCardsToTop(pile, DrawCards(CardsOnEachPile, true), false);
        // Cells after the fourth stay empty. With 8 piles the deal uses 48 + 4 = 52 cards.
        foreach (var cell in Cells.Take(CardsInCells))
            AddCardToTop(cell, Deck.DrawTopCard(true), false);
    }
}

namespace Calyra.Solitaire;

// Where cards lie and what moves more than one place at a time.
public sealed partial class SolverBoard
{
    public PlacedCard Find(int cardId)
    {
        foreach (var container in containers)
            if (container?.IndexOf(cardId) is { } index and >= 0) return new PlacedCard(container, index);
        throw new ArgumentOutOfRangeException(nameof(cardId), cardId, "The board lacks this card");
    }

    /// <summary>One for each pack; none when the deck ends at a lower rank.</summary>
    public List<PlacedCard> FindAll(Rank rank, Suit suit)
    {
        List<PlacedCard> found = [];
        foreach (var container in containers)
        {
            if (container is null) continue;
            for (var i = 0; i < container.Cards.Length; i++)
                if (container.Cards[i].Rank == rank && container.Cards[i].Suit == suit) found.Add(new PlacedCard(container, i));
        }
        return found;
    }

    /// <summary>Where the card lies or has to go; none when all others have taken the foundations.</summary>
    public SolverContainer? GetCardsFoundation(SolverCard card)
    {
        foreach (var foundation in Foundations)
            if (foundation.IndexOf(card.Id) >= 0) return foundation;
        foreach (var foundation in Foundations)
            if (!foundation.IsEmpty && foundation.Top.Suit == card.Suit && foundation.Top.Rank < card.Rank) return foundation;
        return FirstEmpty(Foundations);
    }

    public bool IsCardNextInFoundation(SolverCard card) =>
        GetCardsFoundation(card) is { } foundation && card.Rank == (foundation.IsEmpty ? Rank.ACE : foundation.Top.Rank + 1);

    /// <summary>Nobody misses the card on the piles: all that could lie on it have gone up.</summary>
    public bool CanDefinitelyMoveToFoundation(SolverCard card)
    {
        if (card.Rank <= Rank.TWO) return true;
        foreach (var container in containers)
        {
            if (container is null or { ContainerType: ContainerType.FOUNDATION }) continue;
            foreach (var other in container.Cards)
                if (other.Rank == card.Rank - 1 && other.IsRed != card.IsRed) return false;
        }
        return true;
    }

    public static SolverContainer? FirstEmpty(ReadOnlySpan<SolverContainer> containers)
    {
        foreach (var container in containers)
            if (container.IsEmpty) return container;
        return null;
    }

    public int CardsInFoundations()
    {
        var cards = 0;
        foreach (var foundation in Foundations) cards += foundation.Cards.Length;
        return cards;
    }

    public int HiddenCards()
    {
        var cards = 0;
        foreach (var pile in Piles) cards += pile.HiddenCards;
        return cards;
    }

    /// <summary>The last one taken lies on top.</summary>
    public void DealToWaste(int amount)
    {
        var left = Math.Max(0, Stock!.Cards.Length - amount);
        (containers[^2], containers[^1]) = (Stock.Upto(left), Waste!.With(Overturned(Stock.Cards[left..], isFacingFront: true)));
    }

    public void TurnWasteOver() =>
        (containers[^2], containers[^1]) = (Stock!.With(Overturned(Waste!.Cards, isFacingFront: false)), Waste.Upto(0));

    /// <summary>A card for each pile, as far as they last.</summary>
    public void DealToPiles()
    {
        for (var pile = 0; pile < piles && !Stock!.IsEmpty; pile++)
        {
            containers[pile] = Piles[pile].With([Stock.Top.Turned(isFacingFront: true)]);
            containers[^2] = Stock.Upto(Stock.Cards.Length - 1);
        }
    }

    /// <summary>The board before a step of the game, which may be one card of several.</summary>
    public SolverBoard Before(UndoRecord step)
    {
        var (from, to) = (step.OriginContainer, step.DestinationContainer!);
        var (origin, destination) = (this[from.ContainerType, from.Id], this[to.ContainerType, to.Id]);
        var start = destination.IndexOf(step.Card.Id);
        SolverCard[] cards = [.. destination.Cards[start..]];
        if (from.ContainerType is ContainerType.STOCK or ContainerType.WASTE)
            cards = Overturned(cards, isFacingFront: from.ContainerType == ContainerType.WASTE);
        if (step.WasPreviousCardFacingFront == false) origin = origin.WithTopHidden();

        var board = Clone();
        board.containers[PlaceOf(from.ContainerType, from.Id)] = origin.With(cards);
        board.containers[PlaceOf(to.ContainerType, to.Id)] = destination.Upto(start);
        return board;
    }

    private static SolverCard[] Overturned(ReadOnlySpan<SolverCard> cards, bool isFacingFront)
    {
        var turned = new SolverCard[cards.Length];
        for (var i = 0; i < cards.Length; i++) turned[^(i + 1)] = cards[i].Turned(isFacingFront);
        return turned;
    }
}

namespace Calyra.Solitaire;

/// <summary>Games that remove cards in pairs.</summary>
public abstract class BasePairingGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    public bool IsPairOfCardsCanGoToFoundation(Card firstCard, Card secondCard) =>
        firstCard != secondCard && firstCard.IsTopCard && secondCard.IsTopCard
        && Rules.MovingCardToFoundationRule switch
        {
            MovingCardToFoundationRule.PAIR_OF_THIRTEENS => (int)firstCard.Rank + (int)secondCard.Rank == (int)Rank.QUEEN,
            MovingCardToFoundationRule.PAIR_OF_SAME_RANK => firstCard.Rank == secondCard.Rank,
            _ => false,
        };
}

/*
 * Decides which two cards may leave together, by the game's foundation rule.
 */
namespace Calyra.Solitaire;

/// <summary>Games that remove cards in pairs.</summary>
public abstract class BasePairingGameController(SolitaireType solitaireType) : BaseGameController(solitaireType)
{
    public bool IsPairOfCardsCanGoToFoundation(Card firstCard, Card secondCard) =>
        firstCard != secondCard && firstCard.IsTopCard && secondCard.IsTopCard && AreOfPair(firstCard.Rank, secondCard.Rank);

    protected bool AreOfPair(Rank first, Rank second) => Rules.MovingCardToFoundationRule switch
    {
        MovingCardToFoundationRule.PAIR_OF_THIRTEENS => (int)first + (int)second == (int)Rank.QUEEN,
        MovingCardToFoundationRule.PAIR_OF_SAME_RANK => first == second,
        _ => false,
    };
}

/*
 * Lays out journey boards from a text and decides whether such a level is won or lost. New calls
 * DealCardsFromHash during the deal, and the cards come out of Deck by id or by suit and rank.
 * Both verdicts start from JourneyLevel, which is null outside journeys, and are worked out afresh
 * from the containers and undo records, so no tally is kept here. The loss check also stores its
 * reason in JourneyLevelLossReason.
 */
using System.Globalization;
using static Calyra.Solitaire.JourneyLevelObjectiveType;

namespace Calyra.Solitaire;

// Journey levels: boards laid out from a text, other aims than an empty table, limits on moves and time.
public partial class BaseKlondikeGameController
{
    /// <summary>
    /// Stock, "w", waste, "p", piles, "f", foundations. A card is a letter and two digits of its id, bottom card first;
    /// a pile begins with its number of cards; a foundation is a suit's letter and 52 plus its number of cards.
    /// </summary>
    protected override void DealCardsFromHash(string hashString)
    {
        // Lay and ReadNumber move this same cursor. A card takes three characters, so the cursor
        // rests on either the next letter or a marker.
        var at = 0;
        while (hashString[at] != 'w') Lay(Stock!, false);
        at++;
        while (hashString[at] != 'p') Lay(Waste!, true);
        at++;
        // The letter is compared before Lay steps past it; only 'a' deals the card face up.
        for (var pile = 0; hashString[at] != 'f'; pile++)
            for (var cards = ReadNumber(); cards > 0; cards--) Lay(Piles[pile], hashString[at] == 'a');
        at++;
        // The step in the condition passes over one character ahead of each suit letter. An
        // unknown character is skipped without using up a foundation.
        for (var foundation = 0; ++at < hashString.Length;)
        {
            // The position in this string is cast to Suit, so the letters must keep the order of
            // the enum.
            var suit = "hcds".IndexOf(hashString[at]);
            if (suit < 0) continue;
            at++;
            // 55 gives 3, which lays ace, two and three; 52 lays nothing but still takes up a
            // foundation.
            var cards = ReadNumber() - 52;
            for (var rank = Rank.ACE; (int)rank < cards; rank++)
                AddCardToTop(Foundations[foundation], Deck.DrawSpecificCard((Suit)suit, rank, true), false);
            foundation++;
        }

        void Lay(BaseSolitaireObject container, bool isFacingFront)
        {
            at++;
            AddCardToTop(container, Deck.DrawSpecificCardById(ReadNumber(), isFacingFront), false);
        }

        int ReadNumber()
        {
            at += 2;
            return int.Parse(hashString.AsSpan(at - 2, 2), CultureInfo.InvariantCulture);
        }
    }

    protected override bool IsJourneyLevelWon()
    {
        if (JourneyLevel is not { Objective: var objective }) return false;
        // The last arm leaves out ranks above the highest one in play: 52 cards that end at the
        // queen need 52 - 4 * 1 = 48.
        return objective.ObjectiveType switch
        {
            LIFT_1_TO_FOUNDATION or LIFT_1_SPECIFIC_TO_FOUNDATION => LiftedCards() >= 1,
            LIFT_2_TO_FOUNDATION or LIFT_2_SPECIFIC_TO_FOUNDATION => LiftedCards() >= 2,
            LIFT_3_TO_FOUNDATION => LiftedCards() >= 3,
            LIFT_ALL_TO_FOUNDATION => LiftedCards() >= 4,
            REVEAL_1 or REVEAL_1_SPECIFIC => RevealedCards() >= 1,
            REVEAL_2 or REVEAL_2_SPECIFIC => RevealedCards() >= 2,
            REVEAL_3 => RevealedCards() >= 3,
            MOVE_1_TO_PILES or MOVE_1_SPECIFIC_TO_PILES => CardsMovedToPiles() >= 1,
            MOVE_2_TO_PILES or MOVE_2_SPECIFIC_TO_PILES => CardsMovedToPiles() >= 2,
            MOVE_3_TO_PILES => CardsMovedToPiles() >= 3,
            BUILD_STACK_OF_10 => Piles.Any(pile =>
                GetBottomDraggableCard(pile) is { } card && pile.CardsCount - pile.GetCardPositionInContainer(card) >= JourneyLevelObjective.StackToBuild),
            NO_TYPE => false,
            _ => HowManyCardsInFoundations() == Rules.DeckRules.NumberOfCardsInDeck - 4 * (Rank.KING - HighestRank),
        };

        bool IsRelevant(Card card) => card.Rank == objective.RelevantRank && objective.RelevantSuits.Contains(card.Suit);

        int LiftedCards() => Foundations.Sum(foundation => foundation.Cards.Count(IsRelevant));

        // Looks at top cards only, so a card that gets covered again stops counting.
        int RevealedCards() => Piles.Select(pile => pile.TopCard).Concat(Foundations.Select(foundation => foundation.TopCard)).Append(Waste?.TopCard)
            .Count(card => card is { IsFacingFront: true } && IsRelevant(card));

        // A card counts once however often it came over, and only while it still lies in a pile.
        int CardsMovedToPiles() => UndoManager.UndoRecords
            .Where(step => step is { OriginContainer: not Pile, DestinationContainer: Pile, Card.ContainerType: ContainerType.PILE } && IsRelevant(step.Card))
            .DistinctBy(step => step.Card).Count();
    }

    protected override bool IsJourneyGameLost()
    {
        // The win is asked first, so reaching the aim with the very last move is no loss.
        if (JourneyLevel is not { Objective: var objective } || IsGameWon()) return false;
        JourneyLevelLossReason? reason =
            objective.RestrictingMoves && IsNothingLeft() ? JourneyLevelLossReason.MOVES
            : objective.RestrictingTime && IsNothingLeft() ? JourneyLevelLossReason.TIME
            : !IsGameToBeFinished && HowManyCardsInFoundations() == Rules.DeckRules.NumberOfCardsInDeck ? JourneyLevelLossReason.FINISHED
            : null;
        JourneyLevelLossReason = reason ?? JourneyLevelLossReason;
        return reason is not null;

        static bool IsNothingLeft() => Singletons.Instance.JourneysManager.GetCurrentJourneyLevelLeftTimeOrMoves() <= 0;
    }
}

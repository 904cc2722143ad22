/*
 * Picks the cards that jump for the level on the table. During the game these are the cards of the
 * goal's rank and suits, split by facing: face-up ones jump, face-down ones stop. After a win they
 * are the cards that met the goal. Nothing is stored here: the lists are worked out anew from
 * CurrentJourneyLevel and the game at each call.
 */
using static Calyra.Solitaire.JourneyLevelObjectiveType;

namespace Calyra.Solitaire;

// Which cards jump: a hint at the goal while a level is played, and joy when it is won.
public sealed partial class JourneysManager
{
    /// <summary>
    /// Empty without a level, and also for a goal that names no suits.
    /// </summary>
    private IEnumerable<CardUIConnector> GetRelevant(IEnumerable<CardUIConnector> cards) =>
        CurrentJourneyLevel?.Objective is { } objective
            ? cards.Where(view => view.Card.Rank == objective.RelevantRank && objective.RelevantSuits.Contains(view.Card.Suit))
            : [];

    /// <summary>Not when the goal is about all cards.</summary>
    private bool ShouldMakeCardsJump() => CurrentJourneyLevel?.Objective is not ({ IsToFinishGame: true } or { ObjectiveType: BUILD_STACK_OF_10 });

    public IReadOnlyList<CardUIConnector> GetCardConnectorsThatShouldJump(IEnumerable<CardUIConnector> cards) => GetHintingCards(cards, areFacingFront: true);
    public IReadOnlyList<CardUIConnector> GetCardConnectorsThatShouldStopJumping(IEnumerable<CardUIConnector> cards) => GetHintingCards(cards, areFacingFront: false);

    /// <summary>
    /// Outside DURING_GAME both lists are empty, so the stop list names no cards then either.
    /// Without a level ShouldMakeCardsJump is true, but GetRelevant finds nothing.
    /// </summary>
    private List<CardUIConnector> GetHintingCards(IEnumerable<CardUIConnector> cards, bool areFacingFront) =>
        ShouldMakeCardsJump() && Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME }
            ? [.. GetRelevant(cards).Where(view => view.Card.IsFacingFront == areFacingFront)]
            : [];

    /// <summary>
    /// The ranges rest on the enum's numbers: 1 to 6 lift, 7 to 11 reveal, 13 to 17 move.
    /// SOLVE_GAME_FROM_MIDDLE, 12, lies between them and gets no cards.
    /// </summary>
    public IReadOnlyList<CardUIConnector> GetCardConnectorsThatShouldJumpInLevelWon(IEnumerable<CardUIConnector> cards) => CurrentJourneyLevel?.Objective.ObjectiveType switch
    {
        BUILD_STACK_OF_10 => GetBuiltStack(),
        >= LIFT_ALL_TO_FOUNDATION and <= LIFT_2_SPECIFIC_TO_FOUNDATION => [.. GetRelevant(cards).Where(view => view.Card.ContainerType == ContainerType.FOUNDATION)],
        >= REVEAL_1 and <= REVEAL_2_SPECIFIC => [.. GetRelevant(cards).Where(view => view.Card is { IsFacingFront: true, IsTopCard: true })],
        >= MOVE_1_TO_PILES and <= MOVE_2_SPECIFIC_TO_PILES =>
            [.. GetRelevant(cards).Where(view => view.Card is { IsFacingFront: true, ContainerType: ContainerType.PILE })],
        _ => [],
    };

    /// <summary>From the highest card down.</summary>
    private static List<CardUIConnector> GetBuiltStack() =>
    [
        .. Singletons.Instance.Game!.Piles.Select(pile => pile.Cards.Where(card => card.IsFacingFront).ToList())
            .FirstOrDefault(cards => cards.Count >= JourneyLevelObjective.StackToBuild, [])
            .OrderByDescending(card => card.Rank).Select(card => (CardUIConnector)card.CardUIConnector),
    ];
}

/*
 * Describes one journey level: its deal, its changes to the usual ranks and facing, and its
 * objective. The properties can be set only while an object is being created, so a level stays as
 * it was built.
 */
namespace Calyra.Solitaire;

public enum JourneyLevelObjectiveType
{
    /// <summary>
    /// Must stay first: an objective created without a type gets the enum's zero value, as in
    /// JourneyLevel's default.
    /// </summary>
    FINISH_GAME,
    LIFT_ALL_TO_FOUNDATION,
    LIFT_1_TO_FOUNDATION,
    LIFT_2_TO_FOUNDATION,
    LIFT_3_TO_FOUNDATION,
    LIFT_1_SPECIFIC_TO_FOUNDATION,
    LIFT_2_SPECIFIC_TO_FOUNDATION,
    REVEAL_1,
    REVEAL_2,
    REVEAL_3,
    REVEAL_1_SPECIFIC,
    REVEAL_2_SPECIFIC,
    SOLVE_GAME_FROM_MIDDLE,
    MOVE_1_TO_PILES,
    MOVE_2_TO_PILES,
    MOVE_3_TO_PILES,
    MOVE_1_SPECIFIC_TO_PILES,
    MOVE_2_SPECIFIC_TO_PILES,
    BUILD_STACK_OF_10,
    FINISH_GAME_KING_NOT_HIGHEST_RANK,
    FINISH_GAME_ALL_CARD_FACE_FRONT,
    NO_TYPE,
}

public sealed class JourneyLevelObjective
{
    public JourneyLevelObjectiveType ObjectiveType { get; init; }
}

public sealed class JourneyLevel
{
    public bool IsFromHash { get; init; }
    public string? HashString { get; init; }
    public bool KingNotTheHighestRank { get; init; }
    public Rank HighestRank { get; init; } = Rank.KING;
    public bool DealFacingFront { get; init; }
    public JourneyLevelObjective Objective { get; init; } = new();
}

namespace Calyra.Solitaire;

// The form of the packaged level files and of a level kept in the preferences: names and numbers are fixed.

public enum JourneyLevelObjectiveType
{
    FINISH_GAME = 0,
    LIFT_ALL_TO_FOUNDATION = 1,
    LIFT_1_TO_FOUNDATION = 2,
    LIFT_2_TO_FOUNDATION = 3,
    LIFT_3_TO_FOUNDATION = 4,
    LIFT_1_SPECIFIC_TO_FOUNDATION = 5,
    LIFT_2_SPECIFIC_TO_FOUNDATION = 6,
    REVEAL_1 = 7,
    REVEAL_2 = 8,
    REVEAL_3 = 9,
    REVEAL_1_SPECIFIC = 10,
    REVEAL_2_SPECIFIC = 11,
    SOLVE_GAME_FROM_MIDDLE = 12,
    MOVE_1_TO_PILES = 13,
    MOVE_2_TO_PILES = 14,
    MOVE_3_TO_PILES = 15,
    MOVE_1_SPECIFIC_TO_PILES = 16,
    MOVE_2_SPECIFIC_TO_PILES = 17,
    BUILD_STACK_OF_10 = 18,
    FINISH_GAME_KING_NOT_HIGHEST_RANK = 19,
    FINISH_GAME_ALL_CARD_FACE_FRONT = 20,
    NO_TYPE = 21,
}

public sealed class JourneyLevelObjective
{
    /// <summary>What BUILD_STACK_OF_10 asks for, in cards.</summary>
    public const int StackToBuild = 10;

    public JourneyLevelObjectiveType ObjectiveType = JourneyLevelObjectiveType.NO_TYPE;
    public Rank RelevantRank = Rank.KING;
    public List<Suit> RelevantSuits = [];
    public bool RestrictingMoves;
    public int MaxMovesAllowed = -1;

    /// <summary>Counts only without a limit on moves.</summary>
    public bool RestrictingTime;
    public float MaxTimeAllowed = -1;

    /// <summary>The game itself is to be won, not a goal on the way.</summary>
    public bool IsToFinishGame => ObjectiveType is JourneyLevelObjectiveType.FINISH_GAME or JourneyLevelObjectiveType.SOLVE_GAME_FROM_MIDDLE
        or JourneyLevelObjectiveType.FINISH_GAME_KING_NOT_HIGHEST_RANK or JourneyLevelObjectiveType.FINISH_GAME_ALL_CARD_FACE_FRONT;
}

public sealed class JourneyLevel
{
    public SolitaireType SolitaireType = SolitaireType.KLONDIKE_1_CARD;
    public string JourneyGeneratorId = "";
    public int LevelNumber = -1;
    public int LevelDifficulty = -1;
    public int SeedNumber = -1;

    /// <summary>The cards are laid out as <see cref="HashString"/> says, not dealt.</summary>
    public bool IsFromHash;
    public string HashString = "";
    public JourneyLevelObjective Objective = new();

    /// <summary>The deck ends at <see cref="HighestRank"/>.</summary>
    public bool KingNotTheHighestRank;
    public Rank HighestRank = Rank.KING;
    public bool DealFacingFront;
}

public sealed class JourneyLevelsList
{
    public List<JourneyLevel> JourneyLevels = [];
}

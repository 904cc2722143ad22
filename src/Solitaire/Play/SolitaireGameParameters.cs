namespace Calyra.Solitaire;

/// <summary>Everything the program knows of a game type without playing it: one row of the registry.</summary>
public sealed class SolitaireGameParameters
{
    // What a game is made of: each call makes a new one.
    public required Func<BaseLayoutManager> LayoutManager { get; init; }
    public required Func<SolitaireType, BaseGameController> GameController { get; init; }
    public required Func<BaseGameRules> RulesSet { get; init; }

    public required SolitaireGroupType SolitaireGroupType { get; init; }
    public required bool ShowAmountOfCardsInStockInAutoMode { get; init; }
    public required IReadOnlyList<int> EasyIntroductionGamesSeeds { get; init; }

    // Names of packaged deal lists; empty where the type has none.
    public required string SolvableGamesFileName { get; init; }
    public required string DailyChallengeFileName { get; init; }
    public required string ZivodazUraFileName { get; init; }

    // Times are in seconds.
    public required int MinScoreForLeaderboard { get; init; }
    public required int MaxMovesForLeaderboard { get; init; }
    public required int MaxTimeForLeaderboard { get; init; }
    public required int MinimumTimeThatAwardsBonus { get; init; }
    public required int MinimumMovesThatAwardsBonus { get; init; }

    public bool HasSolvableGames => SolvableGamesFileName.Length > 0;
    public bool HasDailyChallengesMode => DailyChallengeFileName.Length > 0;
    public bool HasZivodazUraMode => ZivodazUraFileName.Length > 0;
}

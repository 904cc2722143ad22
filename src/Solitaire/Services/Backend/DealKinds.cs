namespace Calyra.Solitaire;

/// <summary>The one rule that sorts games by how they came to their deals.</summary>
public static class DealKinds
{
    /// <returns>None for the guided first game, which some count as solvable and others not at all.</returns>
    public static PellixDealKind? Of(SolitaireType type, PlayMode mode) => mode switch
    {
        PlayMode.DAILY_CHALLENGE => PellixDealKind.DailyChallenge,
        PlayMode.ZIVODAZ_URA => PellixDealKind.ZivodazUra,
        PlayMode.JOURNEY => PellixDealKind.Journey,
        PlayMode.ONBOARDING => null,
        _ when IsAlwaysSolvable(type) => PellixDealKind.AlwaysSolvable,
        PlayMode.SOLVABLE when !Constants.SOLITAIRE_TYPES_WITH_ALWAYS_RANDOM_GAMES.Contains(type)
            && Singletons.Instance.GameManager.GameManagerData.OnlySolvableGamesToggleAtLastGameStart => PellixDealKind.Solvable,
        _ => PellixDealKind.Random,
    };

    public static bool IsAlwaysSolvable(SolitaireType type) => Constants.SOLITAIRE_TYPES_WITH_ALWAYS_SOLVABLE_GAMES.Contains(type);
}

namespace Calyra.Solitaire;

/// <summary>Which deal number a game gets, and whether it is an easy one.</summary>
public sealed class DealChoice
{
    private const int MostRedraws = 10;

    // The last list of each mode, with the type that it was read for.
    private readonly Dictionary<PlayMode, (SolitaireType Type, IReadOnlyList<int>? Deals)> premadeDeals = [];

    public int GetRandomSeedNumber(SolitaireType type)
    {
        var number = DrawNumber();
        if (type == SolitaireType.CLASSIC_FREECELL && Singletons.Instance.OptionsManager.OnlySolvableGames)
            for (var i = 0; i < MostRedraws && Constants.UNSOLVABLE_FREECELL_GAMES.Contains(number); i++) number = DrawNumber();
        return number;

        static int DrawNumber() => Random.Shared.Next(1, Constants.MAXIMUM_SEED_NUMBER - 1);
    }

    // The last number of a list is never dealt.
    public int GetSolvableSeedNumber(SolitaireType type) =>
        GetPremadeDeals(PlayMode.SOLVABLE, type) is { Count: > 0 } deals
            ? deals[Random.Shared.Next(Math.Max(1, deals.Count - 1))]
            : GetRandomSeedNumber(type);

    public int GetDailyChallengeSeedNumber(SolitaireType type, int date, int gameSequenceId) =>
        GetDealOfGroup(GetPremadeDeals(PlayMode.DAILY_CHALLENGE, type), Constants.NUMBER_OF_DAILY_CHALLENGES_PER_DAY, date, gameSequenceId);

    /// <summary>A level's numbers are its deals, each followed by the share of games won.</summary>
    public int GetZivodazUraSeedNumber(SolitaireType type, int levelId, int gameSequenceId) =>
        GetDealOfGroup(GetZivodazUraSeedsForSolitaireType(type), 2 * Constants.NUMBER_OF_CHALLENGES_IN_ZIVODAZ_URA_LEVEL, levelId, 2 * gameSequenceId);

    public IReadOnlyList<int>? GetZivodazUraSeedsForSolitaireType(SolitaireType type) => GetPremadeDeals(PlayMode.ZIVODAZ_URA, type);

    private IReadOnlyList<int>? GetPremadeDeals(PlayMode mode, SolitaireType type)
    {
        if (!premadeDeals.TryGetValue(mode, out var kept) || kept.Type != type)
            premadeDeals[mode] = kept = (type, Singletons.Instance.SaveLoadManager.GetPremadeGames(mode, type));
        return kept.Deals;
    }

    /// <summary>
    /// Lists are used in whole groups and begin again after the last one. Without a list the group still has deals of its
    /// own, the same at every start.
    /// </summary>
    private static int GetDealOfGroup(IReadOnlyList<int>? deals, int groupSize, int group, int place) =>
        deals is not null && deals.Count >= groupSize
            ? deals[group % (deals.Count / groupSize) * groupSize + place]
            : group * groupSize + place + 1;

    /// <summary>A type's first games are easy ones, as long as the player has played no others.</summary>
    public bool ShouldDealEasyIntroductionGame(SolitaireType type) =>
        Singletons.Instance.StatisticsManager.GetGameStatistics(type) is not { } played
        || (played.TotalEasyGames >= played.IntTotalPlayed && played.TotalEasyGames < NumberOfEasyIntroductionGamesToDeal(type));

    public int NumberOfEasyIntroductionGamesToDeal(SolitaireType type) =>
        type == SolitaireType.KLONDIKE_1_CARD && ShouldSkipEasyGames()
            ? Constants.NUMBER_OF_DEFAULT_EASY_GAMES
            : Dictionaries.GamesDictionary[type].EasyIntroductionGamesSeeds.Count;

    public bool ShouldSkipEasyGames() => !Singletons.Instance.GameManager.GameManagerSnapshotData.OnboardingSuggested;
}

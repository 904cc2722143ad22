/*
 * Adds up plays, wins, time and advertisement income from the records, and books each
 * advertisement into them. The totals join three sources: the finished games in the records, the
 * first partial or guided game in the snapshot data, and the game still on the table, which no
 * record holds yet. Advertisements go both to the sums of the type and, through DealKinds.Of, to
 * those of a deal kind. The booking methods don't save; their amounts reach the storage with the
 * next Save.
 */
namespace Calyra.Solitaire;

/// <summary>Since the install. Revenue is in millionths of a US dollar.</summary>
public readonly record struct DealKindTotals(int Plays, int Wins, int PlayTime, long Revenue, int Interstitials)
{
    /// <summary>
    /// Lets Aggregate add records up from default, which is zero in each field.
    /// </summary>
    public static DealKindTotals operator +(DealKindTotals a, DealKindTotals b) =>
        new(a.Plays + b.Plays, a.Wins + b.Wins, a.PlayTime + b.PlayTime, a.Revenue + b.Revenue, a.Interstitials + b.Interstitials);
}

// What our own analysis asks the statistics, and what advertisements add to them.
public sealed partial class StatisticsManager
{
    private static GameManagerSnapshotData Usage => GameManager.GameManagerSnapshotData;

    // The first partial game and the guided first game count once, together.
    private static int FirstPartialPlays => Usage.FirstPartialGameOrOnboardingPlayed ? 1 : 0;

    /// <summary>The game on the table, if it has been played.</summary>
    private static GameStartupData? PlayedGame =>
        Singletons.Instance.Game is { GameState: not SolitaireGameState.GAME_FINISHED, InGameStats.WasGamePlayed: true }
        && GameManager.CurrentGameData is { } game && (game.PlayMode != PlayMode.ONBOARDING || FirstPartialPlays == 0)
            ? game
            : null;

    /// <summary>
    /// With 12 ordinary and 3 journey plays in the records, a first partial game and a played game
    /// on the table, this gives 17.
    /// </summary>
    public int GetTotalPlaysSoFarForPellix() =>
        gamesStatistics.Sum(record => record.IntTotalPlayed + record.IntTotalJourneyPlays) + FirstPartialPlays + (PlayedGame is null ? 0 : 1);

    public DealKindTotals GetTotalsSoFarForPellix(PellixDealKind kind)
    {
        var total = gamesStatistics.Aggregate(default(DealKindTotals), (sum, record) => sum + TotalsOf(record, kind));
        // The first game is in no record, so it is added here, and to one kind only, lest it count
        // twice over the kinds.
        if (kind == PellixDealKind.Solvable)
            total += new DealKindTotals(FirstPartialPlays, Usage.OnboardingWon ? 1 : 0, Usage.FirstPartialGameOrOnboardingPlayTime, 0, 0);
        // A game without a kind counts as Solvable. It brings no win yet, and no income either,
        // because advertisements are booked into the record as soon as they are watched.
        if (PlayedGame is { } game && (DealKinds.Of(game.SolitaireType, game.PlayMode) ?? PellixDealKind.Solvable) == kind)
            total += new DealKindTotals(1, 0, GameManager.GetCurrentPlayTime(), 0, 0);
        return total;
    }

    /// <summary>
    /// The order of the cases matters. Journey, Zivodaz Ura and daily games count for each type.
    /// After them, a record gives nothing if its type doesn't fit the kind: an always solvable type
    /// answers only to AlwaysSolvable, the others only to Solvable and Random. Solvable and
    /// AlwaysSolvable can therefore read the same counters without counting a game twice. Numbered
    /// deals are added to Random.
    /// </summary>
    private static DealKindTotals TotalsOf(GameStatisticsAfter1_0_9 record, PellixDealKind kind) => kind switch
    {
        PellixDealKind.Journey => new(record.IntTotalJourneyPlays, record.IntTotalJourneyWins, record.IntTotalJourneyTime,
            record.IntTotalJourneyRev, record.IntTotalJourneyInterWatched),
        PellixDealKind.ZivodazUra => new(record.IntTotalZivodazUraPlays, record.IntTotalZivodazUraWins, record.IntTotalZivodazUraTime,
            record.IntTotalZivodazUraRev, record.IntTotalZivodazUraInterWatched),
        PellixDealKind.DailyChallenge => new(record.IntTotalDailyPlays, record.IntTotalDailyWins, record.IntTotalDailyTime,
            record.IntTotalDailyChallengeRev, record.IntTotalDailyChallengeInterWatched),
        _ when DealKinds.IsAlwaysSolvable(record.SolitaireType) != (kind == PellixDealKind.AlwaysSolvable) => default,
        PellixDealKind.Random => new(record.IntTotalRandomPlays + record.IntTotalNumberedPlays, record.IntTotalRandomWins + record.IntTotalNumberedWins,
            record.IntTotalRandomTime + record.IntTotalNumberedTime, record.IntTotalRandomRev, record.IntTotalRandomInterWatched),
        _ => new(record.IntTotalSolvablePlays, record.IntTotalSolvableWins, record.IntTotalSolvableTime,
            record.IntTotalSolvableRev, record.IntTotalSolvableInterWatched),
    };

    public int GetTotalPlaysBySolitaireTypeForPellix(SolitaireType type)
    {
        if (GetGameStatistics(type) is not { } record) return 0;
        var isFirst = type == SolitaireType.KLONDIKE_1_CARD;
        // Only this one type takes in the first partial game and its journey plays; for the others
        // just ordinary plays and the game on the table count.
        return record.IntTotalPlayed + (isFirst ? FirstPartialPlays + record.IntTotalJourneyPlays : 0) + (PlayedGame?.SolitaireType == type ? 1 : 0);
    }

    /// <summary>
    /// Dollar amounts only, from interstitials, rewards and banners. Nothing is converted, so
    /// income in other currencies is missing here.
    /// </summary>
    public long GetTotalRevBySolitaireTypeForPellix(SolitaireType type) =>
        GetGameStatistics(type) is { } record ? record.ReU + record.RewardReU + record.BanReU : 0;

    /// <summary>An interstitial or an advertisement for a reward was paid.</summary>
    public void RecordAdWatched(SolitaireType solitaireType, PlayMode playMode, string? currencyCode, long microAdValue, AdType adType)
    {
        if (GetGameStatistics(solitaireType) is not { } record) return;
        // The kind may be null; the helpers below then match no case and only the sums of the type
        // grow.
        var (kind, currency) = (DealKinds.Of(solitaireType, playMode), AdCurrencies.Of(currencyCode));
        if (adType == AdType.REWARDED)
        {
            record.IntRewardWatched++;
            if (currency == AdCurrency.Dollar) record.RewardReU += microAdValue;
            else if (currency == AdCurrency.Euro) record.RewardReE += microAdValue;
            else record.RewardReX += microAdValue;
        }
        else
        {
            record.IntAdsWatched++;
            if (currency == AdCurrency.Dollar) record.ReU += microAdValue;
            else if (currency == AdCurrency.Euro) record.ReE += microAdValue;
            else record.ReX += microAdValue;
            // Only interstitials are counted by kind; advertisements for a reward add just their
            // income there.
            CountInterstitial(record, kind);
        }
        // 5000 millionths in dollars on a random deal raise both ReU and IntTotalRandomRev by
        // 5000. The same in euros raises ReE alone, as the sums by kind hold a single currency.
        if (currency == AdCurrency.Dollar) AddRevenue(record, kind, microAdValue);
    }

    public void RecordBannerWatched(SolitaireType solitaireType, PlayMode playMode, string? currencyCode, long microAdValue)
    {
        if (GetGameStatistics(solitaireType) is not { } record) return;
        record.IntBanWatched++;
        // Banners have just two sums: euros go with all other currencies, unlike in
        // RecordAdWatched.
        if (AdCurrencies.Of(currencyCode) != AdCurrency.Dollar)
        {
            record.BanReX += microAdValue;
            return;
        }
        record.BanReU += microAdValue;

        // Unlike other advertisements, banners of solvable games go by the option alone.
        var isRandom = playMode == PlayMode.SOLVABLE && !GameManager.GameManagerData.OnlySolvableGamesToggleAtLastGameStart;
        AddRevenue(record, isRandom ? PellixDealKind.Random : DealKinds.Of(solitaireType, playMode), microAdValue);
    }

    /// <summary>Expected revenue, which may be taken back.</summary>
    public void AddInterstitialRevenue(SolitaireType solitaireType, PlayMode playMode, long microAdValue)
    {
        if (GetGameStatistics(solitaireType) is not { } record) return;
        // Taken as dollars. A negative value lowers both sums by as much, so 4000 and later -4000
        // leave them as they were. The number of watched advertisements stays, as RecordAdWatched
        // counts those.
        record.ReU += microAdValue;
        AddRevenue(record, DealKinds.Of(solitaireType, playMode), microAdValue);
    }

    private static void AddRevenue(GameStatisticsAfter1_0_9 record, PellixDealKind? kind, long microAdValue)
    {
        switch (kind)
        {
            // Both kinds share one counter, and TotalsOf tells them apart by the type of the
            // record. Keep the cases in step with CountInterstitial and TotalsOf.
            case PellixDealKind.Solvable or PellixDealKind.AlwaysSolvable: record.IntTotalSolvableRev += microAdValue; break;
            case PellixDealKind.Random: record.IntTotalRandomRev += microAdValue; break;
            case PellixDealKind.Journey: record.IntTotalJourneyRev += microAdValue; break;
            case PellixDealKind.ZivodazUra: record.IntTotalZivodazUraRev += microAdValue; break;
            case PellixDealKind.DailyChallenge: record.IntTotalDailyChallengeRev += microAdValue; break;
        }
    }

    private static void CountInterstitial(GameStatisticsAfter1_0_9 record, PellixDealKind? kind)
    {
        switch (kind)
        {
            case PellixDealKind.Solvable or PellixDealKind.AlwaysSolvable: record.IntTotalSolvableInterWatched++; break;
            case PellixDealKind.Random: record.IntTotalRandomInterWatched++; break;
            case PellixDealKind.Journey: record.IntTotalJourneyInterWatched++; break;
            case PellixDealKind.ZivodazUra: record.IntTotalZivodazUraInterWatched++; break;
            case PellixDealKind.DailyChallenge: record.IntTotalDailyChallengeInterWatched++; break;
        }
    }
}

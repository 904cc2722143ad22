/*
 * Counts interstitials, rewarded advertisements and banners as they are offered, shown, timed and
 * paid. Most methods hand Count a column or a callback that changes the present day. Figures of a
 * network go through Add, which raises today's column and the matching counter in Usage together;
 * revenue also goes through AddToGame to the deal kind and game type it belongs to. An estimated
 * revenue is added first and taken back with RemoveEstimatedInterstitialAdRevenue before the paid
 * one is counted.
 */
namespace Calyra.Solitaire;

// What advertisements add to the present day. Revenue is in millionths, times are in seconds.
public sealed partial class PellixManager
{
    /// <summary>
    /// Both limits still belong to the lower class: 13 seconds are short, 14 to 18 are medium, 19
    /// and more are long.
    /// </summary>
    private const int AD_LENGTH_CONSIDERED_SHORT_IN_SECONDS = 13;
    private const int AD_LENGTH_CONSIDERED_MEDIUM_IN_SECONDS = 18;

    /// <summary>
    /// Set when an interstitial is counted, and read by FindFocusOutPoint to tell during whose
    /// advertisement the player left.
    /// </summary>
    private PellixAdSource lastInterstitialAdSource = PellixAdSource.UNINITIALIZED;
    /// <summary>
    /// The source and adapter are kept with the amount, so that taking it back lowers the same
    /// network's revenue that it raised.
    /// </summary>
    private (long Revenue, string AdSource, string Adapter) lastEstimate = (0, "", "");

    public void IncrementInterstitialOpportunity() => Count(DailyColumn.InterstitialOpportunitiesToday);

    public void DecrementInterstitialOpportunity()
    {
        // Without a present day the comparison with null is false and nothing happens. A count of
        // 0 stays 0 instead of turning negative.
        if (events.Value.Current?[DailyColumn.InterstitialOpportunitiesToday] > 0) Count(DailyColumn.InterstitialOpportunitiesToday, -1);
    }

    public void SetInterstitialNotReadyYet() => Count(DailyColumn.NotLoadedToday);
    public void SetInterstitialSDKNotInitialized() => Count(DailyColumn.SdkNotInitializedToday);

    /// <summary>
    /// A lost connection and a network exception share one column, and a reason without an arm of
    /// its own lands in OtherReasonToday.
    /// </summary>
    public void SetInterstitialNoAdReason(string noAdReason) => Count(PellixAdSources.GetNoAdReasonEnum(noAdReason) switch
    {
        PellixNoAdReason.NO_FILL => DailyColumn.NoFillToday,
        PellixNoAdReason.ECPM_FLOOR => DailyColumn.TooCheapToday,
        PellixNoAdReason.NO_INTERNET or PellixNoAdReason.NETWORK_EXCEPTION => DailyColumn.NoInternetToday,
        _ => DailyColumn.OtherReasonToday,
    });

    // An advertisement counts when it is about to show. Its network keeps one that then didn't.
    public void InterstitialFailedToShow() => Count(DailyColumn.InterstitialsToday, -1);
    public void RewardedFailedToShow() => Count(DailyColumn.RewardsToday, -1);

    public void IncrementRewardedWacthed() => Count(DailyColumn.RewardsToday);
    public void IncrementRewardedAdOpportunity() => Count(DailyColumn.RewardOpportunitiesToday);
    public void IncrementBannerOpportunity() => Count(DailyColumn.BannerOpportunitiesToday);

    public void IncrementInterstitialWacthed(string adSourceIdString, string mediationAdapterClassName)
    {
        // This is the total since the install, which RefreshAdvertisements later copies into the
        // day. The callback raises today's count.
        Usage.NumberOfInterstitialsWatched++;
        Count(day =>
        {
            day[DailyColumn.InterstitialsToday]++;
            lastInterstitialAdSource = SourceOf(adSourceIdString, mediationAdapterClassName);
            Add(day, PellixAdSources.NetworkOf(lastInterstitialAdSource), NetworkFigure.Shown, 1);
            // The pattern matches only when a game is attributed, and its type and mode may still
            // belong to no deal kind. The day and the network have counted the interstitial by
            // then in either case.
            if (AttributedGame is var (type, mode) && DealKinds.Of(type, mode) is { } kind)
                day[PellixDailyJsonDataV4.ColumnOf(kind, DealKindFigure.Interstitials, today: true)]++;
        });
    }

    private static PellixAdSource SourceOf(string adSourceIdString, string mediationAdapterClassName) =>
        PellixAdSources.GetAdSourceEnum(GameManager.GetWhichMediation(), adSourceIdString, mediationAdapterClassName);

    /// <summary>
    /// Gives null unless both the type and the mode are set, so callers never see half a game.
    /// </summary>
    private static (SolitaireType Type, PlayMode Mode)? AttributedGame =>
        GameManager is { SolitaireTypeToAttributeAdDataTo: { } type, PlayModeToAttributeAdDataTo: { } mode } ? (type, mode) : null;

    // Today's figure and the one since the install.
    private static void Add(PellixDailyJsonDataV4 day, AdNetwork network, NetworkFigure figure, long amount)
    {
        day[PellixDailyJsonDataV4.ColumnOf(network, figure, today: true)] += amount;
        // The counter is found by reflection and may be narrower than a long. SetValue would
        // refuse a long for an int property, so the sum is converted back to the property's own
        // type, which throws if it doesn't fit.
        var total = NetworkTotals[(network, figure)];
        total.SetValue(Usage, Convert.ChangeType(Convert.ToInt64(total.GetValue(Usage)) + amount, total.PropertyType));
    }

    public void IncrementDailyAdTime(int time, string adSourceIdString, string mediationAdapterClassName) => Count(day =>
    {
        day[DailyColumn.InterstitialTimeToday] += time;
        day[DailyColumn.LongestInterstitialToday] = Math.Max(time, day[DailyColumn.LongestInterstitialToday]);
        var network = PellixAdSources.NetworkOf(SourceOf(adSourceIdString, mediationAdapterClassName));
        Add(day, network, NetworkFigure.Time, time);
        if (time > AD_LENGTH_CONSIDERED_MEDIUM_IN_SECONDS)
        {
            Usage.InterWatchedLongTotal++;
            day[DailyColumn.LongInterstitialsToday]++;
            Add(day, network, NetworkFigure.Long, 1);
        }
        else if (time > AD_LENGTH_CONSIDERED_SHORT_IN_SECONDS)
        {
            Usage.InterWatchedMediumTotal++;
            day[DailyColumn.MediumInterstitialsToday]++;
            Add(day, network, NetworkFigure.Medium, 1);
        }
        else
        {
            Usage.InterWatchedShortTotal++;
            day[DailyColumn.ShortInterstitialsToday]++;
            Add(day, network, NetworkFigure.Short, 1);
        }
    });

    /// <summary>
    /// The revenue may be negative, when an estimate is taken back. Install.ReU isn't changed here:
    /// AddRevenueToAllRelevantVariables does that itself.
    /// </summary>
    public void UpdateInterstitialAdData(long revenue, string adSourceIdString, string mediationAdapterClassName) => Count(day =>
    {
        day[DailyColumn.RevenueToday] += revenue;
        day[DailyColumn.InterstitialRevenueToday] += revenue;
        Add(day, PellixAdSources.NetworkOf(SourceOf(adSourceIdString, mediationAdapterClassName)), NetworkFigure.Revenue, revenue);
        AddToGame(day, AttributedGame, revenue);
    });

    public void UpdateRewardedAdData(long revenue) => Count(day =>
    {
        day[DailyColumn.RevenueToday] += revenue;
        day[DailyColumn.RewardRevenueToday] += revenue;
        AddToGame(day, AttributedGame, revenue);
    });

    public void UpdateBannerAdData(long revenue) => Count(day =>
    {
        day[DailyColumn.RevenueToday] += revenue;
        day[DailyColumn.BannerRevenueToday] += revenue;
        day[DailyColumn.BannersToday]++;
        // A banner's revenue goes to the game now open, not to the attributed one. With no game
        // open only the day's own columns grow.
        AddToGame(day, GameManager.CurrentGameData is { } game ? (game.SolitaireType, game.PlayMode) : null, revenue);
    });

    private static void AddToGame(PellixDailyJsonDataV4 day, (SolitaireType Type, PlayMode Mode)? game, long revenue)
    {
        // A game without a deal kind still adds to its type's revenue, so the sum over the kinds
        // can be smaller than the sum over the types.
        if (game is not var (type, mode)) return;
        if (DealKinds.Of(type, mode) is { } kind) day[PellixDailyJsonDataV4.ColumnOf(kind, DealKindFigure.Revenue, today: true)] += revenue;
        day[PellixDailyJsonDataV4.ColumnOf(type, GameTypeFigure.Revenue, today: true)] += revenue;
    }

    /// <summary>One service tells the revenue only later: until then what it expects counts.</summary>
    public void AddEstimatedInterstitialAdRevenue(long estimatedRevenue, string adSourceIdString, string mediationAdapterClassName)
    {
        // No estimate is remembered without a present day, as none was added that could be taken
        // back.
        if (events.Value.Current is null) return;
        lastEstimate = (estimatedRevenue, adSourceIdString, mediationAdapterClassName);
        AddRevenueToAllRelevantVariables(estimatedRevenue, adSourceIdString, mediationAdapterClassName);
    }

    /// <summary>Call it before the paid revenue counts.</summary>
    public void RemoveEstimatedInterstitialAdRevenue()
    {
        if (events.Value.Current is null) return;
        // An estimate of 5000 adds 5000 and then -5000, so that a paid 4200 counted afterwards
        // leaves 4200 and not 9200. Setting the amount to 0 makes a second call subtract nothing.
        AddRevenueToAllRelevantVariables(-lastEstimate.Revenue, lastEstimate.AdSource, lastEstimate.Adapter);
        lastEstimate.Revenue = 0;
    }

    private void AddRevenueToAllRelevantVariables(long revenue, string adSourceIdString, string mediationAdapterClassName)
    {
        // Install.ReU is the interstitial total since the install, from which the refresh fills
        // the day's InterstitialRevenue and part of its Revenue.
        Install.ReU += revenue;
        UpdateInterstitialAdData(revenue, adSourceIdString, mediationAdapterClassName);
        if (AttributedGame is var (type, mode)) Singletons.Instance.StatisticsManager.AddInterstitialRevenue(type, mode, revenue);
    }
}

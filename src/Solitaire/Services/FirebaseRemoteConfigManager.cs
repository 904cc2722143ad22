using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// What whoever runs the program decides from afar. The install record keeps a copy, with which the next start begins
/// until the values have been fetched.
/// </summary>
public sealed partial class FirebaseRemoteConfigManager
{
    private const int MAXIMUM_INTERVAL_BETWEEN_ADS = 3600;
    private const int LongestReason = 50;

    private const string PLAYER_REGION_PARAM_NAME = "region_code";
    private const string INTERSTITIAL_INTERVAL_IN_SECONDS_PARAM_NAME = "interstitial_interval_seconds";
    private const string INTERSTITIAL_RUS_INTERVAL_IN_SECONDS_PARAM_NAME = "interstitial_rus_interval_seconds";
    private const string INTERSTITIAL_FREQUENCY_METHOD_PARAM_NAME = "interstitial_frequency_method";
    private const string INTERSTITIAL_FREQUENCY_GRACE_INTERVAL_PARAM_NAME = "interstitial_grace";
    private const string SNAPSHOT_POINTS_PARAM_NAME = "snapshot_points";
    private const string EXPERIMENTAL_DIFFICULTY_LEVEL_PARAM_NAME = "experimental_difficulty_level";
    private const string AD_UNITS_PARAM_NAME = "ad_units";
    private const string AB_TEST_ID_PARAM_NAME = "ab_test_id";
    private const string SHOW_BANNER_SHORT_GAMES_PARAM_NAME = "show_banner";
    private const string SHOW_BANNER_LONG_GAMES_PARAM_NAME = "show_banner_long";
    private const string REWARDS_ORDER_PARAM_NAME = "rewards_ids";
    private const string WINS_PER_REWARD_PARAM_NAME = "rewards_wins";
    private const string IS_PELLIX_ACTIVE_PARAM_NAME = "is_pellix_active";
    private const string SHOULD_PULL_PELLIX_PARAM_NAME = "should_pull_pellix";

    private readonly string defaultAdSetup;

    public FirebaseRemoteConfigManager()
    {
        Singletons.Instance.RemoteConfigManager = this;
        var edition = GameManager.AppParams;
        defaultAdSetup = $"{edition.DefaultPrimaryInterstitialAdId}~{edition.DefaultRewardedAdId}~{edition.DefaultBannerAdId}";

        PlayerRegion = Install.CachedRegion;
        IntervalBetweenAdsInSeconds = Install.CachedIntervalBetweenAdsInSeconds;
        InterstitialFrequencyGraceIntervals = CalyraCommon.ParseCommaSeparatedValues(
            Install.CachedInterstitialFrequencyGraceIntervals, Constants.DEFAULT_INTERSTITIAL_FREQUENCY_GRACE_INTERVALS);
        AbTestId = Install.CachedAbTestId;
        BannerAdModeShortGames = Install.CachedBannerAdMode;
        BannerAdModeLongGames = Install.CachedBannerAdModeLong;
        RewardsOrder = CalyraCommon.ParseCommaSeparatedValues(Install.CachedRewardsOrder, CalyraCommon.GetDefaultRewardsOrder());
        WinsPerReward = CalyraCommon.ParseCommaSeparatedValues(Install.CachedWinsPerReward, CalyraCommon.GetDefaultWinsPerReward());
    }

    public InterstitialFrequencyMethod InterstitialFrequencyMethod { get; private set; }

    /// <summary>Seconds between interstitials on each of the first days.</summary>
    public IReadOnlyList<int> InterstitialFrequencyGraceIntervals { get; private set; }
    public int IntervalBetweenAdsInSeconds { get; private set; }
    public string PlayerRegion { get; private set; }
    public string AdUnitInterstitial => Install.CachedUnitInter;
    public string AdUnitReward => Install.CachedUnitRew;
    public string AdUnitBanner => Install.CachedUnitBan;
    public string AbTestId { get; private set; }
    public BannerAdMode BannerAdModeShortGames { get; private set; }
    public BannerAdMode BannerAdModeLongGames { get; private set; }

    /// <summary>Theme items in the order in which levels unlock them.</summary>
    public IReadOnlyList<int> RewardsOrder { get; private set; }

    /// <summary>Wins that each level takes: as many as there are rewards.</summary>
    public IReadOnlyList<int> WinsPerReward { get; private set; }

    private static IRemoteValues Values => Singletons.Instance.Outside.RemoteValues;
    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static GameManagerData Install => GameManager.GameManagerData;

    /// <summary>Ends with a call of GameManager, whatever happened.</summary>
    public IEnumerator<Wait?> RetrieveRemoteConfigParameters()
    {
        Values.SetDefaults(new Dictionary<string, string>
        {
            [EXPERIMENTAL_DIFFICULTY_LEVEL_PARAM_NAME] = "0",
            [INTERSTITIAL_INTERVAL_IN_SECONDS_PARAM_NAME] = "120",
            [INTERSTITIAL_RUS_INTERVAL_IN_SECONDS_PARAM_NAME] = "120",
            [INTERSTITIAL_FREQUENCY_METHOD_PARAM_NAME] = "0",
            [INTERSTITIAL_FREQUENCY_GRACE_INTERVAL_PARAM_NAME] = Constants.DEFAULT_INTERSTITIAL_FREQUENCY_GRACE_INTERVALS_STRING,
            [PLAYER_REGION_PARAM_NAME] = Constants.DEFAULT_PLAYER_REGION_CONFIG,
            [AD_UNITS_PARAM_NAME] = defaultAdSetup,
            [AB_TEST_ID_PARAM_NAME] = Constants.DEFAULT_AB_TEST_ID_CONFIG,
            [SHOW_BANNER_SHORT_GAMES_PARAM_NAME] = "0",
            [SHOW_BANNER_LONG_GAMES_PARAM_NAME] = "0",
            [REWARDS_ORDER_PARAM_NAME] = string.Join(',', CalyraCommon.GetDefaultRewardsOrder()),
            [WINS_PER_REWARD_PARAM_NAME] = string.Join(',', CalyraCommon.GetDefaultWinsPerReward()),
            [IS_PELLIX_ACTIVE_PARAM_NAME] = "false",
        });
        for (var fetch = Values.Fetch(); fetch.MoveNext();) yield return fetch.Current;
        if (Values.FetchFailure is { } failure)
        {
            CalyraCommon.LogError(ErrorSource.REMOTE_CONFIG_FETCH_FAILED, failure);
            GameManager.RemoteConfigFailedToFetch(CalyraCommon.Beginning(failure, LongestReason));
            yield break;
        }
        Values.Activate();
        TakeOver();
    }

    private void TakeOver()
    {
        TakeRegionAndWhatDependsOnIt();
        TakeAdvertisements();
        Install.CachedAbTestId = AbTestId = Read(Values.GetText, AB_TEST_ID_PARAM_NAME, Constants.DEFAULT_AB_TEST_ID_CONFIG);

        // Levels must not change under a player's feet.
        var takesRewards = !Install.TriedToGetRewardsConfig;
        if (takesRewards) GetRewardsSetup();
        Install.CachedIsPellixActive = Read(Values.GetFlag, IS_PELLIX_ACTIVE_PARAM_NAME, Constants.DEFAULT_IS_PELLIX_ACTIVE);
        Install.CachedShouldPullPellix = Read(Values.GetFlag, SHOULD_PULL_PELLIX_PARAM_NAME, Constants.DEFAULT_SHOULD_PULL_PELLIX);
        CalyraCommon.LogDebug("Done retrieving remote config params");
        Singletons.Instance.AnalyticsManager.LogCrashlytics("Remote config retrieve done");
        Singletons.Instance.AnalyticsManager.UpdateCrashlyticsUserKeys();
        GameManager.AfterRemoteConfigFetched(takesRewards);
    }

    private void TakeRegionAndWhatDependsOnIt()
    {
        var region = Read(Values.GetText, PLAYER_REGION_PARAM_NAME, Constants.DEFAULT_PLAYER_REGION_CONFIG).ToUpperInvariant().Trim();
        Install.CachedRegion = PlayerRegion = region.Length > 0 ? region : Constants.DEFAULT_PLAYER_REGION_CONFIG;

        var isRussian = CalyraCommon.IsRussianPlayer();
        var interval = isRussian
            ? Read(Values.GetInteger, INTERSTITIAL_RUS_INTERVAL_IN_SECONDS_PARAM_NAME, Constants.DEFAULT_INTERVAL_BETWEEN_ADS_IN_SECONDS_RU)
            : Read(Values.GetInteger, INTERSTITIAL_INTERVAL_IN_SECONDS_PARAM_NAME, Constants.DEFAULT_INTERVAL_BETWEEN_ADS_IN_SECONDS);
        Install.CachedIntervalBetweenAdsInSeconds = IntervalBetweenAdsInSeconds =
            Math.Clamp(interval, Constants.MINIMUM_INTERVAL_BETWEEN_ADS_IN_SECONDS, MAXIMUM_INTERVAL_BETWEEN_ADS);

        GameManager.SetExperimentalGameDifficulty(isRussian
            ? Read(Values.GetInteger, EXPERIMENTAL_DIFFICULTY_LEVEL_PARAM_NAME, Constants.DEFAULT_EXPERIMENTAL_DIFFICULTY_LEVEL_CONFIG)
            : 0);
    }

    private void TakeAdvertisements()
    {
        InterstitialFrequencyMethod = (InterstitialFrequencyMethod)Math.Max(0, Read(Values.GetInteger, INTERSTITIAL_FREQUENCY_METHOD_PARAM_NAME, 0));
        if (Read(Values.GetText, INTERSTITIAL_FREQUENCY_GRACE_INTERVAL_PARAM_NAME, null) is { } grace)
            InterstitialFrequencyGraceIntervals = CalyraCommon.ParseCommaSeparatedValues(grace, Constants.DEFAULT_INTERSTITIAL_FREQUENCY_GRACE_INTERVALS);
        Install.CachedInterstitialFrequencyGraceIntervals = string.Join(',', InterstitialFrequencyGraceIntervals);

        if (Read(Values.GetText, SNAPSHOT_POINTS_PARAM_NAME, null) is { } points) Install.StoredSnapshotConfig = points.Length > 0 ? points : "0";

        if (CalyraCommon.ParseTildaSeparatedValues(Read(Values.GetText, AD_UNITS_PARAM_NAME, defaultAdSetup), []) is [var interstitial, var reward, var banner])
            (Install.CachedUnitInter, Install.CachedUnitRew, Install.CachedUnitBan) = (interstitial, reward, banner);

        Install.CachedBannerAdMode = BannerAdModeShortGames = ReadBannerMode(SHOW_BANNER_SHORT_GAMES_PARAM_NAME);
        Install.CachedBannerAdModeLong = BannerAdModeLongGames = ReadBannerMode(SHOW_BANNER_LONG_GAMES_PARAM_NAME);
    }

    private static BannerAdMode ReadBannerMode(string key) =>
        (BannerAdMode)Read(Values.GetInteger, key, 0) is var mode && Enum.IsDefined(mode) ? mode : BannerAdMode.NONE;

    private void GetRewardsSetup()
    {
        if (Read(Values.GetText, REWARDS_ORDER_PARAM_NAME, null) is { Length: > 0 } order)
            RewardsOrder = CalyraCommon.ParseCommaSeparatedValues(order, CalyraCommon.GetDefaultRewardsOrder());
        if (Read(Values.GetText, WINS_PER_REWARD_PARAM_NAME, null) is { Length: > 0 } wins)
            WinsPerReward = CalyraCommon.ParseCommaSeparatedValues(wins, CalyraCommon.GetDefaultWinsPerReward());
        if (RewardsOrder.Count != WinsPerReward.Count)
            (RewardsOrder, WinsPerReward) = (CalyraCommon.GetDefaultRewardsOrder(), CalyraCommon.GetDefaultWinsPerReward());
        Install.CachedRewardsOrder = string.Join(',', RewardsOrder);
        Install.CachedWinsPerReward = string.Join(',', WinsPerReward);
    }

    /// <summary>One unreadable value doesn't cost the others.</summary>
    private static T Read<T>(Func<string, T> read, string key, T instead)
    {
        try
        {
            return read(key);
        }
        catch (Exception failure)
        {
            CalyraCommon.LogInfo($"The remote value {key} can't be read: {failure.Message}");
            Singletons.Instance.AnalyticsManager.LogException(failure);
            return instead;
        }
    }
}

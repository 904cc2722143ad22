/*
 * Brings the stored records of an install from an older release up to what the rest of the program
 * expects. The constructor asks for an estimated install date when none is stored. CreateManagers
 * later runs UpgradeOlderInstall before the statistics manager exists and
 * UpgradeOlderInstallFromStatistics after it. A step is due when its field is still empty or zero,
 * or when the release number that the constructor kept before overwriting the stored one is too
 * low. UIReady saves both records afterwards.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Installs of older releases. What such a release didn't store yet tells its age.
public sealed partial class GameManager
{
    private const int MostDaysToAskForAttribution = 100;

    /// <summary>
    /// Indexed by ApplicationRateSuggestionsCounter, so the range check in EstimateInstallationDate
    /// must follow its length.
    /// </summary>
    private static readonly int[] DaysToEachRateUsSuggestion = [2, 9, 37, 149];

    private bool shouldShowWhatsNew126;

    // The offers to rate the program followed the install at known distances.
    private int EstimateInstallationDate()
    {
        var now = CalyraCommon.UtcNow;
        if (GameManagerData.ApplicationRateSuggestionsCounter is < 0 or > 3) return CalyraCommon.ConvertDateTimeToEpoch(now);
        var offered = CalyraCommon.ConvertJulianDateToDateTime((int)GameManagerData.JulianDateToSuggestToRateTheApp);
        // Counts back from the stored offer date: with a counter of 2, the install lies 37 days
        // before it.
        var installed = offered.AddDays(-DaysToEachRateUsSuggestion[GameManagerData.ApplicationRateSuggestionsCounter]);
        // The result stays between the default date and now, so a wrong clock or record can't put
        // the install in the future.
        if (installed < Constants.DEFAULT_INSTALATION_DATE) installed = Constants.DEFAULT_INSTALATION_DATE;
        return CalyraCommon.ConvertDateTimeToEpoch(installed > now ? now : installed);
    }

    private void UpgradeOlderInstall()
    {
        var (install, usage) = (GameManagerData, GameManagerSnapshotData);
        if (install.CachedRegion.Length == 0)
        {
            CalyraCommon.LogInfo("Updating game data for 1.19");
            install.CachedRegion = Constants.DEFAULT_PLAYER_REGION_CONFIG;
            install.CachedUnitInter = AppParams.DefaultPrimaryInterstitialAdId;
            install.CachedUnitRew = AppParams.DefaultRewardedAdId;
            install.CachedUnitBan = AppParams.DefaultBannerAdId;
        }
        if (install.CachedAbTestId.Length == 0)
        {
            CalyraCommon.LogInfo("Updating game data for 1.20");
            install.CachedAbTestId = Constants.DEFAULT_AB_TEST_ID_CONFIG;
        }
        // Compares releases because 0 wins is also a valid count and couldn't mark the step as
        // done. Running it again would wipe the player's progress.
        if (previousInternalVersionNumber < Constants.FIRST_INTERNAL_VERSION_OF_LEVELING_SYSTEM)
        {
            CalyraCommon.LogInfo("Updating game data for 1.26");
            install.GamesWinCountForRewards = 0;
            install.CachedRewardsOrder = string.Join(',', CalyraCommon.GetDefaultRewardsOrder());
            install.CachedWinsPerReward = string.Join(',', CalyraCommon.GetDefaultWinsPerReward());
            usage.RewardFirstOfferDay = usage.JourneyFirstTryDay = -1;
            OptionsManager.UpgradeThemesToV126();
            shouldShowWhatsNew126 = true;
        }
        if (install.CachedInterstitialFrequencyGraceIntervals.Length == 0)
        {
            CalyraCommon.LogInfo("Updating game data for 1.38");
            install.CachedIntervalBetweenAdsInSeconds = Constants.DEFAULT_INTERVAL_BETWEEN_ADS_IN_SECONDS;
            install.CachedInterstitialFrequencyGraceIntervals = Constants.DEFAULT_INTERSTITIAL_FREQUENCY_GRACE_INTERVALS_STRING;
        }
    }

    /// <summary>The statistics upgrade themselves while the install has no id, so this one comes after them.</summary>
    private void UpgradeOlderInstallFromStatistics()
    {
        var (install, usage) = (GameManagerData, GameManagerSnapshotData);
        if (install.Puuid.Length == 0)
        {
            CalyraCommon.LogInfo("Updating game data for 1.15");
            install.Puuid = Guid.NewGuid().ToString();
            install.OrigInternalVersionNumber = 0;
            install.OrigAppVersion = "0";
            install.PlayerRatedApp = install.WasApplicationRated;
            install.TotalDealsSinceInstall = Statistics.GetTotalNumberOfDealsForV115Upgrade();
            install.LastFocusLostEpoch = CalyraCommon.CurrentEpochForUtc();
            install.DistinctUsageDays = install.NumberOfSessions = 1;
            install.IncompleteSnapshotData = install.IsAttDataSet = install.IsOrganic = true;
            install.StoredSnapshotConfig = "0";
            World.Current.Store.Set(Constants.ATT_ALREADY_SET_PREF_KEY, 1);
            // Keeps one entry per type: A, A, B becomes A, B.
            install.SolitaireTypesWhereTutorialWasShown = [.. install.SolitaireTypesWhereTutorialWasShown.Distinct()];
            usage.TotalOpenTime = Statistics.GetTotalPlayTimeSoFar();
            usage.OriginalCompactMenuMode = OptionsManager.CompactLandscapeMenu;
        }
        if (install.LastGameStartEpoch == 0)
        {
            CalyraCommon.LogInfo("Updating game data for 1.17");
            // CreateMissingDailyEvent later compares the day of this time with today, so it needs
            // a real date.
            install.LastGameStartEpoch = CalyraCommon.CurrentEpochForUtc();
            usage.OriginalShowStatusBar = OptionsManager.IsToShowStatusBar;
        }
        // Has to follow the first step, which sets the key that ForgetAttribution may delete
        // again.
        if (previousInternalVersionNumber < Constants.FIRST_INTERNAL_VERSION_OF_PELLIX_FOR_CALYRA) ForgetAttribution();
        // The L makes the product 64 bits wide: player 3000000 gets 3000000000, more than an int
        // holds.
        if (install.LongPlayerId == 0) install.LongPlayerId = install.PlayerId * 1000L;
        if (usage.NumberOfRewardWatched == 0) usage.NumberOfRewardWatched = usage.NumberOfRewardGranted;
    }

    // Older releases kept parts of it in another form.
    private void ForgetAttribution()
    {
        var usage = GameManagerSnapshotData;
        usage.AttCampaignId = usage.AttAd = usage.AttAdType = usage.AttAdSetId = usage.AttAdId = usage.AttAdGroupId = "";
        // Day 100 still counts; older installs keep the key and aren't asked again.
        if (GetDaysSinceInstall() <= MostDaysToAskForAttribution) DeleteAttributionAlreadySetData();
        if (Settings.Current.Edition != ApplicationType.ANDROID_SPIDER) return;
        // Zero makes AskForMetadataOfThisVersion, which runs after CreateManagers, give the
        // first-run reason instead of UPGRADE.
        GameManagerData.PellixLastSentMetadataVersion = GameManagerData.PellixLastCreatedEventVersion = 0;
        Storage.DeletePellixMetadataEvent();
        Storage.DeletePellixEventsList();
    }
}

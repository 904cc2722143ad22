/*
 * Stores one install's lasting state: identity, versions, sessions, revenue sums and the cached
 * remote configuration. As in Options there are two sets of starting values, the property
 * initializers for a record that lacks a property and ForFirstRun for a new install. Where the two
 * differ, the difference shows whether a record is new or lacks the value. Apart from that the
 * class is plain data, with two small helpers for tutorials and numbered games.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// What the program knows about this install. A property that a stored record lacks keeps the value given here, and some
/// upgrades tell the record's age by that.
/// </summary>
[StoresProperties]
public sealed class GameManagerData
{
    /// <summary>
    /// On a first run this is the second of the install, so it equals LongPlayerId divided by 1000
    /// without the fraction.
    /// </summary>
    public int PlayerId { get; set; }
    public string PlayerName { get; set; } = "";
    /// <summary>
    /// The record holds this under the name in StoredAs, which therefore has to stay as it is when
    /// the property is renamed.
    /// </summary>
    [StoredAs("_nextGameSolitaireType")] public SolitaireType NextGameType { get; set; }
    /// <summary>
    /// NumberedGameIdWon counts on from this number, so it must still be that of the won game when
    /// that method is called.
    /// </summary>
    public int CurrentlyPlayedNumberedGameId { get; set; }
    public bool WasChangeNameSuggested { get; set; }
    public bool WasApplicationRated { get; set; }
    public int ApplicationRateSuggestionsCounter { get; set; }

    // Day number from which rating may be offered.
    public float JulianDateToSuggestToRateTheApp { get; set; }
    public bool DidPlayerChangedLanguageManually { get; set; }
    /// <summary>
    /// NumberedGameIdWon never sets this above Constants.MAXIMUM_SEED_NUMBER, as it goes back to 1
    /// there.
    /// </summary>
    public int NextNumberedGameIdToPlay { get; set; } = 1;

    // Without wins of the guided first game.
    [StoredAs("_dailyChallengeWinsForRank")] public int NumberOfTotalWinsFromInstall { get; set; }
    public string PreviousOSLanguageCode { get; set; } = "";
    public List<SolitaireType> SolitaireTypesWhereTutorialWasShown { get; set; } = [];
    /// <summary>
    /// In seconds. -1 means that the record doesn't say when the install took place; a first run
    /// always fills it in.
    /// </summary>
    [StoredAs("_installationDateEpoch")] public int InstallationEpochDate { get; set; } = -1;
    public int ExperimentalDifficultyLevel { get; set; }
    public int OrigInternalVersionNumber { get; set; }
    /// <summary>
    /// On a first run this equals OrigInternalVersionNumber. In a record without it the value is 0.
    /// </summary>
    public int PrevInternalVersionNumber { get; set; }
    public string OrigAppVersion { get; set; } = "";
    public int OrigAndroidApiLevel { get; set; }
    /// <summary>
    /// The initializer is the cautious answer: a record that lacks this property counts as
    /// incomplete, and only ForFirstRun starts with false.
    /// </summary>
    public bool IncompleteSnapshotData { get; set; } = true;
    public string Puuid { get; set; } = "";

    // Comma list of snapshot points.
    public string StoredSnapshotConfig { get; set; } = "";
    public int DistinctUsageDays { get; set; }
    public int LastFocusLostEpoch { get; set; }
    public int NumberOfSessions { get; set; }
    public bool PlayerRatedApp { get; set; }
    public int TotalDealsSinceInstall { get; set; }
    public ExitReason LastExitReason { get; set; }
    public bool IsAttDataSet { get; set; }
    public bool IsOrganic { get; set; }
    public bool IsAttFailed { get; set; }

    // Revenues are in millionths of the currency unit; U stands for US dollars.
    public long ReU { get; set; }
    public long ReE { get; set; }
    public long ReX { get; set; }
    public bool WasKivStoriesIntroShown { get; set; }
    public int LastGameStartEpoch { get; set; }
    public long RewardReU { get; set; }
    public long RewardReE { get; set; }
    public long RewardReX { get; set; }
    public int InterFailedInSequence { get; set; }

    // What the remote configuration said last.
    public string CachedRegion { get; set; } = "";
    /// <summary>
    /// A first run takes these three ids from the edition, so there is something to use before any
    /// remote configuration has arrived.
    /// </summary>
    public string CachedUnitInter { get; set; } = "";
    public string CachedUnitRew { get; set; } = "";
    public string CachedUnitBan { get; set; } = "";
    public string CachedAbTestId { get; set; } = "";
    public long InterLoadCurr { get; set; }
    public long InterLoadPrev { get; set; }
    public long InterLoadMax { get; set; }
    public long RewardLoadCurr { get; set; }
    public long RewardLoadPrev { get; set; }
    public long RewardLoadMax { get; set; }
    public BannerAdMode CachedBannerAdMode { get; set; }
    public BannerAdMode CachedBannerAdModeLong { get; set; }
    public int DevMigrationIntVersion { get; set; }
    public long BanReU { get; set; }
    public long BanReE { get; set; }
    public long BanReX { get; set; }
    public long SolverRewardReU { get; set; }
    public long SolverRewardReE { get; set; }
    public long SolverRewardReX { get; set; }
    public int AdaptivePortraitHeightInPx { get; set; }
    public int GamesWinCountForRewards { get; set; }
    public bool TriedToGetRewardsConfig { get; set; }
    /// <summary>
    /// This list and the next are joined with commas. In a record without them they are empty, and
    /// splitting an empty string gives one empty entry and not none, so a reader has to check for
    /// that first.
    /// </summary>
    public string CachedRewardsOrder { get; set; } = "";
    public string CachedWinsPerReward { get; set; } = "";
    public long ThemesRewardReU { get; set; }
    public int LastDayStatisticsResetEpoch { get; set; }
    public bool CachedIsPellixActive { get; set; }
    public int PellixSentBatchSequence { get; set; }
    public int PellixCurrentGameEventChangeId { get; set; }
    public int PellixLastSentGameEventChangeId { get; set; }

    // The player id in milliseconds.
    public long LongPlayerId { get; set; }
    public int PellixCurrentDailyEventChangeId { get; set; }
    public int PellixLastSentDailyEventChangeId { get; set; }
    public int PellixLastSentMetadataVersion { get; set; }
    public int PellixNumberOfBatchesSentThisPlayerDay { get; set; }
    public int PellixNumberOfBatchesToSkip { get; set; }
    /// <summary>
    /// A first run starts with true, in line with _onlySolvableGames in Options. A record without
    /// this property gives false instead.
    /// </summary>
    public bool OnlySolvableGamesToggleAtLastGameStart { get; set; }
    public bool ShouldSendPellixMetadata { get; set; }
    public int PellixLastCreatedEventVersion { get; set; }
    public PellixMetadataSendReason PellixLastMetadataSendReason { get; set; }
    public bool LastPlayedGameIsAManuallySavedGame { get; set; }

    // Seconds on the game clock when that game was loaded.
    public int GameTimerAtManuallySavedGameStart { get; set; }
    public bool WasFirstEverMetadataSent { get; set; }
    public int CachedIntervalBetweenAdsInSeconds { get; set; }
    public string CachedInterstitialFrequencyGraceIntervals { get; set; } = "";
    public bool CachedShouldPullPellix { get; set; }
    public int NumberOfPellixPulls { get; set; }
    public int Co { get; set; }
    public int NumberOfPellixAdErrorsSent { get; set; }
    public int RemoteConfigRetrievedEpoch { get; set; }
    public int CmpSuccessEpoch { get; set; }

    // The last day that the statistics knew then, at midnight.
    public int DayBeforeClockWentBackEpoch { get; set; }

    /// <summary>
    /// Builds the record of a new install from the edition's defaults and the current time. Both
    /// version numbers get the same value. Counters that aren't named here stay at 0.
    /// </summary>
    public static GameManagerData ForFirstRun(ApplicationParameters edition, int internalVersionNumber)
    {
        // The clock is read once for the ids and epochs, so the player id, the install time, the
        // last loss of focus and the last game start all name the same moment.
        var now = CalyraCommon.CurrentEpochForUtcInMills();
        // Milliseconds become whole seconds and the cast drops the fraction: 1,700,000,000,123
        // gives 1,700,000,000. The result must stay within an int, that is up to 2,147,483,647.
        var second = (int)(now / 1000);
        // The rating date is two days ahead, so rating isn't offered at once. KLONDIKE_1_CARD is
        // put on the tutorial list from the start, which makes WasTutorialShown true for it before
        // any game. The first session and the first day of use are counted here already, so
        // neither starts at 0.
        return new GameManagerData
        {
            LongPlayerId = (long)now,
            PlayerId = second,
            NextGameType = edition.DefaultGame,
            JulianDateToSuggestToRateTheApp = CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow) + 2,
            SolitaireTypesWhereTutorialWasShown = [SolitaireType.KLONDIKE_1_CARD],
            InstallationEpochDate = second,
            LastFocusLostEpoch = second,
            LastGameStartEpoch = second,
            OrigInternalVersionNumber = internalVersionNumber,
            PrevInternalVersionNumber = internalVersionNumber,
            IncompleteSnapshotData = false,
            Puuid = Guid.NewGuid().ToString(),
            StoredSnapshotConfig = "0",
            DistinctUsageDays = 1,
            NumberOfSessions = 1,
            IsOrganic = true,
            CachedRegion = Constants.DEFAULT_PLAYER_REGION_CONFIG,
            CachedUnitInter = edition.DefaultPrimaryInterstitialAdId,
            CachedUnitRew = edition.DefaultRewardedAdId,
            CachedUnitBan = edition.DefaultBannerAdId,
            CachedAbTestId = Constants.DEFAULT_AB_TEST_ID_CONFIG,
            CachedRewardsOrder = string.Join(',', CalyraCommon.GetDefaultRewardsOrder()),
            CachedWinsPerReward = string.Join(',', CalyraCommon.GetDefaultWinsPerReward()),
            OnlySolvableGamesToggleAtLastGameStart = true,
            CachedIntervalBetweenAdsInSeconds = Constants.DEFAULT_INTERVAL_BETWEEN_ADS_IN_SECONDS,
            CachedInterstitialFrequencyGraceIntervals = Constants.DEFAULT_INTERSTITIAL_FREQUENCY_GRACE_INTERVALS_STRING,
        };
    }

    /// <summary>
    /// Looks only at the list, so code that shows a tutorial has to add the type there itself or
    /// the answer stays false.
    /// </summary>
    public bool WasTutorialShown(SolitaireType type) => SolitaireTypesWhereTutorialWasShown.Contains(type);

    /// <summary>The next numbered game follows the one just won; after ten million it starts again.</summary>
    public void NumberedGameIdWon() =>
        NextNumberedGameIdToPlay = CurrentlyPlayedNumberedGameId < Constants.MAXIMUM_SEED_NUMBER ? CurrentlyPlayedNumberedGameId + 1 : 1;
}

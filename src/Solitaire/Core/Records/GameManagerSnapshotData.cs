/*
 * Collects usage figures of one install in a flat record: windows opened, games started, ads by
 * network and length, revenue, and progress in the stories, journeys and rewards. The class does
 * no counting of its own; other code raises the values, and ForFirstRun makes the record for a new
 * install. A few values start at -1 there, where 0 would be a real answer. A record that lacks
 * such a value reads 0 all the same, so -1 can be relied on only in records that began with
 * ForFirstRun.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Usage counters since install. Records of older versions lack the later ones, which then read as nothing.</summary>
[StoresProperties]
public sealed class GameManagerSnapshotData
{
    public int TimesAppShared { get; set; }

    // Windows opened.
    public int TimesScreenMoreGamesOpened { get; set; }
    public int TimesScreenFunMenuOpened { get; set; }
    public int TimesScreenOptionsOpened { get; set; }
    public int TimesScreenInGameMenuOpened { get; set; }
    public int TimesScreenDailyChallengesOpened { get; set; }
    public int TimesScreenDailyLeaderboardOpened { get; set; }
    public int TimesScreenStatsOpened { get; set; }
    public int TimesScreenRanksOpened { get; set; }
    public int TimesScreenAchievementsOpened { get; set; }
    public int TimesScreenZivodazUraOpened { get; set; }
    public int TimesScreenHowToPlayOpened { get; set; }
    public int TimesScreenEndGameAlbumOpened { get; set; }
    public int TimesScreenStoriesOpened { get; set; }
    public int TimesScreenVisualStylesOpened { get; set; }
    public int TimesScreenJourneyMapOpened { get; set; }

    public int TimesJourneyLevelsWereStarted { get; set; }
    public int TimesOutOfJourneysSeen { get; set; }

    // Games started, by where the player came from.
    public int TimesGameStartedFromNewGame { get; set; }
    public int TimesGameStartedFromMoreGames { get; set; }
    public int TimesGameStartedFromContinue { get; set; }
    public int TimesGameStartedFromEndGameStories { get; set; }
    public int TimesGameStartedFromAchievement { get; set; }
    public int TimesGameSwitchFromDaily { get; set; }
    public int TimesGameSwitchFromZivodazUra { get; set; }
    public int TimesGameSwitchFromStats { get; set; }

    public int TimesGamePaused { get; set; }
    public int TimesInGameMenuQuitUsed { get; set; }
    public int TimesGameSaved { get; set; }
    public int TimesGameLoaded { get; set; }
    /// <summary>
    /// OptionsManager.ChangeOption reports each turn of the solvable games option, in either
    /// direction, so two turns that cancel out are reported twice.
    /// </summary>
    public int TimesSolveableToggled { get; set; }

    public int NumberOfInterstitialsOpportunities { get; set; }
    public int NumberOfInterstitialsWatched { get; set; }
    public int NumberOfInterstitialsLoadFails { get; set; }
    public int NumberOfInterstitialsNotReady { get; set; }
    public int NumberOfInterstitialsNoInternet { get; set; }
    public int NumberOfInterstitialsNetworkError { get; set; }
    public int NumberOfInterstitialsNoFill { get; set; }
    public int NumberOfInterstitialsShowFails { get; set; }
    public int ExpiredInt { get; set; }

    public int NumberOfRewardOpportunities { get; set; }
    public int NumberOfRewardStarted { get; set; }
    public int NumberOfRewardGranted { get; set; }
    public int NumberOfRewardLoadFails { get; set; }
    public int NumberOfRewardNotReady { get; set; }
    public int NumberOfRewardNoInternet { get; set; }
    public int NumberOfRewardNetworkError { get; set; }
    public int NumberOfRewardNoFill { get; set; }
    public int NumberOfRewardShowFails { get; set; }
    public int ExpiredReward { get; set; }

    public int NumberOfMediationInitErrors { get; set; }
    public int NumberOfMediationInitTimeout { get; set; }

    /// <summary>
    /// The fail reasons start as empty strings and not as null, so they can be compared or joined
    /// before anything has failed.
    /// </summary>
    public string InterstitialFailReason { get; set; } = "";
    public string RewardFailReason { get; set; } = "";
    public string MediationFailReason { get; set; } = "";

    // How earlier sessions ended.
    [StoredAs("_exitDuringAd")] public int ExitDuringInterAd { get; set; }
    public int ExitDuringRewardAd { get; set; }
    public int ExitEarlyGameAfterAd { get; set; }
    public int ExitEarlyGameNotAfterAd { get; set; }
    public int ExitMidGame { get; set; }
    public int ExitWinScreen { get; set; }

    /// <summary>
    /// ForFirstRun sets the three original theme ids to -1, which can't be mistaken for an item
    /// that was in use. The 0 of a record without them doesn't have that advantage.
    /// </summary>
    public int OrigBackgroundId { get; set; }
    public int OrigCardFrontId { get; set; }
    public int OrigCardBackId { get; set; }

    public int BackgroundChangedTimes { get; set; }
    public int CardFrontChangedTimes { get; set; }
    public int CardBackChangedTimes { get; set; }

    /// <summary>
    /// Starts at the enum's zero value, with no mark for a mode that hasn't been noted yet, so the
    /// value alone doesn't show whether it was ever set.
    /// </summary>
    public CompactMenuMode OriginalCompactMenuMode { get; set; }

    // Seconds of play when the sound was first turned off.
    public int SoundOffAfterTime { get; set; }
    /// <summary>
    /// Differs from SoundOffAfterTime in what reaches it: ChangeOption calls RecordSoundTurnedOff
    /// only when the sound goes off, but reports turns in both directions through
    /// RecordOptionChanged.
    /// </summary>
    public int SoundOptionChangedTimes { get; set; }

    // Seconds.
    public int TotalOpenTime { get; set; }
    /// <summary>
    /// The stored name speaks of ads in general, but the property is for interstitials alone.
    /// Rewarded ads have the next property, so time spent on full-screen ads is the sum of the two.
    /// </summary>
    [StoredAs("_totalAdTime")] public int TotalInterstitialAdTime { get; set; }
    public int TotalRewardAdTime { get; set; }
    public int OrientationChanges { get; set; }
    public bool OnboardingSuggested { get; set; }
    public OnboardingReason OnboardingSuggestedReason { get; set; }
    public bool OnboardingStarted { get; set; }
    public int OnboardingTime { get; set; }

    public int OnboardingChapterStarted { get; set; }
    public int OnboardingChapterFinished { get; set; }

    public int StoriesPhase { get; set; }
    public int StoriesCardsCollected { get; set; }

    public int StoriesEndGameViewsFull { get; set; }
    public int StoriesEndGameViewsNotFull { get; set; }

    // Wins since install at each step.
    public int StoriesWinsFirstCardEnter { get; set; }
    /// <summary>
    /// These steps start at 0 and have no mark for a step not yet reached. A 0 can therefore mean
    /// that the step is still ahead or that it came before the first win.
    /// </summary>
    public int StoriesWinsFirstCardClaim { get; set; }
    public int StoriesWinsSecondCardClaim { get; set; }
    public int StoriesWinsFirstAlbumClaim { get; set; }

    // Where the install came from.
    public string AttMediaSource { get; set; } = "";
    public string AttCampaign { get; set; } = "";
    public string AttAdGroup { get; set; } = "";
    public string AttAdGroupId { get; set; } = "";
    public string AttAdSet { get; set; } = "";
    public string AttNetwork { get; set; } = "";
    public string AttChannel { get; set; } = "";

    public string AttFailReason { get; set; } = "";
    public bool OptionChanged { get; set; }

    // Local hour of the first run.
    public int Toi { get; set; }

    // New sessions by local hour: from 2 to 6, from 6 to 9, and so on.
    public int Tod0206 { get; set; }
    /// <summary>
    /// The five spans last 4, 3, 8, 5 and 4 hours and together cover the day. Because they differ
    /// in length, their counts have to be divided by the hours before they can be compared: 8
    /// sessions from 9 to 17 and 3 from 6 to 9 are both one an hour.
    /// </summary>
    public int Tod0609 { get; set; }
    public int Tod0917 { get; set; }
    public int Tod1722 { get; set; }
    /// <summary>
    /// This span runs over midnight, so it takes in both 23 and 1. A test for it has to accept
    /// hours from 22 on or below 2; a single range from 22 to 2 would match nothing.
    /// </summary>
    public int Tod2202 { get; set; }

    /// <summary>
    /// Starts as false in a new record, although Options.ForFirstRun shows the status bar. Until it
    /// has been set it says nothing about the real setting.
    /// </summary>
    public bool OriginalShowStatusBar { get; set; }

    public int NumberOfBannerOpportunities { get; set; }
    public int NumberOfBannerWatched { get; set; }

    public int NumberOfBannerLoadFails { get; set; }
    public int NumberOfBannerNoInternet { get; set; }
    public int NumberOfBannerNetworkError { get; set; }
    public int NumberOfBannerNoFill { get; set; }
    public int NumberOfBannerShowFails { get; set; }

    public string BannerFailReason { get; set; } = "";

    public int SolverTimesUsed { get; set; }
    public int SolverFirstClick { get; set; }

    public int SolverTimesSolved { get; set; }
    public int SolverTimesNotSolved { get; set; }
    public int SolverTimesCancel { get; set; }

    public int SolverPlayerClose { get; set; }
    public int SolverPlayerWin { get; set; }
    public int SolverPlayerLose { get; set; }
    public int SolverPlayerManual { get; set; }

    public int NumberOfStoriesRewardGranted { get; set; }
    public int NumberOfSolverRewardGranted { get; set; }
    public int NumberOfThemesRewardGranted { get; set; }

    public int EndGameChangedGame { get; set; }
    public int EndGameChangedMode { get; set; }
    public int EndGameNewOrContinue { get; set; }
    public int EndGameUnchangedFunMode { get; set; }

    /// <summary>
    /// A number in spite of its name, so a test needs a comparison with 0.
    /// </summary>
    public int WasKeyboardUsed { get; set; }

    // Days since install.
    public int JourneyFirstTryDay { get; set; }

    public int JourneyDistinctJourneysPlayed { get; set; }
    public int JourneyDistinctDaysPlayed { get; set; }
    public int JourneyJourneysCompleted { get; set; }
    public int JourneyLevelsCompleted { get; set; }
    public int JourneyDistinctLevelsQuitOrLost { get; set; }
    public int JourneyTotalLevelsLost { get; set; }
    public int JourneyTotalLevelsQuit { get; set; }
    public int JourneyBronzeCollected { get; set; }
    public int JourneySilverCollected { get; set; }

    public int RewardBackgroundsClaimed { get; set; }
    public int RewardBackgroundsSkipped { get; set; }
    public int RewardCardsetsClaimed { get; set; }
    public int RewardCardsetsSkipped { get; set; }
    public int RewardCardbacksClaimed { get; set; }
    public int RewardCardbacksSkipped { get; set; }

    // Days since install.
    public int RewardFirstOfferDay { get; set; }

    // 0 when that reward was skipped.
    public int RewardFirstRewardClaimEpoch { get; set; }
    /// <summary>
    /// 0 is also the starting value, so it can't tell a skipped reward from one that hasn't come up
    /// yet. In a record from ForFirstRun, RewardFirstOfferDay is still -1 as long as no reward has
    /// been offered.
    /// </summary>
    public int RewardSecondRewardClaimEpoch { get; set; }
    public int RewardThirdRewardClaimEpoch { get; set; }

    public string AttAd { get; set; } = "";
    public string AttAdType { get; set; } = "";

    public int AttCpi { get; set; }
    public int AttCostValue { get; set; }
    public int AttCostCentUsd { get; set; }

    public int GameTimerAtLastPellixDailyEventUpdate { get; set; }
    public int NumberOfRewardWatched { get; set; }
    public string AttCampaignId { get; set; } = "";

    // Interstitials by the network that served them: their number, revenue in millionths and seconds.
    public int InterWatchedAdmobTotal { get; set; }
    /// <summary>
    /// Revenue needs a long because it is counted in millionths: 1.25 is kept as 1,250,000, and an
    /// int would overflow a little above 2,147 units.
    /// </summary>
    public long InterRevAdmobTotal { get; set; }
    public int InterTimeAdmobTotal { get; set; }
    /// <summary>
    /// The same three figures as for the network before: number, revenue, seconds. Average revenue
    /// or length is the second or third divided by the first, which may be 0.
    /// </summary>
    public int InterWatchedApplovinTotal { get; set; }
    public long InterRevApplovinTotal { get; set; }
    public int InterTimeApplovinTotal { get; set; }
    public int InterWatchedUnityTotal { get; set; }
    public long InterRevUnityTotal { get; set; }
    public int InterTimeUnityTotal { get; set; }
    public int InterWatchedMetaTotal { get; set; }
    public long InterRevMetaTotal { get; set; }
    public int InterTimeMetaTotal { get; set; }
    public int InterWatchedLiftoffTotal { get; set; }
    public long InterRevLiftoffTotal { get; set; }
    public int InterTimeLiftoffTotal { get; set; }
    public int InterWatchedMintegralTotal { get; set; }
    public long InterRevMintegralTotal { get; set; }
    public int InterTimeMintegralTotal { get; set; }
    public int InterWatchedIronSourceTotal { get; set; }
    public long InterRevIronSourceTotal { get; set; }
    public int InterTimeIronSourceTotal { get; set; }
    /// <summary>
    /// Takes the networks that have no properties of their own, so a sum over all networks has to
    /// include it.
    /// </summary>
    public int InterWatchedOthersTotal { get; set; }
    public long InterRevOthersTotal { get; set; }
    public int InterTimeOthersTotal { get; set; }

    public int NumberOfInterstitialsSDKNotInitialized { get; set; }

    // Interstitials by length: up to 13 seconds, up to 18, longer.
    public int InterWatchedShortTotal { get; set; }
    /// <summary>
    /// The limits belong to the shorter group: 13 seconds is short, 14 and 18 are medium, 19 is
    /// long.
    /// </summary>
    public int InterWatchedMediumTotal { get; set; }
    public int InterWatchedLongTotal { get; set; }

    /// <summary>
    /// Has the same meaning as the sets of three above, though it stands apart from them. Sums over
    /// the networks must not leave it out.
    /// </summary>
    public int InterWatchedInmobiTotal { get; set; }
    public long InterRevInmobiTotal { get; set; }
    public int InterTimeInmobiTotal { get; set; }

    /// <summary>
    /// From here on the numbers are split by network and length at once, with the same limits of 13
    /// and 18 seconds. In a record that has the totals but lacks these, they begin at 0, so short,
    /// medium and long together can come to less than the network's total.
    /// </summary>
    public int InterWatchedShortAdmobTotal { get; set; }
    public int InterWatchedMediumAdmobTotal { get; set; }
    public int InterWatchedLongAdmobTotal { get; set; }
    public int InterWatchedShortApplovinTotal { get; set; }
    public int InterWatchedMediumApplovinTotal { get; set; }
    public int InterWatchedLongApplovinTotal { get; set; }
    public int InterWatchedShortUnityTotal { get; set; }
    public int InterWatchedMediumUnityTotal { get; set; }
    public int InterWatchedLongUnityTotal { get; set; }
    public int InterWatchedShortMetaTotal { get; set; }
    public int InterWatchedMediumMetaTotal { get; set; }
    public int InterWatchedLongMetaTotal { get; set; }
    public int InterWatchedShortLiftoffTotal { get; set; }
    public int InterWatchedMediumLiftoffTotal { get; set; }
    public int InterWatchedLongLiftoffTotal { get; set; }
    public int InterWatchedShortMintegralTotal { get; set; }
    public int InterWatchedMediumMintegralTotal { get; set; }
    public int InterWatchedLongMintegralTotal { get; set; }
    public int InterWatchedShortIronSourceTotal { get; set; }
    public int InterWatchedMediumIronSourceTotal { get; set; }
    public int InterWatchedLongIronSourceTotal { get; set; }
    public int InterWatchedShortInmobiTotal { get; set; }
    public int InterWatchedMediumInmobiTotal { get; set; }
    public int InterWatchedLongInmobiTotal { get; set; }
    public int InterWatchedShortOthersTotal { get; set; }
    public int InterWatchedMediumOthersTotal { get; set; }
    public int InterWatchedLongOthersTotal { get; set; }

    [StoredAs("_numberOnboardingChaptersPlayed")] public int NumberOfOnboardingChaptersPlayed { get; set; }
    public int DailyOpenTimeForPellix { get; set; }

    public string AttAdSetId { get; set; } = "";
    public string AttAdId { get; set; } = "";

    /// <summary>
    /// These three networks are known by number only. Each has the usual number, revenue in
    /// millionths and seconds, so sums over the networks have to take them in too.
    /// </summary>
    public int InterWatchedNetwork1Total { get; set; }
    public long InterRevNetwork1Total { get; set; }
    public int InterTimeNetwork1Total { get; set; }
    public int InterWatchedNetwork2Total { get; set; }
    public long InterRevNetwork2Total { get; set; }
    public int InterTimeNetwork2Total { get; set; }
    public int InterWatchedNetwork3Total { get; set; }
    public long InterRevNetwork3Total { get; set; }
    public int InterTimeNetwork3Total { get; set; }
    /// <summary>
    /// Split by the same lengths as the named networks above, three numbers for each of the
    /// numbered ones.
    /// </summary>
    public int InterWatchedShortNetwork1Total { get; set; }
    public int InterWatchedMediumNetwork1Total { get; set; }
    public int InterWatchedLongNetwork1Total { get; set; }
    public int InterWatchedShortNetwork2Total { get; set; }
    public int InterWatchedMediumNetwork2Total { get; set; }
    public int InterWatchedLongNetwork2Total { get; set; }
    public int InterWatchedShortNetwork3Total { get; set; }
    public int InterWatchedMediumNetwork3Total { get; set; }
    public int InterWatchedLongNetwork3Total { get; set; }

    public bool FirstPartialGameOrOnboardingPlayed { get; set; }
    public bool OnboardingWon { get; set; }

    /// <summary>
    /// Starts at 0, which by itself doesn't show whether anything was played;
    /// FirstPartialGameOrOnboardingPlayed starts as false and has to be read along with it.
    /// </summary>
    public int FirstPartialGameOrOnboardingPlayTime { get; set; }

    /// <summary>
    /// Sets -1 where 0 would be a real answer: day 0 is the day of the install, and 0 seconds would
    /// mean that the sound went off at the very start. The counters keep 0 and the texts stay
    /// empty. Toi is the local hour at the moment of the call, from 0 to 23, so this has to be
    /// called during the first run itself. An install in the hour after midnight gives 0, the same
    /// as a record without the value.
    /// </summary>
    public static GameManagerSnapshotData ForFirstRun() => new()
    {
        OrigBackgroundId = -1,
        OrigCardFrontId = -1,
        OrigCardBackId = -1,
        SoundOffAfterTime = -1,
        JourneyFirstTryDay = -1,
        RewardFirstOfferDay = -1,
        Toi = CalyraCommon.LocalNow.Hour,
    };
}

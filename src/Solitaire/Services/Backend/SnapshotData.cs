using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The whole install in one report. Each value's place in its group is its name: support reads them by number.</summary>
public static class SnapshotData
{
    public const int SNAPSHOT_VERSION = 9;

    private const int PLAY_TIME_IN_SECONDS_TO_CONSIDER_GAMETYPE_AS_TRIED = 60;
    private const int PLAY_TIME_IN_SECONDS_TO_CONSIDER_GAMETYPE_AS_PLAYED = 3600;
    private const int MostPlayedTypes = 5;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static GameManagerData Install => GameManager.GameManagerData;
    private static GameManagerSnapshotData Usage => GameManager.GameManagerSnapshotData;
    private static OptionsManager Options => Singletons.Instance.OptionsManager;
    private static StatisticsManager Statistics => Singletons.Instance.StatisticsManager;
    private static KivStoriesManager Stories => GameManager.KivStoriesManager;
    private static FirebaseRemoteConfigManager Remote => Singletons.Instance.RemoteConfigManager;

    public static NamedValues Describe(int snapshotPoint)
    {
        var data = new NamedValues
        {
            ("pid", Install.PlayerId), ("pu", Install.Puuid.Length > 4 ? Install.Puuid[^4..] : "none"),
            ("m1", SNAPSHOT_VERSION), ("m2", snapshotPoint), ("ab1", Remote.AbTestId),
        };
        data.AndNumbered("t", Device()).AndNumbered("a", Attribution()).AndNumbered("re", Revenue())
            .AndNumbered("ad", Advertisements()).AndNumbered("u", UseOfProgram());
        var rank = 0;
        foreach (var record in Statistics.GetAllGamesStatistics.OrderByDescending(record => record.IntTotalTime).Take(MostPlayedTypes))
            data.AndNumbered($"g{++rank}_", GameType(record));
        return data.AndNumbered("o", ChosenOptions()).AndNumbered("on", GuidedGame())
            .AndNumbered("v", [.. Vegas(SolitaireType.VEGAS_1_CARD), .. Vegas(SolitaireType.VEGAS_3_CARDS)])
            .AndNumbered("s", Screens()).AndNumbered("al", Albums()).AndNumbered("j", Journeys()).AndNumbered("th", ThemeRewards())
            .AndNumbered("e", Exits()).AndNumbered("x", TimesOfDay());
    }

    private static object?[] Device()
    {
        var device = World.Current.Device;
        return
        [
            Install.OrigAppVersion, GameManager.Version, device.Culture.Length > 0 ? device.Culture.Split('-')[0] : "xx",
            CalyraCommon.GetIsoLanguageCode(Options.Language), Remote.PlayerRegion, CalyraCommon.GetBase64DeviceModelName(), 1,
            Install.OrigAndroidApiLevel, device.ApiLevel, Flag(device.NavigatesByGestures), Flag(CalyraCommon.IsTablet()),
            (int)device.ScreenSize.X, (int)device.ScreenSize.Y, (int)(device.DotsPerInch * 100), (int)device.RefreshRate, -1,
            (int)Remote.BannerAdModeShortGames + 10 * (int)Remote.BannerAdModeLongGames, Flag(Install.DevMigrationIntVersion > 0),
        ];
    }

    private static object[] Attribution() =>
    [
        Install.IsOrganic || Install.IsAttFailed, Usage.AttMediaSource, Usage.AttCampaign, Usage.AttAdGroup, Usage.AttAdSet,
        Usage.AttNetwork, Usage.AttChannel, Usage.AttFailReason.Length > 0,
    ];

    private static object[] Revenue() =>
    [
        Install.ReU + Install.RewardReU + Install.ThemesRewardReU + Install.BanReU, Install.ReU, Install.RewardReU,
        Install.ThemesRewardReU, Install.BanReU,
    ];

    private static object[] Advertisements()
    {
        var consents = GameManager.GdprPurposeConsents;
        return
        [
            (int)Remote.InterstitialFrequencyMethod, Usage.NumberOfInterstitialsOpportunities, Usage.NumberOfInterstitialsWatched,
            Usage.NumberOfInterstitialsLoadFails, Usage.NumberOfInterstitialsNoInternet, Usage.NumberOfInterstitialsNetworkError,
            Usage.NumberOfInterstitialsNoFill, Usage.NumberOfInterstitialsNotReady, Usage.NumberOfInterstitialsShowFails,
            Install.InterLoadCurr, Install.InterLoadPrev, Install.InterLoadMax, Usage.ExpiredInt, Usage.NumberOfRewardOpportunities,
            Usage.NumberOfRewardStarted, Usage.NumberOfRewardGranted, Usage.NumberOfRewardLoadFails, Usage.NumberOfRewardNoInternet,
            Usage.NumberOfRewardNetworkError, Usage.NumberOfRewardNoFill, Usage.NumberOfRewardNotReady, Usage.NumberOfRewardShowFails,
            Install.RewardLoadCurr, Install.RewardLoadPrev, Install.RewardLoadMax, Usage.ExpiredReward, Usage.NumberOfMediationInitErrors,
            Usage.NumberOfMediationInitTimeout, 0, Usage.NumberOfBannerOpportunities, Usage.NumberOfBannerWatched,
            Usage.NumberOfBannerLoadFails, Usage.NumberOfBannerNoInternet, Usage.NumberOfBannerNetworkError, Usage.NumberOfBannerNoFill,
            Usage.NumberOfBannerShowFails, Usage.NumberOfStoriesRewardGranted, Usage.NumberOfThemesRewardGranted,
            GameManager.GdprConsentObtained ? "1" : "0", CalyraCommon.ToBase64(Usage.InterstitialFailReason), CalyraCommon.ToBase64(Usage.RewardFailReason),
            CalyraCommon.ToBase64(Usage.MediationFailReason), CalyraCommon.ToBase64(Usage.BannerFailReason), CalyraCommon.Beginning(consents, 12),
        ];
    }

    private static object[] UseOfProgram()
    {
        var types = Statistics.AllSolitaireTypesWithStatistics.Select(Statistics.GetGameStatistics).OfType<GameStatisticsAfter1_0_9>().ToList();
        var played = types.FindAll(record => record.IntTotalTime > PLAY_TIME_IN_SECONDS_TO_CONSIDER_GAMETYPE_AS_PLAYED);
        return
        [
            Usage.TotalOpenTime + GameManager.GetCurrentOpenTime(), types.Sum(record => record.IntTotalTime),
            types.Sum(record => record.IntTotalPortraitTime), types.Sum(record => record.IntTotalWinTime), Usage.TotalInterstitialAdTime,
            Usage.TotalRewardAdTime, GameManager.GetDaysSinceInstall(), Install.DistinctUsageDays, Install.NumberOfSessions,
            types.Count(record => record.IntTotalTime > PLAY_TIME_IN_SECONDS_TO_CONSIDER_GAMETYPE_AS_TRIED), played.Count,
            played.Select(record => Dictionaries.GamesDictionary[record.SolitaireType].SolitaireGroupType).Distinct().Count(),
            types.Sum(record => record.IntTotalPlayed), types.Sum(record => record.IntTotalWins),
            types.Sum(record => record.IntTotalPlayed - record.IntTotalWins), Flag(Install.PlayerRatedApp), Usage.TimesAppShared,
            types.Count(record => record.StatsResetTimeEpoch > 0), Usage.TimesGamePaused, Usage.TimesInGameMenuQuitUsed, Usage.TimesGameSaved,
            Usage.TimesGameLoaded, Usage.TimesSolveableToggled, Usage.OrientationChanges, Usage.TimesGameSwitchFromDaily,
            Usage.TimesGameSwitchFromZivodazUra, Usage.TimesGameSwitchFromStats, Usage.TimesGameStartedFromNewGame,
            Usage.TimesGameStartedFromMoreGames, Usage.TimesGameStartedFromContinue, Usage.TimesGameStartedFromEndGameStories,
            Usage.TimesGameStartedFromAchievement, Usage.SoundOffAfterTime, Usage.EndGameChangedGame, Usage.EndGameChangedMode,
            Usage.EndGameNewOrContinue, Usage.EndGameUnchangedFunMode, Usage.WasKeyboardUsed,
        ];
    }

    private static object[] GameType(GameStatisticsAfter1_0_9 record) =>
    [
        record.IntTotalTime < 1 ? -1 : (int)record.SolitaireType, record.IntAdsWatched, record.IntTotalTime, record.IntTotalPortraitTime,
        record.IntTotalWinTime, record.IntTotalDealt, record.IntTotalPlayed, record.IntTotalWins, record.IntTotalSolvableTime,
        record.IntTotalRandomTime, record.IntTotalDailyTime, record.IntTotalDailyWins, record.IntTotalDailyLeaderboardEnter,
        record.IntDailyPrevDay, record.IntDailyRestartWin, record.IntDailyRestartLose, record.IntTotalZivodazUraTime,
        record.IntTotalZivodazUraTime < 1 ? 0 : GameManager.ZivodazUraManager.GetHighestLevelReached(record.SolitaireType),
        record.IntZivodazUraFirstLevel, record.IntTotalRestarted, record.IntLongestWinningStreak, record.IntLongestLosingStreak,
        record.IntTotalHints, record.IntTotalUndos, record.IntGamesWithHints, record.IntGamesWithUndos, record.IntTimesGaveUpEarly,
        record.Int1MinLoses, record.Int1MinWins, record.IntTap, record.IntDrag, record.IntUnmoveable, record.ReU, record.RewardReU,
        record.IntRewardWatched, record.IntBanWatched, record.BanReU, record.IntTotalJourneyTime,
    ];

    private static object[] ChosenOptions() =>
    [
        Usage.OptionChanged, Options.OrientationMode, Options.BackgroundId, Usage.OrigBackgroundId, Usage.BackgroundChangedTimes,
        Options.CardFrontId, Usage.OrigCardFrontId, Usage.CardFrontChangedTimes, Options.CardBackId, Usage.OrigCardBackId,
        Usage.CardBackChangedTimes, Flag(Options.IsSoundOn), Usage.SoundOptionChangedTimes, Flag(Options.IsToShowStatusBar),
        Flag(Usage.OriginalShowStatusBar), Flag(Options.IsRightHanded), Flag(Options.IsFastHintsOn), Flag(Options.IsToShowDropZones),
        Flag(Options.IsToMarkDraggableCards), Flag(Options.IsVegasCumulative), Flag(Options.IsSpiderAutoMoveOnDifferentSuit),
        Flag(Options.IsFreecellOneClickToCells), Flag(Options.IsFreecellAllowToMoveFromFoundation),
        Flag(Options.IsAutoMoveFromWasteToEmptyPileInFortyThieves), Flag(Options.DisableTap), Flag(Options.IsToShowTime),
        Flag(Options.IsToShowMoves), Flag(Options.IsToShowScore), Flag(Options.ShowEndGameAnimation),
        Flag(Options.IsNonDraggableAnimationOn), Flag(Options.IsAutoplayObviousMovesOn), Options.AmountOfCardsInStockMode,
        Options.CompactLandscapeMenu, Usage.OriginalCompactMenuMode, Flag(Options.IsLandscapeLargeMargin),
    ];

    private static object[] GuidedGame() =>
    [
        Usage.OnboardingSuggested, Usage.OnboardingSuggestedReason, Usage.OnboardingStarted, Usage.OnboardingTime,
        Usage.OnboardingChapterStarted, Usage.OnboardingChapterFinished,
    ];

    private static object[] Vegas(SolitaireType type) => Statistics.GetGameStatistics(type) is not { } record
        ? [0, 0, 0, 0, 0]
        : [record.IntTotalPlayed, record.IntVegasHighestScore, record.IntVegasLowestScore, record.IntVegasPositiveGames, record.VegasCurrentCumulativeScore];

    // Two screens are gone, but not their numbers.
    private static object[] Screens() =>
    [
        Usage.TimesScreenMoreGamesOpened, Usage.TimesScreenOptionsOpened, Usage.TimesScreenInGameMenuOpened,
        Usage.TimesScreenDailyChallengesOpened, Usage.TimesScreenDailyLeaderboardOpened, Usage.TimesScreenStatsOpened,
        Usage.TimesScreenAchievementsOpened, Usage.TimesScreenZivodazUraOpened, 0, 0, Usage.TimesScreenHowToPlayOpened,
        Usage.TimesScreenEndGameAlbumOpened, Usage.TimesScreenStoriesOpened, Usage.TimesScreenVisualStylesOpened,
        Usage.TimesScreenJourneyMapOpened,
    ];

    private static object[] Albums() =>
    [
        (int)Stories.KivStoriesPhase, Stories.HowManyCardsCollected(), Usage.StoriesEndGameViewsFull, Usage.StoriesEndGameViewsNotFull,
        Usage.StoriesWinsFirstCardEnter, Usage.StoriesWinsFirstCardClaim, Usage.StoriesWinsSecondCardClaim,
        Usage.StoriesWinsFirstAlbumClaim,
    ];

    private static object[] Journeys() =>
    [
        Usage.JourneyFirstTryDay, Usage.JourneyDistinctJourneysPlayed, Usage.JourneyDistinctDaysPlayed, Usage.JourneyJourneysCompleted,
        Usage.JourneyLevelsCompleted, Usage.JourneyDistinctLevelsQuitOrLost, Usage.JourneyTotalLevelsLost, Usage.JourneyTotalLevelsQuit,
        Usage.JourneyBronzeCollected, Usage.JourneySilverCollected,
        .. JourneySetup.All.Select(journey => (object)Singletons.Instance.JourneysManager.GetJourneyFarthestLevel(journey.JourneyId)),
    ];

    private static object[] ThemeRewards() =>
    [
        GameManager.CurrentRewardNumber, Usage.RewardBackgroundsClaimed, Usage.RewardBackgroundsSkipped, Usage.RewardCardsetsClaimed,
        Usage.RewardCardsetsSkipped, Usage.RewardCardbacksClaimed, Usage.RewardCardbacksSkipped, Usage.RewardFirstOfferDay,
        Usage.RewardFirstRewardClaimEpoch > 0, Usage.RewardSecondRewardClaimEpoch > 0, Usage.RewardThirdRewardClaimEpoch > 0,
    ];

    private static object[] Exits() =>
    [
        Usage.ExitMidGame, Usage.ExitDuringInterAd, Usage.ExitDuringRewardAd, Usage.ExitEarlyGameAfterAd, Usage.ExitEarlyGameNotAfterAd,
        Usage.ExitWinScreen,
    ];

    private static object[] TimesOfDay() =>
    [
        Usage.Toi, Usage.Tod0206, Usage.Tod0609, Usage.Tod0917, Usage.Tod1722, Usage.Tod2202,
    ];

    private static int Flag(bool isSet) => isSet ? 1 : 0;
}

/*
 * Builds the list of operations that the developer window shows, and holds the helpers for those
 * that take more than one call. For puts together a name, a log line, an action and whether the
 * window closes first; nothing is carried out until the window performs an entry. Most helpers
 * change stored or running state through the managers of Singletons and then log the outcome or
 * ask for a reload. SetWins serves the entries that set a reward level, and ReachStory those that
 * jump to a point in the Kiv stories.
 */
using static Calyra.Solitaire.KivStoriesAlbumTitle;
using static Calyra.Solitaire.ServerCommunication.LeaderboardModes;

namespace Calyra.Solitaire;

/// <summary>All that developers can force, in the order of their window.</summary>
public static class DeveloperOperations
{
    /// <summary>
    /// TREASURE_HUNT is missing because the entries that use this list have it as the current
    /// album. The entry with all albums revealed adds it to the completed ones itself.
    /// </summary>
    private static readonly KivStoriesAlbumTitle[] AllButLastAlbum =
        [NEW_FRIEND, KIV_AND_THE_BEAR, DETECTIVE_KIV, PERFECT_WEEKEND, HOME_SWEET_HOME, DINNER_FOR_TWO, KIV_IN_SPACE, BACK_TO_CHILDHOOD, THE_RACE, IN_THE_GARDEN];

    /// <summary>
    /// This is the GameManager, not the game being played, which is Singletons.Instance.Game. The
    /// manager is looked up at each use, but an entry that names a method directly, such as
    /// Game.Debug_ShowInterstitialAdNextGame, binds the manager found when the list is built. An
    /// entry with a lambda looks it up when it runs.
    /// </summary>
    private static GameManager Game => Singletons.Instance.GameManager;
    /// <summary>
    /// Most of the printing entries name its methods directly, so it must exist as soon as the list
    /// is built.
    /// </summary>
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;
    /// <summary>
    /// Bound when the list is built, like Storage, also for the level number that is set through
    /// the popup only after AskForNumber has run.
    /// </summary>
    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;
    /// <summary>
    /// Reached through Game, so the GameManager has to exist first. MaxRewardNumber is read inside
    /// a lambda and so is the one valid when the number is asked for, not when the window opened.
    /// </summary>
    private static ThemesRewardsManager Rewards => Game.ThemesRewardsManager;
    /// <summary>
    /// Used inside lambdas and PrintRewardsSetup, so it is looked up only when an operation runs.
    /// </summary>
    private static FirebaseRemoteConfigManager Remote => Singletons.Instance.RemoteConfigManager;

    /// <param name="window">Some ask for a game type or a number there.</param>
    public static IReadOnlyList<DeveloperOperation> For(DevToolsUiManager window) =>
    [
        new("ClearAllPrefs", null, ClearAllPrefs),
        new("PrintPrefs_GameManagerData", "PrintPrefs - gamemanager", Storage.Debug_PrintGameManagerData, Closes: false),
        new("PrintPrefs_GameManagerSnapshotData", "PrintPrefs - gamemanager snapshot", Storage.Debug_PrintGameManagerSnapshotData, Closes: false),
        new("PrintPrefs_OptionsData", "PrintPrefs - options", Storage.Debug_PrintOptionsData, Closes: false),
        new("PrintPrefs_Stats", "PrintPrefs - stats", Storage.Debug_PrintStats, Closes: false),
        new("PrintPrefs_Collectibles", "PrintPrefs - collectibles", Storage.Debug_PrintCollectiblesData, Closes: false),
        new("PrintPrefs_Banner", "PrintPrefs - banner", Storage.Debug_PrintBannerData, Closes: false),
        new("PrintPrefs_JourneysSeenObjectiveTypes", "PrintPrefs - Journey seen objective types", Storage.Debug_PrintJourneysSeenObjectiveTypes, Closes: false),
        new("PrintPrefs_JourneysProgresses", "PrintPrefs - Journey progresses", Storage.Debug_PrintJourneysProgresses, Closes: false),
        new("PrintPrefs_ATT", "PrintPrefs - ATT", PrintAttribution, Closes: false),
        new("PellixPrintMetadata", "Print pellix metadata", Storage.Debug_PrintPellixMetadata),
        new("PellixPrintGames", "Print pellix games", Storage.Debug_PrintPellixGames),
        new("PrintSnapshot", "Print Snapshot", () => Singletons.Instance.SnapshotManager.Debug_PrintSnapshot(), Closes: false),
        new("SendSnapshot", "Send Snapshot", () => Singletons.Instance.SnapshotManager.Debug_SendSnapshot()),

        new("LoadFinishedGame", "Load Finished Game", LoadFinishedGame),
        new("LoadFinishedGameForSolitaireType", null, () => LoadFinishedGame(window.ChosenType)),
        new("AddOneDayFromInstall", null, AddOneDayFromInstall),

        new("ShowAdAfterNextGame", "Show Ad After Next Game", Game.Debug_ShowInterstitialAdNextGame),
        new("BannerModeOffShortGames", "Short games banner mode off", () => Game.Debug_SetBannerModeShortGames(BannerAdMode.NONE)),
        new("BannerModeTopShortGames", "Short games banner mode top", () => Game.Debug_SetBannerModeShortGames(BannerAdMode.TOP)),
        new("BannerModeBottomShortGames", "Short games banner mode bottom", () => Game.Debug_SetBannerModeShortGames(BannerAdMode.BOTTOM)),
        new("BannerModeOffLongGames", "Long games banner mode off", () => Game.Debug_SetBannerModeLongGames(BannerAdMode.NONE)),
        new("BannerModeTopLongGames", "Long games banner mode top", () => Game.Debug_SetBannerModeLongGames(BannerAdMode.TOP)),
        new("BannerModeBottomLongGames", "Long games banner mode bottom", () => Game.Debug_SetBannerModeLongGames(BannerAdMode.BOTTOM)),
        new("ResetConsent", "Reset Consent called", Singletons.Instance.Outside.ConsentForm.Reset),
        new("ConsentSetEea", null, () => Game.Debug_SimulateEeaForGdprConsent(true)),
        new("ConsentSetNonEea", null, () => Game.Debug_SimulateEeaForGdprConsent(false)),
        new("SetAbTestIdTo0", "Setting ab test id to 0", () => Remote.Debug_SetAbTesIdToValue("0")),
        new("SetAbTestIdTo3", "Setting ab test id to 3", () => Remote.Debug_SetAbTesIdToValue("3")),
        new("SetAbTestIdTo4", "Setting ab test id to 4", () => Remote.Debug_SetAbTesIdToValue("4")),

        new("SwitchToProdLeaderboards", "Switch to prod leaderboards", () => SwitchLeaderboards(PROD)),
        new("SwitchToTestLeaderboards", "Switch to test leaderboards", () => SwitchLeaderboards(TEST)),
        new("SwitchToTestLeaderboardsTimeout", "Switch to test leaderboards - timeout", () => SwitchLeaderboards(TEST_TIMEOUT)),
        new("SwitchToTestLeaderboardsNoHi", "Switch to test leaderboards - no hiscore", () => SwitchLeaderboards(TEST_NO_HISCORE)),
        new("SwitchToTestLeaderboardsOneHi", "Switch to test leaderboards - one hiscore", () => SwitchLeaderboards(TEST_ONE_HISCORE)),
        new("SwitchToTestLeaderboardsUpgrade", "Switch to test leaderboards - upgrade", () => SwitchLeaderboards(TEST_NEEDS_UPGRADE)),
        new("UnlockAllBonusLevelsForCurrentSolitaireType", "All Zivodaz Ura bonus levels for current Solitaire type unlocked", UnlockBonusLevelsOfCurrentType),
        new("UnlockAllBonusLevelsForAllSolitaireTypes", "All Zivodaz Ura bonus levels for all Solitaire types unlocked", UnlockAllBonusLevels, Closes: false),

        new("JourneysDebugModeOn", "Journeys debug mode on", Journeys.TurnOnDebugMode),
        new("JourneysDebugModeOff", "Journeys debug mode off", Journeys.TurnOffDebugMode),
        new("JourneysClearLevelsStatsPrefs", "Journeys levels stats prefs deleted", DeleteLevelsStats),
        new("JourneysOneMinuteLeft", "Current journey one minute left", Journeys.CurrentJourneyOneMinuteLeft),
        new("JourneysGetFirstBadge", "Current journey get first badge", Journeys.CurrentJourneyGetFirstBadge),
        new("JourneysGetSecondBadge", "Current journey get second badge", Journeys.CurrentJourneyGetSecondBadge),
        new("JourneySetCurrentLevelRequested", null, () => window.AskForNumber(new DeveloperNumber(
            1, 60, Journeys.SetCurrentJourneyLevel, "Current journey set current level")), Closes: false),
        new("JourneysFinishCurrent", "Finish Current journey", Journeys.FinishJourney),
        new("JourneysStartNext", "Start Next Journey", Journeys.StartNextJourney),
        new("JourneyChange", "Changing Journeys", Journeys.ChangeJourneySetup),

        new("LevelsDeleteClaimedLevels", "Claimed levels deleted", Storage.DeleteClaimedRewardsNumbersPrefs),
        new("LevelsPrintClaimedRewards", "Print levels data", Storage.Debug_PrintClaimedRewardsNumbersData),
        new("LevelsSetLevelRequested", null, () => window.AskForNumber(new DeveloperNumber(
            0, Rewards.MaxRewardNumber, level => SetWins(Rewards.GetNumberOfCumulativeWinsForLevel(level)), null)), Closes: false),
        new("LevelsOneWinFromLevelUp", null, StopBeforeNextLevel),
        new("LevelsOneWinFromCompletingLastLevel", null, () => SetWins(Rewards.GetNumberOfCumulativeWinsForLevel(Rewards.MaxRewardNumber) - 1)),
        new("LevelsAllLevelsCompleted", null, () => SetWins(Rewards.GetNumberOfCumulativeWinsForLevel(Rewards.MaxRewardNumber))),
        new("LevelsClaimAllUnlockedRewards", "Claimed all unlocked rewards", Rewards.Debug_ClaimAllUnlockedRewards),
        new("LevelsClearCachedRewardsSetup", "Clear cached rewards setup", Rewards.Debug_ClearCachedRewardsSetup),
        new("LevelsPrintSetup", "Print rewards setup", PrintRewardsSetup),

        new("KivStoriesStartup", "Kiv stories startup", () => ReachStory([], NEW_FRIEND, 0, 0, isIntroductionShown: false)),
        new("KivStoriesSixthPiece", "Kiv stories sixth piece", () => ReachStory([], NEW_FRIEND, 0, 5)),
        new("KivStoriesCardComplete", "Kiv stories card complete", () => ReachStory([], NEW_FRIEND, 0, 6)),
        new("KivStoriesFinishAblum", "Kiv stories finish album", () => ReachStory([], NEW_FRIEND, 5, 5)),
        new("KivStoriesLastPieceAllAlbums", "Kiv stories last piece of all albums", () => ReachStory(AllButLastAlbum, TREASURE_HUNT, 5, 5)),
        new("KivStoriesAllAlbumsRevealed", "Kiv stories all albums revealed", () => ReachStory([.. AllButLastAlbum, TREASURE_HUNT], TREASURE_HUNT, 5, 6)),
    ];

    /// <summary>The running program would write everything back, so it ends.</summary>
    private static void ClearAllPrefs()
    {
        // The store is emptied before the program is told to quit; the log line between them tells
        // that the clearing returned without an exception.
        Engine.World.Current.Store.ClearForGood();
        CalyraCommon.LogInfo("Player Prefs Cleared");
        Game.QuitApplication();
    }

    private static void PrintAttribution()
    {
        var store = Engine.World.Current.Store;
        // Has is asked first, so that the log tells a key that was never set from one with a
        // stored value. GetInteger alone would give just a number.
        CalyraCommon.LogInfo(store.Has(Constants.ATT_ALREADY_SET_PREF_KEY)
            ? $"Att key was set, value={store.GetInteger(Constants.ATT_ALREADY_SET_PREF_KEY)}" : "Att key was not set");
        // The second key is checked on its own, because either can be there without the other. Its
        // text is logged in parts, unlike the short lines around it.
        if (store.Has(Constants.ATT_STORED_DATA)) CalyraCommon.LogInfoInParts(store.GetText(Constants.ATT_STORED_DATA));
        else CalyraCommon.LogInfo("Att data key was not set");
    }

    private static void LoadFinishedGame()
    {
        // The finished game must be stored before the load is requested, or the load would find
        // what was saved earlier.
        Storage.Debug_SaveGame();
        Game.UserRequestedToLoadGame();
    }

    private static void LoadFinishedGame(SolitaireType type)
    {
        // This variant stores a game of the type chosen in the window, not of the one being
        // played. It reports the path only when one comes back; the load is requested in both
        // cases.
        if (Storage.Debug_SaveGame(type) is { } path) CalyraCommon.LogInfo("Saved game stored, fileName=" + path);
        Game.UserRequestedToLoadGame();
    }

    private static void AddOneDayFromInstall()
    {
        // Read before the change, as the old value is gone afterwards. The log then asks the
        // manager again instead of adding 1, so it shows what really came of it.
        var before = Game.GetDaysSinceInstall();
        Game.Debug_AddOneDayToDaysFromInstall();
        CalyraCommon.LogInfo($"Days from install changed from {before} to {Game.GetDaysSinceInstall()}");
    }

    /// <summary>
    /// The entries for leaderboards differ only in the mode they hand over. PROD leads back from
    /// the test modes, so a new mode needs an entry but no further helper.
    /// </summary>
    private static void SwitchLeaderboards(ServerCommunication.LeaderboardModes mode) => Singletons.Instance.ServerCommunication.SetLeaderboardTestMode(mode);

    private static void UnlockBonusLevelsOfCurrentType()
    {
        // Takes the type of the game being played and not the one chosen in the window. There must
        // be a game, or this throws.
        var type = Singletons.Instance.Game!.SolitaireType;
        // Not each type has this mode, so one without it is passed over and nothing is unlocked.
        if (Game.ZivodazUraManager.GetAllSolitaireTypesWithZivodazUraMode().Contains(type)) Game.ZivodazUraManager.Debug_UnlockAllBonusLevelsForCurrentSolitaireType(type);
    }

    private static void UnlockAllBonusLevels()
    {
        // The called method speaks of the current type but unlocks the type it is given, so it can
        // be called for each in turn. The list holds only types that have the mode, and the check
        // made for a single type isn't needed.
        foreach (var type in Game.ZivodazUraManager.GetAllSolitaireTypesWithZivodazUraMode())
            Game.ZivodazUraManager.Debug_UnlockAllBonusLevelsForCurrentSolitaireType(type);
    }

    private static void DeleteLevelsStats()
    {
        // A store without a folder has no such file to delete. The deletion runs in a task that
        // nothing waits for, so the window doesn't stand still, and the file may still be there
        // when this returns. File.Delete does nothing when the file is missing.
        if (Engine.World.Current.Store.Folder is { } folder) Task.Run(() => File.Delete(Path.Combine(folder, "LevelsStats.txt")));
    }

    /// <summary>
    /// Levels aren't set directly: they follow from the number of wins. Callers therefore turn a
    /// level into its cumulative wins first and subtract one to stop just before it.
    /// </summary>
    private static void SetWins(int wins)
    {
        Rewards.Debug_SetNumberOfWinsAndRecalculateCurrentLevel(wins);
        // Logged after the recalculation and read back from the managers, so the line shows the
        // level that the wins really led to.
        CalyraCommon.LogInfo($"Level set to {Rewards.CurrentRewardNumber}, number of wins = {Game.NumberOfWinsForRewardsLevels}");
    }

    private static void StopBeforeNextLevel()
    {
        // One win less than the next level needs: if level 4 takes 20 wins in all and the player
        // is on level 3, this sets 19. With all levels completed there is no next one to look up,
        // so nothing happens.
        if (!Rewards.AreAllLevelsCompleted) SetWins(Rewards.GetNumberOfCumulativeWinsForLevel(Rewards.CurrentRewardNumber + 1) - 1);
    }

    private static void PrintRewardsSetup()
    {
        // The setup is printed twice, first as the remote configuration has it and then as the
        // rewards manager does, so that the two can be compared in the log.
        Remote.Debug_PrintRewardsSetup();
        Rewards.Debug_PrintRewardsSetup();
    }

    /// <summary>
    /// Writes a whole new state and doesn't build on the player's own: completed albums, current
    /// album, card and piece are all replaced. Card and piece are indexes that begin at 0, so piece
    /// 5 belongs to the entry for the sixth piece, and 6 to the one for a complete card.
    /// </summary>
    private static void ReachStory(IEnumerable<KivStoriesAlbumTitle> completed, KivStoriesAlbumTitle album, int card, int piece, bool isIntroductionShown = true)
    {
        // Saved before the reload, which would otherwise bring back the state from before. The
        // albums are copied into a new collection, so the shared AllButLastAlbum isn't handed to
        // the saved data.
        Storage.SaveCollectibleCardsData(new KivStoriesSavedData
        {
            completedAlbums = [.. completed], currentAlbumTitle = album, currentCardIndex = card, currentPieceIndex = piece, newStoriesIntroCounter = -1,
        });
        // Only the startup entry passes false here; the others start in the middle of the stories
        // and count the introduction as shown.
        Game.Debug_ReloadKivStories(isIntroductionShown);
    }
}

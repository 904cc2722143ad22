using Calyra.Engine;

namespace Calyra.Solitaire;

// For developers: what is stored, as it is stored, and games that are nearly won.
public sealed partial class SaveLoadManager
{
    private const string EndGames = "DebugEndGames/";

    public void Debug_PrintGameManagerData() => Print(SAVED_GAME_MANAGER_DATA);
    public void Debug_PrintGameManagerSnapshotData() => Print(SAVED_SNAPSHOT_DATA);
    public void Debug_PrintOptionsData() => Print(SAVED_OPTIONS);
    public void Debug_PrintStats() => Print(SAVED_STATS_109);
    public void Debug_PrintCollectiblesData() => Print(SAVED_COLLECTIBLE_CARDS_DATA);
    public void Debug_PrintBannerData() => Print(SAVED_BANNER_SHORT_GAMES_DATA_PREF);
    public void Debug_PrintJourneysSeenObjectiveTypes() => Print(Journeys_OBJECTIVES_AND_LEVELS_DATA);
    public void Debug_PrintJourneysProgresses() => Print(SAVED_JOURNEY_PROGRESS);
    public void Debug_PrintPellixMetadata() => Print(SAVED_PELLIX_METADATA_EVENT);
    public void Debug_PrintPellixGames() => Print(SAVED_PELLIX_EVENTS_LIST);

    public void Debug_PrintClaimedRewardsNumbersData() => CalyraCommon.LogInfoInParts(
        $"{Store.GetText(SAVED_CLAIMED_REWARDS_NUMBERS_PREF)}, NumberOfWinsForLevels = {Singletons.Instance.GameManager.NumberOfWinsForRewardsLevels}");

    private static void Print(string key) => CalyraCommon.LogInfoInParts(Store.GetText(key));

    /// <summary>Replaces the game saved by hand by one of the edition that a few moves win.</summary>
    public void Debug_SaveGame()
    {
        var type = Settings.Current.Edition switch
        {
            ApplicationType.ANDROID_SOLITAIRE => SolitaireType.KLONDIKE_1_CARD,
            ApplicationType.ANDROID_SPIDER => SolitaireType.EASY_SPIDERETTE,
            _ => SolitaireType.EASY_FREECELL,
        };
        if (Debug_SaveGame(type) is not null) CalyraCommon.LogDebug("Debug game saved into slot 1");
    }

    /// <returns>Where the game comes from; null for a type without one, which leaves the slot alone.</returns>
    public string? Debug_SaveGame(SolitaireType type)
    {
        var path = $"{EndGames}{type}_END_GAME";
        if (PackagedText.Read(path) is not { } game) return null;
        Store.Set(SAVED_GAME_SLOT_1, game);

        // A restart begins here, too.
        Store.Set(SAVED_GAME_SLOT_1_RESTART, game);
        return path;
    }
}

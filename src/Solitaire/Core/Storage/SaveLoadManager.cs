using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Reads and writes everything that lasts. It keeps nothing itself: the store is the only copy. What isn't flushed here
/// reaches the disk with the next flush by anybody, at the latest when the program loses focus.
/// </summary>
public sealed partial class SaveLoadManager
{
    /// <summary>Far more than anybody has: who has climbed every ladder has some 15,000 records.</summary>
    private const int MostTypesInImport = 1000, MostRecordsInImport = 50_000;

    public SaveLoadManager() => Singletons.Instance.SaveLoadManager = this;

    private static Store Store => World.Current.Store;

    public Options? LoadOptions() => Load<Options>(SAVED_OPTIONS);
    public void SaveOptions(Options options) => Save(SAVED_OPTIONS, options, flush: true);

    /// <summary>Without this record the program runs for the first time.</summary>
    public GameManagerData? LoadGameManagerData() => Load<GameManagerData>(SAVED_GAME_MANAGER_DATA);
    public void SaveGameManagerData(GameManagerData data, bool writeToDisk) => Save(SAVED_GAME_MANAGER_DATA, data, writeToDisk);

    public GameManagerSnapshotData? LoadGameManagerSnapshotData() => Load<GameManagerSnapshotData>(SAVED_SNAPSHOT_DATA);
    public void SaveSnapshotData(GameManagerSnapshotData data, bool writeToDisk) => Save(SAVED_SNAPSHOT_DATA, data, writeToDisk);

    public SavedPlayerStatistics? LoadPlayerStatistics() => Load<SavedPlayerStatistics>(SAVED_STATS_109);

    public void SavePlayerStatistics(List<GameStatisticsAfter1_0_9> gamesStatistics, Achievements achivements) =>
        Save(SAVED_STATS_109, new SavedPlayerStatistics { _gamesStatistics = gamesStatistics, _achivements = achivements }, flush: true);

    public static bool HoldsPlayerStatistics(string text) =>
        IsOfOnePlayer(text) && RecordJson.Read<SavedPlayerStatistics>(text) is { _gamesStatistics.Count: > 0 and <= MostTypesInImport };

    /// <inheritdoc cref="Import"/>
    public bool SaveImportedPlayerStatistics(string text) => Import(SAVED_STATS_109, text, HoldsPlayerStatistics);

    public bool IsSavedBannerShortGamesDataExists() => Store.Has(SAVED_BANNER_SHORT_GAMES_DATA_PREF);
    public BannerAdMode GetSavedBannerShortGamesData() => LoadBannerMode(SAVED_BANNER_SHORT_GAMES_DATA_PREF);
    public void SaveBannerShortGamesData(BannerAdMode mode) => SaveNumber(SAVED_BANNER_SHORT_GAMES_DATA_PREF, (int)mode);

    public bool IsSavedBannerLongGamesDataExists() => Store.Has(SAVED_BANNER_LONG_GAMES_DATA_PREF);
    public BannerAdMode GetSavedBannerLongGamesData() => LoadBannerMode(SAVED_BANNER_LONG_GAMES_DATA_PREF);
    public void SaveBannerLongGamesData(BannerAdMode mode) => SaveNumber(SAVED_BANNER_LONG_GAMES_DATA_PREF, (int)mode);

    public bool IsSavedDevModeDataExists() => Store.Has(SAVED_DEV_MODE_PREF);
    public void SaveDevModeData(int mode) => SaveNumber(SAVED_DEV_MODE_PREF, mode);

    public List<string> LoadTargetRevenueSentEvents() =>
        Load<SavedReEvents>(SAVED_REVENUE_TARGET_SENT_EVENTS, ErrorSource.LOAD_SAVED_REVENUE_TARGET_EVENTS)?.reEventsList ?? [];
    public void SaveTargetRevenueSentEvents(List<string> events) =>
        Save(SAVED_REVENUE_TARGET_SENT_EVENTS, new SavedReEvents { reEventsList = events }, flush: true);

    /// <summary>Whether all that was saved is on disk, as soon as that is known. Nobody waits for it within a frame.</summary>
    public Task<bool> Secure() => Store.Secure();

    /// <summary>
    /// The same for a player from another device, before he replaces the present one, whose game ends. An empty text replaces nothing.
    /// </summary>
    public Task<bool> SecureImport(GameManagerData install, string statistics, string ladder)
    {
        (string Key, string? Text)[] records =
        [
            (SAVED_GAME_MANAGER_DATA, RecordJson.Write(install)), (AUTO_SAVED_GAME_ON_EXIT, null),
            (SAVED_STATS_109, statistics), (SAVED_SOLVED_ZIVODAZ_URA_DATA_V110, ladder),
        ];
        return Store.SecureWith(records.Where(record => record.Text != ""));
    }

    /// <summary>He takes over now, or never.</summary>
    public void EndImport() => Store.EndTrial();

    private static void Save(string key, object record, bool flush = false)
    {
        Store.Set(key, RecordJson.Write(record));
        if (flush) Store.Flush();
    }

    private static T? Load<T>(string key, ErrorSource? source = null) where T : class => RecordJson.Read<T>(Store.GetText(key), failure =>
    {
        if (source is { } code) CalyraCommon.LogException(code, failure, key);
        else CalyraCommon.LogInfo($"{key} can't be read and counts as absent: {failure.Message}");
        SetAside(key);
    });

    /// <summary>What can't be read isn't lost: the next save takes its key, not its text.</summary>
    private static void SetAside(string key)
    {
        var aside = $"{key}_DAMAGED_{CalyraCommon.CurrentEpochForUtc()}";
        Store.Set(aside, Store.GetText(key));
        Store.Delete(key);
        CalyraCommon.LogInfo($"The text of {key} is kept as {aside}");
    }

    /// <summary>An invented record of two letters becomes a thousand times as long when it is saved, and then no save would succeed.</summary>
    private static bool IsOfOnePlayer(string text) => text.AsSpan().Count('{') <= MostRecordsInImport;

    /// <summary>Takes over a text from another device. One that can't be read or holds nothing is refused: the present record stays.</summary>
    private static bool Import(string key, string text, Func<string, bool> holdsSomething)
    {
        if (!holdsSomething(text)) return false;
        Store.Set(key, text);
        Store.Flush();
        return true;
    }

    private static void SaveNumber(string key, int number)
    {
        Store.Set(key, number.ToString());
        Store.Flush();
    }

    private static BannerAdMode LoadBannerMode(string key) => Store.GetText(key) switch
    {
        "1" => BannerAdMode.TOP,
        "2" => BannerAdMode.BOTTOM,
        _ => BannerAdMode.NONE,
    };
}

public sealed class SavedReEvents
{
    public List<string> reEventsList = [];
}

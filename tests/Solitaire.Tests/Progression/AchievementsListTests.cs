/*
 * Checks, for each edition, the number of achievements in every displayed group and the order of
 * the groups.
 */
using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

public sealed class AchievementsListTests : IDisposable
{
    [Theory]
    [InlineData(ApplicationType.ANDROID_COLLECTION, new[] { 6, 15, 14, 10, 7 })]
    [InlineData(ApplicationType.ANDROID_FREECELL, new[] { 6, 6, 5, 10, 4 })]
    [InlineData(ApplicationType.ANDROID_SPIDER, new[] { 6, 5, 7, 5 })]
    [InlineData(ApplicationType.ANDROID_SOLITAIRE, new[] { 6, 5, 7, 5 })]
    public void EachEditionHasTheAchievementsOfItsGames(ApplicationType edition, int[] groups)
    {
        // Set before the session starts, because the managers created there depend on the edition.
        Settings.Current = new Settings { Edition = edition };
        var store = new Store();
        // Saved statistics with a type unknown to this program must neither stop loading nor
        // change the groups.
        var ofANewerProgram = new SavedPlayerStatistics { _gamesStatistics = [GameStatisticsAfter1_0_9.ForNewGameType((SolitaireType)999)] };
        store.Set(SaveLoadManager.SAVED_STATS_109, RecordJson.Write(ofANewerProgram));
        using var session = new Session(store);
        Assert.Equal(groups, Singletons.Instance.StatisticsManager.GetAchievementsDataForDisplay().Select(group => group.Achievements.Count));
    }

    /// <summary>
    /// The settings are static and would otherwise reach other tests.
    /// </summary>
    public void Dispose() => Settings.Current = null;
}

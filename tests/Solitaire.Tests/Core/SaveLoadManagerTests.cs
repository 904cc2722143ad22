/*
 * Checks how games, imported statistics and claimed rewards pass through the SaveLoadManager into
 * the store and back, and which lists of premade deals it hands out. A Table deals and loads games
 * without a whole session around them. Where the stored text itself matters, tests read or write
 * World.Current.Store directly, past the manager.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class SaveLoadManagerTests
{
    private readonly Table table = new();
    /// <summary>
    /// Looked up at each use, so it follows Singletons.Instance. A static field would hold on to
    /// one manager across the tests.
    /// </summary>
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;

    /// <summary>
    /// Only returns the record; the caller decides which slot it goes to.
    /// </summary>
    private SavedGame Deal(int number)
    {
        table.Deal(SolitaireType.KLONDIKE_1_CARD, number);
        return table.Save();
    }

    [Fact]
    public void ATurnedCardIsStillTurnedBackAfterLoading()
    {
        var game = table.Deal(SolitaireType.SPIDER_SUIT1, 5);
        // Records a turn without turning the card, so it still faces front. The undo after loading
        // can only turn it back if the record was saved and finds its card again.
        game.UndoManager.RecordFlipUndo(game.Piles[3].TopCard!);
        game = table.Load(table.Save());
        game.PerformUndo();
        Assert.False(game.Piles[3].TopCard!.IsFacingFront);
    }

    [Fact]
    public void ARestartAfterAManualLoadBeginsAtTheSavedDeal()
    {
        Storage.SaveGameData(SaveSlotType.RESTART, Deal(1));
        // Saving by hand also sets aside the restart slot as it is at that moment, here deal 1.
        // Deal 2 then replaces the restart slot but not this copy.
        Storage.SaveGameData(SaveSlotType.MANUAL_SAVE_SLOT_1, Deal(1));
        Storage.SaveGameData(SaveSlotType.RESTART, Deal(2));

        Assert.Equal(1, Storage.LoadGameData(SaveSlotType.MANUAL_SAVE_SLOT_1)!.seedNumber);
        // Loading the manual slot does not touch the restart slot; only the separate call below
        // puts the copy there. A caller that leaves it out would restart the wrong game.
        Assert.Equal(2, Storage.LoadGameData(SaveSlotType.RESTART)!.seedNumber);
        Storage.SaveManualRestartSlotIntoRestartSlot();
        Assert.Equal(1, Storage.LoadGameData(SaveSlotType.RESTART)!.seedNumber);
    }

    [Fact]
    public void OnlyADamagedSlotIsLogged()
    {
        var log = new List<string>();
        Log.Sink = (_, line) => log.Add(line);
        // An empty slot is an ordinary case: it gives null like a damaged one, but without a line
        // in the log.
        Assert.Null(Storage.LoadGameData(SaveSlotType.RESTART));
        Assert.Empty(log);
        World.Current.Store.Set("SAVED_GAME_FOR_RESTART_109", "{\"playMode\":");
        Assert.Null(Storage.LoadGameData(SaveSlotType.RESTART));
        // The sink is static, so it is released before the last check, which needs only the
        // collected lines.
        Log.Sink = null;
        Assert.Contains(log, line => line.StartsWith("calyraCode10: ") && line.EndsWith("SAVED_GAME_FOR_RESTART_109"));
    }

    [Fact]
    public void ADailyChallengeIsSavedWithItsDay()
    {
        var game = table.Deal(SolitaireType.KLONDIKE_1_CARD, 9);
        var challenge = new GameStartupData
        {
            SolitaireType = game.SolitaireType, PlayMode = PlayMode.DAILY_CHALLENGE, DailyChallengeDate = 2459683, DailyChallengeSequenceId = 2,
        };
        // Compares the whole text, so the names, the order and the starting values of the fields
        // are all fixed. A game that is no daily challenge stores an empty text instead.
        Assert.Equal("""{"id":2,"date":2459683,"cards":"","_wasSolved":false,"_score":0,"_moves":0,"_time":0}""",
            SavedGame.Of(game, challenge, 0, "").savedDailyChallengeJson);
        Assert.Equal("", table.Save().savedDailyChallengeJson);
    }

    [Fact]
    public void HarderDealsAreDealtToWhoeverIsInTheExperiment()
    {
        IReadOnlyList<int> List(SolitaireType type) => Storage.GetPremadeGames(PlayMode.SOLVABLE, type)!;
        // Both lists are read before the level is changed, to compare with afterwards. The
        // experiment replaces the one for Spider but leaves FreeCell alone.
        var (spider, freecell) = (List(SolitaireType.SPIDER_SUIT1), List(SolitaireType.CLASSIC_FREECELL));
        Singletons.Instance.GameManager.GameManagerData.ExperimentalDifficultyLevel = 2;
        Assert.NotEqual(spider, List(SolitaireType.SPIDER_SUIT1));
        Assert.Equal(freecell, List(SolitaireType.CLASSIC_FREECELL));
        // Null means that there is no list, either for the type or for the mode: RANDOM has none
        // even for a type that has solvable deals. Callers have to expect it.
        Assert.Null(Storage.GetPremadeGames(PlayMode.SOLVABLE, SolitaireType.VEGAS_1_CARD));
        Assert.Null(Storage.GetPremadeGames(PlayMode.RANDOM, SolitaireType.SPIDER_SUIT1));
    }

    /// <summary>
    /// An empty record can be read without an error but holds no statistics, so it must be refused
    /// like the error text. What was stored before then stays untouched.
    /// </summary>
    [Theory]
    [InlineData("!error", false)]
    [InlineData("{}", false)]
    [InlineData("""{"_gamesStatistics":[{"_solitaireType":6}]}""", true)]
    public void OnlyStatisticsReplaceStatistics(string fromServer, bool isTaken)
    {
        World.Current.Store.Set("SAVED_STATS_109", "present");
        Assert.Equal(isTaken, Storage.SaveImportedPlayerStatistics(fromServer));
        Assert.Equal(isTaken ? fromServer : "present", World.Current.Store.GetText("SAVED_STATS_109"));
    }

    [Fact]
    public void InventedRecordsAreRefused()
    {
        string Many(int count) => string.Join(',', Enumerable.Repeat("{}", count));
        // A thousand entries are still taken, 1001 are not. The two lines after it hide the mass
        // one level deeper, within a single entry, so counting the outer list is not enough.
        Assert.True(Storage.SaveImportedPlayerStatistics($$"""{"_gamesStatistics":[{{Many(1000)}}]}"""));
        Assert.False(Storage.SaveImportedPlayerStatistics($$"""{"_gamesStatistics":[{{Many(1001)}}]}"""));
        Assert.False(Storage.SaveImportedPlayerStatistics($$$"""{"_gamesStatistics":[{"_lastGames":{"savedGamePerformance":[{{{Many(200_000)}}}]}}]}"""));
        Assert.False(Storage.SaveImportedSolvedZivodazUraDataV110($$$"""{"solvedLevelsForSolitaireTypes":[{"solvedLevels":[{{{Many(200_000)}}}]}]}"""));
    }

    [Fact]
    public void ClaimedRewardsAreAPlainList()
    {
        Storage.SaveClaimedRewardsNumberData([3, 1]);
        Assert.Equal("3,1", World.Current.Store.GetText("SAVED_CLAIMED_REWARDS_NUMBERS"));
        // The numbers come back in the order given, not sorted.
        Assert.Equal([3, 1], Storage.LoadClaimedRewardsNumberData());
    }
}

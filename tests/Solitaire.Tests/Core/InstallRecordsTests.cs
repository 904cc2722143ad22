/*
 * Checks the records that an install keeps: the names they are stored under, what is read when an
 * older record lacks fields, and what a new install begins with. The tests of form use RecordJson
 * or the factories directly, without a game. Counting days since the install also needs a Table
 * for its clock and the GameManager from Singletons.Instance.
 */
using System.Text.Json;
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class InstallRecordsTests
{
    private static readonly ApplicationParameters Edition = Dictionaries.ApplicationDictionary[ApplicationType.ANDROID_SPIDER];

    [Theory]
    [InlineData(typeof(Options), 43, "_language", "_cardBackIdBeforeDarkMode")]
    [InlineData(typeof(GameManagerData), 92, "_playerId", "_cmpSuccessEpoch")]
    [InlineData(typeof(GameManagerSnapshotData), 240, "_timesAppShared", "_firstPartialGameOrOnboardingPlayTime")]
    public void RecordsKeepTheirStoredForm(Type record, int fields, string first, string last)
    {
        using var json = JsonDocument.Parse(RecordJson.Write(Activator.CreateInstance(record)));
        var names = json.RootElement.EnumerateObject().Select(field => field.Name).ToList();
        // A lower bound, so fields may be added but the count must not fall below it. The first
        // name has to keep its place; the last one only has to be present, as newer fields may
        // follow it.
        Assert.InRange(names.Count, fields, int.MaxValue);
        Assert.Equal(first, names[0]);
        Assert.Contains(last, names);
    }

    [Fact]
    public void AnInstallOfAnOlderVersionReadsWhatItLacksAsUnknown()
    {
        var old = RecordJson.Read<GameManagerData>("""{"_playerId":7,"_nextGameSolitaireType":6,"_dailyChallengeWinsForRank":3}""")!;
        Assert.Equal((7, SolitaireType.SPIDER_SUIT1, 3), (old.PlayerId, old.NextGameType, old.NumberOfTotalWinsFromInstall));
        // Unknown is not the same as zero: the missing date is read as -1, the missing flag as
        // true and the missing text as empty.
        Assert.Equal((-1, true, ""), (old.InstallationEpochDate, old.IncompleteSnapshotData, old.CachedRegion));
        Assert.False(old.WasTutorialShown(SolitaireType.KLONDIKE_1_CARD));
    }

    [Fact]
    public void ANewInstallStartsWithItsEdition()
    {
        var fresh = GameManagerData.ForFirstRun(Edition, 70);
        Assert.Equal(SolitaireType.SPIDER_SUIT2, fresh.NextGameType);
        // The long id is the player id with three more digits: 5 would become a number from 5000
        // to 5999, and the division cuts them off again.
        Assert.Equal(fresh.PlayerId, fresh.LongPlayerId / 1000);
        Assert.True(Guid.TryParseExact(fresh.Puuid, "D", out _));
        Assert.StartsWith("604,3,304,", fresh.CachedRewardsOrder);
        Assert.Equal(-1, GameManagerSnapshotData.ForFirstRun().SoundOffAfterTime);
    }

    /// <summary>Half past three on a summer's night is half past two by winter's reckoning, which would be the day before.</summary>
    [Fact]
    public void DaysSinceTheInstallKeepTheHourOfItsSeason()
    {
        var table = new Table { Clock = { Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin") } };
        var install = Singletons.Instance.GameManager;
        // The player id doubles as the time of the install in epoch seconds, so setting it moves
        // the install.
        install.GameManagerData.PlayerId = CalyraCommon.ConvertDateTimeToEpoch(new DateTime(2026, 7, 1, 1, 30, 0));
        table.Clock.Set(new DateTime(2026, 12, 1, 11, 0, 0));
        // From the start of July to the start of December there are 31 + 31 + 30 + 31 + 30 = 153
        // days. With today's winter offset the install would fall on the day before and give 154.
        Assert.Equal(153, install.GetDaysSinceInstall());
    }

    /// <summary>
    /// Ten million is the last number and can still be played; after it the count begins again at
    /// 1, not at 0.
    /// </summary>
    [Theory]
    [InlineData(9_999_999, 10_000_000)]
    [InlineData(10_000_000, 1)]
    public void NumberedGamesFollowEachOther(int won, int next)
    {
        var install = new GameManagerData { CurrentlyPlayedNumberedGameId = won };
        install.NumberedGameIdWon();
        Assert.Equal(next, install.NextNumberedGameIdToPlay);
    }
}

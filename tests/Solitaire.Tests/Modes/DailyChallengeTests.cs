/*
 * Checks the rules of the daily challenges without a screen: which days and deals there are, which
 * challenge a win opens, which results are kept and what reaches the disk. Most tests go through
 * Win, which hands a finished game with chosen numbers straight to DailyChallengeManager, so no
 * card is played. The session holds the clock and the store; a test that needs others disposes it
 * and puts a new one in its place.
 */
using Calyra.Engine;
using static Calyra.Solitaire.ChallengeState;

namespace Calyra.Solitaire.Tests;

public sealed class DailyChallengeTests : IDisposable
{
    private const SolitaireType Klondike = SolitaireType.KLONDIKE_1_CARD;
    /// <summary>
    /// The Julian day number of 19 June 2026, the date of the session below; the two have to be
    /// changed together.
    /// </summary>
    private const int Today = 2461210;

    private Session session = new(new Store(), new DateTime(2026, 6, 19, 12, 0, 0));

    public void Dispose()
    {
        session.Dispose();
        Settings.Current = null;
    }

    private DailyChallengeManager Challenges => session.Manager.DailyChallengeManager;

    private DailyChallengesEndGameUiData Win(int day, int id, int score = 1000, int moves = 100, int time = 200)
    {
        // The current game is set as well as passed on, so that the manager finds the same game
        // either way.
        var won = session.Manager.CurrentGameData = GameStartupData.SetDailyChallenge(Klondike, day, id);
        return Challenges.GameWon(won, new EndGameStatsData { TotalScore = score }, new InGameStatistics(Klondike, session.Game.Rules.ScoreRules) { Moves = moves, Timer = time });
    }

    private ChallengeState StateOf(int day, int id) =>
        Challenges.GetChallengesDataForCalendar(Klondike).Single(challenge => (challenge.ChallengeDate, challenge.ChallengeId) == (day, id)).State;

    /// <summary>
    /// The calendar runs from the first of last month to today: 31 days of May and 19 of June make
    /// 50, 31 and 1 make 32, and 28 and 1 make 29.
    /// </summary>
    [Theory]
    [InlineData("2026-06-19", 50)]
    [InlineData("2026-01-01", 32)]
    [InlineData("2026-03-01", 29)]
    public void TheCalendarBeginsWithLastMonth(string date, int days)
    {
        session.Dispose();
        session = new Session(new Store(), DateTime.Parse(date).AddHours(12));
        var challenges = Challenges.GetChallengesDataForCalendar(Klondike);
        Assert.Equal(3 * days, challenges.Count);
        Assert.Equal(CalyraCommon.ConvertToJulianDate(DateTime.Parse(date)), challenges[^1].ChallengeDate);
        // The list ends with the three challenges of today, of which only the first can be played
        // before a win.
        Assert.Equal([UNLOCKED, LOCKED, LOCKED], challenges[^3..].ConvertAll(challenge => challenge.State));
    }

    /// <summary>
    /// The deals follow from game, day and number alone, so they have to stay the same from one
    /// version to the next.
    /// </summary>
    [Fact]
    public void EachDayHasItsThreeDeals() =>
        Assert.Equal([2790504, 1087766, 2440164], Enumerable.Range(0, 3).Select(id => GameStartupData.SetDailyChallenge(Klondike, Today, id).SeedNumber));

    [Theory]
    [InlineData(ApplicationType.ANDROID_COLLECTION)]
    [InlineData(ApplicationType.ANDROID_SPIDER)]
    [InlineData(ApplicationType.ANDROID_FREECELL)]
    [InlineData(ApplicationType.ANDROID_SOLITAIRE)]
    public void NotEveryTypeHasTheModes(ApplicationType edition)
    {
        Settings.Current = new Settings { Edition = edition };
        SolitaireType[] vegas = [SolitaireType.VEGAS_1_CARD, SolitaireType.VEGAS_3_CARDS];
        // The ladder leaves out three more games than the daily challenges do. Types that an
        // edition does not offer make no difference to Except.
        SolitaireType[] withoutLadder = [.. vegas, SolitaireType.MEDIUM_FREECELL, SolitaireType.MEMORY, SolitaireType.EASY_MEMORY];
        var games = CalyraCommon.GetApplicationParameters().AllGames;
        Assert.Equal(games.Except(vegas), new DailyChallengeManager().GetAllSolitaireTypesWithChallenges());
        Assert.Equal(games.Except(withoutLadder), new ZivodazUraManager().GetAllSolitaireTypesWithZivodazUraMode());
    }

    [Fact]
    public void AWinOpensTheNextChallengeOfItsDay()
    {
        Assert.Equal(EndGameDailyChallengeMessageType.TRY_NEW_CHALLENGE, Challenges.MapEndGameDailyChallengeMessageType(Klondike, Today));
        var first = Win(Today, 0);
        Assert.Equal((false, 0, 1), (first.AllThreeChallengesSolved, first.ChallengeId, first.NextChallengeId));
        // The states are given from before and after the win, so a change can be told from what
        // was solved already.
        Assert.Equal([UNLOCKED, LOCKED, LOCKED], first.StatesBefore);
        Assert.Equal([SOLVED, UNLOCKED, LOCKED], first.States);
        Assert.Equal(EndGameDailyChallengeMessageType.TWO_MORE_CHALLENGES_FOR_TODAY, Challenges.MapEndGameDailyChallengeMessageType(Klondike, Today));

        Win(Today, 1);
        // The second one stays golden when the first is played again.
        Assert.Equal([SOLVED, SOLVED, UNLOCKED], Win(Today, 0).StatesBefore);
        var last = Win(Today, 2);
        Assert.Equal((true, -1), (last.AllThreeChallengesSolved, last.NextChallengeId));
        // Today is complete, so the search goes back to yesterday.
        Assert.Equal(Today - 1, Challenges.GetNextChallengeToPlay()!.ChallengeDate);
        // Five days ago is in the calendar, so the next cup is offered. A hundred days ago is 11
        // March, before its start on 1 May, and there is no next one although two cups are
        // unsolved.
        Assert.True(Win(Today - 5, 0) is { AllThreeChallengesSolved: false, NextChallengeId: 1 });
        Assert.True(Win(Today - 100, 0) is { AllThreeChallengesSolved: false, ChallengeId: 0, NextChallengeId: -1 });
    }

    [Fact]
    public void OnlyBetterResultsAndTheLatestWinsAreKept()
    {
        // Score, moves and time are each kept at their best, whichever win they come from: 90
        // moves from the third, 150 seconds from the second. A score of 0 gives way to -20, but
        // -30 does not replace it.
        Win(Today, 0, score: 0, moves: 100, time: 200);
        Win(Today, 0, score: -20, moves: 120, time: 150);
        Win(Today, 0, score: -30, moves: 90, time: 160);
        var best = Challenges.GetSolvedChallengeStats(Klondike, Today, 0)!;
        Assert.Equal((-20, 90, 150), (best.Score, best.Moves, best.Time));

        // With the first win this makes 400 solved challenges, and the oldest is still there; the
        // next one pushes it out.
        for (var day = 1; day < 400; day++) Win(Today + day, 0);
        Assert.NotNull(Challenges.GetSolvedChallengeStats(Klondike, Today, 0));
        Win(Today + 400, 0);
        Assert.Null(Challenges.GetSolvedChallengeStats(Klondike, Today, 0));
    }

    [Theory]
    [InlineData(PlayMode.DAILY_CHALLENGE, "SAVED_DAILY_CHALLENGE_STATS_109")]
    [InlineData(PlayMode.ZIVODAZ_URA, "SAVED_ZIVODAZ_URA_DATA_110")]
    public void AWonChallengeReachesTheDiskWithItsWin(PlayMode mode, string key)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var store = new Store(folder))
        {
            session.Dispose();
            session = new Session(store);
            session.Win(mode: mode);
            Store disk;
            // Each round opens a new store on the folder, so it sees only what has been written to
            // disk and not what the running store still holds in memory.
            do disk = new Store(folder);
            while (!disk.Has(key));
            // The statistics must be on disk as soon as the challenge is, so that a solved
            // challenge is not found without its win.
            Assert.Equal(1, RecordJson.Read<SavedPlayerStatistics>(disk.GetText("SAVED_STATS_109"))!._gamesStatistics.Sum(game => game.TotalWins));
            // The session uses the store and has to end before it; Dispose then runs a second time
            // after the test.
            session.Dispose();
        }
        Directory.Delete(folder, recursive: true);
    }
}

/*
 * Checks the daily leaderboard from both ends: how the client reads lines and signs requests, and
 * how GameServer stores and ranks results. Most tests call the server's scripts directly as
 * functions from form fields to an answer, with fields and values separated by "~". Client and
 * server agree only while Settings.Current holds the server's settings, so tests that submit set
 * it first and Dispose clears it again.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class LeaderboardTests : IDisposable
{
    /// <summary>
    /// A folder for each test, so that no results of another one are ranked with its own.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly GameServer server;

    public LeaderboardTests() => server = new GameServer(folder);

    public void Dispose()
    {
        // The server goes before the folder it writes to, and the shared settings are cleared so
        // that later tests do not play against a server that is gone.
        server.Dispose();
        Settings.Current = null;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void EqualResultsShareAPlace()
    {
        // Each entry is name, score and rank. The last one lacks its rank and is dropped, which
        // leaves six.
        var lines = LeaderboardLine.Read("a~900~1~b~900~0~c~850~99~d~800~x~e~800~1~f~790~1~g~8", maxRank: 50);
        Assert.Equal(["1", "--", "2", "3", "--", "6"], lines.Select(line => line.IsShared ? "--" : line.Place.ToString()));
        // Ranks are held between 1 and maxRank: 0 becomes 1, 99 becomes 50, and the unreadable x
        // becomes 1.
        Assert.Equal([1, 1, 50, 1, 1, 1], lines.Select(line => line.Rank));
        Assert.Empty(LeaderboardLine.Read("", 50));
        // However much is sent, at most 100 lines are kept.
        Assert.Equal(100, LeaderboardLine.Read(string.Join('~', Enumerable.Repeat("a~1~1", 150)), 50).Count);
    }

    /// <summary>
    /// The picture after the 99 letters consists of several joined characters. A cut inside it
    /// would leave a broken one, so the name ends before it, and the million letters behind it are
    /// dropped too.
    /// </summary>
    [Fact]
    public void ALongNameEndsBetweenTwoLetters() =>
        Assert.Equal(new string('a', 99), LeaderboardLine.Read($"{new string('a', 99)}👩‍🚀{new string('b', 1_000_000)}~1~1", 50).Single().Name);

    [Fact]
    public void RequestsCarryTheirCheckValue()
    {
        Settings.Current = new Settings { ServerKey = "0123456789abcde" };
        // The values are joined without separators in the order day, player, score, moves and
        // time, the same order that Submit uses. The fixed key makes the sum repeatable.
        Assert.Equal("d828d9a91214e8b27dc313751253e435", CalyraCommon.ServerMD5Sum("2460000" + "123" + "4567" + "89" + "210"));
    }

    private string Submit(int player, string name, int score, int moves, int time, bool isSigned = true)
    {
        Settings.Current = server.Settings;
        var check = isSigned ? CalyraCommon.ServerMD5Sum($"2460000{player}{score}{moves}{time}") : "";
        return server.Scripts["addscore.php"](new Dictionary<string, string>
        {
            ["g"] = "0", ["d"] = "2460000", ["l"] = "1", ["u"] = $"{player}", ["n"] = name, ["r"] = "4", ["v0"] = $"{score}", ["v1"] = $"{moves}", ["v2"] = $"{time}", ["h"] = check,
        });
    }

    [Fact]
    public void TheServerKeepsTheBestOfEachPlayer()
    {
        Assert.Equal("1~1~1", Submit(1, "Ada", 900, 100, 200));
        Assert.Equal("1~2~1", Submit(2, "Bo", 900, 110, 190));
        // A lower score, but with the fewest moves so far, so it is still kept for the list of
        // moves.
        Assert.Equal("0~1~0", Submit(2, "Bo", 800, 90, 190));
        Assert.Equal("!", Submit(3, "Cy", 999, 1, 1, isSigned: false));
        // A "~" in a name would shift all fields after it in the answers, so it is refused like a
        // blank name.
        Assert.Equal("!", Submit(3, "C~y", 999, 1, 1));
        Assert.Equal("!", Submit(3, " ", 999, 1, 1));
        // Only the three accepted results are written; the refused ones leave no line.
        Assert.Equal(3, File.ReadAllLines(Path.Combine(folder, "results.jsonl")).Length);

        // It knows them after its next start, too.
        using var next = new GameServer(folder);
        Assert.Equal(server.Settings.ServerKey, next.Settings.ServerKey);
        // Three lists, parted by "~~": highest score, fewest moves and shortest time. Bo leads the
        // second with the 90 moves of the game that scored less.
        Assert.Equal("Ada~900~4~Bo~900~4~~Bo~90~4~Ada~100~4~~Bo~190~4~Ada~200~4",
            next.Scripts["getscore.php"](new Dictionary<string, string> { ["g"] = "0", ["d"] = "2460000", ["l"] = "1" }));
        // Without a game or day the three lists are empty and only the separators between them
        // remain.
        Assert.Equal("~~~~", next.Scripts["getscore.php"](new Dictionary<string, string>()));
    }

    /// <summary>While the answer is awaited, another type is dealt: place and count still belong to the game that was won.</summary>
    [Fact]
    public void ALateAnswerBelongsToItsGame()
    {
        Settings.Current = server.Settings;
        using var release = new ManualResetEventSlim();
        var answer = server.Scripts["addscore.php"];
        // The real script is wrapped so that its answer waits for release. This has to happen
        // before the win, which sends the request.
        server.Scripts["addscore.php"] = fields =>
        {
            release.Wait();
            return answer(fields);
        };
        using var session = new Session(new Engine.Store());
        session.Win(mode: PlayMode.DAILY_CHALLENGE);
        // Both are kept now, because the session's results and game are about to belong to another
        // deal.
        var (won, type) = (session.Ui.Results!, session.Game.SolitaireType);
        Assert.Equal(StatusForEnteringLeaderboardRequest.WAITING_FOR_REPLY, won.StatusForEnteringLeaderboardRequest);
        session.Start(GameStartupData.SetNewGame(SolitaireType.EASTHAVEN));
        release.Set();
        session.WaitFor(() => won.StatusForEnteringLeaderboardRequest == StatusForEnteringLeaderboardRequest.REPLY_RECEIVED);
        Assert.Equal(EndGameNotificationType.LEADERBOARD_ENTRY, won.Notifications[0].NotificationType);
        // The entry is counted for the type that was won and not for the one on the table when the
        // answer came.
        Assert.Equal((1, 0), (Entries(type), Entries(SolitaireType.EASTHAVEN)));

        static int Entries(SolitaireType type) => Singletons.Instance.StatisticsManager.GetGameStatistics(type)!.IntTotalDailyLeaderboardEnter;
    }
}

/*
 * Answers the game's requests to add a result and to get the boards. AddTo enters the scripts at
 * the server, which calls them with the fields of a request. AddScore checks a result, keeps it in
 * memory and in the file, and answers with its place on each board; GetScore writes out the best
 * lines. Both work on the one list of results under the same lock. The scripts under "test/" give
 * fixed answers and touch neither list nor file.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>
/// Takes the results of daily challenges and shows them on boards: for each player the best one, equal ones in the order in
/// which they came. Every result it takes becomes a line of results.jsonl.
/// </summary>
public sealed class LeaderboardScripts
{
    private const string Refused = "!", Separator = "~";

    /// <summary>Longer than the game waits.</summary>
    private static readonly TimeSpan TooLong = TimeSpan.FromSeconds(40);

    /// <summary>
    /// Their order is the order of the numbers and boards in the answers.
    /// </summary>
    private static readonly HighScoreType[] Boards = Enum.GetValues<HighScoreType>();

    /// <summary>
    /// Guards the list and the file together, so that their order stays the same and no board is
    /// read while a result is being added.
    /// </summary>
    private readonly Lock access = new();
    private readonly string file;
    private readonly string key;
    /// <summary>
    /// In the order in which they came, which decides between equal results.
    /// </summary>
    private readonly List<Result> results;

    public LeaderboardScripts(string folder, string key)
    {
        (file, this.key) = (Path.Combine(folder, "results.jsonl"), key);
        // Reads back what earlier runs have taken, so the boards outlive a restart. Empty lines
        // are passed over.
        results = File.Exists(file) ? [.. File.ReadLines(file).Where(line => line.Length > 0).Select(line => JsonSerializer.Deserialize<Result>(line)!)] : [];
    }

    private sealed record Result(int Game, int Day, int Challenge, int Player, string Name, int Rank, int Score, int Moves, int Time)
    {
        /// <summary>
        /// Put together from the three fields before it, so it needn't be in the file.
        /// </summary>
        [JsonIgnore]
        public (int, int, int) Board => (Game, Day, Challenge);

        /// <summary>
        /// The value as the board shows it; OrderOn is the one to compare by. There a score of 900
        /// becomes -900 and stands before 850, while fewer moves or less time are better as they
        /// are. The long keeps the negation of the lowest int from overflowing.
        /// </summary>
        public int On(HighScoreType board) => board switch { HighScoreType.SCORE => Score, HighScoreType.MOVES => Moves, _ => Time };

        /// <summary>The lower, the better.</summary>
        public long OrderOn(HighScoreType board) => board == HighScoreType.SCORE ? -(long)Score : On(board);
    }

    public void AddTo(GameServer server)
    {
        server.Scripts["addscore.php"] = AddScore;
        server.Scripts["getscore.php"] = GetScore;
        server.Scripts["test/addscore.php"] = _ => "1~2~3";
        server.Scripts["test/addscorenohiscore.php"] = _ => "0~0~0";
        server.Scripts["test/addscoreonehiscore.php"] = _ => "0~3~0";
        server.Scripts["test/addscoreupgrade.php"] = server.Scripts["test/getscoreupgrade.php"] = _ => "upgrade";
        server.Scripts["test/addscoretimeout.php"] = server.Scripts["test/getscoretimeout.php"] = _ => AnswerTooLate();
        server.Scripts["test/getscore.php"] = _ => "Moonlight~4985~50~Papaya~4848~44~~Papaya~88~44~Moonlight~91~50~~Moonlight~192~50~Papaya~209~44";
    }

    private static string AnswerTooLate()
    {
        Thread.Sleep(TooLong);
        return "";
    }

    /// <summary>
    /// Answers with one number for each board: the place, or 0 where the result isn't the player's
    /// new best or falls outside the lines shown.
    /// </summary>
    private string AddScore(IReadOnlyDictionary<string, string> fields)
    {
        if (Read(fields) is not { } result) return Refused;
        lock (access)
        {
            // Asked before the result is added, as it would otherwise be compared with itself and
            // never be better. The list is made at once for the same reason: a lazy query would
            // run only after the adding.
            var entered = Boards.Where(board => IsNewBest(result, board)).ToList();
            results.Add(result);
            File.AppendAllText(file, JsonSerializer.Serialize(result) + "\n");
            return string.Join(Separator, Boards.Select(board => entered.Contains(board) ? PlaceOf(result, board) : 0));
        }
    }

    /// <summary>
    /// Gives null, and so a refusal, if a number is missing or unreadable, the name is blank or the
    /// check value differs.
    /// </summary>
    private Result? Read(IReadOnlyDictionary<string, string> fields)
    {
        string[] names = ["g", "d", "l", "u", "r", "v0", "v1", "v2"];
        var numbers = new int[names.Length];
        for (var place = 0; place < names.Length; place++)
            if (!int.TryParse(fields.GetValueOrDefault(names[place]), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out numbers[place])) return null;
        // A name with the separator in it would shift all fields after it in the answer.
        if (fields.GetValueOrDefault("n") is not { } name || string.IsNullOrWhiteSpace(name) || name.Contains(Separator)) return null;
        var result = new Result(numbers[0], numbers[1], numbers[2], numbers[3], name, numbers[4], numbers[5], numbers[6], numbers[7]);
        return fields.GetValueOrDefault("h") == CheckValueOf(result) ? result : null;
    }

    /// <summary>
    /// The numbers stand side by side without separators, then the key. Day 2460000, player 12,
    /// score 900, 80 moves and time 95 give 2460000129008095 before the key. The game has to use
    /// the same order and the same key.
    /// </summary>
    private string CheckValueOf(Result result) => Convert.ToHexStringLower(MD5.HashData(
        Encoding.UTF8.GetBytes($"{result.Day}{result.Player}{result.Score}{result.Moves}{result.Time}{key}")));

    /// <summary>
    /// A player's first result on a board is new in any case, as there is nothing to compare. An
    /// equal one isn't: after 80 moves, 79 count and 80 don't.
    /// </summary>
    private bool IsNewBest(Result result, HighScoreType board) =>
        results.Where(other => other.Board == result.Board && other.Player == result.Player).All(other => result.OrderOn(board) < other.OrderOn(board));

    /// <summary>
    /// The order of steps matters. The sorting is stable, so equal results stay as they came; then
    /// the first line of each player is the best one; and only then is the list cut, so that it
    /// counts players and not results.
    /// </summary>
    private List<Result> LinesOf((int, int, int) challenge, HighScoreType board) =>
    [
        .. results.Where(result => result.Board == challenge).OrderBy(result => result.OrderOn(board))
            .DistinctBy(result => result.Player).Take(LeaderboardLine.MostLines),
    ];

    /// <summary>As the game numbers the lines.</summary>
    private int PlaceOf(Result result, HighScoreType board)
    {
        var lines = LinesOf(result.Board, board);
        var line = lines.IndexOf(result);
        // The lines are written and read back as the game would do it, so both number equal
        // results alike. A result beyond the last line shown has no place and gives 0.
        return line < 0 ? 0 : LeaderboardLine.Read(Write(lines, board), int.MaxValue)[line].Place;
    }

    private static string Write(IEnumerable<Result> lines, HighScoreType board) =>
        string.Join(Separator, lines.Select(line => $"{line.Name}~{line.On(board)}~{line.Rank}"));

    /// <summary>
    /// A missing or unreadable number becomes -1 and so normally finds no results. An empty board
    /// leaves an empty text between the double separators, so the others keep their positions.
    /// </summary>
    private string GetScore(IReadOnlyDictionary<string, string> fields)
    {
        int Number(string name) => int.TryParse(fields.GetValueOrDefault(name), CultureInfo.InvariantCulture, out var number) ? number : -1;
        lock (access)
            return string.Join(Separator + Separator, Boards.Select(board => Write(LinesOf((Number("g"), Number("d"), Number("l")), board), board)));
    }
}

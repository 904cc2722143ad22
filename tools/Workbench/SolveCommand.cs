/*
 * Runs the solver over numbered deals or over journey level files; the first argument decides
 * which. For deals, Run hands each index to a crew table, which deals, plays any random moves,
 * solves, and replays the solution. AnswersInOrder brings the results back into the order asked
 * for. The exit code reports wrong results only: a deal or level that stays unsolved still gives
 * 0.
 */
using System.Globalization;
using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Solves deals and plays what was found through the real controllers.</summary>
public sealed class SolveCommand : ICommand
{
    public string Name => "solve";
    public string Usage => "TYPE NUMBER|FIRST..LAST... [--seconds S] [--after K] [--lines]   K moves at random come first; a line a deal"
        + "\n           FILE.json... [--seconds S]   the goals of journey levels";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        var seconds = options.Get("seconds", Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS);
        // Words up to the first option are paths. Sum goes through all of them, so a failure in
        // one file doesn't keep the next from being tried.
        if (arguments is [var first, ..] && first.EndsWith(".json"))
            return arguments.TakeWhile(word => !word.StartsWith("--")).Sum(path => ReachGoals(path, seconds)) == 0 ? 0 : 1;
        if (arguments.Length < 2 || !Enum.TryParse<SolitaireType>(arguments[0], out var type) || !SolvedGame.CanSolve(type))
            throw new UsageException($"the types are {string.Join(' ', Enum.GetValues<SolitaireType>().Where(SolvedGame.CanSolve))}");
        // "5 10..12 --seconds 3" gives the deals 5, 10, 11 and 12.
        var deals = arguments.Skip(1).TakeWhile(word => !word.StartsWith("--")).SelectMany(ReadRange).ToList();
        var (solved, wrong) = (0, 0);
        var answers = new AnswersInOrder();
        Crew.Run(deals.Count, (table, index) =>
        {
            string answer;
            try
            {
                table.Deal(type, deals[index]);
                Player.PlayAtRandom(table, deals[index], options.Get("after", 0));
                answer = SolveAndPlay(table, seconds, options.Has("lines"));
                if (table.Game.GameState == SolitaireGameState.GAME_FINISHED) Interlocked.Increment(ref solved);
            }
            catch (Exception failure)
            {
                // Catching here gives a failed deal its answer too. Without one, AnswersInOrder
                // would hold back every later line.
                Interlocked.Increment(ref wrong);
                // A broken truth is told by its message alone; any other exception is printed
                // whole, with its stack trace.
                answer = $"WRONG {(failure is BrokenTruthException ? failure.Message : failure)}";
            }
            answers.Add(index, $"{deals[index]}: {answer}");
        });
        // Unsolved is what remains: of 10 deals with 7 solved and 1 wrong, 2.
        Console.WriteLine($"{type}: {solved} solved, {deals.Count - solved - wrong} unsolved, {wrong} wrong");
        return wrong == 0 ? 0 : 1;
    }

    private static string SolveAndPlay(Table table, float seconds, bool showsLine)
    {
        var result = SolvedGame.Solve(table.Game, seconds);
        var time = string.Create(CultureInfo.InvariantCulture, $"{result.TimeToSolve:0.00} s");
        // Only a result with neither flag set ends here. One with HasFailed goes on to Play, just
        // as a solved one does.
        if (result is { WasSolved: false, HasFailed: false }) return $"not solved, {time}";
        var moves = new SolvedGame(table, result).Play();
        // The game's own state has the last word, not the solver's claim.
        if (table.Game.GameState != SolitaireGameState.GAME_FINISHED) throw new BrokenTruthException("the game isn't won after the last move");
        return $"solved, {moves.Count} moves, {time}{(showsLine ? ": " + string.Join(' ', moves) : "")}";
    }

    /// <returns>How many lines the game refuses.</returns>
    private static int ReachGoals(string path, float seconds)
    {
        var levels = RecordJson.Read<JourneyLevelsList>(File.ReadAllText(path))!.JourneyLevels;
        var reached = 0;
        var failures = Crew.Run(levels.Count, (table, index) =>
        {
            // A goal that isn't reached only lowers the count; what makes the command fail is the
            // list that Crew.Run returns.
            if (SolvedGame.ReachesGoal(table, levels[index], new SolverBudget(seconds, 0, CancellationToken.None))) Interlocked.Increment(ref reached);
        });
        foreach (var failure in failures) Console.WriteLine($"WRONG {failure}");
        Console.WriteLine($"{Path.GetFileName(path)}: {reached} of {levels.Count} reached, {failures.Count} wrong");
        return failures.Count;
    }

    private static IEnumerable<int> ReadRange(string word)
    {
        // "3..5" gives 5 - 3 + 1 = 3 numbers from 3. A single "7" is both first and last end, so
        // it gives just itself.
        var ends = word.Split("..").Select(int.Parse).ToArray();
        return Enumerable.Range(ends[0], ends[^1] - ends[0] + 1);
    }

    /// <summary>Each is printed as soon as those before it are.</summary>
    private sealed class AnswersInOrder
    {
        /// <summary>
        /// Answers that came before their turn, by index; also the lock for both fields.
        /// </summary>
        private readonly Dictionary<int, string> waiting = [];
        /// <summary>
        /// The lowest index not yet printed.
        /// </summary>
        private int next;

        public void Add(int index, string answer)
        {
            lock (waiting)
            {
                waiting[index] = answer;
                // If 2 and 1 come first, they wait; 0 then releases all three. This needs every
                // index from 0 to be added once.
                while (waiting.Remove(next, out var line))
                {
                    Console.WriteLine(line);
                    next++;
                }
            }
        }
    }
}

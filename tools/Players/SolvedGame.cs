using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>Plays what a solver found, through the real controller, and tells the moves in the notation of <see cref="Proof"/>.</summary>
public sealed class SolvedGame(Table table, SolverResult result)
{
    private BaseGameController Game => table.Game;

    public static bool CanSolve(SolitaireType type) => Enum.IsDefined(type) && BaseSolver.For(new Table().Deal(type, 1)) is not null;

    public static SolverResult Solve(BaseGameController game, float seconds)
    {
        using var failSafe = new CancellationTokenSource(TimeSpan.FromSeconds(seconds * 1.01));
        try
        {
            return BaseSolver.For(game)!.Solve(new SolverBudget(seconds, 0, failSafe.Token));
        }
        catch (OperationCanceledException)
        {
            return new SolverResult([], seconds);
        }
    }

    /// <summary>Deals the level and plays the shortest way to its goal. Throws when the game refuses a move or sees no goal at the end.</summary>
    /// <returns>False when no way is found within the level's limit.</returns>
    public static bool ReachesGoal(Table table, JourneyLevel level, SolverBudget budget)
    {
        const int mostMoves = 300;
        var game = table.Deal(level);
        var start = SolverBoard.FromOriginalBoard(game).BoardHash();
        var objective = level.Objective;
        var solution = new Klondike1Solver(game).FindAppropriateSolutionForObjective(budget, objective,
            objective.RestrictingMoves ? objective.MaxMovesAllowed : mostMoves, minNumOfMovesAllowed: 0, movesFromFoundationsAllowed: true);

        // A way that is too long begins somewhere in the middle.
        if (solution.BestWinningMoves.Count == 0 || (solution.MiddleOfGameHashString ?? start) != start) return false;
        new SolvedGame(table, new SolverResult(solution.BestWinningMoves, 0)).Play();
        if (game.IsAutoCompletePossible()) table.Complete();
        if (game.JourneyLevelLossReason != JourneyLevelLossReason.NONE) return false;
        return game.GameState == SolitaireGameState.GAME_FINISHED
            ? true : throw new BrokenTruthException($"{level.JourneyGeneratorId}: the goal {objective.ObjectiveType} isn't reached");
    }

    /// <summary>
    /// Where the game allows it, the line is first taken back from its last move to the start. Throws when a move is
    /// refused or another board comes back.
    /// </summary>
    public List<string> Play()
    {
        if (result.HasFailed) throw new BrokenTruthException("the solver fails");

        // An undo counts against a level's limit.
        if (!Singletons.Instance.GameManager.JourneyActive) PlayAndTakeBack();
        var moves = new List<string>();
        while (CanGoOn) moves.Add(PlayNext());
        Truths.Hold(table);
        return moves;
    }

    private bool CanGoOn => result.CurrMoveIndex < result.SolvingMoves.Count && Game.GameState == SolitaireGameState.DURING_GAME;

    private void PlayAndTakeBack()
    {
        var boards = new Stack<string>();
        while (CanGoOn && boards.Count < result.SolvingMoves.Count - 1)
        {
            boards.Push(Truths.Board(Game));
            PlayNext();
        }
        while (boards.TryPop(out var board))
        {
            result.CurrMoveIndex--;
            Game.PerformSolverUndo(result);
            table.Ui.FinishAnimations();
            if (Truths.Board(Game) != board) throw new BrokenTruthException($"move {result.CurrMoveIndex + 1}, taken back, brings back another board");
        }
    }

    private string PlayNext()
    {
        var text = TextOf(result.SolvingMoves[result.CurrMoveIndex]);
        var before = Truths.Board(Game);
        Game.PerformSolverNextMove(result);
        table.Ui.FinishAnimations();
        result.CurrMoveIndex++;
        if (Truths.Board(Game) == before) throw new BrokenTruthException($"move {result.CurrMoveIndex}, {text}, is refused");
        return text;
    }

    private string TextOf(SolverUndoRecord move)
    {
        if (move.IsUndo) return "U";
        if (move.Origin == ContainerType.STOCK || move.Destination == ContainerType.STOCK) return "D";
        var origin = Game.GetCardContainerObject(move.Origin, move.OriginId)!;
        var cards = origin.CardsCount - origin.Cards.FindIndex(card => card.Id == move.Card.Id);
        return $"{Name(move.Origin, move.OriginId)}{Name(move.Destination, move.DestinationId)}{(cards > 1 ? $"x{cards}" : "")}";
    }

    private static string Name(ContainerType type, int id) => type == ContainerType.WASTE ? "W" : $"{type.ToString()[0]}{id}";
}

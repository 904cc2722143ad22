using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>Plays what a solver found, through the real controller, and tells the moves in the notation of <see cref="Proof"/>.</summary>
public sealed class SolvedGame(Table table, SolverResult result)
{
    private BaseGameController Game => table.Game;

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

    /// <summary>Goes back to the start before the last move. Throws when the game refuses a move or brings back another board.</summary>
    public List<string> Play()
    {
        if (result.HasFailed) throw new BrokenTruthException("the solver fails");
        var boards = new List<string>();
        while (result.CurrMoveIndex < result.SolvingMoves.Count - 1 && Game.GameState == SolitaireGameState.DURING_GAME)
        {
            boards.Add(Truths.Board(Game));
            PlayNext();
        }
        if (Game.GameState == SolitaireGameState.DURING_GAME) Rewind(boards);

        var moves = new List<string>();
        while (result.CurrMoveIndex < result.SolvingMoves.Count && Game.GameState == SolitaireGameState.DURING_GAME) moves.Add(PlayNext());
        Truths.Hold(table);
        return moves;
    }

    private void Rewind(List<string> boards)
    {
        while (result.CurrMoveIndex > 0)
        {
            result.CurrMoveIndex--;
            Game.PerformSolverUndo(result);
            table.Ui.FinishAnimations();
            if (Truths.Board(Game) != boards[result.CurrMoveIndex])
                throw new BrokenTruthException($"move {result.CurrMoveIndex + 1}, taken back, brings back another board");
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

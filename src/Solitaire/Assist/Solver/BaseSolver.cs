namespace Calyra.Solitaire;

/// <summary>
/// Looks for moves that win a game, by whole plans of moves, the most promising position first. It is made where the game
/// runs and searches on any thread: all it needs of the game is copied.
/// </summary>
public abstract class BaseSolver(BaseGameController game)
{
    /// <summary>Where the search begins.</summary>
    public SolverBoard SolverBoard { get; protected set; } = SolverBoard.FromOriginalBoard(game);

    public BaseGameRules Rules { get; } = game.Rules;
    public Rank HighestRank { get; } = game.HighestRank;
    protected SolverBudget Budget { get; set; } = new(0, 0, default);

    public static BaseSolver? For(BaseGameController game) => game.SolitaireType switch
    {
        SolitaireType.KLONDIKE_1_CARD or SolitaireType.DOUBLE_KLONDIKE_1_CARD => new Klondike1Solver(game),
        SolitaireType.KLONDIKE_3_CARDS => new Klondike3Solver(game),
        SolitaireType.SPIDER_SUIT1 or SolitaireType.SPIDER_SUIT2 or SolitaireType.SPIDER_SUIT4 => new SpiderSolver(game),
        SolitaireType.SCORPION => new ScorpionSolver(game),
        _ => null,
    };

    /// <summary>Throws only when it is stopped.</summary>
    public SolverResult Solve(SolverBudget budget)
    {
        Budget = budget;
        try
        {
            return new SolverResult(TryToSolve() ?? [], budget.Elapsed);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            CalyraCommon.LogInfo($"The solver fails: {failure}");
            return new SolverResult([], budget.Elapsed) { HasFailed = true };
        }
    }

    /// <summary>In several attempts, if need be.</summary>
    protected abstract List<SolverUndoRecord>? TryToSolve();

    protected abstract bool IsGameSolved(SolverBoard board);

    protected abstract void ExtendNode(SolverPriorityQueue<SolverAStarNode> priorityQueue, SolverAStarNode node);

    /// <returns>What the rules say against the move; none when it is legal.</returns>
    protected abstract string? CheckMoveCorrectness(SolverBoard board, SolverUndoRecord move);

    protected List<SolverUndoRecord>? AStarSolve(SolverAStarNode root, float limit)
    {
        var open = new SolverPriorityQueue<SolverAStarNode>();
        var known = new HashSet<ulong>();
        open.Enqueue(root);
        while (!open.IsEmpty)
        {
            var node = open.Dequeue();
            if (!known.Add(node.Key)) continue;
            PrepareBoard(node);
            if (IsGameSolved(node.Board!)) return GetAllMovesUntilNode(node);
            ExtendNode(open, node);
            if (Budget.IsPast(limit)) return null;
        }
        return null;
    }

    protected void PrepareBoard(SolverAStarNode node)
    {
        if (node.Board is not null) return;
        node.Board = node.Parent!.Board!.Clone();
        foreach (var move in node.Moves) ExecuteMove(node.Board, move);
    }

    /// <summary>With all that the rules make of it.</summary>
    public virtual void ExecuteMove(SolverBoard board, SolverUndoRecord move)
    {
        Budget.ThrowIfStopped();
        if (CheckMoveCorrectness(board, move) is { } wrong) throw new InvalidOperationException($"Wrong move! {wrong}: {move}\n{board.BoardHash()}");
        switch (move.Origin, move.Destination)
        {
            case (ContainerType.WASTE, ContainerType.STOCK): board.TurnWasteOver(); break;
            case (ContainerType.STOCK, ContainerType.WASTE): board.DealToWaste(Rules.StockCardsAmountToDeal); break;
            case (ContainerType.STOCK, _): board.DealToPiles(); break;
            default: board.ExecuteMove(move); break;
        }
    }

    /// <summary>Plays the moves and writes them down.</summary>
    public void Play(SolverBoard board, IEnumerable<SolverUndoRecord> moves, List<SolverUndoRecord> line)
    {
        foreach (var move in moves) Play(board, move, line);
    }

    public void Play(SolverBoard board, SolverUndoRecord move, List<SolverUndoRecord> line)
    {
        ExecuteMove(board, move);
        line.Add(move);
    }

    protected virtual List<SolverUndoRecord> GetAllMovesUntilNode(SolverAStarNode node)
    {
        List<SolverAStarNode> way = [];
        for (var step = node; step is not null; step = step.Parent) way.Add(step);
        way.Reverse();
        return [.. way.SelectMany(GetLine)];
    }

    /// <summary>What has to be played of the moves of one step.</summary>
    protected virtual IEnumerable<SolverUndoRecord> GetLine(SolverAStarNode node) => node.Moves;
}

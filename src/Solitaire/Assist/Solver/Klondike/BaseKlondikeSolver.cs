using static Calyra.Solitaire.ContainerType;

namespace Calyra.Solitaire;

/// <summary>How thoroughly one attempt looks, and until when.</summary>
/// <param name="AllOptions">Every way to free a card counts, not just the first.</param>
/// <param name="MovesObviousCards">Cards that nobody will miss leave stock and waste before the search.</param>
public sealed record KlondikePass(float Limit, bool AllOptions = false, bool FreeOnlyPilesWithHidden = true, bool MovesObviousCards = true);

/// <summary>
/// Klondike: each step of the search frees a pile or brings a card up, with all the moves that this takes. What the player
/// did before may have to be taken back.
/// </summary>
public abstract partial class BaseKlondikeSolver : BaseSolver
{
    private KlondikePass pass = new(0);

    protected BaseKlondikeSolver(BaseGameController game) : base(game)
    {
        Planner = new KlondikePlanner(this);
        RememberMoves(game);
    }

    protected KlondikePlanner Planner { get; }

    /// <summary>What the search is to reach in a journey level; none when the game is to be won.</summary>
    protected JourneyLevelObjective? Objective { get; set; }

    /// <summary>Those that can come to the top of the waste without any other move.</summary>
    public abstract List<SolverCard> GetMovableStockAndWasteCards(SolverBoard board);

    /// <param name="target">Tells whether this card goes up on the way.</param>
    /// <param name="shouldMoveObvious">Cards of the piles that nobody will miss go up as soon as a card from the waste allows it.</param>
    public abstract Plan GetMovesToGetCardToFrontOfWaste(SolverBoard originalBoard, int cardId, SolverCard? target, bool shouldMoveObvious);

    protected abstract IEnumerable<List<SolverUndoRecord>> GetAllPossibleMoves(SolverBoard board, bool allOptions, bool freeOnlyPilesWithHidden);

    /// <summary>From here, if need be from where the player went wrong, from the deal, and at last with every detour.</summary>
    protected List<SolverUndoRecord>? TryPasses(bool movesObviousCards)
    {
        const float half = Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS / 2, whole = Constants.SOLVER_TIME_TO_SOLVE_GAME_IN_SECONDS;
        var usual = new KlondikePass(whole, MovesObviousCards: movesObviousCards);
        var thorough = usual with { AllOptions = true, FreeOnlyPilesWithHidden = false };
        if (MovesMadeBeforeSolver.Count == 0) return AStarSolve(usual) ?? Retry(thorough);

        int[] hiddenCards = [.. SolverBoard.Piles.ToArray().Select(pile => pile.HiddenCards)];
        if (AStarSolve(usual with { Limit = half }) is { } line) return line;
        UndoMovesInSolverBoard(hiddenCards, undoAllMoves: false);
        if (NeededUndos.Count > 0 && AStarSolve(usual) is { } lineFromEarlier) return lineFromEarlier;
        if (Budget.IsPast(whole)) return null;
        UndoMovesInSolverBoard(hiddenCards, undoAllMoves: true);
        return AStarSolve(usual) ?? Retry(thorough);

        List<SolverUndoRecord>? Retry(KlondikePass pass) => Budget.IsPast(pass.Limit) ? null : AStarSolve(pass);
    }

    protected List<SolverUndoRecord>? AStarSolve(KlondikePass pass)
    {
        this.pass = pass;
        var board = SolverBoard.Clone();
        List<SolverUndoRecord> moves = [];
        do
        {
            LiftObviousCards(board, moves);
            if (pass.MovesObviousCards) LiftObviousCardsFromStock(board, moves);
        }
        while (FindObviousToFoundationCard(board) is not null);
        return AStarSolve(new SolverAStarNode(null, [.. moves], board.Key, 0, GetHCost(false, SolverBoard, SolverBoard, [])) { Board = board }, pass.Limit);
    }

    protected void LiftObviousCards(SolverBoard board, List<SolverUndoRecord> moves)
    {
        while (FindObviousToFoundationCard(board) is { } card)
            Play(board, new SolverUndoRecord(card, board.GetCardsFoundation(card.Card)!), moves);
    }

    private void LiftObviousCardsFromStock(SolverBoard board, List<SolverUndoRecord> moves)
    {
        foreach (var card in GetMovableStockAndWasteCards(board))
        {
            if (!board.IsCardNextInFoundation(card) || !board.CanDefinitelyMoveToFoundation(card)
                || GetMovesToGetCardToFrontOfWaste(board, card.Id, card, shouldMoveObvious: true).Moves is not { } draws) continue;
            Play(board, draws, moves);

            // The twin from the other pack may have gone up on the way.
            if (board.IsCardNextInFoundation(card)) PlayFromWaste(board, board.GetCardsFoundation(card)!, moves);
        }
    }

    protected void PlayFromWaste(SolverBoard board, SolverContainer destination, List<SolverUndoRecord> moves) =>
        Play(board, new SolverUndoRecord(new PlacedCard(board.Waste!, board.Waste!.Cards.Length - 1), destination), moves);

    protected override void ExtendNode(SolverPriorityQueue<SolverAStarNode> priorityQueue, SolverAStarNode node)
    {
        var board = node.Board!;
        var isStuck = node.Moves.Length > 0 && GetStuckCardsAsAResultOfAMove(board, node.Moves[0]) is { Stuck.Count: > 0, CanFree: false };
        foreach (var option in GetAllPossibleMoves(board, pass.AllOptions, pass.FreeOnlyPilesWithHidden))
        {
            var after = board.Clone();
            foreach (var move in option) ExecuteMove(after, move);
            priorityQueue.Enqueue(new SolverAStarNode(node, [.. option], after.Key, node.GCost + 1, GetHCost(isStuck, after, board, option)));
        }
    }

    protected override bool IsGameSolved(SolverBoard board) =>
        board.CardsInFoundations() == Rules.DeckRules.NumberOfCardsInDeck - 4 * (Rank.KING - HighestRank);

    protected override List<SolverUndoRecord> GetAllMovesUntilNode(SolverAStarNode node) => [.. NeededUndos, .. base.GetAllMovesUntilNode(node)];

    /// <returns>What the rules of both games say; dealing and turning over are always right.</returns>
    protected override string? CheckMoveCorrectness(SolverBoard board, SolverUndoRecord move)
    {
        if (move.Origin == STOCK) return move.Destination == WASTE && !board.Stock!.IsEmpty ? null : "Moving cards from stock not to waste";
        if (move.Destination == STOCK) return move.Origin == WASTE && board.Stock!.IsEmpty ? null : "Moving cards to stock not from waste";
        var origin = board[move.Origin, move.OriginId];
        var index = origin.IndexOf(move.Card.Id);
        if (index < 0) return "Moving 0 cards";
        var card = new PlacedCard(origin, index);
        var destination = board[move.Destination, move.DestinationId];
        if (!card.IsTop && (move.Origin != PILE || move.Destination != PILE)) return "Moving not the top card";
        if (!card.Card.IsFacingFront) return "Moving facing back card";
        for (var i = 1; i < card.Run.Length; i++)
            if (!card.Run[i].ContinuesColorsOf(card.Run[i - 1])) return "Moving incorrect sequence";
        if (move.Destination == PILE) return Planner.IsPileSuitableForCard(card.Card, destination) ? null : "Moving wrong card to pile";
        if (move.Origin == FOUNDATION) return "Moving cards from foundation to foundation";
        return destination.IsEmpty ? card.Card.Rank == Rank.ACE ? null : "Moving not ace to empty foundation"
            : card.Card.Suit == destination.Top.Suit && card.Card.Rank == destination.Top.Rank + 1 ? null : "Moving wrong card to foundation";
    }
}

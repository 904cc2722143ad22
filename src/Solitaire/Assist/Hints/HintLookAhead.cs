namespace Calyra.Solitaire;

/// <summary>Plays on from the hints of a Spider game until one of them pays off.</summary>
public static class HintLookAhead
{
    private const int Depth = 3;

    /// <returns>
    /// The hint after which the fewest further moves end on their own suit, uncover a card or empty a pile; none when that
    /// takes too many.
    /// </returns>
    public static HintData? GetHintWithSuitOrderingMoveDownTheLine(BaseGameController game, IReadOnlyList<HintData> hints)
    {
        var start = SolverBoard.FromOriginalBoard(game);
        var seen = new HashSet<ulong>();
        var level = new List<(HintData Hint, SolverBoard Board)>();
        foreach (var hint in hints) Follow(hint, start, MoveOf(hint), level);

        for (var depth = 1; depth <= Depth; depth++)
        {
            var next = new List<(HintData, SolverBoard)>();
            foreach (var (hint, board) in level)
                foreach (var move in AllPossibleMoves(board))
                {
                    // The twin of a card may have been suggested for the same place before.
                    if (PaysOff(board, move)) return hints.First(first => AreAlike(first, hint));
                    if (depth < Depth) Follow(hint, board, move, next);
                }
            level = next;
        }
        return null;

        void Follow(HintData hint, SolverBoard board, SolverUndoRecord move, List<(HintData, SolverBoard)> boards)
        {
            var after = board.Clone();
            after.ExecuteMove(move);
            if (seen.Add(after.Key)) boards.Add((hint, after));
        }
    }

    private static SolverUndoRecord MoveOf(HintData hint) => new(hint.Origin.ContainerType, hint.Origin.Id,
        new SolverCard(hint.Card.Id, hint.Card.Suit, hint.Card.Rank, isFacingFront: true), hint.DropZone!.ContainerType, hint.DropZone.Id);

    private static bool AreAlike(HintData first, HintData second) =>
        first.Card.Rank == second.Card.Rank && first.Card.Suit == second.Card.Suit && first.DropZone == second.DropZone;

    /// <summary>Every run onto every card of the next higher rank. Empty piles stay empty.</summary>
    private static IEnumerable<SolverUndoRecord> AllPossibleMoves(SolverBoard board)
    {
        for (var from = 0; from < board.Piles.Length; from++)
        {
            if (board.Piles[from].IsEmpty) continue;
            var card = board.Piles[from].Cards[board.Piles[from].StartOfTopRun()];
            for (var to = 0; to < board.Piles.Length; to++)
                if (to != from && !board.Piles[to].IsEmpty && board.Piles[to].Cards[^1].Rank == card.Rank + 1)
                    yield return new SolverUndoRecord(ContainerType.PILE, from, card, ContainerType.PILE, to);
        }
    }

    private static bool PaysOff(SolverBoard board, SolverUndoRecord move)
    {
        var origin = board.Piles[move.OriginId];
        var start = origin.StartOfTopRun();
        return board.Piles[move.DestinationId].Cards[^1].Suit == move.Card.Suit || start == 0 || !origin.Cards[start - 1].IsFacingFront;
    }
}

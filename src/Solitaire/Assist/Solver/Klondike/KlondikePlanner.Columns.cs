/*
 * Plans how to lay cards in falling rank and changing colour until a given card can be put at the
 * end. GetMovesToBuildSequenceForCard collects the piles where such a column can begin and turns
 * to EmptyPiles only if there are none. GetColumns then goes down rank by rank, taking each card
 * from GetWaysToPlaceCard and calling itself for the rest. Every alternative is played on its own
 * clone, so that none disturbs another, while the request carries along which cards have been
 * asked about.
 */
namespace Calyra.Solitaire;

// A column that ends one rank above a card, so that the card can go there.
public sealed partial class KlondikePlanner
{
    /// <param name="Rank">Of the first card that has to be put there.</param>
    /// <param name="Prefix">Empties the pile.</param>
    private readonly record struct ColumnPlace(int Pile, Rank Rank, List<SolverUndoRecord> Prefix);

    /// <summary>
    /// An even distance means the same colour: above a red 7, the 8 has to be black and the 9 red.
    /// </summary>
    private static bool IsNeededRed(Rank rank, SolverCard card) => card.IsRed == ((rank - card.Rank) % 2 == 0);

    /// <summary>The move of the card itself isn't among the moves.</summary>
    private Plans GetMovesToBuildSequenceForCard(SolverBoard board, SolverCard card, PlanRequest request)
    {
        // A card asked about before in the same request gets no plans, which stops cards that wait
        // for each other from going round in circles.
        if (!request.Asked.Add((card.Id, card.Id))) return Plans.None;
        var place = board.Find(card.Id).Place;
        List<ColumnPlace> columns = [];
        // For a 6, a fitting 9 on top gives a column that starts with the 8, and an empty pile one
        // that starts with the highest rank. Under a fitting 7 nothing is missing, and GetColumns
        // returns an empty way at once.
        foreach (var pile in board.Piles)
        {
            if (pile == place) continue;
            if (pile.IsEmpty) columns.Add(new ColumnPlace(pile.Id, HighestRank, []));
            else if (card.BelongsUnder(pile.Top)) columns.Add(new ColumnPlace(pile.Id, pile.Top.Rank - 1, []));
        }
        // EmptyPiles adds what it finds to the same list. It returns plans only when emptying a
        // pile frees the target itself, and then no column is needed.
        if (columns.Count == 0 && EmptyPiles(board, card, request, columns) is { } freeing) return freeing;

        List<List<SolverUndoRecord>> options = [];
        // The lowest starting rank needs the fewest cards, so it comes first, and without
        // AllOptions the first column place that works ends the search.
        foreach (var column in columns.OrderBy(column => column.Rank))
        {
            var after = board.Clone();
            List<SolverUndoRecord> moves = [];
            solver.Play(after, column.Prefix, moves);
            options.AddRange(GetColumns(after, column.Rank, column.Pile, card, request).Select(way => (List<SolverUndoRecord>)[.. moves, .. way]));
            if (!request.AllOptions && options.Count > 0) break;
        }
        return new Plans(options, false);
    }

    /// <returns>What frees the target on the way, if anything does.</returns>
    private Plans? EmptyPiles(SolverBoard board, SolverCard card, PlanRequest request, List<ColumnPlace> columns)
    {
        for (var i = 0; i < board.Piles.Length; i++)
        {
            var pile = board.Piles[i];
            // A bottom card of the highest rank would itself need an empty pile, and emptying the
            // card's own pile would mean moving that card first.
            if (pile.IsEmpty || pile.IndexOf(card.Id) >= 0 || pile.Bottom.Rank == HighestRank) continue;
            // Only the first option is used below, so the thorough search asks for no more, and it
            // starts each pile with a fresh memory so that one attempt doesn't block the next.
            var emptying = GetMovesToMoveCard(board, pile.Bottom.Id, card.Id, request.AllOptions ? request with { AllOptions = false, Asked = [] } : request);
            if (emptying.Options.Count == 0) continue;
            if (emptying.IsTargetFree) return emptying;
            var after = board.Clone();
            List<SolverUndoRecord> moves = [];
            solver.Play(after, emptying.Options[0], moves);
            // The pile may have been filled again on the way, or another one emptied, so the board
            // is searched instead of relying on index i.
            if (SolverBoard.FirstEmpty(after.Piles) is not { } empty) continue;
            columns.Add(new ColumnPlace(empty.Id, HighestRank, moves));
            if (!request.AllOptions) break;
        }
        return null;
    }

    /// <summary>All columns from this rank down to the card, or the one that takes the first card for each rank.</summary>
    private IEnumerable<List<SolverUndoRecord>> GetColumns(SolverBoard board, Rank rank, int pile, SolverCard card, PlanRequest request)
    {
        // All ranks above the card are in place, so one way with no further moves ends the
        // recursion.
        if (rank == card.Rank)
        {
            yield return [];
            yield break;
        }
        foreach (var (moves, nextPile) in GetWaysToPlaceCard(board, rank, pile, card, request))
        {
            var after = board.Clone();
            foreach (var move in moves) solver.ExecuteMove(after, move);
            foreach (var rest in GetColumns(after, rank - 1, nextPile, card, request)) yield return [.. moves, .. rest];
            // The ways are worked out lazily, so leaving here also saves the draws and foundation
            // moves that would come later.
            if (!request.AllOptions) yield break;
        }
    }

    /// <summary>From the piles, from stock and waste, from the foundations. Cards that come down may begin the column elsewhere.</summary>
    private IEnumerable<(List<SolverUndoRecord> Moves, int Pile)> GetWaysToPlaceCard(SolverBoard board, Rank rank, int pile, SolverCard blocked, PlanRequest request)
    {
        var isRed = IsNeededRed(rank, blocked);
        // Only the top card of another pile is taken. The highest rank is left out, as moving it
        // between piles would just trade one column start for another.
        for (var i = 0; i < board.Piles.Length && rank != HighestRank; i++)
            if (board.Piles[i] is { IsEmpty: false } other && Fits(other.Top) && IsPileSuitableForCard(other.Top, board.Piles[pile]))
                yield return ([new SolverUndoRecord(new PlacedCard(other, other.Cards.Length - 1), board.Piles[pile])], pile);

        foreach (var card in BaseKlondikeSolver.GetStockAndWasteCards(board).Where(Fits))
        {
            if (solver.GetMovesToGetCardToFrontOfWaste(board, card.Id, request.Target, shouldMoveObvious: false).Moves is not { } draws) continue;
            var after = board.Clone();
            List<SolverUndoRecord> moves = [];
            solver.Play(after, draws, moves);
            // Checked after the draws, on the board where the card will really be put down.
            if (!IsPileSuitableForCard(card, after.Piles[pile])) continue;
            moves.Add(new SolverUndoRecord(after.Find(card.Id), after.Piles[pile]));
            yield return (moves, pile);
        }

        // The last lowering move tells where the card ended up, and the column goes on in that
        // pile, which needn't be the one it began in.
        for (var i = 0; i < board.Foundations.Length; i++)
            for (var place = 0; place < board.Foundations[i].Cards.Length; place++)
                if (Fits(board.Foundations[i].Cards[place])
                    && GetLowerCardFromFoundationMoves(board, board.Foundations[i].Cards[place].Id, blocked.Id, request) is { } lowering)
                    yield return (lowering, lowering[^1].DestinationId);

        bool Fits(SolverCard card) => card.Rank == rank && card.IsRed == isRed;
    }
}

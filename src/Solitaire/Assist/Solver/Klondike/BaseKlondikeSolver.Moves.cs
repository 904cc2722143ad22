namespace Calyra.Solitaire;

// Moves between foundations, stock and waste; the planner frees the piles.
public abstract partial class BaseKlondikeSolver
{
    /// <summary>As the cards come to the top of the waste one by one.</summary>
    public static List<SolverCard> GetStockAndWasteCards(SolverBoard board)
    {
        var stock = board.Stock!.Cards;
        var waste = board.Waste!.Cards;
        List<SolverCard> cards = new(stock.Length + waste.Length);
        if (waste.Length > 0) cards.Add(waste[^1]);
        for (var i = stock.Length; i-- > 0;) cards.Add(stock[i]);
        for (var i = 0; i < waste.Length - 1; i++) cards.Add(waste[i]);
        return cards;
    }

    /// <summary>The first top card of a pile that can go up and that nobody will miss.</summary>
    public PlacedCard? FindObviousToFoundationCard(SolverBoard board, SolverCard? except = null)
    {
        foreach (var pile in board.Piles)
            if (!pile.IsEmpty && pile.Top.Id != except?.Id && board.IsCardNextInFoundation(pile.Top) && board.CanDefinitelyMoveToFoundation(pile.Top))
                return new PlacedCard(pile, pile.Cards.Length - 1);
        return null;
    }

    /// <summary>First from stock and waste, then from the piles.</summary>
    protected IEnumerable<List<SolverUndoRecord>> GetPossibleMovesToFoundations(SolverBoard board)
    {
        foreach (var card in GetStockAndWasteCards(board))
            if (board.IsCardNextInFoundation(card)
                && BringForward(board, card, null, after => after.IsCardNextInFoundation(card) ? after.GetCardsFoundation(card) : null) is { } moves)
                yield return moves;
        for (var i = 0; i < board.Piles.Length; i++)
            if (board.Piles[i] is { IsEmpty: false } pile && board.IsCardNextInFoundation(pile.Top))
                yield return [new SolverUndoRecord(new PlacedCard(pile, pile.Cards.Length - 1), board.GetCardsFoundation(pile.Top)!)];
    }

    /// <summary>Draws until the card lies on the waste, then moves it where it can go by then, if anywhere.</summary>
    protected List<SolverUndoRecord>? BringForward(SolverBoard board, SolverCard card, SolverCard? target, Func<SolverBoard, SolverContainer?> choose)
    {
        if (GetMovesToGetCardToFrontOfWaste(board, card.Id, target, shouldMoveObvious: false).Moves is not { } draws) return null;
        var after = board.Clone();
        List<SolverUndoRecord> moves = [];
        Play(after, draws, moves);
        if (choose(after) is { } destination) PlayFromWaste(after, destination, moves);
        return moves;
    }

    /// <summary>The next tap on the stock; none when there are no cards.</summary>
    protected static SolverUndoRecord? GetDrawFromStockMove(SolverBoard board)
    {
        var (stock, waste) = (board.Stock!, board.Waste!);
        if (!stock.IsEmpty) return new SolverUndoRecord(new PlacedCard(stock, stock.Cards.Length - 1), waste);
        return waste.IsEmpty ? null : new SolverUndoRecord(new PlacedCard(waste, waste.Cards.Length - 1), stock);
    }

    /// <summary>A card that comes by and that nobody will miss goes up.</summary>
    /// <returns>True when the target did.</returns>
    protected bool LiftObviousWasteCard(SolverBoard board, SolverCard? target, bool shouldMoveObvious, List<SolverUndoRecord> moves)
    {
        var card = board.Waste!.Top;
        if (!board.IsCardNextInFoundation(card) || !board.CanDefinitelyMoveToFoundation(card)) return false;
        PlayFromWaste(board, board.GetCardsFoundation(card)!, moves);
        if (!shouldMoveObvious) return false;
        var before = moves.Count;
        LiftObviousCards(board, moves);
        return target is { } wanted && moves.Skip(before).Any(move => move.Card.Id == wanted.Id);
    }
}

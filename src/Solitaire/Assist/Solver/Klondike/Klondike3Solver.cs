/*
 * Gives the Klondike search its moves and its way through the stock when cards are drawn in
 * threes. GetMovableStockAndWasteCards works out which cards come up as things stand, and
 * IsReachable asks it about a single card. When a card isn't among them,
 * GetMovesToGetCardToFrontOfWaste first lets others leave through RemoveCardBefore or
 * RemoveLaterCards, and both of these use PlayFirst, which calls back for cards that are reachable
 * already. All of this is tried on clones.
 */
namespace Calyra.Solitaire;

/// <summary>Klondike with three cards a draw: most cards of stock and waste come up only when others have left before.</summary>
public sealed class Klondike3Solver(BaseGameController game) : BaseKlondikeSolver(game)
{
    /// <summary>
    /// Ends the search for a card that the draws keep missing, which would otherwise turn the stock
    /// for ever.
    /// </summary>
    private const int MostDraws = 50;

    /// <summary>
    /// The first attempt lifts obvious cards from the stock and has a time limit of its own. The
    /// later ones leave them there, because each card that leaves changes which ones the next draws
    /// bring up.
    /// </summary>
    protected override List<SolverUndoRecord>? TryToSolve() =>
        AStarSolve(new KlondikePass(Constants.SOLVER_TIME_TO_SOLVE_GAME_WITH_OBVIOUS_CARDS_TO_STOCK_IN_SECONDS)) ?? TryPasses(movesObviousCards: false);

    /// <summary>
    /// Cards from the stock are put on piles for their own sake only in the thorough pass, which
    /// keeps the usual one narrow.
    /// </summary>
    protected override IEnumerable<List<SolverUndoRecord>> GetAllPossibleMoves(SolverBoard board, bool allOptions, bool freeOnlyPilesWithHidden) =>
    [
        .. GetPossibleMovesToFoundations(board),
        .. Planner.GetMovesToFreePiles(board, allOptions, freeOnlyPilesWithHidden),
        .. allOptions ? GetPossibleMovesFromStock(board) : [],
    ];

    private IEnumerable<List<SolverUndoRecord>> GetPossibleMovesFromStock(SolverBoard board) =>
        from card in GetMovableStockAndWasteCards(board)
        where FindPile(board, card) is not null
        select BringForward(board, card, card, after => FindPile(after, card)) ?? [];

    private SolverContainer? FindPile(SolverBoard board, SolverCard card) => Planner.GetSuitablePileForCard(board, board.Find(card.Id));

    /// <summary>In this run through the stock, then in the next one, then the card that lies there: some come twice.</summary>
    public override List<SolverCard> GetMovableStockAndWasteCards(SolverBoard board)
    {
        var stock = board.Stock!.Cards;
        var waste = board.Waste!.Cards;
        List<SolverCard> cards = [];
        AddThoseThatCome(stock);
        // Once the stock has run out and the waste is turned over, the cards of the present stock
        // lie at the bottom again and the oldest waste card is drawn first. Hence the waste is
        // reversed behind the stock.
        SolverCard[] nextStock = [.. stock, .. waste];
        Array.Reverse(nextStock, stock.Length, waste.Length);
        AddThoseThatCome(nextStock);
        if (waste.Length > 0) cards.Add(waste[^1]);
        return cards;

        void AddThoseThatCome(ReadOnlySpan<SolverCard> stock)
        {
            // Draws are taken from the end. With 8 cards and 3 a draw, the indices 5 and 2 come
            // up, and then 0, because the last draw takes just the two that are left.
            for (var i = 0; i < stock.Length; i++)
                if (i == 0 || (stock.Length - i) % Rules.StockCardsAmountToDeal == 0) cards.Add(stock[i]);
        }
    }

    private bool IsReachable(SolverBoard board, int cardId) => GetMovableStockAndWasteCards(board).Exists(card => card.Id == cardId);

    /// <summary>
    /// Gives default, whose Moves are null, when the card isn't in stock or waste or can't be
    /// brought up; callers test for that.
    /// </summary>
    public override Plan GetMovesToGetCardToFrontOfWaste(SolverBoard originalBoard, int cardId, SolverCard? target, bool shouldMoveObvious)
    {
        if (originalBoard.Stock!.IndexOf(cardId) < 0 && originalBoard.Waste!.IndexOf(cardId) < 0) return default;
        var board = originalBoard.Clone();
        List<SolverUndoRecord> moves = [];
        var isTargetFree = false;
        if (!IsReachable(board, cardId))
        {
            if (GetMovesToMakeCardReachableInStockAndWaste(board, cardId) is not { } preparation) return default;
            Play(board, preparation, moves);
        }
        for (var draws = 0; board.Waste!.IsEmpty || board.Waste.Top.Id != cardId; draws++)
        {
            // Checked before each draw, since a card lifted on the way shifts the rhythm and may
            // put the sought one out of reach.
            if (draws == MostDraws || !IsReachable(board, cardId)) return default;
            Play(board, GetDrawFromStockMove(board)!.Value, moves);
            if (!board.Waste.IsEmpty && board.Waste.Top.Id != cardId) isTargetFree |= LiftObviousWasteCard(board, target, shouldMoveObvious, moves);
        }
        return new Plan(moves, isTargetFree);
    }

    /// <summary>Other cards of stock and waste leave, so that the draws fall differently.</summary>
    private List<SolverUndoRecord>? GetMovesToMakeCardReachableInStockAndWaste(SolverBoard board, int cardId) =>
        RemoveCardBefore(board.Clone(), cardId) ?? RemoveLaterCards(board.Clone(), cardId);

    /// <summary>
    /// Taking away the direct neighbour shifts the draws by one. A sure foundation is tried first,
    /// then a pile, then any foundation, and the neighbour is chosen once so that it's the same
    /// card each time.
    /// </summary>
    private List<SolverUndoRecord>? RemoveCardBefore(SolverBoard board, int cardId)
    {
        var order = GetStockAndWasteCards(board);
        var place = order.FindIndex(card => card.Id == cardId);
        if (place == 0) return null;
        List<SolverUndoRecord> moves = [];
        foreach (var choose in (Func<SolverBoard, SolverCard, SolverContainer?>[])[FindObviousFoundation, FindPile, FindFoundation])
        {
            PlayFirst(board, [order[place - 1]], choose, moves);
            if (IsReachable(board, cardId)) return moves;
        }
        return null;
    }

    private List<SolverUndoRecord>? RemoveLaterCards(SolverBoard board, int cardId)
    {
        List<SolverUndoRecord> moves = [];
        var order = GetStockAndWasteCards(board);
        // The same remainder as in AddThoseThatCome. If the card is at index 3 of 10, 7 cards
        // count from it to the end, and 7 % 3 = 1 of the later ones has to leave.
        var surplus = (order.Count - order.FindIndex(card => card.Id == cardId)) % Rules.StockCardsAmountToDeal;
        for (var sweep = 0; sweep < surplus;)
        {
            order = GetStockAndWasteCards(board);
            var later = order[(order.FindIndex(card => card.Id == cardId) + 1)..];
            var cards = GetMovableStockAndWasteCards(board).FindAll(later.Contains);
            // As long as a card finds a sure foundation or a pile, the sweep isn't counted and the
            // order is read afresh. Only when neither works does a less certain foundation get its
            // turn.
            if (PlayFirst(board, cards, FindObviousFoundation, moves) || PlayFirst(board, cards, FindPile, moves)) continue;
            PlayFirst(board, cards, FindFoundation, moves);
            sweep++;
        }
        // The sweeps don't count how many cards left, so only this check tells whether it worked.
        return IsReachable(board, cardId) ? moves : null;
    }

    private static SolverContainer? FindFoundation(SolverBoard board, SolverCard card) =>
        board.IsCardNextInFoundation(card) ? board.GetCardsFoundation(card) : null;

    private static SolverContainer? FindObviousFoundation(SolverBoard board, SolverCard card) =>
        board.CanDefinitelyMoveToFoundation(card) ? FindFoundation(board, card) : null;

    /// <summary>Of the cards that can be drawn, the first with a place to go goes there.</summary>
    private bool PlayFirst(SolverBoard board, List<SolverCard> cards, Func<SolverBoard, SolverCard, SolverContainer?> choose, List<SolverUndoRecord> moves)
    {
        foreach (var card in cards)
        {
            // Without the IsReachable check, an unreachable card would start another round of
            // preparation from inside this one.
            if (choose(board, card) is null || !IsReachable(board, card.Id)
                || GetMovesToGetCardToFrontOfWaste(board, card.Id, null, shouldMoveObvious: false).Moves is not { } draws) continue;
            Play(board, draws, moves);
            // Asked again because the draws have changed the board and the destination has to
            // belong to the present one.
            if (choose(board, card) is { } destination) PlayFromWaste(board, destination, moves);
            return true;
        }
        return false;
    }
}

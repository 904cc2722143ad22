using static Calyra.Solitaire.ContainerType;

namespace Calyra.Solitaire;

// The player may have buried a card for good. Then the solution begins with taking moves back.
public abstract partial class BaseKlondikeSolver
{
    /// <param name="OpensAction">Taken back as one with all steps after it.</param>
    protected sealed record EarlierStep(SolverUndoRecord Move, SolverBoard Before, SolverBoard After, bool OpensAction);

    /// <summary>Latest first.</summary>
    protected List<EarlierStep> MovesMadeBeforeSolver { get; } = [];

    /// <summary>One for each action of the player, latest first.</summary>
    protected List<SolverUndoRecord> NeededUndos { get; } = [];

    private void RememberMoves(BaseGameController game)
    {
        var board = SolverBoard;
        foreach (var step in game.UndoManager.UndoRecords)
        {
            if (step.DestinationContainer is not { } destination) continue;
            var before = board.Before(step);
            var move = new SolverUndoRecord(before.Find(step.Card.Id), board[destination.ContainerType, destination.Id]) { IsUndo = true };
            MovesMadeBeforeSolver.Add(new EarlierStep(move, before, board, step.IsEndOfSequence()));
            board = before;
        }
    }

    protected void UndoMovesInSolverBoard(IReadOnlyList<int> hiddenCards, bool undoAllMoves)
    {
        if (MovesMadeBeforeSolver.Count == 0) return;
        var count = undoAllMoves ? MovesMadeBeforeSolver.Count : CountNeededUndos(hiddenCards);
        SolverBoard = MovesMadeBeforeSolver[count - 1].Before;
        NeededUndos.AddRange(MovesMadeBeforeSolver.Take(count).Where(step => step.OpensAction).Select(step => step.Move));
        MovesMadeBeforeSolver.RemoveRange(0, count);
    }

    /// <summary>Back to the oldest step that buried a card which is still to be freed; all when none did.</summary>
    private int CountNeededUndos(IReadOnlyList<int> hiddenCards)
    {
        HashSet<int> targets = [];
        foreach (var pile in SolverBoard.Piles)
            if (hiddenCards[pile.Id] > 0) targets.Add(pile.Cards[hiddenCards[pile.Id]].Id);
        var culprit = MovesMadeBeforeSolver.FindLastIndex(step =>
            GetStuckCardsAsAResultOfAMove(step.After, step.Move).Stuck.Exists(card => targets.Contains(card)));
        return culprit < 0 ? MovesMadeBeforeSolver.Count : culprit + 1;
    }

    /// <summary>Cards next to hidden ones that can no longer leave, and whether there is a way for another one of them.</summary>
    protected (List<int> Stuck, bool CanFree) GetStuckCardsAsAResultOfAMove(SolverBoard board, SolverUndoRecord move)
    {
        List<int> stuck = [];
        var canFree = false;
        if (move.Origin != PILE && move.Destination != PILE) return (stuck, canFree);
        foreach (var card in GetCardsAffectedByMove(board, move.Card))
        {
            if (!card.IsIn(PILE) || card.Index == 0 || card.Index > card.Place.HiddenCards || card.Place.HiddenCards == 0
                || new MovabilityEstimate(this, board).CanCardBeMoved(card)) continue;
            if (Planner.GetMovesToMoveCard(board, card.Id, -1, new PlanRequest(card.Card, AllOptions: false)).Options.Count > 0) canFree = true;
            else stuck.Add(card.Id);
        }
        return (stuck, canFree);
    }

    /// <summary>Those that it could lie on, that could lie on it, or that could take its place.</summary>
    private IEnumerable<PlacedCard> GetCardsAffectedByMove(SolverBoard board, SolverCard card)
    {
        if (card.Rank == Rank.ACE) yield break;
        if (card.Rank < HighestRank)
            foreach (var higher in KlondikePlanner.GetColumnCardsOfRank(board, card, card.Rank + 1)) yield return higher;
        for (var rank = card.Rank - 1; rank >= Rank.TWO; rank--)
            foreach (var lower in KlondikePlanner.GetColumnCardsOfRank(board, card, rank)) yield return lower;
        foreach (var brother in Planner.GetBrotherCards(board, card)) yield return brother;
    }
}

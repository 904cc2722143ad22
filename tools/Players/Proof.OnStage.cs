using Calyra.Solitaire;

namespace Calyra.Players;

// Won games on the board of the whole program.
public sealed partial record Proof
{
    /// <summary>With the mouse. The game is completed as soon as it can be.</summary>
    public static void PlayOnStage(Stage stage, SolitaireType type, string line)
    {
        stage.Deal(type, int.Parse(line.Split(' ')[0]));
        WinOnStage(stage, line);
        stage.Check();
    }

    /// <summary>The same when the deal lies on the board already.</summary>
    public static void WinOnStage(Stage stage, string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (var move in words[1..])
        {
            if (stage.Game.IsAutoCompletePossible())
            {
                stage.Complete();
                break;
            }
            var steps = stage.Game.UndoManager.UndoRecords.Count;
            if (move == "D") stage.TapStock();
            else if (Find(stage.Game, move) is var (card, destination)) stage.Drag(card, destination);
            if (stage.Game.UndoManager.UndoRecords.Count == steps) throw new BrokenTruthException($"{stage.Game.SolitaireType} deal {words[0]}: {move} is refused");
        }
        if (stage.Game.GameState != SolitaireGameState.GAME_FINISHED) throw new BrokenTruthException($"{stage.Game.SolitaireType} deal {words[0]} isn't won");
    }

    /// <summary>
    /// Follows the moves without waiting for the cards, for as long as the onlooker
    /// wants to see more. The last move stays undone.
    /// </summary>
    public static void ShowOnStage(Stage stage, SolitaireType type, string line, Func<float, bool> look)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        stage.Deal(type, int.Parse(words[0]));
        for (var played = 1; played < words.Length; played++)
        {
            Stage.PutCardsInPlace();
            if (stage.Game.GameState != SolitaireGameState.DURING_GAME || !look(played / (float)words.Length) || played == words.Length - 1) return;
            var move = words[played];
            if (move == "D") stage.TakeFromStock();
            else if (Find(stage.Game, move) is var (card, destination))
                stage.Game.MoveCardToContainer(destination, card, isNewUndoSequence: true, isFollowUpMove: false);
        }
    }
}

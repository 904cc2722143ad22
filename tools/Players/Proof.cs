using System.IO.Compression;
using System.Text.RegularExpressions;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>A won game as text: the deal number, then the moves (P3P5x4, WF1, D, C12+C15, C3!) separated by blanks.</summary>
public static partial class Proof
{
    /// <summary>Where a card comes from; where it goes or, after a plus, its partner; how many cards go together.</summary>
    [GeneratedRegex(@"^([PCW])(\d*)(?:!|\+?([PCWF])(\d*))(?:x(\d+))?$")]
    private static partial Regex MoveText();

    /// <summary>The file's name says the game type. Packed or plain.</summary>
    public static (SolitaireType Type, string[] Lines) Read(string path)
    {
        using var file = File.OpenRead(path);
        using var text = new StreamReader(path.EndsWith(".gz") ? new GZipStream(file, CompressionMode.Decompress) : file);
        return (Enum.Parse<SolitaireType>(Path.GetFileName(path).Split('.')[0]), text.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    /// <summary>
    /// Plays the line to its end. Before its last move the game is saved, loaded and taken back to the deal, and then
    /// played again. Throws when a move is refused, a board doesn't come back or the game isn't won.
    /// </summary>
    public static void Play(Table table, SolitaireType type, string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        table.Deal(type, int.Parse(words[0]));
        var boards = new List<string>(words.Length);
        foreach (var move in words[1..^1])
        {
            boards.Add(Truths.Board(table.Game));
            Move(table, move, boards.Count, words[0]);
        }
        table.Load(table.Save());
        for (var i = boards.Count; i-- > 0;)
        {
            table.Undo();
            if (Truths.Board(table.Game) != boards[i]) throw Failure(table, words[0], $"undo of move {i + 1}, {words[i + 1]}, brings back another board");
        }
        Truths.Hold(table);
        for (var i = 1; i < words.Length; i++) Move(table, words[i], i, words[0]);
        Truths.Hold(table);
        if (table.Game.GameState != SolitaireGameState.GAME_FINISHED) throw Failure(table, words[0], $"the game isn't won after its {words.Length - 1} moves");
    }

    private static BrokenTruthException Failure(Table table, string deal, string what) => new($"{table.Game.SolitaireType} deal {deal}: {what}");

    private static void Move(Table table, string move, int number, string deal)
    {
        var steps = table.Game.UndoManager.UndoRecords.Count;
        Move(table, move);
        if (table.Game.UndoManager.UndoRecords.Count == steps) throw Failure(table, deal, $"move {number}, {move}, is refused");
    }

    private static void Move(Table table, string move)
    {
        if (move == "D")
        {
            table.TapStock();
            return;
        }
        var parts = MoveText().Match(move).Groups;
        var origin = Container(table.Game, parts[1].Value, parts[2].Value);
        var amount = parts[5].Success ? int.Parse(parts[5].Value) : 1;
        if (origin is null || origin.CardsCount < amount) return;
        var destination = parts[3].Success ? Container(table.Game, parts[3].Value, parts[4].Value) : table.Game.Foundations[0];
        if (destination is not null) table.Drag(origin.Cards[^amount], destination);
    }

    private static BaseSolitaireObject? Container(BaseGameController game, string kind, string id) => game.GetCardContainerObject(
        kind switch
        {
            "P" => ContainerType.PILE,
            "C" => ContainerType.CELL,
            "F" => ContainerType.FOUNDATION,
            "W" => ContainerType.WASTE,
            _ => ContainerType.UNKNOWN,
        },
        id.Length > 0 ? int.Parse(id) : 0);

    /// <summary>Follows the line only until the automatic completion is offered, which then has to win the game.</summary>
    public static void PlayAndComplete(Table table, SolitaireType type, string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        table.Deal(type, int.Parse(words[0]));
        foreach (var move in words[1..])
        {
            if (table.Game.IsAutoCompletePossible())
            {
                table.Complete();
                break;
            }
            Move(table, move);
        }
        if (table.Game.GameState != SolitaireGameState.GAME_FINISHED)
            throw new BrokenTruthException($"{type} deal {words[0]}: the automatic completion stopped before the end");
    }
}

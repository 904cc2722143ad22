using System.IO.Compression;
using System.Text.RegularExpressions;
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>A won game: how it is dealt and its moves as text (P3P5x4, WF1, D, C12+C15, C3!).</summary>
public sealed partial record Proof(string Name, Action<Table> Deal, string[] Moves, bool CanBeTakenBack)
{
    /// <summary>Where a card comes from; where it goes or, after a plus, its partner; how many cards go together.</summary>
    [GeneratedRegex(@"^([PCW])(\d*)(?:!|\+?([PCWF])(\d*))(?:x(\d+))?$")]
    private static partial Regex MoveText();

    /// <summary>A file named after its game type, or the journeys' file beside their levels. Packed or plain.</summary>
    public static List<Proof> Read(string path)
    {
        var lines = ReadLines(path);
        if (Enum.TryParse<SolitaireType>(Path.GetFileName(path).Split('.')[0], out var type)) return [.. lines.Select(line => OfDeal(type, line))];

        var levels = new Dictionary<string, List<JourneyLevel>>();
        foreach (var levelFile in Directory.GetFiles(Path.GetDirectoryName(path)!, "*.json"))
            levels[Path.GetFileNameWithoutExtension(levelFile)] = RecordJson.Read<JourneyLevelsList>(File.ReadAllText(levelFile))!.JourneyLevels;
        return [.. lines.Select(line => line.Split(' ')).Select(words => OfLevel(levels[words[0]][int.Parse(words[1])], words))];
    }

    /// <summary>The deal number, then the moves.</summary>
    public static Proof OfDeal(SolitaireType type, string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return new Proof($"{type} deal {words[0]}", table => table.Deal(type, int.Parse(words[0])), words[1..], true);
    }

    // An undo counts against a level's limit.
    private static Proof OfLevel(JourneyLevel level, string[] words) =>
        new($"{words[0]} level {words[1]}", table => table.Deal(level), words[3..], false);

    /// <summary>
    /// Plays to the end. Where the game allows it, it is first saved before the last move, loaded and taken back to the
    /// deal. Throws when a move is refused, a board doesn't come back or the game isn't won.
    /// </summary>
    public void Play(Table table)
    {
        Deal(table);
        if (CanBeTakenBack) PlayAndTakeBack(table);
        for (var i = 0; i < Moves.Length; i++) Move(table, i);
        Truths.Hold(table);
        if (table.Game.GameState != SolitaireGameState.GAME_FINISHED || table.Game.JourneyLevelLossReason != JourneyLevelLossReason.NONE) throw Failure($"isn't won after its {Moves.Length} moves");
    }

    public void PlayUntil(Table table, int movesLeft)
    {
        Deal(table);
        for (var i = 0; i < Moves.Length - movesLeft; i++) Move(table, i);
    }

    /// <summary>Follows the moves only until the automatic completion is offered, which then has to win the game.</summary>
    public void PlayAndComplete(Table table)
    {
        Deal(table);
        for (var i = 0; i < Moves.Length && !table.Game.IsAutoCompletePossible(); i++) Move(table, i);
        table.Complete();
        if (table.Game.GameState != SolitaireGameState.GAME_FINISHED) throw Failure("the automatic completion stopped before the end");
    }

    private void PlayAndTakeBack(Table table)
    {
        var boards = new string[Moves.Length - 1];
        for (var i = 0; i < boards.Length; i++)
        {
            boards[i] = Truths.Board(table.Game);
            Move(table, i);
        }
        table.Load(table.Save());
        for (var i = boards.Length; i-- > 0;)
        {
            table.Undo();
            if (Truths.Board(table.Game) != boards[i]) throw Failure($"undo of move {i + 1}, {Moves[i]}, brings back another board");
        }
        Truths.Hold(table);
    }

    /// <summary>Asks for hints before each move, then plays the move.</summary>
    /// <returns>Of how many moves the first hint was the same, and of how many any hint.</returns>
    public (int First, int Shown) CompareWithHints(Table table)
    {
        var (first, shown) = (0, 0);
        Deal(table);
        for (var i = 0; i < Moves.Length; i++)
        {
            var hints = table.AskForHints();
            List<bool> matches = Find(table.Game, Moves[i]) is var (card, destination)
                ? [.. hints.Select(hint => IsSame(hint, card, destination))]
                : [HintFollower.AreToTapStock(table, hints)];
            if (matches is [true, ..]) first++;
            if (matches.Contains(true)) shown++;
            Move(table, i);
        }
        return (first, shown);
    }

    /// <summary>One empty place is as good as another, and a pair is a pair.</summary>
    private static bool IsSame(HintData hint, Card card, BaseSolitaireObject destination) => hint.DropZone is { } zone
        && ((hint.Card == card && (zone == destination || (zone.IsEmpty && destination.IsEmpty && zone.ContainerType == destination.ContainerType)))
            || (zone is Cell or Waste && zone.TopCard == card && destination.TopCard == hint.Card));

    private void Move(Table table, int number)
    {
        var steps = table.Game.UndoManager.UndoRecords.Count;
        Move(table, Moves[number]);
        if (table.Game.UndoManager.UndoRecords.Count == steps) throw Failure($"move {number + 1}, {Moves[number]}, is refused");
    }

    private BrokenTruthException Failure(string what) => new($"{Name}: {what}");

    private static void Move(Table table, string move)
    {
        if (move == "D")
        {
            table.TapStock();
            return;
        }
        if (move == "A")
        {
            table.Complete();
            return;
        }
        if (Find(table.Game, move) is var (card, destination)) table.Drag(card, destination);
    }

    /// <summary>The lines of a file named after its game type, packed or plain.</summary>
    public static string[] ReadLines(string path)
    {
        using var file = File.OpenRead(path);
        using var text = new StreamReader(path.EndsWith(".gz") ? new GZipStream(file, CompressionMode.Decompress) : file);
        return text.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    private static (Card Card, BaseSolitaireObject To)? Find(BaseGameController game, string move)
    {
        var parts = MoveText().Match(move).Groups;
        var origin = Container(game, parts[1].Value, parts[2].Value);
        var amount = parts[5].Success ? int.Parse(parts[5].Value) : 1;
        if (origin is null || origin.CardsCount < amount) return null;
        var destination = parts[3].Success ? Container(game, parts[3].Value, parts[4].Value) : game.Foundations[0];
        return destination is null ? null : (origin.Cards[^amount], destination);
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
}

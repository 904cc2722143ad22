/*
 * Writes one saved game for each type named in the arguments. It takes the first won game of that
 * type from the lines, plays it on a new table until four moves are left, lets three minutes pass
 * and saves the table as JSON.
 */
using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Writes the games that developers load to see a win soon.</summary>
public sealed class NearWinsCommand : ICommand
{
    private const int MovesLeft = 4;
    private const float SecondsPlayed = 180;

    public string Name => "nearwins";
    public string Usage => "--lines FILE --out FOLDER TYPE...   saved games a few moves before their end, from won games that begin with their type";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        var lines = File.ReadAllLines(options.Need("lines"));
        var folder = Directory.CreateDirectory(options.Get("out", ".")).FullName;
        foreach (var type in arguments.Where(argument => Enum.TryParse<SolitaireType>(argument, out _)))
        {
            // The space keeps longer names that start alike from matching, and is cut off together
            // with the type. First throws when the type has no line.
            var line = lines.First(line => line.StartsWith(type + " "))[(type.Length + 1)..];
            var table = new Table();
            Proof.OfDeal(Enum.Parse<SolitaireType>(type), line).PlayUntil(table, MovesLeft);
            table.Pass(SecondsPlayed);

            // The steps back would take most of the text.
            var game = table.Save();
            game.savedUndosJson = "";
            File.WriteAllText(Path.Combine(folder, $"{type}_END_GAME.json"), RecordJson.Write(game));
        }
        return 0;
    }
}

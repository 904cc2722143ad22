/*
 * Replays won games from files on a stage of the chosen size and prints a line of figures for each
 * file. Run spreads the files over threads, and Measure makes a stage of its own, applies the
 * options and takes the measurements in a callback while Proof shows the positions. Spread picks
 * the games to replay.
 */
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Follows won games in a window of one size and tells how well their cards fit into it.</summary>
public sealed class FitCommand : ICommand
{
    /// <summary>
    /// A last card counts as hidden when less than 0.75 of it is seen, and as lost below 0.15; a
    /// lost one is thus counted in both.
    /// </summary>
    private const float MostHidden = 0.25f, InReach = 0.15f, ReadablePartOfIndex = 0.95f;

    public string Name => "fit";
    public string Usage => "--size WxH [--games N] [--left] [--front ID] FILE...   how often the last card of a pile is hidden and ranks are cut, along won games in files named TYPE.txt.gz";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        // Options and their values drop out because they name no existing file.
        var paths = arguments.Where(File.Exists).ToList();
        var lines = new string[paths.Count];
        // Each result goes to the slot of its path, so the table keeps the order of the arguments.
        Crew.RunOnThreads(paths.Count, index => lines[index] = Measure(paths[index], options));
        // The column widths must match those in Measure's last line.
        Console.WriteLine($"{"",-24}{"positions",10}{"hidden %",10}{"games",8}{"lost",8}{"least",8}{"cramped %",11}{"step",8}{"width",8}");
        foreach (var line in lines) Console.WriteLine(line);
        return 0;
    }

    private static string Measure(string path, CommandOptions options)
    {
        // The part of the file name before the first dot must be a type, otherwise Parse throws.
        var type = Enum.Parse<SolitaireType>(Path.GetFileName(path).Split('.')[0]);
        using var stage = new Stage(options.Size.Width, options.Size.Height);
        if (options.Has("left")) Singletons.Instance.OptionsManager.ChangeOption(OptionType.RIGHT_HANDED);
        if (options.Has("front")) Singletons.Instance.OptionsManager.ChangeVisualOption(OptionType.CARD_FRONT, options.Get("front", 0));
        var readableStep = ReadablePartOfIndex * Singletons.Instance.UiHub.SmallestMarginInPileBetweenRevealedCard;
        var (positions, hidden, lost, cramped, games) = (0, 0, 0, 0, 0);
        // Both only ever fall from 1, the value for nothing hidden or squeezed.
        var (least, step) = (1f, 1f);
        // Of 1000 lines, 40 games are taken 25 apart: 0, 25, up to 975. With fewer lines than
        // games, each is used once.
        foreach (var line in Spread(Proof.ReadLines(path), options.Get("games", 40)))
        {
            var hiddenBefore = hidden;
            Proof.ShowOnStage(stage, type, line, _ =>
            {
                // The worst last card decides for the whole position.
                var part = Sight.OfLastCards(stage.Game).Min(card => card.Part);
                positions++;
                if (part < 1 - MostHidden) hidden++;
                if (part < InReach) lost++;
                least = Math.Min(least, part);
                var smallestStep = Sight.SmallestStep(stage.Game);
                if (smallestStep < readableStep) cramped++;
                step = Math.Min(step, smallestStep);
                return true;
            });
            // Compared with the count before the game, so a game counts once however many of its
            // positions hide a card.
            if (hidden > hiddenBefore) games++;
        }
        var width = Singletons.Instance.LayoutManager.CardWidthWithScale * Singletons.Instance.UiHub.GetGameCanvasScale();
        return $"{type,-24}{positions,10}{100f * hidden / positions,10:0.0}{games,8}{lost,8}{least,8:0.00}{100f * cramped / positions,11:0.0}{step,8:0.000}{width,8:0}";
    }

    /// <summary>Deals are sorted by their numbers: a few from everywhere.</summary>
    private static IEnumerable<string> Spread(string[] lines, int count) =>
        Enumerable.Range(0, Math.Min(count, lines.Length)).Select(index => lines[index * (long)lines.Length / Math.Min(count, lines.Length)]);
}

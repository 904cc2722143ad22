/*
 * Turns the name of a sheet into rows of pictures and draws them as a grid into one PNG file. Run
 * picks the rows, with Faces, Variants and Files building the longer ones, and Draw works out the
 * size of the sheet and places the pictures. Rows may differ in length and pictures in height, but
 * the width is the same for the whole sheet.
 */
using Calyra.Engine;
using Calyra.Solitaire;
using SkiaSharp;

namespace Calyra.Workbench;

/// <summary>Draws contact sheets of everything that is a picture.</summary>
public sealed class ArtCommand : ICommand
{
    public string Name => "art";
    public string Usage => "--sheet faces|variants|backs|backgrounds|icons|cards|screens|progress|journeys|stories [--set ID] [--width PIXELS] [--aspect HEIGHT/WIDTH] --out FILE.png";

    public int Run(string[] arguments)
    {
        var options = new CommandOptions(arguments);
        // Null leaves backs and backgrounds unfiltered. These match the number with the style's
        // Id, while faces take it as a position in the list, 0 when it is absent.
        int? set = options.Has("set") ? options.Get("set", 0) : null;
        var width = options.Get("width", 210f);
        float? aspect = options.Has("aspect") ? options.Get("aspect", 1f) : null;
        // A name without a case of its own is taken as a folder of drawings, and Files rejects it
        // if nothing lies there.
        var rows = options.Get("sheet", "faces") switch
        {
            "faces" => Faces(CardFrontStyles.All[set ?? 0]),
            "variants" => Variants(),
            "backgrounds" => [.. BackgroundStyles.All.Where(style => set is null || style.Id == set).Chunk(8).Select(styles => styles.Select(style => new Background(style)).ToArray<Picture>())],
            "icons" => [.. Drawings.Sheet("screens/icons").Root.Children.Select(part => part.Id!).Chunk(12)
                .Select(names => names.Select(name => name.StartsWith("game-") ? Drawings.Shared("screens/icons", "game-" + name[5..], 96) : Icons.Get(name)).ToArray())],
            "backs" => [.. CardBackStyles.All.Where(style => set is null || style.Id == set).Chunk(6).Select(styles => styles.Select(style => new CardBack(style)).ToArray<Picture>())],
            var folder => Files(folder),
        };
        // The second time shows what drawing costs once the code is warm.
        for (var round = 0; round < 2; round++)
        {
            // Processor time of the process, not time on the clock, so waiting doesn't count.
            var before = Environment.CpuUsage.TotalTime;
            using var sheet = Draw(rows, width, aspect, gap: 18);
            Console.WriteLine($"{rows.Sum(row => row.Length)} pictures in {(Environment.CpuUsage.TotalTime - before).TotalMilliseconds:0} ms");
            // Both rounds print their cost, but only the second is encoded and saved.
            if (round == 1) File.WriteAllBytes(options.Get("out", "art.png"), sheet.ToPng());
        }
        return 0;
    }

    /// <summary>
    /// One row a suit, with the ranks in the order of their enum values.
    /// </summary>
    private static Picture[][] Faces(CardFrontStyle style) =>
        [.. new[] { Suit.HEART, Suit.SPADE, Suit.DIAMOND, Suit.CLUB }.Select(suit => Enum.GetValues<Rank>().Select(rank => new CardFront(style, suit, rank)).ToArray<Picture>())];

    private static Picture[][] Files(string folder)
    {
        var start = $"Drawings/{folder}/";
        // Sorted so that the sheet doesn't depend on the order in which the assembly lists its
        // resources.
        var names = typeof(Drawings).Assembly.GetManifestResourceNames().Where(name => name.StartsWith(start)).Order().ToArray();
        if (names.Length == 0) throw new UsageException($"there is no sheet {folder}");
        // Drawings.Whole gets the name without its first folder: "Drawings/stories/x" becomes
        // "stories/x".
        return [.. names.Chunk(12).Select(row => row.Select(name => Drawings.Whole(name["Drawings/".Length..])).ToArray<Picture>())];
    }

    /// <summary>
    /// Three styles share a row, so a full row has nine pictures.
    /// </summary>
    private static Picture[][] Variants() =>
        [.. CardFrontStyles.All.Chunk(3).Select(styles => styles.SelectMany(style => new Picture[]
        {
            new CardFront(style, Suit.SPADE, Rank.ACE), new CardFront(style, Suit.HEART, Rank.TEN), new CardFront(style, Suit.DIAMOND, Rank.QUEEN),
        }).ToArray())];

    private static SKImage Draw(Picture[][] rows, float width, float? aspect, float gap)
    {
        // A given aspect overrides the picture's own: at width 210, a picture of 2 by 3 is 315
        // high, with aspect 1 it is 210.
        float HeightOf(Picture picture) => MathF.Round(width * (aspect ?? picture.Size.Height / picture.Size.Width));
        var heights = rows.Select(row => row.Max(HeightOf)).ToArray();
        // There is one gap more than pictures or rows, for both edges: 13 pictures of 210 with
        // gaps of 18 need 13 * 228 + 18 = 2982.
        var info = new SKImageInfo((int)(rows.Max(row => row.Length) * (width + gap) + gap), (int)(heights.Sum() + gap * (rows.Length + 1)));
        using var surface = SKSurface.Create(info);
        surface.Canvas.Clear(SKColor.Parse("#1E6A62"));
        var y = gap;
        // The step adds the height of the row just drawn and only then moves i on.
        for (var i = 0; i < rows.Length; y += heights[i++] + gap)
        {
            for (var j = 0; j < rows[i].Length; j++)
            {
                // Save and Restore undo the shift, so each offset counts from the corner of the
                // sheet.
                surface.Canvas.Save();
                surface.Canvas.Translate(gap + j * (width + gap), MathF.Round(y));
                rows[i][j].Draw(surface.Canvas, new SKSize(width, HeightOf(rows[i][j])));
                surface.Canvas.Restore();
            }
        }
        // The image outlives the surface; the caller has to dispose it.
        return surface.Snapshot();
    }
}

using System.Diagnostics;
using Calyra.Engine;
using Calyra.Solitaire;
using SkiaSharp;

namespace Calyra.Workbench;

/// <summary>Draws contact sheets of everything that is a picture.</summary>
public sealed class ArtCommand : ICommand
{
    public string Name => "art";
    public string Usage => "--sheet faces|variants|backs|backgrounds [--set ID] [--width PIXELS] --out FILE.png";

    public int Run(string[] arguments)
    {
        string? Option(string name) => Array.IndexOf(arguments, "--" + name) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;
        var set = int.Parse(Option("set") ?? "0");
        var width = float.Parse(Option("width") ?? "210");
        var rows = (Option("sheet") ?? "faces") switch
        {
            "faces" => Faces(CardFrontStyles.All[set]),
            "variants" => Variants(),
            "backgrounds" => [.. BackgroundStyles.All.Chunk(8).Select(styles => styles.Select(style => new Background(style)).ToArray<Picture>())],
            "backs" => [.. CardBackStyles.All.Chunk(6).Select(styles => styles.Select(style => new CardBack(style)).ToArray<Picture>())],
            var other => throw new ArgumentException($"No sheet named {other}"),
        };
        var watch = Stopwatch.StartNew();
        using var sheet = Draw(rows, width, gap: 18);
        Console.WriteLine($"{rows.Sum(row => row.Length)} pictures in {watch.Elapsed.TotalMilliseconds:0} ms");
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(Option("out") ?? "art.png", data.ToArray());
        return 0;
    }

    private static Picture[][] Faces(CardFrontStyle style) =>
        [.. new[] { Suit.HEART, Suit.SPADE, Suit.DIAMOND, Suit.CLUB }.Select(suit => Enum.GetValues<Rank>().Select(rank => new CardFront(style, suit, rank)).ToArray<Picture>())];

    private static Picture[][] Variants() =>
        [.. CardFrontStyles.All.Chunk(3).Select(styles => styles.SelectMany(style => new Picture[]
        {
            new CardFront(style, Suit.SPADE, Rank.ACE), new CardFront(style, Suit.HEART, Rank.TEN), new CardFront(style, Suit.DIAMOND, Rank.QUEEN),
        }).ToArray())];

    private static SKImage Draw(Picture[][] rows, float width, float gap)
    {
        var heights = rows.Select(row => row.Max(picture => width * picture.Size.Height / picture.Size.Width)).ToArray();
        var info = new SKImageInfo((int)(rows.Max(row => row.Length) * (width + gap) + gap), (int)(heights.Sum() + gap * (rows.Length + 1)));
        using var surface = SKSurface.Create(info);
        surface.Canvas.Clear(SKColor.Parse("#1E6A62"));
        var y = gap;
        for (var i = 0; i < rows.Length; y += heights[i++] + gap)
        {
            for (var j = 0; j < rows[i].Length; j++)
            {
                surface.Canvas.Save();
                surface.Canvas.Translate(gap + j * (width + gap), MathF.Round(y));
                var size = rows[i][j].Size;
                rows[i][j].Draw(surface.Canvas, new SKSize(width, MathF.Round(width * size.Height / size.Width)));
                surface.Canvas.Restore();
            }
        }
        return surface.Snapshot();
    }
}

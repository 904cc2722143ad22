namespace Calyra.Solitaire;

/// <summary>A place for cards on a picture, with those that lie there at first, from bottom to top.</summary>
public sealed record TutorialPlace(string Name, int Row, int Column, IReadOnlyList<string> Cards)
{
    public ContainerType Type { get; } = Enum.Parse<ContainerType>(Name.Split(' ')[0]);
}

/// <summary>
/// A small table of cards and what happens on it, as the packaged text tells it: the name, the rows of places, then one line
/// for each thing that happens. A place says what lies there as in <see cref="CardNotation"/>; ' marks the second card of its
/// kind, * one that the goal of a journey level names. A row that begins with + covers the one above it.
/// </summary>
public sealed class TutorialPicture
{
    private const string TableOfMovableCards = "movable ";

    private static readonly Lazy<Dictionary<string, TutorialPicture>> Known = new(() => ReadAll().ToDictionary(picture => picture.Name));

    private TutorialPicture(string block)
    {
        var lines = block.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        Name = lines[0];
        MovableCards = [.. lines.Where(line => line.StartsWith(TableOfMovableCards)).SelectMany(ReadMovableCards)];
        Events = [.. lines.Skip(1).Where(line => !line.Contains(':')).Select(line => line.Split(' ', 2))];
        if (MovableCards.Count > 0) return;
        var rows = lines.Skip(1).Where(line => line.Contains(':')).ToList();
        Columns = [.. rows.Select(row => row.Split('|').Length)];
        CoversAbove = [.. rows.Select(row => row.StartsWith('+'))];
        Places = [.. rows.SelectMany(ReadRow)];
    }

    public string Name { get; }
    public IReadOnlyList<TutorialPlace> Places { get; } = [];

    /// <summary>Of each row, with the empty ones.</summary>
    public IReadOnlyList<int> Columns { get; } = [];
    public IReadOnlyList<bool> CoversAbove { get; } = [];

    /// <summary>A verb and what it is about.</summary>
    public IReadOnlyList<string[]> Events { get; }

    /// <summary>For pictures that are a table of numbers: how many cards can move together.</summary>
    public IReadOnlyList<(int EmptyPiles, int EmptyCells, int Cards)> MovableCards { get; }

    public static IEnumerable<TutorialPicture> All => Known.Value.Values;

    public static TutorialPicture Get(string name) => Known.Value[name];

    private static IEnumerable<TutorialPicture> ReadAll() =>
        (PackagedText.Read("TutorialPictures") ?? "").ReplaceLineEndings("\n").Split("\n\n").Select(block => new TutorialPicture(block));

    private static IEnumerable<TutorialPlace> ReadRow(string row, int index)
    {
        var columns = row.TrimStart('+').Split('|', StringSplitOptions.TrimEntries);
        for (var column = 0; column < columns.Length; column++)
            if (columns[column].Split(':') is [var name, var cards])
                yield return new TutorialPlace(name, index, column, cards.Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    private static IEnumerable<(int, int, int)> ReadMovableCards(string line)
    {
        var parts = line[TableOfMovableCards.Length..].Split(':');
        var piles = int.Parse(parts[0]);
        return parts[1].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).Select(cells => (piles, cells, (cells + 1) << piles));
    }
}

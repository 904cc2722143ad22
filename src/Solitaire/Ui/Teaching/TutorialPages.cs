namespace Calyra.Solitaire;

public enum TutorialPageKind { Picture, Text, Goal, Tip, Answer }

/// <summary>One group of the rules: a picture with its texts, or texts alone. The texts go by their names.</summary>
public sealed record TutorialPage(TutorialPageKind Kind, string? Picture, IReadOnlyList<string> Texts)
{
    public string WordsIn(BaseLocalization language) => language.Lines(Texts.Select(name => language.Text(name)), "\n\n");
}

/// <summary>Which pages explain a game.</summary>
public static class TutorialPages
{
    private static readonly Lazy<Dictionary<SolitaireType, TutorialPage[]>> Known = new(() =>
        (PackagedText.Read("TutorialPages") ?? "").ReplaceLineEndings("\n").Split("\n\n")
            .Select(game => game.Split('\n', StringSplitOptions.RemoveEmptyEntries))
            .ToDictionary(lines => Enum.Parse<SolitaireType>(lines[0]), lines => lines.Skip(1).Select(Read).ToArray()));

    public static IReadOnlyList<TutorialPage> Of(SolitaireType type) => Known.Value[type];

    /// <summary>A line names what stands beside the texts, then the texts.</summary>
    private static TutorialPage Read(string line)
    {
        var parts = line.Split(": ");
        var isText = Enum.TryParse<TutorialPageKind>(parts[0], ignoreCase: true, out var kind);
        return new TutorialPage(isText ? kind : TutorialPageKind.Picture, isText ? null : parts[0], parts[1].Split(" + "));
    }
}

using System.Collections.Concurrent;

namespace Calyra.Engine;

/// <summary>
/// What a text asks for: installed families in the order of preference. Scripts that need a family of their own get it.
/// Nothing is opened before a text needs it.
/// </summary>
public sealed class Font(bool isBold, params string[] families)
{
    private static readonly string[] CommonFamilies = ["Noto Sans", "Segoe UI", "Helvetica Neue", "Liberation Sans", "DejaVu Sans"];

    /// <summary>Where the characters of a script are found on Linux, Windows and macOS.</summary>
    private static readonly (int First, int Last, string[] Families)[] Scripts =
    [
        (0x0590, 0x05FF, ["Noto Sans Hebrew", "Segoe UI", "Arial Hebrew"]),
        (0x0600, 0x077F, ["Noto Sans Arabic", "Segoe UI", "Geeza Pro"]),
        (0x1100, 0x11FF, ["Noto Sans CJK KR", "Malgun Gothic", "Apple SD Gothic Neo"]),
        (0x2190, 0x2BFF, ["DejaVu Sans", "Noto Sans Symbols2", "Noto Sans Symbols", "Segoe UI Symbol", "Apple Symbols"]),
        (0x3040, 0x30FF, ["Noto Sans CJK JP", "Yu Gothic UI", "Hiragino Sans"]),
        (0x3130, 0x318F, ["Noto Sans CJK KR", "Malgun Gothic", "Apple SD Gothic Neo"]),
        (0x2E80, 0x9FFF, ["Noto Sans CJK TC", "Microsoft JhengHei UI", "PingFang TC"]),
        (0xAC00, 0xD7FF, ["Noto Sans CJK KR", "Malgun Gothic", "Apple SD Gothic Neo"]),
        (0xF900, 0xFAFF, ["Noto Sans CJK TC", "Microsoft JhengHei UI", "PingFang TC"]),
        (0xFB1D, 0xFB4F, ["Noto Sans Hebrew", "Segoe UI", "Arial Hebrew"]),
        (0xFB50, 0xFEFC, ["Noto Sans Arabic", "Segoe UI", "Geeza Pro"]),
        (0xFF00, 0xFFEF, ["Noto Sans CJK JP", "Yu Gothic UI", "Hiragino Sans"]),
    ];

    private static readonly ConcurrentDictionary<(string Family, bool IsBold), Lazy<FontFace?>> Opened = new();
    private static readonly ConcurrentDictionary<(int CodePoint, bool IsBold), FontFace?> Exceptions = new();

    public static readonly Font Regular = new(false);
    public static readonly Font Bold = new(true);

    /// <summary>The narrower cut for titles and big numbers.</summary>
    public static readonly Font Display = new(true, "Noto Sans Display", "Noto Sans", "Segoe UI Semibold");

    private readonly ConcurrentDictionary<(int CodePoint, bool IsBold, string FirstFamilies), FontFace> faces = new();
    private FontFace? main;

    public bool IsBold { get; } = isBold;

    public IReadOnlyList<string> Families { get; } = [.. families];

    /// <summary>The face that gives every line its height, whatever scripts stand in it.</summary>
    internal FontFace Main => main ??= Families.Concat(CommonFamilies).Select(family => Open(family, IsBold)).FirstOrDefault(face => face is not null)
        ?? FontFace.Last(IsBold);

    /// <summary>Does once, on any thread, what the first text with these characters would else have to wait for.</summary>
    public void Prepare(string characters) => TextLayout.Measure(characters, new TextSettings { Font = this });

    /// <param name="firstFamilies">Asked before all others when several languages share the character's script.</param>
    internal FontFace FaceFor(int codePoint, bool isBold, string firstFamilies = "") =>
        faces.TryGetValue((codePoint, isBold, firstFamilies), out var known) ? known
            : faces[(codePoint, isBold, firstFamilies)] = Search(codePoint, isBold, firstFamilies);

    private FontFace Search(int codePoint, bool isBold, string firstFamilies)
    {
        IEnumerable<string> ofScript = FamiliesOfScript(codePoint);
        if (ofScript.Any()) ofScript = firstFamilies.Split(", ", StringSplitOptions.RemoveEmptyEntries).Concat(ofScript);
        else if (isBold == IsBold && Main[codePoint].Id != 0) return Main;
        foreach (var family in ofScript.Concat(Families).Concat(CommonFamilies))
            if (Open(family, isBold) is { } face && face[codePoint].Id != 0) return face;
        return Exceptions.GetOrAdd((codePoint, isBold), static key => FontFace.FindWith(key.CodePoint, key.IsBold)) ?? Main;
    }

    private static string[] FamiliesOfScript(int codePoint)
    {
        foreach (var (first, last, families) in Scripts)
            if (codePoint >= first && codePoint <= last) return families;
        return [];
    }

    private static FontFace? Open(string family, bool isBold) =>
        Opened.GetOrAdd((family, isBold), static key => new Lazy<FontFace?>(() => FontFace.Find(key.Family, key.IsBold))).Value;
}

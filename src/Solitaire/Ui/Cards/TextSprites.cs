/*
 * Finds the picture for a sprite tag in a text. The two explanation sheets are read by index,
 * other sheets by their name in Signs, and an unknown sheet or index gives null. The pictures are
 * made once in static fields and shared by all texts.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The pictures that texts name in their sprite tags.</summary>
internal static class TextSprites
{
    /// <summary>
    /// Both a key in Signs and a prefix: a sheet that begins with it, in upper or lower case, gets
    /// the one themes sign.
    /// </summary>
    private const string Themes = "icoThemes";

    private static readonly Picture[] Ranks = [.. Enum.GetValues<Rank>().Select(rank => new CardChip(rank, null))];

    /// <summary>
    /// All ranks of the first suit, then those of the next: with 13 ranks, index 14 is the second
    /// rank of the second suit.
    /// </summary>
    private static readonly Picture[] Cards =
        [.. Enum.GetValues<Suit>().SelectMany(suit => Enum.GetValues<Rank>().Select(rank => new CardChip(rank, suit)))];

    /// <summary>Those that have a sheet of their own.</summary>
    private static readonly Dictionary<string, Picture> Signs = new(StringComparer.OrdinalIgnoreCase)
    {
        ["icoSuitHeartRed"] = new SuitSign(Suit.HEART), ["icoSuitClubBlack"] = new SuitSign(Suit.CLUB),
        ["icoSuitDiamondRed"] = new SuitSign(Suit.DIAMOND), ["icoSuitSpadeBlack"] = new SuitSign(Suit.SPADE),
        ["icoPlaneYellow"] = Token(0), ["icoCakeYellow"] = Token(1), ["icoFishYellow"] = Token(2), ["icoPenguinYellow"] = Token(3),
        ["icoHarpYellow"] = Token(4), ["icoLeafYellow"] = Token(5), ["icoPawYellow"] = Token(6), ["icoRocketYellow"] = Token(7),
        [Themes] = new ThemesSign(),
    };

    /// <inheritdoc cref="TextPictureFinder"/>
    public static Picture? Find(string sheet, string? name, int index) => sheet switch
    {
        "journeyExplanationRankCards" => Ranks.ElementAtOrDefault(index),
        "journeyExplanationSpecificCards" => Cards.ElementAtOrDefault(index),
        // Scripts had theme signs of their own.
        _ => Signs.GetValueOrDefault(sheet.StartsWith(Themes, StringComparison.OrdinalIgnoreCase) ? Themes : sheet),
    };

    private static SvgPicture Token(int journey) => Drawings.Whole($"journeys/token-{journey}");
}

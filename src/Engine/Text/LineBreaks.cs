namespace Calyra.Engine;

/// <summary>Where a line may end.</summary>
internal static class LineBreaks
{
    private const string NeverFirst =
        "!%),.:;?]}°·’”›…‥、。〃々〉》」』】〕〗〞ぁぃぅぇぉっゃゅょゎゕゖ゛゜ゝゞァィゥェォッャュョヮヵヶ・ーヽヾ！％），．：；？］｝～｡｣､･ｰ";

    /// <summary>French puts a blank before them.</summary>
    private const string NeverFirstAfterBlank = "!?:;»";

    private const string NeverLast = "$(£¥[{‘“‹〈《「『【〔〖〝＄（［｛￡￥｢";

    public static bool IsSpace(int codePoint) => codePoint is ' ' or '\t' or 0x200B or 0x3000 or >= 0x2000 and <= 0x200A and not 0x2007;

    /// <summary>Chinese characters and Japanese ones; Korean is written with blanks.</summary>
    private static bool StandsAlone(int codePoint) =>
        codePoint is >= 0x2E80 and <= 0x312F or >= 0x31A0 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF
            or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;

    /// <summary>Japanese spells foreign words with them, which break as badly as English ones.</summary>
    private static bool IsKatakana(int codePoint) => codePoint is >= 0x30A1 and <= 0x30FA or 0x30FC;

    public static bool Allowed(int before, int after)
    {
        if (IsSpace(after) || IsKatakana(before) && IsKatakana(after)) return false;
        if (IsSpace(before)) return !NeverFirstAfterBlank.Contains((char)after);
        if (before is '-' or 0x2010 or 0x2013 or 0x2014) return after is not (>= '0' and <= '9');
        return (StandsAlone(before) || StandsAlone(after)) && !NeverLast.Contains((char)before) && !NeverFirst.Contains((char)after);
    }
}

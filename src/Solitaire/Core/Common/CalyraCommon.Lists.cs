using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    /// <summary>Negative numbers become 0. One unreadable entry voids the whole list.</summary>
    public static IReadOnlyList<int> ParseCommaSeparatedValues(string? param, IReadOnlyList<int> defaultValueOnError)
    {
        if (string.IsNullOrEmpty(param)) return defaultValueOnError;
        try
        {
            return param.Split(',').Select(entry => Math.Max(0, int.Parse(entry, CultureInfo.InvariantCulture))).ToList();
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            LogException(ErrorSource.PARSE_COMMA_SEPERATED_PARAM, failure, param);
            return defaultValueOnError;
        }
    }

    public static string ConvertListOfIntegersToCommaSeperatedString(IEnumerable<int>? list) => string.Join(',', list ?? []);

    public static IReadOnlyList<string> ParseTildaSeparatedValues(string? param, IReadOnlyList<string> defaultValueOnError) =>
        string.IsNullOrEmpty(param) ? defaultValueOnError : param.Split('~', StringSplitOptions.TrimEntries);

    public static string ToBase64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// <summary>The whole text when it is shorter. A letter made of several characters is left out rather than cut in two.</summary>
    public static string Beginning(string text, int length)
    {
        if (text.Length <= length) return text;
        int end = 0, next = 0;
        while ((next += StringInfo.GetNextTextElementLength(text, end)) <= length) end = next;
        return text[..end];
    }

    /// <summary>The check value by which the servers know our requests.</summary>
    public static string ServerMD5Sum(string strToEncrypt) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt + Settings.Current.ServerKey)));
}

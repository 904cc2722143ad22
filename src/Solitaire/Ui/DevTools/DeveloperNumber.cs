using System.Globalization;

namespace Calyra.Solitaire;

/// <summary>An operation behind the number field.</summary>
/// <param name="Line">Written to the log whether the number is one or not.</param>
public sealed record DeveloperNumber(int Least, int Most, Action<int> Set, string? Line)
{
    /// <returns>Null for a number that doesn't fit, after saying so in the log.</returns>
    public Action? Read(string text)
    {
        var fits = int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) && number >= Least && number <= Most;
        if (!fits) CalyraCommon.LogInfo($"Invalid level, should be between 1 and {Most}");
        if (Line is not null) CalyraCommon.LogInfo(Line);
        return fits ? () => Set(number) : null;
    }
}

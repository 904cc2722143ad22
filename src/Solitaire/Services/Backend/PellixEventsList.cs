using System.Text.Json;

namespace Calyra.Solitaire;

/// <summary>The player's last days, the oldest first.</summary>
public sealed class PellixEventsList
{
    private const int MAX_LENGTH_OF_QUEUED_DAILY_EVENTS = 30;

    private readonly List<PellixDailyJsonDataV4> days = [];

    public IReadOnlyList<PellixDailyJsonDataV4> Days => days;

    /// <summary>The day that counts now: none after an update until the program has begun one in its new form.</summary>
    public PellixDailyJsonDataV4? Current => days.LastOrDefault() is { Version: PellixManager.PellixEventVersion } last ? last : null;

    public void Add(PellixDailyJsonDataV4 day)
    {
        if (days.Count >= MAX_LENGTH_OF_QUEUED_DAILY_EVENTS) days.RemoveAt(0);
        days.Add(day);
    }

    /// <summary>The present day stays, whatever happened to it.</summary>
    public void Keep(Predicate<PellixDailyJsonDataV4> isWanted)
    {
        var current = Current;
        days.RemoveAll(day => day != current && !isWanted(day));
    }

    public string ToJson() => $$"""{"dailyList":[{{string.Join(',', days.Select(day => day.ToJson()))}}]}""";

    /// <exception cref="JsonException">The text is damaged.</exception>
    public static PellixEventsList Read(string text)
    {
        var list = new PellixEventsList();
        if (text.Length == 0) return list;
        using var json = JsonDocument.Parse(text);
        try
        {
            foreach (var day in json.RootElement.GetProperty("dailyList").EnumerateArray()) list.days.Add(PellixDailyJsonDataV4.Read(day));
        }
        catch (Exception failure) when (failure is InvalidOperationException or KeyNotFoundException or FormatException)
        {
            throw new JsonException("The text holds no days", failure);
        }
        return list;
    }
}

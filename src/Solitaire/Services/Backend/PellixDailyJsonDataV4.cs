/*
 * Keeps a day's figures in one array of longs, where a DailyColumn is both the place in the array
 * and the place of the JSON name in Names. ColumnOf works out the columns that repeat for each
 * network, deal kind and game type. Read builds a day from stored JSON, ToJson writes it back
 * through a cached text that the setters drop, and ToMessage makes the line for the server.
 */
using System.Text.Json;

namespace Calyra.Solitaire;

/// <summary>One of the player's days, as our server wants it.</summary>
public sealed class PellixDailyJsonDataV4
{
    /// <summary>
    /// A type's position here, not its number, decides its columns, so a new type that sorts before
    /// others would shift theirs in stored records.
    /// </summary>
    private static readonly SolitaireType[] GameTypes = Enum.GetValues<SolitaireType>();

    /// <summary>
    /// The order has to match DailyColumn. A game type takes four names: two figures, each since
    /// the install and for today.
    /// </summary>
    private static readonly string[] Names =
    [
        "int1", "lastChangeId", "pid", .. NamedValues.Numbered("m", 22), .. NamedValues.Numbered("o", 5), .. NamedValues.Numbered("i", 166),
        .. NamedValues.Numbered("r", 6), .. NamedValues.Numbered("b", 6), .. NamedValues.Numbered("t", 64), .. NamedValues.Numbered("g", 4 * GameTypes.Length),
    ];

    private static readonly Dictionary<string, int> Places = Names.Select((name, place) => (name, place)).ToDictionary();

    private readonly long[] numbers = new long[Names.Length];
    private string country = "";

    // Most days of the list are over and don't change any more.
    private string? json;

    public long this[DailyColumn column]
    {
        get => numbers[(int)column];
        set
        {
            numbers[(int)column] = value;
            json = null;
        }
    }

    public string Country
    {
        get => country;
        set => (country, json) = (value, null);
    }

    public int ChangeId => (int)this[DailyColumn.ChangeId];
    public int Version => (int)this[DailyColumn.Version];

    public static DailyColumn ColumnOf(AdNetwork network, NetworkFigure figure, bool today) =>
        ColumnOf(DailyColumn.FirstNetwork, (int)network, 6, (int)figure, today);

    public static DailyColumn ColumnOf(PellixDealKind kind, DealKindFigure figure, bool today) =>
        ColumnOf(DailyColumn.FirstDealKind, (int)kind, 5, (int)figure, today);

    public static DailyColumn ColumnOf(SolitaireType type, GameTypeFigure figure, bool today) =>
        ColumnOf(DailyColumn.FirstGameType, Array.IndexOf(GameTypes, type), 2, (int)figure, today);

    /// <summary>
    /// A block holds its totals first, then the same figures for today. Network 1, figure 2, today:
    /// (2 * 1 + 1) * 6 + 2 = 20 columns after FirstNetwork.
    /// </summary>
    private static DailyColumn ColumnOf(DailyColumn first, int block, int figures, int figure, bool today) =>
        first + (2 * block + (today ? 1 : 0)) * figures + figure;

    /// <summary>What is sent about the day: its key, and all values but the one that only we need.</summary>
    public (string Key, string Value) ToMessage(int batch) =>
        ($"{this[DailyColumn.PlayerId]}{this[DailyColumn.PlayerDay]}", NamedValues.ToCsvLine(Enumerable.Range(0, Names.Length)
            .Where(place => place != (int)DailyColumn.ChangeId)
            .Select(place => place == (int)DailyColumn.Batch ? batch : ValueAt(place))));

    public string ToJson() => json ??= new NamedValues(Names.Select((name, place) => (name, (object?)ValueAt(place)))).ToJson();

    private object ValueAt(int place) => place == (int)DailyColumn.Country ? country : numbers[place];

    /// <summary>The oldest records don't tell their version.</summary>
    public static PellixDailyJsonDataV4 Read(JsonElement stored)
    {
        var day = new PellixDailyJsonDataV4 { [DailyColumn.Version] = PellixManager.PellixEventVersion };
        // The text becomes the cache, so an unchanged day is written back as it was, unknown names
        // included. Without a version ToJson builds a new text.
        if (stored.TryGetProperty(Names[0], out _)) day.json = stored.GetRawText();
        else CalyraCommon.LogError(ErrorSource.PELLIX_DAILY_EVENTS_LIST_CONVERTER, "A day has no version");
        foreach (var entry in stored.EnumerateObject())
        {
            if (!Places.TryGetValue(entry.Name, out var place)) continue;
            // Writes the fields directly, because the setters would drop the text just cached.
            if (place == (int)DailyColumn.Country) day.country = entry.Value.GetString() ?? "";
            else day.numbers[place] = entry.Value.GetInt64();
        }
        return day;
    }
}

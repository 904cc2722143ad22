/*
 * Loads one language's data from a resource of the assembly and keeps it in dictionaries. The
 * constructor of BaseLocalization calls Read with the name of its own class; Read parses the JSON,
 * and the private constructor copies the four sections out of it. From then on the object serves
 * lookups, where a missing row or layout value comes back empty and leaves the fallback to the
 * caller. Sections for names and texts are required, and an unknown setup or alignment throws, so
 * such a file keeps the language from being created.
 */
using System.Text.Json;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Everything about a language that isn't grammar, read from the data file that stands beside its class: tables of names
/// and the texts, and what differs from the usual setup and layout.
/// </summary>
public sealed class LanguageFile
{
    private readonly Dictionary<string, float[]> layout = [];
    /// <summary>
    /// Table, then row, then the forms of that row. A table that the file lacks throws when asked
    /// for, unlike a missing row.
    /// </summary>
    private readonly Dictionary<string, Dictionary<string, string[]>> names = [];

    private LanguageFile(JsonElement root)
    {
        if (root.TryGetProperty("setup", out var setup)) Setup = ReadSetup(setup);
        if (root.TryGetProperty("layout", out var values))
            foreach (var value in values.EnumerateObject()) layout[value.Name] = ReadNumbers(value.Value);
        foreach (var table in root.GetProperty("names").EnumerateObject())
        {
            // The same dictionary that the table now holds, so filling it fills the table.
            var rows = names[table.Name] = [];
            foreach (var row in table.Value.EnumerateObject()) rows[row.Name] = ReadForms(row.Value);
        }
        foreach (var text in root.GetProperty("texts").EnumerateObject())
            Texts[text.Name] = text.Value.GetString()!;
    }

    public LanguageSetup Setup { get; } = new();

    public Dictionary<string, string> Texts { get; } = [];

    public IEnumerable<string> LayoutNames => layout.Keys;

    /// <summary>Every row of every table of names.</summary>
    public IEnumerable<string> NamedRows => names.SelectMany(table => table.Value.Keys.Select(row => $"{table.Key}.{row}"));

    public static LanguageFile Read(string name)
    {
        using var stream = typeof(LanguageFile).Assembly.GetManifestResourceStream($"Languages/{name}")
            ?? throw new InvalidOperationException($"The texts of {name} aren't packaged");
        using var document = JsonDocument.Parse(stream);
        // The document is disposed on return, so the constructor has to copy strings and numbers
        // and keep no JsonElement.
        return new LanguageFile(document.RootElement);
    }

    /// <summary>All forms of a row; none of one that nobody knows.</summary>
    public string[] Names(string table, string row) => names[table].GetValueOrDefault(row, []);

    /// <summary>
    /// An unknown name gives a null array, which converts to an empty span. BaseLocalization
    /// matches on the length: one number for a float, int or bool, two for a Vector2; with any
    /// other length it takes the usual value.
    /// </summary>
    public ReadOnlySpan<float> Layout(string name) => layout.GetValueOrDefault(name);

    private static LanguageSetup ReadSetup(JsonElement setup)
    {
        // Starting from the defaults, a file that sets only IsLeftToRight keeps a
        // TutorialFontScale of 1.06.
        var read = new LanguageSetup();
        foreach (var value in setup.EnumerateObject())
            read = value.Name switch
            {
                nameof(LanguageSetup.PrimaryFontScale) => read with { PrimaryFontScale = value.Value.GetSingle() },
                nameof(LanguageSetup.SecondFontScale) => read with { SecondFontScale = value.Value.GetSingle() },
                nameof(LanguageSetup.ThirdFontScale) => read with { ThirdFontScale = value.Value.GetSingle() },
                nameof(LanguageSetup.TutorialFontScale) => read with { TutorialFontScale = value.Value.GetSingle() },
                nameof(LanguageSetup.LineSpacingScale) => read with { LineSpacingScale = value.Value.GetSingle() },
                nameof(LanguageSetup.IsLeftToRight) => read with { IsLeftToRight = value.Value.GetBoolean() },
                nameof(LanguageSetup.ScriptFamilies) => read with { ScriptFamilies = value.Value.GetString()! },
                _ => throw new JsonException($"There is no setup {value.Name}"),
            };
        return read;
    }

    /// <summary>
    /// A lone string becomes a row of one form, so that callers can pick by index in both cases.
    /// </summary>
    private static string[] ReadForms(JsonElement row) => row.ValueKind == JsonValueKind.Array
        ? [.. row.EnumerateArray().Select(form => form.GetString()!)]
        : [row.GetString()!];

    /// <summary>
    /// Flags and alignments become floats as well, because Layout in BaseLocalization reads floats
    /// and converts them back: true is held as 1 and counts as set since it isn't 0.
    /// </summary>
    private static float[] ReadNumbers(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.True => [1],
        JsonValueKind.False => [0],
        JsonValueKind.String => [ReadAlignment(value.GetString()!)],
        JsonValueKind.Array => [.. value.EnumerateArray().Select(part => part.GetSingle())],
        _ => [value.GetSingle()],
    };

    private static int ReadAlignment(string name) => name switch
    {
        "middle" => TextAlignment.Middle,
        "geometry" => TextAlignment.Geometry,
        "capline" => TextAlignment.Capline,
        _ => throw new JsonException($"There is no alignment {name}"),
    };
}

using System.Text.Json;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Everything about a language that isn't grammar, read from the data file that stands beside its class: letter sizes,
/// layout values that differ from the usual ones, tables of names and the texts.
/// </summary>
public sealed class LanguageFile
{
    private readonly Dictionary<string, float[]> layout = [];
    private readonly Dictionary<string, Dictionary<string, string[]>> names = [];

    private LanguageFile(JsonElement root)
    {
        Setup = ReadSetup(root.GetProperty("setup"));
        foreach (var value in root.GetProperty("layout").EnumerateObject())
            layout[value.Name] = ReadNumbers(value.Value);
        foreach (var table in root.GetProperty("names").EnumerateObject())
        {
            var rows = names[table.Name] = [];
            foreach (var row in table.Value.EnumerateObject()) rows[row.Name] = ReadForms(row.Value);
        }
        foreach (var text in root.GetProperty("texts").EnumerateObject())
            Texts[text.Name] = text.Value.GetString()!;
    }

    public LanguageSetup Setup { get; }

    public Dictionary<string, string> Texts { get; } = [];

    public IEnumerable<string> LayoutNames => layout.Keys;

    public static LanguageFile Read(string name)
    {
        using var stream = typeof(LanguageFile).Assembly.GetManifestResourceStream($"Languages/{name}")
            ?? throw new InvalidOperationException($"The texts of {name} aren't packaged");
        using var document = JsonDocument.Parse(stream);
        return new LanguageFile(document.RootElement);
    }

    /// <summary>A row with fewer forms uses its first one for the others; an unknown row gives an empty text.</summary>
    public string Name(string table, string row, int form) =>
        !names[table].TryGetValue(row, out var forms) ? "" : forms[form < forms.Length ? form : 0];

    public ReadOnlySpan<float> Layout(string name) => layout.GetValueOrDefault(name);

    private static LanguageSetup ReadSetup(JsonElement setup)
    {
        return new LanguageSetup(Scale("PrimaryFontScale"), Scale("SecondFontScale"), Scale("ThirdFontScale"),
            Scale("TutorialFontScale"), Scale("LineSpacingScale"), setup.GetProperty("IsLeftToRight").GetBoolean());

        float Scale(string name) => setup.GetProperty(name).GetSingle();
    }

    private static string[] ReadForms(JsonElement row) => row.ValueKind == JsonValueKind.Array
        ? [.. row.EnumerateArray().Select(form => form.GetString()!)]
        : [row.GetString()!];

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

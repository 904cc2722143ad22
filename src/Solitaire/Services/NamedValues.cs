/*
 * Holds an ordered list of names and values and turns it into JSON or a CSV line. ToJson hands the
 * list to Write, which calls itself for reports inside reports and picks the JSON form by the
 * runtime type of each value. Parse goes the other way for one level: ValueOf makes plain values
 * of the entries, and nested objects or lists come back as their JSON text. Being a list, it keeps
 * the order and also repeated names.
 */
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Calyra.Solitaire;

/// <summary>
/// A report in the order in which its reader wants it: texts, numbers, flags, and lists of further reports. Most names are
/// a letter and a number.
/// </summary>
public sealed class NamedValues : List<(string Name, object? Value)>
{
    /// <summary>
    /// Without validation the writer doesn't check the structure, so Write itself must pair each
    /// start with an end and each name with a value. The encoder leaves letters beyond ASCII and
    /// signs such as &amp; readable, but still escapes quotes.
    /// </summary>
    private static readonly JsonWriterOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };

    public NamedValues() { }

    public NamedValues(IEnumerable<(string Name, object? Value)> values) : base(values) { }

    /// <summary>The letters m, 2 give m1 and m2.</summary>
    public static IEnumerable<string> Numbered(string letters, int count) => Enumerable.Range(1, count).Select(number => letters + number);

    public NamedValues AndNumbered(string letters, params object?[] values)
    {
        // Names and values are paired by position, counted from 1: "m" with 7 and 9 adds m1 = 7
        // and m2 = 9. Without values nothing is added.
        AddRange(Numbered(letters, values.Length).Zip(values));
        return this;
    }

    /// <exception cref="JsonException">The text is no object.</exception>
    public static NamedValues Parse(string json)
    {
        using var parsed = JsonDocument.Parse(json);
        if (parsed.RootElement.ValueKind != JsonValueKind.Object) throw new JsonException("Not an object");
        // The base constructor runs through the entries at once, and ValueOf returns nothing that
        // still points into the document, so it can be disposed on return.
        return new NamedValues(parsed.RootElement.EnumerateObject().Select(entry => (entry.Name, ValueOf(entry.Value))));
    }

    /// <summary>
    /// 12 becomes a long; 12.5, or a whole number too big for a long, becomes a double. The cast to
    /// object keeps the two apart, since otherwise the long would be widened to a double.
    /// </summary>
    private static object? ValueOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Number => value.TryGetInt64(out var number) ? number : (object)value.GetDouble(),
        JsonValueKind.True or JsonValueKind.False => value.GetBoolean(),
        JsonValueKind.Null => null,
        _ => value.ToString(),
    };

    public string ToJson()
    {
        using var bytes = new MemoryStream();
        // Disposing the writer flushes it into the stream, so this block has to end before the
        // bytes are read. The buffer can be longer than what was written, which is why the length
        // is passed below.
        using (var json = new Utf8JsonWriter(bytes, Readable)) Write(json, this);
        return Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
    }

    /// <summary>Nothing is quoted: no value holds a comma.</summary>
    public static string ToCsvLine(IEnumerable<object?> values) =>
        string.Join(',', values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)));

    private static void Write(Utf8JsonWriter json, object? value)
    {
        switch (value)
        {
            case null: json.WriteNullValue(); break;
            case string text: json.WriteStringValue(text); break;
            case bool flag: json.WriteBooleanValue(flag); break;
            // A boxed enum doesn't match the int case, so it needs its own, and goes out as its
            // number.
            case Enum number: json.WriteNumberValue(Convert.ToInt32(number)); break;
            case int number: json.WriteNumberValue(number); break;
            case long number: json.WriteNumberValue(number); break;
            case float number: json.WriteNumberValue(number); break;
            case double number: json.WriteNumberValue(number); break;
            // A NamedValues is itself such a sequence and lands here as an object; a list of them
            // falls to the next case and becomes an array.
            case IEnumerable<(string Name, object? Value)> values:
                json.WriteStartObject();
                foreach (var (name, inner) in values)
                {
                    json.WritePropertyName(name);
                    Write(json, inner);
                }
                json.WriteEndObject();
                break;
            case IEnumerable<NamedValues> reports:
                json.WriteStartArray();
                foreach (var report in reports) Write(json, report);
                json.WriteEndArray();
                break;
            default: throw new ArgumentException($"{value.GetType()} doesn't go into a report");
        }
    }
}

using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Takes what would go to one third party: a line of JSON each, in the order sent. The file lies beside the preferences,
/// begins anew with each run and keeps the last run's lines. Without a folder the lines stay in memory.
/// </summary>
public sealed class Outbox
{
    private static readonly JsonWriterOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };

    private readonly string? path;
    private readonly List<string> lines = [];
    private Task writer = Task.CompletedTask;

    public Outbox(string? folder, string name)
    {
        if (folder is null) return;
        path = Path.Combine(folder, "outbox", name + ".jsonl");
        InBackground(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, "last-run.jsonl"), overwrite: true);
        });
    }

    /// <summary>Only those of an outbox without a file.</summary>
    public IReadOnlyList<string> Lines => lines;

    /// <summary>The values in their order; texts, numbers, flags and lists of such pairs.</summary>
    public void Add(params (string Name, object? Value)[] values)
    {
        using var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes, Readable)) Write(json, values);
        var line = Encoding.UTF8.GetString(bytes.GetBuffer(), 0, (int)bytes.Length);
        if (path is null) lines.Add(line);
        else InBackground(() => File.AppendAllText(path, line + "\n"));
    }

    /// <summary>For the end of the program: returns when all is on disk.</summary>
    public void Finish() => writer.Wait();

    // One after another: each waits for the one before it, and no frame waits for any.
    private void InBackground(Action write) => writer = writer.ContinueWith(_ =>
    {
        try { write(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be written: {failure.Message}");
        }
    }, TaskScheduler.Default);

    private static void Write(Utf8JsonWriter json, object? value)
    {
        switch (value)
        {
            case null: json.WriteNullValue(); break;
            case string text: json.WriteStringValue(text); break;
            case bool flag: json.WriteBooleanValue(flag); break;
            case int number: json.WriteNumberValue(number); break;
            case long number: json.WriteNumberValue(number); break;
            case float number: json.WriteNumberValue(number); break;
            case double number: json.WriteNumberValue(number); break;
            case IEnumerable<(string Name, object? Value)> pairs:
                json.WriteStartObject();
                foreach (var (name, inner) in pairs)
                {
                    json.WritePropertyName(name);
                    Write(json, inner);
                }
                json.WriteEndObject();
                break;
            default: throw new ArgumentException($"{value.GetType()} doesn't go into an outbox");
        }
    }
}

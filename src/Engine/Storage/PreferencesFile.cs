using System.Buffers;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Calyra.Engine;

/// <summary>
/// What a <see cref="Store"/> has on disk. A crash leaves the old state or the new one, and the save before stays beside the
/// last: a damaged file costs no more than one save.
/// </summary>
internal sealed class PreferencesFile(string folder)
{
    private const string FileName = "preferences.json", Checksum = "CHECKSUM", NotThere = "there is no such file";

    // So old, a half-written file belongs to nobody who still runs.
    private static readonly TimeSpan AgeOfRests = TimeSpan.FromHours(1);

    // Whoever edits the file by hand takes out its last line, the checksum, and leaves the comma before it.
    private static readonly JsonDocumentOptions EditedByHand = new() { AllowTrailingCommas = true };

    private static readonly JsonWriterOptions Readable = new()
    {
        Indented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly string path = Path.Combine(folder, FileName), pathBefore = Path.Combine(folder, $"{FileName}.before");
    private readonly ArrayBufferWriter<byte> bytes = new(16 * 1024);

    /// <returns>Null when there is something that can't be opened. It isn't damaged, so nobody may write over it.</returns>
    public Dictionary<string, object>? Read()
    {
        try
        {
            var last = Load(path);
            if (last is { Damage: null, IsSigned: true }) return last.Values;
            var before = Load(pathBefore);
            // Whoever edits it by hand leaves something of it.
            if (last.Damage is null && before.Values.Count > 0 && !last.Values.Keys.Any(before.Values.ContainsKey)) last = ([], false, "nothing in them is known");
            if (last.Damage is null) return last.Values;
            if (last.Damage == NotThere && before.Damage == NotThere) return [];

            var best = before.Damage is null || last.Values.Count == 0 ? before : last;
            var remedy = best.Damage is null ? "the save before takes over" : "what can be read of them counts";
            Log.Error($"The preferences in {path} are damaged, {remedy}: {last.Damage}");
            if (last.Damage != NotThere) SetAside();
            return best.Values;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences in {path} stay as they are, nothing is stored in this run: {failure.Message}");
            return null;
        }
    }

    private static (Dictionary<string, object> Values, bool IsSigned, string? Damage) Load(string path)
    {
        var values = new Dictionary<string, object>();
        try
        {
            var text = File.ReadAllBytes(path);
            using var json = JsonDocument.Parse(text, EditedByHand);
            foreach (var entry in json.RootElement.EnumerateObject())
                values[entry.Name] = entry.Value.ValueKind == JsonValueKind.Number ? entry.Value.GetInt32() : entry.Value.GetString() ?? "";
            var isSigned = values.Remove(Checksum, out var sum);
            return (values, isSigned, !isSigned || sum!.Equals(ChecksumOf(text)) ? null : "the checksum doesn't fit");
        }
        catch (Exception failure) when (failure is FileNotFoundException or DirectoryNotFoundException)
        {
            return (values, false, NotThere);
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or FormatException)
        {
            return (values, false, failure.Message);
        }
    }

    /// <summary>Out of the way of the next save, which would take it for a good one.</summary>
    private void SetAside()
    {
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        File.Move(path, aside, overwrite: true);
        Log.Information($"The damaged preferences are kept as {aside}");
    }

    public void Write(Dictionary<string, object> state)
    {
        Directory.CreateDirectory(folder);
        // Started twice, the program has two writers: each needs a file of its own.
        var fresh = $"{path}.{Environment.ProcessId}.new";
        try
        {
            WriteFile(fresh, state);
            // On Windows this may stop half way. Then there is only the save before.
            if (File.Exists(path)) File.Replace(fresh, path, pathBefore, ignoreMetadataErrors: true);
            else File.Move(fresh, path);
        }
        finally
        {
            if (File.Exists(fresh)) File.Delete(fresh);
        }
        if (state.Count == 0) File.Delete(pathBefore); // Whoever clears everything means it.
        foreach (var rest in Directory.EnumerateFiles(folder, $"{FileName}.*.new"))
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(rest) > AgeOfRests) File.Delete(rest);
    }

    private void WriteFile(string path, Dictionary<string, object> state)
    {
        bytes.ResetWrittenCount();
        using (var json = new Utf8JsonWriter(bytes, Readable))
        {
            json.WriteStartObject();
            foreach (var (key, value) in state)
            {
                if (value is int number) json.WriteNumber(key, number);
                else json.WriteString(key, (string)value);
            }
            json.WritePropertyName(Checksum);
            json.Flush();
            json.WriteNumberValue(ChecksumOf(bytes.WrittenSpan));
            json.WriteEndObject();
        }
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(bytes.WrittenSpan);
        file.Flush(flushToDisk: true);
    }

    /// <summary>Of all that stands before its own entry, the last one. Who edits a file by hand takes that out.</summary>
    private static int ChecksumOf(ReadOnlySpan<byte> json)
    {
        var sum = uint.MaxValue;
        foreach (var one in json[..json.LastIndexOf("\"CHECKSUM\""u8)]) sum = BitOperations.Crc32C(sum, one);
        return (int)sum;
    }
}

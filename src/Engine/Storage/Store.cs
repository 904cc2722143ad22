using System.Text.Encodings.Web;
using System.Text.Json;

namespace Calyra.Engine;

/// <summary>
/// Texts and integers under keys. Everything lives in memory; <see cref="Flush"/> hands the whole state to a
/// background writer, which replaces the file in one step, so that a crash leaves the old or the new state.
/// </summary>
public sealed class Store : IDisposable
{
    private const string FileName = "preferences.json";

    // So old, a half-written file belongs to nobody who still runs.
    private static readonly TimeSpan AgeOfRests = TimeSpan.FromHours(1);

    private static readonly JsonWriterOptions Readable = new()
    {
        Indented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly Dictionary<string, object> values = [];
    private readonly string? path;
    private readonly Lock gate = new();
    private Dictionary<string, object>? waiting;
    private Task writer = Task.CompletedTask;
    private Exception? failure;
    private bool isWriting;
    private bool isChanged;
    private bool isHeldBack;
    private bool isCleared;

    /// <summary>Without a folder the store lives in memory only.</summary>
    public Store(string? folder = null)
    {
        Folder = folder;
        if (folder is null) return;
        path = Path.Combine(folder, FileName);
        if (File.Exists(path) && !Load(path) && !SetAside(path)) path = null;
    }

    /// <summary>Other files of the program may lie beside the preferences.</summary>
    public string? Folder { get; }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string missing = "") => values.GetValueOrDefault(key) as string ?? missing;

    public int GetInteger(string key, int missing = 0) => values.GetValueOrDefault(key) is int number ? number : missing;

    public void Set(string key, string text) => Put(key, text);

    public void Set(string key, int number) => Put(key, number);

    public void Delete(string key) => isChanged |= values.Remove(key);

    public void DeleteAll()
    {
        isChanged |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Forgets everything, on disk too, and takes nothing more: the next start is a first one.</summary>
    public void ClearForGood()
    {
        DeleteAll();
        Flush();
        isCleared = true;
    }

    /// <summary>Whatever is changed and flushed meanwhile reaches the disk in one piece, when all of it is done.</summary>
    public void WriteTogether(Action change)
    {
        var belongsToMore = isHeldBack;
        isHeldBack = true;
        try
        {
            change();
        }
        finally
        {
            isHeldBack = belongsToMore;
            Flush();
        }
    }

    /// <summary>Has the present state written to disk, without waiting for it.</summary>
    public void Flush()
    {
        TakeFailure();
        if (path is null || !isChanged || isHeldBack) return;
        isChanged = false;
        var state = new Dictionary<string, object>(values);
        lock (gate)
        {
            waiting = state;
            if (isWriting) return;
            isWriting = true;
            writer = Task.Run(WriteWaiting);
        }
    }

    /// <summary>Flushes and waits until the state is on disk: for the end of the program.</summary>
    public void Dispose()
    {
        Flush();
        writer.Wait();
        TakeFailure();
    }

    private void Put(string key, object value)
    {
        if (isCleared || (values.TryGetValue(key, out var old) && old.Equals(value))) return;
        values[key] = value;
        isChanged = true;
    }

    private void WriteWaiting()
    {
        while (true)
        {
            Dictionary<string, object> state;
            lock (gate)
            {
                if (waiting is null)
                {
                    isWriting = false;
                    return;
                }
                state = waiting;
                waiting = null;
            }

            try
            {
                Write(path!, state);
            }
            catch (Exception failure)
            {
                lock (gate) this.failure = failure;
            }
        }
    }

    // Reported from the owner's thread, because the log listens per thread.
    private void TakeFailure()
    {
        Exception? failure;
        lock (gate) (failure, this.failure) = (this.failure, null);
        if (failure is null) return;
        isChanged = true;
        Log.Error($"The preferences could not be written, the last written state stays: {failure.Message}");
    }

    private static void Write(string path, Dictionary<string, object> state)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Started twice, the program has two writers: each needs a file of its own.
        var fresh = $"{path}.{Environment.ProcessId}.new";
        try
        {
            WriteFile(fresh, state);
            File.Move(fresh, path, overwrite: true);
        }
        finally
        {
            if (File.Exists(fresh)) File.Delete(fresh);
        }
        foreach (var rest in Directory.EnumerateFiles(Path.GetDirectoryName(path)!, $"{FileName}.*.new"))
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(rest) > AgeOfRests) File.Delete(rest);
    }

    private static void WriteFile(string path, Dictionary<string, object> state)
    {
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None);
        using (var json = new Utf8JsonWriter(file, Readable))
        {
            json.WriteStartObject();
            foreach (var (key, value) in state)
            {
                if (value is int number) json.WriteNumber(key, number);
                else json.WriteString(key, (string)value);
            }
            json.WriteEndObject();
        }
        file.Flush(flushToDisk: true);
    }

    private bool Load(string path)
    {
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(path));
            foreach (var entry in json.RootElement.EnumerateObject())
            {
                values[entry.Name] = entry.Value.ValueKind == JsonValueKind.Number
                    ? entry.Value.GetInt32()
                    : entry.Value.GetString() ?? "";
            }
            return true;
        }
        catch (Exception failure)
        {
            values.Clear();
            Log.Error($"The preferences in {path} are damaged, starting afresh: {failure.Message}");
            return false;
        }
    }

    private static bool SetAside(string path)
    {
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        try
        {
            File.Move(path, aside, overwrite: true);
            Log.Information($"The damaged preferences are kept as {aside}");
            return true;
        }
        catch (Exception failure)
        {
            Log.Error($"The damaged preferences could not be set aside, nothing will be stored: {failure.Message}");
            return false;
        }
    }
}

namespace Calyra.Engine;

/// <summary>
/// Texts and integers under keys. Everything lives in memory; <see cref="Flush"/> hands the whole state to a
/// background writer, which replaces the file in one step, so that a crash leaves the old or the new state.
/// </summary>
public sealed class Store : IDisposable
{
    private readonly Dictionary<string, object> values = [];
    private readonly PreferencesFile? file;
    private readonly Lock gate = new();
    private IReadOnlyList<(string Key, string? Text)> trial = [];
    private Dictionary<string, object>? waiting;
    private Task<bool> writer = Task.FromResult(true);
    private Exception? failure;
    private string? reportedFailure;
    private bool isWriting;
    private bool isChanged;
    private bool isHeldBack;
    private bool isCleared;

    /// <summary>Without a folder the store lives in memory only.</summary>
    public Store(string? folder = null)
    {
        Folder = folder;
        if (folder is null) return;
        file = new PreferencesFile(folder);
        if (file.Read() is { } stored) values = stored;
        else file = null;
    }

    /// <summary>Other files of the program may lie beside the preferences.</summary>
    public string? Folder { get; }

    internal bool IsWriting
    {
        get { lock (gate) return isWriting; }
    }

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
        if (file is null || !isChanged || isHeldBack) return;
        isChanged = false;
        var state = new Dictionary<string, object>(values);
        foreach (var (key, text) in trial)
        {
            if (text is null) state.Remove(key);
            else state[key] = text;
        }
        lock (gate)
        {
            waiting = state;
            if (isWriting) return;
            isWriting = true;
            writer = Task.Run(WriteWaiting);
        }
    }

    /// <summary>Flushes for somebody who has to know whether the present state reached the disk. Outside of <see cref="WriteTogether"/>.</summary>
    public Task<bool> Secure()
    {
        Flush();
        return file is null ? Task.FromResult(Folder is null) : writer;
    }

    /// <summary>
    /// Whether the present state reaches the disk together with these texts, and without what has none. Whatever else is written
    /// holds them, too, until the trial ends. Only then should they be set: what the disk refuses has changed nothing.
    /// </summary>
    public Task<bool> SecureWith(IEnumerable<(string Key, string? Text)> texts)
    {
        (trial, isChanged) = ([.. texts], true);
        return Secure();
    }

    /// <summary>Unless its texts are set now, the next flush takes them back.</summary>
    public void EndTrial()
    {
        isChanged |= trial.Count > 0;
        trial = [];
    }

    /// <summary>Flushes and waits until the state is on disk: for the end of the program.</summary>
    public void Dispose()
    {
        EndTrial();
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

    /// <returns>Whether the last state is on disk.</returns>
    private bool WriteWaiting()
    {
        var isWritten = false;
        while (true)
        {
            Dictionary<string, object> state;
            lock (gate)
            {
                if (waiting is null)
                {
                    isWriting = false;
                    return isWritten;
                }
                state = waiting;
                waiting = null;
            }

            try
            {
                file!.Write(state);
                isWritten = true;
            }
            catch (Exception failure)
            {
                isWritten = false;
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

        // A full disk stays full for a while.
        if (failure.Message == reportedFailure) return;
        reportedFailure = failure.Message;
        Log.Error($"The preferences could not be written, the last written state stays: {failure.Message}");
    }
}

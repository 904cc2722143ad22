using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Takes what would go to one third party: a line of JSON each, in the order sent. The file lies beside the preferences,
/// begins anew with each run and keeps the last run's lines. Without a folder the lines stay in memory.
/// </summary>
public sealed class Outbox
{
    private readonly string? path;
    private readonly List<string> lines = [];
    private Task writer = Task.CompletedTask;
    private bool hasFailed;

    public Outbox(string? folder, string name)
    {
        if (folder is null) return;
        path = Path.Combine(folder, "outbox", name + ".jsonl");
        InBackground(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (File.Exists(path)) File.Move(path, Path.ChangeExtension(path, "last-run.jsonl"), overwrite: true);
            File.Create(path).Dispose();
        });
    }

    /// <summary>Only those of an outbox without a file.</summary>
    public IReadOnlyList<string> Lines => lines;

    public void Add(params (string Name, object? Value)[] values)
    {
        var line = new NamedValues(values).ToJson();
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
            if (!hasFailed) Log.Warning($"{path} can't be written: {failure.Message}");
            hasFailed = true;
        }
    }, TaskScheduler.Default);
}

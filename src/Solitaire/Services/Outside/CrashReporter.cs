/*
 * Turns log lines, keys, user ids and exceptions into outbox entries, one for each call, so that
 * they keep the order of the calls.
 */
namespace Calyra.Solitaire;

/// <summary>Gets the notes and keys that explain a crash, and the exceptions themselves.</summary>
public interface ICrashReporter
{
    void Log(string line);
    void SetKey(string name, string value);
    void SetUserId(string id);
    void Report(Exception exception, bool isFatal);
}

public sealed class LocalCrashReporter(Outbox outbox) : ICrashReporter
{
    public IReadOnlyList<string> Sent => outbox.Lines;

    public void Log(string line) => outbox.Add(("log", line));
    public void SetKey(string name, string value) => outbox.Add(("key", name), ("value", value));
    public void SetUserId(string id) => outbox.Add(("user", id));
    /// <summary>
    /// ToString puts type, message, stack trace and inner exceptions into one text. isFatal is only
    /// noted and ends nothing.
    /// </summary>
    public void Report(Exception exception, bool isFatal) => outbox.Add(("exception", exception.ToString()), ("fatal", isFatal));
}

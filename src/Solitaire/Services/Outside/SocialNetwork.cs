/*
 * Writes the app events of a social network to an outbox. Initialize settles at once whether the
 * network counts as initialized, by what IsAvailable says at that moment.
 */
namespace Calyra.Solitaire;

/// <summary>The app events of a social network.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }
    void Initialize(Action completed);
    void ActivateApp();
    void LogAppEvent(string name, float? value = null, params (string Name, object? Value)[] parameters);
}

public sealed class LocalSocialNetwork(Outbox outbox) : ISocialNetwork
{
    public bool IsAvailable { get; set; } = true;
    public bool IsInitialized { get; private set; }
    public IReadOnlyList<string> Sent => outbox.Lines;

    public void Initialize(Action completed)
    {
        IsInitialized = IsAvailable;
        // Called even when the network isn't available, so the caller has to read IsInitialized to
        // learn the outcome.
        completed();
    }

    public void ActivateApp() => outbox.Add(("activated", true));

    public void LogAppEvent(string name, float? value = null, params (string Name, object? Value)[] parameters)
    {
        // Without a value the field is left out; a value of 0 is still written.
        if (value is { } number) outbox.Add(("event", name), ("value", number), ("parameters", parameters));
        else outbox.Add(("event", name), ("parameters", parameters));
    }
}

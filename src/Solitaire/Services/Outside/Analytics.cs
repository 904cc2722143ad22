namespace Calyra.Solitaire;

public enum DependencyStatus { Available, Unavailable }

/// <summary>Counts named events. A parameter is a text, a long or a double.</summary>
public interface IAnalytics
{
    void CheckDependencies(Action<DependencyStatus> completed);
    void LogEvent(string name, params (string Name, object? Value)[] parameters);
    void SetUserProperty(string name, string value);
}

public sealed class LocalAnalytics(Outbox outbox) : IAnalytics
{
    // The names that such a service has for events that many programs know.
    public const string ShareEvent = "share";
    public const string UnlockAchievementEvent = "unlock_achievement";
    public const string AchievementIdParameter = "achievement_id";

    public DependencyStatus Status { get; set; } = DependencyStatus.Available;
    public IReadOnlyList<string> Sent => outbox.Lines;

    public void CheckDependencies(Action<DependencyStatus> completed) => completed(Status);
    public void LogEvent(string name, params (string Name, object? Value)[] parameters) => outbox.Add(("event", name), ("parameters", parameters));
    public void SetUserProperty(string name, string value) => outbox.Add(("user_property", name), ("value", value));
}

using System.Text;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Where our own analytics arrives: topics that take lines of comma-separated values.</summary>
public static class EventStream
{
    /// <returns>None when the settings name no stream.</returns>
    public static HttpRequest? Post(string kind, int version, IEnumerable<(string Key, string Value)> messages)
    {
        var settings = Settings.Current;
        if (settings.EventStreamAddress.Length == 0) return null;
        var records = messages.Select(message => new NamedValues { ("key", message.Key), ("value", message.Value) });
        var body = new NamedValues { ("records", records) }.ToJson();
        var credential = CalyraCommon.ToBase64($"{settings.EventStreamUser}:{settings.EventStreamPassword}");
        return HttpRequest.PostBytes($"{settings.EventStreamAddress.TrimEnd('/')}/topics/{kind}-v{version}-a{(int)settings.Edition}",
            Encoding.UTF8.GetBytes(body), "application/vnd.kafka.json.v2+json").With("Authorization", "Basic " + credential);
    }

    /// <summary>Notes how it went. A server that refuses is a goal of its own; one that can't be reached is everyday life.</summary>
    /// <returns>True when the messages have arrived.</returns>
    public static bool Report(HttpRequest? request, string what, string failureGoal)
    {
        var analytics = Singletons.Instance.AnalyticsManager;
        var result = request?.Result ?? HttpResult.ConnectionError;
        if (result == HttpResult.Success)
        {
            analytics.LogCrashlytics($"Pellix {what} sent");
            return true;
        }
        if (result != HttpResult.ConnectionError) Singletons.Instance.TargetEventsSender.QueueEvent(failureGoal, true, false, false);
        analytics.LogCrashlytics($"Pellix {what} error, result is {result}, error={request?.Error ?? "null"}");
        return false;
    }
}

using System.Globalization;
using System.Text.Json;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Asks our server on some days what it wants of this install, and does it.</summary>
public sealed class PellixPullManager : Component
{
    private const int ShortestEventName = 4;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static GameManagerData Install => GameManager.GameManagerData;

    protected override void OnCreated() => Singletons.Instance.PellixPullManager = this;

    public void PellixPull()
    {
        if (!Install.CachedShouldPullPellix || Settings.Current.PellixAddress is not { Length: > 0 } address) return;
        Install.NumberOfPellixPulls++;
        Run(PellixPullWebRequest(address));
    }

    private IEnumerator<Wait?> PellixPullWebRequest(string address)
    {
        var (player, edition) = (Install.LongPlayerId, (int)Settings.Current.Edition);
        var check = CalyraCommon.ServerMD5Sum($"{player}{edition}{GameManager.InternalVersionNumber}");
        var request = HttpRequest.Get(
            $"{address}pull?p={player}&a={edition}&i={GameManager.InternalVersionNumber}&d={GameManager.GetDaysSinceInstall()}&h={check}");
        yield return request;
        if (request is { Result: HttpResult.Success, Text: { Length: > 0 } answer }) ParseAndExecutePullResult(answer);
    }

    /// <summary>Each wish stands for itself: one that can't be read doesn't stop the others.</summary>
    public void ParseAndExecutePullResult(string pullResult) => Try(() =>
    {
        using var json = JsonDocument.Parse(pullResult);
        var wishes = json.RootElement;
        Try(() =>
        {
            if (IsTrue(wishes, "sendMetadata")) SendMetadataAgain();
        });
        Try(() =>
        {
            if (!wishes.TryGetProperty("events", out var events) || events.ValueKind != JsonValueKind.Array) return;
            foreach (var goal in events.EnumerateArray()) Forward(goal);
        });
        Try(() =>
        {
            if (wishes.TryGetProperty("co", out var cost) && cost.ValueKind == JsonValueKind.String
                && int.TryParse(cost.GetString(), CultureInfo.InvariantCulture, out var value) && value > 0)
                Install.Co = value;
        });
    });

    private static void SendMetadataAgain()
    {
        GameManager.SetShouldSendPellixMetadata(PellixMetadataSendReason.PULL_RESEND);
        Singletons.Instance.PellixManager.UpdateAndSendEvents(PellixOccasion.SERVER_ASKS);
    }

    private static void Forward(JsonElement goal)
    {
        if (!goal.TryGetProperty("name", out var text) || text.ValueKind != JsonValueKind.String) return;
        var name = text.GetString()!.Trim();
        if (name.Length < ShortestEventName || GameManager.TargetRevenueSentEvents.Contains(name)) return;
        Singletons.Instance.TargetEventsSender.QueueEvent(name, IsTrue(goal, "fi"), IsTrue(goal, "ap"), IsTrue(goal, "fb"));
        GameManager.TargetRevenueEventSent(name);
    }

    private static bool IsTrue(JsonElement json, string name) => json.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.True;

    private static void Try(Action execute) => CalyraCommon.Try(ErrorSource.PELLIX_PULL_MANAGER, execute);
}

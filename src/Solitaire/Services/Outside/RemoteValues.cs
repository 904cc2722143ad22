using System.Globalization;
using System.Text.Json;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Named values that whoever runs the program can change from afar. Reading one may throw.</summary>
public interface IRemoteValues
{
    void SetDefaults(IReadOnlyDictionary<string, string> defaults);

    /// <summary>Always asks the server. The step goes on when the answer is there.</summary>
    IEnumerator<Wait?> Fetch();

    /// <summary>What went wrong with the last fetch, null when nothing did.</summary>
    string? FetchFailure { get; }

    /// <summary>The fetched values hold from now on.</summary>
    void Activate();

    string GetText(string key);
    int GetInteger(string key);
    bool GetFlag(string key);
}

/// <summary>A flat JSON object at an address of the settings, or what stands in for it without an address.</summary>
public sealed class LocalRemoteValues(Dictionary<string, JsonElement> withoutAddress) : IRemoteValues
{
    private IReadOnlyDictionary<string, string> defaults = new Dictionary<string, string>();
    private Dictionary<string, string> fetched = withoutAddress.ToDictionary(entry => entry.Key, entry => entry.Value.ToString());
    private Dictionary<string, string> active = [];

    public string? FetchFailure { get; private set; }

    public void SetDefaults(IReadOnlyDictionary<string, string> defaults) => this.defaults = defaults;

    public IEnumerator<Wait?> Fetch()
    {
        FetchFailure = null;
        if (Settings.Current.RemoteConfigAddress is not { Length: > 0 } address) yield break;
        var request = HttpRequest.Get(address);
        yield return request;
        if (request.Result != HttpResult.Success) FetchFailure = $"{request.Result}, {request.Error}";
        else Read(request.Text);
    }

    private void Read(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            fetched = json.RootElement.EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value.ToString());
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or ArgumentException)
        {
            FetchFailure = "the values can't be read, " + failure.Message;
        }
    }

    public void Activate() => active = fetched;

    public string GetText(string key) => active.GetValueOrDefault(key) ?? defaults.GetValueOrDefault(key, "");

    public int GetInteger(string key) => int.Parse(GetText(key), CultureInfo.InvariantCulture);

    public bool GetFlag(string key) => GetText(key).ToLowerInvariant() switch
    {
        "true" or "1" => true,
        "false" or "0" or "" => false,
        var other => throw new FormatException($"{key} is neither true nor false but {other}"),
    };
}

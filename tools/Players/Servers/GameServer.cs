using System.Net;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Nodes;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>
/// Stands in for the server of the game. What it knows lies in a folder, with the settings that lead the game to it. Scripts
/// are found by their names, whatever version or edition asks.
/// </summary>
public sealed class GameServer : IDisposable
{
    private const string Root = "calyraapps/", TestFolder = "test/";

    private readonly LocalServer server;

    public GameServer(string folder, int port = 0)
    {
        Directory.CreateDirectory(folder);
        server = new LocalServer(port) { Respond = Respond };
        SettingsFile = Path.GetFullPath(Path.Combine(folder, "settings.json"));
        Settings = WriteSettings();
        new LeaderboardScripts(folder, Settings.ServerKey).AddTo(this);
        new MigrationScripts(folder, Settings.ServerKey).AddTo(this);
        Scripts["sn9.php"] = fields => KeepSnapshot(folder, fields);
    }

    /// <summary>Gets the fields of a request and answers with a text.</summary>
    public delegate string Script(IReadOnlyDictionary<string, string> fields);

    /// <summary>By file name; those for tests begin with "test/".</summary>
    public Dictionary<string, Script> Scripts { get; } = [];

    public string SettingsFile { get; }
    public Settings Settings { get; }
    public IReadOnlyList<LocalServer.Arrival> Arrivals => server.Arrivals;

    /// <summary>Whatever else the file says stays in it; the key is drawn once.</summary>
    private Settings WriteSettings()
    {
        var settings = File.Exists(SettingsFile) ? JsonNode.Parse(File.ReadAllText(SettingsFile))!.AsObject() : [];
        settings[nameof(Settings.ServerAddress)] = server.Address + Root;
        settings[nameof(Settings.ServerKey)] ??= Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        File.WriteAllText(SettingsFile, settings.ToJsonString(new JsonSerializerOptions { WriteIndented = true }));
        return new Settings { ServerAddress = (string)settings[nameof(Settings.ServerAddress)]!, ServerKey = (string)settings[nameof(Settings.ServerKey)]! };
    }

    private (int Status, string Text) Respond(LocalServer.Arrival arrival)
    {
        var parts = arrival.Target.Split('?', 2);
        var name = parts[0][(parts[0].LastIndexOf('/') + 1)..];
        if (parts[0].StartsWith($"/{Root}{TestFolder}")) name = TestFolder + name;
        return Scripts.TryGetValue(name, out var script) ? (200, script(ReadFields($"{parts.ElementAtOrDefault(1)}&{arrival.Body}"))) : (404, "");
    }

    /// <summary>Its text is the one part of the request that has no name.</summary>
    private static string KeepSnapshot(string folder, IReadOnlyDictionary<string, string> fields)
    {
        var text = fields.Keys.First(name => name.StartsWith('{') || name.StartsWith("%7B"));
        File.WriteAllText(Path.Combine(folder, $"snapshot-{int.Parse(fields["p"])}.json"), Uri.UnescapeDataString(text));
        return "";
    }

    private static Dictionary<string, string> ReadFields(string text)
    {
        var fields = new Dictionary<string, string>();
        foreach (var pair in text.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(pair => pair.Split('=', 2)))
            fields[pair[0]] = WebUtility.UrlDecode(pair.ElementAtOrDefault(1) ?? "");
        return fields;
    }

    public void Dispose() => server.Dispose();
}

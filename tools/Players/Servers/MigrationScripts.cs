/*
 * Adds two scripts to a GameServer that carry a player's data between devices. Export writes the
 * given fields to a JSON file named after a random code and returns that code; Import takes the
 * code and returns the stored fields if both programs have the same version. Both first check a
 * keyed hash of some of the fields. Successful replies are a status digit and values parted by
 * "~".
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Calyra.Players;

/// <summary>Keeps what a player takes to another device, for two days under a code. Each code is a file in the folder.</summary>
public sealed class MigrationScripts(string folder, string key)
{
    private const string Failed = "5", NotFound = "1", NewProgramIsTooOld = "3", OldProgramIsTooOld = "4", Done = "0";
    private const string Characters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
    private const int CodeLength = 5;

    private static readonly TimeSpan Lifetime = TimeSpan.FromHours(48);

    private readonly string folder = Path.Combine(folder, "migrations");

    private sealed record Luggage(string Version, string Sessions, string Name, string Statistics, string Ladder);

    public void AddTo(GameServer server)
    {
        server.Scripts["migrate-export.php"] = Export;
        server.Scripts["migrate-import.php"] = Import;
    }

    private string Export(IReadOnlyDictionary<string, string> fields)
    {
        string Field(string name) => fields.GetValueOrDefault(name, "");
        if (!IsSigned(fields, Field("pid") + Field("ns") + Field("iv"))) return "1~";
        Directory.CreateDirectory(folder);
        string code;
        // 36 characters in 5 places give 60,466,176 codes. One whose file still exists, even an
        // expired one, is drawn again.
        do code = RandomNumberGenerator.GetString(Characters, CodeLength);
        while (File.Exists(FileOf(code)));
        // The name loses its "~", since Import joins the fields with that sign and one more would
        // shift those after it.
        File.WriteAllText(FileOf(code), JsonSerializer.Serialize(
            new Luggage(Field("sv"), Field("ns"), Field("pn").Replace('~', ' '), Field("gstats"), Field("gzivodazura"))));
        return $"{Done}~{code}";
    }

    private string Import(IReadOnlyDictionary<string, string> fields)
    {
        var code = fields.GetValueOrDefault("m", "");
        if (!IsSigned(fields, code + fields.GetValueOrDefault("iv"))) return Failed;

        // A code is no path.
        if (code.Length != CodeLength || !code.All(Characters.Contains) || !File.Exists(FileOf(code))) return NotFound;
        if (DateTime.UtcNow - File.GetLastWriteTimeUtc(FileOf(code)) > Lifetime)
        {
            File.Delete(FileOf(code));
            return NotFound;
        }
        var (version, sessions, name, statistics, ladder) = JsonSerializer.Deserialize<Luggage>(File.ReadAllText(FileOf(code)))!;
        // The importing program's version is compared with the stored one: 7 against a stored 9
        // gives "3", 9 against 7 gives "4". The file stays after a success, so the code works
        // again until it expires.
        return int.Parse(fields.GetValueOrDefault("sv", "0")).CompareTo(int.Parse(version)) switch
        {
            < 0 => NewProgramIsTooOld,
            > 0 => OldProgramIsTooOld,
            _ => $"{Done}~{sessions}~{name}~{statistics}~{ladder}",
        };
    }

    private string FileOf(string code) => Path.Combine(folder, code + ".json");

    /// <summary>
    /// The sender must join the same values in the same order, with the key last, and write the
    /// hash in lower case. A missing "h" is null and never matches.
    /// </summary>
    private bool IsSigned(IReadOnlyDictionary<string, string> fields, string values) =>
        fields.GetValueOrDefault("h") == Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(values + key)));
}

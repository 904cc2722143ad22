using System.Text.Json;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// What the stand-ins answer in place of third parties, to try that by hand and in tests. Read from sdk.json beside the
/// preferences; each stand-in has a section of its own.
/// </summary>
public sealed class SdkAnswers
{
    private const string FileName = "sdk.json";

    private static readonly JsonSerializerOptions Options = new() { PropertyNamingPolicy = JsonNamingPolicy.CamelCase, RespectNullableAnnotations = true };

    /// <summary>Values of the server while the settings name no address for them.</summary>
    public Dictionary<string, JsonElement> Remote { get; init; } = [];
    public ConsentAnswers Consent { get; init; } = new();

    /// <summary>Without them there is no advertisement service.</summary>
    public AdAnswers? Ads { get; init; }

    public static SdkAnswers Beside(Store store)
    {
        if (store.Folder is null || Path.Combine(store.Folder, FileName) is var path && !File.Exists(path)) return new SdkAnswers();
        try
        {
            return Parse(File.ReadAllText(path));
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read, the program runs without it: {failure.Message}");
            return new SdkAnswers();
        }
    }

    public static SdkAnswers Parse(string json) => JsonSerializer.Deserialize<SdkAnswers>(json, Options) ?? new SdkAnswers();
}

using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Serialization;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// What belongs to whoever runs the program: its edition, accounts, keys and addresses. Read from settings.json beside
/// the program, or from the file that CALYRA_SETTINGS names. An empty address means that nothing is sent there.
/// </summary>
public sealed class Settings
{
    private static readonly Lazy<Settings> Stored = new(Load);

    [ThreadStatic] private static Settings? current;

    /// <summary>The stored settings, unless this thread was given others; null gives it the stored ones back.</summary>
    [AllowNull]
    public static Settings Current
    {
        get => current ?? Stored.Value;
        set => current = value;
    }

    public ApplicationType Edition { get; init; } = ApplicationType.ANDROID_COLLECTION;

    public string PlatformAppId { get; init; } = "";
    public string WebSite { get; init; } = "";
    public string SupportMail { get; init; } = "";
    public string PrivacyMail { get; init; } = "";
    public string PrivacyPolicyAddress { get; init; } = "";

    /// <summary>Base address of the leaderboard, usage and migration scripts, ending in "calyraapps/".</summary>
    public string ServerAddress { get; init; } = "";

    /// <summary>Goes into the check value of requests to the scripts.</summary>
    public string ServerKey { get; init; } = "";

    /// <summary>Base address of our own analytics, ending in "api/v1/".</summary>
    public string PellixAddress { get; init; } = "";

    /// <summary>A flat JSON object with the values that <see cref="FirebaseRemoteConfigManager"/> reads.</summary>
    public string RemoteConfigAddress { get; init; } = "";

    public string EventStreamAddress { get; init; } = "";
    public string EventStreamUser { get; init; } = "";
    public string EventStreamPassword { get; init; } = "";

    public string InterstitialAdId { get; init; } = "";
    public string FallbackInterstitialAdId { get; init; } = "";
    public string RewardedAdId { get; init; } = "";
    public string BannerAdId { get; init; } = "";
    public string IronSourceAppKey { get; init; } = "";

    private static Settings Load()
    {
        var path = Environment.GetEnvironmentVariable("CALYRA_SETTINGS") ?? Path.Combine(AppContext.BaseDirectory, "settings.json");
        if (!File.Exists(path)) return new Settings();
        try
        {
            var options = new JsonSerializerOptions { Converters = { new JsonStringEnumConverter(namingPolicy: null, allowIntegerValues: false) }, RespectNullableAnnotations = true };
            return JsonSerializer.Deserialize<Settings>(File.ReadAllText(path), options) ?? new Settings();
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            // The failure's own text may quote a key.
            Log.Error($"The settings in {path} can't be read ({failure.GetType().Name}), the program runs without them");
            return new Settings();
        }
    }
}

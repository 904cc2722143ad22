namespace Calyra.Solitaire;

/// <summary>The editions built from this one program.</summary>
public enum ApplicationType
{
    ANDROID_COLLECTION = 0,
    IOS_COLLECTION = 1,
    ANDROID_SPIDER = 2,
    ANDROID_FREECELL = 3,
    ANDROID_SOLITAIRE = 4,
}

/// <summary>
/// What differs between the editions. Accounts and keys belong to the running program's edition only, so every row
/// takes them from the settings.
/// </summary>
public sealed class ApplicationParameters
{
    public required SolitaireType DefaultGame { get; init; }

    /// <summary>The game types in the order in which they are offered.</summary>
    public required IReadOnlyList<SolitaireType> AllGames { get; init; }

    public required string PlatformCodeForLeaderboardServer { get; init; }
    public required string ServerScriptsFolderPrefix { get; init; }
    public required string IronSourceInterstitialPlacement { get; init; }
    public required int NumberOfThemesRewards { get; init; }
    public required string NotificationsChannelId { get; init; }

    public string PlatformAppId => Settings.Current.PlatformAppId;
    public string DefaultPrimaryInterstitialAdId => Settings.Current.InterstitialAdId;
    public string DefaultFallbackInterstitialAdId => Settings.Current.FallbackInterstitialAdId;
    public string DefaultRewardedAdId => Settings.Current.RewardedAdId;
    public string DefaultBannerAdId => Settings.Current.BannerAdId;
    public string IronSourceAppKey => Settings.Current.IronSourceAppKey;
}

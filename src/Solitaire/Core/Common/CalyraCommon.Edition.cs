namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    public static ApplicationParameters GetApplicationParameters() =>
        Dictionaries.ApplicationDictionary.TryGetValue(Settings.Current.Edition, out var parameters)
            ? parameters
            : throw new InvalidOperationException("Unknown application type2 = " + Settings.Current.Edition);

    /// <summary>A program that no store offers has no page there.</summary>
    public static void OpenStorePage()
    {
        if (GetApplicationParameters().PlatformAppId is { Length: > 0 } id) Device.OpenAddress("market://details?id=" + id);
    }

    /// <summary>Where the server has its scripts, without a slash at the end. None when the settings name no server.</summary>
    public static string? ServerUrl => Settings.Current.ServerAddress is { Length: > 0 } server ? $"{server.TrimEnd('/')}/{GameManager.ServerUrlVersion}" : null;

    /// <summary>Each edition may have scripts of its own in a folder.</summary>
    public static string? GetScriptAddress(string script)
    {
        var folder = GetApplicationParameters().ServerScriptsFolderPrefix;
        return ServerUrl is { } server ? $"{server}/{(folder.Length > 0 ? folder + "/" : "")}{script}" : null;
    }

    /// <summary>Tells the editions apart in the subject of a feedback mail.</summary>
    public static string GetApplicationCode() => Settings.Current.Edition switch
    {
        ApplicationType.ANDROID_COLLECTION => "ac",
        ApplicationType.IOS_COLLECTION => "ic",
        ApplicationType.ANDROID_SPIDER => "s",
        ApplicationType.ANDROID_FREECELL => "f",
        ApplicationType.ANDROID_SOLITAIRE => "so",
        _ => "u",
    };

    public static IReadOnlyList<int> GetDefaultRewardsOrder() => Settings.Current.Edition == ApplicationType.ANDROID_FREECELL
        ? Constants.DEFAULT_REWARDS_ORDER_FREECELL_APP
        : Constants.DEFAULT_REWARDS_ORDER;

    public static IReadOnlyList<int> GetDefaultWinsPerReward() => Settings.Current.Edition == ApplicationType.ANDROID_FREECELL
        ? Constants.DEFAULT_WINS_PER_REWARD_FREECELL_APP
        : Constants.DEFAULT_WINS_PER_REWARD;
}

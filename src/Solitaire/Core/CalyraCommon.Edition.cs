/*
 * Answers small questions that depend on the edition, the language, the region, a suit or a level
 * number. It holds no state: the answers come from Settings.Current, the singletons or the
 * arguments at each call. An unknown edition makes GetApplicationParameters throw, and
 * GetPlatformAppId with it, while the application code and the reward defaults fall back to a
 * general value.
 */
namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    /// <summary>
    /// Throwing spares the callers a check for null. A new edition needs its entry in
    /// ApplicationDictionary before anything asks for its parameters.
    /// </summary>
    public static ApplicationParameters GetApplicationParameters() =>
        Dictionaries.ApplicationDictionary.TryGetValue(Settings.Current.Edition, out var parameters)
            ? parameters
            : throw new InvalidOperationException("Unknown application type2 = " + Settings.Current.Edition);

    public static string GetPlatformAppId() => GetApplicationParameters().PlatformAppId;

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

    /// <summary>The code that the servers know a language by; Czech isn't the ISO one.</summary>
    public static string GetIsoLanguageCode(Language language) => language switch
    {
        Language.ENGLISH => "en",
        Language.SPANISH => "es",
        Language.PORTUGUESE => "pt",
        Language.ITALIAN => "it",
        Language.FRENCH => "fr",
        Language.GERMAN => "de",
        Language.HEBREW => "he",
        Language.CZECH => "cz",
        Language.DANISH => "da",
        Language.CHINESE => "zh",
        Language.JAPANESE => "ja",
        Language.KOREAN => "ko",
        Language.RUSSIAN => "ru",
        Language.NORWEGIAN => "nb",
        Language.SWEDISH => "sv",
        Language.DUTCH => "nl",
        Language.SERBIAN => "sr",
        Language.CROATIAN => "hr",
        Language.SLOVAK => "sk",
        Language.INDONESIAN => "id",
        Language.POLISH => "pl",
        Language.ROMANIAN => "ro",
        Language.HUNGARIAN => "hu",
        Language.UKRAINIAN => "uk",
        Language.FINNISH => "fi",
        Language.GREEK => "el",
        Language.TURKISH => "tr",
        Language.ARABIC => "ar",
        Language.BULGARIAN => "bg",
        _ => "xx",
    };

    /// <summary>By the region that the server told last.</summary>
    public static bool IsRussianPlayer() => Singletons.Instance.GameManager.GameManagerData.CachedRegion == Constants.PLAYER_REGION_RU;

    /// <summary>
    /// Works by parity, so Suit must number the colours alternately: 1 and 2 are opposite, 0 and 2
    /// alike. Reordering the enum would change the answer.
    /// </summary>
    public static bool AreSuitsOfOppositeColor(Suit suit1, Suit suit2) => (int)suit1 % 2 != (int)suit2 % 2;

    /// <summary>
    /// A new list at each call, in the enum's ascending order. The suit itself drops out because
    /// its parity equals its own; for 1 among 0 to 3 the result is 0 and 2.
    /// </summary>
    public static List<Suit> GetOppositeColorSuits(Suit suit) =>
        Enum.GetValues<Suit>().Where(other => AreSuitsOfOppositeColor(suit, other)).ToList();

    /// <summary>Left, top, right and bottom margin. Numbers that begin with a 1 look off centre without it.</summary>
    public static (int Left, int Top, int Right, int Bottom) LevelNumberOffsetInsideBadge(int levelNumber) =>
        (0, 0, levelNumber is 1 or >= 10 and <= 19 ? 5 : 0, 0);

    public static IReadOnlyList<int> GetDefaultRewardsOrder() => Settings.Current.Edition == ApplicationType.ANDROID_FREECELL
        ? Constants.DEFAULT_REWARDS_ORDER_FREECELL_APP
        : Constants.DEFAULT_REWARDS_ORDER;

    /// <summary>
    /// Tests the edition just as GetDefaultRewardsOrder does, so that order and win counts belong
    /// together. An edition with lists of its own needs a branch in both.
    /// </summary>
    public static IReadOnlyList<int> GetDefaultWinsPerReward() => Settings.Current.Edition == ApplicationType.ANDROID_FREECELL
        ? Constants.DEFAULT_WINS_PER_REWARD_FREECELL_APP
        : Constants.DEFAULT_WINS_PER_REWARD;
}

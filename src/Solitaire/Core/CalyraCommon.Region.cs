namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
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
}

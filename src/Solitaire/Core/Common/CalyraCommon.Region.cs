namespace Calyra.Solitaire;

public static partial class CalyraCommon
{
    public static string GetIsoLanguageCode(Language language) => Dictionaries.LanguageDictionary.GetValueOrDefault(language)?.ServerCode ?? "xx";

    /// <summary>By the region that the server told last.</summary>
    public static bool IsRussianPlayer() => Singletons.Instance.RemoteConfigManager.PlayerRegion == Constants.PLAYER_REGION_RU;
}

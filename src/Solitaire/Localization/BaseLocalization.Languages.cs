namespace Calyra.Solitaire;

public abstract partial class BaseLocalization
{
    // The default player name is stored as it is shown, so the Hebrew one runs backwards.
    private static readonly Dictionary<Language, (string OwnName, string DefaultPlayerName)> Languages = new()
    {
        [Language.ENGLISH] = ("English", "Anonymous"),
        [Language.SPANISH] = ("Español", "Anónimo"),
        [Language.PORTUGUESE] = ("Português", "Anônimo"),
        [Language.ITALIAN] = ("Italiano", "Anonimo"),
        [Language.FRENCH] = ("Français", "Anonyme"),
        [Language.GERMAN] = ("Deutsch", "Anonym"),
        [Language.HEBREW] = ("עברית", "ימינונא"),
        [Language.CZECH] = ("Čeština", "Anonymní"),
        [Language.DANISH] = ("Dansk", "Anonym"),
        [Language.CHINESE] = ("中文", "匿名"),
        [Language.JAPANESE] = ("日本語", "匿名"),
        [Language.KOREAN] = ("한국어", "익명"),
        [Language.RUSSIAN] = ("Русский", "Аноним"),
        [Language.NORWEGIAN] = ("Norsk", "Anonym"),
        [Language.SWEDISH] = ("Svenska", "Anonym"),
        [Language.DUTCH] = ("Nederlands", "Anoniem"),
        [Language.SERBIAN] = ("Srpski", "Anoniman"),
        [Language.CROATIAN] = ("Hrvatski", "Anoniman"),
        [Language.SLOVAK] = ("Slovenčina", "Anonymný"),
        [Language.INDONESIAN] = ("Bahasa Indonesia", "Anonim"),
        [Language.POLISH] = ("Polski", "Anonim"),
        [Language.ROMANIAN] = ("Română", "Anonim"),
        [Language.HUNGARIAN] = ("Magyar", "Anoním"),
        [Language.UKRAINIAN] = ("Українська", "Анонім"),
        [Language.FINNISH] = ("Suomi", "Anonyymi"),
        [Language.GREEK] = ("Ελληνικά", "Ανώνυμος"),
        [Language.TURKISH] = ("Türkçe", "Misafir"),
        [Language.ARABIC] = ("العربية", "Anonymous"),
        [Language.BULGARIAN] = ("Български", "Анонимен"),
    };

    /// <summary>The language's own name, in the order in which plain labels show characters.</summary>
    public string LanguageNativeText(Language language)
    {
        var name = Languages.TryGetValue(language, out var row) ? row.OwnName : Languages[Language.ENGLISH].OwnName;
        return language switch
        {
            Language.HEBREW => CalyraCommon.ReverseString(name),
            Language.ARABIC => ArabicShaping.Shape(name),
            _ => name,
        };
    }

    public string DefaultPlayerNameInCurrentLanguage() => DefaultPlayerNameForLanguage(Language);

    public string DefaultPlayerNameForLanguage(Language language) =>
        Languages.TryGetValue(language, out var row) ? row.DefaultPlayerName : Languages[Language.ENGLISH].DefaultPlayerName;

    /// <summary>Players who never chose a name are anonymous in the reader's language.</summary>
    public string IfNameIsDefaultConvertItToTheAppLanguage(string name) =>
        Languages.Values.Any(row => row.DefaultPlayerName == name) ? DefaultPlayerNameInCurrentLanguage() : name;

    // The two languages of the start-up choice, whichever of them is current.
    public string WhereToChangeLanguageInstructionsEnglishText() => "You can always change the language from the options menu";
    public string WhereToChangeLanguageInstructionsSerbianText() => "Uvek možete da promenite jezik preko menija sa opcijama";
}

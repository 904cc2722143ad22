namespace Calyra.Solitaire;

/// <summary>What is known of a language whichever one the program speaks.</summary>
/// <param name="ServerCode">The code that the servers know it by; Czech isn't the ISO one.</param>
/// <param name="DeviceCodes">How devices call it that are set to it.</param>
/// <param name="DefaultPlayerName">Stored as it is shown, so the Hebrew one runs backwards.</param>
public sealed record LanguageFacts(string ServerCode, string DeviceCodes, string OwnName, string DefaultPlayerName)
{
    public static IReadOnlyDictionary<Language, LanguageFacts> All { get; } = new Dictionary<Language, LanguageFacts>
    {
        [Language.ENGLISH] = new("en", "en", "English", "Anonymous"),
        [Language.SPANISH] = new("es", "es", "Español", "Anónimo"),
        [Language.PORTUGUESE] = new("pt", "pt", "Português", "Anônimo"),
        [Language.ITALIAN] = new("it", "it", "Italiano", "Anonimo"),
        [Language.FRENCH] = new("fr", "fr", "Français", "Anonyme"),
        [Language.GERMAN] = new("de", "de", "Deutsch", "Anonym"),
        [Language.HEBREW] = new("he", "he iw", "עברית", "ימינונא"),
        [Language.CZECH] = new("cz", "cs", "Čeština", "Anonymní"),
        [Language.DANISH] = new("da", "da", "Dansk", "Anonym"),
        [Language.CHINESE] = new("zh", "zh", "中文", "匿名"),
        [Language.JAPANESE] = new("ja", "ja", "日本語", "匿名"),
        [Language.KOREAN] = new("ko", "ko", "한국어", "익명"),
        [Language.RUSSIAN] = new("ru", "ru", "Русский", "Аноним"),
        [Language.NORWEGIAN] = new("nb", "nb nn no", "Norsk", "Anonym"),
        [Language.SWEDISH] = new("sv", "sv", "Svenska", "Anonym"),
        [Language.DUTCH] = new("nl", "nl", "Nederlands", "Anoniem"),
        [Language.SERBIAN] = new("sr", "sr bs sh", "Srpski", "Anoniman"),
        [Language.CROATIAN] = new("hr", "hr", "Hrvatski", "Anoniman"),
        [Language.SLOVAK] = new("sk", "sk", "Slovenčina", "Anonymný"),
        [Language.INDONESIAN] = new("id", "id in", "Bahasa Indonesia", "Anonim"),
        [Language.POLISH] = new("pl", "pl", "Polski", "Anonim"),
        [Language.ROMANIAN] = new("ro", "ro", "Română", "Anonim"),
        [Language.HUNGARIAN] = new("hu", "hu", "Magyar", "Anoním"),
        [Language.UKRAINIAN] = new("uk", "uk", "Українська", "Анонім"),
        [Language.FINNISH] = new("fi", "fi", "Suomi", "Anonyymi"),
        [Language.GREEK] = new("el", "el", "Ελληνικά", "Ανώνυμος"),
        [Language.TURKISH] = new("tr", "tr", "Türkçe", "Misafir"),
        [Language.ARABIC] = new("ar", "ar", "العربية", "Anonymous"),
        [Language.BULGARIAN] = new("bg", "bg", "Български", "Анонимен"),
    };

    /// <summary>How lists show them.</summary>
    public static IReadOnlyList<Language> InLists { get; } =
    [
        Language.ENGLISH, Language.SPANISH, Language.PORTUGUESE, Language.ITALIAN, Language.FRENCH, Language.GERMAN, Language.DUTCH, Language.DANISH,
        Language.SWEDISH, Language.NORWEGIAN, Language.FINNISH, Language.ARABIC, Language.TURKISH, Language.HEBREW, Language.RUSSIAN,
        Language.UKRAINIAN, Language.SERBIAN, Language.CROATIAN, Language.POLISH, Language.CZECH, Language.SLOVAK, Language.GREEK, Language.HUNGARIAN,
        Language.ROMANIAN, Language.BULGARIAN, Language.CHINESE, Language.JAPANESE, Language.KOREAN, Language.INDONESIAN,
    ];

    /// <summary>Offered to players whose device can't tell their language apart from another one.</summary>
    public static IReadOnlyList<Language> EasilyMistaken { get; } = [Language.SERBIAN, Language.CROATIAN, Language.ENGLISH];

    public static IReadOnlyList<Language> Eastern { get; } = [Language.CHINESE, Language.JAPANESE, Language.KOREAN];

    /// <summary>Their name for the mascot's stories is too long for a tab.</summary>
    public static IReadOnlyList<Language> WithLongNameOfStories { get; } =
    [
        Language.SPANISH, Language.PORTUGUESE, Language.FRENCH, Language.GERMAN, Language.JAPANESE, Language.KOREAN, Language.RUSSIAN, Language.SWEDISH,
        Language.DUTCH, Language.POLISH, Language.HUNGARIAN, Language.UKRAINIAN, Language.GREEK, Language.TURKISH, Language.BULGARIAN,
    ];

    /// <summary>Unknown languages count as English.</summary>
    public static LanguageFacts Of(Language language) => All.GetValueOrDefault(language, All[Language.ENGLISH]);

    /// <inheritdoc cref="Of"/>
    public static Language OfDevice(string code) => All.FirstOrDefault(row => row.Value.DeviceCodes.Split(' ').Contains(code)).Key;
}

using static Calyra.Solitaire.Language;

namespace Calyra.Solitaire;

/// <summary>What is known of a language whichever one the program speaks.</summary>
/// <param name="Make">Takes the scales of the language before: those of its three fonts, and that of its lines.</param>
/// <param name="ServerCode">The code that the servers know it by; Czech isn't the ISO one.</param>
/// <param name="DeviceCodes">How devices call it that are set to it.</param>
/// <param name="DefaultPlayerName">Stored as it is shown, so the Hebrew one runs backwards.</param>
public sealed record LanguageFacts(
    Language Language, Func<float, float, float, float, BaseLocalization> Make, string ServerCode, string DeviceCodes, string OwnName, string DefaultPlayerName)
{
    /// <summary>In the order of the lists that players choose from.</summary>
    public static IReadOnlyList<LanguageFacts> All { get; } =
    [
        new(ENGLISH, (a, b, c, d) => new EnglishLocalization(a, b, c, d), "en", "en", "English", "Anonymous"),
        new(SPANISH, (a, b, c, d) => new SpanishLocalization(a, b, c, d), "es", "es", "Español", "Anónimo"),
        new(PORTUGUESE, (a, b, c, d) => new PortugueseLocalization(a, b, c, d), "pt", "pt", "Português", "Anônimo"),
        new(ITALIAN, (a, b, c, d) => new ItalianLocalization(a, b, c, d), "it", "it", "Italiano", "Anonimo"),
        new(FRENCH, (a, b, c, d) => new FrenchLocalization(a, b, c, d), "fr", "fr", "Français", "Anonyme"),
        new(GERMAN, (a, b, c, d) => new GermanLocalization(a, b, c, d), "de", "de", "Deutsch", "Anonym"),
        new(DUTCH, (a, b, c, d) => new DutchLocalization(a, b, c, d), "nl", "nl", "Nederlands", "Anoniem"),
        new(DANISH, (a, b, c, d) => new DanishLocalization(a, b, c, d), "da", "da", "Dansk", "Anonym"),
        new(SWEDISH, (a, b, c, d) => new SwedishLocalization(a, b, c, d), "sv", "sv", "Svenska", "Anonym"),
        new(NORWEGIAN, (a, b, c, d) => new NorwegianLocalization(a, b, c, d), "nb", "nb nn no", "Norsk", "Anonym"),
        new(FINNISH, (a, b, c, d) => new FinnishLocalization(a, b, c, d), "fi", "fi", "Suomi", "Anonyymi"),
        new(ARABIC, (a, b, c, d) => new ArabicLocalization(a, b, c, d), "ar", "ar", "العربية", "Anonymous"),
        new(TURKISH, (a, b, c, d) => new TurkishLocalization(a, b, c, d), "tr", "tr", "Türkçe", "Misafir"),
        new(HEBREW, (a, b, c, d) => new HebrewLocalization(a, b, c, d), "he", "he iw", "עברית", "ימינונא"),
        new(RUSSIAN, (a, b, c, d) => new RussianLocalization(a, b, c, d), "ru", "ru", "Русский", "Аноним"),
        new(UKRAINIAN, (a, b, c, d) => new UkrainianLocalization(a, b, c, d), "uk", "uk", "Українська", "Анонім"),
        new(SERBIAN, (a, b, c, d) => new SerbianLocalization(a, b, c, d), "sr", "sr bs sh", "Srpski", "Anoniman"),
        new(CROATIAN, (a, b, c, d) => new CroatianLocalization(a, b, c, d), "hr", "hr", "Hrvatski", "Anoniman"),
        new(POLISH, (a, b, c, d) => new PolishLocalization(a, b, c, d), "pl", "pl", "Polski", "Anonim"),
        new(CZECH, (a, b, c, d) => new CzechLocalization(a, b, c, d), "cz", "cs", "Čeština", "Anonymní"),
        new(SLOVAK, (a, b, c, d) => new SlovakLocalization(a, b, c, d), "sk", "sk", "Slovenčina", "Anonymný"),
        new(GREEK, (a, b, c, d) => new GreekLocalization(a, b, c, d), "el", "el", "Ελληνικά", "Ανώνυμος"),
        new(HUNGARIAN, (a, b, c, d) => new HungarianLocalization(a, b, c, d), "hu", "hu", "Magyar", "Anoním"),
        new(ROMANIAN, (a, b, c, d) => new RomanianLocalization(a, b, c, d), "ro", "ro", "Română", "Anonim"),
        new(BULGARIAN, (a, b, c, d) => new BulgarianLocalization(a, b, c, d), "bg", "bg", "Български", "Анонимен"),
        new(CHINESE, (a, b, c, d) => new ChineseLocalization(a, b, c, d), "zh", "zh", "中文", "匿名"),
        new(JAPANESE, (a, b, c, d) => new JapaneseLocalization(a, b, c, d), "ja", "ja", "日本語", "匿名"),
        new(KOREAN, (a, b, c, d) => new KoreanLocalization(a, b, c, d), "ko", "ko", "한국어", "익명"),
        new(INDONESIAN, (a, b, c, d) => new IndonesianLocalization(a, b, c, d), "id", "id in", "Bahasa Indonesia", "Anonim"),
    ];

    /// <summary>Offered to players whose device can't tell their language apart from another one.</summary>
    public static IReadOnlyList<Language> EasilyMistaken { get; } = [SERBIAN, CROATIAN, ENGLISH];

    public static IReadOnlyList<Language> Eastern { get; } = [CHINESE, JAPANESE, KOREAN];

    /// <summary>Unknown languages count as English.</summary>
    public static LanguageFacts Of(Language language) => Dictionaries.LanguageDictionary.GetValueOrDefault(language, Dictionaries.LanguageDictionary[ENGLISH]);

    /// <inheritdoc cref="Of"/>
    public static Language OfDevice(string code) => All.FirstOrDefault(row => row.DeviceCodes.Split(' ').Contains(code))?.Language ?? ENGLISH;
}

namespace Calyra.Solitaire;

/// <summary>The registry: tables that are built once and never change.</summary>
public static partial class Dictionaries
{
    public static IReadOnlyDictionary<ApplicationType, ApplicationParameters> ApplicationDictionary { get; } = BuildEditions();

    public static IReadOnlyDictionary<SolitaireType, SolitaireGameParameters> GamesDictionary { get; } = BuildGames();

    /// <summary>Each language's class, made from the four font and line scales of the language before it.</summary>
    public static IReadOnlyDictionary<Language, ClassName> LanguageDictionary { get; } =
        Enum.GetValues<Language>().ToDictionary(language => language, LocalizationClass);

    /// <summary>The editions in which an achievement can be earned.</summary>
    public static IReadOnlyDictionary<AchievementType, IReadOnlyList<ApplicationType>> AchievementsDictionary { get; } =
        BuildAchievements();

    private static ClassName LocalizationClass(Language language)
    {
        var name = language.ToString();
        var localization = new ClassName($"{name[0]}{name[1..].ToLowerInvariant()}Localization");
        // A language without a class speaks English.
        return localization.Exists ? localization : new ClassName(nameof(EnglishLocalization));
    }
}

namespace Calyra.Solitaire;

/// <summary>The registry: tables that are built once and never change.</summary>
public static partial class Dictionaries
{
    public static IReadOnlyDictionary<ApplicationType, ApplicationParameters> ApplicationDictionary { get; } = BuildEditions();

    public static IReadOnlyDictionary<Language, LanguageFacts> LanguageDictionary { get; } = LanguageFacts.All.ToDictionary(facts => facts.Language);

    /// <summary>The editions in which an achievement can be earned.</summary>
    public static IReadOnlyDictionary<AchievementType, IReadOnlyList<ApplicationType>> AchievementsDictionary { get; } =
        BuildAchievements();
}

using static Calyra.Solitaire.Language;
using static Calyra.Solitaire.SolitaireGroupType;

namespace Calyra.Solitaire;

public enum CategoryTitleForm { OneLine, TwoLinesHigh, TwoLinesShort }

/// <summary>How the name of a category is set: some are too long for one line under their picture.</summary>
public static class CategoryTitle
{
    public static string Text(SolitaireGroupType group, ApplicationType edition, BaseLocalization language) =>
        IsRestOfEdition(group, edition) ? language.MoreGames(true) : language.ShortGameTypeText(group, true);

    /// <summary>An edition for one family calls everything else "more games".</summary>
    private static bool IsRestOfEdition(SolitaireGroupType group, ApplicationType edition) => (group, edition) is
        (MORE_SOLITAIRE, ApplicationType.ANDROID_SOLITAIRE) or (MORE_SPIDER, ApplicationType.ANDROID_SPIDER);

    public static CategoryTitleForm Form(SolitaireGroupType group, ApplicationType edition, BaseLocalization language)
    {
        var isCollection = edition is ApplicationType.ANDROID_COLLECTION or ApplicationType.IOS_COLLECTION;
        if (isCollection && IsShortInCollection(group, language)) return CategoryTitleForm.TwoLinesShort;
        if (IsRestOfEdition(group, edition)) return language.IsMoreGamesInTwoLines ? CategoryTitleForm.TwoLinesShort : CategoryTitleForm.OneLine;
        return IsHigh(group, language.Language) ? CategoryTitleForm.TwoLinesHigh : CategoryTitleForm.OneLine;
    }

    private static bool IsShortInCollection(SolitaireGroupType group, BaseLocalization language) => group switch
    {
        FREECELL or EIGHTOFF => language.Language == UKRAINIAN,
        MORE_SOLITAIRE => language.IsMoreSolitaireInTwoLines(),
        MORE_SPIDER => language.IsMoreSpiderInTwoLines(),
        _ => false,
    };

    private static bool IsHigh(SolitaireGroupType group, Language language) => group switch
    {
        FREECELL => language is SPANISH or RUSSIAN,
        FORTY_THIEVES => language is not (GERMAN or CHINESE or JAPANESE or HUNGARIAN or FINNISH or ARABIC),
        MEMORY => language is HEBREW,
        TRIPEAKS => language is HEBREW or JAPANESE,
        EIGHTOFF => language is HEBREW or BULGARIAN,
        _ => false,
    };

    public static float CharacterSpacing(SolitaireGroupType group, Language language) => (language, group) switch
    {
        (JAPANESE, SCORPION) => -16,
        (FINNISH, FREECELL) => -4,
        (ARABIC, FORTY_THIEVES or EIGHTOFF or SCORPION) => -6,
        _ => 0,
    };
}

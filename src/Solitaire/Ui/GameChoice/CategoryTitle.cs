using Calyra.Engine;
using static Calyra.Solitaire.SolitaireGroupType;

namespace Calyra.Solitaire;

/// <summary>The name of a category. The languages break those that are too long for one line under their picture.</summary>
public static class CategoryTitle
{
    public static string Text(SolitaireGroupType group, ApplicationType edition, BaseLocalization language)
    {
        if (IsRestOfEdition(group, edition)) return language.MoreGames(true);
        var name = language.ShortGameTypeText(group, true);
        // Nobody breaks a word where there is room for all of it.
        return name.Contains("-\n") ? language.ShortGameTypeText(group, false) : name;
    }

    /// <summary>An edition for one family calls everything else "more games".</summary>
    private static bool IsRestOfEdition(SolitaireGroupType group, ApplicationType edition) => (group, edition) is
        (MORE_SOLITAIRE, ApplicationType.ANDROID_SOLITAIRE) or (MORE_SPIDER, ApplicationType.ANDROID_SPIDER);
}

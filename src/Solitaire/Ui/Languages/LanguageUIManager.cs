/*
 * Fills a page with the languages, split over as many group columns as the page has, and passes
 * the chosen one to the GameManager before it closes itself.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>All languages by their own names: English first, then the present one.</summary>
public sealed class LanguageUIManager : AbstractUiWindow
{
    private Page page = null!;

    protected override object ArrangedFor => page.GroupColumns?.Count ?? 1;

    protected override void Build()
    {
        page = Page.On(Node, () => Localization.LanguageText, CloseSelf, PageColumns.OfGroups);
        var present = Localization.Language;
        var languages = LanguageFacts.All.Select(facts => facts.Language).ToArray();
        // The sort is stable, so languages with key 2 keep their order from LanguageFacts.All.
        var order = languages.OrderBy(language => language == languages[0] ? 0 : language == present ? 1 : 2);
        var columns = page.GroupColumns?.Count ?? 1;
        // Rounds up, so there are never more parts than columns: 20 languages in 3 columns give 22
        // / 3 = 7, thus parts of 7, 7 and 6.
        var mostInColumn = (languages.Length + columns - 1) / columns;
        foreach (var part in order.Chunk(mostInColumn))
        {
            var rows = page.Left.AddRows();
            foreach (var language in part) LanguageLineUiConnector.On(rows, language, language == present, LanguageChosen);
        }
    }

    public void LanguageChosen(Language languageId)
    {
        Singletons.Instance.GameManager.ChangeLanguage(languageId, LanguageChangeOrigin.OPTIONS);
        CloseSelf();
    }
}

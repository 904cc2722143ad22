using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>All languages by their own names: English first, then the present one.</summary>
public sealed class LanguageUIManager : AbstractUiWindow
{
    private const int ColumnsWhenWide = 3;

    protected override void Build()
    {
        var page = Page.On(Node, () => Localization.LanguageText, CloseSelf, hasTwoColumns: false);
        var present = Localization.Language;
        var order = LanguageFacts.InLists.OrderBy(language => language == LanguageFacts.InLists[0] ? 0 : language == present ? 1 : 2).ToArray();
        var columns = IsPortrait ? 1 : ColumnsWhenWide;
        var mostInColumn = (order.Length + columns - 1) / columns;
        foreach (var part in order.Chunk(mostInColumn))
        {
            var rows = (page.Left.Children.Count == 0 ? page.Left : page.AddColumn()).AddRows();
            foreach (var language in part) LanguageLineUiConnector.On(rows, language, language == present, LanguageChosen);
        }
    }

    public void LanguageChosen(Language languageId)
    {
        Singletons.Instance.GameManager.ChangeLanguage(languageId, LanguageChangeOrigin.OPTIONS);
        CloseSelf();
    }
}

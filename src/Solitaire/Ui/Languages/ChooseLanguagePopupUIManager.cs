using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Asks players whose device can't tell their language apart from another one. It stays until they close it.</summary>
public sealed class ChooseLanguagePopupUIManager : AbstractUiWindow
{
    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Happy);
        popup.Title(() => Localization.LanguageText);
        foreach (var language in LanguageFacts.EasilyMistaken) AddChoice(popup, language);
        popup.Explanation(() => Localization.WhereToChangeLanguageInstructions());
        popup.Answer(() => Localization.Close, CloseSelf);
    }

    private void AddChoice(Popup popup, Language language)
    {
        var kind = language == Localization.Language ? ButtonKind.Chosen : ButtonKind.Soft;
        popup.Content.AddButton(kind, () => Localization.LanguageNativeText(language), () => LanguageClicked(language), height: Buttons.InPopup);
    }

    /// <summary>The new language makes the window anew.</summary>
    public void LanguageClicked(Language language) =>
        Singletons.Instance.GameManager.ChangeLanguage(language, LanguageChangeOrigin.STARTUP_POPUP);
}

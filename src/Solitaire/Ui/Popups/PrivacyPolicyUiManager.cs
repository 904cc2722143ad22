/*
 * Builds a popup from up to three optional parts: a contact text, a button that opens the policy's
 * address, and a button for the advertisement consent form. Each part appears only if its setting,
 * address or condition is there.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Whom to ask about privacy, and the way to the policy itself.</summary>
public sealed class PrivacyPolicyUiManager : AbstractUiWindow
{
    /// <summary>
    /// HasSomethingToSay tests the same three conditions as Build. Change them together, or the
    /// window may open with only a title and Close, or be unreachable although it has content.
    /// </summary>
    private static GameManager GameManager => Singletons.Instance.GameManager;

    /// <summary>Otherwise nothing leads here.</summary>
    public static bool HasSomethingToSay =>
        Settings.Current.PrivacyMail.Length > 0 || Localization.PrivacyPolicyURL.Length > 0 || GameManager.ShouldShowGdprSettingInOptions;

    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Happy);
        popup.Title(() => Localization.PrivacyPolicy);
        if (Settings.Current.PrivacyMail.Length > 0) popup.Explanation(() => Localization.ContactForPrivacyIssues);
        if (Localization.PrivacyPolicyURL.Length > 0)
            popup.Content.AddButton(ButtonKind.Soft, () => Localization.PrivacyPolicy, () => World!.Device.OpenAddress(Localization.PrivacyPolicyURL), height: Buttons.InPopup);
        if (GameManager.ShouldShowGdprSettingInOptions)
            popup.Content.AddButton(ButtonKind.Soft, () => Localization.PersonalizedAdsSettings, GameManager.ShowConsentFormFromPrivacyOptions, height: Buttons.InPopup);
        popup.Answer(() => Localization.Close, CloseSelf);
    }
}

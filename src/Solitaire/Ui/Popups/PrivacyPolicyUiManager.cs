using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Whom to ask about privacy, and the way to the policy itself.</summary>
public sealed class PrivacyPolicyUiManager : AbstractUiWindow
{
    private static GameManager GameManager => Singletons.Instance.GameManager;

    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Happy);
        popup.Title(() => Localization.PrivacyPolicy);
        if (Settings.Current.PrivacyMail.Length > 0) popup.Explanation(() => Localization.ContactForPrivacyIssues);
        var policy = popup.Content.AddButton(ButtonKind.Soft, () => Localization.PrivacyPolicy, () => World!.Device.OpenAddress(Localization.PrivacyPolicyURL), height: Buttons.InPopup);
        policy.Interactable = Localization.PrivacyPolicyURL.Length > 0;
        if (GameManager.ShouldShowGdprSettingInOptions)
            popup.Content.AddButton(ButtonKind.Soft, () => Localization.PersonalizedAdsSettings, GameManager.ShowConsentFormFromPrivacyOptions, height: Buttons.InPopup);
        popup.Answer(() => Localization.Close, CloseSelf);
    }
}

namespace Calyra.Solitaire;

/// <summary>Tells support of an advertisement that nobody should see. The subject says which ones were shown last.</summary>
public sealed class ReportAnAdUiManager : MailUiWindow
{
    protected override string Subject => $"{Localization.ReportAnAdEmailHeader} {Singletons.Instance.GameManager.GetLastAdsReponseIds()}";
    protected override string Contact => Localization.ReportAnAdEmailError;

    protected override void Explain(Popup popup)
    {
        popup.Question(() => Localization.ReportAnAdHeader);
        popup.Explanation(() => Localization.Lines([Localization.ReportAnAdBody, Localization.ReportAnAdBody2], "\n\n"));
    }
}

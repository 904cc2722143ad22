using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Offers to write a mail to support. Where no program takes it, the window names the address instead.</summary>
public abstract class MailUiWindow : AbstractUiWindow
{
    private Popup explanation = null!;
    private bool hasFailed;

    protected abstract string Subject { get; }

    /// <summary>What to do when no mail opens.</summary>
    protected abstract string Contact { get; }
    protected virtual bool ShouldSendDiagnosticData => false;

    /// <summary>Fills the popup above its buttons.</summary>
    protected abstract void Explain(Popup popup);

    protected override void Build()
    {
        explanation = Popup.On(new Node("Explanation", Node).Fill(), Kiv.Happy);
        Explain(explanation);
        var (_, send) = explanation.Answers(() => Localization.Close, CloseSelf, () => Localization.Send, OpenEmailForFeedback);
        send.Interactable = ServerCommunication.HasSupportMail;
    }

    private void OpenEmailForFeedback() => Singletons.Instance.ServerCommunication.OpenEmailForFeedback(Subject, OpenEmailFailed, ShouldSendDiagnosticData);

    private void OpenEmailFailed()
    {
        if (IsDestroyed || hasFailed) return;
        hasFailed = true;
        explanation.Node.Destroy();
        var contact = Popup.On(new Node("Contact", Node).Fill(), Kiv.Sorry);
        contact.Explanation(() => Contact);
        contact.Answer(() => Localization.Close, CloseSelf);
    }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        if (((MailUiWindow)before).hasFailed) OpenEmailFailed();
    }
}

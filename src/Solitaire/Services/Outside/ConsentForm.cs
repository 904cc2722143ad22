namespace Calyra.Solitaire;

public sealed record ConsentError(int Code, string Message);

/// <summary>Asks for consent to personal advertisements where the law wants that.</summary>
public interface IConsentForm
{
    bool CanRequestAds { get; }
    OurConsentStatus Status { get; }
    bool IsPrivacyOptionRequired { get; }

    // As the form stores them: the whole consent, and a character for each purpose.
    string TcString { get; }
    string PurposeConsents { get; }

    void Update(Action<ConsentError?> completed);
    void ShowIfRequired(Action<ConsentError?> dismissed);
    void Show(Action<ConsentError?> dismissed);
}

/// <summary>Nobody has to be asked.</summary>
public sealed class LocalConsentForm : IConsentForm
{
    public bool CanRequestAds { get; set; } = true;
    public OurConsentStatus Status { get; set; } = OurConsentStatus.NOT_REQUIRED;
    public bool IsPrivacyOptionRequired { get; set; }
    public string TcString { get; set; } = "";
    public string PurposeConsents { get; set; } = "";
    public ConsentError? UpdateError { get; set; }
    public ConsentError? FormError { get; set; }

    public void Update(Action<ConsentError?> completed) => completed(UpdateError);
    public void ShowIfRequired(Action<ConsentError?> dismissed) => dismissed(FormError);
    public void Show(Action<ConsentError?> dismissed) => dismissed(FormError);
}

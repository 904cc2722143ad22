using Calyra.Engine;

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

    /// <summary>Forgets the answer.</summary>
    void Reset();

    /// <summary>For developers, who live in one place only.</summary>
    void SimulateRegion(bool isRequired);
}

public sealed record ConsentAnswers
{
    /// <summary>The player lives where he has to be asked.</summary>
    public bool Required { get; init; }

    /// <summary>Why nobody can say whether he has to be asked.</summary>
    public string? Error { get; init; }

    /// <summary>Why he can't be asked.</summary>
    public string? FormError { get; init; }
}

/// <summary>Asks one question, once, and keeps the answer where such forms keep theirs.</summary>
public sealed class LocalConsentForm(Store store, ConsentAnswers answers) : IConsentForm
{
    private const string TcStringKey = "IABTCF_TCString", PurposesKey = "IABTCF_PurposeConsents";
    private const string AllPurposes = "1111111111", NoPurpose = "0";
    private const float SecondsToLoad = 0.5f;

    private bool isRequired = answers.Required;

    private static IOutsidePanels Panels => Singletons.Instance.OutsidePanels;

    private bool IsAnswered => store.Has(PurposesKey);

    public bool CanRequestAds => !isRequired || IsAnswered;
    public OurConsentStatus Status => !isRequired ? OurConsentStatus.NOT_REQUIRED : IsAnswered ? OurConsentStatus.OBTAINED : OurConsentStatus.REQUIRED;
    public bool IsPrivacyOptionRequired => isRequired;
    public string TcString => store.GetText(TcStringKey);
    public string PurposeConsents => store.GetText(PurposesKey);

    public void Update(Action<ConsentError?> completed) => completed(Failure(answers.Error));

    public void ShowIfRequired(Action<ConsentError?> dismissed)
    {
        if (CanRequestAds) dismissed(null);
        else Show(dismissed);
    }

    public void Show(Action<ConsentError?> dismissed)
    {
        if (Failure(answers.FormError) is { } failure) dismissed(failure);
        else Panels.Run(Ask(dismissed));
    }

    public void Reset()
    {
        store.Delete(TcStringKey);
        store.Delete(PurposesKey);
    }

    public void SimulateRegion(bool isRequired) => this.isRequired = isRequired;

    private static ConsentError? Failure(string? message) => message is null ? null : new ConsentError(1, message);

    private IEnumerator<Wait?> Ask(Action<ConsentError?> dismissed)
    {
        yield return Wait.Seconds(SecondsToLoad);
        Panels.AskForConsent(mayStay: IsAnswered, isAllowed =>
        {
            if (isAllowed is { } answer) Keep(answer);
            dismissed(null);
        });
    }

    private void Keep(bool isAllowed)
    {
        store.Set(TcStringKey, "local");
        store.Set(PurposesKey, isAllowed ? AllPurposes : NoPurpose);
        store.Flush();
    }
}

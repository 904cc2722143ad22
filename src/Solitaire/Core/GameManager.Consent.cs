/*
 * Obtains the player's consent, holds back the ads SDK until it may start, and sends up to three
 * small pings about a new install. CallGetGdprConsent leads through OnConsentInfoUpdated to the
 * form and then to ConsentFormDismissed, which reads the answers and raises GdprConsentObtained; a
 * failed update asks again after a pause. InitAdsSdk runs beside this and looks at CanInitAdsSdk
 * until one of its conditions holds. CanServePersonalizedAds is a stricter question, answered from
 * what was read in this run.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Consent to personal advertisements, and the first words to our own server about a new install.
public sealed partial class GameManager
{
    private const float SecondsBetweenConsentAttempts = 5;
    private const float SecondsBetweenAdsSdkAttempts = 1.5f;
    private const float SecondsBeforeAdsSdk = 0.5f;
    private const int SecondsThatConsentLasts = 30 * Constants.NUMBER_OF_SECONDS_IN_DAY;

    /// <summary>
    /// An update that keeps failing is tried every 5 seconds; this limits the report to Pellix to
    /// one in each run, while the log gets them all.
    /// </summary>
    private bool wasConsentErrorReported;
    /// <summary>
    /// Set when the answers couldn't be read. Consent then counts as obtained, but personal
    /// advertisements are refused.
    /// </summary>
    private bool isConsentUnreadable;

    /// <summary>In this run.</summary>
    public bool GdprConsentObtained { get; private set; }
    public string GdprTcString { get; private set; } = "";

    /// <summary>A character for each purpose, 1 for those agreed to.</summary>
    public string GdprPurposeConsents { get; private set; } = "";
    public bool ShouldShowGdprSettingInOptions { get; private set; }

    private static IConsentForm ConsentForm => Singletons.Instance.Outside.ConsentForm;
    private static INotificationsManager Notifications => Singletons.Instance.AndroidNotificationsManager;

    public void CallGetGdprConsent() => ConsentForm.Update(OnConsentInfoUpdated);

    public void OnConsentInfoUpdated(ConsentError? consentError)
    {
        if (consentError is null)
        {
            ConsentForm.ShowIfRequired(ConsentFormDismissed);
            return;
        }
        CalyraCommon.LogError(ErrorSource.CONSENT_FORM, "subcode1 " + consentError.Message);
        if (!wasConsentErrorReported) Pellix.SendCmpError("consentError != null", consentError.Code.ToString(), consentError.Message);
        wasConsentErrorReported = true;
        Run(AskForConsentAgain());
    }

    private IEnumerator<Wait?> AskForConsentAgain()
    {
        yield return Wait.Seconds(SecondsBetweenConsentAttempts);
        CallGetGdprConsent();
    }

    private void ConsentFormDismissed(ConsentError? formError)
    {
        // An error of the form itself isn't tried again, unlike a failed update.
        if (formError is not null)
        {
            Pellix.SendCmpError("formError != null", formError.Code.ToString(), formError.Message);
            CalyraCommon.LogError(ErrorSource.CONSENT_FORM, "subcode2 " + formError.Message);
            return;
        }
        if (ConsentForm.CanRequestAds)
        {
            if (IsFirstAppRun) Run(SendFirstOpenPing("first", ConsentForm.Status));
            CalyraCommon.LogInfo("Consent gathered");
            ShouldShowGdprSettingInOptions = ConsentForm.IsPrivacyOptionRequired;
            // Before GdprConsentObtained is raised, because from then on CanServePersonalizedAds
            // judges by the strings read here.
            ReadConsent();
            GdprConsentObtained = true;
            GameManagerData.CmpSuccessEpoch = CalyraCommon.CurrentEpochForUtc();
        }
        Notifications.Initialize(IsFirstAppRun, ConsentForm.Status is OurConsentStatus.OBTAINED or OurConsentStatus.REQUIRED);
    }

    private void ReadConsent()
    {
        // A later successful read must clear an earlier failure. Both strings are fetched before
        // either is assigned, so a failure leaves the previous pair together.
        isConsentUnreadable = false;
        try
        {
            (GdprTcString, GdprPurposeConsents) = (ConsentForm.TcString, ConsentForm.PurposeConsents);
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.GET_SHARED_PREF, failure, "");
            Analytics.LogCrashlytics("GetConsentValue failed " + CalyraCommon.GetExceptionData(failure));
            isConsentUnreadable = true;
        }
    }

    public void ShowConsentFormFromPrivacyOptions()
    {
        Ui.CloseTopWindow();
        // The callback is the one for updates, so closing this form runs through ShowIfRequired
        // and ConsentFormDismissed, where the changed answers are read.
        ConsentForm.Show(OnConsentInfoUpdated);
    }

    /// <summary>Asks again, as if the player lived where the law wants that, or where it doesn't.</summary>
    public void Debug_SimulateEeaForGdprConsent(bool isEEA)
    {
        ConsentForm.Reset();
        ConsentForm.SimulateRegion(isEEA);
        CallGetGdprConsent();
    }

    /// <summary>The player was asked for permission to be reminded, or didn't have to be.</summary>
    public void AllowNotificationsPopupClosedOrWasntRequired()
    {
        if (IsFirstAppRun) Run(SendFirstOpenPing("second", ConsentForm.Status));
    }

    public bool CanServePersonalizedAds()
    {
        if (!GdprConsentObtained) return IsKnownToNeedNoConsent;
        // The pattern below wants 1 in the first, third and fourth places and ignores the second:
        // 1011 passes, 1101 doesn't, and neither does 101, which is too short.
        if (isConsentUnreadable) return false;

        // Storing data, and making and using a profile.
        return GdprTcString.Length == 0 || GdprPurposeConsents is "" or ['1', _, '1', '1', ..];
    }

    /// <summary>
    /// The region comes with the remote configuration, so before that was first retrieved a region
    /// outside the list proves nothing.
    /// </summary>
    private bool IsKnownToNeedNoConsent =>
        GameManagerData.RemoteConfigRetrievedEpoch > 0
        && !Constants.GDPR_COUNTRIES.Contains(Singletons.Instance.RemoteConfigManager.PlayerRegion);

    /// <summary>
    /// The last condition lets consent from an earlier run start the SDK for 30 days without
    /// waiting for the form. It doesn't permit personal advertisements, which need consent in this
    /// run.
    /// </summary>
    public bool CanInitAdsSdk() =>
        GdprConsentObtained || IsKnownToNeedNoConsent
        || (GameManagerData.CmpSuccessEpoch > 0 && CalyraCommon.CurrentEpochForUtc() - GameManagerData.CmpSuccessEpoch < SecondsThatConsentLasts);

    private IEnumerator<Wait?> InitAdsSdk()
    {
        while (!CanInitAdsSdk()) yield return Wait.Seconds(SecondsBetweenAdsSdkAttempts);
        yield return Wait.Seconds(SecondsBeforeAdsSdk);
        try
        {
            AdsManager?.InitializeSDK();
        }
        catch (Exception failure)
        {
            // From here on the game behaves as if it had no ads manager: CanRequestAds is false
            // and games follow each other directly.
            AdsManager = null;
            CalyraCommon.LogException(ErrorSource.INIT_ADS_MANAGER, failure, "");
            Analytics.LogCrashlytics("Ads SDK init error, exception=" + CalyraCommon.GetExceptionData(failure));
        }
    }

    private void SendFirstPingIfNeeded()
    {
        // Only for installs that began with this version, not for updates, and only until the key
        // is stored.
        if (GameManagerData.OrigInternalVersionNumber == InternalVersionNumber && !World!.Store.Has(Constants.PING_0_ALREADY_SENT_PREF_KEY))
            Run(SendFirstOpenPing("zero", OurConsentStatus.UNKNOWN));
    }

    private IEnumerator<Wait?> SendFirstOpenPing(string pingName, OurConsentStatus consentStatus)
    {
        // Without a configured address no ping is sent and the key stays unset.
        if (Settings.Current.PellixAddress is not { Length: > 0 } address) yield break;
        var language = CalyraCommon.GetIsoLanguageCode(OptionsManager.Language);
        var ping = HttpRequest.Get($"{address}{pingName}?a={(int)Settings.Current.Edition}&p={GameManagerData.LongPlayerId}"
            + $"&l={language[..Math.Min(2, language.Length)]}&i={InternalVersionNumber}&t={(CalyraCommon.IsTablet() ? 1 : 0)}"
            + $"&v={World!.Device.ApiLevel}&s={(int)consentStatus}");
        yield return ping;
        // Only the answer to this ping matters. The text 1 switches Pellix on and other text
        // switches it off, while a failure or an empty answer keeps the cached value.
        if (pingName != "zero") yield break;
        if (ping is { Result: HttpResult.Success, Text.Length: > 0 }) GameManagerData.CachedIsPellixActive = ping.Text == "1";
        World.Store.Set(Constants.PING_0_ALREADY_SENT_PREF_KEY, 1);
    }
}

/*
 * Opens a mail to support whose subject ends in brackets with the application code, the country
 * number, the version and, if wanted, the device. The device opens the address and reports later
 * whether that worked; only a failure is logged and passed on.
 */
namespace Calyra.Solitaire;

// Mails to support, which the player writes himself. Their subject says which program they are about.
public sealed partial class ServerCommunication
{
    /// <summary>
    /// Lies beyond the end of the list, so it can't be taken for a country.
    /// </summary>
    private const int UnknownCountry = 999;

    // Support reads a country by its place here.
    private static readonly string[] Countries = (
        "US CA UK AU IE ZA NZ PH IN BR PT RU KZ BY UZ UA KG AZ MD TM TJ FR BE CI AR ES MX CL CO PE VE EC CU UY BO CR HN NI PY PA "
        + "EG DZ SA JO YE LY IQ AE MA LB QA PS DE AT IL CH ID TR PL IT SE NO FI NL JP CZ DK GR HU BG SK PK TW RS LV BD KR MY HK VN "
        + "LT HR RO GE MN CN BA CM EE AM SI TH").Split(' ');

    public static bool HasSupportMail => Settings.Current.SupportMail.Length > 0;

    /// <param name="onFailedAction">No program takes the mail. It may be seconds until that is known.</param>
    public void OpenEmailForFeedback(string emailSubject, Action? onFailedAction, bool shouldAddDiagnosticData)
    {
        Singletons.Instance.AnalyticsManager.LogCrashlytics("About to open email for feedback");
        // The free texts are escaped, since a space or an ampersand in them would break the
        // address.
        World!.Device.OpenAddress(
            $"mailto:{Settings.Current.SupportMail}?subject={Uri.EscapeDataString(emailSubject + " (")}{CalyraCommon.GetApplicationCode()},{GetCountryCode()},{GameManager.Version}"
            + $"{(shouldAddDiagnosticData ? Uri.EscapeDataString(DescribeDevice()) : "")})&body=",
            isOpen =>
            {
                if (isOpen) return;
                CalyraCommon.LogError(ErrorSource.OPEN_MAIL_FOR_FEEDBACK_FAILED, $"{emailSubject}, {shouldAddDiagnosticData}");
                onFailedAction?.Invoke();
            });
    }

    private string DescribeDevice()
    {
        var device = World!.Device;
        // An empty model or name is passed over just as null is.
        var name = device switch { { Model.Length: > 0 } => device.Model, { Name.Length: > 0 } => device.Name, _ => "unknown" };
        return $",{name},{device.ApiLevel}";
    }

    public static string GetCountryCode()
    {
        var region = Singletons.Instance.RemoteConfigManager.PlayerRegion.ToUpperInvariant();
        // The position is the number sent: "US" gives 0, "CA" gives 1. New countries therefore
        // belong at the end, as an insertion would renumber those after it.
        var number = Array.IndexOf(Countries, CalyraCommon.Beginning(region, 2));
        return $"{(number < 0 ? UnknownCountry : number)}";
    }
}

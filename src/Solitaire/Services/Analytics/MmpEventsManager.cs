/*
 * Tells the attribution service about reached goals and about what each shown advertisement
 * earned. SendTargetGoalAchievedEvent passes on a bare name, while SendPaidAdEvent works out
 * revenue, network, country and ad unit and sends them twice, as ad revenue and as an "impression"
 * event. Both do nothing while the service isn't ready, and nothing is kept here for later.
 * Session figures come from SessionController, the country from the remote configuration.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Calyra.Solitaire;

/// <summary>Reports goals and the revenue of advertisements to the attribution service.</summary>
public sealed class MmpEventsManager
{
    /// <summary>
    /// The answer of GetAdSourceName when no pattern is found in the name.
    /// </summary>
    private const string NoNetwork = "unknown";

    // Found anywhere in a name. Some hold two of these: the first decides.
    private static readonly (string Pattern, string Network)[] AdSourcesPatternsTranslations =
    [
        ("mediated house ads", "inhouse"),
        ("reservation campaign", "reservation"),
        ("admob", "admob"),
        ("meta audience", "meta"),
        ("applovin.*bidding", "applovin"),
        ("chocolate platform", "chocolate"),
        ("emx", "emx"),
        ("equativ", "equativ"),
        ("fluct", "fluct"),
        ("improve digital", "improve"),
        ("index exchange", "indexexchange"),
        ("inmobi exchange", "inmobi"),
        ("liftoff monetize.*bidding", "liftoff"),
        (@"media\.net", "medianet"),
        ("mintegral.*bidding", "mintegral"),
        ("mobfox.*bidding", "mobfox"),
        ("onetag exchange", "onetag"),
        ("openx", "openx"),
        ("pangle.*bidding", "pangle"),
        ("pubmatic.*bidding", "pubmatic"),
        ("rubicon", "rubicon"),
        ("sharethrough", "sharethrough"),
        ("smaato", "smaato"),
        ("sonobi", "sonobi"),
        ("tapjoy", "tapjoy"),
        ("yieldmo.*bidding", "yieldmo"),
        ("yieldone.*bidding", "yieldone"),
        ("adcolony", "adcolony"),
        ("applovin", "applovin"),
        ("chartboost", "chartboost"),
        ("dt exchange", "dtexchange"),
        ("flurry", "flurry"),
        ("ironsource", "ironsource"),
        ("liftoff monetize", "liftoff"),
        ("maio", "maio"),
        ("mintegral", "mintegral"),
        ("nend", "nend"),
        ("pangle", "pangle"),
        ("sk planet", "skplanet"),
        ("unity", "unity"),
        ("yahoo", "yahoo"),
        ("zucks", "zucks"),
    ];

    public MmpEventsManager() => Singletons.Instance.MmpEventsManager = this;

    private static IAttribution Attribution => Singletons.Instance.Outside.Attribution;

    public bool IsReady() => Attribution.IsReady;

    public void SendTargetGoalAchievedEvent(string eventName)
    {
        // A goal that comes too early is dropped here. TargetEventsSender asks IsReady first and
        // holds its goals back until then.
        if (IsReady()) CalyraCommon.Try(ErrorSource.APPSFLYER_EVENT_SEND, () => Attribution.LogEvent(eventName), "tar");
    }

    private static string GetAdSourceName(string adSourceClassName)
    {
        // The patterns are in lowercase and matched with case, so the name has to be lowered
        // first. "AdMob Unity" becomes "admob unity" and gives "admob", whose row stands above
        // that of "unity". Without a match FirstOrDefault returns an empty row whose Network is
        // null, which turns into NoNetwork.
        var name = adSourceClassName.ToLowerInvariant();
        return AdSourcesPatternsTranslations.FirstOrDefault(row => Regex.IsMatch(name, row.Pattern)).Network ?? NoNetwork;
    }

    /// <param name="microAdValue">Millionths of the currency unit.</param>
    public void SendPaidAdEvent(bool isAdmob, AdType adType, long microAdValue, string currencyCode, string? precisionString, string? adUnit,
        string adNetworkAdapterClassName)
    {
        if (!IsReady()) return;
        try
        {
            // Dividing by a double keeps the fraction: 12,500 millionths become 0.0125.
            var revenue = microAdValue / 1_000_000.0;
            var type = adType.ToString().ToLowerInvariant();
            // Keeps what follows the first slash, so "abc/123" gives "123". Without a slash
            // IndexOf returns -1, the range starts at 0 and the whole text stays; null stays null.
            var unit = adUnit?[(adUnit.IndexOf('/') + 1)..];
            // Only a missing text, "unknown" and "estimated" in any case count as estimated. Every
            // other text, "Precise" for example, becomes "exact".
            var precision = precisionString?.ToLowerInvariant() is null or "unknown" or "estimated" ? "estimated" : "exact";
            // A region that is null or empty is replaced, so the service gets the worldwide
            // constant instead of a blank.
            var country = Singletons.Instance.RemoteConfigManager.PlayerRegion is { Length: > 0 } region ? region : Constants.PLAYER_REGION_WW;
            var network = GetAdSourceName(adNetworkAdapterClassName);
            var session = Singletons.Instance.SessionController;
            Attribution.LogAdRevenue(network, isAdmob ? 1 : 2, revenue, currencyCode, ("country", country), ("ad_unit", unit), ("placement", unit),
                ("ad_type", type), ("revenue_precision", precision), ("network_placement", ""), ("dsp_name", "Admob"),
                ("session_id", session.SessionId), ("session_uptime", session.SessionUptime.ToString()));
            // Here the revenue travels as text, and the invariant culture keeps its decimal point
            // a point in every language. This call shares the try block with the one above, so it
            // is skipped when that one throws.
            Attribution.LogEvent("impression", ("revenue", revenue.ToString(CultureInfo.InvariantCulture)), ("revenue_precision", precision),
                ("country", country), ("network_name", network), ("ad_unit", unit), ("placement", unit), ("network_placement", ""), ("ad_type", type),
                ("dsp_name", "Admob"), ("session_id", session.SessionId), ("session_uuid", session.SessionId),
                ("session_uptime", session.SessionUptime.ToString()));
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.APPSFLYER_REV_EVENT_SEND, failure, "");
        }
    }
}

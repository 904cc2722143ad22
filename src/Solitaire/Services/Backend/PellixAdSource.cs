/*
 * Translates what advertisement services say into fixed numbers for our statistics.
 * GetAdSourceEnum finds the source from an id or a name, and NetworkOf and FocusOutPointOf then
 * sort that source into a counting group and a point where the focus was lost. GetNoAdReasonEnum
 * does the same for error texts. All of it is lookup in constant tables without state, and what no
 * table knows ends in a general value instead of an exception.
 */
namespace Calyra.Solitaire;

// All numbers here are sent to our server: never renumber.

/// <summary>The network that served an advertisement, and by which of its ways.</summary>
public enum PellixAdSource
{
    /// <summary>
    /// UNKNOWN is 0 and so the default of this enum, which GetAdSourceEnum relies on when a lookup
    /// finds nothing. A member without a number takes the one before it plus 1: META_BIDDING is 6
    /// and EMX_BIDDING 9. A new member in the middle would shift those behind it up to the next
    /// explicit number.
    /// </summary>
    UNINITIALIZED = -1, UNKNOWN, HOUSE_ADS, RESERVATION, ADMOB = 5, META_BIDDING, APPLOVIN_BIDDING, CHOCOLATE_BIDDING, EMX_BIDDING,
    EQUATIV_BIDDING, FLUCT_BIDDING, IMPROVE_BIDDING, IX_BIDDING, INMOBI_BIDDING, LIFTOFF_BIDDING, MEDIA_NET_BIDDING, MINTEGRAL_BIDDING,
    MOBFOX_BIDDING, ONETAG_BIDDING, OPENX_BIDDING, PANGLE_BIDDING, PUBMATIC_BIDDING, RUBICON_BIDDING, SHARETHROUGH_BIDDING, SMAATO_BIDDING,
    /// <summary>
    /// YIELDONE_BIDDING ends the first run at 29, then the waterfall sources start at 60. The gap
    /// leaves room to append a bidding source without moving the others.
    /// </summary>
    SONOBI_BIDDING, TAPJOY_BIDDING, YIELDMO_BIDDING, YIELDONE_BIDDING, ADCOLONY_WATERFALL = 60, APPLOVIN_WATERFALL, CHARTBOOST_WATERFALL,
    DT_EXCHANGE_WATERFALL, FLURRY_WATERFALL, IRONSOURCE_WATERFALL, LIFTOFF_WATERFALL, MAIO_WATERFALL, MINTEGRAL_WATERFALL, NEND_WATERFALL,
    PANGLE_WATERFALL, SK_WATERFALL, TAPJOY_WATERFALL, UNITY_WATERFALL, YAHOO_WATERFALL, ZUCKS_WATERFALL, INMOBI_WATERFALL, HYPRMX,
    /// <summary>
    /// The run before ends with HYPRMX at 77. These four are 100 to 103, and they are the results
    /// of the name table for the second service.
    /// </summary>
    IRONSOURCE_MEDIATION = 100, IS_BIGO, YANDEX, UNITY_BIDDING,
}

/// <summary>Where the program stood when it lost the focus, if that was no window.</summary>
public enum PellixFocusOutPoint
{
    /// <summary>
    /// One point for each source that is told apart, from 201 on. FocusOutPointOf picks them
    /// through the table Known, so a new point also needs a row there.
    /// </summary>
    DURING_INTER_AD_ADMOB = 201, DURING_INTER_AD_META_BIDDING, DURING_INTER_AD_APPLOVIN_BIDDING, DURING_INTER_AD_INMOBI_BIDDING,
    DURING_INTER_AD_LIFTOFF_BIDDING, DURING_INTER_AD_MINTEGRAL_BIDDING, DURING_INTER_AD_IRONSOURCE_WATERFALL,
    DURING_INTER_AD_LIFTOFF_WATERFALL, DURING_INTER_AD_MINTEGRAL_WATERFALL, DURING_INTER_AD_PANGLE_WATERFALL,
    DURING_INTER_AD_UNITY_WATERFALL, DURING_INTER_AD_APPLOVIN_WATERFALL, DURING_INTER_AD_INMOBI_WATERFALL,
    DURING_INTER_AD_IRONSOURCE_MEDIATION, DURING_INTER_AD_IS_BIGO_ADS, DURING_INTER_AD_HYPRMX, DURING_INTER_AD_IS_YANDEX_ADS,
    /// <summary>
    /// UNITY_BIDDING ends the run at 218. The general points start at 250, which makes
    /// DURING_INTER_AD 253 and DIDNT_FOCUS_OUT 255; DURING_INTER_AD is also the answer for a source
    /// without a point of its own.
    /// </summary>
    DURING_INTER_AD_UNITY_BIDDING, BACK_FROM_AD = 250, UNKNOWN, MID_GAME, DURING_INTER_AD, DURING_REWARD_AD, DIDNT_FOCUS_OUT,
}

/// <summary>Why there was no interstitial.</summary>
public enum PellixNoAdReason
{
    /// <summary>
    /// Here 0 is GOT_AD and UNKNOWN is 2, so a default value would claim that there was an
    /// advertisement. That is why GetNoAdReasonEnum returns UNKNOWN explicitly.
    /// </summary>
    UNINITIALIZED = -1, GOT_AD, NOT_LOADED_YET, UNKNOWN, NO_FILL, ECPM_FLOOR, NO_INTERNET, JAVASCRIPT_ENGINE_ERROR, INTERNAL_ERROR,
    NO_AD_CONFIG, LOAD_FAILED, CANT_INSTANSIATE_ADAPTER, TIMEOUT_FOR_SHOW, AD_COULD_NOT_BE_PRESENTED, NETWORK_EXCEPTION,
    /// <summary>
    /// ADMOB_MISC_ERROR, number 17, gathers several different texts. SDK_NOT_INITIALIZED and
    /// RUSSIAN_PLAYER belong to no text in the table, so GetNoAdReasonEnum never returns them.
    /// </summary>
    ERROR_HTTP_RESPONSE, SHOW_FAILED, CAMPAIGN_EXPIRED, ADMOB_MISC_ERROR, SDK_NOT_INITIALIZED, RUSSIAN_PLAYER,
}

/// <summary>What the texts of advertisement services mean.</summary>
public static class PellixAdSources
{
    // The first service tells the network by an id.
    private static readonly Dictionary<string, PellixAdSource> AdmobAdSourcesIds = new()
    {
        ["6060308706800320801"] = PellixAdSource.HOUSE_ADS,
        ["7068401028668408324"] = PellixAdSource.RESERVATION,
        ["5450213213286189855"] = PellixAdSource.ADMOB,
        ["10568273599589928883"] = PellixAdSource.META_BIDDING,
        ["11198165126854996598"] = PellixAdSource.META_BIDDING,
        ["1328079684332308356"] = PellixAdSource.APPLOVIN_BIDDING,
        ["6432849193975106527"] = PellixAdSource.CHOCOLATE_BIDDING,
        ["8497809869790333482"] = PellixAdSource.EMX_BIDDING,
        ["5970199210771591442"] = PellixAdSource.EQUATIV_BIDDING,
        ["8419777862490735710"] = PellixAdSource.FLUCT_BIDDING,
        ["159382223051638006"] = PellixAdSource.IMPROVE_BIDDING,
        ["4100650709078789802"] = PellixAdSource.IX_BIDDING,
        ["6325663098072678541"] = PellixAdSource.INMOBI_BIDDING,
        ["4692500501762622185"] = PellixAdSource.LIFTOFF_BIDDING,
        ["2127936450554446159"] = PellixAdSource.MEDIA_NET_BIDDING,
        ["6250601289653372374"] = PellixAdSource.MINTEGRAL_BIDDING,
        ["3086513548163922365"] = PellixAdSource.MOBFOX_BIDDING,
        ["4873891452523427499"] = PellixAdSource.ONETAG_BIDDING,
        ["4918705482605678398"] = PellixAdSource.OPENX_BIDDING,
        ["3525379893916449117"] = PellixAdSource.PANGLE_BIDDING,
        ["3841544486172445473"] = PellixAdSource.PUBMATIC_BIDDING,
        ["3993193775968767067"] = PellixAdSource.RUBICON_BIDDING,
        ["5247944089976324188"] = PellixAdSource.SHARETHROUGH_BIDDING,
        ["3362360112145450544"] = PellixAdSource.SMAATO_BIDDING,
        ["3270984106996027150"] = PellixAdSource.SONOBI_BIDDING,
        ["4692500501762622178"] = PellixAdSource.TAPJOY_BIDDING,
        ["4193081836471107579"] = PellixAdSource.YIELDMO_BIDDING,
        ["3154533971590234104"] = PellixAdSource.YIELDONE_BIDDING,
        ["15586990674969969776"] = PellixAdSource.ADCOLONY_WATERFALL,
        ["4600416542059544716"] = PellixAdSource.ADCOLONY_WATERFALL,
        ["6895345910719072481"] = PellixAdSource.ADCOLONY_WATERFALL,
        ["1063618907739174004"] = PellixAdSource.APPLOVIN_WATERFALL,
        ["2873236629771172317"] = PellixAdSource.CHARTBOOST_WATERFALL,
        ["2179455223494392917"] = PellixAdSource.DT_EXCHANGE_WATERFALL,
        ["3376427960656545613"] = PellixAdSource.FLURRY_WATERFALL,
        ["6925240245545091930"] = PellixAdSource.IRONSOURCE_WATERFALL,
        ["1953547073528090325"] = PellixAdSource.LIFTOFF_WATERFALL,
        ["7505118203095108657"] = PellixAdSource.MAIO_WATERFALL,
        ["1343336733822567166"] = PellixAdSource.MAIO_WATERFALL,
        ["1357746574408896200"] = PellixAdSource.MINTEGRAL_WATERFALL,
        ["9383070032774777750"] = PellixAdSource.NEND_WATERFALL,
        ["734341340207269415"] = PellixAdSource.SK_WATERFALL,
        ["7295217276740746030"] = PellixAdSource.TAPJOY_WATERFALL,
        ["4970775877303683148"] = PellixAdSource.UNITY_WATERFALL,
        ["5506531810221735863"] = PellixAdSource.ZUCKS_WATERFALL,
        ["7681903010231960328"] = PellixAdSource.INMOBI_WATERFALL,
    };

    // The second one tells a name that holds one of these.
    private static readonly (string Part, PellixAdSource Source)[] IronSourceAdSources =
    [
        ("ironsource", PellixAdSource.IRONSOURCE_MEDIATION), ("bigo", PellixAdSource.IS_BIGO),
        ("unityads", PellixAdSource.UNITY_BIDDING), ("yandex", PellixAdSource.YANDEX),
    ];

    // The first that a text holds decides.
    private static readonly (string Part, PellixNoAdReason Reason)[] NoAdReasons =
    [
        ("no fill", PellixNoAdReason.NO_FILL),
        ("ecpm floor", PellixNoAdReason.ECPM_FLOOR),
        ("network error", PellixNoAdReason.NO_INTERNET),
        ("error while connecting to ad server", PellixNoAdReason.NO_INTERNET),
        ("unable to resolve host", PellixNoAdReason.NO_INTERNET),
        ("unable to obtain a javascriptengine", PellixNoAdReason.JAVASCRIPT_ENGINE_ERROR),
        ("internal error", PellixNoAdReason.INTERNAL_ERROR),
        ("no ad config", PellixNoAdReason.NO_AD_CONFIG),
        ("load is failed", PellixNoAdReason.LOAD_FAILED),
        ("unable to instantiate mediation adapter class", PellixNoAdReason.CANT_INSTANSIATE_ADAPTER),
        ("timeout for show call succeed", PellixNoAdReason.TIMEOUT_FOR_SHOW),
        ("ad could not be presented", PellixNoAdReason.AD_COULD_NOT_BE_PRESENTED),
        ("network exception", PellixNoAdReason.NETWORK_EXCEPTION),
        ("received error http response code", PellixNoAdReason.ERROR_HTTP_RESPONSE),
        ("interstitial show fail", PellixNoAdReason.SHOW_FAILED),
        ("campaign has expired", PellixNoAdReason.CAMPAIGN_EXPIRED),
        ("unable to parse serverresponse", PellixNoAdReason.ADMOB_MISC_ERROR),
        ("the ad can not be shown when app is not in foreground", PellixNoAdReason.ADMOB_MISC_ERROR),
        ("unity ads is not initialized", PellixNoAdReason.ADMOB_MISC_ERROR),
        ("not supported", PellixNoAdReason.ADMOB_MISC_ERROR),
        ("android.os.remoteexception", PellixNoAdReason.ADMOB_MISC_ERROR),
        ("invalidation pending for a placement", PellixNoAdReason.ADMOB_MISC_ERROR),
    ];

    // All others count together.
    private static readonly Dictionary<PellixAdSource, (AdNetwork Network, PellixFocusOutPoint Point)> Known = new()
    {
        [PellixAdSource.ADMOB] = (AdNetwork.Admob, PellixFocusOutPoint.DURING_INTER_AD_ADMOB),
        [PellixAdSource.META_BIDDING] = (AdNetwork.Meta, PellixFocusOutPoint.DURING_INTER_AD_META_BIDDING),
        [PellixAdSource.APPLOVIN_BIDDING] = (AdNetwork.Applovin, PellixFocusOutPoint.DURING_INTER_AD_APPLOVIN_BIDDING),
        [PellixAdSource.INMOBI_BIDDING] = (AdNetwork.Inmobi, PellixFocusOutPoint.DURING_INTER_AD_INMOBI_BIDDING),
        [PellixAdSource.LIFTOFF_BIDDING] = (AdNetwork.Liftoff, PellixFocusOutPoint.DURING_INTER_AD_LIFTOFF_BIDDING),
        [PellixAdSource.MINTEGRAL_BIDDING] = (AdNetwork.Mintegral, PellixFocusOutPoint.DURING_INTER_AD_MINTEGRAL_BIDDING),
        [PellixAdSource.PANGLE_BIDDING] = (AdNetwork.Network2, PellixFocusOutPoint.DURING_INTER_AD),
        [PellixAdSource.APPLOVIN_WATERFALL] = (AdNetwork.Applovin, PellixFocusOutPoint.DURING_INTER_AD_APPLOVIN_WATERFALL),
        [PellixAdSource.IRONSOURCE_WATERFALL] = (AdNetwork.IronSource, PellixFocusOutPoint.DURING_INTER_AD_IRONSOURCE_WATERFALL),
        [PellixAdSource.LIFTOFF_WATERFALL] = (AdNetwork.Liftoff, PellixFocusOutPoint.DURING_INTER_AD_LIFTOFF_WATERFALL),
        [PellixAdSource.MINTEGRAL_WATERFALL] = (AdNetwork.Mintegral, PellixFocusOutPoint.DURING_INTER_AD_MINTEGRAL_WATERFALL),
        [PellixAdSource.PANGLE_WATERFALL] = (AdNetwork.Network2, PellixFocusOutPoint.DURING_INTER_AD_PANGLE_WATERFALL),
        [PellixAdSource.UNITY_WATERFALL] = (AdNetwork.Unity, PellixFocusOutPoint.DURING_INTER_AD_UNITY_WATERFALL),
        [PellixAdSource.INMOBI_WATERFALL] = (AdNetwork.Inmobi, PellixFocusOutPoint.DURING_INTER_AD_INMOBI_WATERFALL),
        [PellixAdSource.HYPRMX] = (AdNetwork.Network1, PellixFocusOutPoint.DURING_INTER_AD_HYPRMX),
        [PellixAdSource.IRONSOURCE_MEDIATION] = (AdNetwork.IronSource, PellixFocusOutPoint.DURING_INTER_AD_IRONSOURCE_MEDIATION),
        [PellixAdSource.IS_BIGO] = (AdNetwork.Others, PellixFocusOutPoint.DURING_INTER_AD_IS_BIGO_ADS),
        [PellixAdSource.YANDEX] = (AdNetwork.Network1, PellixFocusOutPoint.DURING_INTER_AD_IS_YANDEX_ADS),
        [PellixAdSource.UNITY_BIDDING] = (AdNetwork.Unity, PellixFocusOutPoint.DURING_INTER_AD_UNITY_BIDDING),
    };

    /// <summary>
    /// The fallback has to be spelled out, since the default of AdNetwork is Admob and unlisted
    /// sources would be counted there. MAIO_WATERFALL, for example, has no row and gives Others.
    /// Different sources may share a group: HYPRMX and YANDEX both count as Network1.
    /// </summary>
    public static AdNetwork NetworkOf(PellixAdSource source) => Known.TryGetValue(source, out var known) ? known.Network : AdNetwork.Others;

    /// <summary>
    /// A source without a row gets the general point, number 253. PANGLE_BIDDING has a row but
    /// names that same point, so only its waterfall counterpart can be told apart.
    /// </summary>
    public static PellixFocusOutPoint FocusOutPointOf(PellixAdSource source) =>
        Known.TryGetValue(source, out var known) ? known.Point : PellixFocusOutPoint.DURING_INTER_AD;

    /// <summary>
    /// The mediation decides how the id is read: for ADMOB it must equal a key of the table, for
    /// any other product it is searched for a known part. The id must not be null once a mediation
    /// is given.
    /// </summary>
    public static PellixAdSource GetAdSourceEnum(MediationProduct? mediation, string adSourceIdString, string mediationAdapterClassName)
    {
        if (mediation is null) return PellixAdSource.UNKNOWN;
        // Both ways give UNKNOWN when nothing fits, because that is the default of the enum and of
        // the empty row. The search in names respects case and its parts are in lowercase, so
        // "unityads" is found and "UnityAds" is not.
        var source = mediation == MediationProduct.ADMOB
            ? AdmobAdSourcesIds.GetValueOrDefault(adSourceIdString)
            : IronSourceAdSources.FirstOrDefault(row => adSourceIdString.Contains(row.Part)).Source;
        // The adapter's class name is asked only when the id told nothing, so a known id wins over
        // it. An unlisted id with an adapter name that holds "HyprMX" gives HYPRMX.
        return source == PellixAdSource.UNKNOWN && mediationAdapterClassName.Contains("hyprmx", StringComparison.OrdinalIgnoreCase)
            ? PellixAdSource.HYPRMX
            : source;
    }

    /// <summary>
    /// Goes through the table from top to bottom and ignores case. "Network error: No fill" gives
    /// NO_FILL, because that row stands above "network error"; a new row therefore has to stand
    /// above any more general one that the same text may hold.
    /// </summary>
    public static PellixNoAdReason GetNoAdReasonEnum(string noAdReasonString)
    {
        foreach (var (part, reason) in NoAdReasons)
            if (noAdReasonString.Contains(part, StringComparison.OrdinalIgnoreCase)) return reason;
        // Reached by an empty text too, since it holds none of the parts.
        return PellixNoAdReason.UNKNOWN;
    }
}

/*
 * Receives the attribution data of the install, unpacks it and stores it with the player's data.
 * OnFirstRun registers this component as listener, and the service then calls one of the four
 * callbacks. The two successful ones lead through Parse to OurParser, which fills the fields,
 * saves them and asks for new metadata if the attribution changed; the other two end in Fail. A
 * key in the store marks that an answer was taken, and while it is there all four callbacks are
 * ignored.
 */
using System.Globalization;
using System.Text.Json;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Keeps where this install came from. It is heard once after the install and once more on the second day of use.
/// </summary>
public sealed class OurConversionTracking : Component, IConversionListener
{
    private static GameManager GameManager => Singletons.Instance.GameManager;

    /// <summary>
    /// Only the presence of the key counts, not its value. OurParser and Fail both set it, so a
    /// failure also shuts out a success that comes after it, for as long as the key stays.
    /// </summary>
    private bool WasHeard => World!.Store.Has(Constants.ATT_ALREADY_SET_PREF_KEY);

    protected override void OnFirstRun() => ((IAttribution)Singletons.Instance.Outside.Attribution).Start(this);

    public void onConversionDataSuccess(string conversionData)
    {
        if (WasHeard) return;
        // The raw text is stored before parsing, so it is still there when the parser fails. Blank
        // text isn't stored, but Parse gets it all the same and logs it as an error.
        if (!string.IsNullOrWhiteSpace(conversionData)) World!.Store.Set(Constants.ATT_STORED_DATA, CalyraCommon.ToBase64(conversionData));
        Parse(conversionData, "onConvData");
    }

    public void onAppOpenAttribution(string attributionData)
    {
        if (!WasHeard) Parse(attributionData, "onAppOpen");
    }

    public void onConversionDataFail(string error) => Fail(error);
    public void onAppOpenAttributionFailure(string error) => Fail(error);

    private void Fail(string error)
    {
        if (WasHeard) return;
        // Besides recording the failure, this makes the next successful parse count as a change,
        // even if it brings the same values.
        GameManager.GameManagerData.IsAttFailed = true;
        GameManager.GameManagerSnapshotData.AttFailReason = error;
        World!.Store.Set(Constants.ATT_ALREADY_SET_PREF_KEY, 1);
        CalyraCommon.LogError(ErrorSource.APPSFLYER_CONV_DATA, error);
    }

    private void Parse(string text, string source)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            // The entries are read lazily from the document, so OurParser has to go through them
            // before the using disposes it. A JSON null arrives as null, whereas the text "null"
            // stays a text. A root that is no object throws and ends in the catch below; the store
            // key is then still unset and a later callback gets its chance.
            OurParser(json.RootElement.EnumerateObject()
                .Select(entry => (entry.Name, entry.Value.ValueKind == JsonValueKind.Null ? null : entry.Value.ToString())));
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.APPSFLYER_PARSER, failure, source);
        }
    }

    /// <summary>Of two entries with the same name the later one counts.</summary>
    private void OurParser(IEnumerable<(string Name, string? Value)> entries)
    {
        var values = new Dictionary<string, string>();
        var (costPerInstall, cost, cents) = (0, 0, 0);
        foreach (var (name, value) in entries)
            switch (name.ToLowerInvariant())
            {
                // All three amounts end up in millionths: "1.25" here gives 1,250,000, and so does
                // "125" in cents times 10,000. A value that is no number leaves the earlier one
                // standing.
                case "af_cpi": costPerInstall = ToNumber(value, 1_000_000) ?? costPerInstall; break;
                case "af_cost_value": cost = ToNumber(value, 1_000_000) ?? cost; break;
                case "cost_cents_usd": cents = ToNumber(value, 10_000) ?? cents; break;
                case var other: values[other] = value ?? ""; break;
            }

        var (install, usage) = (GameManager.GameManagerData, GameManager.GameManagerSnapshotData);
        // Has to be taken before the fields below are overwritten, since the comparison needs the
        // old values.
        var before = Attribution(usage);
        usage.AttMediaSource = First("media_source");
        usage.AttCampaign = First("campaign", "campaign_id");
        usage.AttCampaignId = First("campaign_id");
        usage.AttAdGroup = First("adgroup", "adgroup_name");
        usage.AttAdGroupId = First("adgroup_id");
        usage.AttAdSet = First("adset", "af_adset");
        usage.AttAdSetId = First("adset_id", "af_adset_id");
        usage.AttNetwork = First("network");
        usage.AttChannel = First("af_channel");
        usage.AttAd = First("af_ad");
        usage.AttAdId = First("af_ad_id");
        usage.AttAdType = First("af_ad_type");
        // Read before IsAttFailed is reset below. The costs are left out of the comparison, so a
        // new price alone doesn't count as a change.
        var isChanged = install.IsAttFailed || before != Attribution(usage);
        (usage.AttCpi, usage.AttCostValue, usage.AttCostCentUsd) = (costPerInstall, cost, cents);
        install.IsAttDataSet = true;
        install.IsAttFailed = false;
        // Without an "af_status" the install counts as not organic.
        install.IsOrganic = values.GetValueOrDefault("af_status", "").Equals("organic", StringComparison.OrdinalIgnoreCase);
        World!.Store.Set(Constants.ATT_ALREADY_SET_PREF_KEY, 1);
        GameManager.SaveGameManagerAndSnapshotData(true);
        if (isChanged) GameManager.SetShouldSendPellixMetadata(PellixMetadataSendReason.ATTRIBUTION_CHANGE);

        // The second name stands in for a first one that says nothing.
        string First(string name, string? instead = null)
        {
            var value = values.GetValueOrDefault(name, "");
            // Empty text always gives way to the second name, the text "null" does so except for
            // "campaign". With adset "null" and af_adset "x" the result is "x", but a campaign
            // "null" stays "null" and campaign_id isn't asked.
            if (instead is not null && (value.Length == 0 || (value == "null" && name != "campaign"))) value = values.GetValueOrDefault(instead, "");
            return CalyraCommon.ToBase64(value);
        }
    }

    /// <summary>
    /// Joins the fields into one text for comparing. They are in Base64, which has no spaces, so
    /// neighbouring values can't run into each other.
    /// </summary>
    private static string Attribution(GameManagerSnapshotData usage) => string.Join(' ',
        usage.AttMediaSource, usage.AttCampaign, usage.AttCampaignId, usage.AttAdGroup, usage.AttAdGroupId, usage.AttAdSet,
        usage.AttAdSetId, usage.AttNetwork, usage.AttChannel, usage.AttAd, usage.AttAdId, usage.AttAdType);

    /// <summary>
    /// Null means "no number", which lets the caller keep its former value. "3000" times 1,000,000
    /// is beyond an int and is held at 2,147,483,647. The cast of the upper limit makes Clamp work
    /// in double, because a float can't hold that limit exactly. A comma is not accepted: "1,5"
    /// gives null.
    /// </summary>
    private static int? ToNumber(string? text, float factor) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? (int)Math.Clamp(MathF.Round(number * factor), int.MinValue, (double)int.MaxValue)
            : null;
}

/*
 * Passes goals and advertisement revenue on to the network's app events. Initialize has to be
 * called first and may finish later through InitCallback; events sent before that are logged and
 * dropped, not queued.
 */
namespace Calyra.Solitaire;

/// <summary>Reports to the app events of a social network.</summary>
public sealed class FacebookManager
{
    /// <summary>
    /// Constructing it also registers it, so a second instance would replace the first.
    /// </summary>
    public FacebookManager() => Singletons.Instance.FacebookManager = this;

    private static ISocialNetwork Network => Singletons.Instance.Outside.SocialNetwork;

    public bool IsReady() => Network.IsInitialized;

    public void Initialize()
    {
        // A network that is already initialised is activated directly; otherwise InitCallback does
        // it once the start has succeeded.
        if (Network.IsInitialized) Network.ActivateApp();
        else Network.Initialize(InitCallback);
    }

    private static void InitCallback()
    {
        if (Network.IsInitialized) Network.ActivateApp();
        else CalyraCommon.LogError(ErrorSource.FACEBOOK_INIT, "subcode02");
    }

    public void SendTargetGoalAchievedEvent(string eventName)
    {
        if (!IsReady())
        {
            CalyraCommon.LogInfo("FB not initialized, subcode1");
            return;
        }
        // The network knows two of our goals by names of its own.
        Network.LogAppEvent(eventName switch
        {
            Constants.WATCHED_FIVE_ADS_EVENT_NAME => "fb_mobile_content_view",
            Constants.WATCHED_TEN_ADS_EVENT_NAME => "fb_mobile_level_achieved",
            _ => eventName,
        });
    }

    public void SendAdImpressionEvent(long microAdValue, string currencyCode)
    {
        // Millionths become whole units: 2_500_000 is sent as 2.5.
        if (IsReady()) Network.LogAppEvent("AdImpression", microAdValue / 1_000_000f, ("fb_currency", currencyCode));
        else CalyraCommon.LogInfo("FB not initialized, adImpEvent");
    }
}

/*
 * Spreads one payment for an advertisement over the places that keep count of it. SendPaidAdEvent
 * sends the event, then updates Pellix, the totals of the install and the statistics of a game,
 * and finally tells TargetManager. Amounts stay in whole millionths throughout, except in the
 * event. Each call adds to running totals, so a payment must be reported once.
 */
namespace Calyra.Solitaire;

// Where the revenue of an advertisement goes. All but the event is our own bookkeeping and doesn't wait for the service.
public sealed partial class FirebaseAnalyticsManager
{
    /// <param name="microAdValue">Millionths of the currency unit.</param>
    /// <param name="rewardAdType">What the player watched it for, if for anything.</param>
    public void SendPaidAdEvent(AdType adType, long microAdValue, string? currencyCode, string precision, string adUnitId,
        string mediationAdapterClassName, RewardAdType? rewardAdType, string adSourceIdString)
    {
        // The event has whole currency units: 1_500 millionths are sent as 0.0015.
        Send("custom_ad_impression", ("value", microAdValue / 1_000_000.0), ("currency", currencyCode), ("precision", precision),
            ("adunitid", adUnitId), ("network", mediationAdapterClassName));

        var pellix = Singletons.Instance.PellixManager;
        if (adType == AdType.INTERSTITIAL) pellix.UpdateInterstitialAdData(microAdValue, adSourceIdString, mediationAdapterClassName);
        else if (adType == AdType.REWARDED) pellix.UpdateRewardedAdData(microAdValue);
        else
        {
            // Banners are counted here, when they pay, and not when they appear.
            GameManager.GameManagerSnapshotData.NumberOfBannerWatched++;
            pellix.UpdateBannerAdData(microAdValue);
        }
        AddToInstall(GameManager.GameManagerData, adType, rewardAdType, AdCurrencies.Of(currencyCode), microAdValue);

        var statistics = Singletons.Instance.StatisticsManager;
        if (adType == AdType.BANNER)
        {
            // A banner belongs to the game being played at this moment; without one it is left out
            // of the statistics. The other kinds use the type and mode that GameManager holds for
            // them, and are recorded when both are set.
            if (GameManager.CurrentGameData is { } game)
                statistics.RecordBannerWatched(game.SolitaireType, game.PlayMode, currencyCode, microAdValue);
        }
        else if (GameManager is { SolitaireTypeToAttributeAdDataTo: { } type, PlayModeToAttributeAdDataTo: { } mode })
            statistics.RecordAdWatched(type, mode, currencyCode, microAdValue, adType);
        // Comes last, so that the totals above already include this payment when the targets are
        // looked at.
        Singletons.Instance.TargetManager.TotalRevenueChanged();
    }

    private static void AddToInstall(GameManagerData install, AdType adType, RewardAdType? reward, AdCurrency currency, long value)
    {
        // The first matching case wins. Interstitials and banners ignore the reward, so they stand
        // before the cases that look at it. An interstitial paying 1_500 in dollars adds 1500 to
        // ReU.
        switch (adType, reward, currency)
        {
            case (AdType.INTERSTITIAL, _, AdCurrency.Dollar): install.ReU += value; break;
            case (AdType.INTERSTITIAL, _, AdCurrency.Euro): install.ReE += value; break;
            // Takes currencies other than dollar and euro. It has to follow those two, since it
            // would match them as well.
            case (AdType.INTERSTITIAL, _, _): install.ReX += value; break;
            case (AdType.BANNER, _, AdCurrency.Dollar): install.BanReU += value; break;
            case (AdType.BANNER, _, AdCurrency.Euro): install.BanReE += value; break;
            case (AdType.BANNER, _, _): install.BanReX += value; break;
            case (_, RewardAdType.KIV_CARD, AdCurrency.Dollar): install.RewardReU += value; break;
            case (_, RewardAdType.KIV_CARD, AdCurrency.Euro): install.RewardReE += value; break;
            case (_, RewardAdType.KIV_CARD, _): install.RewardReX += value; break;
            case (_, RewardAdType.SOLVER, AdCurrency.Dollar): install.SolverRewardReU += value; break;
            case (_, RewardAdType.SOLVER, AdCurrency.Euro): install.SolverRewardReE += value; break;
            case (_, RewardAdType.SOLVER, _): install.SolverRewardReX += value; break;
            case (_, RewardAdType.THEMES_REWARD, AdCurrency.Dollar): install.ThemesRewardReU += value; break;
        }
    }
}

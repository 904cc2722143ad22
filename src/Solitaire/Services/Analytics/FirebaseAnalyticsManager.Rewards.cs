/*
 * Reports chances to show an interstitial, rewarded advertisements that were watched, and the way
 * of a theme reward from offer to use. Methods either receive the solitaire type from the caller
 * or take it from the game in progress through CurrentType. Nothing is remembered between calls,
 * so the caller decides which reward is the first, second or third and when all are unlocked or
 * claimed.
 */
namespace Calyra.Solitaire;

// Events of advertisements, theme rewards and stories.
public sealed partial class FirebaseAnalyticsManager
{
    /// <summary>
    /// Null when no game is in progress, which can be the case while a reward is being claimed or
    /// equipped.
    /// </summary>
    private static SolitaireType? CurrentType => GameManager.CurrentGameData?.SolitaireType;

    /// <summary>
    /// Each service has its own opportunity event, so the caller must choose the one that matches
    /// the service in use.
    /// </summary>
    public void SendInterstitialAdAdmobOpportunityEvent() => Send("ad_opportunity_admob_interstitial");
    public void SendInterstitialAdIronsourceOpportunityEvent() => Send("ad_opportunity_is_interstitial");

    public void SendStoriesRewardAdWatched(SolitaireType solitaireType) => Send("reward_ad_stories_watched", (SOLITAIRE_TYPE, solitaireType));
    public void SendThemesPopupRewardAdWatched(SolitaireType solitaireType) => Send("reward_ad_themes_popup_watched", (SOLITAIRE_TYPE, solitaireType));
    /// <summary>
    /// Adds the total of solver uses, as read at the moment of sending.
    /// </summary>
    public void SendSolverRewardAdWatched(SolitaireType solitaireType) =>
        Send("reward_ad_solver_watched", (SOLITAIRE_TYPE, solitaireType), ("solver_times_used_total", TimesSolverWasUsed));

    public void SendPlayerAskedToClaimReward(int level, int rewardId) =>
        Send("reward_popup_claimed", (SOLITAIRE_TYPE, CurrentType), ("reward_level", level), ("reward_id", rewardId));

    public void SendPlayerAskedNotToClaimReward(int level, int rewardId) =>
        Send("reward_popup_not_claimed", (SOLITAIRE_TYPE, CurrentType), ("reward_level", level), ("reward_id", rewardId));

    /// <summary>
    /// Here reward_level is the player's current level, and the level the reward belongs to goes
    /// under original_reward_level. Both are integers, so the order of the arguments matters.
    /// </summary>
    public void SendRewardClaimedFromThemes(int rewardId, int currentLevel, int rewardLevel) =>
        Send("reward_claimed_from_themes", (SOLITAIRE_TYPE, CurrentType), ("reward_level", currentLevel),
            ("original_reward_level", rewardLevel), ("reward_id", rewardId));

    public void SendFirstRewardEquippedAfterClaimFromThemes(int rewardId) => SendRewardEquipped("reward_equip_after_claim_first", rewardId);
    public void SendSecondRewardEquippedAfterClaimFromThemes(int rewardId) => SendRewardEquipped("reward_equip_after_claim_second", rewardId);
    public void SendThirdRewardEquippedAfterClaimFromThemes(int rewardId) => SendRewardEquipped("reward_equip_after_claim_third", rewardId);

    /// <summary>
    /// The ordinal is part of the event's name, while the reward itself is told by its id.
    /// </summary>
    private void SendRewardEquipped(string name, int rewardId) => Send(name, (SOLITAIRE_TYPE, CurrentType), ("reward_id", rewardId));

    public void SendAllRewardsUnlockedEvent() => Send("reward_all_unlocked");
    public void SendAllRewardsClaimedEvent() => Send("reward_all_claimed");
    /// <summary>
    /// A variant of the event for all rewards unlocked, with a name of its own; the caller picks
    /// between them.
    /// </summary>
    public void SendAllRewardsUnlockedSomeRecentlyClaimedEvent() => Send("reward_all_unlocked_recent_claim");
    public void SendAllKivStoriesCollectedEvent() => Send("kiv_stories_all_collected", (INTERNAL_VERSION, GameManager.InternalVersionNumber));
}

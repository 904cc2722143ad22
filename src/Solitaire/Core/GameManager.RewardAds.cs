/*
 * Takes an advertisement from the offer to its reward. OfferRewardAd grants at once, shows the
 * advertisement or opens a waiting window, whose countdown comes back through TryRewardAdAgain.
 * RewardEarned only notes the type; RewardAdClosed starts RewardAdCheckCompletion, which grants
 * the reward or tells why there is none. IsRewardAdUnderWay is set from ShowRewardAd until that
 * check and turns other offers away meanwhile.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Advertisements that the player watches for a reward. Who can't be shown any gets the reward at once.
public sealed partial class GameManager
{
    private const float SecondsBeforeReward = 0.5f;

    // So many opportunities without a single advertisement mean that there never will be one.
    private const int OpportunitiesToTellWhoSeesAds = 4;
    private const int MostInterstitialFailures = 3;

    /// <summary>
    /// Filled by RewardEarned, emptied before each advertisement and used up by the check after
    /// closing, so one advertisement can't pay twice.
    /// </summary>
    private readonly HashSet<RewardAdType> earnedRewards = [];
    private RewardAdType shownRewardAd;
    private int rewardAdStartTime;
    private int timesTriedToShowSolverRewardAd;
    private bool alreadyWaitingForSdkForRewardAd;

    /// <summary>Until its reward is there, a moment after it has closed.</summary>
    public bool IsRewardAdUnderWay { get; private set; }

    public bool PlayerNotCapableOfLoadingRewardAd
    {
        get
        {
            // No mediation, or IS, means that the reward is given without an advertisement.
            if (GetWhichMediation() is null or MediationProduct.IS) return true;
            // For these players the counters below don't matter: they count as able to load one.
            if (!CalyraCommon.IsRussianPlayer() && CanServePersonalizedAds()) return false;
            // Either sign is enough. With none watched, three opportunities still leave the player
            // able and the fourth doesn't. Of failures in a row, three are tolerated and the
            // fourth isn't.
            var usage = GameManagerSnapshotData;
            return usage is { NumberOfInterstitialsWatched: 0, NumberOfInterstitialsOpportunities: >= OpportunitiesToTellWhoSeesAds }
                || GameManagerData.InterFailedInSequence > MostInterstitialFailures;
        }
    }

    public void AddKivStoriesCardToAlbumRequested() => OfferRewardAd(RewardAdType.KIV_CARD);
    public void ShowRewardAdForThemesReward() => OfferRewardAd(RewardAdType.THEMES_REWARD);

    public void ShowSolverRewardAd()
    {
        // Starts anew with each request, because TryRewardAdAgain gives the solution away after
        // the second wait in vain.
        timesTriedToShowSolverRewardAd = 0;
        OfferRewardAd(RewardAdType.SOLVER);
    }

    private void OfferRewardAd(RewardAdType type)
    {
        // An impatient tap between the advertisement and its reward.
        if (IsRewardAdUnderWay) return;
        if (PlayerNotCapableOfLoadingRewardAd)
        {
            // Given without an opportunity or a granted reward being counted, so those numbers
            // speak of advertisements alone.
            Grant(type);
            return;
        }
        GameManagerSnapshotData.NumberOfRewardOpportunities++;
        Pellix.IncrementRewardedAdOpportunity();
        // The story card alone tells the player about a missing network. The other types go to
        // their waiting window when nothing is ready.
        if (type == RewardAdType.KIV_CARD && !World.Current.Device.IsNetworkReachable) Ui.OpenWindow(WindowType.GENERAL_NO_INTERNET);
        else if (AdsManager!.IsRewardedAdReady()) Run(ShowRewardAd(type));
        else
        {
            CalyraCommon.LogInfo(type == RewardAdType.THEMES_REWARD
                ? "Not showing bg unlocked rewarded ad - ad not ready"
                : "Not showing rewarded ad - ad not ready");
            OpenLoadingMessage(type);
        }
    }

    private void OpenLoadingMessage(RewardAdType type)
    {
        switch (type)
        {
            case RewardAdType.KIV_CARD: Ui.OpenKivStoriesLoadingRewardMessage(); break;
            case RewardAdType.THEMES_REWARD: Ui.OpenThemesRewardLoadingRewardMessage(); break;
            case RewardAdType.SOLVER:
                // The request sets 0 and the first window makes it 1. If the retry fails, 1 is not
                // above 1, so a second window opens and makes it 2. The next failure grants the
                // solution.
                timesTriedToShowSolverRewardAd++;
                Ui.OpenSolverLoadingRewardMessage();
                break;
        }
    }

    private void Grant(RewardAdType type)
    {
        switch (type)
        {
            case RewardAdType.KIV_CARD: KivStoriesManager.AddCurrentCardToAlbum(); break;
            case RewardAdType.SOLVER: Singletons.Instance.SolverManager!.AfterRewardAdEarned(); break;
            case RewardAdType.THEMES_REWARD: ThemesRewardsManager.RewardClaimEarned(); break;
        }
    }

    // The waiting windows run these themselves: who closes one waits no longer.
    public IEnumerator<Wait?> KivStoriesLoadingRewardAdCountdownEnded() => TryRewardAdAgain(RewardAdType.KIV_CARD);
    public IEnumerator<Wait?> SolverLoadingRewardAdCountdownEnded() => TryRewardAdAgain(RewardAdType.SOLVER);
    public IEnumerator<Wait?> CountdownEndedForLoadingThemesRewardAd() => TryRewardAdAgain(RewardAdType.THEMES_REWARD);

    private IEnumerator<Wait?> TryRewardAdAgain(RewardAdType type)
    {
        yield return Wait.Seconds(SecondsBeforeReward);
        if (AdsManager?.IsRewardedAdReady() == true)
        {
            if (type == RewardAdType.THEMES_REWARD) Ui.CloseThemesRewardLoadingRewardMessage();
            Run(ShowRewardAd(type));
        }
        else if (type == RewardAdType.SOLVER && timesTriedToShowSolverRewardAd > 1) Grant(type);
        else OpenLoadingMessage(type);
    }

    private IEnumerator<Wait?> ShowRewardAd(RewardAdType type)
    {
        // Set before the waiting below, so that a tap during those frames can't start a second
        // advertisement.
        IsRewardAdUnderWay = true;
        shownRewardAd = type;
        rewardAdStartTime = CalyraCommon.CurrentEpochForUtc();
        // A reward reported late for an earlier advertisement must not pay for this one.
        earnedRewards.Clear();
        (SolitaireTypeToAttributeAdDataTo, PlayModeToAttributeAdDataTo) = IsGameInProgress
            ? (CurrentGameData?.SolitaireType, CurrentGameData?.PlayMode)
            : (LatestEndedGameType, LatestEndedGamePlayMode);
        Ui.PrepareForAdPresentation();

        // The events need a type even when no game is there.
        var game = Game?.SolitaireType ?? SolitaireType.EASY_MEMORY;
        if (type == RewardAdType.THEMES_REWARD) Analytics.SendThemesPopupRewardAdWatched(game);
        else if (type == RewardAdType.SOLVER) Analytics.SendSolverRewardAdWatched(game);
        else Analytics.SendStoriesRewardAdWatched(game);

        // The number doesn't include this advertisement yet: 0 means that this is the first, 2
        // that it is the third. The others queue no event.
        var goal = GameManagerSnapshotData.NumberOfRewardStarted switch
        {
            0 => Constants.FIRST_REWARD_AD_WATCHED,
            2 => Constants.THREE_REWARD_AD_WATCHED,
            _ => null,
        };
        if (goal is not null) Singletons.Instance.TargetEventsSender.QueueEvent(goal, false, true, false);
        // Two frames go by so that what was prepared on the screen can be drawn before the
        // advertisement covers it.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        AdsManager?.ShowRewardedAd(type);
    }

    public void RewardEarned(RewardAdType rewardAdType)
    {
        Analytics.LogCrashlytics("Reward earned");
        // Nothing is granted yet, since the advertisement may still be on the screen.
        // RewardAdCheckCompletion does that after the closing.
        earnedRewards.Add(rewardAdType);
    }

    public void RewardAdClosed(RewardAdType rewardAdType)
    {
        Analytics.LogCrashlytics("Rewarded ad closed");
        if (rewardAdStartTime > 0) GameManagerSnapshotData.TotalRewardAdTime += SecondsOfAd(rewardAdStartTime, MostSecondsOfRewardAd);
        Ui.IgnoreClicksOnInGameMenu(false);
        Run(RewardAdCheckCompletion(rewardAdType));
    }

    private IEnumerator<Wait?> RewardAdCheckCompletion(RewardAdType type)
    {
        // The set is read only after this wait, so a reward reported shortly after the closing
        // still counts.
        yield return Wait.Seconds(SecondsBeforeReward);
        IsRewardAdUnderWay = false;
        // Removing both tells whether the reward was earned and uses it up.
        var isEarned = earnedRewards.Remove(type);
        if (isEarned)
        {
            CountReward(type);
            Grant(type);
            SendNumberOfAdEvents();
        }
        else if (type == RewardAdType.THEMES_REWARD) ThemesRewardsManager.RewardClaimNotEarned();
        else if (type == RewardAdType.SOLVER) Ui.OpenSolverWatchUntilTheEndMessage();
        else Ui.OpenKivStorieWatchUntilTheEndMessage();

        // The next story card is far away, the next solution or theme may be wanted soon.
        if (type == RewardAdType.SOLVER || (type == RewardAdType.THEMES_REWARD && isEarned)) PrepareRewardAd();
    }

    /// <summary>
    /// Called for earned rewards, not for those that Grant gives away without an advertisement.
    /// </summary>
    private void CountReward(RewardAdType type)
    {
        var usage = GameManagerSnapshotData;
        usage.NumberOfRewardGranted++;
        switch (type)
        {
            case RewardAdType.KIV_CARD: usage.NumberOfStoriesRewardGranted++; break;
            case RewardAdType.SOLVER: usage.NumberOfSolverRewardGranted++; break;
            case RewardAdType.THEMES_REWARD: usage.NumberOfThemesRewardGranted++; break;
        }
    }

    private void PrepareRewardAd()
    {
        // Calls made while a routine still waits for the SDK are dropped, as that one will request
        // the advertisement for them.
        if (!alreadyWaitingForSdkForRewardAd) Run(GetRewardAdAfterSdkIsReady());
    }

    private IEnumerator<Wait?> GetRewardAdAfterSdkIsReady()
    {
        alreadyWaitingForSdkForRewardAd = true;
        while (!CanRequestAds()) yield return Wait.Seconds(SecondsBetweenLooksAtSdk);
        AdsManager!.GetRewardedAd();
        // Cleared after the request, so that the next call can start a new wait.
        alreadyWaitingForSdkForRewardAd = false;
    }

    public bool ShouldShowRewardAfterNextWin() =>
        GetWhichMediation() != MediationProduct.IS
        && (KivStoriesManager.ShouldShowRewardAfterNextWin() || ThemesRewardsManager.ShouldShowRewardAfterNextWin());

    private void PrepareRewardAdForNextWin()
    {
        // Loads ahead only if a reward is due after the next win and the manager wants a reload,
        // given whether one is already loaded.
        if (AdsManager is { } ads && ShouldShowRewardAfterNextWin() && ads.ShouldTryToReloadRewardAd(ads.IsRewardAdLoaded())) PrepareRewardAd();
    }

    public void RecordRewardAdStarted() => GameManagerSnapshotData.NumberOfRewardStarted++;
}

/*
 * Shows a message about a theme reward, chosen by window type. For the loading type it also counts
 * down with moving dots, then hands over to the game manager, which can start the countdown again
 * through the registered instance. Closing while loading tells the rewards manager that the player
 * has stopped waiting.
 */
using Calyra.Engine;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>Why a reward can't be claimed now, or that its advertisement is still loading.</summary>
public sealed class ThemesRewardErrorUiManager : AbstractUiWindow
{
    private const int TIME_IN_SECONDS_OF_AD_MESSAGE = 6, MostDots = 3;

    private static readonly Dictionary<WindowType, Func<BaseLocalization, string>> Messages = new()
    {
        [THEMES_REWARD_AD_NO_INTERNET_END_GAME] = text => text.NoInternetYouCanClaimTheRewardLaterFromThemesScreen(),
        [THEMES_REWARD_AD_NO_INTERNET_THEMES] = text => text.ClaimRewardFailedInThemesScreenNoInternet,
        [THEMES_REWARD_AD_WATCH_TILL_END] = text => text.PleaseWatchTheEntireAdToUnlockTheReward,
        [THEMES_REWARD_CAN_BE_CLAIMED_IN_THEMES] = text => text.YouCanClaimTheRewardAtAnyTimeYouWantFromThemesScreen,
        [THEMES_REWARD_AD_LOADING] = text => text.LoadingAdWithDots(MostDots),
    };

    private Text message = null!;

    // Everything depends on the type.
    protected override void Build() { }
    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // Makes this window reachable for whoever has to restart the countdown.
        Singletons.Instance.ThemesRewardAdErrorUiManager = this;
        var popup = Popup.On(Node, windowType == THEMES_REWARD_CAN_BE_CLAIMED_IN_THEMES ? Kiv.Happy : Kiv.Sorry);
        // The type must be in the table; another one throws here. The loading text starts with all
        // its dots, which KeepPlace relies on.
        message = popup.Explanation(() => Messages[windowType](Localization));
        popup.Answer(() => Localization.Close, CloseClicked);
        if (windowType == THEMES_REWARD_AD_LOADING) ShowLoadingWithCountdown();
    }

    /// <summary>Begins again after each attempt, until the player waits no longer.</summary>
    public void ShowLoadingWithCountdown()
    {
        // Ends a countdown still under way, so that two don't change the dots at once.
        StopAllRoutines();
        Run(CountDown());
    }

    private IEnumerator<Wait?> CountDown()
    {
        // The width of the text is measured next, and that needs the layout of this frame to be
        // done.
        yield return Wait.EndOfFrame;
        KeepPlace();
        for (var second = 0; second < TIME_IN_SECONDS_OF_AD_MESSAGE; second++)
        {
            // Seconds 0 to 5 give 1, 2, 3, 1, 2, 3 dots. The variable belongs to one turn of the
            // loop, so the wording keeps its number if it is asked again later.
            var dots = second % MostDots + 1;
            message.Node.Get<Wording>()!.Say(() => Localization.LoadingAdWithDots(dots));
            yield return Wait.Seconds(1);
        }
        Run(Singletons.Instance.GameManager.CountdownEndedForLoadingThemesRewardAd());
    }

    /// <summary>The text begins where it stood with all its dots, so that it doesn't swing with them.</summary>
    private void KeepPlace()
    {
        // On a restart the text is already aligned left and may show fewer dots, so the first
        // measurement stays.
        if (message.HorizontalAlignment != TextAlignment.Center) return;
        // Half of the free width: a text of 500 in a node of 800 gets 150 on each side.
        var side = (message.Node.Width - message.PreferredWidth) / 2;
        message.HorizontalAlignment = TextAlignment.Left;
        message.Margins = new Padding(side, 0, side, 0);
    }

    public void CloseClicked()
    {
        if (windowType == THEMES_REWARD_AD_LOADING) Singletons.Instance.GameManager.ThemesRewardsManager.RewardLoadingAdPopupClosed();
        CloseSelf();
    }

    /// <summary>
    /// Going back counts as closing, so the rewards manager hears of it too.
    /// </summary>
    public override void BackClicked() => CloseClicked();
}

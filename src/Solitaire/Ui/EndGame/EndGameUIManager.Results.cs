using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// The results, when the cards have left: ribbon and figures, then the ways on.
public sealed partial class EndGameUIManager
{
    private const float YouWonFadeSeconds = 0.5f, SecondsUntilRateUs = 0.2f;

    /// <summary>Where the two halves stand, from the middle of the reference area, y downwards.</summary>
    private sealed record Places(Vector2 Area, Vector2 Ribbon, float RibbonScale, Vector2 Strip, Vector2 StripSize)
    {
        public Rays Rays { get; } = new(Ribbon);
    }

    private static readonly Places Portrait = new(new(1074, 1905), new(0, -423), 1, new(0, -102), new(978, 208));
    private static readonly Places Landscape = new(new(1905, 1074), new(-313, -175), 0.87f, new(-313, 111), new(1020, 206));

    private RibbonCardsAnimationsType currentYouWonAnimation;

    /// <summary>Once an opening, whoever asks first: the flight's end, a skip or the answer to a reward.</summary>
    public void ShowEndGameScreen()
    {
        if (endGameScreenShown) return;
        endGameScreenShown = true;
        var isFirst = Results.IsFirstDisplay;
        Results.IsFirstDisplay = false;
        if (isFirst && EndGameManager.DisplayWinInMode(Results)) return;

        var places = IsPortrait ? Portrait : Landscape;
        var rays = new Node("Rays", Node).Fill().AddPicture(places.Rays);
        rays.Touchable = false;

        // Behind everything that has to be read.
        var sky = new Node("Sky", Node).Fill();
        var stage = new Node("Results", Node).AtMiddle(0, 0, places.Area.X, places.Area.Y);
        stage.Add<PointerLayer>();
        // Buttons slide in. Who clicks on where they will be clicks on the results, not on what lies behind them.
        stage.AddTouchArea();
        var youWon = new Node("YouWon", stage).Fill();
        var aces = AddRibbon(youWon, places);
        var strip = EndGameNotificationLineUiManager.On(
            new Node("Strip", youWon).AtMiddle(places.Strip.X, places.Strip.Y, places.StripSize.X, places.StripSize.Y));
        var buttons = EndGameButtons.On(new Node("Buttons", stage).Fill(), Results, IsPortrait);
        strip.Initialize(Results, isFirst);
        buttons.Sharing = () => strip.Initialize(Results, isFirstDisplay: false);
        buttons.Show(isFirst);
        ShowKivIcon(buttons);
        if (isFirst) Celebrate(rays, sky, youWon, aces);
        else aces.InitializeRibbonCardsParms();
        if (Results.DisplayRateUsWindow) Run(AskForRating());
    }

    private static RibbonCardsAnimationUiConnector AddRibbon(Node youWon, Places places)
    {
        var title = new Node("Title", youWon).AtMiddle(places.Ribbon.X, places.Ribbon.Y, 1040, 256);
        title.Scale = new Vector2(places.RibbonScale);
        var aces = RibbonCardsAnimationUiConnector.On(title);
        Ribbon.On(title, () => Localization.YouWon, "progress/win", "ribbon");
        return aces;
    }

    private void Celebrate(Image rays, Node sky, Node youWon, RibbonCardsAnimationUiConnector aces)
    {
        Run(CalyraCommon.FadeImage(rays, YouWonFadeSeconds, 0, 1));
        var fade = youWon.Add<CanvasGroup>();
        Run(CalyraCommon.FadeCanvasGroup(fade, YouWonFadeSeconds, 0, 1));
        if (Results.IsRoundComplete)
        {
            aces.InitializeRibbonCardsParms();
            aces.Node.Add<ConfettiEffectGUI>().StartConfetti(sky, aces.Node.Parent!);
            return;
        }
        aces.Run(currentYouWonAnimation == RibbonCardsAnimationsType.ROTATE_CARDS ? aces.RotateRibbonCards(won: true) : aces.DropRibbonCardsFromTop(won: true));
        currentYouWonAnimation = 1 - currentYouWonAnimation;
    }

    // Rating

    private IEnumerator<Wait?> AskForRating()
    {
        yield return Wait.Seconds(SecondsUntilRateUs);
        WindowManager.OpenWindow(WindowType.RATE_US, shouldPlaySfx: true);
    }

    public void RateUsClicked()
    {
        Results.DisplayRateUsWindow = false;
        GameManager.RateUsRequested();
    }

    public void RateUsClosed()
    {
        Results.DisplayRateUsWindow = false;
        GameManager.PlayerDidntUseRateUsOption();
    }

    // Rewards

    /// <summary>The reward that was claimed on its popup flies to the button of the themes, where it is found from now on.</summary>
    public void ShowRewardClaimedAnimation() => Run(FlyRewardToThemes());

    private IEnumerator<Wait?> FlyRewardToThemes()
    {
        const float secondsAfterFlight = 0.7f;
        InGameScreen.ShowThemesButton();
        if (Singletons.Instance.EndGameLevelUnlockedPopupUiManager is { } popup && popup.Exists())
        {
            var reward = KivStoriesCardRewardedAnimation.On(popup.Node, popup.Reward);
            yield return Run(popup.FadeOut());
            yield return Run(reward.Play(InGameScreen.themesButtonRT));
            yield return Wait.Seconds(secondsAfterFlight);
            WindowManager.CloseWindow(WindowType.THEMES_REWARD_UNLOCKED_FROM_END_GAME, mayResumeTime: false, shouldPlaySfx: false);
        }
        InGameScreen.DisappearThemesButton();
        ShowEndGameScreen();
    }
}

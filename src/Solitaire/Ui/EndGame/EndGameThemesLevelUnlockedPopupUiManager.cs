/*
 * Shows the reward of a completed level in a popup over the results and lets the player claim or
 * decline it. Build lays out the panel for the window's shape and notes where the level's badge
 * belongs; Initialize then starts Appear, which brings the badge there from the level bar and
 * fades in the panel. ClaimClicked and CloseClicked are the two ways on, and RewardClaimInProcess,
 * kept with the level data, shuts both once a claim has begun. Closing also ends the animations of
 * the results below.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Offers the reward of the level that a win completed. The level's badge flies to it from the level bar.</summary>
public sealed class EndGameThemesLevelUnlockedPopupUiManager : AbstractUiWindow
{
    private const float levelNumberRTStartScale = 1, levelNumberRTGrowScale = 1.25f, levelNumberRTEndScale = 1.35f;
    private const float badgeScaleDuration = 0.2f, badgeMoveDuration = 0.5f, BadgeSize = 111, FadeSeconds = 0.5f;
    private const float SecondsUntilGlare = 1;

    private CanvasGroup canvasGroup = null!, badgeCanvasGroup = null!, scrimCanvasGroup = null!;
    private StarsAnimationUiConnector stars = null!;
    private PushButton claimButton = null!;
    private SlideboxAnimationUiConnector slideboxAnimation = null!;
    private Node panel = null!, badge = null!;
    /// <summary>
    /// Final place of the badge within the stage, taken in Build before Appear moves it to the
    /// level bar.
    /// </summary>
    private Vector2 badgePlace;
    /// <summary>
    /// Holds back a claim until the entrance is over. Closing doesn't look at it and works during
    /// the entrance too.
    /// </summary>
    private bool duringPopupFadeIn;

    private static ThemesRewardsEndGameUiData Levels => UiManager.EndGameUiData!.LevelsEndGameUiData;
    /// <summary>
    /// Null is not expected here: the window may be opened only when the level has a reward.
    /// </summary>
    private static ThemesItemUiData Item => Levels.RewardUiData!;
    private static ThemesRewardsManager Rewards => Singletons.Instance.GameManager.ThemesRewardsManager;
    private static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;

    /// <summary>The item in its frame.</summary>
    public Node Reward { get; private set; } = null!;

    public override bool HasWholeUnit => true;

    protected override void Build()
    {
        var keys = Node.Add<KeyboardPath>();
        scrimCanvasGroup = Node.AddScrim().Add<CanvasGroup>();
        var isBackground = Item.ThemesItemSetup.ItemType == ThemesItemType.BACKGROUND;
        // Upright panels are taller for a background, 1482 instead of 1250. The stage takes that
        // height less 497, so 985 or 753, which leaves 250 above for the texts and 247 below for
        // the button.
        var size = !IsPortrait ? new Vector2(1290, 840) : new Vector2(889, isBackground ? 1482 : 1250);
        panel = new Node("Panel", Node).AtMiddle(0, 0, size.X, size.Y);
        canvasGroup = panel.Add<CanvasGroup>(fade => fade.FadesAsOne = fade.LocksUnseen = true);
        new Node("Ground", panel).Fill().AddPlate(PlateStyle.Popup);

        var title = panel.AddText(Look.Title with { Size = 64 }, Look.Ink, () => Localization.NewReward);
        var unlocked = panel.AddText(Look.Value, Look.Ink2, () => Localization.LevelRewardUnlocked(Item.ThemesItemSetup.ItemType, !IsPortrait));
        // The icon tells the player what the claim costs: a gift if no ad can be loaded for the
        // reward, otherwise the sign for watching one.
        var costsNothing = Singletons.Instance.GameManager.PlayerNotCapableOfLoadingRewardAd;
        claimButton = panel.AddButton(ButtonKind.Primary, () => Localization.Claim, ClaimClicked, costsNothing ? "gift" : "watch");
        keys.Golden = claimButton;
        var stage = new Node("Stage", panel);
        if (IsPortrait)
        {
            title.Node.At(Side.Top, 0, 62, 620, 84);
            unlocked.Node.At(Side.Top, 0, 140, 700, 104);
            stage.At(Side.Top, 0, 250, 800, size.Y - 497);
            claimButton.Node.At(Side.Bottom, 0, 48, 630, Buttons.Main);
        }
        else
        {
            // The stage ends at 40 + 600 = 640. Texts and button share the column from 690 to
            // 1230, which leaves 60 to the edge of the 1290 wide panel.
            stage.At(Side.Left, 40, 0, 600, size.Y - 80);
            title.Node.At(Side.Left, 690, -192, 540, 168);
            unlocked.Node.At(Side.Left, 690, -50, 540, 104);
            (title.Alignment, unlocked.Alignment) = (TextAlignment.Left + TextAlignment.Bottom, TextAlignment.Left + TextAlignment.Top);
            claimButton.Node.At(Side.Left, 690, 108, 540, Buttons.Main);
        }
        BuildStage(stage, isBackground);
        slideboxAnimation = SlideboxAnimationUiConnector.On(claimButton);
        panel.AddCross(ButtonKind.Soft, CloseClicked, 44, 44).Node.At(Side.TopRight, 40, 40, 88, 88);
    }

    private void BuildStage(Node stage, bool isBackground)
    {
        stage.AddPicture(RewardStage.Shared).Touchable = false;
        Reward = stage.AddFramedReward(Item, IsPortrait ? isBackground ? 1.4f : 1.3f : isBackground ? 1.28f : 1.05f);
        if (Item.LargeCardsSet) stage.AddBadge(() => Localization.LargeCards).At(Side.Bottom, 0, 28, 280, 56);
        stars = stage.Add<StarsAnimationUiConnector>();
        // Half of the reward's size as it is shown, with its scale, less 40. The stars thus sit a
        // little inside the corners and follow the reward when its scale is changed.
        var (x, y) = (Reward.Width * Reward.Scale.X / 2 - 40, Reward.Height * Reward.Scale.Y / 2 - 40);
        stars.AddStars(72, new(-x, -y), new(x, y), new(x, -y * 0.7f), new(-x, y * 0.6f));

        badge = stage.AddLevelBadge(Levels.NextRewardNumber, BadgeSize, isReached: true).Node.Parent!;
        badge.At(Side.TopLeft, 20, 20, BadgeSize, BadgeSize);
        // Has to be read after At, which sets the position.
        badgePlace = badge.AnchoredPosition;
        // It flies above the panel, which isn't there yet.
        badgeCanvasGroup = badge.Add<CanvasGroup>(fade => fade.IgnoresParents = true);
    }

    /// <summary>
    /// Needs what Build has made, as Appear moves the badge at once. If a claim is already running,
    /// the window closes through the base class, so the CloseSelf below, which would end the
    /// animations of the results, is passed over.
    /// </summary>
    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Singletons.Instance.EndGameLevelUnlockedPopupUiManager = this;

        // Opened again in a window of another shape: the reward is the player's already.
        if (Levels.RewardClaimInProcess) base.CloseSelf();
        else Run(Appear());
    }

    private IEnumerator<Wait?> Appear()
    {
        duringPopupFadeIn = true;
        canvasGroup.Alpha = badgeCanvasGroup.Alpha = scrimCanvasGroup.Alpha = 0;
        // The bar may be gone or hidden. Then the badge isn't moved, start and goal of the flight
        // are the same, and it only grows in its place.
        if (Singletons.Instance.EndGameUIManager!.levelProgressNextLevelRT is { } start && start.Exists() && start.IsActiveInTree)
            badge.ScreenPosition = start.ToScreenPoint(start.Rect.Center);
        // Read after the move, so the start on the screen is now in the same measure as badgePlace
        // and the two can be blended.
        var from = badge.AnchoredPosition;
        // The badge pops up in two steps of 0.2 seconds: it grows from 1 to 1.25 up to half alpha,
        // then shrinks back to 1 while it becomes opaque.
        yield return Run(Scale(levelNumberRTStartScale, levelNumberRTGrowScale, 0, 0.5f));
        yield return Run(Scale(levelNumberRTGrowScale, levelNumberRTStartScale, 0.5f, 1));
        yield return Run(CalyraCommon.Pause(0.3f));
        // Not waited for, so that the panel appears while the badge is still flying.
        Run(CalyraCommon.FadeCanvasGroup([canvasGroup, scrimCanvasGroup], FadeSeconds, 0, 1, 0.7f * badgeMoveDuration));
        yield return Run(CalyraCommon.Animate(badgeMoveDuration, t =>
        {
            var part = Easing.Progress(EasingKind.CubicInOut, t);
            badge.AnchoredPosition = Vector2.Lerp(from, badgePlace, part);
            badge.Scale = new Vector2(float.Lerp(levelNumberRTStartScale, levelNumberRTEndScale, part));
        }));
        yield return Run(CalyraCommon.Pause(0.5f));
        // Reached after 0.2 + 0.2 + 0.3 + 0.5 + 0.5 = 1.7 seconds of animation and pauses. From
        // here on a claim is accepted.
        duringPopupFadeIn = false;
        stars.StartStarsSparkle();
        slideboxAnimation.RunSlideboxAnimation(shouldPlaySfx: false, SecondsUntilGlare);
    }

    private IEnumerator<Wait?> Scale(float from, float to, float fromAlpha, float toAlpha) => CalyraCommon.Animate(badgeScaleDuration, t =>
    {
        badge.Scale = new Vector2(float.Lerp(from, to, t));
        badgeCanvasGroup.Alpha = float.Lerp(fromAlpha, toAlpha, t);
    });

    public void ClaimClicked()
    {
        if (Levels.RewardClaimInProcess || duringPopupFadeIn) return;
        // Set before the request, so that a second tap or a tap on the cross has no effect while
        // the claim runs.
        Levels.RewardClaimInProcess = true;
        Rewards.LevelRewardClaimRequest(Levels.NextRewardNumber, ThemesRewardClaimOrigin.END_GAME_POPUP);
    }

    /// <summary>Everything but the reward goes, also the shade that it would fly into.</summary>
    public IEnumerator<Wait?> FadeOut()
    {
        claimButton.Node.IsActive = false;
        slideboxAnimation.StopSlidebox();
        return CalyraCommon.FadeCanvasGroup([canvasGroup, badgeCanvasGroup, scrimCanvasGroup], FadeSeconds, 1, 0);
    }

    /// <summary>
    /// Declines the reward: the skip is written down and reported, then the popup closes and a
    /// window opens that points to the themes. During a claim nothing happens, so a reward can't be
    /// both claimed and skipped.
    /// </summary>
    public void CloseClicked()
    {
        if (Levels.RewardClaimInProcess) return;
        Analytics.LogCrashlytics($"RewardPopup not claimed {Levels.NextRewardNumber}, {Item.ThemesItemSetup.ItemId}");
        Rewards.WriteClaimOrSkipSnapshotData(claimed: false);
        Analytics.SendPlayerAskedNotToClaimReward(Levels.NextRewardNumber, Item.ThemesItemSetup.ItemId);
        CloseSelf();
        WindowManager.OpenWindow(WindowType.THEMES_REWARD_CAN_BE_CLAIMED_IN_THEMES, shouldPlaySfx: false);
    }

    /// <summary>
    /// Going back counts as declining, with the same record and the same refusal during a claim.
    /// </summary>
    public override void BackClicked() => CloseClicked();

    public override void CloseSelf()
    {
        Singletons.Instance.EndGameUIManager!.EndLevelProgressBarAndCardsAnimations();
        base.CloseSelf();
    }
}

/*
 * Builds the window's nodes and finds the places of its controls. Build makes the mascot, the
 * bubble and four buttons once, and ShowControls, Say and the layout of the area above the bar
 * then lead to PlaceControls, because the places depend on which buttons are active and how large
 * the bubble is. PlaceProgress puts the progress between the piles of the running game.
 * BuildSuccessPanel adds its nodes only when the last lesson has been won.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// Everything stands on the menu bar.
public sealed partial class OnboardingUiManager
{
    /// <summary>
    /// UsualBubble isn't the height of a bubble: it only fixes the height at which the skip button
    /// stands on a wide screen.
    /// </summary>
    private const float RaysSize = 1500, AboveBar = 22, BesideBubble = 24, FromSide = 24, WidestBubble = 1120, UsualBubble = 190;

    private KeyboardPath keys = null!;
    /// <summary>
    /// Sits on the window's own node, so its opacity covers the whole window. It is faded in for
    /// the offer.
    /// </summary>
    private CanvasGroup everything = null!;
    private Image kiv = null!;
    private Image rays = null!;
    private LessonBubble bubble = null!;
    private LessonProgress progress = null!;
    private PushButton start = null!, dontStart = null!, skipTutorial = null!, nextChapter = null!;

    /// <summary>
    /// These three stay null until BuildSuccessPanel has run. A click on "Continue" in an earlier
    /// lesson therefore finds no successButton.
    /// </summary>
    private Image blackPanel = null!;
    private CanvasGroup successPanel = null!;
    private PushButton? successButton;

    /// <summary>
    /// Portrait adds the room of the ad banner to the full bar. In landscape only COMPACT_ON gives
    /// the low bar, and other settings give the full one.
    /// </summary>
    private float BarHeight => IsPortrait ? Constants.FULL_LANDSCAPE_MENU_BAR_HEIGHT + UiManager.GetBottomOffsetForAdBanner()
        : Singletons.Instance.OptionsManager.CompactLandscapeMenu == CompactMenuMode.COMPACT_ON ? Constants.COMPACT_LANDSCAPE_MENU_BAR_HEIGHT
        : Constants.FULL_LANDSCAPE_MENU_BAR_HEIGHT;

    protected override void Build()
    {
        // The offer comes while the player clicks elsewhere, and ends his game.
        keys = Node.Add<KeyboardPath>(keys => keys.MustBeSeen = true);
        Node.Add<ReadingSide>();
        everything = Node.Add<CanvasGroup>();
        var table = new Node("Table", Node) { Mirrors = false };
        table.AddSheet(hasWholeUnit: true);
        progress = LessonProgress.On(table, IsPortrait ? 68 : 78);
        progress.Node.IsActive = false;
        var aboveBar = new Node("AboveBar", Node).Fill(bottom: BarHeight);
        // The first number is the middle of the mascot, the second his scale. Half his width is
        // taken off below to get the left edge, while the rays get the middle itself, so that they
        // spread from behind him.
        var (kivX, kivSize) = IsPortrait ? (166, 0.9f) : (196, 0.68f);
        BuildRays(aboveBar, kivX, Kiv.Height * kivSize * 0.5f);
        kiv = new Node("Kiv", aboveBar).At(Side.BottomLeft, kivX - Kiv.Width * kivSize / 2, -6, Kiv.Width * kivSize, Kiv.Height * kivSize).AddPicture(Kiv.Waves);
        kiv.Touchable = false;

        // Portrait has a narrow, tall bubble with larger type, landscape a wide, low one. The
        // heights rise in each list.
        bubble = IsPortrait
            ? LessonBubble.On(aboveBar, new TextStyle(48, Font.Regular), [320, 345, 390, 436, 510, 550])
            : LessonBubble.On(aboveBar, new TextStyle(42, Font.Regular), [120, 160, 190, 240], tipHeight: 42);
        bubble.Node.AnchoredPosition = IsPortrait ? new(322, 169) : new(378, AboveBar);
        bubble.Node.SizeDelta = IsPortrait ? new(712, 320) : new(WidestBubble, 160);

        dontStart = aboveBar.AddButton(ButtonKind.Glass, () => Localization.Skip, DontStartOnboardingClick, height: 110);
        skipTutorial = aboveBar.AddButton(ButtonKind.Glass, () => Localization.SkipTutorial, StopOnboardingButtonClick, height: 92);
        start = aboveBar.AddButton(ButtonKind.Primary, () => Localization.Sure, StartOnboardingButtonClick, height: 110);
        nextChapter = aboveBar.AddButton(ButtonKind.Primary, () => Localization.Continue, NextChapterButtonClicked, height: 110);
        // Holds until BuildSuccessPanel hands the role to its own button.
        keys.Golden = nextChapter;
        // The two answers to the offer share one text size, so a long translation of one doesn't
        // leave them unequal.
        var size = new SharedTextSize();
        foreach (var button in (ReadOnlySpan<PushButton>)[dontStart, start]) button.Label!.SharedSize = size;
        // PlaceControls reads the bubble and all four buttons, so it is registered after they have
        // been made.
        aboveBar.Arrange(_ => PlaceControls());
    }

    /// <summary>
    /// The sky fills only the area above the bar, and its clip keeps the rays, 1500 units wide,
    /// from being drawn over the bar. They start inactive and transparent; ShowRays wakes them.
    /// </summary>
    private void BuildRays(Node aboveBar, float x, float y)
    {
        var sky = new Node("Sky", aboveBar).Fill();
        sky.Add<Clip>();
        var node = new Node("Rays", sky) { Anchor = Side.BottomLeft, SizeDelta = new Vector2(RaysSize), AnchoredPosition = new(x, y), IsActive = false };
        rays = node.AddPicture(Rays.Drawing);
        (rays.Touchable, rays.Alpha) = (false, 0);
    }

    /// <summary>
    /// Buttons that aren't passed are hidden, so a call without arguments hides all four. The
    /// places are found anew because on a wide screen an active "go on" button takes room from the
    /// bubble.
    /// </summary>
    private void ShowControls(params PushButton[] shown)
    {
        foreach (var button in (ReadOnlySpan<PushButton>)[start, dontStart, skipTutorial, nextChapter]) button.Node.IsActive = shown.Contains(button);
        PlaceControls();
    }

    /// <summary>
    /// New words can change the size of the bubble, and the buttons beside it depend on that size.
    /// </summary>
    private void Say(Func<string> words)
    {
        bubble.Say(words);
        PlaceControls();
    }

    /// <summary>
    /// Below the bubble, on a wide screen beside it. Going on never lies where the lessons are skipped: whoever clicks on at
    /// "Continue" learns on.
    /// </summary>
    private void PlaceControls()
    {
        var left = bubble.Node.AnchoredPosition.X;
        var skipWidth = WidthOf(dontStart, skipTutorial);
        if (IsPortrait)
        {
            // The bubble is fitted first, since its width gives the right end of the row. With the
            // bubble at 322 and 712 wide, and a skip button of 340, going on starts at 322 + 340 +
            // 24 = 686 and gets the remaining 348 units.
            bubble.Fit();
            const float row = 84;
            var (next, right) = (left + skipWidth + BesideBubble, left + bubble.Node.Width);
            foreach (var skip in (ReadOnlySpan<PushButton>)[dontStart, skipTutorial]) Place(skip, Side.BottomLeft, left, row, skipWidth);
            foreach (var goOn in (ReadOnlySpan<PushButton>)[start, nextChapter]) Place(goOn, Side.BottomLeft, next, row, right - next);
            return;
        }
        // The bubble gets what the buttons leave. In a window 1920 wide with buttons of 280, that
        // is 1920 - 378 - 24 - 280 - 24 = 1214 without a "go on" button, cut to 1120, and 1214 -
        // 304 = 910 with one.
        var goOnWidth = WidthOf(start, nextChapter);
        var isGoingOn = start.Node.IsActive || nextChapter.Node.IsActive;
        var room = Node.Width - left - BesideBubble - skipWidth - FromSide - (isGoingOn ? BesideBubble + goOnWidth : 0);
        bubble.Fit(Math.Min(room, WidestBubble));
        // Must follow Fit: both numbers come from the bubble's new size.
        var (beside, middle) = (left + bubble.Node.Width + BesideBubble, AboveBar + bubble.Node.Height / 2);
        foreach (var goOn in (ReadOnlySpan<PushButton>)[start, nextChapter]) Place(goOn, Side.BottomLeft, beside, middle, goOnWidth);
        Place(dontStart, Side.BottomLeft, beside + goOnWidth + BesideBubble, middle, skipWidth);
        // Stands at the right edge with its middle at 22 + 95 = 117, whatever the bubble's height,
        // so it doesn't move when the text changes.
        Place(skipTutorial, Side.BottomRight, FromSide, AboveBar + UsualBubble / 2, skipWidth);
    }

    /// <summary>Two that take each other's place.</summary>
    private float WidthOf(PushButton one, PushButton other)
    {
        // The hidden button counts too, so the place keeps its width when one replaces the other.
        // Words 300 wide give 340 in portrait, the least width there, and 300 + 24 = 324 in
        // landscape.
        var words = Math.Max(one.WidthForWords, other.WidthForWords);
        return IsPortrait ? Math.Max(words, 340) : Math.Max(words + Look.Space2, 280);
    }

    /// <summary>
    /// Takes the middle of the button and works out its lower edge: one that is 92 high with its
    /// middle at 117 starts at 71.
    /// </summary>
    private static void Place(PushButton button, Vector2 side, float x, float middle, float width) =>
        button.Node.At(side, x, middle - button.Node.Height / 2, width, button.Node.Height);

    /// <summary>In the free place between foundations and waste.</summary>
    private void PlaceProgress()
    {
        // Without a game or a waste nothing is placed, and the progress stays as it was, hidden if
        // it has never been placed.
        if (Game is not { Waste: { } waste } game) return;
        var right = ((BaseSolitaireObjectUIConnector)waste.UIConnector).Node;
        // The foundation nearest to the waste bounds the gap. The game needs at least one
        // foundation, or MinBy returns null.
        var left = game.Foundations.Select(foundation => ((BaseSolitaireObjectUIConnector)foundation.UIConnector).Node)
            .MinBy(foundation => MathF.Abs(foundation.AnchoredPosition.X - right.AnchoredPosition.X))!;
        // The middle is found in screen points and then turned into the coordinates of the
        // progress's parent, so the piles needn't have the same parent.
        var middle = (MiddleOf(left) + MiddleOf(right)) / 2;
        progress.Node.LocalPosition = progress.Node.Parent!.FromScreenPoint(middle);
        progress.Node.IsActive = true;
    }

    private static Vector2 MiddleOf(Node node) => node.ToScreenPoint(node.Rect.Center);

    /// <summary>
    /// Called once the last lesson is won. The black panel starts with no opacity, and
    /// CelebrateLastLesson fades both it and the success panel in.
    /// </summary>
    private void BuildSuccessPanel()
    {
        blackPanel = new Node("Black", Node).Fill().Add<Image>(image => image.Color = new SKColorF(0.02f, 0.05f, 0.08f, 0));
        var success = new Node("Success", Node).Fill();
        successPanel = success.Add<CanvasGroup>();
        var panel = success.AddColumn(18, new Padding(Look.PanelEdge, 62, Look.PanelEdge, Look.PanelEdge));
        panel.AtMiddle(0, IsPortrait ? 250 : 190, 890, 420);
        panel.Add<ContentFitter>(fit => fit.Vertical = true);
        new Node("Rays", panel).Free().At(Side.Top, 0, -1350, 2400, 2400).AddPicture(Rays.Drawing).Touchable = false;
        var size = IsPortrait ? 1.3f : 0.95f;
        // The fan of leaves follows the mascot's scale, and its width is derived from its height
        // to keep the proportions.
        var fan = GoldLeaves.Shared.Size.Height * size * 0.95f;
        var figure = new Node("Figure", panel).Free().Fill();
        // The ground covers the lower part of leaves and mascot. Fading as one keeps them from
        // shining through it on the way.
        figure.Add<CanvasGroup>(group => group.FadesAsOne = true);
        new Node("Leaves", figure).At(Side.Top, 0, 90 - fan, fan * GoldLeaves.Shared.Size.Width / GoldLeaves.Shared.Size.Height, fan).AddPicture(GoldLeaves.Shared).Touchable = false;
        new Node("Kiv", figure).At(Side.Top, 0, 50 - Kiv.Height * size, Kiv.Width * size, Kiv.Height * size).AddPicture(Kiv.Joy).Touchable = false;
        new Node("Ground", figure).Fill().AddPlate(PlateStyle.Popup);
        panel.AddText(Look.Title, Look.Ink, () => Localization.NiceJob).Node.Wants(-1, 80);
        panel.AddParagraph(Look.Row, Look.Ink2, () => Localization.OnboardingYouNowKnowEverything, TextAlignment.Center);
        var row = new Node("Buttons", panel).Wants(-1, Buttons.InPopup + Look.Space3);
        successButton = row.AddButton(ButtonKind.Primary, () => Localization.PlayButton, NextChapterButtonClicked, height: Buttons.InPopup);
        successButton.Node.At(Side.Bottom, 0, 0, 520, Buttons.InPopup);
        // The button that had this role until now, nextChapter, is hidden by this time.
        keys.Golden = successButton;
    }
}

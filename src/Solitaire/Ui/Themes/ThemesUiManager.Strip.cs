/*
 * Builds the strip with the tabs, the level progress and the dark mode switch, and keeps the
 * window in step with the dark mode option. BuildStrip must run before BuildDarkModeOverlay, which
 * needs the strip's parent and takes the dark mode area out of the strip. Turning dark mode on
 * leads through the preview window, while turning it off changes the option directly.
 * DarkModeChanged then updates the switch, the locks and the overlay.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// What stands above the lists: their tabs, the way to the next reward, dark mode.
public sealed partial class ThemesUiManager
{
    private const float ShakeDistance = 12, ShakeSeconds = 0.06f, OverlayFadeSeconds = 0.4f;
    private const float UsualTabTextSize = 50, UsualLevelTextSize = 56;

    private Node strip = null!;
    private CanvasGroup stripGroup = null!;
    private Node darkModeArea = null!;
    private Switch darkModeToggle = null!;
    private CanvasGroup darkModeOverlay = null!;
    private Routine? overlayFade;
    private Routine? shake;

    private void BuildStrip()
    {
        // Upright, the tabs stand above the other two parts; sideways all three share one row, so
        // the strip can be lower.
        strip = page.AddStrip(IsPortrait ? 294 : 160);
        stripGroup = strip.Add<CanvasGroup>();
        if (IsPortrait)
        {
            AddTabs(Place(top: 36, height: Segments.Height, from: 0, to: 1));
            AddProgress(Place(top: 142, height: 126, from: 0, to: 0.565f));
            AddDarkMode(Place(top: 142, height: 126, from: 0.565f, to: 1));
            return;
        }
        AddTabs(Place(top: 40, height: Segments.Height, from: 0, to: 0.43f));
        AddProgress(Place(top: 24, height: 116, from: 0.43f, to: 0.75f));
        AddDarkMode(Place(top: 24, height: 116, from: 0.75f, to: 1));
    }

    /// <summary>From and to are parts of the strip's width.</summary>
    private Node Place(float top, float height, float from, float to)
    {
        // Neighbours each keep 12 from their common border, which makes 24 between them, while the
        // outer sides keep WindowEdge. Offsets count from the strip's top edge: top 142 and height
        // 126 give -268 to -142.
        const float halfGap = 12;
        return new Node("Part", strip)
        {
            AnchorMin = new Vector2(from, 1), AnchorMax = new Vector2(to, 1),
            OffsetMin = new Vector2(from == 0 ? Look.WindowEdge : halfGap, -top - height),
            OffsetMax = new Vector2(to == 1 ? -Look.WindowEdge : -halfGap, -top),
        };
    }

    private void AddTabs(Node place)
    {
        var tabs = new List<Func<string>> { () => Localization.Backgrounds, () => Localization.CardSets };
        if (ThemesUiData.HasCardBacks) tabs.Add(() => Localization.CardBacks);
        // The focused type is cast to the index of a tab, so the tabs must keep the order of
        // ThemesItemType. Card backs come last, so leaving them out moves no other tab.
        var segments = Segments.On(place, (int)Data.FocusedThemeType, tabs, SetActiveCategory, width: 0);
        segments.Node.Fill();
        // Fits the words to the language: a font size of 40 against the usual 50 makes them 0.8 of
        // their size.
        foreach (var wording in segments.Node.FindAll<Wording>())
            wording.SetSize(wording.Field.Size * Localization.ThemesTabButtonsFontSize / UsualTabTextSize);
    }

    private void AddProgress(Node place)
    {
        const float badge = 88, edge = 18;
        place.AddPlate(PlateStyle.Group).Touchable = false;
        if (Data.AllRewardLevelsCompleted)
        {
            place.AddText(Look.Section, Look.Ink, () => Localization.YouveCollectedAllTheRewards).Node.Fill(Look.Space2, 0, Look.Space2, 0);
            return;
        }
        place.AddLevelBadge(Data.NextRewardLevel, badge).Node.Parent!.At(Side.Left, edge, 0, badge, badge);
        var line = place.AddText(Look.Section, Look.Ink, () => Localization.WinsLeftToLevelUp(Data.NumberOfWinsLeftToLevelUp, IsPortrait), TextAlignment.Left);
        line.Node.Fill(left: edge + badge + Look.Space1, right: Look.Space1);
        if (IsPortrait) line.Node.Get<Wording>()!.SetSize(line.Size * Localization.ThemesLevelLineFontSize / UsualLevelTextSize);

        line.Node.Arrange(room => BalanceLines(line, room.X));
    }

    /// <summary>Two lines of about the same length look better than a long and a short one.</summary>
    private static void BalanceLines(Text text, float room)
    {
        // Cleared before measuring, so that a margin left by an earlier arrangement has no part in
        // the result.
        text.Margins = default;
        // A text 600 wide in a room of 500 gets a margin of 500 - 372 = 128 and so wraps at 372
        // instead of 500. At a width of 1000 the difference is negative and the margin stays 0.
        if (text.PreferredWidth > room) text.Margins = new Padding(0, 0, Math.Max(0, room - 0.62f * text.PreferredWidth), 0);
    }

    private void AddDarkMode(Node place)
    {
        darkModeArea = place;
        place.AddPlate(PlateStyle.Group);
        place.Add<TapArea>(area => area.Tapped = DarkModeToggleClicked);
        place.AddIcon("moon", 46, Look.Brand).Node.At(Side.Left, 24, 0, 46, 46);
        place.AddText(Look.Note, Look.Ink, () => Localization.DarkMode, TextAlignment.Left).Node.Fill(left: 76, right: 146);
        darkModeToggle = Switch.On(place, Options.DarkMode, _ => { });
        darkModeToggle.Node.At(Side.Right, 24, 0, darkModeToggle.Node.Width, darkModeToggle.Node.Height);
        // The switch and the plate around it share one handler, and the switch's change callback
        // does nothing: DarkModeChanged sets its position, since the preview may still be
        // cancelled.
        darkModeToggle.Asked = DarkModeToggleClicked;
    }

    /// <summary>Dark mode brings its own items: nothing but its switch can be used until it ends.</summary>
    private void BuildDarkModeOverlay()
    {
        var overlay = new Node("DarkMode", strip.Parent).Fill();
        overlay.AddGround(Look.Paper.Faded(0.86f));
        overlay.Add<TapArea>(area => area.Tapped = DarkModeOverlayClicked);
        darkModeOverlay = overlay.Add<CanvasGroup>();
        var sign = new Node("Sign", overlay).AtMiddle(0, 0, 560, 330);
        sign.AddPlate(PlateStyle.Group).Touchable = false;
        sign.AddIcon("moon", 150, Look.Ink2).Node.AtMiddle(0, -48, 150, 150);
        sign.AddText(Look.Heading, Look.Ink, () => Localization.DarkMode).Node.AtMiddle(0, 88, 500, 80);
        // Outside the strip, the switch is not locked along with stripGroup and doesn't lie under
        // the overlay, so it stays usable in dark mode.
        darkModeArea.SetParent(overlay.Parent, keepPlaceOnScreen: false);
        (overlay.IsActive, darkModeOverlay.Alpha) = (Options.DarkMode, Options.DarkMode ? 1 : 0);
        LockOthers(Options.DarkMode);
    }

    /// <summary>The keyboard finds its way under the overlay, too.</summary>
    private void LockOthers(bool isDarkMode) => stripGroup.Interactable = page.List.Interactable = !isDarkMode;

    private void DarkModeToggleClicked()
    {
        // Taps during the fade are dropped, so the option can't be turned back from here halfway
        // through.
        if (overlayFade is { HasEnded: false }) return;
        if (Options.DarkMode)
        {
            Options.ChangeOption(OptionType.DARK_MODE);
            return;
        }
        // This only opens the preview; the option changes when the player chooses Set there.
        Data.SetPreviewData(Constants.DEFAULT_CARD_FRONT_ID_DARK_MODE, Constants.DEFAULT_CARD_BACK_ID_DARK_MODE,
            Constants.DEFAULT_BACKGROUND_ID_DARK_MODE, isDarkMode: true);
        WindowManager.OpenWindow(WindowType.THEME_PREVIEW, shouldPlaySfx: true);
    }

    protected override void OnEnabled() => OptionsManager.DarkModeChangedEvent += DarkModeChanged;

    protected override void OnDisabled() => OptionsManager.DarkModeChangedEvent -= DarkModeChanged;

    private void DarkModeChanged(bool isOn)
    {
        darkModeToggle.SetQuietly(isOn);
        LockOthers(isOn);
        // Two fades at once would both write the overlay's alpha.
        overlayFade?.Stop();
        overlayFade = Run(FadeOverlay(isOn));
    }

    private IEnumerator<Wait?> FadeOverlay(bool isOn)
    {
        darkModeOverlay.Node.IsActive = true;
        yield return Run(CalyraCommon.FadeCanvasGroup(darkModeOverlay, OverlayFadeSeconds, isOn ? 0 : 1, isOn ? 1 : 0));
        // Switched off only after it has faded out; left active, it would still take the taps
        // meant for the lists.
        darkModeOverlay.Node.IsActive = isOn;
    }

    /// <summary>Shows what ends dark mode.</summary>
    private void DarkModeOverlayClicked()
    {
        if (shake is null or { HasEnded: true }) shake = Run(ShakeToggle());
    }

    private IEnumerator<Wait?> ShakeToggle()
    {
        // The distances add up to 0, so the switch passes 12, -12 and 12 and ends where it began,
        // after 4 * 0.06 = 0.24 s.
        foreach (var distance in (float[])[ShakeDistance, -2 * ShakeDistance, 2 * ShakeDistance, -ShakeDistance])
            yield return Run(CalyraCommon.MoveRT(darkModeToggle.Node, darkModeToggle.Node.AnchoredPosition, new Vector2(distance, 0), ShakeSeconds));
    }
}

/*
 * Builds the mascot's introduction on a given view: rays, a speech bubble with header and body,
 * and a button that calls the given action. Sizes come from the localization, separately for
 * portrait and landscape, and are turned into ratios to the usual measures before use. On returns
 * the component with its canvas group and button set.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The mascot introduces himself before his first picture.</summary>
public sealed class KivStoriesIntroductionUIConnector : Component
{
    // The languages' measures are made for these.
    private const float UsualHeight = 380, UsualSizePortrait = 55, UsualSizeLandscape = 52;

    public CanvasGroup canvasGroup { get; private set; } = null!;
    public PushButton continueButton { get; private set; } = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static KivStoriesIntroductionUIConnector On(Node view, bool isPortrait, Action continued)
    {
        var made = view.Add<KivStoriesIntroductionUIConnector>();
        made.canvasGroup = view.Add<CanvasGroup>();
        view.AddRaysBehindKiv(isPortrait);
        // The font ratios are 1 at the usual size: a portrait header of 44 gives 44 / 55 = 0.8, so
        // its 72 becomes 57.6.
        var (height, header, message) = isPortrait
            ? (Localization.KivStoriesIntroMessageHeightPortrait, Localization.KivStoriesIntroHeaderFontSizePortrait / UsualSizePortrait, Localization.KivStoriesIntroMessageFontSizePortrait / UsualSizePortrait)
            : (Localization.KivStoriesIntroMessageHeightLandscape, Localization.KivStoriesIntroHeaderFontSizeLandscape / UsualSizeLandscape, Localization.KivStoriesIntroMessageFontSizeLandscape / UsualSizeLandscape);
        var bubble = view.AddSpeakingKiv(isPortrait, KivOnLeaves.Waves, (isPortrait ? 468 : 420) * height / UsualHeight);
        // In landscape both texts move up by 12: the header starts at 40 instead of 52, and the
        // body's insets of 36 and 150 become 48 and 138.
        var lift = isPortrait ? 0 : 12;
        bubble.AddText(Look.Title with { Size = 72 * header }, Look.Ink, () => Localization.KivStoriesIntroductionHeader, TextAlignment.Left).Node.Across(52 - lift, 90, 64, 64);
        bubble.AddText(Look.Row with { Size = 46 * message }, Look.Ink, () => Localization.KivStoriesIntroductionBody, TextAlignment.Left).Node.Fill(64, 36 + lift, 64, 150 - lift);
        // The search must find a node named Stage, so it comes after the view has been filled.
        made.continueButton = view.Find("Stage")!.AddButton(ButtonKind.Primary, () => Localization.LetsStart, continued);
        if (isPortrait) made.continueButton.Node.AtMiddle(0, 706, 600, 132);
        else made.continueButton.Node.AtMiddle(318, 248, 520, 132);
        SlideboxAnimationUiConnector.On(made.continueButton).RunSlideboxAnimation(shouldPlaySfx: true, delayBeforeStartInSeconds: 2);
        return made;
    }
}

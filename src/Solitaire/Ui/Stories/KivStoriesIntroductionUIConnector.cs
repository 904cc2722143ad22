using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The mascot in front of golden leaves with something to say: below his bubble, or beside it on a wide screen.</summary>
public static class KivSpeaks
{
    private const float KivScale = 1.48f;

    /// <param name="height">Of the bubble, as much as its texts need.</param>
    /// <returns>Where the texts go.</returns>
    public static Node AddSpeakingKiv(this Node view, bool isPortrait, Picture kiv, float height)
    {
        var stage = new Node("Stage", view).At(Side.Middle, 0, 0, isPortrait ? 1074 : 1905, isPortrait ? 1905 : 1074);
        var (x, feet) = isPortrait ? (0, 510) : (-501, 420);
        var (width, tall) = (Kiv.Width * KivScale, Kiv.Height * KivScale);
        new Node("Leaves", stage).At(Side.Middle, x, feet - 250, 1074, 620).AddPicture(GoldLeaves.Shared).Touchable = false;
        new Node("Kiv", stage).At(Side.Middle, x, feet - tall / 2, width, tall).AddPicture(kiv).Touchable = false;

        // It grows away from him.
        var bubble = isPortrait
            ? new Node("Bubble", stage).At(Side.Middle, 0, -234 - height / 2, 894, height)
            : new Node("Bubble", stage).At(Side.Middle, 318, 92 - height / 2, 900, height);
        SpeechBubble.On(bubble, Look.Card, isSpeakerAtSide: !isPortrait);
        var texts = new Node("Texts", bubble).Fill();
        texts.Add<ReadingSide>();
        return texts;
    }

    /// <summary>Rays from the middle of his back.</summary>
    public static void AddRaysBehindKiv(this Node view, bool isPortrait)
    {
        var rays = new Node("Rays", view).Fill().AddPicture(new Rays(isPortrait ? new(0, 260) : new(-501, 170)));
        (rays.Alpha, rays.Touchable) = (0.6f, false);
    }
}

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
        var (height, header, message) = isPortrait
            ? (Localization.KivStoriesIntroMessageHeightPortrait, Localization.KivStoriesIntroHeaderFontSizePortrait / UsualSizePortrait, Localization.KivStoriesIntroMessageFontSizePortrait / UsualSizePortrait)
            : (Localization.KivStoriesIntroMessageHeightLandscape, Localization.KivStoriesIntroHeaderFontSizeLandscape / UsualSizeLandscape, Localization.KivStoriesIntroMessageFontSizeLandscape / UsualSizeLandscape);
        var bubble = view.AddSpeakingKiv(isPortrait, Kiv.Waves, (isPortrait ? 468 : 420) * height / UsualHeight);
        bubble.AddText(Look.Title with { Size = 72 * header }, Look.Ink, () => Localization.KivStoriesIntroductionHeader, TextAlignment.Left).Node.Across(52, 90, 64, 64);
        bubble.AddText(Look.Row with { Size = 46 * message }, Look.Ink, () => Localization.KivStoriesIntroductionBody, TextAlignment.Left).Node.Fill(64, 36, 64, 150);
        made.continueButton = view.Find("Stage")!.AddButton(ButtonKind.Primary, () => Localization.LetsStart, continued);
        if (isPortrait) made.continueButton.Node.At(Side.Middle, 0, 706, 600, 132);
        else made.continueButton.Node.At(Side.Middle, 318, 248, 520, 132);
        SlideboxAnimationUiConnector.On(made.continueButton).RunSlideboxAnimation(shouldPlaySfx: true, delayBeforeStartInSeconds: 2);
        return made;
    }
}

/// <summary>All pictures are collected.</summary>
public sealed class KivStoriesFarewellUIConnector : Component
{
    private const float UsualHeight = 324;

    public CanvasGroup canvasGroup { get; private set; } = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static KivStoriesFarewellUIConnector On(Node view, bool isPortrait)
    {
        var made = view.Add<KivStoriesFarewellUIConnector>();
        made.canvasGroup = view.Add<CanvasGroup>();
        var bubble = view.AddSpeakingKiv(isPortrait, Kiv.Joy, 500 * Localization.KivStoriesFarewellMessageHeight / UsualHeight);
        AddMessage(() => Localization.KivStoriesFarewellText, isUpper: true);
        AddMessage(() => Localization.YouCanFindTheAlbumInFunMenu, isUpper: false);
        return made;

        void AddMessage(Func<string> words, bool isUpper)
        {
            // The language ends the first one with empty lines, to keep them apart.
            var text = bubble.AddText(Look.Row, Look.Ink, () => words().Trim(), TextAlignment.Left, shrinks: false).Node.Fill(64, 40, 64, 40);
            if (isUpper) text.AnchorMin = new(0, 0.36f);
            else text.AnchorMax = new(1, 0.36f);
        }
    }
}

/// <summary>Tells why the picture can't be added yet, with the seconds that are left to read it.</summary>
public sealed class KivStoriesAdNotificationUIConnector : Component
{
    private Text timerText = null!;

    public CanvasGroup canvasGroup { get; private set; } = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static KivStoriesAdNotificationUIConnector On(Node node, KivStoriesEndGameUiManager.MessageType messageType, bool isPortrait)
    {
        var isLoading = messageType == KivStoriesEndGameUiManager.MessageType.LOADING;
        node.At(Side.Middle, 0, 0, isPortrait || isLoading ? 780 : 1180, isLoading ? 150 : isPortrait ? 310 : 210);
        var made = node.Add<KivStoriesAdNotificationUIConnector>();
        made.canvasGroup = node.Add<CanvasGroup>();
        node.AddPlate(PlateStyle.Popup);
        var text = node.AddText(Look.Row, Look.Ink, () => isLoading ? Localization.LoadingAdWithDots(3) : Localization.WatchTheWholeAdForRewardKivStories());
        text.Node.Fill(48, 20, 150, 20);
        made.timerText = node.AddText(Look.BigNumber, Look.Brand, isNumber: true);
        made.timerText.Node.At(Side.Right, 36, 0, 90, 90);
        return made;
    }

    public void ShowTime(int seconds) => timerText.Node.Get<Wording>()!.Say(() => Localization.NumbersFormat(seconds));
}

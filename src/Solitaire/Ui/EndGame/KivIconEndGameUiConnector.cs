/*
 * Builds the mascot button in a slot and plays what a win did for his stories. On makes the nodes
 * through Build and resets them with Initialize. ShowKivIcon then chooses from the current win
 * data between a still picture, a growing ring and an endless introduction, while
 * ShowFirstPieceProgress starts over with an empty ring. Both keep their routine in one field and
 * stop the earlier one first, because the routines write to the same ring, sign and lights.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The mascot among the results, who leads to his stories. The ring around him shows how much of the present picture is
/// uncovered, and grows with the win.
/// </summary>
public sealed class KivIconEndGameUiConnector : Component
{
    private const float kivGrowScale = 1.15f, kivGrowDuration = 0.2f, fillRadialDuration = 0.6f, delayInSecondsBeforeStarting = 0.5f;
    private const float intervalBetweenGlowFrames = 0.04f, SecondsBetweenGlows = 3;
    /// <summary>
    /// With 0.04 seconds a frame one glow takes about 0.48 seconds, slightly longer than the 0.4
    /// seconds in which he grows and shrinks.
    /// </summary>
    private const int GlowFrames = 12;

    private const float DisabledAlpha = 0.62f;

    private static readonly SKColor DisabledColor = SKColor.Parse("#9AA3A8");

    private Node kivIconRT = null!;
    private Node emptyBarGO = null!;
    private Image fillImage = null!;
    private Image glowImage = null!;
    private Image rays = null!;
    private CanvasGroup cardCompletedSignCanvasGroup = null!;
    private CanvasGroup look = null!;
    private Text kivIconText = null!;
    private Image kivIconImage = null!;
    /// <summary>
    /// The routine started last. It is not cleared when it ends, so Stop may also reach one that
    /// has already finished.
    /// </summary>
    private Routine? showing;

    /// <summary>
    /// Looked up anew at each use. The win data and its story part must be set before any showing
    /// starts.
    /// </summary>
    private static KivStoriesEndGameUiData Data => Singletons.Instance.UiHub.EndGameUiData!.KivStoriesEndGameUiData!;
    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    /// <param name="radius">Of the disc behind him.</param>
    /// <param name="isTextBeside">His name stands right of him, not below.</param>
    public static KivIconEndGameUiConnector On(Node slot, float radius, bool isTextBeside)
    {
        var made = slot.Add<KivIconEndGameUiConnector>();
        slot.AddTableTap(IconClicked);
        var icon = new Node("Icon", slot);
        made.kivIconText = slot.AddText(isTextBeside ? Look.MenuRow : Look.TileName, SKColors.White, () => Localization.Stories,
            isTextBeside ? TextAlignment.Left : TextAlignment.Center);
        if (isTextBeside)
        {
            // The offset shrinks as the radius grows, so the middle of the disc stays 100 from the
            // left: a radius of 60 gives an offset of 40 and a width of 120.
            icon.At(Side.Left, 100 - radius, 0, 2 * radius, 2 * radius);
            made.kivIconText.Node.Fill(left: EndGameWays.NameLeft, right: 10);
        }
        else
        {
            // Level with the other ways to play.
            var top = (slot.Height - 2 * radius - 73) / 2;
            // The disc and 73 units below it are centred as one block. In a slot 300 high a radius
            // of 60 gives a top of 53.5, and the name begins at 183.5.
            icon.At(Side.Top, 0, top, 2 * radius, 2 * radius);
            made.kivIconText.Node.Across(top + 2 * radius + 10, 90, 8, 8);
        }
        // Build has to come first, as Initialize writes to the nodes and groups that it makes.
        made.Build(icon, radius);
        made.Initialize();
        return made;
    }

    private void Build(Node icon, float radius)
    {
        // KivRing draws its outer edge at the edge of its picture, so the picture must be larger
        // than the disc by Reach: a radius of 50 gives a ring 124 wide around a disc of 100.
        var ringSize = 2 * radius * KivRing.Reach;
        // Rays and glow hang on the icon and not on kivIconRT, so they neither grow with him nor
        // dim with his look.
        rays = Part("Rays", 4.2f * radius, Rays.Drawing);
        kivIconRT = new Node("Kiv", icon).Fill();
        look = kivIconRT.Add<CanvasGroup>();
        emptyBarGO = Inside("Track", ringSize, KivRing.Track).Node;
        fillImage = Inside("Ring", ringSize, KivRing.Open);
        fillImage.FillAmount = 0;
        kivIconImage = Inside("Portrait", 2 * radius, Kiv.InWindow);

        // His tip reaches beyond the disc.
        kivIconImage.Node.AtMiddle(0, -radius / 19, 2 * radius, 2 * radius * Kiv.InWindow.Size.Height / Kiv.InWindow.Size.Width);
        glowImage = Part("Glow", 3.2f * radius, KivGlow.Shared);
        var sign = new Node("Complete", kivIconRT).At(Side.BottomRight, -0.18f * radius, -0.14f * radius, 0.72f * radius, 0.72f * radius);
        sign.AddPlate(new PlateStyle(Look.Good.Day) { Line = SKColors.White, LineWidth = 3 }).Touchable = false;
        sign.AddIcon("check", 0.46f * radius, SKColors.White);
        cardCompletedSignCanvasGroup = sign.Add<CanvasGroup>();

        Image Part(string name, float size, Picture picture) => Show(new Node(name, icon), size, picture);
        Image Inside(string name, float size, Picture picture) => Show(new Node(name, kivIconRT), size, picture);
        static Image Show(Node node, float size, Picture picture)
        {
            var image = node.AtMiddle(0, 0, size, size).AddPicture(picture);
            // Taps belong to the slot, so the pictures take none themselves.
            image.Touchable = false;
            return image;
        }
    }

    /// <summary>
    /// Takes back what a stopped routine may have left half done: lights, sign, scale and hidden
    /// track. The fill amount is left alone, so callers set it afterwards with ShowRing.
    /// </summary>
    public void Initialize()
    {
        cardCompletedSignCanvasGroup.Alpha = 0;
        rays.Node.IsActive = glowImage.Node.IsActive = false;
        kivIconRT.Scale = Vector2.One;
        emptyBarGO.IsActive = fillImage.Node.IsActive = true;
        EnableKivButton();
    }

    private static void IconClicked() => Singletons.Instance.GameManager.KivStoriesManager.KivStoriesButtonClicked();

    public void DisableKivButton() => SetEnabledLook(false);
    public void EnableKivButton() => SetEnabledLook(true);

    private void SetEnabledLook(bool isEnabled)
    {
        // The name hangs on the slot, outside the group of kivIconRT, and therefore needs its own
        // alpha.
        look.Alpha = kivIconText.Alpha = isEnabled ? 1 : DisabledAlpha;
        kivIconImage.Color = fillImage.Color = isEnabled ? SKColors.White : DisabledColor;
    }

    /// <summary>
    /// The colour follows the amount: 0.99 still shows the open ring, 1 the complete one.
    /// </summary>
    private void ShowRing(float part) => ShowRing(part, part >= 1 ? KivRing.Complete : KivRing.Open);

    /// <summary>
    /// For a caller that picks the ring itself, as Introduce does: it fills up to 1 without a
    /// picture being complete.
    /// </summary>
    private void ShowRing(float part, Picture ring) => (fillImage.FillAmount, fillImage.Picture) = (part, ring);

    public void ShowKivIcon()
    {
        showing?.Stop();
        // The first match wins, so IsFirstDisplay counts only in the phases not named above it.
        switch (Data)
        {
            case { PhaseType: KivStoriesPhaseType.ALL_ALBUMS_COMPLETED }:
                ShowRing(1);
                break;
            case { PhaseType: KivStoriesPhaseType.INTRODUCTION or KivStoriesPhaseType.NEW_STORIES_UNLOCKED }:
                showing = Run(Introduce());
                break;
            case { IsFirstDisplay: true }:
                showing = Run(ShowNewPiece());
                break;
            default:
                // On a repeated display the final state is set at once, with the sign already
                // visible if the picture can go to the album.
                Initialize();
                ShowRing(Data.ProgressAfterWin);
                cardCompletedSignCanvasGroup.Alpha = Data.ShouldShowAddToAlbumButton ? 1 : 0;
                break;
        }
    }

    /// <summary>The next picture has begun, which is seen when the album is left.</summary>
    public void ShowFirstPieceProgress()
    {
        showing?.Stop();
        showing = Run(ShowFirstPiece());
    }

    /// <summary>
    /// Empties the ring at once, but ShowNewPiece reads the data only after the four seconds and so
    /// shows the progress of that later moment.
    /// </summary>
    private IEnumerator<Wait?> ShowFirstPiece()
    {
        rays.Node.IsActive = glowImage.Node.IsActive = false;
        ShowRing(0);
        cardCompletedSignCanvasGroup.Alpha = 0;
        yield return Run(CalyraCommon.Pause(4));
        yield return Run(ShowNewPiece());
    }

    private IEnumerator<Wait?> ShowNewPiece()
    {
        Initialize();
        // Held across the waits below, so the ring, the glow and the sign follow the same win from
        // start to end.
        var data = Data;
        if (data.ShouldShowAddToAlbumButton) ShowGlow(0);
        var (before, after) = (data.ProgressBeforeWin, data.ProgressAfterWin);
        ShowRing(before);
        yield return Run(CalyraCommon.Pause(delayInSecondsBeforeStarting));
        // Without progress the ring just stays. From 3/6 to 4/6 it passes 0.583 halfway; when it
        // reaches 1, ShowRing changes to the complete ring.
        if (after > before) yield return Run(CalyraCommon.Animate(fillRadialDuration, t => ShowRing(float.Lerp(before, after, t))));
        if (!data.ShouldShowAddToAlbumButton) yield break;
        yield return Run(CalyraCommon.Pause(1));
        yield return Run(RunGlowAnimation(shouldPlaySFX: true));
        // RunGlowAnimation leaves some light behind, so the fade starts from the present alpha to
        // avoid a jump.
        yield return Run(CalyraCommon.FadeImage(glowImage, 0.1f, glowImage.Alpha, 0));
        glowImage.Node.IsActive = false;
        yield return Run(CalyraCommon.Pause(0.05f));
        yield return Run(CalyraCommon.FadeCanvasGroup(cardCompletedSignCanvasGroup, 0.3f, 0, 1));
    }

    // There is something new behind the button.
    private IEnumerator<Wait?> Introduce()
    {
        Initialize();
        // Nothing of the ring is seen at first. The fill returns below, while the track stays
        // hidden until the next Initialize.
        emptyBarGO.IsActive = fillImage.Node.IsActive = false;
        yield return Run(CalyraCommon.Pause(delayInSecondsBeforeStarting));
        ShowGlow(0);
        yield return Run(CalyraCommon.Pause(0.4f));
        fillImage.Node.IsActive = true;
        yield return Run(CalyraCommon.Animate(fillRadialDuration, t => ShowRing(t, KivRing.Open)));
        yield return Run(RunGlowAnimation(shouldPlaySFX: false));
        rays.Node.IsActive = true;
        yield return Run(CalyraCommon.FadeImage(rays, 1, 0, 1));
        // Started on the rays and not awaited, so they go on turning beside the loop below.
        rays.Run(Rays.Turn(rays.Node));
        // This loop has no end of its own: it runs until the routine is stopped, so nothing may
        // wait for Introduce to finish.
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenGlows);
            yield return Run(RunGlowAnimation(shouldPlaySFX: false));
        }
    }

    private void ShowGlow(float alpha)
    {
        glowImage.Node.IsActive = true;
        glowImage.Alpha = alpha;
    }

    /// <summary>Light that spreads from behind him while he grows.</summary>
    private IEnumerator<Wait?> RunGlowAnimation(bool shouldPlaySFX)
    {
        // Not awaited, so that he grows while the light spreads.
        Run(ChangeIconScaleDuringGlow(shouldPlaySFX));
        ShowGlow(0);
        // The sine peaks at frame 7 with an alpha of 1 and stops at frame 12 with about 0.43,
        // because it is divided by 14 and not 12. Meanwhile the scale goes from 0.725 to 1.
        for (var frame = 1; frame <= GlowFrames; frame++)
        {
            // Up in the first half, and a little of it stays.
            glowImage.Alpha = MathF.Sin(MathF.PI * frame / (GlowFrames + 2));
            glowImage.Node.Scale = new Vector2(0.7f + 0.3f * frame / GlowFrames);
            yield return Run(CalyraCommon.Pause(intervalBetweenGlowFrames));
        }
    }

    private IEnumerator<Wait?> ChangeIconScaleDuringGlow(bool shouldPlaySFX)
    {
        if (shouldPlaySFX) Singletons.Instance.UiHub.PlaySFX(SoundableActions.KIV_STORIES_ICON_GLOW);
        // Grows to 1.15 and then returns to exactly 1, so repeated glows do not add up.
        yield return Run(CalyraCommon.ChangeScaleGradually(kivIconRT, kivGrowDuration, kivGrowScale, kivGrowScale, EasingKind.BackOut));
        yield return Run(CalyraCommon.ChangeScaleGradually(kivIconRT, kivGrowDuration, 1, 1, EasingKind.BackIn));
    }
}

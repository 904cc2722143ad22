/*
 * Puts a notice above the menu bar and holds the game's flow while the winning cards jump. On
 * builds it over the whole window; Show starts the fade, the stars and the jumping, waits, then
 * stops the jumping and lets the banner destroy itself. An instance is therefore good for one
 * showing.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Tells that a journey's level is won, while the cards that won it jump. A tap ends it early.</summary>
public sealed class ObjectiveCompletedBanner : Component
{
    private const float JOURNEY_OBJECTIVE_COMPLETE_PADDING_FROM_MENU_BAR = 150, JOURNEY_OBJECTIVE_COMPLETE_MINIMUM_DURATION_IN_SECONDS = 2;
    private const float FadeSeconds = 0.7f, Width = 820, Height = 150, SignSize = 84;

    private CanvasGroup fade = null!;
    private StarsAnimationUiConnector stars = null!;
    /// <summary>
    /// Set by the tap area and polled by the wait in Show; nothing resets it.
    /// </summary>
    private bool wasTapped;

    private static MovementManager Movement => Singletons.Instance.MovementManager;

    public static ObjectiveCompletedBanner On(Node window)
    {
        var (hub, bar) = (Singletons.Instance.UiHub, Singletons.Instance.GameCanvasUIManager!.menuBarRT);
        var made = new Node("ObjectiveCompleted", window).Fill().Add<ObjectiveCompletedBanner>();
        made.fade = made.Node.Add<CanvasGroup>();
        // PointIn counts from the window's middle, the banner's place from its lower edge, hence
        // the added half. In a window 1000 high with the bar's top at -380 the banner stands at
        // 500 - 380 + 150 = 270.
        var height = window.Height / 2 + bar.PointIn(window, new Vector2(0, bar.Rect.Top)).Y + JOURNEY_OBJECTIVE_COMPLETE_PADDING_FROM_MENU_BAR;
        var plate = new Node("Banner", made.Node).At(Side.Bottom, 0, height, Width, Height);
        plate.Add<ReadingSide>();
        plate.AddPlate(PlateStyle.GlassNotice).Touchable = false;
        plate.AddIcon("check", SignSize, Look.Accent.Day).Node.At(Side.Left, 48, 0, SignSize, SignSize);
        plate.AddText(Look.Heading, SKColors.White, () => hub.Localization.ObjectiveComplete).Node.Fill(left: 48 + SignSize, right: 48 + SignSize);
        made.stars = plate.Add<StarsAnimationUiConnector>();
        made.stars.AddStars(64, new(-390, -60), new(360, -70), new(-300, 74), new(398, 62));
        // Covers the whole window, so a tap beside the plate counts too.
        made.Node.AddTouchArea();
        made.Node.Add<TapArea>(area => area.Tapped = () => made.wasTapped = true);
        return made;
    }

    /// <summary>Ends when the cards have jumped, and not before everybody could read it.</summary>
    public IEnumerator<Wait?> Show()
    {
        // The two seconds include the fade-in, which is started below without being awaited.
        var end = World!.PreciseTime + JOURNEY_OBJECTIVE_COMPLETE_MINIMUM_DURATION_IN_SECONDS;
        Run(CalyraCommon.FadeCanvasGroup(fade, FadeSeconds, 0, 1));
        stars.StartStarsSparkle();
        Movement.ManageJourneyRelevantCardsJumpingLevelWon();
        // A tap is enough by itself; without one both the jumping and the minimum time must be
        // over.
        yield return Wait.Until(() => wasTapped || (Movement.DidJourneyLevelWinningCardsFinishJumping && World.PreciseTime >= end));
        Movement.StopAllJourneyRelevantCardsJumping();
        // Not awaited, so the caller goes on while the banner still fades.
        Run(Hide());
    }

    private IEnumerator<Wait?> Hide()
    {
        yield return Run(CalyraCommon.FadeCanvasGroup(fade, FadeSeconds, fade.Alpha, 0));
        Node.Destroy();
    }
}

/*
 * Shows the level's goal on a panel, waits for three seconds or a tap, then moves the panel onto
 * the journey bar while it shrinks and fades. On builds the sheet and starts Show, which leads
 * through all the steps and destroys the node at the end. The tap only sets a flag that Show waits
 * for. The bar is hidden at the start and fades in while the banner leaves. A current game must
 * exist, since its journey id picks the design.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Tells the goal when a level starts, then shrinks into the bar that keeps it. A tap sends it there at once.</summary>
public sealed class JourneyBanner : Component
{
    private const float JOURNEY_LEVEL_OBJECTIVE_BANNER_DURATION_IN_SECONDS = 3;
    private const float FadeSeconds = 0.5f, LiftSeconds = 1.5f, BarDelay = 1, BarSeconds = 1;

    private static readonly TextStyle Goal = new(54, Font.Display);

    private JourneyBar bar = null!;
    private Node panel = null!;
    private CanvasGroup fade = null!;
    /// <summary>
    /// Read only by the wait in Show, so a tap after the banner has begun to lift changes nothing.
    /// </summary>
    private bool wasTapped;

    private static UiManager Hub => Singletons.Instance.UiHub;

    public static JourneyBanner On(Node parent, JourneyBar bar, bool isPortrait)
    {
        var sheet = new Node("JourneyBanner", parent);
        sheet.AddSheet(hasWholeUnit: true);
        var made = sheet.Add<JourneyBanner>();
        made.bar = bar;
        made.Node.Add<PointerLayer>();
        made.Node.AddTouchArea();
        made.Node.Add<TapArea>(area => area.Tapped = () => made.wasTapped = true);
        made.Build(isPortrait);
        made.Run(made.Show());
        return made;
    }

    private void Build(bool isPortrait)
    {
        var design = JourneyDesign.Of(Singletons.Instance.GameManager.CurrentGameData!.JourneyId);
        var size = isPortrait ? new Vector2(880, 430) : new Vector2(900, 366);
        panel = new Node("Panel", Node).AtMiddle(0, isPortrait ? 380 : 120, size.X, size.Y);
        // The panel fades as one piece and takes no touches itself; the tap area belongs to the
        // sheet around it.
        fade = panel.Add<CanvasGroup>(fade => (fade.FadesAsOne, fade.TakesTouches) = (true, false));
        panel.AddPicture(design.Banner);
        // Half the tile's height above the panel's top puts the tile's middle on the panel's upper
        // edge.
        panel.AddJourneyLevelTile(Singletons.Instance.JourneysManager.GetCurrentJourneyLevelNumberText())
            .At(Side.Top, 0, -JourneyPanels.LevelTile / 2, JourneyPanels.LevelTile, JourneyPanels.LevelTile);
        panel.AddText(Look.Button, design.CompletedOverlay, () => Hub.Localization.LevelObjective).Node.Across(82, 60, 40, 40);
        var goal = panel.AddText(Goal, SKColors.White, () => Hub.Localization.JourneyLevelObjectiveExplanation(true), shrinks: false);
        goal.Node.Fill(44, 26, 44, 146);
        goal.Node.Get<Wording>()!.Marks = PopupText.WithoutMarks;
        // The marks are set after the text was made, so the words have to be worked out once more.
        goal.Node.Get<Wording>()!.Refresh();
    }

    private IEnumerator<Wait?> Show()
    {
        bar.Alpha = 0;
        // Isn't waited for, so its half second counts towards the three seconds of the banner.
        Run(CalyraCommon.FadeCanvasGroup(fade, FadeSeconds, 0, 1));
        var end = World!.PreciseTime + JOURNEY_LEVEL_OBJECTIVE_BANNER_DURATION_IN_SECONDS;
        yield return Wait.Until(() => wasTapped || World.PreciseTime >= end);

        // From now on the cards can be touched again.
        Hub.JourneyBannerLifted();
        Node.Get<Image>()!.Touchable = false;
        Hub.PlaySFX(SoundableActions.JOURNEY_BANNER_ANIMATION);
        // Runs on the bar and not on the banner. Delay and fade take 1 + 1 = 2 seconds, but the
        // banner is destroyed after 1.5, and a routine of its own would end with it.
        bar.Run(CalyraCommon.Animate(BarSeconds, t => bar.Alpha = t, delayBeforeStart: BarDelay));
        // Both ends of the bar are turned into this node's coordinates, so that they can be
        // compared with the panel's place even though the bar lies under another node.
        var (left, right) = (PlaceOnBar(bar.Node.Rect.Left), PlaceOnBar(bar.Node.Rect.Right));
        var (from, to) = (panel.LocalPosition, (left + right) / 2);
        // Shrinks the panel to the bar's width but never enlarges it: a bar 440 wide under a panel
        // of 880 gives 0.5, and a wider bar than the panel gives 1.
        var scale = new Vector2(Math.Min(1, Vector2.Distance(left, right) / panel.Width));
        yield return Run(CalyraCommon.Animate(LiftSeconds, t =>
        {
            panel.LocalPosition = CalyraCommon.SmootherStep(from, to, t);
            panel.Scale = CalyraCommon.SmootherStep(Vector2.One, scale, t);
            fade.Alpha = 1 - t;
        }));
        Node.Destroy();

        Vector2 PlaceOnBar(float x) => bar.Node.PointIn(Node, new Vector2(x, bar.Node.Rect.Center.Y));
    }
}

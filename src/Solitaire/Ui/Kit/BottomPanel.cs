/*
 * Builds a window's panel with a title, a note and one or two columns over a scrim that closes it.
 * On creates all of it; SlideIn and SlideOut then move and fade it, and Fit takes its size from
 * the columns, again on each vertical layout pass. Both slides share one routine, so a new one
 * stops the old. Whether the panel can be pressed also tells SlideOut if it is leaving already.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A panel over the lower part of an upright screen; on a wide one it lies in the middle and has two columns.</summary>
public sealed class BottomPanel : Component, ILayoutArranger
{
    private const float WideWidth = 1420, NarrowWidth = 760, ContentTop = 200, Corners = 80, BetweenColumns = 36;
    /// <summary>On wider screens it keeps away from the edges, and clearly so.</summary>
    private const float WidestFull = 1500;
    private const float InSeconds = 0.22f, OutSeconds = 0.16f;

    private Node panel = null!;
    private PeekingKiv kiv = null!;
    private CanvasGroup scrimFade = null!;
    private CanvasGroup panelFade = null!;
    private Routine? slide;

    public Text Title { get; private set; } = null!;
    public Text Note { get; private set; } = null!;

    /// <summary>On a wide screen the left one of two columns.</summary>
    public Node Left { get; private set; } = null!;

    /// <summary>On an upright screen the same column as <see cref="Left"/>.</summary>
    public Node Right { get; private set; } = null!;

    private static bool IsPortrait => Singletons.Instance.UIManager.IsPortraitOrientation;

    public static BottomPanel On(Node window, Func<string> title, Func<string> note, Action close)
    {
        var made = window.Add<BottomPanel>();
        window.Add<KeyboardPath>();
        window.Add<ReadingSide>();
        made.scrimFade = window.AddScrim(close).Add<CanvasGroup>();
        made.Build(title, note, close);
        return made;
    }

    private void Build(Func<string> title, Func<string> note, Action close)
    {
        panel = new Node("Panel", Node).At(IsPortrait ? Side.Bottom : Side.Middle, 0, 0, WideWidth, 800);
        if (IsPortrait) panel.Pivot = Side.Bottom;
        panelFade = panel.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
        kiv = IsPortrait ? PeekingKiv.Behind(panel, Kiv.Happy, Side.TopRight, 150) : PeekingKiv.Behind(panel, Kiv.Happy, Side.TopLeft, 170, PeekingKiv.Small);
        new Node("Ground", panel).Fill().AddPlate(PlateStyle.Panel);
        kiv.AddPaws();
        panel.AddCross(ButtonKind.Soft, close, 44).Node.At(Side.TopRight, Look.PanelEdge, Look.PanelEdge, 88, 88);

        Title = panel.AddText(Look.Title with { Size = 60 }, Look.Ink, title, TextAlignment.Left);
        // The 160 at the right keep the title clear of the cross; the note below does the same.
        Title.Node.Across(48, 76, Look.PanelEdge, 160);
        Note = panel.AddText(Look.Value, Look.Ink2, note, TextAlignment.Left);
        Note.Node.Across(120, 50, Look.PanelEdge, 160);
        Left = AddColumn();
        // Upright, both names stand for one column, so what goes into Left and Right is stacked
        // there. Fit compares the two to tell the cases apart.
        Right = IsPortrait ? Left : AddColumn();
    }

    private Node AddColumn()
    {
        var column = panel.AddColumn(Look.Space2);
        column.Add<ContentFitter>(fit => fit.Vertical = true);
        return column;
    }

    /// <summary>Makes the panel as large as what it shows now; a column without content takes no room.</summary>
    public void Fit()
    {
        // Only the left column is asked: with nothing active in it, the right one gets the whole
        // width of a narrower panel.
        var hasTwoColumns = Left != Right && Left.Children.Any(part => part.IsActive);
        // Upright, a window 1400 wide is filled, while one of 1600 gets a panel of 1200.
        panel.Width = IsPortrait ? Node.Width < WidestFull ? Node.Width : WidestFull * 0.8f : hasTwoColumns ? WideWidth : NarrowWidth;
        // How far each column stays from the opposite edge. At a width of 1420 this is 728: the
        // left one ends at 692, the right one starts at 728, and 36 lie between.
        var half = (panel.Width + BetweenColumns) / 2;
        Left.Across(ContentTop, Left.Height, Look.PanelEdge, hasTwoColumns ? half : Look.PanelEdge);
        Right.Across(ContentTop, Right.Height, hasTwoColumns ? half : Look.PanelEdge, Look.PanelEdge);
        // Heights follow from the widths just set, so the layout has to run before the panel's
        // height is taken from the columns.
        World?.Layout.RebuildNow(panel);
        // Upright, the panel is 80 taller than it needs to be, and Rest lowers it by as much, so
        // its lower corners lie below the screen's edge.
        panel.Height = ContentTop + Math.Max(hasTwoColumns ? Left.Height : 0, Right.Height) + Look.PanelEdge + (IsPortrait ? Corners : 0);
    }

    void ILayoutArranger.Arrange(Axis axis)
    {
        if (axis == Axis.Vertical) Fit();
    }

    private static Vector2 Rest => new(0, IsPortrait ? -Corners : -70);
    /// <summary>
    /// Upright a whole panel height below Rest, otherwise just 90 below it. It is worked out at
    /// each use, so a slide follows a height that Fit changes meanwhile.
    /// </summary>
    private Vector2 Hidden => Rest - new Vector2(0, IsPortrait ? panel.Height : 90);

    public void SlideIn()
    {
        panelFade.Interactable = scrimFade.Interactable = true;
        slide?.Stop();
        slide = Run(CalyraCommon.Animate(InSeconds, t =>
        {
            scrimFade.Alpha = t;
            // The panel stays invisible for the first half of the time, then catches up: 0.5 at t
            // = 0.75.
            panelFade.Alpha = Math.Max(0, 2 * t - 1);
            panel.AnchoredPosition = Vector2.Lerp(Hidden, Rest, Easing.Progress(EasingKind.CircOut, t));
        }));
        kiv.Rise();
    }

    /// <summary>Also when the panel is still coming. Nothing on it can be pressed any more.</summary>
    public void SlideOut(Action closed)
    {
        // A second call while the panel leaves ends here, and its callback isn't called.
        if (!panelFade.Interactable) return;
        panelFade.Interactable = scrimFade.Interactable = false;
        slide?.Stop();
        slide = Run(Leave(closed));
    }

    private IEnumerator<Wait?> Leave(Action closed)
    {
        // Leaving starts from what is on screen now, so a panel stopped halfway in doesn't jump.
        var (place, scrim, body) = (panel.AnchoredPosition, scrimFade.Alpha, panelFade.Alpha);
        yield return Run(CalyraCommon.Animate(OutSeconds, t =>
        {
            scrimFade.Alpha = scrim * (1 - t);
            panelFade.Alpha = body * (1 - t);
            panel.AnchoredPosition = Vector2.Lerp(place, Hidden, Easing.Progress(EasingKind.CubicIn, t));
        }));
        // Comes only after the whole way out; if SlideIn stops this routine earlier, it isn't
        // called.
        closed();
    }
}

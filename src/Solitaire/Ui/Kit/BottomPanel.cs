using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A panel over the lower part of an upright screen; on a wide one it lies in the middle and has two columns.</summary>
public sealed class BottomPanel : Component
{
    private const float WideWidth = 1420, WideHeight = 800, Corners = 80;

    private Node panel = null!;
    private PeekingKiv? kiv;

    public Node Scrim { get; private set; } = null!;
    public Text Title { get; private set; } = null!;
    public Text Note { get; private set; } = null!;

    /// <summary>On a wide screen the left one of two columns.</summary>
    public Node Left { get; private set; } = null!;

    /// <summary>On an upright screen the same column as <see cref="Left"/>.</summary>
    public Node Right { get; private set; } = null!;

    /// <summary>What moves when the panel comes and goes.</summary>
    public Node Panel => panel;

    private static bool IsPortrait => Singletons.Instance.UIManager.IsPortraitOrientation;

    /// <param name="height">On an upright screen; on a wide one the panel is at most as high.</param>
    public static BottomPanel On(Node window, Func<string> title, Func<string> note, Action close, float height = 1105, Picture? mascot = null)
    {
        var made = window.Add<BottomPanel>();
        window.Add<KeyboardPath>();
        made.Scrim = new Node("Scrim", window).Fill();
        made.Scrim.AddGround(Look.Scrim);
        made.Scrim.Add<Button>(outside => outside.OnTap = close);
        made.Build(title, note, close, height, mascot ?? Kiv.Happy);
        return made;
    }

    private void Build(Func<string> title, Func<string> note, Action close, float height, Picture mascot)
    {
        panel = new Node("Panel", Node);
        if (IsPortrait) panel.At(Side.Bottom, 0, -Corners, Math.Min(Node.Width, 1200), height + Corners);
        else panel.At(Side.Middle, 0, 69, WideWidth, Math.Min(height, WideHeight));
        kiv = IsPortrait ? PeekingKiv.Behind(panel, mascot, Side.TopRight, 60) : PeekingKiv.Behind(panel, mascot, Side.TopLeft, 170, 0.67f);
        new Node("Ground", panel).Fill().AddPlate(PlateStyle.Panel);
        kiv.AddPaws();
        if (IsPortrait) new Node("Grip", panel).At(Side.Top, 0, 20, 100, 10).AddPlate(new PlateStyle(Look.Off)).Touchable = false;
        else panel.AddRoundButton(ButtonKind.Soft, "close", close, 44).Node.At(Side.TopRight, 32, 32, 88, 88);

        Title = panel.AddText(Look.Title with { Size = 60 }, Look.Ink, title, TextAlignment.Left);
        Title.Node.Across(48, 76, Look.PanelEdge, IsPortrait ? 380 : 160);
        Note = panel.AddText(Look.Value, Look.Ink2, note, TextAlignment.Left);
        Note.Node.Across(120, 50, Look.PanelEdge, IsPortrait ? 380 : 160);

        Left = panel.AddColumn(Look.Space3).Across(200, 100, Look.PanelEdge, IsPortrait ? Look.PanelEdge : WideWidth / 2 + 18);
        Left.Add<ContentFitter>(fit => fit.Vertical = true);
        Right = Left;
        if (IsPortrait) return;
        Right = panel.AddColumn(Look.Space3).Across(200, 100, WideWidth / 2 + 18, Look.PanelEdge);
        Right.Add<ContentFitter>(fit => fit.Vertical = true);
    }

    protected override void OnFirstRun()
    {
        var rest = panel.AnchoredPosition;
        var way = IsPortrait ? panel.Height : 90;
        this.Animate(300, Curve.Arrive, t => panel.AnchoredPosition = rest - new Vector2(0, way * (1 - t)));
        kiv?.Rise();
    }
}

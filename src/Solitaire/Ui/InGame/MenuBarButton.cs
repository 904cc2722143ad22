using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A sign and its name on the bar below the table. On a low bar the name is left out.</summary>
public sealed class MenuBarButton : Component
{
    public const float Width = 216;

    private const float IconSize = 80, CompactIconSize = 72, IconMiddle = 72, LabelMiddle = 136;

    private static readonly SKColor Light = SKColor.Parse("#FFD27A");

    private Node sign = null!;
    private CanvasGroup look = null!;

    public Text Label { get; private set; } = null!;

    /// <param name="light">A shape that shines yellow through the sign.</param>
    public static MenuBarButton On(Node bar, string icon, Func<string> words, Action tapped, string? light = null)
    {
        var node = new Node(icon, bar) { AnchorMin = Side.Bottom, AnchorMax = Side.Top, SizeDelta = new(Width, 0) };
        node.AddTouchArea();
        node.AddTap(new Node("Ground", node).Fill(12, 12, 12, 12).AddPlate(new PlateStyle(SKColors.White.Faded(0.16f)) { Radius = 40 }), tapped);
        var made = node.Add<MenuBarButton>();
        made.sign = new Node("Sign", node);
        if (light is not null) made.sign.AddIcon(light, IconSize, Light).Node.Fill();
        made.sign.AddIcon(icon, IconSize, SKColors.White).Node.Fill();
        made.Label = node.AddText(Look.MenuBar, SKColors.White, words);
        made.look = node.Add<CanvasGroup>();
        made.IsCompact = false;
        return made;
    }

    /// <summary>A button that would do nothing now is faint, but still says why when it is pressed.</summary>
    public bool IsAvailable { set => look.Alpha = value ? 1 : 0.4f; }

    public bool IsCompact
    {
        set
        {
            Label.Node.IsActive = !value;
            if (value) sign.AtMiddle(0, 0, CompactIconSize, CompactIconSize);
            else sign.At(Side.Top, 0, IconMiddle - IconSize / 2, IconSize, IconSize);
            Label.Node.Across(LabelMiddle - 25, 50, 6, 6);
        }
    }
}

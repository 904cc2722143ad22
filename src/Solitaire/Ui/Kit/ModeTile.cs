using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A card-coloured button with a leaf tile and a name beside it.</summary>
public static class ModeTile
{
    private const float Sign = 88, Edge = 20;

    public static Node AddModeTile(this Node parent, string icon, SKColor color, Func<string> words, Action tapped)
    {
        var tile = new Node(icon, parent);
        tile.AddPlate(PlateStyle.Group);
        var shade = new Node("Shade", tile).Fill().AddPlate(PlateStyle.Soft);
        (shade.Touchable, shade.Shown) = (false, false);
        tile.Add<Button>(button =>
        {
            button.OnTap = tapped;
            button.StateChanged = () => (shade.Shown, shade.Alpha) = (button.IsPressed || button.IsHovered, button.IsPressed ? 1 : 0.5f);
        });
        tile.AddLeafTile(icon, Sign, color).At(Side.Left, Edge, 0, Sign, Sign);
        tile.AddText(Look.Row with { Font = Font.Bold }, Look.Ink, words, TextAlignment.Left).Node.Fill(left: Edge + Sign + 22, right: Edge);
        return tile;
    }
}

/*
 * Builds a pressable tile from a plate, a shade for hovering and pressing, a sign and words;
 * placing the tile is left to the caller.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A card-coloured button with a leaf tile and a name beside it.</summary>
public static class ModeTile
{
    private const float Edge = 20;

    public static Node AddModeTile(this Node parent, string icon, SKColor color, Func<string> words, Action tapped, float sign)
    {
        var tile = new Node(icon, parent);
        tile.AddPlate(PlateStyle.Group);
        tile.AddTap(new Node("Shade", tile).Fill().AddPlate(PlateStyle.Soft), tapped);
        tile.AddLeafTile(icon, sign, color).At(Side.Left, Edge, 0, sign, sign);
        // The words begin 22 after the sign: with a sign of 80, at 122.
        tile.AddText(Look.BoldRow, Look.Ink, words, TextAlignment.Left).Node.Fill(left: Edge + sign + 22, right: Edge);
        return tile;
    }
}

/*
 * Lays out an icon, a name and a figure on one plate, giving the figure its room first and the
 * name what is left.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The player's own result above such a list.</summary>
public static class OwnResult
{
    public const float Height = 116;

    private const float NameLeft = 124, MostForFigure = 460;

    private static readonly TextStyle Figure = Look.BigNumber with { Size = 56 };

    public static void AddOwnResult(this Node place, string icon, string name, string value)
    {
        var ground = new Node("Ground", place).Fill();
        ground.AddPlate(PlateStyle.Soft).Touchable = false;
        ground.AddIcon("progress/statistics/" + icon, 64, Look.Brand).Node.At(Side.Left, Look.Space3, 0, 64, 64);
        var figure = ground.AddText(Figure, Look.Ink, () => value, TextAlignment.Right, isNumber: true);
        // One unit more than the text needs, and at most 460: a figure of 200 gets 201, one of 500
        // gets 460.
        var width = MathF.Min(MostForFigure, figure.PreferredWidth + 1);
        figure.Node.At(Side.Right, Look.Space3, 0, width, Height);
        ground.AddText(Look.Row, Look.Ink, () => name, TextAlignment.Left).Node.Fill(left: NameLeft, right: Look.Space3 + width + Look.Space2);
    }
}

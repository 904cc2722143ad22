using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The player's own result above such a list.</summary>
public static class OwnResult
{
    public const float Height = 116, TallHeight = 290;

    private static readonly TextStyle Figure = Look.BigNumber with { Size = 56 };

    public static void AddOwnResult(this Node place, string icon, string name, string value)
    {
        var ground = AddGround(place, icon, out var sign);
        sign.At(Side.Left, Look.Space3, 0, 64, 64);
        ground.AddText(Look.Row, Look.Ink, () => name, TextAlignment.Left).Node.Fill(left: 124, right: 300);
        ground.AddText(Figure, Look.Ink, () => value, TextAlignment.Right, isNumber: true).Node.Fill(left: 500, right: Look.Space3);
    }

    /// <summary>The same under one another.</summary>
    public static void AddTallOwnResult(this Node place, string icon, string name, string value)
    {
        var ground = AddGround(place, icon, out var sign);
        sign.At(Side.Top, 0, 28, 88, 88);
        ground.AddText(Look.Row, Look.Ink2, () => name).Node.Across(122, 56, 16, 16);
        ground.AddText(Look.BigNumber, Look.Ink, () => value, isNumber: true).Node.Across(180, 84, 16, 16);
    }

    private static Node AddGround(Node place, string icon, out Node sign)
    {
        var ground = new Node("Ground", place).Fill();
        ground.AddPlate(PlateStyle.Soft).Touchable = false;
        sign = ground.AddIcon("progress/statistics/" + icon, 64, Look.Brand).Node;
        return ground;
    }
}

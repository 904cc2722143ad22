using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The points of a parent from which places are counted inwards.</summary>
public static class Side
{
    public static readonly Vector2 TopLeft = new(0, 1), Top = new(0.5f, 1), TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f), Middle = new(0.5f, 0.5f), Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0), Bottom = new(0.5f, 0), BottomRight = new(1, 0);
}

/// <summary>Takes taps without being a button: the keyboard passes it over.</summary>
public sealed class TapArea : Component, ITapHandler
{
    public Action Tapped { get; set; } = null!;

    void ITapHandler.Tapped(in PointerEvent pointer) => Tapped();
}

/// <summary>The smallest parts of screens.</summary>
public static class Parts
{
    /// <summary>Places a node to the right and down from the middle of its parent.</summary>
    public static Node AtMiddle(this Node node, float x, float y, float width, float height) => node.At(Side.Middle, x, y, width, height);

    /// <summary>
    /// Places a node inwards from the edges that the side names. Along a single edge it is counted from the edge's middle.
    /// </summary>
    public static Node At(this Node node, Vector2 side, float x, float y, float width, float height)
    {
        node.Anchor = side;
        node.Pivot = Side.Middle;
        node.SizeDelta = new Vector2(width, height);
        node.AnchoredPosition = new Vector2(
            side.X == 0.5f ? x : (x + width / 2) * (1 - 2 * side.X),
            side.Y == 0.5f ? -y : (y + height / 2) * (1 - 2 * side.Y));
        return node;
    }

    /// <summary>Reaches from the left to the right edge of the parent, and grows downwards.</summary>
    public static Node Across(this Node node, float top, float height, float left = 0, float right = 0)
    {
        node.Pivot = Side.Top;
        node.AnchorMin = new Vector2(0, 1);
        node.AnchorMax = new Vector2(1, 1);
        node.OffsetMin = new Vector2(left, -top - height);
        node.OffsetMax = new Vector2(-right, -top);
        return node;
    }

    /// <summary>What the node asks of the columns and rows around it; -1 leaves a direction to them.</summary>
    public static Node Wants(this Node node, float width, float height)
    {
        (node.Get<LayoutWish>() ?? node.Add<LayoutWish>()).PreferredSize = new Vector2(width, height);
        return node;
    }

    /// <summary>Columns and rows leave the node where it is.</summary>
    public static Node Free(this Node node)
    {
        (node.Get<LayoutWish>() ?? node.Add<LayoutWish>()).Ignored = true;
        return node;
    }

    /// <inheritdoc cref="Arrangement"/>
    public static void Arrange(this Node node, Action<Vector2> place) => node.Add<Arrangement>(arrangement => arrangement.Place = place);

    public static Image AddPicture(this Node node, Picture picture) => node.Add<Image>(image => image.Picture = picture);

    public static Image AddPlate(this Node node, PlateStyle style) => node.AddPicture(Plate.Of(style));

    /// <summary>A plain ground that follows the mode.</summary>
    public static Image AddGround(this Node node, Tone tone)
    {
        var ground = node.Add<Image>();
        node.Add<Tint>(tint => tint.Tone = tone);
        return ground;
    }

    /// <summary>Nothing to see, but the pointer finds it.</summary>
    public static void AddTouchArea(this Node node) => node.Add<Image>(area => area.Shown = false);

    /// <summary>Makes a button of the whole node: while it can be pressed, the shade shows under the pointer, and fully during a press.</summary>
    public static void AddTap(this Node node, Image shade, Action tapped)
    {
        (shade.Touchable, shade.Shown) = (false, false);
        node.Add<Button>(button =>
        {
            button.OnTap = tapped;
            button.StateChanged = () => (shade.Shown, shade.Alpha) = (button.Interactable && (button.IsPressed || button.IsHovered), button.IsPressed ? 1 : 0.5f);
        });
    }

    /// <summary>Who closes the window here means something else by his next clicks than who closes it elsewhere.</summary>
    public static void AddDoor(this Node node, LayerExit exit) => node.Add<LayerDoor>(door => door.Exit = exit);

    /// <summary>Darkens everything behind a window.</summary>
    /// <param name="tapped">For windows that also close when the player taps beside them.</param>
    public static Node AddScrim(this Node window, Action? tapped = null)
    {
        var scrim = new Node("Scrim", window).Fill();
        scrim.AddGround(Look.Scrim);
        if (tapped is not null) scrim.Add<TapArea>(area => area.Tapped = tapped);
        return scrim;
    }

    public static Image AddIcon(this Node parent, string icon, float size, Tone tone)
    {
        var node = new Node(icon, parent) { PointsAlongLines = icon is "arrow" or "back" }.AtMiddle(0, 0, size, size);
        var image = node.Add<Image>(image => (image.Picture, image.KeepsAspect, image.Touchable) = (Icons.Get(icon), true, false));
        node.Add<Tint>(tint => tint.Tone = tone);
        return image;
    }

    /// <summary>A text that fills its parent; place its node where it belongs.</summary>
    public static Text AddText(this Node parent, TextStyle style, Tone tone, Func<string>? words = null,
        int alignment = TextAlignment.Center, bool shrinks = true, bool isNumber = false)
    {
        var node = new Node("Text", parent).Fill();
        var text = node.Add<Text>(text =>
        {
            text.Font = style.Font;
            text.Size = style.Size;
            text.Alignment = alignment + TextAlignment.Capline;
            text.Pictures = TextSprites.Find;
        });
        node.Add<Tint>(tint => tint.Tone = tone);
        var wording = new Wording { Shrinks = shrinks, IsNumber = isNumber };
        node.Add(wording);
        if (words is not null) wording.Say(words);
        return text;
    }

    /// <summary>The texts below the node are of equal rank: a long one makes the others smaller, too.</summary>
    public static void ShareTextSize(this Node node)
    {
        var size = new SharedTextSize();
        foreach (var text in node.FindAll<Text>()) text.SharedSize = size;
    }

    /// <summary>A sign on a tile with the leaf corner, as wide as it is high.</summary>
    public static Node AddLeafTile(this Node parent, string icon, float size, SKColor color)
    {
        var tile = new Node(icon, parent).AtMiddle(0, 0, size, size);
        tile.AddPlate(new PlateStyle(color.Lighter(0.06f)) { Lower = color.Darker(0.04f), Shape = PlateShape.Leaf }).Touchable = false;
        tile.AddIcon(icon, size * 0.62f, SKColors.White);
        return tile;
    }

    /// <summary>A short word on yellow, as wide as it needs.</summary>
    public static Node AddBadge(this Node parent, Func<string> words)
    {
        var badge = new Node("Badge", parent).At(Side.Right, 0, 0, 90, 47);
        badge.AddPlate(PlateStyle.Badge).Touchable = false;
        badge.Add<HorizontalGroup>(row => (row.Padding, row.SizesChildren, row.FillsAcross) = (new Padding(20, 0, 20, 0), true, true));
        badge.Add<ContentFitter>(fit => fit.Horizontal = true);
        badge.AddText(Look.Badge, Look.AccentInk, words, shrinks: false).Wrap = false;
        return badge;
    }

    /// <summary>A line between rows; it begins under their texts.</summary>
    public static Node AddDivider(this Node parent, float left = Look.WindowEdge)
    {
        var line = new Node("Divider", parent).Across(0, 2, left);
        line.AddGround(Look.Line).Touchable = false;
        return line;
    }
}

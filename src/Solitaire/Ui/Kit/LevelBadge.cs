using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The number of a reward level on a rosette: golden when it was reached, violet when it is still to come.</summary>
public static class LevelBadge
{
    private const float Box = 132, NumberPart = 0.34f;

    private static readonly Picture Reached = Drawings.Part("progress/win", "level-reached", Box, Box);
    private static readonly Picture Next = Drawings.Part("progress/win", "level-next", Box, Box);
    private static readonly SKColor NextInk = SKColor.Parse("#4A3F8C");

    /// <param name="level">0, before the first, stays without a number.</param>
    /// <param name="size">Width and height.</param>
    /// <returns>The number's text; its parent is the badge.</returns>
    public static Text AddLevelBadge(this Node parent, int level, float size, bool isReached = false)
    {
        var badge = new Node("LevelBadge", parent) { Mirrors = false }.AtMiddle(0, 0, size, size).Wants(size, size);
        badge.AddPicture(isReached ? Reached : Next).Touchable = false;
        var number = badge.AddText(new TextStyle(size * NumberPart, Font.Bold), isReached ? Look.AccentInk : NextInk, () => level > 0 ? level.ToString() : "", isNumber: true);
        var (left, top, right, bottom) = CalyraCommon.LevelNumberOffsetInsideBadge(level);
        number.Margins = new Padding(left, top, right, bottom);
        return number;
    }
}

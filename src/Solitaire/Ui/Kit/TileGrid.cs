using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Nodes that share the room of their parent.</summary>
public static class TileGrid
{
    /// <summary>Places the node among others of one height, row by row.</summary>
    /// <param name="span">How many columns the node covers.</param>
    public static Node InGrid(this Node tile, int place, int columns, float height, float gap, int span = 1)
    {
        var (row, column) = Math.DivRem(place, columns);
        var top = -row * (height + gap);
        tile.AnchorMin = new((float)column / columns, 1);
        tile.AnchorMax = new((float)(column + span) / columns, 1);
        // The gaps are shared out evenly, so that all tiles are equally wide.
        tile.OffsetMin = new(gap * column / columns, top - height);
        tile.OffsetMax = new(-gap * (columns - column - span) / columns, top);
        return tile;
    }

    public static float HeightOfGrid(int tiles, int columns, float height, float gap) =>
        (tiles + columns - 1) / columns * (height + gap) - gap;

    /// <summary>Side by side over the whole width, of which each gets the more the more it wishes.</summary>
    /// <returns>Where they begin and end, from 0 to 1.</returns>
    public static float[] ShareWidth(this IReadOnlyList<Node> parts, IReadOnlyList<float> wishes)
    {
        float[] edges = [.. Enumerable.Range(0, parts.Count + 1).Select(count => wishes.Take(count).Sum() / wishes.Sum())];
        for (var place = 0; place < parts.Count; place++) (parts[place].AnchorMin, parts[place].AnchorMax) = (new(edges[place], 0), new(edges[place + 1], 1));
        return edges;
    }

    /// <summary>Each gets the width that it needs and an equal part of what is left, or gives way as much as the others.</summary>
    public static IEnumerable<float> Share(this float room, IReadOnlyList<float> needs)
    {
        var needed = needs.Sum();
        return needs.Select(need => room < needed ? need * room / needed : need + (room - needed) / needs.Count);
    }

    /// <summary>One of several equal parts, from the left or from above.</summary>
    public static Node AddPart(this Node whole, int index, int count, bool isAcross)
    {
        var part = new Node("Part", whole).Fill();
        (part.AnchorMin, part.AnchorMax) = isAcross
            ? (new Vector2((float)index / count, 0), new Vector2((index + 1f) / count, 1))
            : (new Vector2(0, 1 - (index + 1f) / count), new Vector2(1, 1 - (float)index / count));
        return part;
    }
}

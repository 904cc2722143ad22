using System.Collections.Immutable;
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Players;

/// <summary>A text as it stands on the screen.</summary>
/// <param name="Size">In units of the design.</param>
/// <param name="Grounds">All that it stands on, the uppermost last.</param>
/// <param name="Touched">What is drawn over the uppermost ground and has a part of its room, and texts right beside it.</param>
public sealed record SeenText(string Words, float Size, bool IsSmallerThanOtherRows, bool BreaksWords, bool IsCut, IReadOnlyList<string> Grounds, IReadOnlyList<string> Touched);

/// <summary>
/// All texts of a screen, also those to which one has to scroll, and what lies around them. Their places in the tree are the
/// same in every language.
/// </summary>
public sealed class SeenScreen
{
    private const float Tolerance = 3, SizeOfEqualRow = 0.96f, LeastOpacity = 0.05f, BlankPart = 0.4f;

    /// <summary>Letters don't reach the edges of their boxes.</summary>
    private const float FreeAboveAndBelow = 0.13f;

    /// <param name="Names">Of all nodes around it.</param>
    /// <param name="Places">Theirs among their siblings.</param>
    private sealed record Part(string Names, ImmutableArray<int> Places, Graphic Graphic, Rect Bounds, Rect Clip)
    {
        public string Path { get; } = $"{Names} {string.Join('.', Places)}";

        public Rect Visible { get; } = Common(Bounds, Clip);

        /// <summary>Not about to scroll away.</summary>
        public bool IsInSight => Visible.Width > 0 && Visible.Height > Bounds.Height / 2;
    }

    /// <summary>What is seen at once.</summary>
    private readonly List<Part> parts = [];
    private readonly HashSet<string> paths = [];

    public SeenScreen(Node top, Vector2 screenSize)
    {
        Look(top, screenSize);
        LeavesWindow = parts.Exists(part => part.Graphic is Text text && (part.Bounds.Bottom < -Tolerance || part.Bounds.Top > screenSize.Y + Tolerance)
            && text.Node.GetInParents<ScrollView>() is null);
        foreach (var view in top.FindAll<ScrollView>(includeInactive: false)) ScrollThrough(view, () => Look(top, screenSize, view));
    }

    private static void ScrollThrough(ScrollView view, Action look)
    {
        var before = view.Position;
        for (var position = 0f; position == 0 || view.Position >= position - view.Node.Height / 2; position += view.Node.Height / 2)
        {
            view.Position = position;
            look();
        }
        view.Position = before;
    }

    /// <param name="scrolled">Its rows may just pass under something that stays.</param>
    private void Look(Node top, Vector2 screenSize, ScrollView? scrolled = null)
    {
        parts.Clear();
        Collect(top, "", [], new Rect(0, 0, screenSize.X, screenSize.Y));
        foreach (var part in parts) paths.Add(part.Path);
        for (var place = 0; place < parts.Count; place++)
            if (parts[place] is { Graphic: Text text, IsInSight: true } part && !Texts.ContainsKey(part.Path)) Texts[part.Path] = Read(text, place, scrolled);
    }

    /// <summary>Above or below it stands a text that nobody can scroll to.</summary>
    public bool LeavesWindow { get; }

    public Dictionary<string, SeenText> Texts { get; } = [];

    public bool Has(string path) => paths.Contains(path);

    private void Collect(Node node, string names, ImmutableArray<int> places, Rect clip)
    {
        if (!node.IsActive || node.Name == "Glare" || node.Get<CanvasGroup>() is { Alpha: < LeastOpacity }) return;
        if (node.Name == "Scrim") parts.Clear();
        foreach (var graphic in node.Components.OfType<Graphic>())
            if (graphic.Shown && graphic.Alpha >= LeastOpacity) parts.Add(new Part(names, places, graphic, BoundsOf(graphic), clip));
        if (node.Get<Clip>() is not null) clip = Common(clip, OnScreen(node, node.Rect));
        for (var index = 0; index < node.Children.Count; index++)
            Collect(node.Children[index], $"{names}/{node.Children[index].Name}", places.Add(index), clip);
    }

    private static Rect BoundsOf(Graphic graphic)
    {
        if (graphic is not Text text) return OnScreen(graphic.Node, graphic.Node.Rect);
        var (left, bottom, right, top) = (float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        foreach (var glyph in text.Glyphs)
        {
            if (char.IsWhiteSpace((char)glyph.CodePoint)) continue;
            var free = glyph.Box.Height * FreeAboveAndBelow;
            (left, right) = (Math.Min(left, glyph.Box.Left), Math.Max(right, glyph.Box.Right));
            (bottom, top) = (Math.Min(bottom, glyph.Box.Bottom + free), Math.Max(top, glyph.Box.Top - free));
        }
        return right < left ? default : OnScreen(text.Node, new Rect(left, bottom, right - left, top - bottom));
    }

    private static Rect OnScreen(Node node, Rect local)
    {
        var (one, other) = (node.ToScreenPoint(new Vector2(local.Left, local.Bottom)), node.ToScreenPoint(new Vector2(local.Right, local.Top)));
        var (low, high) = (Vector2.Min(one, other), Vector2.Max(one, other));
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    private static Rect Common(Rect one, Rect other)
    {
        var (left, bottom) = (Math.Max(one.Left, other.Left), Math.Max(one.Bottom, other.Bottom));
        return new Rect(left, bottom, Math.Min(one.Right, other.Right) - left, Math.Min(one.Top, other.Top) - bottom);
    }

    private SeenText Read(Text text, int place, ScrollView? scrolled)
    {
        var part = parts[place];
        // Two texts without it between them would be read as one.
        var blank = BlankPart * part.Visible.Height / Math.Max(1, text.LineCount);
        var withBlanks = part.Visible with { X = part.Visible.X - blank, Width = part.Visible.Width + 2 * blank };
        var grounds = Enumerable.Range(0, place).Where(other => parts[other].Graphic is Image && Covers(parts[other].Visible, part.Visible)).ToList();
        // What lies under the uppermost can't be seen.
        var ground = grounds.LastOrDefault(-1);
        var touched = parts.Skip(ground + 1).Where(other => !ReferenceEquals(other, part) && Overlap(other.Visible, other.Graphic is Text ? withBlanks : part.Visible)
            && (scrolled is null || other.Graphic.Node.GetInParents<ScrollView>() == scrolled)).Select(other => other.Path).ToList();
        var isCut = part.Bounds.Left < part.Clip.Left - Tolerance || part.Bounds.Right > part.Clip.Right + Tolerance;
        return new SeenText(text.Content, SizeOf(text), IsSmallerThanOtherRows(text, part), text.BreaksWords, isCut, [.. grounds.Select(other => parts[other].Path)], touched);
    }

    private static float SizeOf(Text text)
    {
        var scale = text.Node.ToScreen;
        return text.SizeInUse * new Vector2(scale.M21, scale.M22).Length() / (text.Node.GetInParents<Canvas>()?.PixelsPerUnit ?? 1);
    }

    /// <summary>Equal rows have the same names and differ in one place.</summary>
    private bool IsSmallerThanOtherRows(Text text, Part part) => text.SizeInUse < SizeOfEqualRow * text.Size && parts.Exists(other =>
        other.Graphic is Text row && row.Size == text.Size && other.Names == part.Names && text.SizeInUse < SizeOfEqualRow * row.SizeInUse
        && part.Places.Zip(other.Places).Count(places => places.First != places.Second) == 1);

    private static bool Overlap(Rect one, Rect other) => Common(one, other) is { Width: > Tolerance, Height: > Tolerance };

    private static bool Covers(Rect ground, Rect text) =>
        Common(ground, text) is var common && common.Width >= text.Width - Tolerance && common.Height >= text.Height - Tolerance;
}

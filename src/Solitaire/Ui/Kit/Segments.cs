using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>One of two to four choices, all of them visible: words, or signs that every language knows.</summary>
public sealed class Segments : Component, ILayoutArranger
{
    public const float Height = 84;

    private const float Inset = 6, TextSize = 36, IconSize = 58, IconBesideText = 44;

    /// <summary>Among signs, words get more room than these.</summary>
    private const float WordsBesideSigns = 2, LeastWithSign = 287, EndsWhenTight = 0.4f;

    private readonly List<Node> parts = [];

    /// <summary>Of the choices that have words.</summary>
    private readonly List<Caption> captions = [];

    /// <summary>Where the parts begin and end, from 0 to 1.</summary>
    private float[] edges = [];
    private Action<int> chosen = null!;
    private Node mark = null!;
    private Routine? slide;

    public int Index { get; private set; }

    /// <summary>The ways to look at a list of results, each with its sign among those of the statistics.</summary>
    public static Segments OfViews(Node parent, Action<int> chosen, params IReadOnlyList<(string Icon, Func<string> Name)> views) =>
        On(parent, 0, [.. views.Select(view => view.Name)], chosen, 0, icons: [.. views.Select(view => "progress/statistics/" + view.Icon)]);

    public static Segments On(Node parent, int index, IReadOnlyList<Func<string>> choices, Action<int> chosen, float width, IReadOnlyList<string?>? icons = null)
    {
        var node = new Node("Segments", parent).At(Side.Right, 0, 0, width, Height).Wants(-1, Height);
        node.AddPlate(new PlateStyle(Look.Sunk)).Touchable = false;
        var made = node.Add<Segments>();
        made.chosen = chosen;
        made.mark = new Node("Mark", node).Fill();
        new Node("Ground", made.mark).Fill(Inset, Inset, Inset, Inset).AddPlate(new PlateStyle(Look.Brand)).Touchable = false;
        for (var place = 0; place < choices.Count; place++) made.AddChoice(choices[place], icons?[place]);
        var hasSignsAlone = made.captions.Count < choices.Count;
        made.edges = made.parts.ShareWidth([.. choices.Select(words => hasSignsAlone && words().Length > 0 ? WordsBesideSigns : 1)]);
        made.Index = index;
        made.Place(index);
        made.ShowLabels();
        node.ShareTextSize();
        return made;
    }

    /// <summary>Each gets room for its words on one line, where they may be a little smaller, or else on two.</summary>
    private float[] ShareByWords()
    {
        var widths = captions.ConvertAll(caption => caption.Label.PreferredWidth);
        if (Room() < widths.Sum()) captions.ForEach(caption => caption.Ends = EndsWhenTight);
        if (Room() < widths.Sum() * Wording.MostShrinking) widths = captions.ConvertAll(caption => caption.Label.WidthForLines(2));
        return [.. captions.Zip(Room().Share(widths), (caption, width) => caption.BesideText + width)];

        float Room() => Node.Width - captions.Sum(caption => caption.BesideText);
    }

    private void AddChoice(Func<string> words, string? icon)
    {
        var place = parts.Count;
        var part = new Node("Choice", Node).Fill();
        part.AddTouchArea();
        part.Add<Button>(button => button.OnTap = () => Choose(place));
        parts.Add(part);
        var hasWords = words().Length > 0;
        var sign = icon is null ? null : part.AddIcon(icon, hasWords ? IconBesideText : IconSize, Look.Ink);
        if (!hasWords) return;
        var label = part.AddText(new TextStyle(TextSize, Font.Regular), Look.Ink, words);
        label.ShrinksFirst = true;
        captions.Add(part.Add<Caption>(caption => (caption.Icon, caption.Label) = (sign?.Node, label)));
    }

    private void Choose(int index)
    {
        if (index == Index) return;
        Show(index);
        chosen(index);
    }

    /// <summary>Where room is scarce, words do without their signs, and long ones get more of it than short ones.</summary>
    void ILayoutArranger.Arrange(Axis axis)
    {
        if (axis != Axis.Horizontal || Node.Width <= 0 || captions.Count < parts.Count) return;
        foreach (var caption in captions)
        {
            caption.Ends = Caption.UsualEnds;
            if (caption.Icon is { } sign) sign.IsActive = Node.Width >= LeastWithSign * parts.Count;
        }
        edges = parts.ShareWidth(captions.Max(caption => caption.BesideText + caption.Label.PreferredWidth) * parts.Count <= Node.Width
            ? [.. captions.Select(_ => 1f)]
            : ShareByWords());
        Place(Index);
    }

    /// <summary>Shows a choice without telling anybody.</summary>
    public void Show(int index)
    {
        if (index == Index) return;
        var from = Index;
        Index = index;
        ShowLabels();
        slide?.Stop();
        slide = this.Animate(0.16f, Curve.Steady, t => Place(float.Lerp(from, index, t)));
    }

    private void Place(float index)
    {
        var (from, way) = ((int)index, index % 1);
        var to = Math.Min(from + 1, parts.Count - 1);
        mark.AnchorMin = new Vector2(float.Lerp(edges[from], edges[to], way), 0);
        mark.AnchorMax = new Vector2(float.Lerp(edges[from + 1], edges[to + 1], way), 1);
    }

    private void ShowLabels()
    {
        for (var place = 0; place < parts.Count; place++)
        {
            foreach (var text in parts[place].FindAll<Text>()) text.Font = place == Index ? Font.Bold : Font.Regular;
            foreach (var tint in parts[place].FindAll<Tint>()) tint.Tone = place == Index ? Look.BrandInk : Look.Ink;
        }
    }
}

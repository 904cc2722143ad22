using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>One of two to four choices, all of them visible: words, or signs that every language knows.</summary>
public sealed class Segments : Component
{
    public const float Height = 84;

    private const float Inset = 6, TextSize = 36, IconSize = 58, IconBesideText = 44;

    /// <summary>Among signs, words get more room than these.</summary>
    private const float WordsBesideSigns = 2, BesideWords = 14;

    private readonly List<Node> parts = [];

    /// <summary>Where the parts begin and end, from 0 to 1.</summary>
    private float[] edges = [];
    private Action<int> chosen = null!;
    private Node mark = null!;
    private Routine? slide;

    public int Index { get; private set; }

    public static Segments On(Node parent, int index, IReadOnlyList<Func<string>> choices, Action<int> chosen, float width, float height = Height,
        IReadOnlyList<string?>? icons = null)
    {
        var node = new Node("Segments", parent).At(Side.Right, 0, 0, width, height).Wants(-1, height);
        node.AddPlate(new PlateStyle(Look.Sunk)).Touchable = false;
        var made = node.Add<Segments>();
        made.chosen = chosen;
        made.mark = new Node("Mark", node).Fill();
        new Node("Ground", made.mark).Fill(Inset, Inset, Inset, Inset).AddPlate(new PlateStyle(Look.Brand)).Touchable = false;
        made.ShareRoom([.. choices.Select(words => words().Length > 0)]);
        for (var place = 0; place < choices.Count; place++) made.AddChoice(place, choices, icons?[place]);
        made.Index = index;
        made.Place(index);
        made.ShowLabels();
        node.ShareTextSize();
        return made;
    }

    private void ShareRoom(bool[] haveWords)
    {
        var isMixed = haveWords.Contains(false);
        var wishes = haveWords.Select(hasWords => hasWords && isMixed ? WordsBesideSigns : 1).ToArray();
        edges = [.. Enumerable.Range(0, wishes.Length + 1).Select(count => wishes.Take(count).Sum() / wishes.Sum())];
    }

    private void AddChoice(int place, IReadOnlyList<Func<string>> choices, string? icon)
    {
        var part = new Node("Choice", Node).Fill();
        (part.AnchorMin, part.AnchorMax) = (new Vector2(edges[place], 0), new Vector2(edges[place + 1], 1));
        part.AddTouchArea();
        part.Add<Button>(button => button.OnTap = () => Choose(place));
        parts.Add(part);
        var hasWords = choices[place]().Length > 0;
        var sign = icon is null ? null : part.AddIcon(icon, hasWords ? IconBesideText : IconSize, Look.Ink);
        if (!hasWords) return;
        var label = part.AddText(new TextStyle(TextSize, Font.Regular), Look.Ink, choices[place]);
        if (sign is null) label.Node.Fill(left: BesideWords, right: BesideWords);
        else part.Add<Caption>(caption => (caption.Icon, caption.Label) = (sign.Node, label));
    }

    private void Choose(int index)
    {
        if (index == Index) return;
        Show(index);
        chosen(index);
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

/*
 * Holds small controls: a sliding switch, a box with a check, a bar of choices and a progress bar.
 * Each is made by its static On, which builds the nodes and sets the first state without calling
 * the caller back. Switch and Segments glide to a new state and stop a running slide before they
 * start another; the other two change at once.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Yes or no, at the end of a row.</summary>
public sealed class Switch : Toggle
{
    private const float Width = 108, Height = 60, Knob = 48, FromEnd = 30;

    private static readonly Tone KnobWhenOff = new("#FFFFFF", "#F2EDE3");

    private Image track = null!;
    private Image knob = null!;
    private Image check = null!;
    private Routine? slide;
    /// <summary>
    /// The end the knob rests at or is heading for, 0 or 1, and not where it is during a slide.
    /// </summary>
    private float place;

    /// <summary>A tap only asks for a change; whoever grants it shows it with <see cref="Toggle.SetQuietly"/>.</summary>
    public Action? Asked { get; set; }

    public static Switch On(Node parent, bool isOn, Action<bool> changed)
    {
        var node = new Node("Switch", parent).At(Side.Right, 0, 0, Width, Height);
        var made = node.Add<Switch>();
        made.track = node.AddPicture(Plate.Of(new PlateStyle(Look.Off)));
        made.knob = new Node("Knob", node).At(Side.Left, 0, 0, Knob, Knob).AddPicture(Plate.Of(new PlateStyle(KnobWhenOff)));
        made.knob.Touchable = false;
        made.check = made.knob.Node.AddIcon("check", 30, Look.Brand);
        made.SetQuietly(isOn);
        made.StateChanged = made.Show;
        made.OnValueChanged = changed;
        // Sets the place along with the knob, so that the Show after it only paints and nothing
        // slides while building.
        made.Slide(made.place = isOn ? 1 : 0);
        made.Show();
        return made;
    }

    protected override void Activated()
    {
        // With Asked set, the toggle's own handling is skipped and the tap is only passed on.
        if (Asked is null) base.Activated();
        else Asked();
    }

    private void Show()
    {
        track.Picture = Plate.Of(new PlateStyle(!Interactable ? Look.Disabled : IsOn ? Look.Brand : Look.Off));
        knob.Picture = Plate.Of(new PlateStyle(IsOn ? Look.BrandInk : KnobWhenOff));
        var target = IsOn ? 1 : 0;
        // Already at this end or on the way to it: only the colours needed renewing.
        if (place == target) return;
        var from = place;
        place = target;
        slide?.Stop();
        slide = this.Animate(0.16f, Curve.Steady, t => Slide(float.Lerp(from, target, t)));
    }

    private void Slide(float to)
    {
        // The knob goes from 30 to 78 on a track of 108, equally far from both ends, while the
        // check grows from nothing to full size.
        knob.Node.AnchoredPosition = new Vector2(float.Lerp(FromEnd, Width - FromEnd, to), 0);
        check.Node.Scale = new Vector2(to);
    }
}

/// <summary>Yes or no, before a text.</summary>
public sealed class CheckBox : Toggle
{
    private const float Edge = 60;

    private Image box = null!;
    private Image check = null!;

    public static CheckBox On(Node parent, bool isOn, Action<bool> changed)
    {
        var node = new Node("CheckBox", parent).At(Side.Left, 0, 0, Edge, Edge);
        var made = node.Add<CheckBox>();
        made.box = node.AddPicture(Plate.Of(new PlateStyle(Look.Card)));
        made.check = node.AddIcon("check", 42, Look.BrandInk);
        // Comes before the callbacks are attached, so the caller doesn't hear of the first state.
        made.SetQuietly(isOn);
        made.StateChanged = made.Show;
        made.OnValueChanged = changed;
        made.Show();
        return made;
    }

    private void Show()
    {
        // Interactable is read here too, so a disabled box keeps showing whether it is on, in
        // other tones.
        box.Picture = Plate.Of(IsOn
            ? new PlateStyle(Interactable ? Look.Brand : Look.Disabled) { Radius = 17 }
            : new PlateStyle(Look.Card) { Radius = 17, Line = Interactable ? Look.Ink2 : Look.Off, LineWidth = 5 });
        check.Shown = IsOn;
    }
}

/// <summary>One of two to four choices, all of them visible: words, or signs that every language knows.</summary>
public sealed class Segments : Component
{
    public const float Height = 84;

    private const float Inset = 6, TextSize = 36, IconSize = 58, IconBesideText = 44;

    /// <summary>Among signs, words get more room than these.</summary>
    private const float WordsBesideSigns = 2, BesideWords = 14;

    /// <summary>
    /// In the order of the choices; a part's position is the index handed to the caller.
    /// </summary>
    private readonly List<Node> parts = [];

    /// <summary>Where the parts begin and end, from 0 to 1.</summary>
    private float[] edges = [];
    private Action<int> chosen = null!;
    private Node mark = null!;
    private Routine? slide;

    /// <summary>
    /// Already the new choice while the mark is still sliding towards it.
    /// </summary>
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
        // The order counts: AddChoice reads the edges made here, and Place needs the parts that
        // AddChoice collects.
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
        // Words count double only beside signs. Words, sign, sign wish for 2, 1, 1 and get the
        // edges 0, 0.5, 0.75, 1; three choices with words get a third each.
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
        // Asked once, while building: a choice without words then keeps only its sign, and the
        // sign is larger.
        var hasWords = choices[place]().Length > 0;
        var sign = icon is null ? null : part.AddIcon(icon, hasWords ? IconBesideText : IconSize, Look.Ink);
        if (!hasWords) return;
        var label = part.AddText(new TextStyle(TextSize, Font.Regular), Look.Ink, choices[place]);
        if (sign is null) label.Node.Fill(left: BesideWords, right: BesideWords);
        else part.Add<Caption>(caption => (caption.Icon, caption.Label) = (sign.Node, label));
    }

    private void Choose(int index)
    {
        // A tap on the choice already shown tells nobody.
        if (index == Index) return;
        Show(index);
        // Index has the new value by now, so the caller can read it.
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

    /// <summary>
    /// Takes places between two choices as well. At 1.25 both edges of the mark have gone a quarter
    /// of the way from part 1 to part 2, so its width changes on the way if the parts differ.
    /// </summary>
    private void Place(float index)
    {
        var (from, way) = ((int)index, index % 1);
        // At the last part there is no next one; staying on it keeps the index into the edges
        // within range.
        var to = Math.Min(from + 1, parts.Count - 1);
        mark.AnchorMin = new Vector2(float.Lerp(edges[from], edges[to], way), 0);
        mark.AnchorMax = new Vector2(float.Lerp(edges[from + 1], edges[to + 1], way), 1);
    }

    private void ShowLabels()
    {
        for (var place = 0; place < parts.Count; place++)
        {
            foreach (var text in parts[place].FindAll<Text>()) text.Font = place == Index ? Font.Bold : Font.Regular;
            // Signs and words are both coloured through their tints, so this serves parts with
            // either or both.
            foreach (var tint in parts[place].FindAll<Tint>()) tint.Tone = place == Index ? Look.BrandInk : Look.Ink;
        }
    }
}

/// <summary>How far something has come.</summary>
public sealed class ProgressBar : Component
{
    public const float Height = 14;

    private Node bar = null!;

    public static ProgressBar On(Node parent, float part)
    {
        var node = new Node("Progress", parent).Across(0, Height).Wants(-1, Height);
        node.AddPlate(new PlateStyle(Look.Sunk)).Touchable = false;
        var made = node.Add<ProgressBar>();
        made.bar = new Node("Bar", node).Fill();
        made.bar.AddPlate(new PlateStyle(Look.Brand)).Touchable = false;
        made.Part = part;
        return made;
    }

    /// <summary>
    /// The bar's right anchor is the only store of the value, so reading gives it back clamped: 1.3
    /// comes back as 1.
    /// </summary>
    public float Part
    {
        get => bar.AnchorMax.X;
        set
        {
            bar.AnchorMax = new Vector2(Math.Clamp(value, 0, 1), 1);
            // At zero or below the bar is switched off, not drawn without a width.
            bar.IsActive = value > 0;
        }
    }
}

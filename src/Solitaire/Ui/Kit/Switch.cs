/*
 * Shows a toggle as a track whose knob slides and carries a check when on. On builds the pictures
 * and sets the first value before it connects the handlers, so that value is reported to nobody.
 * Later changes of state come to Show, which recolours at once and lets Slide move the knob.
 */
using System.Numerics;
using Calyra.Engine;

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
    /// The end that the knob is bound for, 0 or 1, even while it is still sliding.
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
        // Sets place first, so that the Show below finds nothing to slide and the switch appears
        // at rest.
        made.Slide(made.place = isOn ? 1 : 0);
        made.Show();
        return made;
    }

    protected override void Activated()
    {
        if (Asked is null) base.Activated();
        else Asked();
    }

    private void Show()
    {
        track.Picture = Plate.Of(new PlateStyle(!Interactable ? Look.Disabled : IsOn ? Look.Brand : Look.Off));
        knob.Picture = Plate.Of(new PlateStyle(IsOn ? Look.BrandInk : KnobWhenOff));
        var target = IsOn ? 1 : 0;
        if (place == target) return;
        var from = place;
        place = target;
        slide?.Stop();
        slide = this.Animate(0.16f, Curve.Steady, t => Slide(float.Lerp(from, target, t)));
    }

    private void Slide(float to)
    {
        // Runs from 30 when off to 108 - 30 = 78 when on, while the check grows from nothing to
        // full size.
        knob.Node.AnchoredPosition = new Vector2(float.Lerp(FromEnd, Width - FromEnd, to), 0);
        check.Node.Scale = new Vector2(to);
    }
}

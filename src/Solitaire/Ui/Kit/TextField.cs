using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>One line to write in: a sunk pill, with a ring while the keyboard writes into it.</summary>
public sealed class TextField : Component, IEachFrame
{
    public const float Height = 116;

    /// <summary>A name, a code or a number, but no book from the clipboard.</summary>
    private const int LongestText = 100;

    private const float RingWidth = 6, FromEnd = 44, Around = 14;

    private static readonly PlateStyle Ring = new(SKColors.Transparent) { Line = Look.Brand, LineWidth = RingWidth };

    private Image ring = null!;
    private bool isCovered;

    public TextInput Input { get; private set; } = null!;

    public static TextField On(Node column, string value, Action submitted, int alignment = TextAlignment.Left)
    {
        var node = new Node("TextField", new Node("Room", column).Wants(-1, Height + 2 * Around)).Fill(0, Around, 0, Around);
        node.AddPlate(new PlateStyle(Look.Sunk));
        var made = node.Add<TextField>();
        made.ring = new Node("Ring", node).Fill(-RingWidth, -RingWidth, -RingWidth, -RingWidth).AddPlate(Ring);
        (made.ring.Touchable, made.ring.Shown) = (false, false);

        var writing = new Node("Writing", node).Fill(FromEnd, 0, FromEnd, 0);
        writing.AddTouchArea();
        made.Input = writing.Add<TextInput>(input => (input.OnSubmitted, input.MaxLength) = (_ => submitted(), LongestText));
        Look.Heading.ApplyTo(made.Input.Display);
        made.Input.Display.Alignment = alignment | TextAlignment.Middle;
        made.Input.Display.Node.Add<Tint>(tint => tint.Tone = Look.Ink);
        made.Input.Value = value;
        return made;
    }

    protected override void OnFirstRun()
    {
        if (!Input.HasKeyboardFocus) Input.Focus();
    }

    public void EachFrame()
    {
        if (isCovered != Node.GetInParents<KeyboardPath>() is { IsUppermost: false }) ChangeCover();
        ring.Shown = Input.HasKeyboardFocus;
    }

    /// <summary>Keys belong to the message that lies over the field, until it is read.</summary>
    private void ChangeCover()
    {
        isCovered = !isCovered;
        if (!isCovered) Input.Focus();
        else if (Input.HasKeyboardFocus) World!.Input.KeyboardFocus = null;
    }
}

/*
 * Builds a box with a check sign in it and repaints both whenever the toggle's state changes. On
 * sets the first state before it attaches the callbacks, so building reports no change to the
 * caller.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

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
        made.SetQuietly(isOn);
        made.StateChanged = made.Show;
        made.OnValueChanged = changed;
        // StateChanged wasn't attached yet when the state was set, so the first look is drawn
        // here.
        made.Show();
        return made;
    }

    private void Show()
    {
        // Off, the box is a card with a line around it; on, it is filled. Disabled changes the
        // tone of either.
        box.Picture = Plate.Of(IsOn
            ? new PlateStyle(Interactable ? Look.Brand : Look.Disabled) { Radius = 17 }
            : new PlateStyle(Look.Card) { Radius = 17, Line = Interactable ? Look.Ink2 : Look.Off, LineWidth = 5 });
        check.Shown = IsOn;
    }
}

/*
 * Drives a text field through a headless host as a player would, with taps, drags, keys and typed
 * text. Each step builds on the value, cursor, selection and clipboard left by the one before, so
 * the steps can't be reordered.
 */
using System.Numerics;

namespace Calyra.Engine.Tests;

public class TextInputTests
{
    [Fact]
    public void EditsOneLineWithKeysPointerAndClipboard()
    {
        using var host = new HeadlessHost(400, 200);
        var field = new Node("field", host.World.Root) { Anchor = new Vector2(0.5f), SizeDelta = new Vector2(300, 60) };
        field.Add<Image>();
        var input = field.Add<TextInput>(added => added.MaxLength = 8);
        input.Display.Size = 30;
        // The field has no focus yet, so what is typed is lost.
        host.Type("lost");
        Assert.Equal("", input.Value);

        host.Tap(field);
        host.Type("Ada\n👩‍🚀");
        // The line break is dropped, and the emoji, though made of several code points, goes with
        // a single Backspace below.
        Assert.Equal("Ada👩‍🚀", input.Value);
        host.PressKey(Key.Backspace);
        host.Type(" <b> is too long");
        // After "Ada" there is room for five more of the eight characters, and the rest is cut
        // off.
        Assert.Equal("Ada <b> ", input.Value);
        // Eight glyphs for eight characters: the typed <b> is shown and not taken for a tag.
        Assert.Equal(8, input.Display.Glyphs.Length);

        host.PressKey(Key.Home);
        host.PressKey(Key.Right, KeyModifiers.Shift);
        host.PressKey(Key.X, KeyModifiers.Control);
        host.PressKey(Key.End);
        host.PressKey(Key.V, KeyModifiers.Control);
        Assert.Equal("da <b> A", input.Value);
        // The field has used the key, so the game must not see it too.
        Assert.False(host.World.Input.WasPressed(Key.V));

        host.Drag(HeadlessHost.CenterOf(field), HeadlessHost.CenterOf(field) - new Vector2(300, 0));
        host.PressKey(Key.Delete);
        Assert.Equal("", input.Value);
        host.Tap(new Vector2(5, 5));
        Assert.False(input.HasKeyboardFocus);
    }

    [Fact]
    public void TypedWordsRunInTheDirectionOfTheirScript()
    {
        using var host = new HeadlessHost(400, 200);
        var field = new Node("field", host.World.Root) { Anchor = new Vector2(0.5f), SizeDelta = new Vector2(300, 60) };
        field.Add<Image>();
        var input = field.Add<TextInput>();
        host.Tap(field);
        host.Type("דנ");
        host.Type("ה");
        Assert.Equal(("דנה", "הנד"), (input.Value, input.Display.Content));

        // The arrows go where they point.
        host.PressKey(Key.Right);
        // The cursor stood at the left end, behind the last letter; one step to the right puts it
        // behind the middle one, which Backspace removes.
        host.PressKey(Key.Backspace);
        Assert.Equal("דה", input.Value);

        // An accent joins the letter before it, also when it comes later.
        input.Value = "";
        host.Type("e\u0301a");
        host.Type("\u0308");
        Assert.Equal("éä", input.Value);
    }
}

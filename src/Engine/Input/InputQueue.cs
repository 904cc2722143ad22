using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// What the player did since the last frame. Hosts add to it in window pixels counted from the lower left corner;
/// the frame hands it to the scene in order.
/// </summary>
public sealed class InputQueue(World world)
{
    private readonly List<Input> waiting = [];
    private readonly HashSet<Key> pressed = [];

    private enum Kind { Move, Press, Release, Wheel, Leave, Key, Text }

    private readonly record struct Input(Kind Kind, Vector2 At = default)
    {
        public PointerButton Button { get; init; }
        public Vector2 Steps { get; init; }
        public Key Key { get; init; }
        public KeyModifiers Modifiers { get; init; }
        public string? Text { get; init; }
    }

    /// <summary>Where the pointer was seen last.</summary>
    public Vector2 PointerPosition { get; private set; }

    /// <summary>When the player did anything last, be it that he moved the pointer.</summary>
    /// <seealso cref="World.PreciseTime"/>
    public double LastTime { get; private set; }

    public KeyModifiers Modifiers { get; private set; }

    /// <summary>Receives typed text and keys before anybody else: a text field being edited.</summary>
    public IKeyboardFocus? KeyboardFocus { get; set; }

    /// <summary>Several moves of one frame count as one.</summary>
    public void PointerMoved(float x, float y)
    {
        if (waiting is [.., { Kind: Kind.Move }]) waiting.RemoveAt(waiting.Count - 1);
        waiting.Add(new Input(Kind.Move, new Vector2(x, y)));
    }

    /// <summary>The pointer left the window.</summary>
    public void PointerLeft() => waiting.Add(new Input(Kind.Leave, PointerPosition));

    public void PointerPressed(float x, float y, PointerButton button = PointerButton.Left) =>
        waiting.Add(new Input(Kind.Press, new Vector2(x, y)) { Button = button });

    public void PointerReleased(float x, float y, PointerButton button = PointerButton.Left) =>
        waiting.Add(new Input(Kind.Release, new Vector2(x, y)) { Button = button });

    public void Wheel(float x, float y, float right, float up) =>
        waiting.Add(new Input(Kind.Wheel, new Vector2(x, y)) { Steps = new Vector2(right, up) });

    public void KeyPressed(Key key, KeyModifiers modifiers = KeyModifiers.None) =>
        waiting.Add(new Input(Kind.Key) { Key = key, Modifiers = modifiers });

    public void TextTyped(string text) => waiting.Add(new Input(Kind.Text) { Text = text });

    /// <summary>True in the one frame in which the key went down, unless a text field took it.</summary>
    public bool WasPressed(Key key) => pressed.Contains(key);

    /// <summary>What follows the end of a drag waits until that end was handled, late in the frame.</summary>
    internal void Dispatch()
    {
        if (waiting.Count > 0) LastTime = world.PreciseTime;
        var done = 0;
        while (done < waiting.Count && !world.Pointer.EndsDrag)
        {
            try { Take(waiting[done++]); }
            catch (Exception exception) { world.Fail(this, exception); }
        }
        waiting.RemoveRange(0, done);
    }

    private void Take(in Input input)
    {
        if (input.Kind < Kind.Key) PointerPosition = input.At;
        switch (input.Kind)
        {
            case Kind.Move: world.Pointer.Move(input.At); break;
            case Kind.Press: world.Pointer.Press(input.At, input.Button); break;
            case Kind.Release: world.Pointer.Release(input.At, input.Button); break;
            case Kind.Wheel: world.Pointer.Wheel(input.At, input.Steps); break;
            case Kind.Leave: world.Pointer.Leave(); break;
            case Kind.Text: KeyboardFocus?.TextTyped(input.Text!); break;
            case Kind.Key:
                Modifiers = input.Modifiers;
                world.Pointer.KeyPressed();
                if (KeyboardFocus?.KeyPressed(input.Key, input.Modifiers) != true) pressed.Add(input.Key);
                break;
        }
    }

    internal void EndFrame() => pressed.Clear();
}

public interface IKeyboardFocus
{
    /// <summary>True when the key was used up.</summary>
    bool KeyPressed(Key key, KeyModifiers modifiers);

    void TextTyped(string text);

    /// <summary>Where the text stands on the screen, in pixels from the lower left corner.</summary>
    Rect Area { get; }

    /// <summary>The caret's place in pixels from the left.</summary>
    float Caret { get; }
}

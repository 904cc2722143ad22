using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// What the player did since the last frame. Hosts add to it in window pixels counted from the lower left corner;
/// the frame hands it to the scene in order.
/// </summary>
public sealed class InputQueue(World world)
{
    private readonly List<Action> waiting = [];
    private readonly HashSet<Key> pressed = [];
    private Vector2? movedTo;

    /// <summary>Where the pointer was seen last.</summary>
    public Vector2 PointerPosition { get; private set; }

    public KeyModifiers Modifiers { get; private set; }

    /// <summary>Receives typed text and keys before anybody else: a text field being edited.</summary>
    public IKeyboardFocus? KeyboardFocus { get; set; }

    /// <summary>Several moves of one frame count as one.</summary>
    public void PointerMoved(float x, float y) => movedTo = new Vector2(x, y);

    public void PointerPressed(float x, float y, PointerButton button = PointerButton.Left) => Enqueue(() =>
    {
        PointerPosition = new Vector2(x, y);
        world.Pointer.Press(PointerPosition, button);
    });

    public void PointerReleased(float x, float y, PointerButton button = PointerButton.Left) => Enqueue(() =>
    {
        PointerPosition = new Vector2(x, y);
        world.Pointer.Release(PointerPosition, button);
    });

    public void Wheel(float x, float y, float right, float up) => Enqueue(() =>
    {
        PointerPosition = new Vector2(x, y);
        world.Pointer.Wheel(PointerPosition, new Vector2(right, up));
    });

    public void KeyPressed(Key key, KeyModifiers modifiers = KeyModifiers.None) => Enqueue(() =>
    {
        Modifiers = modifiers;
        if (KeyboardFocus?.KeyPressed(key, modifiers) != true) pressed.Add(key);
    });

    public void TextTyped(string text) => Enqueue(() => KeyboardFocus?.TextTyped(text));

    /// <summary>True in the one frame in which the key went down, unless a text field took it.</summary>
    public bool WasPressed(Key key) => pressed.Contains(key);

    private void Enqueue(Action input)
    {
        FlushMove();
        waiting.Add(input);
    }

    private void FlushMove()
    {
        if (movedTo is not { } point) return;
        movedTo = null;
        waiting.Add(MoveTo(point));
    }

    private Action MoveTo(Vector2 point) => () =>
    {
        PointerPosition = point;
        world.Pointer.Move(point);
    };

    internal void Dispatch()
    {
        FlushMove();
        if (waiting.Count == 0) return;
        var inputs = waiting.ToArray();
        waiting.Clear();
        foreach (var input in inputs)
        {
            try { input(); }
            catch (Exception exception) { world.Fail(this, exception); }
        }
    }

    internal void EndFrame() => pressed.Clear();
}

public interface IKeyboardFocus
{
    /// <summary>True when the key was used up.</summary>
    bool KeyPressed(Key key, KeyModifiers modifiers);

    void TextTyped(string text);
}

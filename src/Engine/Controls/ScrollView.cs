using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// Moves a content that is higher than its view: by dragging, with some run-out, and by the wheel. The node of this
/// component is the view; put a <see cref="Clip"/> on it and something touchable. What was in sight stays there when the screen
/// changes its size.
/// </summary>
public sealed class ScrollView : Component, IDragHandler, IWheelHandler, IEachFrame
{
    private const float WheelStep = 120;
    private const float SlowdownPerSecond = 0.03f;
    private const float SpringRate = 14;
    private const float Resistance = 0.55f;

    private float speed;
    private float wheelRest;
    private float lastPosition;
    private float pulledTo;
    private bool isHeld;
    private Vector2 screen;
    private float place = 1;

    /// <summary>What moves; it is pinned to the view's upper edge and as wide as the view.</summary>
    public Node Content
    {
        get;
        set
        {
            field = value;
            value.Pivot = new Vector2(0, 1);
            if (value.AnchorMin.X == value.AnchorMax.X) value.SizeDelta = new Vector2(0, value.SizeDelta.Y);
            (value.AnchorMin, value.AnchorMax) = (new Vector2(0, 1), new Vector2(1, 1));
        }
    } = null!;

    /// <summary>How far the content went up, in units.</summary>
    public float Position
    {
        get => Content.AnchoredPosition.Y;
        set
        {
            speed = wheelRest = 0;
            pulledTo = Clamped(value);
            MoveTo(pulledTo);
            if (Range == 0) place = 1;
        }
    }

    /// <summary>
    /// 1 is the upper end, 0 the lower one. Where it was seen last: it isn't lost while everything fits into the view, nor when
    /// the content has just become longer.
    /// </summary>
    public float NormalisedPosition
    {
        get => place;
        set
        {
            Position = (1 - value) * Range;
            place = value;
        }
    }

    private void RememberPlace()
    {
        if (Range is > 0 and var range) place = 1 - Position / range;
    }

    /// <summary>Moves just far enough to show a rectangle of the content, in the content's own space.</summary>
    public void Show(Rect area)
    {
        var lowest = -area.Bottom - Node.Height;
        Position = Math.Clamp(Position, lowest, Math.Max(lowest, -area.Top));
    }

    /// <summary>Counts what was added or resized in this frame, too.</summary>
    private float Range
    {
        get
        {
            World?.Layout.UpdateNow();
            return Math.Max(0, Content.Height - Node.Height);
        }
    }

    private float Clamped(float position) => Math.Clamp(position, 0, Range);

    private void MoveTo(float position)
    {
        Content.AnchoredPosition = new Vector2(0, position);
        RememberPlace();
    }

    public bool WantsDrag(Vector2 direction) => Math.Abs(direction.Y) >= Math.Abs(direction.X);

    public void DragBegan(in PointerEvent pointer)
    {
        isHeld = true;
        speed = wheelRest = 0;
        pulledTo = lastPosition = Position;
    }

    public void Dragged(in PointerEvent pointer)
    {
        pulledTo += (Node.FromScreenPoint(pointer.Position) - Node.FromScreenPoint(pointer.Position - pointer.Delta)).Y;
        var allowed = Clamped(pulledTo);
        MoveTo(allowed + (pulledTo - allowed) * Resistance);
    }

    public void DragEnded(in PointerEvent pointer) => isHeld = false;

    protected internal override void OnDisabled() => isHeld = false;

    public void WheelTurned(Vector2 steps)
    {
        speed = 0;
        wheelRest = Clamped(Position + wheelRest - steps.Y * WheelStep) - Position;
    }

    public void EachFrame()
    {
        if (World!.ScreenSize == screen) RememberPlace();
        else if (screen != default) NormalisedPosition = place;
        screen = World.ScreenSize;
        var passed = World.DeltaTime;
        var position = Position;
        if (isHeld)
        {
            if (passed > 0) speed = float.Lerp(speed, (position - lastPosition) / passed, 0.5f);
            lastPosition = position;
            return;
        }
        if (wheelRest != 0)
        {
            var step = Math.Abs(wheelRest) < 0.5f ? wheelRest : wheelRest * (1 - MathF.Exp(-18 * passed));
            wheelRest -= step;
            MoveTo(position + step);
            return;
        }
        var allowed = Clamped(position);
        if (speed == 0 && allowed == position) return;

        position += speed * passed;
        speed *= MathF.Pow(SlowdownPerSecond, passed);
        allowed = Clamped(position);
        if (allowed != position)
        {
            speed = 0;
            position = float.Lerp(position, allowed, 1 - MathF.Exp(-SpringRate * passed));
            if (Math.Abs(position - allowed) < 0.5f) position = allowed;
        }
        if (Math.Abs(speed) < 8) speed = 0;
        MoveTo(position);
    }
}

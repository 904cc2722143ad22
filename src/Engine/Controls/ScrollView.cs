using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// Moves a content that is larger than its view: by dragging, with some run-out, and by the wheel. The node of this
/// component is the view; put a <see cref="Clip"/> on it and something touchable.
/// </summary>
public sealed class ScrollView : Component, IDragHandler, IWheelHandler, IEachFrame
{
    private const float WheelStep = 120;
    private const float SlowdownPerSecond = 0.03f;
    private const float SpringRate = 14;
    private const float Resistance = 0.55f;

    private Vector2 speed;
    private Vector2 wheelRest;
    private Vector2 lastPosition;
    private Vector2 pulledTo;
    private bool isHeld;

    /// <summary>What moves; it is pinned to the view's upper edge and, unless it moves sideways, as wide as the view.</summary>
    public Node Content
    {
        get;
        set
        {
            field = value;
            value.Pivot = new Vector2(0, 1);
            if (!Horizontal && value.AnchorMin.X == value.AnchorMax.X) value.SizeDelta = new Vector2(0, value.SizeDelta.Y);
            value.AnchorMin = new Vector2(0, 1);
            value.AnchorMax = new Vector2(Horizontal ? 0 : 1, 1);
        }
    } = null!;

    /// <summary>To be set before the content.</summary>
    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>The content gives way a little beyond its ends and comes back.</summary>
    public bool Elastic { get; set; } = true;

    public Action? Moved { get; set; }

    /// <summary>How far the content went to the left and up, in units.</summary>
    public Vector2 Position
    {
        get => new(-Content.AnchoredPosition.X, Content.AnchoredPosition.Y);
        set
        {
            speed = wheelRest = Vector2.Zero;
            pulledTo = Clamped(value);
            MoveTo(pulledTo);
        }
    }

    /// <summary>(0, 1) is the upper left end, (1, 0) the lower right one.</summary>
    public Vector2 NormalisedPosition
    {
        get
        {
            var range = Range;
            return new Vector2(
                range.X > 0 ? Position.X / range.X : 0,
                range.Y > 0 ? 1 - Position.Y / range.Y : 1);
        }
        set => Position = new Vector2(value.X, 1 - value.Y) * Range;
    }

    /// <summary>Moves just far enough to show a rectangle of the content, in the content's own space.</summary>
    public void Show(Rect area)
    {
        var view = Node.Size;
        var position = Position;
        if (Content.IsMirrored) area = area with { X = Content.Width - area.Right };
        position.X = Math.Clamp(position.X, area.Right - view.X, Math.Max(area.Right - view.X, area.Left));
        position.Y = Math.Clamp(position.Y, -area.Bottom - view.Y, Math.Max(-area.Bottom - view.Y, -area.Top));
        Position = position;
    }

    /// <summary>Counts what was added or resized in this frame, too.</summary>
    private Vector2 Range
    {
        get
        {
            World?.Layout.UpdateNow();
            return Vector2.Max(Vector2.Zero, Content.Size - Node.Size);
        }
    }

    private Vector2 Clamped(Vector2 position) => Vector2.Clamp(position, Vector2.Zero, Range);

    private void MoveTo(Vector2 position)
    {
        if (!Horizontal) position.X = 0;
        if (!Vertical) position.Y = 0;
        if (position == Position) return;
        Content.AnchoredPosition = new Vector2(-position.X, position.Y);
        Moved?.Invoke();
    }

    public bool WantsDrag(Vector2 direction) =>
        Math.Abs(direction.X) > Math.Abs(direction.Y) ? Horizontal : Vertical;

    public void DragBegan(in PointerEvent pointer)
    {
        isHeld = true;
        speed = wheelRest = Vector2.Zero;
        pulledTo = lastPosition = Position;
    }

    public void Dragged(in PointerEvent pointer)
    {
        var move = Node.FromScreenPoint(pointer.Position) - Node.FromScreenPoint(pointer.Position - pointer.Delta);
        pulledTo += new Vector2(Content.IsMirrored ? move.X : -move.X, move.Y);
        var allowed = Clamped(pulledTo);
        MoveTo(Elastic ? allowed + (pulledTo - allowed) * Resistance : allowed);
    }

    public void DragEnded(in PointerEvent pointer) => isHeld = false;

    protected internal override void OnDisabled() => isHeld = false;

    public void WheelTurned(Vector2 steps)
    {
        speed = Vector2.Zero;
        var wanted = Horizontal && !Vertical ? new Vector2(-steps.Y - steps.X, 0) : new Vector2(steps.X, -steps.Y);
        wheelRest = Clamped(Position + wheelRest + wanted * WheelStep) - Position;
    }

    public void EachFrame()
    {
        var passed = World!.DeltaTime;
        var position = Position;
        if (isHeld)
        {
            if (passed > 0) speed = Vector2.Lerp(speed, (position - lastPosition) / passed, 0.5f);
            lastPosition = position;
            return;
        }
        if (wheelRest != Vector2.Zero)
        {
            var step = wheelRest.Length() < 0.5f ? wheelRest : wheelRest * (1 - MathF.Exp(-18 * passed));
            wheelRest -= step;
            MoveTo(position + step);
            return;
        }
        var allowed = Clamped(position);
        if (speed == Vector2.Zero && allowed == position) return;

        position += speed * passed;
        speed *= MathF.Pow(SlowdownPerSecond, passed);
        allowed = Clamped(position);
        if (allowed != position)
        {
            speed = Vector2.Zero;
            position = Elastic ? Vector2.Lerp(position, allowed, 1 - MathF.Exp(-SpringRate * passed)) : allowed;
            if (Vector2.Distance(position, allowed) < 0.5f) position = allowed;
        }
        if (speed.Length() < 8) speed = Vector2.Zero;
        MoveTo(position);
    }
}

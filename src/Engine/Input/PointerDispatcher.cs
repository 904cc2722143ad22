using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// Gives the pointer to the topmost touchable node under it. Whoever was pressed keeps it until the release; an
/// ancestor may take the drag while the node itself takes the tap.
/// </summary>
public sealed class PointerDispatcher(World world)
{
    /// <summary>The longest press of somebody who clicks.</summary>
    private const float SecondsOfClick = 0.4f;

    private readonly ClickSeries clicks = new(world);
    private Node? pressedNode;
    private double pressedSince;

    /// <summary>How far the pointer has been from there: a card carried away and brought back wasn't clicked.</summary>
    private float farthest;

    private Vector2 position;
    private IPressHandler? presser;
    private ITapHandler? tapper;
    private IDragHandler? dragger;
    private IHoverHandler? hovered;
    private bool isHeard;
    private bool isDragging;
    private bool endsDrag;
    private bool endsLikeClick;
    private bool isInWindow;

    /// <summary>Pixels that the pointer may tremble before a press becomes a drag.</summary>
    public float DragThreshold { get; set; } = 6;

    /// <summary>Pixels that a hand wanders in a click which it doesn't stop for.</summary>
    public float WayOfClick => 3 * DragThreshold;

    /// <summary>Where the last press began.</summary>
    public Vector2 PressedAt { get; private set; }

    /// <summary>The pointer was released, but who is dragged doesn't know yet.</summary>
    internal bool EndsDrag => endsDrag;

    public void Press(Vector2 at, PointerButton pressed)
    {
        Move(at);
        (endsDrag, endsLikeClick) = (isDragging, false);
        if (isDragging) return;
        if (pressedNode is not null)
        {
            Cancel();
            return;
        }
        if (pressed != PointerButton.Left) return;
        (PressedAt, pressedSince, farthest) = (at, world.PreciseTime, 0);
        pressedNode = NodeAt(at);
        (tapper, presser) = (null, null);

        // Else the player aimed at another layer. That he means this one is sure only when he clearly drags something.
        isHeard = clicks.Begin(at, pressedNode);
        if (!isHeard) return;
        if (world.Input.KeyboardFocus is Component focus && pressedNode?.GetInParents<IKeyboardFocus>() != focus)
            world.Input.KeyboardFocus = null;
        tapper = Control<ITapHandler>(pressedNode);
        presser = Control<IPressHandler>(pressedNode);
        presser?.Pressed(Event(Vector2.Zero));
    }

    public void Move(Vector2 to)
    {
        var delta = to - position;
        position = to;
        isInWindow = true;
        if (pressedNode is null)
        {
            Hover(Control<IHoverHandler>(NodeAt(to)));
            return;
        }
        farthest = Math.Max(farthest, Vector2.Distance(to, PressedAt));
        if (isDragging)
        {
            if (delta != Vector2.Zero && IsPresent(dragger)) dragger!.Dragged(Event(delta));
            return;
        }
        if (Vector2.Distance(to, PressedAt) < (isHeard ? DragThreshold : WayOfClick)) return;
        if (DragHandler(pressedNode, to - PressedAt) is not { } handler) return;
        ReleasePresser();
        if (pressedNode is null || !IsPresent(handler)) return;
        (dragger, isDragging) = (handler, true);
        handler.DragBegan(Event(to - PressedAt));
        if (isDragging && IsPresent(handler)) handler.Dragged(Event(to - PressedAt));
    }

    public void Release(Vector2 at, PointerButton released)
    {
        if (released != PointerButton.Left || pressedNode is null) return;
        Move(at);
        endsLikeClick = isDragging && IsHasty(farthest) && ReferenceEquals(dragger, tapper);
        if (!isDragging || endsLikeClick) clicks.End(isTaken: tapper is not null);
        else if (farthest > 2 * WayOfClick) clicks.Interrupt(); // Else the hand only slipped.
        if (isDragging)
        {
            endsDrag = true;
            return;
        }
        pressedNode = null;
        ReleasePresser();
        if (tapper is not null && ReferenceEquals(tapper, Control<ITapHandler>(NodeAt(IsHasty(Vector2.Distance(at, PressedAt)) ? PressedAt : at)))) tapper.Tapped(Event(Vector2.Zero));

        // Whoever was pressed kept the pointer, and the tap may have put something else under it.
        Move(at);
    }

    /// <summary>
    /// The hand didn't come to rest for its click: it means what it pressed, wherever it is now. The press may have waited for its
    /// frame, as long as that took.
    /// </summary>
    private bool IsHasty(float way) => world.SecondsSince(pressedSince) - world.DeltaTime < SecondsOfClick && way < WayOfClick;

    /// <summary>It left the window; whoever was pressed keeps it all the same.</summary>
    public void Leave()
    {
        isInWindow = false;
        if (pressedNode is null) Hover(null);
    }

    /// <summary>What lies under the pointer may have moved away while the pointer rested.</summary>
    internal void LookAgain()
    {
        if (isInWindow && pressedNode is null) Hover(Control<IHoverHandler>(NodeAt(position)));
    }

    public void Wheel(Vector2 at, Vector2 steps)
    {
        Move(at);
        if (Handler<IWheelHandler>(NodeAt(at)) is not { } handler) return;
        clicks.WheelTurned();
        handler.WheelTurned(steps);
    }

    internal void KeyPressed() => clicks.Interrupt();

    /// <summary>A drag ends after the frame's moves, when all overlaps of the released place are known.</summary>
    internal void FinishDrags()
    {
        if (!endsDrag) return;
        endsDrag = false;
        EndDrag();
    }

    /// <summary>Takes the pointer away from whoever has it; a drag gets its end.</summary>
    public void Cancel()
    {
        endsDrag = endsLikeClick = false;
        if (isDragging) EndDrag();
        pressedNode = null;
        ReleasePresser();
    }

    private void EndDrag()
    {
        var ended = dragger;
        isDragging = false;
        dragger = null;
        pressedNode = null;
        if (!IsPresent(ended)) return;
        try { ended!.DragEnded(Event(Vector2.Zero) with { MayBeClick = endsLikeClick }); }
        catch (Exception exception) { world.Fail(ended!, exception); }
    }

    private void ReleasePresser()
    {
        var released = presser;
        presser = null;
        if (!IsPresent(released)) return;
        try { released!.Released(Event(Vector2.Zero)); }
        catch (Exception exception) { world.Fail(released!, exception); }
    }

    /// <summary>It was hidden: when it comes back, the pointer enters it anew.</summary>
    internal void Forget(Component component)
    {
        if (ReferenceEquals(hovered, component)) hovered = null;
    }

    private void Hover(IHoverHandler? handler)
    {
        if (ReferenceEquals(handler, hovered)) return;
        var left = hovered;
        hovered = handler;
        if (IsPresent(left)) left!.HoverChanged(false);
        handler?.HoverChanged(true);
    }

    private PointerEvent Event(Vector2 delta) => new(position, delta);

    private static bool IsPresent(object? handler) => handler is Component { IsDestroyed: false };

    private static T? Handler<T>(Node? node) where T : class
    {
        for (; node is not null; node = node.Parent)
            foreach (var component in node.ComponentList)
                if (component is T handler && component.IsRunning) return handler;
        return null;
    }

    /// <summary>Like <see cref="Handler"/>, but null when a group around it is locked.</summary>
    private static T? Control<T>(Node? node) where T : class
    {
        var handler = Handler<T>(node);
        return handler is Component { Node: var owner } && CanvasGroup.Locks(owner) ? null : handler;
    }

    private static IDragHandler? DragHandler(Node? node, Vector2 direction)
    {
        while (Handler<IDragHandler>(node) is { } handler)
        {
            if (handler.WantsDrag(direction)) return handler;
            node = ((Component)handler).Node.Parent;
        }
        return null;
    }

    /// <summary>The topmost node that takes the pointer at this place.</summary>
    public Node? NodeAt(Vector2 point) => Under(world.Root, point, takesTouches: true);

    private static Node? Under(Node node, Vector2 point, bool takesTouches)
    {
        if (!node.IsActive) return null;
        Clip? clip = null;
        ITouchable? touchable = null;
        foreach (var component in node.ComponentList)
        {
            if (!component.IsEnabled) continue;
            if (component is CanvasGroup group) takesTouches = (takesTouches || group.IgnoresParents) && group.TakesTouches;
            clip ??= component as Clip;
            if (component is ITouchable { TakesPointer: true } candidate) touchable = candidate;
        }
        if (touchable is null && node.ChildList.Count == 0) return null;
        if (!Matrix3x2.Invert(node.ToParent, out var inverse)) return null;
        var local = Vector2.Transform(point, inverse);
        var isInside = node.Rect.Contains(local);
        if (clip is not null && !isInside) return null;
        for (var index = node.Children.Count - 1; index >= 0; index--)
            if (Under(node.Children[index], local, takesTouches) is { } found) return found;
        return isInside && takesTouches && touchable is not null ? node : null;
    }
}

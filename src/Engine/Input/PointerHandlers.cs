using System.Numerics;

namespace Calyra.Engine;

/// <summary>Can lie under the pointer: graphics do.</summary>
public interface ITouchable
{
    bool TakesPointer { get; }
}

/// <summary>A pointer event, in pixels of the window counted from its lower left corner.</summary>
public readonly record struct PointerEvent(Vector2 Position, Vector2 Delta)
{
    /// <summary>A drag so short in time and way that the hand may have clicked without coming to rest.</summary>
    public bool MayBeClick { get; init; }
}

/// <summary>Pressed and released without a drag.</summary>
public interface ITapHandler
{
    void Tapped(in PointerEvent pointer);
}

public interface IPressHandler
{
    void Pressed(in PointerEvent pointer);
    void Released(in PointerEvent pointer);
}

public interface IHoverHandler
{
    void HoverChanged(bool isOver);
}

/// <summary>Every drag that began gets its end, whatever happens meanwhile.</summary>
public interface IDragHandler
{
    /// <summary>A drag in a direction that nobody here uses goes on to the next ancestor.</summary>
    bool WantsDrag(Vector2 direction) => true;

    void DragBegan(in PointerEvent pointer);
    void Dragged(in PointerEvent pointer);
    void DragEnded(in PointerEvent pointer);
}

public interface IWheelHandler
{
    void WheelTurned(Vector2 steps);
}

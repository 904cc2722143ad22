using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A swipe moves the album by one picture, however far it goes.</summary>
public sealed class ScrollRectKivStoriesEndGame : Component, IDragHandler
{
    public Action MoveToNextCard { get; set; } = null!;
    public Action MoveToPreviousCard { get; set; } = null!;

    /// <summary>Shorter, it is a click on one of them.</summary>
    bool IDragHandler.WantsDrag(Vector2 direction) => direction.Length() >= World!.Pointer.WayOfClick;

    void IDragHandler.DragBegan(in PointerEvent pointer)
    {
        if (pointer.Delta.X < 0) MoveToNextCard();
        else if (pointer.Delta.X > 0) MoveToPreviousCard();
    }

    void IDragHandler.Dragged(in PointerEvent pointer) { }
    void IDragHandler.DragEnded(in PointerEvent pointer) { }
}

using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// Who clicks quickly at one place doesn't mean everything that comes and goes there: the second half of a double click belongs
/// to the first, and what came over the pointer may not have been seen yet.
/// </summary>
internal sealed class ClickSeries(World world)
{
    /// <summary>Between the halves of the slowest double click that desktops count as one.</summary>
    private const float SecondsOfDoubleClick = 0.5f;

    /// <summary>How far the hand wanders between them, in thresholds of a drag.</summary>
    private const float WayOfDoubleClick = 4;

    /// <summary>Until somebody who rests has seen what came under his hand.</summary>
    private const float SecondsToSee = 1.5f;

    private Click present = Click.None, last = Click.None, lastHeard = Click.None;
    private PointerLayer? heardLayer;
    private LayerExit heardExit;
    private bool isHeard, isClickingOn;

    /// <summary>Times are those of <see cref="World.PreciseTime"/>.</summary>
    private readonly record struct Click(Vector2 At, double Began, double Ended)
    {
        public static readonly Click None = new(default, double.NegativeInfinity, double.NegativeInfinity);
    }

    /// <param name="pressed">What lies under the pointer.</param>
    /// <returns>Whether the player means its layer.</returns>
    public bool Begin(Vector2 at, Node? pressed)
    {
        var layer = pressed?.GetInParents<PointerLayer>();
        var exit = pressed?.GetInParents<ILayerExit>()?.Exit ?? LayerExit.AnyClick;
        present = new Click(at, world.PreciseTime, double.PositiveInfinity);
        var isUnseen = exit != LayerExit.BackArrow && !isClickingOn && IsUnseen(layer, at);
        isHeard = layer == heardLayer || !(isUnseen || Continues(WhatCountsFor(layer, exit), at));
        isClickingOn = Continues(last, at);

        // A layer that is on its way out was already left.
        var isLeaving = layer == heardLayer && pressed is not null && CanvasGroup.Locks(pressed);
        if (isHeard && !isLeaving) (heardLayer, heardExit) = (layer, exit);
        return isHeard;
    }

    /// <summary>The button was released, and nothing dragged.</summary>
    public void End()
    {
        last = present with { Ended = world.PreciseTime };
        if (isHeard) lastHeard = last;
    }

    /// <summary>
    /// What came over the pointer waits until the hand rests. What the hand has uncovered is there for whoever goes on after a
    /// double click.
    /// </summary>
    private Click WhatCountsFor(PointerLayer? layer, LayerExit exit)
    {
        var isMeant = heardExit switch
        {
            LayerExit.BackArrow => exit == LayerExit.BackArrow,
            LayerExit.Answer => false,
            _ => true,
        };
        var wasThere = layer is null || layer.Since < lastHeard.Began;
        return (isMeant && wasThere) || layer is { PassesByItself: true } ? lastHeard : last;
    }

    /// <summary>Also what a window has uncovered came under the hand. Who clicked on quickly and then paused has looked.</summary>
    private bool IsUnseen(PointerLayer? layer, Vector2 at) =>
        layer is { MustBeSeen: true } && IsWithin(SecondsToSee, Math.Max(layer.Since, lastHeard.Ended)) && IsNear(lastHeard, at);

    private bool Continues(Click click, Vector2 at) => IsWithin(SecondsOfDoubleClick, click.Ended) && IsNear(click, at);

    /// <summary>A click may have waited for its frame, as long as that took.</summary>
    private bool IsWithin(float seconds, double start) => world.SecondsSince(start) - world.DeltaTime < seconds;

    private bool IsNear(Click click, Vector2 at) => Vector2.Distance(at, click.At) < WayOfDoubleClick * world.Pointer.DragThreshold;
}

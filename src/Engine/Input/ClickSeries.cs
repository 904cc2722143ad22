using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// Clicks that follow one another quickly at one place are a series. All of them are meant for what the first one met, and then for
/// what they uncover: whoever double-clicks a button doesn't press what that opened. What can't be taken back is only heard when
/// it can have been seen.
/// </summary>
internal sealed class ClickSeries(World world)
{
    /// <summary>Between the halves of the slowest double click that desktops count as one.</summary>
    private const float SecondsOfDoubleClick = 0.5f;

    /// <summary>How far the hand wanders between them, in thresholds of a drag.</summary>
    private const float WayOfDoubleClick = 4;

    /// <summary>Until somebody who rests has seen what came under his hand.</summary>
    private const float SecondsToSee = 1.4f;

    /// <summary>A loose wheel turns a notch while somebody clicks. Who means to turn it takes longer.</summary>
    private const float SecondsToReact = 0.35f;

    private Click last = Click.None, lastHeard = Click.None, refused = Click.None;
    private bool isFirst, isHeard;
    private double began, looked = double.NegativeInfinity;
    private Sight heard;
    private LayerExit exit;

    /// <param name="Ended">A <see cref="World.PreciseTime"/>.</param>
    private readonly record struct Click(Vector2 At, double Ended)
    {
        public static readonly Click None = new(default, double.NegativeInfinity);
    }

    /// <summary>A layer that was renewed is another one.</summary>
    private readonly record struct Sight(PointerLayer? Layer, double Since);

    /// <param name="pressed">What lies under the pointer.</param>
    /// <returns>Whether the player means its layer.</returns>
    public bool Begin(Vector2 at, Node? pressed)
    {
        var layer = pressed?.GetInParents<PointerLayer>();
        var sight = new Sight(layer, layer?.Since ?? double.NegativeInfinity);
        var exitHere = pressed?.GetInParents<ILayerExit>()?.Exit ?? LayerExit.AnyClick;
        isFirst = !Continues(looked > lastHeard.Ended ? lastHeard : last, at);
        if (isFirst) (began, exit) = (world.PreciseTime, LayerExit.AnyClick);
        isHeard = (exitHere == LayerExit.BackArrow || !IsUnseen(sight, at))
            && (isFirst || sight == heard || (IsMeant(sight, exitHere) && !Continues(lastHeard, at) && !Continues(refused, at)));

        // A layer that is on its way out was already left.
        var isLeaving = sight == heard && pressed is not null && CanvasGroup.Locks(pressed);
        if (isHeard && !isLeaving) (heard, exit) = (sight, exitHere);
        return isHeard;
    }

    /// <summary>The button was released, and nothing dragged.</summary>
    /// <param name="isTaken">Else nothing came of the click that its second half would have to be kept from.</param>
    public void End(bool isTaken)
    {
        last = new Click(world.Pointer.PressedAt, world.PreciseTime);
        if (isFirst && !isHeard) refused = last;
        if (isTaken) lastHeard = last;
    }

    /// <summary>The player did something else, so he has seen what lies under his hand, and begins anew.</summary>
    public void Interrupt() => looked = world.PreciseTime;

    public void WheelTurned()
    {
        if (!IsWithin(SecondsToReact, last.Ended)) Interrupt();
    }

    /// <summary>Whoever goes on wants what was there when he began, unless the last click that was heard was an end; or what only waits for a click.</summary>
    private bool IsMeant(Sight sight, LayerExit exitHere) => sight.Layer is { PassesByItself: true }
        || (sight.Since < began && (exit == LayerExit.AnyClick || (exit == LayerExit.BackArrow && exitHere == LayerExit.BackArrow)));

    /// <summary>What a window has uncovered came under the hand, too.</summary>
    private bool IsUnseen(Sight sight, Vector2 at)
    {
        var came = Math.Max(sight.Since, lastHeard.Ended);
        return sight.Layer is { MustBeSeen: true } && sight != heard && IsNear(lastHeard, at) && IsWithin(SecondsToSee, came) && looked <= came;
    }

    private bool Continues(Click click, Vector2 at) => IsWithin(SecondsOfDoubleClick, click.Ended) && IsNear(click, at);

    /// <summary>A click may have waited for its frame, as long as that took.</summary>
    private bool IsWithin(float seconds, double start) => world.SecondsSince(start) - world.DeltaTime < seconds;

    private bool IsNear(Click click, Vector2 at) => Vector2.Distance(at, click.At) < WayOfDoubleClick * world.Pointer.DragThreshold;
}

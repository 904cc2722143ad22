namespace Calyra.Engine;

/// <summary>
/// A timed step: an iterator that its owner started and that goes on whenever what it waits for is over.
/// Others may wait for its end by yielding it.
/// </summary>
public sealed class Routine : Wait
{
    private readonly Component owner;
    private readonly World world;
    private readonly IEnumerator<Wait?> steps;
    private Wait? waitsFor;
    private List<Routine>? waiters;
    private bool isStepping;
    private bool wasStopped;
    private long waitsSince;

    private Routine(Component owner, World world, IEnumerator<Wait?> steps) =>
        (this.owner, this.world, this.steps) = (owner, world, steps);

    public bool HasEnded { get; private set; }

    internal bool IsOf(Node top) => owner.Node.IsWithin(top);

    internal static Routine Start(Component owner, IEnumerator<Wait?> steps)
    {
        var routine = new Routine(owner, owner.World ?? World.Current, steps);
        if (!owner.MayRunSteps)
        {
            Log.Warning($"{owner.GetType().Name} of {owner.Node} is not active: its timed step doesn't start");
            routine.HasEnded = true;
            steps.Dispose();
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        routine.world.Routines.Add(routine);
        routine.Step();
        return routine;
    }

    /// <summary>Ends this step and the one it waits for; whoever waits for it never goes on.</summary>
    public void Stop()
    {
        if (HasEnded) return;
        wasStopped = true;
        (waitsFor as Routine)?.Stop();
        End();
    }

    protected internal override bool IsOver(World world) => HasEnded && !wasStopped;

    /// <summary>Called once a frame; a step that waits for another one is resumed by that one's end.</summary>
    /// <param name="again">Also when it began to wait in this frame.</param>
    internal void Resume(bool again = false)
    {
        if (HasEnded || isStepping || waitsFor is Routine) return;
        if (world.IsFrameEnding != waitsFor is FrameEndWait) return;
        if (waitsSince == world.HalfFrame && !again) return;
        try
        {
            if (waitsFor is not null && !waitsFor.IsOver(world)) return;
        }
        catch (Exception exception)
        {
            world.Fail(owner, exception);
            End();
            return;
        }
        Step();
    }

    private void Step()
    {
        isStepping = true;
        var goesOn = false;
        try
        {
            while (goesOn = steps.MoveNext())
            {
                waitsFor = steps.Current;
                waitsSince = world.HalfFrame;
                if (HasEnded) break;
                if (waitsFor is Routine other)
                {
                    if (other.HasEnded && !other.wasStopped) continue;
                    if (!other.HasEnded) (other.waiters ??= []).Add(this);
                }
                else waitsFor?.Begin(world);
                break;
            }
        }
        catch (Exception exception)
        {
            goesOn = false;
            world.Fail(owner, exception);
        }
        isStepping = false;
        if (HasEnded) Dispose();
        else if (!goesOn) End();
    }

    private void End()
    {
        HasEnded = true;
        owner.Routines?.Remove(this);
        world.Routines.Remove(this);
        if (!isStepping) Dispose();
        if (wasStopped || waiters is null) return;
        foreach (var next in waiters)
            if (!next.HasEnded) next.Step();
    }

    /// <summary>Runs the finally parts; an iterator that is running now can only be disposed when it pauses.</summary>
    private void Dispose()
    {
        try { steps.Dispose(); }
        catch (Exception exception) { world.Fail(owner, exception); }
    }
}

/// <summary>The steps that are under way, in the order of their start.</summary>
internal sealed class RoutineList
{
    private readonly List<Routine> running = [];
    private readonly List<Routine> snapshot = [];

    public void Add(Routine routine) => running.Add(routine);

    public void Remove(Routine routine) => running.Remove(routine);

    public void ResumeAll()
    {
        if (running.Count == 0) return;
        snapshot.Clear();
        snapshot.AddRange(running);
        foreach (var routine in snapshot) routine.Resume();
        snapshot.Clear();
    }

    public void Resume(Node top)
    {
        foreach (var routine in running.Where(routine => routine.IsOf(top)).ToArray()) routine.Resume(again: true);
    }
}

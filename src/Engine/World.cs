using System.Collections.Concurrent;
using System.Numerics;

namespace Calyra.Engine;

/// <summary>
/// One running program: its scene, clock, input and services. A host calls <see cref="Frame"/>, draws the scene
/// when <see cref="NeedsDrawing"/> says so, and then calls <see cref="EndFrame"/>.
/// </summary>
public sealed class World
{
    /// <summary>Seconds. A machine that slept, or a program that was held up, doesn't make up for the rest.</summary>
    public const float LongestFrame = 1;

    [ThreadStatic] private static World? current;

    private readonly ConcurrentQueue<Action> posted = new();
    private readonly CallbackList<Component> firstRuns = new(callsOnce: true);
    private readonly CallbackList<IEachFrame> eachFrame = new();
    private readonly CallbackList<ILateInFrame> lateInFrame = new();
    private readonly List<Component?> running = [];
    private readonly HashSet<string> knownFaults = [];
    private int gone;
    private double lastElapsed;
    private bool focusWasAnnounced;

    public World(Clock? clock = null, Store? store = null)
    {
        current = this;
        Clock = clock ?? new SystemClock();
        Store = store ?? new Store();
        lastElapsed = Clock.Elapsed;
        Root = new Node("Root", this) { Pivot = Vector2.Zero, SizeDelta = new Vector2(1074, 1905) };
        Input = new InputQueue(this);
        Pointer = new PointerDispatcher(this);
        Pictures = new PictureCache(this);
        Drawer = new SceneDrawer(this);
    }

    /// <summary>The world of this thread: tests and tools run several at once.</summary>
    public static World Current => current ?? throw new InvalidOperationException("no world runs on this thread");

    public static bool HasCurrent => current is not null;

    public Clock Clock { get; }
    public Store Store { get; }

    /// <summary>The machine as far as the program may know; its host sets the real one.</summary>
    public Device Device { get; init; } = new();

    public SoundMixer Sound { get; } = new();

    /// <summary>Covers the window, in pixels.</summary>
    public Node Root { get; }

    public InputQueue Input { get; }
    public PointerDispatcher Pointer { get; }
    public LayoutPass Layout { get; } = new();
    public TriggerPass Triggers { get; } = new();
    public PictureCache Pictures { get; }
    internal SceneDrawer Drawer { get; }
    internal RoutineList Routines { get; } = new();

    /// <summary>Seconds since the start, one value for the whole frame; frozen while the window is minimised.</summary>
    public float Time => (float)PreciseTime;

    /// <summary>What movements count with: after a day, steps of <see cref="Time"/> are no longer even.</summary>
    public double PreciseTime { get; private set; }

    /// <param name="start">A <see cref="PreciseTime"/>.</param>
    public float SecondsSince(double start) => (float)(PreciseTime - start);

    public float DeltaTime { get; private set; }
    public long FrameNumber { get; private set; }
    public bool HasFocus { get; private set; } = true;
    public bool IsMinimised { get; set; }

    /// <summary>In its window nothing moved for a while: a good time for what holds up a frame.</summary>
    public bool IsAtRest { get; internal set; }

    public bool NeedsDrawing { get; private set; } = true;
    internal bool IsFrameEnding { get; private set; }

    /// <summary>Counts what comes before and after the drawing apart: steps resume once in each.</summary>
    internal long HalfFrame => 2 * FrameNumber + (IsFrameEnding ? 1 : 0);

    /// <summary>Receives what handlers and steps throw, each fault once; the frame goes on. Logged when nobody listens.</summary>
    public Action<string, Exception>? Failed { get; set; }

    public Vector2 ScreenSize
    {
        get => Root.SizeDelta;
        set
        {
            if (Root.SizeDelta == value) return;
            Root.SizeDelta = value;
            FitCanvases();
        }
    }

    /// <summary>Pixels of the screen for one unit of the system's desktop. It changes when the window comes to another screen.</summary>
    public float DisplayScale
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Pointer.DragThreshold = 6 * value;
            FitCanvases();
        }
    } = 1;

    private void FitCanvases()
    {
        // What is held would be torn away by the change of scale.
        Pointer.Cancel();
        foreach (var canvas in Root.FindAll<Canvas>()) canvas.Fit();
    }

    /// <summary>The mode that colours follow.</summary>
    /// <seealso cref="ColorMode"/>
    public bool IsDark
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            foreach (var follower in Root.FindAll<IFollowsColorMode>(includeInactive: false))
                if (follower is Component { IsRunning: true }) Guard(follower.ColorModeChanged);
            Invalidate();
        }
    }

    /// <summary>Has all that is in sight drawn for a mode, so that nothing keeps its old look when it begins.</summary>
    public Task PrepareMode(bool isDark) => !Pictures.IsInUse ? Task.CompletedTask
        : Task.WhenAll(Root.FindAll<Image>(includeInactive: false).Where(image => image.Picture is not null).Select(image => image.Prepare(image.Picture!, isDark)));

    /// <summary>Nobody sees what lies below it: changes there draw nothing, until <see cref="DrawHidden"/> asks for it.</summary>
    public Node? Backstage { get; set; }

    internal bool DrawsHidden { get; private set; }

    /// <summary>Once, also what lies under something that fills the screen is drawn: the driver gets ready for it.</summary>
    public void DrawHidden()
    {
        DrawsHidden = true;
        Invalidate();
    }

    /// <summary>Anything may look different.</summary>
    public void Invalidate()
    {
        NeedsDrawing = true;
        Changed.AddEverything();
    }

    /// <summary>This node or something below it looks different, or is gone.</summary>
    internal void Invalidate(Node node)
    {
        if (Backstage is not null && node.IsWithin(Backstage)) return;
        NeedsDrawing = true;
        Changed.Add(node);
    }

    internal ChangedArea Changed { get; } = new();

    /// <summary>From any thread: runs the action on the main thread, in the next frame.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>Everything of a frame up to drawing.</summary>
    public void Frame()
    {
        current = this;
        FrameNumber++;
        AdvanceTime();
        for (var waiting = posted.Count; waiting > 0 && posted.TryDequeue(out var action); waiting--) Guard(action);
        firstRuns.RunAll(this, FirstRun);
        Input.Dispatch();
        eachFrame.RunAll(this, static component => component.EachFrame());
        Routines.ResumeAll();
        lateInFrame.RunAll(this, static component => component.LateInFrame());
        Triggers.Run();
        Pointer.FinishDrags();
        RunNew();
        Input.EndFrame();
        if (focusWasAnnounced) return;
        focusWasAnnounced = true;
        AnnounceFocus();
    }

    /// <summary>Nothing is seen before it has run: it may want to look different.</summary>
    public void RunNew()
    {
        Layout.UpdateNow();
        if (firstRuns.RunAll(this, FirstRun)) Layout.UpdateNow();
    }

    /// <summary>Lets the timed steps of a node and of all below it look at once whether they can go on.</summary>
    public void ResumeSteps(Node top) => Routines.Resume(top);

    /// <summary>After drawing, also when nothing had to be drawn.</summary>
    public void EndFrame()
    {
        var wasDrawn = NeedsDrawing;
        NeedsDrawing = DrawsHidden = false;
        Changed.Clear();
        if (wasDrawn) Pointer.LookAgain();
        IsFrameEnding = true;
        Routines.ResumeAll();
        IsFrameEnding = false;
    }

    private void AdvanceTime()
    {
        var elapsed = Clock.Elapsed;
        DeltaTime = !IsMinimised ? (float)Math.Clamp(elapsed - lastElapsed, 0, LongestFrame) : 0;
        PreciseTime += DeltaTime;
        lastElapsed = elapsed;
    }

    private static void FirstRun(Component component)
    {
        if (component.HasRun) return;
        component.HasRun = true;
        component.OnFirstRun();
    }

    public void SetFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus) return;
        HasFocus = hasFocus;
        if (!hasFocus) Pointer.Cancel();
        if (focusWasAnnounced) AnnounceFocus();
    }

    private void AnnounceFocus()
    {
        foreach (var component in running.ToArray())
        {
            if (component is not { IsRunning: true }) continue;
            try { component.OnFocusChanged(HasFocus); }
            catch (Exception exception) { Fail(component, exception); }
        }
    }

    /// <summary>The program ends: every handler has run and everything is on disk before this returns.</summary>
    public void Quit()
    {
        SetFocus(false);
        foreach (var component in running.ToArray())
            if (component is { IsRunning: true }) Guard(component.OnQuit);
        Store.Dispose();
        Pictures.Clear();
    }

    /// <summary>Ends the present scene and builds the next one.</summary>
    public void ChangeScene(Func<Node> build)
    {
        foreach (var node in Root.Children.ToArray()) node.Destroy();
        build().SetParent(Root, keepPlaceOnScreen: false);
    }

    internal void Enabled(Component component)
    {
        component.PlaceAmongRunning = running.Count;
        running.Add(component);
        if (!component.HasRun) firstRuns.Add(component);
        if (component is IEachFrame each) eachFrame.Add(each);
        if (component is ILateInFrame late) lateInFrame.Add(late);
    }

    internal void Disabled(Component component)
    {
        Pointer.Forget(component);
        running[component.PlaceAmongRunning] = null;
        if (++gone > running.Count / 2) CloseGaps();
        if (!component.HasRun) firstRuns.Remove(component);
        if (component is IEachFrame each) eachFrame.Remove(each);
        if (component is ILateInFrame late) lateInFrame.Remove(late);
    }

    private void CloseGaps()
    {
        running.RemoveAll(static component => component is null);
        for (var place = 0; place < running.Count; place++) running[place]!.PlaceAmongRunning = place;
        gone = 0;
    }

    private void Guard(Action action)
    {
        try { action(); }
        catch (Exception exception) { Fail(action.Target ?? this, exception); }
    }

    internal void Fail(object source, Exception exception)
    {
        var name = source is Component component ? $"{component.GetType().Name} of {component.Node}" : source.GetType().Name;
        if (!knownFaults.Add($"{name}: {exception.GetType()}{exception.StackTrace}")) return;
        if (Failed is { } listener) listener(name, exception);
        else Log.Error($"{name}: {exception}");
    }

    /// <summary>
    /// Callbacks in the order of enabling; members may come and go while it runs. Nobody is called every frame before his
    /// first run.
    /// </summary>
    private sealed class CallbackList<T>(bool callsOnce = false) where T : class
    {
        private readonly List<T?> members = [];
        private int runsAt = -1;

        public void Add(T member) => members.Add(member);

        public void Remove(T member)
        {
            var index = members.IndexOf(member);
            if (index < 0) return;
            if (runsAt >= 0) members[index] = null;
            else members.RemoveAt(index);
        }

        /// <returns>False when there was nobody to call.</returns>
        public bool RunAll(World world, Action<T> run)
        {
            if (members.Count == 0) return false;
            for (runsAt = 0; runsAt < members.Count; runsAt++)
            {
                if (members[runsAt] is not { } member) continue;
                if (!callsOnce && member is Component { HasRun: false }) continue;
                try { run(member); }
                catch (Exception exception) { world.Fail(member, exception); }
            }
            runsAt = -1;
            if (callsOnce) members.Clear();
            else members.RemoveAll(static member => member is null);
            return true;
        }
    }
}

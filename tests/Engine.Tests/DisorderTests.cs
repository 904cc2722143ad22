/*
 * Lets components disturb the scene at random from inside their own callbacks and checks that the
 * engine keeps its order and its activity flags right. The test seeds a generator, grows a small
 * tree and, frame after frame, disturbs a node, sends a pointer event and runs the host. Vandal
 * components answer callbacks by calling Disturb in turn, so changes nest inside one another.
 * Wrong callback orders, exceptions and wrong flags gather in faults, which must still be empty
 * after every frame.
 */
using System.Numerics;

namespace Calyra.Engine.Tests;

/// <summary>Handlers that hide, move, stop and destroy whatever they find, themselves included.</summary>
public sealed class DisorderTests : IDisposable
{
    private const int MostNodes = 150;

    private readonly HeadlessHost host = new(600, 600);
    private readonly List<Node> nodes = [];
    private readonly List<string> faults = [];
    private Random random = null!;
    /// <summary>
    /// Counts how many disturbances are nested at the moment. It stops the recursion, since a
    /// disturbance sets off callbacks that may disturb again.
    /// </summary>
    private int depth;

    public DisorderTests() => host.World.Failed = (source, exception) => faults.Add($"{source}: {exception}");

    public void Dispose() => host.Dispose();

    private sealed class Vandal : Component, IEachFrame, ILateInFrame, IOverlapHandler, IDragHandler, ITapHandler, IPressHandler, IHoverHandler
    {
        private string state = "new";

        public required DisorderTests Test { get; init; }

        /// <summary>Each callback must find what the one before it left.</summary>
        private void Pass(string from, string to)
        {
            // The allowed earlier states are joined with '|'. OnEnabled, for example, accepts
            // "created" or "disabled"; a second "enabled" in a row is a fault.
            if (!from.Split('|').Contains(state)) Test.faults.Add($"{to} after {state}");
            // Set before Act, because Act may call back into this same component, which must then
            // find the new state.
            state = to;
            Act();
        }

        protected internal override void OnCreated() => Pass("new", "created");
        protected internal override void OnEnabled() => Pass("created|disabled", "enabled");
        protected internal override void OnDisabled() => Pass("enabled", "disabled");
        protected internal override void OnDestroyed() => Pass("created|disabled", "destroyed");
        public void EachFrame() => Pass("enabled", "enabled");
        public void LateInFrame() => Pass("enabled", "enabled");
        public void OverlapBegan(TriggerBox other) => Act();
        public void OverlapEnded(TriggerBox other) => Act();
        public void DragBegan(in PointerEvent pointer) => Act();
        public void Dragged(in PointerEvent pointer) => Act();
        public void DragEnded(in PointerEvent pointer) => Act();
        public void Tapped(in PointerEvent pointer) => Act();
        public void Pressed(in PointerEvent pointer) => Act();
        public void Released(in PointerEvent pointer) => Act();
        public void HoverChanged(bool isOver) => Act();

        public IEnumerator<Wait?> Steps()
        {
            try
            {
                for (var step = 0; step < 3; step++)
                {
                    Act();
                    yield return Test.random.Next(3) switch { 0 => Wait.EndOfFrame, 1 when IsRunning => Run(Steps()), _ => null };
                }
            }
            finally { Act(); }
        }

        private void Act()
        {
            // Acts about one time in six, and at most four deep. More would let a single callback
            // go on for very long.
            if (Test.depth > 3 || Test.random.Next(6) > 0) return;
            Test.depth++;
            Test.Disturb(Test.random.Next(2) == 0 ? Node : Test.Any());
            Test.depth--;
        }
    }

    /// <summary>
    /// May return a node that is detached or destroyed, because nodes leave the list only when a
    /// new seed begins. Using dead nodes is part of the test.
    /// </summary>
    private Node Any() => nodes[random.Next(nodes.Count)];

    private void Grow(Node parent)
    {
        // Destroyed nodes count too, so this limits how many are made per seed, not how many are
        // alive.
        if (nodes.Count >= MostNodes) return;
        var node = new Node($"{nodes.Count}", parent);
        nodes.Add(node);
        node.Add<Image>();
        node.Add(new Vandal { Test = this });
        if (random.Next(3) == 0) node.Add<TriggerBox>(box => box.IsProbe = random.Next(2) == 0);
        if (random.Next(3) == 0) node.Add<VerticalGroup>();
    }

    private void Disturb(Node node)
    {
        // A case whose guard fails does nothing. Destroying and detaching are drawn once in 36
        // times each, so that the tree isn't used up too early.
        switch (random.Next(12))
        {
            case 0: node.IsActive = !node.IsActive; break;
            case 1 when random.Next(3) == 0: node.Destroy(); break;
            // A node must not be put under itself or its own descendants, which would close the
            // tree into a ring.
            case 2 when Any() is var parent && !parent.IsWithin(node): node.SetParent(parent); break;
            case 3 when random.Next(3) == 0: node.SetParent(null); break;
            case 4: node.SetParent(host.World.Root); break;
            case 5: node.SiblingIndex = random.Next(5); break;
            case 6: foreach (var vandal in node.FindAll<Vandal>()) vandal.IsEnabled = !vandal.IsEnabled; break;
            case 7: Grow(node); break;
            case 8 when node.Get<Vandal>() is { } vandal: vandal.Run(vandal.Steps()); break;
            case 9: node.Get<Vandal>()?.StopAllRoutines(); break;
            case 10: node.AnchoredPosition = new Vector2(random.Next(400) - 200, random.Next(400) - 200); break;
            case 11: host.World.Pointer.Cancel(); break;
        }
    }

    [Fact]
    public void NothingThatHandlersDoConfusesTheScene()
    {
        Log.Sink = static (_, _) => { };
        for (var seed = 0; seed < 60; seed++)
        {
            // A fixed seed makes a run repeatable, and the message of the assertion names seed and
            // frame.
            random = new Random(seed);
            nodes.Clear();
            for (var count = 0; count < 20; count++) Grow(count < 5 ? host.World.Root : Any());
            for (var frame = 0; frame < 100; frame++)
            {
                Disturb(Any());
                var (x, y) = (random.Next(600), random.Next(600));
                // Four frames make one gesture: press, two moves, release, each at a random place.
                // This is what leads to taps and drags.
                if (frame % 4 == 0) host.World.Input.PointerPressed(x, y);
                else if (frame % 4 == 3) host.World.Input.PointerReleased(x, y);
                else host.World.Input.PointerMoved(x, y);
                host.Frames();
                foreach (var node in nodes) Check(node);
                Assert.True(faults.Count == 0, $"seed {seed}, frame {frame}: {string.Join('\n', faults)}");
            }
            host.World.Root.DestroyChildren();
        }
        Log.Sink = null;
    }

    private void Check(Node node)
    {
        // The flag must match the rule worked out afresh: alive, active itself, and under an
        // active parent. A detached node has no parent, so the pattern fails and it must count as
        // inactive.
        if (node.IsActiveInTree != (node is { IsDestroyed: false, IsActive: true, Parent.IsActiveInTree: true })) faults.Add($"{node} has a wrong activity");
        foreach (var component in node.Components)
            if (component.IsRunning != (component.IsEnabled && node.IsActiveInTree)) faults.Add($"{component} of {node} has a wrong activity");
    }
}

/*
 * Checks the node tree, component callbacks, routines, clocks, rectangles and layout groups of the
 * engine against a World driven by a hand-moved clock. Nothing moves until a test calls Frames, so
 * waits and frame counts can be worked out exactly. Callbacks, routines and failures write to one
 * shared list of events, and a test compares its text, order included, with what it expects.
 * Reading that text empties the list, so an assertion covers what happened since the last reading.
 * The layout tests compare sizes and positions with sums worked out from anchors, padding and
 * spacing.
 */
using System.Numerics;

namespace Calyra.Engine.Tests;

public class CoreTests
{
    private readonly ManualClock clock = new();
    private readonly World world;
    private readonly List<string> events = [];

    public CoreTests()
    {
        world = new World(clock);
        // An exception in a handler or routine becomes an entry among the other events, so its
        // place in the order can be checked as well.
        world.Failed = (source, exception) => events.Add($"{source}: {exception.Message}");
    }

    /// <summary>
    /// The clock moves before the frame runs, so the frame already sees the new time. EndFrame
    /// belongs to the loop, since routines may wait for the end of a frame.
    /// </summary>
    private void Frames(int count, double seconds = 1 / 60.0)
    {
        for (; count > 0; count--)
        {
            clock.Advance(seconds);
            world.Frame();
            world.EndFrame();
        }
    }

    /// <summary>
    /// Reading has a side effect: it empties the list. Two readings in a row give the text and then
    /// an empty one, so read it once per check.
    /// </summary>
    private string Events
    {
        get
        {
            var text = string.Join(" ", events);
            events.Clear();
            return text;
        }
    }

    private sealed class Witness : Component, IEachFrame
    {
        public required List<string> Log { get; init; }
        public required string Name { get; init; }
        protected internal override void OnCreated() => Log.Add(Name + ".created");
        protected internal override void OnEnabled() => Log.Add(Name + ".enabled");
        protected internal override void OnFirstRun() => Log.Add(Name + ".first");
        public void EachFrame() => Log.Add(Name + ".frame");
        protected internal override void OnDisabled() => Log.Add(Name + ".disabled");
        protected internal override void OnDestroyed() => Log.Add(Name + ".destroyed");
    }

    private void Watch(Node node, string name) => node.Add(new Witness { Log = events, Name = name });

    [Fact]
    public void ComponentsAreCreatedTogetherThenEnabledThenRunAndEndAtOnce()
    {
        // The scene is built without a parent and so lies outside the world. No callback may come
        // before it is attached.
        var scene = new Node("scene");
        Watch(scene, "a");
        var child = new Node("child", scene);
        Watch(child, "b");
        var hidden = new Node("hidden", scene) { IsActive = false };
        Watch(hidden, "c");
        Assert.Equal("", Events);

        scene.SetParent(world.Root);
        // Both components are created before either is enabled, so a component may rely on its
        // neighbours in OnEnabled. The hidden node gets nothing yet, not even its creation.
        Assert.Equal("a.created b.created a.enabled b.enabled", Events);
        Frames(1);
        Assert.Equal("a.first b.first a.frame b.frame", Events);

        hidden.IsActive = true;
        child.IsActive = false;
        Assert.Equal("c.created c.enabled b.disabled", Events);
        scene.Destroy();
        // Children end before their parent. The child was hidden already, so b is destroyed
        // without a second disabled, while c, still running, is disabled first. It never logged a
        // first run, because no frame passed since it was shown.
        Assert.Equal("b.destroyed c.disabled c.destroyed a.disabled a.destroyed", Events);
        Assert.False(child.Exists());
        Frames(1);
        Assert.Equal("", Events);
    }

    private sealed class Owner : Component, IEachFrame
    {
        public Action? Created, Enabled, Disabled, Each;
        public int Frames;
        protected internal override void OnCreated() => Created?.Invoke();
        protected internal override void OnEnabled() => Enabled?.Invoke();
        protected internal override void OnDisabled() => Disabled?.Invoke();

        public void EachFrame()
        {
            Frames++;
            Each?.Invoke();
        }
    }

    [Fact]
    public void HandlersMayHideShowDetachAndDestroyTheirOwnNode()
    {
        var node = new Node("node", world.Root);
        var (first, second) = (node.Add<Owner>(), node.Add<Owner>());
        Frames(1);
        // The node is shown again from inside the callback that hides it. The last word wins: both
        // components go on and count a second frame.
        first.Disabled = () => node.IsActive = true;
        node.IsActive = false;
        Frames(1);
        Assert.Equal((2, 2), (first.Frames, second.Frames));

        first.Disabled = null;
        // The node leaves the world in the middle of a frame. Both components still count that
        // frame, giving 3, and the second of the two frames adds nothing.
        first.Each = () => node.SetParent(null);
        Frames(2);
        Assert.Equal((3, 3), (first.Frames, second.Frames));

        first.Each = null;
        // Here the handler hides the node while it is being attached. Neither component may be
        // left running, including the one whose turn had not come.
        first.Enabled = () => node.IsActive = false;
        node.SetParent(world.Root);
        Assert.False(first.IsRunning || second.IsRunning);

        // After Destroy the handler goes on using the node. These calls must neither throw nor
        // bring it back: the World and the parent can still be read, and no Owner is found under
        // the root afterwards.
        first.Enabled = () =>
        {
            node.Destroy();
            node.DestroyChildren();
            node.MoveToBack();
            node.SetParent(world.Root);
            _ = new Node("late", node).Add<Owner>();
            events.Add($"{first.World!.Time > 0} {node.Parent}");
        };
        _ = new Node("child", node);
        node.IsActive = true;
        Frames(1);
        Assert.Equal("True Root", Events);
        Assert.Empty(world.Root.FindAll<Owner>());
    }

    [Fact]
    public void StepsWaitEndAndStopTogetherWithWhatTheyWaitFor()
    {
        var owner = new Node("owner", world.Root).Add<Owner>();
        IEnumerator<Wait?> Child(string name, float seconds)
        {
            try
            {
                events.Add(name + ">");
                yield return Wait.Seconds(seconds);
                events.Add(name + "<");
            }
            finally { events.Add(name + "!"); }
        }
        IEnumerator<Wait?> Parent(string name, float seconds)
        {
            events.Add(name + ">");
            yield return owner.Run(Child(name + "1", seconds));
            yield return null;
            events.Add(name + "<");
        }

        owner.Run(Parent("a", 0.1f));
        // Run carries a routine to its first wait at once, so both beginnings are logged before
        // any frame.
        Assert.Equal("a> a1>", Events);
        // Five frames of 0.019 make 0.095 seconds, just short of 0.1; the sixth makes 0.114 and
        // ends the wait. The parent then yields null, which costs it one more frame before "a<".
        Frames(5, 0.019);
        Assert.Equal("", Events);
        Frames(1, 0.019);
        Assert.Equal("a1< a1!", Events);
        Frames(1);
        Assert.Equal("a<", Events);

        var stopped = owner.Run(Parent("b", 1));
        var waiter = owner.Run(WaitFor(stopped));
        // Stopping the parent also stops the child it waits for, whose finally block runs once
        // although Stop is called twice. A routine waiting for a stopped one isn't resumed, so the
        // waiter is still open after 100 frames.
        stopped.Stop();
        stopped.Stop();
        Assert.Equal("b> b1> b1!", Events);
        Frames(100);
        Assert.False(waiter.HasEnded);

        IEnumerator<Wait?> WaitFor(Routine other)
        {
            yield return other;
            events.Add("never");
        }
        IEnumerator<Wait?> Broken()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
        // The routine breaks in the next frame, after c has begun, so the failure comes last in
        // the text. The other routine of the same owner survives it.
        owner.Run(Broken());
        owner.Run(Parent("c", 1));
        Frames(1);
        Assert.Equal("c> c1> Owner of owner: broken", Events);
        // Hiding the owner ends its routines for good. The child logs its finally block, and
        // showing the node again doesn't resume it, although 100 frames are longer than its
        // second.
        owner.Node.IsActive = false;
        owner.Node.IsActive = true;
        Frames(100);
        Assert.Equal("c1!", Events);
    }

    [Fact]
    public void SeveralMayWaitForOneStepThatBeganWhileTheSceneWasCreated()
    {
        Routine? awaited = null;
        IEnumerator<Wait?> Awaited()
        {
            // The two waits take one frame end each, so the routine ends with the second frame.
            // Both waiters must go on within that same frame, hence "a2 b2".
            yield return Wait.EndOfFrame;
            yield return Wait.EndOfFrame;
        }
        IEnumerator<Wait?> Waiter(string name)
        {
            yield return awaited;
            events.Add(name + world.FrameNumber);
        }
        var scene = new Node("scene");
        var owner = scene.Add<Owner>();
        // The routine starts inside OnCreated, before its component is enabled, and must not be
        // lost by that.
        owner.Created = () => awaited = owner.Run(Awaited());
        scene.SetParent(world.Root);
        owner.Run(Waiter("a"));
        owner.Run(Waiter("b"));
        Frames(3);
        Assert.Equal("a2 b2", Events);
    }

    [Fact]
    public void FrameTimeStandsStillInAMinimisedWindowOrInSleepAndRealTimeDoesNot()
    {
        var owner = new Node("owner", world.Root).Add<Owner>();
        IEnumerator<Wait?> After(Wait wait, string name)
        {
            yield return wait;
            events.Add(name);
        }
        Frames(1);
        owner.Run(After(Wait.Seconds(0.5f), "game"));
        owner.Run(After(Wait.RealSeconds(0.5f), "real"));
        owner.Run(After(Wait.EndOfFrame, "end"));
        world.IsMinimised = true;
        // Sixty frames make one second of real time, enough for the real wait of half a second.
        // Game time stands still, so the game wait has its whole half second left.
        Frames(60);
        Assert.Equal("end real", Events);
        world.IsMinimised = false;
        // Half a second is 30 frames; the 31st leaves room for rounding.
        Frames(31);
        Assert.Equal("game", Events);

        // An hour in a single frame, as after sleep, is cut to LongestFrame, so game time doesn't
        // jump.
        Frames(1, seconds: 3600);
        Assert.Equal(World.LongestFrame, world.DeltaTime);
    }

    [Fact]
    public void RectanglesFollowAnchorsTurnsAndScales()
    {
        world.ScreenSize = new Vector2(537, 952.5f);
        var canvas = new Node("canvas", world.Root);
        canvas.Add<Canvas>();
        Assert.Equal(0.5f, canvas.Get<Canvas>()!.PixelsPerUnit);
        var panel = new Node("panel", canvas).Fill(100, 200, 74, 105);
        // At half a pixel per unit the canvas measures 1074 by 1905 units. The margins take 100 +
        // 74 across and 200 + 105 upright, which leaves 900 by 1600.
        Assert.Equal(new Vector2(900, 1600), panel.Size);
        var card = new Node("card", panel)
        {
            Anchor = new Vector2(0, 1), SizeDelta = new Vector2(100, 200), AnchoredPosition = new Vector2(50, -100),
            Rotation = new Vector3(0, 60, 90), Scale = new Vector2(2, 2),
        };
        // Squeezed to half by the tilt, doubled by the scale, turned a quarter: the right edge points up.
        var edge = card.ToScreenPoint(new Vector2(50, 0));
        Assert.Equal(75, edge.X, 0.01f);
        // In units, the panel starts 200 above the bottom and is 1600 high, the card hangs 100
        // below its top, and the turned edge reaches 50 up: 1750, or 875 pixels.
        Assert.Equal((200 + 1600 - 100 + 50) / 2f, edge.Y, 0.01f);
        Assert.Equal(50, card.FromScreenPoint(edge).X, 0.01f);

        var place = card.ScreenPosition;
        // A new parent must not move the card on the screen. Its scale of 2 becomes 1, because the
        // canvas with its half pixel per unit no longer lies above it.
        card.SetParent(world.Root);
        Assert.Equal(place.X, card.ScreenPosition.X, 0.01f);
        Assert.Equal(place.Y, card.ScreenPosition.Y, 0.01f);
        Assert.Equal(1, card.Scale.X, 0.01f);

        var inner = new Node("inner", canvas) { Rotation = new Vector3(0, 0, 30) };
        inner.Add<Canvas>(sheet => sheet.Unit = (world, fit) => world.DisplayScale * fit / 2);
        edge = card.ToScreenPoint(new Vector2(50, 0));
        card.SetParent(inner);
        // The inner canvas has a quarter of a pixel per unit, half of the outer one, so it needs
        // twice as many units for the same area. Doubling DisplayScale makes the two equal.
        Assert.Equal(2 * canvas.Size, inner.Size);
        world.DisplayScale = 2;
        Assert.Equal((canvas.Size, 1), (inner.Size, inner.Get<Canvas>()!.PixelsPerUnit * 2));
        world.DisplayScale = 1;
        Assert.Equal(0, Vector2.Distance(edge, card.ToScreenPoint(new Vector2(50, 0))), 0.01f);
    }

    [Fact]
    public void AMirroredScreenCountsFromTheRight()
    {
        var screen = new Node("screen", world.Root) { SizeDelta = new Vector2(400, 100) };
        var row = new Node("row", screen).Fill();
        var sign = new Node("sign", row) { Anchor = new Vector2(0, 0.5f), Pivot = new Vector2(0, 0.5f), SizeDelta = new Vector2(50, 50), AnchoredPosition = new Vector2(10, 0) };
        var text = new Node("text", row).Fill(left: 70).Add<Text>(text => (text.Content, text.Alignment) = ("ab", TextAlignment.Left + TextAlignment.Middle));
        Assert.Equal(-200 + 70, text.Node.ToScreenPoint(new Vector2(text.Glyphs[0].Box.Left, 0)).X - screen.ScreenPosition.X, 0.01f);

        screen.Mirrors = true;
        // The sign started 10 from the left and is 50 wide. Mirrored, it ends 10 from the right,
        // at 190, and its pivot on the left edge stands at 140.
        Assert.Equal(200 - 10 - 50, sign.ScreenPosition.X - screen.ScreenPosition.X, 0.01f);
        // The text now ends at the right margin of 70, but its letters keep their order: the
        // second one, not the first, touches the edge.
        Assert.Equal(200 - 70, text.Node.ToScreenPoint(new Vector2(text.Glyphs[1].Box.Right, 0)).X - screen.ScreenPosition.X, 0.01f);
        var place = sign.ScreenPosition += new Vector2(-30, 0);
        // Moving 30 to the left on the screen means 30 further from the right edge, so the
        // anchored distance grows from 10 to 40.
        Assert.Equal((place, 40), (sign.ScreenPosition, MathF.Round(sign.AnchoredPosition.X, 2)));

        row.Mirrors = false;
        Assert.False(sign.IsMirrored);
    }

    [Fact]
    public void GroupsPlaceActiveChildrenAndFitTheirOwnSize()
    {
        var list = new Node("list", world.Root) { SizeDelta = new Vector2(300, 10) };
        list.Add<ContentFitter>(fitter => fitter.Vertical = true);
        list.Add<VerticalGroup>(group =>
        {
            group.Spacing = -10;
            group.Padding = new Padding(20, 5, 20, 15);
            group.FillsAcross = true;
        });
        var rows = Enumerable.Range(0, 4).Select(index => new Node("row" + index, list) { SizeDelta = new Vector2(50, 100) }).ToArray();
        rows[1].IsActive = false;
        Frames(1);
        // Three active rows of 100 overlap by 10 twice, which gives 280; padding of 5 above and 15
        // below makes 300. The hidden row takes neither height nor spacing.
        Assert.Equal(5 + 300 - 20 + 15, list.Height);
        Assert.Equal(260, rows[0].Width);
        Assert.Equal(list.Height - 5 - 50, rows[0].LocalPosition.Y - list.Rect.Bottom, 0.01f);
        // One step is 100 - 10 = 90, although a hidden row lies between these two.
        Assert.Equal(-90, rows[2].LocalPosition.Y - rows[0].LocalPosition.Y, 0.01f);

        rows[0].Destroy();
        list.Get<VerticalGroup>()!.Reversed = true;
        Frames(1);
        // Two rows are left: 200 - 10 + 20 = 210.
        Assert.Equal(210, list.Height);
        Assert.True(rows[3].LocalPosition.Y > rows[2].LocalPosition.Y);
    }

    [Fact]
    public void GroupsAndFittersOfATemplateFollowTheWindow()
    {
        world.ScreenSize = new Vector2(1000, 1000);
        // The panel is built outside the world, where it has no screen to fill. Its sizes must be
        // worked out after it is attached, and again when the window changes.
        var panel = new Node("panel").Fill();
        var list = new Node("list", panel).Fill();
        list.Add<VerticalGroup>().FillsAcross = true;
        var row = new Node("row", list);
        var label = new Node("label", panel);
        label.Add<ContentFitter>().Horizontal = true;
        label.Add<LayoutWish>().PreferredSize = new Vector2(333, 0);
        panel.SetParent(world.Root);
        Frames(1);
        Assert.Equal((1000, 333), (row.Width, label.Width));
        world.ScreenSize = new Vector2(600, 1000);
        Frames(1);
        Assert.Equal(600, row.Width);
    }

    [Fact]
    public void TextsMakeRowsAsHighAsTheirLinesAndRowsShareTheirWidth()
    {
        var view = new Node("view", world.Root) { SizeDelta = new Vector2(300, 300) };
        var list = new Node("list", view);
        list.Add<VerticalGroup>(group => group.SizesChildren = group.FillsAcross = true);
        list.Add<ContentFitter>().Vertical = true;
        view.Add<ScrollView>().Content = list;
        var text = new Node("text", list).Add<Text>(text => text.Content = "Several words that need some lines");
        var row = new Node("row", list);
        row.Add<HorizontalGroup>(group => group.SizesChildren = group.SharesRoom = true);
        var cells = Enumerable.Range(0, 4).Select(index => new Node("cell" + index, row) { IsActive = index > 0 }).ToArray();
        Frames(1);
        // The list is given no size here: its width of 300 comes from the view it scrolls in.
        // Three of the four cells are active and share it, 100 each.
        Assert.Equal((300, false, true), (text.Node.Width, text.Overflows, text.LineCount > 1));
        Assert.Equal(text.Node.Height + row.Height, list.Height, 0.01f);
        Assert.Equal([100, 100, 100], cells[1..].Select(cell => cell.Width));

        var height = list.Height;
        cells[0].IsActive = true;
        // A narrower view breaks the text into more lines, so the list must grow, and four cells
        // now share 200.
        view.SizeDelta = new Vector2(200, 300);
        Frames(1);
        Assert.True(list.Height > height && !text.Overflows);
        Assert.Equal([50, 50, 50, 50], cells.Select(cell => cell.Width));
    }
}

/*
 * Feeds presses, moves, wheel turns and releases into a world with a manual clock, and checks
 * which nodes react and in what order. Input is queued first and takes effect when Frame runs.
 * Handlers write words to one shared list, which the Events property turns into text after running
 * a frame. Click and Pass build on these two, so the tests read as timelines of clicks and pauses.
 */
using System.Numerics;

namespace Calyra.Engine.Tests;

public class PointerTests
{
    private readonly ManualClock clock = new();
    private readonly World world;
    private readonly List<string> events = [];

    public PointerTests() => world = new World(clock) { ScreenSize = new Vector2(400, 400) };

    /// <summary>
    /// Advances the clock by a sixtieth of a second before the world looks at it. EndFrame closes
    /// the frame, so the next one starts with its own changes.
    /// </summary>
    private void Frame()
    {
        clock.Advance(1 / 60.0);
        world.Frame();
        world.EndFrame();
    }

    private sealed class Surface : Component, ITouchable
    {
        public bool TakesPointer => true;
    }

    private sealed class Draggable : Component, IDragHandler, ITapHandler, IOverlapHandler
    {
        public List<string> Log = null!;
        public void Tapped(in PointerEvent pointer) => Log.Add("tap");
        public void DragBegan(in PointerEvent pointer) => Log.Add("begin");
        public void Dragged(in PointerEvent pointer) => Node.LocalPosition += pointer.Delta;
        public void DragEnded(in PointerEvent pointer) => Log.Add(pointer.MayBeClick ? "end like a click" : "end");
        public void OverlapBegan(TriggerBox other) => Log.Add("over " + other.Node);
        public void OverlapEnded(TriggerBox other) => Log.Add("off " + other.Node);
    }

    /// <summary>
    /// The card lies around its position: at x 100 it covers 70 to 130. Cards made later lie on top
    /// of earlier ones.
    /// </summary>
    private Node Card(string name, float x)
    {
        var node = new Node(name, world.Root) { Anchor = Vector2.Zero, AnchoredPosition = new Vector2(x, 200), SizeDelta = new Vector2(60, 90) };
        node.Add<Surface>();
        return node;
    }

    private string Events
    {
        // Reading this changes things: it runs a frame, so that waiting input is handled, and
        // empties the list. Each read gives only what happened since the last one.
        get
        {
            Frame();
            var text = string.Join(" ", events);
            events.Clear();
            return text;
        }
    }

    [Fact]
    public void APressBecomesATapOrADragThatAlwaysEnds()
    {
        var card = Card("card", 100);
        card.Add<Draggable>(draggable => draggable.Log = events);
        card.Add<TriggerBox>(box => box.IsProbe = true);
        var zone = Card("zone", 300);
        zone.Add<TriggerBox>();
        card.MoveToFront();

        world.Input.PointerPressed(100, 200);
        // Three units are too little for a drag, so this is still a tap; the 50 units further down
        // start one.
        world.Input.PointerMoved(103, 200);
        world.Input.PointerReleased(103, 200);
        Assert.Equal("tap", Events);

        world.Input.PointerPressed(100, 200);
        world.Input.PointerMoved(150, 200);
        Assert.Equal("begin", Events);
        Assert.Equal(150, card.LocalPosition.X);
        world.Input.PointerMoved(290, 200);
        world.Input.PointerReleased(300, 200);
        Assert.Equal("over zone end", Events);

        world.Input.PointerPressed(300, 200);
        world.Input.PointerMoved(310, 210);
        Assert.Equal("begin", Events);
        // The zone goes away under the card and the window loses the focus. Both still have to be
        // told, so that every begin gets its end and every over its off.
        zone.Destroy();
        world.SetFocus(false);
        Assert.Equal("off zone end", Events);

        world.SetFocus(true);
        world.Input.PointerPressed(310, 210);
        world.Input.PointerMoved(10, 10);
        // A second button pressed during the drag starts nothing of its own; the release ends the
        // one drag.
        world.Input.PointerPressed(10, 10, PointerButton.Right);
        world.Input.PointerReleased(10, 10);
        Assert.Equal("begin end", Events);

        // All in one frame: the tap waits for the end of the drag.
        world.Input.PointerPressed(10, 10);
        world.Input.PointerMoved(60, 60);
        world.Input.PointerReleased(60, 60);
        world.Input.PointerPressed(60, 60);
        world.Input.PointerReleased(60, 60);
        Assert.Equal("begin end", Events);
        Assert.Equal("tap", Events);
    }

    /// <summary>
    /// The pointer goes as far as the first number, is released at the second and takes the given
    /// time. Fourteen units in 0.1 seconds still pass for a click; the same in 0.5 seconds, or 20
    /// units, don't. Going out 22 and back to 10 taps the button, but ends the card's drag as a
    /// plain one.
    /// </summary>
    [Theory]
    [InlineData(14, 14, 0.1f, "begin end like a click", "tap")]
    [InlineData(14, 14, 0.5f, "begin end", "")]
    [InlineData(20, 20, 0.1f, "begin end", "")]
    [InlineData(22, 10, 0.1f, "begin end", "tap")]
    public void AQuickHandClicksWithoutComingToRest(float farthest, float way, float seconds, string card, string button)
    {
        Card("card", 100).Add<Draggable>(draggable => draggable.Log = events);
        Card("button", 300).Add<Button>(added => added.OnTap = () => events.Add("tap"));
        // The button ends at x 330. Pressed at 325 and released 14 further, it is tapped although
        // the pointer has already left it.
        Assert.Equal((card, button), (Pass(100), Pass(325)));

        string Pass(float x)
        {
            world.Input.PointerPressed(x, 200);
            Frame();
            world.Input.PointerMoved(x + farthest, 200);
            // The local function hides the method of the same name, which is therefore called
            // through this.
            this.Pass(seconds);
            world.Input.PointerReleased(x + way, 200);
            return Events;
        }
    }

    [Fact]
    public void OnlyWhatIsVisibleAndUnlockedGetsThePointer()
    {
        var back = Card("back", 200);
        var front = Card("front", 200);
        Vector2 middle = new(200, 200);
        Assert.Same(front, world.Pointer.NodeAt(middle));
        front.Add<CanvasGroup>().TakesTouches = false;
        Assert.Same(back, world.Pointer.NodeAt(middle));
        front.Get<CanvasGroup>()!.TakesTouches = true;

        back.Add<Button>().OnTap = () => events.Add("back");
        front.Add<Button>().OnTap = () => events.Add("front");
        var group = front.Get<CanvasGroup>()!;
        group.LocksUnseen = true;
        // Locked by the group, then too faint, then neither. In the first two cases the button
        // behind must not get the tap either, so nothing is heard.
        foreach (var (isInteractable, alpha) in new[] { (false, 1f), (true, 0.1f), (true, 1f) })
        {
            (group.Interactable, group.Alpha) = (isInteractable, alpha);
            world.Input.PointerPressed(200, 200);
            world.Input.PointerReleased(200, 200);
            Assert.Equal(isInteractable && alpha == 1 ? "front" : "", Events);
        }

        var window = new Node("window", world.Root) { Anchor = Vector2.Zero, AnchoredPosition = new Vector2(50, 50) };
        window.Add<Clip>();
        front.SetParent(window);
        // The window's clip cuts the front card off at this place, and what is cut off can't be
        // hit.
        Assert.Same(back, world.Pointer.NodeAt(middle));
        back.IsActive = false;
        Assert.Null(world.Pointer.NodeAt(middle));
    }

    [Fact]
    public void TheSecondHalfOfADoubleClickIsNotMeantForAnotherLayer()
    {
        var (below, above) = (Card("below", 200), Card("above", 200));
        below.Add<Draggable>(draggable => draggable.Log = events);
        above.Add<PointerLayer>();
        above.Add<Button>().OnTap = () =>
        {
            events.Add("close");
            above.IsActive = false;
        };
        Assert.Equal("close", Click(200));
        // Close to the first click in place and time, so it counts as its second half and is
        // swallowed, as is the one 0.4 seconds later. After a further 0.55 seconds the card below
        // gets its taps.
        Assert.Equal("", Click(215));
        Pass(0.4f);
        Assert.Equal("", Click(200));
        Pass(0.55f);
        Assert.Equal("tap", Click(200));
        Assert.Equal("tap", Click(200));

        // The second half came while a frame held everything up.
        above.IsActive = true;
        Pass(0.55f);
        Assert.Equal("close", Click(200));
        // Time passes here without a frame. Although 0.7 seconds are more than the 0.55 that were
        // enough above, the click is still swallowed.
        clock.Advance(0.7);
        Assert.Equal("", Click(200));

        // Another place is meant, and so is a drag.
        above.IsActive = true;
        Pass(0.55f);
        Assert.Equal("close", Click(180));
        // Forty units from the click before, which is too far for a second half.
        Assert.Equal("tap", Click(220));
        above.IsActive = true;
        Pass(0.55f);
        Assert.Equal("close", Click(200));
        world.Input.PointerPressed(200, 200);
        world.Input.PointerMoved(230, 200);
        world.Input.PointerReleased(230, 200);
        Assert.Equal("begin end", Events);
    }

    [Fact]
    public void WhoClicksOnGetsWhatHeUncoveredButNothingThatCameOverIt()
    {
        var (below, above) = (Card("below", 200), Card("above", 200));
        above.Add<PointerLayer>();
        above.Add<Button>().OnTap = () => Show(false);
        below.Add<Button>().OnTap = () => Show(true);
        // One click every 0.3 seconds. The second is swallowed and the third opens the layer
        // again, but the layer then came over a hand that goes on clicking, so the rest is
        // ignored.
        Assert.Equal("close,,open,,,,,,", ClickOn(9));
        Pass(0.3f);
        above.Get<PointerLayer>()!.PassesByItself = true;
        // With this setting the layer takes clicks again after one is swallowed, so every second
        // click counts.
        Assert.Equal("close,,open,,close,,open", ClickOn(7));
        Pass(0.3f);
        above.Get<PointerLayer>()!.Exit = LayerExit.Answer;
        // With this exit even the button below stays silent for as long as the clicks go on at
        // this pace.
        Assert.Equal("close,,,,", ClickOn(5));

        void Show(bool isAbove)
        {
            events.Add(isAbove ? "open" : "close");
            above.IsActive = isAbove;
        }

        string ClickOn(int times) => string.Join(',', Enumerable.Range(0, times).Select(_ =>
        {
            var heard = Click(200);
            Pass(0.3f);
            return heard;
        }));
    }

    /// <summary>The hand rests where it opened something. "~" stands for a turn of the wheel.</summary>
    [Theory]
    [InlineData("0 0.65 1.3 1.95", "open,,,press")]
    [InlineData("0 0.9 1.23 1.56", "open,,,press")]
    [InlineData("0 0.15 0.9 1.05", "open,,,")]
    [InlineData("0 0.55 0.85 1.1 1.6", "open,,,,press")]
    [InlineData("0 ~0.05 0.9", "open,,")]
    [InlineData("0 ~0.4 0.45 0.9", "open,,,press")]
    [InlineData("~0 1 1.6", ",open,")]
    public void WhatCannotBeTakenBackIsSeenBeforeItIsPressed(string times, string heard)
    {
        // The times are seconds from the start, with one answer for each. In "0 ~0.4 0.45 0.9" the
        // first click opens, the wheel turns, the click at 0.45 is ignored and the one at 0.9
        // presses.
        var (below, above) = (Card("below", 200), Card("above", 200));
        above.IsActive = false;
        above.Add<PointerLayer>().MustBeSeen = true;
        above.Add<Button>().OnTap = () => events.Add("press");
        var view = new Node("view", world.Root) { Anchor = Vector2.Zero, AnchoredPosition = new(200, 200), SizeDelta = new(100, 100) };
        view.Add<ScrollView>(scroll => scroll.Content = new Node("content", view));
        below.SetParent(view);
        above.SetParent(view);
        below.Add<Button>().OnTap = () =>
        {
            events.Add("open");
            above.IsActive = true;
        };
        var start = world.Time;
        Assert.Equal(heard, string.Join(',', times.Split(' ').Select(time =>
        {
            // Measured from the start and not from the step before, because each click or turn of
            // the wheel runs a frame itself.
            Pass(start + float.Parse(time.TrimStart('~')) - world.Time);
            if (!time.StartsWith('~')) return Click(200);
            world.Input.Wheel(200, 200, 0, -1);
            return Events;
        })));
    }

    [Fact]
    public void WhoClicksOnSomethingThatGoesByItselfWaitsForWhatComes()
    {
        var (below, above) = (Card("below", 200), Card("above", 200));
        above.Add<PointerLayer>();
        below.Add<Button>().OnTap = () => events.Add("tap");
        // The layer has no button, so this click does nothing. It still mustn't keep the later one
        // from the card below once the layer is gone.
        Assert.Equal("", Click(200));
        above.IsActive = false;
        Pass(0.3f);
        Assert.Equal("tap", Click(200));
    }

    private string Click(float x)
    {
        // Press and release reach the world in the same frame, the one that Events runs.
        world.Input.PointerPressed(x, 200);
        world.Input.PointerReleased(x, 200);
        return Events;
    }

    private void Pass(float seconds)
    {
        // Runs whole frames, so it may go past the given time by part of one. Zero or less runs
        // none.
        for (; seconds > 0; seconds -= 1 / 60f) Frame();
    }

    [Fact]
    public void ButtonsInAListAreTappedOrScrollIt()
    {
        var view = new Node("view", world.Root) { Anchor = Vector2.Zero, AnchoredPosition = new Vector2(200, 200), SizeDelta = new Vector2(200, 200) };
        view.Add<Surface>();
        var content = new Node("content", view);
        var scroll = view.Add<ScrollView>(added => added.Content = content);
        content.SizeDelta = new Vector2(0, 1000);
        // Anchored 100 below the top of the content, the row lies in the middle of the view, under
        // the pointer at 200.
        var row = new Node("row", content) { Anchor = new Vector2(0.5f, 1), AnchoredPosition = new Vector2(0, -100), SizeDelta = new Vector2(200, 80) };
        row.Add<Surface>();
        var button = row.Add<Button>(added => added.OnTap = () => events.Add("tap"));
        Frame();

        world.Input.PointerPressed(200, 200);
        world.Input.PointerReleased(200, 200);
        Assert.Equal("tap", Events);
        world.Input.PointerPressed(200, 200);
        // Moving 60 units scrolls the list by as much and takes the press away from the button, so
        // the release taps nothing.
        world.Input.PointerMoved(200, 260);
        Assert.Equal("", Events);
        Assert.Equal(60, scroll.Position, 0.01f);
        Assert.False(button.IsPressed);
        world.Input.PointerReleased(200, 260);
        scroll.NormalisedPosition = 0;
        // Zero is the lower end: 1000 of content less 200 of view is 800. One turn of the wheel
        // then goes back by 120.
        Assert.Equal(800, scroll.Position);
        Assert.Equal("", Events);
        world.Input.Wheel(200, 200, 0, 1);
        for (var frame = 0; frame < 60; frame++) Frame();
        Assert.Equal(680, scroll.Position, 0.5f);

        // What grew in this frame counts.
        content.SizeDelta = new Vector2(0, 10);
        content.Add<VerticalGroup>();
        content.Add<ContentFitter>().Vertical = true;
        for (var more = 0; more < 5; more++) _ = new Node("row", content) { SizeDelta = new Vector2(200, 100) };
        scroll.NormalisedPosition = 0;
        // One row of 80 and five of 100 make 580, less 200 of view. No frame has run since the
        // rows were added, so the layout has to be brought up to date for this.
        Assert.Equal(380, scroll.Position, 0.01f);

        // Beyond the end it gives way evenly, and a pause takes the swing out of a pull.
        world.Input.PointerPressed(200, 250);
        world.Input.PointerMoved(200, 290);
        Frame();
        // Of the 40 units pulled beyond the end 55 per cent count, which gives 402.
        Assert.Equal(380 + 40 * 0.55f, scroll.Position, 0.01f);
        world.Input.PointerMoved(200, 291);
        Frame();
        Assert.Equal(380 + 41 * 0.55f, scroll.Position, 0.01f);
        // Now 100 below the place of the press, so the list stands at 380 - 100. It rests for
        // twenty frames before the release and must not glide on afterwards.
        world.Input.PointerMoved(200, 150);
        for (var frame = 0; frame < 20; frame++) Frame();
        world.Input.PointerReleased(200, 150);
        for (var frame = 0; frame < 20; frame++) Frame();
        Assert.Equal(280, scroll.Position, 0.5f);
    }

    [Fact]
    public void OnlyWhatLiesUnderThePointerIsLit()
    {
        var (first, second) = (Card("first", 100).Add<Button>(), Card("second", 300).Add<Button>());
        world.Input.PointerMoved(100, 200);
        Frame();
        Assert.Equal((true, false), (first.IsHovered, second.IsHovered));
        (first.Node.AnchoredPosition, second.Node.AnchoredPosition) = (second.Node.AnchoredPosition, first.Node.AnchoredPosition);
        // The buttons have changed places under a pointer that didn't move, so what is lit has to
        // be found from where they lie now.
        Frame();
        Assert.Equal((false, true), (first.IsHovered, second.IsHovered));
        // Once the pointer has left, nothing is lit, although a button still lies where it was
        // last seen.
        world.Input.PointerLeft();
        Frame();
        Frame();
        Assert.Equal((false, false), (first.IsHovered, second.IsHovered));
    }
}

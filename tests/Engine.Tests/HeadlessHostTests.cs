/*
 * Drives a scene in a HeadlessHost by pointer, window size and time, and checks the pictures it
 * gives and how often it redraws. Both tests start with AddCard, which puts a red card that can be
 * dragged on a canvas and writes its drag events to the shared list.
 */
using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine.Tests;

public sealed class HeadlessHostTests : IDisposable
{
    private readonly HeadlessHost host = new(400, 300);
    private readonly List<string> events = [];

    public void Dispose() => host.Dispose();

    private sealed class Dragged : Component, IDragHandler
    {
        public List<string> Events = null!;
        public void DragBegan(in PointerEvent pointer) => Events.Add("begin");
        /// <summary>
        /// Implemented explicitly, because a member can't have the name of its own class.
        /// </summary>
        void IDragHandler.Dragged(in PointerEvent pointer) => Node.ScreenPosition += pointer.Delta;
        public void DragEnded(in PointerEvent pointer) => Events.Add("end");
    }

    private Node AddCard()
    {
        var sheet = new Node("Sheet", host.World.Root);
        sheet.Add<Canvas>();
        var card = new Node("Card", sheet) { SizeDelta = new Vector2(200, 300) };
        card.Add<Image>(image => image.Color = new SKColorF(1, 0, 0));
        card.Add<Dragged>(dragged => dragged.Events = events);
        return card;
    }

    [Fact]
    public void AWindowResizedWildlyDuringADragKeepsTheCardInSight()
    {
        var card = AddCard();
        host.Press(HeadlessHost.CenterOf(card));
        host.Move(new Vector2(230, 170));
        foreach (var (width, height, scale) in new[] { (1, 1, 1f), (8000, 500, 1f), (300, 900, 2f), (640, 480, 2f) })
        {
            host.Resize(width, height, scale);
            host.Move(new Vector2(7, 90));
            using var picture = SKBitmap.Decode(host.Picture());
            // The picture counts in pixels: 300 by 900 at scale 2 gives 600 by 1800. In the window
            // of one unit the card's colour isn't looked for.
            Assert.Equal((width * scale, height * scale), (picture.Width, picture.Height));
            var center = HeadlessHost.CenterOf(card);
            if (width > 1) Assert.Equal(SKColors.Red, picture.GetPixel((int)center.X, (int)(picture.Height - center.Y)));
        }
        host.Release(new Vector2(7, 90));
        Assert.Equal(["begin", "end"], events);
    }

    [Fact]
    public void AStillSceneIsDrawnOnceAndAChangeOnceMore()
    {
        var card = AddCard();
        host.Frames(3);
        var before = host.Redraws;
        host.Seconds(2);
        Assert.Equal(before, host.Redraws);
        card.AnchoredPosition += Vector2.One;
        host.Seconds(1);
        Assert.Equal(before + 1, host.Redraws);

        // A change in the node set here causes no redraw until DrawHidden asks for one.
        host.World.Backstage = card;
        card.AnchoredPosition += Vector2.One;
        host.Seconds(1);
        Assert.Equal(before + 1, host.Redraws);
        host.World.DrawHidden();
        host.Seconds(1);
        Assert.Equal(before + 2, host.Redraws);
    }
}

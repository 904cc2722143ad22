/*
 * Measures the processor time and the allocated bytes of single frames of the game's own board,
 * drawn into a surface in memory. Run keeps one stage for everything: each measurement starts from
 * the state that the one before left, so their order matters. Measure makes the frames itself:
 * act, advance the clock, run the world's frame, draw if needed, end the frame.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;
using SkiaSharp;

namespace Calyra.Benchmarks;

/// <summary>
/// The real board at its busiest: 104 cards being dealt, and a run of 13 following the pointer, with all
/// drawing on the processor. Counts the processor's time, so that other programs don't matter.
/// </summary>
internal static class Board
{
    private static readonly SKSize Size = new(1905, 1074);

    public static void Run()
    {
        using var stage = new Stage((int)Size.Width, (int)Size.Height);
        var drawer = new SceneDrawer(stage.Host.World);
        using var surface = SKSurface.Create(new SKImageInfo((int)Size.Width, (int)Size.Height));
        stage.Deal(SolitaireType.SPIDER_SUIT4, 1);
        stage.Host.Seconds(2);

        for (var round = 0; round < 2; round++)
        {
            // Seeds 2 and 3 give two different deals. The first also pays for what happens only
            // once, such as compiling methods, hence its own line in the output. 24 frames are 0.4
            // seconds of the stage's clock.
            stage.Deal(SolitaireType.SPIDER_SUIT4, 2 + round);
            Measure(round == 0 ? "Deal of 104 cards, first" : "Deal of 104 cards", frames: 24, _ => { });
        }

        var king = BuildSuit(stage);
        // The node's height is in units, so the canvas scale turns it into screen points. 0.45 of
        // the height from the centre is still on the card, a twentieth of its height from the
        // edge.
        stage.Host.Press(HeadlessHost.CenterOf(king.Node) + new Vector2(0, 0.45f * king.Node.Height * Singletons.Instance.UiHub.GetGameCanvasScale()));
        // The pointer swings between 200 and 800, once in about 63 frames. No release follows, so
        // the run is still held while the next line measures.
        Measure("Run of 13 cards dragged", frames: 300, frame => stage.Host.World.Input.PointerMoved(500 + 300 * MathF.Sin(frame * 0.1f), 500));
        Measure("Nothing moves", frames: 300, _ => { });

        void Measure(string name, int frames, Action<int> act)
        {
            var (worst, allocated) = (0.0, GC.GetAllocatedBytesForCurrentThread());
            var all = 0.0;
            for (var frame = 0; frame < frames; frame++)
            {
                // This is the time of the whole process, with its other threads, while the bytes
                // are those of this thread alone.
                var start = Environment.CpuUsage.TotalTime;
                act(frame);
                // A fixed step makes the movement depend on the number of frames, not on the
                // machine's speed.
                stage.Host.Clock.Advance(1 / 60.0);
                stage.Host.World.Frame();
                if (stage.Host.World.NeedsDrawing) drawer.Draw(surface.Canvas, Size, SKColors.Black, onlyChanges: true);
                stage.Host.World.EndFrame();
                var spent = (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
                (all, worst) = (all + spent, Math.Max(worst, spent));
            }
            Console.WriteLine($"{name,-32} {all / frames,7:0.000} ms a frame, worst {worst,7:0.000} ms, "
                + $"{(GC.GetAllocatedBytesForCurrentThread() - allocated) / frames,6} bytes");
        }
    }

    /// <summary>Puts a whole suit on the last pile, where it can be taken up at its king.</summary>
    private static CardUIConnector BuildSuit(Stage stage)
    {
        stage.Deal(SolitaireType.SIMPLE_SIMON, 1);
        stage.Host.Seconds(1);
        var piles = stage.Game.Piles;
        // The highest rank comes first, so suit[0] is the card by which the whole run is taken up.
        var suit = piles.SelectMany(pile => pile.Cards).Where(card => card.Suit == Suit.SPADE).OrderByDescending(card => card.Rank).ToList();
        foreach (var card in suit)
        {
            // Which pile holds the card isn't looked up, so it is taken from each before it goes
            // to the last one.
            foreach (var pile in piles) pile.Cards.Remove(card);
            piles[^1].AddCardToTop(card, true);
            ((CardUIConnector)card.CardUIConnector).Node.MoveToFront();
        }
        foreach (var pile in piles) pile.UpdateCardsPosition();
        Singletons.Instance.UiHub.BuildLayout(rebuildAllUiElements: false);
        return (CardUIConnector)suit[0].CardUIConnector;
    }
}

/*
 * Shows progress with two faces under one node: an open one with a track, a ring and a spade, and
 * a done one with a check. On builds both and starts with the open face and an empty ring. Show is
 * then called with the part reached and decides which face is active.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>How many cards a lesson still wants on the foundations: a ring that fills, and a check at the end.</summary>
public sealed class LessonProgress : Component
{
    private const float FillSeconds = 0.2f;

    private static readonly PlateStyle Done = new(Look.Accent) { Shine = 0.26f, Shadows = [new Shadow(0, 0, 14, 0.5f, 0.5f)] };

    private Node open = null!;
    private Node done = null!;
    private Image ring = null!;
    private Routine? fill;

    public static LessonProgress On(Node parent, float radius)
    {
        var size = 2 * radius;
        var node = new Node("Progress", parent) { SizeDelta = new Vector2(size) };
        var made = node.Add<LessonProgress>();
        made.open = new Node("Open", node).Fill();
        made.open.AddPlate(PlateStyle.Glass).Touchable = false;
        new Node("Track", made.open).Fill().AddPicture(new Ring(SKColors.White.Faded(0.18f))).Touchable = false;
        made.ring = new Node("Ring", made.open).Fill().AddPicture(new Ring(Look.HintCard));
        (made.ring.Touchable, made.ring.FillAmount) = (false, 0);
        new Node("Spade", made.open).AtMiddle(0, 0, size * 0.448f, size * 0.448f).AddPicture(new SuitSign(Suit.SPADE, SKColors.White)).Touchable = false;
        made.done = new Node("Done", node).Fill();
        made.done.AddPlate(Done).Touchable = false;
        made.done.AddIcon("check", size * 0.5f, Look.AccentInk);
        made.done.Add<GrowsIn>();
        made.done.IsActive = false;
        return made;
    }

    /// <summary>
    /// The part runs from 0 to 1. The faces change at once, not after the filling, so at 1 the
    /// check replaces the ring immediately.
    /// </summary>
    public void Show(float part)
    {
        // An older filling would go on writing the same FillAmount. The new one starts from
        // wherever the ring stands, so it doesn't jump.
        fill?.Stop();
        var from = ring.FillAmount;
        fill = this.Animate(FillSeconds, new Curve(0, 0, 1, 1), t => ring.FillAmount = float.Lerp(from, part, t));
        (open.IsActive, done.IsActive) = (part < 1, part >= 1);
    }

    private sealed class Ring(SKColor color) : Picture
    {
        private const float Inset = 0.13f, Width = 0.085f;

        public override SKSize Size => new(100, 100);

        /// <summary>
        /// All measures follow the width: at 100 the radius is 50 - 13 = 37 and the stroke 8.5, so
        /// the ring reaches from 32.75 to 41.25.
        /// </summary>
        public override void Draw(SKCanvas canvas, SKSize size) =>
            canvas.StrokeCircle(size.Width / 2, size.Height / 2, size.Width * (0.5f - Inset), color, size.Width * Width);
    }
}

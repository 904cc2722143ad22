/*
 * Finds a bent way for an arrow between two cards by trying many and keeping the cheapest. Between
 * joins each edge point of one card to each of the other with four bends; Turns rates length and
 * direction, Hides what the arrow would cover. A way is a quadratic curve with Bend as its control
 * point, and At gives the points on it that Hides and Box use. As y grows upwards, a rectangle's
 * Top is its smaller y and so lies lower in the picture.
 */
using System.Numerics;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The way of an arrow from one card to another. All places count from the middle of the picture, y upwards.</summary>
internal readonly record struct ArrowWay(Vector2 Start, Vector2 Bend, Vector2 End)
{
    private const float FromCard = 16, Near = 8, ToRim = 20, Shortest = 62;
    private const int Samples = 14;

    private static readonly float[] Bends = [0.16f, -0.16f, 0.3f, -0.3f];

    /// <summary>The one that hides the least of the cards.</summary>
    public static ArrowWay Between(SKRect moved, SKRect target, IReadOnlyList<SKRect> cards, Vector2 reach)
    {
        // Each card has 2 * 3 * 4 = 24 edge points, so 24 * 24 * 4 = 2304 ways are compared.
        var (best, least) = (default(ArrowWay), float.MaxValue);
        var ends = EdgesOf(target);
        foreach (var start in EdgesOf(moved))
            foreach (var end in ends)
                foreach (var bend in Bends)
                {
                    var way = Bent(start, end, bend);
                    var cost = way.Turns(moved, target);
                    // Looking at the cards takes longer.
                    if (cost < least) cost += way.Hides(moved, target, cards, reach, least - cost);
                    // Only a lower cost wins, so among equals the first stays: points outside the
                    // card come before those within, and slight bends before strong ones.
                    if (cost < least) (best, least) = (way, cost);
                }
        return best;
    }

    /// <summary>Beside the card and just within it.</summary>
    private static Vector2[] EdgesOf(SKRect card) =>
    [
        .. from distance in (float[])[FromCard, -FromCard]
           from x in (float[])[0, 0.3f, -0.3f]
           from point in (Vector2[])
           [
               new(card.MidX + x * card.Width, card.Top - distance), new(card.MidX + x * card.Width, card.Bottom + distance),
               new(card.Left - distance, card.MidY + x * card.Height), new(card.Right + distance, card.MidY + x * card.Height),
           ]
           select point,
    ];

    private static ArrowWay Bent(Vector2 start, Vector2 end, float bend)
    {
        var way = end - start;
        // The control point lies off the middle, at right angles to the way. The curve goes only
        // half as far, hence the 2: from (0, 0) to (100, 0) with 0.16 the bend is (50, 32) and the
        // curve passes (50, 16).
        return new ArrowWay(start, (start + end) / 2 + new Vector2(-way.Y, way.X) * bend * 2, end);
    }

    private Vector2 At(int sample)
    {
        var t = sample / (float)Samples;
        // Sample 0 is Start and sample 14 is End.
        return Vector2.Lerp(Vector2.Lerp(Start, Bend, t), Vector2.Lerp(Bend, End, t), t);
    }

    /// <summary>An arrow is short, but not too short, leaves its card and points at the target.</summary>
    private float Turns(SKRect moved, SKRect target)
    {
        var length = Vector2.Distance(Start, End);
        // A length of 150 costs 5; one of 30 costs 1 and another 32 for being too short. A wrong
        // direction at the target weighs twice as much as one at the start.
        return length / 30 + MathF.Max(0, Shortest - length) + 20 * Away(Start - MiddleOf(moved), Bend - Start) + 40 * Away(MiddleOf(target) - End, End - Bend);

        // Free up to 60 degrees off, where the dot product is 0.5; the opposite direction gives
        // 1.5.
        static float Away(Vector2 due, Vector2 way) => MathF.Max(0, 0.5f - Vector2.Dot(Vector2.Normalize(due), Vector2.Normalize(way)));
    }

    private static Vector2 MiddleOf(SKRect card) => new(card.MidX, card.MidY);

    /// <param name="most">Nobody wants to know how much more it is.</param>
    private float Hides(SKRect moved, SKRect target, IReadOnlyList<SKRect> cards, Vector2 reach, float most)
    {
        var hidden = 0f;
        // Stops once the sum reaches the limit. The result may then be too small, but it is enough
        // for Between to reject the way.
        for (var sample = 0; sample <= Samples && hidden < most; sample++)
        {
            var point = At(sample);
            if (MathF.Abs(point.X) > reach.X - ToRim || MathF.Abs(point.Y) > reach.Y - ToRim) hidden += 12;
            for (var index = 0; index < cards.Count; index++)
            {
                if (!Covers(cards[index], point)) continue;
                // A point counts once even where cards overlap. Lying on the two cards of the move
                // costs less than hiding another one.
                hidden += Covers(moved, point) || Covers(target, point) ? 1.5f : 4;
                break;
            }
        }
        return hidden;
    }

    private static bool Covers(SKRect card, Vector2 point) =>
        point.X > card.Left - Near && point.X < card.Right + Near && point.Y > card.Top - Near && point.Y < card.Bottom + Near;

    /// <summary>
    /// Encloses the sampled points and not the bend, which lies outside the curve.
    /// </summary>
    public SKRect Box
    {
        get
        {
            var box = new SKRect(Start.X, Start.Y, Start.X, Start.Y);
            for (var sample = 1; sample <= Samples; sample++)
            {
                var point = At(sample);
                box = new SKRect(MathF.Min(box.Left, point.X), MathF.Min(box.Top, point.Y), MathF.Max(box.Right, point.X), MathF.Max(box.Bottom, point.Y));
            }
            return box;
        }
    }
}

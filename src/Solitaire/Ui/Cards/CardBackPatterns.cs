/*
 * Paints the patterns of the card backs, each a method that a style holds as its Pattern and that
 * reads its colours from that style. They paint beyond the panel and leave the cutting to the
 * caller's clip. Repeating patterns mostly take their places from Staggered, whose order from top
 * to bottom lets lower rows cover upper ones; Stamp sets one path at a place and Disc lays circles
 * on each other. Patterns with chance in them use a fixed seed, so a back looks the same at each
 * draw as long as the order of the random calls is kept.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The patterns of the card backs, each centred on 0, 0 and reaching beyond the panel's 236 x 341.</summary>
internal static class CardBackPatterns
{
    /// <summary>
    /// Half the panel's width and height; they have to follow CardBack's Panel if that changes.
    /// </summary>
    private const float Right = 118, Bottom = 170.5f;

    /// <summary>
    /// Shared by all draws, so no caller may dispose it. The patterns scale it by the wanted height
    /// over 36, so a new star drawing has to keep to that height.
    /// </summary>
    public static readonly SKPath Star = Drawings.Sheet("cards/suits")["star"].Path!;

    public static readonly SKPath Moon = Crescent();

    /// <summary>
    /// The path is scaled first, then turned about its own 0, 0 and moved last, so neither scale
    /// nor turn shifts the place x, y.
    /// </summary>
    public static void Stamp(SKCanvas canvas, SKPath path, float x, float y, float scale, SKColor color, float turn = 0)
    {
        var count = canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        canvas.Scale(scale);
        canvas.Fill(path, color);
        canvas.RestoreToCount(count);
    }

    public static void Flower(SKCanvas canvas, CardBackStyle style)
    {
        // Throws for a style without a Trim, so a back with this pattern must have one.
        var trim = style.Trim!.Value;
        Disc(canvas, 0, 0, (97, style.Outer), (95, trim), (92, SKColor.Parse("#453B98")));
        using (var behind = CardDiscs.Petals(16, 42, 86, 4.6f, 11.25f)) canvas.Fill(behind, style.A);
        using (var petals = CardDiscs.Petals(16, 42, 86, 7)) canvas.Fill(petals, style.B);
        Disc(canvas, 0, 0, (41.2f, trim), (38.8f, style.Outer));
        using (var small = CardDiscs.Petals(4, 5, 26, 5.6f, 45)) canvas.Fill(small, style.C);
        using (var large = CardDiscs.Petals(4, 4, 36, 7)) canvas.Fill(large, trim);

        using var cornerPetals = CardDiscs.Petals(16, 27, 58, 5);
        // These are the corners of CardBack's Field, so the clip leaves a quarter of each rosette.
        // They have to move along with the Field.
        foreach (var (x, y) in new[] { (-112f, -164.5f), (112, -164.5f), (-112, 164.5f), (112, 164.5f) })
        {
            Disc(canvas, x, y, (66, style.Outer), (63.2f, trim), (60.8f, style.Outer));
            Stamp(canvas, cornerPetals, x, y, 1, style.B);
            Disc(canvas, x, y, (24.2f, trim), (21.8f, style.Outer), (15, trim));
        }
        // Only the places in the lower half are listed; the second Stamp repeats each one above
        // the middle at -y.
        foreach (var (x, y) in new[] { (-28.8f, 135f), (0, 135), (28.8f, 135), (-72, 101), (72, 101) })
        {
            Stamp(canvas, Star, x, y, 9 / 36f, style.A);
            Stamp(canvas, Star, x, -y, 9 / 36f, style.A);
        }
    }

    public static void Lattice(SKCanvas canvas, CardBackStyle style)
    {
        using var lines = CanvasDrawing.Path(path =>
        {
            // Each line moves 295 sideways over the height of 341, which is 29.5 for each row of
            // 34.1, just the half step by which Staggered moves its rows. In the middle row the
            // lines cross at 29.5 and 88.5 while the signs stand at 0 and 59, so each sign sits in
            // the middle of a mesh. Changing one of these numbers means changing the others.
            for (var x = -354f + 29.5f; x < 354; x += 59)
            {
                path.MoveTo(x - 147.5f, -Bottom);
                path.LineTo(x + 147.5f, Bottom);
                path.MoveTo(x + 147.5f, -Bottom);
                path.LineTo(x - 147.5f, Bottom);
            }
        });
        canvas.Stroke(lines, style.A, canvas.Visible(1.8f));
        foreach (var (x, y, column, row) in Staggered(59, 34.1f))
        {
            // Keeps the signs away from the rim, where the clip would cut them; the lines still
            // run through.
            if (MathF.Abs(x) > 100 || MathF.Abs(y) > 150) continue;
            // Even rows alternate spade and club, odd rows heart and diamond.
            var suit = (row & 1, column & 1) switch { (0, 0) => Suit.SPADE, (0, _) => Suit.CLUB, (_, 0) => Suit.HEART, _ => Suit.DIAMOND };
            Stamp(canvas, CardPips.Sign("quill", suit), x, y, 0.22f, style.B);
        }
    }

    public static void Scales(SKCanvas canvas, CardBackStyle style)
    {
        // At a step of 59, discs of radius 29.5 just touch their neighbours. The rows are only
        // 18.3 apart, so each row covers the lower part of the one above and leaves its upper arcs
        // as scales.
        foreach (var (x, y, _, _) in Staggered(59, 18.3f))
            Disc(canvas, x, y, (29.5f, style.Inner), (26.5f, style.A), (18.3f, style.B), (8.9f, style.C));
    }

    public static void Sunbeams(SKCanvas canvas, CardBackStyle style)
    {
        // A ray spans about 5.6 degrees, twice atan(11.3 / 230), and its length of 230 reaches
        // past the panel's corners, about 207 away.
        using var ray = CanvasDrawing.Path(path => path.AddPoly([new(0, 0), new(-11.3f, -230), new(11.3f, -230)], close: true));
        using var rays = CardDiscs.Repeated(ray, 16, 0);
        canvas.Fill(rays, style.B);
        // Half of the 360 / 16 = 22.5 degrees between rays, which puts the second set into the
        // gaps of the first. The turn stays on the canvas; the circles look the same under it.
        canvas.RotateDegrees(11.25f);
        canvas.Fill(rays, style.A);
        foreach (var radius in new[] { 72, 112, 152 }) canvas.StrokeCircle(0, 0, radius, style.C, canvas.Visible(2.2f));
    }

    public static void Blossoms(SKCanvas canvas, CardBackStyle style)
    {
        using var leaf = SKPath.ParseSvgPathData("M0 0C11 12 9 27 0 35.5C-5 28 -5 12 0 0Z");
        using var petal = SKPath.ParseSvgPathData("M0 0C-5 -4 -9.5 -11 -8.2 -16C-7 -20.5 -2 -21.5 0 -18.2C2 -21.5 7 -20.5 8.2 -16C9.5 -11 5 -4 0 0Z");
        using var petals = CardDiscs.Repeated(petal, 5, 0);
        // All leaves come before the first blossom, or the leaves of one row would cover blossoms
        // of another. The three leaves point straight down and then 36 and 72 degrees further
        // towards the left.
        foreach (var (x, y, _, _) in Staggered(59, 34.1f))
            for (var turn = 0; turn < 3; turn++) Stamp(canvas, leaf, x, y, 1, style.D, turn * 36);
        foreach (var (x, y, _, row) in Staggered(59, 34.1f))
        {
            Stamp(canvas, petals, x, y, 1, (row & 1) == 0 ? style.B : style.A);
            canvas.FillCircle(x, y, 4.2f, style.C);
        }
    }

    public static void Fans(SKCanvas canvas, CardBackStyle style)
    {
        using var spokes = CanvasDrawing.Path(path =>
        {
            // Seven spokes from -75 to 75 degrees, 25 apart, with 0 pointing up; the cosine is
            // negated because y grows downwards.
            for (var i = -3; i <= 3; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 25 * MathF.PI / 180);
                path.MoveTo(0, 0);
                path.LineTo(29.5f * sin, -29.5f * cos);
            }
        });
        foreach (var (x, y, _, _) in Staggered(59, 27.5f))
        {
            // Wipes out what the row above has drawn here, so that only the upper part of each fan
            // stays in view.
            canvas.FillCircle(x, y, 29.5f, style.Inner);
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Stroke(spokes, style.A, canvas.Visible(1.6f));
            canvas.Restore();
            canvas.StrokeCircle(x, y, 28.4f, style.C, 2.2f);
            Disc(canvas, x, y, (11, style.B), (6, style.Outer));
        }
    }

    // The upper half; the lower one is the same, turned. Shape, quarter turns, figure and ground.
    private static readonly string[][] TileRows =
    [
        ["quarter 0 b c", "disc 0 b a",    "domes 0 a c",    "corner 0 a c"],
        ["quarter 2 c a", "disc 0 b d",    "disc 0 d c",     "quarter 0 d c"],
        ["disc 0 b d",    "quarter 1 b a", "corner 1 a d",   "corner 2 c d"],
    ];

    public static void Tiles(SKCanvas canvas, CardBackStyle style)
    {
        // The shapes run on over the flat sides of their tile, so that no seam shows between two of one colour.
        using var quarter = SKPath.ParseSvgPathData("M-32 32V-28.5H-29.5A59 57 0 0 1 29.5 28.5V32Z");
        using var corner = SKPath.ParseSvgPathData("M-32.5 -31.4H32.5V31.4Z");
        using var domes = SKPath.ParseSvgPathData("M-29.5 0A29.5 28.5 0 0 1 29.5 0ZM-29.5 28.5A29.5 28.5 0 0 1 29.5 28.5V32H-29.5Z");
        using var disc = CanvasDrawing.Path(path => path.AddCircle(0, 0, 21));
        // Any letter but a, b and c gives D, so a slip in TileRows shows as a wrong colour and not
        // as an error.
        SKColor Named(string name) => name switch { "a" => style.A, "b" => style.B, "c" => style.C, _ => style.D };

        // The turn sits in the loop's step: the first pass draws the upper half, the second the
        // same turned by 180, and after it the canvas stands as it began. Other patterns here use
        // the same loop.
        for (var half = 0; half < 2; half++, canvas.RotateDegrees(180))
        {
            for (var row = 0; row < 3; row++)
            {
                for (var column = 0; column < 4; column++)
                {
                    var tile = TileRows[row][column].Split(' ');
                    // 1 flips the shape top to bottom, 2 both ways, 3 left to right. The quarter,
                    // whose centre is at the lower left, thus goes to the upper left, the upper
                    // right and the lower right.
                    var turns = int.Parse(tile[1]);
                    canvas.Save();
                    // Columns are centred on -88.5, -29.5, 29.5 and 88.5, rows on -142.5, -85.5
                    // and -28.5. The three rows reach from -171 to 0, where the turned half takes
                    // over.
                    canvas.Translate((column - 1.5f) * 59, (row - 2.5f) * 57);
                    canvas.ClipRect(new SKRect(-29.5f, -28.5f, 29.5f, 28.5f));
                    // Fills the clip, which is this one tile, with its ground.
                    canvas.DrawColor(Named(tile[3]));
                    // Mirrored rather than turned, for the tiles are not quite square.
                    canvas.Scale(turns is 2 or 3 ? -1 : 1, turns is 1 or 2 ? -1 : 1);
                    var shape = tile[0] switch { "quarter" => quarter, "corner" => corner, "domes" => domes, _ => disc };
                    canvas.Fill(shape, Named(tile[2]));
                    canvas.Restore();
                }
            }
        }
    }

    public static void Wicker(SKCanvas canvas, CardBackStyle style)
    {
        for (var row = -6; row <= 6; row++)
        {
            for (var column = -4; column < 4; column++)
            {
                canvas.Save();
                canvas.Translate((column + 0.5f) * 29.5f, row * 29.5f);
                // Turns the three bars in every second cell, as on a chessboard, which gives the
                // weave.
                if (((row + column) & 1) == 0) canvas.RotateDegrees(90);
                for (var bar = -1; bar <= 1; bar++)
                    canvas.FillRect(SKRect.Create(-13, bar * 9.4f - 3.5f, 26, 7), bar == 0 ? style.B : style.A, 3.5f);
                canvas.Restore();
            }
        }
    }

    public static void Chips(SKCanvas canvas, CardBackStyle style)
    {
        var random = new Random(308);
        SKColor[] colors = [style.A, style.B, style.C, style.D];
        // Uses up random numbers before the chips do, so a change to the spacing or the attempts
        // also changes each chip's corners, size and turn.
        var places = Scattered(random, apart: 25.5f);
        for (var index = 0; index < places.Count; index++)
        {
            var corners = 3 + random.Next(3);
            var (radius, turn) = (Between(random, 8.5f, 10.5f), Between(random, 0, MathF.Tau));
            // A triangle covers less than a square or pentagon of the same radius, so it gets a
            // little more.
            if (corners == 3) radius += 1;
            using var chip = CanvasDrawing.Path(path => path.AddPoly([.. Enumerable.Range(0, corners).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(turn + MathF.Tau * i / corners);
                return new SKPoint(places[index].X + radius * cos, places[index].Y + radius * sin);
            })], close: true));
            canvas.Fill(chip, colors[index % 4]);
            // Rounds the corners and adds 1.5 on each side, which counts towards the gap that the
            // spacing of 25.5 leaves.
            canvas.Stroke(chip, colors[index % 4], 3, SKStrokeJoin.Round);
        }
    }

    /// <summary>Places all over the panel, each as near to the others as it may be.</summary>
    private static List<SKPoint> Scattered(Random random, float apart)
    {
        // The first place must be there from the start: with an empty list each distance would
        // stay at float.MaxValue, no place would be taken, and the list would come back empty.
        var places = new List<SKPoint> { new(0, 0) };
        while (true)
        {
            var (best, nearest) = (SKPoint.Empty, float.MaxValue);
            for (var attempt = 0; attempt < 300; attempt++)
            {
                var place = new SKPoint(Between(random, -Right - 6, Right + 6), Between(random, -Bottom - 6, Bottom + 6));
                var distance = float.MaxValue;
                foreach (var other in places) distance = MathF.Min(distance, SKPoint.Distance(other, place));
                // Of the places at least apart from all others, takes the one closest to a
                // neighbour, which packs them tightly. With a spacing of 25.5, a place 26 away
                // wins over one 40 away.
                if (distance >= apart && distance < nearest) (best, nearest) = (place, distance);
            }
            // None of the 300 attempts fitted, so the panel counts as full. The spacing makes sure
            // that this happens in the end.
            if (nearest == float.MaxValue) return places;
            places.Add(best);
        }
    }

    public static void Arches(SKCanvas canvas, CardBackStyle style)
    {
        // A corner radius of half the width makes the top a half circle. The foot at y + 130 is
        // rounded too, but the rows below, 45.4 apart, cover it.
        foreach (var (x, y, _, _) in Staggered(59, 45.4f))
            foreach (var (radius, color) in new[] { (29.5f, style.A), (22, style.B), (14.5f, style.C), (7, style.D) })
                canvas.FillRect(new SKRect(x - radius, y - radius, x + radius, y + 130), color, radius);
    }

    public static void Zigzags(SKCanvas canvas, CardBackStyle style)
    {
        const float half = 19.65f;
        SKColor[] colors = [style.A, style.B, style.A, style.C];
        for (var line = 0; line < 12; line++)
        {
            using var zigzag = CanvasDrawing.Path(path =>
            {
                for (var i = -7; i <= 7; i++)
                {
                    var corner = new SKPoint(i * half, (i % 2 == 0 ? -18.8f : 5.2f) - line * 17);
                    if (i == -7) path.MoveTo(corner);
                    else path.LineTo(corner);
                }
            });
            // Draws the line and its mirror image; flipping twice leaves the canvas as it was.
            for (var side = 0; side < 2; side++, canvas.Scale(1, -1)) canvas.Stroke(zigzag, colors[line % 4], 9);
        }
    }

    public static void Crystals(SKCanvas canvas, CardBackStyle style)
    {
        // 0.866 is the sine of 60 degrees, which makes the triangles equilateral. Six rows of
        // about 29.2 reach 175, just past the panel's 170.5.
        const float side = 33.7f, height = side * 0.866f;
        var random = new Random(311);
        for (var row = 0; row < 6; row++)
        {
            for (var i = -9; i <= 9; i++)
            {
                // Neighbours are half a side apart and point up and down in turn; adding the row
                // swaps them from one row to the next.
                var isUp = ((row + i) & 1) == 0;
                var (x, top, bottom) = (i * side / 2, row * height, (row + 1) * height);
                using var triangle = CanvasDrawing.Path(path => path.AddPoly(
                    isUp ? [new(x - side / 2, bottom), new(x, top), new(x + side / 2, bottom)]
                         : [new(x - side / 2, top), new(x, bottom), new(x + side / 2, top)], close: true));
                // Picked once for both halves, so the back looks the same upside down.
                var color = style.A.Mixed(style.B, 0.12f + 0.72f * random.NextSingle());
                for (var half = 0; half < 2; half++, canvas.RotateDegrees(180))
                {
                    canvas.Fill(triangle, color);
                    // Covers the hairline that smoothing leaves between neighbours.
                    canvas.Stroke(triangle, color, 0.6f, SKStrokeJoin.Round);
                }
            }
        }
    }

    private readonly record struct SkyStar(float X, float Y, float Height);

    /// <summary>
    /// The upper half of the sky. Each inner array is one open line that joins its stars in the
    /// order given.
    /// </summary>
    private static readonly SkyStar[][] Figures =
    [
        [new(-55, -115, 11), new(-103, -162, 11), new(-72, -148, 18), new(-30, -149, 11), new(69, -144, 11), new(107, -149, 18)],
        [new(-16, -106, 18), new(21, -120, 11), new(67, -97, 11), new(101, -82, 18), new(73, -57, 11), new(-2, -69, 11)],
        [new(-37, -63, 18), new(-106, -82, 11), new(-107, -40, 11), new(-75, -32, 18), new(103, -23, 11)],
    ];

    public static void Constellations(SKCanvas canvas, CardBackStyle style)
    {
        var random = new Random(312);
        // The array pins the dust down. A lazy query would run again for the second half, draw new
        // numbers and make the halves differ.
        var dust = Enumerable.Range(0, 42)
            .Select(_ => (X: Between(random, -110, 110), Y: Between(random, -162, 0), Radius: Between(random, 1, 2))).ToArray();
        for (var half = 0; half < 2; half++, canvas.RotateDegrees(180))
        {
            foreach (var grain in dust) canvas.FillCircle(grain.X, grain.Y, grain.Radius, style.A);
            foreach (var figure in Figures)
            {
                using var line = CanvasDrawing.Path(path => path.AddPoly([.. figure.Select(star => new SKPoint(star.X, star.Y))], close: false));
                canvas.Stroke(line, style.B, canvas.Visible(1.6f), SKStrokeJoin.Round);
            }
        }
        // A pass of its own after both halves' lines, so that no line runs over a star.
        for (var half = 0; half < 2; half++, canvas.RotateDegrees(180))
            foreach (var star in Figures.SelectMany(figure => figure)) Stamp(canvas, Star, star.X, star.Y, star.Height / 36, style.C);
    }

    public static void Tartan(SKCanvas canvas, CardBackStyle style)
    {
        for (var way = 0; way < 2; way++, canvas.RotateDegrees(90))
        {
            // The thin stripe lies on the middle of the wide one, the third halfway between two
            // wide ones. The colours are faded so that the crossing stripes show through each
            // other.
            foreach (var (shift, width, color) in new[] { (0f, 20f, style.A.Faded(0.55f)), (29.5f, 7, style.B.Faded(0.60f)), (0, 3, style.C.Faded(0.90f)) })
                for (var y = -177f; y <= 177; y += 59) canvas.FillRect(new SKRect(-180, y + shift - width / 2, 180, y + shift + width / 2), color);
        }
    }

    public static void Loops(SKCanvas canvas, CardBackStyle style)
    {
        const float cell = 29.5f;
        var random = new Random(314);
        using var arcs = CanvasDrawing.Path(path =>
        {
            for (var row = -6; row < 6; row++)
            {
                for (var column = -4; column < 4; column++)
                {
                    var (x, y) = (column * cell, row * cell);
                    // Picks which two opposite corners of the cell carry a quarter circle. Either
                    // way the arcs end at the middles of the four sides, so they meet those of the
                    // neighbouring cells.
                    var isRising = random.Next(2) == 0;
                    Arc(path, isRising ? x : x + cell, y, isRising ? 0 : 90);
                    Arc(path, isRising ? x + cell : x, y + cell, isRising ? 180 : 270);
                }
            }
        });
        // Both strokes take the whole path, so the narrow line lies on top everywhere and no
        // cell's wide band cuts it.
        canvas.Stroke(arcs, style.A, 11);
        canvas.Stroke(arcs, style.B, 4);

        static void Arc(SKPathBuilder path, float x, float y, float angle) =>
            path.AddArc(new SKRect(x - cell / 2, y - cell / 2, x + cell / 2, y + cell / 2), angle - 0.5f, 91);
    }

    public static void Cubes(SKCanvas canvas, CardBackStyle style)
    {
        const float radius = 22.7f, half = radius * 0.866f;
        // Hexagons standing on a point, 2 * half wide, fit together without gaps when the rows are
        // 1.5 * radius apart. Each is split into a top, a left and a right face.
        foreach (var (x, y, _, _) in Staggered(2 * half, 1.5f * radius))
        {
            Face(style.A, new(0, -radius), new(half, -radius / 2), new(0, 0), new(-half, -radius / 2));
            Face(style.B, new(-half, -radius / 2), new(0, 0), new(0, radius), new(-half, radius / 2));
            Face(style.C, new(half, -radius / 2), new(0, 0), new(0, radius), new(half, radius / 2));

            void Face(SKColor color, params SKPoint[] corners)
            {
                using var face = CanvasDrawing.Path(path => path.AddPoly([.. corners.Select(corner => new SKPoint(x + corner.X, y + corner.Y))], close: true));
                canvas.Fill(face, color);
                canvas.Stroke(face, color, 0.5f, SKStrokeJoin.Round);
            }
        }
    }

    public static void Rings(SKCanvas canvas, CardBackStyle style)
    {
        SKColor[] colors = [style.A, style.Inner, style.B, style.Inner, style.C, style.Inner];
        // Each disc is 16 smaller than the one before, and Inner between the colours turns them
        // into rings: 104, 88, 72, 56, 40, 24. The middle one comes last and covers the edges of
        // the corner ones.
        foreach (var (x, y, radius) in new[] { (-Right, -Bottom, 104f), (Right, -Bottom, 104), (-Right, Bottom, 104), (Right, Bottom, 104), (0, 0, 112) })
            for (var i = 0; i < colors.Length; i++) canvas.FillCircle(x, y, radius - 16 * i, colors[i]);
    }

    public static void MoonsAndStars(SKCanvas canvas, CardBackStyle style)
    {
        foreach (var (x, y, _, row) in Staggered(39.3f, 34.1f))
        {
            // Leaves a circle of 62 free around the emblem, whose own disc has a radius of 42, and
            // keeps the figures off the upper and lower rim.
            if (x * x + y * y < 62 * 62 || MathF.Abs(y) > 150) continue;
            if ((row & 1) == 0) Stamp(canvas, Star, x, y, 15 / 36f, style.B);
            else Stamp(canvas, Moon, x, y, 9.5f, style.A);
        }
    }

    /// <summary>Places in rows from top to bottom, every second row moved by half a step; the row in the middle has one at 0.</summary>
    private static IEnumerable<(float X, float Y, int Column, int Row)> Staggered(float step, float rowStep)
    {
        // The two extra steps let shapes centred outside the panel reach into it, and make up for
        // odd rows moving only to the right. A step of 59 gives columns -4 to 4, from -236 to 236.
        var (columns, rows) = ((int)(Right / step) + 2, (int)(Bottom / rowStep) + 2);
        for (var row = -rows; row <= rows; row++)
            for (var column = -columns; column <= columns; column++)
                yield return ((column + (row & 1) * 0.5f) * step, row * rowStep, column, row);
    }

    private static void Disc(SKCanvas canvas, float x, float y, params ReadOnlySpan<(float Radius, SKColor Color)> layers)
    {
        // Later layers cover earlier ones, so callers list the radii from large to small.
        foreach (var (radius, color) in layers) canvas.FillCircle(x, y, radius, color);
    }

    private static SKPath Crescent()
    {
        using var disc = CanvasDrawing.Path(path => path.AddCircle(0, 0, 1));
        using var bite = CanvasDrawing.Path(path => path.AddCircle(1.02f, -0.56f, 0.94f));
        // Cuts a slightly smaller circle, set to the upper right, out of a circle of radius 1. The
        // moon is thus 2 high, and a scale of 9.5 makes it 19.
        return disc.Op(bite, SKPathOp.Difference);
    }

    private static float Between(Random random, float from, float to) => from + (to - from) * random.NextSingle();
}

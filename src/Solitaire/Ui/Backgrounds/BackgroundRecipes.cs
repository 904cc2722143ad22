/*
 * Paints the tables, each recipe being an action that draws on a BackgroundSheet. Some methods are
 * such actions themselves; others take settings and return one, which runs at each drawing. A
 * recipe first covers the whole sheet, with Ground or FillDown, and then lays its pattern on top,
 * later shapes over earlier ones. Places are parts of the width or height, while most lengths are
 * multiplied by the sheet's Unit. Random numbers come from a generator seeded with the style's id,
 * so one more or one fewer read changes everything drawn after it.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The ten ways to make a table from the colours of its sheet.</summary>
internal static class BackgroundRecipes
{
    /// <summary>One leaf, pointing up from its foot at 0, 0.</summary>
    public static readonly SKPath Leaf = SKPath.ParseSvgPathData("M0 0C-250 -330 -330 -820 0 -1360C330 -820 250 -330 0 0Z")!;

    /// <summary>
    /// Has to equal the height of the tip in the path above, because LeafFan stretches its gradient
    /// from there to the foot.
    /// </summary>
    public const float LeafLength = 1360;

    /// <summary>
    /// Angles are degrees from upright and sizes are factors. The outer pair is painted first and
    /// the upright, largest leaf last, on top of the others.
    /// </summary>
    private static readonly (float Angle, float Size)[] Fan = [(-64, 0.86f), (64, 0.86f), (-33, 1), (33, 1), (0, 1.1f)];

    public static Action<BackgroundSheet> LeafFan(string leaf, float strength)
    {
        // Parsed when the recipe is made, so a malformed colour throws while the list of styles is
        // built and not during a drawing.
        var color = SKColor.Parse(leaf);
        return sheet =>
        {
            sheet.Ground();
            // A sheet 1074 wide gives 0.716, which makes the upright leaf 1360 * 1.1 * 0.716,
            // about 1071 long. On a wide sheet the height limits the scale as well, or the fan
            // would outgrow it.
            var scale = sheet.Width / 1500;
            if (sheet.Width > sheet.Height) scale = MathF.Min(scale, sheet.Height / 1180);
            using var light = SKShader.CreateLinearGradient(new(0, -LeafLength), new(0, 0),
                [color.Faded(1.3f * strength), color.Faded(0.7f * strength), color.WithAlpha(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
            foreach (var (angle, size) in Fan)
            {
                sheet.Canvas.Save();
                // Moving comes before turning and scaling, so each leaf turns about its foot,
                // which lies 4 % of the height below the lower edge. Save and Restore keep one
                // leaf's turn from adding to the next.
                sheet.Canvas.Translate(sheet.Width * 0.5f, sheet.Height * 1.04f);
                sheet.Canvas.RotateDegrees(angle);
                sheet.Canvas.Scale(size * scale);
                sheet.Canvas.Fill(Leaf, light);
                sheet.Canvas.Restore();
            }
        };
    }

    public static void Felt(BackgroundSheet sheet)
    {
        sheet.Ground();
        AddThreads(sheet, SKColors.White.Faded(0.05f), 7);
        AddThreads(sheet, SKColors.Black.Faded(0.05f), -7);
    }

    /// <summary>
    /// The gradient repeats along a line of 7 by 7 units, so a thread comes about every 9.9 units.
    /// Both ends have the same colour, which hides the seam. Felt calls this with slopes of 7 and
    /// -7, whose threads cross at right angles.
    /// </summary>
    private static void AddThreads(BackgroundSheet sheet, SKColor color, float slope)
    {
        using var threads = SKShader.CreateLinearGradient(new(0, 0), new(7 * sheet.Unit, slope * sheet.Unit),
            [color, color.WithAlpha(0), color.WithAlpha(0), color], [0, 0.3f, 0.7f, 1], SKShaderTileMode.Repeat);
        using var paint = new SKPaint { Shader = threads };
        sheet.Canvas.DrawRect(SKRect.Create(sheet.Width, sheet.Height), paint);
    }

    public static Action<BackgroundSheet> Wood(int planks) => sheet =>
    {
        var (wood, grain) = (sheet.Colors[0], sheet.Colors[1]);
        sheet.FillDown(wood, wood);
        var u = sheet.Unit;
        // Keeps planks about equally wide when the table is turned: 5 planks on 1074 by 1905 are
        // 215 wide, and 1905 by 1074 gets round(8.87) = 9 planks of 212.
        var count = sheet.Width > sheet.Height ? (int)MathF.Round(planks * sheet.Width / sheet.Height) : planks;
        var width = sheet.Width / count;
        for (var i = 0; i < count; i++)
        {
            var plank = SKRect.Create(i * width, 0, width, sheet.Height);
            // Negative values lay black over the plank and the others white. As the range reaches
            // further down than up, about two planks in three become darker.
            var shade = sheet.Between(-0.15f, 0.07f);
            sheet.Canvas.FillRect(plank, shade < 0 ? SKColors.Black.Faded(-shade) : SKColors.White.Faded(shade));
            AddGrain(sheet, plank, grain);

            var rim = SKColors.Black.Faded(0.16f);
            using var rims = SKShader.CreateLinearGradient(new(plank.Left, 0), new(plank.Right, 0),
                [rim, SKColors.Empty, SKColors.Empty, rim], [0, 0.10f, 0.90f, 1], SKShaderTileMode.Clamp);
            sheet.Canvas.FillRect(plank, rims);
            // The joint is centred on the edge and so covers 1.5 units of the plank to the left,
            // which is already painted. The first plank has no neighbour there.
            if (i > 0) sheet.Canvas.FillRect(SKRect.Create(plank.Left - 1.5f * u, 0, 3 * u, sheet.Height), grain.Faded(0.75f));
        }
    };

    /// <summary>Lines that sway together, as they do in one piece of wood.</summary>
    private static void AddGrain(BackgroundSheet sheet, SKRect plank, SKColor color)
    {
        const int lines = 9;
        var u = sheet.Unit;
        var (phase, length) = (sheet.Between(0, MathF.Tau), sheet.Between(900, 1700) * u);
        for (var line = 0; line < lines; line++)
        {
            // Each line stays in the middle three fifths of its own ninth of the plank, which
            // keeps neighbours from starting on the same spot.
            var x = plank.Left + (line + sheet.Between(0.2f, 0.8f)) / lines * plank.Width;
            // All lines share one phase and one wave length, and each is only 0.25 radians ahead
            // of the one before. That is what makes them sway together.
            var (sway, ahead) = (sheet.Between(5, 9) * u, phase + 0.25f * line);
            using var path = CanvasDrawing.Path(path =>
            {
                path.MoveTo(x + sway * MathF.Sin(ahead), 0);
                // Runs one step past the height, so that the last point lies on or below the lower
                // edge and no line ends in view.
                for (var y = 0f; y < sheet.Height + 40 * u; y += 40 * u) path.LineTo(x + sway * MathF.Sin(ahead + y / length * MathF.Tau), y);
            });
            sheet.Canvas.Stroke(path, color.Faded(sheet.Between(0.07f, 0.17f)), sheet.Between(2, 5) * u, SKStrokeJoin.Round);
        }
    }

    /// <summary>
    /// Bands are painted from top to bottom, each over the lower part of the one before. With 7
    /// bands from 0.12 they lie 0.126 of the height apart, the last at 0.874.
    /// </summary>
    public static Action<BackgroundSheet> Waves(int bands, float height, float periods, float from = 0.12f) => sheet =>
    {
        var (first, second) = (sheet.Colors[0], sheet.Colors[1]);
        sheet.FillDown(first, first);
        var step = (1 - from) / bands;
        for (var band = 0; band < bands; band++)
        {
            var color = first.Mixed(second, (band + 1f) / bands);
            var middle = sheet.Height * (from + band * step);
            // A turn of 2.4 keeps neighbouring crests apart.
            var (swing, phase, stretch) = (height * sheet.Unit, band * 2.4f + sheet.Between(0, 1), periods * sheet.Between(0.8f, 1.2f));
            // The area ends one pixel below the deepest point that the next band's line can reach,
            // since both have the same swing. A smaller end would let gaps show between bands.
            sheet.FillBelow(x => middle + swing * MathF.Sin(phase + x * stretch * MathF.Tau),
                color.Mixed(first.Lighter(0.3f), sheet.Between(0.14f, 0.20f)), color, middle - swing, middle + swing + 0.5f * step * sheet.Height,
                MathF.Min(sheet.Height, middle + step * sheet.Height + swing + 1));
        }
    };

    /// <summary>
    /// The order matters: stars shine over ribbons or moon, and the hills come last to cover stars
    /// that fall behind them. On a low, wide sheet the lowest stars can reach the first hill.
    /// </summary>
    public static Action<BackgroundSheet> NightSky(Action<BackgroundSheet>? more = null) => sheet =>
    {
        var sky = sheet.Colors;
        sheet.FillDown(sky);
        more?.Invoke(sheet);
        var u = sheet.Unit;
        for (var star = sheet.Random.Next(50, 90); star > 0; star--)
        {
            sheet.Canvas.FillCircle(sheet.Between(0, sheet.Width), sheet.Between(0, 0.84f * sheet.Height), sheet.Between(1.6f, 3.2f) * u,
                SKColors.White.Faded(sheet.Between(0.25f, 0.75f)));
        }
        Hill(0.865f, 0.40f, 0.6f);
        Hill(0.930f, 0.05f, 2.4f);

        void Hill(float level, float part, float phase)
        {
            var color = sky[0].Mixed(sky[1], part);
            // The two waves add up to at most 32 units above or below the level. Both gradient
            // colours are the same, so a hill is flat.
            sheet.FillBelow(x => sheet.Height * level + 24 * u * MathF.Sin(phase + 5 * x) + 8 * u * MathF.Sin(phase + 11 * x), color, color, 0, sheet.Height, sheet.Height);
        }
    };

    public static void AddRibbons(BackgroundSheet sheet)
    {
        var u = sheet.Unit;
        (string Color, float Level, float Thickness, float Opacity)[] ribbons =
            [("#A66BD6", 0.10f, 120, 0.27f), ("#4FD9A6", 0.20f, 130, 0.42f), ("#5B8BE0", 0.36f, 130, 0.30f)];
        foreach (var (color, level, thickness, opacity) in ribbons)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 34 * u);
            using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = thickness * u, Color = SKColor.Parse(color).Faded(opacity), MaskFilter = blur };
            using var ribbon = CanvasDrawing.Path(path =>
            {
                var (w, y) = (sheet.Width, sheet.Height * level);
                // Ribbons begin and end a tenth of the width outside the sheet, which keeps their
                // blurred ends out of sight.
                path.MoveTo(-0.1f * w, y - 20 * u);
                path.CubicTo(0.25f * w, y - 60 * u, 0.40f * w, y + 150 * u, 0.62f * w, y + 90 * u);
                path.CubicTo(0.80f * w, y + 40 * u, 0.90f * w, y - 110 * u, 1.1f * w, y - 80 * u);
            });
            sheet.Canvas.DrawPath(ribbon, paint);
        }
    }

    public static void AddMoon(BackgroundSheet sheet)
    {
        var (x, y, u) = (sheet.Width * 0.76f, sheet.Height * 0.15f, sheet.Unit);
        var moon = SKColor.Parse("#FFF1CF");
        AddGlow(sheet, x, y, 330 * u, moon.Faded(0.40f));
        sheet.Canvas.FillCircle(x, y, 92 * u, moon.Mixed(SKColor.Parse("#E9DAE4"), 0.4f));
        // Offsets from the moon's centre in units. The farthest rim of a spot is about 56 from it,
        // well inside the disc of 92.
        foreach (var (dx, dy, radius) in new[] { (-30f, -16f, 17f), (22, 26, 22), (34, -28, 11), (-20, 38, 10) })
            sheet.Canvas.FillCircle(x + dx * u, y + dy * u, radius * u, SKColor.Parse("#C9B3A0").Faded(0.35f));
    }

    private static void AddGlow(BackgroundSheet sheet, float x, float y, float radius, SKColor color)
    {
        using var glow = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.Faded(0.35f), color.WithAlpha(0)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        // A square is enough, because the glow has faded to nothing at the radius and its corners
        // stay transparent.
        sheet.Canvas.FillRect(new SKRect(x - radius, y - radius, x + radius, y + radius), glow);
    }

    /// <summary>
    /// Needs a style with three colours, as it reads the third for the nearest ridge. Ridges go
    /// from far to near, at levels from 0.36 to 0.90 of the height, and take on more of that colour
    /// each time: about 0.13 of it at first, all of it at the end.
    /// </summary>
    public static Action<BackgroundSheet> Ridges(string? sun = null) => sheet =>
    {
        var (sky, haze, near) = (sheet.Colors[0], sheet.Colors[1], sheet.Colors[2]);
        const int crests = 6;
        sheet.FillDown(sky, sky.Mixed(haze, 0.55f), haze, haze);
        if (sun is not null)
        {
            AddGlow(sheet, sheet.Width * 0.34f, sheet.Height * 0.22f, 420 * sheet.Unit, SKColor.Parse(sun).Faded(0.55f));
            sheet.Canvas.FillCircle(sheet.Width * 0.34f, sheet.Height * 0.22f, 74 * sheet.Unit, SKColor.Parse(sun).Faded(0.85f));
        }
        for (var crest = 0; crest < crests; crest++)
        {
            var part = (crest + 1f) / crests;
            var color = haze.Mixed(sky, 0.35f).Mixed(near, MathF.Pow(part, 1.15f));
            var level = sheet.Height * (0.36f + 0.54f * crest / (crests - 1));
            var heights = Displaced(sheet, 190 * sheet.Unit);
            sheet.FillBelow(x => level + At(heights, x), color, color.Mixed(haze, 0.16f), level - 100 * sheet.Unit, level + 0.16f * sheet.Height,
                MathF.Min(sheet.Height, level + 0.36f * sheet.Height));
        }
    };

    /// <summary>Midpoint displacement, halved four times.</summary>
    private static float[] Displaced(BackgroundSheet sheet, float swing)
    {
        float[] heights = [sheet.Between(-swing, swing), sheet.Between(-swing, swing), sheet.Between(-swing, swing)];
        for (var halving = 0; halving < 4; halving++)
        {
            swing *= 0.42f;
            var finer = new float[heights.Length * 2 - 1];
            // Even places keep the old heights; odd ones get the mean of their neighbours plus a
            // random shift. Four rounds turn 3 heights into 5, 9, 17 and 33, while a swing of 190
            // shrinks to about 6.
            for (var i = 0; i < finer.Length; i++)
                finer[i] = i % 2 == 0 ? heights[i / 2] : (heights[i / 2] + heights[i / 2 + 1]) / 2 + sheet.Between(-swing, swing);
            heights = finer;
        }
        return heights;
    }

    private static float At(float[] heights, float x)
    {
        var place = Math.Clamp(x, 0, 1) * (heights.Length - 1);
        // At x = 1 the place is 32 of 33 heights. Stopping the index at 31 keeps the next height
        // within the array, and the remainder of 1 then yields the last height.
        var index = Math.Min((int)place, heights.Length - 2);
        return heights[index] + (heights[index + 1] - heights[index]) * (place - index);
    }

    public static Action<BackgroundSheet> ScatteredLeaves(string leaves)
    {
        var greens = Colors.ParseAll(leaves);
        return sheet =>
        {
            sheet.Ground();
            const float margin = 0.26f;
            using var blade = SKPath.ParseSvgPathData("M0 -50C26 -30 26 18 0 50C-26 18 -26 -30 0 -50Z");
            using var veins = SKPath.ParseSvgPathData("M0 -44V58M0 -16L11 -26M0 -16L-11 -26M0 4L13 -8M0 4L-13 -8M0 24L10 13M0 24L-10 13");
            for (var leaf = sheet.Random.Next(64, 84); leaf > 0; leaf--)
            {
                // Denser towards the rim, which the square of the distance brings about
                var depth = margin * MathF.Pow(sheet.Random.NextSingle(), 1.7f);
                var along = sheet.Random.NextSingle();
                var (x, y) = sheet.Random.Next(sheet.Width > sheet.Height ? 6 : 5) switch
                {
                    0 => (along, depth * 0.7f),
                    1 => (along, 1 - depth * 0.7f),
                    2 or 4 => (depth, along),
                    _ => (1 - depth, along),
                };
                // This is 1 at the rim and 0 at the inner margin, and makes leaves smaller and
                // paler inwards. A depth of 0.08 gives 0.69 and so an opacity of 0.58.
                var fade = 1 - depth / margin;
                var color = greens[sheet.Random.Next(greens.Length)];
                sheet.Canvas.Save();
                sheet.Canvas.Translate(x * sheet.Width, y * sheet.Height);
                sheet.Canvas.RotateDegrees(sheet.Between(0, 360));
                sheet.Canvas.Scale(sheet.Between(1.1f, 2.1f) * (0.6f + 0.4f * fade) * sheet.Unit);
                sheet.Canvas.Fill(blade, color.Faded(0.20f + 0.55f * fade));
                sheet.Canvas.Stroke(veins, sheet.Colors[1].Faded(0.10f + 0.20f * fade), 2.5f, SKStrokeJoin.Round);
                sheet.Canvas.Restore();
            }
        };
    }

    public static Action<BackgroundSheet> Tiles(Action<BackgroundSheet> pattern) => sheet =>
    {
        sheet.Ground();
        pattern(sheet);
    };

    /// <summary>
    /// Each diamond is as wide and as high as its step, so they touch at the corners and leave
    /// diamonds of bare ground of the same size between them.
    /// </summary>
    public static void Diamonds(BackgroundSheet sheet) => Repeat(sheet, 150, 225, false, 0.08f,
        new(0, -112.5f), new(75, 0), new(0, 112.5f), new(-75, 0));

    public static void Hexagons(BackgroundSheet sheet)
    {
        // Half the width is the side times the sine of 60 degrees, 83 * 0.866 = 72, which makes
        // the sides equal. Change both together.
        const float half = 72, side = 83;
        Repeat(sheet, 150, 260, false, 0.07f, new(0, -side), new(half, -side / 2), new(half, side / 2), new(0, side), new(-half, side / 2), new(-half, -side / 2));
    }

    /// <summary>Squares standing on a corner and folded upright, one half in the light.</summary>
    public static void Kites(BackgroundSheet sheet)
    {
        Repeat(sheet, 190, 190, true, 0.08f, new(0, -95), new(0, 95), new(-95, 0));
        Repeat(sheet, 190, 95, false, 0.03f, new(0, -47), new(95, 0), new(0, 47));
    }

    /// <summary>
    /// Steps and corners are in units and are scaled only in AddAt. The first row and column are
    /// centred on the edges, and the loops run past the far ones: a step of 190 on a height of 1905
    /// gives 13 rows.
    /// </summary>
    private static void Repeat(BackgroundSheet sheet, float stepX, float stepY, bool isStaggered, float light, params SKPoint[] corners)
    {
        var u = sheet.Unit;
        using var all = CanvasDrawing.Path(path =>
        {
            for (var row = 0; row * stepY * u < sheet.Height + stepY * u * 2; row++)
                for (var column = 0; column * stepX * u < sheet.Width + stepX * u; column++)
                    AddAt(path, column * stepX, row * stepY);
            // Leaves only the building of the path; the fill below still runs. Staggered patterns
            // get a second grid, moved by half a step both ways.
            if (!isStaggered) return;
            for (var row = 0; row * stepY * u < sheet.Height + stepY * u; row++)
                for (var column = 0; column * stepX * u < sheet.Width + stepX * u; column++)
                    AddAt(path, (column + 0.5f) * stepX, (row + 0.5f) * stepY);
        });
        sheet.Canvas.Fill(all, SKColors.White.Faded(light));

        void AddAt(SKPathBuilder path, float x, float y) =>
            path.AddPoly([.. corners.Select(corner => new SKPoint((x + corner.X) * u, (y + corner.Y) * u))], close: true);
    }

    /// <summary>
    /// Draws nine rings around each of three centres, which share two random phases per centre, so
    /// that the rings of one centre have similar shapes.
    /// </summary>
    public static Action<BackgroundSheet> Contours(string line)
    {
        var color = SKColor.Parse(line);
        return sheet =>
        {
            sheet.Ground();
            foreach (var (x, y) in new[] { (0.16f, 0.10f), (0.94f, 0.43f), (0.22f, 0.91f) })
            {
                var (first, second) = (sheet.Between(0, 6), sheet.Between(0, 6));
                for (var ring = 0; ring < 9; ring++)
                {
                    using var curve = CanvasDrawing.Path(path => path.AddPoly([.. Enumerable.Range(0, 120).Select(i =>
                    {
                        var angle = MathF.Tau * i / 120;
                        // The waves go round 3 and 5 whole times, so the ring closes without a
                        // jump. The radius varies by at most 19 %, and the slow turn of 0.12 per
                        // ring leaves neighbours more than 30 units apart.
                        var radius = (40 + 52 * ring) * sheet.Unit * (1 + 0.13f * MathF.Sin(3 * angle + first + ring * 0.12f) + 0.06f * MathF.Sin(5 * angle + second));
                        return new SKPoint(x * sheet.Width + radius * MathF.Cos(angle), y * sheet.Height + radius * MathF.Sin(angle));
                    })], close: true));
                    sheet.Canvas.Stroke(curve, color.Faded(0.30f * (1 - ring / 9f)), sheet.Canvas.Visible(3 * sheet.Unit), SKStrokeJoin.Round);
                }
            }
        };
    }
}

/*
 * Builds small scenes from boxes and images, draws them with a SceneDrawer on a raster surface,
 * and checks single pixels, how often a picture was drawn and how many bytes were allocated. Tests
 * set up nodes with Box and Paint and read colours through At, which runs a world frame and a
 * complete draw on each call. A test therefore moves the drawer on with every read, and some call
 * At only for that. The nested pictures count their draws or wait on an event, which tells kept
 * pixels from new ones. Pictures.Finish comes before a check that relies on pixels asked for
 * earlier.
 */
using System.Numerics;
using SkiaSharp;

namespace Calyra.Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    /// <summary>
    /// The screen size equals the surface and the size given to Draw, so one unit is one pixel at
    /// scale 1. The clock stands still until a test advances it.
    /// </summary>
    private readonly World world = new(new ManualClock()) { ScreenSize = new Vector2(100, 100) };
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(100, 100));
    private readonly SceneDrawer drawer;

    public DrawingTests() => drawer = new SceneDrawer(world);

    public void Dispose() => surface.Dispose();

    /// <summary>
    /// With anchor and pivot at zero, x and y give the lower left corner counted from that of the
    /// parent, and a changed scale or size leaves this corner in place. Without a parent the box
    /// hangs on the root.
    /// </summary>
    private Node Box(float x, float y, float width, float height, Node? parent = null) =>
        new("Box", parent ?? world.Root) { Anchor = Vector2.Zero, Pivot = Vector2.Zero, AnchoredPosition = new(x, y), Size = new(width, height) };

    /// <summary>
    /// Without a picture the image is a plain area of its colour; a picture under white keeps its
    /// own colours.
    /// </summary>
    private Image Paint(Node node, SKColor color, Picture? picture = null)
    {
        var image = node.Add<Image>();
        (image.Color, image.Picture) = (color, picture);
        return image;
    }

    /// <summary>The colour at a place counted from the lower left corner.</summary>
    private SKColor At(int x, int y)
    {
        // The frame has to come before the draw, so that what a test has just changed is taken
        // into account. Two reads in one tuple are two frames, run from left to right.
        world.Frame();
        drawer.Draw(surface.Canvas, new SKSize(100, 100), SKColors.Black);
        using var pixels = surface.PeekPixels();
        // Pixel rows count from the top, so y 10 is read from row 89.
        return pixels.GetPixelColor(x, 99 - y);
    }

    [Fact]
    public void GroupsMultiplyTheirAlphaUnlessTheyIgnoreTheOuterOne()
    {
        var outer = Box(0, 0, 100, 100);
        outer.Add<CanvasGroup>().Alpha = 0.5f;
        var inner = Box(0, 0, 50, 100, outer).Add<CanvasGroup>();
        inner.Alpha = 0.5f;
        Paint(inner.Node, SKColors.White);
        // Both groups count: 0.5 * 0.5 * 255 is 63.75. Once the inner one ignores the outer, 0.5 *
        // 255 gives about 128.
        Assert.Equal(64, At(10, 10).Red, 1f);
        inner.IgnoresParents = true;
        Assert.Equal(128, At(10, 10).Red, 1f);
    }

    [Fact]
    public void WhatFadesAsOneHidesItsOwnPartsAndWhatLeftFadesAway()
    {
        var group = Box(0, 0, 100, 100).Add<CanvasGroup>();
        (group.FadesAsOne, group.Alpha) = (true, 0.5f);
        Paint(Box(0, 0, 100, 100, group.Node), SKColors.Red);
        Paint(Box(0, 0, 50, 100, group.Node), SKColors.Blue);
        // Blue lies over red here. Faded as one, red is covered before the alpha applies and
        // leaves nothing; faded one by one, about 64 of red would shine through.
        Assert.Equal((0, 128), (At(10, 10).Red, At(10, 10).Blue));

        group.Alpha = 1;
        // The group's own alpha is 1 now, so this checks that the fade of an outer group also
        // reaches the whole and not its parts.
        var around = world.Root.Add<CanvasGroup>();
        around.Alpha = 0.5f;
        Assert.Equal((0, 128), (At(10, 10).Red, At(10, 10).Blue));
        around.Alpha = 1;
        // The afterimage is taken while the node still exists. After Destroy it alone shows the
        // blue, at full strength as long as the clock stands.
        Afterimage.Leave(group.Node);
        group.Node.Destroy();
        Assert.Equal(SKColors.Blue, At(10, 10));
        ((ManualClock)world.Clock).Advance(0.07);
        // About half is left after 0.07 seconds. After 0.17 nothing is seen any more, and the root
        // has no child left over from the afterimage.
        Assert.InRange(At(10, 10).Blue, 100, 155);
        ((ManualClock)world.Clock).Advance(0.1);
        Assert.Equal((SKColors.Black, 0), (At(10, 10), world.Root.Children.Count));
    }

    [Theory]
    [InlineData(RimSide.All, true, true)]
    [InlineData(RimSide.Top, true, false)]
    [InlineData(RimSide.Bottom, false, true)]
    public void ARimShowsShadowsOnlyAtItsSide(RimSide side, bool above, bool below)
    {
        // The box covers 30 to 70 and its red halo 25 to 75. So x 28 meets only the halo, near the
        // top at y 65 and near the bottom at y 35, while x 31 is white paper that has to stay
        // whatever the side.
        Paint(Box(30, 30, 40, 40), SKColors.White, new Haloed()).Rim = (side, 0.25f);
        Assert.Equal((above, below, SKColors.White, SKColors.White), (At(28, 65).Red > 0, At(28, 35).Red > 0, At(31, 65), At(31, 35)));
    }

    [Fact]
    public void ClipsCutChildrenAlsoRound()
    {
        var clip = Box(20, 20, 40, 40).Add<Clip>();
        Paint(Box(-50, -50, 200, 200, clip.Node), SKColors.Red);
        // The child reaches from -30 to 170 on the screen, but the clip ends at 60, so x 61 stays
        // black.
        Assert.Equal((SKColors.Red, SKColors.Black), (At(21, 21), At(61, 40)));
        clip.CornerRadius = 20;
        // A radius of 20 on a side of 40 makes the clip a circle around (40, 40). The place (21,
        // 21) is about 26 units from its centre and falls outside.
        Assert.Equal((SKColors.Black, SKColors.Red), (At(21, 21), At(40, 40)));
    }

    [Fact]
    public void AnImageFillsClockwiseFromTheTop()
    {
        Paint(Box(0, 0, 100, 100), SKColors.White).FillAmount = 0.5f;
        // Half a turn clockwise from the top covers the right half, so both places at x 75 are lit
        // and both at x 25 are dark.
        Assert.Equal((false, true, false, true), (At(25, 75).Red > 0, At(75, 75).Red > 0, At(25, 25).Red > 0, At(75, 25).Red > 0));
    }

    [Fact]
    public void APictureIsSharpAtRestAndOnlyStretchedWhileItsSizeChanges()
    {
        var stripes = new Stripes();
        // The place is no whole pixel on purpose. Pure white at 10 and pure red at 11 show that
        // the stripes are set on whole pixels at rest; at 10.4 each pixel would mix two of them.
        var node = Box(10.4f, 10.4f, 40, 40);
        Paint(node, SKColors.White, stripes);
        Assert.Equal((SKColors.White, SKColors.Red), (At(10, 30), At(11, 30)));
        Assert.True(drawer.IsSettled);

        // Each round has another size than the one before, so the first drawing is stretched and
        // the drawer must not call itself settled. The first round, at scale 1, is left out of
        // that check.
        for (var scale = 1f; scale < 2; scale += 0.1f)
        {
            node.Scale = new Vector2(scale);
            At(0, 0);
            Assert.False(drawer.IsSettled && scale > 1);
        }
        Assert.Equal(1, stripes.TimesDrawn);
        // Two frames at one size let the picture come to rest, and Finish completes the new
        // drawing before the next read.
        node.Scale = new Vector2(2);
        At(0, 0);
        At(0, 0);
        drawer.Pictures.Finish();
        // At scale 2 a stripe is two pixels wide: 10 and 11 are white, and 12 is the first red
        // one.
        Assert.Equal((SKColors.White, SKColors.White, SKColors.Red), (At(10, 30), At(11, 30), At(12, 30)));
        Assert.True(drawer.IsSettled);
        Assert.Equal(2, stripes.TimesDrawn);
    }

    [Fact]
    public void APictureThatGrowsOutOfNothingShowsItsShapeAtOnce()
    {
        // Not set at first, so a Haloed drawn below half its size is held up until the test lets
        // it go.
        using var release = new ManualResetEventSlim();
        var node = Box(0, 0, 40, 40);
        node.Scale = new Vector2(1e-3f);
        Paint(node, SKColors.White, new Haloed(release));
        At(0, 0);
        At(0, 0);
        node.Scale = new Vector2(0.9f);
        // At scale 0.9 the paper ends at 36 and the halo at 40.5, so 38 is red and 34 white. This
        // has to hold in the first frame at the new size, while the tiny drawing is still waiting.
        Assert.Equal((SKColors.Red, SKColors.White), (At(20, 38), At(20, 34)));

        // The tiny one comes late.
        release.Set();
        drawer.Pictures.Finish();
        Assert.Equal((SKColors.Red, SKColors.White), (At(20, 38), At(20, 34)));
    }

    [Fact]
    public void AStretchedPictureStillEndsWhereItsPlaceEnds()
    {
        var node = Box(0, 0, 40, 40);
        Paint(node, SKColors.White, new Haloed());
        At(0, 0);
        // Only the height changes, and the very next frame is checked. Stretching the halo along
        // with the paper, 50 units to 80, would put the paper's edge at 67 and make 68 red; it has
        // to end at 70.
        node.Size = new Vector2(40, 70);
        Assert.Equal(SKColors.White, At(20, 68));
        Assert.Equal(SKColors.Red, At(20, 72));
    }

    [Fact]
    public void ATurnedPictureIsSqueezedAndTintedByItsCorners()
    {
        var node = Box(0, 0, 100, 100);
        // Pivot and position in the middle keep the centre at (50, 50) when the node turns.
        node.Pivot = new Vector2(0.5f);
        node.AnchoredPosition = new Vector2(50);
        var image = Paint(node, SKColors.White);
        image.Gradient = CornerColors.Down(SKColors.Red, SKColors.Blue);
        Assert.True(At(2, 98) is { Red: > 240, Blue: < 15 } && At(2, 2) is { Red: < 15, Blue: > 240 });
        node.Rotation = new Vector3(0, 60, 0);
        // Turned by 60 degrees the square keeps half its width, as the cosine is 0.5. It covers 25
        // to 75, so x 20 is bare and x 30 still has the red of the upper corners.
        Assert.Equal((SKColors.Black, true), (At(20, 98), At(30, 98).Red > 240));
    }

    [Fact]
    public void AnUnchangedSceneIsDrawnWithoutAllocating()
    {
        var stripes = new Stripes();
        for (var index = 0; index < 104; index++)
        {
            // Thirteen cards go in a row: index 15 is column 2 of row 1 and lies at (14, 12). The
            // cards overlap, as each is wider and higher than the step to the next.
            var card = Box(index % 13 * 7, index / 13 * 12, 20, 28);
            Paint(card, SKColors.White, stripes);
            card.Add<Text>().Content = "<color=red>10</color>♠";
        }
        // The first frames may allocate while buffers and kept pixels are made, so they are run
        // before counting.
        for (var warmUp = 0; warmUp < 50; warmUp++) At(0, 0);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Draws directly and not through At, whose PeekPixels makes a new object. The counter
        // covers this thread only.
        drawer.Draw(surface.Canvas, new SKSize(100, 100), SKColors.Black);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void AFrameWithMovingCardsAllocatesNothing()
    {
        var cards = new List<Node>();
        for (var index = 0; index < 104; index++)
        {
            cards.Add(Box(index % 13 * 7, index / 13 * 12, 20, 28));
            Paint(cards[^1], SKColors.White);
            cards[^1].Add<TriggerBox>(box => box.IsProbe = index % 10 == 0);
        }
        void Frame(int number)
        {
            world.Input.PointerMoved(number % 100, 50);
            // The step changes its sign with the frame number, so every card moves in every frame
            // and yet stays near its place.
            foreach (var card in cards) card.AnchoredPosition += new Vector2(number % 2 == 0 ? 0.01f : -0.01f);
            world.Frame();
            world.EndFrame();
        }
        for (var warmUp = 0; warmUp < 50; warmUp++) Frame(warmUp);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frame(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void WhatFailsToDrawLeavesTheRestAlone()
    {
        var failures = 0;
        world.Failed = (_, _) => failures++;
        // Bend throws once the text is worked on. The image added after it lies on top and must
        // still appear.
        Box(0, 0, 50, 50).Add<Text>(text => (text.Content, text.Bend) = ("x", _ => throw new InvalidOperationException()));
        Paint(Box(0, 0, 50, 50), SKColors.Red);
        // The tuple is built from left to right, so the failures are read after the frame has run.
        // The second line shows that a further frame doesn't report the same failure again.
        Assert.Equal((SKColors.Red, 1), (At(10, 10), failures));
        Assert.Equal((SKColors.Red, 1), (At(10, 10), failures));
    }

    [Fact]
    public void PicturesDrawnAheadAreReadyAndTheOldestMakeRoom()
    {
        var (ahead, old) = (new Stripes(), new Stripes());
        var image = Paint(Box(0, 0, 40, 40), SKColors.White, old);
        At(0, 0);
        // Prepare asks for the pixels while the old picture is still shown, and Finish completes
        // them. The first frame with the new picture then has its red second stripe, without
        // another draw.
        _ = image.Prepare(ahead);
        drawer.Pictures.Finish();
        image.Picture = ahead;
        Assert.Equal(SKColors.Red, At(1, 1));
        Assert.Equal(1, ahead.TimesDrawn);

        // One byte has room for no picture, so what is no longer shown has to go as soon as others
        // need space. The picture on screen keeps its pixels and its count of 1; the old one has
        // to be drawn a second time when it returns.
        drawer.Pictures.MostBytes = 1;
        At(0, 0);
        Paint(Box(50, 50, 40, 40), SKColors.White, new Stripes());
        Assert.Equal(SKColors.Red, At(1, 1));
        image.Picture = old;
        Assert.Equal(SKColors.Red, At(1, 1));
        Assert.Equal((1, 2), (ahead.TimesDrawn, old.TimesDrawn));
    }

    [Fact]
    public void WhatWasDrawnAheadIsNotForgottenWithWhatWasShownAndIsGone()
    {
        var (ahead, shown) = (new Stripes(), new Stripes());
        var image = Paint(Box(0, 0, 40, 40), SKColors.White, shown);
        At(0, 0);
        _ = image.Prepare(ahead);
        drawer.Pictures.Finish();
        image.Node.IsActive = false;
        At(0, 0);
        // Both pictures are out of sight here, but only the one that was shown before is dropped.
        // The one prepared and not yet shown keeps its pixels, so it ends with one draw and the
        // other with two.
        drawer.Pictures.ForgetSince(0);

        image.Node.IsActive = true;
        At(0, 0);
        image.Picture = ahead;
        At(0, 0);
        Assert.Equal((1, 2), (ahead.TimesDrawn, shown.TimesDrawn));
    }

    [Fact]
    public void WhatComesBackIntoSightInAnotherSizeKeepsItsOldPixelsUntilItHasNewOnes()
    {
        using var release = new ManualResetEventSlim(true);
        var image = Paint(Box(0, 0, 40, 40), SKColors.White, new DayAndDark(release));
        At(0, 0);
        image.Node.IsActive = false;
        for (var frame = 0; frame < 3; frame++) At(0, 0);

        // From here on new drawings are held up and there is no room to spare. The place (50, 50)
        // lies outside the old 40 units, so yellow there can only come from the old pixels
        // stretched to 200.
        release.Reset();
        drawer.Pictures.MostBytes = 1;
        (image.Node.IsActive, image.Node.Size) = (true, new Vector2(200));
        Assert.Equal(SKColors.Yellow, At(50, 50));
        release.Set();
    }

    [Fact]
    public void WhatWasDrawnAheadIsSeenAlsoWhenItsPlaceGrewMeanwhile()
    {
        using var release = new ManualResetEventSlim(true);
        var (image, ahead) = (Paint(Box(0, 0, 40, 40), SKColors.White), new DayAndDark(release));
        At(0, 0);
        _ = image.Prepare(ahead);
        drawer.Pictures.Finish();

        // The prepared pixels are for 40 units, and new ones can't be finished while the event is
        // unset. Yellow at (50, 50) is thus the prepared drawing, stretched in its first frame.
        release.Reset();
        (image.Picture, image.Node.Size) = (ahead, new Vector2(200));
        Assert.Equal(SKColors.Yellow, At(50, 50));
        release.Set();
    }

    [Fact]
    public void ALargePictureThatReturnsDoesNotHoldUpOneFrameWithAllOfIt()
    {
        var image = Paint(Box(0, 0, 40, 40), SKColors.White, new Ground());
        // Shows the picture small, large and small again, each time until it rests, so that the
        // measured change starts from a settled small one.
        foreach (var size in new[] { 40, 2600, 40 })
        {
            image.Node.Size = new Vector2(size);
            FramesUntilSettled();
        }
        for (var frame = 0; frame < 3; frame++) At(0, 0);
        image.Node.Size = new Vector2(2600);
        // Finish completes all drawing between the frames, so the count shows how the drawer
        // spreads the rest of the work: over at least ten frames, but no more than twenty.
        Assert.InRange(FramesUntilSettled(), 10, 20);

        int FramesUntilSettled()
        {
            // Counts the frames up to and including the first settled one, so a scene already at
            // rest gives 1.
            for (var frames = 1; ; frames++)
            {
                At(0, 0);
                if (drawer.IsSettled) return frames;
                drawer.Pictures.Finish();
            }
        }
    }

    [Fact]
    public void TheLastPictureStaysUntilAnotherThreadHasDrawnTheNextInTheModeItWasAskedFor()
    {
        using var release = new ManualResetEventSlim();
        var image = Paint(Box(0, 0, 40, 40), SKColors.White, new Haloed());
        At(0, 0);
        image.Node.Size = new Vector2(200);
        image.Picture = new DayAndDark(release);
        // The drawing is asked for in the frame below, while the world is dark, and held up. The
        // white there is the paper of the earlier picture, which stands in.
        world.IsDark = true;
        Assert.Equal((SKColors.White, false), (At(50, 50), drawer.IsSettled));
        world.IsDark = false;
        release.Set();
        drawer.Pictures.Finish();
        // The mode was changed back before the drawing could go on, yet it comes out blue, as it
        // was asked for. This frame asks for the light one, which the second Finish completes.
        Assert.Equal(SKColors.Blue, At(50, 50));
        drawer.Pictures.Finish();
        Assert.Equal((SKColors.Yellow, true), (At(50, 50), drawer.IsSettled));
    }

    /// <summary>For gaps a window that was turned waits, for sharper pixels it doesn't.</summary>
    [Fact]
    public void OnlyWhereNothingStandsInIsAGap()
    {
        using var release = new ManualResetEventSlim();
        var node = Box(0, 0, 200, 200);
        Paint(node, SKColors.White, new DayAndDark(release));
        Assert.Equal((SKColors.Black, true), (At(50, 50), drawer.HasGaps));
        release.Set();
        drawer.Pictures.Finish();
        Assert.Equal((SKColors.Yellow, false), (At(50, 50), drawer.HasGaps));

        release.Reset();
        // Now the yellow drawing for 200 can be stretched to 300: the scene isn't settled, but it
        // has no gap.
        node.Size = new Vector2(300);
        At(0, 0);
        Assert.Equal((SKColors.Yellow, false, false), (At(50, 50), drawer.HasGaps, drawer.IsSettled));
        release.Set();
    }

    [Fact]
    public void WhatACoverHidesCostsNoPixelsAndIsUpToDateWhenTheCoverFades()
    {
        using var release = new ManualResetEventSlim(true);
        var ground = Paint(Box(0, 0, 100, 100), SKColors.White, new DayAndDark(release));
        var table = ground.Node.Add<Onlooker>();
        At(0, 0);
        var cover = Paint(Box(0, 0, 100, 100), SKColors.Red);
        // The red image covers the whole screen, so what lies under it isn't drawn on the screen's
        // own canvas.
        Assert.Equal((SKColors.Red, false), (At(50, 50), table.IsSeen));
        world.DrawHidden();
        Assert.Equal((SKColors.Red, true), (At(50, 50), table.IsSeen));
        world.EndFrame();

        // The mode changes under the cover. The ground has to be drawn anew all the same, or
        // yellow would shine through when the cover turns half transparent.
        world.IsDark = true;
        At(0, 0);
        drawer.Pictures.Finish();
        At(0, 0);
        cover.Alpha = 0.5f;
        Assert.Equal((128, 127, true), (At(50, 50).Red, At(50, 50).Blue, table.IsSeen));
        (cover.Alpha, cover.Node.Size) = (1, new Vector2(99, 100));
        // A cover 99 units wide leaves the last column free, where the ground must be seen.
        Assert.Equal((SKColors.Red, SKColors.Blue), (At(50, 50), At(99, 50)));
    }

    [Fact]
    public void OnlyWhereSomethingChangedTheScreenIsDrawnAnew()
    {
        Paint(Box(0, 0, 100, 100), SKColors.White);
        var card = Paint(Box(10, 10, 20, 20), SKColors.Red).Node;
        var hidden = Box(80, 10, 10, 10);
        At(0, 0);
        // Ends the frame in which all was new, so that only later changes count. Until the next
        // EndFrame, each call of Changed sees the same changes.
        world.EndFrame();

        card.AnchoredPosition += new Vector2(30, 0);
        // The card went from x 10 to 40. Its old place shows the white ground again, its new one
        // is red, and the area above it isn't touched.
        Assert.Equal((SKColors.White, SKColors.Red, SKColors.Green), (Changed(15, 80), Changed(50, 80), Changed(50, 20)));
        world.EndFrame();
        card.Destroy();
        Assert.Equal((SKColors.White, SKColors.Green), (Changed(50, 80), Changed(15, 80)));
        world.EndFrame();
        // This node has nothing to draw, so its change must not cause any drawing, although (85,
        // 85) lies within it.
        hidden.Scale *= 2;
        Assert.Equal(SKColors.Green, Changed(85, 85));

        // Green is what stays as it was.
        SKColor Changed(int x, int y)
        {
            // Fills the surface with a colour the scene doesn't use, then draws only the changes.
            // Unlike in At, y counts from the top and no world frame is run.
            surface.Canvas.Clear(SKColors.Green);
            drawer.Draw(surface.Canvas, new SKSize(100, 100), SKColors.Black, onlyChanges: true);
            using var pixels = surface.PeekPixels();
            return pixels.GetPixelColor(x, y);
        }
    }

    [Fact]
    public void AGroundOfAnyLengthIsDrawnOnceAndKeepsItsCorners()
    {
        var frame = new Frame();
        Paint(Box(10, 10, 30, 80), SKColors.White, frame);
        var wide = Paint(Box(50, 50, 40, 30), SKColors.White, frame).Node;
        Assert.Equal((SKColors.Red, SKColors.White, SKColors.White, SKColors.Red, SKColors.Black),
            (At(14, 85), At(14, 50), At(20, 85), At(35, 14), At(40, 50)));
        // Two boxes of different shape share one drawing, and the corners stay five units wide in
        // both: the wide one has red from 85 to 90.
        Assert.Equal((SKColors.Red, SKColors.White, 1), (At(85, 75), At(70, 65), frame.TimesDrawn));
        wide.Scale = new Vector2(0.5f);
        // At half the scale the box ends at (70, 65) and its corners shrink to 2.5 units, so (68,
        // 63) is still red.
        Assert.Equal((SKColors.Red, SKColors.White), (At(68, 63), At(60, 57)));
    }

    /// <summary>White, with red corners of five units.</summary>
    private sealed class Frame : Picture
    {
        public int TimesDrawn { get; private set; }
        public override SKSize Size => new(20, 20);
        /// <summary>
        /// The same for every size, which lets boxes of different shape share pixels. Twelve units
        /// hold two corners of five with two between them to stretch.
        /// </summary>
        public override SKSize Core(SKSize size) => new(12, 12);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            TimesDrawn++;
            canvas.Clear(SKColors.White);
            foreach (var (x, y) in new[] { (0f, 0f), (size.Width - 5, 0), (0, size.Height - 5), (size.Width - 5, size.Height - 5) })
                canvas.FillRect(SKRect.Create(x, y, 5, 5), SKColors.Red);
        }
    }

    private sealed class DayAndDark(ManualResetEventSlim release) : Picture
    {
        public override SKSize Size => new(40, 40);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            // Waits before it looks at the mode, so a test can change the world's mode while the
            // drawing is held up.
            release.Wait();
            canvas.Clear(ColorMode.IsDark ? SKColors.Blue : SKColors.Yellow);
        }
    }

    private sealed class Onlooker : Graphic
    {
        public bool IsSeen { get; private set; }

        /// <summary>
        /// Also called when the node is hidden, but then with another canvas than the screen's. The
        /// value is that of the last call.
        /// </summary>
        protected internal override void Draw(SceneDrawer drawer) => IsSeen = drawer.Canvas == drawer.Screen;
    }

    /// <param name="release">What is drawn tiny waits for it.</param>
    private sealed class Haloed(ManualResetEventSlim? release = null) : Picture
    {
        public override SKSize Size => new(40, 40);
        /// <summary>
        /// Has to match the five units that Draw paints beyond each edge.
        /// </summary>
        public override float Overhang(SKSize size) => 5;

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            // The canvas scale tells how large the picture is being drawn; from half its size on,
            // or without an event, nothing waits.
            if (canvas.TotalMatrix.ScaleX < 0.5f) release?.Wait();
            using var halo = new SKPaint { Color = SKColors.Red };
            using var paper = new SKPaint { Color = SKColors.White };
            canvas.DrawRect(-5, -5, size.Width + 10, size.Height + 10, halo);
            canvas.DrawRect(0, 0, size.Width, size.Height, paper);
        }
    }

    private sealed class Ground : Picture
    {
        public override SKSize Size => new(40, 40);
        /// <summary>
        /// True to what Draw does, which fills the canvas without leaving anything transparent.
        /// </summary>
        public override bool IsOpaque => true;
        public override void Draw(SKCanvas canvas, SKSize size) => canvas.Clear(SKColors.Green);
    }

    /// <summary>Upright lines, one unit wide, white and red.</summary>
    private sealed class Stripes : Picture
    {
        public int TimesDrawn { get; private set; }
        public override SKSize Size => new(40, 40);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            TimesDrawn++;
            using var paint = new SKPaint();
            for (var x = 0; x < size.Width; x++)
            {
                // Even columns are white and odd ones red, so x 1 tells the picture from a plain
                // white area.
                paint.Color = x % 2 == 0 ? SKColors.White : SKColors.Red;
                canvas.DrawRect(x, 0, 1, size.Height, paint);
            }
        }
    }
}

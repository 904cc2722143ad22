using SkiaSharp;

namespace Calyra.Engine;

/// <summary>
/// What one image shows of its picture: pixels that fit exactly while it rests, and the last ones stretched while its size
/// changes or the next ones are being drawn.
/// </summary>
internal sealed class PictureView
{
    private Raster? shown;
    private Raster? ordered;

    public bool IsOpaque => shown is { IsDropped: false, IsEmpty: false, Key.Picture.IsOpaque: true };

    /// <param name="isWhole">All of the picture is needed, though its middle could be stretched.</param>
    /// <param name="isMoving">Its place changed since it was drawn last; null when it never was.</param>
    /// <returns>Null while there is nothing to show yet.</returns>
    public Raster? Choose(SceneDrawer drawer, Picture picture, SKSize size, bool isWhole, bool? isMoving, out bool isExact)
    {
        var (horizontal, vertical) = drawer.Scales;
        var wanted = Key(horizontal, vertical);
        if (shown is { IsDropped: true }) shown = null;
        TakeOrdered(drawer, wanted);
        shown ??= drawer.Pictures.StandIn(picture, wanted.IsDark);

        // Before anything new is asked for: that would throw away what wasn't in use.
        if (shown is not null) drawer.Pictures.Use(shown);
        if (shown?.Fits(wanted) != true && !(isMoving == true && CanStretch(shown, wanted)))
            Order(drawer, wanted, isMoving == false ? wanted : Key(drawer.PixelsPerUnit, drawer.PixelsPerUnit));

        isExact = shown?.Fits(wanted) == true && !wanted.IsLimited;
        if (!isExact && !wanted.IsLimited && ordered is null) drawer.DrawAgain();
        return shown is { IsEmpty: false } ? shown : null;

        RasterKey Key(float horizontal, float vertical) => isWhole
            ? RasterKey.Whole(picture, size, horizontal, vertical, drawer.World.IsDark)
            : RasterKey.For(picture, size, horizontal, vertical, drawer.World.IsDark);
    }

    /// <summary>What stood there tiny before it grew has too few pixels to stretch.</summary>
    private static bool CanStretch(Raster? raster, in RasterKey wanted) => raster is { Key: var present } && present.Picture == wanted.Picture
        && wanted.PixelWidth <= 2 * present.PixelWidth && wanted.PixelHeight <= 2 * present.PixelHeight;

    /// <summary>One at a time: a window that grows step by step would ask for more than can be drawn.</summary>
    private void Order(SceneDrawer drawer, in RasterKey wanted, in RasterKey next)
    {
        if (ordered is not { IsDropped: false } || ordered.Key.Picture != next.Picture) ordered = drawer.Pictures.Get(next, isUrgent: shown?.Key.Picture != next.Picture);
        drawer.Pictures.Use(ordered);
        TakeOrdered(drawer, wanted);
        if (ordered is { IsReady: false }) drawer.AwaitPictures(areMissing: shown is null);
    }

    private void TakeOrdered(SceneDrawer drawer, in RasterKey wanted)
    {
        if (ordered is not { IsReady: true }) return;
        if (CanStretch(shown, wanted) && !CanStretch(ordered, wanted))
        {
            // It comes late, for a place that has grown meanwhile.
            ordered = null;
            return;
        }
        if (!drawer.Pictures.Arrives(ordered, drawer.Screen, isUrgent: shown is null || drawer.HasTime))
        {
            drawer.DrawAgain();
            return;
        }
        shown = ordered;
        ordered = null;
    }
}

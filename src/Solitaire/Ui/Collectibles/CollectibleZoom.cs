/*
 * Flies an enlarged copy of a picture from its place to the middle of the window, over a dark
 * shade, and back again. On builds the hidden layer, Open makes the copy and starts the way in,
 * and a tap on the shade calls Close, which runs SendBack to fly the copy home and destroy it. A
 * copy that isn't null means that a picture is open or still on its way back; isClosing marks the
 * way back alone.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Brings a copy of a picture large into the middle of the window; the next tap sends it back.</summary>
public sealed class CollectibleZoom : Component
{
    private const float COLLECTIBLE_ZOOM_IN_ZOOM_OUT_DURATION = 0.3f, ShadeAlpha = 0.78f;
    private const float MostOfWidth = 0.82f, MostOfHeight = 0.92f;

    private static readonly SKColor ShadeColor = SKColor.Parse("#0A1422");

    private Image shade = null!;
    private Node? copy;
    private Image? original;
    private Routine? move;
    private bool isClosing;

    private static UiManager Hub => Singletons.Instance.UiHub;

    public static CollectibleZoom On(Node window)
    {
        var place = new Node("Zoom", window).Fill();
        var made = place.Add<CollectibleZoom>();
        made.shade = new Node("Shade", place).Fill().Add<Image>(shade => shade.Color = ShadeColor);
        made.shade.Node.Add<PointerLayer>();
        made.shade.Node.Add<TapArea>(area => area.Tapped = made.Close);
        made.shade.Node.IsActive = false;
        return made;
    }

    /// <summary>
    /// Still gives the picture on the way back, since the copy is dropped only at the end of it.
    /// </summary>
    public Picture? Shown => copy is null ? null : original?.Picture;

    public void Open(Image picture)
    {
        if (copy is not null) return;
        original = picture;
        var size = picture.Picture!.Size;
        // The tighter side decides: in a window of 1000 by 800 a picture of 400 by 400 could grow
        // 2.05 times in width but only 1.84 in height, so it becomes 736 by 736.
        var scale = Math.Min(Node.Width * MostOfWidth / size.Width, Node.Height * MostOfHeight / size.Height);

        // As large as it will be, so that it is drawn only once.
        copy = new Node("Copy", Node).AtMiddle(0, 0, size.Width * scale, size.Height * scale);
        copy.AddPicture(picture.Picture).Touchable = false;
        shade.Node.IsActive = true;
        Hub.PlaySFX(SoundableActions.COLLECTIBLES_ZOOM_IN);
        // Needs the copy, whose width it divides by.
        var (place, part) = PlaceOfOriginal();
        move = Run(Move(place, Vector2.Zero, part, 1, 0, ShadeAlpha));
    }

    /// <summary>
    /// The original's middle in this node's coordinates, and the scale at which the copy looks as
    /// wide as the original: 184 against 736 gives 0.25. It is worked out anew for the way back, in
    /// case the original has moved.
    /// </summary>
    private (Vector2 Place, float Scale) PlaceOfOriginal() =>
        (original!.Node.PointIn(Node, original.Node.Rect.Center), original.Node.Width / copy!.Width);

    private IEnumerator<Wait?> Move(Vector2 from, Vector2 to, float fromScale, float toScale, float fromAlpha, float toAlpha) =>
        CalyraCommon.Animate(COLLECTIBLE_ZOOM_IN_ZOOM_OUT_DURATION, t =>
        {
            copy!.LocalPosition = CalyraCommon.SmootherStep(from, to, t);
            copy.Scale = CalyraCommon.SmootherStep(new Vector2(fromScale), new Vector2(toScale), t);
            shade.Alpha = float.Lerp(fromAlpha, toAlpha, t);
        });

    public void Close()
    {
        if (copy is null || isClosing) return;
        isClosing = true;
        // Otherwise both routines would set the copy's place and scale at the same time.
        move?.Stop();
        Run(SendBack());
    }

    private IEnumerator<Wait?> SendBack()
    {
        Hub.PlaySFX(SoundableActions.COLLECTIBLES_ZOOM_OUT);
        var (place, part) = PlaceOfOriginal();
        // Starts from the present place, scale and shade, so a tap during the way in turns the
        // copy round without a jump.
        yield return Run(Move(copy!.LocalPosition, place, copy.Scale.X, part, shade.Alpha, 0));
        copy.Destroy();
        shade.Node.IsActive = isClosing = false;
        copy = null;
    }
}

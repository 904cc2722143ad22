/*
 * Draws a whole story card in layers: shadow, picture, covers, grid and frame. Everything is
 * measured in the units of StoryCard and scaled once to the size asked for.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A story picture in one piece with its frame and with covers over some of its squares.</summary>
/// <param name="picture">None when all squares are covered.</param>
public sealed class FramedStory(Picture? picture, IReadOnlyList<int> covered) : Picture
{
    private const float ShadowPart = 0.06f;

    public static readonly FramedStory Covered = new(null, [.. Enumerable.Range(0, KivStoriesAlbumSetup.PiecesOfCard)]);

    public override SKSize Size => new(StoryCard.Width, StoryCard.Height);
    public override bool IsQuick => false;
    /// <summary>
    /// Room for the shadow outside the card: 9 for a width of 100.
    /// </summary>
    public override float Overhang(SKSize size) => size.Width * ShadowPart * 1.5f;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / StoryCard.Width, size.Height / StoryCard.Height);
        var area = SKRect.Create(Size);
        var blur = StoryCard.Width * ShadowPart / 3;
        // Drawn before the clipping, which would cut it off. It lies 6 inside the card at the left
        // and right and reaches 6 below it.
        canvas.DrawShadow(SKRect.Create(6, 14, area.Width - 12, area.Height - 8), StoryCard.Radius, Look.ShadowColor.Now.Faded(0.3f), blur);
        canvas.Save();
        using var shape = new SKRoundRect(area, StoryCard.Radius);
        canvas.ClipRoundRect(shape, antialias: true);
        picture?.Draw(canvas, Size);
        foreach (var piece in covered)
        {
            // Each cover draws from its own origin. Without the restore the shifts would add up
            // from square to square.
            canvas.Save();
            canvas.Translate(StoryCard.PlaceOf(piece));
            StoryCard.Cover(piece).Draw(canvas, new SKSize(StoryCard.Square, StoryCard.Square));
            canvas.Restore();
        }
        if (covered.Count > 0) StoryCard.Grid.Draw(canvas, Size);
        // Lifts the clipping, so that the frame is drawn whole over the edge.
        canvas.Restore();
        StoryCard.Frame.Draw(canvas, Size);
    }
}

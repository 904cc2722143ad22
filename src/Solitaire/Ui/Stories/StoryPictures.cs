/*
 * Defines the albums' pictures and draws a story card from its layers. An album's pictures are
 * found by its position in the setup and the card's number, and each is also wrapped in a
 * FramedStory without covers. FramedStory works in StoryCard's units of 600 by 900 and scales them
 * to the size asked for. It paints shadow, picture, covers, grid and frame in that order, each
 * over the one before.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The six pictures of one album.</summary>
public sealed record KivStoriesSprites(KivStoriesAlbumTitle AlbumTitle, IReadOnlyList<Picture> AlbumSprites)
{
    /// <summary>As they are shown when they are collected.</summary>
    public IReadOnlyList<Picture> FramedSprites { get; } = [.. AlbumSprites.Select(picture => new FramedStory(picture, []))];

    /// <summary>In the order in which the albums are collected.</summary>
    public static IReadOnlyList<KivStoriesSprites> OfAllAlbums() => KivStoriesAlbumSetup.All.Select((album, index) => new KivStoriesSprites(
        album.AlbumTitle,
        Enumerable.Range(0, KivStoriesAlbumSetup.CardsOfAlbum).Select(card => Drawings.Whole($"stories/story-{index}-{card}")).ToArray())).ToArray();
}

/// <summary>What belongs to every story picture: six covers, the lines between them and a white edge.</summary>
public static class StoryCard
{
    public const float Width = 600, Height = 900, Radius = 44, Square = 300;

    private const float Edge = 9, Gap = 6;

    public static readonly SKColor CoverColor = SKColor.Parse("#584CA4");

    /// <summary>
    /// One cover for each square, row by row, so the index must be from 0 to 5 and agree with
    /// PlaceOf: square 4 is the left one of the bottom row.
    /// </summary>
    private static readonly Picture[] Covers =
        [.. new[] { "heart", "spade", "club", "diamond", "spade", "heart" }.Select(suit => Drawings.Part("screens/windows", "cover-" + suit, Square, Square))];

    public static readonly Picture Grid = new Lines();
    public static readonly Picture Frame = new Border();

    public static Picture Cover(int piece) => Covers[piece];

    /// <summary>Its upper left corner, y downwards.</summary>
    public static SKPoint PlaceOf(int piece) => new(piece % 2 * Square, piece / 2 * Square);

    private sealed class Lines : Picture
    {
        public override SKSize Size => new(Width, Height);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            canvas.Scale(size.Width / Width, size.Height / Height);
            var width = canvas.Visible(Gap);
            canvas.FillRect(SKRect.Create(Square - width / 2, 0, width, Height), SKColors.White);
            // Two lines part three rows, at 300 and 600.
            for (var line = 1; line < 3; line++) canvas.FillRect(SKRect.Create(0, line * Square - width / 2, Width, width), SKColors.White);
        }
    }

    private sealed class Border : Picture
    {
        public override SKSize Size => new(Width, Height);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            canvas.Scale(size.Width / Width, size.Height / Height);
            // A stroke is centred on its path, so the path is moved in by 4.5; otherwise half of
            // the edge would fall outside the card.
            canvas.StrokeRect(SKRect.Inflate(SKRect.Create(Width, Height), -Edge / 2, -Edge / 2), SKColors.White, Edge, Radius - Edge / 2);
        }
    }
}

/// <summary>A story picture in one piece with its frame and with covers over some of its squares.</summary>
/// <param name="picture">None when all squares are covered.</param>
public sealed class FramedStory(Picture? picture, IReadOnlyList<int> covered) : Picture
{
    private const float ShadowPart = 0.06f;

    /// <summary>
    /// Has no picture, since covers lie on every square. Each number needs a cover in StoryCard,
    /// which has six.
    /// </summary>
    public static readonly FramedStory Covered = new(null, [.. Enumerable.Range(0, KivStoriesAlbumSetup.PiecesOfCard)]);

    public override SKSize Size => new(StoryCard.Width, StoryCard.Height);
    public override bool IsQuick => false;
    /// <summary>
    /// The shadow reaches past the card. At a width of 600 this allows 600 * 0.06 * 1.5 = 54, more
    /// than its blur of 12 and the 6 by which it is drawn below the card.
    /// </summary>
    public override float Overhang(SKSize size) => size.Width * ShadowPart * 1.5f;

    public override void Draw(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / StoryCard.Width, size.Height / StoryCard.Height);
        var area = SKRect.Create(Size);
        var blur = StoryCard.Width * ShadowPart / 3;
        canvas.DrawShadow(SKRect.Create(6, 14, area.Width - 12, area.Height - 8), StoryCard.Radius, Look.ShadowColor.Now.Faded(0.3f), blur);
        // The rounded clip holds only up to the matching Restore: picture, covers and grid are cut
        // at the corners, the shadow before it and the frame after it are not.
        canvas.Save();
        using var shape = new SKRoundRect(area, StoryCard.Radius);
        canvas.ClipRoundRect(shape, antialias: true);
        picture?.Draw(canvas, Size);
        foreach (var piece in covered)
        {
            // Each cover starts from the card's own origin; without Save and Restore the
            // translations would add up.
            canvas.Save();
            canvas.Translate(StoryCard.PlaceOf(piece));
            StoryCard.Cover(piece).Draw(canvas, new SKSize(StoryCard.Square, StoryCard.Square));
            canvas.Restore();
        }
        // The lines come after the covers to lie on top of them. A picture without covers shows no
        // lines.
        if (covered.Count > 0) StoryCard.Grid.Draw(canvas, Size);
        canvas.Restore();
        // Drawn last, so that the white edge covers the ends of the grid and the rim of the clip.
        StoryCard.Frame.Draw(canvas, Size);
    }
}

/*
 * Holds the measures and the shared pictures from which a story card is put together. A card is
 * 600 by 900, two columns and three rows of squares of 300, numbered row by row from 0 to 5. Cover
 * and PlaceOf take the same number, so a cover can be drawn at its place; Grid and Frame span the
 * whole card and scale themselves to the size they are given.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>What belongs to every story picture: six covers, the lines between them and a white edge.</summary>
public static class StoryCard
{
    public const float Width = 600, Height = 900, Radius = 44, Square = 300;

    private const float Edge = 9, Gap = 6;

    public static readonly SKColor CoverColor = SKColor.Parse("#584CA4");

    /// <summary>
    /// The order is that of the squares: number 3, the diamond, lies at (300, 300), on the right of
    /// the middle row.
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
            // Half the width is taken off, so that the line lies centred on the seam at 300.
            canvas.FillRect(SKRect.Create(Square - width / 2, 0, width, Height), SKColors.White);
            for (var line = 1; line < 3; line++) canvas.FillRect(SKRect.Create(0, line * Square - width / 2, Width, width), SKColors.White);
        }
    }

    private sealed class Border : Picture
    {
        public override SKSize Size => new(Width, Height);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            canvas.Scale(size.Width / Width, size.Height / Height);
            // The stroke runs 4.5 within the rim, so all 9 of it stay inside the card; the radius
            // shrinks by as much to keep the outer curve at 44.
            canvas.StrokeRect(SKRect.Inflate(SKRect.Create(Width, Height), -Edge / 2, -Edge / 2), SKColors.White, Edge, Radius - Edge / 2);
        }
    }
}

/*
 * Builds an artificial board in the engine and draws the same cards without it, so that both can
 * be timed against each other. The constructor makes the nodes, and whoever measures calls Advance
 * before each frame that is to have movement. DrawBare repeats the positions and the motion of
 * Advance on a plain canvas, with images that BareFaces has drawn beforehand. A change to the
 * motion has to be made in both, or the comparison no longer holds.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Benchmarks;

/// <summary>A full board: 104 cards of which half move, a bar at each end and its texts.</summary>
internal sealed class CardScene
{
    private const int Count = 104;
    private const int Columns = 13;
    private static readonly Vector2 CardSize = new(138, 190);

    private readonly List<Node> cards = [];
    private readonly Text time;
    private int frame;

    public CardScene(World world, bool hasPictureBehind = true)
    {
        var sheet = new Node("Sheet", world.Root);
        sheet.Add<Canvas>();
        var ground = new Node("Ground", sheet).Fill().Add<Image>();
        // The colour is the same either way; only the way in which the background is painted
        // differs.
        if (hasPictureBehind) ground.Picture = new Ground();
        else ground.Color = SKColor.Parse("#176164");
        time = Bar(sheet, 1);
        Bar(sheet, 0).Content = "Undo   Hint   Menu";
        for (var index = 0; index < Count; index++)
        {
            var card = new Node("Card", sheet) { Size = CardSize, AnchoredPosition = Place(index) };
            // There are 52 faces for 104 cards, so each is used twice: cards 8 and 60 share face
            // 8.
            card.Add<Image>().Picture = Faces[index % Faces.Length];
            cards.Add(card);
        }
    }

    public static CardFace[] Faces { get; } = [.. Enumerable.Range(0, 52).Select(index => new CardFace(index))];

    /// <summary>
    /// The edge is anchor and pivot at once, which keeps the bar inside the sheet: with 1 it hangs
    /// from the upper edge, with 0 it stands on the lower one. It is as wide as the sheet and 120
    /// high.
    /// </summary>
    private static Text Bar(Node sheet, float edge)
    {
        var bar = new Node("Bar", sheet) { AnchorMin = new Vector2(0, edge), AnchorMax = new Vector2(1, edge), Pivot = new Vector2(0.5f, edge), SizeDelta = new Vector2(0, 120) };
        bar.Add<Image>().Color = SKColor.Parse("#06141F").WithAlpha(168);
        return new Node("Text", bar).Fill().Add<Text>();
    }

    /// <summary>
    /// Thirteen cards a row, measured from the middle with Y upwards. Index 14 is column 1 of row
    /// 1: (75 - 450, 500 - 130) = (-375, 370). The steps are smaller than a card, so neighbours
    /// overlap.
    /// </summary>
    private static Vector2 Place(int index) => new(index % Columns * 75 - 450, 500 - index / Columns * 130);

    /// <summary>Moves every second card, and once in a second the clock.</summary>
    public void Advance()
    {
        frame++;
        // Each place is worked out anew from the frame number, so no error adds up. The cards
        // circle at a distance of 40, and the index shifts their phase so that they don't move
        // alike.
        for (var index = 0; index < Count; index += 2)
            cards[index].AnchoredPosition = Place(index) + 40 * new Vector2(MathF.Sin(frame * 0.05f + index), MathF.Cos(frame * 0.05f + index));
        // True in frames 1, 61, 121 and so on; frame 3661 gives "Time 1:01".
        if (frame % 60 == 1) time.Content = $"Time {frame / 3600}:{frame / 60 % 60:00}";
    }

    /// <summary>The same cards without an engine, for comparison.</summary>
    public static void DrawBare(SKCanvas canvas, SKImage[] faces, int frame, float scale, SKSize size)
    {
        canvas.Clear(SKColor.Parse("#176164"));
        for (var index = 0; index < Count; index++)
        {
            var place = Place(index);
            if (index % 2 == 0) place += 40 * new Vector2(MathF.Sin(frame * 0.05f + index), MathF.Cos(frame * 0.05f + index));
            // From the middle with Y upwards to the upper left corner with Y downwards. At scale 1
            // and 1905 x 1074, card 0 at (-450, 500) gets x = 952.5 - 519 = 433.5 and y = 537 -
            // 595 = -58.
            var x = size.Width / 2 + (place.X - CardSize.X / 2) * scale;
            var y = size.Height / 2 - (place.Y + CardSize.Y / 2) * scale;
            canvas.DrawImage(faces[index % faces.Length], x, y, new SKSamplingOptions(SKFilterMode.Linear));
        }
    }

    /// <summary>
    /// Draws each face once at its final size, so that DrawBare only copies pixels. Sizes are cut
    /// to whole pixels: at a scale of 0.672 a face has 92 x 127. The images belong to the caller.
    /// </summary>
    public static SKImage[] BareFaces(float scale) => [.. Faces.Select(face =>
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(CardSize.X * scale), (int)(CardSize.Y * scale)));
        surface.Canvas.Scale(scale);
        face.Draw(surface.Canvas, face.Size);
        return surface.Snapshot();
    })];

    private sealed class Ground : Picture
    {
        public override SKSize Size => new(1905, 1074);
        public override bool IsOpaque => true;
        public override void Draw(SKCanvas canvas, SKSize size) => canvas.Clear(SKColor.Parse("#176164"));
    }

    internal sealed class CardFace(int index) : Picture
    {
        public override SKSize Size => new(CardSize.X, CardSize.Y);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.DrawRoundRect(0, 0, size.Width, size.Height, 14, 14, paint);
            // The hue runs from 0 to 357 and the circle grows with the index, so no two faces are
            // alike.
            paint.Color = SKColor.FromHsl(index * 7, 70, 45);
            canvas.DrawCircle(size.Width / 2, size.Height / 2, 20 + index, paint);
        }
    }
}

/*
 * Checks that pictures exist and show something. Theme previews, drawing files and card fronts are
 * drawn into bitmaps by Drawn and judged by their pixels; journeys and albums are judged by
 * picture size alone. The tests walk the program's own lists, so a new item, drawing, journey or
 * card set is covered without a change here.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire.Tests;

public class PicturesTests
{
    [Fact]
    public void EveryThemeItemHasAPicture()
    {
        // Pixel (60, 85) is the middle of a picture 120 wide and 170 high; an alpha of 255 means
        // that it is fully covered there.
        foreach (var item in Constants.THEMES_ITEMS_SETUP)
            Assert.All(ThemePreview.Of(item), picture => Assert.Equal(255, Drawn(picture, 120, 170).GetPixel(60, 85).Alpha));
    }

    [Fact]
    public void EveryDrawingFileCanBeDrawn()
    {
        var names = typeof(Drawings).Assembly.GetManifestResourceNames().Where(name => name.StartsWith("Drawings/")).ToList();
        Assert.NotEmpty(names);
        foreach (var name in names)
        {
            // Drawings.Whole takes the name without the folder, so the prefix is cut off.
            var bitmap = Drawn(Drawings.Whole(name["Drawings/".Length..]), 60, 60);
            // One pixel that isn't fully transparent is enough; the name tells which file failed.
            Assert.True(bitmap.Pixels.Any(pixel => pixel.Alpha > 0), name);
        }
    }

    /// <summary>Players reach the last ones after weeks.</summary>
    [Fact]
    public void EveryJourneyAndAlbumHasItsPictures()
    {
        var ofJourneys = JourneySetup.All.Select(journey => JourneyDesign.Of(journey.JourneyId)).SelectMany(design =>
            (Picture[])[design.Pattern, design.LockedKey, design.CollectedKey, .. design.Postcards, .. design.BadgesIn, .. design.BadgesOut]);
        var ofAlbums = KivStoriesSprites.OfAllAlbums().SelectMany(album => album.AlbumSprites);
        Assert.All(ofJourneys.Concat(ofAlbums), picture => Assert.False(picture.Size.IsEmpty));
    }

    /// <summary>Covered cards are told apart by the strip that stays visible, in every set and at every size.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(100)]
    public void TheTopOfACardNamesIt(int width)
    {
        foreach (var style in CardFrontStyles.All)
        {
            var set = CardFrontSet.Of(style.Id);
            var height = (int)(width * 1.42f);
            // The margin is a share of the card's height. At width 60 the height is 85 (85.2 cut
            // off), and the strip is cut to whole rows too.
            var strip = (int)(height * set.MarginBetweenRevealedCard);
            // Pixels lie row after row at four bytes each, so the first strip * width * 4 bytes
            // are the top strip. Hex text makes them comparable by value, and 4 suits of 13 ranks
            // must give 52 different ones.
            var strips = from suit in Enum.GetValues<Suit>()
                         from rank in Enum.GetValues<Rank>()
                         select Convert.ToHexString(Drawn(set[suit, rank], width, height).GetPixelSpan()[..(strip * width * 4)]);
            Assert.Equal(52, strips.Distinct().Count());
        }
    }

    /// <summary>
    /// The bitmap passes to the caller; only the canvas is disposed here.
    /// </summary>
    private static SKBitmap Drawn(Picture picture, int width, int height)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        picture.Draw(canvas, new SKSize(width, height));
        return bitmap;
    }
}

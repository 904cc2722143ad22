/*
 * Draws single parts of an SVG sheet onto a bitmap of 10 by 10 and compares one pixel with the
 * expected colour. The sheet gathers the features the reader has to know, and the rows of the
 * theory pick a part by its id and a point that tells right from wrong.
 */
using System.Text;
using SkiaSharp;

namespace Calyra.Engine.Tests;

public class SvgTests
{
    private const string Sheet = """
        <?xml version="1.0"?>
        <!-- a <comment> -->
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 10" color="#FF0000">
          <defs>
            <clipPath id="left"><rect width="5" height="10"/></clipPath>
            <linearGradient id="run" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#000"/><stop offset="1" stop-color="#fff"/></linearGradient>
          </defs>
          <g id="part" transform="translate(10 0)" fill="currentColor"><path d="M0 0H10V10H0Z"/></g>
          <g id="clipped" clip-path="url(#left)"><circle cx="5" cy="5" r="20" fill="#0000FF"/></g>
          <g id="faint" opacity=".5"><rect width="10" height="10" fill="#000000"/><rect width="10" height="10" fill="#FFFFFF"/></g>
          <rect id="shaded" width="10" height="10" fill="url(#run)"/>
          <g id="turned"><rect transform="translate(5,5)rotate(90)scale(5-1)" width="1" height="5" fill="#00FF00"/></g>
          <g id="chosen"><rect class="sky night" width="10" height="10" fill="#0000FF" display="none"/></g>
        </svg>
        """;

    /// <summary>
    /// Current takes the place of currentColor, Colors repaints by class name, and Shown brings
    /// back elements of a class that the sheet hides with display="none".
    /// </summary>
    private static readonly SvgDye Green = new()
    {
        Current = SKColors.Lime,
        Colors = new Dictionary<string, SKColor> { ["sky"] = SKColors.Navy },
        Shown = new HashSet<string> { "night" },
    };

    /// <summary>
    /// For "shaded" the centre of pixel 5 lies at 5.5 of 10, and 0.55 * 255 is about 140, or 8C.
    /// For "turned" the scale "5-1" reads as 5 and -1, which after the rotation puts the rectangle
    /// on 5 to 10 both ways, so 7,7 is green and 2,2 empty.
    /// </summary>
    [Theory]
    [InlineData("part", 5, 5, "#FF00FF00")]    // without its place on the sheet, in the user's colour
    [InlineData("clipped", 2, 5, "#FF0000FF")]
    [InlineData("clipped", 8, 5, "#00000000")]
    [InlineData("faint", 5, 5, "#80FFFFFF")]     // as a whole, so that nothing shines through
    [InlineData("shaded", 5, 5, "#FF8C8C8C")]
    [InlineData("turned", 7, 7, "#FF00FF00")]
    [InlineData("turned", 2, 2, "#00000000")]
    [InlineData("chosen", 5, 5, "#FF000080")]
    public void DrawsPartsOfASheet(string part, int x, int y, string expected)
    {
        var file = SvgFile.Read(new MemoryStream(Encoding.UTF8.GetBytes(Sheet)));
        using var bitmap = new SKBitmap(10, 10);
        using (var canvas = new SKCanvas(bitmap)) new SvgPicture(() => file, part, SKRect.Create(10, 10)).Dyed(Green).Draw(canvas, new SKSize(10, 10));

        var wanted = SKColor.Parse(expected);
        var seen = bitmap.GetPixel(x, y);
        // The differences of all four channels are added up, which leaves room for rounding and
        // smoothing.
        Assert.True(Math.Abs(seen.Red - wanted.Red) + Math.Abs(seen.Green - wanted.Green) + Math.Abs(seen.Blue - wanted.Blue) + Math.Abs(seen.Alpha - wanted.Alpha) < 12, $"{seen}");
    }
}

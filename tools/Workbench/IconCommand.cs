/*
 * Builds AppIcon.ico from seven PNG pictures: the one of 16 pixels is read from its file, the
 * others are drawn by Skia from a small or a full drawing. A header comes first, then one entry
 * per picture with its length and start, then the pictures in the same order. The paths are
 * relative, so it has to run in the folder that holds src.
 */
using Calyra.Engine;
using Calyra.Solitaire;
using SkiaSharp;

namespace Calyra.Workbench;

/// <summary>Draws the sign that Windows shows for the program's file, in all sizes that it asks for.</summary>
public sealed class IconCommand : ICommand
{
    private const string Resources = "src/Solitaire/Resources/";

    public string Name => "icon";
    public string Usage => $"(writes {Resources}AppIcon.ico)";

    public int Run(string[] arguments)
    {
        // The smallest was set pixel by pixel.
        (int Size, byte[] Png)[] pictures =
        [
            (16, File.ReadAllBytes(Resources + "Drawings/progress/appicon-16.png")),
            .. new[] { 24, 32, 48 }.Select(size => (size, Draw("progress/appicon-small", size))),
            .. new[] { 64, 128, 256 }.Select(size => (size, Draw("progress/appicon", size))),
        ];

        using var file = new BinaryWriter(File.Create(Resources + "AppIcon.ico"));
        const int headerLength = 6, entryLength = 16;
        file.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        // The pictures begin behind the header and all entries, at 6 + 16 * 7 = 118, and each
        // later one begins where the one before it ends.
        var start = headerLength + entryLength * pictures.Length;
        foreach (var (size, png) in pictures)
        {
            // 0 stands for 256.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            file.Write(png.Length);
            file.Write(start);
            start += png.Length;
        }
        foreach (var (_, png) in pictures) file.Write(png);
        return 0;
    }

    private static byte[] Draw(string name, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        Drawings.Whole(name).Draw(surface.Canvas, new SKSize(size, size));
        using var picture = surface.Snapshot();
        return picture.ToPng();
    }
}

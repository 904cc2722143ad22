using System.Collections.Concurrent;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The drawing files packed into the program, by folder and name, each read when first drawn.</summary>
public static class Drawings
{
    private static readonly ConcurrentDictionary<string, SvgFile> Sheets = new();

    /// <summary>A file whose parts are used one by one; it is read once and kept.</summary>
    public static SvgFile Sheet(string name) => Sheets.GetOrAdd(name, Read);

    /// <summary>One part of a sheet, in the box its parts are drawn in (origin 0, 0).</summary>
    public static SvgPicture Part(string sheet, string part, float width, float height) =>
        new(() => Sheet(sheet), part, SKRect.Create(width, height));

    /// <summary>A file that is one picture.</summary>
    public static SvgPicture Whole(string name) => new(() => Open(name));

    private static SvgFile Read(string name) => SvgFile.Read(Open(name));

    private static Stream Open(string name) => typeof(Drawings).Assembly.GetManifestResourceStream($"Drawings/{name}")
        ?? throw new FileNotFoundException($"No drawing named {name}");
}

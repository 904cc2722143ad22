using System.Collections.Concurrent;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The drawing files packed into the program, by folder and name, each read when first drawn.</summary>
public static class Drawings
{
    private static readonly ConcurrentDictionary<string, SvgFile> Sheets = new();
    private static readonly ConcurrentDictionary<(string Sheet, string Part), Picture> SharedParts = new();

    /// <summary>A file whose parts are used one by one; it is read once and kept.</summary>
    public static SvgFile Sheet(string name) => Sheets.GetOrAdd(name, Read);

    /// <summary>One part of a sheet, in the box its parts are drawn in (origin 0, 0).</summary>
    public static SvgPicture Part(string sheet, string part, float width, float height) =>
        new(() => Sheet(sheet), part, SKRect.Create(width, height));

    /// <summary>The same, one object for all who ask: those who draw it share its pixels.</summary>
    public static Picture Shared(string sheet, string part, float size) =>
        SharedParts.GetOrAdd((sheet, part), static (key, size) => Part(key.Sheet, key.Part, size, size), size);

    /// <summary>A file that is one picture.</summary>
    public static SvgPicture Whole(string name) => new(() => Open(name));

    private static SvgFile Read(string name) => SvgFile.Read(Open(name));

    private static Stream Open(string name) => typeof(Drawings).Assembly.GetManifestResourceStream($"Drawings/{name}")
        ?? throw new FileNotFoundException($"No drawing named {name}");
}

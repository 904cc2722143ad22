using System.Collections.Concurrent;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The signs on buttons and rows, by name, or by sheet and name as in "progress/statistics/streak". They are white: whoever
/// shows one gives it its colour.
/// </summary>
public static class Icons
{
    private const float Box = 48;

    private static readonly ConcurrentDictionary<string, SvgPicture> Known = new();

    public static SvgPicture Get(string name) => Known.GetOrAdd(name, static name =>
    {
        var end = name.LastIndexOf('/');
        return Drawings.Part(end < 0 ? "screens/icons" : name[..end], name[(end + 1)..], Box, Box).Tinted(SKColors.White);
    });
}

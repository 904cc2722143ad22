using System.Collections.Concurrent;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The signs on buttons and rows, by name. They are white: whoever shows one gives it its colour.</summary>
public static class Icons
{
    private const float Box = 48;

    private static readonly ConcurrentDictionary<string, SvgPicture> Known = new();

    public static SvgPicture Get(string name) =>
        Known.GetOrAdd(name, static name => Drawings.Part("screens/icons", name, Box, Box).Tinted(SKColors.White));
}

public static class GamePictures
{
    private static readonly ConcurrentDictionary<string, Picture> Known = new();

    public static Picture Get(string family) => Known.GetOrAdd(family, _ => Drawings.Part("screens/icons", "game-" + family, 96, 96));
}

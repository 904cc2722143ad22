using System.Collections.Concurrent;
using Calyra.Engine;
using SkiaSharp;
using static Calyra.Solitaire.SolitaireGroupType;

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

/// <summary>The pictures of the families of games.</summary>
public static class GamePictures
{
    public static Picture Of(SolitaireType type) =>
        Get(GameCategory.Of(ApplicationType.ANDROID_COLLECTION).First(category => category.Games.Contains(type)).Group);

    public static Picture Get(SolitaireGroupType family) => Drawings.Shared("screens/icons", "game-" + family switch
    {
        SPIDER or MORE_SPIDER => "spider",
        FREECELL => "freecell",
        FORTY_THIEVES => "forty-thieves",
        YUKON => "yukon",
        GOLF => "golf",
        PYRAMID => "pyramid",
        MEMORY => "memory",
        TRIPEAKS => "tripeaks",
        EIGHTOFF => "eight-off",
        SCORPION => "scorpion",
        _ => "klondike",
    }, 96);
}

/*
 * Fills a panel with a row or column of places that open other modes. The first place stays empty
 * and goes back to the caller; each further one gets a tile, a name and a tap. AddWays chooses the
 * list, Fill dresses one place, and AddTableTap gives it its touch area and shade. Names and taps
 * are delegates, so language and current game are looked up when they run, not when the panel is
 * built.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The other ways to play, side by side or, on a wide screen, under one another.</summary>
public static class EndGameWays
{
    private const float TileSize = 124;

    /// <summary>Beside the tiles, and free of the mascot's ring when it grows.</summary>
    internal const float NameLeft = 196;

    private static readonly PlateStyle Shade = new(SKColors.White.Faded(0.16f)) { Radius = Look.GroupRadius };

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    private sealed record Way(string Icon, SKColor Color, Func<bool, string> Words, Action<SolitaireType> Open);

    private static readonly Way Journey = new("journey", Look.TileJourneys, isPortrait => Localization.JourneyButtonEndGame(isPortrait),
        type => Singletons.Instance.JourneysManager.DisplayJourney(type));

    private static readonly Way[] InEveryEdition =
    [
        new("calendar", Look.TileDaily, isPortrait => Localization.DailyChallengeButtonEndGame(isPortrait),
            type => Singletons.Instance.GameManager.DailyChallengeManager.DisplayDailyChallenges(null, type)),
        new("ladder", Look.TileLadder, isPortrait => Localization.ZivodazUraButtonEndGame(isPortrait),
            type => Singletons.Instance.GameManager.ZivodazUraManager.DisplayZivodazUraScreen(type)),
    ];

    /// <returns>The place for the mascot's button, which leads to his stories.</returns>
    public static Node AddWays(this Node panel, bool isPortrait)
    {
        panel.Add<ReadingSide>();
        // The journey goes in front only while its components are shown: then there are three ways
        // and four parts, otherwise two ways and three parts. Part 0 is the mascot's in both
        // cases, hence the 1 + index below.
        Way[] ways = Singletons.Instance.UiHub.ShouldShowJourneyComponents() ? [Journey, .. InEveryEdition] : InEveryEdition;
        var count = 1 + ways.Length;
        var kivSlot = panel.AddPart(0, count, isPortrait);
        for (var index = 0; index < ways.Length; index++) Fill(panel.AddPart(1 + index, count, isPortrait), ways[index], isPortrait);
        return kivSlot;
    }

    private static void Fill(Node place, Way way, bool isPortrait)
    {
        // Needs a current game at the moment of the tap, since its type is passed on. Coming
        // first, this also puts the shade behind tile and name.
        place.AddTableTap(() => way.Open(Singletons.Instance.GameManager.CurrentGameData!.SolitaireType));
        var tile = place.AddLeafTile(way.Icon, TileSize, way.Color);
        var (style, alignment) = isPortrait ? (Look.TileName, TextAlignment.Center) : (Look.MenuRow, TextAlignment.Left);
        var name = place.AddText(style, SKColors.White, () => way.Words(isPortrait), alignment);
        if (isPortrait)
        {
            tile.At(Side.Top, 0, 38, TileSize, TileSize);
            name.Node.Across(172, 90, 8, 8);
        }
        else
        {
            tile.At(Side.Left, 38, 0, TileSize, TileSize);
            // The tile ends at 38 + 124 = 162, so the name starts 34 further right.
            name.Node.Fill(left: NameLeft, right: 10);
        }
    }

    /// <summary>Makes a button of something light on the table.</summary>
    internal static void AddTableTap(this Node node, Action tapped)
    {
        node.AddTouchArea();
        node.AddTap(new Node("Shade", node).Fill(8, 8, 8, 8).AddPlate(Shade), tapped);
    }
}

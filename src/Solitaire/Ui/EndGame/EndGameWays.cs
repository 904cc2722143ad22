using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The other ways to play, side by side or, on a wide screen, under one another. What leads to a window that doesn't exist is
/// left out, and the others take its place.
/// </summary>
public static class EndGameWays
{
    private const float TileSize = 124;

    private static readonly PlateStyle Shade = new(SKColors.White.Faded(0.16f)) { Radius = Look.GroupRadius };

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;
    private static WindowManager Windows => Singletons.Instance.WindowManager;

    /// <param name="Open">For those who decide first what the window is to show.</param>
    private sealed record Way(WindowType Window, string Icon, SKColor Color, Func<bool, string> Words, Action<SolitaireType>? Open = null);

    private static readonly Way[] All =
    [
        new(WindowType.JOURNEY_MAP, "journey", Look.TileJourneys, isPortrait => Localization.JourneyButtonEndGame(isPortrait),
            type => Singletons.Instance.JourneysManager.DisplayJourney(type)),
        new(WindowType.DAILY_CHALLENGE, "calendar", Look.TileDaily, isPortrait => Localization.DailyChallengeButtonEndGame(isPortrait),
            type => Singletons.Instance.GameManager.DailyChallengeManager.DisplayDailyChallenges(null, type)),
        new(WindowType.ZIVODAZ_URA, "ladder", Look.TileLadder, isPortrait => Localization.ZivodazUraButtonEndGame(isPortrait),
            type => Singletons.Instance.GameManager.ZivodazUraManager.DisplayZivodazUraScreen(type)),
    ];

    private static bool HasStories => Windows.HasWindow(WindowType.KIV_STORIES_END_GAME);

    private static List<Way> Existing =>
        [.. All.Where(way => Windows.HasWindow(way.Window) && (way.Window != WindowType.JOURNEY_MAP || Singletons.Instance.UiHub.ShouldShowJourneyComponents()))];

    public static bool AreThereAny => HasStories || Existing.Count > 0;

    /// <returns>The place for the mascot's button, if he has stories to tell.</returns>
    public static Node? AddWays(this Node panel, bool isPortrait)
    {
        panel.Add<ReadingSide>();
        var ways = Existing;
        var stories = HasStories ? 1 : 0;
        var count = stories + ways.Count;
        var kivSlot = HasStories ? panel.AddPart(0, count, isPortrait) : null;
        for (var index = 0; index < ways.Count; index++) Fill(panel.AddPart(stories + index, count, isPortrait), ways[index], isPortrait);
        return kivSlot;
    }

    private static void Fill(Node place, Way way, bool isPortrait)
    {
        place.AddTableTap(() =>
        {
            if (way.Open is { } open) open(Singletons.Instance.GameManager.CurrentGameData!.SolitaireType);
            else Windows.OpenWindow(way.Window, shouldPlaySfx: true);
        });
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
            name.Node.Fill(left: 188, right: 10);
        }
    }

    /// <summary>Makes a button of something light on the table.</summary>
    internal static void AddTableTap(this Node node, Action tapped)
    {
        node.AddTouchArea();
        node.AddTap(new Node("Shade", node).Fill(8, 8, 8, 8).AddPlate(Shade), tapped);
    }
}

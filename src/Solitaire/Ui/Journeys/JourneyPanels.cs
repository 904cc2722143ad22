using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Parts that the panels of the journeys share.</summary>
public static class JourneyPanels
{
    private const float HeadHeight = 170, SubtitleHeight = 62;

    private static readonly TextStyle Subtitle = new(38, Font.Bold);

    /// <summary>The title in the journey's colour and pattern.</summary>
    public static void AddJourneyHead(this Popup popup, JourneyDesign design, Func<string> title, Func<string>? subtitle = null)
    {
        var height = HeadHeight + (subtitle is null ? 0 : SubtitleHeight - 14);
        var head = popup.AddHead(design.PopupHead, height);
        head.AddText(Look.Title, SKColors.White, title).Node.Across(subtitle is null ? 45 : 58, 80, Look.PanelEdge, Look.PanelEdge);
        if (subtitle is null) return;
        head.AddText(Subtitle, design.CompletedOverlay, subtitle).Node.Across(height - SubtitleHeight - 22, SubtitleHeight, Look.PanelEdge, Look.PanelEdge);
    }

    /// <summary>Columns side by side, each as high as its own content.</summary>
    public static IReadOnlyList<Node> AddColumns(this Node content, params IReadOnlyList<float> widths)
    {
        var row = new Node("Columns", content);
        row.Add<HorizontalGroup>(group => (group.Spacing, group.Alignment) = (Look.Space4, Side.Middle));
        return [.. widths.Select(width =>
        {
            var column = row.AddColumn(18);
            column.SizeDelta = new Vector2(width, 100);
            column.Add<ContentFitter>(fit => fit.Vertical = true);
            return column;
        })];
    }

    public const float LevelTile = 130;

    /// <summary>The number of a level, as on the map.</summary>
    public static Node AddJourneyLevelTile(this Node parent, int level)
    {
        var design = JourneyDesign.Of(Singletons.Instance.GameManager.CurrentGameData!.JourneyId);
        var tile = new Node("Level", parent).AtMiddle(0, 0, LevelTile, LevelTile);
        tile.AddPicture(design.Tiles[JourneyTileLook.Solved]).Touchable = false;
        tile.AddText(new TextStyle(56, Font.Bold), design.LockedBadgeOverlay, () => Singletons.Instance.UIManager.Localization.JourneyLevelNumber(level));
        return tile;
    }

    /// <summary>In the middle of a column.</summary>
    public static Image AddPostcard(this Node column, JourneyDesign design, int stage, float width)
    {
        var height = width * 2 / 3;
        var room = new Node("Room", column).Wants(-1, height + 2 * Look.Space2);
        var picture = new Node("Postcard", room).AtMiddle(0, 0, width, height).AddPicture(design.FramedPostcards[stage]);
        picture.Touchable = false;
        return picture;
    }

    /// <summary>How long it is until something, with a clock before it.</summary>
    public static Wording AddTimer(this Node column, Tone tone)
    {
        var row = new Node("Timer", column).Wants(-1, 80);
        return row.AddClock(new TextStyle(54, Font.Bold), tone, iconSize: 54, gap: 16).Words;
    }

    /// <summary>A clock and words beside it, in the middle of a row.</summary>
    public static (Image Sign, Wording Words) AddClock(this Node row, TextStyle style, Tone tone, float iconSize, float gap = 10)
    {
        row.Add<HorizontalGroup>(group => (group.Spacing, group.SizesChildren, group.FillsAcross, group.Alignment) = (gap, true, true, Side.Middle));
        var sign = row.AddIcon("clock", iconSize, tone);
        sign.Node.Wants(iconSize, iconSize);
        var text = row.AddText(style, tone, shrinks: false);
        text.Wrap = false;
        return (sign, text.Node.Get<Wording>()!);
    }

    /// <summary>Says every second how long it still takes, then does what is due.</summary>
    public static IEnumerator<Wait?> CountDown(Wording timer, Action due)
    {
        while (Singletons.Instance.JourneysManager.TimeUntillStartOfNextJourney() is > 0 and var left)
        {
            timer.Say(() => Singletons.Instance.UIManager.Localization.JourneyCountdown(left));
            yield return Wait.Seconds(1);
        }
        due();
    }
}

/*
 * Builds the header and the lines of a list of games as columns that stand under each other. Both
 * take their measures from one of two plans, chosen by the window's orientation at the time of the
 * call, so header and lines have to be built in the same orientation and anew when it changes.
 * AddLeft stretches a text from its column to the next one, AddRight lets a figure end at its
 * column, and AddSign centres a picture. The column by which the list is sorted stands out.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>One game in a list of the latest or the best ones: upright with its date over its way to play, wide in a single line.</summary>
public sealed class PerformanceLineUIConnector : Component
{
    private const float PlaceFromLeft = 64;

    /// <summary>Of a game that wasn't won, which has no figures.</summary>
    private const float EndWidth = 420;

    /// <summary>
    /// Found by the number of the game's mode: the order has to match the enum, and a mode without
    /// an entry here would throw.
    /// </summary>
    private static readonly string[] ModeSigns = ["random", "solvable", "daily", "numbered", "ladder", "lesson", "journey"];

    /// <summary>
    /// Negative units count back from the right edge: upright, the time ends 370 units before it.
    /// Wide, the columns follow the width instead: in a row of 2000 units the time ends at 1430.
    /// </summary>
    private static readonly Plan
        Upright = new(Height: 130, Header: 76, Date: new(0, 216), Mode: new(0, 216), Sign: new(0, 162), SignSize: 68, Time: new(1, -370), Moves: new(1, -212), Score: new(1, -36), BetweenLines: 48),
        Wide = new(Height: 100, Header: 72, Date: new(0.09f, 0), Mode: new(0.33f, 80), Sign: new(0.33f, 30), SignSize: 60, Time: new(0.715f, 0), Moves: new(0.845f, 0), Score: new(0.975f, 0), BetweenLines: 0);

    /// <summary>A part of the row's width, and units from there.</summary>
    private readonly record struct Place(float Part, float Units);

    /// <summary>Where texts begin and figures end.</summary>
    private sealed record Plan(float Height, float Header, Place Date, Place Mode, Place Sign, float SignSize, Place Time, Place Moves, Place Score, float BetweenLines);

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;
    private static Plan Shown => Singletons.Instance.UIManager.IsPortraitOrientation ? Upright : Wide;

    public static void AddHeader(Node rows, PlayerPerformanceType sortedBy)
    {
        var plan = Shown;
        var row = new Node("Header", rows).Wants(-1, plan.Header);
        // The box of 80 units has its middle at 64, right above the places and medals.
        row.AddText(Look.Label, Look.Ink2, () => "#").Node.At(Side.Left, PlaceFromLeft - 40, 0, 80, 60);
        AddLeft(row, Look.Label, Look.Ink2, Localization.Date, plan.Date, plan.Time);
        AddRight(row, Localization.Time, plan.Time, sortedBy == PlayerPerformanceType.BEST_TIME, isHeader: true);
        AddRight(row, Localization.MovesHeader, plan.Moves, sortedBy == PlayerPerformanceType.BEST_MOVES, isHeader: true);
        AddRight(row, Localization.ScoreHeader, plan.Score, sortedBy == PlayerPerformanceType.BEST_SCORE, isHeader: true);
        row.ShareTextSize();
    }

    /// <param name="place">Null where it is shared with the game before.</param>
    /// <param name="modeSize">Of all lines in the list.</param>
    public static PerformanceLineUIConnector On(Node rows, GamePerformance game, int? place, int counter, PlayerPerformanceType sortedBy, SharedTextSize modeSize)
    {
        var plan = Shown;
        var row = new Node("Game", rows).Wants(-1, plan.Height);
        var made = row.Add<PerformanceLineUIConnector>();
        // The line between two games begins where the date does and leaves the place free.
        var divider = row.AddDivider();
        (divider.AnchorMin, divider.OffsetMin) = (new(plan.Date.Part, 1), new(plan.Date.Units, divider.OffsetMin.Y));
        AddPlace(row, game, place, counter, sortedBy);
        AddSign(row, Drawings.Shared("progress/statistics", "mode-" + ModeSigns[(int)game.Mode], 48), plan.Sign, plan.SignSize);
        // Wide, the date has to end before the sign of the mode; upright, that sign is to its left
        // and the date may run up to the time.
        var date = AddLeft(row, Look.TileName, Look.Ink, Localization.PerformanceDate(CalyraCommon.ConvertJulianDateToDateTime(game.Date)), plan.Date, plan == Wide ? plan.Sign : plan.Time);
        var mode = AddLeft(row, plan == Wide ? Look.TileName with { Font = Font.Regular } : Look.Label, plan == Wide ? Look.Ink : Look.Ink2, Localization.GetGameMode(game.Mode), plan.Mode, plan.Time);
        // One size for the modes of the whole list, else a long name would be smaller than its
        // neighbours.
        mode.Get<Text>()!.SharedSize = modeSize;
        // Upright, date and mode begin at the same spot and move 24 units up and down from the
        // middle. Wide, the distance is 0 and both stay on one line.
        date.AnchoredPosition += new Vector2(0, plan.BetweenLines / 2);
        mode.AnchoredPosition -= new Vector2(0, plan.BetweenLines / 2);

        if (game.GameEndType == GameEndType.WON)
        {
            AddRight(row, Localization.PerformanceTimeFormat(game.Time), plan.Time, sortedBy == PlayerPerformanceType.BEST_TIME);
            AddRight(row, Localization.PerformanceNumberFormat(game.Moves), plan.Moves, sortedBy == PlayerPerformanceType.BEST_MOVES);
            AddRight(row, Localization.PerformanceNumberFormat(game.Score), plan.Score, sortedBy == PlayerPerformanceType.BEST_SCORE);
        }
        else AddRight(row, game.GameEndType == GameEndType.RESTARTED ? Localization.Restarted : Localization.Unsolved, plan.Score, isSorted: false, isHeader: true, EndWidth);
        return made;
    }

    private static void AddPlace(Node row, GamePerformance game, int? place, int counter, PlayerPerformanceType sortedBy)
    {
        var isLatest = sortedBy == PlayerPerformanceType.LATEST_GAMES;
        // The medal goes by the counter, not by the place, which may be null. Latest games get no
        // medal, and where there is none for the counter the number follows.
        if (!isLatest && Medals.Of(counter) is { } medal)
        {
            AddSign(row, medal, new(0, PlaceFromLeft), 84);
            return;
        }
        var disc = new Node("Place", row).At(Side.Left, PlaceFromLeft - 30, 0, 60, 60);
        // Among the latest games the disc's colour tells whether the game was won; in the other
        // lists the number stands without a plate.
        if (isLatest) disc.AddPlate(new PlateStyle(game.GameEndType == GameEndType.WON ? Look.Good : Look.Off)).Touchable = false;
        // Two dashes stand for a place shared with the game before.
        disc.AddText(Look.Badge, isLatest ? game.GameEndType == GameEndType.WON ? Look.BrandInk : Look.Ink : Look.Ink2, () => place?.ToString() ?? "--", isNumber: true);
    }

    private static void AddSign(Node row, Picture sign, Place middle, float size)
    {
        // Part and units give the sign's middle, at half the row's height.
        var node = new Node("Sign", row) { Anchor = new(middle.Part, 0.5f), AnchoredPosition = new(middle.Units, 0), SizeDelta = new(size) };
        node.AddPicture(sign).Touchable = false;
    }

    /// <summary>On one line: above and below it there are others.</summary>
    private static Node AddLeft(Node row, TextStyle style, Tone tone, string words, Place start, Place next)
    {
        // The time's column is given by its right end, so a text before it stops 105 units earlier
        // to leave room for the figures. Other columns begin at their place, and 36 units are
        // enough.
        const float figures = 105, gap = 36;
        var text = row.AddText(style, tone, () => words, TextAlignment.Left);
        text.Wrap = false;
        (text.Node.AnchorMin, text.Node.AnchorMax) = (new(start.Part, 0), new(next.Part, 1));
        (text.Node.OffsetMin, text.Node.OffsetMax) = (new(start.Units, 0), new(next.Units - (next == Shown.Time ? figures : gap), 0));
        return text.Node;
    }

    /// <summary>
    /// The right edge is fixed and the text grows to the left, so digits stand under each other.
    /// Upright, time and moves end 158 units apart, which the usual width of 148 just fits.
    /// </summary>
    private static void AddRight(Node row, string words, Place end, bool isSorted, bool isHeader = false, float width = 148)
    {
        var style = isHeader ? Look.Label : Look.Value;
        var text = row.AddText(isSorted ? style with { Font = Font.Bold } : style, isSorted ? Look.Brand : isHeader ? Look.Ink2 : Look.Ink, () => words, TextAlignment.Right);
        (text.Node.Anchor, text.Node.Pivot) = (new(end.Part, 0.5f), Side.Right);
        (text.Node.AnchoredPosition, text.Node.SizeDelta) = (new(end.Units, 0), new(width, 60));
    }
}

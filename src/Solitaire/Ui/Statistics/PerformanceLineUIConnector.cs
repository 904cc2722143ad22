using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>One game in a list of the latest or the best ones.</summary>
public sealed class PerformanceLineUIConnector : Component
{
    public const float Height = 130;

    private const float PlaceFromLeft = 64, SignFromLeft = 162, TextFromLeft = 216;

    /// <summary>Of a game that wasn't won, which has no figures.</summary>
    private const float EndWidth = 420;

    private static readonly string[] ModeSigns = ["random", "solvable", "daily", "numbered", "ladder", "lesson", "journey"];

    // Where each column ends, counted from the right.
    private static readonly (float Time, float Moves, float Score) ColumnEnds = (370, 212, 36);

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static void AddHeader(Node rows, PlayerPerformanceType sortedBy)
    {
        var row = new Node("Header", rows).Wants(-1, 76);
        var (time, moves, score) = ColumnEnds;
        At(row.AddText(Look.Label, Look.Ink2, () => "#"), PlaceFromLeft);
        AddLeft(row, Look.Label, Look.Ink2, Localization.Date, 0);
        AddRight(row, Localization.Time, time, sortedBy == PlayerPerformanceType.BEST_TIME, isHeader: true);
        AddRight(row, Localization.MovesHeader, moves, sortedBy == PlayerPerformanceType.BEST_MOVES, isHeader: true);
        AddRight(row, Localization.ScoreHeader, score, sortedBy == PlayerPerformanceType.BEST_SCORE, isHeader: true);
        row.ShareTextSize();
    }

    /// <param name="place">Null where it is shared with the game before.</param>
    public static PerformanceLineUIConnector On(Node rows, GamePerformance game, int? place, int counter, PlayerPerformanceType sortedBy)
    {
        var row = new Node("Game", rows).Wants(-1, Height);
        var made = row.Add<PerformanceLineUIConnector>();
        row.AddDivider(TextFromLeft);
        AddPlace(row, game, place, counter, sortedBy);
        AddSign(row, Drawings.Shared("progress/statistics", "mode-" + ModeSigns[(int)game.Mode], 48), SignFromLeft, 68);
        AddLeft(row, Look.TileName, Look.Ink, Localization.PerformanceDate(CalyraCommon.ConvertJulianDateToDateTime(game.Date)), -24);
        AddLeft(row, Look.Label, Look.Ink2, Localization.GetGameMode(game.Mode), 24);

        var (time, moves, score) = ColumnEnds;
        if (game.GameEndType == GameEndType.WON)
        {
            AddRight(row, Localization.PerformanceTimeFormat(game.Time), time, sortedBy == PlayerPerformanceType.BEST_TIME);
            AddRight(row, Localization.PerformanceNumberFormat(game.Moves), moves, sortedBy == PlayerPerformanceType.BEST_MOVES);
            AddRight(row, Localization.PerformanceNumberFormat(game.Score), score, sortedBy == PlayerPerformanceType.BEST_SCORE);
        }
        else AddRight(row, game.GameEndType == GameEndType.RESTARTED ? Localization.Restarted : Localization.Unsolved, score, isSorted: false, isHeader: true, EndWidth);
        return made;
    }

    private static void AddPlace(Node row, GamePerformance game, int? place, int counter, PlayerPerformanceType sortedBy)
    {
        var isLatest = sortedBy == PlayerPerformanceType.LATEST_GAMES;
        if (!isLatest && Medals.Of(counter) is { } medal)
        {
            AddSign(row, medal, PlaceFromLeft, 84);
            return;
        }
        var disc = new Node("Place", row).At(Side.Left, PlaceFromLeft - 30, 0, 60, 60);
        if (isLatest) disc.AddPlate(new PlateStyle(game.GameEndType == GameEndType.WON ? Look.Good : Look.Off)).Touchable = false;
        disc.AddText(Look.Badge, isLatest ? game.GameEndType == GameEndType.WON ? Look.BrandInk : Look.Ink : Look.Ink2, () => place?.ToString() ?? "--", isNumber: true);
    }

    private static void AddSign(Node row, Picture sign, float middle, float size) =>
        new Node("Sign", row).At(Side.Left, middle - size / 2, 0, size, size).AddPicture(sign).Touchable = false;

    private static void At(Text text, float middle) => text.Node.At(Side.Left, middle - 40, 0, 80, 60);

    private static void AddLeft(Node row, TextStyle style, Tone tone, string words, float below)
    {
        var text = row.AddText(style, tone, () => words, TextAlignment.Left);
        text.Node.Fill(left: TextFromLeft, right: ColumnEnds.Time + 130);
        text.Node.AnchoredPosition -= new Vector2(0, below);
    }

    private static void AddRight(Node row, string words, float end, bool isSorted, bool isHeader = false, float width = 148)
    {
        var style = isHeader ? Look.Label : Look.Value;
        var text = row.AddText(isSorted ? style with { Font = Font.Bold } : style, isSorted ? Look.Brand : isHeader ? Look.Ink2 : Look.Ink, () => words, TextAlignment.Right);
        text.Node.At(Side.Right, end, 0, width, 60);
    }
}

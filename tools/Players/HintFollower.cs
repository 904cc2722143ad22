using System.Diagnostics;
using Calyra.Solitaire;

namespace Calyra.Players;

public enum FollowedGame { WON, CIRCLE, STUCK }

/// <summary>Does nothing but what the first hint says.</summary>
public static class HintFollower
{
    private const int VisitsOfCircle = 3;

    public static FollowedGame Play(Table table, SolitaireType type, int dealNumber, List<double> milliseconds)
    {
        table.Deal(type, dealNumber);
        return Play(table, milliseconds);
    }

    /// <summary>Goes on with the game on the table.</summary>
    /// <param name="milliseconds">Takes the time of every request.</param>
    public static FollowedGame Play(Table table, List<double> milliseconds)
    {
        var visits = new Dictionary<string, int>();
        while (table.Game.GameState == SolitaireGameState.DURING_GAME)
        {
            var board = Truths.Board(table.Game);
            visits[board] = visits.GetValueOrDefault(board) + 1;
            if (visits[board] == VisitsOfCircle) return FollowedGame.CIRCLE;

            var start = Stopwatch.GetTimestamp();
            var hints = table.AskForHints();
            milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);

            if (AreToTapStock(table, hints)) table.TapStock();
            else if (hints is [{ DropZone: { } zone } hint, ..]) table.Drag(hint.Card, zone);
            else return FollowedGame.STUCK;
        }
        return FollowedGame.WON;
    }

    /// <summary>To deal, or to turn the waste over.</summary>
    public static bool AreToTapStock(Table table, IReadOnlyList<HintData> hints) =>
        hints is [{ IsDeal: true }] || table.Ui.Notice == NotificationType.DEAL_FROM_STOCK;
}

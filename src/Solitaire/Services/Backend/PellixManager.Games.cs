namespace Calyra.Solitaire;

// What the player's games add to the present day.
public sealed partial class PellixManager
{
    // The guided first game counts like a solvable one, and only once.
    private static PellixDealKind KindOf(GameStartupData game) => DealKinds.Of(game.SolitaireType, game.PlayMode) ?? PellixDealKind.Solvable;
    private static bool WasCountedBefore(GameStartupData game) => game.PlayMode == PlayMode.ONBOARDING && Usage.FirstPartialGameOrOnboardingPlayed;

    public void IncrementDailyDeals() => Count(DailyColumn.DealsToday);

    public void IncrementDailyPlays() => Count(day =>
    {
        var game = GameManager.CurrentGameData!;
        if (WasCountedBefore(game)) return;
        day[DailyColumn.PlaysToday]++;
        day[PellixDailyJsonDataV4.ColumnOf(KindOf(game), DealKindFigure.Plays, today: true)]++;
        day[PellixDailyJsonDataV4.ColumnOf(game.SolitaireType, GameTypeFigure.Plays, today: true)]++;
    });

    public void IncrementDailyWins() => Count(day =>
    {
        day[DailyColumn.WinsToday]++;
        day[PellixDailyJsonDataV4.ColumnOf(KindOf(GameManager.CurrentGameData!), DealKindFigure.Wins, today: true)]++;
    });

    /// <summary>Adds what the game's clock has gone on since the last call.</summary>
    public void IncrementDailyPlayTime()
    {
        if (events.Value.Current is not { } day || Singletons.Instance.Game?.InGameStats is not { WasGamePlayed: true } game) return;

        // A new game's clock stands at 0 for a moment before its start is known here.
        var played = Math.Max(0, game.Timer - Usage.GameTimerAtLastPellixDailyEventUpdate);
        Usage.GameTimerAtLastPellixDailyEventUpdate = game.Timer;
        day[DailyColumn.PlayTimeToday] = Math.Min(Constants.NUMBER_OF_SECONDS_IN_DAY, day[DailyColumn.PlayTimeToday] + played);
        day[PellixDailyJsonDataV4.ColumnOf(KindOf(GameManager.CurrentGameData!), DealKindFigure.PlayTime, today: true)] += played;
    }
}

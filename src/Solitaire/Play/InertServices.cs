/*
 * Queries answer at once with false, null, empty lists or empty text, and commands leave
 * everything as it was. The exception is the journey countdown, worked out from the level stored
 * in CurrentJourneyLevel and the present game's statistics.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Services that the running game calls and that do nothing yet. Whoever builds one removes it here.

public sealed class JourneysManager
{
    public JourneyLevel? CurrentJourneyLevel { get; set; }

    /// <summary>
    /// A limit on moves wins over one on time. With 50 moves allowed and 53 made the result is -3;
    /// 12.7 seconds left become 12. Without a level or a limit it is 0 and Game isn't read, so 0
    /// alone doesn't mean that a limit is used up.
    /// </summary>
    public int GetCurrentJourneyLevelLeftTimeOrMoves() => CurrentJourneyLevel?.Objective switch
    {
        { RestrictingMoves: true } objective => objective.MaxMovesAllowed - Singletons.Instance.Game!.InGameStats.Moves,
        { RestrictingTime: true } objective => (int)(objective.MaxTimeAllowed - Singletons.Instance.Game!.InGameStats.Timer),
        _ => 0,
    };

    public IReadOnlyList<CardUIConnector> GetCardConnectorsThatShouldJump() => [];
    public IReadOnlyList<CardUIConnector> GetCardConnectorsThatShouldStopJumping() => [];
    public IReadOnlyList<CardUIConnector> GetCardConnectorsThatShouldJumpInLevelWon() => [];
    public bool ShouldShowObjectiveExplanation() => false;
    public string GetCurrentJourneyLevelObjectiveCountdownText() => "";
}

public sealed class BaseHintManager
{
    /// <summary>
    /// Callers must accept null, the answer for simulations and real requests alike.
    /// </summary>
    public HintData? SuggestHints(bool isSimulation) => null;
    public void UpdateSavedPreviousHints(bool undo) { }
}

public sealed class HintData(Card card)
{
    public Card Card { get; } = card;
    public bool HasFilter(HintFilter filter) => false;
}

public enum SolverWindowCloseReason { CLOSE_BUTTON_TAPPED, CARD_MANUALLY_MOVED, GAME_UNDO_TAPPED, END_GAME_WIN, END_GAME_LOSE, SOLVER_VALIDATION_ERROR }

public sealed class SolverManager
{
    /// <summary>
    /// Stays false even after InitializeForGame, so closing has nothing to undo.
    /// </summary>
    public bool IsSolverWindowOpen => false;
    public void InitializeForGame(BaseGameController game) { }
    public void CloseAndStopSolver(SolverWindowCloseReason closeReason) { }
}

public sealed class PellixManager
{
    public void IncrementDailyPlays() { }
}

public sealed class FirebaseAnalyticsManager
{
    public void LogCrashlytics(string line) { }
    public void SendOptionChangedEvent(OptionType optionType, string newValue) { }
    public void SendAchievementEvent(AchievementType achievement) { }
}

public sealed partial class GameCanvasUIManager
{
    public void ShowJourneyBanner() { }
    /// <summary>
    /// Drops its text, whether empty or not.
    /// </summary>
    public void ShowJourneyCountdown(string text) { }
}

using Calyra.Engine;

namespace Calyra.Solitaire;

public enum SolverMovesPlayingDirection { FORWARD, REWIND }

/// <summary>How often the player used each button under one solution.</summary>
public sealed class SolverPlayerTaps
{
    public int Forward { get; set; }
    public int Backward { get; set; }
    public int Autoplay { get; set; }
    public int Pause { get; set; }
}

// The solution on the table, move by move or by itself.
public sealed partial class SolverManager
{
    private const float SecondsBetweenLooks = 0.1f;

    private Routine? playback;

    public bool IsPlayingForwardMoves { get; private set; }

    public SolverPlayerTaps PlayerTaps { get; private set; } = new();

    public bool AreTherePreviousSolverMoves() => solverResult is { CurrMoveIndex: > 0 };

    private bool AreThereNextSolverMoves => solverResult is { } result && result.CurrMoveIndex < result.SolvingMoves.Count;

    /// <summary>The player explains itself on its first use.</summary>
    public static bool ShouldShowTutorial() => GameManager.GameManagerSnapshotData.SolverTimesUsed == 1;

    public void PlaySolvingMove(SolverMovesPlayingDirection direction)
    {
        PauseCurrentlyPlayingMoves();
        PerformSolverMove(direction);
    }

    public void AutoPlaySolvingMoves(SolverMovesPlayingDirection direction)
    {
        PauseCurrentlyPlayingMoves();
        IsPlayingForwardMoves = direction == SolverMovesPlayingDirection.FORWARD;
        playback = Run(PlayOn(direction));
    }

    public void PauseCurrentlyPlayingMoves()
    {
        if (playback is null) return;
        playback.Stop();
        playback = null;
        IsPlayingForwardMoves = false;
        Ui.SolverPlaybackChanged();
    }

    private IEnumerator<Wait?> PlayOn(SolverMovesPlayingDirection direction)
    {
        // The caller keeps this step before it can come to its end.
        yield return null;
        while (direction == SolverMovesPlayingDirection.FORWARD ? AreThereNextSolverMoves : AreTherePreviousSolverMoves())
        {
            PerformSolverMove(direction);
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
        PauseCurrentlyPlayingMoves();
    }

    /// <summary>Does nothing while cards move.</summary>
    private void PerformSolverMove(SolverMovesPlayingDirection direction)
    {
        if (!IsSolvingAllowed() || solverResult is not { } result) return;
        if (direction == SolverMovesPlayingDirection.FORWARD)
        {
            if (!AreThereNextSolverMoves) return;

            // The last move ends the game, and that closes the solver.
            game!.PerformSolverNextMove(result);
            result.CurrMoveIndex++;
        }
        else if (AreTherePreviousSolverMoves())
        {
            result.CurrMoveIndex--;
            game!.PerformSolverUndo(result);
        }
        Ui.SolverPlaybackChanged();
    }
}

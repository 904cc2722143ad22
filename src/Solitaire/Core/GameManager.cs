using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The centre of the running program: this install, its usage and the game on the table.</summary>
public sealed partial class GameManager : Component
{
    /// <summary>Counts releases. Stored with the install, so that the next release knows what it upgrades.</summary>
    public const int InternalVersionNumber = 70;

    public GameManager()
    {
        Singletons.Instance.GameManager = this;
        AppParams = CalyraCommon.GetApplicationParameters();
        GameManagerData = GameManagerData.ForFirstRun(AppParams, InternalVersionNumber);
        GameManagerSnapshotData = GameManagerSnapshotData.ForFirstRun();
    }

    public ApplicationParameters AppParams { get; }
    public GameManagerData GameManagerData { get; }
    public GameManagerSnapshotData GameManagerSnapshotData { get; }

    /// <summary>Null until the first game is asked for.</summary>
    public GameStartupData? CurrentGameData { get; set; }

    public int ExperimentalDifficultyLevel => GameManagerData.ExperimentalDifficultyLevel;

    public void RecordSolvableToggled() => GameManagerSnapshotData.TimesSolveableToggled++;

    /// <summary>Only the first time tells something.</summary>
    public void RecordSoundTurnedOff()
    {
        if (GameManagerSnapshotData.SoundOffAfterTime == -1)
            GameManagerSnapshotData.SoundOffAfterTime = Singletons.Instance.StatisticsManager.GetTotalPlayTimeSoFar();
    }

    /// <summary>Of the type on the table.</summary>
    public void ResetVegasCumulativeScore()
    {
        if (Singletons.Instance.Game is { } game) Singletons.Instance.StatisticsManager.ResetCumulativeScore(game.SolitaireType);
    }

    public void RecordOptionChanged(OptionType optionType, string newValue)
    {
        GameManagerSnapshotData.OptionChanged = true;
        Singletons.Instance.AnalyticsManager?.SendOptionChangedEvent(optionType, newValue);
    }

    public void GameWon() { }
    public void JourneyGameLost() { }
}

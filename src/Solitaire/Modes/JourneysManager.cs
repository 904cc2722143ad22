/*
 * Reads the limits of the level that was set and the running game's statistics to tell what is
 * left of it; the card hints, the explanation and the countdown text are fixed empty answers.
 */
namespace Calyra.Solitaire;

/// <summary>Knows the level that is played; no journey leads there yet.</summary>
public sealed class JourneysManager
{
    public JourneyLevel? CurrentJourneyLevel { get; set; }

    /// <summary>
    /// A move limit comes before a time limit: 100 allowed and 37 made leave 63. Seconds lose their
    /// fraction, and without a level or limit it is 0.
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

    /// <summary>The last one solved; -1 before the first.</summary>
    public int GetJourneyFarthestLevel(int journeyId) => Singletons.Instance.SaveLoadManager.LoadSpecificJourneyProgress(journeyId).LastSolvedLevel;
}

/*
 * Records a lost or quit level and decides whether the player is offered another deal.
 * JourneyLevelLost counts the loss and leaves its result in LevelLossData, which
 * DisplayJourneyLevelLost and TryADifferentDeal read later, so it has to run first. An accepted
 * deal goes into JourneysObjectivesAndLevelsData, where FindLevel picks it up at the next start.
 */
namespace Calyra.Solitaire;

// Who loses a level again and again is offered another deal for it, and then an easier one.
public sealed partial class JourneysManager
{
    /// <summary>
    /// Both are compared with the losses of the current deal: the first while the level's own deal
    /// is played, the second while a different one is.
    /// </summary>
    private const int CONSECUTIVE_LOSSES_TO_OFFER_DIFFERENT_DEAL = 2, CONSECUTIVE_LOSSES_TO_OFFER_EASIER_DIFFERENT_DEAL = 3;
    /// <summary>
    /// The range to which FindDifferentDeal clamps the difficulty it looks for.
    /// </summary>
    private const int EasiestDeals = 2, HardestDeals = 8;

    private int lossesInRow;

    /// <summary>Of the last lost level; none when its journey was over.</summary>
    public JourneyLevelLossData? LevelLossData { get; private set; }

    /// <param name="playerQuitJourneyMode">Left for a game that belongs to no journey.</param>
    public void JourneyLevelLost(GameStartupData lost, bool playerQuitJourneyMode)
    {
        // Cleared first, so that an early return leaves null, which DisplayJourneyLevelLost takes
        // as the end of the journey.
        LevelLossData = null;
        if (CurrentJourneyLevel is not { } level || FindRunning(lost.JourneyId) is null) return;
        var (id, number, generatorId) = (lost.JourneyId, lost.JourneyLevelId, level.JourneyGeneratorId);
        if (playerQuitJourneyMode)
        {
            Usage.JourneyTotalLevelsQuit++;
            Analytics.LogCrashlytics($"JourneyLevelQuit {number}");
            Analytics.SendJourneyLevelQuitEvent(id, number, generatorId);
        }
        else
        {
            Usage.JourneyTotalLevelsLost++;
            Analytics.LogCrashlytics($"JourneyLevelLost {number}");
            Analytics.SendJourneyLevelLostEvent(id, number, generatorId);
        }
        // Comes before FindOffer, which decides by the stored losses in a row.
        JourneysObjectivesAndLevelsData.LevelWasLost();
        // Goes by the deal's id, so a different deal of the same level counts as a level of its
        // own.
        if (!JourneysObjectivesAndLevelsData.FailedLevelsIds.Contains(generatorId))
        {
            Usage.JourneyDistinctLevelsQuitOrLost++;
            JourneysObjectivesAndLevelsData.LevelWasLostFirstTime(generatorId);
        }
        // The index is taken before the count goes up: 0, 1, 0 and so on. Quitting moves it on
        // too.
        LevelLossData = new JourneyLevelLossData(FindOffer(level), lossesInRow++ % 2);
    }

    /// <summary>
    /// The first case has to stay on top: once an easier deal is played, nothing more is offered,
    /// however often it is lost.
    /// </summary>
    private JourneyLevel? FindOffer(JourneyLevel level) => JourneysObjectivesAndLevelsData switch
    {
        { secondChanceEasierForCurrentLevel: true } => null,
        { secondChanceForCurrentLevel: true, numberOfConsecutiveLossesForCurrentDeal: >= CONSECUTIVE_LOSSES_TO_OFFER_EASIER_DIFFERENT_DEAL } =>
            FindDifferentDeal(level, easierLevel: true),
        { secondChanceForCurrentLevel: false, numberOfConsecutiveLossesForCurrentDeal: >= CONSECUTIVE_LOSSES_TO_OFFER_DIFFERENT_DEAL } =>
            FindDifferentDeal(level, easierLevel: false),
        _ => null,
    };

    /// <summary>With the same goal. The pool has deals of every second difficulty.</summary>
    private JourneyLevel? FindDifferentDeal(JourneyLevel level, bool easierLevel)
    {
        // Whole-number division rounds down to an even difficulty: 7 becomes 6, 1 becomes 0 and is
        // raised to 2, 9 becomes 8.
        var difficulty = Math.Clamp(level.LevelDifficulty / 2 * 2, EasiestDeals, HardestDeals);
        // From 6 this goes to 4, while 2 stays 2.
        if (easierLevel) difficulty = Math.Max(EasiestDeals, difficulty - 2);
        var deals = JourneyLevelFiles.SecondChances
            .Where(deal => deal.LevelDifficulty == difficulty && deal.Objective.ObjectiveType == level.Objective.ObjectiveType).ToList();
        var data = JourneysObjectivesAndLevelsData;
        // Unused deals come first. When all are used, one may return, but not the present second
        // chance; null means no offer.
        return deals.Find(deal => !data.usedDifferentDealLevelsIds.Contains(deal.JourneyGeneratorId))
            ?? deals.Find(deal => deal.JourneyGeneratorId != data.secondChanceLevel?.JourneyGeneratorId);
    }

    /// <summary>Call it when the end of the game is stored, and not when the next game already begins.</summary>
    public void DisplayJourneyLevelLost(GameStartupData lost)
    {
        if (LevelLossData is null) ShowThatJourneyEndedWhilePlaying(lost.JourneyId);
        else Ui.OpenWindow(WindowType.JOURNEY_LEVEL_LOSS, shouldPlaySfx: false);
    }

    /// <summary>
    /// Deals the same second chance again if one was taken, since FindLevel still finds it.
    /// </summary>
    public void RetryJourneyLevel() => StartCurrentJourneyLevel();

    public void TryADifferentDeal()
    {
        if (LevelLossData?.DifferentDeal is { } deal && GameManager.CurrentGameData is { } lost)
        {
            // CurrentJourneyLevel is still the lost one here, so the event names the lost deal,
            // not the new one.
            Analytics.SendJourneyDifferentDealClickedEvent(lost.JourneyId, lost.JourneyLevelId, CurrentJourneyLevel!.JourneyGeneratorId);
            // Has to precede the start, where FindLevel looks for the second chance. Without an
            // offer the level simply starts again.
            JourneysObjectivesAndLevelsData.PlayerTryingDifferentDeal(deal);
        }
        StartCurrentJourneyLevel();
    }
}

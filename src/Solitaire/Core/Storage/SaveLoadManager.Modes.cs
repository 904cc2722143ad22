/*
 * Loads and saves the player's progress: daily challenges, the Zivodaz Ura ladder, journeys,
 * stories and claimed rewards. Records pass through Load and Save, and Load moves a text that
 * can't be read to another key; only the claimed rewards are a plain list of numbers. Apart from
 * the import, nothing here flushes, so a save waits for a later flush.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// What the player reached in the modes, the stories and the theme rewards.
public sealed partial class SaveLoadManager
{
    public AllSolvedDailyChallengesAfter_109? LoadSolvedDailyChallenges() =>
        Load<AllSolvedDailyChallengesAfter_109>(SAVED_SOLVED_DAILY_CHALLENGES);
    public void SaveSolvedDailyChallenges(AllSolvedDailyChallengesAfter_109 challenges) => Save(SAVED_SOLVED_DAILY_CHALLENGES, challenges);

    public SolvedZivodazUraData? LoadSolvedZivodazUraDataV110() => Load<SolvedZivodazUraData>(SAVED_SOLVED_ZIVODAZ_URA_DATA_V110);
    public void SaveSolvedZivodazUraDataV110(SolvedZivodazUraData data) => Save(SAVED_SOLVED_ZIVODAZ_URA_DATA_V110, data);

    /// <summary>
    /// Braces are counted before anything is parsed, so an oversized text is turned down cheaply. A
    /// ladder without any solved type counts as empty and can't replace the present one.
    /// </summary>
    public static bool HoldsSolvedZivodazUraData(string text) =>
        IsOfOnePlayer(text) && RecordJson.Read<SolvedZivodazUraData>(text) is { solvedLevelsForSolitaireTypes.Count: > 0 };

    /// <inheritdoc cref="Import"/>
    public bool SaveImportedSolvedZivodazUraDataV110(string text) => Import(SAVED_SOLVED_ZIVODAZ_URA_DATA_V110, text, HoldsSolvedZivodazUraData);

    // Levels had eight challenges then.
    public bool IsSavedZivodazUraDataBeforeV110Exists() => Store.Has(SAVED_SOLVED_ZIVODAZ_URA_DATA_BEFORE_V110);
    /// <summary>
    /// Names an error source, so a failure is logged as an exception and not just as information.
    /// The damaged text also leaves this key, after which the old record no longer exists for the
    /// check above.
    /// </summary>
    public SolvedZivodazUraData? LoadSolvedZivodazUraDataBeforeV110() =>
        Load<SolvedZivodazUraData>(SAVED_SOLVED_ZIVODAZ_URA_DATA_BEFORE_V110, ErrorSource.CONVERT_ZIVODAZ_URA_OLD_PREFS_TO_V110);
    /// <summary>
    /// Call it only after the converted levels are saved under the V110 key: deleting keeps no
    /// copy.
    /// </summary>
    public void DeleteSolvedZivodazUraDataBeforeV110() => Store.Delete(SAVED_SOLVED_ZIVODAZ_URA_DATA_BEFORE_V110);

    public ZivodazUraTechData? LoadZivodazUraTechData() => Load<ZivodazUraTechData>(SAVED_ZIVODAZ_URA_TECH_DATA);
    public void SaveZivodazUraTechData(ZivodazUraTechData data) => Save(SAVED_ZIVODAZ_URA_TECH_DATA, data);

    /// <summary>
    /// Without a record this gives a new, empty object, which isn't stored until something saves
    /// it.
    /// </summary>
    public AllJourneysProgresses LoadAllJourneysProgresses() => Load<AllJourneysProgresses>(SAVED_JOURNEY_PROGRESS) ?? new AllJourneysProgresses();
    public JourneyProgress LoadSpecificJourneyProgress(int journeyId) => LoadAllJourneysProgresses().Of(journeyId);

    public void SaveJourneyProgress(JourneyProgress journeyProgress)
    {
        // All journeys share one record. It is read again and written back whole, so that saving
        // one journey keeps the others.
        var all = LoadAllJourneysProgresses();
        all.AddJourneyProgress(journeyProgress);
        Save(SAVED_JOURNEY_PROGRESS, all);
    }

    public JourneysObjectivesAndLevelsData LoadJourneysObjectivesAndLevelsData() =>
        Load<JourneysObjectivesAndLevelsData>(Journeys_OBJECTIVES_AND_LEVELS_DATA) ?? new JourneysObjectivesAndLevelsData();
    public void SaveJourneysObjectivesAndLevelsData(JourneysObjectivesAndLevelsData data) => Save(Journeys_OBJECTIVES_AND_LEVELS_DATA, data);

    public KivStoriesSavedData? LoadCollectibleCardsData() => Load<KivStoriesSavedData>(SAVED_COLLECTIBLE_CARDS_DATA);
    public void SaveCollectibleCardsData(KivStoriesSavedData data) => Save(SAVED_COLLECTIBLE_CARDS_DATA, data);

    public IReadOnlyList<int> LoadClaimedRewardsNumberData() =>
        CalyraCommon.ParseCommaSeparatedValues(Store.GetText(SAVED_CLAIMED_REWARDS_NUMBERS_PREF), []);
    /// <summary>
    /// Bypasses RecordJson; the text must stay in the form that ParseCommaSeparatedValues reads
    /// above.
    /// </summary>
    public void SaveClaimedRewardsNumberData(IEnumerable<int> rewards) =>
        Store.Set(SAVED_CLAIMED_REWARDS_NUMBERS_PREF, CalyraCommon.ConvertListOfIntegersToCommaSeperatedString(rewards));
    public void DeleteClaimedRewardsNumbersPrefs() => Store.Delete(SAVED_CLAIMED_REWARDS_NUMBERS_PREF);
}

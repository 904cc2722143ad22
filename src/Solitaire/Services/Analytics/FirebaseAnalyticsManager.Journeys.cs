/*
 * Reports the progress of a journey and the outcome of its levels. The public methods choose an
 * event name and pass through SendJourney, for the journey as a whole, or SendJourneyLevel, for
 * one of its levels. Those two do the conversion to counting from 1, so callers must pass the
 * program's own numbers, unconverted.
 */
namespace Calyra.Solitaire;

// Events of journeys. Journeys and levels count from 0 in the program and from 1 here.
public sealed partial class FirebaseAnalyticsManager
{
    public void SendFirstTimePlayingAnyJourney(int journeyId) => SendJourney("journey_first_time_played_any", journeyId);
    public void SendFirstTimePlayingSpecificJourney(int journeyId) => SendJourney("journey_first_time_played_specific", journeyId);
    public void SendJourneyFirstTokenAchievedEvent(int journeyId) => SendJourney("journey_first_token_achieved", journeyId);
    public void SendJourneySecondTokenAchievedEvent(int journeyId) => SendJourney("journey_second_token_achieved", journeyId);
    public void SendJourneyThirdTokenAchievedEvent(int journeyId) => SendJourney("journey_third_token_achieved", journeyId);
    public void SendJourneyTimeEndedWhilePlayingEvent(int journeyId) => SendJourney("journey_time_ended_while_playing", journeyId);
    /// <summary>
    /// Sent without an id, as there is no journey left to name.
    /// </summary>
    public void SendOutOfJourneysEvent() => Send("journey_out_of_journeys");

    public void SendJourneyLevelWonEvent(int journeyId, int journeyLevelNumber, string journeyLevelGeneratorId) =>
        SendJourneyLevel("journey_level_won", journeyId, journeyLevelNumber, journeyLevelGeneratorId);

    public void SendJourneyLevelLostEvent(int journeyId, int journeyLevelNumber, string journeyLevelGeneratorId) =>
        SendJourneyLevel("journey_level_lost", journeyId, journeyLevelNumber, journeyLevelGeneratorId);

    public void SendJourneyLevelQuitEvent(int journeyId, int journeyLevelNumber, string journeyLevelGeneratorId) =>
        SendJourneyLevel("journey_level_quit", journeyId, journeyLevelNumber, journeyLevelGeneratorId);

    public void SendJourneyDifferentDealClickedEvent(int journeyId, int journeyLevelNumber, string journeyLevelGeneratorId) =>
        SendJourneyLevel("journey_different_deal_clicked", journeyId, journeyLevelNumber, journeyLevelGeneratorId);

    public void SendJourneyDifferentDealLevelWonEvent(int journeyId, int journeyLevelNumber, string journeyLevelGeneratorId) =>
        SendJourneyLevel("journey_different_deal_level_won", journeyId, journeyLevelNumber, journeyLevelGeneratorId);

    /// <summary>
    /// The first journey, 0 in the program, is sent as 1.
    /// </summary>
    private void SendJourney(string name, int journeyId) => Send(name, ("journey_id", journeyId + 1));

    /// <summary>
    /// Journey and level share one number: journey 2 with level 4 gives 2 * 100 + 4 + 1 = 205. The
    /// hundreds come from the id counted from 0, so the first journey covers 1 to 100. Numbers stay
    /// distinct as long as levels run from 0 to 99; level 100 of one journey would equal level 0 of
    /// the next.
    /// </summary>
    private void SendJourneyLevel(string name, int journeyId, int levelNumber, string generatorId) =>
        Send(name, ("journey_level_number", journeyId * 100 + levelNumber + 1), ("journey_level_id", generatorId));
}

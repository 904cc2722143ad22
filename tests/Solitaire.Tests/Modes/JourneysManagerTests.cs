/*
 * Checks the calendar of journeys, a week each with an hour between them, and what is recorded
 * about their levels, without drawing any window. A Session is one run of the program and the
 * Store is what survives it, so a restart is a Dispose followed by Start on the same store. Sleep
 * moves the clock, Pass lets game time run, and JourneysManager is asked what it makes of the
 * result. The session's Ui only notes which windows would open; Opened reads and empties that
 * list, so where it is called decides what the next answer contains.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>When journeys come and go, and what becomes of a level that is lost, left or played beyond its time.</summary>
public sealed class JourneysManagerTests : IDisposable
{
    private const SolitaireType Klondike = SolitaireType.KLONDIKE_1_CARD;
    /// <summary>
    /// In seconds, the unit in which Sleep and the manager's remaining times count.
    /// </summary>
    private const int Hour = 3600, Day = 24 * Hour, Week = 7 * Day;

    /// <summary>
    /// Shared by all sessions of a test, so that a new session finds what the one before it saved.
    /// </summary>
    private readonly Store store = new();
    /// <summary>
    /// Replaced by tests that restart the program; Dispose closes the one that is current at the
    /// end.
    /// </summary>
    private Session session;

    public JourneysManagerTests() => session = Start();

    public void Dispose() => session.Dispose();

    private Session Start(DateTime? time = null)
    {
        var started = new Session(store, time);
        started.Ui.KnownWindows.UnionWith(Enum.GetValues<WindowType>());
        return started;
    }

    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;

    /// <summary>The windows that have opened since the last question.</summary>
    private string Opened()
    {
        var names = string.Join(' ', session.Ui.OpenedWindows);
        // Without this the next answer would repeat old windows. Some tests call Opened just to
        // drop what their preparation opened.
        session.Ui.OpenedWindows.Clear();
        return names;
    }

    /// <summary>Started anew, a level that is still played is lost.</summary>
    private void StartLevel()
    {
        Journeys.StartCurrentJourneyLevel();
        session.Pass(0.2f);
    }

    private void Lose()
    {
        // Level 5 allows 30 moves, and turning the stock over costs one as well: 24 cards, one
        // turn and 5 more cards make 30.
        for (var tap = 0; tap < 30; tap++) TapStock();
    }

    /// <summary>Turns it over when it is empty.</summary>
    private void TapStock()
    {
        if (session.Game.Stock!.NotEmpty) session.TapStock();
        else session.Game.StockClicked();
        session.Ui.FinishAnimations();
    }

    [Fact]
    public void ADamagedRecordDoesNotLeadOffTheMap()
    {
        Journeys.OpenClassicKlondikeJourney();
        // -1 means that nothing is solved yet. The largest int is the hardest damage, because the
        // level after it would overflow to a negative index.
        store.Set("SAVED_JOURNEY_PROGRESS", store.GetText("SAVED_JOURNEY_PROGRESS").Replace("\"_lastSolvedLevel\":-1", "\"_lastSolvedLevel\":2147483647"));
        Journeys.OpenClassicKlondikeJourney();
        // The level is held at index 59, the last of the 60, both on the map and in the game that
        // starts from it.
        Assert.Equal(59, Journeys.CurrentMapData!.CurrentLevelIndex);
        StartLevel();
        Assert.Equal(59, session.Manager.CurrentGameData!.JourneyLevelId);
    }

    [Fact]
    public void JourneysFollowEachOtherAnHourApart()
    {
        var start = session.Now;
        // -1 stands for no journey. The ids have gaps: 2 follows 0, so the next journey must not
        // be worked out as the current id plus one.
        Assert.Equal((0, 2, -1, Week), (Journeys.GetCurrentJourneyId(), Journeys.GetNextJourneyId(), Journeys.GetPreviousJourneyId(), Journeys.TimeUntillEndOfCurrentJourney()));
        foreach (var journey in JourneySetup.All)
        {
            Assert.Equal(journey.JourneyId, Journeys.GetCurrentJourneyId());
            // A journey is played with Klondike, so asking for it from Spider opens a question
            // instead of the map.
            Journeys.DisplayJourney(SolitaireType.SPIDER_SUIT1);
            Assert.Equal("SHOULD_OPEN_KLONDIKE_JOURNEY", Opened());
            Journeys.OpenClassicKlondikeJourney();
            Assert.Equal("JOURNEY_MAP", Opened());
            session.Sleep(Week - 1);
            // The end is tested to the second: with one second left the journey still runs, and
            // with none it is already the previous one.
            Assert.Equal(1, Journeys.TimeUntillEndOfCurrentJourney());
            session.Sleep(1);
            Assert.Equal((-1, journey.JourneyId), (Journeys.GetCurrentJourneyId(), Journeys.GetPreviousJourneyId()));

            // Until the player has seen it.
            for (var time = 0; time < 2; time++) Journeys.DisplayJourney(Klondike);
            Assert.Equal("PREVIOUS_JOURNEY_IS_OVER PREVIOUS_JOURNEY_IS_OVER", Opened());
            Journeys.PlayerSawJourneyTimeOverWindow();
            Journeys.DisplayJourney(Klondike);
            // No journey follows the last, so the window just opened is left in the list and
            // checked after the loop.
            if (journey == JourneySetup.All[^1]) break;
            Assert.Equal("NEXT_JOURNEY_AVAILABLE_IN", Opened());
            Assert.Equal(Hour, Journeys.TimeUntillStartOfNextJourney());
            session.Sleep(Hour);
        }
        Assert.Equal("MORE_JOURNEYS_SOON", Opened());
        // There is one pause fewer than there are journeys: two of them would take two weeks and
        // one hour.
        Assert.Equal(JourneySetup.All.Count * (Week + Hour) - Hour, (session.Now - start).TotalSeconds, 1.0);
    }

    [Fact]
    public void AClockThatWasAheadHoldsNoJourneyBack()
    {
        // The journey is finished on a date 500 weeks ahead. Counted from there the next one would
        // be centuries of levels away, so once the clock is back it has to run at once.
        session.Sleep(500 * Week);
        Journeys.OpenClassicKlondikeJourney();
        Journeys.FinishJourney();
        Assert.Equal(-1, Journeys.GetCurrentJourneyId());
        session.Sleep(-500 * Week);
        Assert.Equal(2, Journeys.GetCurrentJourneyId());

        // Now a journey is opened while the clock is ahead. Back in the present it gets one week
        // from now, not the 501 weeks up to the end first reckoned.
        session.Sleep(501 * Week);
        Journeys.OpenClassicKlondikeJourney();
        session.Sleep(-501 * Week);
        Journeys.OpenClassicKlondikeJourney();
        Assert.Equal((2, Week), (Journeys.GetCurrentJourneyId(), Journeys.TimeUntillEndOfCurrentJourney()));
        session.Sleep(Week);
        Assert.Equal(2, Journeys.GetPreviousJourneyId());
    }

    /// <summary>Two days of a journey are over when the clock goes wrong, again and again, and each time the program looks at it in another place first.</summary>
    [Theory]
    [InlineData(-2000, 0)]
    [InlineData(-2000, 30)]
    [InlineData(-8, 30)]
    [InlineData(-3, 0)]
    [InlineData(6, 0)]
    [InlineData(6, 30)]
    [InlineData(2000, 30)]
    public void AWrongClockEndsNoJourney(int daysAhead, int solved)
    {
        Journeys.OpenClassicKlondikeJourney();
        // A week and the hour after it lead exactly to the start of journey 2, the one under test.
        session.Sleep(Week + Hour);
        Journeys.PlayerSawJourneyTimeOverWindow();
        Journeys.OpenClassicKlondikeJourney();
        if (solved > 0) Journeys.SetCurrentJourneyLevel(solved + 1);
        session.Sleep(2 * Day);
        StartLevel();
        // Kept for the looks that report a loss or a win, because the current game changes when
        // the session restarts.
        var level = session.Manager.CurrentGameData!;
        Action[] looks =
        [
            () => Journeys.IsThereACurrentJourney(),
            Journeys.OpenClassicKlondikeJourney,
            () =>
            {
                Journeys.PlayerSawJourneyTimeOverWindow();
                Journeys.OpenClassicKlondikeJourney();
            },
            () =>
            {
                Journeys.JourneyLevelLost(level, playerQuitJourneyMode: false);
                Journeys.DisplayJourneyLevelLost(level);
            },
            () =>
            {
                session.SetFocus(false);
                session.Dispose();
                session = Start(session.Now);
            },
            () => Journeys.DisplayJourneyLevelWon(level, Journeys.JourneyLevelWon(level)),
        ];
        // The row runs twice, so each look also comes after the traces that the others have left.
        foreach (var look in looks.Concat(looks))
        {
            session.Sleep(daysAhead * Day);
            look();
            // While the clock is wrong the journey may seem over, which gives -1, but it may never
            // have more than its week.
            Assert.InRange(Journeys.TimeUntillEndOfCurrentJourney(), -1, Week);
            look();
            session.Sleep(-daysAhead * Day);
            Assert.Equal(2, Journeys.GetCurrentJourneyId());
            // Two of the seven days were used, so at least five remain, less a minute for the time
            // the test itself takes. More may be left, but no more than a week.
            Assert.InRange(Journeys.TimeUntillEndOfCurrentJourney(), 5 * Day - 60, Week);
            // The farthest level is an index: 30 solved levels give 29. The look that wins a level
            // may add one, and winning the same level twice adds no second.
            Assert.InRange(Journeys.GetJourneyFarthestLevel(2), solved - 1, solved);
            // Takes back a level that the look may have won, so that each round starts alike.
            Journeys.SetCurrentJourneyLevel(solved + 1);
        }
        // However often the clock went wrong, the journey still has to end.
        session.Sleep(Week);
        Assert.Equal(2, Journeys.GetPreviousJourneyId());
    }

    /// <summary>Computers with an empty battery begin each day so.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AJourneyBegunWhileTheClockIsBehindGetsItsWeek(bool isFirstStart)
    {
        session.Sleep(-2000 * Day);
        // Either the journey was first recorded by a session with the right clock, or the store is
        // emptied so that the wrong clock is the first one seen.
        if (isFirstStart)
        {
            session.Dispose();
            store.DeleteAll();
            session = Start(session.Now);
        }
        Journeys.OpenClassicKlondikeJourney();
        Journeys.SetCurrentJourneyLevel(5);
        session.Sleep(2000 * Day);
        // The week counts from the moment the clock is right, and progress stays: being at level 5
        // means index 3 was the last one solved.
        Assert.Equal((0, Week, 3), (Journeys.GetCurrentJourneyId(), Journeys.TimeUntillEndOfCurrentJourney(), Journeys.GetJourneyFarthestLevel(0)));
        session.Sleep(Week);
        Assert.Equal(0, Journeys.GetPreviousJourneyId());
    }

    [Fact]
    public void WhoKeepsLosingGetsOtherDeals()
    {
        Journeys.OpenClassicKlondikeJourney();
        Journeys.SetCurrentJourneyLevel(5);
        StartLevel();
        Lose();
        Assert.Equal(JourneyLevelLossReason.MOVES, session.Game.JourneyLevelLossReason);
        // One loss brings no other deal yet; the second one does, and moves the animation on.
        Assert.Equal((null, 0), (Journeys.LevelLossData!.DifferentDeal, Journeys.LevelLossData.CurrentLossAnimationIndex));
        Assert.EndsWith("JOURNEY_LEVEL_LOSS", Opened());

        StartLevel();
        Lose();
        Assert.Equal(("K07-6982346", 1), (Journeys.LevelLossData.DifferentDeal?.JourneyGeneratorId, Journeys.LevelLossData.CurrentLossAnimationIndex));
        Journeys.TryADifferentDeal();
        session.Pass(0.2f);
        Assert.Equal("K07-6982346", Journeys.CurrentJourneyLevel!.JourneyGeneratorId);
        // Each new start loses the game in play. The first offer came after two losses; on the new
        // deal two are not enough, and the third brings the next offer.
        for (var times = 0; times < 2; times++) StartLevel();
        Assert.Null(Journeys.LevelLossData.DifferentDeal);
        StartLevel();
        Assert.Equal("K07-3093265", Journeys.LevelLossData.DifferentDeal?.JourneyGeneratorId);
        Journeys.TryADifferentDeal();
        session.Pass(0.2f);
        // Four more losses on the last deal bring no further offer. The level number stays 5
        // throughout, since only the cards change.
        for (var times = 0; times < 4; times++) StartLevel();
        Assert.Equal((null, "K07-3093265", 5), (Journeys.LevelLossData.DifferentDeal, Journeys.CurrentJourneyLevel.JourneyGeneratorId, Journeys.GetCurrentJourneyLevelNumberText()));
        Lose();

        // Each look at the map begins a new row of losses.
        for (var level = 6; level < 8; level++)
        {
            Journeys.SetCurrentJourneyLevel(level);
            StartLevel();
            Lose();
            Assert.Equal(0, Journeys.LevelLossData.CurrentLossAnimationIndex);
        }
    }

    [Fact]
    public void ALevelLeftForAnotherGameCountsAndShowsNothing()
    {
        Journeys.OpenClassicKlondikeJourney();
        StartLevel();
        Opened();
        session.Start(GameStartupData.SetNewGame(Klondike));
        // Leaving counts as one level quit and none lost, and no loss window opens.
        Assert.Equal(("", 1, 0), (Opened(), session.Manager.GameManagerSnapshotData.JourneyTotalLevelsQuit, session.Manager.GameManagerSnapshotData.JourneyTotalLevelsLost));
    }

    [Fact]
    public void AGameThatOutlivesItsJourneyKeepsItsLevelAndCountsForNothing()
    {
        Journeys.OpenClassicKlondikeJourney();
        Journeys.SetCurrentJourneyLevel(5);
        StartLevel();
        var level = Journeys.CurrentJourneyLevel;
        // Journey 2 is already running while the game on the table still belongs to journey 0.
        session.Sleep(Week + Hour);
        Assert.Equal(2, Journeys.GetCurrentJourneyId());
        Opened();
        Lose();
        // The lost game must not be booked on the new journey: the level stays, no loss is
        // recorded, and the player learns of the end instead.
        Assert.Equal((level, null), (Journeys.CurrentJourneyLevel, Journeys.LevelLossData));
        Assert.Equal("PREVIOUS_JOURNEY_IS_OVER", Opened());
    }

    /// <summary>A level that was left when the program ended.</summary>
    [Theory]
    [InlineData(0, false, PlayMode.JOURNEY, true)]
    [InlineData(0, true, PlayMode.JOURNEY, false)]
    [InlineData(Week, false, PlayMode.SOLVABLE, false)]
    public void ALeftLevelComesBackWhileItsJourneyRuns(int secondsAway, bool hasNewDeal, PlayMode mode, bool isSameBoard)
    {
        Journeys.OpenClassicKlondikeJourney();
        StartLevel();
        // One move makes the board differ from a fresh deal, so an equal board later proves that
        // the saved game came back.
        session.TapStock();
        session.SetFocus(false);
        var (board, time) = (session.Board, session.Now.AddSeconds(secondsAway));
        // Gives the saved game a seed that its level does not have. The level is then dealt anew,
        // still as a journey game, with its own seed.
        if (hasNewDeal) store.Set("SAVED_GAME_0_109", store.GetText("SAVED_GAME_0_109").Replace($"\"seedNumber\":{Journeys.CurrentJourneyLevel!.SeedNumber}", "\"seedNumber\":1"));
        session.Dispose();
        session = Start(time);
        Assert.Equal((mode, isSameBoard), (session.Manager.CurrentGameData!.PlayMode, session.Board == board));
        if (mode == PlayMode.JOURNEY) Assert.Equal(session.Manager.CurrentGameData.SeedNumber, Journeys.CurrentJourneyLevel!.SeedNumber);
    }
}

/*
 * Takes a level from its start to its win. Start finds the deal, counts the start and requests the
 * game; SetCurrentJourneyLevel then has to put the level on the table before the game is made.
 * JourneyLevelWon records the win and prepares CurrentMapData, and DisplayJourneyLevelWon shows
 * that map afterwards, so the two are called in this order. The next level is the stored
 * LastSolvedLevel + 1, and FindLevel replaces its packaged deal with a second chance if the player
 * took one.
 */
namespace Calyra.Solitaire;

// The road of a level: started, played, won.
public sealed partial class JourneysManager
{
    /// <summary>
    /// Also makes the win of an already solved level count, which sets LastSolvedLevel to that
    /// level, even backwards.
    /// </summary>
    private bool isDebugging;

    /// <summary>The level on the table. Its game keeps it to the end, whatever becomes of the journey meanwhile.</summary>
    public JourneyLevel? CurrentJourneyLevel { get; set; }

    /// <summary>
    /// Loaded at the first read and then kept, so starts, wins and losses work on the same object.
    /// </summary>
    public JourneysObjectivesAndLevelsData JourneysObjectivesAndLevelsData => field ??= Singletons.Instance.SaveLoadManager.LoadJourneysObjectivesAndLevelsData();

    /// <summary>Of the level on the table, counted from 1.</summary>
    public int GetCurrentJourneyLevelNumberText() => (GameManager.CurrentGameData?.JourneyLevelId ?? 0) + 1;

    /// <summary>None after the last one.</summary>
    private JourneyLevel? FindLevel(JourneySetup journey, int number) =>
        JourneysObjectivesAndLevelsData is { secondChanceForCurrentLevel: true, secondChanceLevel: { } other } && number == ProgressOf(journey).LastSolvedLevel + 1
            ? other
            : journey.Levels.ElementAtOrDefault(number);

    /// <summary>
    /// The seed goes along because it later tells whether a game and a level are the same deal.
    /// </summary>
    private static GameStartupData GameOf(JourneySetup journey, int number, JourneyLevel level) =>
        GameStartupData.SetJourneyMode(level.SolitaireType, journey.JourneyId, number, level.SeedNumber);

    /// <summary>The game that was left when the program ended, or the present deal of its level. None when its journey is over.</summary>
    public GameStartupData? FindGameToResume(GameStartupData saved)
    {
        if (FindRunning(saved.JourneyId) is not { } journey) return null;
        // The first unsolved level counts, not the saved one. If level 6 was saved but is solved
        // by now, its seed differs from that of level 7, and a new game of level 7 is returned.
        var next = ProgressOf(journey).LastSolvedLevel + 1;
        if (FindLevel(journey, next) is not { } level) return null;
        return level.SeedNumber == saved.SeedNumber ? saved : GameOf(journey, next, level);
    }

    /// <summary>Call it before the game is made: its rules depend on the level. A level that is dealt again stays what it is.</summary>
    public void SetCurrentJourneyLevel(GameStartupData game)
    {
        // The seed stands for the deal. FindLevel might answer differently by now, as it depends
        // on the progress and the second chance.
        if (CurrentJourneyLevel?.SeedNumber == game.SeedNumber) return;
        // Searches all journeys, not just the running one, so a game whose journey has ended still
        // gets its level.
        if (JourneySetup.All.FirstOrDefault(journey => journey.JourneyId == game.JourneyId) is { } journey) CurrentJourneyLevel = FindLevel(journey, game.JourneyLevelId);
    }

    public void StartCurrentJourneyLevel()
    {
        // Look first puts down a time that has run out, so a journey that has just ended isn't
        // started again.
        if (JourneySchedule.Look().Current is { } journey) Start(journey, ProgressOf(journey).LastSolvedLevel + 1);
        else DisplayJourney(CurrentType);
    }

    /// <summary>Solved levels aren't played again.</summary>
    /// <returns>False for a level that isn't reached yet.</returns>
    public bool StartJourneyLevel(int levelNumber)
    {
        // True although nothing starts: false is kept for a level that is still out of reach.
        if (JourneySchedule.Look().Current is not { } journey) return true;
        var next = ProgressOf(journey).LastSolvedLevel + 1;
        if (levelNumber > next && !isDebugging) return false;
        // With LastSolvedLevel 4 the next is 5: level 6 gives false, 5 starts, and 3 gives true
        // without starting.
        if (levelNumber == next || isDebugging) Start(journey, levelNumber);
        return true;
    }

    private void Start(JourneySetup journey, int number)
    {
        var progress = ProgressOf(journey);
        // Level 0 can be started several times before it is solved, so the stored flag is needed
        // as well.
        var isFirst = number == 0 && !progress.FirstLevelStarted;
        // Has to come before FindLevel. In a new journey LastSolvedLevel is -1, so level 0 is the
        // next one, and a second chance left from an earlier journey would be dealt in its place.
        if (isFirst) JourneysObjectivesAndLevelsData.ClearSecondChanceData();
        // Past the last level there is nothing to start; the map stays open and nothing is
        // counted.
        if (FindLevel(journey, number) is not { } level) return;
        Ui.CloseWindow(WindowType.JOURNEY_MAP, shouldPlaySfx: true);
        if (isFirst)
        {
            Usage.JourneyDistinctJourneysPlayed++;
            Analytics.SendFirstTimePlayingSpecificJourney(journey.JourneyId);
            QueueGoal($"journey{journey.Name}_first_time_played_specific");
            progress.JourneyFirstLevelStarted();
        }
        // Counts each start that gets this far, but the block runs only when the count was still
        // 0.
        if (Usage.TimesJourneyLevelsWereStarted++ == 0)
        {
            Analytics.SendFirstTimePlayingAnyJourney(journey.JourneyId);
            QueueGoal(Constants.JOURNEY_FIRST_TIME_PLAYED_ANY_EVENT_NAME);
        }
        // The var pattern just names the day. LastPlayedDay belongs to this journey, so further
        // starts on the same day add nothing.
        if (GameManager.GetDaysSinceInstall() is var today && today != progress.LastPlayedDay)
        {
            Usage.JourneyDistinctDaysPlayed++;
            progress.LastPlayedDayIncrease(today);
        }
        GameManager.StartGameRequested(GameOf(journey, number, level));
    }

    // While it is played

    /// <summary>Moves count before time; 0 without a limit.</summary>
    public int GetCurrentJourneyLevelLeftTimeOrMoves() => CurrentJourneyLevel?.Objective switch
    {
        { RestrictingMoves: true } objective => objective.MaxMovesAllowed - Singletons.Instance.Game!.InGameStats.Moves,
        { RestrictingTime: true } objective => (int)(objective.MaxTimeAllowed - Singletons.Instance.Game!.InGameStats.Timer),
        _ => 0,
    };

    public string GetCurrentJourneyLevelObjectiveCountdownText()
    {
        // A limit can be overrun: 120 seconds allowed and 121.5 played give -1, shown as 0.
        var left = Math.Max(0, GetCurrentJourneyLevelLeftTimeOrMoves());
        return CurrentJourneyLevel?.Objective switch
        {
            { RestrictingMoves: true } => Ui.Localization.JourneyLevelRestrictionCountDown($"{left}"),
            { RestrictingTime: true } => Ui.Localization.JourneyLevelRestrictionCountDown(CalyraCommon.ConvertTimeFromSecondsToMMSS(left)),
            _ => "",
        };
    }

    /// <summary>Each kind of goal is explained once in the player's life.</summary>
    public bool ShouldShowObjectiveExplanation() =>
        CurrentJourneyLevel is { } level && !JourneysObjectivesAndLevelsData.SeenObjectiveTypes.Contains(level.Objective.ObjectiveType);

    public void ObjectiveWasSeen() => JourneysObjectivesAndLevelsData.ObjectiveTypeWasSeen(CurrentJourneyLevel!.Objective.ObjectiveType);

    // Won

    public JourneysEndGameUiData JourneyLevelWon(GameStartupData won)
    {
        var number = won.JourneyLevelId;
        Analytics.LogCrashlytics($"JourneyLevelWon {number}");
        if (FindRunning(won.JourneyId) is not { } journey) return new JourneysEndGameUiData(IsJourneyOver: true);
        // Has to be worked out before RecordWin, which raises LastSolvedLevel to this number.
        var isProgress = number > ProgressOf(journey).LastSolvedLevel || isDebugging;
        if (isProgress) RecordWin(journey, number);
        // The progress is read again after RecordWin, so the map includes this win: level 4 won
        // means 5 solved.
        CurrentMapData = new JourneyMapData(journey, ProgressOf(journey).LastSolvedLevel + 1, isProgress);
        return new JourneysEndGameUiData(IsJourneyOver: false);
    }

    private void RecordWin(JourneySetup journey, int number)
    {
        var (id, keys) = (journey.JourneyId, journey.Keys);
        // StageAfter wants the number of solved levels, hence + 1. Winning level 14, the third
        // key, gives StageAfter(15) = 1 badge; with 14 it would be 0.
        ProgressOf(journey).LevelSolved(number, journey.Levels.Count, keys.StageAfter(number + 1));
        Usage.JourneyLevelsCompleted++;
        Analytics.SendJourneyLevelWonEvent(id, number, CurrentJourneyLevel!.JourneyGeneratorId);
        if (JourneysObjectivesAndLevelsData.secondChanceForCurrentLevel)
            Analytics.SendJourneyDifferentDealLevelWonEvent(id, number, CurrentJourneyLevel!.JourneyGeneratorId);
        // Only levels with a key queue a goal: level 4 in the first journey gives
        // journey1_first_step_first_token.
        if (keys.PlaceOf(number) is >= 0 and var place) QueueGoal($"journey{journey.Name}_{NameOfKey(place)}");
        switch (keys.BadgeOf(number))
        {
            case JourneyBadgeType.BRONZE:
                Usage.JourneyBronzeCollected++;
                Analytics.SendJourneyFirstTokenAchievedEvent(id);
                break;
            case JourneyBadgeType.SILVER:
                Usage.JourneySilverCollected++;
                Analytics.SendJourneySecondTokenAchievedEvent(id);
                break;
        }
        // The third token hangs on the last level, not on the GOLD badge, by the same test that
        // sets Completed in LevelSolved.
        if (number == journey.Levels.Count - 1)
        {
            Usage.JourneyJourneysCompleted++;
            Analytics.SendJourneyThirdTokenAchievedEvent(id);
        }
        JourneysObjectivesAndLevelsData.LevelWasWon();
    }

    /// <summary>As in second_step_first_token.</summary>
    private static string NameOfKey(int place)
    {
        // Names both stages and steps, so it reaches as far as nine keys; a tenth would have stage
        // 3 and fall outside the array.
        string[] ordinals = ["first", "second", "third"];
        // Place 4 is stage 1, step 1: second_step_second_token. Place 5 is stage 1, step 2:
        // second_token_achieved.
        var (stage, step) = Math.DivRem(place, JourneyKeys.InStage);
        return step == JourneyKeys.InStage - 1 ? $"{ordinals[stage]}_token_achieved" : $"{ordinals[step]}_step_{ordinals[stage]}_token";
    }

    /// <summary>When the cards have left. There are no results that could come back later.</summary>
    public void DisplayJourneyLevelWon(GameStartupData won, JourneysEndGameUiData win)
    {
        Ui.CloseWindow(WindowType.END_GAME, shouldPlaySfx: false);
        // CurrentMapData was set by JourneyLevelWon, which does so only when the journey isn't
        // over.
        if (win.IsJourneyOver) ShowThatJourneyEndedWhilePlaying(won.JourneyId);
        else ShowMap(CurrentMapData!, shouldPlaySfx: false);
    }

    private void ShowThatJourneyEndedWhilePlaying(int journeyId)
    {
        Analytics.SendJourneyTimeEndedWhilePlayingEvent(journeyId);
        JourneyTimeIsOver(journeyId, GameManager.GetSecondsSinceInstall());
    }
}

/*
 * Builds the challenge calendar, chooses what to play next and records the results of won
 * challenges. Only solved challenges are stored; whether another is open or locked is worked out
 * from them on each request, so the two cannot drift apart. The stored results are loaded at the
 * first lookup and then shared by all methods, and GameWon updates and saves them. The calendar
 * list runs from the oldest day to today with ids ascending, and the searches for the focused and
 * the next challenge rely on that order.
 */
namespace Calyra.Solitaire;

/// <summary>
/// Three deals a day for each game type, from the first of last month until today. Each opens the next one of its day. All
/// days are those of the player's own clock.
/// </summary>
public sealed class DailyChallengeManager
{
    /// <summary>More than can be won while one of them is on the calendar. By their dates, a clock that is ahead would take them all.</summary>
    private const int MostSolvedToKeep = 400;

    private readonly List<SolitaireType> allSolitaireTypesWithChallenges =
        [.. CalyraCommon.GetApplicationParameters().AllGames.Where(type => Dictionaries.GamesDictionary[type].HasDailyChallengesMode)];

    /// <summary>
    /// Null until the first lookup. Use GetGameSolvedChallengesStats to reach it, which loads it
    /// when needed.
    /// </summary>
    private AllSolvedDailyChallengesAfter_109? solvedDailyChallenges;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;
    /// <summary>
    /// Read from the clock at each use, so it moves on at midnight while the program runs.
    /// </summary>
    private static int Today => CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow);
    private static int FirstDay => CalyraCommon.ConvertToJulianDate(CalcFirstDateToDisplay());

    public IReadOnlyList<SolitaireType> GetAllSolitaireTypesWithChallenges() => allSolitaireTypesWithChallenges;

    private static DateTime CalcFirstDateToDisplay()
    {
        var today = CalyraCommon.LocalNow.Date;
        // Goes to the first of this month before stepping back: 15 March gives 1 March, then 1
        // February. Stepping back first would shorten 31 March to the end of February.
        return today.AddDays(1 - today.Day).AddMonths(-1);
    }

    // The calendar

    public void DisplayDailyChallenges(DailyChallengeData? focusedChallengeData, SolitaireType solitaireType)
    {
        if (solitaireType.IsVegas())
        {
            Ui.OpenWindow(WindowType.SHOULD_OPEN_CLASSIC_CHALLENGES_INSTEAD_VEGAS);
            return;
        }
        Ui.DisplayDailyChallenges(Describe(solitaireType, focusedChallengeData));
    }

    /// <param name="focused">Null for the one on the table, or the next to be played.</param>
    public DailyChallengesUiData Describe(SolitaireType solitaireType, DailyChallengeData? focused = null)
    {
        var challenges = GetChallengesDataForCalendar(solitaireType);
        // The search for the last open challenge leaves out the very first entry of the calendar.
        focused ??= GetChallengeOnTable(solitaireType) ?? challenges.Skip(1).LastOrDefault(IsOpen);
        // Looks the challenge up again so that the window gets the entry with its current state.
        // If it is null or older than the calendar, the third entry from the end is taken, which
        // is today's first challenge.
        return new DailyChallengesUiData(solitaireType, challenges,
            challenges.Find(challenge => IsSame(challenge, focused)) ?? challenges[^Constants.NUMBER_OF_DAILY_CHALLENGES_PER_DAY]);
    }

    public void OpenClassicKlondikeChallengesInsteadVegas() => DisplayDailyChallenges(null, GameManager.KlondikeInsteadOfVegas);

    private DailyChallengeData? GetChallengeOnTable(SolitaireType type) =>
        GameManager.CurrentGameData is { } game && game.SolitaireType == type ? GetDailyChallengeDataForGame(game) : null;

    private static bool IsOpen(DailyChallengeData challenge) => challenge.State == ChallengeState.UNLOCKED;

    /// <summary>
    /// Leaves out game type and state: both must be of one type, and a record with an outdated
    /// state still matches. A null other equals nothing.
    /// </summary>
    private static bool IsSame(DailyChallengeData challenge, DailyChallengeData? other) =>
        (challenge.ChallengeDate, challenge.ChallengeId) == (other?.ChallengeDate, other?.ChallengeId);

    public List<DailyChallengeData> GetChallengesDataForCalendar(SolitaireType solitaireType)
    {
        var challenges = new List<DailyChallengeData>();
        for (var day = FirstDay; day <= Today; day++)
        {
            var states = GetStatesOfDay(solitaireType, day);
            for (var id = 0; id < states.Length; id++) challenges.Add(new DailyChallengeData(solitaireType, day, id, states[id]));
        }
        return challenges;
    }

    private ChallengeState[] GetStatesOfDay(SolitaireType type, int day)
    {
        var states = new ChallengeState[Constants.NUMBER_OF_DAILY_CHALLENGES_PER_DAY];
        // Must run in ascending order, since each state looks at the one before it. With only
        // challenge 0 solved, the day reads SOLVED, UNLOCKED, LOCKED.
        for (var id = 0; id < states.Length; id++)
            states[id] = GetSolvedChallengeStats(type, day, id) is not null ? ChallengeState.SOLVED
                : id == 0 || states[id - 1] == ChallengeState.SOLVED ? ChallengeState.UNLOCKED
                : ChallengeState.LOCKED;
        return states;
    }

    /// <returns>Null for games of other modes.</returns>
    public DailyChallengeData? GetDailyChallengeDataForGame(GameStartupData game) => game.PlayMode != PlayMode.DAILY_CHALLENGE ? null
        : new DailyChallengeData(game.SolitaireType, game.DailyChallengeDate, game.DailyChallengeSequenceId,
            GetSolvedChallengeStats(game.SolitaireType, game.DailyChallengeDate, game.DailyChallengeSequenceId) is null ? ChallengeState.UNLOCKED : ChallengeState.SOLVED);

    // Playing

    public static void StartDailyChallengeGame(DailyChallengeData challenge) =>
        GameManager.StartGameRequested(GameStartupData.SetDailyChallenge(challenge.SolitaireType, challenge.ChallengeDate, challenge.ChallengeId));

    public void StartNextDailyChallengeFromEndGame()
    {
        if (GetNextChallengeToPlay() is { } next) StartDailyChallengeGame(next);
        else DisplayDailyChallenges(null, GameManager.CurrentGameData!.SolitaireType);
    }

    /// <summary>The first open one from the day of the present game on, else the last one before that day.</summary>
    public DailyChallengeData? GetNextChallengeToPlay() => GameManager.CurrentGameData is { } game ? GetNextChallengeAfter(game) : null;

    private DailyChallengeData? GetNextChallengeAfter(GameStartupData game)
    {
        var open = GetChallengesDataForCalendar(game.SolitaireType).FindAll(IsOpen);
        // Works because the list is in date order. After a game on day 12, open challenges on days
        // 10, 12 and 14 give day 12; with only 8 and 10 open, it gives 10.
        return open.Find(challenge => challenge.ChallengeDate >= game.DailyChallengeDate) ?? open.LastOrDefault();
    }

    // Results

    private SolvedDailyChallengesForGameTypeAfter_109? GetGameSolvedChallengesStats(SolitaireType solitaireType) =>
        (solvedDailyChallenges ??= LoadSolvedChallenges()).ChallengesForGameType.Find(game => game.SolitaireType == solitaireType);

    /// <summary>
    /// Null means not solved: the mere presence of a record makes a challenge count as solved,
    /// whatever its results are.
    /// </summary>
    public SolvedDailyChallenge? GetSolvedChallengeStats(SolitaireType solitaireType, int date, int challengeId) =>
        GetGameSolvedChallengesStats(solitaireType)?.SolvedChallenges.Find(challenge => challenge.Date == date && challenge.Id == challengeId);

    private AllSolvedDailyChallengesAfter_109 LoadSolvedChallenges()
    {
        var stored = Storage.LoadSolvedDailyChallenges() ?? new AllSolvedDailyChallengesAfter_109();
        var games = stored.ChallengesForGameType;
        // Gives each type an entry, because Record adds only to an existing one. The new entries
        // reach storage with the next win.
        foreach (var type in allSolitaireTypesWithChallenges)
            if (!games.Exists(game => game.SolitaireType == type)) games.Add(new SolvedDailyChallengesForGameTypeAfter_109 { SolitaireType = type });
        return stored;
    }

    public DailyChallengesEndGameUiData GameWon(GameStartupData won, EndGameStatsData endGameStats, InGameStatistics inGameStatistics)
    {
        // Has to be read before Record changes the results. It also loads them, so the field is
        // not null when saved below. A first win of challenge 0 goes from UNLOCKED, LOCKED, LOCKED
        // to SOLVED, UNLOCKED, LOCKED, with 1 as the next id.
        var before = GetStatesOfDay(won.SolitaireType, won.DailyChallengeDate);
        Record(won, endGameStats.TotalScore, inGameStatistics);
        var after = GetStatesOfDay(won.SolitaireType, won.DailyChallengeDate);
        Storage.SaveSolvedDailyChallenges(solvedDailyChallenges!);
        return new DailyChallengesEndGameUiData(won.DailyChallengeSequenceId,
            GetNextChallengeAfter(won) is { } next && next.ChallengeDate == won.DailyChallengeDate ? next.ChallengeId : -1, before, after);
    }

    private void Record(GameStartupData won, int score, InGameStatistics game)
    {
        if (GetGameSolvedChallengesStats(won.SolitaireType) is not { SolvedChallenges: var solved }) return;
        if (GetSolvedChallengeStats(won.SolitaireType, won.DailyChallengeDate, won.DailyChallengeSequenceId) is not { } best)
        {
            solved.Add(best = new SolvedDailyChallenge { Date = won.DailyChallengeDate, Id = won.DailyChallengeSequenceId });
            // New records go to the end, so those added first are dropped: at 401 one is removed.
            // Below the limit the difference is negative, and Max turns it into 0, since
            // RemoveRange throws on a negative count.
            solved.RemoveRange(0, Math.Max(0, solved.Count - MostSolvedToKeep));
        }
        // A stored 0 means no value, so even a negative first score is taken: -20 replaces 0, and
        // a later 5 replaces -20.
        if (best.Score == 0 || best.Score < score) best.Score = score;
        best.Moves = Fewer(best.Moves, game.Moves);
        best.Time = Fewer(best.Time, game.Timer);
    }

    /// <summary>
    /// Without the check for 0 an unset value would win each comparison and stay 0. Fewer(0, 90) is
    /// 90, and so is Fewer(90, 120).
    /// </summary>
    private static int Fewer(int best, int value) => best == 0 ? value : Math.Min(best, value);

    /// <summary>
    /// Counts the challenge just won only if GameWon has run before. None or all three solved, or a
    /// type without an entry, end in the default case.
    /// </summary>
    public EndGameDailyChallengeMessageType MapEndGameDailyChallengeMessageType(SolitaireType solitaireType, int date) =>
        date != Today ? EndGameDailyChallengeMessageType.TRY_NEW_CHALLENGE
        : GetGameSolvedChallengesStats(solitaireType)?.SolvedChallenges.Count(challenge => challenge.Date == date) switch
        {
            1 => EndGameDailyChallengeMessageType.TWO_MORE_CHALLENGES_FOR_TODAY,
            2 => EndGameDailyChallengeMessageType.ONE_MORE_CHALLENGE_FOR_TODAY,
            _ => EndGameDailyChallengeMessageType.TRY_NEW_CHALLENGE,
        };
}

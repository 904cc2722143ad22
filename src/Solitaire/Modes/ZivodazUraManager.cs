/*
 * Joins the deals of a game type with the player's saved wins to make its ladder, and records new
 * wins. GetLevels builds the levels, and Describe packs them with the chosen level for the screen.
 * Progress is read from storage at the first question and then kept in solvedZivodazUraData, which
 * GameWon changes and saves. LoadProgress repairs what it reads, so later code can index the four
 * challenges of a level and find a record for every type with this mode.
 */
namespace Calyra.Solitaire;

/// <summary>
/// A ladder of 500 levels for each game type. A level has four deals, of which three must be won. 350 levels are open from
/// the beginning, the others one after another.
/// </summary>
public sealed class ZivodazUraManager
{
    /// <summary>
    /// Level ids count from 0, so the code below compares with 349 for the last level open from the
    /// beginning and with 499 for the last of the ladder.
    /// </summary>
    private const int NUMBER_OF_REGULAR_LEVELS = 350, NUMBER_OF_ALL_LEVELS = 500, ChallengesInLevel = Constants.NUMBER_OF_CHALLENGES_IN_ZIVODAZ_URA_LEVEL;
    private const float EASY_FREECELL_DIFFICULTY = 0.1f;

    private readonly List<SolitaireType> allSolitaireTypesWithZivodazUraMode =
        [.. CalyraCommon.GetApplicationParameters().AllGames.Where(type => Dictionaries.GamesDictionary[type].HasZivodazUraMode)];

    private readonly ZivodazUraTechData zivodazUraTechData = Storage.LoadZivodazUraTechData() ?? new ZivodazUraTechData();
    /// <summary>
    /// Null until progress is first asked for. GetSolvedLevelsDataForSolitaireType fills it, so
    /// code that saves it has to go through that method first.
    /// </summary>
    private SolvedZivodazUraData? solvedZivodazUraData;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;

    public IReadOnlyList<SolitaireType> GetAllSolitaireTypesWithZivodazUraMode() => allSolitaireTypesWithZivodazUraMode;

    // The ladder

    public void DisplayZivodazUraScreen(SolitaireType solitaireType)
    {
        if (solitaireType.IsVegas()) Ui.OpenWindow(WindowType.SHOULD_OPEN_CLASSIC_ZIVODAZ_URA_INSTEAD_VEGAS);
        else if (!allSolitaireTypesWithZivodazUraMode.Contains(solitaireType)) Ui.OpenWindow(WindowType.ZIVODAZ_URA_NOT_AVIABLE_FOR_THIS_GAME);
        else if (Describe(solitaireType, zivodazUraTechData.showHelpWhenScreenOpens) is { } ladder)
        {
            Ui.DisplayZivodazUra(ladder);
            // The flag is cleared and saved once a ladder was shown with help. A type without
            // levels opens nothing and leaves it set.
            if (!zivodazUraTechData.showHelpWhenScreenOpens) return;
            zivodazUraTechData.showHelpWhenScreenOpens = false;
            Storage.SaveZivodazUraTechData(zivodazUraTechData);
        }
    }

    /// <returns>Null for types without levels.</returns>
    public ZivodazUraUiData? Describe(SolitaireType solitaireType, bool showHelp = false) =>
        GetLevels(solitaireType) is { Count: > 0 } levels ? new ZivodazUraUiData(solitaireType, showHelp, ChooseLevel(levels), levels) : null;

    public void OpenClassicKlondikeChallengesInsteadVegas() => DisplayZivodazUraScreen(GameManager.KlondikeInsteadOfVegas);

    public static void StartZivodazUraGame(SolitaireType solitaireType, int levelId, int challengeId) =>
        GameManager.StartGameRequested(GameStartupData.SetZivodazUraChallenge(solitaireType, levelId, challengeId));

    /// <summary>
    /// A game of another mode or another type counts as no game, so it marks no challenge as
    /// current and doesn't influence the chosen level.
    /// </summary>
    private static GameStartupData? GetGameOnTable(SolitaireType type) =>
        GameManager.CurrentGameData is { PlayMode: PlayMode.ZIVODAZ_URA } game && game.SolitaireType == type ? game : null;

    /// <summary>
    /// A level takes eight numbers, a seed and a share for each of its four deals. Ids 0 to 348 are
    /// listed whatever was won. Id 349 is listed too, but as the first bonus level it ends the list
    /// until it is solved; then 350 appears, and so on. The place in the list equals the level id,
    /// which ChooseLevel relies on.
    /// </summary>
    public List<ZivodazUraLevelData> GetLevels(SolitaireType type)
    {
        var levels = new List<ZivodazUraLevelData>();
        // Without seeds or a progress record the list stays empty, which Describe turns into null.
        if (GameManager.DealChoice.GetZivodazUraSeedsForSolitaireType(type) is not { } numbers || GetSolvedLevelsDataForSolitaireType(type) is not { } progress) return levels;
        // A level without a record gives an empty group here. Should one level have two records,
        // the first counts, as it does in GetOrAddLevel.
        var solved = progress.solvedLevels.ToLookup(level => level.levelId);
        var current = GetGameOnTable(type)?.SeedNumber;

        // Each deal is followed by the share of players who win it.
        foreach (var deals in numbers.Chunk(2 * ChallengesInLevel).Take(NUMBER_OF_ALL_LEVELS))
        {
            // An incomplete group at the end of the numbers can't fill a level, and reading its
            // missing places would throw.
            if (deals.Length < 2 * ChallengesInLevel) break;
            var id = levels.Count;
            var isSolved = solved[id].FirstOrDefault()?.solvedChallenges;
            // The first deal's share stands for the whole level: if 35 of 100 players win it, the
            // difficulty is 0.65.
            levels.Add(new ZivodazUraLevelData(type, id, type == SolitaireType.EASY_FREECELL ? EASY_FREECELL_DIFFICULTY : (100 - deals[1]) / 100f,
                IsBonusLevel: id >= NUMBER_OF_REGULAR_LEVELS - 1, IsLastLevel: id == NUMBER_OF_ALL_LEVELS - 1,
                [.. Enumerable.Range(0, ChallengesInLevel).Select(place => new ZivodazUraChallengeData(isSolved?[place] == true, deals[2 * place] == current))]));
            if (levels[id] is { IsBonusLevel: true, IsSolved: false }) break;
        }
        return levels;
    }

    /// <summary>That of the game on the table; else the last one where something was won, or the one after it when it is solved.</summary>
    private static ZivodazUraLevelData ChooseLevel(List<ZivodazUraLevelData> levels) =>
        levels.Find(level => level.LevelId == GetGameOnTable(level.SolitaireType)?.ZivodazUraLevelId)
        ?? levels.LastOrDefault(level => level.AllChallenges.Any(challenge => challenge.IsSolved) || (level.LevelId > 0 && levels[level.LevelId - 1].IsSolved))
        ?? levels[0];

    // Progress

    /// <returns>Null for types that have no ladder.</returns>
    private SolvedZivodazUraForSolitaireType? GetSolvedLevelsDataForSolitaireType(SolitaireType solitaireType) =>
        (solvedZivodazUraData ??= LoadProgress()).solvedLevelsForSolitaireTypes.Find(progress => progress.solitaireType == solitaireType);

    private SolvedZivodazUraData LoadProgress()
    {
        // While an older save exists it is converted and the current one isn't read.
        // ConvertOlderForm deletes it, so the next start takes the other branch.
        var progress = Storage.IsSavedZivodazUraDataBeforeV110Exists() ? ConvertOlderForm() : Storage.LoadSolvedZivodazUraDataV110() ?? new SolvedZivodazUraData();
        var types = progress.solvedLevelsForSolitaireTypes;
        foreach (var level in types.SelectMany(type => type.solvedLevels)) FitToLevel(level.solvedChallenges);
        // An empty record for each missing type gives GameWon a place to write to, and makes a
        // type without wins differ from one without a ladder.
        foreach (var type in allSolitaireTypesWithZivodazUraMode)
            if (!types.Exists(progress => progress.solitaireType == type)) types.Add(new SolvedZivodazUraForSolitaireType { solitaireType = type });
        return progress;
    }

    /// <summary>A damaged record, or one from another device, may have more or less.</summary>
    private static void FitToLevel(List<bool> challenges)
    {
        while (challenges.Count < ChallengesInLevel) challenges.Add(false);
        // The loop above has made sure of at least four, so the count can't be negative: six
        // entries lose two, four lose none.
        challenges.RemoveRange(ChallengesInLevel, challenges.Count - ChallengesInLevel);
    }

    private static SolvedZivodazUraData ConvertOlderForm()
    {
        var converted = Storage.LoadSolvedZivodazUraDataBeforeV110() is { } old ? ConvertSolvedZivodazUraDataToV110Format(old) : new SolvedZivodazUraData();
        // Saved before the older form is deleted: if the program stops between the two steps, the
        // older form is still there to be converted again.
        Storage.SaveSolvedZivodazUraDataV110(converted);
        Storage.DeleteSolvedZivodazUraDataBeforeV110();
        return converted;
    }

    /// <summary>Levels had eight challenges then: each becomes two.</summary>
    public static SolvedZivodazUraData ConvertSolvedZivodazUraDataToV110Format(SolvedZivodazUraData old) => new()
    {
        solvedLevelsForSolitaireTypes = [.. old.solvedLevelsForSolitaireTypes
            .Select(type => new SolvedZivodazUraForSolitaireType { solitaireType = type.solitaireType, solvedLevels = [.. type.solvedLevels.SelectMany(SplitOlderLevel)] })
            .Where(type => type.solvedLevels.Count > 0)],
    };

    /// <summary>
    /// Old level 7 becomes level 14 from its first four challenges and level 15 from its last four.
    /// A half without a win gets no record, and a level that doesn't have exactly eight challenges
    /// is dropped.
    /// </summary>
    private static IEnumerable<SolvedZivodazUraLevelData> SplitOlderLevel(SolvedZivodazUraLevelData old) =>
        old.solvedChallenges is not { Count: 2 * ChallengesInLevel } challenges ? []
        : challenges.Chunk(ChallengesInLevel)
            .Select((half, place) => new SolvedZivodazUraLevelData { levelId = 2 * old.levelId + place, solvedChallenges = [.. half] })
            .Where(level => level.solvedChallenges.Contains(true));

    /// <summary>Counted from 1; -1 before the first win.</summary>
    public int GetHighestLevelReached(SolitaireType solitaireType) =>
        GetSolvedLevelsDataForSolitaireType(solitaireType)?.solvedLevels.Where(level => level.levelId is >= 0 and < NUMBER_OF_ALL_LEVELS)
            .Select(level => level.levelId + 1).DefaultIfEmpty(-1).Max() ?? -1;

    public ZivodazUraEndGameUiData GameWon(GameStartupData won)
    {
        // Has to come before the save, because this call loads the progress if nothing has asked
        // for it yet. The type must have a ladder.
        var challenges = GetOrAddLevel(won.SolitaireType, won.ZivodazUraLevelId).solvedChallenges;
        challenges[won.ZivodazUraChallengeId] = true;
        Storage.SaveSolvedZivodazUraDataV110(solvedZivodazUraData!);

        // With three wins needed, the second win leaves 1 and the third 0. A fourth gives -1,
        // which sends no event and is shown as 0.
        var left = Constants.NUMBER_OF_SOLVES_TO_UNLOCK_NEXT_ZIVODAZ_URA_LEVEL - challenges.Count(isSolved => isSolved);
        if (left == 0) Singletons.Instance.AnalyticsManager.SendZivodazUraLevelCompletedEvent(won.SolitaireType, won.ZivodazUraLevelId + 1);
        return new ZivodazUraEndGameUiData(Describe(left, won.ZivodazUraLevelId), won.ZivodazUraLevelId, won.ZivodazUraChallengeId, challenges, Math.Max(0, left));
    }

    /// <summary>
    /// The test of what is left comes first, so that an unsolved level 349 or 499 isn't announced
    /// as completed.
    /// </summary>
    private static EndGameNotificationType Describe(int left, int levelId) => levelId switch
    {
        _ when left > 0 => EndGameNotificationType.ZIVODAZ_URA_GAME_SOLVED,
        NUMBER_OF_REGULAR_LEVELS - 1 => EndGameNotificationType.ZIVODAZ_URA_FIRST_BONUS_LEVEL_UNLOCKED,
        NUMBER_OF_ALL_LEVELS - 1 => EndGameNotificationType.ZIVODAZ_URA_ALL_LEVELS_COMPLETED,
        _ => EndGameNotificationType.ZIVODAZ_URA_LEVEL_COMPLETED,
    };

    /// <summary>
    /// A new record starts with four unsolved challenges. Both callers mark a win in it before they
    /// save, which keeps levels without a win out of the storage.
    /// </summary>
    private SolvedZivodazUraLevelData GetOrAddLevel(SolitaireType type, int levelId)
    {
        var levels = GetSolvedLevelsDataForSolitaireType(type)!.solvedLevels;
        if (levels.Find(level => level.levelId == levelId) is { } known) return known;
        var added = new SolvedZivodazUraLevelData { levelId = levelId };
        FitToLevel(added.solvedChallenges);
        levels.Add(added);
        return added;
    }

    public void Debug_UnlockAllBonusLevelsForCurrentSolitaireType(SolitaireType solitaireType)
    {
        // Starts at 349 because that level must be solved before GetLevels goes on to 350.
        for (var id = NUMBER_OF_REGULAR_LEVELS - 1; id < NUMBER_OF_ALL_LEVELS; id++)
        {
            var challenges = GetOrAddLevel(solitaireType, id).solvedChallenges;
            // Must be read before the loop writes. A level without wins gets all four, one with
            // wins gets the first places up to the number needed and keeps its others.
            var isNew = !challenges.Contains(true);
            for (var place = 0; place < (isNew ? ChallengesInLevel : Constants.NUMBER_OF_SOLVES_TO_UNLOCK_NEXT_ZIVODAZ_URA_LEVEL); place++) challenges[place] = true;
        }
        Storage.SaveSolvedZivodazUraDataV110(solvedZivodazUraData!);
    }
}

/*
 * Describes the next game to deal or load as one immutable record. The static operations fill in
 * the type, the mode and the ids which that mode needs; most then end in WithSeedNumber, which
 * hands the filled record to GetSeedNumber to find the deal. Onboarding leaves the seed at -1, a
 * journey takes its caller's number, and a saved game brings its own. Options, statistics and deal
 * choice come from the Singletons of the current thread, so those services must be in place before
 * a game is requested.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Which game is played next: made by one of the operations below, then never changed. Ids are -1 where they don't apply.</summary>
public sealed record GameStartupData
{
    public required SolitaireType SolitaireType { get; init; }
    public required PlayMode PlayMode { get; init; }
    /// <summary>
    /// Outranks PlayMode when the seed is chosen, whether the mode beside it is RANDOM or SOLVABLE.
    /// </summary>
    public bool DealEasyIntroductionGame { get; init; }
    public int NumberedGameId { get; init; } = -1;

    /// <summary>Day number.</summary>
    public int DailyChallengeDate { get; init; } = -1;
    public int DailyChallengeSequenceId { get; init; } = -1;
    public int ZivodazUraLevelId { get; init; } = -1;
    public int ZivodazUraChallengeId { get; init; } = -1;
    public int OnboardingChapterNumber { get; init; } = -1;
    public int JourneyId { get; init; } = -1;
    public int JourneyLevelId { get; init; } = -1;

    /// <summary>The deal number.</summary>
    public int SeedNumber { get; init; } = -1;

    /// <summary>Loaded instead of dealt.</summary>
    public SavedGame? SavedGame { get; init; }
    /// <summary>
    /// Set by SetSavedGame together with SavedGame, so a restart made there answers true to IsLoad
    /// as well as to IsRestart.
    /// </summary>
    public SaveSlotType? SaveSlot { get; init; }

    public bool IsLoad => SavedGame is not null;
    public bool IsRestart => SaveSlot == SaveSlotType.RESTART;
    public bool IsVegasGame => SolitaireType.IsVegas();

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static DealChoice DealChoice => GameManager.DealChoice;

    public static GameStartupData SetNewGame(SolitaireType solitaireType)
    {
        // Either the option or a losing streak that has reached the limit is enough. The streak
        // runs over all games, not just over the type asked for. A type without solvable games is
        // still dealt as RANDOM.
        var isSolvableWanted = Singletons.Instance.OptionsManager.OnlySolvableGames
            || Singletons.Instance.StatisticsManager.CurrentLosingStreakForAllGames >= Constants.MAX_LOSING_STREAK_BEFORE_SOLVABLE_GAME;
        return new GameStartupData
        {
            SolitaireType = solitaireType,
            PlayMode = isSolvableWanted && Dictionaries.GamesDictionary[solitaireType].HasSolvableGames ? PlayMode.SOLVABLE : PlayMode.RANDOM,
            DealEasyIntroductionGame = DealChoice.ShouldDealEasyIntroductionGame(solitaireType),
        }.WithSeedNumber();
    }

    /// <summary>Of the type on the table.</summary>
    public static GameStartupData SetNumberedGame(int numberedGameId) => new GameStartupData
    {
        SolitaireType = Singletons.Instance.Game!.SolitaireType,
        PlayMode = PlayMode.NUMBERED,
        NumberedGameId = numberedGameId,
    }.WithSeedNumber();

    /// <summary>
    /// The seed is looked up from type, day and sequence id together, so all three have to be set
    /// before WithSeedNumber runs.
    /// </summary>
    public static GameStartupData SetDailyChallenge(SolitaireType solitaireType, int dailyChallengeDate, int dailyChallengeSequenceId) => new GameStartupData
    {
        SolitaireType = solitaireType,
        PlayMode = PlayMode.DAILY_CHALLENGE,
        DailyChallengeDate = dailyChallengeDate,
        DailyChallengeSequenceId = dailyChallengeSequenceId,
    }.WithSeedNumber();

    public static GameStartupData SetZivodazUraChallenge(SolitaireType solitaireType, int zivodazUraLevelId, int zivodazUraLevelChallengeId) => new GameStartupData
    {
        SolitaireType = solitaireType,
        PlayMode = PlayMode.ZIVODAZ_URA,
        ZivodazUraLevelId = zivodazUraLevelId,
        ZivodazUraChallengeId = zivodazUraLevelChallengeId,
    }.WithSeedNumber();

    /// <summary>
    /// The number decides the deal just for PlayMode.NUMBERED: 1234 then becomes both
    /// NumberedGameId and SeedNumber. In other modes it is stored, but the seed comes from that
    /// mode's own rule.
    /// </summary>
    public static GameStartupData SetAchievement(SolitaireType solitaireType, PlayMode playMode, int numberedGameId) => new GameStartupData
    {
        SolitaireType = solitaireType,
        PlayMode = playMode,
        NumberedGameId = numberedGameId,
    }.WithSeedNumber();

    /// <summary>Chapters have deals of their own.</summary>
    public static GameStartupData SetOnboardingMode(SolitaireType solitaireType, int onboardingChapterNumber) => new()
    {
        SolitaireType = solitaireType,
        PlayMode = PlayMode.ONBOARDING,
        OnboardingChapterNumber = onboardingChapterNumber,
    };

    /// <summary>
    /// Doesn't call WithSeedNumber, since GetSeedNumber has no case for journeys: its default would
    /// replace the level's seed with that of some solvable deal.
    /// </summary>
    public static GameStartupData SetJourneyMode(SolitaireType solitaireType, int journeyId, int journeyLevelId, int seedNumber) => new()
    {
        SolitaireType = solitaireType,
        PlayMode = PlayMode.JOURNEY,
        JourneyId = journeyId,
        JourneyLevelId = journeyLevelId,
        SeedNumber = seedNumber,
    };

    /// <summary>Without a readable game in the slot a new one is dealt.</summary>
    public static GameStartupData SetSavedGame(SaveSlotType saveSlotType)
    {
        // The replacement keeps to the type of the current game, or takes the first type when
        // there is none yet. It comes without SavedGame and SaveSlot, so even a failed restart
        // answers false to IsRestart.
        if (Singletons.Instance.SaveLoadManager.LoadGameData(saveSlotType) is not { } saved)
            return SetNewGame(GameManager.CurrentGameData?.SolitaireType ?? GameManager.FirstGameType);

        // Stays null for other modes and when the text yields no challenge; IsComplete and both
        // daily ids below depend on that.
        var challenge = saved.playMode == PlayMode.DAILY_CHALLENGE ? RecordJson.Read<DailyChallenge>(saved.savedDailyChallengeJson) : null;
        // Cards and seed survive even if the mode doesn't. A daily game whose challenge is null
        // becomes SOLVABLE with day and sequence id -1, yet keeps its saved seed. For a numbered
        // game the seed is also the game's number, as GetSeedNumber returns NumberedGameId
        // unchanged, so the id is recovered from there.
        return new GameStartupData
        {
            SolitaireType = saved.gameType,
            PlayMode = IsComplete(saved, challenge) ? saved.playMode : PlayMode.SOLVABLE,
            SavedGame = saved,
            SaveSlot = saveSlotType,
            SeedNumber = saved.seedNumber,
            NumberedGameId = saved.playMode == PlayMode.NUMBERED ? saved.seedNumber : -1,
            DailyChallengeDate = challenge?.date ?? -1,
            DailyChallengeSequenceId = challenge?.id ?? -1,
            ZivodazUraLevelId = saved.zivodazUraLevelId,
            ZivodazUraChallengeId = saved.zivodazUraChallengeId,
            OnboardingChapterNumber = saved.onboardingChapterNumber,
            JourneyId = saved.journeyId,
            JourneyLevelId = saved.journeyLevelId,
        };
    }

    /// <summary>A game that has lost its place in its mode is an ordinary one, and its win still counts.</summary>
    private static bool IsComplete(SavedGame saved, DailyChallenge? challenge) => saved.playMode switch
    {
        PlayMode.DAILY_CHALLENGE => challenge is not null,
        PlayMode.ZIVODAZ_URA => saved is { zivodazUraLevelId: >= 0, zivodazUraChallengeId: >= 0 and < Constants.NUMBER_OF_CHALLENGES_IN_ZIVODAZ_URA_LEVEL },
        _ => Enum.IsDefined(saved.playMode),
    };

    /// <summary>
    /// Has to come after the initializer, because the seed is worked out from the ids already set.
    /// The result is a copy that differs in its seed alone.
    /// </summary>
    private GameStartupData WithSeedNumber() => this with { SeedNumber = GetSeedNumber(this) };

    /// <summary>
    /// Expects the ids of the game's mode to be filled in; an id left out is passed on as -1.
    /// SOLVABLE has no case of its own and is served by the default.
    /// </summary>
    public static int GetSeedNumber(GameStartupData game)
    {
        // Must precede the switch: an introduction game carries an ordinary mode, which would
        // otherwise pick an ordinary deal.
        if (game.DealEasyIntroductionGame) return GetIntroductionSeedNumber(game.SolitaireType);
        return game.PlayMode switch
        {
            PlayMode.NUMBERED => game.NumberedGameId,
            PlayMode.RANDOM => DealChoice.GetRandomSeedNumber(game.SolitaireType),
            PlayMode.DAILY_CHALLENGE =>
                DealChoice.GetDailyChallengeSeedNumber(game.SolitaireType, game.DailyChallengeDate, game.DailyChallengeSequenceId),
            PlayMode.ZIVODAZ_URA =>
                DealChoice.GetZivodazUraSeedNumber(game.SolitaireType, game.ZivodazUraLevelId, game.ZivodazUraChallengeId),
            _ => DealChoice.GetSolvableSeedNumber(game.SolitaireType),
        };
    }

    /// <summary>
    /// The number of easy games dealt so far serves as index into the type's list. With three
    /// seeds, counts 0, 1 and 2 take them in turn, and count 3 falls back to a solvable deal, as
    /// does a negative count. The count isn't advanced here.
    /// </summary>
    private static int GetIntroductionSeedNumber(SolitaireType type)
    {
        var introductions = Dictionaries.GamesDictionary[type].EasyIntroductionGamesSeeds;
        var dealt = Singletons.Instance.StatisticsManager.NumberOfEasyGamesDealt(type);
        return dealt >= 0 && dealt < introductions.Count ? introductions[dealt] : DealChoice.GetSolvableSeedNumber(type);
    }
}

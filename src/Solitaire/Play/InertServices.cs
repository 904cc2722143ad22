namespace Calyra.Solitaire;

// Services that the running game calls and that do nothing yet. Whoever builds one removes it here.

public sealed class JourneysManager
{
    public JourneyLevel? CurrentJourneyLevel { get; set; }
}

public sealed class BaseHintManager
{
    public HintData? SuggestHints(bool isSimulation) => null;
    public void UpdateSavedPreviousHints(bool undo) { }
}

public sealed class HintData(Card card)
{
    public Card Card { get; } = card;
    public bool HasFilter(HintFilter filter) => false;
}

public enum SolverWindowCloseReason { CLOSE_BUTTON_TAPPED, CARD_MANUALLY_MOVED, GAME_UNDO_TAPPED, END_GAME_WIN, END_GAME_LOSE, SOLVER_VALIDATION_ERROR }

public sealed class StatisticsManager
{
    public int CurrentLosingStreakForAllGames => 0;
    public int GetTotalPlayTimeSoFar() => 0;
    public int NumberOfEasyGamesDealt(SolitaireType type) => -1;
    public GameStatisticsAfter1_0_9? GetGameStatistics(SolitaireType type) => null;
}

public sealed class GameStatisticsAfter1_0_9
{
    public int TotalEasyGames { get; set; }
    public int IntTotalPlayed { get; set; }
}

public sealed class SolverManager
{
    public bool IsSolverWindowOpen => false;
    public void InitializeForGame(BaseGameController game) { }
    public void CloseAndStopSolver(SolverWindowCloseReason closeReason) { }
}

public sealed class AudioManager
{
    public void AutocompleStarted() { }
}

public sealed class PellixManager
{
    public void IncrementDailyPlays() { }
}

public sealed class FirebaseAnalyticsManager
{
    public void LogCrashlytics(string line) { }
    public void SendOptionChangedEvent(OptionType optionType, string newValue) { }
}

// Others are building these at this moment. When yours arrives, delete mine.

public sealed class SaveLoadManager
{
    public Options? LoadOptions() => null;
    public void SaveOptions(Options options) { }
    public IReadOnlyList<int>? GetPremadeGames(PlayMode playMode, SolitaireType solitaireType) => null;
    public SavedGame? LoadGameData(SaveSlotType saveSlotType) => null;
    public SavedCards? LoadCards(string savedCardsJson) => Calyra.Engine.RecordJson.Read<SavedCards>(savedCardsJson);
}

public sealed class SavedGame
{
    public PlayMode playMode;
    public SolitaireType gameType;
    public string savedDailyChallengeJson = "";
    public int seedNumber;
    public int zivodazUraLevelId;
    public int zivodazUraChallengeId;
    public int onboardingChapterNumber;
    public int journeyId;
    public int journeyLevelId;
    public string savedCardsJson = "";
    public string savedStatsJson = "";
    public string savedUndosJson = "";
}

public sealed class SavedCards
{
    public List<SavedCard> savedCards = [];
}

public sealed class SavedCard
{
    public int id;
    public ContainerType container;
    public int containerId;
    public CardPosition position;
    public Suit suit;
    public Rank rank;
    public bool isFacingFront;
}

public sealed class SavedStats
{
    public int score;
    public int moves;
    public int hints;
    public int undos;
    public int stockRedeals;
    public bool wasGamePlayed;
    public int time;
    public int taps;
    public int drags;
    public int unmovable;
}

public sealed class SavedUndos
{
    public List<SavedUndo> savedUndos = [];
}

public sealed class SavedUndo
{
    public int cardId;
    public ContainerType container;
    public int containerId;
    public char wasPreviousCardFacingFront = 'N';
    public bool _wasStockRedealed;
    public int numerator;
    public ContainerType destContainer;
    public int destContainerId = -1;
    public List<int> cardsMovedIds = [];
}

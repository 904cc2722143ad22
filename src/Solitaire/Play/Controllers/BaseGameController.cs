using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The running game: one object per deal. Games differ by their rules, and by the operations that their controllers
/// override where rules can't say it.
/// </summary>
public abstract partial class BaseGameController
{
    private Deck? deck;
    private bool firstTouchWasMade;
    private readonly GameManager gameManager = Singletons.Instance.GameManager;
    private readonly SolverManager? solverManager = Singletons.Instance.SolverManager;
    private readonly JourneysManager journeysManager = Singletons.Instance.JourneysManager;
    private readonly Timer timer = Singletons.Instance.Timer;

    protected BaseGameController(SolitaireType solitaireType)
    {
        Singletons.Instance.Game = this;
        SolitaireType = solitaireType;
        var row = Dictionaries.GamesDictionary[solitaireType];
        Rules = row.RulesSet();
        InGameStats = new InGameStatistics(solitaireType, Rules.ScoreRules);
        UndoManager = new UndoManager(this);
        Table.InitializeForGame(this, row.LayoutManager);
        solverManager?.InitializeForGame(this);
        HintManager = new BaseHintManager(this);

        // Views arise with their containers, and what arises first is drawn lowest.
        if (Rules.WastesAmount > 0) Waste = new Waste(0);
        if (Rules.StocksAmount > 0) Stock = new Stock(0);
        Foundations = [.. Enumerable.Range(0, Rules.FoundationsAmount).Select(id => new Foundation(id))];
        Piles = [.. Enumerable.Range(0, Rules.PilesAmount).Select(id => new Pile(id))];
        Cells = [.. Enumerable.Range(0, Rules.CellsAmount).Select(id => new Cell(id))];
    }

    protected IGameTable Table { get; } = Singletons.Instance.UIManager;

    public Stock? Stock { get; }
    public Waste? Waste { get; }
    public IReadOnlyList<Foundation> Foundations { get; }
    public IReadOnlyList<Pile> Piles { get; }
    public IReadOnlyList<Cell> Cells { get; }
    public BaseGameRules Rules { get; }
    public InGameStatistics InGameStats { get; }
    public UndoManager UndoManager { get; }
    public BaseHintManager HintManager { get; }
    public SolitaireType SolitaireType { get; }
    public SolitaireGameState GameState { get; private set; } = SolitaireGameState.INITIALIZING;
    public float LastPlayerTapTime { get; private set; }
    public bool HintWasUsedBeforeThisMove { get; private set; }
    public JourneyLevelLossReason JourneyLevelLossReason { get; protected set; } = JourneyLevelLossReason.NONE;

    protected Deck Deck => deck ?? throw new InvalidOperationException("a loaded game has no deck");

    protected List<Card> DrawCards(int amount, bool shouldDealTheCardsRevealed)
    {
        var cards = new List<Card>(amount);
        while (cards.Count < amount) cards.Add(Deck.DrawTopCard(shouldDealTheCardsRevealed));
        return cards;
    }

    protected GameStartupData? CurrentGameData => gameManager.CurrentGameData;
    protected PlayMode CurrentPlayMode => CurrentGameData?.PlayMode ?? PlayMode.RANDOM;

    /// <summary>None outside journeys.</summary>
    protected JourneyLevel? JourneyLevel =>
        CurrentPlayMode == PlayMode.JOURNEY ? journeysManager.CurrentJourneyLevel : null;

    private bool IsPlaying => GameState is SolitaireGameState.DURING_GAME or SolitaireGameState.AUTO_COMPLETE;

    public void New(GameStartupData gameData)
    {
        GameState = SolitaireGameState.BEFORE_DEAL;
        firstTouchWasMade = false;
        HintWasUsedBeforeThisMove = false;
        var level = gameData.PlayMode == PlayMode.JOURNEY ? journeysManager.CurrentJourneyLevel : null;
        var isSpecialHighestRank = level is { KingNotTheHighestRank: true };
        deck = new Deck(Rules.DeckRules, gameData.SeedNumber, isSpecialHighestRank, isSpecialHighestRank ? level!.HighestRank : null);
        Table.GameReadyForLayout(false);

        if (CurrentPlayMode == PlayMode.ONBOARDING) DealOnboardingCards();
        else if (level is { IsFromHash: true, HashString: { Length: > 0 } hash }) DealCardsFromHash(hash);
        else if (isSpecialHighestRank) DealCardsWithSpecialHighestRank();
        else if (level is { DealFacingFront: true }) DealAllCardsFacingFront();
        else DealCards();

        GameState = SolitaireGameState.DURING_GAME;
        Table.FlushMovement();
        Table.UpdateAfterGameStarted(false);
    }

    /// <summary>Throws when the record doesn't describe a board of this game; the caller then deals a new game.</summary>
    public virtual void Load(SavedGame savedGame)
    {
        timer.StopTimer();
        var savedCards = RecordJson.Read<SavedCards>(savedGame.savedCardsJson)?.savedCards;
        if (savedCards is not { Count: > 0 }) throw new InvalidDataException("the saved game holds no cards");

        var loadedCards = new Dictionary<int, Card>(savedCards.Count);
        foreach (var saved in savedCards)
        {
            var container = GetCardContainerObject(saved.container, saved.containerId)
                ?? throw new InvalidDataException($"a saved card lies in a missing container: {saved.container} {saved.containerId}");
            if (!Enum.IsDefined(saved.suit) || !Enum.IsDefined(saved.rank)) throw new InvalidDataException("a saved card isn't one");
            var card = new Card(saved.id, saved.container, saved.containerId, saved.position, saved.suit, saved.rank, saved.isFacingFront);
            loadedCards.Add(card.Id, card);
            container.AddCardToTop(card, false);
        }

        // Where cards lie tells which are on top, whatever the record says.
        foreach (var container in AllContainers()) container.UpdateCardsPosition();

        InGameStats.PopulateFromLoad(RecordJson.Read<SavedStats>(savedGame.savedStatsJson) ?? new SavedStats());
        UndoManager.PopulateFromLoad(RecordJson.Read<SavedUndos>(savedGame.savedUndosJson) ?? new SavedUndos(), loadedCards);
        firstTouchWasMade = InGameStats.Timer > 0;
        if (firstTouchWasMade) timer.StartTimer(InGameStats.PreciseTimer);

        Table.GameReadyForLayout(true);
        GameState = SolitaireGameState.DURING_GAME;
        Table.ShowAutoComplete(IsAutoCompletePossible());
        Table.UpdateAfterGameStarted(true);
    }

    public void PauseGame() => timer.StopTimer();

    public void ResumeGame()
    {
        if (firstTouchWasMade && !timer.TimerIsRunning && GameState != SolitaireGameState.GAME_FINISHED)
            timer.StartTimer(InGameStats.PreciseTimer);
    }

    public void ShowHints()
    {
        HintWasUsedBeforeThisMove = true;
        HintManager.SuggestHints(false);
    }

    public void PerformUndo()
    {
        if (GameState != SolitaireGameState.DURING_GAME) return;
        HintManager.UpdateSavedPreviousHints(true);
        UndoManager.PerformUndo();
        Table.UpdateAfterMoveCompleted(false);
        CheckIfJourneyGameWonOrLost();
    }

    private void RecordTap() => InGameStats.Taps++;
    public void RecordDrag() => InGameStats.Drags++;
    public void RecordUnmoveable() => InGameStats.Unmoveable++;

    // What families override. An operation that a family doesn't need does nothing or answers no.

    protected abstract void DealCards();
    protected virtual void DealCardsWithSpecialHighestRank() { }
    protected virtual void DealAllCardsFacingFront() { }
    protected virtual void DealCardsFromHash(string hashString) { }
    protected virtual void DealOnboardingCards() { }

    /// <summary>Where the card, with all cards on it, may legally go, in the family's order. A new list.</summary>
    public abstract List<BaseSolitaireObject> GetDropZones(Card card);

    /// <summary>Piles that the run could reach if there were more free places.</summary>
    public virtual List<BaseSolitaireObject> GetFreecellHiddenDropZones(Card card) => [];

    /// <summary>Picks among legal places for a tap and a hint.</summary>
    public abstract BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones);

    /// <summary>What cards have to do once others have arrived: whole suits and pairs leave, free cards turn up.</summary>
    protected virtual void MakeMovesThatRulesDemand(BaseSolitaireObject destination) { }

    protected virtual bool IsOnboardingChapterWon() => false;
    protected virtual bool IsJourneyLevelWon() => false;
    protected virtual bool IsJourneyGameLost() => false;

    /// <summary>The destination now ends in a whole suit, which is about to leave.</summary>
    protected virtual bool ExistsFullStreakToGoToFoundation(BaseSolitaireObject destination) => false;

    /// <summary>Turns back cards that are shown only for a moment.</summary>
    public virtual void HideRevealedCards() { }
}

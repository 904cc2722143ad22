using Calyra.Engine;

namespace Calyra.Solitaire;

public enum SaveSlotType
{
    ON_EXIT_AUTOSAVE = 0,
    RESTART = 1,
    MANUAL_SAVE_SLOT_1 = 2,
}

/// <summary>A game in progress. The four inner records are texts, so that a damaged one doesn't cost the others.</summary>
public sealed class SavedGame
{
    public PlayMode playMode;
    public SolitaireType gameType;

    // For whoever reads a player's save; loading doesn't ask.
    public int timestamp;
    public int userId;
    public string version = "";

    public string savedCardsJson = "";
    public string savedStatsJson = "";
    public string savedUndosJson = "";
    public string savedDailyChallengeJson = "";
    public int seedNumber;

    // -1 outside the mode.
    public int zivodazUraLevelId = -1;
    public int zivodazUraChallengeId = -1;
    public int onboardingChapterNumber = -1;
    public int journeyId = -1;
    public int journeyLevelId = -1;

    /// <summary>Each card of the type's deck lies somewhere, once. Journeys and lessons play with fewer cards.</summary>
    public bool HoldsItsDeck()
    {
        if (playMode is PlayMode.JOURNEY or PlayMode.ONBOARDING) return true;
        var deck = Deck.BuildOrder(Dictionaries.GamesDictionary[gameType].RulesSet().DeckRules);
        var cards = RecordJson.Read<SavedCards>(savedCardsJson)?.savedCards ?? [];
        return cards.OrderBy(card => card.id).Select(card => (card.id, card.suit, card.rank))
            .SequenceEqual(deck.Select((card, id) => (id, card.Suit, card.Rank)));
    }

    public static SavedGame Of(BaseGameController game, GameStartupData gameData, int playerId, string version) => new()
    {
        playMode = gameData.PlayMode,
        gameType = game.SolitaireType,
        timestamp = CalyraCommon.CurrentEpochForUtc(),
        userId = playerId,
        version = version,
        savedCardsJson = RecordJson.Write(SavedCards.Of(game)),
        savedStatsJson = RecordJson.Write(game.InGameStats.ToSaveFormat()),
        savedUndosJson = game.UndoManager.ToSavedText(),
        savedDailyChallengeJson = gameData.PlayMode == PlayMode.DAILY_CHALLENGE
            ? RecordJson.Write(new DailyChallenge { id = gameData.DailyChallengeSequenceId, date = gameData.DailyChallengeDate })
            : "",
        seedNumber = gameData.SeedNumber,
        zivodazUraLevelId = gameData.ZivodazUraLevelId,
        zivodazUraChallengeId = gameData.ZivodazUraChallengeId,
        onboardingChapterNumber = gameData.OnboardingChapterNumber,
        journeyId = gameData.JourneyId,
        journeyLevelId = gameData.JourneyLevelId,
    };
}

/// <summary>All cards, container by container, each from bottom to top: putting them back in this order restores the board.</summary>
public sealed class SavedCards
{
    public List<SavedCard> savedCards = [];

    public static SavedCards Of(BaseGameController game) => new()
    {
        savedCards = [.. game.AllContainers().SelectMany(container => container.Cards).Select(SavedCard.Of)],
    };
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

    public static SavedCard Of(Card card) => new()
    {
        id = card.Id,
        container = card.ContainerType,
        containerId = card.ContainerId,
        position = card.Position,
        suit = card.Suit,
        rank = card.Rank,
        isFacingFront = card.IsFacingFront,
    };
}

/// <summary>Counters of the running game.</summary>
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

/// <summary>Oldest step first.</summary>
public sealed class SavedUndos
{
    public List<SavedUndo> savedUndos = [];
}

public sealed class SavedUndo
{
    public const int NoScoreableAction = -1;

    public int cardId;
    public ContainerType container;
    public int containerId;

    /// <summary>T or F; N when nothing lay below the card.</summary>
    public char wasPreviousCardFacingFront = 'N';
    public bool _wasStockRedealed;
    public int numerator;
    public ContainerType destContainer;
    public int destContainerId = -1;
    public List<int> cardsMovedIds = [];
    public int scoreableAction = NoScoreableAction;

    /// <summary>Score that the action found; undo never leaves more.</summary>
    public int scoreBefore = int.MaxValue;
}

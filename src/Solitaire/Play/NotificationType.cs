namespace Calyra.Solitaire;

/// <summary>What the player reads over the cards for a moment.</summary>
public enum NotificationType
{
    NO_HINTS = 0, DEAL_FROM_STOCK = 1, MOVE_CARDS_TO_EMPTY_PILE = 3, MOVE_CARDS_TO_EMPTY_CELL = 4, GAME_STARTED = 5,
    DAILY_CHALLENGE_STARTED = 6, GAME_SAVED = 7, NEW_VERSION_FEATURES = 8, UNDO_NOT_POSSIBLE = 9, FLIP_A_CARD = 10, ZIVODAZ_URA_STARTED = 11,
}

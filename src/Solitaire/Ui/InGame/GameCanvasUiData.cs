namespace Calyra.Solitaire;

public enum NewGameOpenSource { GAME, JOURNEY, DAILY_CHALLENGE }

/// <summary>What the in-game screen and the windows over it know of one another. One record, changed in place.</summary>
public sealed class GameCanvasUiData
{
    public bool IsMenuShown { get; set; }

    /// <summary>Only while the menu is being opened by its button.</summary>
    public bool OpenInGameMenuWithAnimation { get; set; }

    public NewGameOpenSource NewGameOpenSource { get; set; }
    public int FocusedCardSetId { get; set; }
}

/// <summary>What just happened around the bars.</summary>
public enum InGameUiAction
{
    GAME_STARTED, END_GAME_STARTED, MENU_OPEN, MENU_CLOSED, NEW_GAME_POPUP_OPEN, NEW_GAME_POPUP_CLOSED, END_GAME_DARK_MODE_TURNED_ON,
}

public enum NotificationType
{
    NO_HINTS = 0, DEAL_FROM_STOCK = 1, MOVE_CARDS_TO_EMPTY_PILE = 3, MOVE_CARDS_TO_EMPTY_CELL = 4, GAME_STARTED = 5,
    DAILY_CHALLENGE_STARTED = 6, GAME_SAVED = 7, NEW_VERSION_FEATURES = 8, UNDO_NOT_POSSIBLE = 9, FLIP_A_CARD = 10, ZIVODAZ_URA_STARTED = 11,
}

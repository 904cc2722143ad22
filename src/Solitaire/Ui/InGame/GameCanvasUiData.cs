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

namespace Calyra.Solitaire;

// All numbers here are stored in the options record: never renumber.

/// <summary>The option that a change request addresses.</summary>
public enum OptionType
{
    SHOW_STATUS_BAR = 1,
    SHOW_TIME = 2,
    SHOW_SCORE = 3,
    SHOW_MOVES = 4,
    MARK_DRAGGABLE_CARDS = 5,
    VEGAS_CUMULATIVE_SCORE = 7,
    SHOW_DROP_ZONES = 14,
    SPIDER_TAP_TO_DIFFERENT_SUITS = 17,
    FREECELL_TAP_SEND_TO_CELLS = 18,
    FREECELL_ALLOW_MOVE_FROM_FOUNDATION = 19,
    RIGHT_HANDED = 20,
    SOUND_ON = 22,
    BACKGROUND = 23,
    CARD_FRONT = 24,
    CARD_BACK = 25,
    DISABLE_TAP = 27,
    RECORD_STATISTICS = 30,
    CARD_SHAKE_EFFECT = 34,
    FAST_HINTS = 35,
    FORTY_THIEVES_TAP_TO_EMPTY_PILE = 36,
    DEAL_ONLY_SOLVABLE_GAMES = 37,
    COMPACT_LANDSCAPE_MENU = 38,
    LANDSCAPE_LARGE_MARGIN = 40,
    SHOW_END_GAME_ANIMATION = 41,
    DISPLAY_STOCK_SIZE_MODE = 42,
    ORIENTATION_MODE = 43,
    AUTOPLAY_OBVIOUS_MOVES = 44,
    STREAK_WILL_BE_LOST_WARNING = 45,
    FREECELL_SHOW_SPACES_NOTIFICATION = 46,
    DONT_SHOW_AUTOCOMPLETE_IN_SPIDER = 47,
    DARK_MODE = 48,
    LANGUAGE = 98,
}

public enum OrientationMode { AUTO_ROTATE = 0, PORTRAIT_LOCK = 1, LANDSCAPE_LOCK = 2 }

public enum AmountOfCardsInStockMode { AUTO = 0, ON = 1, OFF = 2 }

/// <summary>DEFAULT means not decided yet: the first start of the screen decides by the device.</summary>
public enum CompactMenuMode { DEFAULT = 0, COMPACT_ON = 1, COMPACT_OFF = 2 }

public enum MusicTheme
{
    WITHOUT_MUSIC = 0,
    MUSIC_THEME1 = 1,
    MUSIC_THEME2 = 2,
    MUSIC_THEME3 = 3,
    MUSIC_THEME4 = 4,
    MUSIC_THEME5 = 5,
    MUSIC_THEME6 = 6,
}

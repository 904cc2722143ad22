/*
 * Keeps the settings in one plain object with two sets of starting values. The field initializers
 * serve a stored record that lacks a field, while ForFirstRun lays its own values over them for a
 * player who has no record yet. OptionsManager takes one or the other when it is built and from
 * then on reads and changes the fields in place. They are fields and not properties because it
 * passes them on by ref and out, which C# doesn't allow for a property.
 */
namespace Calyra.Solitaire;

/// <summary>
/// The player's settings as they are stored; <see cref="OptionsManager"/> alone touches them. A field that a stored
/// record lacks keeps the value given here, which differs from that of a first run.
/// </summary>
public sealed class Options
{
    public Language _language;
    public int _backgroundId;
    public int _cardFrontId;
    public int _cardBackId;
    public bool _isSoundOn;
    public bool _isToShowStatusBar;
    public bool _isRightHanded;
    public bool _isToShowTime;
    public bool _isToShowScore;
    public bool _isToShowMoves;
    public bool _isToShowDropZones;
    public bool _fullScreen;
    public bool _recordStatistics = true;
    public bool _disableTap;
    public bool _autoHideMenu = true;
    public bool _showCardInfo;
    public bool _isToHighlightDraggableCards;
    public bool _isVegasCumulative;
    public bool _isSpiderDealToEmptyPileAllowed;
    public bool _isSpiderAutoMoveOnDifferentSuit;
    public bool _isFreecellOneClickToCells;
    public bool _isFreecellAllowToMoveFromFoundation;
    public bool _isFreecellShowNotEnoughEmptySpacesNotification;
    public bool _isAutoMoveFromWasteToEmptyPileInFortyThieves;
    /// <summary>
    /// A record without this field gives 0, whereas a first run starts with 1.
    /// </summary>
    public int _spiderNumberOfSuits;
    public bool _isVsyncOn;
    public bool _isAntiAliasingOn;
    public bool _isNonDraggableAnimationOn = true;
    public bool _autoplayObviousMoves;
    public bool _isFastHints = true;
    public OrientationMode _orientationMode;
    public AmountOfCardsInStockMode _amountOfCardsInStockMode;
    public MusicTheme _musicTheme = MusicTheme.MUSIC_THEME1;
    public bool _onlySolvableGames = true;
    public CompactMenuMode _compactLandscapeMenu;
    public bool _landscapeLargeMargin;
    public bool _showEndGameAnimation = true;
    public bool _streakWillBeLostWarning;
    public bool _dontShowAutocompleteInSpider;
    public bool _darkMode;
    /// <summary>
    /// The three -1 values mark ids that were not in the record. The constructor of OptionsManager
    /// replaces them with the current ids, so that leaving dark mode has something to go back to.
    /// </summary>
    public int _backgroundIdBeforeDarkMode = -1;
    public int _cardFrontIdBeforeDarkMode = -1;
    public int _cardBackIdBeforeDarkMode = -1;

    /// <summary>
    /// The field initializers run first and the values here overwrite them. A field that isn't
    /// named here keeps its initializer, so _autoHideMenu starts as true and _disableTap as false.
    /// </summary>
    public static Options ForFirstRun() => new()
    {
        _backgroundId = Constants.DEFAULT_BACKGROUND_ID,
        _cardFrontId = Constants.DEFAULT_CARD_FRONT_ID,
        _cardBackId = Constants.DEFAULT_CARD_BACK_ID,
        _isSoundOn = true,
        _isToShowStatusBar = true,
        _isRightHanded = true,
        _isToShowTime = true,
        _isToShowScore = true,
        _isToShowMoves = true,
        _isToShowDropZones = true,
        _isToHighlightDraggableCards = true,
        _isVegasCumulative = true,
        _isSpiderDealToEmptyPileAllowed = true,
        _isSpiderAutoMoveOnDifferentSuit = true,
        _isFreecellOneClickToCells = true,
        _isFreecellAllowToMoveFromFoundation = true,
        _isFreecellShowNotEnoughEmptySpacesNotification = true,
        _spiderNumberOfSuits = 1,
        _backgroundIdBeforeDarkMode = Constants.DEFAULT_BACKGROUND_ID,
        _cardFrontIdBeforeDarkMode = Constants.DEFAULT_CARD_FRONT_ID,
        _cardBackIdBeforeDarkMode = Constants.DEFAULT_CARD_BACK_ID,
    };
}

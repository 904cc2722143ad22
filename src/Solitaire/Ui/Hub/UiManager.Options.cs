/*
 * Applies the player's options to the screen. InitializeApp sets up language, background and cards
 * once and starts the routines that watch frame rate and window; after that the handlers joined in
 * OnEnabled answer each change. Options that affect the arrangement end in BuildLayout, which
 * returns at once while there is no layout manager. Full screen and orientation lock depend on
 * each other and meet in LockShape.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// How the screen takes up the player's options: all of them at the start, then each that changes.
public sealed partial class UiManager
{
    /// <summary>
    /// Each handler joined here needs its counterpart in OnDisabled. One that is missing there
    /// would be joined again at the next enabling and then run twice for one change.
    /// </summary>
    protected override void OnEnabled()
    {
        OptionsManager.IsCompactLandscapeMenuChangedEvent += BuildLayoutAfterCompactModeChanged;
        OptionsManager.DisplayStatusBarChangedEvent += SetStatusBar;
        OptionsManager.OrientationModeChangedEvent += SetOrientationMode;
        OptionsManager.IsRightHandedChangedEvent += RebuildTable;
        OptionsManager.IsLandscapeLargeMarginChangedEvent += RebuildTable;
        OptionsManager.AmountOfCardsInStockModeChangedEvent += RebuildBoard;
        OptionsManager.CardFrontChangedEvent += SetImagesForCards;
        OptionsManager.CardBackChangedEvent += SetCardBack;
        OptionsManager.BackgroundChangedEvent += SetBackground;
        OptionsManager.MarkDraggableCardsChangedEvent += MarkDraggableCards;
        OptionsManager.DontShowAutocompleteInSpiderChangedEvent += ShowAutoCompleteInSpiderOptionChanged;
        OptionsManager.DarkModeChangedEvent += DarkModeChanged;
    }

    /// <summary>
    /// Removal works by naming the same methods as in OnEnabled. A handler left behind would go on
    /// changing the screen while this object is disabled.
    /// </summary>
    protected override void OnDisabled()
    {
        OptionsManager.IsCompactLandscapeMenuChangedEvent -= BuildLayoutAfterCompactModeChanged;
        OptionsManager.DisplayStatusBarChangedEvent -= SetStatusBar;
        OptionsManager.OrientationModeChangedEvent -= SetOrientationMode;
        OptionsManager.IsRightHandedChangedEvent -= RebuildTable;
        OptionsManager.IsLandscapeLargeMarginChangedEvent -= RebuildTable;
        OptionsManager.AmountOfCardsInStockModeChangedEvent -= RebuildBoard;
        OptionsManager.CardFrontChangedEvent -= SetImagesForCards;
        OptionsManager.CardBackChangedEvent -= SetCardBack;
        OptionsManager.BackgroundChangedEvent -= SetBackground;
        OptionsManager.MarkDraggableCardsChangedEvent -= MarkDraggableCards;
        OptionsManager.DontShowAutocompleteInSpiderChangedEvent -= ShowAutoCompleteInSpiderOptionChanged;
        OptionsManager.DarkModeChangedEvent -= DarkModeChanged;
    }

    /// <summary>The window on which the option was changed stays as it is.</summary>
    private void RebuildTable(bool option)
    {
        Windows.SetOpenGameCanvas();
        BuildLayout(rebuildAllUiElements: false);
    }

    /// <summary>
    /// The new mode isn't passed on; the change only prompts a rebuild, in which the cards are
    /// prepared again.
    /// </summary>
    private void RebuildBoard(AmountOfCardsInStockMode mode) => BuildLayout(rebuildAllUiElements: false);

    private void ShowAutoCompleteInSpiderOptionChanged(bool option) => ShowAutoCompleteIfShouldShow();

    private void BuildLayoutAfterCompactModeChanged(CompactMenuMode mode)
    {
        // The compact menu matters in landscape only. There it is switched before the layout is
        // built, so that BuildLayout adjusts the screen to the menu's new form; in portrait the
        // layout alone is rebuilt.
        if (!IsPortraitOrientation)
        {
            InGameScreen.ToggleCompactMenu(mode);
            SetSolverPlayerWindowPlace();
        }
        BuildLayout(rebuildAllUiElements: false);
    }

    /// <summary>Called once, when the program's managers stand.</summary>
    public void InitializeApp(bool isFirstAppRun)
    {
        // Comes first because it sets the orientation and aspect ratio that layouts are built
        // from, and the size that PollOrientation later compares the window with.
        RecordScreen();
        SetLanguage();
        Run(WatchFrameRate());
        // DEFAULT is replaced by a definite choice, off on tablets and on elsewhere. This has to
        // precede RememberFirstLook, which would otherwise record DEFAULT as the original mode.
        if (OptionsManager.CompactLandscapeMenu == CompactMenuMode.DEFAULT)
            OptionsManager.ChangeCompactLandscapeMenuFromDefault(CalyraCommon.IsTablet() ? CompactMenuMode.COMPACT_OFF : CompactMenuMode.COMPACT_ON);
        SetBackground(OptionsManager.BackgroundId);
        SetImagesForCards(OptionsManager.CardFrontId);
        SetCardBack(OptionsManager.CardBackId);
        if (isFirstAppRun) RememberFirstLook();
        Run(PollOrientation());
        Windows.AppInitializationFinished();
        // The game manager is told last, when look, windows and both watching routines are in
        // place.
        Singletons.Instance.GameManager.UIReady();
    }

    private void RememberFirstLook()
    {
        // The option is set before the snapshot reads it back, so the snapshot holds the first
        // look as chosen for this device. Full screen and a visible status bar are opposites,
        // hence the negation.
        OptionsManager.SetIsToShowStatusBar(!ShouldSetAppDefaultToFullScreenOnFirstOpen());
        var snapshot = Singletons.Instance.GameManager.GameManagerSnapshotData;
        snapshot.OriginalCompactMenuMode = OptionsManager.CompactLandscapeMenu;
        snapshot.OriginalShowStatusBar = OptionsManager.IsToShowStatusBar;
    }

    /// <summary>Lasting windows are told; the open ones among the others are made anew with the layout.</summary>
    public void SetLanguage()
    {
        // The new texts must be in place before windows are told or rebuilt, as those take their
        // words from here.
        Localization = BaseLocalization.Create(OptionsManager.Language, predecessor: Localization);
        Windows.ChangeLanguage();
        // Before the first game there is no board to arrange, so the call from InitializeApp can
        // end here.
        if (Singletons.Instance.Game is not null) BuildLayout(rebuildAllUiElements: true);
    }

    public void SetOrientationMode(OrientationMode orientationMode)
    {
        // Full screen is given up if the display can't hold the wanted shape that way. This
        // happens before the lock, so that the window is free to take the shape.
        if (Device.IsFullScreen && !CalyraCommon.FitsDisplay(orientationMode)) OptionsManager.SetIsToShowStatusBar(true);
        LockShape(orientationMode);
    }

    private void LockShape(OrientationMode orientationMode) => Device.OrientationLock = orientationMode switch
    {
        OrientationMode.PORTRAIT_LOCK => OrientationLock.Portrait,
        OrientationMode.LANDSCAPE_LOCK => OrientationLock.Landscape,
        _ => OrientationLock.None,
    };

    /// <summary>
    /// Any one of the three is enough. The level must be exactly 23, so 24 doesn't count by itself,
    /// and the model is matched regardless of case: both "SM-" and "sm-" are found anywhere in the
    /// name.
    /// </summary>
    public bool ShouldSetAppDefaultToFullScreenOnFirstOpen() =>
        Device.ApiLevel == 23 || Device.NavigatesByGestures
        || Device.Model.Contains("sm-", StringComparison.OrdinalIgnoreCase);

    public void SetStatusBar(bool shouldShowStatusBar)
    {
        Device.IsFullScreen = !shouldShowStatusBar;
        // The lock is set again from the stored option after each switch. It goes straight to
        // LockShape because the check in SetOrientationMode could change this very option again.
        LockShape(OptionsManager.OrientationMode);
    }
}

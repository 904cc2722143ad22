/*
 * Ties the parts of the in-game screen together: builds them, listens to the options while
 * enabled, and brings everything up to date when the screen is shown or the game changes. Build
 * creates the nodes once for the methods of the other parts. Initialize puts this screen into the
 * service slot and then refreshes in a fixed order, starting with GameChanged, because later steps
 * depend on the stored game type. AdjustToLayout, ChangeLanguage and UpdateAfterGameStarted repeat
 * only the steps their event calls for.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The bars, buttons, counters and notices around the running game. There is one for each shape of the screen; the
/// service slot holds the one that is shown.
/// </summary>
public sealed partial class GameCanvasUIManager : AbstractUiWindow
{
    /// <summary>
    /// A copy of the game's type, taken in GameChanged and null without a game. Vegas rules and
    /// card numbers go by it, so it has to be renewed with each game.
    /// </summary>
    private SolitaireType? currentGameSolitaireType;

    /// <summary>Right over the table, in its units.</summary>
    private Node amongCards = null!;

    /// <summary>The same under the cards.</summary>
    private Node behindCards = null!;

    private static AllElementsForUIFromInspector Data => Singletons.Instance.InspectorData;
    private static OptionsManager OptionsManager => Singletons.Instance.OptionsManager;
    private static BaseGameController? Game => Singletons.Instance.Game;
    private static GameStartupData? CurrentGame => Singletons.Instance.GameManager.CurrentGameData;
    private static bool IsJourney => Singletons.Instance.GameManager.JourneyActive;

    public bool isLandscape => !IsPortrait;

    protected override void Build()
    {
        amongCards = new Node("AmongCards", Node);
        amongCards.AddSheet(hasWholeUnit: true);
        // This node hangs outside the window's own node, so it doesn't vanish with it; OnEnabled
        // and OnDisabled switch it by hand.
        behindCards = new Node("BehindCards", Data.elementsBehindGameBoard).Fill();
        // The order matters: the card numbers need amongCards, and the journey bar hangs in the
        // node that BuildStatsBar makes.
        BuildCardCounters();
        BuildMenuBar();
        BuildStatsBar();
        BuildJourneyBar();
        BuildRoundButtons();
        BuildPlayModeBadge();
        BuildAutoComplete();
        BuildNotices();
    }

    protected override void OnEnabled()
    {
        behindCards.IsActive = true;
        // Each handler added here is removed in OnDisabled. A new one needs both lines, or a
        // hidden screen would go on reacting to the options.
        OptionsManager.AmountOfCardsInStockModeChangedEvent += SetStockAndWasteSizeVisibility;
        OptionsManager.DisplayTimeChangedEvent += ShowTime;
        OptionsManager.DisplayScoreChangedEvent += ShowScore;
        OptionsManager.DisplayMovesChangedEvent += ShowMoves;
        OptionsManager.DarkModeChangedEvent += SetDarkModeElements;
    }

    protected override void OnDisabled()
    {
        behindCards.IsActive = false;
        OptionsManager.AmountOfCardsInStockModeChangedEvent -= SetStockAndWasteSizeVisibility;
        OptionsManager.DisplayTimeChangedEvent -= ShowTime;
        OptionsManager.DisplayScoreChangedEvent -= ShowScore;
        OptionsManager.DisplayMovesChangedEvent -= ShowMoves;
        OptionsManager.DarkModeChangedEvent -= SetDarkModeElements;
    }

    public override void ChangeLanguage()
    {
        base.ChangeLanguage();
        AdjustToLanguage();
        RefreshTimeMovesAndScore();
    }

    private void AdjustToLanguage()
    {
        SizeMenuBarLabels();
        SpaceAutoCompleteLabel();
        PlaceFreecellExplanation();
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Singletons.Instance.GameCanvasUIManager = this;
        FinishBarsFade();
        GameChanged();
        PlaceMenuBarButtons();
        PlaceVegasScore();
        ToggleCompactMenu(OptionsManager.CompactLandscapeMenu);
        // The solver is asked only if auto completion is possible, and its open window keeps the
        // offer away.
        ShowAutoComplete(Game?.IsAutoCompletePossible() == true && !Singletons.Instance.SolverManager!.IsSolverWindowOpen);
        ShowOrHideStatsAndMenuBarsIfNeeded(InGameUiAction.GAME_STARTED);
        ShowCountersOfGame();
        ShowJourney();
        RefreshTimeMovesAndScore();
        SetSolitaireTypeSpecificElements();
        PlaceBarsBesideAdvertisement();
        AdjustToLanguage();
        SetMenuBarBgOpacity();
        SetPlayModeBadge();
        // This comes after the bars have been shown, since it sets their alpha only while they
        // take touches.
        SetDarkModeElements(OptionsManager.DarkMode);
    }

    /// <summary>The board has been laid out for a window of another size.</summary>
    public void AdjustToLayout()
    {
        PlaceBarsBesideAdvertisement();
        SetStockAndWasteSizeAndAutoCompletePositions();
        ShowJourneyLevelObjectiveOnStatsBar();
    }

    private void ShowCountersOfGame()
    {
        // A journey has its own bar, so the counters go as a whole and each one is switched off as
        // well.
        statsBarGO.IsActive = !IsJourney;
        // During the onboarding on a wide screen only the time is left out; score and moves still
        // follow the options.
        var isOnboardingInLandscape = Singletons.Instance.GameManager.OnboardingActive && isLandscape;
        ShowTime(!IsJourney && OptionsManager.IsToShowTime && !isOnboardingInLandscape);
        ShowScore(!IsJourney && OptionsManager.IsToShowScore);
        ShowMoves(!IsJourney && OptionsManager.IsToShowMoves);
    }

    public void GameChanged()
    {
        currentGameSolitaireType = Game?.SolitaireType;
        ChooseAutoCompleteButton();
        SetStockAndWasteSizeAndAutoCompletePositions();
    }

    public void UpdateAfterGameStarted()
    {
        // The type must be stored first, as the next call chooses numbers and counters by it.
        GameChanged();
        SetSolitaireTypeSpecificElements();
    }

    public void SetSolitaireTypeSpecificElements()
    {
        SetStockAndWasteSizeVisibility(OptionsManager.AmountOfCardsInStockMode);
        // On a wide screen score and moves are decided again, because a change to or from a Vegas
        // game alters which of them appear. A journey keeps them hidden.
        if (IsPortrait || IsJourney) return;
        ShowScore(OptionsManager.IsToShowScore);
        ShowMoves(OptionsManager.IsToShowMoves);
    }

    /// <summary>
    /// Only the nodes are switched off and the wishes stay, so the numbers return with the next
    /// refresh that brings texts for a running game.
    /// </summary>
    public void GameEnded() => stockSize.IsActive = wasteSize.IsActive = false;
}

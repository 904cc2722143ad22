/*
 * Runs the lessons in one window: Initialize either makes the offer or starts the chapter that the
 * shared OnboardingUiData names. A chapter starts AutoHintStep, which keeps asking LessonScript
 * for the next step and hands it to Teach for a text or a hint. OnboardingChapterWon ends the
 * teaching with praise or the last celebration, and the buttons then lead on through GameManager
 * or UiManager. Whether the chapter is won is also kept in the shared data, because the fields
 * here are lost when the window is made anew.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// The guided first game: the mascot asks whether he may teach, then leads through a lesson. His window lies over a table that
/// is played, so only its own controls take touches.
/// </summary>
public sealed partial class OnboardingUiManager : AbstractUiWindow
{
    private const float MIN_DELAY_BEFORE_FIRST_HINT_IN_SECONDS = 3, MIN_DELAY_BETWEEN_HINTS_IN_SECONDS = 1, MIN_DELAY_FROM_PLAYER_TAP_IN_SECONDS = 1;
    private const float FIRST_SUGGEST_FADE_DURATION = 0.32f, SecondsBetweenLooks = 0.15f;

    private float lastHintTime;
    /// <summary>
    /// The number of the text shown last. SetText and LessonScript.Next both go by it, so it must
    /// change together with the text.
    /// </summary>
    private int currentHintId;
    private Func<BaseLocalization, string>? lastWords;
    private float startChapterTime;
    private int previousCardsInFoundations;
    private bool chapterWon;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static BaseGameController? Game => Singletons.Instance.Game;
    private static OnboardingUiData Shown => UiManager.OnboardingUiData;
    private static int Chapter => Shown.ChapterNumber;

    private float Now => World!.Time;

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Singletons.Instance.OnboardingUiManager = this;
        if (Shown.IsSuggestion) AskWhetherToStartOnboarding();
        else StartOnboardingChapter();
    }

    public override void BackClicked()
    {
        if (Shown.IsSuggestion) DontStartOnboardingClick();
        else StopOnboardingButtonClick();
    }

    private void AskWhetherToStartOnboarding()
    {
        ShowControls(dontStart, start);
        Say(() => Emphasised(Localization.OnboardingWouldYouLikeToLearn));
        Run(CalyraCommon.FadeCanvasGroup(everything, FIRST_SUGGEST_FADE_DURATION, 0, 1));
    }

    private void StartOnboardingChapter()
    {
        GameManager.GameManagerSnapshotData.OnboardingChapterStarted = Chapter;
        ShowControls(skipTutorial);
        // An unseen bubble makes FadeInOutMessage wait a second before the first words instead of
        // fading old ones out.
        bubble.Fade.Alpha = 0;
        kiv.Picture = Kiv.Shows;
        if (IsPortrait) bubble.Corner.Node.Get<Wording>()!.Say(() => Localization.PageNumber(Chapter, LessonScript.ChapterCount));
        // Past the last lesson there is nothing to teach, so an ordinary game starts.
        if (Chapter > LessonScript.ChapterCount)
        {
            EndOnboarding();
            return;
        }
        startChapterTime = Now;
        // True when the window is made anew after the win. Returning here keeps the hint loop from
        // starting.
        if (Shown.CurrentChapterWon)
        {
            OnboardingChapterWon();
            return;
        }
        (var text, currentHintId) = LessonScript.FirstText(Chapter);
        // Said while the bubble is still invisible, so that it has its size and the buttons their
        // places before it fades in.
        Say(() => text(Localization));
        Run(FadeInOutMessage(text));
        Run(AutoHintStep());
    }

    private IEnumerator<Wait?> AutoHintStep()
    {
        while (true)
        {
            // Stands before the checks, so the progress keeps its place during a drag and after
            // the win as well.
            PlaceProgress();
            // Looks again after 0.15 seconds, or at once when the screen changes its size, as the
            // piles may then have moved.
            var (next, screen) = (Now + SecondsBetweenLooks, World!.ScreenSize);
            yield return Wait.Until(() => Now >= next || World.ScreenSize != screen);
            if (chapterWon || UiManager.IsDragInProcess || UiManager.IsMovementInProcess || Game is null || WindowManager.GetTopWindow() != WindowType.ONBOARDING) continue;
            FillProgressCircle(Game.HowManyCardsInFoundations(), LessonScript.TotalCards(Chapter));
            if (!ShouldNotShowHint(Game) && LessonScript.Next(Chapter, Game, currentHintId, Now - lastHintTime) is { } step) Teach(Game, step);
        }
    }

    /// <summary>
    /// All three waits must be over. In a lesson started at second 10 the first hint can come at
    /// 13, but a tap at 12.5 puts it off to 13.5.
    /// </summary>
    private bool ShouldNotShowHint(BaseGameController game) =>
        Now - startChapterTime < MIN_DELAY_BEFORE_FIRST_HINT_IN_SECONDS
        || Now - lastHintTime < MIN_DELAY_BETWEEN_HINTS_IN_SECONDS
        || Now - game.LastPlayerTapTime < MIN_DELAY_FROM_PLAYER_TAP_IN_SECONDS;

    private void Teach(BaseGameController game, LessonStep step)
    {
        // currentHintId stays as it is, so a text with that number doesn't come back into the
        // emptied bubble.
        if (step.EmptiesBubble) Run(FadeInOutMessage(null));
        if (step.Text is { } text) SetText(text, step.HintId);
        // Records compare by value: a hint equal to Stock counts as the stock even if it is
        // another object.
        if (step.Hint == LessonHint.Stock) ShowHintStock(game);
        else if (step.Hint is { } hint) ShowHint(game, hint);
    }

    /// <summary>A player who went another way may have left no place for the card.</summary>
    private void ShowHint(BaseGameController game, LessonHint hint)
    {
        // Set before the checks, so a hint that finds no card also starts the wait for the next
        // one.
        lastHintTime = Now;
        if (hint.Destination is not { } destination) return;
        var card = game.GetAllDraggableCards().Find(card => card.Suit == hint.Suit && (int)card.Rank == hint.Rank);
        if (card is null) return;
        HintMoves.Show(HintMoves.Of(game, card, destination, destination is Pile ? destination.CardsCount : 0), 1, 1, null);
    }

    /// <summary>
    /// Needs a game with stock and waste. A card on the stock is shown moving to the waste; with an
    /// empty stock the stock itself lights up, as long as the waste holds cards. If both are empty,
    /// nothing is shown and the wait doesn't start anew.
    /// </summary>
    private void ShowHintStock(BaseGameController game)
    {
        if (game.Stock!.TopCard is { } top) HintMoves.Show(HintMoves.Of(game, top, game.Waste!, 0), 1, 1, null);
        else if (game.Waste!.NotEmpty) ((StockUIConnector)game.Stock.UIConnector).HighlightSelf();
        else return;
        lastHintTime = Now;
    }

    private void FillProgressCircle(int currentCards, int totalCards)
    {
        // Draws only when the count changes. It starts at 0, so a new window fills the circle at
        // its first look if cards already lie there; 13 of 52 give 0.25.
        if (currentCards == previousCardsInFoundations) return;
        previousCardsInFoundations = currentCards;
        progress.Show((float)currentCards / totalCards);
    }

    /// <summary>Also called when the window is made anew after the win.</summary>
    public void OnboardingChapterWon()
    {
        GameManager.GameManagerSnapshotData.OnboardingChapterFinished = Chapter;
        // The field stops the hints in this window, the shared data tells a later window of the
        // win.
        chapterWon = Shown.CurrentChapterWon = true;
        progress.Show(1);
        currentHintId = -1;
        if (Chapter == LessonScript.ChapterCount)
        {
            Run(CelebrateLastLesson());
            return;
        }
        kiv.Picture = Kiv.Glad;
        Run(FadeInOutMessage(Praise));
        ShowRays();
    }

    private static string Praise(BaseLocalization text) =>
        text.Compose($"<b>{(Chapter == 2 ? text.Great : text.NiceJob)}</b>\n{text.OnboardingLetsPlayTheNextMinigame}");

    public void StartOnboardingButtonClick()
    {
        // Disabled at the first click, so a second one can't request the game twice.
        start.Interactable = false;
        GameManager.ScreenCounters.RecordOnboardingStarted();
        GameManager.StartGameRequested(GameStartupData.SetOnboardingMode(Shown.SolitaireType, 1));
    }

    public void DontStartOnboardingClick()
    {
        dontStart.Interactable = false;
        StopAllRoutines();
        UiManager.OnboardingDontStart();
        CloseSelf();
    }

    public void StopOnboardingButtonClick()
    {
        skipTutorial.Interactable = false;
        EndOnboarding();
    }

    private void EndOnboarding()
    {
        // Ends the hint loop and running fades before an ordinary game of the current type is
        // requested. CurrentGameData must be set.
        StopAllRoutines();
        GameManager.StartGameRequested(GameStartupData.SetNewGame(GameManager.CurrentGameData!.SolitaireType));
    }

    public void NextChapterButtonClicked()
    {
        (nextChapter.Interactable, skipTutorial.Interactable) = (false, false);
        if (successButton is not null) successButton.Interactable = false;
        UiManager.OnboardingMovetoNextChapter();
    }
}

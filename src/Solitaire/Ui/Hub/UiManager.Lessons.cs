/*
 * Offers the guided game and leads from one chapter to the next. Each step stores its state in
 * OnboardingUiData before it opens the onboarding window, with chapter 0 standing for the offer.
 * MoveToNextChapter counts on from the current game's chapter number, waits behind the curtain and
 * then asks the game manager for the next game.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// The guided first game: an offer, then four lessons, each a game of its own.
public sealed partial class UiManager
{
    private const SolitaireType Taught = SolitaireType.KLONDIKE_1_CARD;

    private static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;

    public OnboardingUiData OnboardingUiData { get; private set; } = new(true, Taught, 0, false);

    public bool OnboardingShowSuggestion()
    {
        OnboardingUiData = new(true, Taught, 0, false);
        Open(WindowType.ONBOARDING, sound: false);
        return true;
    }

    public void OnboardingStartChapter(int chapterNumber)
    {
        // Only chapter 1 is reported here, with 0 seconds; MoveToNextChapter reports the later
        // ones with the time on the game's timer.
        if (chapterNumber == 1) Analytics.SendOnboardingChapterStarted(Taught, 1, 0);
        OnboardingUiData = new(false, Taught, chapterNumber, false);
        Open(WindowType.ONBOARDING, sound: false);
    }

    public void OnboardingChapterWon() => Singletons.Instance.OnboardingUiManager!.OnboardingChapterWon();

    public void OnboardingDontStart()
    {
        Singletons.Instance.StatisticsManager.SkipEasyGames(Taught);
        Analytics.SendOnboardingDismissed(Taught);
    }

    /// <summary>Declines for a player who does nothing.</summary>
    public void OnboardingSuggestionIgnored()
    {
        if (Windows.IsWindowOpen(WindowType.ONBOARDING)) Singletons.Instance.OnboardingUiManager!.DontStartOnboardingClick();
    }

    public void OnboardingMovetoNextChapter() => Run(MoveToNextChapter());

    private IEnumerator<Wait?> MoveToNextChapter()
    {
        const float secondsBehindCurtain = 1.1f;
        var manager = Singletons.Instance.GameManager;
        // Chapter and time are read before the waiting, while the finished game is still the
        // current one. With a ChapterCount of 4, chapter 4 gives 5, so completion is reported and
        // an ordinary new game follows instead of a lesson.
        var chapter = manager.CurrentGameData!.OnboardingChapterNumber + 1;
        var secondsPlayed = game?.InGameStats.Timer ?? 0;
        var isLast = chapter > LessonScript.ChapterCount;
        if (isLast) Analytics.SendOnboardingCompleted(Taught, secondsPlayed);
        else Analytics.SendOnboardingChapterStarted(Taught, chapter, secondsPlayed);

        var curtain = Singletons.Instance.LoadingUiManager;
        curtain.Node.IsActive = true;
        curtain.FadeInOutOnboarding();
        yield return Wait.Seconds(secondsBehindCurtain);
        // The fixed time alone doesn't settle it: the table is exchanged only once the curtain
        // reports that it is shut.
        yield return Wait.Until(() => curtain.IsShut);
        manager.StartGameRequested(isLast ? GameStartupData.SetNewGame(Taught) : GameStartupData.SetOnboardingMode(Taught, chapter));
    }
}

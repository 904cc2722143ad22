/*
 * Plays the flight of the cards after a win, with the level bar running beside it and a tap area
 * to skip both. BuildFlight makes the nodes and must come before the rest. FlyCards takes the
 * cards off the board, or goes on with a flight already kept in Results, and starts ShowLevelBar,
 * which offers a new reward at its end. EndLevelProgressBarAndCardsAnimations is the common way
 * out for a tap and for the closing reward popup.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// The flight of the cards with the level bar below it.
public sealed partial class EndGameUIManager
{
    private const float MINIMUM_END_GAME_ANIMATION_DURATION_IN_SECONDS = 3.5f, INTERVAL_UNTIL_CARDS_ANIMATIONS = 0.2f, TIME_FOR_STARTUP_MOVEMENT = 1.2f;
    private const float BOTTOM_OFFSET_LANDSCAPE_WITH_PROGRESS_BAR = 400, BOTTOM_OFFSET_LANDSCAPE_WITHOUT_PROGRESS_BAR = 100;
    private const float RaisedPortrait = 140, LargerInLandscape = 1.04f, VanishSeconds = 0.6f, SkipFadeSeconds = 0.2f;

    private LevelBar levelBar = null!;
    /// <summary>
    /// Null until the level bar has been started. The skip goes by this to know whether a reward
    /// may be due.
    /// </summary>
    private Routine? levelBarStep;
    private Node tapToSkip = null!;

    /// <summary>Where the badge of the next level stands on the bar.</summary>
    public Node? levelProgressNextLevelRT => levelBar.NextLevel;

    private void BuildFlight()
    {
        levelBarStep = null;
        levelBar = LevelBar.On(IsPortrait
            ? new Node("LevelBar", Node).AtMiddle(0, 560, 940, 300)
            : new Node("LevelBar", Node).At(Side.Bottom, 0, 110, 940, 300));
        tapToSkip = new Node("TapToSkip", Node).Fill();
        tapToSkip.AddTouchArea();
        tapToSkip.Add<TapArea>(area => area.Tapped = TapToSkipClicked);
        tapToSkip.Add<CanvasGroup>();
        tapToSkip.AddText(Look.Value, SKColors.White, () => Localization.TapToSkip).Node.At(Side.Bottom, 0, IsPortrait ? 90 : 24, 900, 60);
        tapToSkip.IsActive = false;
    }

    /// <summary>The square in which they fly, in the present window.</summary>
    private FlightArea FindFlightArea()
    {
        var (width, height) = (Node.Width, Node.Height);
        // Wide windows keep 400 free at the bottom for the level bar, or 100 without it. At 1920 x
        // 1080 with the bar, the side is (1080 - 400) * 1.04 = 707.2 and the lower left corner
        // lies at -353.6, -140 from the middle.
        var offset = Levels.ShowRewardNumberOfWinsProgress ? BOTTOM_OFFSET_LANDSCAPE_WITH_PROGRESS_BAR : BOTTOM_OFFSET_LANDSCAPE_WITHOUT_PROGRESS_BAR;
        var side = IsPortrait
            ? Math.Min(width, height) - Singletons.Instance.LayoutManager.CardWidthWithScale / 2
            : Math.Min(width, height - offset) * LargerInLandscape;
        var corner = new Vector2(-side / 2, IsPortrait ? RaisedPortrait - side / 2 : offset - height / 2);
        return new FlightArea(Node.PointIn(Singletons.Instance.InspectorData.boardAreaRT, corner), side);
    }

    private IEnumerator<Wait?> FlyCards()
    {
        if (Results.DidAllCardsDisappeared) yield break;
        // Cards are taken only for a new flight; one that exists has its own. If the board yields
        // none, there is no flight, and the level bar isn't started from here either.
        var cards = Results.AnimManager is null ? UiManager.TakeCardsOffBoard(EndGameAnimManager.NumberOfCards) : [];
        if (Results.AnimManager is null && cards.Count == 0) yield break;
        yield return Wait.Seconds(INTERVAL_UNTIL_CARDS_ANIMATIONS);
        // Runs beside the flight and isn't waited for. The routine is kept so that a skip can stop
        // it.
        if (Levels.ShowRewardNumberOfWinsProgress) levelBarStep = Run(ShowLevelBar());
        tapToSkip.IsActive = true;
        Run(CalyraCommon.FadeCanvasGroup(tapToSkip.Get<CanvasGroup>()!, SkipFadeSeconds, 0, 1));

        // The start-up of 1.2 seconds belongs to a new flight. A kept one goes straight on to the
        // 3.5 seconds of free flight below.
        if (Results.AnimManager is not { } flight)
        {
            flight = Results.AnimManager = new EndGameAnimManager(FindFlightArea());
            flight.AssignCards(cards);
            yield return Run(Fly(flight, TIME_FOR_STARTUP_MOVEMENT, flight.StartOrEndAnimationStep));
        }
        flight.AnimationInit();
        yield return Run(Fly(flight, MINIMUM_END_GAME_ANIMATION_DURATION_IN_SECONDS, _ => flight.NextAnimationStep()));
        tapToSkip.IsActive = false;
    }

    private IEnumerator<Wait?> Vanish(EndGameAnimManager flight)
    {
        flight.PrepareAnimationEnd();
        yield return Run(Fly(flight, VanishSeconds, flight.StartOrEndAnimationStep));
        flight.DisappearCards();
    }

    /// <summary>
    /// The area is found anew at each step, so the cards follow a window whose size changes during
    /// the flight.
    /// </summary>
    private IEnumerator<Wait?> Fly(EndGameAnimManager flight, float seconds, Action<float> step) => CalyraCommon.Animate(seconds, t =>
    {
        flight.Area = FindFlightArea();
        step(t);
    });

    private IEnumerator<Wait?> ShowLevelBar()
    {
        yield return Run(levelBar.Show(Levels));
        OfferReward();
        if (Levels.NewRewardUnlocked) levelBar.FadeOut();
    }

    private static void OfferReward()
    {
        // Offers the reward once for a win: the end of the level bar and a skip both lead here,
        // and the flag in Results lets only the first open the popup.
        if (!Levels.NewRewardUnlocked || Results.WasRewardOffered) return;
        Results.WasRewardOffered = true;
        WindowManager.OpenWindow(WindowType.THEMES_REWARD_UNLOCKED_FROM_END_GAME, shouldPlaySfx: true);
    }

    private void TapToSkipClicked()
    {
        Singletons.Instance.AudioManager!.StopAllSounds();
        EndLevelProgressBarAndCardsAnimations();
    }

    /// <summary>Whatever still runs before the results ends now.</summary>
    public void EndLevelProgressBarAndCardsAnimations()
    {
        tapToSkip.IsActive = false;
        // The running flight has to stop before LetCardsLeave starts, or two routines would move
        // the same cards.
        cardAnimation?.Stop();
        // Stopping the bar also cuts off the offer at its end, so it is made up for here. If it
        // was already made, as when the popup itself closes, the flag prevents a second one.
        if (levelBarStep is not null)
        {
            levelBarStep.Stop();
            OfferReward();
        }
        levelBar.Hide();
        Run(LetCardsLeave());
    }
}

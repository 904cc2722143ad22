/*
 * Runs the window in which a player picks a month, a day and one of the day's challenges. Build
 * makes the month card and the cups once; Initialize fills them from the shared
 * UiManager.DailyChallengesUiData, which must be set before, or the window closes itself. Each
 * choice writes FocusedChallenge there and then redraws from it, so the data is the one source for
 * month, day and cups. Changes of day and month run as routines that fade or slide the old content
 * away, swap it unseen and bring in the new. Another game type, a game or the home menu leads out
 * of the window.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The calendar of the daily challenges of one game type, and the three cups of the chosen day.</summary>
public sealed class DailyChallengeUIManager : AbstractUiWindow
{
    /// <summary>
    /// In ChangeMonth the slide-in time belongs to the old month on its way out, and the slide-out
    /// time to the new one coming in.
    /// </summary>
    private const float CupsFadeSeconds = 0.25f, slideInEasingTime = 0.18f, slideOutEasingTime = 0.25f, SlideDistance = 1000;
    private const float HomeFadeSeconds = 0.3f, SecondsUntilHomeFade = 0.1f, CupsEdge = 24;

    /// <summary>
    /// The index is the challenge id, which ShowCups relies on.
    /// </summary>
    private readonly List<DailyChallengeCupUiConnector> cups = [];
    private GamesDropdownListUIConnector gamesDropdownListUIConnector = null!;
    private MonthCard month = null!;
    private Node cupsContent = null!;
    private CanvasGroup canvasGroup = null!, dateCanvasGroup = null!, cupsCanvasGroup = null!;
    /// <summary>
    /// Kept after its end, so that MonthChanged can ask whether the last slide is over.
    /// </summary>
    private Routine? monthChange;
    private Routine? dayChange;

    private static DailyChallengesUiData? Data => UiManager.DailyChallengesUiData;
    private static DailyChallengeManager Manager => Singletons.Instance.GameManager.DailyChallengeManager;

    protected override void Build()
    {
        canvasGroup = Node.Add<CanvasGroup>(fade => fade.FadesAsOne = true);
        var page = Page.On(Node, () => Localization.DailyChallenge, CloseSelf, PageColumns.Two);
        page.AddHeadButton("home", HomeButtonClicked);
        gamesDropdownListUIConnector = GamesDropdownListUIConnector.On(page.Right, Node);
        month = MonthCard.On(page.Left, MonthChanged, DayChanged);
        // The group lies on the content and not on the card, so the title and days fade and lose
        // their taps while the arrows stay as they are.
        dateCanvasGroup = month.Content.Add<CanvasGroup>();
        var card = new Node("Cups", page.Right);
        // Upright, the card asks for the 404 of a cup plus an edge of 24 above and below, 452 in
        // all. Wide, it fills what the list of games leaves of the right column.
        if (IsPortrait) card.Wants(-1, DailyChallengeCupUiConnector.Height + 2 * CupsEdge);
        else
        {
            month.Node.Fill();
            gamesDropdownListUIConnector.Node.Across(0, GamesDropdownListUIConnector.Height);
            card.Fill(top: GamesDropdownListUIConnector.Height + Look.BetweenGroups);
        }
        BuildCups(card);
    }

    private void BuildCups(Node card)
    {
        card.AddPlate(PlateStyle.Group).Touchable = false;
        var view = new Node("View", card).Fill();
        view.Add<Clip>(clip => clip.CornerRadius = Look.GroupRadius);
        cupsContent = new Node("Content", view).Fill();
        cupsCanvasGroup = cupsContent.Add<CanvasGroup>();
        // One object for all cups, so that their buttons share a text size.
        var buttonSize = new SharedTextSize();
        for (var place = 0; place < Constants.NUMBER_OF_DAILY_CHALLENGES_PER_DAY; place++)
        {
            // The loop has a single variable for all its rounds. Without this copy each click
            // would report the value after the last round.
            var id = place;
            var third = cupsContent.AddPart(id, Constants.NUMBER_OF_DAILY_CHALLENGES_PER_DAY, isAcross: IsPortrait);
            // The insets take away the two edges again and leave a cup just its Height. Wide, the
            // cups are stacked, with a divider before each but the first.
            if (IsPortrait) (third.OffsetMin, third.OffsetMax) = (new(0, CupsEdge), new(0, -CupsEdge));
            else if (id > 0) third.AddDivider();
            cups.Add(DailyChallengeCupUiConnector.On(third, id, buttonSize, () => CupButtonClicked(id), () => LeaderboardClicked(id)));
        }
    }

    public override void Rehearse(WindowType windowType)
    {
        // Initialize closes a window without data, so a rehearsal describes the first game type
        // that has challenges. Data that is already there is kept.
        UiManager.DailyChallengesUiData ??= Manager.Describe(Manager.GetAllSolitaireTypesWithChallenges()[0]);
        base.Rehearse(windowType);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        if (Data is null)
        {
            CloseSelf();
            return;
        }
        gamesDropdownListUIConnector.Initialize(Data.CurrentGameType, Manager.GetAllSolitaireTypesWithChallenges(), SolitaireTypeChanged);
        // GoHome leaves the window at alpha 0, so it has to be made visible again.
        canvasGroup.Alpha = 1;
        // Cells and buttons size their text by the width of their nodes, and the wide calendar
        // isn't laid out at all without one. So the layout must be up to date before anything is
        // shown.
        World!.Layout.UpdateNow();
        month.Weeks = MonthCard.WeeksOf(DateOf(Data.FocusedChallenge));
        ShowFocusedMonth();
        // Puts month and cups at rest and fully visible, wherever an earlier slide or fade left
        // them.
        Slide(0, 1);
        TakeTaps(true);
        Run(TakeInNewDays());
    }

    /// <summary>At midnight the player stays on his day, and the new one can be chosen.</summary>
    private IEnumerator<Wait?> TakeInNewDays()
    {
        var today = CalyraCommon.LocalNow.Date;
        while (true)
        {
            // The date is compared once a second, so a new day appears about a second after
            // midnight at the latest while the routine runs.
            yield return Wait.Seconds(1);
            if (today == CalyraCommon.LocalNow.Date) continue;
            today = CalyraCommon.LocalNow.Date;
            // Describing the same type and challenge again replaces the whole data object. Hence
            // code here reads Data afresh and shouldn't hold on to it across a wait.
            UiManager.DailyChallengesUiData = Manager.Describe(Data!.CurrentGameType, Data.FocusedChallenge);
            ShowFocusedMonth();
        }
    }

    private static DateTime DateOf(DailyChallengeData challenge) => CalyraCommon.ConvertJulianDateToDateTime(challenge.ChallengeDate);

    private static bool IsInMonthOf(DailyChallengeData challenge, DailyChallengeData other) => DateOf(challenge).Month == DateOf(other).Month;

    private void ShowFocusedMonth()
    {
        month.Show(Data!);
        // An arrow is off when the focused month is already that of the first or last challenge.
        // This needs AllChallengesForGame in the order of dates.
        month.ShowArrows(!IsInMonthOf(Data!.FocusedChallenge, Data.AllChallengesForGame[0]), !IsInMonthOf(Data.FocusedChallenge, Data.AllChallengesForGame[^1]));
        ShowCups();
    }

    private void ShowCups()
    {
        // Ids of a day's challenges must lie between 0 and the number of cups less one, as they
        // index the list.
        foreach (var challenge in Data!.ChallengesOf(Data.FocusedChallenge.ChallengeDate)) cups[challenge.ChallengeId].Show(challenge.State);
    }

    /// <summary>
    /// The arrows lie outside both groups and still take taps; MonthChanged guards against those
    /// itself.
    /// </summary>
    private void TakeTaps(bool isOn) => dateCanvasGroup.Interactable = cupsCanvasGroup.Interactable = isOn;

    // Days

    private void DayChanged(int newDateJulian)
    {
        UiManager.PlaySFX(SoundableActions.DAILY_CHALLENGE_CHANGE_DAY);
        var challenges = Data!.ChallengesOf(newDateJulian).ToList();
        // The first challenge that can be played gets the focus, otherwise the last one. Solved,
        // unlocked, locked gives the second; three solved give the third. The list isn't empty,
        // because days without challenges can't be tapped.
        Data.FocusedChallenge = challenges.Find(challenge => challenge.State == ChallengeState.UNLOCKED) ?? challenges[^1];
        month.Show(Data);
        // A quick second tap ends the first change, so two routines don't swap and fade the same
        // cups.
        dayChange?.Stop();
        dayChange = Run(ChangeCups());
    }

    /// <summary>Until the cups are those of the chosen day, they can't be played.</summary>
    private IEnumerator<Wait?> ChangeCups()
    {
        cupsCanvasGroup.Interactable = false;
        // The fade begins at the present alpha, since a stopped change may have left the cups half
        // faded. Starting from 1 would make them flash.
        yield return Run(CalyraCommon.FadeCanvasGroup(cupsCanvasGroup, CupsFadeSeconds, cupsCanvasGroup.Alpha, 0));
        ShowCups();
        // The cups are right from here on, so they can be tapped while they still fade in.
        cupsCanvasGroup.Interactable = true;
        yield return Run(CalyraCommon.FadeCanvasGroup(cupsCanvasGroup, CupsFadeSeconds, 0, 1));
    }

    // Months

    private void MonthChanged(bool showNextMonth)
    {
        // The arrows work during a slide, so a tap before its end is ignored. A second routine
        // would move the same content.
        if (monthChange is null or { HasEnded: true }) monthChange = Run(ChangeMonth(showNextMonth));
    }

    private IEnumerator<Wait?> ChangeMonth(bool showNextMonth)
    {
        // A day change still under way would turn the taps on the cups back on in the middle of
        // the slide.
        dayChange?.Stop();
        TakeTaps(false);
        UiManager.PlaySFX(SoundableActions.DAILY_CHALLENGE_CHANGE_MONTH);
        var all = Data!.AllChallengesForGame;
        // The target is the month of the last or the first challenge in the data, not a month
        // counted from the focused one.
        var challenges = all.Where(challenge => IsInMonthOf(challenge, showNextMonth ? all[^1] : all[0])).ToList();
        // Here the last playable challenge is taken, so the latest day with something left to play
        // gets the focus. The screen still shows the old month until ShowFocusedMonth.
        Data.FocusedChallenge = challenges.FindLast(challenge => challenge.State == ChallengeState.UNLOCKED) ?? challenges[^1];

        // Forward, the old month leaves to -1000 and the new one starts at +1000, since the sign
        // is turned for the way in. Backward it is the other way round.
        var away = showNextMonth ? -SlideDistance : SlideDistance;
        yield return Run(CalyraCommon.Animate(slideInEasingTime, t => Slide(away * Easing.Progress(EasingKind.CubicIn, t), 1 - t)));
        // The swap happens at alpha 0, between the two slides.
        ShowFocusedMonth();
        var (before, after) = (month.Weeks, MonthCard.WeeksOf(DateOf(Data.FocusedChallenge)));
        yield return Run(CalyraCommon.Animate(slideOutEasingTime, t =>
        {
            var part = Easing.Progress(EasingKind.CubicOut, t);
            // Going from five weeks to six passes through values such as 5.5, so the card grows
            // together with the slide instead of jumping.
            month.Weeks = float.Lerp(before, after, part);
            Slide(-away * (1 - part), t);
        }));
        TakeTaps(true);
    }

    private void Slide(float x, float alpha)
    {
        month.SlideTo(x);
        cupsContent.AnchoredPosition = new Vector2(x, 0);
        dateCanvasGroup.Alpha = cupsCanvasGroup.Alpha = alpha;
    }

    // Ways on

    private static DailyChallengeData FocusOn(int challengeId) =>
        Data!.FocusedChallenge = Data.ChallengesOf(Data.FocusedChallenge.ChallengeDate).First(challenge => challenge.ChallengeId == challengeId);

    private static void CupButtonClicked(int challengeId)
    {
        // The tapped challenge also becomes the focused one in the shared data. A locked one is
        // tapped here as well and leads to the popup.
        var challenge = FocusOn(challengeId);
        if (challenge.State == ChallengeState.LOCKED) UiManager.OpenWindow(WindowType.THIRD_CHALLENGE_LOCKED_POPUP);
        else DailyChallengeManager.StartDailyChallengeGame(challenge);
    }

    private static void LeaderboardClicked(int challengeId) => Singletons.Instance.GameManager.DisplayLeaderboard(HighScoreType.SCORE, FocusOn(challengeId));

    private void SolitaireTypeChanged(SolitaireType solitaireType) => CloseAndThen(() =>
    {
        Singletons.Instance.GameManager.ScreenCounters.RecordGameSwitchedFromDaily();
        Manager.DisplayDailyChallenges(null, solitaireType);
    });

    private void HomeButtonClicked() => Run(GoHome());

    /// <summary>The panel stands above this window, which goes from under it.</summary>
    private IEnumerator<Wait?> GoHome()
    {
        UiManager.DisplayNewGameMenu(NewGameOpenSource.DAILY_CHALLENGE);
        // The wait of 0.1 seconds and the fade of 0.3 come before CloseSelf, as a closed window
        // couldn't fade.
        yield return Run(CalyraCommon.FadeCanvasGroup(canvasGroup, HomeFadeSeconds, 1, 0, SecondsUntilHomeFade));
        CloseSelf();
    }
}

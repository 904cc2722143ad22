/*
 * Runs a card that alternates between the figures of a win and the news about it. On builds both
 * on one content node with a shared canvas group, and Initialize, which needs that built, shows
 * the figures and starts TakeTurns. That loop fades the content out, swaps what is active while
 * nothing can be seen, and fades it in again. Show fills the news side from an EndGameNews and
 * remembers which statistics view or leaderboard a tap has to open.
 */
using System.Text.RegularExpressions;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The card with the figures of the won game, whose place new achievements, records and other news take in turn. News that
/// come later join at the next turn.
/// </summary>
public sealed partial class EndGameNotificationLineUiManager : Component
{
    private const float notificationFadeDuration = 0.2f, notificationDisplayDuration = 3, fasterNotificationDisplayDuration = 2;
    private const float Edge = 40, SignSize = 104, ButtonRadius = 50;

    private static readonly TextStyle FirstLine = new(41, Font.Bold), SecondLine = new(39, Font.Regular);

    private EndGameFigures figures = null!;
    private Node notifications = null!;
    /// <summary>
    /// Fades figures and news alike, as both lie below its node. Whoever swaps them has to do so at
    /// alpha 0, or the change is seen.
    /// </summary>
    private CanvasGroup canvasGroup = null!;
    private Image sign = null!;
    private AchievementBadge badge = null!;
    private Text header = null!, body = null!, single = null!;
    private PushButton personalRecordStatButton = null!;
    private Node leaderboardInvisibleButton = null!;
    private Node leaderboardArrow = null!;
    private EndGameUiData results = null!;
    /// <summary>
    /// Set by Show for the news on display and read when its button is tapped. News without
    /// statistics leaves the old value, which does no harm as the button is hidden then.
    /// </summary>
    private PlayerPerformanceType statisticsTab;
    private HighScoreType currentlyDisplayedHighscoreType;

    public static EndGameNotificationLineUiManager On(Node place)
    {
        place.Add<ReadingSide>();
        place.AddPlate(PlateStyle.Group with { Radius = Look.LargeGroupRadius }).Touchable = false;
        var made = place.Add<EndGameNotificationLineUiManager>();
        var content = new Node("Content", place).Fill();
        made.canvasGroup = content.Add<CanvasGroup>();
        made.figures = EndGameFigures.On(new Node("Figures", content).Fill());
        // Both sides fill the same place, so they must not be active together; ShowFigures sees to
        // that.
        made.BuildNotifications(new Node("News", content).Fill());
        return made;
    }

    private void BuildNotifications(Node place)
    {
        notifications = place;
        leaderboardInvisibleButton = new Node("Leaderboard", place).Fill();
        leaderboardInvisibleButton.AddTouchArea();
        leaderboardInvisibleButton.AddTap(new Node("Shade", leaderboardInvisibleButton).Fill().AddPlate(PlateStyle.Soft), DisplayLeaderboard);
        sign = place.AddIcon("trophy", SignSize, Look.Brand);
        sign.Node.At(Side.Left, Edge, 0, SignSize, SignSize);
        badge = AchievementBadge.On(new Node("Badge", place).At(Side.Left, Edge - 8, 0, SignSize + 16, SignSize + 16));
        header = place.AddText(FirstLine, Look.Brand, alignment: TextAlignment.Left);
        body = place.AddText(SecondLine, Look.Ink, alignment: TextAlignment.Left);
        single = place.AddText(SecondLine, Look.Ink, alignment: TextAlignment.Left);
        personalRecordStatButton = place.AddRoundButton(ButtonKind.Soft, "statistics", PersonalRecordStatsClicked, ButtonRadius, 56);
        personalRecordStatButton.Node.At(Side.Right, Edge, 0, 2 * ButtonRadius, 2 * ButtonRadius);
        leaderboardArrow = place.AddIcon("arrow", 44, Look.Ink2).Node.At(Side.Right, Edge, 0, 44, 44);

        // What the language makes yellow on dark grounds is bold here.
        body.Node.Get<Wording>()!.Marks = text => Colors().Replace(text, "<$1b>");
        // PopupText.WithoutMarks comes first, so that the pattern meets the bare text. The first
        // line then gets its own bold and colour.
        single.Node.Get<Wording>()!.Marks = text => FirstOfLines().Replace(PopupText.WithoutMarks(text), $"<b><color={PopupText.Hex(Look.Brand)}>$0</color></b>");
    }

    /// <summary>The texts have the room between the sign and what stands at the other end.</summary>
    private void PlaceTexts()
    {
        const float besideSign = Edge + SignSize + 32;
        // Text starts at 40 + 104 + 32 = 176 from the left. On the right it keeps 40 free, or 40 +
        // 120 = 160 if the button or the arrow is there, so both must be switched before this is
        // called.
        var besideButton = Edge + (personalRecordStatButton.Node.IsActive || leaderboardArrow.IsActive ? 2 * ButtonRadius + 20 : 0);
        header.Node.Across(40, 64, besideSign, besideButton);
        body.Node.Across(104, 64, besideSign, besideButton);
        // The number of lines depends on the width just set, so it can be asked only now. With two
        // lines the header moves up from 40 to 20, and the body from 104 to 86 with 104 instead of
        // 64 in height.
        if (body.LineCount > 1)
        {
            header.Node.Across(20, 64, besideSign, besideButton);
            body.Node.Across(86, 104, besideSign, besideButton);
        }
        single.Node.Fill(besideSign, 20, besideButton, 20);
    }

    public void Initialize(EndGameUiData dataToDisplay, bool isFirstDisplay)
    {
        // Ends the turns of an earlier call, or two loops would fade the same group. They may have
        // been stopped in the middle of a fade, hence the alpha of 1 below.
        StopAllRoutines();
        results = dataToDisplay;
        canvasGroup.Alpha = 1;
        ShowFigures(true);
        figures.Show(results, countsUp: isFirstDisplay);
        Run(TakeTurns());
    }

    private void ShowFigures(bool shown) => (figures.Node.IsActive, notifications.IsActive) = (shown, !shown);

    private IEnumerator<Wait?> TakeTurns()
    {
        while (true)
        {
            yield return Wait.Seconds(notificationDisplayDuration);
            // Without news the figures stay, and the list is looked at again after another 3
            // seconds, so news that arrive late are still found.
            if (results.Notifications.Count == 0) continue;
            yield return Run(Fade(1, 0));
            ShowFigures(false);
            // The copy keeps this round steady: the list may grow during the waits, and a standard
            // list throws when it is changed while being enumerated.
            foreach (var notification in results.Notifications.ToList())
            {
                // A notification may give several pieces of news or none. Each one is filled in at
                // alpha 0, faded in, held for 3 seconds, or 2 for a record, and faded out, so the
                // next one starts unseen again.
                foreach (var news in EndGameNews.Of(notification, results))
                {
                    Show(news);
                    yield return Run(Fade(0, 1));
                    yield return Wait.Seconds(news.Statistics is null ? notificationDisplayDuration : fasterNotificationDisplayDuration);
                    yield return Run(Fade(1, 0));
                }
            }
            ShowFigures(true);
            yield return Run(Fade(0, 1));
        }
    }

    private IEnumerator<Wait?> Fade(float from, float to) => CalyraCommon.FadeCanvasGroup(canvasGroup, notificationFadeDuration, from, to);

    private void Show(EndGameNews news)
    {
        sign.Picture = news.Medal ?? Icons.Get(news.Sign);
        sign.Node.Get<Tint>()!.Tone = news.Medal is null ? Look.Brand : SKColors.White;
        (sign.Node.IsActive, badge.Node.IsActive) = (news.Achievement is null, news.Achievement is not null);
        if (news.Achievement is { } achievement) badge.Show(achievement, isAchieved: true);
        // News with a header uses header and body, other news the single text. The unused ones are
        // emptied, or words of the previous news would remain.
        var hasHeader = news.Header.Length > 0;
        Say(header, news.Header);
        Say(body, hasHeader ? news.Text : "");
        Say(single, hasHeader ? "" : news.Text);
        personalRecordStatButton.Node.IsActive = news.Statistics is not null;
        statisticsTab = news.Statistics ?? statisticsTab;
        leaderboardInvisibleButton.IsActive = leaderboardArrow.IsActive = news.Leaderboard is not null;
        currentlyDisplayedHighscoreType = news.Leaderboard ?? HighScoreType.SCORE;
        PlaceTexts();

        static void Say(Text text, string words) => text.Node.Get<Wording>()!.Say(() => words);
    }

    /// <summary>
    /// The group keeps the slash of a closing mark: &lt;color=#ff0&gt;new&lt;/color&gt; becomes
    /// &lt;b&gt;new&lt;/b&gt;.
    /// </summary>
    [GeneratedRegex("<(/?)color[^>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex Colors();

    /// <summary>
    /// Matches only at the start of the text and only if a line break follows. "Today\nPlace 3"
    /// gives "Today", while a text of one line has no match and stays without emphasis.
    /// </summary>
    [GeneratedRegex("^.+(?=\n)")]
    private static partial Regex FirstOfLines();

    /// <summary>The board of the place that is told of.</summary>
    private void DisplayLeaderboard() => Singletons.Instance.GameManager.DisplayLeaderboardForCurrentlyEndedGame(currentlyDisplayedHighscoreType);

    private void PersonalRecordStatsClicked() => Singletons.Instance.GameManager.DisplayPlayerStatistics(
        WindowType.END_GAME, statisticsTab, results.OwnScore, results.Time, results.Moves);
}

/*
 * Lays out a month as a fixed grid of 42 reused cells under a title and two arrows. Show fills the
 * cells for the month of the focused challenge, while Weeks separately sets how much room the rows
 * get; the window sets both, so that it can animate the height after the days are swapped.
 * Upright, Weeks changes the height that the card asks for. Wide, the card keeps its size, and
 * ShareRoom works out days and gaps from it, also whenever the card is arranged anew.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A month of daily challenges in weeks that begin on Sunday, with the ways to the month before and after.</summary>
public sealed class MonthCard : Component
{
    /// <summary>
    /// Six rows are needed when, for example, 31 days begin on a Saturday: 6 empty cells and 31
    /// days make 37, more than five rows hold.
    /// </summary>
    private const int DaysInWeek = 7, MostWeeks = 6;
    private const float Arrow = 88, Edge = 24, BelowTitle = 14;
    private const float Day = 112, Step = Day + 12;

    // Wide, days are as large as fit, and their rows share the height.
    private const float LargestDay = 180, BetweenDays = 22, MostBetweenRows = 56;

    /// <summary>
    /// Row by row: the index divided by 7 is the week, and the remainder is the weekday from
    /// Sunday.
    /// </summary>
    private readonly List<DailyChallengeUiConnector> allDailyChallengeConnectors = [];
    private PushButton prevMonthButton = null!;
    private PushButton nextMonthButton = null!;
    private Text focusedMonthText = null!;
    private Node days = null!;

    /// <summary>What changes with the month.</summary>
    public Node Content { get; private set; } = null!;

    private static bool IsPortrait => Singletons.Instance.UIManager.IsPortraitOrientation;

    public static MonthCard On(Node column, Action<bool> monthChanged, Action<int> dayChanged)
    {
        var node = new Node("Month", column);
        var made = node.Add<MonthCard>();
        node.AddPlate(PlateStyle.Group).Touchable = false;
        var view = new Node("View", node).Fill();
        // Cuts off the content at the card's edge while it slides out.
        view.Add<Clip>(clip => clip.CornerRadius = Look.GroupRadius);
        made.Content = new Node("Content", view).Fill();
        made.focusedMonthText = made.Content.AddText(Look.Heading, Look.Ink);
        made.focusedMonthText.Node.Across(Edge, Arrow, Edge + Arrow + Look.Space1, Edge + Arrow + Look.Space1);
        made.focusedMonthText.ShowOnPaper(Look.Heading.Size);
        made.BuildDays(dayChanged);
        // The arrows hang on the card and not on Content, so they stay in place when the month
        // slides.
        made.prevMonthButton = node.AddArrowButton(leadsOn: false, () => monthChanged(false));
        made.prevMonthButton.Node.At(Side.TopLeft, Edge, Edge, Arrow, Arrow);
        made.nextMonthButton = node.AddArrowButton(leadsOn: true, () => monthChanged(true));
        made.nextMonthButton.Node.At(Side.TopRight, Edge, Edge, Arrow, Arrow);
        if (!IsPortrait) node.Arrange(_ => made.ShareRoom());
        return made;
    }

    private void BuildDays(Action<int> dayChanged)
    {
        // The last gap is taken off again: 7 * 124 - 12 = 856 wide and 6 * 124 - 12 = 732 high.
        days = new Node("Days", Content).At(Side.Top, 0, Edge + Arrow + BelowTitle, DaysInWeek * Step - 12, MostWeeks * Step - 12);
        for (var cell = 0; cell < MostWeeks * DaysInWeek; cell++)
        {
            var day = DailyChallengeUiConnector.On(days, dayChanged);
            day.Node.At(Side.TopLeft, cell % DaysInWeek * Step, cell / DaysInWeek * Step, Day, Day);
            allDailyChallengeConnectors.Add(day);
        }
    }

    /// <summary>Upright, the card is as high as its month asks; wide, its rows move together for a long one. In between it changes step by step.</summary>
    public float Weeks
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            // Five weeks ask for 24 + 88 + 14 + 620 - 12 + 24 = 758, six for 882.
            if (IsPortrait) Node.Wants(-1, Edge + Arrow + BelowTitle + value * Step - 12 + Edge);
            else ShareRoom();
        }
    }

    private void ShareRoom()
    {
        // Before the first month is set or the card has a width there is nothing to share out.
        if (Weeks == 0 || Node.Width <= 0) return;
        var (top, height) = (2 * Edge + Arrow, Node.Height - 3 * Edge - Arrow);
        // The height is divided by six rows even for a shorter month, so days keep their size from
        // month to month. A card of 1000 by 1000 leaves 840 for the rows: the width allows about
        // 117 and the height about 122, so a day gets 117.
        var day = MathF.Min(LargestDay, MathF.Min((Node.Width - 2 * Edge + BetweenDays) / DaysInWeek - BetweenDays, (height + BetweenDays) / MostWeeks - BetweenDays));
        // Only the gaps react to the number of weeks. In that card, six weeks leave about 27
        // between rows; five would leave 64 and are held at 56.
        var betweenRows = MathF.Min(MostBetweenRows, (height - Weeks * day) / (Weeks - 1));
        // What the held gap leaves over is split above and below: five weeks take about 810 of the
        // 840, so the days begin 15 lower.
        days.At(Side.Top, 0, top + (height - Weeks * (day + betweenRows) + betweenRows) / 2, DaysInWeek * (day + BetweenDays) - BetweenDays, height);
        foreach (var (cell, shown) in allDailyChallengeConnectors.Index())
        {
            shown.Node.At(Side.TopLeft, cell % DaysInWeek * (day + BetweenDays), cell / DaysInWeek * (day + betweenRows), day, day);
            shown.FitNumber();
        }
    }

    public static int WeeksOf(DateTime month) =>
        (FirstCell(month) + DateTime.DaysInMonth(month.Year, month.Month) + DaysInWeek - 1) / DaysInWeek;

    /// <summary>
    /// Goes back to the first of the month, whose weekday is the number of empty cells before it,
    /// with Sunday as 0.
    /// </summary>
    private static int FirstCell(DateTime date) => (int)date.AddDays(1 - date.Day).DayOfWeek;

    public void Show(DailyChallengesUiData data)
    {
        var focused = CalyraCommon.ConvertJulianDateToDateTime(data.FocusedChallenge.ChallengeDate);
        focusedMonthText.Node.Get<Wording>()!.Say(() => Singletons.Instance.UIManager.Localization.DailyChallengeMonthAndYear(focused));

        // A lookup gives an empty group for a day it doesn't have, so days without challenges need
        // no special case.
        var challenges = data.AllChallengesForGame.ToLookup(challenge => challenge.ChallengeDate);
        // Day numbers are consecutive, so the month needs no further conversion: if the 10th is
        // day 1000, this is 990 and the 1st is 991.
        var beforeFirst = data.FocusedChallenge.ChallengeDate - focused.Day;
        var length = DateTime.DaysInMonth(focused.Year, focused.Month);
        for (var cell = 0; cell < allDailyChallengeConnectors.Count; cell++)
        {
            // In a month that begins on a Wednesday, cell 0 gives -2 and cell 3 gives 1. Cells
            // outside 1 to the length of the month are hidden.
            var dayOfMonth = cell - FirstCell(focused) + 1;
            var day = beforeFirst + dayOfMonth;
            var shown = allDailyChallengeConnectors[cell];
            shown.Node.IsActive = dayOfMonth >= 1 && dayOfMonth <= length;
            if (shown.Node.IsActive) shown.Show(day, dayOfMonth, [.. challenges[day]], isFocused: day == data.FocusedChallenge.ChallengeDate);
        }
    }

    public void ShowArrows(bool hasPrevious, bool hasNext) => (prevMonthButton.Interactable, nextMonthButton.Interactable) = (hasPrevious, hasNext);

    public void SlideTo(float x) => Content.AnchoredPosition = new Vector2(x, 0);
}

/*
 * Draws one cell of the calendar and reports taps on it. MonthCard makes the cells once with On
 * and reuses them for each month: Show gives a cell its day, pictures and number, and FitNumber
 * adapts the number whenever the cell changes its size. The day and the share of the number are
 * kept between these calls, for the tap and for the next fitting.
 */
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A day of the calendar: its number on a leaf that says how much of the day is solved.</summary>
public sealed class DailyChallengeUiConnector : Component
{
    /// <summary>
    /// The number is a share of the cell's width. In a cell of 112 it is 40 high, or 44 on the
    /// chosen day; in one of 180 about 64 or 71.
    /// </summary>
    private const float Box = 112, NumberPart = 40f / Box, ChosenNumberPart = 44f / Box;

    private static readonly PlateStyle Shade = new(Look.Brand.Faded(0.16f)) { Shape = PlateShape.Leaf };

    private int day;
    private float numberPart = NumberPart;
    private Image ground = null!;
    private Image completed = null!;
    private Text number = null!;
    private Button button = null!;

    public static DailyChallengeUiConnector On(Node grid, Action<int> dayChanged)
    {
        var node = new Node("Day", grid);
        var made = node.Add<DailyChallengeUiConnector>();
        node.AddTouchArea();
        made.ground = AddPicture("Ground");
        made.number = node.AddText(new TextStyle(Box * NumberPart, Font.Bold), Look.Ink, isNumber: true);
        made.completed = AddPicture("Completed");
        // The day is read at the moment of the tap, so a cell reused for another month reports its
        // new day.
        node.AddTap(new Node("Shade", node).Fill().AddPlate(Shade), () => dayChanged(made.day));
        made.button = node.Get<Button>()!;
        return made;

        Image AddPicture(string name) => new Node(name, node) { Mirrors = false }.Fill().Add<Image>(image => image.Touchable = false);
    }

    /// <param name="challenges">None for days that are still to come.</param>
    public void Show(int day, int dayOfMonth, IReadOnlyList<DailyChallengeData> challenges, bool isFocused)
    {
        this.day = day;
        var solved = challenges.Count(challenge => challenge.State == ChallengeState.SOLVED);
        var isCompleted = solved == Constants.NUMBER_OF_DAILY_CHALLENGES_PER_DAY;
        ground.Shown = challenges.Count > 0;
        // The first match wins: the chosen day looks chosen even when it is completed. Otherwise
        // two of three solved give "day-some".
        ground.Picture = Picture(isFocused ? "day-today" : isCompleted ? "day-all" : solved > 0 ? "day-some" : "day-plain");
        completed.Shown = isCompleted;
        completed.Picture = Picture(isFocused ? "solved-mark-today" : "solved-mark");
        // On a completed day the mark takes the place of the number.
        number.Shown = !isCompleted;
        number.Font = challenges.Count > 0 ? Font.Bold : Font.Regular;
        number.Node.Get<Tint>()!.Tone = isFocused ? SKColors.White : challenges.Count > 0 ? Look.Ink : Look.Ink2;
        var wording = number.Node.Get<Wording>()!;
        wording.Say(() => dayOfMonth.ToString());
        numberPart = isFocused ? ChosenNumberPart : NumberPart;
        // Must come after the words and the share are set, because both decide the size.
        FitNumber();
        // The chosen day needs no second tap, and a day without challenges would give the window
        // an empty list to choose from.
        button.Interactable = challenges.Count > 0 && !isFocused;
    }

    public void FitNumber()
    {
        // The card fits all its cells, also those that have never been shown and have no number
        // yet.
        if (number.Content.Length > 0) number.Node.Get<Wording>()!.SetSize(Node.Width * numberPart);
    }

    private static Picture Picture(string part) => Drawings.Shared("progress/daily", part, Box);
}

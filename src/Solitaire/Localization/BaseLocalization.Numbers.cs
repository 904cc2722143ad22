using System.Globalization;

namespace Calyra.Solitaire;

public abstract partial class BaseLocalization
{
    private static readonly NumberFormatInfo GroupedWithPoints = new() { NumberGroupSeparator = "." };

    public virtual string NumbersFormat(int inputNumber) => inputNumber.ToString("#,##0", CultureInfo.CurrentCulture);

    /// <summary>1234567 is 1.234.567.</summary>
    protected static string WithPoints(int number) => number.ToString("#,##0", GroupedWithPoints);

    /// <summary>1234567 is 1 234 567; the blanks of the pattern are written even before a short number.</summary>
    protected static string WithBlanks(int number) =>
        number.ToString(number < 1000 ? "# ##0" : "# ### ##0", CultureInfo.InvariantCulture);

    public virtual string PerformanceNumberFormat(int number) => NumbersFormat(number);
    public virtual string PerformanceTimeFormat(int seconds) => CalyraCommon.ConvertTimeFromSecondsToMMSS(seconds);
    public virtual string PageNumber(int currentPage, int totalPages) => $"{currentPage}/{totalPages}";

    /// <summary>The wins after their share of all games, rounded up.</summary>
    public virtual string TotalWinsPerentage(int totalPlayed, int totalWins) => totalPlayed > 0
        ? $"<color=#FFE500>({(100L * totalWins + totalPlayed - 1) / totalPlayed}%)  </color>{NumbersFormat(totalWins)}"
        : NumbersFormat(totalWins);

    public string ConvertEpochToDisplayableDate(int epoch) =>
        epoch == 0 ? NoStatisticsData : ConvertDateTimeToDisplayableDate(DateTime.UnixEpoch.AddSeconds(epoch));

    public virtual string ConvertDateTimeToDisplayableDate(DateTime dateTime) =>
        $"{dateTime.Day} {MonthText(dateTime, true)} {dateTime.Year}";

    public virtual string PerformanceDate(DateTime dateTime) => ConvertDateTimeToDisplayableDate(dateTime);
    public virtual string DateWithDayAndMonth(DateTime dateTime) => $"{dateTime.Day} {MonthText(dateTime, true)}";

    public virtual string DateRangeForWeekHeader(DateTime startDate, DateTime endDate) =>
        $"{DateWithDayAndMonth(startDate)} - {DateWithDayAndMonth(endDate)}";

    public virtual string DailyChallengeMonthAndYear(DateTime date) =>
        $"{MonthText(date, false)} <color=#FFE500>{date.Year}</color>";

    public abstract string DailyChallengeDateEndGame(DateTime date);
}

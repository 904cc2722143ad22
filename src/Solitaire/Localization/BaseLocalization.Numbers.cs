using System.Globalization;

namespace Calyra.Solitaire;

public abstract partial class BaseLocalization
{
    private NumberFormatInfo? groups;

    /// <summary>Between the thousands of a number.</summary>
    protected virtual string GroupSeparator => ",";

    /// <summary>A bare number as one reads it: for fields that show numbers, or to be put into a sentence.</summary>
    public virtual string NumbersFormat(int inputNumber) =>
        inputNumber.ToString("#,##0", groups ??= new NumberFormatInfo { NumberGroupSeparator = GroupSeparator });

    /// <summary>1234567 is 1 234 567; the blanks of the pattern are written even before a short number.</summary>
    protected static string WithBlanks(int number) =>
        number.ToString(number < 1000 ? "# ##0" : "# ### ##0", CultureInfo.InvariantCulture);

    /// <summary>The word after a number, in languages where only 1 has a form of its own.</summary>
    protected static string Plural(int count, string one, string others) => count == 1 ? one : others;

    /// <summary>The same where 2 to 4 have another form than what follows them. Enough for small numbers.</summary>
    protected static string Plural(int count, string one, string few, string many) => count switch
    {
        1 => one,
        2 or 3 or 4 => few,
        _ => many,
    };

    /// <summary>The same where 21 has the form of 1, and 22 that of 2.</summary>
    protected static string PluralByLastDigit(int count, string one, string few, string many) =>
        count is >= 5 and <= 20 ? many : Plural(count % 10, one, few, many);

    public virtual string PerformanceNumberFormat(int number) => Compose($"{number:N}");
    public virtual string PerformanceTimeFormat(int seconds) => Compose($"{seconds:T}");
    public virtual string PageNumber(int currentPage, int totalPages) => Compose($"{currentPage}/{totalPages}");

    /// <summary>The wins after their share of all games.</summary>
    public virtual string TotalWinsPerentage(int totalPlayed, int totalWins) => totalPlayed > 0
        ? Compose($"<color=#FFE500>({WinRate(totalPlayed, totalWins)}%)  </color>{totalWins:N}")
        : Compose($"{totalWins:N}");

    /// <summary>In whole per cent, rounded up.</summary>
    protected static long WinRate(int totalPlayed, int totalWins) => (100L * totalWins + totalPlayed - 1) / totalPlayed;

    public string ConvertEpochToDisplayableDate(int epoch) =>
        epoch == 0 ? NoStatisticsData : ConvertDateTimeToDisplayableDate(CalyraCommon.ConvertEpochToLocalTime(epoch));

    public virtual string ConvertDateTimeToDisplayableDate(DateTime dateTime) =>
        Compose($"{dateTime.Day} {MonthText(dateTime, true)} {dateTime.Year}");

    public virtual string PerformanceDate(DateTime dateTime) => ConvertDateTimeToDisplayableDate(dateTime);
    public virtual string DateWithDayAndMonth(DateTime dateTime) => Compose($"{dateTime.Day} {MonthText(dateTime, true)}");

    public virtual string DateRangeForWeekHeader(DateTime startDate, DateTime endDate) =>
        Compose($"{DateWithDayAndMonth(startDate)} - {DateWithDayAndMonth(endDate)}");

    public virtual string DailyChallengeMonthAndYear(DateTime date) =>
        Compose($"{MonthText(date, false)} <color=#FFE500>{date.Year}</color>");

    public abstract string DailyChallengeDateEndGame(DateTime date);
}

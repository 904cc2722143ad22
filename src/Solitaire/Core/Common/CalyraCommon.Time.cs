using System.Globalization;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Three kinds of time: instants as whole seconds since 1970, calendar days as day numbers, durations as texts.
/// </summary>
public static partial class CalyraCommon
{
    public const int JULIAN_DATE_OF_OLE_BASE_DATE = 2415018;
    public const int BASE_JULIAN_DATE_FOR_EXCEPTIONS = 2459684;

    private const int SecondsInHour = 3600;

    private static readonly DateTime EpochStart = new(1970, 1, 1);
    private static readonly DateTime BaseDateForExceptions = new(2022, 4, 14);
    private static readonly Clock SystemClock = new SystemClock();

    public static DateTime UtcNow => Clock.UtcNow;
    public static DateTime LocalNow => Clock.Now;

    private static Clock Clock => World.HasCurrent ? World.Current.Clock : SystemClock;

    public static double CurrentEpochForUtcInMills() => (UtcNow - EpochStart).TotalMilliseconds;

    public static int CurrentEpochForUtc() => ConvertDateTimeToEpoch(UtcNow);

    public static int CurrentEpochDayForUtc() => (int)(UtcNow - EpochStart).TotalDays;

    /// <summary>Counts the clock's reading as it is, whatever its time zone.</summary>
    public static int ConvertDateTimeToEpoch(DateTime dateTime) => (int)(dateTime - EpochStart).TotalSeconds;

    public static DateTime ConvertEpochToDateTime(int seconds) => EpochStart.AddSeconds(seconds);

    public static DateTime ConvertEpochToLocalTime(int seconds) => Clock.ToLocal(ConvertEpochToDateTime(seconds));

    public static int ConvertDaysToSeconds(int days) => days * Constants.NUMBER_OF_SECONDS_IN_DAY;

    /// <summary>The day number: consecutive days have consecutive numbers, the time of day doesn't count.</summary>
    public static int ConvertToJulianDate(DateTime date)
    {
        try
        {
            return (int)(date.ToOADate() + JULIAN_DATE_OF_OLE_BASE_DATE);
        }
        catch (OverflowException failure)
        {
            LogException(ErrorSource.TO_JULIAN_DATE, failure, "");
            return (int)(UtcNow - BaseDateForExceptions).TotalDays + BASE_JULIAN_DATE_FOR_EXCEPTIONS;
        }
    }

    public static DateTime ConvertJulianDateToDateTime(int day)
    {
        try
        {
            return DateTime.FromOADate((double)day - JULIAN_DATE_OF_OLE_BASE_DATE);
        }
        catch (ArgumentException failure)
        {
            LogException(ErrorSource.FROM_JULIAN_DATE, failure, "");
            return UtcNow;
        }
    }

    /// <summary>The game clock: 61.7 gives 1:01.</summary>
    public static string ConvertTimeFromSecondsToMMSS(float seconds)
    {
        var whole = (int)seconds;
        var minutes = Math.Min(whole / 60, 999);
        return $"{minutes}:{whole % 60:00}";
    }

    /// <summary>As long as it needs to be: 75 gives 1:15, 3600 gives 1:00:00.</summary>
    public static string ConvertTimeFromSecondsToHHMMDD(float seconds)
    {
        var span = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000.0));
        var text = span.ToString("c", CultureInfo.InvariantCulture).Replace('.', ':');
        while (text.Length > 4 && text[0] is '0' or ':') text = text[1..];
        return text;
    }

    /// <summary>Ends the colour span that its callers open.</summary>
    public static string ConvertTimeFromSecondsToDDHHMMSS(float seconds)
    {
        var whole = (int)seconds;
        var days = Math.Min(whole / Constants.NUMBER_OF_SECONDS_IN_DAY, 999);
        return $"{days:00}d:{whole % Constants.NUMBER_OF_SECONDS_IN_DAY / SecondsInHour:00}h:{whole % SecondsInHour / 60:00}m:{whole % 60:00}s</color>";
    }
}

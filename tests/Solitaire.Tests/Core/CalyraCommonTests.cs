/*
 * Checks the shared helpers for times, days, lists, logging, server requests and Arabic text,
 * mostly by fixed pairs of input and output. Log.Sink and Settings.Current are static, so the
 * constructor directs the log into a list and Dispose clears both for the next test.
 */
using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

public sealed class CalyraCommonTests : IDisposable
{
    private readonly List<string> log = [];

    public CalyraCommonTests() => Log.Sink = (level, line) => log.Add($"{level} {line}");

    public void Dispose()
    {
        Log.Sink = null;
        Settings.Current = null;
    }

    /// <summary>
    /// The clock form counts minutes past the hour, so 3600 seconds are 60:00, and stops at 999:00.
    /// The span form adds hours and days as needed and writes a fraction in seven digits: 3.5
    /// becomes 3:5000000.
    /// </summary>
    [Theory]
    [InlineData(59.99f, "0:59", "59:9900000")]
    [InlineData(75f, "1:15", "1:15")]
    [InlineData(3600f, "60:00", "1:00:00")]
    [InlineData(5f, "0:05", "0:05")]
    [InlineData(3.5f, "0:03", "3:5000000")]
    [InlineData(90000f, "999:00", "1:01:00:00")]
    public void ShowsDurations(float seconds, string clock, string span) =>
        Assert.Equal((clock, span), (CalyraCommon.ConvertTimeFromSecondsToMMSS(seconds), CalyraCommon.ConvertTimeFromSecondsToHHMMDD(seconds)));

    /// <summary>
    /// Days stop at 999 while the rest is still worked out, so 1000 days read 999d:00h:00m:00s.
    /// </summary>
    [Theory]
    [InlineData(5 * 86400 + 3 * 3600 + 4 * 60 + 5, "05d:03h:04m:05s</color>")]
    [InlineData(1000 * 86400, "999d:00h:00m:00s</color>")]
    public void ShowsCountdowns(int seconds, string text) => Assert.Equal(text, CalyraCommon.ConvertTimeFromSecondsToDDHHMMSS(seconds));

    [Fact]
    public void NumbersDays()
    {
        // The time of day doesn't count: one minute before midnight still belongs to the same day
        // number.
        Assert.Equal(2459683, CalyraCommon.ConvertToJulianDate(new DateTime(2022, 4, 14, 23, 59, 0)));
        Assert.Equal(new DateTime(2022, 4, 14), CalyraCommon.ConvertJulianDateToDateTime(2459683));
        Assert.Empty(log);
        // Day 0 can't be converted and gives the present time, with a minute's leeway as the clock
        // runs on. The year 50 likewise gives a number later than that of 2022, and the two cases
        // leave two log lines.
        Assert.Equal(CalyraCommon.UtcNow, CalyraCommon.ConvertJulianDateToDateTime(0), TimeSpan.FromMinutes(1));
        Assert.True(CalyraCommon.ConvertToJulianDate(new DateTime(50, 1, 1)) > 2459684);
        Assert.Equal(2, log.Count(line => line.StartsWith("Information calyraCode42") || line.StartsWith("Information calyraCode41")));
    }

    [Fact]
    public void ReadsLists()
    {
        IReadOnlyList<int> fallback = [9];
        // Spaces are ignored and a negative number becomes 0. An empty text gives the fallback
        // silently, while one bad piece, such as the nothing after the last comma, discards the
        // whole list and is logged.
        Assert.Equal([5, 0, 7], CalyraCommon.ParseCommaSeparatedValues(" 5,-2, 7 ", fallback));
        Assert.Same(fallback, CalyraCommon.ParseCommaSeparatedValues("", fallback));
        Assert.Empty(log);
        Assert.Same(fallback, CalyraCommon.ParseCommaSeparatedValues("5,7,", fallback));
        Assert.Contains(log, line => line.StartsWith("Information calyraCode45: ") && line.EndsWith(", more data: 5,7,"));
        Assert.Equal(["a", "b", ""], CalyraCommon.ParseTildaSeparatedValues("a ~ b~", []));
        Assert.Equal("3,604,12", CalyraCommon.ConvertListOfIntegersToCommaSeperatedString([3, 604, 12]));
    }

    [Fact]
    public void CutsLongTextsForTheLog()
    {
        CalyraCommon.LogInfoInParts(new string('x', 951));
        // A part holds 950 characters, so 951 make two parts, the second with a single x.
        Assert.Equal(["Information calyraInfo 1/2: " + new string('x', 950), "Information calyraInfo 2/2: x"], log);
    }

    [Fact]
    public void TellsServersWhoAsks()
    {
        Settings.Current = new Settings { Edition = ApplicationType.ANDROID_FREECELL, ServerKey = "c" };
        using var host = new HeadlessHost();
        // The key is appended before hashing: "ab" and "c" give the well-known MD5 of "abc".
        Assert.Equal(("f", "900150983cd24fb0d6963f7d28e17f72"), (CalyraCommon.GetApplicationCode(), CalyraCommon.ServerMD5Sum("ab")));
        Assert.Equal("unknown", CalyraCommon.GetBase64DeviceModelName());
        host.Device.Model = "Desktop é";
        // The name is encoded as UTF-8 first, where é takes two bytes.
        Assert.Equal("RGVza3RvcCDDqQ==", CalyraCommon.GetBase64DeviceModelName());
        Assert.Equal(("cz", "xx"), (CalyraCommon.GetIsoLanguageCode(Language.CZECH), CalyraCommon.GetIsoLanguageCode((Language)99)));
    }

    [Fact]
    public void ThemeRewardsAreCompleteForBothOrders()
    {
        var rewards = Constants.THEMES_ITEMS_SETUP.Where(item => item.ItemMode == ThemesItemMode.REWARD).Select(item => item.ItemId).ToList();
        Assert.Distinct(Constants.THEMES_ITEMS_SETUP.Select(item => item.ItemId));
        // Sorting both sides shows that the order names each reward exactly once. The Freecell
        // order is compared only by length with its list of wins.
        Assert.Equal(rewards.Order(), Constants.DEFAULT_REWARDS_ORDER.Order());
        Assert.Equal(rewards.Count, Constants.DEFAULT_WINS_PER_REWARD.Count);
        Assert.Equal(Constants.DEFAULT_REWARDS_ORDER_FREECELL_APP.Count, Constants.DEFAULT_WINS_PER_REWARD_FREECELL_APP.Count);
    }

    /// <summary>
    /// Letters take their joined forms and run from right to left, while numbers keep their digits
    /// in order. The vowel mark is dropped, lam and alef merge into one sign, and brackets are
    /// mirrored. Lines keep their order.
    /// </summary>
    [Theory]
    [InlineData("سَلام 30", "30 \uFEE1\uFEFC\uFEB3")]
    [InlineData("(بب) ب", "\uFE8F (\uFE90\uFE91)")]
    [InlineData("ب\n<\"63\"=ezis>ب", "\uFE8F\n\uFE8F>\"63\"=ezis<")]
    public void ArabicTakesTheFormsAndOrderInWhichItIsSeen(string text, string seen)
    {
        Assert.Equal(seen, ArabicShaping.Shape(text));
        // The tag goes in written backwards, so reversing the shaped text makes it readable again.
        if (text.Contains('=')) Assert.StartsWith("<size=\"36\">", CalyraCommon.ReverseString(seen));
    }
}

namespace Calyra.Solitaire;

public abstract partial class BaseLocalization
{
    // In the order of the journeys.
    private static readonly string[] TokenSprites =
    [
        "icoPlaneYellow", "icoCakeYellow", "icoFishYellow", "icoPenguinYellow",
        "icoHarpYellow", "icoLeafYellow", "icoPawYellow", "icoRocketYellow",
    ];

    public abstract string CurrentJourneyCountdown(int timeLeft);
    public abstract string JourneyCountdown(int remainingSeconds);
    public abstract string JourneysPlayLevel(int levelNumber);
    public abstract string JourneyTokenExplanation(int journeyId);

    public virtual string JourneyLevelNumber(int levelNum) => Compose($"{levelNum}");

    /// <param name="restriction">A number or a time as one reads it.</param>
    public virtual string JourneyLevelRestrictionCountDown(string restriction) => Stored(restriction);
    public virtual string MovesLeftInCorrectOrder(string movesLeft) => Compose($"<color=yellow>{MovesLeft}</color>{movesLeft}");
    public virtual string TimeLeftInCorrectOrder(string timeLeft) => Compose($"<color=yellow>{TimeLeft}</color>{timeLeft}");
    public virtual string JourneyButtonEndGame(bool smallSpaceInd) => Journey;
    public virtual string NextJourneyWillStartInCollectiblesScreen() => NextJourneyWillStartIn;
    public virtual string BackToTheMapNewGameButton() => BackToTheMapButtonText;
    public virtual string JourneyTutorialTitleWithAppropriateLineBreaks(bool isPortrait) => WelcomeToTheJourney;
    public virtual string JourneyTutorialFirstPartWithAppropriateLineBreaks(bool isPortrait) => JourneyTutorialFirstPart;
    public virtual string JourneyTutorialSecondPartWithAppropriateLineBreaks(bool isPortrait) => JourneyTutorialSecondPart;

    public virtual string GetTokenSpritesText(int journeyId)
    {
        if (journeyId < 0 || journeyId >= TokenSprites.Length) return "";
        var sprite = TokenSprites[journeyId];
        return $"<size=80%><sprite=\"{sprite}\" name=\"{sprite}\"></size>";
    }

    /// <summary>Days and hours from one day on, the clock below that.</summary>
    /// <param name="days">The word after the days, with its blank.</param>
    /// <param name="hours">The word after the hours, with its blank.</param>
    protected string Countdown(int seconds, Func<int, string> days, string and, Func<int, string> hours, Func<int, string>? clock = null)
    {
        var left = TimeSpan.FromSeconds(seconds);
        if (left.Days == 0) return Stored((clock ?? (rest => Clock(rest)))(seconds));
        var count = left.Days < 1000 ? left.Days : 999;
        return Stored(count + days(left.Days) + (left.Hours > 0 ? and + left.Hours + hours(left.Hours) : ""));
    }

    /// <summary>05h:03m:07s without the parts that are still empty, in a language's own marks.</summary>
    protected static string Clock(int seconds, string hourMark = "h:", string minuteMark = "m:", string secondMark = "s")
    {
        var left = TimeSpan.FromSeconds(seconds);
        if (left.Hours > 0) return $"{left.Hours:00}{hourMark}{left.Minutes:00}{minuteMark}{left.Seconds:00}{secondMark}";
        return left.Minutes > 0 ? $"{left.Minutes}{minuteMark}{left.Seconds:00}{secondMark}" : $"{left.Seconds}{secondMark}";
    }

    /// <summary>05:03:07, and 03:07 below an hour.</summary>
    protected static string PlainClock(int seconds) =>
        TimeSpan.FromSeconds(seconds).ToString(seconds < 3600 ? @"mm\:ss" : @"hh\:mm\:ss");
}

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

    /// <summary>The goal of the level that is played, in few words.</summary>
    public abstract string JourneyLevelObjectiveExplanation(bool withRestriction);

    /// <summary>The goal of the level that is played, for who meets it the first time.</summary>
    public abstract string JourneyLevelObjectiveInDepthExplanation(bool withRestriction);

    public virtual string JourneyLevelNumber(int levelNum) => $"{levelNum}";
    public virtual string JourneyLevelRestrictionCountDown(string restriction) => restriction;
    public virtual string MovesLeftInCorrectOrder(string movesLeft) => $"<color=yellow>{MovesLeft}</color>{movesLeft}";
    public virtual string TimeLeftInCorrectOrder(string timeLeft) => $"<color=yellow>{TimeLeft}</color>{timeLeft}";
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

    /// <summary>Days and hours from one day on, below that 01h:02m:05s without the parts that are still empty.</summary>
    protected static string Countdown(int seconds, Func<int, string> days, string and, Func<int, string> hours)
    {
        var left = TimeSpan.FromSeconds(seconds);
        if (left.Days > 0)
        {
            var count = left.Days < 1000 ? left.Days : 999;
            return $"{count} {days(left.Days)}" + (left.Hours > 0 ? $"{and}{left.Hours} {hours(left.Hours)}" : "");
        }
        if (left.Hours > 0) return $"{left.Hours:00}h:{left.Minutes:00}m:{left.Seconds:00}s";
        return left.Minutes > 0 ? $"{left.Minutes}m:{left.Seconds:00}s" : $"{left.Seconds}s";
    }

    /// <summary>The objective's sentence in its colour, followed by its limit; empty when no level is played.</summary>
    protected string Objective(bool inDepth, Func<JourneyLevelObjective, string>? limit, string and = ", ")
    {
        if (Singletons.Instance.JourneysManager?.CurrentJourneyLevel is not { } level) return "";
        var objective = level.Objective;
        var sentence = Fill(Name(objective.ObjectiveType, inDepth ? 1 : 0), part => part switch
        {
            "rank" => GetSpriteRepresentaionOfRank(objective.RelevantRank),
            "card" => GetCardRepresentation(objective.RelevantSuits.FirstOrDefault(), objective.RelevantRank),
            "cards" => string.Join(and, objective.RelevantSuits.Select(suit => GetCardRepresentation(suit, objective.RelevantRank))),
            "highest" => GetRankRepresentation(level.HighestRank),
            _ => "",
        });
        return $"<color=#FDE500>{sentence}</color>{limit?.Invoke(objective)}";
    }

    /// <summary>Whoever can complete the game automatically has reached this objective.</summary>
    protected static bool IsSolvedByAutoComplete(JourneyLevelObjective objective) => objective.ObjectiveType is
        JourneyLevelObjectiveType.FINISH_GAME or
        JourneyLevelObjectiveType.SOLVE_GAME_FROM_MIDDLE or
        JourneyLevelObjectiveType.FINISH_GAME_KING_NOT_HIGHEST_RANK or
        JourneyLevelObjectiveType.FINISH_GAME_ALL_CARD_FACE_FRONT;
}

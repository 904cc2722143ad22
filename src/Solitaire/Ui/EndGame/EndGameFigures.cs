/*
 * Lays out time, streak and score of a win as three columns and fills in their numbers. On builds
 * the icons, numbers and names; Show hands over the results and must follow it, as the columns
 * have no values before. Show either writes the final values at once or runs CountUp, which shows
 * random numbers for a second and then ends in the same ShowFinalValues.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Time, streak and score of the won game side by side. They count up when they are seen first.</summary>
public sealed class EndGameFigures : Component
{
    private const float RUNNING_NUMBERS_DURATION = 1;

    private readonly Text[] values = new Text[3];
    private EndGameUiData results = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static EndGameFigures On(Node place)
    {
        // The third name reads the results through made. They are null until Show, so the name
        // falls back to an empty text until then.
        var made = place.Add<EndGameFigures>();
        (string Icon, Func<string> Name)[] figures =
        [
            ("clock", () => Localization.TimeHeaderForEndGame()),
            ("progress/statistics/streak", () => Localization.StreakHeaderForEndGame()),
            ("star", () => made.results?.ScoreOrMovesSlotHeader ?? ""),
        ];
        for (var index = 0; index < figures.Length; index++)
        {
            var part = place.AddPart(index, figures.Length, isAcross: true);
            part.AddIcon(figures[index].Icon, 46, Look.Brand).Node.At(Side.Top, 0, 26, 46, 46);
            made.values[index] = part.AddText(Look.BigNumber with { Size = 60 }, Look.Ink, isNumber: true);
            made.values[index].Node.Across(74, 76, 12, 12);
            part.AddText(Look.Note, Look.Ink2, figures[index].Name).Node.Across(150, 46, 12, 12);
            if (index > 0) new Node("Line", part).At(Side.Left, 0, 0, 2, 130).AddGround(Look.Line).Touchable = false;
        }
        return made;
    }

    public void Show(EndGameUiData results, bool countsUp)
    {
        this.results = results;
        // A count still running from an earlier call would go on overwriting the numbers. The
        // names are refreshed after the field is set, because the third one comes from the
        // results.
        StopAllRoutines();
        foreach (var wording in Node.FindAll<Wording>()) wording.Refresh();
        if (countsUp) Run(CountUp());
        else ShowFinalValues();
    }

    /// <summary>
    /// A value of 0 is written as the NoData text, for the time as well as for streak and score.
    /// </summary>
    private void ShowFinalValues()
    {
        Say(0, results.Time, () => CalyraCommon.ConvertTimeFromSecondsToMMSS(results.Time));
        Say(1, results.Streak, () => Localization.NumbersFormat(results.Streak));
        Say(2, results.ScoreOrMovesSlotValue, () => Localization.NumbersFormat(results.ScoreOrMovesSlotValue));

        void Say(int place, int value, Func<string> words) => values[place].Get<Wording>()!.Say(() => value == 0 ? Localization.NoData : words());
    }

    private IEnumerator<Wait?> CountUp()
    {
        Singletons.Instance.UiHub.PlaySFX(SoundableActions.POINTS_COUNT);
        // The limits follow the size of the real values: 754 seconds are 12 minutes, which gives
        // 99, so the minutes are drawn below 99.
        var (minutes, streak, score) = (MaxNumberToRandomallyGenerate(results.Time / 60),
            MaxNumberToRandomallyGenerate(results.Streak), MaxNumberToRandomallyGenerate(results.ScoreOrMovesSlotValue));
        for (var end = World!.PreciseTime + RUNNING_NUMBERS_DURATION; World.PreciseTime < end;)
        {
            values[0].Content = $"{Random.Shared.Next(minutes)}:{Random.Shared.Next(59):00}";
            values[1].Content = $"{Random.Shared.Next(streak)}";
            values[2].Content = $"{Random.Shared.Next(score)}";
            yield return null;
        }
        ShowFinalValues();
    }

    /// <summary>Of as many digits as the number has.</summary>
    public static int MaxNumberToRandomallyGenerate(int number) => number switch { < 10 => 9, < 100 => 99, < 1000 => 999, _ => 9999 };
}

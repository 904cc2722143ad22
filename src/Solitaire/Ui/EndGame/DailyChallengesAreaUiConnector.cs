/*
 * Shows the day's challenges as a row of trophies under a headline, and replays the latest win on
 * the first display. Show builds the row and gives each trophy its final state; Celebrate then
 * sets two of them back to how they were before the win and fades them forward. A later display
 * therefore shows the same end without the animation.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The three trophies of the day: the one just won turns to gold, then the next one opens.</summary>
public sealed class DailyChallengesAreaUiConnector : EndGameModeArea
{
    private const float Seconds = 0.8f, SecondsBetweenJumps = 0.5f;

    /// <summary>
    /// Filled by Build, which has to run before Show or Celebrate touches a trophy. The index is
    /// the challenge's id, from 0.
    /// </summary>
    private readonly Trophy[] trophies = new Trophy[Constants.NUMBER_OF_DAILY_CHALLENGES_PER_DAY];

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public override void Show(EndGameUiData win, bool isFirstDisplay)
    {
        var day = win.DailyChallengesEndGameUiData!;
        var last = trophies.Length - 1;
        // When the day is complete the last trophy is celebrated, whichever challenge was played.
        // The headline counts from 1, hence won + 1.
        var won = day.AllThreeChallengesSolved ? last : day.ChallengeId;
        Build(won + 1);
        for (var id = 0; id < trophies.Length; id++)
            trophies[id].Show(day.States[id], isFocused: id == day.NextChallengeId);
        if (isFirstDisplay) Run(Celebrate(day, won));
    }

    private void Build(int challengeNumber)
    {
        var isPortrait = Singletons.Instance.UIManager.IsPortraitOrientation;
        var (headerTop, scale) = isPortrait ? (24, 1f) : (14, 0.92f);
        Node.AddText(isPortrait ? Look.MenuRow : Look.Section, SKColors.White, () => Localization.CurrentDailyChallengeNumber(challengeNumber)).Node.Across(headerTop, 60, 16, 16);
        for (var id = 0; id < trophies.Length; id++)
        {
            var third = Node.AddPart(id, trophies.Length, isAcross: true);
            third.AddTouchArea();
            third.Add<TapArea>(area => area.Tapped = HighlightNextGame);
            trophies[id] = Trophy.On(third, id);
            trophies[id].Node.At(Side.Bottom, 0, isPortrait ? 24 : 6, Trophy.Size, Trophy.Size);
            trophies[id].Node.Scale = new Vector2(scale);
        }
    }

    private IEnumerator<Wait?> Celebrate(DailyChallengesEndGameUiData day, int won)
    {
        var trophy = trophies[won];
        trophy.UncoverCup();
        (trophy.Solved.Alpha, trophy.Focus.Alpha) = (0, 1);
        // Null when the id lies outside the row; then the steps for a next trophy are skipped, its
        // wait included.
        var next = trophies.ElementAtOrDefault(day.NextChallengeId);
        if (next is not null)
        {
            next.Focus.Alpha = 0;
            // The lock is brought back only if this win opened the challenge. One that was open
            // before shows just its focus.
            next.Lock.Alpha = day.StatesBefore[day.NextChallengeId] == ChallengeState.LOCKED ? 1 : 0;
            yield return Wait.Seconds(Seconds);
        }
        // Runs beside the next fade, so gold comes as the focus goes. Both take 0.8 seconds, and
        // only the second is waited for.
        Run(CalyraCommon.FadeImage(trophy.Solved, Seconds, 0, 1));
        yield return Run(CalyraCommon.FadeImage(trophy.Focus, Seconds, 1, 0));
        trophy.Show(ChallengeState.SOLVED, isFocused: false);
        if (next is not null)
        {
            if (next.Lock.Alpha > 0) yield return Run(CalyraCommon.FadeImage(next.Lock, Seconds, 1, 0));
            yield return Run(CalyraCommon.FadeImage(next.Focus, Seconds, 0, 1));
        }
        if (!day.AllThreeChallengesSolved) yield break;
        foreach (var golden in trophies)
        {
            Run(CalyraCommon.JumpEffect(golden.Node));
            yield return Wait.Seconds(SecondsBetweenJumps);
        }
    }
}

/*
 * Changes the mascot's words and celebrates a win, in routines that run on the window.
 * FadeInOutMessage hides the bubble, swaps its text and shows it again, and SetText keeps a text
 * from being repeated. ContinueFrom takes the last words over into a window made anew.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// What the mascot says, and how he celebrates.
public sealed partial class OnboardingUiManager
{
    private const float RaysFade = 1, SuccessFade = 1.5f, SecondsToSuccess = 1, SuccessDarkness = 0.6f;

    private static string Emphasised(string text) => Localization.Compose($"<b>{Localization.FirstLine(text)}</b>\n{Localization.AfterFirstLine(text)}");

    private void SetText(Func<BaseLocalization, string> text, int hintId)
    {
        // Only numbers from 0 up are compared; a text with a negative number is shown each time.
        if (hintId >= 0 && hintId == currentHintId) return;
        currentHintId = hintId;
        Run(FadeInOutMessage(text));
    }

    /// <summary>Several may run at once; none of them ends another one.</summary>
    private IEnumerator<Wait?> FadeInOutMessage(Func<BaseLocalization, string>? text)
    {
        // Kept for ContinueFrom, null included, so an emptied bubble stays empty.
        lastWords = text;
        if (bubble.IsSeen) yield return Run(bubble.FadeTo(0));
        else yield return Run(CalyraCommon.Pause(1));
        yield return Run(CalyraCommon.Pause(0.1f));
        // The way to the next lesson appears only once the old words are gone. The last lesson has
        // its own panel instead.
        if (chapterWon && Chapter < LessonScript.ChapterCount) ShowControls(skipTutorial, nextChapter);
        Say(() => text?.Invoke(Localization) ?? "");
        if (text is null) yield break;
        yield return Run(bubble.FadeTo(1));
    }

    private void ShowRays()
    {
        rays.Node.IsActive = true;
        Run(CalyraCommon.FadeImage(rays, RaysFade, 0, 1));
        Run(Rays.Turn(rays.Node));
    }

    private IEnumerator<Wait?> CelebrateLastLesson()
    {
        Run(FadeInOutMessage(null));
        yield return Run(CalyraCommon.Pause(SecondsToSuccess));
        UiManager.PlaySFX(SoundableActions.GAME_WON_FROM_TUTORIAL);
        ShowControls();
        kiv.Node.IsActive = bubble.Node.IsActive = false;
        BuildSuccessPanel();
        Run(CalyraCommon.FadeImage(blackPanel, SuccessFade, 0, SuccessDarkness));
        Run(CalyraCommon.FadeCanvasGroup(successPanel, SuccessFade, 0, 1));
    }

    /// <summary>Whoever turns the window goes on reading.</summary>
    public override void ContinueFrom(AbstractUiWindow before)
    {
        // The offer and a won lesson bring their own words when the window starts.
        if (Shown.IsSuggestion || chapterWon) return;
        var teacher = (OnboardingUiManager)before;
        currentHintId = teacher.currentHintId;
        Run(FadeInOutMessage(teacher.lastWords));
    }
}

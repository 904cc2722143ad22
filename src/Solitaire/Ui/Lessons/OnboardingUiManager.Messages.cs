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
        if (hintId >= 0 && hintId == currentHintId) return;
        currentHintId = hintId;
        Run(FadeInOutMessage(text));
    }

    /// <summary>Several may run at once; none of them ends another one.</summary>
    private IEnumerator<Wait?> FadeInOutMessage(Func<BaseLocalization, string>? text)
    {
        lastWords = text;
        if (bubble.IsSeen) yield return Run(bubble.FadeTo(0));
        else yield return Wait.Seconds(1);
        yield return Wait.Seconds(0.1f);
        SayWithControls(text);
        if (text is not null) yield return Run(bubble.FadeTo(1));
    }

    private void SayWithControls(Func<BaseLocalization, string>? text)
    {
        if (chapterWon && Chapter < LessonScript.ChapterCount) ShowControls(skipTutorial, nextChapter);
        Say(() => text?.Invoke(Localization) ?? "");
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
        yield return Wait.Seconds(SecondsToSuccess);
        UiManager.PlaySFX(SoundableActions.GAME_WON_FROM_TUTORIAL);
        ShowSuccessPanel();
        Run(CalyraCommon.FadeImage(blackPanel, SuccessFade, 0, SuccessDarkness));
        Run(CalyraCommon.FadeCanvasGroup(successPanel, SuccessFade, 0, 1));
    }

    private void ShowSuccessPanel()
    {
        ShowControls();
        kiv.Node.IsActive = bubble.Node.IsActive = false;
        BuildSuccessPanel();
    }

    /// <summary>Whoever resizes the window goes on reading: nothing comes into sight a second time.</summary>
    public override void ContinueFrom(AbstractUiWindow before)
    {
        StopAllRoutines();
        everything.Alpha = 1;
        if (Shown.IsSuggestion) return;
        Run(AutoHintStep());
        if (chapterWon && Chapter == LessonScript.ChapterCount)
        {
            ShowSuccessPanel();
            blackPanel.Alpha = SuccessDarkness;
            return;
        }
        var teacher = (OnboardingUiManager)before;
        (currentHintId, lastWords) = (teacher.currentHintId, teacher.lastWords);
        SayWithControls(lastWords);
        bubble.Fade.Alpha = lastWords is null ? 0 : 1;
        if (!chapterWon) return;
        rays.Alpha = 1;
        Run(Rays.Turn(rays.Node));
    }
}

using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// What the mascot says, and how he celebrates.
public sealed partial class OnboardingUiManager
{
    private const float RaysFade = 1, SuccessFade = 1.5f, SecondsToSuccess = 1;

    private static string Emphasised(string text) => Localization.Compose($"<b>{Localization.FirstLine(text)}</b>\n{Localization.AfterFirstLine(text)}");

    private void SetText(Func<BaseLocalization, string> text, int hintId)
    {
        if (hintId >= 0 && hintId == currentHintId) return;
        currentHintId = hintId;
        Run(FadeInOutMessage(text, shouldFadeOut: true, shouldFadeIn: true));
    }

    /// <summary>Several may run at once; none of them ends another one.</summary>
    private IEnumerator<Wait?> FadeInOutMessage(Func<BaseLocalization, string>? text, bool shouldFadeOut, bool shouldFadeIn)
    {
        if (shouldFadeOut && bubble.IsSeen) yield return Run(bubble.FadeTo(0));
        else yield return Wait.Seconds(1);
        yield return Wait.Seconds(0.1f);
        if (chapterWon && Chapter < LessonScript.ChapterCount) ShowControls(skipTutorial, nextChapter);
        Say(() => text?.Invoke(Localization) ?? "");
        if (shouldFadeIn) yield return Run(bubble.FadeTo(1));
    }

    private void ShowRays()
    {
        rays.Node.IsActive = true;
        Run(CalyraCommon.FadeImage(rays, RaysFade, 0, 1));
        Run(Rays.Turn(rays.Node));
    }

    private IEnumerator<Wait?> ShowSuccessPanel()
    {
        Run(FadeInOutMessage(null, shouldFadeOut: true, shouldFadeIn: false));
        yield return Wait.Seconds(SecondsToSuccess);
        UiManager.PlaySFX(SoundableActions.GAME_WON_FROM_TUTORIAL);
        ShowControls();
        kiv.Node.IsActive = bubble.Node.IsActive = false;
        BuildSuccessPanel();
        Run(CalyraCommon.FadeImage(blackPanel, SuccessFade, 0, 0.6f));
        Run(CalyraCommon.FadeCanvasGroup(successPanel, SuccessFade, 0, 1));
    }
}

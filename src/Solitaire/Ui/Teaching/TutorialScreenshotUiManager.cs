/*
 * Plays a picture as nested routines. OnFirstRun starts MoveElements if there are steps; it stores
 * how the cards look and where they begin, then in each pass puts them back, fades the table in
 * and sends the steps in order through Play, which picks a routine by animation type.
 * ResetCardsData relies on the stored values, so it must not run before they are all taken. Steps
 * are waited for one after another, while the fades of marks and table run beside them.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Plays the steps of a picture again and again, for as long as it is on the screen.</summary>
public sealed partial class TutorialScreenshotUiManager : Component
{
    private const float INTERVAL_AFTER_DISAPPEAR_ANIMATION = 0.5f, INTERVAL_AFTER_APPEAR_ANIMATION = 0.1f;
    private const float TappedScale = 0.9f, MarksFade = 0.15f, PassFade = 0.3f;

    private const float TapSeconds = AllElementsForUIFromInspector.durationOfTutorialCardTap;
    private const float MovementSeconds = AllElementsForUIFromInspector.durationOfTutorialCardMovement;
    private const float FadeOutSeconds = AllElementsForUIFromInspector.durationOfTutorialCardEndMovementFadeOut;

    private readonly Dictionary<Node, Vector2> originalPositions = [];

    public TutorialAllAnimations AllTutorialAnimations { get; } = new();

    /// <summary>Everything that lies on the table, which fades before it is laid out anew.</summary>
    public CanvasGroup Table { get; set; } = null!;

    /// <summary>The cards as they are written, the lowest first. Whatever moves lies above all others until the next pass.</summary>
    public IReadOnlyList<Node> Cards { get; set; } = [];

    private List<TutorialStepAnimations> Steps => AllTutorialAnimations.Animations;

    protected override void OnFirstRun()
    {
        if (Steps.Count > 0) Run(MoveElements());
    }

    private IEnumerator<Wait?> MoveElements()
    {
        foreach (var card in Steps.SelectMany(step => step.StepAnimations))
        {
            if (card.Image is { } image) card.OriginalColor = image.Color;
            card.OriginalScale = card.RectTransform.Scale.X;
            // A node may move in several steps, and TryAdd keeps the origin of the first: one that
            // goes from A to B and later from B to C starts each pass at A.
            originalPositions.TryAdd(card.RectTransform, card.OriginPosition);
        }
        while (true)
        {
            foreach (var step in Steps) ResetCardsData(step);
            // Each call puts a card above those before it, which restores the order after Move has
            // lifted cards out of it.
            foreach (var card in Cards) card.MoveToFront();
            if (Table.Alpha < 1) Run(CalyraCommon.FadeCanvasGroup(Table, PassFade, 0, 1));
            foreach (var step in Steps)
            {
                // Not waited for, so the table fades while the last step still plays. The last
                // argument is 0.5 - 0.3 = 0.2 s, which together with the fade fills the 0.5 s that
                // Disappear waits.
                if (step == Steps[^1]) Run(CalyraCommon.FadeCanvasGroup(Table, PassFade, 1, 0, INTERVAL_AFTER_DISAPPEAR_ANIMATION - PassFade));
                yield return Run(Play(step));
            }
            yield return null;
        }
    }

    private void ResetCardsData(TutorialStepAnimations step)
    {
        foreach (var card in step.StepAnimations)
        {
            if (card.Image is { } image) image.Color = card.OriginalColor;
            card.RectTransform.AnchoredPosition = originalPositions[card.RectTransform];
            card.RectTransform.Scale = new Vector2(card.OriginalScale);
        }
    }

    /// <summary>
    /// Steps through the chosen routine itself instead of starting another, so its waits are passed
    /// on and the marks go once it has finished.
    /// </summary>
    private IEnumerator<Wait?> Play(TutorialStepAnimations step)
    {
        if (step.Marks is { } marks) Run(CalyraCommon.FadeCanvasGroup(marks, MarksFade, 0, 1));
        var steps = step.AnimationType switch
        {
            TutorialAnimationType.MOVEMENT => Move(step, MovementSeconds),
            TutorialAnimationType.TAP => Tap(step),
            TutorialAnimationType.APPEAR => Appear(step),
            TutorialAnimationType.DISAPPEAR => Disappear(step),
            _ => PlayGoal(step),
        };
        while (steps.MoveNext()) yield return steps.Current;
        HideMarks(step);
    }

    private void HideMarks(TutorialStepAnimations step)
    {
        // The fade starts at 1, so without the test of Alpha, marks that a goal step has already
        // hidden would flash up again.
        if (step.Marks is { Alpha: > 0 } marks) Run(CalyraCommon.FadeCanvasGroup(marks, MarksFade, 1, 0));
    }

    private IEnumerator<Wait?> Move(TutorialStepAnimations step, float duration)
    {
        foreach (var card in step.StepAnimations) card.RectTransform.MoveToFront();
        yield return Run(CalyraCommon.Animate(duration, t =>
        {
            foreach (var card in step.StepAnimations)
                card.RectTransform.AnchoredPosition = CalyraCommon.SmootherStep(card.OriginPosition, card.DestinationPosition, t);
        }));
        yield return Run(PlayEndStepAnimation(step));
    }

    private IEnumerator<Wait?> Tap(TutorialStepAnimations step)
    {
        // The first card's scale serves for the whole step, which therefore needs at least one
        // card. From 1 the cards shrink to 0.9 and grow back, each in half of TapSeconds.
        var usual = step.StepAnimations[0].OriginalScale;
        yield return Run(ChangeScaleGradually(step, TapSeconds / 2, usual, usual * TappedScale));
        yield return Run(ChangeScaleGradually(step, TapSeconds / 2, usual * TappedScale, usual));
        yield return Run(PlayEndStepAnimation(step));
    }

    private static IEnumerator<Wait?> ChangeScaleGradually(TutorialStepAnimations step, float duration, float oldScale, float newScale) =>
        CalyraCommon.Animate(duration, t =>
        {
            foreach (var card in step.StepAnimations) card.RectTransform.Scale = new Vector2(float.Lerp(oldScale, newScale, t));
        });

    private static IEnumerator<Wait?> Appear(TutorialStepAnimations step)
    {
        SetAlpha(step, 1);
        yield return Wait.Seconds(INTERVAL_AFTER_APPEAR_ANIMATION);
    }

    /// <summary>
    /// What vanishes, and how, is up to the step's end effect; with STAY_VISIBLE this is just a
    /// pause of half a second.
    /// </summary>
    private IEnumerator<Wait?> Disappear(TutorialStepAnimations step)
    {
        yield return Run(PlayEndStepAnimation(step));
        yield return Wait.Seconds(INTERVAL_AFTER_DISAPPEAR_ANIMATION);
    }

    private IEnumerator<Wait?> PlayEndStepAnimation(TutorialStepAnimations step)
    {
        if (step.EndMovementEffectType == TutorialEndAnimationEffect.STAY_VISIBLE) yield break;
        if (step.EndMovementEffectType == TutorialEndAnimationEffect.DISAPPEAR_INSTANTLY)
        {
            SetAlpha(step, 0);
            yield break;
        }
        // The effects not handled above fade out first. The one that returns then resets the
        // cards, to the origin of their first step and not of this one.
        yield return Run(CalyraCommon.Animate(FadeOutSeconds, t => SetAlpha(step, 1 - t)));
        if (step.EndMovementEffectType == TutorialEndAnimationEffect.DISAPPEAR_AND_RETURN_TO_ORIGIN_POSITION) ResetCardsData(step);
    }

    private static void SetAlpha(TutorialStepAnimations step, float alpha)
    {
        foreach (var card in step.StepAnimations)
            if (card.Image is { } image) image.Alpha = alpha;
    }
}

using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

public enum TutorialAnimationType
{
    MOVEMENT = 0,
    TAP = 1,
    APPEAR = 2,
    DISAPPEAR = 3,

    // These show the cards that the goal of the present journey level names.
    ROTATE = 4,
    MOVE_TO_FOUNDATION = 5,
    MOVE_TO_PILE = 6,
    FINISH_GAME = 7,
}

public enum TutorialEndAnimationEffect
{
    DISAPPEAR_WITH_FADE = 0,
    DISAPPEAR_INSTANTLY = 1,
    DISAPPEAR_AND_RETURN_TO_ORIGIN_POSITION = 2,
    STAY_VISIBLE = 3,
}

/// <summary>One moving part of a step, mostly a card.</summary>
public sealed class TutorialCardAnimationData(Node rectTransform)
{
    public Node RectTransform { get; } = rectTransform;
    public Graphic? Image { get; } = rectTransform.Get<Graphic>();
    public Vector2 OriginPosition { get; set; }
    public Vector2 DestinationPosition { get; set; }

    // Taken when the picture begins to play
    public float OriginalScale { get; set; } = 1;
    public SKColorF OriginalColor { get; set; } = new(1, 1, 1);
}

public sealed class TutorialStepAnimations(
    TutorialAnimationType animationType, TutorialEndAnimationEffect endEffect, IReadOnlyList<TutorialCardAnimationData> cards, CanvasGroup? marks)
{
    public TutorialAnimationType AnimationType { get; } = animationType;
    public TutorialEndAnimationEffect EndMovementEffectType { get; } = endEffect;
    public IReadOnlyList<TutorialCardAnimationData> StepAnimations { get; } = cards;

    /// <summary>Seen only while the step waits or taps: look here.</summary>
    public CanvasGroup? Marks { get; } = marks;
}

public sealed class TutorialAllAnimations
{
    public List<TutorialStepAnimations> Animations { get; } = [];
}

/*
 * Takes over a reward node and flies it to a button. On moves the reward under a node of its own
 * on the given canvas; Play then runs the steps of the table in order, hides the reward, flashes a
 * glow at the button and destroys the node, so one instance serves for one flight.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A reward that grows, flies to a button and vanishes there; the button lights up.</summary>
public sealed class KivStoriesCardRewardedAnimation : Component
{
    private const float funButtonGlowDuration = 0.17f, GlowSize = 216;

    /// <summary>
    /// Each multiplier applies to the scale at the start of its step: a reward of scale 1 grows to
    /// 1.12 in place, then shrinks to 0.112 on its way.
    /// </summary>
    private static readonly KivStoriesCardRewardedAnimationData[] cardRewardedAnimations =
        [new(EasingKind.QuadOut, 0.3f, ShouldMoveToFinalDestination: false, 1.12f), new(EasingKind.QuadIn, 0.6f, ShouldMoveToFinalDestination: true, 0.1f)];

    private Node reward = null!;

    private sealed record KivStoriesCardRewardedAnimationData(EasingKind EaseType, float Duration, bool ShouldMoveToFinalDestination, float ScaleMultiplier);

    /// <param name="canvas">Above everything that the reward flies over.</param>
    /// <param name="reward">It is taken from where it stands.</param>
    public static KivStoriesCardRewardedAnimation On(Node canvas, Node reward)
    {
        var made = new Node("RewardFlight", canvas).Fill().Add<KivStoriesCardRewardedAnimation>();
        reward.SetParent(made.Node);
        made.reward = reward;
        return made;
    }

    /// <summary>Nothing is left of it at its end.</summary>
    public IEnumerator<Wait?> Play(Node button)
    {
        Play(SoundableActions.KIV_STORIES_REWARDED_CARD_GROW);
        Play(SoundableActions.KIV_STORIES_REWARDED_CARD_FLY_TO_BUTTON);
        // The reward's position is relative to this node, so the button's middle is converted to
        // it. It is measured once, and a button that moves later is not followed.
        var destination = button.PointIn(Node, button.Rect.Center);
        foreach (var step in cardRewardedAnimations)
        {
            // Read anew for each step, so that it continues where the last one ended.
            var (place, scale) = (reward.LocalPosition, reward.Scale);
            var end = step.ShouldMoveToFinalDestination ? destination : place;
            yield return Run(CalyraCommon.Animate(step.Duration, t =>
            {
                reward.LocalPosition = Vector2.Lerp(place, end, Easing.Progress(step.EaseType, t));
                // The position is eased but the scale runs evenly with t.
                reward.Scale = scale * float.Lerp(1, step.ScaleMultiplier, t);
            }));
        }
        reward.IsActive = false;

        Play(SoundableActions.KIV_STORIES_BUTTON_GLOW);
        var glow = new Node("Glow", Node) { SizeDelta = new Vector2(GlowSize), LocalPosition = destination }
            .AddPicture(Drawings.Part("progress/win", "flight-glow", GlowSize, GlowSize));
        yield return Run(CalyraCommon.FadeImage(glow, funButtonGlowDuration, 0, 1));
        yield return Run(CalyraCommon.FadeImage(glow, funButtonGlowDuration, 1, 0));
        // Takes the reward along, since On made it a child of this node.
        Node.Destroy();
    }

    private static void Play(SoundableActions sound) => Singletons.Instance.UiHub.PlaySFX(sound);
}

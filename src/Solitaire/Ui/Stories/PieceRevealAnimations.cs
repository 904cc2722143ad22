/*
 * Two ways to uncover a square of a picture, each written as a coroutine that does nothing until
 * its enumerator is run. The first turns, lightens and shrinks a node in steps that wait for one
 * another; the second plays a sound and shows a list of pictures in turn.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Another way to uncover a picture: the square turns over like a card and shrinks away in sparks.</summary>
public sealed class PieceRevealAnimationData : Component
{
    private const float rotationDuration = 0.2f, rotationAlpha = 0.5f, shrinkDurationPart1 = 0.15f, shrinkScale = 0.8f, shrinkDurationPart2 = 0.2f;

    public required Node lockedPieceRT { get; init; }
    public required Image lockImage { get; init; }
    public required Image sparklesImage { get; init; }

    /// <summary>Light over the square.</summary>
    public required Image alphaImage { get; init; }

    public IEnumerator<Wait?> PlayAnimation()
    {
        (lockedPieceRT.Scale, lockImage.Shown, sparklesImage.Shown) = (Vector2.One, true, false);
        // Rotation and light start from zero again, so that the animation can be played
        // repeatedly.
        Turn(0, 0);
        yield return Run(CalyraCommon.Animate(rotationDuration, t => Turn(90 * t, 0)));
        // At 90 degrees the square is seen edge-on. It turns back to 0 instead of on to 180, which
        // would show it mirrored, while the light rises to 0.5.
        yield return Run(CalyraCommon.Animate(rotationDuration, t => Turn(90 - 90 * t, rotationAlpha * t)));
        lockImage.Shown = false;
        yield return Run(CalyraCommon.ChangeScaleGradually(lockedPieceRT, shrinkDurationPart1, shrinkScale, shrinkScale));
        sparklesImage.Shown = true;
        yield return Run(CalyraCommon.ChangeScaleGradually(lockedPieceRT, shrinkDurationPart2, 0, 0));
    }

    private void Turn(float degrees, float light) => (lockedPieceRT.Rotation, alphaImage.Alpha) = (new Vector3(0, degrees, 0), light);
}

/// <summary>The same as a film; its last picture stays.</summary>
public sealed class PieceRevealAnimationDataWithSpritesheet : Component
{
    public required Image animationImage { get; init; }
    public required IReadOnlyList<Picture> animationSprites { get; init; }

    public IEnumerator<Wait?> PlayAnimation()
    {
        Singletons.Instance.UiHub.PlaySFX(SoundableActions.KIV_STORIES_REVEAL_PIECE);
        foreach (var (index, picture) in animationSprites.Index())
        {
            animationImage.Picture = picture;
            // Pictures 0 to 9 stay 0.02 seconds, 10 to 25 half as long, later ones 0.04. Thirty
            // pictures wait 0.2 + 0.16 + 0.16 = 0.52 seconds, besides the frame ends.
            yield return Wait.Seconds(index switch { < 10 => 0.02f, <= 25 => 0.01f, _ => 0.04f });
            yield return Wait.EndOfFrame;
        }
    }
}

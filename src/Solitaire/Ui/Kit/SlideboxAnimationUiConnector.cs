/*
 * Sends a band of light across the face of a node, clipped to its rounded shape. On builds a
 * hidden mask with the box in it, left of the face. RunSlideboxAnimation starts a routine that
 * waits, shows the mask and then repeats a pass and a pause; StopSlidebox ends it early and hides
 * the mask.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A glare that crosses a button or a picture from time to time, to draw attention to it.</summary>
public sealed class SlideboxAnimationUiConnector : Component
{
    /// <summary>
    /// With 0.9 seconds for a pass and 6 for the pause, the glare ends by itself after about eleven
    /// and a half minutes.
    /// </summary>
    private const int Passes = 100;
    private const float PauseSeconds = 6, TransitionSeconds = 0.9f, BoxWidth = 220;

    private Node mask = null!;
    private Node slideBox = null!;
    private WindowType? windowWhenOpened;

    public static SlideboxAnimationUiConnector On(PushButton button) => On(button.Node, button.Face, button.Node.Height / 2);

    /// <param name="face">The part of the node that the glare crosses.</param>
    public static SlideboxAnimationUiConnector On(Node node, Node face, float cornerRadius)
    {
        var mask = new Node("Glare", face).Fill();
        var made = node.Add<SlideboxAnimationUiConnector>();
        made.mask = mask;
        mask.Add<Clip>(clip => clip.CornerRadius = cornerRadius);
        made.slideBox = new Node("Box", mask).At(Side.Left, -BoxWidth, 0, BoxWidth, node.Height);
        made.slideBox.AddPicture(Glare.Shared).Touchable = false;
        mask.IsActive = false;
        return made;
    }

    public void RunSlideboxAnimation(bool shouldPlaySfx, float delayBeforeStartInSeconds)
    {
        // A second call starts over, as two routines would pull at the same box.
        StopSlidebox();
        windowWhenOpened = Singletons.Instance.WindowManager.GetTopWindow();
        Run(ShowSlideboxStep(shouldPlaySfx && !Singletons.Instance.WindowManager.IsRebuilding, delayBeforeStartInSeconds));
    }

    public void StopSlidebox()
    {
        StopAllRoutines();
        mask.IsActive = false;
    }

    /// <summary>
    /// Only hides the glare. Enabling doesn't bring it back; that takes another call of
    /// RunSlideboxAnimation.
    /// </summary>
    protected override void OnDisabled() => mask.IsActive = false;

    private IEnumerator<Wait?> ShowSlideboxStep(bool shouldPlaySfx, float delay)
    {
        yield return Wait.Seconds(delay);
        mask.IsActive = true;
        for (var pass = 1; pass <= Passes; pass++)
        {
            // Whoever went on to another window doesn't look at this button.
            if (pass == 1 && shouldPlaySfx && Singletons.Instance.WindowManager.GetTopWindow() == windowWhenOpened)
                Singletons.Instance.UiHub.PlaySFX(SoundableActions.SLIDEBOX_MOVE);
            // Measured anew for each pass. The box's own width is added so that it leaves the face
            // entirely: 400 wide makes 620.
            var distance = new Vector2(mask.Width + BoxWidth, 0);
            yield return Run(CalyraCommon.MoveRT(slideBox, new Vector2(-BoxWidth / 2, 0), distance, TransitionSeconds));
            yield return Wait.Seconds(PauseSeconds);
        }
        mask.IsActive = false;
    }

    /// <summary>A slanting band of light, softest at its edges.</summary>
    public sealed class Glare : Picture
    {
        public static readonly Glare Shared = new();

        public override SKSize Size => new(BoxWidth, 132);

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            const float slant = 0.35f;
            // At 220 by 132 the slant takes 46.2 and leaves a band of 173.8. Moved right and
            // skewed, it covers 46.2 to 220 at the top and 0 to 173.8 at the bottom, so it just
            // fits the picture.
            var band = size.Width - slant * size.Height;
            var clear = SKColors.White.WithAlpha(0);
            using var light = SKShader.CreateLinearGradient(new(0, 0), new(band, 0), [clear, SKColors.White.Faded(0.6f), clear], SKShaderTileMode.Clamp);
            canvas.Translate(slant * size.Height, 0);
            canvas.Skew(-slant, 0);
            canvas.FillRect(SKRect.Create(band, size.Height), light);
        }
    }
}

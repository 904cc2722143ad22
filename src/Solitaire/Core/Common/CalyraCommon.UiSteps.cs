/*
 * Builds enumerators that move, fade, scale and scroll things frame by frame; nothing changes
 * until someone steps them. The single movements go through Animate, which turns elapsed time into
 * progress and hands it to a callback. Longer sequences step inner enumerators by hand and pass
 * their waits on. While the window manager is rebuilding, Animate leaves out the frames between
 * and applies the end state at once.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Small animations of screens. Each operation only makes the step; whoever starts it owns it.</summary>
public static partial class CalyraCommon
{
    private static double Now => World.Current.PreciseTime;

    /// <summary>Nobody shall see a window move that only comes back in another shape.</summary>
    private static bool IsAtEnd => Singletons.Instance.WindowManager is { IsRebuilding: true };

    private static float SmoothStep(float t) => t * t * (3 - 2 * t);

    /// <summary>
    /// Not clamped, unlike the vector overload. 0.25 gives about 0.104, while 0, 0.5 and 1 stay as
    /// they are.
    /// </summary>
    public static float SmootherStep(float t) => t * t * t * (t * (6 * t - 15) + 10);

    public static Vector2 SmootherStep(Vector2 start, Vector2 end, float t) =>
        Vector2.Lerp(start, end, SmootherStep(Math.Clamp(t, 0, 1)));

    /// <summary>
    /// Calls a change with the progress of each frame, from 0 to 1 and always once with 1 at the end. It stops when
    /// what it changes no longer exists.
    /// </summary>
    public static IEnumerator<Wait?> Animate(float duration, Action<float> change, Func<bool>? exists = null, float delayBeforeStart = 0)
    {
        var pause = Pause(delayBeforeStart);
        while (pause.MoveNext()) yield return pause.Current;
        // Taken after the pause, so that the delay doesn't eat into the duration.
        var start = Now;
        // A duration of 0 skips the loop, and with it the division, and goes straight to
        // change(1).
        while (Now < start + duration && !IsAtEnd)
        {
            if (exists is not null && !exists()) yield break;
            change((float)(Now - start) / duration);
            yield return null;
        }
        if (exists is null || exists()) change(1);
    }

    /// <summary>
    /// The part of a movement in which nothing moves. Unlike <see cref="Wait.Seconds"/> it ends when the window turns, so that
    /// what follows isn't lost.
    /// </summary>
    public static IEnumerator<Wait?> Pause(float seconds)
    {
        // Keeps rounding from costing a further frame when the time lands a hair before the end.
        // With 0 seconds the end already lies behind, so nothing is yielded.
        const double tolerance = 1e-6;
        var end = Now + seconds - tolerance;
        if (Now < end && !IsAtEnd) yield return Wait.Until(() => Now >= end || IsAtEnd);
    }

    /// <summary>An image or a text.</summary>
    public static IEnumerator<Wait?> FadeImage(Graphic image, float fadeDuration, float oldAlpha, float newAlpha, float delayBeforeStart = 0) =>
        Animate(fadeDuration, t => image.Alpha = float.Lerp(oldAlpha, newAlpha, t), () => image.Exists(), delayBeforeStart);

    /// <summary>
    /// An image without a gradient stays without one.
    /// </summary>
    public static IEnumerator<Wait?> FadeGradient(Image image, float fadeDuration, float oldAlpha, float newAlpha, float delayBeforeStart = 0) =>
        Animate(fadeDuration, t => image.Gradient = image.Gradient?.WithAlpha(float.Lerp(oldAlpha, newAlpha, t)), () => image.Exists(), delayBeforeStart);

    public static IEnumerator<Wait?> FadeCanvasGroup(CanvasGroup group, float fadeDuration, float oldAlpha, float newAlpha, float delayBeforeStart = 0) =>
        FadeCanvasGroup([group], fadeDuration, oldAlpha, newAlpha, delayBeforeStart);

    /// <summary>
    /// Animate gets no exists test here: each group is checked by itself, so one that disappears
    /// doesn't end the fade of the rest.
    /// </summary>
    public static IEnumerator<Wait?> FadeCanvasGroup(IReadOnlyList<CanvasGroup> groups, float fadeDuration, float oldAlpha, float newAlpha, float delayBeforeStart = 0) =>
        Animate(fadeDuration, t =>
        {
            foreach (var group in groups)
                if (group.Exists()) group.Alpha = float.Lerp(oldAlpha, newAlpha, SmoothStep(t));
        }, delayBeforeStart: delayBeforeStart);

    public static IEnumerator<Wait?> ChangeScaleGradually(Node rectangle, float duration, float newXScale, float newYScale, EasingKind functionToUse = EasingKind.Linear)
    {
        // Known only when the step begins.
        Vector2? origin = null;
        return Animate(duration, t =>
        {
            // Kept from the first frame on; reading the scale anew each time would start every
            // step from an already changed value.
            var from = origin ??= rectangle.Scale;
            rectangle.Scale = new Vector2(Easing.Ease(functionToUse, from.X, newXScale, t), Easing.Ease(functionToUse, from.Y, newYScale, t));
        }, () => rectangle.Exists());
    }

    /// <summary>
    /// Places the node relative to originPosition in each frame, wherever it stood before, and so
    /// ends at originPosition + distanceToMove.
    /// </summary>
    public static IEnumerator<Wait?> MoveRT(Node rectangle, Vector2 originPosition, Vector2 distanceToMove, float duration, bool useSmoothStep = true) =>
        Animate(duration, t => rectangle.AnchoredPosition = originPosition + distanceToMove * (useSmoothStep ? SmootherStep(t) : t), () => rectangle.Exists());

    public static IEnumerator<Wait?> MoveRTWithEasing(Node rectangle, Vector2 originPosition, Vector2 distanceToMove, float duration, EasingKind functionToUse) =>
        Animate(duration, t => rectangle.AnchoredPosition = originPosition + distanceToMove * Easing.Progress(functionToUse, t), () => rectangle.Exists());

    public static IEnumerator<Wait?> MoveObjectLocalPositionWhileChangingScaleAndRotation(
        Node rectangle, float duration, Vector2 originPosition, Vector2 destinationPosition,
        Vector2 originalScale, Vector2 destinationScale, Vector3 originalEulerAngles, Vector3 destinationEulerAngles) =>
        Animate(duration, t =>
        {
            rectangle.LocalPosition = SmootherStep(originPosition, destinationPosition, t);
            rectangle.Scale = SmootherStep(originalScale, destinationScale, t);
            // Each angle is blended as a plain number: from 350 to 10 degrees it passes 180
            // halfway rather than turning by 20.
            rectangle.Rotation = Vector3.Lerp(originalEulerAngles, destinationEulerAngles, t);
        }, () => rectangle.Exists());

    public static IEnumerator<Wait?> MoveObjectLocalPositionWhileChangingRectWidthAndHeightAndRotation(
        Node rectangle, float duration, Vector2 originPosition, Vector2 destinationPosition,
        Vector2 originalSize, Vector2 destinationSize, Vector3 originalEulerAngles, Vector3 destinationEulerAngles) =>
        Animate(duration, t =>
        {
            rectangle.LocalPosition = SmootherStep(originPosition, destinationPosition, t);
            // Size, like rotation, changes evenly, while the position eases in and out.
            rectangle.Size = Vector2.Lerp(originalSize, destinationSize, t);
            rectangle.Rotation = Vector3.Lerp(originalEulerAngles, destinationEulerAngles, t);
        }, () => rectangle.Exists());

    /// <summary>Shows a list from its top and then scrolls it until the row stands in the middle, if it wasn't visible.</summary>
    public static IEnumerator<Wait?> ScrollListToRow(Node targetRow, ScrollView scrollView, float visibleScrollHeight, float scrollDuration)
    {
        if (!targetRow.Exists() || !scrollView.Exists()) yield break;
        // The row's place is measured further down, which needs an up-to-date layout.
        World.Current.Layout.UpdateNow();
        yield return Wait.Seconds(0.2f);
        // Either may have gone during the wait.
        if (!targetRow.Exists() || !scrollView.Exists()) yield break;
        scrollView.NormalisedPosition = 1;
        // The sign is turned to make it a distance downwards.
        var top = -targetRow.PointIn(scrollView.Content, new Vector2(0, targetRow.Rect.Top)).Y;
        if (top + targetRow.Height <= visibleScrollHeight) yield break;
        // With top 900, height 100 and 600 visible this is 650, which puts the row's middle, at
        // 950, 300 below the upper edge.
        var destination = top + (targetRow.Height - visibleScrollHeight) / 2;
        var scroll = Animate(scrollDuration, t => scrollView.Position = t * destination, () => scrollView.Exists());
        while (scroll.MoveNext()) yield return scroll.Current;
    }

    /// <summary>Draws attention to something for as long as it runs.</summary>
    public static IEnumerator<Wait?> JumpEffect(Node rectangle)
    {
        // Doesn't end by itself, so its owner has to stop it. Each jump takes the present position
        // as its origin, which works because the one before came back there.
        while (true)
        {
            var jump = Jump(rectangle, 40);
            while (jump.MoveNext()) yield return jump.Current;
        }
    }

    /// <summary>Ducks, leaps and comes down to where it stood.</summary>
    public static IEnumerator<Wait?> Jump(Node rectangle, float height)
    {
        var origin = rectangle.AnchoredPosition;
        var (down, up) = (origin - new Vector2(0, 10), origin + new Vector2(0, height));
        (Vector2 From, Vector2 To, float Seconds, float Pause)[] moves = [(origin, down, 0.1f, 0.1f), (down, up, 0.4f, 0.3f), (up, origin, 0.6f, 0.2f)];
        foreach (var (from, to, seconds, pause) in moves)
        {
            // MoveRTWithEasing wants a distance, so the target is made relative to where the leg
            // starts. The three legs and their pauses add up to 1.7 seconds.
            var move = MoveRTWithEasing(rectangle, from, to - from, seconds, EasingKind.BackInOut);
            while (move.MoveNext()) yield return move.Current;
            yield return Wait.Seconds(pause);
        }
    }
}

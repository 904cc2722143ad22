/*
 * Throws coloured papers out of one point, lets them fall for 3.5 seconds and then reports back.
 * StartConfetti clears what is left of an earlier run, sets the clock and makes the first burst.
 * EachFrame then turns the elapsed time into fixed steps, adds later bursts, moves the pieces and
 * shows them. The effect owns the pieces' nodes, and an empty list means that nothing is running.
 * ConfettiPiece keeps the motion of one paper: Move changes only its numbers, Show carries them to
 * the node.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>The two sides of a paper.</summary>
public sealed record ConfettiColor(SKColorF FrontColor, SKColorF BackColor);

/// <summary>Suits and strips that burst out of one point and flutter down.</summary>
public sealed class ConfettiEffectGUI : Component, IEachFrame
{
    private const int FirstBurst = 40, LaterBurst = 10, StepsBetweenBursts = 6, confettiCount = 100;
    private const float duration = 3.5f, fadeDuration = 1, gravityConfetti = 0.3f, dragConfetti = 0.075f, terminalVelocity = 3;

    /// <summary>Speeds are counted in them, whatever the display does.</summary>
    private const float StepsPerSecond = 60;

    private const float SecondsBeforeSound = 0.2f, DrawingSize = 48, Size = 64;

    private static readonly ConfettiColor[] colors =
    [
        .. new[] { ("#F9BE45", "#D98A1E"), ("#FF7F6B", "#D2503D"), ("#7FE3D4", "#43B5A6"), ("#B6A8F5", "#8575D6"), ("#F58DB0", "#CF5C86"), ("#FFFFFF", "#C9D3EA") }
            .Select(pair => new ConfettiColor(SKColor.Parse(pair.Item1), SKColor.Parse(pair.Item2))),
    ];

    /// <summary>
    /// White, because ConfettiPiece.Show gives the image its colour anew in each frame, from the
    /// front or the back of the paper.
    /// </summary>
    private static readonly Picture[] shapes =
    [
        .. new[] { "spade", "heart", "diamond", "club", "strip", "leaf", "star", "curl" }
            .Select(name => Drawings.Part("progress/win", $"confetti-{name}", DrawingSize, DrawingSize).Tinted(SKColors.White)),
    ];

    private readonly List<ConfettiPiece> pieces = [];
    private Node canvas = null!;
    private Node origin = null!;
    private Action? callback;
    private double start;
    /// <summary>
    /// Steps done since start. EachFrame catches up with the clock by it, so a slow display makes
    /// several steps in one frame and the flight stays equally fast.
    /// </summary>
    private int steps;

    /// <param name="callback">Called when the last piece is gone.</param>
    public void StartConfetti(Node canvas, Node origin, Action? callback = null)
    {
        DestroyPieces();
        (this.canvas, this.origin, this.callback) = (canvas, origin, callback);
        (start, steps) = (World!.PreciseTime, 0);
        Burst(FirstBurst);
        Run(PlaySound());
    }

    private void Burst(int count)
    {
        for (; count > 0; count--)
        {
            // The position must be set before the ConfettiPiece is made, since its constructor
            // takes the node's place as the start of the flight.
            var node = new Node("Confetti", canvas) { SizeDelta = new Vector2(Size), ScreenPosition = origin.ToScreenPoint(origin.Rect.Center) };
            var image = node.AddPicture(shapes[Random.Shared.Next(shapes.Length)]);
            image.Touchable = false;
            pieces.Add(new ConfettiPiece(image, colors[Random.Shared.Next(colors.Length)], terminalVelocity));
        }
    }

    private static IEnumerator<Wait?> PlaySound()
    {
        yield return Wait.Seconds(SecondsBeforeSound);
        Singletons.Instance.UiHub.PlaySFX(SoundableActions.CONFETTI);
    }

    public void EachFrame()
    {
        if (pieces.Count == 0) return;
        var elapsed = (float)(World!.PreciseTime - start);
        if (elapsed >= duration)
        {
            // The list is emptied before the callback, so the next frame returns early and does
            // not call it twice, and the callback may itself start new confetti.
            DestroyPieces();
            callback?.Invoke();
            return;
        }
        // Full until 2.5 seconds, then falling to nothing: at 3 seconds it is 1 - (3 - 2.5) / 1 =
        // 0.5.
        var alpha = Math.Min(1, 1 - (elapsed - (duration - fadeDuration)) / fadeDuration);
        for (; steps < elapsed * StepsPerSecond; steps++)
        {
            // Step 0 already adds ten to the first forty, and steps 6, 12, 18, 24 and 30 bring
            // them to 100. Bursting must stay outside the loop over the pieces, as a list may not
            // grow while it is enumerated.
            if (steps % StepsBetweenBursts == 0 && pieces.Count < confettiCount) Burst(LaterBurst);
            foreach (var piece in pieces) piece.Move(gravityConfetti, dragConfetti);
        }
        foreach (var piece in pieces) piece.Show(alpha);
    }

    private void DestroyPieces()
    {
        foreach (var piece in pieces) piece.Destroy();
        pieces.Clear();
    }

    /// <summary>
    /// Ends the run without calling the callback.
    /// </summary>
    protected override void OnDisabled() => DestroyPieces();
}

/// <summary>One paper: it leaps up, is held back by the air and tumbles down.</summary>
internal sealed class ConfettiPiece
{
    /// <summary>How far speeds carry: over the whole width of a window.</summary>
    private static readonly Vector2 Spread = new(6, 1.5f);

    private readonly Image img;
    private readonly Vector2 start;
    private readonly ConfettiColor color;
    private readonly Vector2 scale = new(Between(0.1f, 1), Between(0.5f, 1));
    private readonly int randomModifier = Random.Shared.Next(99);
    private readonly float mostVelocity;
    /// <summary>
    /// Downwards is positive here, so a paper starts upwards with 11 to 15.
    /// </summary>
    private Vector2 velocity = new(Between(-6, 6), -11 - Math.Abs(Between(-4, 0) + Between(-4, 0) + 4));
    private Vector2 place;
    private float flutter;

    public ConfettiPiece(Image img, ConfettiColor color, float terminalVelocity)
    {
        (this.img, this.color, start) = (img, color, img.Node.AnchoredPosition);
        mostVelocity = terminalVelocity + Between(-1, 3);
        // A quarter of the slower papers lose 1 or 2 more of their leap, so that heights differ.
        if (velocity.Y >= -12 && Random.Shared.NextSingle() < 0.25f) velocity.Y += Random.Shared.Next(1, 3);
        var rotation = Between(0, 360);
        img.Node.Rotation = new Vector3(rotation, rotation, 1);
    }

    private static float Between(float low, float high) => float.Lerp(low, high, Random.Shared.NextSingle());

    public void Move(float gravity, float drag)
    {
        velocity.X -= velocity.X * drag;
        velocity.Y = Math.Min(velocity.Y + gravity, mostVelocity);
        velocity.X += Between(-1, 1);
        // Runs between -1 and 1 as the paper drifts sideways. The modifier shifts the phase, so
        // neighbours do not turn together.
        flutter = MathF.Cos((place.X + velocity.X + randomModifier) * 0.09f);
        place += new Vector2(velocity.X, -velocity.Y);
    }

    public void Show(float alpha)
    {
        img.Node.AnchoredPosition = start + place * Spread;
        // A flutter near 0 shows the paper edge-on, and below 0 it is mirrored and takes its back
        // colour.
        img.Node.Scale = scale * flutter;
        img.Color = (flutter > 0 ? color.FrontColor : color.BackColor).WithAlpha(alpha);
    }

    public void Destroy() => img.Node.Destroy();
}

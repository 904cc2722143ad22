using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>Where a card lies: in steps of a pile down from its place, and in card widths to the right.</summary>
public readonly record struct TutorialSpot(TutorialPlace Place, float Down = 0, float Right = 0);

/// <summary>The size of a picture's cards and the points where they lie, counted from the picture's middle.</summary>
public sealed class TutorialPictureLayout
{
    private const float StepInPile = 0.46f, NarrowStep = 0.41f, StepToCoveringRow = 0.6f;
    private const float SmallestCard = 80, LargestCard = 124, Margin = 18, ScoreRoom = 62;
    private const float SmallGap = 0.14f, WideGap = 0.42f, WideRowGap = 0.3f;

    /// <summary>Long piles only need height.</summary>
    private static readonly Vector2[] Frames = [new(400, 400), new(400, 500), new(400, 600), new(500, 500), new(500, 600), new(600, 600)];

    private readonly TutorialPicture picture;
    private readonly float[] depths;
    private readonly float step;
    private readonly float gap;
    private readonly float rowGap;
    private readonly float top;

    /// <param name="depths">The most steps down that cards of each row ever lie.</param>
    /// <param name="mayGrow">Otherwise many cards lie closer together.</param>
    public TutorialPictureLayout(TutorialPicture picture, float[] depths, bool mayGrow)
    {
        (this.picture, this.depths) = (picture, depths);
        (step, gap, rowGap) = (StepInPile, SmallGap, SmallGap);
        var above = picture.Events.Any(line => line[0] == "score") ? ScoreRoom : 0;
        FrameSize = mayGrow ? Frames.MaxBy(frame => MathF.Min(Fitting(frame, above), SmallestCard)) : Frames[0];
        if (!mayGrow && Fitting(FrameSize, above) < SmallestCard) step = NarrowStep;
        CardWidth = MathF.Min(Fitting(FrameSize, above), LargestCard);

        // Whatever is left lets the cards stand apart.
        var room = FrameSize - new Vector2(2 * Margin);
        var widest = picture.Columns.Max();
        if (widest > 1) gap = Math.Clamp((room.X / CardWidth - widest) / (widest - 1), SmallGap, IsPyramid ? SmallGap : WideGap);
        var gaps = picture.CoversAbove.Skip(1).Count(covers => !covers);
        if (gaps > 0) rowGap = Math.Clamp(SmallGap + ((room.Y - above) / CardWidth - Height) / gaps, SmallGap, WideRowGap);
        top = (Height * CardWidth - above) / 2;
    }

    public Vector2 FrameSize { get; }
    public float CardWidth { get; }
    public Vector2 CardSize => new(CardWidth, CardWidth * CardBody.Aspect);

    /// <summary>The cards cover each other in rows.</summary>
    public bool IsPyramid => picture.CoversAbove.Contains(true);

    private float Fitting(Vector2 frame, float above)
    {
        var widest = picture.Columns.Max();
        return MathF.Min((frame.X - 2 * Margin) / (widest + (widest - 1) * SmallGap), (frame.Y - 2 * Margin - above) / Height);
    }

    // In card widths
    private float Height => TopOf(picture.Columns.Count - 1) + CardBody.Aspect + depths[^1] * step;

    private float TopOf(int row)
    {
        var down = 0f;
        for (var next = 1; next <= row; next++)
            down += picture.CoversAbove[next] ? StepToCoveringRow : CardBody.Aspect + depths[next - 1] * step + rowGap;
        return down;
    }

    /// <summary>The middle of a card that lies there.</summary>
    public Vector2 PointOf(TutorialSpot spot)
    {
        var column = spot.Place.Column - (picture.Columns[spot.Place.Row] - 1) / 2f;
        return new Vector2(
            (column * (1 + gap) + spot.Right) * CardWidth,
            top - (TopOf(spot.Place.Row) + spot.Down * step + CardBody.Aspect / 2) * CardWidth);
    }
}

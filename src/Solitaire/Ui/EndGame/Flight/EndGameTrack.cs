using System.Numerics;

namespace Calyra.Solitaire;

/// <summary>One outline of a picture in the square that the cards fly in. Places are counted from its lower left corner.</summary>
public sealed class EndGameTrack(EndGamePath path)
{
    private const float DrawingSize = 100;

    private readonly List<EndGamePathCurve> originalSetupCurves = EndGamePathCurve.CurvesFromSVG(path.Outline);
    private EndGamePathCurve[] curves = [];
    private float[] curvesCumulativeLength = [];

    public EndGamePath Path => path;

    /// <summary>Cards are as high as on the board when they set out, so that none leaves the square at its edge.</summary>
    public void PreparePath(float side, float cardHeight)
    {
        var scale = (side - cardHeight) / DrawingSize;
        curves = [.. originalSetupCurves.Select(curve => curve.Mapped(point => new Vector2(cardHeight / 2) + scale * new Vector2(point.X, DrawingSize - point.Y)))];
        var length = 0f;
        curvesCumulativeLength = [.. curves.Select(curve => length += curve.Length)];
    }

    /// <param name="percentComplete">The part of the outline that lies behind, from 0 to 1.</param>
    public Vector2 GetPosForPercent(float percentComplete)
    {
        var way = curvesCumulativeLength[^1] * percentComplete;
        var index = 0;
        while (index < curves.Length && curvesCumulativeLength[index] <= way) index++;
        if (index == curves.Length) return curves[0].At(0);
        var before = index == 0 ? 0 : curvesCumulativeLength[index - 1];
        return curves[index].At((way - before) / (curvesCumulativeLength[index] - before));
    }
}

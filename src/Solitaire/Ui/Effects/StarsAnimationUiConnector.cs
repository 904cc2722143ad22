/*
 * Lets a row of stars flash in turn, for some cycles or in a loop. AddStars makes them invisible,
 * StartStarsSparkle starts Sparkle, and that starts a Flash of its own for each star.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Small stars that flash one after another.</summary>
public sealed class StarsAnimationUiConnector : Component
{
    private const float ReferenceSize = 96;

    /// <summary>
    /// Add stars before the sparkle starts: Sparkle enumerates this list across its waits, and a
    /// change in between would make it throw.
    /// </summary>
    private readonly List<CanvasGroup> starsCanvasGroups = [];

    /// <summary>A star shines four times as long.</summary>
    public float StarsBlinkDuration { get; set; } = 0.16f;

    public int NumberOfStarsSparkeCycles { get; set; } = 3;
    public bool AnimationInALoop { get; set; }

    /// <summary>Nobody sees them until they sparkle.</summary>
    /// <param name="places">Of their middles, from the middle of this component's node, y downwards.</param>
    public void AddStars(float size, params ReadOnlySpan<Vector2> places)
    {
        foreach (var place in places)
        {
            var star = new Node("Star", Node).AtMiddle(place.X, place.Y, size, size);
            star.AddPicture(Drawings.Shared("progress/win", "sparkle-3", ReferenceSize)).Touchable = false;
            starsCanvasGroups.Add(star.Add<CanvasGroup>(group => group.Alpha = 0));
        }
    }

    public void StartStarsSparkle()
    {
        StopAllRoutines();
        var haveSparkled = !AnimationInALoop && Singletons.Instance.WindowManager.IsRebuilding;
        // Without stars or cycles a looping Sparkle would never reach a wait and would hang the
        // program.
        if (starsCanvasGroups.Count > 0 && NumberOfStarsSparkeCycles > 0 && !haveSparkled) Run(Sparkle());
    }

    private IEnumerator<Wait?> Sparkle()
    {
        do
        {
            for (var cycle = 0; cycle < NumberOfStarsSparkeCycles; cycle++)
            {
                foreach (var star in starsCanvasGroups)
                {
                    // Not waited for, so flashes overlap: with the default 0.16 and at least three
                    // stars, one is at full strength while its neighbours are at half.
                    Run(Flash(star));
                    yield return Wait.Seconds(StarsBlinkDuration);
                }
            }
        }
        while (AnimationInALoop);
    }

    private IEnumerator<Wait?> Flash(CanvasGroup star)
    {
        foreach (var alpha in new[] { 0.5f, 1, 0.5f, 0 })
        {
            star.Alpha = alpha;
            yield return Wait.Seconds(StarsBlinkDuration);
        }
    }
}

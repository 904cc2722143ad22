/*
 * Puts a coloured plate behind an existing line and can make it blink. On only adds the plate; the
 * blinking starts when the caller runs Blink.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The player's own line in a list of results: it stands out and calls attention to itself.</summary>
public sealed class OwnLine : Component
{
    private const float BlinkSeconds = 0.4f;
    private const int Blinks = 3;

    private static readonly PlateStyle Ground = new(new Tone("#FFF1CF", "#3B3524")) { Radius = 28, Line = Look.Accent, LineWidth = 4 };

    private Image ground = null!;

    public static OwnLine On(Node line)
    {
        var node = new Node("Own", line).Fill(8, 4, 8, 4);
        // Else the plate would cover the texts already on the line.
        node.MoveToBack();
        var made = line.Add<OwnLine>();
        made.ground = node.AddPlate(Ground);
        made.ground.Touchable = false;
        return made;
    }

    /// <summary>
    /// Three times down to 0.3 and back, 2.4 seconds in all; it ends at full strength.
    /// </summary>
    public IEnumerator<Wait?> Blink()
    {
        for (var blink = 0; blink < Blinks; blink++)
        {
            yield return Run(CalyraCommon.FadeImage(ground, BlinkSeconds, 1, 0.3f));
            yield return Run(CalyraCommon.FadeImage(ground, BlinkSeconds, 0.3f, 1));
        }
    }
}

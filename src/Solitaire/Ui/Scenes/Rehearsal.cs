using System.Numerics;
using Calyra.Engine;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>
/// Shows windows behind the table, where nobody sees them, whenever it rests. Code, letters and the driver's shaders are
/// made ready for them, which the first opening would else have to wait for.
/// </summary>
public sealed class Rehearsal : Component
{
    private const float SecondsOfWindow = 0.1f;

    /// <summary>Each can be built with nothing prepared for it. What players open first comes first.</summary>
    private static readonly WindowType[] Windows =
    [
        OPTIONS, STREAK_WILL_BE_LOST_POPUP, NEW_GAME, IN_GAME_MENU, MORE_GAMES, TUTORIAL, STATISTICS, DAILY_CHALLENGE, ACHIEVEMENTS, THEMES,
        ZIVODAZ_URA, LANGUAGES,
    ];

    protected override void OnFirstRun() => Run(Play());

    private IEnumerator<Wait?> Play()
    {
        foreach (var type in Windows)
        {
            yield return Wait.Until(() => World!.IsAtRest);
            World!.DrawsHidden = true;
            var window = WindowManager.Make(WindowRegistry.AllWindows[type], Node).Node;
            yield return Wait.Seconds(SecondsOfWindow);

            // As in a window that the player makes smaller: pictures are stretched until others are there.
            Node.Scale = new Vector2(0.6f);
            yield return null;
            yield return null;
            Node.Scale = Vector2.One;
            Afterimage.Leave(window);
            window.Destroy();
            yield return null;
            World.DrawsHidden = false;
        }
        Node.Destroy();
    }
}

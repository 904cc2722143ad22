using System.Numerics;
using Calyra.Engine;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>
/// Opens windows behind the table, where nobody sees them, while the player thinks. Code, letters and the driver's programs
/// are made ready for them, which the first opening would else have to wait for.
/// </summary>
public sealed class Rehearsal : Component
{
    /// <summary>Until the slowest has slid to its place: every step of the way is drawn in another manner.</summary>
    private const float SecondsOfWindow = 0.35f;

    /// <summary>Who pauses so long doesn't reach for a card in the next moment.</summary>
    private const float SecondsOfThinking = 0.7f;

    /// <summary>What players open first comes first.</summary>
    private readonly Queue<WindowType> windows = new(
    [
        OPTIONS, STREAK_WILL_BE_LOST_POPUP, NEW_GAME, IN_GAME_MENU, MORE_GAMES, TUTORIAL, STATISTICS, DAILY_CHALLENGE, ACHIEVEMENTS, THEMES,
        ZIVODAZ_URA, LANGUAGES,
    ]);

    private static Singletons Services => Singletons.Instance;

    // Some windows tell others who they are, which must stay the one that the player has open.
    private bool MayBegin => World!.IsAtRest && World.SecondsSince(World.Input.LastTime) > SecondsOfThinking
        && Services.Game is { GameState: SolitaireGameState.DURING_GAME } && !Services.WindowManager.AreAnyWindowsOpen();

    protected override void OnFirstRun() => Run(Play());

    private IEnumerator<Wait?> Play()
    {
        var begin = World!.FrameNumber;
        while (windows.TryDequeue(out var type))
        {
            yield return Wait.Until(() => MayBegin);
            yield return Run(Rehearse(type));
        }
        yield return Wait.Until(() => MayBegin);
        World.Pictures.ForgetSince(begin);
        Node.Destroy();
    }

    private IEnumerator<Wait?> Rehearse(WindowType type)
    {
        var begin = World!.PreciseTime;
        World.DrawsHidden = true;
        try
        {
            var window = WindowManager.Make(WindowRegistry.AllWindows[type], Node);
            window.Rehearse(type);
            yield return Wait.Until(() => World.SecondsSince(begin) > SecondsOfWindow || IsPlayerBack());
            if (IsPlayerBack())
            {
                windows.Enqueue(type);
                yield break;
            }

            // As in a window that the player makes smaller: pictures are stretched until others are there.
            Node.Scale = new Vector2(0.6f);
            yield return null;
            yield return null;
            Node.Scale = Vector2.One;
            Afterimage.Leave(window.Node);
            window.Node.Destroy();
            yield return null;
        }
        finally
        {
            Node.DestroyChildren();
            World.DrawsHidden = false;
        }

        bool IsPlayerBack() => World.Input.LastTime > begin;
    }
}

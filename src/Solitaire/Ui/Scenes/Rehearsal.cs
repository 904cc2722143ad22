using Calyra.Engine;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>
/// Opens windows behind the table, where nobody sees them, while the player thinks. Code, letters and the driver's programs
/// are made ready for them, which the first opening would else have to wait for.
/// </summary>
public sealed class Rehearsal : Component
{
    /// <summary>A page, a popup and a menu: all others rest, shrink and fade away like one of them.</summary>
    private static readonly WindowType[] Models = [OPTIONS, STREAK_WILL_BE_LOST_POPUP, IN_GAME_MENU];

    private const float SecondsUntilHalfway = 0.1f, SecondsUntilRest = 0.35f;

    /// <summary>Who pauses so long doesn't reach for a card in the next moment.</summary>
    private const float SecondsOfThinking = 0.7f;

    /// <summary>What players open first comes first.</summary>
    private readonly Queue<WindowType> windows = new(
    [
        OPTIONS, STREAK_WILL_BE_LOST_POPUP, NEW_GAME, IN_GAME_MENU, MORE_GAMES, TUTORIAL, STATISTICS, DAILY_CHALLENGE, ACHIEVEMENTS, THEMES,
        ZIVODAZ_URA, LANGUAGES,
    ]);

    private static Singletons Services => Singletons.Instance;

    private bool MayBegin => World!.IsAtRest && IsPlayerThinking;

    // Some windows tell others who they are, which must stay the one that the player has open.
    private bool IsPlayerThinking => World!.SecondsSince(World.Input.LastTime) > SecondsOfThinking
        && Services.Game is { GameState: SolitaireGameState.DURING_GAME } && !Services.WindowManager.AreAnyWindowsOpen();

    protected override void OnFirstRun() => Run(Play());

    private IEnumerator<Wait?> Play()
    {
        var begin = World!.FrameNumber;
        World.Backstage = Node;
        while (windows.TryDequeue(out var type))
        {
            yield return Wait.Until(() => MayBegin);
            var rehearsal = Run(Rehearse(type));
            yield return Wait.Until(() => rehearsal.HasEnded || !IsPlayerThinking);
            if (rehearsal.HasEnded) continue;
            rehearsal.Stop();
            windows.Enqueue(type);
        }
        World.Backstage = null;
        yield return Wait.Until(() => MayBegin);
        World.Invalidate();
        yield return null;
        World.Pictures.ForgetSince(begin);
        Node.Destroy();
    }

    private IEnumerator<Wait?> Rehearse(WindowType type)
    {
        try
        {
            var window = WindowManager.Make(WindowRegistry.AllWindows[type], Node);
            window.Rehearse(type);
            yield return Wait.Seconds(SecondsUntilHalfway);
            World!.DrawHidden();
            yield return null;
            if (!Models.Contains(type)) yield break;
            yield return Wait.Seconds(SecondsUntilRest - SecondsUntilHalfway);
            World.DrawHidden();
            yield return null;

            // Fading away, and as in a window that the player makes smaller: pictures are stretched until others are there.
            Afterimage.Leave(window.Node);
            window.Node.Scale *= 0.6f;
            yield return null;
            World.DrawHidden();
            yield return null;
        }
        finally
        {
            Node.DestroyChildren();
        }
    }
}

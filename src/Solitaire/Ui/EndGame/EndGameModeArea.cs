using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// What a mode shows of a win, on a dark panel of its own among the results: the trophies of the day, the coins of a level.
/// It fills the node that it is added to.
/// </summary>
public abstract class EndGameModeArea : Component
{
    /// <summary>One line a mode. A mode without one has the ways to play in that place.</summary>
    private static readonly Dictionary<PlayMode, Func<EndGameModeArea>> Areas = [];

    public static EndGameModeArea? Of(PlayMode mode) => Areas.TryGetValue(mode, out var make) ? make() : null;

    /// <summary>Called when the results appear, also again after the window was turned: then nothing moves any more.</summary>
    public abstract void Show(EndGameUiData win, bool isFirstDisplay);
}

using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// What a mode shows of a win, on a dark panel of its own among the results: the trophies of the day, the coins of a level.
/// It fills the node that it is added to, 978 x 315 in an upright window and 550 x 275 in a wide one.
/// </summary>
public abstract class EndGameModeArea : Component
{
    /// <summary>One line a mode. A mode without one has the ways to play in that place.</summary>
    private static readonly Dictionary<PlayMode, Func<EndGameModeArea>> Areas = new()
    {
        [PlayMode.DAILY_CHALLENGE] = () => new DailyChallengesAreaUiConnector(),
        [PlayMode.ZIVODAZ_URA] = () => new ZivodazUraAreaUiConnector(),
    };

    public static EndGameModeArea? Of(PlayMode mode) => Areas.TryGetValue(mode, out var make) ? make() : null;

    /// <summary>On the button that leads to the next challenge.</summary>
    public virtual string Icon => "calendar";

    /// <summary>Called when the results appear, also again after the window was turned: then nothing moves any more.</summary>
    public abstract void Show(EndGameUiData win, bool isFirstDisplay);

    /// <summary>For taps on what can't be played from here.</summary>
    protected void HighlightNextGame() => Node.GetInParents<EndGameButtons>()!.HighlightNextGame();
}

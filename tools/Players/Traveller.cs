using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>Plays whole journeys with the mouse, from the first look at the map to the last postcard.</summary>
/// <param name="lines">For each level a name and its moves, by the number of its set and its place in it.</param>
public sealed class Traveller(Stage stage, Func<int, int, string> lines)
{
    private const float MostSecondsOfWin = 60;

    /// <summary>The levels whose goal was explained, counted from 1.</summary>
    public List<int> Explained { get; } = [];

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static BaseLocalization Texts => Singletons.Instance.UIManager.Localization;

    private bool IsSeen(string words) => stage.Host.World.Root.FindAll<Text>(includeInactive: false).Exists(text => text.Content == words);

    private void WaitFor(string what, Func<bool> condition)
    {
        if (!stage.Host.Until(condition, MostSecondsOfWin)) throw new BrokenTruthException($"{what} never comes");
        stage.ThrowFailure();
    }

    /// <summary>The journey has to be the current one, its map closed.</summary>
    public void Travel(JourneySetup journey)
    {
        Singletons.Instance.UiHub.DisplayJourneyMap();
        stage.Host.Seconds(1);
        for (var part = 0; part < 2 && IsSeen(Texts.Continue); part++) stage.Tap(Texts.Continue);
        for (var level = 0; level < journey.Levels.Count; level++)
        {
            Play(journey, level);
            WaitFor($"the map after level {level + 1}", () => Windows.IsWindowOpen(WindowType.JOURNEY_MAP));
            if (journey.Keys.BadgeOf(level) == JourneyBadgeType.NONE) continue;
            WaitFor("the postcard", () => IsSeen(Texts.Claim));
            stage.Host.Seconds(1);
            stage.Tap(Texts.Claim);
        }
        WaitFor("the end of the journey", () => IsSeen(Texts.JourneyComplete));
        stage.Host.Seconds(1);
        stage.Tap(Texts.NewGame);
        WaitFor("the next game", () => !Windows.AreAnyWindowsOpen() && stage.Game.GameState == SolitaireGameState.DURING_GAME);
    }

    private void Play(JourneySetup journey, int level)
    {
        var name = $"journey {journey.JourneyId} level {level + 1}";
        var before = stage.Game;
        stage.Tap(Texts.JourneysPlayLevel(level + 1));
        WaitFor(name, () => stage.Game != before && stage.Game.GameState == SolitaireGameState.DURING_GAME);
        stage.Host.Seconds(1);
        if (Windows.IsWindowOpen(WindowType.JOURNEY_OBJECTIVE_EXPLANATION))
        {
            Explained.Add(level + 1);
            stage.Tap(Texts.PlayButton);
        }

        // The banner goes when it is tapped.
        else stage.Host.Tap(stage.Host.World.ScreenSize / 2);
        stage.Check();
        Proof.WinOnStage(stage, lines(journey.JourneyLevelsSet, level));
    }
}

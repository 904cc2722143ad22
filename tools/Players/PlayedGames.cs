/*
 * Feeds made-up results straight into the statistics, without playing, from a fixed seed so that
 * the same call records the same results.
 */
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>A past for the statistics: games of all kinds, most of them won, over the last weeks.</summary>
public static class PlayedGames
{
    private static readonly PlayMode[] Modes = [PlayMode.RANDOM, PlayMode.SOLVABLE, PlayMode.DAILY_CHALLENGE, PlayMode.NUMBERED, PlayMode.ZIVODAZ_URA];

    public static void Record(SolitaireType type, int count)
    {
        var random = new Random(7);
        for (var number = 0; number < count; number++)
        {
            var game = new GameStartupData { SolitaireType = type, PlayMode = Modes[random.Next(Modes.Length)], DailyChallengeDate = 1 };
            // The score rules come from the game now on the table, whatever type is recorded, so
            // there must be one. Three in four games count as won.
            var played = new InGameStatistics(type, Singletons.Instance.Game!.Rules.ScoreRules) { Score = random.Next(400, 900), Moves = random.Next(90, 190), Timer = random.Next(90, 600), WasGamePlayed = true };
            Singletons.Instance.StatisticsManager.RecordEndGameStatistics(game, null, played, wasGameWon: random.Next(4) > 0, wasSolverUsed: false);
        }
    }
}

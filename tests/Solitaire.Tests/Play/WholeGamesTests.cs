/*
 * Plays complete games of every type without a window, both by seeded players and from recorded
 * wins, each stored as a line with the type, a space, and then the deal number and moves.
 */
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class WholeGamesTests
{
    public static TheoryData<SolitaireType> AllTypes => [.. Enum.GetValues<SolitaireType>()];

    [Theory, MemberData(nameof(AllTypes))]
    public void NoRuleBreaksWhileAnyonePlays(SolitaireType type)
    {
        var table = new Table();
        // One table serves all twelve games, so state left over from a game meets the next.
        for (var seed = 1; seed <= 12; seed++) Player.Play(table, type, seed);
    }

    [Fact]
    public void WonGamesCanBeWonAgain() => PlayWonGames((proof, table) => proof.Play(table));

    [Fact]
    public void ACompletionThatIsOfferedWins() => PlayWonGames((proof, table) => proof.PlayAndComplete(table));

    /// <summary>Each with its deal number before the moves.</summary>
    internal static IEnumerable<(SolitaireType Type, string Moves)> WonGames =>
        File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Play", "WonGames.txt")).Select(line => line.Split(' ', 2))
            .Select(parts => (Enum.Parse<SolitaireType>(parts[0]), parts[1]));

    private static void PlayWonGames(Action<Proof, Table> play)
    {
        // Builds the proofs once, before the crew picks them by index.
        var games = WonGames.Select(game => Proof.OfDeal(game.Type, game.Moves)).ToList();
        Assert.Empty(Crew.Run(games.Count, (table, game) => play(games[game], table)));
    }
}

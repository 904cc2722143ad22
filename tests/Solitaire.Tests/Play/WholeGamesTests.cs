using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class WholeGamesTests
{
    public static TheoryData<SolitaireType> AllTypes => [.. Enum.GetValues<SolitaireType>()];

    [Theory, MemberData(nameof(AllTypes))]
    public void NoRuleBreaksWhileAnyonePlays(SolitaireType type)
    {
        var table = new Table();
        for (var seed = 1; seed <= 12; seed++) Player.Play(table, type, seed);
    }

    [Fact]
    public void WonGamesCanBeWonAgain() => PlayWonGames(Proof.Play);

    [Fact]
    public void ACompletionThatIsOfferedWins() => PlayWonGames(Proof.PlayAndComplete);

    private static void PlayWonGames(Action<Table, SolitaireType, string> play)
    {
        var games = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Play", "WonGames.txt")).Select(line => line.Split(' ', 2)).ToList();
        Assert.Empty(Crew.Run(games.Count, (table, game) => play(table, Enum.Parse<SolitaireType>(games[game][0]), games[game][1])));
    }
}

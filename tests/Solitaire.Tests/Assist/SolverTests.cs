/*
 * Checks the solvers: that their lines win in the real game, that a search respects its budget and
 * its cancellation, and that the planner and the stock logic offer the right moves. Most solvers
 * are built from the game on the shared table, so a deal or a load has to come before them. Moves
 * and cards are compared as short text.
 */
using Calyra.Players;
using static Calyra.Solitaire.JourneyLevelObjectiveType;
using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire.Tests;

public class SolverTests
{
    private const float Patience = 40;

    private readonly Table table = new();

    private BaseGameController Game => table.Game;

    /// <summary>
    /// Writes D for a move out of the stock, R for one back into it, and otherwise card, first
    /// letter of the target and its number: 5S&gt;P1 is the 5S to pile 1.
    /// </summary>
    private static string TextOf(IEnumerable<SolverUndoRecord> moves) => string.Join(' ', moves.Select(move =>
        move.Origin == ContainerType.STOCK ? "D" : move.Destination == ContainerType.STOCK ? "R"
        : $"{CardNotation.Of(move.Card)}>{move.Destination.ToString()[0]}{move.DestinationId}"));

    /// <summary>The game itself judges each move, and the line is taken back from its end.</summary>
    [Theory]
    [InlineData(KLONDIKE_1_CARD, 4285709)]
    [InlineData(KLONDIKE_3_CARDS, 9984802, "no card lies before the one that it needs")]
    [InlineData(DOUBLE_KLONDIKE_1_CARD, 2888348, "the twin of a card goes up before it")]
    [InlineData(SCORPION, 3069502)]
    [InlineData(SPIDER_SUIT1, 7533191)]
    [InlineData(SPIDER_SUIT2, 1965382)]
    [InlineData(SPIDER_SUIT4, 4200791)]
    [InlineData(KLONDIKE_3_CARDS, 5005452, "the player has buried a card", 100)]
    public void SolvedGameIsWon(SolitaireType type, int deal, string danger = "", int movesBefore = 0)
    {
        table.Deal(type, deal);
        // With movesBefore at 0 the deal stays as it is. After 100 random moves the solution has
        // to contain a "U", and in the other cases it must not.
        Player.PlayAtRandom(table, deal, movesBefore);
        var moves = new SolvedGame(table, SolvedGame.Solve(Game, Patience)).Play();
        Assert.True(Game.GameState == SolitaireGameState.GAME_FINISHED, danger);
        Assert.Equal(movesBefore > 0, moves.Contains("U"));
    }

    [Fact]
    public void SearchEndsWhenItIsStopped()
    {
        table.Deal(KLONDIKE_1_CARD, 4285709);
        // The token is cancelled before the search begins and the time limit is ample, so the
        // exception can only come from the token.
        Assert.Throws<OperationCanceledException>(() => new Klondike1Solver(Game).Solve(new SolverBudget(Patience, 0, new CancellationToken(canceled: true))));
        Assert.Null(BaseSolver.For(table.Deal(CLASSIC_GOLF, 1)));
    }

    [Theory]
    [InlineData("PILE 0: /KH 5S|PILE 1: 6H|PILE 2: KS", "5S>P1")]
    [InlineData("PILE 0: /KH 5S|PILE 1: 7S|STOCK: 6D|PILE 2: KS", "D 6D>P1 5S>P1")]
    [InlineData("PILE 0: /KH 3S|PILE 1: KS AS|PILE 2: KD 2S", "AS>F0 2S>F0 3S>F0")]
    [InlineData("PILE 0: /KH 5S|PILE 1: KS 6H 5C|PILE 2: KD|FOUNDATION 0: AC 2C 3C 4C", "5C>F0 5S>P1")]
    [InlineData("PILE 0: /KH 5S|PILE 1: KS|PILE 2: KD", "")]
    public void ACardLeavesItsPile(string board, string moves)
    {
        // Piles 3 to 6 get a king each, so none of the seven is empty and the moves must come from
        // the cards in the case. In the second case D draws the 6D, which goes onto the 7S and
        // takes the 5S.
        table.Load(BoardText.Parse(KLONDIKE_1_CARD, [.. board.Split('|'), .. Enumerable.Range(3, 4).Select(pile => $"PILE {pile}: KC")]));
        var options = new KlondikePlanner(new Klondike1Solver(Game)).GetMovesToFreePiles(SolverBoard.FromOriginalBoard(Game), allOptions: false, freeOnlyPilesWithHidden: true);
        Assert.Equal(moves, string.Join('|', options.Select(TextOf)));
    }

    /// <summary>
    /// Cards are listed once for each way to reach them. In the first case the present stock gives
    /// 2H 3H 6H, a fresh pass over stock and waste gives 2H 3H 6H JH, and the last JH is already on
    /// top of the waste.
    /// </summary>
    [Theory]
    [InlineData("STOCK: 2H 3H 4H 5H 6H 7H 8H|WASTE: 9H TH JH", "2H 3H 6H 2H 3H 6H JH JH")]
    [InlineData("WASTE: 2H 3H 4H 5H 6H", "6H 4H 6H")]
    [InlineData("STOCK: 2H 3H 4H", "2H 2H")]
    public void EachThirdCardIsWithinReach(string board, string cards)
    {
        table.Load(BoardText.Parse(KLONDIKE_3_CARDS, board.Split('|')));
        var solver = new Klondike3Solver(Game);
        Assert.Equal(cards, string.Join(' ', solver.GetMovableStockAndWasteCards(solver.SolverBoard).Select(card => CardNotation.Of(card.Turned(isFacingFront: true)))));
    }

    /// <summary>
    /// Equal costs don't come out first in, first out. When A leaves, D takes the root and sinks
    /// below its equal child B; when B leaves, C sinks below D in the same way. That gives A, B, D,
    /// C.
    /// </summary>
    [Fact]
    public void EqualCostsKeepTheOrderOfTheHeap()
    {
        var queue = new SolverPriorityQueue<SolverAStarNode>();
        foreach (var key in "ABCD") queue.Enqueue(new SolverAStarNode(null, [], key, 0, 1));
        Assert.Equal("ABDC", string.Concat(Enumerable.Range(0, 4).Select(_ => (char)queue.Dequeue().Key)));
    }

    [Theory]
    [InlineData(592815, LIFT_ALL_TO_FOUNDATION, Rank.ACE, 35)]
    [InlineData(4519324, MOVE_1_TO_PILES, Rank.SEVEN, 300)]
    [InlineData(2508151, REVEAL_2, Rank.JACK, 300)]
    public void GoalOfAJourneyIsReached(int deal, JourneyLevelObjectiveType type, Rank rank, int mostMoves)
    {
        var objective = new JourneyLevelObjective
        {
            ObjectiveType = type, RelevantRank = rank, RelevantSuits = [.. Enum.GetValues<Suit>()], RestrictingMoves = true, MaxMovesAllowed = mostMoves,
        };
        Assert.True(SolvedGame.ReachesGoal(table, new JourneyLevel { SeedNumber = deal, Objective = objective }, new SolverBudget(1, 0, CancellationToken.None, new ClockOfWork())));
    }

    /// <summary>
    /// A minimum of five moves is asked for and the goal is to reveal a single card; the answer is
    /// then an empty list of moves.
    /// </summary>
    [Fact]
    public void AGoalWithinReachMakesNoJourneyLevel()
    {
        table.Deal(KLONDIKE_1_CARD, 4285709);
        var objective = new JourneyLevelObjective { ObjectiveType = REVEAL_1, RelevantSuits = [.. Enum.GetValues<Suit>()] };
        Assert.Empty(new Klondike1Solver(Game).FindAppropriateSolutionForObjective(
            new SolverBudget(1, 0, CancellationToken.None, new ClockOfWork()), objective, 100, minNumOfMovesAllowed: 5, movesFromFoundationsAllowed: true).BestWinningMoves);
    }

    /// <summary>Goes on with each look at it, so that a search gets as far on a busy machine.</summary>
    private sealed class ClockOfWork : TimeProvider
    {
        private long looks;

        /// <summary>
        /// At 300 ticks to the second each look adds 1/300 second, so a second is over after 300
        /// looks.
        /// </summary>
        public override long TimestampFrequency => 300;
        public override long GetTimestamp() => ++looks;
    }
}

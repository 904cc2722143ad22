/*
 * Follows the solver from the request through search, playback, cancelling and failure, and
 * through the advertisement that can come first. The constructor deals a game that the solver can
 * solve; the tests then start a search with stage.Solve, which is given a time in seconds, and
 * read the state from the solver and the top window. Statistics and Usage hold the counters that
 * tell how an attempt ended. The waits are chosen around the moments at which the state changes,
 * so a change of the solver's times has to be followed here.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>From the request for a solution to the end of its playback, on the table of the whole program.</summary>
public sealed class SolverWindowsTests : IDisposable
{
    /// <summary>
    /// The first deal is solved within the seconds that the tests allow; on the second the search
    /// is still running after 39.
    /// </summary>
    private const int SolvedDeal = 4285709, EndlessDeal = 55;

    /// <summary>
    /// Not readonly, because the advertisement test replaces it with a stage that has its own sdk
    /// text.
    /// </summary>
    private Stage stage = new();

    public SolverWindowsTests() => stage.Deal(SolitaireType.KLONDIKE_1_CARD, SolvedDeal);

    public void Dispose() => stage.Dispose();

    private static SolverManager Solver => Singletons.Instance.SolverManager!;
    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static GameManagerSnapshotData Usage => Singletons.Instance.GameManager.GameManagerSnapshotData;

    /// <summary>
    /// Looked up on each use by the type of the game now on the table.
    /// </summary>
    private GameStatisticsAfter1_0_9 Statistics => Singletons.Instance.StatisticsManager.GetGameStatistics(stage.Game.SolitaireType)!;

    [Fact]
    public void ASolvedGameIsPlayedToItsEndAndDoesntCountAsWon()
    {
        // The two waits stand on either side of a change: at 5.9 seconds the loading window is
        // still up, and 0.3 seconds later the player window has taken its place.
        stage.Solve(5.9f);
        Assert.Equal(WindowType.SOLVER_LOADING, Windows.GetTopWindow());
        stage.Host.Seconds(0.3f);
        Assert.Equal(WindowType.SOLVER_PLAYER, Windows.GetTopWindow());

        stage.Tap("Autoplay");
        Assert.True(stage.Host.Until(() => stage.Game.GameState == SolitaireGameState.GAME_FINISHED, mostSeconds: 200));
        stage.Host.Seconds(1);
        Assert.False(Windows.IsWindowOpen(WindowType.SOLVER_PLAYER) || Solver.IsSolverWindowOpen);
        // One game solved, no win added to the player's own total, and one win booked for the
        // playback.
        Assert.Equal((1, 0, 1), (Statistics.IntSolverSolved, Statistics.IntTotalWins, Usage.SolverPlayerWin));
    }

    [Fact]
    public void PlaybackOutlivesTheWindowsShapeAndRestsBehindOthers()
    {
        stage.Solve(7);
        stage.Tap("Autoplay");
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(3);
        Assert.True(Solver.IsPlayingForwardMoves && Windows.IsWindowOpen(WindowType.SOLVER_PLAYER));

        Windows.OpenWindow(WindowType.OPTIONS, shouldPlaySfx: false);
        stage.Host.Seconds(1);
        // Taken a second after the other window opened, so that a move under way can come to rest.
        // Two seconds later the board must still be the same.
        var board = Truths.Board(stage.Game);
        stage.Host.Seconds(2);
        Assert.Equal((false, board), (Solver.IsPlayingForwardMoves, Truths.Board(stage.Game)));
        Windows.CloseTopWindow();

        // Back to the deal, then forward again.
        while (Solver.AreTherePreviousSolverMoves()) stage.Tap("Undo");
        // No undo record is left, so the table is back at the deal and the solver's moves were
        // undone like the player's own.
        Assert.Empty(stage.Game.UndoManager.UndoRecords);
        stage.Tap("Forward");
        Assert.True(Solver.AreTherePreviousSolverMoves());

        // A tap on the stock is a move by the player. It ends the playback and closes its window,
        // but the game stays marked as one that used the solver.
        stage.TapStock();
        Assert.Equal((false, false, 1), (Solver.IsSolverWindowOpen, Windows.AreAnyWindowsOpen(), Usage.SolverPlayerManual));
        Assert.True(Solver.UsedSolverInCurrentGame);
    }

    [Fact]
    public void WhoeverGivesUpOrGetsNoSolutionPlaysOn()
    {
        stage.Solve(1);
        stage.Host.PressKey(Key.Escape);
        // Goes well past the six seconds or so after which the player window would open, so a
        // result that comes in after the cancelling would be noticed.
        stage.Host.Seconds(8);
        Assert.Equal((false, 1, 0), (Windows.AreAnyWindowsOpen(), Statistics.IntSolverCanceled, Statistics.IntSolverSolved));

        // Nothing can be laid on any card.
        stage.Load(BoardText.Parse(SolitaireType.KLONDIKE_1_CARD, [.. Enumerable.Range(0, 7).Select(pile => $"PILE {pile}: /AH KS")]));
        stage.Solve(10);
        Assert.Equal(SolverUiState.SOLUTION_NOT_FOUND, Solver.SolverUiState);
        stage.Tap("Close");
        // Closing the failed search also counts as cancelling, so that figure goes from 1 to 2
        // beside the 1 for not solved.
        Assert.Equal((false, 2, 1), (Solver.IsSolverWindowOpen, Statistics.IntSolverCanceled, Statistics.IntSolverNotSolved));
    }

    [Fact]
    public void ASearchThatNeverEndsIsGivenUp()
    {
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, EndlessDeal);
        stage.Host.Seconds(3);
        Singletons.Instance.UiHub.SolverClicked();
        // The limit lies between 39 and 41 seconds: the search still runs at the first and is
        // given up by the second.
        stage.Host.Seconds(39);
        Assert.Equal((true, SolverUiState.SOLVE_IN_PROGRESS), (Solver.IsSearching, Solver.SolverUiState));
        stage.Host.Seconds(2);
        Assert.Equal((SolverUiState.SOLUTION_NOT_FOUND, 1), (Solver.SolverUiState, Statistics.IntSolverNotSolved));
    }

    [Fact]
    public void TheFirstSolutionOfAGameFollowsAnAdvertisement()
    {
        stage.Dispose();
        stage = new Stage(sdk: """{"ads": {"rewarded": [{"after": 4}, {}]} }""");
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, SolvedDeal);
        stage.Host.Seconds(6);
        stage.Solve(7);
        Assert.Equal((WindowType.SOLVER_AD_MANAGEMENT, SolverUiState.LOADING_AD), (Windows.GetTopWindow(), Solver.SolverUiState));

        stage.Host.Seconds(7);
        Assert.Equal((false, true), (Windows.AreAnyWindowsOpen(), TopSheet.IsInUse));
        // The first film is left before its end, so no reward comes and the window offers another
        // try. The second is left after 5 seconds, which is enough for the reward.
        stage.Host.PressKey(Key.Escape);
        stage.Host.Seconds(2);
        Assert.Equal(SolverUiState.WATCH_WHOLE_AD, Solver.SolverUiState);

        stage.Tap("Watch Ad Again");
        stage.Host.Seconds(5);
        stage.Host.PressKey(Key.Escape);
        stage.Host.Seconds(1);
        Assert.Equal((WindowType.SOLVER_PLAYER, 1), (Windows.GetTopWindow(), Usage.NumberOfSolverRewardGranted));
    }
}

/*
 * Plays the level ladder through a Session and checks where it opens, how it grows and how old
 * saves are converted. Win reports solved challenges to the ladder, and Open shows the screen and
 * reads back the data the Ui received. xUnit builds a new instance for each test, so wins add up
 * within a test but not between tests. Level ids count from zero.
 */
using Calyra.Engine;
using static Calyra.Solitaire.EndGameNotificationType;

namespace Calyra.Solitaire.Tests;

public sealed class ZivodazUraTests : IDisposable
{
    private const SolitaireType Klondike = SolitaireType.KLONDIKE_1_CARD;

    private readonly Session session = new(new Store());

    public void Dispose() => session.Dispose();

    private ZivodazUraManager Ladder => session.Manager.ZivodazUraManager;

    private EndGameNotificationType Win(int level, params ReadOnlySpan<int> challenges)
    {
        // Returned as it is when no challenge is given; otherwise the result of the last solved
        // challenge replaces it.
        var result = ZIVODAZ_URA_GAME_SOLVED;
        foreach (var challenge in challenges) result = Ladder.GameWon(GameStartupData.SetZivodazUraChallenge(Klondike, level, challenge)).EndGameNotificationType;
        return result;
    }

    private ZivodazUraUiData Open()
    {
        Ladder.DisplayZivodazUraScreen(Klondike);
        return session.Ui.Ladder!;
    }

    [Fact]
    public void TheLadderOpensWhereThePlayerIs()
    {
        Assert.Equal((0, 350), (Open().DisplayedLevel.LevelId, Open().AllLevels.Count));
        // One solved challenge keeps the ladder at 10. Challenges 0 and 1 bring it to three of
        // four, which is enough to move on to 11.
        Win(10, 3);
        Assert.Equal(10, Open().DisplayedLevel.LevelId);
        Win(10, 0, 1);
        Assert.Equal(11, Open().DisplayedLevel.LevelId);
        // Id 349 is the last of the first 350 levels. Its third solve adds id 350, so the list
        // then has 351 entries.
        Assert.Equal(ZIVODAZ_URA_FIRST_BONUS_LEVEL_UNLOCKED, Win(349, 0, 1, 2));
        Assert.Equal((350, 351), (Open().DisplayedLevel.LevelId, Open().AllLevels.Count));
        Assert.Equal(351, Ladder.GetHighestLevelReached(Klondike) + 1);

        // The game on the table comes first, if the list still has its level.
        session.Manager.CurrentGameData = GameStartupData.SetZivodazUraChallenge(Klondike, 349, 1);
        Assert.Equal((349, true), (Open().DisplayedLevel.LevelId, Open().DisplayedLevel.AllChallenges[1].IsCurrentGame));
        // Id 420 is not among the 351 entries, so the ladder falls back to the highest level
        // reached.
        session.Manager.CurrentGameData = GameStartupData.SetZivodazUraChallenge(Klondike, 420, 1);
        Assert.Equal(350, Open().DisplayedLevel.LevelId);
    }

    [Fact]
    public void LevelsTellHowHardTheyAre()
    {
        // The list grows as levels are solved, so they are solved in rising order until it holds
        // 500.
        for (var level = 349; level < 500; level++) Win(level, 0, 1, 2);
        var levels = Open().AllLevels;
        // The difficulty is a fraction: one that rounds to 98 percent gives 100 - 98 = 2.
        Assert.Equal([99, 75, 31, 2], new[] { 1, 127, 350, 500 }.Select(number => 100 - (int)MathF.Round(100 * levels[number - 1].LevelDifficultyPercent)));
        Assert.True(levels[^1] is { IsLastLevel: true, IsSolved: true });
        Assert.Equal(ZIVODAZ_URA_ALL_LEVELS_COMPLETED, Win(499, 3));
    }

    /// <summary>Easy Golf and Easy FreeCell have the same deals.</summary>
    [Fact]
    public void AnotherGameWithTheSameDealIsNotTheOneOnTheTable()
    {
        session.Manager.CurrentGameData = GameStartupData.SetZivodazUraChallenge(SolitaireType.EASY_GOLF, 0, 0);
        Assert.DoesNotContain(Ladder.GetLevels(SolitaireType.EASY_FREECELL), level => level.AllChallenges.Any(challenge => challenge.IsCurrentGame));
        Assert.True(Ladder.GetLevels(SolitaireType.EASY_GOLF)[0].AllChallenges[0].IsCurrentGame);
    }

    [Fact]
    public void OldLevelsOfEightBecomeTwoOfFour()
    {
        static SolvedZivodazUraLevelData Level(int id, params List<bool> solved) => new() { levelId = id, solvedChallenges = solved };
        var old = new SolvedZivodazUraData
        {
            solvedLevelsForSolitaireTypes =
            [
                new SolvedZivodazUraForSolitaireType { solitaireType = Klondike, solvedLevels = [Level(3, true, false, false, false, false, false, true, true), Level(4, true)] },
                new SolvedZivodazUraForSolitaireType { solitaireType = SolitaireType.EASTHAVEN, solvedLevels = [Level(1, new bool[8].ToList())] },
            ],
        };
        // Level 3 splits into 2 * 3 = 6 with the first four flags and 7 with the last four. Level
        // 4 with its single flag and Easthaven with nothing solved leave no entry.
        var converted = Assert.Single(ZivodazUraManager.ConvertSolvedZivodazUraDataToV110Format(old).solvedLevelsForSolitaireTypes);
        Assert.Equal([(6, "1000"), (7, "0011")], converted.solvedLevels.Select(level => (level.levelId, string.Concat(level.solvedChallenges.Select(isSolved => isSolved ? 1 : 0)))));
    }
}

/*
 * Checks which deal a new, daily, level or saved game is given. Expected numbers are read from the
 * same packaged lists that the game draws on, and saved games are written straight into the
 * world's store. The managers are reached through Singletons, so the constructor resets that
 * before it creates them.
 */
using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

public sealed class DealChoiceTests
{
    private readonly World world = new(new ManualClock());

    public DealChoiceTests()
    {
        Singletons.Reset();
        _ = new GameManager();
        _ = new StatisticsManager();
    }

    private static int[] Deals(string name) => [.. PackagedText.Read("PremadeGamesDB/" + name)!.Split(',').Select(int.Parse)];

    [Theory]
    [InlineData(0)]
    [InlineData(2459683)]
    public void EachDayHasThreeDeals(int day)
    {
        var deals = Deals("daily-golf");
        // Day n begins at 3n, wrapped to the length of the list, and takes three neighbours. Day 0
        // thus has the first three deals.
        Assert.Equal(deals[(3 * day % deals.Length)..][..3], Enumerable.Range(0, 3)
            .Select(id => GameStartupData.SetDailyChallenge(SolitaireType.CLASSIC_GOLF, day, id).SeedNumber));
    }

    [Fact]
    public void EachLevelHasFourDeals()
    {
        var deals = Deals("zivodaz-ura-easygolf");
        // A level spans eight numbers and a challenge two, so level 3 with challenge 2 is at 3 * 8
        // + 2 * 2 = 28. Level length / 8 wraps round to the start, where challenge 3 is at 6.
        Assert.Equal(deals[24 + 4], GameStartupData.SetZivodazUraChallenge(SolitaireType.EASY_FREECELL, 3, 2).SeedNumber);
        Assert.Equal(deals[6], GameStartupData.SetZivodazUraChallenge(SolitaireType.EASY_FREECELL, deals.Length / 8, 3).SeedNumber);
    }

    [Theory]
    [InlineData(SolitaireType.SPIDER_SUIT1, true, PlayMode.SOLVABLE)]
    [InlineData(SolitaireType.SPIDER_SUIT1, false, PlayMode.RANDOM)]
    [InlineData(SolitaireType.VEGAS_1_CARD, true, PlayMode.RANDOM)]
    public void NewGamesFollowTheOptionWhereTheTypeHasAList(SolitaireType type, bool onlySolvable, PlayMode expected)
    {
        // The option is on at the start, so it is changed only for the cases that want it off.
        // Vegas stays random even with it on.
        if (!onlySolvable) Singletons.Instance.OptionsManager.ChangeOption(OptionType.DEAL_ONLY_SOLVABLE_GAMES);
        Assert.Equal(expected, GameStartupData.SetNewGame(type).PlayMode);
    }

    [Fact]
    public void TheFirstGamesAreTheEasyOnes()
    {
        var easy = Dictionaries.GamesDictionary[SolitaireType.KLONDIKE_1_CARD].EasyIntroductionGamesSeeds;
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(easy[i], GameStartupData.SetNewGame(SolitaireType.KLONDIKE_1_CARD).SeedNumber);
            // Asking for a new game doesn't count it as dealt; without this call the same easy
            // deal would come again.
            Singletons.Instance.StatisticsManager.RecordEasyGameDealt(SolitaireType.KLONDIKE_1_CARD);
        }
        var next = GameStartupData.SetNewGame(SolitaireType.KLONDIKE_1_CARD);
        Assert.False(next.DealEasyIntroductionGame);
        Assert.Contains(next.SeedNumber, Deals("klondike1"));
    }

    [Fact]
    public void ASavedGameKnowsItsPlaceAndAnEmptySlotGivesANewGame()
    {
        Assert.False(GameStartupData.SetSavedGame(SaveSlotType.RESTART).IsLoad);
        // The daily challenge is JSON inside a JSON string, hence the escaped quotes.
        world.Store.Set("SAVED_GAME_FOR_RESTART_109", """{"playMode":2,"gameType":19,"seedNumber":5,"savedDailyChallengeJson":"{\"id\":2,\"date\":2459683}"}""");
        var daily = GameStartupData.SetSavedGame(SaveSlotType.RESTART);
        Assert.Equal((true, SolitaireType.CLASSIC_GOLF, 5, 2459683, 2), (daily.IsRestart, daily.SolitaireType, daily.SeedNumber, daily.DailyChallengeDate, daily.DailyChallengeSequenceId));
        // A daily game has neither a number nor a journey, and -1 says so.
        Assert.Equal((-1, -1), (daily.NumberedGameId, daily.JourneyId));

        // One that has lost it can still be won.
        foreach (var damaged in new[] { "\"playMode\":2", "\"playMode\":4,\"zivodazUraLevelId\":3", "\"playMode\":4,\"zivodazUraLevelId\":3,\"zivodazUraChallengeId\":4" })
        {
            // The three texts lack the daily challenge, lack the challenge id, or hold the id 4,
            // beyond the four challenges 0 to 3. The seed is kept and the mode becomes SOLVABLE.
            world.Store.Set("SAVED_GAME_FOR_RESTART_109", $"{{{damaged},\"gameType\":19,\"seedNumber\":5}}");
            Assert.Equal((PlayMode.SOLVABLE, 5), (GameStartupData.SetSavedGame(SaveSlotType.RESTART).PlayMode, GameStartupData.SetSavedGame(SaveSlotType.RESTART).SeedNumber));
        }
    }
}

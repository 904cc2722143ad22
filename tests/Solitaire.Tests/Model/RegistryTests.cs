namespace Calyra.Solitaire.Tests;

public sealed class RegistryTests
{
    [Fact]
    public void EveryGameTypeCanBePlayed()
    {
        Assert.Equal(Enum.GetValues<SolitaireType>().Order(), Dictionaries.GamesDictionary.Keys.Order());
        Assert.All(Dictionaries.GamesDictionary, game => Assert.Equal(!game.Key.IsVegas(), game.Value.HasDailyChallengesMode));
        Assert.Equal(28, Dictionaries.GamesDictionary.Values.Count(row => row.HasSolvableGames));
        Assert.Equal(28, Dictionaries.GamesDictionary.Values.Count(row => row.HasZivodazUraMode));
    }

    [Fact]
    public void EveryNamedDealListIsPackagedInWholeGroups()
    {
        foreach (var row in Dictionaries.GamesDictionary.Values)
            foreach (var (name, group) in new[] { (row.SolvableGamesFileName, 1), (row.DailyChallengeFileName, 3), (row.ZivodazUraFileName, 8) })
                if (name.Length > 0)
                {
                    var deals = PackagedText.Read("PremadeGamesDB/" + name)!.Split(',').Select(int.Parse).ToList();
                    Assert.True(deals.Count >= 500 && deals.Count % group == 0, name);
                }
    }

    [Fact]
    public void EveryPictureOfAWinTakesAWholeDeck()
    {
        Assert.Equal(Enum.GetValues<EndGameAnimationName>(), Dictionaries.EndGameAnimations.Keys);
        Assert.All(Dictionaries.EndGameAnimations, picture =>
            Assert.Equal(((int)picture.Key, 52), (picture.Value.AnimationId, picture.Value.Paths.Sum(path => path.NumberOfCardsPerDeck))));
    }

    [Fact]
    public void EditionsOfferTheirGamesAndAchievements()
    {
        Assert.Equal([33, 33, 7, 5, 7], Dictionaries.ApplicationDictionary.Values.Select(edition => edition.AllGames.Distinct().Count()));
        Assert.Equal([52, 52, 23, 31, 23], Enum.GetValues<ApplicationType>()
            .Select(edition => Dictionaries.AchievementsDictionary.Values.Count(editions => editions.Contains(edition))));
        Assert.All(Dictionaries.ApplicationDictionary.Values, edition => Assert.Contains(edition.DefaultGame, edition.AllGames));
    }
}

/*
 * Checks that the tables in Dictionaries are complete and agree with the enums, the packaged deal
 * lists and each other. A new game type, achievement or win picture that is missing from its table
 * fails here.
 */
namespace Calyra.Solitaire.Tests;

public sealed class RegistryTests
{
    [Fact]
    public void EveryGameTypeCanBePlayed()
    {
        Assert.Equal(Enum.GetValues<SolitaireType>().Order(), Dictionaries.GamesDictionary.Keys.Order());
        Assert.All(Dictionaries.GamesDictionary, game => Assert.Equal(!game.Key.IsVegas(), game.Value.HasDailyChallengesMode));
    }

    [Fact]
    public void EveryNamedDealListIsPackagedInWholeGroups()
    {
        // The number beside each file name is the size of its groups; an empty name means that the
        // game has no such list.
        foreach (var row in Dictionaries.GamesDictionary.Values)
            foreach (var (name, group) in new[] { (row.SolvableGamesFileName, 1), (row.DailyChallengeFileName, 3), (row.ZivodazUraFileName, 8) })
                if (name.Length > 0)
                {
                    var deals = PackagedText.Read("PremadeGamesDB/" + name)?.Split(',').Select(int.Parse).ToList();
                    // A missing file gives null, which fails the first comparison, so the message
                    // still names the list. In groups of 3, 501 deals pass and 500 do not.
                    Assert.True(deals?.Count >= 500 && deals.Count % group == 0, name);
                }
    }

    [Fact]
    public void EveryPictureOfAWinTakesAWholeDeck()
    {
        // The keys are not sorted first, so the table has to keep the order of the enum as well.
        Assert.Equal(Enum.GetValues<EndGameAnimationName>(), Dictionaries.EndGameAnimations.Keys);
        Assert.All(Dictionaries.EndGameAnimations, picture =>
            Assert.Equal(((int)picture.Key, 52), (picture.Value.AnimationId, picture.Value.Paths.Sum(path => path.NumberOfCardsPerDeck))));
    }

    [Fact]
    public void EditionsOfferTheirGamesAndAchievements()
    {
        Assert.Equal(Enum.GetValues<SolitaireType>(), Dictionaries.ApplicationDictionary[ApplicationType.ANDROID_COLLECTION].AllGames.Order());
        Assert.Equal(Enum.GetValues<AchievementType>(), Dictionaries.AchievementsDictionary.Keys);
        Assert.All(Dictionaries.AchievementsDictionary.Values, editions => Assert.Contains(ApplicationType.ANDROID_COLLECTION, editions));
        Assert.All(Dictionaries.ApplicationDictionary.Values, edition =>
        {
            Assert.Distinct(edition.AllGames);
            Assert.Contains(edition.DefaultGame, edition.AllGames);
        });
    }
}

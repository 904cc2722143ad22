/*
 * Builds the table behind ApplicationDictionary, one row for each edition. The game lists feed the
 * rows of Editions, and BuildEditions turns each row into an ApplicationParameters. The lists and
 * rows are computed properties, not static fields, because BuildEditions runs from a static
 * initializer in another part of the class, and the order of initializers across parts is not
 * defined: a field here could still be null by then.
 */
using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire;

public static partial class Dictionaries
{
    /// <summary>
    /// Names every SolitaireType by hand, so a new game has to be added here to be offered in the
    /// collections.
    /// </summary>
    private static SolitaireType[] CollectionGames =>
    [
        KLONDIKE_1_CARD, KLONDIKE_3_CARDS, DOUBLE_KLONDIKE_1_CARD, DOUBLE_KLONDIKE_3_CARDS, VEGAS_1_CARD,
        VEGAS_3_CARDS, EASTHAVEN, SPIDER_SUIT1, SPIDER_SUIT2, SPIDER_SUIT4, EASY_SPIDERETTE, SIMPLE_SIMON,
        CLASSIC_FREECELL, MEDIUM_FREECELL, EASY_FREECELL, CLASSIC_PYRAMID, MEDIUM_PYRAMID, EASY_PYRAMID,
        EASY_TRIPEAKS, EASY_HIDDEN_TRIPEAKS, CLASSIC_GOLF, EASY_GOLF, CLASSIC_YUKON, RUSSIAN_SOLITAIRE,
        ALASKA_SOLITAIRE, FORTY_THIEVES, JOSEPHINE, SCORPION, EASY_SCORPION, EIGHTOFF, EASY_EIGHTOFF, MEMORY,
        EASY_MEMORY,
    ];

    private static SolitaireType[] SpiderGames =>
    [
        SPIDER_SUIT1, SPIDER_SUIT2, SPIDER_SUIT4, EASY_SPIDERETTE, SIMPLE_SIMON, SCORPION, EASY_SCORPION,
    ];

    private static SolitaireType[] FreecellGames =>
    [
        CLASSIC_FREECELL, MEDIUM_FREECELL, EASY_FREECELL, EIGHTOFF, EASY_EIGHTOFF,
    ];

    private static SolitaireType[] KlondikeGames =>
    [
        KLONDIKE_1_CARD, KLONDIKE_3_CARDS, DOUBLE_KLONDIKE_1_CARD, DOUBLE_KLONDIKE_3_CARDS, VEGAS_1_CARD,
        VEGAS_3_CARDS, EASTHAVEN,
    ];

    /// <summary>
    /// The last four columns are all strings, so a swap compiles. Each default game must also stand
    /// in the row's list, though not necessarily first, as SPIDER_SUIT2 shows.
    /// </summary>
    private static (ApplicationType Edition, SolitaireType DefaultGame, SolitaireType[] Games, int ThemesRewards, string LeaderboardCode,
        string ScriptsFolder, string AdPlacement, string NotificationsChannel)[] Editions =>
    [
        (ApplicationType.ANDROID_COLLECTION, KLONDIKE_1_CARD,  CollectionGames, 50, "0", "",          "CalyraAndroidInterstitial",    "solitaire_collection_notifications"),
        (ApplicationType.IOS_COLLECTION,     KLONDIKE_1_CARD,  CollectionGames, 50, "1", "",          "none",                         "solitaire_collection_notifications"),
        (ApplicationType.ANDROID_SPIDER,     SPIDER_SUIT2,     SpiderGames,     50, "0", "spider",    "SpiderAndroidInterstitial",    "spider_notifications"),
        (ApplicationType.ANDROID_FREECELL,   CLASSIC_FREECELL, FreecellGames,   37, "0", "freecell",  "FreecellAndroidInterstitial",  "freecell_notifications"),
        (ApplicationType.ANDROID_SOLITAIRE,  KLONDIKE_1_CARD,  KlondikeGames,   50, "0", "solitaire", "SolitaireAndroidInterstitial", "solitaire_notifications"),
    ];

    /// <summary>
    /// A second row for the same edition makes ToDictionary throw, which fails the initialization
    /// of the whole registry.
    /// </summary>
    private static Dictionary<ApplicationType, ApplicationParameters> BuildEditions() => Editions.ToDictionary(row => row.Edition, row => new ApplicationParameters
    {
        DefaultGame = row.DefaultGame,
        AllGames = row.Games,
        PlatformCodeForLeaderboardServer = row.LeaderboardCode,
        ServerScriptsFolderPrefix = row.ScriptsFolder,
        IronSourceInterstitialPlacement = row.AdPlacement,
        NumberOfThemesRewards = row.ThemesRewards,
        NotificationsChannelId = row.NotificationsChannel,
    });
}

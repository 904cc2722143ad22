using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire;

public static partial class Dictionaries
{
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

    private static Dictionary<ApplicationType, ApplicationParameters> BuildEditions() => new()
    {
        [ApplicationType.ANDROID_COLLECTION] = new()
        {
            DefaultGame = KLONDIKE_1_CARD,
            AllGames = CollectionGames,
            PlatformCodeForLeaderboardServer = "0",
            ServerScriptsFolderPrefix = "",
            IronSourceInterstitialPlacement = "CalyraAndroidInterstitial",
            NumberOfThemesRewards = 50,
            NotificationsChannelId = "solitaire_collection_notifications",
        },
        [ApplicationType.IOS_COLLECTION] = new()
        {
            DefaultGame = KLONDIKE_1_CARD,
            AllGames = CollectionGames,
            PlatformCodeForLeaderboardServer = "1",
            ServerScriptsFolderPrefix = "",
            IronSourceInterstitialPlacement = "none",
            NumberOfThemesRewards = 50,
            NotificationsChannelId = "solitaire_collection_notifications",
        },
        [ApplicationType.ANDROID_SPIDER] = new()
        {
            DefaultGame = SPIDER_SUIT2,
            AllGames = SpiderGames,
            PlatformCodeForLeaderboardServer = "0",
            ServerScriptsFolderPrefix = "spider",
            IronSourceInterstitialPlacement = "SpiderAndroidInterstitial",
            NumberOfThemesRewards = 50,
            NotificationsChannelId = "spider_notifications",
        },
        [ApplicationType.ANDROID_FREECELL] = new()
        {
            DefaultGame = CLASSIC_FREECELL,
            AllGames = FreecellGames,
            PlatformCodeForLeaderboardServer = "0",
            ServerScriptsFolderPrefix = "freecell",
            IronSourceInterstitialPlacement = "FreecellAndroidInterstitial",
            NumberOfThemesRewards = 37,
            NotificationsChannelId = "freecell_notifications",
        },
        [ApplicationType.ANDROID_SOLITAIRE] = new()
        {
            DefaultGame = KLONDIKE_1_CARD,
            AllGames = KlondikeGames,
            PlatformCodeForLeaderboardServer = "0",
            ServerScriptsFolderPrefix = "solitaire",
            IronSourceInterstitialPlacement = "SolitaireAndroidInterstitial",
            NumberOfThemesRewards = 50,
            NotificationsChannelId = "solitaire_notifications",
        },
    };
}

namespace Calyra.Solitaire;

// All numbers here are stored in saved records: never renumber.

/// <summary>A new game takes the highest number: figures of a day are sent in the order of the numbers.</summary>
public enum SolitaireType
{
    KLONDIKE_1_CARD = 0,
    KLONDIKE_3_CARDS = 1,
    DOUBLE_KLONDIKE_1_CARD = 2,
    DOUBLE_KLONDIKE_3_CARDS = 3,
    SPIDER_SUIT1 = 6,
    SPIDER_SUIT2 = 7,
    SPIDER_SUIT4 = 8,
    SCORPION = 9,
    EASY_SCORPION = 10,
    CLASSIC_FREECELL = 11,
    EIGHTOFF = 12,
    EASY_EIGHTOFF = 13,
    CLASSIC_YUKON = 15,
    RUSSIAN_SOLITAIRE = 16,
    FORTY_THIEVES = 17,
    EASTHAVEN = 18,
    CLASSIC_GOLF = 19,
    EASY_GOLF = 20,
    CLASSIC_PYRAMID = 26,
    MEDIUM_PYRAMID = 27,
    ALASKA_SOLITAIRE = 28,
    VEGAS_1_CARD = 29,
    VEGAS_3_CARDS = 30,
    EASY_TRIPEAKS = 31,
    SIMPLE_SIMON = 37,
    MEMORY = 38,
    EASY_FREECELL = 80,
    MEDIUM_FREECELL = 81,
    JOSEPHINE = 87,
    EASY_SPIDERETTE = 105,
    EASY_MEMORY = 106,
    EASY_PYRAMID = 124,
    EASY_HIDDEN_TRIPEAKS = 138,
}

/// <summary>The family of a game type.</summary>
public enum SolitaireGroupType
{
    KLONDIKE = 0,
    SPIDER = 1,
    FREECELL = 2,
    FORTY_THIEVES = 4,
    YUKON = 5,
    GOLF = 6,
    PYRAMID = 7,
    MEMORY = 8,
    TRIPEAKS = 9,
    EIGHTOFF = 10,
    SCORPION = 11,
    MORE_SOLITAIRE = 12,
    MORE_SPIDER = 13,
}

public static class GameFamilies
{
    public static bool IsVegas(this SolitaireType type) => type is SolitaireType.VEGAS_1_CARD or SolitaireType.VEGAS_3_CARDS;

    public static bool IsPyramid(this SolitaireType type) => type.Family() == SolitaireGroupType.PYRAMID;

    /// <summary>Games whose suits leave the board whole.</summary>
    public static bool IsOfSpiderFamily(this SolitaireType type) => type.Family() is
        SolitaireGroupType.SPIDER or SolitaireGroupType.MORE_SPIDER or SolitaireGroupType.SCORPION;

    private static SolitaireGroupType Family(this SolitaireType type) => Dictionaries.GamesDictionary[type].SolitaireGroupType;
}

/// <summary>How a game was started.</summary>
public enum PlayMode
{
    RANDOM = 0,
    SOLVABLE = 1,
    DAILY_CHALLENGE = 2,
    NUMBERED = 3,
    ZIVODAZ_URA = 4,
    ONBOARDING = 5,
    JOURNEY = 6,
}

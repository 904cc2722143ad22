/*
 * Supplies the fixed lists for player names, deals, theme items, rewards and regions, each filled
 * once by its static initializer. Initializers run from top to bottom, so a list derived from
 * another must stand below it in the same partial declaration. An order list and its wins list
 * belong together by position: one entry names the item, the entry at the same index says how many
 * wins it takes. The reward ids must also be set up as REWARD items in THEMES_ITEMS_SETUP.
 */
namespace Calyra.Solitaire;

public static partial class Constants
{
    /// <summary>They would break the texts exchanged with the servers.</summary>
    public static IReadOnlyList<char> PLAYER_NAME_FORBIDDEN_CHARACTERS { get; } = "'~/@%;&<>\\".ToCharArray();

    public static IReadOnlyList<int> NUMBER_OF_CHALLENGE_WINS_FOR_CHANGE_NAME_SUGGESTION { get; } = [1, 2, 5, 10, 40, 120, 160, 200];
    public static IReadOnlyList<int> NUMBER_OF_VEGAS_DEALS_TO_EXPLAIN_THAT_NOT_ALL_GAMES_SOLVABLE { get; } = [3];
    public const string DEFAULT_INTERSTITIAL_FREQUENCY_GRACE_INTERVALS_STRING = "120";
    /// <summary>
    /// The same default as the string above, written out a second time. Nothing derives one from
    /// the other, so change both.
    /// </summary>
    public static IReadOnlyList<int> DEFAULT_INTERSTITIAL_FREQUENCY_GRACE_INTERVALS { get; } = [120];

    /// <summary>The classic deal numbers that nobody can win.</summary>
    public static IReadOnlyList<int> UNSOLVABLE_FREECELL_GAMES { get; } =
        [11982, 146692, 186216, 455889, 495505, 512118, 517776, 781948];

    public static DateTime DEFAULT_INSTALATION_DATE { get; } = new(2018, 1, 1);

    /// <summary>Theme items in the order in which the reward levels unlock them.</summary>
    public static IReadOnlyList<int> DEFAULT_REWARDS_ORDER { get; } =
    [
        604, 3, 304, 605, 4, 305, 606, 5, 306, 607, 6, 307, 608, 7, 308, 609, 8, 309, 610, 9, 310, 611, 612, 10, 311,
        613, 614, 11, 312, 615, 616, 12, 313, 617, 618, 13, 314, 619, 620, 14, 315, 621, 15, 622, 316, 623, 624, 625, 626, 627,
    ];

    /// <summary>Wins that each level takes.</summary>
    public static IReadOnlyList<int> DEFAULT_WINS_PER_REWARD { get; } =
        [4, 6, 6, 8, 8, 10, 12, 12, 12, .. Enumerable.Repeat(20, 41)];

    /// <summary>
    /// Drops the ids from 300 to 599, here the 13 card backs 304 to 316, and keeps the other 37 of
    /// 50 items in their order. Placed above DEFAULT_REWARDS_ORDER, it would read null and the
    /// class would fail to initialize.
    /// </summary>
    public static IReadOnlyList<int> DEFAULT_REWARDS_ORDER_FREECELL_APP { get; } =
        DEFAULT_REWARDS_ORDER.Where(item => item is < 300 or >= 600).ToList();

    /// <summary>
    /// Six written numbers and 31 twenties make 37, one for each item left above, as 9 and 41 match
    /// the 50 items of the full order. Adding an item to an order means adding an entry to its
    /// wins.
    /// </summary>
    public static IReadOnlyList<int> DEFAULT_WINS_PER_REWARD_FREECELL_APP { get; } =
        [4, 6, 8, 8, 12, 12, .. Enumerable.Repeat(20, 31)];

    /// <summary>
    /// The second argument of Range is a count: Range(3, 13) gives 3 to 15, so front 16 can be a
    /// free item. No id occurs twice.
    /// </summary>
    public static IReadOnlyList<ThemesItemSetup> THEMES_ITEMS_SETUP { get; } =
    [
        .. Items(ThemesItemType.CARD_FRONT, ThemesItemMode.FREE, 0),
        .. Items(ThemesItemType.CARD_BACK, ThemesItemMode.FREE, 300),
        .. Items(ThemesItemType.BACKGROUND, ThemesItemMode.FREE, 600, 601, 602),
        .. Items(ThemesItemType.CARD_FRONT, ThemesItemMode.FREE, 16, 1, 2),
        .. Items(ThemesItemType.BACKGROUND, ThemesItemMode.FREE, 603),
        .. Items(ThemesItemType.CARD_BACK, ThemesItemMode.FREE, 301, 302, 303),
        new(DEFAULT_CARD_FRONT_ID_DARK_MODE, ThemesItemType.CARD_FRONT, ThemesItemMode.FREE, IsDarkMode: true),
        new(DEFAULT_CARD_BACK_ID_DARK_MODE, ThemesItemType.CARD_BACK, ThemesItemMode.FREE, IsDarkMode: true),
        new(DEFAULT_BACKGROUND_ID_DARK_MODE, ThemesItemType.BACKGROUND, ThemesItemMode.FREE, IsDarkMode: true),
        .. Items(ThemesItemType.CARD_FRONT, ThemesItemMode.REWARD, [.. Enumerable.Range(3, 13)]),
        .. Items(ThemesItemType.CARD_BACK, ThemesItemMode.REWARD, [.. Enumerable.Range(304, 13)]),
        .. Items(ThemesItemType.BACKGROUND, ThemesItemMode.REWARD, [.. Enumerable.Range(604, 24)]),
    ];

    // Only for telling finished games apart in the statistics: the deal choice doesn't read them.
    public static IReadOnlyList<SolitaireType> SOLITAIRE_TYPES_WITH_ALWAYS_SOLVABLE_GAMES { get; } =
    [
        SolitaireType.CLASSIC_FREECELL, SolitaireType.MEDIUM_FREECELL, SolitaireType.EASY_FREECELL,
        SolitaireType.MEMORY, SolitaireType.EASY_MEMORY,
    ];

    public static IReadOnlyList<SolitaireType> SOLITAIRE_TYPES_WITH_ALWAYS_RANDOM_GAMES { get; } =
        [SolitaireType.VEGAS_1_CARD, SolitaireType.VEGAS_3_CARDS];

    /// <summary>Compared with the region that the server tells, which says UK.</summary>
    public static IReadOnlyList<string> GDPR_COUNTRIES { get; } =
    [
        "AT", "BE", "BG", "HR", "CZ", "DK", "EE", "FI", "FR", "DE", "GR", "HU", "IE", "IT", "LV", "LT", "NL", "PL", "PT",
        "RO", "SK", "SI", "ES", "SE", "UK", "CH", "CY", "MT", "LU",
    ];

    /// <summary>
    /// Keeps the order of the ids and doesn't look for duplicates. Dark items need their own
    /// constructor call, since this sets IsDarkMode to false.
    /// </summary>
    private static IEnumerable<ThemesItemSetup> Items(ThemesItemType type, ThemesItemMode mode, params int[] ids) =>
        ids.Select(id => new ThemesItemSetup(id, type, mode, IsDarkMode: false));
}

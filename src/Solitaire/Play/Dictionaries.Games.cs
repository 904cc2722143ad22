/*
 * Builds the catalogue that leads from a solitaire type to what is needed to run it: factories for
 * its controller, rules and layout, the names of its deal lists, its thresholds and a display
 * flag. The facts sit in separate tables keyed by type, and BuildGames joins them once, when the
 * class is initialised. Classes drives the join, so a type without a row there gets no entry.
 * DealLists and Thresholds must cover each type in Classes, while IntroductionDeals and
 * TypesShowingTheStockCount may leave types out. A new game therefore needs a row in at least
 * three tables.
 */
using static Calyra.Solitaire.SolitaireType;
using Family = Calyra.Solitaire.SolitaireGroupType;

namespace Calyra.Solitaire;

public static partial class Dictionaries
{
    /// <summary>
    /// Static initialisers run in text order, and this one reads the tables below it. That works
    /// because they are computed properties, which build their content when asked; as initialised
    /// fields placed below this line they would still be null here. An exception in BuildGames
    /// surfaces as a TypeInitializationException when the class is first used, and again on later
    /// uses, so one bad row makes the whole catalogue unavailable and not just its own game.
    /// </summary>
    public static IReadOnlyDictionary<SolitaireType, SolitaireGameParameters> GamesDictionary { get; } = BuildGames();

    /// <summary>
    /// The last three columns are factories, and none of them runs while the catalogue is built;
    /// each call makes a new object. The controller factory receives the type because one class can
    /// serve several: BaseKlondikeGameController appears in six rows, and KLONDIKE_1_CARD differs
    /// from KLONDIKE_3_CARDS only in its rules. The family does not follow from the controller:
    /// VEGAS_1_CARD has the Klondike controller and layout but belongs to MORE_SOLITAIRE.
    /// Controller and rules have to fit together, as HiddenTripeaksGameController reads a
    /// PyramidStructure from its rules without a null check.
    /// </summary>
    private static (SolitaireType Type, Family Family, Func<SolitaireType, BaseGameController> Controller, Func<BaseGameRules> Rules, Func<BaseLayoutManager> Layout)[] Classes =>
    [
        (KLONDIKE_1_CARD,         Family.KLONDIKE,       type => new BaseKlondikeGameController(type),     () => new ClassicKlondike1CardRules(),  () => new KlondikeLayoutManager()),
        (KLONDIKE_3_CARDS,        Family.KLONDIKE,       type => new BaseKlondikeGameController(type),     () => new ClassicKlondike3CardsRules(), () => new KlondikeLayoutManager()),
        (DOUBLE_KLONDIKE_1_CARD,  Family.KLONDIKE,       type => new BaseKlondikeGameController(type),     () => new DoubleKlondike1CardRules(),   () => new DoubleKlondike1CardLayoutManager()),
        (DOUBLE_KLONDIKE_3_CARDS, Family.KLONDIKE,       type => new BaseKlondikeGameController(type),     () => new DoubleKlondike3CardsRules(),  () => new DoubleKlondike3CardsLayoutManager()),
        (EASTHAVEN,               Family.MORE_SOLITAIRE, type => new EasthavenGameController(type),        () => new EasthavenRules(),             () => new EasthavenLayoutManager()),
        (VEGAS_1_CARD,            Family.MORE_SOLITAIRE, type => new BaseKlondikeGameController(type),     () => new Vegas1CardRules(),            () => new KlondikeLayoutManager()),
        (VEGAS_3_CARDS,           Family.MORE_SOLITAIRE, type => new BaseKlondikeGameController(type),     () => new Vegas3CardsRules(),           () => new KlondikeLayoutManager()),
        (SPIDER_SUIT1,            Family.SPIDER,         type => new BaseSpiderGameController(type),       () => new Spider1SuitRules(),           () => new SpiderLayoutManager()),
        (SPIDER_SUIT2,            Family.SPIDER,         type => new BaseSpiderGameController(type),       () => new Spider2SuitRules(),           () => new SpiderLayoutManager()),
        (SPIDER_SUIT4,            Family.SPIDER,         type => new BaseSpiderGameController(type),       () => new Spider4SuitRules(),           () => new SpiderLayoutManager()),
        (EASY_SPIDERETTE,         Family.MORE_SPIDER,    type => new EasySpideretteGameController(type),   () => new BaseSpideretteRules(),        () => new SpideretteLayoutManager()),
        (SIMPLE_SIMON,            Family.MORE_SPIDER,    type => new SimpleSimonGameController(type),      () => new SimpleSimonSuitRules(),       () => new SimpleSimonLayoutManager()),
        (SCORPION,                Family.SCORPION,       type => new BaseScorpionGameController(type),     () => new ClassicScorpionRules(),       () => new ScorpionLayoutManager()),
        (EASY_SCORPION,           Family.SCORPION,       type => new EasyScorpionGameController(type),     () => new EasyScorpionRules(),          () => new ScorpionLayoutManager()),
        (CLASSIC_FREECELL,        Family.FREECELL,       type => new ClassicFreecellGameController(type),  () => new BaseFreecellRules(),          () => new BaseFreecellLayoutManager()),
        (MEDIUM_FREECELL,         Family.FREECELL,       type => new MediumFreecellGameController(type),   () => new MediumFreecellRules(),        () => new BaseFreecellLayoutManager()),
        (EASY_FREECELL,           Family.FREECELL,       type => new EasyFreecellGameController(type),     () => new EasyFreecellRules(),          () => new BaseFreecellLayoutManager()),
        (EIGHTOFF,                Family.EIGHTOFF,       type => new EightOffGameController(type),         () => new ClassicEightOffRules(),       () => new EightOffLayoutManager()),
        (EASY_EIGHTOFF,           Family.EIGHTOFF,       type => new EightOffGameController(type),         () => new EasyEightOffRules(),          () => new EightOffLayoutManager()),
        (CLASSIC_YUKON,           Family.YUKON,          type => new YukonGameController(type),            () => new ClassicYukonRules(),          () => new YukonLayoutManager()),
        (RUSSIAN_SOLITAIRE,       Family.YUKON,          type => new YukonGameController(type),            () => new RussianSolitaireRules(),      () => new YukonLayoutManager()),
        (ALASKA_SOLITAIRE,        Family.YUKON,          type => new AlaskaSolitaireGameController(type),  () => new AlaskaRules(),                () => new YukonLayoutManager()),
        (FORTY_THIEVES,           Family.FORTY_THIEVES,  type => new BaseFortyThievesGameController(type), () => new FortyThievesRules(),          () => new FortyThievesLayoutManager()),
        (JOSEPHINE,               Family.FORTY_THIEVES,  type => new BaseFortyThievesGameController(type), () => new JosephineRules(),             () => new FortyThievesLayoutManager()),
        (CLASSIC_GOLF,            Family.GOLF,           type => new BaseGolfGameController(type),         () => new BaseGolfRules(),              () => new GolfLayoutManager()),
        (EASY_GOLF,               Family.GOLF,           type => new BaseGolfGameController(type),         () => new EasyGolfRules(),              () => new GolfLayoutManager()),
        (EASY_TRIPEAKS,           Family.TRIPEAKS,       type => new TripeaksGameController(type),         () => new EasyTripeaksRules(),          () => new TripeaksLayoutManager()),
        (EASY_HIDDEN_TRIPEAKS,    Family.TRIPEAKS,       type => new HiddenTripeaksGameController(type),   () => new EasyTripeaksRules(),          () => new TripeaksLayoutManager()),
        (CLASSIC_PYRAMID,         Family.PYRAMID,        type => new PyramidGameController(type),          () => new ClassicPyramidRules(),        () => new PyramidLayoutManager()),
        (MEDIUM_PYRAMID,          Family.PYRAMID,        type => new PyramidGameController(type),          () => new MediumPyramidRules(),         () => new PyramidLayoutManager()),
        (EASY_PYRAMID,            Family.PYRAMID,        type => new PyramidGameController(type),          () => new EasyPyramidRules(),           () => new PyramidLayoutManager()),
        (MEMORY,                  Family.MEMORY,         type => new MemoryGameController(type),           () => new ClassicMemoryRules(),         () => new MemoryLayoutManager()),
        (EASY_MEMORY,             Family.MEMORY,         type => new MemoryGameController(type),           () => new EasyMemoryRules(),            () => new EasyMemoryLayoutManager()),
    ];

    /// <summary>
    /// The three names are plain strings matched by position, so two swapped columns still compile.
    /// The order is solvable list, daily challenge, ladder: SPIDER_SUIT1 has spider1, daily-spider1
    /// and zivodaz-ura-spider1. Names cannot be derived from the type, as EASY_SPIDERETTE uses
    /// spiderette. Nor are they unique: EASY_TRIPEAKS and EASY_HIDDEN_TRIPEAKS, which run on the
    /// same rules class, share easytripeaks but have different daily names. So a name does not lead
    /// back to one type, and changing a shared list affects each game that names it.
    /// </summary>
    private static (SolitaireType Type, string Solvable, string Daily, string Ladder)[] DealLists =>
    [
        (KLONDIKE_1_CARD,         "klondike1",       "daily-klondike1",       "zivodaz-ura-klondike1"),
        (KLONDIKE_3_CARDS,        "klondike3",       "daily-klondike3",       "zivodaz-ura-klondike3"),
        (DOUBLE_KLONDIKE_1_CARD,  "doubleklondike1", "daily-doubleklondike1", "zivodaz-ura-doubleklondike1"),
        (DOUBLE_KLONDIKE_3_CARDS, "doubleklondike3", "daily-doubleklondike3", "zivodaz-ura-doubleklondike3"),
        (EASTHAVEN,               "easthaven",       "daily-easthaven",       "zivodaz-ura-easthaven"),
        (VEGAS_1_CARD,            "",                "",                      ""),
        (VEGAS_3_CARDS,           "",                "",                      ""),
        (SPIDER_SUIT1,            "spider1",         "daily-spider1",         "zivodaz-ura-spider1"),
        (SPIDER_SUIT2,            "spider2",         "daily-spider2",         "zivodaz-ura-spider2"),
        (SPIDER_SUIT4,            "spider4",         "daily-spider4",         "zivodaz-ura-spider4"),
        (EASY_SPIDERETTE,         "spiderette",      "daily-spiderette",      "zivodaz-ura-spiderette"),
        (SIMPLE_SIMON,            "simplesimon",     "daily-simplesimon",     "zivodaz-ura-simplesimon"),
        (SCORPION,                "scorpion",        "daily-scorpion",        "zivodaz-ura-scorpion"),
        (EASY_SCORPION,           "easyscorpion",    "daily-easyscorpion",    "zivodaz-ura-easyscorpion"),
        (CLASSIC_FREECELL,        "",                "daily-classicfreecell", "zivodaz-ura-classicfreecell"),
        (MEDIUM_FREECELL,         "",                "daily-mediumfreecell",  ""),
        (EASY_FREECELL,           "",                "daily-easyfreecell",    "zivodaz-ura-easygolf"),
        (EIGHTOFF,                "eightoff",        "daily-eightoff",        "zivodaz-ura-eightoff"),
        (EASY_EIGHTOFF,           "easyeightoff",    "daily-easyeightoff",    "zivodaz-ura-easyeightoff"),
        (CLASSIC_YUKON,           "yukon",           "daily-yukon",           "zivodaz-ura-yukon"),
        (RUSSIAN_SOLITAIRE,       "russian",         "daily-russian",         "zivodaz-ura-russian"),
        (ALASKA_SOLITAIRE,        "alaska",          "daily-alaska",          "zivodaz-ura-alaska"),
        (FORTY_THIEVES,           "fortythieves",    "daily-fortythieves",    "zivodaz-ura-fortythieves"),
        (JOSEPHINE,               "josephine",       "daily-josephine",       "zivodaz-ura-josephine"),
        (CLASSIC_GOLF,            "golf",            "daily-golf",            "zivodaz-ura-golf"),
        (EASY_GOLF,               "easygolf",        "daily-easygolf",        "zivodaz-ura-easygolf"),
        (EASY_TRIPEAKS,           "easytripeaks",    "daily-easytripeaks",    "zivodaz-ura-easytripeaks"),
        (EASY_HIDDEN_TRIPEAKS,    "easytripeaks",    "daily-hiddentripeaks",  "zivodaz-ura-hiddentripeaks"),
        (CLASSIC_PYRAMID,         "classicpyramid",  "daily-classicpyramid",  "zivodaz-ura-classicpyramid"),
        (MEDIUM_PYRAMID,          "mediumpyramid",   "daily-mediumpyramid",   "zivodaz-ura-mediumpyramid"),
        (EASY_PYRAMID,            "easypyramid",     "daily-easypyramid",     "zivodaz-ura-easypyramid"),
        (MEMORY,                  "golf",            "daily-golf",            ""),
        (EASY_MEMORY,             "easygolf",        "daily-easygolf",        ""),
    ];

    /// <summary>
    /// Five integers in a row are matched by position, so a swapped pair compiles without
    /// complaint. The first three become the leaderboard's minimum score, maximum moves and maximum
    /// time, the last two the time and moves for the bonus. The two groups are independent, and
    /// neither is always the stricter: SPIDER_SUIT4 has 3350 as leaderboard time and 1400 as bonus
    /// time, whereas CLASSIC_GOLF has 68 as leaderboard moves and 110 as bonus moves. The Vegas
    /// rows hold only zeros but must stay, because BuildGames looks up a row for each type in
    /// Classes.
    /// </summary>
    private static (SolitaireType Type, int MinScore, int MaxMoves, int MaxTime, int BonusTime, int BonusMoves)[] Thresholds =>
    [
        (KLONDIKE_1_CARD,         1200, 220,  785,  785, 210),
        (KLONDIKE_3_CARDS,        1300, 220,  800,  800, 210),
        (DOUBLE_KLONDIKE_1_CARD,  2050, 400,  920,  950, 400),
        (DOUBLE_KLONDIKE_3_CARDS, 2050, 380,  920,  950, 370),
        (EASTHAVEN,               1200, 220,  785,  820, 210),
        (VEGAS_1_CARD,               0,   0,    0,    0,   0),
        (VEGAS_3_CARDS,              0,   0,    0,    0,   0),
        (SPIDER_SUIT1,            2050, 230,  510,  800, 180),
        (SPIDER_SUIT2,            2050, 330, 1380, 1000, 280),
        (SPIDER_SUIT4,            2050, 500, 3350, 1400, 400),
        (EASY_SPIDERETTE,         1200, 140,  780,  780, 160),
        (SIMPLE_SIMON,            1200, 180, 1120, 1120, 180),
        (SCORPION,                2150, 150,  600,  850, 120),
        (EASY_SCORPION,           2150, 150,  600,  850, 140),
        (CLASSIC_FREECELL,        1100, 190,  800,  800, 170),
        (MEDIUM_FREECELL,         1000, 180,  650,  650, 170),
        (EASY_FREECELL,            900, 180,  650,  650, 180),
        (EIGHTOFF,                1190, 200,  800,  800, 140),
        (EASY_EIGHTOFF,           1190, 200,  800,  800, 140),
        (CLASSIC_YUKON,           1100, 240,  900,  900, 220),
        (RUSSIAN_SOLITAIRE,       1280, 200, 1000,  900, 220),
        (ALASKA_SOLITAIRE,        1280, 200, 1000,  900, 220),
        (FORTY_THIEVES,           2150, 430, 1000, 1000, 350),
        (JOSEPHINE,               2150, 370,  970,  970, 330),
        (CLASSIC_GOLF,            1100,  68,  800,  800, 110),
        (EASY_GOLF,               1100,  68,  800,  800, 110),
        (EASY_TRIPEAKS,           1150,  65,  770,  770, 120),
        (EASY_HIDDEN_TRIPEAKS,    1150,  65,  770,  800, 120),
        (CLASSIC_PYRAMID,         1250,  75,  385,  750, 110),
        (MEDIUM_PYRAMID,          1250, 100,  385,  770, 120),
        (EASY_PYRAMID,            1190, 120,  390,  780, 130),
        (MEMORY,                  1100, 120,  800,  750, 110),
        (EASY_MEMORY,              900, 120,  800,  800, 120),
    ];

    /// <summary>Easy deals for a type's first games, in dealing order.</summary>
    private static Dictionary<SolitaireType, int[]> IntroductionDeals => new()
    {
        [KLONDIKE_1_CARD] = [33726, 48127, 104560, 177111, 27827, 116298, 172195, 32380, 20281, 70553],
        [SPIDER_SUIT1] = [45624, 31084, 7993, 54824, 18720],
        [SPIDER_SUIT2] = [11298, 107063, 98682, 52838, 33252],
        [SPIDER_SUIT4] = [148759, 231390, 275278, 317305, 4192],
        [SCORPION] = [127542, 482564, 184237, 114262, 370761],
        [CLASSIC_FREECELL] = [2217, 14794, 36402, 9581, 7984],
        [FORTY_THIEVES] = [115901, 104337, 47213, 568901, 988582],
        [CLASSIC_GOLF] = [406479, 922042, 11384, 684438, 137034],
        [CLASSIC_PYRAMID] = [3340911, 579823, 2549738, 577188, 919730],
    };

    /// <summary>
    /// Membership alone sets the flag, so a type left out gets false without any error, unlike a
    /// row missing from DealLists or Thresholds. The flag is chosen per type and not per
    /// controller: VEGAS_1_CARD is listed and KLONDIKE_1_CARD is not, although both use
    /// BaseKlondikeGameController. When adding a game with a stock, decide here explicitly, since
    /// nothing will point out the omission.
    /// </summary>
    private static HashSet<SolitaireType> TypesShowingTheStockCount =>
    [
        VEGAS_1_CARD, VEGAS_3_CARDS, FORTY_THIEVES, JOSEPHINE, CLASSIC_GOLF, EASY_GOLF, EASY_TRIPEAKS, EASY_HIDDEN_TRIPEAKS,
        CLASSIC_PYRAMID, MEDIUM_PYRAMID, EASY_PYRAMID,
    ];

    /// <summary>
    /// Joins the tables by type and not by row position, so their rows may stand in different
    /// orders. The join runs from Classes outwards: a row in another table whose type is absent
    /// from Classes is ignored silently, while a type in Classes without deal lists or thresholds
    /// stops the build with a KeyNotFoundException.
    /// </summary>
    private static Dictionary<SolitaireType, SolitaireGameParameters> BuildGames()
    {
        // Indexing by type also checks the table, as ToDictionary throws an ArgumentException when
        // two rows carry the same type.
        var lists = DealLists.ToDictionary(row => row.Type);
        var thresholds = Thresholds.ToDictionary(row => row.Type);
        // Each read of these properties builds a new collection. Holding the results in locals
        // means one build for the whole join; read inside the lambda below, they would be rebuilt
        // for each row of Classes.
        var introductions = IntroductionDeals;
        var showingTheStockCount = TypesShowingTheStockCount;
        // Runs at once and makes one parameters object per row, which later lookups share. A type
        // listed twice in Classes throws here. For EASY_TRIPEAKS the result has the stock flag
        // set, an empty seed array because IntroductionDeals has no entry for it, a minimum score
        // of 1150 and at most 65 moves. Callers thus get an empty array and not null for a type
        // without introduction deals.
        return Classes.ToDictionary(row => row.Type, row => new SolitaireGameParameters
        {
            LayoutManager = row.Layout,
            GameController = row.Controller,
            RulesSet = row.Rules,
            SolitaireGroupType = row.Family,
            ShowAmountOfCardsInStockInAutoMode = showingTheStockCount.Contains(row.Type),
            EasyIntroductionGamesSeeds = introductions.GetValueOrDefault(row.Type, []),
            SolvableGamesFileName = lists[row.Type].Solvable,
            DailyChallengeFileName = lists[row.Type].Daily,
            ZivodazUraFileName = lists[row.Type].Ladder,
            MinScoreForLeaderboard = thresholds[row.Type].MinScore,
            MaxMovesForLeaderboard = thresholds[row.Type].MaxMoves,
            MaxTimeForLeaderboard = thresholds[row.Type].MaxTime,
            MinimumTimeThatAwardsBonus = thresholds[row.Type].BonusTime,
            MinimumMovesThatAwardsBonus = thresholds[row.Type].BonusMoves,
        });
    }
}

/*
 * Holds the fixed table of categories and chooses from it what an edition shows. Of returns the
 * whole table or lets Pick look up single groups; the choice of games then builds one area for
 * each entry, in the order given.
 */
using static Calyra.Solitaire.SolitaireGroupType;
using static Calyra.Solitaire.SolitaireType;

namespace Calyra.Solitaire;

/// <summary>Games that stand together in the choice of games, in their order.</summary>
public sealed record GameCategory(SolitaireGroupType Group, params SolitaireType[] Games)
{
    private static readonly GameCategory[] Collection =
    [
        new(KLONDIKE,       KLONDIKE_1_CARD, KLONDIKE_3_CARDS, DOUBLE_KLONDIKE_1_CARD, DOUBLE_KLONDIKE_3_CARDS),
        new(SPIDER,         SPIDER_SUIT1, SPIDER_SUIT2, SPIDER_SUIT4),
        new(FREECELL,       CLASSIC_FREECELL, MEDIUM_FREECELL, EASY_FREECELL),
        new(MORE_SOLITAIRE, VEGAS_1_CARD, VEGAS_3_CARDS, EASTHAVEN),
        new(MORE_SPIDER,    EASY_SPIDERETTE, SIMPLE_SIMON),
        new(PYRAMID,        CLASSIC_PYRAMID, MEDIUM_PYRAMID, EASY_PYRAMID),
        new(TRIPEAKS,       EASY_TRIPEAKS, EASY_HIDDEN_TRIPEAKS),
        new(GOLF,           CLASSIC_GOLF, EASY_GOLF),
        new(YUKON,          CLASSIC_YUKON, RUSSIAN_SOLITAIRE, ALASKA_SOLITAIRE),
        new(SolitaireGroupType.FORTY_THIEVES, SolitaireType.FORTY_THIEVES, JOSEPHINE),
        new(SolitaireGroupType.SCORPION,      SolitaireType.SCORPION, EASY_SCORPION),
        new(SolitaireGroupType.EIGHTOFF,      SolitaireType.EIGHTOFF, EASY_EIGHTOFF),
        new(SolitaireGroupType.MEMORY,        SolitaireType.MEMORY, EASY_MEMORY),
    ];

    /// <summary>
    /// The order of the arguments counts, not that of the table: the spider edition shows SCORPION
    /// before MORE_SPIDER, which stands earlier in the table.
    /// </summary>
    public static IReadOnlyList<GameCategory> Of(ApplicationType edition) => edition switch
    {
        ApplicationType.ANDROID_SPIDER => Pick(SPIDER, SolitaireGroupType.SCORPION, MORE_SPIDER),
        ApplicationType.ANDROID_SOLITAIRE => Pick(KLONDIKE, MORE_SOLITAIRE),
        ApplicationType.ANDROID_FREECELL => Pick(FREECELL, SolitaireGroupType.EIGHTOFF),
        _ => Collection,
    };

    /// <summary>
    /// Hands out the table's own records. Each group asked for needs an entry there, as Find gives
    /// null for one that is missing.
    /// </summary>
    private static GameCategory[] Pick(params SolitaireGroupType[] groups) =>
        [.. groups.Select(group => Array.Find(Collection, category => category.Group == group)!)];
}

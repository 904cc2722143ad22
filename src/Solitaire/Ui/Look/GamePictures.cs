/*
 * Finds the picture for a game or a family of games in the shared icon sheet. Of looks up the
 * family whose category lists the game and passes it to Get.
 */
using Calyra.Engine;
using static Calyra.Solitaire.SolitaireGroupType;

namespace Calyra.Solitaire;

/// <summary>The pictures of the families of games.</summary>
public static class GamePictures
{
    /// <summary>
    /// A game that no category lists makes First throw.
    /// </summary>
    public static Picture Of(SolitaireType type) =>
        Get(GameCategory.Of(ApplicationType.ANDROID_COLLECTION).First(category => category.Games.Contains(type)).Group);

    /// <summary>
    /// Related families share a picture; a new family needs a line here, or it throws.
    /// </summary>
    public static Picture Get(SolitaireGroupType family) => Drawings.Shared("screens/icons", "game-" + family switch
    {
        KLONDIKE or MORE_SOLITAIRE => "klondike",
        SPIDER or MORE_SPIDER => "spider",
        FREECELL => "freecell",
        FORTY_THIEVES => "forty-thieves",
        YUKON => "yukon",
        GOLF => "golf",
        PYRAMID => "pyramid",
        MEMORY => "memory",
        TRIPEAKS => "tripeaks",
        EIGHTOFF => "eight-off",
        SCORPION => "scorpion",
        _ => throw new ArgumentOutOfRangeException(nameof(family), family, "The family has no picture."),
    }, 96);
}

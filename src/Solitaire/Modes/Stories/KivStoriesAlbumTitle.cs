namespace Calyra.Solitaire;

/// <summary>The mascot's story albums. Stored by number: never renumber.</summary>
public enum KivStoriesAlbumTitle
{
    NEW_FRIEND = 0,
    HOME_SWEET_HOME = 1,
    KIV_AND_THE_BEAR = 2,
    PERFECT_WEEKEND = 3,
    DETECTIVE_KIV = 4,
    DINNER_FOR_TWO = 5,
    KIV_IN_SPACE = 6,
    BACK_TO_CHILDHOOD = 7,
    THE_RACE = 8,
    IN_THE_GARDEN = 9,
    TREASURE_HUNT = 10,
}

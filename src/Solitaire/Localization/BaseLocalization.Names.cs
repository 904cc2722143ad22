/*
 * Names games, groups, modes, months, rewards and cards. Most methods ask Name for an entry and a
 * form, where 0 is the usual form and higher numbers pick a variant, while suits and cards become
 * sprite tags.
 */
namespace Calyra.Solitaire;

public abstract partial class BaseLocalization
{
    /// <summary>The whole name of a game; the shorter form is for narrow places, in languages that have one.</summary>
    public virtual string LongGameNameText(SolitaireType solitaireType, bool shortName) => Name(solitaireType, shortName ? 2 : 0);

    /// <summary>What sets the game apart within its group.</summary>
    public virtual string ShortGameNameText(SolitaireType solitaireType) => Name(solitaireType, 1);

    /// <summary>
    /// An undefined group value borrows the name of Klondike, so the lookup is made with a defined
    /// one.
    /// </summary>
    public virtual string ShortGameTypeText(SolitaireGroupType solitaireGroupType, bool makeLongTextInTwoLines) =>
        Name(Enum.IsDefined(solitaireGroupType) ? solitaireGroupType : SolitaireGroupType.KLONDIKE, makeLongTextInTwoLines ? 1 : 0);

    public abstract string MoreGames(bool makeLongTextInTwoLines);

    public virtual string GetGameMode(PlayMode mode) => mode switch
    {
        PlayMode.DAILY_CHALLENGE => DailyChallenge,
        PlayMode.ZIVODAZ_URA => ZivodazUra,
        PlayMode.JOURNEY => Journey,
        _ => ClassicGame,
    };

    public virtual string JourneyTitle(JourneyTitleEnum journeyTitle) => Name(journeyTitle);
    public virtual string KivStoriesAlbumTitleText(KivStoriesAlbumTitle kivStoriesAlbumTitle) => Name(kivStoriesAlbumTitle);
    public virtual string LevelRewardUnlocked(ThemesItemType rewardType, bool smallSpaceInd) => Name(rewardType, smallSpaceInd ? 1 : 0);
    public virtual string GotHighscoreTypeText(HighScoreType highScoreType) => Name(highScoreType);

    /// <summary>
    /// Months are looked up by their number as text, "1" to "12".
    /// </summary>
    public virtual string MonthText(DateTime date, bool isShortText) => Name("Month", date.Month.ToString(), isShortText ? 1 : 0);

    public string GetSuitRepresentaion(Suit suit)
    {
        var sprite = suit switch
        {
            Suit.HEART => "icoSuitHeartRed",
            Suit.CLUB => "icoSuitClubBlack",
            Suit.DIAMOND => "icoSuitDiamondRed",
            _ => "icoSuitSpadeBlack",
        };
        return $"<sprite=\"{sprite}\" name=\"{sprite}\">";
    }

    /// <summary>
    /// Thirteen sprites a suit, one after another: suit value 2 and rank value 4 give 2 * 13 + 4 =
    /// 30. The order of both enums must match that of the sprites.
    /// </summary>
    public virtual string GetCardRepresentation(Suit suit, Rank rank) =>
        $"<sprite=\"journeyExplanationSpecificCards\" index={(int)suit * 13 + (int)rank}>";

    public virtual string GetSpriteRepresentaionOfRank(Rank rank) => $"<sprite=\"journeyExplanationRankCards\" index={(int)rank}>";

    /// <summary>
    /// Rank values are one below the printed number, so value 9 is "10". The ace takes the last
    /// arm, as does an undefined value.
    /// </summary>
    public virtual string GetRankRepresentation(Rank rank) => rank switch
    {
        >= Rank.TWO and <= Rank.TEN => ((int)rank + 1).ToString(),
        Rank.JACK => "J",
        Rank.QUEEN => "Q",
        Rank.KING => "K",
        _ => "A",
    };
}

using System.Globalization;

namespace Calyra.Solitaire;

// The packaged lists of deals.
public sealed partial class SaveLoadManager
{
    private static readonly HashSet<SolitaireType> TypesWithDifficultyLevels =
    [
        SolitaireType.KLONDIKE_1_CARD, SolitaireType.KLONDIKE_3_CARDS, SolitaireType.SPIDER_SUIT1, SolitaireType.SPIDER_SUIT2,
        SolitaireType.SPIDER_SUIT4, SolitaireType.SCORPION, SolitaireType.EASY_SCORPION,
    ];

    /// <summary>Deal numbers that are known to be winnable; none when the type has no list for the mode.</summary>
    public IReadOnlyList<int>? GetPremadeGames(PlayMode playMode, SolitaireType solitaireType)
    {
        var row = Dictionaries.GamesDictionary[solitaireType];
        var name = playMode switch
        {
            PlayMode.ZIVODAZ_URA => row.ZivodazUraFileName,
            PlayMode.DAILY_CHALLENGE => row.DailyChallengeFileName,
            PlayMode.SOLVABLE when row.HasSolvableGames => row.SolvableGamesFileName + DifficultySuffix(solitaireType),
            _ => "",
        };
        if (name.Length == 0) return null;
        CalyraCommon.LogDebug("Using solvable filename=" + name);
        if (PackagedText.Read(Constants.SEEDS_FILES_PATH_IN_RESOURSES + name) is not { } text)
        {
            CalyraCommon.LogError(ErrorSource.LOAD_PREMADE_GAMES_FILE, name);
            return null;
        }
        try
        {
            return text.Split(',').Select(number => int.Parse(number, CultureInfo.InvariantCulture)).ToList();
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            CalyraCommon.LogException(ErrorSource.LOAD_PREMADE_GAMES_FILE, failure, name);
            return null;
        }
    }

    private static string DifficultySuffix(SolitaireType type)
    {
        var level = Singletons.Instance.GameManager.ExperimentalDifficultyLevel;
        return level is 1 or 2 && TypesWithDifficultyLevels.Contains(type) ? "-" + level : "";
    }
}

using System.Globalization;

namespace Calyra.Solitaire;

// The packaged lists of deals.
public sealed partial class SaveLoadManager
{
    /// <summary>Deal numbers that are known to be winnable; none when the type has no list for the mode.</summary>
    public IReadOnlyList<int>? GetPremadeGames(PlayMode playMode, SolitaireType solitaireType)
    {
        var row = Dictionaries.GamesDictionary[solitaireType];
        var name = playMode switch
        {
            PlayMode.ZIVODAZ_URA => row.ZivodazUraFileName,
            PlayMode.DAILY_CHALLENGE => row.DailyChallengeFileName,
            PlayMode.SOLVABLE when row.HasSolvableGames => OfDifficultyLevel(row.SolvableGamesFileName),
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

    /// <summary>Some games have a list for each level beside the usual one.</summary>
    private static string OfDifficultyLevel(string name)
    {
        var nameOfLevel = $"{name}-{Singletons.Instance.GameManager.ExperimentalDifficultyLevel}";
        return PackagedText.Exists(Constants.SEEDS_FILES_PATH_IN_RESOURSES + nameOfLevel) ? nameOfLevel : name;
    }
}

/*
 * Builds the window that lists achievements in one block of rows per difficulty, from the data
 * that StatisticsManager hands out. Each row's AchievementAction decides twice: ACHIEVED ends the
 * row with a check mark, and otherwise it tells GoOnWith where the play button leads. Counts and
 * titles are worked out once in Build, so an open window keeps the numbers it was built with.
 */
using Calyra.Engine;
using static Calyra.Solitaire.AchievementDifficulty;

namespace Calyra.Solitaire;

/// <summary>Every achievement of the edition: won ones with their badge, others with how far the player is and a way on.</summary>
public sealed class AchievementsUIManager : AbstractUiWindow
{
    private const float BadgeSize = 112, LineHeight = 144, LeastWidth = 880;

    protected override void Build()
    {
        var page = Page.On(Node, () => Localization.Achievements, CloseSelf, PageColumns.OfGroups);
        if (page.GroupColumns is { } columns) columns.LeastWidth = LeastWidth;
        page.AddHeadButton("restart", ResetAchievementsClicked);
        foreach (var (difficulty, achievements) in Singletons.Instance.StatisticsManager.GetAchievementsDataForDisplay())
        {
            var achieved = achievements.Count(achievement => achievement.AchievementAction == AchievementAction.ACHIEVED);
            var rows = page.Left.AddRows(() => GroupName(difficulty), () => Localization.AchievementDifficultyLevelHeader(achieved, achievements.Count));
            foreach (var achievement in achievements) CreateAchievementLine(rows, achievement);
        }
    }

    /// <summary>
    /// The last arm names the UNLIMATE group, and would also catch a difficulty added later.
    /// </summary>
    private static string GroupName(AchievementDifficulty difficulty) => difficulty switch
    {
        EASY => Localization.EasyAchievement,
        MEDIUM => Localization.MediumAchievement,
        HARD => Localization.HardAchievement,
        FREECELL_GAMES => Localization.DifficultFreecellGames,
        _ => Localization.UltimateAchievement,
    };

    private static void CreateAchievementLine(Node rows, AchievementUiData achievement)
    {
        var isAchieved = achievement.AchievementAction == AchievementAction.ACHIEVED;
        // Without an info text the header stands alone, so that the combined text has no empty
        // part.
        var title = achievement.Info.Length == 0 ? achievement.Header : Localization.AchievementTextWithInfo(achievement.Header, achievement.Info);
        var row = rows.AddRow(() => title);
        row.Name.ShowOnPaper(Look.Row.Size);
        row.LowestHeight = LineHeight;
        AchievementBadge.On(row.Sign(BadgeSize)).Show(achievement.AchievementType, isAchieved);
        if (isAchieved)
        {
            row.Mark("check", Look.Good);
            return;
        }
        // A goal of a single game has no steps in between to show, and a goal of 0 never reaches
        // the division. The cast keeps the fraction: 3 of 10 games give 0.3, where whole numbers
        // would give 0.
        if (achievement.TotalNumberOfGamesNeeded > 1)
            row.Progress(achievement.GamesCompleted / (float)achievement.TotalNumberOfGamesNeeded,
                () => Localization.AchievementDifficultyLevelHeader(achievement.GamesCompleted, achievement.TotalNumberOfGamesNeeded));
        row.Button(ButtonKind.Soft, () => Localization.PlayButton, () => GoOnWith(achievement), width: 190);
    }

    private static void GoOnWith(AchievementUiData achievement)
    {
        // Daily challenges are picked in their own window, so no game starts here and none is
        // counted as started from an achievement. Any other achievement is counted first and then
        // starts a game of its type, play mode and number.
        if (achievement.AchievementAction == AchievementAction.OPEN_DAILY_CHALLENGES)
        {
            Singletons.Instance.GameManager.DailyChallengeManager.DisplayDailyChallenges(null, achievement.SolitaireType);
            return;
        }
        var game = Singletons.Instance.GameManager;
        game.ScreenCounters.RecordGameStartedFromAchievement();
        game.StartGameRequested(GameStartupData.SetAchievement(achievement.SolitaireType, achievement.PlayMode, achievement.NumberedGameId));
    }

    private static void ResetAchievementsClicked() => WindowManager.OpenWindow(WindowType.RESET_ACHIEVEMENTS, shouldPlaySfx: true);
}

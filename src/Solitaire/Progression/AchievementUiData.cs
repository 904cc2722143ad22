namespace Calyra.Solitaire;

public enum AchievementDifficulty { EASY = 0, MEDIUM = 1, HARD = 2, UNLIMATE = 3, FREECELL_GAMES = 4 }

/// <summary>Done, or where to go on with it.</summary>
public enum AchievementAction { ACHIEVED = 0, NEW_GAME = 1, OPEN_DAILY_CHALLENGES = 2 }

/// <summary>One achievement as the list shows it.</summary>
/// <param name="Info">What is still missing, where a number doesn't say it all.</param>
/// <param name="SolitaireType">The game to go on with.</param>
public sealed record AchievementUiData(AchievementType AchievementType, string Header, string Info, AchievementAction AchievementAction,
    SolitaireType SolitaireType, PlayMode PlayMode, int NumberedGameId, int GamesCompleted, int TotalNumberOfGamesNeeded);

namespace Calyra.Solitaire;

public sealed partial class GameManager
{
    public bool IsFirstGameSinceInstall => GameManagerData.TotalDealsSinceInstall == 1;

    public void SaveGameManagerAndSnapshotData(bool writeToDisk)
    {
        Singletons.Instance.SaveLoadManager.SaveGameManagerData(GameManagerData, writeToDisk: false);
        Singletons.Instance.SaveLoadManager.SaveSnapshotData(GameManagerSnapshotData, writeToDisk);
    }

    /// <summary>Seconds played of the game on the table. What was played before a save by hand was counted then.</summary>
    public int GetCurrentPlayTime()
    {
        if (Singletons.Instance.Game?.InGameStats is not { WasGamePlayed: true } game) return 0;
        return game.Timer - (GameManagerData.LastPlayedGameIsAManuallySavedGame ? GameManagerData.GameTimerAtManuallySavedGameStart : 0);
    }
}

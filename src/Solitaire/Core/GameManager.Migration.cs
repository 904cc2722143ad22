using Calyra.Engine;

namespace Calyra.Solitaire;

// The player has moved here from another device.
public sealed partial class GameManager
{
    private bool isGameForgotten;

    /// <summary>Anew after the records were replaced: nobody else may keep one.</summary>
    public void CreateStatisticsManager() => _ = new StatisticsManager();

    public void PatchImportedDeviceData(int numberOfSessions, string playerName)
    {
        Patch(GameManagerData, numberOfSessions, playerName);
        SaveGameManagerAndSnapshotData(true);
    }

    /// <summary>What that will make of this install.</summary>
    public GameManagerData PreviewImportedDeviceData(int numberOfSessions, string playerName)
    {
        var install = RecordJson.Read<GameManagerData>(RecordJson.Write(GameManagerData))!;
        Patch(install, numberOfSessions, playerName);
        return install;
    }

    private static void Patch(GameManagerData install, int numberOfSessions, string playerName)
    {
        (install.PlayerName, install.NumberOfSessions, install.DevMigrationIntVersion) = (playerName, numberOfSessions, InternalVersionNumber);

        // The other counters have days of their own.
        install.LastDayStatisticsResetEpoch = install.DayBeforeClockWentBackEpoch = 0;
    }

    /// <summary>It began with other statistics and counts in none of them.</summary>
    public void ForgetGameOnTable()
    {
        if (Game is not null) EndGameManager.StopWhatRuns(isWon: false);
        Storage.DeleteAutoSavedGameData();
        isGameForgotten = true;
    }

    public void ReplaceForgottenGame()
    {
        if (!isGameForgotten) return;
        isGameForgotten = false;

        // The player has chosen another one himself.
        if (IsDealPending) return;
        var next = GameStartupData.SetNewGame(CurrentGameData?.SolitaireType ?? FirstGameType);
        CurrentGameData = null;
        StartGameApproved(next);
    }
}

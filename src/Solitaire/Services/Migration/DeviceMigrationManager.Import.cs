using System.Globalization;
using Calyra.Engine;
using static Calyra.Solitaire.DeviceMigrationImportStatus;

namespace Calyra.Solitaire;

// From the server to here.
public sealed partial class DeviceMigrationManager
{
    private IEnumerator<Wait?> Import(string code)
    {
        if (Prepare(ErrorSource.DEVICE_MIGRATION_IMPORT, "import", () => PrepareImport(code)) is not { } request)
        {
            caller!.UpdateResultAfterImportComplete(INTERNAL_ERROR);
            yield break;
        }
        yield return request;
        if (request.Result != HttpResult.Success)
        {
            CalyraCommon.LogError(ErrorSource.DEVICE_MIGRATION_IMPORT, "Migration import call was not successful");
            caller!.UpdateResultAfterImportComplete(SERVER_CONNECTION_ERROR);
            yield break;
        }
        var status = TakeOver(CalyraCommon.ParseTildaSeparatedValues(request.Text, []));
        if (status == SUCCESS)
        {
            var saving = Storage.Secure();
            yield return Wait.Until(() => saving.IsCompleted);
            if (!saving.Result) status = INTERNAL_ERROR;
        }
        caller!.UpdateResultAfterImportComplete(status);
    }

    private static HttpRequest PrepareImport(string code) =>
        Post(IMPORT_SCRIPT_NAME, $"{code}{GameManager.InternalVersionNumber}", Versions.Prepend(("m", code)));

    private static DeviceMigrationImportStatus TakeOver(IReadOnlyList<string> answer)
    {
        var (status, reason) = answer switch
        {
            [] => (SERVER_RESPONSE_ERROR, "Import error - nothing returned from server"),
            ["1", ..] => (MIGRATION_CODE_NOT_FOUND, "Migration code not found"),
            ["2", ..] => (MIGRATION_CODE_DUPLICATE, "Migration code found multiple times"),
            ["3", ..] => (NEED_TO_UPDATE_NEW_APP, "Need to update the new app"),
            ["4", ..] => (NEED_TO_UPDATE_OLD_APP, "Need to update the old app"),
            ["5", ..] => (SERVER_RESPONSE_ERROR, "Import error - script error"),
            not { Count: 5 } => (SERVER_RESPONSE_ERROR, $"Import error - instead of 5 parameters, we got only {answer.Count}"),
            ["0", var sessions, var name, var statistics, var ladder] => TryToTakeOver(sessions, name, statistics, ladder),
            _ => (SERVER_RESPONSE_ERROR, "Import error - shouldn't get here"),
        };
        CalyraCommon.LogDebug(reason);
        return status;
    }

    private static (DeviceMigrationImportStatus, string) TryToTakeOver(string sessions, string name, string statistics, string ladder)
    {
        try
        {
            TakeOver(int.Parse(sessions, NumberStyles.None, CultureInfo.InvariantCulture), name, Unpack(statistics), Unpack(ladder));
            Note("Migration import success");
            return (SUCCESS, "Migration successful");
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.DEVICE_MIGRATION_IMPORT, failure, "");
            Note("Migration import exception");
            return (INTERNAL_ERROR, "Nothing was taken over");
        }
    }

    /// <summary>All of it, or nothing. Without text a record stays as it is.</summary>
    private static void TakeOver(int sessions, string name, string statistics, string ladder)
    {
        if (statistics.Length > 0 && !SaveLoadManager.HoldsPlayerStatistics(statistics)) throw new InvalidDataException("the statistics can't be read");
        if (ladder.Length > 0 && !SaveLoadManager.HoldsSolvedZivodazUraData(ladder)) throw new InvalidDataException("the levels can't be read");
        Engine.World.Current.Store.WriteTogether(() =>
        {
            GameManager.ForgetGameOnTable();
            GameManager.PatchImportedDeviceData(sessions, CalyraCommon.Beginning(name, LeaderboardLine.LongestName));
            if (statistics.Length > 0 && Storage.SaveImportedPlayerStatistics(statistics)) GameManager.CreateStatisticsManager();
            if (ladder.Length > 0 && Storage.SaveImportedSolvedZivodazUraDataV110(ladder)) GameManager.CreateZivodazUraManager();
        });
    }
}

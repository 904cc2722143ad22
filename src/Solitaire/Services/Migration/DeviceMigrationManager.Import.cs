/*
 * Fetches the player kept under a code and puts that player in the place of the one on this
 * device. Import waits for the request, and Read with TryToRead checks the whole answer before
 * anything is stored. Storage then secures the data on its own, and only when that has worked does
 * TakeOver change the running game. Each way to the end tells caller the status once, unless the
 * routine is stopped before.
 */
using System.Globalization;
using Calyra.Engine;
using static Calyra.Solitaire.DeviceMigrationImportStatus;

namespace Calyra.Solitaire;

// From the server to here.
public sealed partial class DeviceMigrationManager
{
    /// <summary>Without text a record stays as it is.</summary>
    private sealed record ImportedPlayer(int Sessions, string Name, string Statistics, string Ladder);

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
        var (status, player) = Read(CalyraCommon.ParseTildaSeparatedValues(request.Text, []));
        if (player is not null)
        {
            // All of it in one piece, and before the program changes: whenever it ends, the next start finds one player, not two mixed.
            var saving = Storage.SecureImport(GameManager.PreviewImportedDeviceData(player.Sessions, player.Name), player.Statistics, player.Ladder);
            // The routine waits here without holding up the program. EndImport follows whether the
            // saving worked or not; Abandon calls it too, because a routine stopped during this
            // wait doesn't get that far.
            yield return Wait.Until(() => saving.IsCompleted);
            Storage.EndImport();
            // A false result leaves the running game alone and replaces the SUCCESS that came from
            // Read.
            if (saving.Result) TakeOver(player);
            else status = INTERNAL_ERROR;
        }
        caller!.UpdateResultAfterImportComplete(status);
    }

    /// <summary>
    /// The code goes into the hash and, as m, into the fields: "ABCDE" on version 109 is hashed as
    /// "ABCDE109".
    /// </summary>
    private static HttpRequest PrepareImport(string code) =>
        Post(IMPORT_SCRIPT_NAME, $"{code}{GameManager.InternalVersionNumber}", Versions.Prepend(("m", code)));

    private static (DeviceMigrationImportStatus, ImportedPlayer?) Read(IReadOnlyList<string> answer)
    {
        if (answer is ["0", var sessions, var name, var statistics, var ladder])
            return TryToRead(sessions, name, statistics, ladder) is { } player ? (SUCCESS, player) : (INTERNAL_ERROR, null);
        // The order counts: the known digits come before the check of the length, so a lone "1"
        // means an unknown code and not a short answer. "0" with a single further field ends at
        // the count, with 2 in its message. The server's digits aren't the numbers of the enum:
        // "1" becomes MIGRATION_CODE_NOT_FOUND, which is 3.
        var (status, reason) = answer switch
        {
            [] => (SERVER_RESPONSE_ERROR, "Import error - nothing returned from server"),
            ["1", ..] => (MIGRATION_CODE_NOT_FOUND, "Migration code not found"),
            ["2", ..] => (MIGRATION_CODE_DUPLICATE, "Migration code found multiple times"),
            ["3", ..] => (NEED_TO_UPDATE_NEW_APP, "Need to update the new app"),
            ["4", ..] => (NEED_TO_UPDATE_OLD_APP, "Need to update the old app"),
            ["5", ..] => (SERVER_RESPONSE_ERROR, "Import error - script error"),
            not { Count: 5 } => (SERVER_RESPONSE_ERROR, $"Import error - instead of 5 parameters, we got only {answer.Count}"),
            _ => (SERVER_RESPONSE_ERROR, "Import error - shouldn't get here"),
        };
        CalyraCommon.LogDebug(reason);
        return (status, null);
    }

    /// <returns>Null unless all of it can be read.</returns>
    private static ImportedPlayer? TryToRead(string sessions, string name, string statistics, string ladder)
    {
        // A bad number, broken Base64 and the two exceptions below all end in the catch. Read
        // turns the null into INTERNAL_ERROR, and Import then stores nothing.
        try
        {
            // NumberStyles.None takes digits alone: "12" is read, while "-1", " 12" and an empty
            // text throw. An empty record unpacks to an empty text, which skips its check below
            // and its saving in TakeOver.
            var player = new ImportedPlayer(
                int.Parse(sessions, NumberStyles.None, CultureInfo.InvariantCulture), CalyraCommon.Beginning(name, LeaderboardLine.LongestName), Unpack(statistics), Unpack(ladder));
            if (player.Statistics.Length > 0 && !SaveLoadManager.HoldsPlayerStatistics(player.Statistics)) throw new InvalidDataException("the statistics can't be read");
            if (player.Ladder.Length > 0 && !SaveLoadManager.HoldsSolvedZivodazUraData(player.Ladder)) throw new InvalidDataException("the levels can't be read");
            return player;
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.DEVICE_MIGRATION_IMPORT, failure, "");
            Note("Migration import exception");
            return null;
        }
    }

    private static void TakeOver(ImportedPlayer player)
    {
        // Runs after the import has been secured. Session count and name are always patched, but a
        // record only when it has text, and its manager is created anew only once the saving of
        // that record has returned true.
        Engine.World.Current.Store.WriteTogether(() =>
        {
            GameManager.ForgetGameOnTable();
            GameManager.PatchImportedDeviceData(player.Sessions, player.Name);
            if (player.Statistics.Length > 0 && Storage.SaveImportedPlayerStatistics(player.Statistics)) GameManager.CreateStatisticsManager();
            if (player.Ladder.Length > 0 && Storage.SaveImportedSolvedZivodazUraDataV110(player.Ladder)) GameManager.CreateZivodazUraManager();
        });
        CalyraCommon.LogDebug("Migration successful");
        Note("Migration import success");
    }
}

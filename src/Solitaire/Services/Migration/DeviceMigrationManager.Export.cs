/*
 * Sends the player's id, name, session count and two stored records to the server and gives the
 * waiting window the five-character code that comes back. Export runs as a routine: Prepare builds
 * the request through PrepareExport, the yield waits for the call, and ReadCode turns the answer
 * into a status and a code. Start has set caller before the routine takes its first step, and each
 * way to the end reports to it once.
 */
using Calyra.Engine;
using static Calyra.Solitaire.DeviceMigrationExportStatus;

namespace Calyra.Solitaire;

// From here to the server.
public sealed partial class DeviceMigrationManager
{
    private const int CodeLength = 5;

    private IEnumerator<Wait?> Export()
    {
        if (Prepare(ErrorSource.DEVICE_MIGRATION_EXPORT, "export", PrepareExport) is not { } request)
        {
            caller!.UpdateExportIdAfterExportComplete(INTERNAL_ERROR, "");
            yield break;
        }
        yield return request;
        // Only a successful call has its text read. ReadCode never gives SERVER_CONNECTION_ERROR
        // itself, so the check below means a failed call and nothing else.
        var (status, code) = request.Result == HttpResult.Success ? ReadCode(request.Text) : (SERVER_CONNECTION_ERROR, "");
        if (status == SERVER_CONNECTION_ERROR)
        {
            CalyraCommon.LogError(ErrorSource.DEVICE_MIGRATION_EXPORT, "Migration export call was not successful");
            Note("Migration export error");
        }
        caller!.UpdateExportIdAfterExportComplete(status, code);
    }

    private static HttpRequest PrepareExport()
    {
        var install = GameManager.GameManagerData;
        // The three checked values are joined without a separator, and Post hashes them into the
        // field h: player 12 with 3 sessions on version 109 gives "123109". Another order gives
        // another hash.
        return Post(EXPORT_SCRIPT_NAME, $"{install.PlayerId}{install.NumberOfSessions}{GameManager.InternalVersionNumber}",
        [
            .. Versions, ("pid", $"{install.PlayerId}"), ("pn", install.PlayerName), ("ns", $"{install.NumberOfSessions}"),
            .. Record("gstats", SaveLoadManager.SAVED_STATS_109), .. Record("gzivodazura", SaveLoadManager.SAVED_SOLVED_ZIVODAZ_URA_DATA_V110),
        ]);
    }

    /// <summary>None for a record that isn't there.</summary>
    private static IEnumerable<(string, string)> Record(string field, string key) =>
        Engine.World.Current.Store.GetText(key) is { Length: > 0 } text ? [(field, Pack(text))] : [];

    private static (DeviceMigrationExportStatus, string) ReadCode(string answer)
    {
        CalyraCommon.LogInfo("Migration export start");
        Note("Migration export start");
        switch (CalyraCommon.ParseTildaSeparatedValues(answer, []))
        {
            case ["0", { Length: CodeLength } code]:
                Note("Migration export success");
                return (SUCCESS, code);
            // Two fields with a five-character second one, but a first that is neither "0", caught
            // above, nor "1", which goes on to the default.
            case [not "1", { Length: CodeLength }]:
                CalyraCommon.LogDebug("Export error - shouldn't get here, return internal error");
                return (INTERNAL_ERROR, "");
            case []:
                CalyraCommon.LogDebug("Export error - nothing returned from server");
                return (SERVER_RESPONSE_ERROR, "");
            default:
                CalyraCommon.LogDebug("Export error - error returned from server");
                return (SERVER_RESPONSE_ERROR, "");
        }
    }
}

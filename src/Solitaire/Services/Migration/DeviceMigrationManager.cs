using System.Text;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Waits for what the server answers.</summary>
public interface IDeviceMigrationWindow
{
    void UpdateExportIdAfterExportComplete(DeviceMigrationExportStatus status, string exportId);
    void UpdateResultAfterImportComplete(DeviceMigrationImportStatus status);
}

/// <summary>
/// Takes a player's statistics and ladder to another device: the server keeps them for two days under a code, which the
/// player types there.
/// </summary>
public sealed partial class DeviceMigrationManager : Component
{
    private const int SERIALIZED_MIGRATION_VERSION = 1;
    private const string EXPORT_SCRIPT_NAME = "/migrate-export.php", IMPORT_SCRIPT_NAME = "/migrate-import.php";

    private IDeviceMigrationWindow? caller;
    private Routine? exchange;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;

    protected override void OnCreated() => Singletons.Instance.DeviceMigrationManager = this;

    public void ExportDataToServer(IDeviceMigrationWindow window) => Start(window, Export());

    public void ImportDataFromServer(IDeviceMigrationWindow window, string migrationId) => Start(window, Import(migrationId));

    private void Start(IDeviceMigrationWindow window, IEnumerator<Wait?> steps)
    {
        exchange?.Stop();
        caller = window;
        exchange = Run(steps);
    }

    /// <summary>The window was made anew and waits for the same answer.</summary>
    public void HandOver(IDeviceMigrationWindow before, IDeviceMigrationWindow window)
    {
        if (caller == before) caller = window;
    }

    /// <summary>Nobody waits for the answer any more: it changes nothing.</summary>
    public void Abandon(IDeviceMigrationWindow window)
    {
        if (caller != window) return;
        exchange?.Stop();
        caller = null;

        // Taken back where it was just on its way to the disk.
        Storage.EndImport();
        _ = Storage.Secure();
    }

    private static HttpRequest? Prepare(ErrorSource source, string name, Func<HttpRequest> prepare)
    {
        try
        {
            return prepare();
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(source, failure, "");
            Note($"Migration {name} prepare payload exception");
            return null;
        }
    }

    private static HttpRequest Post(string script, string checkedValues, params IEnumerable<(string Name, string Value)> fields) =>
        HttpRequest.PostForm(CalyraCommon.ServerUrl + script, fields.Prepend(("h", CalyraCommon.ServerMD5Sum(checkedValues))));

    private static IEnumerable<(string Name, string Value)> Versions =>
        [("sv", $"{SERIALIZED_MIGRATION_VERSION}"), ("iv", $"{GameManager.InternalVersionNumber}"), ("ap", $"{(int)Settings.Current.Edition}")];

    private static void Note(string step) => Singletons.Instance.AnalyticsManager.LogCrashlytics(step);

    private static string Pack(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    private static string Unpack(string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text)).Trim();
}

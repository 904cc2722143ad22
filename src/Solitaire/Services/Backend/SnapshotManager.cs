using System.Text;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Sends the description of the whole install, or prints it, when a developer asks for it.</summary>
public sealed class SnapshotManager : Component
{
    private const int AskedForByDeveloper = -1;

    private static GameManager GameManager => Singletons.Instance.GameManager;

    protected override void OnCreated() => Singletons.Instance.SnapshotManager = this;

    public static NamedValues? PrepareSnapshotData(int snapshotPoint)
    {
        try
        {
            return SnapshotData.Describe(snapshotPoint);
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.SNAPSHOT_MANAGER, failure, "");
            return null;
        }
    }

    public void Debug_PrintSnapshot()
    {
        if (PrepareSnapshotData(AskedForByDeveloper) is { } snapshot) CalyraCommon.LogInfoInParts(snapshot.ToJson());
    }

    public void Debug_SendSnapshot() => Run(SendSnapshot(AskedForByDeveloper));

    private static IEnumerator<Wait?> SendSnapshot(int point)
    {
        if (CalyraCommon.GetScriptAddress("sn9.php") is not { } address || PrepareSnapshotData(point) is not { } snapshot) yield break;
        var (player, version) = (GameManager.GameManagerData.PlayerId, GameManager.InternalVersionNumber);
        var query = $"?n={point}&c={(GameManager.GameManagerData.IncompleteSnapshotData ? 0 : 1)}&a={GetApplicationNumericCode()}"
            + $"&v={SnapshotData.SNAPSHOT_VERSION}&p={player}&i={version}&h={CalyraCommon.ServerMD5Sum($"{player}{point}{version}")}";

        // The script expects the text escaped, whatever the content type says.
        var body = Encoding.UTF8.GetBytes(Uri.EscapeDataString(snapshot.ToJson()));
        var request = HttpRequest.PostBytes(address + query, body, "application/json");
        yield return request;
        var isSent = request.Result == HttpResult.Success;
        Singletons.Instance.AnalyticsManager.LogCrashlytics(isSent ? "Snap start" : "Snap error");
        if (isSent) CalyraCommon.LogInfo("Snap start");
        else CalyraCommon.LogError(ErrorSource.SNAPSHOT_MANAGER, "Snapshot call was not successful");
    }

    // Editions count from 1 here.
    private static int GetApplicationNumericCode() => 1 + (int)Settings.Current.Edition;
}

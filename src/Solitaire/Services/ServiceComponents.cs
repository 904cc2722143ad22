using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Everything that reports in the background of a scene. A table without a scene has none of it.</summary>
public static class ServiceComponents
{
    public static void AddTo(Node managers)
    {
        managers.Add<TargetEventsSender>();
        managers.Add<PellixManager>();
        managers.Add<PellixPullManager>();
        managers.Add<SessionController>();
        managers.Add<OurConversionTracking>();
        managers.Add<SnapshotManager>();
        managers.Add<ServerCommunication>();
        managers.Add<AndroidNotificationsManager>();
        managers.Add<DeviceMigrationManager>();
        managers.Add<ShareManager>();
    }
}

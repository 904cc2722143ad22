using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Describes the whole install in one record. Describes nothing yet.</summary>
public sealed class SnapshotManager : Component
{
    protected override void OnCreated() => Singletons.Instance.SnapshotManager = this;
}

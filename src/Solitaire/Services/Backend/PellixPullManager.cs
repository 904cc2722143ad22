using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Asks our server what it wants of this install. Asks nothing yet.</summary>
public sealed class PellixPullManager : Component
{
    protected override void OnCreated() => Singletons.Instance.PellixPullManager = this;

    public void PellixPull() { }
}

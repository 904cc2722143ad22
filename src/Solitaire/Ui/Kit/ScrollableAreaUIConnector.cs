using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Shows a list from its beginning whenever it appears.</summary>
public sealed class ScrollableAreaUIConnector : Component
{
    protected override void OnEnabled() => Run(SetToStartFromListBeginning());

    /// <summary>Waits until the list has its content and size.</summary>
    public IEnumerator<Wait?> SetToStartFromListBeginning()
    {
        yield return Wait.EndOfFrame;
        Node.Get<ScrollView>()!.NormalisedPosition = 1;
    }
}

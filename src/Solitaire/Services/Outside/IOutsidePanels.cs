using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Shows above the whole game what isn't its own: what third parties and the system would put there.</summary>
public interface IOutsidePanels
{
    Routine Run(IEnumerator<Wait?> steps);

    /// <param name="closed">Whether it was watched to its end. The caller destroys the node.</param>
    Node OpenAdvertisement(string network, float seconds, bool mayBeLeftEarly, Action<bool> closed);

    /// <returns>A strip as wide as the window.</returns>
    Node AddBanner(int height, bool isAtTop);

    /// <param name="mayStay">There is an answer already, which Escape keeps.</param>
    /// <param name="closed">With null for an answer that stays.</param>
    void AskForConsent(bool mayStay, Action<bool?> closed);

    /// <param name="shared">Called with the way by which it went out, once for each.</param>
    void OfferToShare(SharedApp app, Action<string> shared);
}

namespace Calyra.Solitaire;

/// <summary>Every journey is over, and none is left.</summary>
public sealed class MoreJourneysSoonUiManager : AbstractUiWindow
{
    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Happy);
        popup.Explanation(() => Localization.NoAvailableJourneys);
        popup.Answer(() => Localization.Close, CloseSelf);
    }
}

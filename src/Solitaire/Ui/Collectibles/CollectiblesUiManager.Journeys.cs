namespace Calyra.Solitaire;

public sealed partial class CollectiblesUiManager
{
    private void BuildJourneys() { }
    private void ShowJourneys(bool isShown) { }
    private void CountDownToNextJourney() { }
    private void FadeJourneys(float seconds) { }
}

namespace Calyra.Solitaire;

// Daily challenges and Zivodaz Ura.
public sealed partial class GameManager
{
    public DailyChallengeManager DailyChallengeManager { get; private set; } = null!;
    public ZivodazUraManager ZivodazUraManager { get; private set; } = null!;

    /// <summary>The modes have no Vegas games.</summary>
    public SolitaireType KlondikeInsteadOfVegas =>
        CurrentGameData?.SolitaireType == SolitaireType.VEGAS_1_CARD ? SolitaireType.KLONDIKE_1_CARD : SolitaireType.KLONDIKE_3_CARDS;

    private void CreateModes()
    {
        DailyChallengeManager = new DailyChallengeManager();
        CreateZivodazUraManager();
    }

    /// <summary>Also after the progress was taken over from another device.</summary>
    public void CreateZivodazUraManager() => ZivodazUraManager = new ZivodazUraManager();

    public void DisplayZivodazUra() => ZivodazUraManager.DisplayZivodazUraScreen(CurrentGameData!.SolitaireType);
}

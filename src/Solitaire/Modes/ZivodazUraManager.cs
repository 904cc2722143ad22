namespace Calyra.Solitaire;

/// <summary>Knows no levels yet.</summary>
public static class ZivodazUraManager
{
    public static int GetHighestLevelReached(SolitaireType solitaireType) => -1;
}

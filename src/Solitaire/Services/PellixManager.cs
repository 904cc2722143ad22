namespace Calyra.Solitaire;

/// <summary>Sends nothing yet.</summary>
public sealed class PellixManager
{
    public void IncrementDailyPlays() { }
}

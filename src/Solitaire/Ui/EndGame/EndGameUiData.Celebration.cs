namespace Calyra.Solitaire;

// How far the celebration has come. A window that was turned goes on with it and celebrates nothing twice.
public sealed partial class EndGameUiData
{
    /// <summary>The cards on their way, from their start on.</summary>
    public EndGameAnimManager? AnimManager { get; set; }
    public bool DidAllCardsDisappeared { get; set; }

    /// <summary>Music has played, and the board has faded.</summary>
    public bool WasAnnounced { get; set; }
    public bool WasRewardOffered { get; set; }

    /// <summary>The results haven't been seen yet.</summary>
    public bool IsFirstDisplay { get; set; } = true;
}

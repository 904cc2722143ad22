namespace Calyra.Solitaire;

/// <summary>What the in-game screen and the windows over it tell each other. There is one, changed in place.</summary>
public sealed class GameCanvasUiData
{
    public bool IsEndGameShown { get; set; }
    public bool IsMenuShown { get; set; }
    public bool OpenInGameMenuWithAnimation { get; set; }
    public NewGameOpenSource NewGameOpenSource { get; set; }
    public int FocusedCardSetId { get; set; }
}

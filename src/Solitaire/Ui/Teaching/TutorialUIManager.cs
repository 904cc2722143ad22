namespace Calyra.Solitaire;

/// <summary>The rules of the game that is being played.</summary>
public sealed class TutorialUIManager : AbstractTutorialUIManager
{
    protected override void AddPages() => AddPagesToWindow(TutorialPages.Of(SolitaireType));
}

namespace Calyra.Solitaire;

/// <summary>Why cards couldn't move together: the last refused move, and the part of the rules that is about it.</summary>
public sealed class FreecellExplanationUIManager : AbstractTutorialUIManager
{
    protected override void AddPages()
    {
        var rules = TutorialPages.Of(SolitaireType);
        var table = rules.TakeWhile(page => page.Picture is null || TutorialPicture.Get(page.Picture).MovableCards.Count == 0).Count();
        if (table == rules.Count) return;
        AddText(TutorialPageKind.Answer, () => UiManager.FreecellExplanationText);
        AddHeading(() => Localization.FreecellExplanationHowIsTheCalculationDoneText);
        AddPagesToWindow(rules.Skip(table).Take(2));
    }
}

namespace Calyra.Solitaire;

/// <summary>Why cards couldn't move together: the last refused move, and the part of the rules that is about it.</summary>
public sealed class FreecellExplanationUIManager : AbstractTutorialUIManager
{
    protected override void AddPages()
    {
        var rules = TutorialPages.Of(SolitaireType);
        var table = rules.TakeWhile(page => page.Picture is null || TutorialPicture.Get(page.Picture).MovableCards.Count == 0).Count();
        if (table == rules.Count) return;
        var example = rules.Skip(table + 1).Take(1);
        AddText(TutorialPageKind.Answer, () => UiManager.FreecellExplanationText);

        // The table alone is as high as everything else.
        if (HasColumns) AddPagesToWindow(example);
        AddHeading(() => Localization.FreecellExplanationHowIsTheCalculationDoneText);
        AddPagesToWindow([rules[table]]);
        if (!HasColumns) AddPagesToWindow(example);
    }
}

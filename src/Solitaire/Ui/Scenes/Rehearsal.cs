using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// A page and a popup behind the table, where nobody sees them, once it rests for the first time. Code and the driver's
/// shaders are made ready for them, which the first real window would else have to wait for.
/// </summary>
public sealed class Rehearsal : Component
{
    private const float SecondsOfPage = 0.4f;

    private static BaseLocalization Texts => Singletons.Instance.UIManager.Localization;

    protected override void OnFirstRun() => Run(Play());

    private IEnumerator<Wait?> Play()
    {
        yield return Wait.Until(() => World!.IsAtRest);
        World!.DrawsHidden = true;
        var page = AddPage();
        yield return Wait.Seconds(SecondsOfPage);
        Afterimage.Leave(page);
        AddPopup();
        yield return null;

        // As in a window that the player makes smaller: pictures are stretched until others are there.
        Node.Scale *= 0.6f;
        yield return null;
        yield return null;
        World.DrawsHidden = false;
        Node.Destroy();
    }

    private Node AddPage()
    {
        var page = Page.On(new Node("Page", Node).Fill(), Words, Nothing);
        page.Left.AddRows(Words).AddRow(Words, Words).Open(Nothing, Words);
        page.AddHeadButton("hint", Nothing).Interactable = false;
        foreach (var alpha in new[] { 1, 0.5f }) page.Head.AddIcon("undo", 60, Look.Brand.Faded(alpha));
        var rows = page.Left.AddRows();

        // Letters are drawn once for each size, too.
        foreach (var words in new[] { Texts.LeftHanded, Texts.MarkDraggableCards, Texts.VegasRules, Texts.ShowDropZones, Texts.AutoplayObviousMoves })
            rows.AddRow(() => words).Switch(true, _ => { });
        return page.Node;
    }

    private void AddPopup()
    {
        var popup = Popup.On(new Node("Popup", Node).Fill(), mascot: null);
        popup.Title(Words);
        popup.Answers(Words, Nothing, Words, Nothing);
    }

    private static string Words() => "1 2 3";

    private static void Nothing() { }
}

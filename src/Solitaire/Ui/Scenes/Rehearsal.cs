using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// A page and a popup as small as a grain of dust, shown while the loading picture fades. Code and the driver's shaders are
/// made ready for them, which the first real window would else have to wait for.
/// </summary>
internal static class Rehearsal
{
    private const float Scale = 0.005f;

    /// <returns>Destroy it when the table is in sight.</returns>
    public static Node On(Node windows)
    {
        var stage = new Node("Rehearsal", windows) { Scale = new Vector2(Scale) }.Fill();
        stage.Add<CanvasGroup>(group => (group.TakesTouches, group.Interactable) = (false, false));
        var page = Page.On(new Node("Page", stage).Fill(), Words, Nothing);
        page.Left.AddRows(Words).AddRow(Words, Words).Open(Nothing, Words);
        page.Left.AddRows().AddRow(Words).Switch(true, _ => { });
        var popup = Popup.On(new Node("Popup", stage).Fill(), mascot: null);
        popup.Title(Words);
        popup.Answers(Words, Nothing, Words, Nothing);
        return stage;
    }

    private static string Words() => "1 2 3";

    private static void Nothing() { }
}

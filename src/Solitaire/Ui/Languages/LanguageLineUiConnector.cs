/*
 * Adds one row to a list of languages: the language in use is marked and gets no tap action, while
 * another one passes itself to the caller's action.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>One language to choose.</summary>
public static class LanguageLineUiConnector
{
    private const float Height = 116, GroundInset = 8;

    public static void On(Node rows, Language language, bool isPresent, Action<Language> chosen)
    {
        var row = rows.AddRow(() => Singletons.Instance.UIManager.Localization.LanguageNativeText(language));
        row.LowestHeight = Height;
        // Keeps a native name running from left to right and trims leading blanks, whatever
        // language the app is in.
        row.Name.Node.Get<Wording>()!.IsNumber = true;
        if (isPresent) Mark(row);
        else row.MakeTappable(() => chosen(language));
    }

    private static void Mark(Row row)
    {
        var ground = new Node("Chosen", row.Node).Fill(GroundInset, GroundInset, GroundInset, GroundInset);
        ground.MoveToBack();
        // The radius loses the same 8 as the inset, which keeps both curves parallel.
        ground.AddPlate(PlateStyle.Soft with { Radius = Look.GroupRadius - GroundInset }).Touchable = false;
        (row.Name.Font, row.Name.Node.Get<Tint>()!.Tone) = (Font.Bold, Look.Brand);
        row.Node.AddIcon("check", 52, Look.Brand).Node.At(Side.Right, Look.WindowEdge, 0, 52, 52);
    }
}

using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The mascot in place of a list that has nothing to show, with the reason below him, on a wide page at his right.</summary>
public static class KivSays
{
    private const float Part = 0.95f;

    /// <returns>Where more can stand below the words.</returns>
    public static Node AddKivSaying(this Node column, Picture kiv, Func<string> words, Func<string>? explanation = null)
    {
        if (!Singletons.Instance.UIManager.IsPortraitOrientation) return EmptyPage.On(column, kiv, words, explanation).Words;
        var place = column.AddColumn(Look.Space1, new Padding(0, 140, 0, 0));
        var picture = new Node("Kiv", place).Wants(-1, Kiv.Height * Part + Look.Space3);
        new Node("Picture", picture).At(Side.Top, 0, 0, Kiv.Width * Part, Kiv.Height * Part).AddPicture(kiv).Touchable = false;
        place.AddParagraph(Look.Heading, Look.Ink, words, TextAlignment.Center).ShowOnPaper(Look.Heading.Size);
        if (explanation is not null) place.AddParagraph(Look.Value, Look.Ink2, explanation, TextAlignment.Center);
        return column;
    }
}

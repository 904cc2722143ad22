using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A wide page that has nothing to show yet: one block in the middle of its paper, the mascot left, the reason at his right.</summary>
public sealed class EmptyPage : Component, ILayoutSize, ILayoutArranger
{
    private const float WordsWidth = 860, Gap = 60, Above = 44, HeightAtOne = 950, Smallest = 1.15f, Largest = 1.5f;

    private Node view = null!, picture = null!;

    /// <summary>Alone, it stands close to the mascot.</summary>
    private Text? onlyWords;

    /// <summary>Whatever follows the words goes here.</summary>
    public Node Words { get; private set; } = null!;

    public static EmptyPage On(Node column, Picture kiv, Func<string> title, Func<string>? reason)
    {
        var made = new EmptyPage { view = column.GetInParents<Page>()!.Scroll.Node };
        var node = new Node("Empty", column);
        made.picture = new Node("Kiv", node);
        made.picture.AddPicture(kiv).Touchable = false;
        made.Words = node.AddColumn(Look.Space1);
        made.Words.Add<ContentFitter>(fit => fit.Vertical = true);
        var heading = made.Words.AddParagraph(Look.Heading, Look.Ink, title, TextAlignment.Center);
        heading.ShowOnPaper(Look.Heading.Size);
        if (reason is null) made.onlyWords = heading;
        else made.Words.AddParagraph(Look.Value, Look.Ink2, reason, TextAlignment.Center);
        node.Add(made);
        return made;
    }

    float ILayoutSize.Preferred(Axis axis) => axis == Axis.Horizontal ? -1 : view.Height - 2 * Above;

    void ILayoutArranger.Arrange(Axis axis)
    {
        var scale = Math.Clamp(view.Height / HeightAtOne, Smallest, Largest);
        var (width, words) = (Kiv.Width * scale, onlyWords is null ? WordsWidth : MathF.Min(WordsWidth, onlyWords.PreferredWidth + 1));
        var left = -(width + Gap + words) / 2;
        picture.AtMiddle(left + width / 2, 0, width, Kiv.Height * scale);
        Words.AtMiddle(-left - words / 2, 0, words, Words.Height);
    }
}

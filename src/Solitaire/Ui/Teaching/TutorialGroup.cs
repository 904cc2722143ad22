/*
 * Builds one plate of the rules and lays out what is on it. On makes the node, its plate, a sign
 * for some kinds, and the text; Show can then hand in a picture or a table. The layout comes in
 * through the two interfaces: Preferred works out the height and Arrange places both parts with
 * the same margins. Create groups through On, because the layout reads the text that it sets.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A group of the rules: a text with a picture or a sign at its left, or with a table above it.</summary>
public sealed class TutorialGroup : Component, ILayoutSize, ILayoutArranger
{
    private const float Inside = 24, BesidePicture = 40, AroundText = 34, SignSize = 84;

    /// <summary>The texts are written in this size for letters of <see cref="Look.Row"/>.</summary>
    private const float WrittenFor = 1.6f;

    /// <summary>A whole line would tear them apart.</summary>
    private const int BetweenParagraphs = 16;

    private Node? picture;
    private Text text = null!;
    private bool isAbove;
    private bool hasSign;

    public static TutorialGroup On(Node column, TutorialPageKind kind, Func<string> words)
    {
        var node = new Node("Page", column);
        var group = node.Add<TutorialGroup>();
        node.AddPlate(new PlateStyle(kind switch { TutorialPageKind.Goal or TutorialPageKind.Answer => Look.Soft, TutorialPageKind.Tip => Look.SoftViolet, _ => Look.Card })
        {
            Radius = Look.LargeGroupRadius,
            Shadows = kind is TutorialPageKind.Picture or TutorialPageKind.Text ? Look.GroupShadow : null,
        }).Touchable = false;
        if (kind == TutorialPageKind.Goal) group.AddSign("flag", Look.Brand, Look.BrandInk);
        if (kind == TutorialPageKind.Answer) group.AddSign("info", Look.Brand, Look.BrandInk);
        if (kind == TutorialPageKind.Tip) group.AddSign("hint", Look.Violet, Look.Card);
        group.text = node.AddText(Look.Row, Look.Ink, words, TextAlignment.Left, shrinks: false);
        group.text.ShowOnPaper(Look.Row.Size * WrittenFor);
        var wording = group.text.Node.Get<Wording>()!;
        // The earlier function is kept in a local, since the new one calls it; reading
        // wording.Marks inside the lambda would make it call itself without end.
        var onPaper = wording.Marks!;
        wording.Marks = content => onPaper(content).Replace("\n\n", $"\n<size={BetweenParagraphs}>\n</size>");
        wording.Refresh();
        group.text.UnderlineColor = Look.Accent2;
        return group;
    }

    private void AddSign(string icon, Tone ground, Tone ink)
    {
        hasSign = true;
        picture = new Node("Sign", Node) { SizeDelta = new(SignSize, SignSize) };
        picture.AddPlate(new PlateStyle(ground) { Shape = PlateShape.Leaf }).Touchable = false;
        picture.AddIcon(icon, SignSize * 0.62f, ink);
    }

    /// <summary>Its size is that of its node.</summary>
    public void Show(Node shown, bool isAboveText = false) => (picture, isAbove) = (shown, isAboveText);

    private float PictureEdge => hasSign ? AroundText : Inside;
    /// <summary>
    /// With a sign the text starts at 34 + 84 + 24 = 142; beside a picture 200 wide it starts at 24
    /// + 200 + 40 = 264.
    /// </summary>
    private float TextLeft => picture is null || isAbove ? AroundText : PictureEdge + picture.Width + (hasSign ? Inside : BesidePicture);

    /// <summary>
    /// Beside each other, the taller part decides: a picture 100 high and a text 60 high give
    /// max(148, 128) = 148. Above each other, the heights add up. Show sets picture and isAbove
    /// together, which is why picture cannot be missing there.
    /// </summary>
    float ILayoutSize.Preferred(Axis axis) => axis == Axis.Horizontal ? -1
        : isAbove ? Inside + picture!.Height + text.PreferredHeight + 2 * AroundText
        : MathF.Max((picture?.Height ?? 0) + 2 * Inside, text.PreferredHeight + 2 * AroundText);

    void ILayoutArranger.Arrange(Axis axis)
    {
        if (picture is not null && isAbove) picture.Across(Inside, picture.Height, Inside, Inside);
        else picture?.At(Side.Left, PictureEdge, 0, picture.Width, picture.Height);
        text.Node.Fill(TextLeft, 0, AroundText, isAbove ? Inside + picture!.Height : 0);
    }
}

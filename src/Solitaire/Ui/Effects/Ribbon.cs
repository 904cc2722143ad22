using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A ribbon as long as its words, which are bent with it.</summary>
public sealed class Ribbon : Component
{
    private const float Height = 256, EndWidth = 150, MiddleWidth = 400, UnderMiddle = 2, BesideText = 10, MostTextWidth = 730;

    private Node left = null!, middle = null!, right = null!;
    private Text words = null!;

    /// <param name="parent">The ribbon hangs across its middle.</param>
    /// <param name="sheet">The drawing that has its ends and the middle between them.</param>
    public static Ribbon On(Node parent, Func<string> words, string sheet, string name)
    {
        var made = new Node("Ribbon", parent).AtMiddle(0, 0, MiddleWidth, Height).Add<Ribbon>();
        made.left = made.AddPart(sheet, $"{name}-left", EndWidth);
        made.right = made.AddPart(sheet, $"{name}-right", EndWidth);
        made.middle = made.AddPart(sheet, $"{name}-middle", MiddleWidth);
        made.words = made.Node.AddText(new TextStyle(170, Font.Display), SKColors.White, words, shrinks: false);
        made.words.Wrap = false;
        made.Fit(Singletons.Instance.UIManager.Localization);
        return made;
    }

    private Node AddPart(string sheet, string part, float width)
    {
        var node = new Node(part, Node).AtMiddle(0, 0, width, Height);
        node.AddPicture(Drawings.Part(sheet, part, width, Height)).Touchable = false;
        return node;
    }

    private void Fit(BaseLocalization language)
    {
        (words.Size, words.CharacterSpacing) = (language.EndGameRibbonFontSize, language.EndGameRibbonCharacterSpacing);
        words.Size *= Math.Min(1, MostTextWidth / words.PreferredWidth);
        words.CurveText(language.EndGameRibbonTextCurve);
        var length = words.PreferredWidth + 2 * BesideText;
        middle.Width = length;
        left.AnchoredPosition = new Vector2(UnderMiddle - (length + EndWidth) / 2, 0);
        right.AnchoredPosition = -left.AnchoredPosition;
    }
}

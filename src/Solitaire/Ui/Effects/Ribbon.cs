/*
 * Builds a ribbon from two ends, a stretched middle and a text, and fits them to each other once.
 * On makes the nodes and then calls Fit, which first settles the size of the words and only then
 * derives the ribbon's length from them.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>A ribbon as long as its words, which are bent with it.</summary>
public sealed class Ribbon : Component
{
    private const float Height = 256, EndWidth = 150, MiddleWidth = 400, UnderMiddle = 2, BesideText = 10, MostTextWidth = 730, LeastLength = 700;

    /// <summary>Between its golden edges, and where their middle lies.</summary>
    private const float MostTextHeight = 156, TextMiddle = -10;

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
        // The text must not shrink by itself, because Fit measures and sizes it.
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

    /// <summary>
    /// Order matters: size and spacing of the language come first, as the measurements depend on
    /// them, and each limit only ever shrinks. Words 1000 wide are scaled by 730 / 1000 = 0.73.
    /// </summary>
    private void Fit(BaseLocalization language)
    {
        (words.Size, words.CharacterSpacing) = (language.EndGameRibbonFontSize, language.EndGameRibbonCharacterSpacing);
        words.Size *= Math.Min(1, MostTextWidth / words.PreferredWidth);
        words.Size *= Math.Min(1, MostTextHeight / (words.LetterSpan.Top - words.LetterSpan.Bottom));
        var (bottom, top) = words.LetterSpan;
        // The letters must lie between -88 and 68. A top at 80 moves them down by 12, a bottom at
        // -100 up by 12; as they are at most 156 high, one shift is enough.
        words.Node.AnchoredPosition = new(0, Math.Min(0, TextMiddle + MostTextHeight / 2 - top) + Math.Max(0, TextMiddle - MostTextHeight / 2 - bottom));
        words.CurveText(language.EndGameRibbonTextCurve);
        var length = Math.Max(LeastLength, words.PreferredWidth + 2 * BesideText);
        middle.Width = length;
        // At length 700 the left end is centred at 2 - 425 = -423 and reaches to -348, 2 past the
        // middle's edge at -350, which hides the seam.
        left.AnchoredPosition = new Vector2(UnderMiddle - (length + EndWidth) / 2, 0);
        right.AnchoredPosition = -left.AnchoredPosition;
    }
}

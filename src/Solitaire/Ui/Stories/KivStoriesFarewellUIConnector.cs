/*
 * Puts a joyful mascot with a speech bubble on a given view and fills the bubble with two
 * localized messages. The static On does the building and returns the component, whose canvas
 * group the caller can then use.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>All pictures are collected.</summary>
public sealed class KivStoriesFarewellUIConnector : Component
{
    private const float UsualHeight = 324;

    public CanvasGroup canvasGroup { get; private set; } = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static KivStoriesFarewellUIConnector On(Node view, bool isPortrait)
    {
        var made = view.Add<KivStoriesFarewellUIConnector>();
        made.canvasGroup = view.Add<CanvasGroup>();
        // The bubble's height follows the language: a measure of 324 gives 500, one of 405 gives
        // 625.
        var bubble = view.AddSpeakingKiv(isPortrait, KivOnLeaves.Joy, 500 * Localization.KivStoriesFarewellMessageHeight / UsualHeight);
        AddMessage(() => Localization.KivStoriesFarewellText, isUpper: true);
        AddMessage(() => Localization.YouCanFindTheAlbumInFunMenu, isUpper: false);
        return made;

        void AddMessage(Func<string> words, bool isUpper)
        {
            // The language ends the first one with empty lines, to keep them apart.
            var text = bubble.AddText(Look.Row, Look.Ink, () => words().Trim(), TextAlignment.Left, shrinks: false).Node.Fill(64, 40, 64, 40);
            // The first message takes the upper 64 percent of the bubble, the second the 36
            // percent below it.
            if (isUpper) text.AnchorMin = new(0, 0.36f);
            else text.AnchorMax = new(1, 0.36f);
        }
    }
}

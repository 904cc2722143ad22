/*
 * Builds a small plate with a message and a countdown, either while an ad loads or when it has to
 * be watched to the end. On makes everything; the caller then passes the seconds to ShowTime and
 * can fade the plate through canvasGroup.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Tells why the picture can't be added yet, with the seconds that are left to read it.</summary>
public sealed class KivStoriesAdNotificationUIConnector : Component
{
    private Text timerText = null!;

    public CanvasGroup canvasGroup { get; private set; } = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static KivStoriesAdNotificationUIConnector On(Node node, KivStoriesEndGameUiManager.MessageType messageType, bool isPortrait)
    {
        var isLoading = messageType == KivStoriesEndGameUiManager.MessageType.LOADING;
        // The short loading message takes the same 780 by 150 in both orientations. The longer one
        // needs 780 by 310 in portrait and 1180 by 210 otherwise.
        node.AtMiddle(0, 0, isPortrait || isLoading ? 780 : 1180, isLoading ? 150 : isPortrait ? 310 : 210);
        var made = node.Add<KivStoriesAdNotificationUIConnector>();
        made.canvasGroup = node.Add<CanvasGroup>();
        node.AddPlate(PlateStyle.Popup);
        var text = node.AddText(Look.Row, Look.Ink, () => isLoading ? Localization.LoadingAdWithDots(3) : Localization.WatchTheWholeAdForRewardKivStories());
        text.Node.Fill(48, 20, 150, 20);
        made.timerText = node.AddText(Look.BigNumber, Look.Brand, isNumber: true);
        // Its 36 and 90 add up to 126, which fits into the 150 that the text leaves free.
        made.timerText.Node.At(Side.Right, 36, 0, 90, 90);
        return made;
    }

    public void ShowTime(int seconds) => timerText.Node.Get<Wording>()!.Say(() => Localization.NumbersFormat(seconds));
}

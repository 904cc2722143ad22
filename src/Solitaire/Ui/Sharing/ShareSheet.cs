using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Offers a picture and a text for a friend: as a mail, or to paste anywhere.</summary>
public static class ShareSheet
{
    private const float PictureHeight = 620, PictureHeightLandscape = 330, ButtonRadius = 66, BetweenButtons = 190, WideWidth = 1100;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;
    private static UiManager Hub => Singletons.Instance.UiHub;

    /// <param name="shared">Called with the way by which it went out, once for each.</param>
    public static void Open(TopSheet sheet, SharedApp app, Action<string> shared)
    {
        Hub.PauseGame();
        Node panel = null!;
        panel = sheet.Open("Share", Close);
        var popup = Popup.On(panel, mascot: null, Hub.IsPortraitOrientation ? Popup.Width : WideWidth);
        popup.Title(() => Localization.ShareTitle);
        var height = Hub.IsPortraitOrientation ? PictureHeight : PictureHeightLandscape;
        new Node("Picture", popup.Content).Wants(-1, height).Add<Image>(image => (image.Picture, image.KeepsAspect) = (new Photo(app.Picture, Look.Space2), true));
        popup.Explanation(() => app.Text);

        var device = sheet.World!.Device;
        var buttons = new Node("Ways", popup.Content).Wants(-1, 2 * ButtonRadius + Look.Space2);
        AddWay("mail", "mail", -1, answered => device.OpenAddress($"mailto:?subject={Uri.EscapeDataString(app.Subject)}&body={Uri.EscapeDataString(app.Text)}", answered));
        AddWay("copy", "clipboard", 1, answered => answered(device.Copy(app.Text, app.Picture)));
        popup.Answer(() => Localization.Close, Close);

        void AddWay(string icon, string target, int side, Action<Action<bool>> send)
        {
            var isShared = false;
            PushButton button = null!;
            button = buttons.AddRoundButton(ButtonKind.Soft, icon, () => send(Answered), ButtonRadius);
            button.Node.AnchoredPosition = new(side * BetweenButtons / 2, 0);

            void Answered(bool hasWorked)
            {
                if (!hasWorked || isShared) return;
                isShared = true;
                if (!panel.IsDestroyed) button.ChangeIcon("check");
                shared(target);
            }
        }

        void Close()
        {
            panel.Destroy();
            if (!Singletons.Instance.WindowManager.IsGameTimeStopped) Hub.ResumeGame();
        }
    }
}

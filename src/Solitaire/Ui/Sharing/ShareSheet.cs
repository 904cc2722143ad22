/*
 * Pauses the game, shows the picture and its text in a popup with two ways to send them, and tells
 * the caller which way worked. Open hands over the data before Build reads it. When the window
 * changes between upright and wide, EachFrame has the panel built anew, while the ways already
 * taken are kept in the component. Close destroys the sheet and lets the game go on.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Offers a picture and a text for a friend: as a mail, or to paste anywhere.</summary>
public sealed class ShareSheet : Component, IEachFrame
{
    private const float PictureHeight = 620, PictureHeightLandscape = 330, ButtonRadius = 66, BetweenButtons = 190, WideWidth = 1100;

    /// <summary>
    /// Outlives the panel, so that a rebuilt one shows its check marks again and no way is reported
    /// twice.
    /// </summary>
    private readonly HashSet<string> waysTaken = [];

    private SharedApp app = null!;
    private Action<string> shared = null!;
    private Node? panel;
    private bool isPortrait;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;
    private static UiManager Hub => Singletons.Instance.UiHub;

    public static void Open(TopSheet sheet, SharedApp app, Action<string> shared)
    {
        Hub.PauseGame();
        ShareSheet made = null!;
        // The closing action needs the component that this same statement makes, hence the
        // variable declared before it.
        made = sheet.Open("Share", () => made.Close()).Add<ShareSheet>();
        (made.app, made.shared) = (app, shared);
        made.Build();
    }

    private void Build()
    {
        isPortrait = Hub.IsPortraitOrientation;
        panel?.Destroy();
        panel = new Node("Panel", Node).Fill();
        var popup = Popup.On(panel, mascot: null, isPortrait ? Popup.Width : WideWidth);
        popup.Title(() => Localization.ShareTitle);
        var picture = new Node("Picture", popup.Content).Wants(-1, isPortrait ? PictureHeight : PictureHeightLandscape);
        picture.Add<Image>(image => (image.Picture, image.KeepsAspect) = (new Photo(app.Picture, Look.Space2), true));
        popup.Explanation(() => app.Text);
        var ways = new Node("Ways", popup.Content).Wants(-1, 2 * ButtonRadius + Look.Space2);
        AddWay(ways, "mail", "mail", -1, SendMail);
        AddWay(ways, "copy", "clipboard", 1, answered => answered(World!.Device.Copy(app.Text, app.Picture)));
        popup.Answer(() => Localization.Close, Close);
    }

    /// <summary>In a window of the other shape it would be too high or too wide.</summary>
    void IEachFrame.EachFrame()
    {
        if (isPortrait != Hub.IsPortraitOrientation) Build();
    }

    private void SendMail(Action<bool> answered) =>
        World!.Device.OpenAddress($"mailto:?subject={Uri.EscapeDataString(app.Subject)}&body={Uri.EscapeDataString(app.Text)}", answered);

    private void AddWay(Node ways, string icon, string target, int side, Action<Action<bool>> send)
    {
        PushButton button = null!;
        button = ways.AddRoundButton(ButtonKind.Soft, icon, () => send(Answered), ButtonRadius);
        // Sides -1 and 1 put the middles at -95 and 95; with a radius of 66 that leaves 58 units
        // between the buttons.
        button.Node.AnchoredPosition = new(side * BetweenButtons / 2, 0);
        if (waysTaken.Contains(target)) button.ChangeIcon("check");

        void Answered(bool hasWorked)
        {
            if (!hasWorked || !waysTaken.Add(target)) return;
            // The answer may come after a rebuild or after closing. The button is then gone, but
            // the way still counts and is reported.
            if (!button.IsDestroyed) button.ChangeIcon("check");
            shared(target);
        }
    }

    private void Close()
    {
        Node.Destroy();
        // A window that holds the game's time keeps it stopped.
        if (!Singletons.Instance.WindowManager.IsGameTimeStopped) Hub.ResumeGame();
    }
}

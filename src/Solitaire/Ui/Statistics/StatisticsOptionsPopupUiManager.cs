/*
 * Offers three changes to the statistics, each as a button that opens a further window, where the
 * change itself is handled.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>What can be done to the statistics by hand.</summary>
public sealed class StatisticsOptionsPopupUiManager : AbstractUiWindow
{
    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Thinking);
        Add(popup, ButtonKind.Soft, () => Localization.RestoreWinningStreak, WindowType.UPDATE_STREAK);
        Add(popup, ButtonKind.QuietDanger, () => Localization.ResetStatisticsForAGame, WindowType.RESET_STATS_FOR_GAME);
        Add(popup, ButtonKind.QuietDanger, () => Localization.ResetAllStatistics, WindowType.RESET_STATS_FOR_ALL_GAMES);
        popup.Answer(() => Localization.Close, CloseSelf);
        popup.Content.ShareTextSize();
    }

    /// <summary>
    /// Opens the window while this popup stays open below. StatisticsUIManager closes both kinds
    /// when a change is confirmed, by the WindowType values used here.
    /// </summary>
    private static void Add(Popup popup, ButtonKind kind, Func<string> words, WindowType window) =>
        popup.Content.AddButton(kind, words, () => WindowManager.OpenWindow(window, shouldPlaySfx: true), height: Buttons.InPopup);

    public override void ChangeLanguage() { }
}

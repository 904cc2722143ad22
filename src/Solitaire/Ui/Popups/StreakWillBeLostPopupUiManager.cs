/*
 * Warns that a new game costs the present streak, and starts that game on Yes. The check box
 * mirrors an option that can also change elsewhere: a click changes the option, and the option's
 * event sets the box.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Asks before a new game ends a winning streak. The new game waits until Yes.</summary>
public sealed class StreakWillBeLostPopupUiManager : AbstractUiWindow
{
    private CheckBox dontAskMeAgain = null!;

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static OptionsManager OptionsManager => Singletons.Instance.OptionsManager;

    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Sorry);
        popup.Question(() => Localization.YourStreakWillBeLost(GameManager.GetCurrentGameTypeWinningStreak()));
        // The box means the opposite of the option: with the warning on it is unticked, and
        // ticking it turns the warning off.
        dontAskMeAgain = popup.Choice(() => Localization.DontAskMeAgain, !OptionsManager.ShowStreakWillBeLostWarning, _ => ShouldAskBeforeStreakLostToggled());
        popup.Explanation(() => Localization.YouCanAlwaysChangeThisFromOptionsMenu);
        popup.Answers(() => Localization.No, CloseSelf, () => Localization.Yes, ConfirmClicked);
        popup.Golden = null;
    }

    /// <summary>
    /// Closes before the new game starts, so this window isn't in the way of what the start opens.
    /// </summary>
    public void ConfirmClicked()
    {
        CloseSelf();
        GameManager.StartNewGameDespiteStreakLoseApproved();
    }

    public void ShouldAskBeforeStreakLostToggled() => OptionsManager.ChangeOption(OptionType.STREAK_WILL_BE_LOST_WARNING);

    /// <summary>
    /// Turned round for the same reason as in Build, and set quietly so that the change isn't sent
    /// back to the option.
    /// </summary>
    public void SetStreakWillBeLostWarningValue(bool shouldShowWarning) => dontAskMeAgain.SetQuietly(!shouldShowWarning);

    protected override void OnEnabled() => OptionsManager.StreakWillBeLostWarningChangedEvent += SetStreakWillBeLostWarningValue;

    /// <summary>
    /// Must match OnEnabled, or the options manager would go on calling a window that is gone.
    /// </summary>
    protected override void OnDisabled() => OptionsManager.StreakWillBeLostWarningChangedEvent -= SetStreakWillBeLostWarningValue;
}

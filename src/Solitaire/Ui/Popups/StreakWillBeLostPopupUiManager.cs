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
        AddCheckBox(popup);
        popup.Explanation(() => Localization.YouCanAlwaysChangeThisFromOptionsMenu);
        popup.Answers(() => Localization.No, CloseSelf, () => Localization.Yes, ConfirmClicked);
    }

    private void AddCheckBox(Popup popup)
    {
        var line = new Node("DontAskMeAgain", popup.Content).Wants(-1, Look.SmallestTouch);
        line.Add<HorizontalGroup>(group => (group.Spacing, group.Alignment, group.SizesChildren) = (Look.Space2, Side.Middle, true));
        dontAskMeAgain = CheckBox.On(line, !OptionsManager.ShowStreakWillBeLostWarning, _ => ShouldAskBeforeStreakLostToggled());
        dontAskMeAgain.Node.Wants(60, 60);
        line.AddText(Look.Row, Look.Ink, () => Localization.DontAskMeAgain, shrinks: false);
        line.AddTouchArea();
        line.Add<Button>(button => button.OnTap = dontAskMeAgain.Tap);
    }

    public override void ChangeLanguage() { }

    public void ConfirmClicked()
    {
        CloseSelf();
        GameManager.StartNewGameDespiteStreakLoseApproved();
    }

    public void ShouldAskBeforeStreakLostToggled() => OptionsManager.ChangeOption(OptionType.STREAK_WILL_BE_LOST_WARNING);

    public void SetStreakWillBeLostWarningValue(bool shouldShowWarning) => dontAskMeAgain.SetQuietly(!shouldShowWarning);

    protected override void OnEnabled() => OptionsManager.StreakWillBeLostWarningChangedEvent += SetStreakWillBeLostWarningValue;

    protected override void OnDisabled() => OptionsManager.StreakWillBeLostWarningChangedEvent -= SetStreakWillBeLostWarningValue;
}

/*
 * Asks a yes-or-no question and runs its action on Yes. Initialize finds the question by window
 * type and passes it to Ask, which remembers the action and builds the popup; No merely closes. A
 * derived class can skip the table and call Ask with a question of its own, as the one for loading
 * a saved game does.
 */
using Calyra.Engine;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>Yes or no. The window's type decides what is asked and what Yes does.</summary>
public class QuestionPopupUiManager : AbstractUiWindow
{
    /// <summary>
    /// Stands in for a type without an entry: the text is empty and Yes only closes the window.
    /// </summary>
    private static readonly Question NoQuestion = new(_ => "");

    /// <summary>
    /// The actions look up their managers when Yes is clicked, not when the table is made, so the
    /// table doesn't depend on which managers exist by then. The statistics entries need their
    /// window's manager to be present at the click.
    /// </summary>
    private static readonly Dictionary<WindowType, Question> Questions = new()
    {
        [RESET_ACHIEVEMENTS] = new(text => text.AreYouSureYouWantToResetAchievements, () => Services.GameManager.ResetAchievements(), IsLoss: true),
        [RESET_STATS_FOR_GAME] = new(text => text.AreYouSureYouWantToResetStatisticsForAGame,
            () => Services.StatisticsUIManager!.ResetStatisticsForGameConfirmed(), IsLoss: true),
        [RESET_STATS_FOR_ALL_GAMES] = new(text => text.AreYouSureYouWantToResetStatistics,
            () => Services.StatisticsUIManager!.ResetAllStatisticsConfirmed(), IsLoss: true),
        [SHOULD_OPEN_CLASSIC_CHALLENGES_INSTEAD_VEGAS] =
            new(text => text.SwitchToOtherGameModeQuestion, () => Services.GameManager.DailyChallengeManager.OpenClassicKlondikeChallengesInsteadVegas()),
        [SHOULD_OPEN_CLASSIC_ZIVODAZ_URA_INSTEAD_VEGAS] =
            new(text => text.SwitchToOtherGameModeQuestion, () => Services.GameManager.ZivodazUraManager.OpenClassicKlondikeChallengesInsteadVegas()),
        [SHOULD_RESET_CUMULATIVE_SCORE] =
            new(text => text.ResetCumulativeScoreConfirmation, () => Services.GameManager.ResetVegasCumulativeScore(), IsLoss: true),
        [TURNING_OFF_CUMULATIVE_SCORE_WILL_RESET_CURRENT_SCORE] =
            new(text => text.ResetCumulativeScoreConfirmation, () => Services.OptionsManager.ChangeOption(OptionType.VEGAS_CUMULATIVE_SCORE), IsLoss: true),
        [SHOULD_QUIT_APP] = new(text => text.AreYouSureYouWantToQuit, () => Services.GameManager.InGameMenuQuitApplicationConfirmed(), IgnoresEnter: true),
        [SHOULD_OPEN_KLONDIKE_JOURNEY] = new(text => text.SwitchToKlondikeJourney, () => Services.JourneysManager.OpenClassicKlondikeJourney()),
    };

    /// <param name="Confirmed">What Yes does after the popup has closed.</param>
    /// <param name="IsLoss">Yes deletes something that can't be brought back.</param>
    protected sealed record Question(Func<BaseLocalization, string> Text, Action? Confirmed = null, bool IsLoss = false, bool IgnoresEnter = false);

    /// <summary>
    /// Set by Ask and run by ConfirmClicked; null means that there is nothing to do after closing.
    /// </summary>
    private Action? confirmAction;

    protected static Singletons Services => Singletons.Instance;

    // Everything depends on the type.
    protected override void Build() { }
    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Ask(Questions.GetValueOrDefault(windowType, NoQuestion));
    }

    /// <summary>
    /// Adds the popup's parts in the order they are called, so the explanation comes between
    /// question and buttons. It builds a new popup on the node at each call, so call it once for
    /// each window.
    /// </summary>
    protected void Ask(Question question, Func<string>? explanation = null)
    {
        confirmAction = question.Confirmed;
        var popup = Popup.On(Node, question.IsLoss ? Kiv.Sorry : Kiv.Happy);
        // A loss changes three things together: the face, the need to be seen, and the danger
        // style of the Yes button.
        popup.MustBeSeen = question.IsLoss;
        popup.Question(() => question.Text(Localization));
        if (explanation is not null) popup.Explanation(explanation);
        popup.Answers(() => Localization.No, CloseSelf, () => Localization.Yes, ConfirmClicked, question.IsLoss ? ButtonKind.Danger : null);
        // Done after the answers are added, so that no button is left as the golden one. Quitting
        // uses this to keep Enter from confirming.
        if (question.IgnoresEnter) popup.Golden = null;
    }

    /// <summary>Closes first, so that a window opened by the action doesn't stand on this one.</summary>
    public void ConfirmClicked()
    {
        CloseSelf();
        confirmAction?.Invoke();
    }
}

/*
 * Asks for a new winning streak for the game type shown in the statistics window. That window must
 * be open and initialized, as it supplies the current streak and carries out the change.
 */
using System.Globalization;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Gives players back a streak that they lost by mistake.</summary>
public sealed class UpdateStreakUiManager : AbstractUiWindow
{
    private const int LongestStreak = 9999;

    private TextField inputField = null!;
    private Text invalidInputText = null!;

    private static StatisticsUIManager Statistics => Singletons.Instance.StatisticsUIManager!;

    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Happy);
        popup.Question(() => Localization.PleaseEnterANewStreak);
        popup.Explanation(() => Localization.ForWhenYouAccidentallyLostYourStreak);
        // Written in the invariant culture because UpdateClicked reads it that way, so the
        // suggested number can be confirmed unchanged.
        var streak = Statistics.GetCurrentlyDisplayedGameTypeCurrentStreak().ToString(CultureInfo.InvariantCulture);
        inputField = TextField.On(popup.Content, streak, UpdateClicked, TextAlignment.Center);
        invalidInputText = popup.Refusal(() => Localization.PleaseEnterANumberBetween);
        popup.Answers(() => Localization.Close, CloseSelf, () => Localization.Update, UpdateClicked);
    }

    /// <summary>
    /// Carries the state of the input over from the window this one replaces, which must be of the
    /// same type.
    /// </summary>
    public override void ContinueFrom(AbstractUiWindow before) =>
        inputField.Input.ContinueFrom(((UpdateStreakUiManager)before).inputField.Input);

    public void UpdateClicked()
    {
        // Spaces around the number are accepted. Empty text, "1,000" and numbers too large for an
        // int fail to parse, while -1 parses but falls outside 0 to 9999.
        var isStreak = int.TryParse(inputField.Input.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var streak) && streak is >= 0 and <= LongestStreak;
        invalidInputText.Node.IsActive = !isStreak;
        if (isStreak) Statistics.UpdateStreakConfirmed(streak);
    }
}

/*
 * Puts a yes-or-no panel on the top sheet and hands the outcome to the callback: true, false, or
 * null when the player leaves without choosing.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Asks whether advertisements may be personal.</summary>
public static class ConsentQuestion
{
    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static void Ask(TopSheet sheet, bool mayStay, Action<bool?> closed)
    {
        Node panel = null!;
        // Escape reports null only if mayStay is true; otherwise the two buttons are the ways out.
        panel = sheet.Open("Consent", mayStay ? () => Close(null) : null);
        var popup = Popup.On(panel, Kiv.Happy);
        popup.Question(() => Localization.PersonalizedAdsSettings);
        popup.Answers(() => Localization.No, () => Close(false), () => Localization.Yes, () => Close(true));

        void Close(bool? answer)
        {
            // The panel goes first, so whatever the callback opens doesn't share the sheet with
            // it.
            panel.Destroy();
            closed(answer);
        }
    }
}

/*
 * Keeps the language option in step with the device until the player chooses one, and asks
 * speakers of one device language which of two they want. TakeLanguageFromDevice sets the field
 * that AskForLanguage reads, so it has to run first. ChangeLanguage applies a choice, and the
 * manual flag it sets stops both the following and the asking.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Which language question the first screen asks.</summary>
public enum StartupLanguagePopup { DONT_SHOW = 0, SERBIAN_OR_CROATIAN = 2 }

public enum LanguageChangeOrigin { OPTIONS = 0, STARTUP_POPUP = 1 }

// The language follows the device until the player chooses one.
public sealed partial class GameManager
{
    private const int SpanishOfOtherReleases = 32;

    private StartupLanguagePopup startupLanguagePopup;

    private void TakeLanguageFromDevice()
    {
        // Stands before the early return, so an undefined number is repaired for players who chose
        // by hand, too: 32 becomes Spanish, another one English.
        if (!Enum.IsDefined(OptionsManager.Language))
            OptionsManager.ChangeLanguageOption((int)OptionsManager.Language == SpanishOfOtherReleases ? Language.SPANISH : Language.ENGLISH);

        var device = World.Current.Device;
        // The previous code is written when the focus is lost. A device language unchanged since
        // then leaves the option alone.
        if (GameManagerData.DidPlayerChangedLanguageManually || GameManagerData.PreviousOSLanguageCode == device.Language) return;
        OptionsManager.ChangeLanguageOption(LanguageFacts.OfDevice(device.Language));

        // One language to the device, two to its speakers.
        if (device.Language is "bs" or "sh") startupLanguagePopup = StartupLanguagePopup.SERBIAN_OR_CROATIAN;
    }

    private void AskForLanguage()
    {
        if (GameManagerData.DidPlayerChangedLanguageManually || startupLanguagePopup == StartupLanguagePopup.DONT_SHOW) return;
        // A window that didn't open leaves the flag unset, so a later call can still ask.
        if (Ui.OpenWindow(WindowType.CHOOSE_SERBIAN_OR_CROATIAN)) GameManagerData.DidPlayerChangedLanguageManually = true;
    }

    public void ChangeLanguage(Language language, LanguageChangeOrigin languageChangeOrigin)
    {
        // An answer to the startup question goes through even if the language stays the same,
        // since it must still be recorded as the player's choice.
        if (languageChangeOrigin != LanguageChangeOrigin.STARTUP_POPUP && language == OptionsManager.Language) return;
        // Has to be compared before the language changes: a default name matches only in its own
        // language, and would otherwise be taken for one the player typed.
        var isNameless = !GameManagerData.WasChangeNameSuggested
            && GameManagerData.PlayerName == Ui.Localization.DefaultPlayerNameInCurrentLanguage();
        var oldLanguage = OptionsManager.Language;
        OptionsManager.ChangeLanguageOption(language);
        Ui.SetLanguage();
        GameManagerData.DidPlayerChangedLanguageManually = true;
        if (isNameless) GameManagerData.PlayerName = Ui.Localization.DefaultPlayerNameForLanguage(language);
        SaveGameManagerAndSnapshotData(true);
        Analytics.SendLanguageChangedEvent(oldLanguage, language, languageChangeOrigin);
    }
}

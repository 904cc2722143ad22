/*
 * Shows one sentence and a Close button. Build stays empty because the type isn't known until
 * Initialize, which makes the popup and looks the sentence up in a static table. A new message
 * needs a window type and an entry in that table.
 */
using Calyra.Engine;
using static Calyra.Solitaire.WindowType;

namespace Calyra.Solitaire;

/// <summary>Something the player should know. The window's type decides what.</summary>
public sealed class MessagePopupUiManager : AbstractUiWindow
{
    /// <summary>
    /// The entries are functions of the localization, not finished strings, so the table holds no
    /// text of one language and can be shared by all windows of this class.
    /// </summary>
    private static readonly Dictionary<WindowType, Func<BaseLocalization, string>> Messages = new()
    {
        [INVALID_NUMBERED_GAME]                 = text => text.EnterNumberedGame,
        [GENERAL_INTERNAL_ERROR]                = text => text.InternalError,
        [THIRD_CHALLENGE_LOCKED_POPUP]          = text => text.CompletePreviousChallengesToUnlockThisChallenge,
        [ZIVODAZ_URA_NOT_AVIABLE_FOR_THIS_GAME] = text => text.ZivodazUraNotAvaibleForThisGame,
        [NO_GAME_TO_LOAD]                       = text => text.NoSavedGameToLoad,
        [CANT_SAVE_DAILY_CHALLENGE_GAME]        = text => text.DailyChallengeSaveNotAllowed,
        [ZIVODAZ_URA_LOCKED_LEVEL_EXPLANATION]  = text => text.ZivodazUraCompleteThreeGamesToUnlockLevel,
        [CANT_SAVE_DURING_THIS_GAME]            = text => text.SavingIsNotAllowed,
        [CANT_SAVE_DURING_JOURNEY]              = text => text.JourneySaveIsNotAllowed,
        [CANT_SAVE_FINISHED_GAME]               = text => text.FinishedGameSaveIsNotAllowed,
        [GENERAL_NO_INTERNET]                   = text => text.NoInternetError,
    };

    // Everything depends on the type.
    protected override void Build() { }
    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        var popup = Popup.On(Node, Kiv.Sorry);
        // A type without an entry gives an empty question with a Close button, not an exception.
        popup.Question(() => Messages.TryGetValue(windowType, out var message) ? message(Localization) : "");
        popup.Answer(() => Localization.Close, CloseSelf);
    }
}

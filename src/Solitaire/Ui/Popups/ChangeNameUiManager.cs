/*
 * Lets the player type a name, checks it and passes it to the game manager. The button and the
 * text field share UpdateClicked, which either shows a reason under the field and keeps the window
 * open, or stores the name and closes. In the type used after a finished game, closing also starts
 * the win sequence, whether or not the name was changed.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Where players choose the name that others see on the leaderboards. After a win the results wait for it.</summary>
public sealed class ChangeNameUiManager : AbstractUiWindow
{
    private const int MostCharacters = 25, FewestCharacters = 3, FewestEasternCharacters = 2;
    private const float FadeSeconds = 1;

    private TextField playerNameInputField = null!;
    private Text refusal = null!;

    private static GameManager GameManager => Singletons.Instance.GameManager;

    private bool IsAfterEndGame => windowType == WindowType.CHANGE_PLAYER_NAME_AFTER_END_GAME;

    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Happy);
        popup.Question(() => Localization.EnterNewName);
        playerNameInputField = TextField.On(popup.Content, BaseLocalization.NameAsRead(GameManager.GameManagerData.PlayerName), UpdateClicked);
        // Any typing clears the last refusal, since it was about the earlier text.
        playerNameInputField.Input.OnChanged = _ => Refuse("");
        refusal = popup.Refusal(() => "");
        popup.Answers(() => Localization.Close, CloseSelf, () => Localization.Update, UpdateClicked);
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        if (IsAfterEndGame) Run(CalyraCommon.FadeCanvasGroup(Node.Add<CanvasGroup>(), FadeSeconds, 0, 1, 0));
        GameManager.SaveGameManagerAndSnapshotData(true);
    }

    /// <summary>
    /// Takes over the input of the window this one replaces, so a half-typed name isn't lost. The
    /// cast needs both to be of this type.
    /// </summary>
    public override void ContinueFrom(AbstractUiWindow before) =>
        playerNameInputField.Input.ContinueFrom(((ChangeNameUiManager)before).playerNameInputField.Input);

    public void UpdateClicked()
    {
        // The check runs on the form that is stored, not on the one shown in the field.
        var name = BaseLocalization.NameToStore(playerNameInputField.Input.Value);
        if (WhyRefused(name, Localization) is { } reason)
        {
            Refuse(reason);
            return;
        }
        GameManager.SetPlayerName(name);
        CloseSelf();
    }

    private void Refuse(string reason)
    {
        refusal.Node.Get<Wording>()!.Say(() => reason);
        // An empty reason hides the line altogether.
        refusal.Node.IsActive = reason.Length > 0;
    }

    /// <returns>Null for a name that others may see.</returns>
    public static string? WhyRefused(string name, BaseLocalization texts)
    {
        // Spaces count towards the upper limit but not the lower one: "A b" has three characters
        // but only two that count, so it is too short where three are needed and passes where two
        // are enough.
        var fewest = texts.CanNameBeShort(name) ? FewestEasternCharacters : FewestCharacters;
        if (name.Length > MostCharacters) return texts.TheNameIsTooLongText(MostCharacters);
        if (name.Count(character => character != ' ') < fewest) return texts.TheNameIsTooShortText(fewest);
        // FirstOrDefault gives '\0' when no character is forbidden, which leads to null. Otherwise
        // the first forbidden character is named in the message.
        return name.FirstOrDefault(Constants.PLAYER_NAME_FORBIDDEN_CHARACTERS.Contains) is var forbidden and not '\0'
            ? texts.IsNotAllowedInTheNameText(forbidden)
            : null;
    }

    /// <summary>A won challenge always comes to its results.</summary>
    public override void CloseSelf()
    {
        if (IsAfterEndGame) GameManager.StartGameWonSequence();
        base.CloseSelf();
    }
}

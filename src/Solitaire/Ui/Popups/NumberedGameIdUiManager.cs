/*
 * Asks for a game number and requests a start with it. The field begins with the number the game
 * manager proposes, and both the field and the Play button lead to PlayClicked. A number that
 * can't be used opens a message window instead.
 */
using System.Globalization;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Deals the present game by its number.</summary>
public sealed class NumberedGameIdUiManager : AbstractUiWindow
{
    private TextField inputField = null!;

    private static GameManager GameManager => Singletons.Instance.GameManager;

    protected override void Build()
    {
        var popup = Popup.On(Node, Kiv.Thinking);
        popup.Question(() => Localization.EnterNumberedGame);
        inputField = TextField.On(popup.Content, GameManager.NextNumberedGameNumber.ToString(CultureInfo.InvariantCulture), PlayClicked, TextAlignment.Center);
        // Needs a current game, as its type decides whether the warning about unsolvable deals
        // appears.
        if (CanBeUnsolvable(GameManager.CurrentGameData!.SolitaireType)) popup.Explanation(() => Localization.NotAllNumberedGamesAreSolvable);
        popup.Answers(() => Localization.Close, CloseSelf, () => Localization.PlayButton, PlayClicked);
    }

    /// <summary>
    /// Types not listed here get the warning, so a new type has it until it is added.
    /// </summary>
    private static bool CanBeUnsolvable(SolitaireType type) => type is not (SolitaireType.CLASSIC_FREECELL or SolitaireType.MEDIUM_FREECELL
        or SolitaireType.EASY_FREECELL or SolitaireType.MEMORY or SolitaireType.EASY_MEMORY);

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        GameManager.SaveGameManagerAndSnapshotData(true);
    }

    /// <summary>
    /// Keeps what was typed when the window is replaced by another of its type.
    /// </summary>
    public override void ContinueFrom(AbstractUiWindow before) =>
        inputField.Input.ContinueFrom(((NumberedGameIdUiManager)before).inputField.Input);

    public void PlayClicked()
    {
        // Both ends are allowed. "0", "abc", an empty field and a number too large for int all end
        // in the message.
        if (int.TryParse(inputField.Input.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            && number is >= 1 and <= Constants.MAXIMUM_SEED_NUMBER)
            GameManager.StartGameRequested(GameStartupData.SetNumberedGame(number));
        else WindowManager.OpenWindow(WindowType.INVALID_NUMBERED_GAME, shouldPlaySfx: true);
    }
}

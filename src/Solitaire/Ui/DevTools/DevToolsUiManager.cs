/*
 * Lists the developer operations in two columns and carries out the one that is tapped. Perform
 * logs its line and runs it, after closing the window if the operation wants that. An operation
 * that needs a number stays in the window and calls AskForNumber, whose popup ends in Submit or in
 * LevelsCloseSetLevelWindow. ContinueFrom takes the chosen type and an open popup over from
 * another window of this kind.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// For developers: a button for each of the <see cref="DeveloperOperations"/>. Ten quick clicks on the box of the feedback
/// lead here.
/// </summary>
public sealed class DevToolsUiManager : AbstractUiWindow
{
    private GamesDropdownListUIConnector games = null!;
    /// <summary>
    /// Set just while the popup is open, which is how ContinueFrom knows whether to open it again.
    /// </summary>
    private DeveloperNumber? asked;
    private Node? numberPanel;
    private TextField number = null!;

    /// <summary>Whose nearly won game is to be loaded.</summary>
    public SolitaireType ChosenType { get; private set; } = Singletons.Instance.Game!.SolitaireType;

    protected override void Build()
    {
        var page = Page.On(Node, () => "Dev Tools", CloseSelf);
        games = GamesDropdownListUIConnector.On(page.Left, Node);
        ShowType();
        var operations = DeveloperOperations.For(this);
        var (left, right) = (page.Left.AddRows(), page.Right.AddRows());
        for (var place = 0; place < operations.Count; place++)
        {
            var operation = operations[place];
            // The middle place still goes left: of 7 operations 4 stand left and 3 right, of 8 it
            // is 5 and 3.
            var row = (place <= operations.Count / 2 ? left : right).AddRow(() => operation.Words);
            row.MakeTappable(() => Perform(operation));

            // English in every language.
            row.Name.Node.Get<Wording>()!.IsNumber = true;
        }
    }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        var other = (DevToolsUiManager)before;
        SolitaireTypeChanged(other.ChosenType);
        // Build has already shown this window's own default type, so the list is filled again.
        ShowType();
        if (other.asked is null) return;
        AskForNumber(other.asked);
        // Comes after AskForNumber, which makes the field that takes over the input.
        number.Input.ContinueFrom(other.number.Input);
    }

    private void ShowType() => games.Initialize(ChosenType, Singletons.Instance.GameManager.AppParams.AllGames, SolitaireTypeChanged);

    public void SolitaireTypeChanged(SolitaireType type) => ChosenType = type;

    private void Perform(DeveloperOperation operation)
    {
        if (operation.Line is not null) CalyraCommon.LogInfo(operation.Line);
        if (operation.Closes) CloseAndThen(operation.Act);
        else operation.Act();
    }

    public void AskForNumber(DeveloperNumber request)
    {
        asked = request;
        numberPanel = new Node("Number", Node).Fill();
        var popup = Popup.On(numberPanel, mascot: null);
        popup.Title(() => $"{request.Least} – {request.Most}");
        number = TextField.On(popup.Content, "", Submit, TextAlignment.Center);
        popup.Answers(() => Localization.Close, LevelsCloseSetLevelWindow, () => Localization.Update, Submit);
    }

    private void Submit()
    {
        // Read first, since closing the popup clears the request.
        var action = asked!.Read(number.Input.Value);
        LevelsCloseSetLevelWindow();
        // A number that doesn't fit gives null; the window closes all the same, and nothing is
        // done.
        CloseAndThen(action ?? (() => { }));
    }

    public void LevelsCloseSetLevelWindow()
    {
        asked = null;
        numberPanel?.Destroy();
    }
}

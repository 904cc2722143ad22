/*
 * Builds sample windows from the parts of the kit, with made-up texts and actions that do nothing,
 * and shows one of them without a screen. Show prepares the host and new singletons, hangs a sheet
 * with a canvas under the root and hands the builder a window that fills this sheet. The builders
 * here only add to the node they get, so each can be shown in a window of any shape, light or
 * dark. ShotCommand looks its scenes up in All, then lets time pass on the host and takes the
 * picture.
 */
using Calyra.Engine;
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>The parts that all windows are made of, each in all its states, and one window of each kind.</summary>
public static class KitScenes
{
    /// <summary>
    /// The keys are the words that the shot command takes as its first argument and lists in its
    /// usage, so a new scene needs no more than an entry here. The keys are looked up before that
    /// command's own words: one named "game" would hide the game.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Node>> All = new Dictionary<string, Action<Node>>
    {
        ["kit"] = Parts,
        ["page"] = Options,
        ["popup"] = Question,
        ["panel"] = NewGame,
        ["menu"] = Menu,
        ["demo"] = DemoScene.Build,
    };

    /// <summary>
    /// The caller owns the returned host: it lets the time pass, takes the picture and disposes the
    /// host.
    /// </summary>
    public static HeadlessHost Show(Action<Node> scene, int width, int height, bool isDark)
    {
        var host = new HeadlessHost(width, height);
        Singletons.Reset();
        // Set after the reset and before the scene is built, so that it is in place while the
        // builder runs. A square window counts as portrait.
        Singletons.Instance.UIManager = new HeadlessUiManager { IsPortraitOrientation = height >= width };
        host.World.IsDark = isDark;
        var sheet = new Node("Sheet");
        sheet.Add<Canvas>();
        sheet.SetParent(host.World.Root, keepPlaceOnScreen: false);
        scene(new Node("Window", sheet).Fill());
        return host;
    }

    /// <summary>
    /// Stands in wherever a part asks for an action, since nobody presses anything in a picture.
    /// </summary>
    private static void Nothing() { }

    private static void Parts(Node window)
    {
        window.AddGround(Look.Paper);
        var column = window.AddColumn(34, Padding.All(48)).Fill();
        (string, ButtonKind, string?)[] kinds =
        [
            ("Play", ButtonKind.Primary, "new-game"), ("Confirm", ButtonKind.Brand, null), ("Cancel", ButtonKind.Soft, null),
            ("Delete", ButtonKind.Danger, null), ("Later", ButtonKind.Quiet, null),
        ];
        // One row for each kind of button, with the same three states in the same columns, so that
        // the kinds can be compared downwards.
        foreach (var (words, kind, icon) in kinds)
        {
            var row = new Node("Row", column).Wants(-1, 104);
            // State 0 is the button at rest, 1 is pressed and 2 is disabled. A button is 300 wide
            // and the next starts 325 further on, so they stand at 0, 325 and 650 with 25 between
            // them.
            for (var state = 0; state < 3; state++)
            {
                var button = row.AddButton(kind, () => words, Nothing, icon, 104);
                button.Node.At(Side.TopLeft, state * 325, 0, 300, 104);
                // No release follows, so the button is still held down when the picture is taken.
                if (state == 1) ((IPressHandler)button).Pressed(default);
                if (state == 2) button.Interactable = false;
            }
        }
        // The places in this row are set by hand. Switches of 108 at 0, 140 and 280 leave gaps of
        // 32, and the check boxes of 60 start at 460; a new control has to find its own free
        // place.
        var controls = new Node("Controls", column).Wants(-1, 70);
        Switch.On(controls, true, _ => { }).Node.At(Side.Left, 0, 0, 108, 60);
        Switch.On(controls, false, _ => { }).Node.At(Side.Left, 140, 0, 108, 60);
        var disabled = Switch.On(controls, false, _ => { });
        disabled.Node.At(Side.Left, 280, 0, 108, 60);
        disabled.Interactable = false;
        CheckBox.On(controls, true, _ => { }).Node.At(Side.Left, 460, 0, 60, 60);
        CheckBox.On(controls, false, _ => { }).Node.At(Side.Left, 550, 0, 60, 60);
        controls.AddBadge(() => "New").AnchoredPosition = new(-180, 0);
        controls.AddRoundButton(ButtonKind.Soft, "share", Nothing).Node.At(Side.Right, 0, 0, 96, 96);
        Segments.On(new Node("Row", column).Wants(-1, 84), 1, [() => "Easy", () => "Medium", () => "Hard"], _ => { }, 560).Node.At(Side.Left, 0, 0, 560, 84);
        ProgressBar.On(column, 0.4f);
        var tiles = new Node("Tiles", column).Wants(-1, 110);
        tiles.AddLeafTile("calendar", 110, Look.TileDaily).At(Side.Left, 0, 0, 110, 110);
        tiles.AddLeafTile("journey", 110, Look.TileJourneys).At(Side.Left, 140, 0, 110, 110);
        tiles.AddLeafTile("statistics", 110, Look.TileStatistics).At(Side.Left, 280, 0, 110, 110);
        column.AddText(Look.Title, Look.Ink, () => "Title 56", TextAlignment.Left);
        column.AddParagraph(Look.Row, Look.Ink2, () => "A paragraph breaks its lines where the column ends, and the column makes room for all of them.");
    }

    private static void Options(Node window)
    {
        var page = Page.On(window, () => "Options", Nothing);
        page.AddHeadButton("info", Nothing);
        var play = page.Left.AddRows(() => "Play");
        // The chosen answer is given by its index, counted from 0: 1 is "3 cards" here, and the 0
        // of the dark mode below is "Off".
        play.AddRow(() => "Cards drawn").Choose(1, [() => "1 card", () => "3 cards"], _ => { }, 390);
        play.AddRow(() => "Move with one tap").Switch(true, _ => { });
        play.AddRow(() => "Left-handed layout", () => "Stock and waste change sides").Switch(false, _ => { });
        play.AddRow(() => "Automatic completion").Open(Nothing, () => "Ask first");
        // Name and explanation are both too long for one line, which shows how a row copes with
        // that.
        play.AddRow(() => "An option with a very long name that can't stand in one line", () => "And a long explanation, which needs more than one line as well").Switch(true, _ => { });
        var look = page.Right.AddRows(() => "Sound and look");
        look.AddRow(() => "Dark mode").Choose(0, [() => "Off", () => "On", () => "Auto"], _ => { });
        look.AddRow(() => "Language").Open(Nothing, () => "English");
        look.AddRow(() => "Vibration").Switch(false, _ => { });
        // The row is reached as the last child of its group, so this has to stay right behind the
        // vibration row: if another row were added in between, that one would be disabled instead.
        look.Children[^1].Get<Row>()!.Interactable = false;
        var data = page.Right.AddRows(() => "Data");
        data.AddRow(() => "Game progress").Button(ButtonKind.Soft, () => "Save copy", Nothing);
        data.AddRow(() => "Best time").Icon("clock").Value(() => "2:18");
        page.Right.AddButton(ButtonKind.QuietDanger, () => "Restore all default settings", Nothing, height: 100);
    }

    private static void Question(Node window)
    {
        window.AddGround(Look.HeadTop);
        var popup = Popup.On(window, Kiv.Happy);
        popup.Title(() => "Start a new game?");
        popup.Message(() => "This deal is not finished yet. It will count as a loss in your statistics.");
        popup.Answers(() => "Keep playing", Nothing, () => "New game", Nothing);
    }

    private static void NewGame(Node window)
    {
        window.AddGround(Look.HeadTop);
        var panel = BottomPanel.On(window, () => "New game", () => "Klondike · 3 cards", Nothing);
        panel.Left.AddButton(ButtonKind.Primary, () => "New deal", Nothing, "new-game");
        panel.Left.AddButton(ButtonKind.Soft, () => "Restart this deal", Nothing, "restart", 116);
        panel.Right.AddRows().AddRow(() => "Solvable deals only", () => "Every deal can be won").Switch(true, _ => { });
        // Fit and SlideIn come after the last part, so that the panel is measured and moved with
        // all that it holds. The slide takes time: a picture taken at once may show the panel on
        // its way.
        panel.Fit();
        panel.SlideIn();
    }

    private static void Menu(Node window)
    {
        window.AddGround(Look.HeadTop);
        var menu = SideMenu.On(window, () => "Klondike", () => "3 cards · 4:32 played", Nothing);
        menu.AddRow("statistics", Look.TileStatistics, () => "Statistics", Nothing);
        menu.AddRow("trophy", Look.TileTrophies, () => "Trophies", Nothing);
        menu.AddRow("palette", Look.TileThemes, () => "Themes", Nothing);
        menu.AddRow("options", Look.TileOptions, () => "Options", Nothing);
        menu.AddRow("help", Look.TileHelp, () => "How to play", Nothing);
        menu.AddQuickButton("sound-on", () => "Sound", Nothing);
        menu.AddQuickButton("moon", () => "Dark mode", Nothing);
        menu.AddQuickButton("share", () => "Share", Nothing);
    }
}

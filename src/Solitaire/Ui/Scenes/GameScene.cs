/*
 * Builds the tree of nodes that the program runs in and connects the managers to the nodes they
 * use. Prepare can run beforehand, loading drawings and dictionaries on other threads. Build then
 * creates the layers, adds the managers, and puts the loading curtain and the top sheet over them.
 * Sibling order is drawing order, so moving a line that creates a node can change what covers
 * what.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The one scene of the program, from back to front: table and board, in-game screen, windows, loading curtain, what comes from outside.
/// </summary>
public static class GameScene
{
    private const float LoadingPictureSize = 590;

    /// <summary>Reads on other threads what the first game needs, while the window opens.</summary>
    public static Task Prepare() => Task.WhenAll(
        Task.Run(static () => Drawings.Sheet("progress/loading")),
        Task.Run(static () => Drawings.Sheet("screens/icons")),
        Task.Run(static () => Dictionaries.GamesDictionary.Count + CardFrontSet.Default.Preview.Count),
        Task.Run(static () => new PellixDailyJsonDataV4().ToJson()),
        Task.Run(static () =>
        {
            // Writes a small record and reads it back, dropping the result: only the work of doing
            // it once counts, so that the first real use finds it done.
            var records = new SavedPlayerStatistics { _gamesStatistics = [GameStatisticsAfter1_0_9.ForNewGameType(SolitaireType.KLONDIKE_1_CARD)] };
            RecordJson.Read<SavedPlayerStatistics>(RecordJson.Write(records));
        }));

    public static Node Build()
    {
        var scene = new Node("Scene").Fill();
        var managers = new Node("Managers", scene);
        // Comes first among the sheets, and therefore lies behind the game and everything after
        // it.
        Sheet("Rehearsal", scene, hasWholeUnit: false).Add<Rehearsal>();
        var game = Sheet("Game", scene);
        game.Add<PointerLayer>();
        var windows = Sheet("Windows", scene);

        // Created first of all: it starts the game.
        managers.Add<GameManager>();
        ServiceComponents.AddTo(managers);
        managers.Add<AudioManager>();
        managers.Add<Timer>();
        managers.Add<GameHelper>();
        managers.Add<MovementManager>();
        managers.Add<SolverManager>();
        // The nodes made here stack in this order within the game sheet: background, what lies
        // behind the board, then the board. The in-game layer is added after them and so lies
        // above.
        managers.Add<AllElementsForUIFromInspector>(data =>
        {
            data.gameAreaCanvasRT = game;
            data.background = new Node("Background", game).Fill().Add<Image>();
            // The background is itself a button, so a tap that nothing above it takes counts as
            // one on the empty table.
            data.background.Node.Add<Button>(empty => empty.OnTap = data.EmptyGameAreaClicked);
            // Starts fully transparent and takes no touches; otherwise it would catch the taps
            // meant for the background button beneath it.
            data.endGameGround = new Node("EndGameGround", data.background.Node).Fill().Add<Image>(ground =>
                (ground.Color, ground.Touchable) = (((SKColorF)Look.PanelOnTable).WithAlpha(0), false));
            data.elementsBehindGameBoard = new Node("BehindBoard", game).Fill();
            data.boardAreaRT = new Node("Board", game) { Pivot = new Vector2(0, 1) }.Fill();
        });
        // In-game screens go into the game sheet and windows into their own, so an open window
        // covers the whole game, whichever was opened later.
        managers.Add<WindowManager>(manager =>
        {
            manager.GameLayer = new Node("InGame", game).Fill();
            manager.WindowLayer = new Node("Open", windows).Fill();
        });
        managers.Add<UiManager>();
        Curtain(Sheet("Loading", scene));
        // Added last, so that it lies above the loading curtain as well.
        new Node("Top", scene).Fill().Add<TopSheet>();
        return scene;
    }

    /// <summary>
    /// The order of the calls decides the depth, since each sheet is added after its siblings.
    /// </summary>
    private static Node Sheet(string name, Node scene, bool hasWholeUnit = true)
    {
        var sheet = new Node(name, scene);
        sheet.AddSheet(hasWholeUnit);
        return sheet;
    }

    /// <summary>
    /// Ground and pictures are separate children. The sheet's canvas group covers both and the
    /// other only the pictures, so the pictures can fade while the ground still hides the game.
    /// </summary>
    private static void Curtain(Node sheet)
    {
        new Node("Ground", sheet).Fill().Add<Image>(ground => ground.Picture = new CurtainGround());
        var pictures = new Node("Pictures", sheet).Fill();
        // The still part is added first and so lies under the turning one, which is kept for the
        // loading manager to turn.
        Part("loading-still");
        var turning = Part("loading-turning");
        sheet.Add<PointerLayer>();
        sheet.Add<LoadingUiManager>(loading =>
        {
            loading.CanvasGroup = sheet.Add<CanvasGroup>();
            loading.Pictures = pictures.Add<CanvasGroup>();
            loading.TurningImage = turning;
        });

        Node Part(string name)
        {
            // Both parts have the same size and parent, so they lie exactly on each other.
            var node = new Node(name, pictures) { SizeDelta = new Vector2(LoadingPictureSize) };
            node.Add<Image>(image => image.Picture = Drawings.Part("progress/loading", name, 600, 600));
            return node;
        }
    }
}

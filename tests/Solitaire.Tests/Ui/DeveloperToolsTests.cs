/*
 * Opens the developer tools as a player would, taps their rows and checks the effect on rewards,
 * saved games and the next start. The store lies in a temporary folder, so a second store over the
 * same folder stands for a restart of the app. Log lines written after the first stage is built
 * are collected, for the test that looks for exceptions in them. Open and Press are the way in;
 * Press closes the windows again, so one operation doesn't hide the next.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class DeveloperToolsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly List<string> log = [];
    private Store store;
    private Stage stage;

    public DeveloperToolsTests()
    {
        store = new Store(folder);
        stage = new Stage(store: store);
        Log.Sink = (_, line) => log.Add(line);
    }

    /// <summary>
    /// The sink is static and would go on filling this test's list, so it is reset first. The stage
    /// goes before the store it uses, and the folder last, when the store over it is disposed.
    /// </summary>
    public void Dispose()
    {
        Log.Sink = null;
        stage.Dispose();
        store.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;

    /// <summary>
    /// The half second lets the window settle before its rows are tapped.
    /// </summary>
    private void Open(WindowType window)
    {
        Windows.OpenWindow(window, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);
    }

    private void Press(string operation)
    {
        Open(WindowType.DEV_TOOLS);
        stage.Tap(operation);
        Windows.CloseAll();
    }

    [Fact]
    public void EachOperationWorks()
    {
        Open(WindowType.DEV_TOOLS);
        // The names come from the screen, so a new operation is covered without a change here.
        // They are copied to a list before the windows close.
        var names = stage.Host.World.Root.FindAll<DevToolsUiManager>().Single().Node.FindAll<Row>().Select(row => row.Name.Content).ToList();
        Assert.Contains("Print Prefs Stats", names);
        Windows.CloseAll();
        // Clearing the preferences closes the app, which would end the loop, so it has a test of
        // its own. An operation that brings up the top sheet has it answered with Yes, or the
        // sheet would block the next tap.
        foreach (var name in names.Where(name => name != "Clear All Prefs"))
        {
            Press(name);
            stage.ThrowFailure();
            if (TopSheet.IsInUse) stage.Tap("Yes");
        }
        Assert.DoesNotContain(log, line => line.Contains("exception"));
    }

    [Theory]
    [InlineData("Levels Set Level Requested", "3", 3)]
    [InlineData("Levels Set Level Requested", "0", 0)]
    [InlineData("Levels Set Level Requested", "-1", 2)]
    [InlineData("Levels Set Level Requested", "999", 2)]
    [InlineData("Levels Set Level Requested", "x", 2)]
    public void NumbersThatDontFitChangeNothing(string operation, string number, int level)
    {
        var rewards = Singletons.Instance.GameManager.ThemesRewardsManager;
        // Starts from level 2, so a rejected number shows as 2: 3 and 0 are taken over, while -1,
        // 999 and x leave it as it was. The windows close in either case.
        rewards.Debug_SetNumberOfWinsAndRecalculateCurrentLevel(rewards.GetNumberOfCumulativeWinsForLevel(2));
        Open(WindowType.DEV_TOOLS);
        stage.Tap(operation);
        stage.Host.Type(number);
        stage.Host.PressKey(Key.Enter);
        Assert.Equal((level, false), (rewards.CurrentRewardNumber, Windows.AreAnyWindowsOpen()));
    }

    [Fact]
    public void AfterClearingTheNextStartIsAFirstOne()
    {
        Press("Clear All Prefs");
        Assert.True(stage.Host.Device.IsClosing);
        // Losing the focus and shutting down must not write the cleared data back, or the new
        // store over the same folder would not report a first run.
        stage.Host.SetFocus(false);
        stage.Dispose();
        store.Dispose();
        store = new Store(folder);
        stage = new Stage(store: store);
        Assert.True(Singletons.Instance.GameManager.IsFirstAppRun);
    }

    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD)]
    [InlineData(SolitaireType.EASY_SPIDERETTE)]
    [InlineData(SolitaireType.EASY_FREECELL)]
    public void NearlyWonGamesCanBeLoaded(SolitaireType type)
    {
        // Returns null for a type without a prepared game, as Easthaven shows below. The 39 cards
        // are three of the four suits of a 52-card deck.
        Assert.NotNull(Storage.Debug_SaveGame(type));
        Singletons.Instance.GameManager.UserApprovedToLoadGame();
        stage.Host.Seconds(1);
        Assert.Equal((type, true), (stage.Game.SolitaireType, stage.Game.HowManyCardsInFoundations() >= 39));
        Assert.Null(Storage.Debug_SaveGame(SolitaireType.EASTHAVEN));
    }

    /// <summary>Slow clicks do nothing, and a game saved by hand survives the quick ones.</summary>
    [Fact]
    public void TenQuickClicksOpenTheWay()
    {
        Singletons.Instance.GameManager.UserRequestedToSaveGame();
        var saved = store.GetText(SaveLoadManager.SAVED_GAME_SLOT_1);
        Open(WindowType.OPTIONS);
        Open(WindowType.FEEDBACK);
        var box = stage.Host.World.Root.FindAll<FeedbackUiManager>().Single().Node.FindAll<CheckBox>().Single();
        // The pause after the ninth click adds up to 0.8 seconds and starts the count afresh, so
        // 18 clicks open nothing. One more, 0.3 seconds after the last, is the tenth in a row.
        Click(9, 0.3f);
        stage.Host.Seconds(0.5f);
        Click(9, 0.3f);
        Assert.False(Storage.IsSavedDevModeDataExists());
        Click(1, 0.3f);
        Assert.Equal(saved, store.GetText(SaveLoadManager.SAVED_GAME_SLOT_1));
        Assert.Equal(WindowType.OPTIONS, Windows.GetTopWindow());
        Assert.Equal("Dev Tools", RowNames().Last());
        Singletons.Instance.GameManager.ChangeLanguage(Language.GERMAN, LanguageChangeOrigin.OPTIONS);
        stage.Host.Seconds(0.5f);
        // SkipWhile yields nothing if the row is gone, so this also proves that Dev Tools survives
        // the change of language.
        Assert.Contains("Mit Freunden teilen", RowNames().SkipWhile(name => name != "Dev Tools"));
        stage.Tap("Dev Tools");
        Assert.Equal(WindowType.DEV_TOOLS, Windows.GetTopWindow());

        IEnumerable<string> RowNames() => stage.Host.World.Root.FindAll<OptionsUIManager>(includeInactive: false).Single().Node.FindAll<Row>().Select(row => row.Name.Content);

        void Click(int times, float seconds)
        {
            for (; times > 0; times--)
            {
                box.Tap();
                stage.Host.Seconds(seconds);
            }
        }
    }
}

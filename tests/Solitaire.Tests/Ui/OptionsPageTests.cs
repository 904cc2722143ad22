/*
 * Checks the options page and the small windows reached from it: which options an edition shows,
 * whether switches follow the stored values, and what typed names and numbers lead to.
 * Settings.Current is static and is read when a stage is built, so a test that needs another
 * edition disposes the stage, sets the settings and only then builds a new one. Dispose clears the
 * settings again for the tests that follow.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class OptionsPageTests : IDisposable
{
    private Stage stage = new();

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static OptionsManager Options => Singletons.Instance.OptionsManager;

    private Node Open(WindowType window)
    {
        Windows.OpenWindow(window, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);
        // The last active window found is taken as the one just opened.
        return stage.Host.World.Root.FindAll<AbstractUiWindow>(includeInactive: false).Last().Node;
    }

    /// <summary>
    /// Searched anew on each call, so the answer reflects the page as it stands now. Single throws
    /// if the row is missing or appears twice.
    /// </summary>
    private Switch SwitchOf(string name) => stage.Host.World.Root.FindAll<Row>(includeInactive: false).Single(row => row.Name.Content == name).Node.FindAll<Switch>().Single();

    private void Press(string name)
    {
        SwitchOf(name).Tap();
        stage.Host.Seconds(0.5f);
    }

    /// <summary>An option of Klondike, Spider, FreeCell and Forty Thieves each.</summary>
    private static readonly string[] OfOneFamily = ["Stock Size", "Tap to Different Suit", "Tap Can Send to a Cell", "Tap to an Empty Pile"];

    [Theory]
    [InlineData(ApplicationType.ANDROID_COLLECTION, "Vegas Solitaire,Spider,Freecell,Forty Thieves", "Stock Size,Tap to Different Suit,Tap Can Send to a Cell,Tap to an Empty Pile")]
    [InlineData(ApplicationType.ANDROID_SPIDER, "Game", "Tap to Different Suit")]
    [InlineData(ApplicationType.ANDROID_FREECELL, "Game", "Tap Can Send to a Cell")]
    [InlineData(ApplicationType.ANDROID_SOLITAIRE, "Vegas Solitaire", "Stock Size")]
    public void EachEditionHasTheOptionsOfItsGames(ApplicationType edition, string headings, string options)
    {
        stage.Dispose();
        Settings.Current = new Settings { Edition = edition, SupportMail = "help@example.org" };
        stage = new Stage();
        var page = Open(WindowType.OPTIONS);
        // Beside the lists stand their headings and the version.
        var besideRows = page.FindAll<Text>().Where(text => text.Node.Parent!.Find("Rows") is not null).Select(text => text.Content).SkipLast(1);
        Assert.Equal($"General,Appearance,{headings},Advanced,Information", string.Join(',', besideRows));
        // Intersect keeps the order of the page, so the options must also stand in the expected
        // order.
        Assert.Equal(options.Split(','), page.FindAll<Row>().Select(row => row.Name.Content).Intersect(OfOneFamily));
    }

    [Fact]
    public void SwitchesShowWhatIsStoredWhoeverChangedIt()
    {
        Open(WindowType.OPTIONS);
        Press("Left Handed");
        // The switch shows the opposite of the stored value: on means not right-handed.
        Assert.False(Options.IsRightHanded);
        Assert.True(SwitchOf("Left Handed").IsOn);
        Options.ChangeOption(OptionType.RIGHT_HANDED);
        Assert.False(SwitchOf("Left Handed").IsOn);

        Press("Vegas Cumulative Score");
        Assert.True(Options.IsVegasCumulative && SwitchOf("Vegas Cumulative Score").IsOn);
        // Switching this on brings up a question, and Yes takes the option back. The second time
        // it stays on and no question covers the page.
        stage.Tap("Yes");
        Assert.False(Options.IsVegasCumulative || SwitchOf("Vegas Cumulative Score").IsOn);
        Press("Vegas Cumulative Score");
        Assert.True(Options.IsVegasCumulative && Windows.GetTopWindow() == WindowType.OPTIONS);
    }

    [Fact]
    public void AnUprightWindowMakesRoomForFullScreenAndComesBackAfterIt()
    {
        stage.Host.Resize(1905, 1074);
        var device = stage.Host.World.Device;
        Options.SetOrientationLockOption(OrientationMode.PORTRAIT_LOCK);
        Options.ChangeOption(OptionType.SHOW_STATUS_BAR);
        // Hiding the status bar means full screen, which releases the portrait lock.
        Assert.Equal((OrientationMode.AUTO_ROTATE, true, OrientationLock.None), (Options.OrientationMode, device.IsFullScreen, device.OrientationLock));

        // As after another start.
        _ = new OptionsManager();
        Options.ChangeOption(OptionType.SHOW_STATUS_BAR);
        // The lock given up before comes back together with the status bar.
        Assert.Equal((OrientationMode.PORTRAIT_LOCK, false, OrientationLock.Portrait), (Options.OrientationMode, device.IsFullScreen, device.OrientationLock));

        Options.ChangeOption(OptionType.SHOW_STATUS_BAR);
        Options.SetOrientationLockOption(OrientationMode.PORTRAIT_LOCK);
        // The other way round, choosing portrait during full screen ends full screen and shows the
        // bar again.
        Assert.Equal((OrientationMode.PORTRAIT_LOCK, true, false), (Options.OrientationMode, Options.IsToShowStatusBar, device.IsFullScreen));
    }

    [Theory]
    [InlineData(OptionType.RIGHT_HANDED)]
    [InlineData(OptionType.COMPACT_LANDSCAPE_MENU)]
    [InlineData(OptionType.LANDSCAPE_LARGE_MARGIN)]
    [InlineData(OptionType.DARK_MODE)]
    [InlineData(OptionType.SHOW_TIME)]
    [InlineData(OptionType.MARK_DRAGGABLE_CARDS)]
    public void AnOptionChangedInAGameLooksAsAtAStartWithIt(OptionType option)
    {
        // Plays the same deal on a fresh stage and switches the option once, either before dealing
        // or from the options page during the game. Both pictures have to agree byte for byte, so
        // anything not redrawn after the change shows up.
        byte[] Draw(bool changesInGame)
        {
            stage.Dispose();
            stage = new Stage(952, 537);
            if (!changesInGame) Options.ChangeOption(option);
            stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
            if (changesInGame)
            {
                Open(WindowType.OPTIONS);
                Options.ChangeOption(option);
                stage.Host.Seconds(0.5f);
                Windows.CloseTopWindow();
            }
            // The notice at the start of a game has gone by then.
            stage.Host.Seconds(6);
            return stage.Host.Picture();
        }
        Assert.Equal(Draw(changesInGame: false), Draw(changesInGame: true));
    }

    [Theory]
    [InlineData(Language.ENGLISH, "ab", false)]
    [InlineData(Language.ENGLISH, "a b", false)]
    [InlineData(Language.ENGLISH, "   ", false)]
    [InlineData(Language.ENGLISH, "abc", true)]
    [InlineData(Language.ENGLISH, "匿名", true)]
    [InlineData(Language.ENGLISH, "a/bc", false)]
    [InlineData(Language.ENGLISH, "abcdefghijklmnopqrstuvwxyz", false)]
    public void NamesThatOthersCanReadPass(Language language, string name, bool passes) =>
        Assert.Equal(passes, ChangeNameUiManager.WhyRefused(name, BaseLocalization.Create(language, null)) is null);

    [Theory]
    [InlineData(" 7 ", 7)]
    [InlineData("+7", 7)]
    [InlineData("10000000", 10_000_000)]
    [InlineData("0", null)]
    [InlineData("10000001", null)]
    [InlineData("12a", null)]
    [InlineData("", null)]
    public void ANumberDealsItsGame(string typed, int? dealt)
    {
        Open(WindowType.NUMBERED_GAME_FROM_OPTIONS).FindAll<TextInput>().Single().Value = typed;
        stage.Tap("Play");
        if (dealt is null) Assert.Equal(WindowType.INVALID_NUMBERED_GAME, Windows.GetTopWindow());
        else Assert.Equal(dealt, Singletons.Instance.GameManager.CurrentGameData!.SeedNumber);
    }

    [Fact]
    public void EnterClosesTheMessageAboutAWrongNumberAndTheNextOneIsTypedAtOnce()
    {
        Open(WindowType.NUMBERED_GAME_FROM_OPTIONS);
        // For "x" the first Enter opens the message and the second closes it. "7" is then typed
        // without a tap on the field, so the focus must have returned there. The Enter after the
        // deal must leave the game alone.
        foreach (var typed in (string[])["x", "7"])
        {
            stage.Host.Type(typed);
            stage.Host.PressKey(Key.Enter);
            stage.Host.Seconds(1);
            stage.Host.PressKey(Key.Enter);
            stage.Host.Seconds(1);
        }
        Assert.Equal(7, Singletons.Instance.GameManager.CurrentGameData!.SeedNumber);
    }

    [Fact]
    public void WhatWasTypedSurvivesANewShapeOfTheWindow()
    {
        Open(WindowType.CHANGE_PLAYER_NAME_FROM_OPTION);
        stage.Host.Type("Kivi");
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(2);
        // Typed without touching the field again: text, focus and the cursor at the end must all
        // have survived, or the name would not become "Kivin".
        stage.Host.Type("n");
        stage.Tap("Update");
        Assert.Equal("Kivin", Singletons.Instance.GameManager.GameManagerData.PlayerName);
    }

    public void Dispose()
    {
        stage.Dispose();
        Settings.Current = null;
    }
}

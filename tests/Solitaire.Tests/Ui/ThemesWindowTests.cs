/*
 * Goes through the themes window by taps and checks which look is in use at the end. OpenThemes
 * sets the number of wins, which decides what is unlocked, and opens the window; Show changes the
 * list and sums up its states, and TapItem and Turn act on what is shown. A tap on an item that
 * can be tried opens a preview, and "Set" there takes it. InUse reads the result from the options,
 * and Cells is searched anew on each use, since a tab, a claim or a turn can change the cells.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>The way from the table to another look, by taps alone.</summary>
public sealed class ThemesWindowTests : IDisposable
{
    private Stage stage = new();

    public void Dispose() => stage.Dispose();

    private static OptionsManager Options => Singletons.Instance.OptionsManager;
    private static GameManager Manager => Singletons.Instance.GameManager;
    /// <summary>
    /// Null when no window is open, which is how a test sees that "Set" closed them all.
    /// </summary>
    private static WindowType? Top => Singletons.Instance.WindowManager.GetTopWindow();
    /// <summary>
    /// Background, card front and card back, in this order. A new stage starts with (600, 0, 300).
    /// </summary>
    private static (int, int, int) InUse => (Options.BackgroundId, Options.CardFrontId, Options.CardBackId);

    private void OpenThemes(int wins = 0)
    {
        // The wins are set first, so that the window opens on the rewards of that level.
        Manager.ThemesRewardsManager.Debug_SetNumberOfWinsAndRecalculateCurrentLevel(wins);
        Singletons.Instance.InspectorData.ThemesClicked();
        stage.Host.Seconds(1);
    }

    private void Turn()
    {
        // Width and height change places, which turns the window on its side and, at the next
        // call, back again.
        stage.Host.Resize((int)stage.Host.World.ScreenSize.Y, (int)stage.Host.World.ScreenSize.X);
        stage.Host.Seconds(1);
    }

    private List<ThemesItemUIConnector> Cells => stage.Host.World.Root.FindAll<ThemesItemUIConnector>(includeInactive: false);

    private string Show(string tab)
    {
        stage.Tap(tab);
        // GroupBy keeps the order in which the states first appear, so "CLAIMED:4 LOCKED:13" also
        // tells that the list begins with a claimed item.
        return string.Join(' ', Cells.GroupBy(cell => cell.Item.State).Select(cells => $"{cells.Key}:{cells.Count()}"));
    }

    /// <summary>
    /// 78 wins unlock three items in each list: 13 locked ones become 10 and 24 become 21, while
    /// the claimed ones stay at 4 until someone claims.
    /// </summary>
    [Theory]
    [InlineData(0, "CLAIMED:4 LOCKED:13", "CLAIMED:4 LOCKED:13", "CLAIMED:4 LOCKED:24")]
    [InlineData(78, "CLAIMED:4 UNLOCKED:3 LOCKED:10", "CLAIMED:4 UNLOCKED:3 LOCKED:10", "CLAIMED:4 UNLOCKED:3 LOCKED:21")]
    public void EveryListShowsWhatIsFreeWonAndLocked(int wins, string fronts, string backs, string tables)
    {
        OpenThemes(wins);
        Assert.Equal(fronts, Show("Card Sets"));
        // The list isn't sorted by id: 16 stands right after 0.
        Assert.Equal([0, 16, 1, 2], Cells.Take(4).Select(cell => cell.Item.ThemesItemSetup.ItemId));
        Assert.Equal(backs, Show("Card Backs"));
        Assert.Equal(tables, Show("Backgrounds"));
    }

    [Fact]
    public void ATableIsTriedAndTaken()
    {
        OpenThemes(4);
        // 600 is the table in use. Neither a tap on it nor one on 604 may open the preview.
        foreach (var notToTry in (string[])["600", "604"])
        {
            stage.Tap(notToTry);
            Assert.Equal(WindowType.THEMES, Top);
        }
        stage.Tap("603");
        // Turned while the preview is open: both the preview and the item on trial have to last
        // through it.
        Turn();
        Assert.Equal(WindowType.THEME_PREVIEW, Top);
        stage.Tap("Set");
        Assert.Equal((603, 0, 300), InUse);
        Assert.Null(Top);
        // Only the table was changed, so only its counter goes up.
        Assert.Equal((1, 0), (Manager.GameManagerSnapshotData.BackgroundChangedTimes, Manager.GameManagerSnapshotData.CardFrontChangedTimes));
    }

    /// <summary>
    /// Single fails unless the item is in the list now shown, so the right tab has to be open
    /// first.
    /// </summary>
    private void TapItem(int id)
    {
        stage.Host.Tap(Cells.Single(cell => cell.Item.ThemesItemSetup.ItemId == id).Node);
        stage.Host.Seconds(1);
    }

    [Fact]
    public void AClaimedItemCanBeTriedAtOnceAndAfterATurn()
    {
        OpenThemes(10);
        Show("Card Sets");
        stage.Tap("Claim");
        Turn();
        // The claim has to hold when the window is laid out again. It doesn't put the item to use;
        // that takes the tap and "Set" below.
        Assert.DoesNotContain(Cells, cell => cell.Item.State == ThemesRewardState.UNLOCKED);
        TapItem(3);
        stage.Tap("Set");
        Assert.Equal((600, 3, 300), InUse);
    }

    [Fact]
    public void AFilmBeforeTheRewardNeedsInternetAndMayEndOverAnotherList()
    {
        stage.Dispose();
        stage = new Stage(sdk: """{"ads": {"rewarded": [{}]} }""");
        stage.Host.Seconds(6);
        Manager.AdsManager!.GetRewardedAd();
        OpenThemes(10);
        Show("Card Sets");
        // Without a network the claim ends in a message and the item stays unclaimed, so the same
        // button works again once the network is back.
        stage.Host.Device.IsNetworkReachable = false;
        stage.Tap("Claim");
        Assert.Equal(WindowType.THEMES_REWARD_AD_NO_INTERNET_THEMES, Top);
        stage.Tap("Close");

        stage.Host.Device.IsNetworkReachable = true;
        stage.Tap("Claim");
        stage.Host.Seconds(5);
        stage.Host.PressKey(Key.Escape);
        Assert.False(TopSheet.IsInUse);
        // The film is over, but another list is opened before the result is read. Back at the card
        // sets the claim must show: 5 claimed and 12 locked, with none left to claim.
        Show("Backgrounds");
        Assert.Equal("CLAIMED:5 LOCKED:12", Show("Card Sets"));
        TapItem(3);
        stage.Tap("Set");
        Assert.Equal((600, 3, 300), InUse);
    }

    [Fact]
    public void DarkModeGivesTheOldLookBack()
    {
        // 601 isn't the table of a new stage, so getting it back shows that the old look was
        // remembered and not merely reset.
        Options.ChangeVisualOption(OptionType.BACKGROUND, 601);
        OpenThemes();
        stage.Tap("Switch");
        // The switch only opens a preview; dark mode begins with "Set".
        Assert.False(Options.DarkMode);
        stage.Tap("Set");
        Assert.Equal((628, 17, 317), InUse);
        // Dark mode changes all three parts at once, but it doesn't count as a change of
        // background and leaves the themes window open.
        Assert.Equal((WindowType.THEMES, 0), (Top, Manager.GameManagerSnapshotData.BackgroundChangedTimes));

        // While dark mode is on, other tables can't be tried. Switching it off needs no "Set", and
        // the same tap then opens the preview.
        stage.Tap("602");
        Assert.Equal(WindowType.THEMES, Top);
        stage.Tap("Switch");
        Assert.Equal((601, 0, 300), InUse);
        stage.Tap("602");
        Assert.Equal(WindowType.THEME_PREVIEW, Top);
    }

    [Fact]
    public void ItemsFitTheWindowWhileItKeepsItsShape()
    {
        OpenThemes();
        stage.Host.Resize(1500, 1905);
        stage.Host.Seconds(1);
        // Three and a half cells fit across: 1500 / 3.5 is about 428.6, here allowed to be off by
        // 0.1.
        Assert.All(Cells, cell => Assert.Equal(1500 / 3.5f, cell.Node.Width, 0.1));
        Assert.Equal(600, Cells.Single(cell => cell.Node.Find("Focus") is not null).Item.ThemesItemSetup.ItemId);
    }
}

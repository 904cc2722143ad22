/*
 * Plays advertisements from a JSON script on a headless stage and checks how the board, the
 * windows and the next game respond. Begin builds the stage from remote settings and a list of
 * advertisements, then lets simulated seconds pass; the tests read the outcome from the
 * singletons. The store outlives the stage, so a test can dispose one stage and begin another that
 * finds what the first one saved. Begin has to come before anything else, since the stage is null
 * until then and Dispose uses it.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>Advertisements as the player meets them: over the table, beside it, and on the way to a reward.</summary>
public sealed class AdsOnScreenTests : IDisposable
{
    /// <summary>
    /// A JSON member without outer braces, because Begin puts it in front of the ads. A test that
    /// passes its own others runs without these settings.
    /// </summary>
    private const string Soon = """ "remote": {"interstitial_grace": "0", "show_banner": 2} """;

    private readonly Store store = new();
    private Stage stage = null!;

    public void Dispose() => stage.Dispose();

    private static GameManager Manager => Singletons.Instance.GameManager;
    private static UiManager Hub => Singletons.Instance.UiHub;
    private static WindowManager Windows => Singletons.Instance.WindowManager;

    /// <summary>
    /// The others must hold at least one JSON member, or the comma before the ads breaks the
    /// script. A caller that begins again has to dispose the earlier stage first, as the field is
    /// simply overwritten.
    /// </summary>
    private void Begin(string ads, string others = Soon, float seconds = 6)
    {
        stage = new Stage(store: store, sdk: $$"""{ {{others}}, "ads": {{ads}} }""");
        stage.Host.Seconds(seconds);
    }

    private static void Ask(SolitaireType type) => Manager.StartGameRequested(GameStartupData.SetNewGame(type));

    [Fact]
    public void TheBoardLeavesRoomForABannerAsHighAsItIs()
    {
        Begin("""{"banner": [{"height": 90}, {"height": 200}]}""");
        Assert.Equal(0, Hub.GetBottomOffsetForAdBanner());
        // The bar ends up 18 above the banner's height: 90 gives 108 and, further down, 200 gives
        // 218. Right after this first deal it stands at 171 and has not yet settled on the real
        // height.
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
        Assert.Equal(171, Singletons.Instance.GameCanvasUIManager!.menuBarRT.AnchoredPosition.Y);
        stage.Host.Seconds(4);
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, 2);
        Assert.Equal(108, Singletons.Instance.GameCanvasUIManager!.menuBarRT.AnchoredPosition.Y);
        Assert.Equal(90, Banner().Height);

        // A window hides it, a win ends it.
        Windows.OpenWindow(WindowType.OPTIONS, shouldPlaySfx: false);
        Assert.False(Banner().IsActive);
        Windows.CloseTopWindow();
        Assert.True(Banner().IsActive);
        Manager.DestroyBannerAd();
        // After 1.5 seconds the new banner is already 200 high while the bar still keeps the 108
        // of the old one; it moves up only later.
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, 3);
        stage.Host.Seconds(1.5f);
        Assert.Equal((200, 108), (Banner().Height, Singletons.Instance.GameCanvasUIManager!.menuBarRT.AnchoredPosition.Y));
        stage.Host.Seconds(2.5f);
        Assert.Equal(218, Singletons.Instance.GameCanvasUIManager!.menuBarRT.AnchoredPosition.Y);
        // The expected 436 is twice 218, because the same banner takes a larger share of this
        // smaller window.
        stage.Host.Resize(537, 953);
        stage.Host.Seconds(1);
        Assert.Equal(436, Singletons.Instance.GameCanvasUIManager!.menuBarRT.AnchoredPosition.Y, 1f);

        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(1);
        Assert.Equal((false, 0), (Banner().IsActive, Hub.GetBottomOffsetForAdBanner()));

        // Looks up the last strip at each call and throws if there is none.
        static Node Banner() => Singletons.Instance.TopSheet!.Strips.Children[^1];
    }

    [Fact]
    public void ABannerIsOnlyWhereTheBoardLeavesRoom()
    {
        Begin("""{"banner": [{"height": 90}]}""");
        stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
        stage.Host.Seconds(4);
        Assert.Equal((1, 0f), Banners());

        // With the strip anchored at 1, the top, the room is taken above the board and the menu
        // bar returns to 0.
        Manager.Debug_SetBannerModeShortGames(BannerAdMode.TOP);
        stage.Host.Seconds(6);
        Assert.Equal((1, 1f), Banners());
        Assert.Equal((true, 0), (Hub.GetTopOffsetForAdBanner() > 0, Singletons.Instance.GameCanvasUIManager!.menuBarRT.AnchoredPosition.Y));

        // Long games have none.
        stage.Deal(SolitaireType.SPIDER_SUIT1, 1);
        stage.Host.Seconds(2);
        Assert.Equal((0, 0f), Banners());

        // An empty sheet gives (0, 0) instead of an exception, so the count tells a missing strip
        // from one anchored at the bottom.
        static (int Count, float Edge) Banners() =>
            Singletons.Instance.TopSheet!.Strips.Children is [.., var strip] strips ? (strips.Count, strip.AnchorMin.Y) : (0, 0);
    }

    [Fact]
    public void NothingReachesTheTableBelowAnAdvertisement()
    {
        Begin("""{"interstitial": [{"seconds": 8, "micros": 4200}]}""", seconds: 21);
        Ask(SolitaireType.CLASSIC_FREECELL);
        stage.Host.Frames(4);
        Assert.True(TopSheet.IsInUse);
        // Had any of these got through, a window would be open or golf would replace the FreeCell
        // game that was asked for first. The waits of 3 and 3 seconds stay within the
        // advertisement's 8; the 2 after them pass its end.
        stage.Host.PressKey(Key.Escape);
        stage.Host.PressKey(Key.P);
        stage.Host.Tap(Singletons.Instance.GameCanvasUIManager!.inGameMenuButtonRT);
        Ask(SolitaireType.CLASSIC_GOLF);
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(3);
        stage.Host.Resize(1500, 900);
        stage.Host.Seconds(3);
        Assert.Equal((true, false), (TopSheet.IsInUse, Windows.AreAnyWindowsOpen()));
        stage.Host.Seconds(2);
        stage.Host.PressKey(Key.Escape);
        stage.Host.PressKey(Key.Escape);
        Assert.True(stage.Host.Until(() => stage.Game is { SolitaireType: SolitaireType.CLASSIC_FREECELL, GameState: SolitaireGameState.DURING_GAME }, mostSeconds: 0.6f));
        stage.Host.Seconds(1);
        Assert.False(Windows.AreAnyWindowsOpen());
        stage.Check();

        // 4200 micros are 0.0042 of the currency unit, the figure looked for in the analytics
        // line.
        Assert.Equal((4200, "interstitial-1, none"), (Manager.GameManagerData.ReU, Manager.GetLastAdsReponseIds()));
        Assert.Contains(Singletons.Instance.Outside.Analytics.Sent, line => line.Contains("custom_ad_impression") && line.Contains("0.0042"));
        // The menu opens again, so the block on input ended with the advertisement.
        Hub.DisplayInGameMenu();
        Assert.True(Windows.IsWindowOpen(WindowType.IN_GAME_MENU));
    }

    [Fact]
    public void WhoeverLeavesDuringAnAdvertisementFindsTheGameThatWasToFollow()
    {
        Begin("""{"interstitial": [{}]}""", seconds: 21);
        stage.TapSomething(new Random(1));
        stage.Host.Seconds(1);
        Manager.UserRequestedToSaveGame();
        // Taken right after saving, to be compared with the board that a later stage restores from
        // the slot.
        var saved = Truths.Board(stage.Game);
        Ask(SolitaireType.CLASSIC_FREECELL);
        Leave();
        Assert.Equal(SolitaireType.CLASSIC_FREECELL, stage.Game.SolitaireType);

        // Begin inside Leave lets only 6 seconds pass, so more time goes by before the next
        // request, which has to meet an advertisement again.
        stage.Host.Seconds(21);
        Manager.StartGameRequested(GameStartupData.SetSavedGame(SaveSlotType.MANUAL_SAVE_SLOT_1));
        Leave();
        Assert.Equal(saved, Truths.Board(stage.Game));

        // Ends the stage in the middle of the advertisement and starts another on the same store,
        // so stage.Game afterwards belongs to the new one.
        void Leave()
        {
            stage.Host.Frames(4);
            Assert.True(TopSheet.IsInUse);
            stage.Dispose();
            Begin("""{"interstitial": [{}]}""");
        }
    }

    /// <summary>
    /// Consent is marked as required in both cases and only the region differs: DE has to wait for
    /// the Yes, US may request at once and still may after it.
    /// </summary>
    [Theory]
    [InlineData("DE", false)]
    [InlineData("US", true)]
    public void OnlyWhereConsentIsNeededAdvertisementsWaitForIt(string region, bool startsAtOnce)
    {
        Begin("{}", $$""" "remote": {"region_code": "{{region}}"}, "consent": {"required": true} """);
        Assert.Equal(startsAtOnce, Manager.CanRequestAds());
        stage.Tap("Yes");
        stage.Host.Seconds(2);
        Assert.True(Manager.CanRequestAds());
    }

    [Fact]
    public void WhoeverWaitsNoLongerIsShownNothing()
    {
        // The first reward loads for 6.2 seconds. Escape comes about 5.2 seconds after the claim,
        // and 2 more carry the test past the moment of loading, when nothing may pop up.
        Begin("""{"rewarded": [{"after": 6.2}, {}]}""");
        Manager.ThemesRewardsManager.Debug_SetNumberOfWinsAndRecalculateCurrentLevel(10);
        Hub.DisplayThemes();
        stage.Host.Seconds(1);
        stage.Tap("Claim");
        Assert.True(Windows.IsWindowOpen(WindowType.THEMES_REWARD_AD_LOADING));
        stage.Host.Seconds(5.2f);
        stage.Host.PressKey(Key.Escape);
        stage.Host.Seconds(2);
        Assert.Equal((false, WindowType.THEMES), (TopSheet.IsInUse, Windows.GetTopWindow()));

        // Loaded by now.
        stage.Tap("Claim");
        Assert.True(TopSheet.IsInUse);
    }
}

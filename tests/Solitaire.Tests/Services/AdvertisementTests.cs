/*
 * Checks advertisements against a service whose behaviour is written as JSON in each test: remote
 * values under "remote" and the advertisements to deliver, in order, under "ads". Begin opens the
 * session with such a text, time is moved on by Pass or WaitFor, and the outcome is read from the
 * usage counters, the data of the installation and the daily event. The region takes effect one
 * run later, so tests that need another service open two sessions on the same store.
 */
using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

/// <summary>When advertisements are wanted, what follows each outcome, and where their revenue goes.</summary>
public sealed class AdvertisementTests : IDisposable
{
    // On the day of the installation only the shortest distance counts.
    private const string Soon = """ "remote": {"interstitial_grace": "0"}, "ads": """;

    private readonly Store store = new();
    private Session session = null!;

    /// <summary>
    /// Lets six seconds go by before the test acts; tests that measure a distance must subtract
    /// them. A session that is already open has to be disposed by the caller first.
    /// </summary>
    private void Begin(string sdk)
    {
        session = new Session(store, sdk: sdk);
        session.Pass(6);
    }

    /// <summary>The region of the run before decides which service delivers.</summary>
    private void BeginInRussia(string interstitial)
    {
        // This run only leaves the region in the store. The service is chosen from it when the
        // next session starts.
        Begin("""{"remote": {"region_code": "RU"} }""");
        session.Dispose();
        Begin($$"""{ {{Soon}} {"interstitial": [{{interstitial}}]} }""");
        Assert.Equal(MediationProduct.IS, Manager.GetWhichMediation());
        // Waits until the advertisement has been loaded, so that the test starts with one ready to
        // show.
        session.WaitFor(Manager.AdsManager!.IsInterstitialAdReady);
    }

    /// <summary>
    /// Lets enough time pass for the short distance of Soon to be over, then asks for the game that
    /// the advertisement should precede.
    /// </summary>
    private void StartWithAd(SolitaireType type)
    {
        session.Pass(21);
        session.Start(GameStartupData.SetNewGame(type));
    }

    /// <summary>
    /// The session is null in tests that never call Begin.
    /// </summary>
    public void Dispose() => session?.Dispose();

    private GameManager Manager => session.Manager;
    private GameManagerSnapshotData Usage => Manager.GameManagerSnapshotData;
    private static PellixManager Pellix => Singletons.Instance.PellixManager;

    private static long Today(DailyColumn column) => Pellix.GetCurrentDailyEvent()![column];
    /// <summary>
    /// Looks the value up in the JSON of the day, so the stored name is checked as well, where the
    /// other overload asks by column.
    /// </summary>
    private static long Today(string name) => (long)NamedValues.Parse(Pellix.GetCurrentDailyEvent()!.ToJson()).Find(entry => entry.Name == name).Value!;

    /// <summary>
    /// An unknown key such as "later" is passed over in silence. A broken text and a value of the
    /// wrong kind both leave no advertisements and write exactly one line to the log.
    /// </summary>
    [Theory]
    [InlineData("""{"ads": {"rewarded": [{"seconds": 8}]}, "later": {} }""", 8f)]
    [InlineData("""{"ads": """, null)]
    [InlineData("""{"ads": 3}""", null)]
    public void TheServiceAnswersFromAFileBesideThePreferences(string file, float? seconds)
    {
        var folder = Directory.CreateTempSubdirectory();
        File.WriteAllText(Path.Combine(folder.FullName, "sdk.json"), file);
        var log = new List<string>();
        // The sink is static and would otherwise go on collecting lines from later tests, so it is
        // taken away after the call.
        Log.Sink = (_, line) => log.Add(line);
        Assert.Equal(seconds, SdkAnswers.Beside(new Store(folder.FullName)).Ads?.Rewarded[0]!.Seconds);
        Log.Sink = null;
        Assert.Equal(seconds is null ? 1 : 0, log.Count);
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData(118, "", false)]
    [InlineData(122, "", true)]
    [InlineData(122, "\"start\": \"no account\"", false)]
    public void InterstitialsKeepTheirDistance(float secondsSinceLast, string service, bool isWanted)
    {
        Begin($$"""{"ads": { {{service}} } }""");
        // Begin has used six of the seconds: for 118 another 112 pass, for 122 another 116. The
        // limit lies between the two, and a service that failed to start gives no advertisement
        // even beyond it.
        session.Pass(secondsSinceLast - 6);
        Assert.Equal(isWanted, Manager.ShouldShowInterstitialAd(wasGameWon: true, previousGameWasOnboarding: false));
        Assert.False(Manager.ShouldShowInterstitialAd(wasGameWon: true, previousGameWasOnboarding: true));
    }

    [Fact]
    public void TheNextGameWaitsForTheAdvertisementAndComesWhateverHappensToIt()
    {
        // One entry is used up in each round of the loop: the first plays for 15 seconds, the
        // second fails to show, the third throws.
        Begin($$"""{ {{Soon}} {"interstitial": [{"seconds": 15, "source": "5450213213286189855"}, {"showError": "1, No Fill today"}, {"throws": "broken"}]} }""");
        foreach (var isShown in new[] { true, false, false })
        {
            var before = session.Game;
            StartWithAd(SolitaireType.KLONDIKE_1_CARD);
            Assert.Equal(isShown, Manager.AdsManager!.InterstitialAdIsShowing);
            if (isShown)
            {
                // One second before the end neither Escape nor the request for another game may do
                // anything, so the old game stays on the table.
                session.Pass(14);
                session.PressKey(Key.Escape);
                session.Start(GameStartupData.SetNewGame(SolitaireType.CLASSIC_GOLF));
                Assert.Same(before, session.Game);
                session.Pass(1);
                // All 15 seconds are over, so Escape now closes the advertisement.
                session.PressKey(Key.Escape);
            }
            session.Pass(0.6f);
            // The game asked for first is the one that comes, in all three rounds; the golf game
            // requested during the advertisement is forgotten.
            Assert.Equal((SolitaireType.KLONDIKE_1_CARD, SolitaireGameState.DURING_GAME), (session.Game.SolitaireType, session.Game.GameState));
            Assert.NotSame(before, session.Game);
        }
        Assert.Equal((3, 15), (Usage.NumberOfInterstitialsOpportunities, Usage.TotalInterstitialAdTime));
        Assert.Equal([3, 15, 1, 1, 1], new[] { "i12", "i14", "i9", "i31", "i19" }.Select(Today));
    }

    [Fact]
    public void AnAdvertisementThatIsNotReadyHoldsNobodyUp()
    {
        Begin($$"""{ {{Soon}} {} }""");
        // Without a network nothing can be loaded. The game must start at once, and the miss is
        // counted both in the sequence of failures and in the day.
        World.Current.Device.IsNetworkReachable = false;
        StartWithAd(SolitaireType.CLASSIC_GOLF);
        Assert.Equal((SolitaireType.CLASSIC_GOLF, 1), (session.Game.SolitaireType, Manager.GameManagerData.InterFailedInSequence));
        Assert.Equal(1, Today(DailyColumn.NoInternetToday));
    }

    [Fact]
    public void RewardsAreEarnedByWatchingToTheEnd()
    {
        Begin("""{"ads": {"rewarded": [{}, {"showError": "1, Too late"}, {"throws": "broken"}, {"micros": 80}]} }""");
        var rewards = Manager.ThemesRewardsManager;
        // Set before Initialize, so that the rewards are worked out with enough wins for levels 1
        // and 2 to be claimed.
        Manager.GameManagerData.GamesWinCountForRewards = 100;
        rewards.Initialize();
        // Closing after about 4 seconds earns nothing, and after about 5 the reward is granted.
        // The two rounds with 0 are the advertisements that fail or throw, where nothing is on the
        // screen.
        foreach (var (seconds, granted) in new[] { (4, 0), (0, 0), (0, 0), (5, 1) })
        {
            Manager.AdsManager!.GetRewardedAd();
            // Gives the requested advertisement time to load before it is claimed.
            session.Pass(1.1f);
            rewards.LevelRewardClaimRequest(1, ThemesRewardClaimOrigin.THEMES_SCREEN);
            session.Pass(seconds + 0.1f);
            Assert.Equal(seconds > 0, Manager.AdsManager.RewardAdIsShowing);
            session.PressKey(Key.Escape);

            // The reward takes a moment, and the buttons of others are still there.
            rewards.LevelRewardClaimRequest(2, ThemesRewardClaimOrigin.THEMES_SCREEN);
            session.Pass(1);
            Assert.False(Manager.AdsManager.RewardAdIsShowing);
            Assert.Equal(granted, Usage.NumberOfThemesRewardGranted);
        }
        // Only level 1 is stored, although level 2 was asked for in every round while the first
        // claim was still being settled.
        Assert.Equal("1", store.GetText(SaveLoadManager.SAVED_CLAIMED_REWARDS_NUMBERS_PREF));
        Manager.AdsManager!.ShowRewardedAd(RewardAdType.THEMES_REWARD); // It has vanished.
        Assert.Equal(2, Today(DailyColumn.RewardsToday));
        // All four rounds were opportunities, but only the last was granted, and it alone brought
        // its 80.
        Assert.Equal((4, 1, 80), (Usage.NumberOfRewardOpportunities, Usage.NumberOfRewardGranted, Manager.GameManagerData.ThemesRewardReU));
    }

    [Fact]
    public void ExpectedRevenueGivesWayToThePaidOne()
    {
        BeginInRussia("""{"network": "unityads", "micros": 450}""");
        StartWithAd(SolitaireType.CLASSIC_GOLF);
        // The payment is reported some time after the advertisement has started. The amount must
        // then be 450 and not 450 on top of an estimate.
        session.WaitFor(() => Manager.GameManagerData.ReU > 0);
        Assert.Equal((450, 450, 450), (Today("i2"), Today("m17"), Manager.GameManagerData.ReU));
        Assert.Equal((1, 450), (Usage.InterWatchedUnityTotal, Usage.InterRevUnityTotal));

        Assert.True(Manager.PlayerNotCapableOfLoadingRewardAd);
    }

    [Fact]
    public void ABannerEarnsForTheGameOnTheTable()
    {
        Begin("{}");
        session.Start(new GameStartupData { SolitaireType = SolitaireType.VEGAS_1_CARD, PlayMode = PlayMode.SOLVABLE, SeedNumber = 1 });
        // Names no game, so the revenue has to be credited to the Vegas game on the table: 70 for
        // the day and 70 in the statistics of that game.
        Singletons.Instance.AnalyticsManager.SendPaidAdEvent(AdType.BANNER, 70, "usd", "", "", "", null, "");
        Assert.Equal((70, 70, 1), (Today("t23"), Today("g88"), Today("b4")));
        Assert.Equal((70, 70), (session.Statistics.BanReU, session.Statistics.IntTotalRandomRev));
    }

    /// <summary>
    /// The case of the currency does not matter. Euros count as an advertisement without revenue.
    /// Onboarding appears under no kind of deal, yet its 9 still goes into the total of the game
    /// type.
    /// </summary>
    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.NUMBERED, "USD", PellixDealKind.Random, 9, 1)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.SOLVABLE, "usd", PellixDealKind.Solvable, 9, 1)]
    [InlineData(SolitaireType.MEMORY, PlayMode.RANDOM, "usd", PellixDealKind.AlwaysSolvable, 9, 1)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.DAILY_CHALLENGE, "EUR", PellixDealKind.DailyChallenge, 0, 1)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.ONBOARDING, "usd", PellixDealKind.Solvable, 0, 0)]
    public void InterstitialsCountByTheKindOfDeal(SolitaireType type, PlayMode mode, string currency, PellixDealKind kind, long revenue, int interstitials)
    {
        Begin("{}");
        var statistics = Singletons.Instance.StatisticsManager;
        statistics.RecordAdWatched(type, mode, currency, 9, AdType.INTERSTITIAL);
        var kinds = Enum.GetValues<PellixDealKind>().ToDictionary(each => each, statistics.GetTotalsSoFarForPellix);
        Assert.Equal((revenue, interstitials), (kinds[kind].Revenue, kinds[kind].Interstitials));
        // The sums over all kinds equal the one expected kind, so nothing was counted twice or
        // under another kind.
        Assert.Equal((revenue, interstitials), (kinds.Values.Sum(totals => totals.Revenue), kinds.Values.Sum(totals => totals.Interstitials)));
        Assert.Equal(currency == "EUR" ? 0 : 9, statistics.GetTotalRevBySolitaireTypeForPellix(type));
    }

    /// <summary>
    /// Each position stands for one purpose. "1011" suffices without the second, while "1101" fails
    /// for want of the third; a text that is too short to reach it fails too.
    /// </summary>
    [Theory]
    [InlineData("1011", true)]
    [InlineData("1101", false)]
    [InlineData("1", false)]
    [InlineData("0", false)]
    [InlineData("", true)]
    public void ConsentIsReadByPurpose(string purposes, bool isEnough)
    {
        // Written before Begin, so that the session finds the consent when it starts.
        store.Set("IABTCF_TCString", "consent");
        store.Set("IABTCF_PurposeConsents", purposes);
        Begin("{}");
        Assert.Equal(isEnough, Manager.CanServePersonalizedAds());
    }

    [Fact]
    public void LeavingDuringAnAdvertisementIsKnown()
    {
        BeginInRussia("""{"network": "ironsource"}""");
        StartWithAd(SolitaireType.CLASSIC_GOLF);
        // The focus is lost while the advertisement is still running, which is what makes the
        // reason for leaving DURING_INTER_AD.
        session.SetFocus(false);
        Assert.Equal((ExitReason.DURING_INTER_AD, 214), (Manager.GameManagerData.LastExitReason, Today("m19")));
        Pellix.UpdateDailyEvent(PellixOccasion.SERVER_ASKS);
        // A later occasion replaces the value of the exit: 214 becomes 255.
        Assert.Equal(255, Today("m19"));
    }
}

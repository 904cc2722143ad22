using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

/// <summary>When advertisements are wanted, what follows each outcome, and where their revenue goes.</summary>
public sealed class AdvertisementTests : IDisposable
{
    private readonly Session session = new(new Store());
    private readonly ScriptedAds ads = new();

    public AdvertisementTests()
    {
        session.Pass(6);
        Manager.AdsManager = ads;
    }

    public void Dispose() => session.Dispose();

    private GameManager Manager => session.Manager;
    private GameManagerSnapshotData Usage => Manager.GameManagerSnapshotData;
    private static PellixManager Pellix => Singletons.Instance.PellixManager!;

    private static long Today(DailyColumn column) => Pellix.GetCurrentDailyEvent()![column];
    private static long Today(string name) => (long)NamedValues.Parse(Pellix.GetCurrentDailyEvent()!.ToJson()).Find(entry => entry.Name == name).Value!;

    [Theory]
    [InlineData(119, false)]
    [InlineData(121, true)]
    public void InterstitialsKeepTheirDistance(float secondsSinceLast, bool isWanted)
    {
        ads.SecondsSinceLastAd(secondsSinceLast);
        Assert.Equal(isWanted, Manager.ShouldShowInterstitialAd(wasGameWon: true, previousGameWasOnboarding: false));
        Assert.False(Manager.ShouldShowInterstitialAd(wasGameWon: true, previousGameWasOnboarding: true));
        ads.SdkInitalized = false;
        Assert.False(Manager.ShouldShowInterstitialAd(wasGameWon: true, previousGameWasOnboarding: false));
    }

    [Fact]
    public void TheNextGameWaitsForTheAdvertisementAndComesWhateverHappensToIt()
    {
        foreach (var end in new Action[]
        {
            () => Manager.InterstitialAdClosed("5450213213286189855", ""),
            () => Manager.AdFailedToShow(AdType.INTERSTITIAL, "No Fill today"),
            Manager.NoAdWasShown,
        })
        {
            var before = session.Game;
            session.Start(GameStartupData.SetNewGame(SolitaireType.KLONDIKE_1_CARD));
            Assert.Equal("show interstitial", ads.Asked[^1]);
            session.Start(GameStartupData.SetNewGame(SolitaireType.CLASSIC_GOLF));
            Assert.Same(before, session.Game);
            session.Sleep(15);
            end();
            session.Pass(0.6f);
            Assert.Equal(SolitaireType.KLONDIKE_1_CARD, session.Game.SolitaireType);
            Assert.NotSame(before, session.Game);
        }
        Assert.Equal((3, 15), (Usage.NumberOfInterstitialsOpportunities, Usage.TotalInterstitialAdTime));
        Assert.Equal([3, 15, 1, 1, 1], new[] { "i12", "i14", "i9", "i31", "i19" }.Select(Today));
    }

    [Fact]
    public void AnAdvertisementThatIsNotReadyHoldsNobodyUp()
    {
        ads.IsReady = false;
        ads.LastInterAdLoadFailReasonForPellix = "network error";
        session.Start(GameStartupData.SetNewGame(SolitaireType.CLASSIC_GOLF));
        Assert.Equal((SolitaireType.CLASSIC_GOLF, 1), (session.Game.SolitaireType, Manager.GameManagerData.InterFailedInSequence));
        Assert.Equal(1, Today(DailyColumn.NoInternetToday));
    }

    [Fact]
    public void RewardsAreEarnedByWatchingToTheEnd()
    {
        var rewards = Manager.ThemesRewardsManager!;
        Manager.GameManagerData.GamesWinCountForRewards = 100;
        rewards.Initialize();
        Watch(isEarned: false);
        Assert.Equal((1, 0), (Usage.NumberOfRewardOpportunities, Usage.NumberOfThemesRewardGranted));

        // One that never shows counts as closed.
        Claim();
        Manager.AdFailedToShow(AdType.REWARDED, "");
        session.Pass(1);
        Assert.Equal(0, Usage.NumberOfThemesRewardGranted);

        Watch(isEarned: true);
        Assert.Equal((3, 1, 1), (Usage.NumberOfRewardOpportunities, Usage.NumberOfThemesRewardGranted, Usage.NumberOfRewardGranted));
        Assert.Equal("load reward", ads.Asked[^1]);

        // Who can't be shown any isn't made to wait.
        ads.Mediation = MediationProduct.IS;
        Manager.ShowRewardAdForThemesReward();
        Assert.Equal(3, Usage.NumberOfRewardOpportunities);

        void Claim()
        {
            rewards.LevelRewardClaimRequest(1, ThemesRewardClaimOrigin.THEMES_SCREEN);
            session.Pass(0.1f);
            Assert.Equal("show THEMES_REWARD", ads.Asked[^1]);
        }

        void Watch(bool isEarned)
        {
            Claim();
            if (isEarned) Manager.RewardEarned(RewardAdType.THEMES_REWARD);
            Manager.RewardAdClosed(RewardAdType.THEMES_REWARD);
            session.Pass(1);
        }
    }

    [Fact]
    public void ExpectedRevenueGivesWayToThePaidOne()
    {
        ads.Mediation = MediationProduct.IS;
        Pellix.IncrementInterstitialWacthed("unityads", "");
        Pellix.AddEstimatedInterstitialAdRevenue(300, "unityads", "");
        Pellix.RemoveEstimatedInterstitialAdRevenue();
        Pellix.RemoveEstimatedInterstitialAdRevenue();
        Singletons.Instance.AnalyticsManager!.SendPaidAdEvent(AdType.INTERSTITIAL, 450, "USD", "", "", "", null, "unityads");
        Assert.Equal((450, 450, 450), (Today("i2"), Today("m17"), Manager.GameManagerData.ReU));
        Assert.Equal((1, 450), (Usage.InterWatchedUnityTotal, Usage.InterRevUnityTotal));
    }

    [Fact]
    public void ABannerEarnsForTheGameOnTheTable()
    {
        session.Start(new GameStartupData { SolitaireType = SolitaireType.VEGAS_1_CARD, PlayMode = PlayMode.SOLVABLE, SeedNumber = 1 });
        Manager.NoAdWasShown();
        session.Pass(1);
        Singletons.Instance.AnalyticsManager!.SendPaidAdEvent(AdType.BANNER, 70, "usd", "", "", "", null, "");
        Assert.Equal((70, 70, 1), (Today("t23"), Today("g88"), Today("b4")));
        Assert.Equal((70, 70), (session.Statistics.BanReU, session.Statistics.IntTotalRandomRev));
    }

    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.NUMBERED, "USD", PellixDealKind.Random, 9, 1)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.SOLVABLE, "usd", PellixDealKind.Solvable, 9, 1)]
    [InlineData(SolitaireType.MEMORY, PlayMode.RANDOM, "usd", PellixDealKind.AlwaysSolvable, 9, 1)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.DAILY_CHALLENGE, "EUR", PellixDealKind.DailyChallenge, 0, 1)]
    [InlineData(SolitaireType.KLONDIKE_1_CARD, PlayMode.ONBOARDING, "usd", PellixDealKind.Solvable, 0, 0)]
    public void InterstitialsCountByTheKindOfDeal(SolitaireType type, PlayMode mode, string currency, PellixDealKind kind, long revenue, int interstitials)
    {
        var statistics = Singletons.Instance.StatisticsManager;
        statistics.RecordAdWatched(type, mode, currency, 9, AdType.INTERSTITIAL);
        var kinds = Enum.GetValues<PellixDealKind>().ToDictionary(each => each, statistics.GetTotalsSoFarForPellix);
        Assert.Equal((revenue, interstitials), (kinds[kind].Revenue, kinds[kind].Interstitials));
        Assert.Equal((revenue, interstitials), (kinds.Values.Sum(totals => totals.Revenue), kinds.Values.Sum(totals => totals.Interstitials)));
        Assert.Equal(currency == "EUR" ? 0 : 9, statistics.GetTotalRevBySolitaireTypeForPellix(type));
    }

    [Theory]
    [InlineData("1011", true)]
    [InlineData("1101", false)]
    [InlineData("1", false)]
    [InlineData("0", false)]
    [InlineData("", true)]
    public void ConsentIsReadByPurpose(string purposes, bool isEnough)
    {
        World.Current.Store.Set("IABTCF_TCString", "consent");
        World.Current.Store.Set("IABTCF_PurposeConsents", purposes);
        Manager.CallGetGdprConsent();
        Assert.Equal(isEnough, Manager.CanServePersonalizedAds());
    }

    [Fact]
    public void LeavingDuringAnAdvertisementIsKnown()
    {
        ads.Mediation = MediationProduct.IS;
        Pellix.IncrementInterstitialWacthed("ironsource", "");
        ads.InterstitialAdIsShowing = true;
        session.SetFocus(false);
        Assert.Equal((ExitReason.DURING_INTER_AD, 214), (Manager.GameManagerData.LastExitReason, Today("m19")));
        Pellix.UpdateDailyEvent(PellixOccasion.SERVER_ASKS);
        Assert.Equal(255, Today("m19"));
    }
}

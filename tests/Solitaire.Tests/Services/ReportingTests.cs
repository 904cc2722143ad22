/*
 * Plays wins, payments, errors and install data into a running session and compares the lines that
 * reach the analytics, attribution, social and crash services. The constructor starts one session
 * for each test, and the services keep their lines in Sent lists under Outside. Some of the
 * services become ready only as time passes, so tests either call StartServices first or check
 * what is held back until then. Goals reduces such a list to the names of the goals in it.
 */
using Calyra.Engine;

namespace Calyra.Solitaire.Tests;

/// <summary>Events, goals and the origin of the install, up to the services that get them.</summary>
public sealed class ReportingTests : IDisposable
{
    private readonly Store store = new();
    private readonly Session session;

    /// <summary>
    /// The size comes back in the crash report as "900x1280 L", with the shorter side first.
    /// </summary>
    public ReportingTests() => session = new Session(store, width: 1280, height: 900);

    public void Dispose() => session.Dispose();

    private static OutsideServices Outside => Singletons.Instance.Outside;
    private static FirebaseAnalyticsManager Analytics => Singletons.Instance.AnalyticsManager;
    private GameManagerData Install => session.Manager.GameManagerData;

    // All services are ready by then.
    private void StartServices() => session.Pass(6);

    [Fact]
    public void EventsCarryTheirValuesInTheFormOfTheService()
    {
        var heard = Outside.Analytics.Sent.Count;
        // A manager that hasn't been initialized must send nothing, so the count stays the same.
        new FirebaseAnalyticsManager().SendResetVegasScoreEvent();
        Assert.Equal(heard, Outside.Analytics.Sent.Count);

        Analytics.InitializeAnalyticsAndCrashlytics();
        // Counted after the initialization, so that lines it may send itself are skipped in the
        // comparison.
        var before = Outside.Analytics.Sent.Count;
        // Comes back as solver_times_used_total in both solver events, as a bare 7 where the other
        // values are in quotes.
        session.Manager.GameManagerSnapshotData.SolverTimesUsed = 7;
        Analytics.SendGameEndedEvent(new GameStartupData { SolitaireType = SolitaireType.KLONDIKE_1_CARD, PlayMode = PlayMode.RANDOM, SeedNumber = 12345 },
            new InGameStatistics(SolitaireType.KLONDIKE_1_CARD, new ScoreRules()) { Timer = 61, Hints = 2, Undos = 3 }, wasGameWon: true);
        // 2.1 seconds are reported as "3", so the time is rounded up.
        Analytics.SendSolverLoadingAdClosedEvent(SolitaireType.KLONDIKE_1_CARD, 2.1f);
        Analytics.SolverPlayerUsageEvent(SolitaireType.KLONDIKE_1_CARD, 1, SolverWindowCloseReason.END_GAME_WIN, 1, 2, 3, 4);
        // The pair 2 and 4 becomes level number "205".
        Analytics.SendJourneyLevelWonEvent(2, 4, "x");
        // Without a target the event still goes out, with "none" in its place.
        Analytics.SendShareEvent(null);
        // Changing an option turns it over. Sound was on, so the new value sent is "False".
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.SOUND_ON);
        Assert.Equal(
        [
            """{"event":"game_ended","parameters":{"solitaire_type":"KLONDIKE_1_CARD","play_mode":"RANDOM","game_won":"1","seed_number":"12345","game_time":"61","challenge_id":"0","game_hints":"2","game_undos":"3","game_orientation":"3"}}""",
            """{"event":"solver_loading_ad_closed","parameters":{"solitaire_type":"KLONDIKE_1_CARD","game_time":"3","solver_times_used_total":7}}""",
            """{"event":"solver_player_used","parameters":{"solitaire_type":"KLONDIKE_1_CARD","solver_times_used_in_game":"1","solver_close_reason":"3","solver_forward_taps":"1","solver_backward_taps":"2","solver_autoplay_taps":"3","solver_pause_taps":"4","solver_times_used_total":7}}""",
            """{"event":"journey_level_won","parameters":{"journey_level_number":"205","journey_level_id":"x"}}""",
            """{"event":"share","parameters":{"share_target":"none"}}""",
            """{"event":"option_change","parameters":{"option_type":"SOUND_ON","option_new_value":"False"}}""",
        ], Outside.Analytics.Sent.Skip(before));
        Assert.Contains("""{"key":"game_layout_dim","value":"900x1280 L"}""", Outside.CrashReporter.Sent);
        Assert.Contains($$"""{"user":"{{Install.LongPlayerId}}"}""", Outside.CrashReporter.Sent);
    }

    [Fact]
    public void UncaughtExceptionsReachTheCrashReporterAndTheLog()
    {
        // The sink is set only after the services have started, so the log holds what comes from
        // then on. It is static and has to be cleared even if the test fails, or later tests would
        // write into this list.
        var log = new List<string>();
        StartServices();
        Log.Sink = (_, line) => log.Add(line);
        try
        {
            // Thrown inside a frame, not here. Pass has to return as usual, since an exception
            // that got through it would fail the test.
            World.Current.Post(() => throw new InvalidOperationException("broken"));
            session.Pass(0.1f);
        }
        finally
        {
            Log.Sink = null;
        }
        Assert.Contains(log, line => line.Contains("broken"));
        Assert.Contains(Outside.CrashReporter.Sent, line => line.Contains("broken") && line.EndsWith("\"fatal\":true}"));
    }

    /// <summary>
    /// Split at the quotes, a line such as {"event":"tar_first_win" has its fourth piece, index 3,
    /// as the name. The event of the first opening is left out because it depends on neither wins
    /// nor payments.
    /// </summary>
    private static string[] Goals(IReadOnlyList<string> sent) =>
        [.. sent.Where(line => line.Contains("\"tar_")).Select(line => line.Split('"')[3]).Where(name => name != Constants.FIRST_OPEN_EVENT_NAME)];

    /// <summary>
    /// Days count from 0, so day 1 is still within the first two days and day 2 only within seven.
    /// A goal belongs to exactly one win: the 30th sends it, the 31st nothing. The services differ:
    /// attribution isn't told of the two-day goal, and only analytics hears of a second win.
    /// </summary>
    [Theory]
    [InlineData(1, 30, "tar_won30in2 tar_won30in7", "tar_won30in7", "tar_won30in2 tar_won30in7")]
    [InlineData(2, 30, "tar_won30in7", "tar_won30in7", "tar_won30in7")]
    [InlineData(1, 31, "", "", "")]
    [InlineData(0, 1, "tar_first_win", "tar_first_win", "tar_first_win")]
    [InlineData(0, 2, "tar_second_win", "", "")]
    public void WinsAreGoalsOnTheDaysThatCount(int day, int win, string analytics, string attribution, string social)
    {
        StartServices();
        session.Sleep(day * 86400);
        // One less than wanted, because Win adds the last: for 30 the count starts at 29.
        Install.NumberOfTotalWinsFromInstall = win - 1;
        session.Win();
        // Joined in the order of sending, so the order of the goals is checked as well.
        Assert.Equal([analytics, attribution, social], new[] { Outside.Analytics.Sent, Outside.Attribution.Sent, Outside.SocialNetwork.Sent }
            .Select(sent => string.Join(' ', Goals(sent))));
    }

    [Fact]
    public void GoalsWaitForEachServiceAndRevenueTiersAreReachedOnce()
    {
        // Keeps one service away while the others start, so that its goals have to wait longer.
        Outside.SocialNetwork.IsAvailable = false;
        Install.CachedRegion = "US";
        // Created for what its constructor does; the object itself isn't needed.
        _ = new FirebaseRemoteConfigManager();
        Pay(0.15, AdType.BANNER);
        Pay(0.10, AdType.INTERSTITIAL);
        Pay(0.10, AdType.INTERSTITIAL);
        // The 0.35 dollars are paid before the services are ready, so no goal may have left yet.
        Assert.Empty(Goals(Outside.Analytics.Sent));

        StartServices();
        // Three payments, but the tier is reported once.
        Assert.Equal(["tar_tier1_d0_7"], Goals(Outside.Analytics.Sent));
        Assert.Equal(["tar_tier1_d0_7"], Goals(Outside.Attribution.Sent));
        Outside.SocialNetwork.IsAvailable = true;
        // The late service is started by hand and must still get the goal that the others had long
        // before.
        Singletons.Instance.FacebookManager.Initialize();
        session.Pass(5);
        Assert.Equal(["tar_tier1_d0_7"], Goals(Outside.SocialNetwork.Sent));
    }

    /// <summary>
    /// Amounts travel in millionths: 0.15 dollars become 150,000. Rounding matters because the cast
    /// cuts off decimals, and a product just below a whole number would lose one.
    /// </summary>
    private static void Pay(double dollars, AdType type, string currency = "USD") =>
        Analytics.SendPaidAdEvent(type, (long)Math.Round(dollars * 1_000_000), currency, "PRECISE", "unit", "adapter", null, "");

    [Fact]
    public void TheOriginOfAnInstallIsTakenOnceAndAgainOnTheSecondDay()
    {
        var usage = session.Manager.GameManagerSnapshotData;
        var tracking = World.Current.Root.FindAll<OurConversionTracking>().Single();
        // Cleared first, so that the true checked below has to come from the call.
        Install.ShouldSendPellixMetadata = false;
        tracking.onConversionDataSuccess("""{"af_status":"Non-organic","campaign":"","campaign_id":"c1","adgroup":"null","adgroup_name":"g","af_cpi":"0.35","cost_cents_USD":12.5,"af_cost_value":"much"}""");
        // Costs are kept in millionths of a dollar: "0.35" gives 350,000, and 12.5 cents, or 0.125
        // dollars, give 125,000. A text that is no number, such as "much", gives 0.
        Assert.Equal((350_000, 125_000, 0), (usage.AttCpi, usage.AttCostCentUsd, usage.AttCostValue));
        // The campaign arrives empty and ends up with the same value as its id, which fills the
        // gap.
        Assert.Equal(("YzE=", "YzE=", "Zw=="), (usage.AttCampaign, usage.AttCampaignId, usage.AttAdGroup));
        Assert.True(Install is { IsOrganic: false, IsAttDataSet: true, ShouldSendPellixMetadata: true });

        // Still the first day, so a second answer changes nothing.
        tracking.onConversionDataSuccess("""{"campaign":"other"}""");
        Assert.Equal("YzE=", usage.AttCampaign);

        session.Sleep(86400);
        // Sleep only moves the clock. Starting a game lets frames go by on the new day, before the
        // next answer comes.
        session.Start(GameStartupData.SetNewGame(SolitaireType.KLONDIKE_1_CARD));
        tracking.onConversionDataSuccess("""{"campaign":"other","af_status":"ORGANIC"}""");
        Assert.Equal("b3RoZXI=", usage.AttCampaign);
        Assert.True(Install.IsOrganic);
    }

    [Fact]
    public void PaidAdvertisementsTellTheAttributionServiceTheirNetwork()
    {
        // 1500 millionths are sent as "0.0015", the precision in lower case, the unit without what
        // stands before the slash, and the network as the middle part of its dotted name.
        Singletons.Instance.MmpEventsManager.SendPaidAdEvent(true, AdType.REWARDED, 1500, "USD", "Estimated", "app/77", "Com.AppLovin.Bidding");
        var sent = Outside.Attribution.Sent[^1];
        Assert.StartsWith("""{"event":"impression","values":{"revenue":"0.0015","revenue_precision":"estimated","country":"WW","network_name":"applovin","ad_unit":"77",""", sent);
        Assert.Contains(Singletons.Instance.SessionController.SessionId, sent);
    }
}

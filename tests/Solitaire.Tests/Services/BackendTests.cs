/*
 * Runs the program against a LocalServer that records every request as an arrival and replies with
 * whatever its Answer returns. Start points the settings at that server before it creates the
 * session, and with null for the remote values it leaves the program without addresses. Requests
 * take time, so tests wait for a sign in the installation data or the store and only then compare
 * addresses and bodies. The day's counters are read back from the store through Today, under their
 * stored names.
 */
using System.Text;
using System.Text.Json;
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>What our own server gets to hear, and what it changes.</summary>
public sealed class BackendTests : IDisposable
{
    private readonly LocalServer server = new();
    private readonly Store store = new();
    private Session session = null!;

    /// <summary>
    /// The session goes before the server it talks to. The settings are static and are cleared
    /// last, so that the next test starts without addresses.
    /// </summary>
    public void Dispose()
    {
        session?.Dispose();
        server.Dispose();
        Settings.Current = null;
    }

    private PellixManager Pellix => Singletons.Instance.PellixManager;
    private GameManagerData Install => session.Manager.GameManagerData;

    /// <param name="remote">What the server answers to those who ask for something, null for a program without addresses.</param>
    private void Start(string? remote = """{"is_pellix_active":true}""", DateTime? time = null)
    {
        // Topics get an empty answer with status 200, everything else gets the remote values. When
        // remote is null no address is set, so the missing text is never asked for.
        server.Answer = target => (200, target.StartsWith("/topics") ? "" : remote!);
        if (remote is not null)
            Settings.Current = new Settings
            {
                PellixAddress = server.Address + "api/v1/", EventStreamAddress = server.Address, EventStreamUser = "user", EventStreamPassword = "secret",
                RemoteConfigAddress = server.Address + "remote.json", ServerAddress = server.Address, ServerKey = "key",
            };
        session = new Session(store, time, width: 1280, height: 900);
    }

    private void FetchRemoteValues()
    {
        // Zero marks the values as not yet fetched, so the wait ends only with a new answer and
        // not with an earlier one.
        Install.RemoteConfigRetrievedEpoch = 0;
        session.WaitFor(() => Install.RemoteConfigRetrievedEpoch > 0);
    }

    /// <summary>The stored values of the present day under their stored names.</summary>
    private Dictionary<string, JsonElement> Today()
    {
        // The order matters: the event takes in the latest counts, the list is written to the
        // store, and only then is it read. The present day is the last entry.
        Pellix.UpdateDailyEvent(PellixOccasion.SERVER_ASKS);
        Pellix.SavePellixEventsList();
        return JsonDocument.Parse(store.GetText("SAVED_PELLIX_EVENTS_LIST")).RootElement.GetProperty("dailyList").EnumerateArray().Last()
            .EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value);
    }

    /// <summary>
    /// The pattern always matches; it only gives the result of Today a name, so the day is updated
    /// and saved once for all the names. A name that is not stored throws.
    /// </summary>
    private int[] Numbers(params string[] names) => Today() is var today ? [.. names.Select(name => today[name].GetInt32())] : [];

    /// <summary>
    /// The counters travel as one text inside the first record, parted by commas, so an index here
    /// is a place in that line.
    /// </summary>
    private static string[] ValuesOf(LocalServer.Arrival arrival) =>
        JsonDocument.Parse(arrival.Body).RootElement.GetProperty("records")[0].GetProperty("value").GetString()!.Split(',');

    [Fact]
    public void ADayCountsItsGamesOnceHoweverOftenThePlayerComesBack()
    {
        Start(remote: null);
        session.TapStock();
        Assert.Equal([1, 1, 1, 1, 1], Numbers("m5", "m9", "m11", "t10", "g3"));

        session.Dispose();
        // Twenty minutes later it is still the same day, and the same game comes back. No counter
        // may move.
        Start(remote: null, session.Now.AddMinutes(20));
        session.TapStock();
        Assert.Equal([1, 1, 1, 1, 1], Numbers("m5", "m9", "m11", "t10", "g3"));

        // A whole day passes. Then m9 and m11 begin again at 1, m5 goes on to 2, and g3 is 0
        // because only the Spider game was played on the new day.
        session.Sleep(86400);
        session.Start(GameStartupData.SetNewGame(SolitaireType.SPIDER_SUIT4));
        session.TapStock();
        Assert.Equal([2, 1, 2, 1, 1, 0, 2], Numbers("m5", "m9", "m10", "m11", "m3", "g3", "m4"));
        Assert.Equal(1, Numbers("g27")[0]);

        // Each game is of one kind.
        Assert.Equal(2, Numbers("t5", "t15", "t25", "t35", "t45", "t55").Sum());
        // Without addresses nothing may have been sent, however much was counted.
        Assert.Empty(server.Arrivals);
    }

    [Fact]
    public void LeavingBeforeAVegasDealTakesNoTimeBack()
    {
        Start(remote: null);
        session.TapStock();
        session.Pass(20);
        session.Manager.StartGameRequested(GameStartupData.SetNewGame(SolitaireType.VEGAS_1_CARD));
        // Leaves while the Vegas game has been requested but not dealt. The 20 seconds already
        // played must remain in the day; the range allows for rounding.
        session.SetFocus(false);
        Assert.InRange(Numbers("t4")[0], 19, 21);
    }

    [Fact]
    public void ADayTravelsAsALineWithAllItsValuesInTheirPlaces()
    {
        Start();
        session.TapStock();
        FetchRemoteValues();
        // The id is set once the server has acknowledged the day, so the arrival is certain to be
        // there.
        session.WaitFor(() => Install.PellixLastSentDailyEventChangeId > 0);

        // Four of them for each game.
        var stored = Today();
        // A new game type adds four values and changes this count by itself; any other new column
        // has to be added to 272.
        Assert.Equal(272 + 4 * Enum.GetValues<SolitaireType>().Length, stored.Count);
        var sent = server.To("/topics/daily-v4-a0").Single();
        Assert.Equal(("application/vnd.kafka.json.v2+json", "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes("user:secret"))),
            (sent.ContentType, sent.Authorization));
        Assert.StartsWith($$"""{"records":[{"key":"{{Install.LongPlayerId}}0","value":"4,{{Install.LongPlayerId}},""", sent.Body);
        var values = ValuesOf(sent);
        // The line has one value fewer than the stored day.
        Assert.Equal(stored.Count - 1, values.Length);
        // The places count from 1, hence the subtraction below. They guard the order: a column
        // that slips in between would move all those after it.
        foreach (var (name, place) in new[] { ("m9", 11), ("m11", 13), ("m19", 21), ("t10", 217), ("g3", 274) })
            Assert.Equal(stored[name].ToString(), values[place - 1]);
        Assert.Equal("1", values[7]);
    }

    [Fact]
    public void TheDaysKeyIsPlayerAndDay()
    {
        var day = new PellixDailyJsonDataV4 { [DailyColumn.PlayerId] = 17, [DailyColumn.PlayerDay] = 5 };
        // Player 17 and day 5 are simply joined to "175". The batch does not enter the key, so
        // later batches of the same day share it.
        Assert.Equal("175", day.ToMessage(batch: 1).Key);
    }

    [Fact]
    public void TheInstallIsDescribedAtOnceAndAgainWhenAllIsKnown()
    {
        Start();
        FetchRemoteValues();
        // The first description goes out at once. Then time has to pass before the second, and
        // version 4 marks that one as acknowledged.
        session.WaitFor(() => Install.WasFirstEverMetadataSent);
        session.Pass(6);
        session.WaitFor(() => Install.PellixLastSentMetadataVersion == 4);
        var sent = server.To("/topics/metadata-v4-a0").Select(ValuesOf).ToList();
        Assert.All(sent, values => Assert.Equal((47, "1"), (values.Length, values[13])));
        // The third value tells the two apart: 0 for the first description, 1 for the complete
        // one.
        Assert.Equal(["0", "1"], sent.Select(values => values[2]));
        // Once both are acknowledged, neither a waiting event nor the wish to send one may remain.
        Assert.False(store.Has("SAVED_PELLIX_METADATA_EVENT") || Install.ShouldSendPellixMetadata);
    }

    /// <summary>
    /// Adds a deal first, so that the day has a change worth sending, and returns how many batches
    /// reached the server: 1 when it was sent, 0 when it was skipped.
    /// </summary>
    private int SendBatch()
    {
        var before = server.To("/topics/daily").Count();
        Pellix.IncrementDailyDeals();
        Pellix.UpdateAndSendEvents(PellixOccasion.SERVER_ASKS);
        session.WaitFor(() => !Pellix.IsSendingDays);
        return server.To("/topics/daily").Count() - before;
    }

    [Fact]
    public void BusyDaysSkipEverySecondBatchAndOnlyRefusalsAreGoals()
    {
        Start();
        // Keeps the description of the installation out of the way, as only days are counted here.
        Install.WasFirstEverMetadataSent = true;
        FetchRemoteValues();
        session.WaitFor(() => Install.PellixLastSentDailyEventChangeId > 0);
        Install.PellixNumberOfBatchesSentThisPlayerDay = 30;
        // After 30 batches the 31st is sent, the 32nd skipped, the 33rd sent and the 34th skipped.
        // The numbers of the range are not passed on; it only sets the four calls.
        Assert.Equal([1, 0, 1, 0], Enumerable.Range(31, 4).Select(_ => SendBatch()));

        const string Failure = """{"event":"pellix_send_daily_fail","parameters":{}}""";
        session.Pass(6);
        // Goes back below the busy limit, so that the following batches are not skipped.
        Pellix.ResetNumberOfBatchesSentToday();
        var acknowledged = Install.PellixLastSentDailyEventChangeId;
        // A refusal with status 500 is reported to analytics once.
        server.Answer = _ => (500, "");
        SendBatch();
        Assert.Single(Singletons.Instance.Outside.Analytics.Sent, Failure);
        // From here on there is no server to reach. That goes to the crash reporter and adds no
        // second failure to analytics. Dispose of the test calls this again, so the server has to
        // bear being closed twice.
        server.Dispose();
        Pellix.IncrementDailyDeals();
        Pellix.UpdateAndSendEvents(PellixOccasion.SERVER_ASKS);
        session.WaitFor(() => Singletons.Instance.Outside.CrashReporter.Sent.Any(line => line.Contains("daily error, result is ConnectionError")));
        Assert.Single(Singletons.Instance.Outside.Analytics.Sent, Failure);
        // Neither a refusal nor a lost connection counts as an acknowledgement, so the day stays
        // due to be sent.
        Assert.Equal(acknowledged, Install.PellixLastSentDailyEventChangeId);
    }

    [Fact]
    public void ADayThatWasAcknowledgedGoesOnAfterTheNextStart()
    {
        Start();
        FetchRemoteValues();
        session.WaitFor(() => Install.PellixLastSentDailyEventChangeId > 0);
        session.Dispose();
        Start(time: session.Now.AddMinutes(1));

        // Nothing has changed since the answer.
        Install.PellixLastSentDailyEventChangeId = Install.PellixCurrentDailyEventChangeId;
        Pellix.UpdateAndSendEvents(PellixOccasion.SERVER_ASKS);
        session.TapStock();
        Assert.Equal([1, 1], Numbers("m9", "m11"));
    }

    [Fact]
    public void DaysOfTheLastReleaseGoToTheirOwnTopicAndOlderOnesAreLetGo()
    {
        Start();
        FetchRemoteValues();
        session.WaitFor(() => Install.PellixLastSentDailyEventChangeId > 0);
        // Closed before the stored list is changed, as closing could write the list again over the
        // change.
        session.Dispose();
        var stored = store.GetText("SAVED_PELLIX_EVENTS_LIST");
        // Puts two older days in front of the present one. The comma at the end of the text needs
        // an entry after it, which the day sent above provides.
        store.Set("SAVED_PELLIX_EVENTS_LIST", stored.Insert(stored.IndexOf('[') + 1,
            """{"int1":2,"lastChangeId":99,"pid":1,"m3":1,"m7":"US"},{"int1":3,"lastChangeId":99,"pid":1,"m3":2,"m7":"US"},"""));
        Start(time: session.Now);
        session.TapStock();
        Pellix.UpdateAndSendEvents(PellixOccasion.SERVER_ASKS);
        session.WaitFor(() => !store.GetText("SAVED_PELLIX_EVENTS_LIST").Contains("\"int1\":2"));
        // Version 3 goes to its own topic, with player 1 and day 2 joined to the key "12". Version
        // 2 is only removed from the list.
        Assert.StartsWith("""{"records":[{"key":"12","value":"3,1,0,0,2,""", server.To("/topics/daily-v3").Single().Body);
        Assert.Empty(server.To("/topics/daily-v2"));
        Assert.Single(JsonDocument.Parse(store.GetText("SAVED_PELLIX_EVENTS_LIST")).RootElement.GetProperty("dailyList").EnumerateArray());
    }

    [Fact]
    public void ANewInstallSaysHelloAndIsToldWhetherToReport()
    {
        // The plain "1" is what the greetings get as their answer, and it switches reporting on.
        Start(remote: "1");
        session.WaitFor(() => store.Has("PING_0_SENT"));
        Assert.True(Install.CachedIsPellixActive);
        session.WaitFor(() => server.To("/api").Count() == 3);
        var id = Install.LongPlayerId;
        string Hello(string name, int status) => $"/api/v1/{name}?a=0&p={id}&l=en&i=70&t=1&v=-1&s={status}";
        // The three greetings may arrive in any order, so they are sorted; the names happen to be
        // alphabetical.
        Assert.Equal([Hello("first", 1), Hello("second", 1), Hello("zero", 0)], server.To("/api").Select(arrival => arrival.Target).Order());
    }

    [Fact]
    public void RequestsAreSignedAndTheServersWishesAreFulfilledOneByOne()
    {
        Start();
        FetchRemoteValues();
        // Waits for the three greetings, so that they carry the old player id and the count below
        // can only reach 5 through the two new requests.
        session.WaitFor(() => server.To("/api").Count() == 3);
        // A fixed id keeps the check value constant, since the signature depends on the player.
        Install.LongPlayerId = 17;
        Pellix.SendCmpError("formError != null", "3", "é");
        Install.CachedShouldPullPellix = true;
        // Mixes good and bad wishes: the name with spaces is trimmed, the repeated one is
        // fulfilled once, and "abc" and the number are passed over, which leaves goal_a and
        // goal_b.
        server.Answer = _ => (200, """
            {"sendMetadata":"true","co":"25","events":[{"name":" goal_a ","fi":true},{"name":"abc","fi":true},{"name":"goal_a","ap":true},{"name":5},{"name":"goal_b"}]}
            """);
        Singletons.Instance.PellixPullManager.PellixPull();
        session.WaitFor(() => Install.Co == 25 && server.To("/api").Count() == 5);
        const string Check = "185c5de2d2eedcd945c688446dc90ef7";
        Assert.Equal($"/api/v1/report2?a=0&p=17&i=70&m=&e1=Zm9ybUVycm9yICE9IG51bGw=&e2=Mw==&e3=w6k=&e4=Y21w&t=3&h={Check}", server.To("/api/v1/report2").Single().Target);
        Assert.Equal($"/api/v1/pull?p=17&a=0&i=70&d=0&h={Check}", server.To("/api/v1/pull").Single().Target);
        Assert.Equal(["goal_a", "goal_b"], session.Manager.TargetRevenueSentEvents);

        var pulls = Singletons.Instance.PellixPullManager;
        // When "events" is not a list the whole answer is dropped, so co stays at 25 and does not
        // become 30.
        pulls.ParseAndExecutePullResult("""{"events":7,"co":30}""");
        pulls.ParseAndExecutePullResult("no JSON");
        Assert.Equal(25, Install.Co);
        // Single bad entries in a proper list are only skipped. The rest of the answer still
        // counts, even with the number written as text.
        pulls.ParseAndExecutePullResult("""{"events":[{"name":"x"},3],"co":"31"}""");
        Assert.Equal(31, Install.Co);
    }

    /// <summary>
    /// Intervals are held between 20 and 3600, so 5 becomes 20 and 100000 becomes 3600. An
    /// unreadable one falls back to 120, or to 600 in RU, which has an interval of its own: 70 wins
    /// over 50. The region is trimmed and put in capitals, and an empty one becomes WW.
    /// </summary>
    [Theory]
    [InlineData("""{"interstitial_interval_seconds":5}""", "WW", 20)]
    [InlineData("""{"interstitial_interval_seconds":100000,"region_code":""}""", "WW", 3600)]
    [InlineData("""{"interstitial_interval_seconds":"soon"}""", "WW", 120)]
    [InlineData("""{"region_code":" ru ","interstitial_interval_seconds":50,"interstitial_rus_interval_seconds":70}""", "RU", 70)]
    [InlineData("""{"region_code":"ru","interstitial_rus_interval_seconds":"x"}""", "RU", 600)]
    public void RemoteValuesAreKeptWithinTheirLimits(string remote, string region, int interval)
    {
        Start(remote);
        FetchRemoteValues();
        var values = Singletons.Instance.RemoteConfigManager;
        Assert.Equal((region, interval), (values.PlayerRegion, values.IntervalBetweenAdsInSeconds));
        // The same values are kept with the installation, where the next start can find them
        // before any answer arrives.
        Assert.Equal((region, interval), (Install.CachedRegion, Install.CachedIntervalBetweenAdsInSeconds));
    }

    [Fact]
    public void RewardListsComeWithTheFirstAnswerOrNever()
    {
        Start("""{"rewards_ids":"604,3","rewards_wins":"1,2","ad_units":"1~2","interstitial_grace":"300,x"}""");
        FetchRemoteValues();
        var values = Singletons.Instance.RemoteConfigManager;
        Assert.Equal([604, 3], values.RewardsOrder);
        Assert.Equal([1, 2], values.WinsPerReward);
        // The 300 does not survive; what remains of "300,x" is a single 120.
        Assert.Equal([120], values.InterstitialFrequencyGraceIntervals);

        server.Answer = _ => (200, """{"rewards_ids":"3","rewards_wins":"9","interstitial_grace":"-1,50"}""");
        session.Manager.RetrieveRemoteConfigParameters();
        FetchRemoteValues();
        // The second answer brings other rewards, but the order from the first one stands. The
        // grace intervals do follow each answer, with -1 raised to 0.
        Assert.Equal([604, 3], values.RewardsOrder);
        Assert.Equal([0, 50], values.InterstitialFrequencyGraceIntervals);
    }

    [Fact]
    public void TheSnapshotHoldsTheWholeInstall()
    {
        Start();
        Singletons.Instance.SnapshotManager.Debug_SendSnapshot();
        session.WaitFor(() => server.To("/v1/sn9.php").Any());
        var (sent, player) = (server.To("/v1/sn9.php").Single(), Install.PlayerId);
        Assert.Equal($"/v1/sn9.php?n=-1&c=1&a=1&v=9&p={player}&i=70&h={CalyraCommon.ServerMD5Sum($"{player}-170")}", sent.Target);
        Assert.Equal("application/json", sent.ContentType);
        // The body arrives escaped as in an address and has to be unescaped before it can be read
        // as JSON.
        var snapshot = NamedValues.Parse(Uri.UnescapeDataString(sent.Body));

        // One of them for each journey.
        Assert.Equal(415 + JourneySetup.All.Count, snapshot.DistinctBy(entry => entry.Name).Count());
        Assert.Equal(9L, snapshot.Single(entry => entry.Name == "m1").Value);
    }
}

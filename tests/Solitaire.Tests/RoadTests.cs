/*
 * Drives whole games from deal to win or loss and checks what survives when the program closes and
 * opens again. Most tests play through a Session on one shared Store; Reopen throws the session
 * away and builds another on the same store, so whatever is asserted afterwards has come back from
 * stored data. Values to compare must therefore be read before Reopen. Other tests use a Stage or
 * a HeadlessHost instead, because they need nodes to tap, windows to resize or the look of the
 * screen.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>The road of every game: start, leave, return, win, count.</summary>
public sealed class RoadTests : IDisposable
{
    private const SolitaireType Klondike = SolitaireType.KLONDIKE_1_CARD;
    /// <summary>
    /// The key under which a left game waits for the next start. The tests look for it after a win
    /// and write pending or damaged records into it.
    /// </summary>
    private const string ExitSlot = "SAVED_GAME_0_109";

    /// <summary>
    /// Outlives the sessions of a test, which makes it the link between one run of the program and
    /// the next.
    /// </summary>
    private readonly Store _store = new();
    private Session _session;

    public RoadTests() => _session = new Session(_store);

    public void Dispose() => _session.Dispose();

    private static GameStartupData Numbered(int number, SolitaireType type = Klondike) =>
        new() { SolitaireType = type, PlayMode = PlayMode.NUMBERED, NumberedGameId = number, SeedNumber = number };

    /// <summary>
    /// Reads the clock before the old session is disposed and hands it on, so game time continues
    /// where it stopped. The language is that of the device and falls back to "en" on each call
    /// that names none, whatever the session before was given.
    /// </summary>
    private void Reopen(string language = "en")
    {
        var now = _session.Now;
        _session.Dispose();
        _session = new Session(_store, now, language);
    }

    [Fact]
    public void ALeftGameComesBackAsItWas()
    {
        var dealt = _session.Board;
        _session.TapStock();
        _session.Pass(7);
        // Two taps with seven seconds between them give the game two moves to undo and a timer to
        // keep.
        _session.TapStock();
        var (board, stats) = (_session.Board, _session.Game.InGameStats.ToSaveFormat());

        Reopen();
        Assert.Equal(board, _session.Board);
        Assert.Equivalent(stats, _session.Game.InGameStats.ToSaveFormat());
        Assert.Equal(7, _session.Game.InGameStats.Timer);
        // Coming back is no new deal, so the count stays at the one deal of the first start.
        Assert.Equal(1, _session.Manager.GameManagerData.TotalDealsSinceInstall);
        _session.Game.PerformUndo();
        // Two undos answer the two taps. They reach the first deal only if the history of moves
        // was stored along with the board.
        _session.Game.PerformUndo();
        Assert.Equal(dealt, _session.Board);
    }

    [Fact]
    public void AKilledProgramLosesAtMostTheLastSeconds()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            var disk = new Store(folder);
            // Is deliberately not disposed within the test: a normal close could save the board,
            // and the test would then prove nothing about a program that was killed.
            var killed = new Session(disk);
            killed.TapStock();
            // Just over two seconds pass, so the tap has time to be saved while the program is
            // still running.
            killed.Pass(2.1f);
            var board = killed.Board;

            // What the writer still has to do ends without the program.
            disk.Dispose();
            using var next = new Session(new Store(folder));
            Assert.Equal(board, next.Board);
            // Shows that the data of the installation reached the disk too, and not only the game.
            Assert.False(next.Manager.IsFirstAppRun);
        }
        finally
        {
            // The second session is declared inside the try block, so it is disposed before its
            // folder is deleted.
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void AFinishedGameIsCountedOnceAndDoesNotComeBack()
    {
        _session.Win();
        Assert.Equal((SolitaireType.EASY_GOLF, 1, "Score"), (_session.Ui.Results!.SolitaireType, _session.Ui.Results.Streak, _session.Ui.Results.ScoreOrMovesSlotHeader));
        Assert.Equal((1, 1), (_session.Statistics.TotalWins, _session.Manager.GameManagerData.NumberOfTotalWinsFromInstall));
        // A finished game must leave nothing in the slot, or the next start would bring the won
        // board back.
        Assert.False(_store.Has(ExitSlot));

        Reopen();
        // With the slot empty the start deals afresh: the same type of game, all 52 cards, and a
        // game in progress.
        Assert.Equal((SolitaireType.EASY_GOLF, SolitaireGameState.DURING_GAME, 52),
            (_session.Game.SolitaireType, _session.Game.GameState, _session.Game.AllContainers().Sum(container => container.CardsCount)));
        Assert.Equal((1, 1), (_session.Statistics.TotalWins, _session.Statistics.TotalPlayed));
        // The request to continue arrives after the restart, when the win is already stored. It
        // must not be counted a second time.
        _session.Manager.StartNextGameFromEndGameContinueClicked(false);
        Assert.Equal(1, _session.Statistics.TotalWins);
    }

    [Fact]
    public void TheWholeProgramWakesAsItWasLeft()
    {
        var store = new Store();
        string board;
        // The block closes the first stage before the second one opens the same store.
        using (var stage = new Stage(store: store))
        {
            Singletons.Instance.OptionsManager.ChangeOption(OptionType.DARK_MODE);
            // A fixed seed makes the choice of the tap repeatable from run to run.
            stage.TapSomething(new Random(1));
            board = Truths.Board(stage.Game);
        }
        using var next = new Stage(store: store);
        Assert.Equal((board, true), (Truths.Board(next.Game), Look.IsDark));
    }

    [Fact]
    public void TheFirstGameDoesntWaitForTheCurtain()
    {
        // Clears the shared instance first, so that the condition below can only be met by the
        // game that this host starts.
        Singletons.Reset();
        using var host = new HeadlessHost();
        host.World.ChangeScene(GameScene.Build);
        Assert.True(host.Until(() => Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME }));
        host.Seconds(0.3f);
        // The loading screen is still active here, 0.3 seconds after the game began. The tap below
        // must reach the card all the same, and one counted move proves that it did.
        Assert.True(Singletons.Instance.LoadingUiManager!.Node.IsActive);
        host.Tap(((CardUIConnector)Singletons.Instance.Game!.Stock!.TopCard!.CardUIConnector).Node);
        Assert.Equal(1, Singletons.Instance.Game.InGameStats.Moves);
    }

    [Fact]
    public void TheResultsOutliveATurnOfTheWindowAndLeadToTheNextGame()
    {
        using var stage = new Stage();
        stage.Win();
        var won = stage.Game;
        Assert.True(stage.Host.Until(() => Singletons.Instance.WindowManager.IsWindowOpen(WindowType.END_GAME)));
        // Changes the size while the results are open. Single below then fails both if the window
        // was lost and if a second one was built beside it.
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(3);
        var results = stage.Host.World.Root.FindAll<EndGameUIManager>(includeInactive: false).Single();
        Assert.Contains(results.Node.FindAll<Text>(), text => text.Content == "4:32");

        // Relies on the results having exactly one PushButton, the one that leads to the next
        // game.
        stage.Host.Tap(results.Node.FindAll<PushButton>().Single().Node);
        stage.Host.Seconds(2);
        Assert.False(Singletons.Instance.WindowManager.AreAnyWindowsOpen());
        Assert.NotSame(won, stage.Game);
        Assert.Equal(SolitaireGameState.DURING_GAME, stage.Game.GameState);
        // The board must be fully opaque again once the results are closed.
        Assert.Equal(1, Singletons.Instance.InspectorData.boardAreaRT.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void AWinThatWaitsForANameIsAlreadyCounted()
    {
        // Once this window is known to the test's Ui, the win opens it first, and Results stays
        // null until the name is dealt with.
        _session.Ui.KnownWindows.Add(WindowType.CHANGE_PLAYER_NAME_AFTER_END_GAME);
        _session.Win(mode: PlayMode.DAILY_CHALLENGE);
        Assert.Equal([WindowType.CHANGE_PLAYER_NAME_AFTER_END_GAME], _session.Ui.OpenedWindows);
        Assert.Null(_session.Ui.Results);
        // Closes the program with the question for the name still open. The win must have been
        // stored before the window appeared.
        Reopen();
        Assert.Equal(1, _session.Statistics.TotalWins);
    }

    [Fact]
    public void ALeftGameIsLostWhenTheNextOneStarts()
    {
        // The tap makes the game a played one, so leaving it for number 7 counts as played and not
        // won.
        _session.TapStock();
        _session.Start(Numbered(7));
        Assert.Equal((1, 1, 0), (_session.Statistics.TotalDealt, _session.Statistics.TotalPlayed, _session.Statistics.TotalWins));
        Assert.Equal(7, _session.Manager.CurrentNumberedGameNumber);

        var dealt = _session.Board;
        _session.TapStock();
        // The restart returns to the deal of number 7 with no moves, not to the board after the
        // tap. TotalDealt stays at 1, while IntTotalDealt counts the restart and goes to 2.
        _session.Start(GameStartupData.SetSavedGame(SaveSlotType.RESTART));
        Assert.Equal((dealt, 0), (_session.Board, _session.Game.InGameStats.Moves));
        Assert.Equal((1, 2), (_session.Statistics.TotalDealt, _session.Statistics.IntTotalDealt));
    }

    [Fact]
    public void AGameSavedByHandComesBackAndRestartsAtItsOwnDeal()
    {
        _session.Start(Numbered(3));
        var dealt = _session.Board;
        _session.TapStock();
        _session.Pass(4);
        var board = _session.Board;
        _session.Manager.UserRequestedToSaveGame();
        // A game of another type takes the table, so the loaded game cannot get its board or its
        // first deal from what is lying there.
        _session.Start(Numbered(4, SolitaireType.SPIDER_SUIT1));

        _session.Manager.UserApprovedToLoadGame();
        _session.Pass(0.2f);
        Assert.Equal(board, _session.Board);
        // The four seconds played before the save belong to an earlier sitting, so the loaded game
        // starts its play time at 0. The later restart and two seconds of play give 2.
        Assert.Equal(0, _session.Manager.GetCurrentPlayTime());
        // Must find the deal of number 3, although the Spider game was dealt in between.
        _session.Start(GameStartupData.SetSavedGame(SaveSlotType.RESTART));
        Assert.Equal(dealt, _session.Board);
        _session.TapStock();
        _session.Pass(2);
        Assert.Equal(2, _session.Manager.GetCurrentPlayTime());
    }

    public static TheoryData<string> PendingGames => ["new", "restart", "resumed"];

    /// <summary>The moment before a deal has an empty board, which nobody wants back.</summary>
    [Theory, MemberData(nameof(PendingGames))]
    public void LeavingBeforeTheDealSavesNoEmptyBoard(string next)
    {
        var dealt = _session.Board;
        _session.TapStock();
        var played = _session.Board;
        _session.SetFocus(false);
        _session.SetFocus(true);
        // Here the game on the table has itself been loaded from the store before it is asked for
        // once more.
        if (next == "resumed") Reopen();
        // StartGameRequested is called directly and no time passes after it, so the next game is
        // still waiting for its deal when the program is left. Any name other than "new" and
        // "restart" falls to the last arm.
        _session.Manager.StartGameRequested(next switch
        {
            "new" => Numbered(5),
            "restart" => GameStartupData.SetSavedGame(SaveSlotType.RESTART),
            _ => GameStartupData.SetSavedGame(SaveSlotType.ON_EXIT_AUTOSAVE),
        });
        // Puts the record of the waiting game back into the exit slot, so that leaving now has a
        // stored game that it could overwrite with an empty board.
        if (next == "resumed") _store.Set(ExitSlot, RecordJson.Write(_session.Manager.CurrentGameData!.SavedGame));
        Assert.Equal(SolitaireGameState.INITIALIZING, _session.Game.GameState);

        Reopen();
        // An empty board would give 0 here.
        Assert.Equal(52, _session.Game.AllContainers().Sum(container => container.CardsCount));
        // For "new" there is no earlier board to compare with, because its deal never took place.
        if (next != "new") Assert.Equal(next == "restart" ? dealt : played, _session.Board);
    }

    [Fact]
    public void ALongStreakIsOnlyGivenUpKnowingly()
    {
        _session.Ui.KnownWindows.Add(WindowType.STREAK_WILL_BE_LOST_POPUP);
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.STREAK_WILL_BE_LOST_WARNING);
        Singletons.Instance.StatisticsManager.UpdateStreakForSpecificGame(Klondike, 5);
        _session.TapStock();
        var board = _session.Board;
        // With a streak of 5 and the warning switched on, the request only raises the question,
        // and the board stays as it was.
        _session.Start(Numbered(9));
        Assert.Equal(board, _session.Board);
        // The approval starts the very game that was held back: Numbered(9) also sets the seed to
        // 9.
        _session.Manager.StartNewGameDespiteStreakLoseApproved();
        _session.Pass(0.2f);
        Assert.Equal(9, _session.Manager.CurrentGameData!.SeedNumber);
    }

    /// <summary>
    /// The limit lies at 900 seconds and still belongs to the old session; 901 begins the second
    /// one and counts an early exit. The open time is 10 in both cases, so the absence itself is
    /// never added.
    /// </summary>
    [Theory]
    [InlineData(900, 1, 0)]
    [InlineData(901, 2, 1)]
    public void OnlyALongAbsenceBeginsANewSession(int away, int sessions, int exitsInAnEarlyGame)
    {
        _session.Pass(10);
        _session.SetFocus(false);
        _session.Sleep(away);
        Reopen();
        var usage = _session.Manager.GameManagerSnapshotData;
        Assert.Equal((sessions, exitsInAnEarlyGame, 10), (_session.Manager.GameManagerData.NumberOfSessions, usage.ExitEarlyGameNotAfterAd, usage.TotalOpenTime));
    }

    [Fact]
    public void AClockSetBackTakesNoTimeAway()
    {
        _session.Pass(10);
        _session.SetFocus(false);
        _session.SetFocus(true);
        // Sets the clock back by a whole day while the program is open. The open time must not
        // fall by those 86400 seconds; the range to 11 leaves room for rounding.
        _session.Sleep(-86400);
        _session.SetFocus(false);
        Assert.InRange(_session.Manager.GameManagerSnapshotData.TotalOpenTime, 10, 11);
    }

    [Theory]
    [InlineData("hr", Language.CROATIAN)]
    [InlineData("pt", Language.PORTUGUESE)]
    [InlineData("xx", Language.ENGLISH)]
    public void TheLanguageFollowsTheDeviceUntilThePlayerChoosesOne(string device, Language language)
    {
        // The store already holds a session in English, but that language was never chosen, so the
        // device still decides. An unknown code such as "xx" gives English.
        Reopen(device);
        Assert.Equal(language, Singletons.Instance.OptionsManager.Language);
        _session.Manager.ChangeLanguage(Language.GERMAN, LanguageChangeOrigin.OPTIONS);
        // The name of a player who has not given one follows the chosen language.
        Assert.Equal("Anonym", _session.Manager.GameManagerData.PlayerName);
        // From now on the choice wins over the device, even when the device speaks another
        // language.
        Reopen("fr");
        Assert.Equal(Language.GERMAN, Singletons.Instance.OptionsManager.Language);
    }

    [Theory]
    [InlineData(32, Language.SPANISH)]
    [InlineData(23, Language.ENGLISH)]
    public void ALanguageThatNobodyKnowsIsReplaced(int stored, Language language)
    {
        // C# allows the cast for numbers that the enum does not define, which is how an unknown
        // language gets into the options. Its replacement depends on the number: 32 becomes
        // Spanish, 23 English.
        Singletons.Instance.OptionsManager.ChangeLanguageOption((Language)stored);
        Reopen();
        Assert.Equal(language, Singletons.Instance.OptionsManager.Language);
    }

    /// <summary>
    /// The cases go deeper step by step: broken JSON, a wrong type, unreadable cards, no cards, and
    /// cards that cannot be placed. The second text only names the case when the assertion fails.
    /// </summary>
    [Theory]
    [InlineData("{\"gameType\":", "no record")]
    [InlineData("{\"gameType\":999}", "an unknown type")]
    [InlineData("{\"gameType\":20,\"savedCardsJson\":\"no record\"}", "no text of cards")]
    [InlineData("{\"gameType\":20,\"savedCardsJson\":\"{}\"}", "no cards")]
    [InlineData("""{"gameType":20,"savedCardsJson":"{\"savedCards\":[{\"id\":1,\"container\":3,\"containerId\":9}]}"}""", "a place that the game lacks")]
    [InlineData("""{"gameType":20,"savedCardsJson":"{\"savedCards\":[{\"id\":1,\"container\":3},{\"id\":1,\"container\":3}]}"}""", "a card twice")]
    public void ADamagedGameIsSetAsideAndANewOneDealt(string text, string damage)
    {
        // The running session goes first, because closing it saves its own game into the slot and
        // would replace the damaged text.
        _session.Dispose();
        _store.Set(ExitSlot, text);
        _session = new Session(_store);
        Assert.True(_session.Game is { GameState: SolitaireGameState.DURING_GAME }, damage);
        Assert.Equal(52, _session.Game.AllContainers().Sum(container => container.CardsCount));
        // The text is kept unchanged under a key of its own, made from the slot and the time, and
        // no longer stands in the way of the new game.
        Assert.Equal(text, _store.GetText($"{ExitSlot}_DAMAGED_{Epoch(_session)}"));
    }

    [Fact]
    public void DamagedStatisticsAreSetAside()
    {
        _session.Dispose();
        _store.Set("SAVED_STATS_109", "{\"_gamesStatistics\":[{");
        _session = new Session(_store);
        // A win after the damage shows that counting has started again from nothing, giving
        // exactly 1.
        _session.Win();
        Assert.Equal(1, _session.Statistics.TotalWins);
        Assert.Equal("{\"_gamesStatistics\":[{", _store.GetText($"SAVED_STATS_109_DAMAGED_{Epoch(_session)}"));
    }

    // Damage is found in the first second.
    private static int Epoch(Session session) => session.Manager.GameManagerData.InstallationEpochDate;

    /// <summary>
    /// A readable answer has three numbers parted by "~". Those that are not zero become entries,
    /// so "3~0~12" gives two and "0~0~0" none. A missing part, a word or a leading "!" counts as a
    /// failure, and an empty answer as no connection.
    /// </summary>
    [Theory]
    [InlineData("3~0~12", EndGameNotificationType.LEADERBOARD_ENTRY, 2)]
    [InlineData("0~0~0", EndGameNotificationType.DAILY_CHALLENGE_SOLVED, 0)]
    [InlineData("3~0", EndGameNotificationType.LOADING_LEADERBOARD_FAILED, 0)]
    [InlineData("3~busy~12", EndGameNotificationType.LOADING_LEADERBOARD_FAILED, 0)]
    [InlineData("!3~0~12", EndGameNotificationType.LOADING_LEADERBOARD_FAILED, 0)]
    [InlineData("", EndGameNotificationType.LOADING_LEADERBOARD_NO_INTERNET, 0)]
    public void TheServersAnswerBecomesANotice(string answer, EndGameNotificationType type, int entries)
    {
        var notice = EndGameManager.ReadLeaderboardAnswer(true, false, answer, Klondike, EndGameDailyChallengeMessageType.TRY_NEW_CHALLENGE);
        // The list of entries is present even when the answer failed; it is then empty, not null.
        Assert.Equal((type, entries), (notice.NotificationType, notice.LeaderboardEntriesData!.Count));
    }
}

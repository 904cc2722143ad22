/*
 * Plays games through a Session over a Store and checks what outlasts the program: saved games,
 * statistics, session counts, options and language. Leaving and coming back is acted out by
 * Reopen, which ends the session and builds another on the same store, so whatever the new one
 * shows must have passed through that store. Tests of damage end the session first, change the
 * stored text and only then start again. Singletons.Instance and Settings.Current are static state
 * shared with the code under test, so tests look managers up again after reopening, and Dispose
 * clears the settings.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>The road of every game: start, leave, return, win, count.</summary>
public sealed class GameManagerTests : IDisposable
{
    private const SolitaireType Klondike = SolitaireType.KLONDIKE_1_CARD;
    /// <summary>
    /// Key of the game that is resumed at the next start. Tests read it to see what was saved, or
    /// overwrite it to give the next session something damaged.
    /// </summary>
    private const string ExitSlot = "SAVED_GAME_0_109";

    /// <summary>
    /// Outlives the sessions of a test; it is the one thing handed from a session to the next.
    /// </summary>
    private readonly Store store = new();
    private Session session;

    public GameManagerTests() => session = new Session(store);

    /// <summary>
    /// Settings.Current is static, so a value set by one test would otherwise reach the next.
    /// </summary>
    public void Dispose()
    {
        session.Dispose();
        Settings.Current = null;
    }

    /// <summary>
    /// The number serves as game id and as seed, so a test can recognise the game by
    /// CurrentNumberedGameNumber or by SeedNumber.
    /// </summary>
    private static GameStartupData Numbered(int number, SolitaireType type = Klondike) =>
        new() { SolitaireType = type, PlayMode = PlayMode.NUMBERED, NumberedGameId = number, SeedNumber = number };

    /// <summary>
    /// Acts out leaving and returning at the same moment. The time is read before the session is
    /// disposed and given to the next one, so an absence has to be made with Sleep beforehand. The
    /// language is that of the device, not a choice of the player.
    /// </summary>
    private void Reopen(string language = "en")
    {
        var now = session.Now;
        session.Dispose();
        session = new Session(store, now, language);
    }

    [Fact]
    public void ALeftGameComesBackAsItWas()
    {
        var dealt = session.Board;
        session.TapStock();
        session.Pass(7);
        session.TapStock();
        // Taken before reopening, because session.Game is another object afterwards.
        var (board, stats) = (session.Board, session.Game.InGameStats.ToSaveFormat());

        Reopen();
        Assert.Equal(board, session.Board);
        Assert.Equivalent(stats, session.Game.InGameStats.ToSaveFormat());
        Assert.Equal(7, session.Game.InGameStats.Timer);
        // A resumed game is no new deal, so the count stays at the one from the first start.
        Assert.Equal(1, session.Manager.GameManagerData.TotalDealsSinceInstall);
        // Two undos for the two taps on the stock lead back to the deal, which shows that the undo
        // records were saved along with the cards.
        session.Game.PerformUndo();
        session.Game.PerformUndo();
        Assert.Equal(dealt, session.Board);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AKilledProgramLosesAtMostTheLastSeconds(bool isJustDealt)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            var disk = new Store(folder);
            // This session is neither disposed nor sent to the background, so only saves made
            // during play can reach the folder. The 2.1 seconds below give such a save time to
            // happen; the case that was just dealt gets no extra time, so its deal must already be
            // stored.
            var killed = new Session(disk);
            killed.Start(GameStartupData.SetDailyChallenge(Klondike, CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow), 0));
            if (!isJustDealt)
            {
                killed.TapStock();
                killed.Pass(2.1f);
            }
            var board = killed.Board;

            // What the writers still have to do ends without the program.
            Singletons.Instance.Outside.Finish();
            disk.Dispose();
            using var next = new Session(new Store(folder));
            Assert.Equal((board, PlayMode.DAILY_CHALLENGE), (next.Board, next.Manager.CurrentGameData!.PlayMode));
            // The game alone would not be enough: the record of the install must have reached the
            // folder too, or the next start would pass for the first one.
            Assert.False(next.Manager.IsFirstAppRun);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void AFinishedGameIsCountedOnceAndDoesNotComeBack()
    {
        session.Win();
        Assert.Equal((SolitaireType.EASY_GOLF, 1, "Score"), (session.Ui.Results!.SolitaireType, session.Ui.Results.Streak, session.Ui.Results.ScoreOrMovesSlotHeader));
        Assert.Equal((1, 1), (session.Statistics.TotalWins, session.Manager.GameManagerData.NumberOfTotalWinsFromInstall));
        // The slot is emptied by the win itself, before the program is left. Otherwise the next
        // start would bring back a solved board.
        Assert.False(store.Has(ExitSlot));

        Reopen();
        // With nothing to resume, a game of the same type is dealt, with all 52 cards on the
        // table.
        Assert.Equal((SolitaireType.EASY_GOLF, SolitaireGameState.DURING_GAME, 52),
            (session.Game.SolitaireType, session.Game.GameState, session.Game.AllContainers().Sum(container => container.CardsCount)));
        // The new deal does not count as played yet, so one win out of one game remains.
        Assert.Equal((1, 1), (session.Statistics.TotalWins, session.Statistics.TotalPlayed));
        // Going on from the results must not count the same win a second time.
        session.Manager.StartNextGameFromEndGameContinueClicked(false);
        Assert.Equal(1, session.Statistics.TotalWins);
    }

    [Fact]
    public void TheWholeProgramWakesAsItWasLeft()
    {
        var store = new Store();
        string board;
        // The block ends the first stage before the next one opens the store. The board is read
        // inside it, while the stage still exists, and the fixed seed makes the tap the same in
        // each run.
        using (var stage = new Stage(store: store))
        {
            Singletons.Instance.OptionsManager.ChangeOption(OptionType.DARK_MODE);
            stage.TapSomething(new Random(1));
            board = Truths.Board(stage.Game);
        }
        using var next = new Stage(store: store);
        Assert.Equal((board, true), (Truths.Board(next.Game), Look.IsDark));
    }

    [Fact]
    public void TheFirstGameDoesntWaitForTheCurtain()
    {
        // Drops the managers of the session that the constructor made, so that the host starts the
        // game scene with its own.
        Singletons.Reset();
        using var host = new HeadlessHost();
        host.World.ChangeScene(GameScene.Build);
        Assert.True(host.Until(() => Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME }));
        // Short enough that the loading screen is still active, which the next line confirms. The
        // tap must then get through to the stock and count as a move.
        host.Seconds(0.15f);
        Assert.True(Singletons.Instance.LoadingUiManager.Node.IsActive);
        host.Tap(((CardUIConnector)Singletons.Instance.Game!.Stock!.TopCard!.CardUIConnector).Node);
        Assert.Equal(1, Singletons.Instance.Game.InGameStats.Moves);
    }

    [Fact]
    public void AWinThatWaitsForANameIsAlreadyCounted()
    {
        Settings.Current = new Settings { ServerAddress = "http://127.0.0.1:9/" };
        // The name window opens only for a Ui that knows it. It holds the results back, so Results
        // stays null until the player has answered.
        session.Ui.KnownWindows.Add(WindowType.CHANGE_PLAYER_NAME_AFTER_END_GAME);
        session.Win(mode: PlayMode.DAILY_CHALLENGE);
        Assert.Equal([WindowType.CHANGE_PLAYER_NAME_AFTER_END_GAME], session.Ui.OpenedWindows);
        Assert.Null(session.Ui.Results);
        // The window is left unanswered, so the win must have been counted and saved before it
        // opened.
        Reopen();
        Assert.Equal(1, session.Statistics.TotalWins);
    }

    /// <summary>
    /// Without a store page there is nothing to rate, so no day asks. With one, the days are 2, 5,
    /// 12 and 28, counted from 0, so the pauses grow from 3 to 7 to 16 days. The loop runs on to
    /// day 39 to show that no fifth request follows.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("a page in a store", 4)]
    public void FromTheThirdDayOnARatingIsAskedForFourTimesAtMost(string storePage, int times)
    {
        Settings.Current = new Settings { PlatformAppId = storePage };
        // Eleven wins on the first day bring no request: the days count, not the number of wins
        // alone.
        for (var win = 1; win < 12; win++)
        {
            session.Win();
            Assert.False(session.Ui.Results!.DisplayRateUsWindow);
        }
        var daysAsked = new List<int>();
        for (var day = 0; day < 40; day++)
        {
            session.Win();
            if (session.Ui.Results!.DisplayRateUsWindow)
            {
                daysAsked.Add(day);
                // Declining is reported each time, since a player who has rated is another case.
                session.Manager.PlayerDidntUseRateUsOption();
            }
            session.Sleep(86400);
        }
        Assert.Equal(new[] { 2, 5, 12, 28 }.Take(times), daysAsked);
        Settings.Current = null;
    }

    [Fact]
    public void ALeftGameIsLostWhenTheNextOneStarts()
    {
        session.TapStock();
        session.Start(Numbered(7));
        // Starting another game closes the one left behind: it counts as dealt and played, but not
        // as won.
        Assert.Equal((1, 1, 0), (session.Statistics.TotalDealt, session.Statistics.TotalPlayed, session.Statistics.TotalWins));
        Assert.Equal(7, session.Manager.CurrentNumberedGameNumber);

        var dealt = session.Board;
        session.TapStock();
        // The restart slot holds the deal of the current game, number 7, not that of the game
        // before. The tap is undone with it, and the moves start at 0.
        session.Start(GameStartupData.SetSavedGame(SaveSlotType.RESTART));
        Assert.Equal((dealt, 0), (session.Board, session.Game.InGameStats.Moves));
        // TotalDealt stays at 1 over the restart while IntTotalDealt stands at 2, so the two are
        // not interchangeable.
        Assert.Equal((1, 2), (session.Statistics.TotalDealt, session.Statistics.IntTotalDealt));
    }

    [Fact]
    public void AGameSavedByHandComesBackAndRestartsAtItsOwnDeal()
    {
        session.Start(Numbered(3));
        var dealt = session.Board;
        session.TapStock();
        session.Pass(4);
        var board = session.Board;
        session.Manager.UserRequestedToSaveGame();
        // A game of another type comes between, which replaces both the table and the deal that a
        // restart would return to.
        session.Start(Numbered(4, SolitaireType.SPIDER_SUIT1));

        session.Manager.UserApprovedToLoadGame();
        // Loading is not done at once; a little time has to pass before the board is there.
        session.Pass(0.2f);
        Assert.Equal(board, session.Board);
        // The 4 seconds played before saving are not counted again: the play time begins with the
        // loading.
        Assert.Equal(0, session.Manager.GetCurrentPlayTime());
        // Must return to the deal of game 3, so loading has to bring its restart position along
        // and not leave that of the Spider game.
        session.Start(GameStartupData.SetSavedGame(SaveSlotType.RESTART));
        Assert.Equal(dealt, session.Board);
        session.TapStock();
        session.Pass(2);
        Assert.Equal(2, session.Manager.GetCurrentPlayTime());
    }

    [Fact]
    public void AGameSavedByHandThatIsDamagedEndsNothing()
    {
        session.Start(Numbered(3));
        session.TapStock();
        var board = session.Board;
        session.Manager.UserRequestedToSaveGame();
        var saved = RecordJson.Read<SavedGame>(store.GetText("SAVED_GAME_1"))!;
        // The cards are a JSON text inside the JSON record. Both layers have to be read and
        // written again, in the reverse order, to change one card.
        var cards = RecordJson.Read<SavedCards>(saved.savedCardsJson)!;
        // The record stays readable and lacks just one card, so reading it does not reveal the
        // damage; the cards have to be checked before the running game is given up.
        cards.savedCards.RemoveAt(7);
        saved.savedCardsJson = RecordJson.Write(cards);
        store.Set("SAVED_GAME_1", RecordJson.Write(saved));
        session.Ui.KnownWindows.Add(WindowType.NO_GAME_TO_LOAD);
        session.Manager.UserApprovedToLoadGame();
        session.Pass(1);
        Assert.Equal(board, session.Board);
        Assert.Equal(1, session.Game.InGameStats.Moves);
        Assert.Contains(WindowType.NO_GAME_TO_LOAD, session.Ui.OpenedWindows);
    }

    /// <summary>
    /// The names choose the request in the test below; "resumed" falls to the last arm of its
    /// switch.
    /// </summary>
    public static TheoryData<string> PendingGames => ["new", "restart", "resumed"];

    /// <summary>The moment before a deal has an empty board, which nobody wants back.</summary>
    [Theory, MemberData(nameof(PendingGames))]
    public void LeavingBeforeTheDealSavesNoEmptyBoard(string next)
    {
        var dealt = session.Board;
        session.TapStock();
        var played = session.Board;
        // Losing the focus saves the board after the tap, so the slot holds the played game before
        // the next one is requested.
        session.SetFocus(false);
        session.SetFocus(true);
        if (next == "resumed") Reopen();
        session.Manager.StartGameRequested(next switch
        {
            "new" => Numbered(5),
            "restart" => GameStartupData.SetSavedGame(SaveSlotType.RESTART),
            _ => GameStartupData.SetSavedGame(SaveSlotType.ON_EXIT_AUTOSAVE),
        });
        // Puts the record that is being resumed into the slot. Leaving before its cards are on the
        // table must keep it, or the played board could not be found below.
        if (next == "resumed") store.Set(ExitSlot, RecordJson.Write(session.Manager.CurrentGameData!.SavedGame));
        // Confirms the premise: no time has passed since the request, so the cards are not dealt
        // yet.
        Assert.Equal(SolitaireGameState.INITIALIZING, session.Game.GameState);

        Reopen();
        Assert.Equal(52, session.Game.AllContainers().Sum(container => container.CardsCount));
        // The board of the new game is not known here, so it is only checked for its 52 cards. A
        // restart must end at the deal, a resumed game at the board after the tap.
        if (next != "new") Assert.Equal(next == "restart" ? dealt : played, session.Board);
    }

    /// <summary>Sums over damaged statistics are reported, too.</summary>
    [Fact]
    public void AReportThatFailsCostsNothingElse()
    {
        // With int.MaxValue for one type, the 1 played game of another carries a total over the
        // types beyond the range of int. Saving on losing the focus must get through even so,
        // which the stored 1 proves after reopening.
        session.Statistics.IntTotalTime = session.Statistics.IntTotalPlayed = int.MaxValue;
        Singletons.Instance.StatisticsManager.GetGameStatistics(SolitaireType.CLASSIC_GOLF)!.IntTotalPlayed = 1;
        session.SetFocus(false);
        Reopen();
        Assert.Equal(1, Singletons.Instance.StatisticsManager.GetGameStatistics(SolitaireType.CLASSIC_GOLF)!.IntTotalPlayed);
    }

    [Fact]
    public void ALongStreakIsOnlyGivenUpKnowingly()
    {
        session.Ui.KnownWindows.Add(WindowType.STREAK_WILL_BE_LOST_POPUP);
        Singletons.Instance.OptionsManager.ChangeOption(OptionType.STREAK_WILL_BE_LOST_WARNING);
        Singletons.Instance.StatisticsManager.UpdateStreakForSpecificGame(Klondike, 5);
        session.TapStock();
        var board = session.Board;
        // This request is held back by the warning, so the board stays. The approval below needs
        // no data of its own: the manager has kept the requested game, as seed 9 shows.
        session.Start(Numbered(9));
        Assert.Equal(board, session.Board);
        session.Manager.StartNewGameDespiteStreakLoseApproved();
        session.Pass(0.2f);
        Assert.Equal(9, session.Manager.CurrentGameData!.SeedNumber);
    }

    /// <summary>
    /// The limit is 900 seconds: an absence of exactly that length continues the session, one
    /// second more begins the second one and books the early exit.
    /// </summary>
    [Theory]
    [InlineData(900, 1, 0)]
    [InlineData(901, 2, 1)]
    public void OnlyALongAbsenceBeginsANewSession(int away, int sessions, int exitsInAnEarlyGame)
    {
        session.Pass(10);
        session.SetFocus(false);
        session.Sleep(away);
        Reopen();
        var usage = session.Manager.GameManagerSnapshotData;
        // The open time is the 10 seconds of play in both cases; the absence is not added.
        Assert.Equal((sessions, exitsInAnEarlyGame, 10), (session.Manager.GameManagerData.NumberOfSessions, usage.ExitEarlyGameNotAfterAd, usage.TotalOpenTime));
    }

    [Fact]
    public void AClockSetBackTakesNoTimeAway()
    {
        session.Pass(10);
        session.SetFocus(false);
        session.SetFocus(true);
        // Moves the clock back a day while the program is open. Taking the difference as it is
        // would subtract 86400 seconds from the 10 already counted.
        session.Sleep(-86400);
        session.SetFocus(false);
        Assert.InRange(session.Manager.GameManagerSnapshotData.TotalOpenTime, 10, 11);
    }

    /// <summary>
    /// A device language that is not known, such as "xx", gives English. Once the player has chosen
    /// German, a device set to "fr" no longer changes it.
    /// </summary>
    [Theory]
    [InlineData("hr", Language.CROATIAN)]
    [InlineData("pt", Language.PORTUGUESE)]
    [InlineData("xx", Language.ENGLISH)]
    public void TheLanguageFollowsTheDeviceUntilThePlayerChoosesOne(string device, Language language)
    {
        Reopen(device);
        Assert.Equal(language, Singletons.Instance.OptionsManager.Language);
        session.Manager.ChangeLanguage(Language.GERMAN, LanguageChangeOrigin.OPTIONS);
        // A player without a name of their own gets the placeholder of the new language.
        Assert.Equal("Anonym", session.Manager.GameManagerData.PlayerName);
        Reopen("fr");
        Assert.Equal(Language.GERMAN, Singletons.Instance.OptionsManager.Language);
    }

    /// <summary>
    /// The number is stored through the options themselves and replaced only at the next start: 32
    /// becomes Spanish, while 23 ends as English.
    /// </summary>
    [Theory]
    [InlineData(32, Language.SPANISH)]
    [InlineData(23, Language.ENGLISH)]
    public void ALanguageThatNobodyKnowsIsReplaced(int stored, Language language)
    {
        Singletons.Instance.OptionsManager.ChangeLanguageOption((Language)stored);
        Reopen();
        Assert.Equal(language, Singletons.Instance.OptionsManager.Language);
    }

    /// <summary>
    /// The cases go from text that cannot be read to records that are well formed but do not fit
    /// the game, so each stage of loading has to notice its own kind. The second value only names
    /// the case when the assertion fails.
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
        // The session has to end before the text is put in, so that nothing it writes on leaving
        // can replace the damage.
        session.Dispose();
        store.Set(ExitSlot, text);
        session = new Session(store);
        Assert.True(session.Game is { GameState: SolitaireGameState.DURING_GAME }, damage);
        Assert.Equal(52, session.Game.AllContainers().Sum(container => container.CardsCount));
        // The text is kept unchanged under a key of its own, made from the slot and the time in
        // seconds.
        Assert.Equal(text, store.GetText($"{ExitSlot}_DAMAGED_{Epoch(session)}"));
    }

    /// <summary>
    /// Saves by losing the focus, hands the opened record to the caller and starts a session on the
    /// changed one. Cards and undos are texts inside the record, so they are unpacked before the
    /// change and packed again after it. The old session is disposed before the slot is written, so
    /// it cannot overwrite the damage.
    /// </summary>
    private void ReopenAfter(Action<SavedGame, SavedCards, SavedUndos> damage)
    {
        session.SetFocus(false);
        var saved = RecordJson.Read<SavedGame>(store.GetText(ExitSlot))!;
        var (cards, undos) = (RecordJson.Read<SavedCards>(saved.savedCardsJson)!, RecordJson.Read<SavedUndos>(saved.savedUndosJson)!);
        damage(saved, cards, undos);
        (saved.savedCardsJson, saved.savedUndosJson) = (RecordJson.Write(cards), RecordJson.Write(undos));
        session.Dispose();
        store.Set(ExitSlot, RecordJson.Write(saved));
        session = new Session(store);
    }

    [Fact]
    public void ADeckWithOneCardTwiceIsNotPlayed()
    {
        session.Start(Numbered(3, SolitaireType.SPIDER_SUIT4));
        session.TapStock();
        // Moves one card to the next rank, with 12 going to 0. The number of cards stays right, so
        // the damage shows only when the cards are compared with the full deck.
        ReopenAfter((_, cards, _) => cards.savedCards[5].rank = (Rank)(((int)cards.savedCards[5].rank + 1) % 13));
        Assert.Equal((SolitaireType.SPIDER_SUIT4, 0), (session.Game.SolitaireType, session.Game.InGameStats.Moves));
        // Two decks have 8 kings, so the new deal is complete.
        Assert.Equal(8, session.Game.AllContainers().SelectMany(container => container.Cards).Count(card => card.Rank == Rank.KING));
    }

    [Fact]
    public void DamageThatCanBeMendedCostsNoGame()
    {
        for (var taps = 0; taps < 3; taps++) session.TapStock();
        var board = session.Board;
        ReopenAfter((_, cards, undos) =>
        {
            // Marks each card as the top one. The order of the cards still tells which it is, so
            // the positions can be worked out again.
            foreach (var card in cards.savedCards) card.position = CardPosition.TOP;
            undos.savedUndos[1].cardId = 99;
        });
        Assert.Equal(board, session.Board);
        Assert.All(session.Game.AllContainers(), container => Assert.InRange(container.Cards.Count(card => card.IsTopCard), 0, 1));
        // Three taps gave three records and one of them is spoilt, yet only one remains: a broken
        // record also costs a sound one.
        Assert.Single(session.Game.UndoManager.UndoRecords);
    }

    [Fact]
    public void AnUnreadableGameLeavesItsType()
    {
        session.Start(Numbered(3, SolitaireType.CLASSIC_GOLF));
        session.SetFocus(false);
        session.Dispose();
        // The slot can no longer tell its type, so CLASSIC_GOLF must have been kept outside it.
        store.Set(ExitSlot, "{\"gameType\":");
        session = new Session(store);
        Assert.Equal(SolitaireType.CLASSIC_GOLF, session.Game.SolitaireType);
    }

    [Fact]
    public void FoundPairsSurviveAKilledProgram()
    {
        session.Start(Numbered(3, SolitaireType.MEMORY));
        session.Pass(2.1f);
        var cards = session.Game.Cells.Select(cell => cell.TopCard!).ToList();
        session.Game.CardClicked(cards[0]);
        // Excludes the first card itself, since it has the same rank as the one looked for.
        session.Game.CardClicked(cards.Find(card => card != cards[0] && card.Rank == cards[0].Rank)!);
        // The slot is read while the session still runs, so finding a pair must lead to a save
        // without leaving the program.
        session.Pass(2.1f);
        var saved = RecordJson.Read<SavedCards>(RecordJson.Read<SavedGame>(store.GetText(ExitSlot))!.savedCardsJson)!;
        Assert.Equal(2, saved.savedCards.Count(card => card.container == ContainerType.FOUNDATION));
    }

    [Fact]
    public void DamagedStatisticsAreSetAside()
    {
        session.Dispose();
        store.Set("SAVED_STATS_109", "{\"_gamesStatistics\":[{");
        session = new Session(store);
        // Counting starts from nothing after the damage, so the first win makes exactly 1.
        session.Win();
        Assert.Equal(1, session.Statistics.TotalWins);
        Assert.Equal("{\"_gamesStatistics\":[{", store.GetText($"SAVED_STATS_109_DAMAGED_{Epoch(session)}"));
    }

    // Damage is found in the first second.
    private static int Epoch(Session session) => session.Manager.GameManagerData.InstallationEpochDate;

    /// <summary>
    /// An answer needs three numbers: "3~0~12" gives two entries, while "3~0" is too short and
    /// "3~busy~12" has a word among them. An empty answer is a failure, but null, no answer at all,
    /// is reported as a missing connection.
    /// </summary>
    [Theory]
    [InlineData("3~0~12", EndGameNotificationType.LEADERBOARD_ENTRY, 2)]
    [InlineData("0~0~0", EndGameNotificationType.DAILY_CHALLENGE_SOLVED, 0)]
    [InlineData("3~0", EndGameNotificationType.LOADING_LEADERBOARD_FAILED, 0)]
    [InlineData("3~busy~12", EndGameNotificationType.LOADING_LEADERBOARD_FAILED, 0)]
    [InlineData("!3~0~12", EndGameNotificationType.LOADING_LEADERBOARD_FAILED, 0)]
    [InlineData("", EndGameNotificationType.LOADING_LEADERBOARD_FAILED, 0)]
    [InlineData(null, EndGameNotificationType.LOADING_LEADERBOARD_NO_INTERNET, 0)]
    public void TheServersAnswerBecomesANotice(string? answer, EndGameNotificationType type, int entries)
    {
        var notice = EndGameManager.ReadLeaderboardAnswer(true, false, answer, Klondike, EndGameDailyChallengeMessageType.TRY_NEW_CHALLENGE);
        Assert.Equal((type, entries), (notice.NotificationType, notice.LeaderboardEntriesData!.Count));
    }
}

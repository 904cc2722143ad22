/*
 * Runs the program without a display and checks that windows open, close, turn, resize and change
 * language without disturbing the game behind them. A test builds a Stage, acts on its Host with
 * taps, keys, new sizes and passing time, and then asks the managers or the node tree what came of
 * it. Play supplies a running game, Shown names the windows, Seen records where their texts stand,
 * and PlaceOf finds where to click. The managers are looked up at each use, since one test may run
 * several programs in turn.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>The frame of every screen: the stack of windows, and what the hub does for the display as a whole.</summary>
public sealed class WindowTests
{
    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static OptionsManager OptionsManager => Singletons.Instance.OptionsManager;
    private static UiManager Hub => Singletons.Instance.UiHub;

    /// <summary>A game that has begun, so that its clock runs.</summary>
    private static Stage Play()
    {
        var stage = new Stage();
        // The seed is fixed, so the random choices are the same in each run.
        stage.TapSomething(new Random(1));
        stage.Host.Seconds(1);
        return stage;
    }

    /// <summary>
    /// The table counts as a window, so IN_GAME is still listed when nothing is open above it. An
    /// entry reads "MORE_GAMES landscape"; callers that want just the name split it at the space.
    /// </summary>
    private static string[] Shown(Stage stage) => [.. stage.Host.World.Root.FindAll<AbstractUiWindow>(includeInactive: false)
        .Select(window => $"{window.Node.Name} {(window.IsPortrait ? "portrait" : "landscape")}")];

    [Fact]
    public void EveryTypeHasAWindow()
    {
        // GetValues is sorted by value, so the keys must be sorted too. A type without a row in
        // the registry makes the lists differ.
        Assert.Equal(Enum.GetValues<WindowType>(), WindowRegistry.AllWindows.Keys.Order());
        // These are the windows under which the game's clock goes on. The comparison keeps the
        // order of the registry, so moving rows there can fail it as well.
        Assert.Equal([WindowType.ONBOARDING, WindowType.SOLVER_LOADING, WindowType.SOLVER_PLAYER],
            WindowRegistry.AllWindows.Values.Where(row => !row.ShouldStopGameTime).Select(row => row.WindowType));
    }

    [Fact]
    public void NothingOldStaysOnAScreenThatDrawsOnlyWhatChanges()
    {
        using var stage = new Stage(640, 450);
        stage.Screen = new KeptScreen(stage.Host);
        Assert.Null(Record.Exception(() => ScreenTour.Walk(stage, _ => stage.Screen.Check())));
    }

    /// <summary>The second has no ladder and no journey, and its daily challenges are those of another game.</summary>
    [Theory]
    [InlineData(SolitaireType.KLONDIKE_1_CARD)]
    [InlineData(SolitaireType.VEGAS_1_CARD)]
    public void ARehearsalBehindTheTableChangesNothingForThePlayer(SolitaireType type)
    {
        using var stage = new Stage(640, 450);
        PlayedGames.Record(type, 5);
        stage.Deal(type, 7);
        var world = stage.Host.World;
        stage.Host.Seconds(5);

        // Most can change where another day seems to have come.
        stage.Host.Clock.Set(stage.Host.Clock.UtcNow.AddDays(400));
        stage.Host.Seconds(5);
        // Taken after five seconds of the new day, so that what the change of date itself stores
        // or draws is already in the baseline.
        var (sounds, stored, drawn) = (0, Stored(), stage.Host.Redraws);
        world.Sound.Started += _ => sounds++;
        world.IsAtRest = true;
        var rehearsal = world.Root.FindAll<Rehearsal>()[0].Node;
        // The rehearsal shows its work as children of its node. A mere move of the pointer must
        // clear them at once; after that it may start again and has 30 seconds to finish and
        // destroy its node.
        Assert.True(stage.Host.Until(() => rehearsal.Children.Count > 0));
        stage.Host.Move(default);
        Assert.Empty(rehearsal.Children);
        Assert.True(stage.Host.Until(() => rehearsal.IsDestroyed, mostSeconds: 30));
        stage.ThrowFailure();
        // No move was made on this stage, so the timer has to be 0 still; anything else would mean
        // that the rehearsal had played in the player's own game.
        Assert.Equal((false, 0, 0), (Windows.AreAnyWindowsOpen(), stage.Game.InGameStats.Timer, sounds));
        Assert.Equal(stored, Stored());
        // The rehearsal may cost a few redraws, but not one for each frame of the seconds waited.
        Assert.InRange(stage.Host.Redraws - drawn, 10, 30);

        // Whatever the program would save if it ended now.
        string[] Stored()
        {
            // Both managers write their present state into the store first, or the comparison
            // would see just what had been saved earlier. The keys are then read by reflection
            // from the public fields of SaveLoadManager, so a new key is compared without a change
            // here. Those fields must all be string constants, because GetRawConstantValue throws
            // for others.
            Singletons.Instance.GameManager.SaveGameManagerAndSnapshotData(writeToDisk: false);
            Singletons.Instance.StatisticsManager.Save();
            return [.. typeof(SaveLoadManager).GetFields().Select(key => world.Store.GetText((string)key.GetRawConstantValue()!))];
        }
    }

    [Fact]
    public void OpenWindowsComeBackInTheNewShapeWhileTheGameStaysPaused()
    {
        using var stage = Play();
        Windows.OpenWindow(WindowType.MORE_GAMES, shouldPlaySfx: false);
        Windows.OpenWindow(WindowType.IN_GAME_MENU, shouldPlaySfx: false);
        var time = stage.Game.InGameStats.Timer;

        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(3);
        Assert.Equal(["IN_GAME landscape", "MORE_GAMES landscape", "IN_GAME_MENU landscape"], Shown(stage));
        Assert.Equal(time, stage.Game.InGameStats.Timer);

        // One Escape for each of the two open windows. The clock then runs for the three seconds
        // that follow, and a second either way is allowed for rounding.
        stage.Host.PressKey(Key.Escape);
        stage.Host.PressKey(Key.Escape);
        stage.Host.Seconds(3);
        Assert.False(Windows.AreAnyWindowsOpen());
        Assert.InRange(stage.Game.InGameStats.Timer, time + 2, time + 4);
    }

    /// <summary>
    /// The places of all texts that can be seen in open windows and roughly their sizes, but for moving pictures and news that take
    /// turns. What they say may go on counting.
    /// </summary>
    private static List<string> Seen(Stage stage)
    {
        var seen = new List<string>();
        var screen = new Rect(0, 0, stage.Host.World.ScreenSize.X, stage.Host.World.ScreenSize.Y);
        Collect(Windows.WindowLayer, 1);
        return seen;

        void Collect(Node node, float alpha)
        {
            // Opacity multiplies on the way down: a group of 0.5 inside another of 0.5 leaves
            // 0.25. The parameter belongs to this call, so siblings aren't affected.
            if (node.Get<CanvasGroup>() is { } group) alpha *= group.Alpha;
            // Returning here leaves out the whole branch, not just this node.
            if (!node.IsActive || alpha < 0.05f || node.Components.Any(part => part is TutorialScreenshotUiManager or EndGameNotificationLineUiManager)) return;
            var place = node.ToScreenPoint(node.Rect.Center);
            // A text counts if its centre is on the screen. Heights are divided by ten before
            // rounding, so letters 21 and 24 high both give 2 and a tiny difference in size
            // doesn't fail a test.
            if (node.Get<Text>() is { Content.Length: > 0, LetterSpan: var (bottom, top) } text && screen.Contains(place))
                seen.Add($"{place:F0} {(top - bottom) / 10:F0} {alpha * text.Alpha:F1}");
            foreach (var child in node.Children) Collect(child, alpha);
        }
    }

    /// <summary>All screens but the one below which a search goes on, in its own time.</summary>
    private static void WalkWithoutSearch(Stage stage, Action<string> look) => ScreenTour.Walk(stage, screen =>
    {
        if (screen != nameof(WindowType.SOLVER_AD_MANAGEMENT)) look(screen);
    });

    /// <summary>Also rewards, news and lessons: nothing comes into sight or is heard a second time.</summary>
    [Theory]
    [InlineData(1280, 800, 800, 1200)]
    [InlineData(800, 1200, 1280, 800)]
    public void WhatIsOpenStandsStillWhenTheWindowTurns(int width, int height, int newWidth, int newHeight)
    {
        using var stage = new Stage(width, height);
        var sounds = 0;
        stage.Host.World.Sound.Started += _ => sounds++;
        WalkWithoutSearch(stage, screen =>
        {
            // Some screens may have no text at all. The count before the turn tells those from a
            // screen whose texts have vanished.
            var count = Seen(stage).Count;
            stage.Host.Resize(newWidth, newHeight);
            stage.Host.Frames();
            // Taken right after the turn. If a window played its entrance again, places or opacity
            // would still change in the next 1.5 seconds and the second look would differ.
            var (first, heard) = (Seen(stage), sounds);
            Assert.True(first.Count > 0 || count == 0, $"{screen} is gone");
            stage.Host.Seconds(1.5f);
            // The screen's name is put in front of both lists so that a failure tells where in the
            // tour it happened.
            Assert.Equal([screen, .. first], [screen, .. Seen(stage)]);
            Assert.Equal((screen, heard), (screen, sounds));
            // The tour goes on in the first shape, so each screen is turned in the same direction.
            stage.Host.Resize(width, height);
            stage.Host.Seconds(1);
        });
    }

    /// <summary>Windows aren't made anew then, and look as if they were.</summary>
    [Theory]
    [InlineData(1000, 900, 1900, 700)]
    [InlineData(1024, 640, 1920, 1050)]
    [InlineData(900, 1000, 500, 1100)]
    public void WhatIsOpenFollowsTheWindowToAnotherSize(int width, int height, int newWidth, int newHeight)
    {
        // Each pair of sizes keeps its shape: 1000 by 900 and 1900 by 700 are both landscape, 900
        // by 1000 and 500 by 1100 both portrait. Crossing from one to the other is the case of the
        // test above.
        using var stage = new Stage(width, height);
        WalkWithoutSearch(stage, screen =>
        {
            stage.Host.Resize(newWidth, newHeight);
            stage.Host.Seconds(1);
            var followed = Seen(stage);
            // The rebuilt windows serve as the measure. Except leaves the texts that stood
            // elsewhere, or had another height or opacity, before the rebuild; if there are none,
            // just the screen's name remains.
            Windows.RebuildOpenWindows();
            Assert.Equal([screen], [screen, .. followed.Except(Seen(stage))]);
            stage.Host.Resize(width, height);
            stage.Host.Seconds(1);
        });
    }

    [Fact]
    public void WhatFollowsAnAnimationHappensAlthoughTheWindowTurns()
    {
        using var stage = Play();
        Screens.Open(stage, WindowType.DAILY_CHALLENGE);
        stage.Host.Tap(stage.Host.World.Root.FindAll<Button>(includeInactive: false).Last(button => button.Node.Name == "home").Node);
        // The tap has been taken, but the page is still open while its animation runs. The turn
        // comes in this gap, and a single round of frames later the step after the animation must
        // have happened all the same.
        Assert.True(Windows.IsWindowOpen(WindowType.DAILY_CHALLENGE));
        stage.Host.Resize(1905, 1074);
        stage.Host.Frames();
        Assert.Equal(["IN_GAME landscape", "NEW_GAME landscape"], Shown(stage));
    }

    [Fact]
    public void AWindowOpenedAgainStandsOnTopAndLeavesNothingBehind()
    {
        using var stage = Play();
        foreach (var type in (WindowType[])[WindowType.MORE_GAMES, WindowType.SHOULD_QUIT_APP, WindowType.NO_GAME_TO_LOAD, WindowType.SHOULD_QUIT_APP, WindowType.MORE_GAMES])
            Windows.OpenWindow(type, shouldPlaySfx: false);
        // Five openings leave four windows. MORE_GAMES, opened first and last, has moved to the
        // top, while SHOULD_QUIT_APP is there twice, once for each time it was opened.
        Assert.Equal(["IN_GAME", "SHOULD_QUIT_APP", "NO_GAME_TO_LOAD", "SHOULD_QUIT_APP", "MORE_GAMES"], Shown(stage).Select(name => name.Split(' ')[0]));

        // Counts the table as well: the four closings leave 4, 3, 2 and 1 entries, the last being
        // IN_GAME. A closed window that lingered in the tree would raise the number.
        for (var left = 4; left > 0; left--)
        {
            Windows.CloseTopWindow();
            stage.Host.Frames();
            Assert.Equal(left, Shown(stage).Length);
        }
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    [Fact]
    public void OpenWindowsAndTheSizesOfTheirTextsOutliveOtherLanguages()
    {
        using var stage = Play();
        Windows.OpenWindow(WindowType.MORE_GAMES, shouldPlaySfx: false);
        Windows.OpenWindow(WindowType.IN_GAME_MENU, shouldPlaySfx: false);
        stage.Host.Seconds(1);
        var (windows, texts) = (Shown(stage), Texts(stage));
        // English comes last because the texts were recorded in it. Arabic, written from right to
        // left, lies between, so a size or place that it changed and nobody restored would show.
        foreach (var language in (Language[])[Language.GERMAN, Language.ARABIC, Language.ENGLISH])
        {
            Singletons.Instance.GameManager.ChangeLanguage(language, LanguageChangeOrigin.OPTIONS);
            stage.Host.Seconds(1);
            Assert.Equal(windows, Shown(stage));
        }
        Assert.Equal(texts, Texts(stage));

        static (string, float)[] Texts(Stage stage) => [.. stage.Host.World.Root.FindAll<Text>(includeInactive: false).Select(text => (text.Content, text.Size))];
    }

    /// <summary>All texts are where they would be if the language had never been another one.</summary>
    [Theory]
    [InlineData(Language.ENGLISH, Language.HEBREW)]
    [InlineData(Language.HEBREW, Language.ENGLISH)]
    public void WindowsThatAreKeptTakeOnTheNextLanguage(Language first, Language next)
    {
        const int WinsWithoutReward = 2;
        // Walk(next) has the same language in both rounds and gives the measure. Walk(first) fills
        // the windows in the other language before it changes, so windows that are kept must renew
        // themselves to match.
        var due = Walk(next);
        Assert.Equal(due, Walk(first));

        List<string> Walk(Language before)
        {
            using var stage = new Stage(1440, 900);
            stage.Host.FrameSeconds = 0.2f;
            var texts = new List<string>();
            foreach (var language in (Language[])[before, next])
            {
                Singletons.Instance.GameManager.ChangeLanguage(language, LanguageChangeOrigin.OPTIONS);
                // Just the texts of the last round are returned; the first round serves to bring
                // the windows into being.
                texts.Clear();
                foreach (var row in WindowRegistry.AllWindows.Values.Where(row => !row.InstantiatedFromPrefab && row.WindowType != WindowType.IN_GAME))
                {
                    stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
                    // Set again for each window, so that wins counted on the way can't bring a
                    // reward into one walk and not into the other.
                    Singletons.Instance.GameManager.ThemesRewardsManager.Debug_SetNumberOfWinsAndRecalculateCurrentLevel(WinsWithoutReward);
                    Screens.Open(stage, row.WindowType);
                    stage.Host.Seconds(Screens.SecondsOfWin);
                    texts.AddRange(stage.Host.World.Root.FindAll<Text>(includeInactive: false)
                        .Select(text => $"{row.WindowType} {text.Content} {text.Node.ToScreenPoint(text.Node.Rect.Center):F0}"));
                    Windows.CloseAll();
                }
            }
            return texts;
        }
    }

    [Fact]
    public void APageOfTheSameShapeStaysWhereItWasRead()
    {
        using var stage = Play();
        foreach (var type in (WindowType[])[WindowType.OPTIONS, WindowType.ACHIEVEMENTS, WindowType.THEMES, WindowType.TUTORIAL])
        {
            Screens.Open(stage, type);
            Page().Scroll.NormalisedPosition = 0.4f;
            // The widths stay far below the height of 1905, so the shape is portrait throughout
            // and the reader's place has to be kept.
            foreach (var width in (int[])[1070, 800, 1074])
            {
                stage.Host.Resize(width, 1905);
                stage.Host.Seconds(2);
                Assert.Equal(0.4f, Page().Scroll.NormalisedPosition, 0.01f);
            }
            // German is chosen on the options page and English on the next one. The two pages
            // after that choose English again, which must not move them either.
            Singletons.Instance.GameManager.ChangeLanguage(type == WindowType.OPTIONS ? Language.GERMAN : Language.ENGLISH, LanguageChangeOrigin.OPTIONS);
            stage.Host.Seconds(1);
            Assert.Equal(0.4f, Page().Scroll.NormalisedPosition, 0.01f);
            Windows.CloseAll();
        }

        // Looked up at each use, since a new size or language may have put another Page in the
        // tree. The last one found is taken, as windows opened later come later.
        Page Page() => stage.Host.World.Root.FindAll<Page>(includeInactive: false).Last();
    }

    [Fact]
    public void AWindowThatIsKeptComesBackAtRest()
    {
        using var stage = Play();
        Hub.DisplayNewGameMenu(NewGameOpenSource.GAME);
        stage.Host.Seconds(1);
        // Leaves a focus mark on the menu before it closes, and the tap leaves a pressed button.
        // Both would come back with a kept window if nothing cleared them.
        stage.Host.PressKey(Key.Tab);
        stage.Tap(Hub.Localization.NewGame);
        stage.Host.Seconds(3);
        Assert.False(Windows.AreAnyWindowsOpen());
        Hub.DisplayNewGameMenu(NewGameOpenSource.GAME);
        stage.Host.Seconds(1);
        Assert.All(Windows.WindowLayer.FindAll<PushButton>(includeInactive: false), button => Assert.Equal(0, button.Face.AnchoredPosition.Y));
        // Hidden parts are searched too, so a mark that was merely switched off would also be
        // found.
        Assert.DoesNotContain(Windows.WindowLayer.FindAll<Component>(includeInactive: true), part => part.Node.Name == "Focus");
    }

    [Theory]
    [InlineData(WindowType.SHOULD_OPEN_CLASSIC_CHALLENGES_INSTEAD_VEGAS, true)]
    [InlineData(WindowType.PRIVACY_POLICY, true)]
    [InlineData(WindowType.SHOULD_QUIT_APP, false)]
    [InlineData(WindowType.RESET_STATS_FOR_ALL_GAMES, false)]
    [InlineData(WindowType.STREAK_WILL_BE_LOST_POPUP, false)]
    public void EnterAnswersAQuestionThatNothingDependsOn(WindowType question, bool isAnswered)
    {
        using var stage = Play();
        Windows.OpenWindow(question, shouldPlaySfx: false);
        stage.Host.Frames(2);
        stage.Host.PressKey(Key.Enter);
        stage.Host.Frames(2);
        // Enter closes the first two questions. Those about quitting, resetting statistics or
        // losing a streak stay open and wait for a deliberate choice.
        Assert.Equal(isAnswered, !Windows.IsWindowOpen(question));
    }

    [Fact]
    public void KeysLeadThroughAPageAgainWhenTheOneAboveItIsClosed()
    {
        using var stage = Play();
        Screens.Open(stage, WindowType.DAILY_CHALLENGE);
        Screens.Open(stage, WindowType.LEADERBOARD);
        stage.Host.PressKey(Key.Escape);
        // After Escape the daily challenge is on top again. Tab must find a button there and Enter
        // press it, which leads back to the table.
        stage.Host.PressKey(Key.Tab);
        stage.Host.PressKey(Key.Enter);
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    [Theory]
    [InlineData(1440, WindowType.IN_GAME, "menu", "IN_GAME IN_GAME_MENU")]
    [InlineData(1440, WindowType.IN_GAME, "new-game", "IN_GAME NEW_GAME")]
    [InlineData(600, WindowType.IN_GAME, "new-game", "IN_GAME NEW_GAME")]
    [InlineData(1440, WindowType.OPTIONS, "Language", "IN_GAME OPTIONS LANGUAGES")]
    [InlineData(600, WindowType.MORE_GAMES, "back", "IN_GAME")]
    [InlineData(600, WindowType.KIV_STORIES_END_GAME, "Let's start", "IN_GAME END_GAME KIV_STORIES_END_GAME")]
    public void QuickClicksDoNoMoreThanOne(int width, WindowType window, string button, string shown)
    {
        using var stage = new Stage(width, 900);
        if (window != WindowType.IN_GAME) Screens.Open(stage, window);
        stage.Host.Seconds(1);
        var board = Truths.Board(stage.Game);
        // Found once, before the first click. Later clicks hit the same spot whatever has opened
        // or closed there meanwhile.
        var place = PlaceOf(stage, button);
        for (var click = 0; click < 16; click++)
        {
            stage.Host.Tap(place);
            // The pauses repeat as 0.4, 0.12 and 0.25 seconds, so 16 clicks take 4.25 seconds and
            // meet windows at various moments of their animations.
            stage.Host.Seconds(((float[])[0.4f, 0.12f, 0.25f])[click % 3]);
        }
        stage.Host.Seconds(2);
        Assert.Equal(shown, string.Join(' ', Shown(stage).Select(name => name.Split(' ')[0])));
        // The clicks have neither played a card nor saved the game nor changed the language, which
        // the English word "Options" shows.
        Assert.Equal((board, false, "Options"), (Truths.Board(stage.Game), Singletons.Instance.SaveLoadManager.IsManuallySavedGameExists(), Hub.Localization.Options));
    }

    /// <summary>
    /// A text with exactly this content goes first, and the last one found wins, so that a window
    /// above is preferred to what lies below. Otherwise a button is sought by its node's name or by
    /// a child of its Face, as for "back". First throws if there is none.
    /// </summary>
    private static Vector2 PlaceOf(Stage stage, string button) => HeadlessHost.CenterOf(
        stage.Host.World.Root.FindAll<Text>(includeInactive: false).FindLast(text => text.Content == button)?.Node
        ?? stage.Host.World.Root.FindAll<Button>(includeInactive: false).First(found => found.Node.Name == button || found.Node.Find("Face/" + button) is not null).Node);

    [Fact]
    public void TheBackArrowClickedOnLeadsToTheTableAndNoFurther()
    {
        using var stage = new Stage(600, 900);
        Screens.Open(stage, WindowType.OPTIONS);
        stage.Tap("Language");
        // Two clicks would do to get from the languages over the options to the table. The rest
        // land on the table and must open nothing.
        stage.ClickOn(PlaceOf(stage, "back"), 12);
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    [Fact]
    public void WhoClicksOnAtAGameOfTheListPressesNothingOnItsTable()
    {
        using var stage = new Stage(600, 900);
        // The place is taken while the table is still in view, before the list covers it.
        var (before, place) = (stage.Game, HeadlessHost.CenterOf(Singletons.Instance.GameCanvasUIManager!.playTransform));
        Screens.Open(stage, WindowType.MORE_GAMES);
        stage.ClickOn(place, 8);
        Assert.NotSame(before, stage.Game);
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    /// <summary>In these games a card lies wherever the panel was.</summary>
    [Theory]
    [InlineData(SolitaireType.MEMORY, "close")]
    [InlineData(SolitaireType.MEMORY, "Classic Game")]
    [InlineData(SolitaireType.CLASSIC_FREECELL, "Classic Game")]
    public void WhoClicksOnWhereThePanelWasTouchesNoCard(SolitaireType type, string button)
    {
        using var stage = new Stage(1440, 900);
        stage.Deal(type, 1);
        Screens.Open(stage, WindowType.NEW_GAME);
        stage.ClickOn(PlaceOf(stage, button), 8);
        // A tap time of 0 means that no click got through to the game after the panel had gone.
        Assert.Equal((false, 0), (Windows.AreAnyWindowsOpen(), stage.Game.LastPlayerTapTime));
    }

    [Theory]
    [InlineData(1440, 900, Language.ENGLISH)]
    [InlineData(1366, 717, Language.ARABIC)]
    [InlineData(600, 900, Language.ENGLISH)]
    public void TheMenuIsClosedWhereItWasOpened(int width, int height, Language language)
    {
        using var stage = new Stage(width, height);
        OptionsManager.ChangeLanguageOption(language);
        Hub.SetLanguage();
        var button = Singletons.Instance.GameCanvasUIManager!.inGameMenuButtonRT;
        foreach (var part in (ReadOnlySpan<float>)[0.05f, 0.5f, 0.95f])
            foreach (var isOpen in new[] { true, false })
            {
                // Near the left edge, in the middle and near the right edge; on a button 200 wide
                // that is 10, 100 and 190 from the left. The first tap at each place opens the
                // menu and the second, at the same point, closes it.
                stage.Host.Tap(button.ToScreenPoint(new(button.Rect.Left + part * button.Width, button.Rect.Center.Y)));
                stage.Host.Seconds(1);
                Assert.Equal((isOpen, false), (Windows.IsWindowOpen(WindowType.IN_GAME_MENU), Singletons.Instance.SaveLoadManager.IsManuallySavedGameExists()));
            }
    }

    /// <summary>A second later the button that opened the page has a game under it, which would end the present one.</summary>
    [Fact]
    public void ACalmSecondClickStartsNoGameThatNobodyHasSeen()
    {
        using var stage = new Stage(1366, 717);
        var (game, place) = (stage.Game, PlaceOf(stage, "Games"));
        // The first click opens the list, the second a second later is ignored, and the third
        // starts the game that lies under the pointer.
        foreach (var isHeard in new[] { false, false, true })
        {
            stage.Host.Tap(place);
            stage.Host.Seconds(1);
            Assert.Equal(isHeard, game != stage.Game);
        }
    }

    [Fact]
    public void WhoClicksOnAtAnAnswerChangesNothingBelowIt()
    {
        using var stage = new Stage(1440, 900);
        Screens.Open(stage, WindowType.OPTIONS);
        stage.Tap("Reset Vegas Score");
        var options = Options();
        // The first click answers No; the other two fall on the options page that appears below
        // and must not switch anything there.
        stage.ClickOn(PlaceOf(stage, "No"), 3);
        Assert.Equal((WindowType.OPTIONS, options), (Windows.GetTopWindow(), Options()));

        string Options() => stage.Host.World.Store.GetText("SAVED_OPTIONS");
    }

    [Fact]
    public void OnAMonitorBarsAndPopupsGrowLessThanTheTable()
    {
        using var stage = Play();
        // The last number is the pixels per unit expected for bars and popups. At 1440 by 900 it
        // is 0.58, and 1.16 where the display's scale is 2, so their size in points stays the
        // same.
        foreach (var (width, height, scale, unit) in new[] { (1920, 1050, 1, 0.61f), (1440, 900, 2, 1.16f), (1440, 900, 1, 0.58f), (1024, 640, 1, 0.54f), (1074, 1905, 1, 1) })
        {
            stage.Host.Resize(width, height, scale);
            stage.Host.Seconds(1);
            Windows.OpenWindow(WindowType.SHOULD_QUIT_APP, shouldPlaySfx: false);
            var (bar, board) = (Singletons.Instance.GameCanvasUIManager!.menuBarRT, Singletons.Instance.InspectorData.boardAreaRT);
            foreach (var part in new[] { bar, Windows.WindowLayer.Children[^1] }) Assert.Equal(unit, part.GetInParents<Canvas>()!.PixelsPerUnit, 0.005f);
            // Y grows upwards, so a positive difference means that the board ends above the bar.
            // It must leave a gap, but not a wide one.
            Assert.InRange(board.ToScreenPoint(new(0, board.Rect.Bottom)).Y - bar.ToScreenPoint(new(0, bar.Rect.Top)).Y, 10, 50);
            Windows.CloseAll();
        }
    }

    [Fact]
    public void TheSolversWindowStopsNothing()
    {
        using var stage = Play();
        var time = stage.Game.InGameStats.Timer;
        Windows.OpenWindow(WindowType.SOLVER_PLAYER, shouldPlaySfx: true);
        stage.Host.Seconds(3);
        Assert.InRange(stage.Game.InGameStats.Timer, time + 2, time + 4);
    }

    [Fact]
    public void NoKeyDisturbsTheStart()
    {
        Singletons.Reset();
        using var host = new HeadlessHost();
        var failures = new List<string>();
        // Set before the scene is built, so that failures during the build are collected too.
        host.World.Failed = (source, exception) => failures.Add($"{source}: {exception}");
        host.World.ChangeScene(GameScene.Build);
        for (var frame = 0; frame < 90; frame++)
            foreach (var key in (Key[])[Key.Escape, Key.P, Key.U, Key.H, Key.Space]) host.PressKey(key);
        Assert.Empty(failures);
    }

    /// <summary>However fast he goes on.</summary>
    [Fact]
    public void WhoClicksOnTheStockIsHeardAsSoonAsNothingCoversIt()
    {
        Vector2 stock;
        using (var stage = new Stage(1440, 900))
        {
            stage.Deal(SolitaireType.KLONDIKE_1_CARD, 1);
            // Found before the panel covers it, and used again in the second half, where no Stage
            // looks for it. Both hosts must therefore have the same size.
            stock = Stage.PointOn(Stage.NodeOf(stage.Game.Stock!));
            Screens.Open(stage, WindowType.NEW_GAME);
            stage.Host.Tap(PlaceOf(stage, "close"));
            stage.Host.Seconds(0.1f);
            stage.ClickOn(stock, 10);
            // Ten clicks turn at least eight cards: up to two may be lost while the panel is still
            // closing.
            Assert.InRange(stage.Game.Waste!.CardsCount, 8, 10);
        }

        Singletons.Reset();
        using var host = new HeadlessHost(1440, 900);
        host.World.ChangeScene(GameScene.Build);
        // The clicking starts with the program itself and lasts three seconds, so the start may
        // swallow two clicks at the most.
        for (var click = 0; click < 10; click++)
        {
            host.Tap(stock);
            host.Seconds(0.3f);
        }
        Assert.InRange(Singletons.Instance.Game!.Waste!.CardsCount, 8, 10);
    }

    [Fact]
    public void ADragIsOnlyInterruptedByANewShapeOfTheWindow()
    {
        using var stage = Play();
        stage.HoldSomething();
        // While a card is held, neither key may open a window, as the drag would then go on
        // beneath it.
        stage.Host.PressKey(Key.Escape);
        stage.Host.PressKey(Key.P);
        Assert.True(Hub.IsDragInProcess);
        Assert.False(Windows.AreAnyWindowsOpen());

        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(1);
        Assert.False(Hub.IsDragInProcess);
        stage.ThrowFailure();
    }

    /// <summary>
    /// The rate is not simply passed on or halved: 90 stays 90, 120 gives 60 and 144 gives 77. An
    /// infinite rate must still end in a usable number, 30.
    /// </summary>
    [Theory]
    [InlineData(30, 30)]
    [InlineData(48, 45)]
    [InlineData(60, 60)]
    [InlineData(90, 90)]
    [InlineData(120, 60)]
    [InlineData(144, 77)]
    [InlineData(float.PositiveInfinity, 30)]
    public void FramesFollowTheDisplay(float refreshRate, int frames) => Assert.Equal(frames, UiManager.FrameRateFor(refreshRate));

    [Fact]
    public void TheLayoutFollowsAWindowAtRest()
    {
        using var stage = Play();
        // Height over width decides: 1.5 is MEDIUM, about 2.17 NARROW and about 1.33 WIDE.
        foreach (var (width, height, type) in new[] { (1080, 1620, AspectRatioType.MEDIUM), (1080, 2340, AspectRatioType.NARROW), (1536, 2048, AspectRatioType.WIDE) })
        {
            stage.Host.Resize(width, height);
            stage.Host.Seconds(1);
            Assert.Equal(type, Hub.AspectRatioType);
            stage.ThrowFailure();
        }

        // Pulled for a second, the board goes along and the rest is built once.
        var before = Singletons.Instance.GameManager.GameManagerSnapshotData.OrientationChanges;
        for (var step = 0; step < 60; step++)
        {
            // From 1536 by 2048 to 2126 by 868. Width passes height at step 18, with 1716 by 1688,
            // yet the change is to be counted once.
            stage.Host.Resize(1536 + step * 10, 2048 - step * 20);
            stage.Host.Frames();
            stage.ThrowFailure();
        }
        stage.Host.Seconds(1);
        Assert.Equal(before + 1, Singletons.Instance.GameManager.GameManagerSnapshotData.OrientationChanges);
        stage.ThrowFailure();
    }

    [Fact]
    public void ThemeItemsThatNobodyKnowsAreReplaced()
    {
        using var stage = Play();
        OptionsManager.ChangeVisualOption(OptionType.CARD_FRONT, 99);
        OptionsManager.ChangeVisualOption(OptionType.CARD_BACK, 99);
        OptionsManager.ChangeVisualOption(OptionType.BACKGROUND, 99);
        // Each kind has its own replacement for the unknown 99, and the card front drawn
        // afterwards comes from the default set.
        Assert.Equal((0, 300, 600), (OptionsManager.CardFrontId, OptionsManager.CardBackId, OptionsManager.BackgroundId));
        Assert.Same(CardFrontSet.Default[Suit.HEART, Rank.ACE], Hub.GetCardSprite(Suit.HEART, Rank.ACE, isFacingFront: true));
    }

    [Fact]
    public void DarkModeBringsBackWhatWasChosenBefore()
    {
        using var stage = Play();
        OptionsManager.ChangeVisualOption(OptionType.BACKGROUND, 605);
        // The same call switches dark mode on and off. Background 628 stands in meanwhile, and the
        // chosen 605 must be remembered for the return.
        OptionsManager.ChangeOption(OptionType.DARK_MODE);
        Assert.Same(Background.Of(628), Singletons.Instance.InspectorData.background.Picture);
        OptionsManager.ChangeOption(OptionType.DARK_MODE);
        Assert.Same(Background.Of(605), Singletons.Instance.InspectorData.background.Picture);
        stage.ThrowFailure();
    }
}

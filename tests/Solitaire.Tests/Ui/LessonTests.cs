/*
 * Checks the four lessons in two ways: on a bare Table, where only the script and the rules
 * matter, and on a Stage with windows, time and clicks. In both, LessonScript.Next names the next
 * step, which is either a tap on the stock or a card with its destination, and the test carries it
 * out until the game leaves DURING_GAME. Tests about leaving and returning run two stages one
 * after the other over a shared Store, which carries what the first has saved into the second.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public class LessonTests
{
    /// <summary>Somebody who does nothing but what the teacher shows wins each lesson.</summary>
    [Theory]
    [InlineData(1, 14, 0)]
    [InlineData(2, 16, 0)]
    [InlineData(3, 19, 12)]
    [InlineData(4, 30, 4)]
    public void HintsAloneWin(int chapter, int moves, int stockTaps)
    {
        var table = new Table();
        var game = table.Deal(GameStartupData.SetOnboardingMode(SolitaireType.KLONDIKE_1_CARD, chapter));
        // The limit of 100 steps ends a lesson whose hints go round in circles, and the final
        // check then fails on the game state.
        for (var step = 0; step < 100 && game.GameState == SolitaireGameState.DURING_GAME; step++)
        {
            var hint = LessonScript.Next(chapter, game, hintId: 0, secondsSinceHint: 10)!.Hint!;
            if (hint == LessonHint.Stock)
            {
                table.TapStock();
                stockTaps--;
                continue;
            }
            // Single throws if the hinted card cannot be dragged at this moment, so a hint that
            // cannot be followed fails right here.
            var card = game.GetAllDraggableCards().Single(card => card.Suit == hint.Suit && (int)card.Rank == hint.Rank);
            table.Drag(card, hint.Destination!);
            moves--;
        }
        Assert.Equal((SolitaireGameState.GAME_FINISHED, 0, 0), (game.GameState, moves, stockTaps));
    }

    private static bool IsTeaching => Singletons.Instance.WindowManager.IsWindowOpen(WindowType.ONBOARDING);

    [Fact]
    public void WhoeverIsLostIsAskedOnce()
    {
        using var store = new Store();
        using (var stage = new Stage(store: store, isLearning: true))
        {
            // Waiting before the first move is not taken for being lost, however long it lasts.
            stage.Host.Seconds(40);
            Assert.False(IsTeaching);
            stage.TapStock();
            stage.Host.Seconds(5);
            Assert.False(IsTeaching);
            // The offer comes between 5 and 9 seconds after the tap, and goes away by itself
            // within the next 15.
            stage.Host.Seconds(4);
            Assert.True(IsTeaching);
            stage.Host.Seconds(15);
            Assert.False(IsTeaching);
            stage.Host.SetFocus(false);
        }
        using var next = new Stage(store: store, isLearning: true);
        next.TapStock();
        // Far longer than the first stage needed, but the shared store remembers that the question
        // has been asked.
        next.Host.Seconds(30);
        Assert.False(IsTeaching);
    }

    [Fact]
    public void FourLessonsLeadToAGameOfOnesOwn()
    {
        using var stage = new Stage();
        Singletons.Instance.UiHub.OnboardingShowSuggestion();
        stage.Tap("Sure");
        for (var chapter = 1; chapter <= LessonScript.ChapterCount; chapter++)
        {
            Assert.True(IsTeaching);
            Follow(stage, chapter);

            stage.Host.Seconds(4);

            // The window is made anew, and the praise stays in sight.
            if (chapter == 2) stage.Host.Resize(1905, 1074);
            if (chapter == LessonScript.ChapterCount) stage.Host.Resize(1074, 1905);
            for (var frame = 0; frame < 60; frame++)
            {
                // Checked frame by frame, so that praise vanishing for a moment while the window
                // is rebuilt is noticed. After the last chapter there must be no bubble at all.
                Assert.Equal(chapter < LessonScript.ChapterCount, stage.Host.World.Root.FindAll<LessonBubble>(includeInactive: false).Exists(bubble => bubble.IsSeen));
                stage.Host.Frames();
            }
            stage.Tap(chapter == LessonScript.ChapterCount ? "Play" : "Continue");
            stage.Host.Seconds(3);
        }
        Assert.False(IsTeaching);
        // 24 cards are the full stock of a fresh Klondike deal: 52 less the 28 on the table.
        Assert.Equal((SolitaireGameState.DURING_GAME, 24), (stage.Game.GameState, stage.Game.Stock!.CardsCount));
    }

    [Theory]
    [InlineData(14, 0.3f)]
    [InlineData(8, 1)]
    public void WhoClicksOnAtContinueLearnsOn(int clicks, float seconds)
    {
        using var stage = new Stage();
        Singletons.Instance.GameManager.StartGameRequested(GameStartupData.SetOnboardingMode(SolitaireType.KLONDIKE_1_CARD, 1));
        stage.Host.Seconds(1);
        Follow(stage, 1);
        stage.Host.Seconds(4);
        // The place is measured once and kept, so later clicks hit whatever lies there after the
        // button is gone. They must neither end the lessons nor skip chapter 2.
        var place = HeadlessHost.CenterOf(stage.Host.World.Root.FindAll<Text>(includeInactive: false).Last(text => text.Content == "Continue").Node);
        for (; clicks > 0; clicks--)
        {
            stage.Host.Tap(place);
            stage.Host.Seconds(seconds);
        }
        stage.Host.Seconds(1);
        Assert.Equal((true, 2), (IsTeaching, Singletons.Instance.UiHub.OnboardingUiData.ChapterNumber));
    }

    /// <summary>Somebody who clicks calmly where he began or went on would end the lessons, without a question.</summary>
    [Fact]
    public void SkippingKeepsToAPlaceWhereGoingOnNeverLies()
    {
        using var stage = new Stage(1900, 1000);
        foreach (var language in Enum.GetValues<Language>())
        {
            Singletons.Instance.GameManager.ChangeLanguage(language, LanguageChangeOrigin.OPTIONS);
            Singletons.Instance.UiHub.OnboardingShowSuggestion();
            var offer = Places(text => text.Sure);
            Singletons.Instance.WindowManager.CloseAll();
            Singletons.Instance.UiHub.OnboardingStartChapter(1);
            var skip = Places(text => text.SkipTutorial);
            Singletons.Instance.OnboardingUiManager!.OnboardingChapterWon();
            stage.Host.Seconds(2);
            var won = Places(text => text.Continue);
            Assert.Equal(skip, Places(text => text.SkipTutorial));
            // Zip pairs the areas by window size: the skip button is compared with the offer's
            // button and with the continue button at the same size only.
            Assert.DoesNotContain(skip.Zip(offer.Zip(won)), places => places.First.Overlaps(places.Second.First) || places.First.Overlaps(places.Second.Second));
            Singletons.Instance.WindowManager.CloseAll();
        }

        // Also in a window that is pulled smaller.
        Rect[] Places(Func<BaseLocalization, string> words) => [.. new[] { (1900, 1000), (1000, 900), (600, 900), (1900, 1000) }.Select(size =>
        {
            stage.Host.Resize(size.Item1, size.Item2);
            stage.Host.Seconds(0.5f);
            var seen = CalyraCommon.SeenWords(words(Singletons.Instance.UiHub.Localization));
            return Sight.Area(stage.Host.World.Root.FindAll<PushButton>(includeInactive: false).Single(button => button.Label?.Content == seen).Node);
        })];
    }

    [Fact]
    public void ALessonLeftInTheMiddleGoesOn()
    {
        using var store = new Store();
        using (var stage = new Stage(store: store))
        {
            Singletons.Instance.GameManager.StartGameRequested(GameStartupData.SetOnboardingMode(SolitaireType.KLONDIKE_1_CARD, 3));
            stage.Host.Seconds(2);
            stage.TapStock();
            stage.Host.SetFocus(false);
        }
        using var next = new Stage(store: store);
        Assert.True(IsTeaching);
        // Five cards in the stock and one in the waste show that the tap made before leaving was
        // kept, not just the chapter.
        Assert.Equal((3, 5, 1), (Singletons.Instance.UiHub.OnboardingUiData.ChapterNumber, next.Game.Stock!.CardsCount, next.Game.Waste!.CardsCount));
        Singletons.Instance.UiHub.BackClicked();
        next.Host.Seconds(2);
        Assert.False(IsTeaching);
        Assert.Equal(24, next.Game.Stock!.CardsCount);
    }

    /// <summary>
    /// Plays the running lesson to its end through the stage. The chapter must be the one being
    /// played, since the loop stops only when its hints have finished the game.
    /// </summary>
    private static void Follow(Stage stage, int chapter)
    {
        while (stage.Game.GameState == SolitaireGameState.DURING_GAME)
        {
            var hint = LessonScript.Next(chapter, stage.Game, hintId: 0, secondsSinceHint: 10)!.Hint!;
            if (hint == LessonHint.Stock) stage.TapStock();
            else stage.Drag(stage.Game.GetAllDraggableCards().Single(card => card.Suit == hint.Suit && (int)card.Rank == hint.Rank), hint.Destination!);
        }
    }
}

/*
 * Plays the mascot's picture album on a headless stage: most tests set how far the story has come,
 * win a game, open the album from the end-game window and let simulated seconds pass before they
 * look at the screen. Stage.ReachStory has to come before OpenAlbum, because the win adds one
 * square to the progress set there. Progress is read both from the save, through Stored, and from
 * the covers still lying on a picture, through UncoveredSquares. The two can differ for a while,
 * since the save is written before the animation has run. The last two tests need no win and open
 * the collectibles window directly.
 */
using System.Numerics;
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>The mascot's album after a win, and where its pictures are kept.</summary>
public sealed class KivStoriesWindowTests : IDisposable
{
    private Stage stage = new();

    private static WindowManager Windows => Singletons.Instance.WindowManager;
    private static KivStoriesEndGameUiManager Album => Singletons.Instance.KivStoriesEndGameUiManager!;
    private static KivStoriesEndGameUiData Data => Singletons.Instance.UiHub.EndGameUiData!.KivStoriesEndGameUiData!;
    private static List<KivStoriesCardEndGameUiConnector> Cards => Album.Node.FindAll<KivStoriesCardEndGameUiConnector>();

    /// <summary>
    /// The third number counts the squares won on the current picture: 1 after the first win, 6
    /// once it is complete. Without a save the result is the default triple, so a comparison fails
    /// instead of throwing.
    /// </summary>
    private static (KivStoriesAlbumTitle, int, int) Stored =>
        Singletons.Instance.SaveLoadManager.LoadCollectibleCardsData() is { } saved ? (saved.currentAlbumTitle, saved.currentCardIndex, saved.currentPieceIndex) : default;

    public void Dispose() => stage.Dispose();

    private IEnumerable<string> Texts => stage.Host.World.Root.FindAll<Text>(includeInactive: false).Select(text => text.Content);

    /// <summary>The picture fades apart from what covers it, yet never shines brighter than it was seen.</summary>
    [Theory]
    [InlineData(2, 0.1f)]
    [InlineData(2, 0.4f)]
    [InlineData(2, 3)]
    [InlineData(0, 0.75f)]
    public void AnAlbumClosedAtAnyMomentOnlyFades(int card, float seconds)
    {
        // Card 0 stands for a player without any story progress. ReachStory is left out for him,
        // so the greeting appears and has to be tapped away before his picture can be watched.
        var isGreeted = card == 0;
        if (!isGreeted) Stage.ReachStory(2, card, 3);
        OpenAlbum();
        if (isGreeted)
        {
            stage.Host.Seconds(1);
            stage.Host.Tap(stage.Host.World.Root.FindAll<Text>(includeInactive: false).Last(text => text.Content == "Let's start").Node);
        }
        stage.Host.Seconds(seconds);
        var picture = Cards[card].imageCanvasGroup;
        // Taken before Escape, so that the first frame of closing is already measured against what
        // the player last saw.
        var seen = Seen();
        stage.Host.PressKey(Key.Escape);
        // Each frame may be at most as bright as the one before. The limit of 60 frames ends the
        // loop if the window never closes, and the check for END_GAME below then fails.
        for (var frame = 0; frame < 60 && Windows.IsWindowOpen(WindowType.KIV_STORIES_END_GAME); frame++, stage.Host.Frames())
        {
            Assert.InRange(Seen(), 0, seen);
            seen = Seen();
        }
        Assert.Equal(WindowType.END_GAME, Windows.GetTopWindow());

        // A picture switched off in the tree counts as 0, whatever alpha it still carries.
        float Seen() => picture.Node.IsActiveInTree ? picture.AlphaOnScreen : 0;
    }

    /// <summary>
    /// Wins the current game and opens the album through its icon. It returns right after the tap,
    /// while the opening animation is still to come, so callers choose for themselves how many
    /// seconds to let pass.
    /// </summary>
    private void OpenAlbum()
    {
        stage.Win();
        Assert.True(stage.Host.Until(() => Texts.Contains("Stories")));
        stage.Host.Seconds(1);
        stage.Host.Tap(stage.Host.World.Root.FindAll<KivIconEndGameUiConnector>().Single().Node);
        Assert.True(Windows.IsWindowOpen(WindowType.KIV_STORIES_END_GAME));
    }

    /// <summary>
    /// A square is a cover over one piece of the picture, so an inactive square means a visible
    /// piece. The numbers are positions counted from 0, not the order in which pieces are won: the
    /// first win uncovers square 1.
    /// </summary>
    private static List<int> UncoveredSquares(int card) =>
        [.. Enumerable.Range(0, KivStoriesAlbumSetup.PiecesOfCard).Where(piece => !Cards[card].SquareAt(piece).IsActive)];

    /// <summary>The picture in the middle of the screen, if one stands exactly there.</summary>
    private int CardInMiddle => Cards.FindIndex(card => MathF.Abs(HeadlessHost.CenterOf(card.Node).X - stage.Host.World.ScreenSize.X / 2) < 1);

    /// <summary>
    /// A positive distance drags to the right and brings the previous picture, a negative one
    /// brings the next: Swipe(200) leads from picture 3 to picture 2.
    /// </summary>
    private void Swipe(float distance)
    {
        var middle = stage.Host.World.ScreenSize / 2;
        stage.Host.Drag(middle, middle + new Vector2(distance, 0), steps: 2);
    }

    [Fact]
    public void TheFirstWinIntroducesTheMascotAndHisFirstSquare()
    {
        OpenAlbum();
        stage.Host.Seconds(1);
        Assert.Contains("Hi, I'm Kiv", Texts);
        Assert.Equal((KivStoriesAlbumTitle.NEW_FRIEND, 0, 1), Stored);
        stage.Tap("Let's start");
        // The save already counts one square here, but its cover only goes during the next
        // seconds.
        Assert.Empty(UncoveredSquares(0));
        stage.Host.Seconds(3);
        Assert.Equal([1], UncoveredSquares(0));

        // The finished game is remembered because the wait below must see another game object, not
        // merely a state.
        var won = stage.Game;
        stage.Tap("Continue");
        Assert.True(stage.Host.Until(() => stage.Game != won && stage.Game.GameState == SolitaireGameState.DURING_GAME));
        Assert.False(Windows.AreAnyWindowsOpen());
        Assert.Equal(1, Singletons.Instance.GameManager.GameManagerSnapshotData.TimesGameStartedFromEndGameStories);
        stage.Check();
    }

    [Fact]
    public void ACompletePictureGoesIntoTheAlbumAndTheNextOneBegins()
    {
        Stage.ReachStory(2, 2, 5);
        OpenAlbum();
        // The button may only come once the last square has been shown: not yet after 2.3 seconds,
        // but there after 2.8.
        stage.Host.Seconds(2.3f);
        Assert.DoesNotContain("Add to album", Texts);
        stage.Host.Seconds(0.5f);

        // The second tap meets the album on its way back to the picture.
        Swipe(200);
        stage.Host.Seconds(0.5f);
        Album.AddToAlbumClicked();
        stage.Host.Seconds(0.1f);
        Album.AddToAlbumClicked();
        Assert.True(stage.Host.Until(() => UncoveredSquares(3).Count > 0));
        // Picture 3 with one square shows that the two calls moved the story on by a single
        // picture. The win had filled picture 2, from 5 squares to 6, and its reward carries over
        // as the first square of the next one.
        Assert.Equal((KivStoriesAlbumTitle.KIV_AND_THE_BEAR, 3, 1), Stored);
        Assert.Equal([4], UncoveredSquares(3));
        Assert.Equal(3, CardInMiddle);
        Assert.Equal(6, UncoveredSquares(2).Count);
        Swipe(200);
        stage.Host.Seconds(0.5f);
        Assert.Equal(2, CardInMiddle);
    }

    /// <summary>
    /// The seconds put the change of size at different moments after the tap, from early in the
    /// animation to well past it. The end has to be the same each time.
    /// </summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1)]
    [InlineData(2.5f)]
    [InlineData(5)]
    public void ATurnedWindowShowsThePictureThatFollows(float seconds)
    {
        Stage.ReachStory(2, 2, 5);
        OpenAlbum();
        stage.Host.Seconds(3);
        stage.Tap("Add to album");
        stage.Host.Seconds(seconds);
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(2);
        Assert.Equal(3, CardInMiddle);
        Assert.Equal([4], UncoveredSquares(3));
        Assert.Contains("Continue", Texts);
        // An animation left over from the old layout would still be found here.
        Assert.Empty(stage.Host.World.Root.FindAll<KivStoriesCardRewardedAnimation>());
    }

    [Fact]
    public void AfterTheLastPictureTheMascotSaysFarewell()
    {
        // Picture 5 is the last of an album, so with the last album and 5 squares the coming win
        // completes the whole story.
        Stage.ReachStory(KivStoriesAlbumSetup.All.Length - 1, 5, 5);
        OpenAlbum();
        stage.Host.Seconds(3);
        stage.Tap("Add to album");
        Assert.True(stage.Host.Until(() => Texts.Contains("Congratulations!")));
        stage.Host.Seconds(3);
        Swipe(300);
        stage.Host.Seconds(1);
        // The swipe must not bring a picture back over the farewell.
        Assert.Equal(-1, CardInMiddle);
        Assert.Contains(Singletons.Instance.UiHub.Localization.YouCanFindTheAlbumInFunMenu, Texts);

        stage.Host.PressKey(Key.Escape);
        for (var frame = 0; frame < 6; frame++)
        {
            // Looked at in each of the first frames of closing, because a picture flashing up for
            // a single frame would be missed by a check at the end.
            Assert.All(Cards, card => Assert.Equal(0, card.imageCanvasGroup.AlphaOnScreen));
            stage.Host.Frames();
        }
        stage.Host.Seconds(1);
        Assert.Equal(WindowType.END_GAME, Windows.GetTopWindow());
        Assert.Equal(1, Singletons.Instance.EndGameUIManager!.Node.Get<CanvasGroup>()!.Alpha);
        // With the story told, another win offers the collectibles in place of the album.
        stage.Win();
        Assert.True(stage.Host.Until(() => Texts.Contains("Stories")));
        stage.Tap("Stories");
        Assert.Equal(WindowType.COLLECTIBLES, Windows.GetTopWindow());
    }

    [Fact]
    public void QuickSwipesEndWithOnePictureInTheMiddle()
    {
        Stage.ReachStory(2, 2, 2);
        OpenAlbum();
        stage.Host.Seconds(3);
        // Starts at picture 2. The pause of 0.1 seconds lets the next swipe come soon after the
        // last, and the focus has to change at once, not when the movement ends. The last entry
        // swipes on from picture 5, where there is no next one, and stays at 5.
        foreach (var (distance, focused) in new[] { (-200, 3), (-200, 4), (300, 3), (-200, 4), (-200, 5), (-200, 5) })
        {
            Swipe(distance);
            Assert.Equal(focused, Data.FocusedCardIndex);
            stage.Host.Seconds(0.1f);
        }
        stage.Host.Seconds(1);
        Assert.Equal(5, CardInMiddle);
        // Picture 0 is far from the middle and serves as the measure of the small size; just one
        // picture may be larger.
        Assert.Single(Cards, card => card.Node.Scale.X > Cards[0].Node.Scale.X);
    }

    [Fact]
    public void WhileAnAdvertisementLoadsANoticeCountsDownAgainAndAgain()
    {
        Stage.ReachStory(2, 2, 5);
        OpenAlbum();
        stage.Host.Seconds(3);
        Album.OpenKivStoriesLoadingRewardMessage();
        var notice = Notice();
        stage.Host.Seconds(0.5f);
        Assert.Contains("6", Texts);
        // While the notice is shown the album does not follow a swipe, so the focus stays on
        // picture 2.
        Swipe(200);
        Assert.Equal(2, Data.FocusedCardIndex);
        // 7.9 seconds after the call the first notice is gone, and half a second later another one
        // stands there.
        stage.Host.Seconds(7.4f);
        Assert.False(notice.Exists());
        stage.Host.Seconds(0.5f);
        Assert.True(Notice().Exists());

        Album.OpenKivStoriesWatchUntilTheEndMessage();
        // The new message replaces the notice that was still counting; two at once would fail
        // here.
        Assert.Single(Album.Node.FindAll<KivStoriesAdNotificationUIConnector>());
        stage.Host.Seconds(8);
        stage.Tap("Add to album");
        Assert.Equal((KivStoriesAlbumTitle.KIV_AND_THE_BEAR, 3, 1), Stored);

        KivStoriesAdNotificationUIConnector? Notice() => Album.Node.FindAll<KivStoriesAdNotificationUIConnector>().SingleOrDefault();
    }

    [Fact]
    public void WithoutInternetThePictureWaitsAndTheAlbumStillMoves()
    {
        // The stage needs another configuration, so the one from the field initializer is disposed
        // first. The new one goes into the same field, and Dispose ends it after the test.
        stage.Dispose();
        stage = new Stage(sdk: """{"ads": {}}""");
        Stage.ReachStory(2, 2, 5);
        OpenAlbum();
        stage.Host.Device.IsNetworkReachable = false;
        stage.Host.Seconds(3);
        Swipe(200);
        Album.AddToAlbumClicked();
        Assert.True(stage.Host.Until(() => Windows.GetTopWindow() == WindowType.GENERAL_NO_INTERNET));
        Windows.CloseTopWindow();
        Swipe(200);
        // The focus went from 2 to 1 with the first swipe, back to 2 with the request to add the
        // picture, and to 1 again with this swipe.
        Assert.Equal(1, Data.FocusedCardIndex);
        // Six squares on picture 2 mean that it is complete but still waits to be added.
        Assert.Equal((KivStoriesAlbumTitle.KIV_AND_THE_BEAR, 2, 6), Stored);
    }

    [Fact]
    public void CollectedPicturesAreShownLargeAndGoBack()
    {
        Stage.ReachStory(1, 2, 3);
        Singletons.Instance.UiHub.DisplayCollectibles(CollectiblesTabToFocus.KIV_STORIES);
        stage.Host.Seconds(1);
        var pictures = stage.Host.World.Root.FindAll<KivAlbumCollectibleLineUiConnector>().SelectMany(line => line.Node.FindAll<Button>()).ToList();
        // The six pictures of the first album and pictures 0 and 1 of the second make 8; picture 2
        // is unfinished and does not count.
        Assert.Equal(8, pictures.Count);
        stage.Host.Tap(pictures[7].Node);
        stage.Host.Seconds(0.4f);
        var large = Copy()!;
        Assert.Equal(stage.Host.World.ScreenSize / 2, HeadlessHost.CenterOf(large));
        stage.Host.Tap(large);
        stage.Host.Seconds(0.4f);
        Assert.Null(Copy());

        // The size changes right after the tap, while the picture is still growing, and the copy
        // must nevertheless end in the new middle.
        stage.Host.Tap(pictures[7].Node);
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(1);
        Assert.Equal(stage.Host.World.ScreenSize / 2, HeadlessHost.CenterOf(Copy()!));
        // Albums that have not been begun have a line too.
        Assert.Equal(Enum.GetValues<KivStoriesAlbumTitle>().Length, stage.Host.World.Root.FindAll<KivAlbumCollectibleLineUiConnector>(includeInactive: false).Count);

        Node? Copy() => stage.Host.World.Root.FindAll<CollectibleZoom>().Single().Node.Find("Copy");
    }

    [Fact]
    public void WithoutPostcardsTheCollectiblesLeadToTheJourney()
    {
        Singletons.Instance.UiHub.DisplayCollectibles(CollectiblesTabToFocus.JOURNEY);
        stage.Host.Seconds(1);
        stage.Tap("Start");
        Assert.Equal(WindowType.JOURNEY_MAP, Windows.GetTopWindow());
        Assert.False(Windows.IsWindowOpen(WindowType.COLLECTIBLES));
        Windows.CloseAll();

        // Two badges in the save should give one journey line with two postcards to press.
        Singletons.Instance.SaveLoadManager.SaveJourneyProgress(new JourneyProgress { JourneyId = 2, NumOfBadgesReceived = 2 });
        Singletons.Instance.UiHub.DisplayCollectibles(CollectiblesTabToFocus.JOURNEY);
        stage.Host.Seconds(1);
        Assert.Equal(2, stage.Host.World.Root.FindAll<JourneyCollectibleLineUiConnector>().Single().Node.FindAll<Button>().Count);
        stage.Tap("Kiv Stories");
        Assert.Contains(Singletons.Instance.UiHub.Localization.ItsEmptyHere, Texts);
        Assert.Equal(CollectiblesTabToFocus.KIV_STORIES, Singletons.Instance.UiHub.CollectiblesAlbumsUiData!.TabToFocus);
    }
}

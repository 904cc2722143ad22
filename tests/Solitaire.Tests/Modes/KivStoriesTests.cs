/*
 * Checks how wins uncover the pictures of the story albums square by square and how that progress
 * is stored. Some tests win real games in a Session and read LastWin; others call GameWon on a
 * KivStoriesManager directly, which is quicker for long runs. Load writes a chosen record first
 * and then builds a new manager on it, as a program start would. Stored shows the album, card and
 * number of squares that the store holds afterwards.
 */
using Calyra.Engine;
using static Calyra.Solitaire.KivStoriesAlbumTitle;
using static Calyra.Solitaire.KivStoriesPhaseType;
using static Calyra.Solitaire.KivStoriesPieceRevealType;

namespace Calyra.Solitaire.Tests;

/// <summary>What wins uncover, and what the store keeps of it.</summary>
public sealed class KivStoriesTests : IDisposable
{
    private readonly Session session = new(new Store());

    private KivStoriesManager Stories => session.Manager.KivStoriesManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;
    /// <summary>
    /// Belongs to the latest win and is read anew each time, so it fails before a game has been
    /// won.
    /// </summary>
    private KivStoriesEndGameUiData LastWin => session.Ui.Results!.KivStoriesEndGameUiData!;

    public void Dispose() => session.Dispose();

    private static (KivStoriesAlbumTitle, int, int) Stored =>
        Storage.LoadCollectibleCardsData() is { } saved ? (saved.currentAlbumTitle, saved.currentCardIndex, saved.currentPieceIndex) : default;

    private static KivStoriesManager Load(KivStoriesSavedData saved, bool upgrade = false)
    {
        // The record has to be in the store before the manager is built, since the constructor
        // takes its state from there.
        Storage.SaveCollectibleCardsData(saved);
        return new KivStoriesManager(wasIntroductionShown: true, upgrade);
    }

    [Fact]
    public void EachWinUncoversASquareOnceTheMascotWasMet()
    {
        for (var win = 0; win < 2; win++)
        {
            session.Win();
            // Until the introduction has been seen, each win shows the same first square, 1, and
            // nothing is stored.
            Assert.Equal((INTRODUCTION, REVEAL_NOT_LAST_PIECE, 1, 0), (LastWin.PhaseType, LastWin.CardDisplayType, LastWin.CurrentlyRevealedPieceIndex, LastWin.RevealedPiecesIds.Count));
            Assert.Null(Storage.LoadCollectibleCardsData());
        }
        session.Manager.KivStoriesIntroductionWasShown();
        // The introduction itself counts as the first uncovered square.
        Assert.Equal((NEW_FRIEND, 0, 1), Stored);

        // Squares come in a fixed order that is not the order of their numbers: 1, 2, 4, 0, 3, 5.
        // The second value is how many were uncovered before the win, so square 4 takes the
        // progress from 2/6 to 3/6.
        foreach (var (piece, before) in new[] { (2, 1), (4, 2), (0, 3), (3, 4), (5, 5) })
        {
            Assert.Equal(before == 5, Stories.ShouldShowRewardAfterNextWin());
            session.Win();
            Assert.Equal((piece, before), (LastWin.CurrentlyRevealedPieceIndex, LastWin.RevealedPiecesIds.Count));
            Assert.Equal((before / 6f, (before + 1) / 6f), (LastWin.ProgressBeforeWin, LastWin.ProgressAfterWin));
            Assert.Equal(before == 5, LastWin.ShouldShowAddToAlbumButton);
            Assert.Equal((NEW_FRIEND, 0, before + 1), Stored);
        }
        // The full card has not been put into the album yet, so a further win finds nothing to
        // uncover: the piece is -1 and the button is offered again.
        session.Win();
        Assert.Equal((CARD_ALREADY_WAS_REVEALED, -1, 6, true),
            (LastWin.CardDisplayType, LastWin.CurrentlyRevealedPieceIndex, LastWin.RevealedPiecesIds.Count, LastWin.ShouldShowAddToAlbumButton));
    }

    [Fact]
    public void AJourneyShowsThePictureAndChangesNothing()
    {
        session.Manager.CurrentGameData = new GameStartupData { SolitaireType = SolitaireType.KLONDIKE_1_CARD, PlayMode = PlayMode.JOURNEY };
        var win = Load(new() { currentPieceIndex = 3 }).GameWon();
        // Three uncovered squares are the first three of the order, 1, 2 and 4, which is half of
        // the six. A journey win shows them and adds none.
        Assert.Equal([1, 2, 4], win.RevealedPiecesIds);
        Assert.Equal((false, false, 0.5f), (win.ShouldRevealPiece, win.ShouldShowAddToAlbumButton, win.ProgressAfterWin));
        Assert.Equal((NEW_FRIEND, 0, 3), Stored);
    }

    [Fact]
    public void EachAlbumTakes30Wins()
    {
        Stories.IntroductionWasShown();
        // Starts at 1 for the square that the introduction uncovers.
        var (wins, winsOfFirstAlbum) = (1, 0);
        while (!Stories.AreAllAlbumsCompleted())
        {
            wins++;
            if (!Stories.GameWon().ShouldShowAddToAlbumButton) continue;
            Stories.AddCurrentCardToAlbum();

            // Another tap while the first still moves the album.
            var collected = Stories.HowManyCardsCollected();
            Stories.AddCurrentCardToAlbum();
            Assert.Equal(collected, Stories.HowManyCardsCollected());
            if (collected == 6) winsOfFirstAlbum = wins;
        }
        var albums = KivStoriesAlbumSetup.All;
        // Six cards in 30 wins make five wins a card, one fewer than its squares.
        Assert.Equal((1 + 30, 1 + 30 * albums.Length, 6 * albums.Length), (winsOfFirstAlbum, wins, Stories.HowManyCardsCollected()));
        // There is no album to move on to, so the record stays on the last card with all six
        // squares, and a new manager recognises from it that everything is complete.
        Assert.Equal((albums[^1].AlbumTitle, 5, 6), Stored);
        var next = Stories.GameWon();
        Assert.Equal((ALL_ALBUMS_COMPLETED, CARD_ALREADY_WAS_REVEALED, 1f), (next.PhaseType, next.CardDisplayType, next.ProgressAfterWin));
        Assert.Equal(ALL_ALBUMS_COMPLETED, new KivStoriesManager(true, false).KivStoriesPhase);
    }

    [Theory]
    [InlineData(99, 2, 3, 1, 2, 3)]
    [InlineData(3, 6, 3, 3, 0, 3)]
    [InlineData(3, -1, 7, 3, 0, 0)]
    public void WhatNoAlbumHasIsTakenAsNearlyAsPossible(int album, int card, int piece, int albumTaken, int cardTaken, int piecesTaken)
    {
        // An unknown album gives way to the first one not completed, index 1 here. A card or piece
        // out of range, such as 6, -1 or 7, becomes 0, while valid values beside it are kept. The
        // unknown completed album 50 does no harm.
        var albums = Load(new() { completedAlbums = [NEW_FRIEND, (KivStoriesAlbumTitle)50], currentAlbumTitle = (KivStoriesAlbumTitle)album, currentCardIndex = card, currentPieceIndex = piece })
            .GetCurrentAlbumData();
        Assert.Equal((albumTaken, cardTaken, piecesTaken), (albums.CurrentAlbumIndex, albums.CurrentCardIndex, albums.CurrentCardRevealedPiecesIds.Count));
    }

    [Fact]
    public void NewStoriesAreAnnouncedTwiceToWhoeverHadSeenAllOldOnes()
    {
        KivStoriesAlbumTitle[] old = [NEW_FRIEND, HOME_SWEET_HOME, KIV_AND_THE_BEAR, PERFECT_WEEKEND, DETECTIVE_KIV, DINNER_FOR_TWO];
        var stories = Load(new() { completedAlbums = [.. old], currentAlbumTitle = DINNER_FOR_TWO, currentCardIndex = 5, currentPieceIndex = 6 }, upgrade: true);
        // Building the manager already moves the record on to the first new album.
        Assert.Equal((KIV_IN_SPACE, 0, 0), Stored);
        // Each element wins one game, so the third win is the first without the announcement.
        Assert.Equal([NEW_STORIES_UNLOCKED, NEW_STORIES_UNLOCKED, ALBUM_VIEW], Enumerable.Range(0, 3).Select(_ => stories.GameWon().PhaseType));

        // With the sixth album unfinished there is still something old to uncover, so nothing is
        // announced and the place is kept.
        var unfinished = Load(new() { completedAlbums = [.. old[..5]], currentAlbumTitle = DINNER_FOR_TWO, currentCardIndex = 4, currentPieceIndex = 2 }, upgrade: true);
        Assert.Equal(ALBUM_VIEW, unfinished.KivStoriesPhase);
        Assert.Equal((DINNER_FOR_TWO, 4, 2), Stored);
    }
}

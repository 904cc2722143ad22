/*
 * Keeps the player's place in the picture albums as an album, a picture and a count of uncovered
 * squares. GameWon settles the phase, uncovers a square where the phase allows it and describes
 * the result for the end screen. AddCurrentCardToAlbum then puts a complete picture away and steps
 * to the next one, while IntroductionWasShown and KivStoriesButtonClicked end the introduction and
 * the announcement of new stories. These steps save the place; the phase isn't saved but worked
 * out again in the constructor.
 */
using System.Collections.Immutable;
using Calyra.Engine;
using static Calyra.Solitaire.KivStoriesPhaseType;
using static Calyra.Solitaire.KivStoriesPieceRevealType;

namespace Calyra.Solitaire;

/// <summary>
/// The mascot's picture stories: each win uncovers a square of the current picture, six of them complete it, and when the
/// player has added it to its album the next one begins.
/// </summary>
public sealed class KivStoriesManager
{
    private const int MAX_TIMES_TO_SHOW_NEW_STORIES_INTRO = 2, NoNewStories = Constants.DONT_SHOW_COLLECTIBLES_NEW_STORIES_INTRO_IND;

    private static readonly ImmutableArray<KivStoriesAlbumSetup> Albums = KivStoriesAlbumSetup.All;

    /// <summary>Without the stories that came with a later release.</summary>
    private static readonly ImmutableArray<KivStoriesAlbumSetup> albumsBeforeV1_23 = Albums[..6];

    private readonly List<KivStoriesAlbumTitle> completedAlbums = [];
    private KivStoriesAlbumSetup currentAlbum = Albums[0];
    private int currentCardIndex;

    /// <summary>How many squares of the current picture are uncovered.</summary>
    private int currentPieceIndex;

    /// <summary>Wins that have announced new stories.</summary>
    private int newStoriesIntroCounter = NoNewStories;

    /// <summary>
    /// The order matters: the announcement reads the completed albums that Take fills, and the
    /// phase depends on both. Without saved data the place stays at the first picture with no
    /// square uncovered.
    /// </summary>
    public KivStoriesManager(bool wasIntroductionShown, bool upgradeToVersionWithNewStories)
    {
        if (Storage.LoadCollectibleCardsData() is { } saved)
        {
            Take(saved);
            if (upgradeToVersionWithNewStories) AnnounceNewStories();
        }
        KivStoriesPhase = !wasIntroductionShown ? INTRODUCTION
            : AreAllAlbumsCompleted() ? ALL_ALBUMS_COMPLETED
            : ShouldShowNewStoriesIntroAfterNextWin() ? NEW_STORIES_UNLOCKED
            : ALBUM_VIEW;
    }

    public KivStoriesPhaseType KivStoriesPhase { get; set; }

    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static SaveLoadManager Storage => Singletons.Instance.SaveLoadManager;
    private static IUiManager Ui => Singletons.Instance.UIManager;

    private IReadOnlyList<int> RevealOrder => currentAlbum.CardsPiecesRevealOrder[currentCardIndex];
    /// <summary>
    /// An array of its own, so a later win doesn't change what was already handed out. With the
    /// order 124035 and a count of 2 it holds 1 and 2.
    /// </summary>
    private IReadOnlyList<int> RevealedPieces => RevealOrder.Take(currentPieceIndex).ToArray();
    private bool IsCardComplete => currentPieceIndex == KivStoriesAlbumSetup.PiecesOfCard;

    /// <summary>What no album or picture has is taken as nearly as possible.</summary>
    private void Take(KivStoriesSavedData saved)
    {
        // Unknown titles and duplicates are dropped, because the number of entries is multiplied
        // to count the collected pictures.
        completedAlbums.AddRange(saved.completedAlbums.Where(title => Find(title) is not null).Distinct());
        currentAlbum = Find(saved.currentAlbumTitle) ?? Albums.FirstOrDefault(album => !completedAlbums.Contains(album.AlbumTitle)) ?? Albums[^1];
        currentCardIndex = saved.currentCardIndex is >= 0 and < KivStoriesAlbumSetup.CardsOfAlbum ? saved.currentCardIndex : 0;
        // Six is valid here, unlike for the picture's index: the picture is complete and waits to
        // be added to the album.
        currentPieceIndex = saved.currentPieceIndex is >= 0 and <= KivStoriesAlbumSetup.PiecesOfCard ? saved.currentPieceIndex : 0;
        newStoriesIntroCounter = saved.newStoriesIntroCounter;
    }

    private static KivStoriesAlbumSetup? Find(KivStoriesAlbumTitle title) => Albums.FirstOrDefault(album => album.AlbumTitle == title);

    /// <summary>Who had seen all the old ones goes on with the first new one.</summary>
    private void AnnounceNewStories()
    {
        newStoriesIntroCounter = NoNewStories;
        if (AreAllAlbumsBeforeV1_23Completed())
        {
            // The count starts at 0, not at 1 as after adding a picture, so the next win uncovers
            // the first square itself.
            newStoriesIntroCounter = 0;
            (currentAlbum, currentCardIndex, currentPieceIndex) = (Albums[albumsBeforeV1_23.Length], 0, 0);
        }
        SaveKivStoriesData();
    }

    private bool AreAllAlbumsBeforeV1_23Completed() => albumsBeforeV1_23.All(IsCompleted);
    public bool AreAllAlbumsCompleted() => Albums.All(IsCompleted);
    private bool IsCompleted(KivStoriesAlbumSetup album) => completedAlbums.Contains(album.AlbumTitle);

    /// <summary>
    /// The current album is only ever taken from this list, so it is found.
    /// </summary>
    private int GetCurrentAlbumIndex() => Albums.IndexOf(currentAlbum);

    /// <summary>
    /// With two albums complete and the picture at index 3 it gives 15. A picture counts once it is
    /// added, not when its last square goes. After the last album the index stays at 5, so it is
    /// left out.
    /// </summary>
    public int HowManyCardsCollected() =>
        completedAlbums.Count * KivStoriesAlbumSetup.CardsOfAlbum + (AreAllAlbumsCompleted() ? 0 : currentCardIndex);

    /// <summary>
    /// The counter values 0 and 1 announce; at 2 it stops.
    /// </summary>
    private bool ShouldShowNewStoriesIntroAfterNextWin() => newStoriesIntroCounter is not NoNewStories and < MAX_TIMES_TO_SHOW_NEW_STORIES_INTRO;

    /// <summary>A picture can be added to the album then, which takes an advertisement.</summary>
    public bool ShouldShowRewardAfterNextWin() => KivStoriesPhase == ALBUM_VIEW && currentPieceIndex >= KivStoriesAlbumSetup.PiecesOfCard - 1;

    public CollectiblesAlbumsUiData GetCurrentAlbumData() =>
        new(Albums.Select(album => album.AlbumTitle).ToArray(), GetCurrentAlbumIndex(), currentCardIndex, RevealedPieces);

    /// <summary>Counts the won game on the table.</summary>
    public KivStoriesEndGameUiData GameWon()
    {
        // These games have rewards of their own.
        if (GameManager.JourneyActive) return Describe(REVEAL_NOT_LAST_PIECE, RevealedPieces);

        // Adding the last picture leaves the phase alone, so it changes here, with the next win.
        if (KivStoriesPhase == ALBUM_VIEW && AreAllAlbumsCompleted()) KivStoriesPhase = ALL_ALBUMS_COMPLETED;
        // Two wins announce new stories and the third finds the counter at 2. A click on the
        // button ends it sooner, also from the next win on.
        if (KivStoriesPhase == NEW_STORIES_UNLOCKED && !ShouldShowNewStoriesIntroAfterNextWin()) KivStoriesPhase = ALBUM_VIEW;
        // The introduction shows the first square without counting it, so each win shows the same
        // one until IntroductionWasShown is called.
        return KivStoriesPhase switch
        {
            ALL_ALBUMS_COMPLETED => Describe(CARD_ALREADY_WAS_REVEALED, []),
            INTRODUCTION => Describe(REVEAL_NOT_LAST_PIECE, [], RevealOrder[0]),
            _ => UncoverNextPiece(),
        };
    }

    private KivStoriesEndGameUiData UncoverNextPiece()
    {
        var before = RevealedPieces;
        // Completeness is checked first, since a complete picture has no seventh entry to read.
        // With a count of 5 this takes the last entry and leaves 6, so the check below, made after
        // the increment, reports the last piece.
        var piece = IsCardComplete ? KivStoriesEndGameUiData.NoPiece : RevealOrder[currentPieceIndex++];
        if (KivStoriesPhase == NEW_STORIES_UNLOCKED) newStoriesIntroCounter++;
        SaveKivStoriesData();
        return Describe(
            piece == KivStoriesEndGameUiData.NoPiece ? CARD_ALREADY_WAS_REVEALED : IsCardComplete ? REVEAL_LAST_PIECE : REVEAL_NOT_LAST_PIECE,
            before, piece);
    }

    private KivStoriesEndGameUiData Describe(
        KivStoriesPieceRevealType display, IReadOnlyList<int> revealedPieces, int piece = KivStoriesEndGameUiData.NoPiece) =>
        new(KivStoriesPhase, display, PictureWith(revealedPieces, piece));

    private KivStoriesPicture PictureWith(IReadOnlyList<int> revealedPieces, int nextPiece) =>
        new(currentAlbum.AlbumTitle, GetCurrentAlbumIndex(), currentCardIndex, revealedPieces, nextPiece);

    /// <summary>Does nothing while squares are covered, and after the last album.</summary>
    public void AddCurrentCardToAlbum()
    {
        if (!IsCardComplete || AreAllAlbumsCompleted()) return;
        KivStoriesRewardType reward = default;
        // The new place and the win counts noted for it are stored as one write. The reward is
        // read right after, so the action must have run by then.
        World.Current.Store.WriteTogether(() =>
        {
            reward = MoveToNextCard();
            SaveKivStoriesData();
            GameManager.SaveGameManagerAndSnapshotData(writeToDisk: false);
        });
        // The place has moved by now, so this describes the next picture. Its first square is
        // already counted but not listed as revealed, because the screen still has to uncover it.
        // After the last album the same picture stays, with its six squares.
        Ui.DisplayAddCollectibleCardToAlbumAnimation(reward,
            PictureWith(reward == KivStoriesRewardType.LAST_ALBUM_COMPLETED ? RevealOrder.Order().ToArray() : [], RevealOrder[0]));
    }

    /// <summary>The screen uncovers the first square of the next picture by itself.</summary>
    private KivStoriesRewardType MoveToNextCard()
    {
        var usage = GameManager.GameManagerSnapshotData;
        var (albumIndex, wins) = (GetCurrentAlbumIndex(), GameManager.GameManagerData.NumberOfTotalWinsFromInstall);
        if (currentCardIndex < KivStoriesAlbumSetup.CardsOfAlbum - 1)
        {
            if ((albumIndex, currentCardIndex) == (0, 0)) usage.StoriesWinsFirstCardClaim = wins;
            if ((albumIndex, currentCardIndex) == (0, 1)) usage.StoriesWinsSecondCardClaim = wins;
            currentCardIndex++;
            currentPieceIndex = 1;
            return KivStoriesRewardType.CARD_COMPLETED;
        }
        if (!IsCompleted(currentAlbum)) completedAlbums.Add(currentAlbum.AlbumTitle);
        // There is no album to go on to, so the place stays on the last picture.
        if (albumIndex == Albums.Length - 1)
        {
            Singletons.Instance.AnalyticsManager.SendAllKivStoriesCollectedEvent();
            return KivStoriesRewardType.LAST_ALBUM_COMPLETED;
        }
        if (albumIndex == 0) usage.StoriesWinsFirstAlbumClaim = wins;
        (currentAlbum, currentCardIndex, currentPieceIndex) = (Albums[albumIndex + 1], 0, 1);
        return KivStoriesRewardType.NOT_LAST_ALBUM_COMPLETED;
    }

    /// <summary>The mascot has introduced himself with the first square.</summary>
    public void IntroductionWasShown()
    {
        KivStoriesPhase = ALBUM_VIEW;
        // Squares that are already uncovered are kept: 0 becomes 1, but 4 stays 4.
        currentPieceIndex = Math.Max(currentPieceIndex, 1);
        SaveKivStoriesData();
    }

    public void KivStoriesButtonClicked()
    {
        if (KivStoriesPhase == NEW_STORIES_UNLOCKED)
        {
            // Only the counter is cleared; the phase stays until the next win, so the click itself
            // still opens the stories on the end screen.
            newStoriesIntroCounter = NoNewStories;
            SaveKivStoriesData();
        }
        if (KivStoriesPhase == ALL_ALBUMS_COMPLETED) Ui.DisplayCollectibles(CollectiblesTabToFocus.KIV_STORIES);
        else Ui.DisplayKivStoriesInEndGameScreen();
    }

    /// <summary>
    /// Writes the same five values that Take reads back. The list of albums is handed over itself,
    /// not as a copy.
    /// </summary>
    private void SaveKivStoriesData() => Storage.SaveCollectibleCardsData(new KivStoriesSavedData
    {
        completedAlbums = completedAlbums,
        currentAlbumTitle = currentAlbum.AlbumTitle,
        currentCardIndex = currentCardIndex,
        currentPieceIndex = currentPieceIndex,
        newStoriesIntroCounter = newStoriesIntroCounter,
    });
}

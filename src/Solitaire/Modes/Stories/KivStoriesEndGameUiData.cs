namespace Calyra.Solitaire;

public enum KivStoriesPhaseType { INTRODUCTION = 0, ALBUM_VIEW = 1, NEW_STORIES_UNLOCKED = 2, ALL_ALBUMS_COMPLETED = 3 }
public enum KivStoriesPieceRevealType { REVEAL_NOT_LAST_PIECE = 0, REVEAL_LAST_PIECE = 1, CARD_ALREADY_WAS_REVEALED = 2 }
public enum KivStoriesRewardType { CARD_COMPLETED = 0, NOT_LAST_ALBUM_COMPLETED = 1, LAST_ALBUM_COMPLETED = 2 }

/// <summary>The picture that is being collected, as far as it is.</summary>
/// <param name="RevealedPieces">Its squares that are uncovered.</param>
/// <param name="NextPiece">The square that is uncovered now, or <see cref="KivStoriesEndGameUiData.NoPiece"/>.</param>
public sealed record KivStoriesPicture(KivStoriesAlbumTitle AlbumTitle, int AlbumIndex, int CardIndex, IReadOnlyList<int> RevealedPieces, int NextPiece);

/// <summary>What a win means for the stories. The mascot's button and the album show it; adding a picture rewrites it.</summary>
public sealed class KivStoriesEndGameUiData
{
    public const int NoPiece = -1;

    public KivStoriesPhaseType PhaseType { get; set; }
    public KivStoriesPieceRevealType CardDisplayType { get; private set; }

    /// <summary>None until a picture is added to the album.</summary>
    public KivStoriesRewardType? RewardType { get; private set; }
    public KivStoriesAlbumTitle AlbumTitle { get; private set; }
    public int AlbumIndex { get; private set; }

    /// <summary>The picture that is being collected.</summary>
    public int CurrentlyRevealedCardIndex { get; private set; }

    /// <summary>Its squares that were uncovered before this win.</summary>
    public IReadOnlyList<int> RevealedPiecesIds { get; private set; } = [];

    /// <summary>The square that this win uncovers, or <see cref="NoPiece"/>.</summary>
    public int CurrentlyRevealedPieceIndex { get; set; }

    /// <summary>The picture in the middle of the screen.</summary>
    public int FocusedCardIndex { get; set; }

    /// <summary>The album hasn't been opened since the win.</summary>
    public bool IsFirstDisplay { get; set; } = true;
    public bool ShouldShowAddToAlbumButton { get; private set; }

    public KivStoriesEndGameUiData(KivStoriesPhaseType phaseType, KivStoriesPieceRevealType cardDisplayType, KivStoriesPicture picture)
    {
        (PhaseType, CardDisplayType) = (phaseType, cardDisplayType);
        Picture = picture;
        FocusedCardIndex = picture.CardIndex;
        ShouldShowAddToAlbumButton = cardDisplayType != KivStoriesPieceRevealType.REVEAL_NOT_LAST_PIECE;
    }

    private KivStoriesPicture Picture
    {
        set => (AlbumTitle, AlbumIndex, CurrentlyRevealedCardIndex, RevealedPiecesIds, CurrentlyRevealedPieceIndex) = value;
    }

    public bool ShouldRevealPiece =>
        CardDisplayType != KivStoriesPieceRevealType.CARD_ALREADY_WAS_REVEALED && CurrentlyRevealedPieceIndex != NoPiece;

    /// <summary>How much of the picture is uncovered, from 0 to 1, when this win's square has gone.</summary>
    public float ProgressAfterWin => Progress(ShouldRevealPiece ? 1 : 0);

    public float ProgressBeforeWin => Progress(0);

    private float Progress(int newPieces) => CardDisplayType == KivStoriesPieceRevealType.CARD_ALREADY_WAS_REVEALED
        ? 1 : Math.Min(1, (float)(RevealedPiecesIds.Count + newPieces) / KivStoriesAlbumSetup.PiecesOfCard);

    /// <summary>A picture went into the album: from now on it is about the next one, with the first square to uncover.</summary>
    public void SetNextCardToRevealData(KivStoriesRewardType rewardType, KivStoriesPicture next)
    {
        (PhaseType, CardDisplayType, RewardType) = (KivStoriesPhaseType.ALBUM_VIEW, KivStoriesPieceRevealType.REVEAL_LAST_PIECE, rewardType);
        Picture = next;
        IsFirstDisplay = ShouldShowAddToAlbumButton = false;
    }
}

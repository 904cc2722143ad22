namespace Calyra.Solitaire;

public enum CollectiblesTabToFocus { JOURNEY = 0, KIV_STORIES = 1 }

/// <summary>How far the albums are, for the screen that shows them all.</summary>
public sealed record CollectiblesAlbumsUiData(
    IReadOnlyList<KivStoriesAlbumTitle> AllAlbums, int CurrentAlbumIndex, int CurrentCardIndex, IReadOnlyList<int> CurrentCardRevealedPiecesIds)
{
    /// <summary>Where the screen opens, and then the tab that the player chose last.</summary>
    public CollectiblesTabToFocus TabToFocus { get; set; }

    public bool IsCardComplete(int albumIndex, int cardIndex) =>
        albumIndex < CurrentAlbumIndex
        || (albumIndex == CurrentAlbumIndex && (cardIndex < CurrentCardIndex
            || (cardIndex == CurrentCardIndex && CurrentCardRevealedPiecesIds.Count == KivStoriesAlbumSetup.PiecesOfCard)));
}

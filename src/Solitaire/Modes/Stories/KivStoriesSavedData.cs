namespace Calyra.Solitaire;

/// <summary>How far the player is in the mascot's stories.</summary>
public sealed class KivStoriesSavedData
{
    public List<KivStoriesAlbumTitle> completedAlbums = [];
    public KivStoriesAlbumTitle currentAlbumTitle;
    public int currentCardIndex;
    public int currentPieceIndex;
    public int newStoriesIntroCounter = Constants.DONT_SHOW_COLLECTIBLES_NEW_STORIES_INTRO_IND;
}

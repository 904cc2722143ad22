namespace Calyra.Solitaire;

/// <summary>Tells no stories yet.</summary>
public sealed class KivStoriesManager
{
    public bool ShouldShowRewardAfterNextWin() => false;
    public void AddCurrentCardToAlbum() { }
    public void IntroductionWasShown() { }
}

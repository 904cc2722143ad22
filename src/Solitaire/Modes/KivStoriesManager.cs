/*
 * Answers each question with zero or false and ignores both calls, so no progress is kept.
 */
namespace Calyra.Solitaire;

/// <summary>Tells no stories yet.</summary>
public sealed class KivStoriesManager
{
    public int KivStoriesPhase => 0;
    public int HowManyCardsCollected() => 0;
    public bool ShouldShowRewardAfterNextWin() => false;
    public void AddCurrentCardToAlbum() { }
    public void IntroductionWasShown() { }
}

/*
 * Opens the collectibles and the stories at the end of a game, and hands news about reward ads to
 * the album. The album's messages go through Album, which gives nothing unless its node is active,
 * so late news about an ad is dropped quietly.
 */
namespace Calyra.Solitaire;

// The mascot's stories and what the player collects.
public sealed partial class UiManager
{
    private static KivStoriesEndGameUiManager? Album =>
        Singletons.Instance.KivStoriesEndGameUiManager is { Node.IsActiveInTree: true } album ? album : null;

    /// <summary>Of the collectibles as they were opened last.</summary>
    public CollectiblesAlbumsUiData? CollectiblesAlbumsUiData { get; private set; }

    public void DisplayCollectibles(CollectiblesTabToFocus tabToFocus)
    {
        CollectiblesAlbumsUiData = Singletons.Instance.GameManager.KivStoriesManager.GetCurrentAlbumData();
        // The tab is set before the window opens, so that it can be read from the start.
        CollectiblesAlbumsUiData.TabToFocus = tabToFocus;
        Open(WindowType.COLLECTIBLES);
    }

    public void DisplayKivStoriesInEndGameScreen()
    {
        Singletons.Instance.EndGameUIManager!.DisableKivButton();
        Open(WindowType.KIV_STORIES_END_GAME, sound: false);
    }

    public void DisplayAddCollectibleCardToAlbumAnimation(KivStoriesRewardType collectibleRewardType, KivStoriesPicture next)
    {
        // Needs the results of a won game, stories included, from DisplayEndGame. The next card is
        // set first because the animation started below reveals it.
        EndGameUiData!.KivStoriesEndGameUiData!.SetNextCardToRevealData(collectibleRewardType, next);
        Singletons.Instance.EndGameUIManager!.ShowAddKivCardToAlbumAnimation();
    }

    public void OpenKivStoriesLoadingRewardMessage() => Album?.OpenKivStoriesLoadingRewardMessage();
    public void OpenKivStorieWatchUntilTheEndMessage() => Album?.OpenKivStoriesWatchUntilTheEndMessage();

    public void RewardAdClosed(RewardAdType rewardAdType)
    {
        // Ads for other rewards don't concern the album.
        if (rewardAdType == RewardAdType.KIV_CARD) Album?.RewardAdClosed();
    }
}

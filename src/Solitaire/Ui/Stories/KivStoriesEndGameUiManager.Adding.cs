/*
 * Takes a complete picture into the album, from the tap on the button to the next picture, the
 * next album or the farewell. The tap asks GameManager, which can call back with the notices about
 * an advertisement or with ShowAddCardToAlbumAnimation. That animation expects the record to be
 * about the next piece already, while FocusedCardIndex still names the finished picture;
 * RewardType chooses how it goes on. The longer steps close scrollBetweenCardsAllowed while they
 * run, so that taps and swipes cannot disturb the strip.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// A complete picture goes into the album.
public sealed partial class KivStoriesEndGameUiManager
{
    /// <summary>
    /// Seconds of rest between the stages of the adding, and also between the strip's return and
    /// the request.
    /// </summary>
    private const float INTERVAL_BETWEEN_ADD_TO_ALBUM_ANIMATIONS = 0.34f;
    private const int TIME_IN_SECONDS_OF_AD_MESSAGE = 6;

    private const float GlareWidth = 520, GlareSeconds = 0.7f;

    /// <summary>
    /// These four hold what is created for one moment. They are not cleared when it is destroyed,
    /// so test them with Exists; OnDisabled removes what is left.
    /// </summary>
    private KivStoriesIntroductionUIConnector? introductionUiConnector;
    private KivStoriesFarewellUIConnector? farewellUiConnector;
    private KivStoriesAdNotificationUIConnector? adNotificationUiConnector;
    private KivStoriesCardRewardedAnimation? rewardedCard;
    /// <summary>
    /// Kept so that a second notice can stop the countdown of the first.
    /// </summary>
    private Routine? adNotificationStep;

    /// <summary>There the last picture has left the screen, however wide that is.</summary>
    private float farewellImageAnchoredPositionX =>
        cards.Count - 1 + (albumDataAreaRT.Width / strip.Parent!.Scale.X + StoryCard.Width * focusedCardScale) / 2 / Step;

    /// <summary>Stands where the table has its menu, in which the album is found.</summary>
    private Node optionsButtonRT = null!;
    private CanvasGroup optionsButtonCanvasGroup = null!;

    public enum MessageType { LOADING = 0, WATCH_UNTIL_THE_END = 1 }

    private void BuildAdding()
    {
        const float size = 108, fromSide = 24;
        optionsButtonRT = new Node("Menu", albumDataAreaRT).At(IsPortrait ? Side.TopLeft : Side.BottomLeft, fromSide, IsPortrait ? 26 : 36, size, size);
        optionsButtonRT.AddPlate(PlateStyle.Glass).Touchable = false;
        optionsButtonRT.AddIcon("menu", 56, SKColors.White);
        optionsButtonCanvasGroup = optionsButtonRT.Add<CanvasGroup>();
    }

    /// <summary>
    /// Undoes what a stopped or finished run may have left: OpenNextAlbum can be cut off half
    /// faded, and SayFarewell ends with the strip at opacity 0.
    /// </summary>
    private void ResetAdding()
    {
        optionsButtonCanvasGroup.Alpha = 0;
        albumNameCanvasGroup.Alpha = cardsAreaCanvasGroup.Alpha = 1;
        cardButtonUiConnector.Reset(watchesFirst: !GameManager.PlayerNotCapableOfLoadingRewardAd);
    }

    public void AddToAlbumClicked()
    {
        // The same gate as for swipes, so a second tap during the return, the notice or the adding
        // does nothing.
        if (scrollBetweenCardsAllowed) Run(AddToAlbumButtonClicked());
    }

    private IEnumerator<Wait?> AddToAlbumButtonClicked()
    {
        UiManager.PlaySFX(SoundableActions.BUTTON_CLICKED);
        // The button hangs below the current card, but the player may have moved on to another
        // one; the current card has to be in the middle before it can fly off.
        if (Data.FocusedCardIndex != Data.CurrentlyRevealedCardIndex)
        {
            // Closed during the move, because a swipe would start another Slide and stop the one
            // this step waits for.
            scrollBetweenCardsAllowed = false;
            yield return MoveCards(Data.CurrentlyRevealedCardIndex, fromScroll: false);
            yield return Run(CalyraCommon.Pause(INTERVAL_BETWEEN_ADD_TO_ALBUM_ANIMATIONS));
            // Opened before the request and not after it, so that a notice or animation started by
            // the request keeps the gate closed.
            scrollBetweenCardsAllowed = true;
        }
        GameManager.AddKivStoriesCardToAlbumRequested();
    }

    // An advertisement comes first

    public void OpenKivStoriesLoadingRewardMessage() => ShowAdNotification(MessageType.LOADING);
    public void OpenKivStoriesWatchUntilTheEndMessage() => ShowAdNotification(MessageType.WATCH_UNTIL_THE_END);

    private void ShowAdNotification(MessageType messageType)
    {
        // A stopped step never reaches its own Destroy, so its notice is removed here before the
        // next one is made.
        adNotificationStep?.Stop();
        if (adNotificationUiConnector.Exists()) adNotificationUiConnector.Node.Destroy();
        adNotificationStep = Run(ShowAdNotificationStep(messageType));
    }

    private IEnumerator<Wait?> ShowAdNotificationStep(MessageType messageType)
    {
        const float fadeSeconds = 0.4f;
        cardButtonUiConnector.addToAlbumButton.Interactable = false;
        scrollBetweenCardsAllowed = false;
        var notice = adNotificationUiConnector = KivStoriesAdNotificationUIConnector.On(new Node("AdNotice", albumDataAreaRT), messageType, IsPortrait);
        PlaceOverCardButton(notice.Node);
        yield return Run(CalyraCommon.FadeCanvasGroup(notice.canvasGroup, fadeSeconds, 0, 1));
        // Counts 6, 5, 4, 3, 2, 1, 0 with a second for each number, so the notice stands for seven
        // seconds between its fades.
        for (var seconds = TIME_IN_SECONDS_OF_AD_MESSAGE; seconds >= 0; seconds--)
        {
            notice.ShowTime(seconds);
            yield return Wait.Seconds(1);
        }
        yield return Run(CalyraCommon.FadeCanvasGroup(notice.canvasGroup, fadeSeconds, 1, 0));
        notice.Node.Destroy();
        scrollBetweenCardsAllowed = true;
        // After LOADING the button stays off and GameManager's routine takes over; after the other
        // message the player can press it again at once.
        if (messageType == MessageType.LOADING) Run(GameManager.KivStoriesLoadingRewardAdCountdownEnded());
        else cardButtonUiConnector.addToAlbumButton.Interactable = true;
    }

    private void PlaceOverCardButton(Node notice)
    {
        var button = cardButtonUiConnector.Node;
        // Y grows upwards from the middle of the area. With an area 1000 high and a notice 200
        // high this is -400 plus the margin, which keeps the notice's lower edge inside the area
        // even when the button sits further down.
        var lowest = (notice.Height - albumDataAreaRT.Height) / 2 + Look.Space2;
        var place = button.PointIn(albumDataAreaRT, button.Rect.Center);
        notice.LocalPosition = place with { Y = Math.Max(place.Y, lowest) };
    }

    /// <summary>Where a finger has just closed an advertisement, another tap may follow.</summary>
    public void RewardAdClosed()
    {
        if (IsPortrait) Run(AdClosed());
    }

    private IEnumerator<Wait?> AdClosed()
    {
        closeButton.Interactable = false;
        yield return Wait.Seconds(2);
        // If the wait is cut off by StopAllRoutines, Initialize turns the cross on at the next
        // opening.
        closeButton.Interactable = true;
    }

    // The picture has been added, and the record is about the next one; the finished one is still focused.

    public void ShowAddCardToAlbumAnimation() => Run(AddCardToAlbum());

    private IEnumerator<Wait?> AddCardToAlbum()
    {
        scrollBetweenCardsAllowed = false;
        // The record has changed since the last call, and which cards take taps depends on it.
        SetCardsRaycast();
        cardButtonUiConnector.Hide();
        yield return Run(CalyraCommon.Pause(INTERVAL_BETWEEN_ADD_TO_ALBUM_ANIMATIONS));
        // CurrentCard would be wrong here, as it already follows the record to the next picture.
        var finished = cards[Data.FocusedCardIndex];
        yield return Run(FlyToMenu(finished));
        yield return Run(CalyraCommon.Pause(INTERVAL_BETWEEN_ADD_TO_ALBUM_ANIMATIONS));
        yield return Run(ShowGlareOver(finished.Node));
        if (Data.RewardType == KivStoriesRewardType.NOT_LAST_ALBUM_COMPLETED) UiManager.PlaySFX(SoundableActions.KIV_STORIES_ALBUM_COMPLETED);
        yield return Run(CalyraCommon.Pause(INTERVAL_BETWEEN_ADD_TO_ALBUM_ANIMATIONS));
        // The gate stays closed after the farewell, since there is no card left to go to;
        // ResetCards opens it at the next opening.
        if (Data.RewardType == KivStoriesRewardType.LAST_ALBUM_COMPLETED)
        {
            yield return Run(SayFarewell());
            yield break;
        }
        // Both ways end with the strip at the current card and the covers redrawn from the record,
        // which RevealPieceOfCard needs.
        yield return Run(Data.RewardType == KivStoriesRewardType.CARD_COMPLETED ? TurnToNextCard() : OpenNextAlbum());
        // Not waited for: the button has its own delay and fades in while the square is being
        // lifted.
        Run(ShowCardButton());
        yield return Run(CalyraCommon.Pause(INTERVAL_BETWEEN_ADD_TO_ALBUM_ANIMATIONS));
        yield return Run(RevealPieceOfCard(Data.CurrentlyRevealedPieceIndex));
        scrollBetweenCardsAllowed = true;
    }

    private IEnumerator<Wait?> FlyToMenu(KivStoriesCardEndGameUiConnector card)
    {
        const float fadeSeconds = 0.3f;
        // A copy flies, with the place and scale of the card, so that the card itself stays on the
        // strip for the glare and the move that follow.
        var copy = new Node("Reward", strip) { SizeDelta = new Vector2(StoryCard.Width, StoryCard.Height) };
        (copy.AnchoredPosition, copy.Scale) = (card.Node.AnchoredPosition, card.Node.Scale);
        copy.AddPicture(new FramedStory(card.storyImage.Picture, [])).Touchable = false;
        Run(CalyraCommon.FadeCanvasGroup(optionsButtonCanvasGroup, fadeSeconds, 0, 1));
        // Held in the field so that OnDisabled can remove it if the window goes away in mid
        // flight.
        rewardedCard = KivStoriesCardRewardedAnimation.On(Node, copy);
        yield return Run(rewardedCard.Play(optionsButtonRT));
        Run(CalyraCommon.FadeCanvasGroup(optionsButtonCanvasGroup, fadeSeconds, 1, 0));
    }

    private IEnumerator<Wait?> ShowGlareOver(Node card)
    {
        var mask = new Node("Glare", card).Fill();
        mask.Add<Clip>(clip => clip.CornerRadius = StoryCard.Radius);
        // The stripe starts 520 to the left of the card and ends 1040 past its width. The clip
        // hides it outside the card, so it seems to enter at one edge and leave at the other.
        var box = new Node("Box", mask).At(Side.Left, -GlareWidth, 0, GlareWidth, StoryCard.Height);
        box.AddPicture(SlideboxAnimationUiConnector.Glare.Shared).Touchable = false;
        UiManager.PlaySFX(SoundableActions.SLIDEBOX_MOVE);
        yield return Run(CalyraCommon.MoveRT(box, box.AnchoredPosition, new Vector2(StoryCard.Width + 2 * GlareWidth, 0), GlareSeconds));
        mask.Destroy();
    }

    private IEnumerator<Wait?> TurnToNextCard()
    {
        const float seconds = 0.3f, larger = 1.1f;
        yield return MoveCards(Data.CurrentlyRevealedCardIndex, fromScroll: false);
        UiManager.PlaySFX(SoundableActions.KIV_STORIES_CARD_ROTATE);
        // Sets the new picture and its covers after the strip has arrived. It also gives the card
        // its exact focused scale, which the next line reads as the start of the pulse: 1.19 to
        // 1.309 and back.
        SetCardsParms();
        var (card, scale) = (CurrentCard.Node, CurrentCard.Node.Scale.X);
        yield return Run(CalyraCommon.ChangeScaleGradually(card, seconds, scale * larger, scale * larger));
        yield return Run(CalyraCommon.ChangeScaleGradually(card, seconds, scale, scale));
    }

    private IEnumerator<Wait?> OpenNextAlbum()
    {
        const float fadeSeconds = 0.8f;
        CanvasGroup[] album = [cardsAreaCanvasGroup, albumNameCanvasGroup];
        yield return Run(CalyraCommon.FadeCanvasGroup(album, fadeSeconds, 1, 0));
        // Changes the pictures while nothing can be seen. FocusedCardIndex still names the last
        // card of the finished album, so the new album appears there and then runs back to its
        // first card.
        SetCardsParms();
        yield return Run(CalyraCommon.FadeCanvasGroup(album, fadeSeconds, 0, 1));
        yield return Run(CalyraCommon.Pause(0.2f));
        UiManager.PlaySFX(SoundableActions.KIV_STORIES_MOVE_TO_FIRST_CARD);
        yield return MoveCards(0, fromScroll: false);
    }

    private IEnumerator<Wait?> SayFarewell()
    {
        const float fadeSeconds = 0.5f;
        UiManager.PlaySFX(SoundableActions.KIV_STORIES_ALBUM_COMPLETED);
        yield return Run(CalyraCommon.FadeCanvasGroup(albumNameCanvasGroup, fadeSeconds, 1, 0));
        // The words change between the two fades, while the header is invisible.
        albumName.Node.Get<Wording>()!.Say(() => Localization.Congratulations);
        yield return Run(CalyraCommon.FadeCanvasGroup(albumNameCanvasGroup, fadeSeconds, 0, 1));
        // The place is counted in cards and may be a fraction. It is the last index plus half the
        // screen and half the enlarged card, divided by Step, which brings the right edge of the
        // last card to the left edge of the screen. Slide is called directly, because MoveCards
        // would write -1 into the record.
        yield return Slide(focusedCard: -1, PlaceOfStrip(farewellImageAnchoredPositionX), scrollBetweenCardsDurationAutomatic);

        // The window may still grow.
        cardsAreaCanvasGroup.Alpha = 0;
        farewellUiConnector = KivStoriesFarewellUIConnector.On(AddView("Farewell"), IsPortrait);
        Run(CalyraCommon.FadeCanvasGroup(farewellUiConnector.canvasGroup, GreetingFadeSeconds, 0, 1));
    }
}

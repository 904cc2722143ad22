/*
 * Opens, resets and closes the window with the story album that follows a win. Build makes the
 * parts that stay, and Initialize prepares them for each opening and then goes by the phase in the
 * record: close at once, greet, or show the album. The greeting leads into the album through
 * CloseIntroductionWithFade, which also moves the phase on. Nearly all movement runs in routines,
 * so both Initialize and CloseSelf stop these first and put right the flags they may have left.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>
/// The mascot's album after a win: the new square of the picture flies away, and a complete picture can be added. What it
/// shows is in the record of the win, which the window also changes, so that it goes on there when it is opened again.
/// </summary>
public sealed partial class KivStoriesEndGameUiManager : AbstractUiWindow
{
    private const float screenFadeDuration = 0.6f, GreetingFadeSeconds = 0.8f;

    private KeyboardPath keys = null!;
    private CanvasGroup screenCanvasGroup = null!;
    private PushButton closeButton = null!;
    private Node albumDataAreaRT = null!;
    private CanvasGroup albumDataAreaCanvasGroup = null!;
    private Text albumName = null!;
    private CanvasGroup albumNameCanvasGroup = null!;
    /// <summary>
    /// Set from the first CloseSelf until the next Initialize, so that a second tap cannot start
    /// the closing fade again.
    /// </summary>
    private bool isClosing;

    /// <summary>
    /// Read anew at each use, so a changed record shows at once. It has to exist before Initialize
    /// is called.
    /// </summary>
    private static KivStoriesEndGameUiData Data => UiManager.EndGameUiData!.KivStoriesEndGameUiData!;
    private static GameManager GameManager => Singletons.Instance.GameManager;
    private static EndGameUIManager EndGame => Singletons.Instance.EndGameUIManager!;

    public override bool HasWholeUnit => true;

    protected override void Build()
    {
        keys = Node.Add<KeyboardPath>();
        screenCanvasGroup = Node.Add<CanvasGroup>();
        new Node("Ground", Node).Fill().AddPicture(StoriesGround.Shared);
        // Made after the ground and before the cross, so it lies between them. The three builders
        // below put their nodes into it and need it first.
        albumDataAreaRT = new Node("Album", Node).Fill();
        albumDataAreaCanvasGroup = albumDataAreaRT.Add<CanvasGroup>();
        BuildHeader();
        BuildCards();
        BuildAdding();
        closeButton = Node.AddCross(ButtonKind.OnHead, CloseSelf);
        closeButton.Node.At(Side.TopRight, 40, IsPortrait ? 48 : 32, 96, 96);
    }

    private void BuildHeader()
    {
        const float sizeOfNumber = 44;
        var header = new Node("Header", albumDataAreaRT).Across(IsPortrait ? 56 : 18, 150, 150, 150);
        albumNameCanvasGroup = header.Add<CanvasGroup>();
        albumName = header.AddText(Look.Title with { Size = IsPortrait ? 64 : 56 }, SKColors.White);
        albumName.ShowOnPaper(sizeOfNumber);
    }

    public override void ChangeLanguage()
    {
        base.ChangeLanguage();
        // The cards and the button adapt to the language in their own way, so the call has to be
        // handed on to them.
        foreach (var card in cards) card.ChangeLanguage();
        cardButtonUiConnector.ChangeLanguage();
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        Singletons.Instance.KivStoriesEndGameUiManager = this;
        // Comes before the resets, as a step from the last opening would go on writing over them.
        StopAllRoutines();
        // A stopped blink cannot clear its own flag.
        isClosing = isAddToAlbumButtonBlinking = false;
        closeButton.Interactable = true;
        ResetAdding();
        ResetCards();
        switch (Data.PhaseType)
        {
            case KivStoriesPhaseType.ALL_ALBUMS_COMPLETED:
                CloseSelf();
                return;
            case KivStoriesPhaseType.INTRODUCTION:
                ShowIntroduction();
                break;
            default:
                // The fade goes over the whole screen here, so the area must be opaque itself; a
                // greeting closed halfway may have left it otherwise.
                albumDataAreaCanvasGroup.Alpha = 1;
                Run(ShowAlbum(Data.IsFirstDisplay, screenCanvasGroup));
                break;
        }
        if (Data.IsFirstDisplay) CountFirstDisplay();
        // Cleared after ShowAlbum has received its value. Cleared earlier, the square would be
        // gone without its flight and the view would not be counted.
        Data.IsFirstDisplay = false;
    }

    private static void CountFirstDisplay()
    {
        var usage = GameManager.GameManagerSnapshotData;
        // Zero means that no first visit is noted yet; the number of wins is written at the first
        // showing and kept afterwards.
        if (usage.StoriesWinsFirstCardEnter == 0) usage.StoriesWinsFirstCardEnter = GameManager.GameManagerData.NumberOfTotalWinsFromInstall;
        if (Data.ShouldShowAddToAlbumButton) usage.StoriesEndGameViewsFull++;
        else usage.StoriesEndGameViewsNotFull++;
    }

    // The mascot says hello

    private void ShowIntroduction()
    {
        EndGame.ShowFirstPieceProgress();
        GameManager.KivStoriesIntroductionWasShown();

        // A win that earned no square still leads to the first one, which comes with the greeting.
        if (!Data.ShouldRevealPiece)
            Data.CurrentlyRevealedPieceIndex = Singletons.Instance.GameManager.KivStoriesManager.GetCurrentAlbumData().CurrentCardRevealedPiecesIds[0];
        // The album stays off under the greeting until ShowAlbum turns it on.
        albumDataAreaRT.IsActive = false;
        introductionUiConnector = KivStoriesIntroductionUIConnector.On(AddView("Introduction"), IsPortrait, () => Run(CloseIntroductionWithFade()));
        keys.Golden = introductionUiConnector.continueButton;
        if (Data.IsFirstDisplay) Run(FadeIn(screenCanvasGroup, GreetingFadeSeconds));
        else screenCanvasGroup.Alpha = 1;
    }

    private IEnumerator<Wait?> FadeIn(CanvasGroup group, float seconds)
    {
        yield return Run(CalyraCommon.FadeCanvasGroup(group, seconds, 0, 1));
        // Set when the fade is over, because until then the end game window can still be seen
        // through this one.
        EndGame.IsCovered = true;
    }

    private Node AddView(string name)
    {
        var view = new Node(name, Node).Fill();
        // The new view is added last and would otherwise lie over the cross.
        closeButton.Node.MoveToFront();
        return view;
    }

    private IEnumerator<Wait?> CloseIntroductionWithFade()
    {
        if (introductionUiConnector.Exists())
        {
            // A second tap during the fade would start this step again and open the album twice.
            introductionUiConnector.continueButton.Interactable = false;
            yield return Run(CalyraCommon.FadeCanvasGroup(introductionUiConnector.canvasGroup, GreetingFadeSeconds, 1, 0));
            introductionUiConnector.Node.Destroy();
        }
        // Written into the record, so that the window opens with the album and not with the
        // greeting next time.
        Data.PhaseType = KivStoriesPhaseType.ALBUM_VIEW;
        // The screen is already opaque from the greeting, so the album area is faded in instead.
        Run(ShowAlbum(openWithAnimations: true, albumDataAreaCanvasGroup));
    }

    // The end

    public void ContinueClicked()
    {
        UiManager.PlaySFX(SoundableActions.BUTTON_CLICKED);
        GameManager.StartNextGameFromEndGameContinueClicked(isFromAlbum: true);
    }

    public override void CloseSelf()
    {
        if (isClosing) return;
        isClosing = true;
        // Has to come before the closing fade is started, or it would stop that as well.
        StopAllRoutines();
        EndGame.IsCovered = false;
        Run(CloseSelfWithFade());
    }

    private IEnumerator<Wait?> CloseSelfWithFade()
    {
        // The picture goes first: fading covers would show what lies under them.
        var picture = CurrentCard.imageCanvasGroup;
        // Read before the picture is freed from its parents. When the window is closed while still
        // fading in, the picture then fades from what is seen and does not flash up.
        var seen = picture.AlphaOnScreen;
        picture.IgnoresParents = true;
        // Takes 0.06 seconds against 0.6 for the screen, so the picture is gone while the covers
        // are still almost opaque. Its group is set back afterwards for the next opening.
        Run(CalyraCommon.FadeCanvasGroup(picture, screenFadeDuration / 10, seen, 0));
        yield return Run(CalyraCommon.FadeCanvasGroup(screenCanvasGroup, screenFadeDuration, screenCanvasGroup.Alpha, 0));
        (picture.IgnoresParents, picture.Alpha) = (false, 1);
        EndGame.EnableKivButton();
        base.CloseSelf();
    }

    /// <summary>What was built for one moment goes with it, also in the middle of a step.</summary>
    protected override void OnDisabled()
    {
        // Repeated from CloseSelf, since the window can also be disabled without it.
        Singletons.Instance.EndGameUIManager!.IsCovered = false;
        // The fields may be null or hold a view that is already destroyed, which is why each is
        // tested first.
        foreach (var view in (ReadOnlySpan<Component?>)[introductionUiConnector, farewellUiConnector, adNotificationUiConnector, rewardedCard])
            if (view.Exists()) view.Node.Destroy();
    }
}

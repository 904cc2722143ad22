/*
 * Plays what follows a won level, after the game data has already moved on to the next one.
 * `ShowProgress` first shows the keys as they were before the win, flies the new one into its
 * slot, hands over a postcard if a stage is complete, and then either moves along the road or
 * shows the end of the journey. `isPostcardDue` and `isCompletionDue` keep what is still to be
 * seen. When the window is made anew, `ContinueFrom` copies them and `FinishProgress` plays the
 * rest, without the flight of the key.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// What a won level brings: a key, perhaps a postcard, and the way to the next level.
public sealed partial class JourneyMapUiManager
{
    private const float JOURNEY_PATH_SEGMENT_FILL_DURATION = 2;
    /// <summary>
    /// The slot begins to fade `SlotFadeSeconds` before the key arrives, so both end together.
    /// </summary>
    private const float KeyFlightSeconds = 0.8f, LargeKey = 3, SlotFadeSeconds = 0.2f;
    private const float PostcardFlightSeconds = 1, PostcardWidth = 760, SmallestPostcard = 0.07f, GlowSeconds = 0.17f;

    // A window that is made anew goes on with what the player hasn't seen yet.
    private bool isPostcardDue, isCompletionDue;
    /// <summary>
    /// Set by the Claim button, awaited by `ReceivePostcard`, and reset there for each postcard.
    /// </summary>
    private bool wasPostcardClaimed;

    private IEnumerator<Wait?> ShowProgress()
    {
        // The current level is already the next one, so the won level is the one before it.
        var won = map.CurrentLevelIndex - 1;
        isPostcardDue = map.Keys.BadgeOf(won) != JourneyBadgeType.NONE;
        isCompletionDue = !map.CanContinueJourney;
        // `CollectKey` reads `isPostcardDue`, so the flags are set first.
        if (map.Keys.IsKey(won)) yield return Run(CollectKey(won));
        yield return Run(FinishProgress());
        if (map.CanContinueJourney) GoToNextLevel(won);
    }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        // The window before must be a map too, or the cast throws. The scroll position is taken
        // over as a share, because the road may have another height in the new layout.
        var other = (JourneyMapUiManager)before;
        scroll.NormalisedPosition = other.scroll.NormalisedPosition;
        // Before the progress goes on: a postcard that is due then replaces the explanation, as it
        // would have done in the old window.
        if (other.explanation is not null) KeyCountClicked();
        (isPostcardDue, isCompletionDue) = (other.isPostcardDue, other.isCompletionDue);
        Run(FinishProgress());
    }

    private IEnumerator<Wait?> FinishProgress()
    {
        // `map.Stage` already counts the completed stage, so its postcard is one lower. The end of
        // the journey waits until this is over, since its panel would close the postcard's.
        if (isPostcardDue) yield return Run(ReceivePostcard(map.Stage - 1));
        if (isCompletionDue) ShowJourneyCompletedPopUp();
    }

    private void GoToNextLevel(int won)
    {
        // Callers make sure that the journey goes on; otherwise there would be no level at
        // `CurrentLevelIndex`.
        var (from, to) = (scroll.Position, PositionOf(map.CurrentLevelIndex));
        Run(CalyraCommon.Animate(JOURNEY_PATH_SEGMENT_FILL_DURATION, t => scroll.Position = float.Lerp(from, to, CalyraCommon.SmootherStep(t))));
        // Piece `won` leads from the won level to the next. It was left hidden by `AddPiece` and
        // now grows with the scrolling, over the same two seconds.
        roads[won].Shown = true;
        Run(CalyraCommon.Animate(JOURNEY_PATH_SEGMENT_FILL_DURATION, t => roads[won].Picture = JourneyRoad.After(design, won, isBehind: true, CalyraCommon.SmootherStep(t))));
        var next = levels[map.CurrentLevelIndex];
        next.Run(next.MakeButtonBecomeCurrent());
        // The level is still locked and has no arrows yet. The routine simply moves none until
        // `MakeButtonBecomeCurrent` has shown them.
        BounceArrows();
    }

    // A key

    private Vector2 PlaceOf(Node node) => node.PointIn(screen, node.Rect.Center);

    private IEnumerator<Wait?> CollectKey(int won)
    {
        // The number of keys before this one is also the index of the slot it flies to.
        var (place, stage) = (map.Keys.CollectedAfter(won), map.Keys.StageAfter(won));
        // Back to the state before the win, as `BuildHeader` has drawn keys and header from the
        // data after it.
        keys.Show(place, stage);
        header.Picture = design.Headers[stage];
        // Started here, so that the drawing can go on while the key flies.
        if (isPostcardDue) PreparePostcards(stage);
        yield return Run(CalyraCommon.Pause(0.5f));
        var level = levels[won];
        var key = new Node("Key", screen);
        key.AddPicture(level.Sign).Touchable = false;
        UiManager.PlaySFX(place == JourneyKeys.InStage - 1 ? SoundableActions.GETTING_THIRD_TOKEN : SoundableActions.GETTING_REGULAR_TOKEN);
        var (small, large) = (new Vector2(level.SignSize), new Vector2(level.SignSize * LargeKey));
        yield return Run(Fly(key, PlaceOf(level.Node), screen.Rect.Center, small, large));
        yield return Run(CalyraCommon.Pause(1));
        // Not awaited: after 0.8 - 0.2 = 0.6 seconds the slot starts to fade out under the
        // arriving key.
        Run(Fly(key, screen.Rect.Center, PlaceOf(keys.Slot(place)), large, new Vector2(JourneyKeySlots.SignSize(place))));
        yield return Run(CalyraCommon.Pause(KeyFlightSeconds - SlotFadeSeconds));
        yield return Run(keys.FadeOut(place));
        key.Destroy();
        // The new key is put in while the slot is faded out, and comes into sight with it.
        keys.Show(place + 1, stage);
        yield return Run(keys.FadeIn(place));
    }

    private static IEnumerator<Wait?> Fly(Node key, Vector2 from, Vector2 to, Vector2 fromSize, Vector2 toSize) =>
        CalyraCommon.MoveObjectLocalPositionWhileChangingRectWidthAndHeightAndRotation(key, KeyFlightSeconds, from, to, fromSize, toSize, Vector3.Zero, Vector3.Zero);

    // A postcard

    private float ReceivedWidth => IsPortrait ? PostcardWidth : PostcardWidth * 0.8f;

    /// <summary>They take several frames to draw.</summary>
    private void PreparePostcards(int stage)
    {
        if (!World!.Pictures.IsInUse) return;
        // Nobody waits for the result. The size has to agree with that of the postcard in
        // `ReceivePostcard`, or the drawing would be for another size: 760 wide gives about 507
        // high.
        _ = World.Pictures.Prepare(design.FramedPostcards[stage], new SKSize(ReceivedWidth, ReceivedWidth * 2 / 3), Node.GetInParents<Canvas>()!.PixelsPerUnit);
        if (map.CanContinueJourney) _ = header.Prepare(design.Headers[map.Stage]);
    }

    private IEnumerator<Wait?> ReceivePostcard(int stage)
    {
        // A window made anew shows the header of the next stage, but it is the completed one that
        // has to fly.
        header.Picture = design.Headers[stage];
        // Half a sine wave: the keys grow from 1 to 1.2 and return to 1 within a second.
        yield return Run(CalyraCommon.Animate(1, t => keys.Node.Scale = new Vector2(1 + 0.2f * MathF.Sin(MathF.PI * t))));
        keys.Fade.FadesAsOne = true;
        yield return Run(CalyraCommon.FadeCanvasGroup(keys.Fade, 0.5f, 1, 0));

        var popup = OpenPanel(width: IsPortrait ? 930 : 960);
        AddRays(Vector2.Zero);
        popup.AddJourneyHead(design, () => PopupText.WithoutMarks(Localization.Congratulations));
        var area = popup.Content.AddPostcard(design, stage, ReceivedWidth);
        // Hidden, it only keeps the place and size at which the flying postcard lands.
        area.Shown = false;
        wasPostcardClaimed = false;
        popup.Answer(() => Localization.Claim, () => wasPostcardClaimed = true, "gift");
        // The places read below are those of nodes made just now, so the layout can't wait for the
        // next frame.
        World!.Layout.UpdateNow();

        var postcard = new Node("Postcard", panel);
        postcard.AddPicture(design.FramedPostcards[stage]).Touchable = false;
        var headerPlace = header.Node.PointIn(panel!, header.Node.Rect.Center);
        var size = area.Node.Size;
        UiManager.PlaySFX(SoundableActions.KIV_STORIES_REVEAL_PIECE);
        Run(CalyraCommon.FadeImage(header, 0.5f, 1, 0));
        yield return Run(CalyraCommon.MoveObjectLocalPositionWhileChangingRectWidthAndHeightAndRotation(postcard, PostcardFlightSeconds,
            headerPlace, area.Node.PointIn(panel!, area.Node.Rect.Center), header.Node.Size, size, Vector3.Zero, Vector3.Zero));
        yield return Wait.Until(() => wasPostcardClaimed);
        // Only after the claim: a window made anew before it offers the postcard again.
        isPostcardDue = false;

        // It goes to the menu, where the collected postcards are.
        postcard.SetParent(Node);
        // The postcard was moved out to the window first, otherwise it would be destroyed with the
        // panel.
        ClosePanel();
        postcard.MoveToFront();
        ShowNextHeader();
        UiManager.PlaySFX(SoundableActions.KIV_STORIES_REWARDED_CARD_FLY_TO_BUTTON);
        var button = menuButton.Node.PointIn(Node, menuButton.Node.Rect.Center);
        yield return Run(CalyraCommon.MoveObjectLocalPositionWhileChangingScaleAndRotation(postcard, PostcardFlightSeconds, postcard.LocalPosition, button,
            postcard.Scale, new Vector2(SmallestPostcard), new Vector3(0, 0, -10), new Vector3(0, 0, -360)));
        UiManager.PlaySFX(SoundableActions.KIV_STORIES_CARD_GLOW);
        postcard.Destroy();
        yield return Run(GlowAroundMenuButton());
        // After the last stage the keys stay faded out, as there is nothing more to collect.
        if (!map.CanContinueJourney) yield break;
        keys.Show(map.KeysInStage, map.Stage);
        yield return Run(CalyraCommon.FadeCanvasGroup(keys.Fade, 0.5f, 0, 1));
    }

    /// <summary>Comes in from the side. After the last stage the last one stays.</summary>
    private void ShowNextHeader()
    {
        // `ReceivePostcard` has faded the header out; without this even the last one would stay
        // invisible.
        header.Alpha = 1;
        if (!map.CanContinueJourney) return;
        header.Picture = design.Headers[map.Stage];
        var width = new Vector2(header.Node.Width, 0);
        Run(CalyraCommon.MoveRT(header.Node, width, -width, 1));
    }

    private IEnumerator<Wait?> GlowAroundMenuButton()
    {
        // Negative margins let the glow reach 14 beyond the button on all sides.
        var glow = new Node("Glow", menuButton.Node).Fill(-14, -14, -14, -14).AddPlate(new PlateStyle(design.CompletedOverlay.Faded(0.7f)));
        glow.Touchable = false;
        yield return Run(CalyraCommon.FadeImage(glow, GlowSeconds, 0, 1));
        yield return Run(CalyraCommon.FadeImage(glow, GlowSeconds, 1, 0));
        glow.Node.Destroy();
    }
}

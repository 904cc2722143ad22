/*
 * Builds the strip of cards and keeps its look in step with the record of the win. SetCardsParms
 * redraws all cards from the record, while Slide moves the strip and shifts the focus between
 * cards. ShowAlbum is the entry: it fades the album in, brings the button and, at a first showing,
 * lifts the new square with RevealPieceOfCard. Swipes and taps pass the gate
 * scrollBetweenCardsAllowed, and MoveCards keeps FocusedCardIndex and the cards' tap areas
 * together. The button and the glow exist once and are moved to the card that needs them.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

// The six pictures of the album, side by side on a strip with the focused one in the middle.
public sealed partial class KivStoriesEndGameUiManager
{
    /// <summary>
    /// The first value is tied to the steps it waits for. ShowAlbum needs 0.9 seconds before the
    /// square is lifted, and RevealPieceOfCard needs 0.3 + 0.1 + 0.45 + 0.15 + 0.15 + 0.4 = 1.55 up
    /// to the end of the grid, together 2.45. Change one of these times and the button comes too
    /// early or too late.
    /// </summary>
    private const float TIME_IN_SECONDS_OF_LOCK_ANIMATION = 2.44f, CARD_BUTTTON_FADE_DURATION = 0.28f;
    private const float scrollBetweenCardsDurationFromScroll = 0.35f, scrollBetweenCardsDurationAutomatic = 0.5f;
    private const float SecondsUntilContinue = 1.5f, SecondsUntilGlare = 2;

    // In units of the strip: the focused picture with the button below it, and the way from one picture to the next.
    private const float cardsAreaFullHeight = 1345, cardsAreaFullWidth = 1074, Step = 725;
    private const float focusedCardScale = 1.19f;
    private const float focusedCardAlpha = 0, notFocusedCardAlpha = 0.45f, focusedTextAlpha = 1, notFocusedTextAlpha = 0.75f;

    /// <summary>Of a card that is still locked, from its lower left corner.</summary>
    private static readonly Vector2 AboveLock = new(0.5f, 0.63f);

    /// <summary>
    /// Filled once in BuildCards; a card's position in the list is its index in the record and in
    /// focus.
    /// </summary>
    private readonly List<KivStoriesCardEndGameUiConnector> cards = [];

    /// <summary>How much each picture looks like the focused one, from 0 to 1.</summary>
    private readonly float[] focus = new float[KivStoriesAlbumSetup.CardsOfAlbum];

    private Node strip = null!;
    private CanvasGroup cardsAreaCanvasGroup = null!;
    private KivStoriesEndGameButtonUiConnector cardButtonUiConnector = null!;
    private Image squareRemovingGlowImage = null!;
    private SpeechBubble explanationBubble = null!;
    private CanvasGroup explanationBubbleCanvasGroup = null!;
    private Wording explanationBubbleText = null!;
    /// <summary>
    /// The running steps, kept so that a new bubble or a new move can stop the one before it.
    /// </summary>
    private Routine? explanationBubbleStep, moveStep;
    /// <summary>
    /// False while a step owns the strip. Swipes, taps on cards and locks, and the button for the
    /// album then do nothing.
    /// </summary>
    private bool scrollBetweenCardsAllowed;
    /// <summary>
    /// Prevents a second blink from fading the same group against the first.
    /// </summary>
    private bool isAddToAlbumButtonBlinking;

    private KivStoriesCardEndGameUiConnector CurrentCard => cards[Data.CurrentlyRevealedCardIndex];

    private void BuildCards()
    {
        var area = new Node("Cards", albumDataAreaRT).Fill(top: IsPortrait ? 265 : 164);
        area.AddTouchArea();
        area.Add<ScrollRectKivStoriesEndGame>(scroll => (scroll.MoveToNextCard, scroll.MoveToPreviousCard) = (MoveToNextCard, MoveToPreviousCard));
        var fitted = new Node("Fitted", area) { Anchor = Side.Top, SizeDelta = default };
        // The smaller ratio wins, so that both directions fit: an area 1074 wide and 2690 high
        // gives a scale of 1, not 2.
        area.Arrange(size => fitted.Scale = new Vector2(Math.Min(size.Y / cardsAreaFullHeight, size.X / cardsAreaFullWidth)));
        strip = new Node("Strip", fitted) { SizeDelta = default };
        cardsAreaCanvasGroup = strip.Add<CanvasGroup>();
        for (var index = 0; index < KivStoriesAlbumSetup.CardsOfAlbum; index++)
        {
            // The lambda needs its own copy. The loop variable is shared by all lambdas, and after
            // the loop each card would report the count instead of its index.
            var card = index;
            cards.Add(KivStoriesCardEndGameUiConnector.On(strip, () => CardClicked(card), LockClicked));
        }
        // The strip is just the first parent; Show moves the button to the current card, as
        // RevealPieceOfCard does with the glow.
        cardButtonUiConnector = KivStoriesEndGameButtonUiConnector.On(strip, IsPortrait, ContinueClicked, AddToAlbumClicked);
        squareRemovingGlowImage = new Node("Glow", strip).AtMiddle(0, 0, StoryCard.Square, StoryCard.Square).AddPicture(SquareGlow.Shared);
        squareRemovingGlowImage.Touchable = false;
        BuildExplanationBubble();
    }

    private void BuildExplanationBubble()
    {
        var bubble = new Node("Explanation", albumDataAreaRT).AtMiddle(0, 0, 600, 170);
        explanationBubble = SpeechBubble.On(bubble, Look.SuitBlack);
        // Touches go through the bubble, so the card under it can still be tapped.
        explanationBubbleCanvasGroup = bubble.Add<CanvasGroup>(group => (group.FadesAsOne, group.TakesTouches) = (true, false));
        var text = bubble.AddText(Look.Value, SKColors.White);
        text.Node.Fill(36, 16, 36, 16);
        explanationBubbleText = text.Node.Get<Wording>()!;
    }

    /// <summary>
    /// Brings the gate, the button, the bubble and the focus back to a known start, as the last
    /// opening may have been stopped in any step. The strip itself is placed later by ShowAlbum.
    /// </summary>
    private void ResetCards()
    {
        scrollBetweenCardsAllowed = true;
        cardButtonUiConnector.Hide();
        explanationBubble.Node.IsActive = squareRemovingGlowImage.Node.IsActive = false;
        squareRemovingGlowImage.Prepare(SquareGlow.Shared);
        // Must come before SetCardsRaycast, which reads it.
        Data.FocusedCardIndex = Data.CurrentlyRevealedCardIndex;
        SetCardsRaycast();
    }

    // The cards

    private IEnumerator<Wait?> ShowAlbum(bool openWithAnimations, CanvasGroup canvasGroupToFade)
    {
        albumDataAreaRT.IsActive = true;
        SetCardsParms();
        strip.AnchoredPosition = PlaceOfStrip(Data.FocusedCardIndex);
        // Not waited for; the button appears by its own clock beside the fades below.
        Run(ShowCardButton());
        Run(FadeIn(canvasGroupToFade, screenFadeDuration * 2 / 3));

        // The picture comes later than its covers, which would show it while they are half seen themselves.
        var picture = CurrentCard.imageCanvasGroup;
        (picture.IgnoresParents, picture.Alpha) = (true, 0);
        // A record that is opened again can still have ShouldRevealPiece set, so the first showing
        // has to be asked for as well.
        var reveals = openWithAnimations && Data.ShouldRevealPiece;
        if (!openWithAnimations) ShowPieceAsRevealed();
        // Both ways end 0.6 seconds after the start: with a reveal the picture waits 0.3 and fades
        // for 0.3, without one it waits 0.2 and fades for 0.4.
        yield return Run(CalyraCommon.FadeCanvasGroup(
            picture, reveals ? screenFadeDuration / 2 : screenFadeDuration * 2 / 3, 0, 1, delayBeforeStart: reveals ? screenFadeDuration / 2 : screenFadeDuration / 3));
        picture.IgnoresParents = false;
        if (!reveals) yield break;
        yield return Run(CalyraCommon.Pause(screenFadeDuration / 2));
        yield return Run(RevealPieceOfCard(Data.CurrentlyRevealedPieceIndex));
    }

    /// <summary>
    /// Reaches at once the state in which RevealPieceOfCard ends: the square gone and, for a
    /// complete picture, the grid too.
    /// </summary>
    private void ShowPieceAsRevealed()
    {
        if (Data.ShouldRevealPiece) CurrentCard.SquareAt(Data.CurrentlyRevealedPieceIndex).IsActive = false;
        if (Data.ShouldShowAddToAlbumButton) CurrentCard.ShowGrid(false);
    }

    /// <summary>
    /// Card 2 gives x = -1450, which brings the card standing at 2 * 725 to the middle. Y goes down
    /// by half the enlarged height, so that the focused card's upper edge meets the top of the
    /// area.
    /// </summary>
    private Vector2 PlaceOfStrip(float card) => new(-card * Step, -StoryCard.Height * focusedCardScale / 2);

    /// <summary>
    /// Redraws header and cards from the record. With card 2 as the current one, cards 0 and 1 are
    /// shown whole, card 2 has the squares that are still missing, and cards 3 and up get no
    /// picture. It sets the focus without a move, so the strip must already stand at
    /// FocusedCardIndex or be placed there next.
    /// </summary>
    private void SetCardsParms()
    {
        albumName.Node.Get<Wording>()!.Say(() => Localization.KivStoriesAlbumHeaderInEndGame(Data.AlbumIndex + 1, Data.AlbumTitle));
        // First throws if no album has this title, so each title in the record needs its entry in
        // the inspector's list.
        var pictures = AllElementsForUIFromInspector.kivStoriesCards.First(album => album.AlbumTitle == Data.AlbumTitle).AlbumSprites;
        var current = Data.CurrentlyRevealedCardIndex;
        for (var index = 0; index < cards.Count; index++)
        {
            var card = cards[index];
            card.Node.AnchoredPosition = new Vector2(index * Step, 0);
            card.ShowPicture(index <= current ? pictures[index] : null);
            card.ManageCoveringSquares(
                index > current ? [] : index < current ? Enumerable.Range(0, KivStoriesAlbumSetup.PiecesOfCard).ToArray() : Data.RevealedPiecesIds,
                canBeTapped: index == current);
            card.ShowGrid(index == current && !IsCurrentCardOpen);
            SetFocus(index, index == Data.FocusedCardIndex ? 1 : 0);
        }
    }

    /// <summary>
    /// ShouldShowAddToAlbumButton can be true while the last square still waits to be lifted. The
    /// grid must then stay, since RevealPieceOfCard fades it out itself.
    /// </summary>
    private static bool IsCurrentCardOpen =>
        (Data.ShouldShowAddToAlbumButton && !Data.ShouldRevealPiece) || Data.RevealedPiecesIds.Count == KivStoriesAlbumSetup.PiecesOfCard;

    private void SetFocus(int card, float part)
    {
        // Remembered so that the next Slide can start from a half finished state. A part of 0.5
        // gives a scale of 1.095 and a text opacity of 0.875.
        focus[card] = part;
        cards[card].SetCardParms(float.Lerp(1, focusedCardScale, part),
            float.Lerp(notFocusedTextAlpha, focusedTextAlpha, part), float.Lerp(notFocusedCardAlpha, focusedCardAlpha, part));
    }

    /// <summary>Where a card does nothing itself, taps reach its squares.</summary>
    private void SetCardsRaycast()
    {
        // Cards out of focus take the tap, to be moved to. The focused one takes it when it is
        // still locked, to explain itself, or when it is current and complete, to blink the
        // button. If it is current with squares left, the tap goes through to them. Call this
        // after each change of FocusedCardIndex or of the record.
        var (focused, current) = (Data.FocusedCardIndex, Data.CurrentlyRevealedCardIndex);
        for (var index = 0; index < cards.Count; index++)
            cards[index].TakeTaps(index != focused || (index >= current && (focused != current || Data.ShouldShowAddToAlbumButton)));
    }

    /// <summary>Below the current card, with the way on or, when all its squares are gone, the way into the album.</summary>
    private IEnumerator<Wait?> ShowCardButton()
    {
        var canAdd = Data.ShouldShowAddToAlbumButton;
        // Set before any waiting, so the keyboard has its main button while the visible one is
        // still to come.
        keys.Golden = canAdd ? cardButtonUiConnector.addToAlbumButton : cardButtonUiConnector.continueButton;
        // The one case in which the button for the album has to wait, as the last square is about
        // to fly away. When the window is opened again it is there at once.
        var isRevealing = canAdd && Data is { IsFirstDisplay: true, CardDisplayType: KivStoriesPieceRevealType.REVEAL_LAST_PIECE };
        if (!canAdd || isRevealing)
        {
            yield return Run(CalyraCommon.Pause(canAdd ? TIME_IN_SECONDS_OF_LOCK_ANIMATION : SecondsUntilContinue));
            cardButtonUiConnector.Show(CurrentCard.Node, canAdd);
            yield return Run(CalyraCommon.FadeCanvasGroup(cardButtonUiConnector.cardButtonCanvasGroup, CARD_BUTTTON_FADE_DURATION, 0, 1));
        }
        else cardButtonUiConnector.Show(CurrentCard.Node, canAdd);
        if (canAdd) cardButtonUiConnector.RunSlidebox(SecondsUntilGlare);
    }

    private IEnumerator<Wait?> RevealPieceOfCard(int pieceIndex)
    {
        // Held for the whole step, so that square, glow and grid belong to the same card.
        var card = CurrentCard;
        UiManager.PlaySFX(SoundableActions.KIV_STORIES_REVEAL_PIECE);
        var square = card.LiftSquare(pieceIndex);
        var (place, scale, turn) = (square.LocalPosition, square.Scale, square.Rotation);
        yield return Run(CalyraCommon.MoveObjectLocalPositionWhileChangingScaleAndRotation(square, 0.3f, place, place, scale, scale * 1.3f, turn, turn));
        yield return Run(CalyraCommon.Pause(0.1f));
        // Shrinks to nothing during one and a half turns. It is not waited for: the pause below is
        // 0.2 seconds shorter than the flight, so the glow starts while the square is still
        // vanishing. The glow takes 0.3 seconds, so the flight is over before the square is
        // switched off.
        Run(CalyraCommon.MoveObjectLocalPositionWhileChangingScaleAndRotation(
            square, 0.65f, place, place, square.Scale, Vector2.Zero, turn, turn + new Vector3(0, 0, 540)));
        yield return Run(CalyraCommon.Pause(0.45f));

        var glow = squareRemovingGlowImage;
        glow.Node.SetParent(card.Node, keepPlaceOnScreen: false);
        (glow.Node.LocalPosition, glow.Node.Scale, glow.Node.IsActive) = (place, Vector2.One, true);
        yield return Run(CalyraCommon.FadeImage(glow, 0.15f, 0, 1));
        yield return Run(CalyraCommon.FadeImage(glow, 0.15f, 1, 0));
        glow.Node.IsActive = square.IsActive = false;
        // With squares still missing the grid stays; it goes when the picture is complete.
        if (!Data.ShouldShowAddToAlbumButton) yield break;
        yield return Run(CalyraCommon.FadeCanvasGroup(card.grid, 0.4f, 1, 0));
        card.ShowGrid(false);
    }

    // Moves from one to another

    public void MoveToNextCard()
    {
        // The end of the strip is checked here, as MoveCards takes any index as it comes.
        if (scrollBetweenCardsAllowed && Data.FocusedCardIndex < cards.Count - 1) MoveCards(Data.FocusedCardIndex + 1, fromScroll: true);
    }

    public void MoveToPreviousCard()
    {
        if (scrollBetweenCardsAllowed && Data.FocusedCardIndex > 0) MoveCards(Data.FocusedCardIndex - 1, fromScroll: true);
    }

    /// <summary>From wherever an earlier move has brought them.</summary>
    private Routine MoveCards(int cardIndexToFocus, bool fromScroll)
    {
        // Written at the start of the move, so that a second swipe during it counts on from the
        // target and not from the card being left.
        Data.FocusedCardIndex = cardIndexToFocus;
        SetCardsRaycast();
        UiManager.PlaySFX(SoundableActions.KIV_STORIES_SCROLL_BETWEEN_CARDS);
        return Slide(cardIndexToFocus, PlaceOfStrip(cardIndexToFocus), fromScroll ? scrollBetweenCardsDurationFromScroll : scrollBetweenCardsDurationAutomatic);
    }

    /// <param name="focusedCard">None of the six when all of them leave the middle.</param>
    private Routine Slide(int focusedCard, Vector2 to, float seconds)
    {
        moveStep?.Stop();
        // A copy is needed, because SetFocus writes into focus at every step of the animation;
        // reading from there would blend from values that have just been changed.
        var (from, before) = (strip.AnchoredPosition, focus.ToArray());
        return moveStep = Run(CalyraCommon.Animate(seconds, t =>
        {
            strip.AnchoredPosition = Vector2.Lerp(from, to, t);
            // With -1 no index matches, and all cards shrink to the unfocused look.
            for (var index = 0; index < cards.Count; index++) SetFocus(index, float.Lerp(before[index], index == focusedCard ? 1 : 0, t));
        }));
    }

    // Taps

    public void CardClicked(int cardIndex)
    {
        // The cases after this depend on their order: a card out of focus is first brought to the
        // middle, whatever its state, and a second tap there gets the explanation or the blink.
        if (!scrollBetweenCardsAllowed) return;
        if (cardIndex != Data.FocusedCardIndex) MoveCards(cardIndex, fromScroll: true);
        else if (cardIndex > Data.CurrentlyRevealedCardIndex) Explain(cards[cardIndex].Node, AboveLock, () => Localization.AddPreviousCardsToTheAlbum);
        else if (cardIndex == Data.CurrentlyRevealedCardIndex && Data.ShouldShowAddToAlbumButton && !isAddToAlbumButtonBlinking) Run(BlinkAddToAlbumButton());
    }

    public void LockClicked(int piece)
    {
        // CurrentCard is the right one, because SetCardsRaycast lets taps through to squares when
        // the current card is focused and incomplete.
        if (scrollBetweenCardsAllowed) Explain(CurrentCard.SquareAt(piece), new Vector2(0.5f, 0.8f), () => Localization.AfterEachWinAnewPiece);
    }

    private IEnumerator<Wait?> BlinkAddToAlbumButton()
    {
        const float fadedAlpha = 0.2f, seconds = 0.5f;
        isAddToAlbumButtonBlinking = true;
        var button = cardButtonUiConnector.cardButtonCanvasGroup;
        // Three times down and up at half a second each way, three seconds in all, ending at full
        // opacity.
        for (var blink = 0; blink < 3; blink++)
        {
            yield return Run(CalyraCommon.FadeCanvasGroup(button, seconds, 1, fadedAlpha));
            yield return Run(CalyraCommon.FadeCanvasGroup(button, seconds, fadedAlpha, 1));
        }
        isAddToAlbumButtonBlinking = false;
    }

    private void Explain(Node about, Vector2 part, Func<string> words)
    {
        // Otherwise the earlier step would fade out and switch off the bubble that now shows the
        // new words.
        explanationBubbleStep?.Stop();
        explanationBubbleText.Say(words);
        var rect = about.Rect;
        // The part is counted from the lower left corner: (0.5, 0.63) is the middle of the width
        // and 63 percent of the way up. The point is then turned into the album area's
        // coordinates, in which the bubble stands.
        explanationBubble.PointAt(about.PointIn(albumDataAreaRT, new Vector2(rect.Left + rect.Width * part.X, rect.Bottom + rect.Height * part.Y)));
        explanationBubbleStep = Run(ShowExplanationBubble());
    }

    private IEnumerator<Wait?> ShowExplanationBubble()
    {
        const float fadeSeconds = 0.5f, seconds = 4;
        explanationBubble.Node.IsActive = true;
        yield return Run(CalyraCommon.FadeCanvasGroup(explanationBubbleCanvasGroup, fadeSeconds, 0, 1));
        yield return Wait.Seconds(seconds);
        yield return Run(CalyraCommon.FadeCanvasGroup(explanationBubbleCanvasGroup, fadeSeconds, 1, 0));
        explanationBubble.Node.IsActive = false;
    }

    /// <summary>Lights up along the edges where a square was.</summary>
    private sealed class SquareGlow : Picture
    {
        private const float Blur = 16;

        public static readonly SquareGlow Shared = new();

        public override SKSize Size => new(StoryCard.Square, StoryCard.Square);

        /// <summary>
        /// The stroke is centred on the edge and blurred, so it reaches beyond the size; three
        /// times the blur leaves 48 units for it to fade out.
        /// </summary>
        public override float Overhang(SKSize size) => 3 * Blur;

        public override void Draw(SKCanvas canvas, SKSize size)
        {
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur);
            using var light = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 26, Color = SKColor.Parse("#FFD98A"), MaskFilter = soft };
            canvas.DrawRect(SKRect.Create(size), light);
            canvas.StrokeRect(SKRect.Create(size), SKColor.Parse("#FFE9B0"), 6);
        }
    }
}

/*
 * Builds and drives the single button node that hangs below a picture in the story album and holds
 * two push buttons filling the same place. Show moves the node to a given card and turns on one of
 * the two, so the window calls it again whenever the current card changes. Reset prepares the icon
 * and the touch state for a new opening, and Hide takes the node away. The window fades and blinks
 * the whole through cardButtonCanvasGroup.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The button under the picture that is being collected: on to the next game, or the picture into the album.</summary>
public sealed class KivStoriesEndGameButtonUiConnector : Component
{
    // The languages' sizes are made for this one.
    private const float UsualAddToAlbumSize = 56;

    private Vector2 place;
    private SlideboxAnimationUiConnector slideboxAnimationOfCardButton = null!;
    /// <summary>
    /// Label size as built, kept so that ChangeLanguage can scale from it and not from an already
    /// scaled one.
    /// </summary>
    private float textSize;

    public PushButton continueButton { get; private set; } = null!;
    public PushButton addToAlbumButton { get; private set; } = null!;
    public CanvasGroup cardButtonCanvasGroup { get; private set; } = null!;

    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    public static KivStoriesEndGameButtonUiConnector On(Node strip, bool isPortrait, Action continueClicked, Action addToAlbumClicked)
    {
        // On a wide screen the pictures are smaller, and the button must not become so, too.
        var size = isPortrait ? new Vector2(560, 112) : new Vector2(680, 122);
        var node = new Node("CardButton", strip) { Anchor = Side.Bottom, SizeDelta = size };
        var made = node.Add<KivStoriesEndGameButtonUiConnector>();
        // Kept here because Show has to set it again after every change of parent.
        made.place = new Vector2(0, isPortrait ? -146 : -116);
        node.Add<PointerLayer>();
        made.cardButtonCanvasGroup = node.Add<CanvasGroup>();
        made.continueButton = node.AddButton(ButtonKind.Primary, () => Localization.ContinueButtonKivStoriesScreen(), continueClicked, height: size.Y);
        made.addToAlbumButton = node.AddButton(ButtonKind.Primary, () => Localization.AddToAlbum, addToAlbumClicked, "book", size.Y);
        made.continueButton.Node.Fill(45, 0, 45, 0);
        made.addToAlbumButton.Node.Fill();
        made.textSize = made.addToAlbumButton.Label!.Size;
        made.slideboxAnimationOfCardButton = SlideboxAnimationUiConnector.On(made.addToAlbumButton);
        return made;
    }

    public void ChangeLanguage()
    {
        // A language size of 42 gives 42 / 56, so three quarters of the built size. Repeated
        // changes do not add up, as textSize stays the same.
        addToAlbumButton.Label!.Node.Get<Wording>()!.SetSize(textSize * Localization.KivStoriesAddToAlbumFontSize / UsualAddToAlbumSize);
        addToAlbumButton.Label.CharacterSpacing = Localization.KivStoriesAddToAlbumCharSpacing;
    }

    /// <param name="watchesFirst">An advertisement comes before the picture.</param>
    public void Reset(bool watchesFirst)
    {
        addToAlbumButton.ChangeIcon(watchesFirst ? "watch" : "book");
        // The notice about an advertisement turns the button off, and if that step is stopped
        // nothing in it turns the button on again.
        addToAlbumButton.Interactable = true;
    }

    public void Hide()
    {
        Node.IsActive = false;
        // A fade or a blink may have been cut short; Show leaves the opacity alone, so it has to
        // be whole before the next one.
        cardButtonCanvasGroup.Alpha = 1;
    }

    public void Show(Node card, bool canAdd)
    {
        addToAlbumButton.Node.IsActive = canAdd;
        continueButton.Node.IsActive = !canAdd;
        // The node takes on the new card's scale as a child, which is why its own scale and place
        // are set afresh below.
        Node.SetParent(card, keepPlaceOnScreen: false);
        Node.MoveToFront();
        (Node.Scale, Node.AnchoredPosition, Node.IsActive) = (Vector2.One, place, true);
    }

    public void RunSlidebox(float delay) => slideboxAnimationOfCardButton.RunSlideboxAnimation(shouldPlaySfx: true, delay);
}

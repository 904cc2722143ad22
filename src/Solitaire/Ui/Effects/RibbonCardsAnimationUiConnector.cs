/*
 * Places four aces in a fan above a ribbon and animates their entrance. On makes the component,
 * OnCreated adds the nodes without faces, and either DropRibbonCardsFromTop or RotateRibbonCards
 * is run as a routine. Both begin with InitializeRibbonCardsParms, which loads the faces and puts
 * the cards back in place, so they can be started again after an earlier run. While enabled, the
 * component also reloads the faces when the card set or the dark mode changes.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

public enum RibbonCardsAnimationsType { ROTATE_CARDS = 0, DROP_CARDS_FROM_TOP = 1 }

/// <summary>The four aces that stand behind a ribbon. They turn one after another, or drop in from above.</summary>
public sealed class RibbonCardsAnimationUiConnector : Component
{
    private const float CardWidth = 204, AboveRibbon = 226, DropHeight = 1200;
    private const float flipDuration = 0.1f, dropDuration = 0.18f;
    private const int Passes = 50;
    private const float SecondsBetweenPasses = 2.5f;

    // From the middle of the fan, y downwards.
    private static readonly (Suit Suit, Vector2 Place, float Turn)[] Places =
        [(Suit.HEART, new(-294, 39), 15), (Suit.CLUB, new(-98, 0), 5), (Suit.DIAMOND, new(98, 0), -5), (Suit.SPADE, new(294, 39), -15)];

    /// <summary>After a loss nobody straightens them.</summary>
    private static readonly float[] SlippedTurns = [22, -9, 7, -26];

    /// <summary>
    /// Filled once in OnCreated. Keyed by suit, because the cards drop in another order than they
    /// stand in Places.
    /// </summary>
    private readonly Dictionary<Suit, Node> aces = [];

    private bool haveSlipped;

    /// <param name="title">Has the ribbon, too, which is added after them.</param>
    public static RibbonCardsAnimationUiConnector On(Node title, bool haveSlipped = false)
    {
        title.Add<CanvasGroup>(group => group.FadesAsOne = true);
        return new Node("Aces", title).AtMiddle(0, -AboveRibbon, 0, 0).Add<RibbonCardsAnimationUiConnector>(aces => aces.haveSlipped = haveSlipped);
    }

    protected override void OnCreated()
    {
        foreach (var (suit, _, turn) in Places)
        {
            var size = new Vector2(CardWidth, CardWidth * CardBody.Aspect);
            // This turn is only a first one; InitializeRibbonCardsParms sets it again and takes
            // haveSlipped into account.
            var ace = new Node(suit.ToString(), Node) { SizeDelta = size, Rotation = new Vector3(0, 0, turn) };
            ace.Add<Image>(image => image.Touchable = false);
            aces[suit] = ace;
        }
    }

    protected override void OnEnabled()
    {
        OptionsManager.CardFrontChangedEvent += CardFrontChanged;
        OptionsManager.DarkModeChangedEvent += DarkModeChanged;
    }

    protected override void OnDisabled()
    {
        // Must mirror OnEnabled, or the events would go on calling a disabled component and hold
        // on to it.
        OptionsManager.CardFrontChangedEvent -= CardFrontChanged;
        OptionsManager.DarkModeChangedEvent -= DarkModeChanged;
    }

    private void CardFrontChanged(int cardFrontId) => ShowFaces();
    private void DarkModeChanged(bool isOn) => ShowFaces();

    /// <summary>Those of the present card set, which the hub has taken over by then.</summary>
    private void ShowFaces()
    {
        foreach (var (suit, ace) in aces) ace.Get<Image>()!.Picture = Singletons.Instance.UiHub.GetCardSprite(suit, Rank.ACE, isFacingFront: true);
    }

    public void InitializeRibbonCardsParms()
    {
        ShowFaces();
        for (var index = 0; index < Places.Length; index++)
        {
            var (suit, place, turn) = Places[index];
            var ace = aces[suit];
            // SlippedTurns runs parallel to Places, so both need the same length and order: the
            // heart at index 0 gets 22 instead of 15.
            ace.Rotation = new Vector3(0, 0, haveSlipped ? SlippedTurns[index] : turn);
            (ace.AnchoredPosition, ace.Scale) = (new Vector2(place.X, -place.Y), Vector2.One);
        }
    }

    /// <summary>
    /// The parameter only picks the sound; how the cards lie depends on haveSlipped.
    /// </summary>
    public IEnumerator<Wait?> DropRibbonCardsFromTop(bool won)
    {
        InitializeRibbonCardsParms();
        var above = new Vector2(0, DropHeight);
        // Starts from the final places, so that the same distance downwards brings each ace
        // exactly home.
        foreach (var ace in aces.Values) ace.AnchoredPosition += above;
        yield return Run(CalyraCommon.Pause(0.4f));
        Play(won ? SoundableActions.CARDS_ANIMATION_DROP : SoundableActions.CARDS_ANIMATION_DROP_LOST);
        // One ace waits for the one before it, so the four take about 4 * 0.18 = 0.72 seconds.
        foreach (var suit in (Suit[])[Suit.HEART, Suit.DIAMOND, Suit.CLUB, Suit.SPADE])
            yield return Run(CalyraCommon.MoveRTWithEasing(aces[suit], aces[suit].AnchoredPosition, -above, dropDuration, EasingKind.BackOut));
    }

    public IEnumerator<Wait?> RotateRibbonCards(bool won)
    {
        InitializeRibbonCardsParms();
        yield return Run(CalyraCommon.Pause(won ? 0.3f : 0.2f));
        Play(won ? SoundableActions.CARDS_ANIMATION_ROTATE : SoundableActions.CARDS_ANIMATION_ROTATE_LOST);
        yield return Run(CalyraCommon.Pause(0.2f));
        for (var pass = 0; pass < Passes; pass++)
        {
            foreach (var (suit, _, _) in Places)
            {
                // Narrowing to width 0 and widening again looks like a turn, though the face stays
                // the same.
                yield return Run(CalyraCommon.ChangeScaleGradually(aces[suit], flipDuration, 0, 1));
                yield return Run(CalyraCommon.ChangeScaleGradually(aces[suit], flipDuration, 1, 1));
            }
            // A pass takes 4 * 0.2 seconds and this pause, 3.3 in all, so fifty passes last about
            // 165 seconds and then the routine ends.
            yield return Wait.Seconds(SecondsBetweenPasses);
        }
    }

    private static void Play(SoundableActions sound) => Singletons.Instance.UiHub.PlaySFX(sound);
}

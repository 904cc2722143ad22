/*
 * Shows the stock's empty place with its remaining redeals, hands taps to the running game and
 * pulses a ring on request. OnCreated builds the number and the ring, which the other methods then
 * rely on. A tap goes through StockClicked to the game; the new count comes in from outside
 * through SetImage.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The empty place of the stock turns the waste over and tells how often it still can.</summary>
public sealed class StockUIConnector : SlotUIConnector, IStockView, ITapHandler
{
    private const int MostCountedRedeals = 3;
    private const int Pulses = 3;
    private const float HighlightSeconds = 0.35f, SecondsBetweenPulses = 0.25f;
    private const float RedealsHeight = 0.3f;

    /// <summary>
    /// Not 0, so that a first SetImage(0) isn't taken for a repeat and does set the NoRedeal
    /// picture.
    /// </summary>
    private int numberOfDealsLeft = -1;
    private Text numberOfRedeals = null!;
    private Image highlight = null!;
    private Routine? highlightRoutine;

    protected override Picture EmptyPicture => EmptySlot.Redeal;

    protected override void OnCreated()
    {
        base.OnCreated();
        Image.Touchable = true;
        numberOfRedeals = new Node("Redeals", Node).Fill().Add<Text>(text => text.Font = Font.Bold);
        highlight = new Node("Highlight", Node).Fill().Add<Image>(image =>
        {
            image.Touchable = false;
            image.Shown = false;
            image.Picture = CardRing.Target;
        });
    }

    public override void AdjustToLayout()
    {
        base.AdjustToLayout();
        numberOfRedeals.Size = Layout.CardHeightWithScale * RedealsHeight;
    }

    /// <summary>Until the number of deals is known.</summary>
    public void ShowDeck(Picture cardBack) => Image.Picture = cardBack;

    public void SetImage(int newNumberOfDealsLeft)
    {
        if (numberOfDealsLeft == newNumberOfDealsLeft) return;
        numberOfDealsLeft = newNumberOfDealsLeft;
        Image.Picture = numberOfDealsLeft == 0 ? EmptySlot.NoRedeal : EmptySlot.Redeal;
        // 3 is shown as "3"; 4 shows no digit, just the Redeal picture, and 0 leaves the text
        // empty under NoRedeal.
        numberOfRedeals.Content = numberOfDealsLeft is > 0 and <= MostCountedRedeals ? $"{numberOfDealsLeft}" : "";
    }

    void ITapHandler.Tapped(in PointerEvent pointer) => StockClicked();

    public void StockClicked()
    {
        if (Singletons.Instance.Game is not { GameState: SolitaireGameState.DURING_GAME } game) return;
        // Reported before the click is carried out, so it counts even if the stock then changes
        // nothing.
        game.MoveWasAttempted();
        game.StockClicked();
    }

    /// <summary>
    /// Concerns touches alone: StockClicked still works when called directly. Nothing in this class
    /// turns touch on again.
    /// </summary>
    public void DisableClick() => Image.Touchable = false;

    public void HighlightSelf()
    {
        // Ends a pulse still under way, or two routines would fade the same image against each
        // other.
        StopHighlight();
        highlightRoutine = Run(Pulse());
    }

    public void StopHighlight()
    {
        highlightRoutine?.Stop();
        // A routine stopped halfway doesn't reach the line that hides the ring at its end.
        highlight.Shown = false;
    }

    /// <summary>
    /// A pulse takes 0.35 s in, 0.25 s of waiting and 0.35 s out, so three take about 2.85 s.
    /// </summary>
    private IEnumerator<Wait?> Pulse()
    {
        highlight.Node.MoveToFront();
        highlight.Shown = true;
        for (var pulse = 0; pulse < Pulses; pulse++)
        {
            yield return Run(CalyraCommon.FadeImage(highlight, HighlightSeconds, 0, 1));
            yield return Wait.Seconds(SecondsBetweenPulses);
            yield return Run(CalyraCommon.FadeImage(highlight, HighlightSeconds, 1, 0));
        }
        highlight.Shown = false;
    }
}

using Calyra.Engine;

namespace Calyra.Solitaire;

// A copy of a card that flies where the card could go and fades there.
public sealed partial class CardUIConnector
{
    private const float SecondsBeforeHintFades = 0.25f;
    private const float HintFadeSeconds = 0.3f;

    private CanvasGroup? hint;
    private Image? ring;
    private CardUIConnector? lowestOfRun;

    /// <summary>It is invisible until its move begins.</summary>
    public void InitForHint(Card card)
    {
        Init(card);
        AdjustToLayout();
        Node.AnchoredPosition = ((CardUIConnector)card.CardUIConnector).Node.AnchoredPosition;
        image.Touchable = false;
        image.Color = AllElementsForUIFromInspector.HintColor;
        ring = AddGlow();
        hint = Node.Add<CanvasGroup>(group => group.Alpha = 0);
    }

    /// <summary>The copies of a run wear one ring together, which belongs to the uppermost.</summary>
    public void JoinHintBelow(CardUIConnector below)
    {
        below.ring!.Shown = false;
        lowestOfRun = below.lowestOfRun ?? below;
        ShowRingOfRun();
    }

    private void ShowRingOfRun()
    {
        if (lowestOfRun is not null) ring!.Node.Fill(top: Node.AnchoredPosition.Y - lowestOfRun.Node.AnchoredPosition.Y);
    }

    /// <returns>True when nothing of it is left.</returns>
    private bool ShowHintFading(float secondsAtPlace)
    {
        var fading = (secondsAtPlace - SecondsBeforeHintFades) / HintFadeSeconds;
        hint!.Alpha = Math.Clamp(1 - fading, 0, 1);
        return fading >= 1;
    }
}

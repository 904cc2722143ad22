using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Cards in the hand are nearer: a little larger, with a deeper shadow, until they lie on the board again.</summary>
public sealed class CardLift
{
    private const float LiftedScale = 1.04f;
    private const float Seconds = 0.08f;

    private readonly List<CardUIConnector> cards;
    private readonly Image shadow;
    private readonly double start;

    /// <summary>Call it before the cards come to the front: the shadow lies right below them.</summary>
    public CardLift(List<CardUIConnector> cards, double start)
    {
        this.cards = cards;
        this.start = start;
        var first = cards[0].Node;
        shadow = new Node("LiftedShadow", first.Parent) { Anchor = first.AnchorMin, Pivot = first.Pivot }.AddPicture(LiftedShadow.Instance);
        shadow.Touchable = false;
        Show(start);
    }

    public bool IsHeld { private get; set; } = true;

    /// <returns>False when the cards lie again.</returns>
    public bool Show(double now)
    {
        if (IsHeld)
        {
            var scale = float.Lerp(1, LiftedScale, MathF.Min(1, (float)(now - start) / Seconds));
            foreach (var card in cards) card.Node.Scale = new Vector2(scale);
        }
        var (first, last) = (cards[0].Node, cards[^1].Node);
        var height = (first.Scale.X - 1) / (LiftedScale - 1);
        shadow.Node.AnchoredPosition = first.AnchoredPosition;
        shadow.Node.SizeDelta = first.Size * first.Scale + new Vector2(0, Math.Abs(first.AnchoredPosition.Y - last.AnchoredPosition.Y));
        shadow.Alpha = height;
        if (IsHeld || height > 0) return true;
        End();
        return false;
    }

    public void End() => shadow.Node.Destroy();
}

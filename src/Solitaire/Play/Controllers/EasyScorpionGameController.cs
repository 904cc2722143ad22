namespace Calyra.Solitaire;

/// <summary>Scorpion with fewer hidden cards, where any card may start an empty pile.</summary>
public sealed class EasyScorpionGameController(SolitaireType solitaireType) : BaseScorpionGameController(solitaireType)
{
    protected override int PilesWithHiddenCards => 3;

    protected override bool IsWorthAnEmptyPile(Card below, Card card) => !card.ContinuesSuitOf(below);
}

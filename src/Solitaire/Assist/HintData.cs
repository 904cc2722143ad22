/*
 * Holds a card and answers false to whichever filter is asked.
 */
namespace Calyra.Solitaire;

public sealed class HintData(Card card)
{
    public Card Card { get; } = card;
    public bool HasFilter(HintFilter filter) => false;
}

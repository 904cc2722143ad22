/*
 * Checks a running game for contradictions and throws BrokenTruthException at the first one. The
 * general Hold walks the containers card by card and asks a callback about the view; the overload
 * for a Table supplies that callback for headless views. Board writes the same containers as text,
 * so that two positions can be compared as strings.
 */
using System.Text;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>
/// Callers such as the click command catch it and put the place or seed before its message.
/// </summary>
public sealed class BrokenTruthException(string message) : Exception(message);

/// <summary>What holds at every moment of every game, whatever its rules.</summary>
public static class Truths
{
    /// <param name="wrongOf">What is wrong with the view of the card at a place of its container; null when nothing is.</param>
    public static void Hold(BaseGameController game, Func<Card, BaseSolitaireObject, int, string?> wrongOf)
    {
        // Add returns false for an id met before, which finds duplicates; the count at the end
        // finds missing cards.
        var seen = new HashSet<int>();
        foreach (var container in game.AllContainers())
            for (var i = 0; i < container.CardsCount; i++)
            {
                var card = container.Cards[i];
                Check(seen.Add(card.Id), card, "lies in two places");
                Check(game.GetCardContainerObject(card) == container, card, "names another container than the one it lies in");
                // The last index is the top, and both directions are checked: a covered card must
                // not claim to be one.
                Check(card.IsTopCard == (i == container.CardsCount - 1), card, "doesn't know whether it is a top card");
                if (container is Stock) Check(!card.IsFacingFront, card, "lies face up in the stock");
                if (container is Waste) Check(card.IsFacingFront, card, "lies face down on the waste");

                if (wrongOf(card, container, i) is { } wrong) Check(false, card, wrong);
            }
        // Each rank missing below the king takes off four cards: 52 become 48 when the queen is
        // highest.
        if (seen.Count != CardsOf(game)) throw new BrokenTruthException($"{seen.Count} cards of {CardsOf(game)} are on the board");
        if (game.GameState != SolitaireGameState.GAME_FINISHED && game.IsGameWon()) throw new BrokenTruthException("the game is won and goes on");
    }

    /// <summary>Some levels of journeys end below the king.</summary>
    public static int CardsOf(BaseGameController game) => game.Rules.DeckRules.NumberOfCardsInDeck - 4 * (Rank.KING - game.HighestRank);

    /// <summary>
    /// Works only for tables whose cards have a HeadlessCardView, otherwise the cast throws. Place
    /// is tested before side, so one fault is named per card.
    /// </summary>
    public static void Hold(Table table) => Hold(table.Game, static (card, container, place) =>
    {
        var view = (HeadlessCardView)card.CardUIConnector;
        return view.Lies != container.UIConnector || view.At != container.UIConnector.GetAnchoredPositionForCard(place) ? "is shown elsewhere"
            : view.ShowsFront != card.IsFacingFront ? "shows the wrong side"
            : null;
    });

    private static void Check(bool holds, Card card, string failure)
    {
        if (!holds) throw new BrokenTruthException($"{card} in {card.ContainerType} {card.ContainerId} {failure}");
    }

    /// <summary>Every card in its place, with its facing.</summary>
    public static string Board(BaseGameController game)
    {
        // A blank comes before a face-up id and a slash before a face-down one: "/12 7".
        var text = new StringBuilder();
        foreach (var container in game.AllContainers())
        {
            text.Append(container.ContainerType).Append(container.Id).Append(':');
            foreach (var card in container.Cards) text.Append(card.IsFacingFront ? ' ' : '/').Append(card.Id);
            text.Append('\n');
        }
        return text.ToString();
    }
}

/*
 * Deals a game on a Table by type and number, then shows the deck's order and the containers, so a
 * deal can be studied as text.
 */
using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Prints a deal: the cards in the order in which the deck draws them, then the board.</summary>
public sealed class DealCommand : ICommand
{
    public string Name => "deal";
    public string Usage => "TYPE NUMBER   the cards as drawn, then the board, a line a container; a slash marks face-down cards";

    public int Run(string[] arguments)
    {
        // TryParse takes any number as a type, so IsDefined has to refuse those without a name.
        if (arguments.Length != 2 || !Enum.TryParse<SolitaireType>(arguments[0], out var type) || !Enum.IsDefined(type)
            || !int.TryParse(arguments[1], out var number))
            throw new UsageException($"the types are {string.Join(' ', Enum.GetNames<SolitaireType>())}");

        var game = new Table().Deal(type, number);
        // A second deck from the same rules and number, because listing the cards draws them and
        // must not touch the dealt game.
        var deck = new Deck(game.Rules.DeckRules, number);
        Console.WriteLine(string.Join(' ',
            Enumerable.Range(0, game.Rules.DeckRules.NumberOfCardsInDeck).Select(_ => BoardText.Of(deck.DrawTopCard(true)))));
        foreach (var container in game.AllContainers())
            Console.WriteLine($"{container.ContainerType} {container.Id}: {BoardText.Of(container)}".TrimEnd());
        return 0;
    }
}

using Calyra.Players;
using Calyra.Solitaire;

namespace Calyra.Workbench;

/// <summary>Prints a deal: the cards in the order in which the deck draws them, then the board.</summary>
public sealed class DealCommand : ICommand
{
    private const string Ranks = "A23456789TJQK";
    private const string Suits = "HCDS";

    public string Name => "deal";
    public string Usage => "TYPE NUMBER   the cards as drawn, then the board, a line a container; face-down cards in brackets";

    public int Run(string[] arguments)
    {
        if (arguments.Length != 2 || !Enum.TryParse<SolitaireType>(arguments[0], out var type) || !Enum.IsDefined(type)
            || !int.TryParse(arguments[1], out var number))
        {
            Console.Error.WriteLine($"usage: workbench deal TYPE NUMBER, with one of the types {string.Join(' ', Enum.GetNames<SolitaireType>())}");
            return 2;
        }

        var game = new Table().Deal(type, number);
        Console.WriteLine(string.Join(' ', new Deck(game.Rules.DeckRules, number).DrawAllCards().Select(Text)));
        foreach (var container in game.AllContainers())
        {
            var cards = container.Cards.Select(card => card.IsFacingFront ? Text(card) : $"({Text(card)})");
            Console.WriteLine($"{container.ContainerType} {container.Id}: {string.Join(' ', cards)}".TrimEnd());
        }
        return 0;
    }

    private static string Text(Card card) => $"{Ranks[(int)card.Rank]}{Suits[(int)card.Suit]}";
}

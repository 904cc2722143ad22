using Calyra.Solitaire;

namespace Calyra.Players;

public sealed partial record Proof
{
    /// <summary>Of a card by its number, to a place by kind and number. Without a card it is a tap on the stock.</summary>
    private readonly record struct KnownMove(int? CardId, ContainerType Destination, int DestinationId);

    /// <summary>Plays on while obvious cards go up by themselves. Throws when the game isn't won.</summary>
    /// <returns>How many moves had made themselves.</returns>
    public int PlayWithAutomaticMoves(Table table)
    {
        // Which cards a line means shows only where nothing has moved by itself.
        var moves = KnowMoves(table);
        var options = Singletons.Instance.OptionsManager;
        options.ChangeOption(OptionType.AUTOPLAY_OBVIOUS_MOVES);
        try
        {
            Deal(table);
            var passed = moves.Count(move => !Play(table, move));
            if (table.Game.GameState != SolitaireGameState.GAME_FINISHED) throw Failure("isn't won with automatic moves");
            return passed;
        }
        finally
        {
            options.ChangeOption(OptionType.AUTOPLAY_OBVIOUS_MOVES);
        }
    }

    private List<KnownMove> KnowMoves(Table table)
    {
        var moves = new List<KnownMove>(Moves.Length);
        Deal(table);
        for (var i = 0; i < Moves.Length; i++)
        {
            moves.Add(Find(table.Game, Moves[i]) is var (card, destination) ? new KnownMove(card.Id, destination.ContainerType, destination.Id) : default);
            Move(table, i);
        }
        return moves;
    }

    /// <returns>False when the card is up already.</returns>
    private bool Play(Table table, KnownMove move)
    {
        if (move.CardId is not { } id)
        {
            table.TapStock();
            return true;
        }
        var game = table.Game;
        var card = game.AllContainers().SelectMany(container => container.Cards).First(card => card.Id == id);
        BringForward(table, card);
        if (card.ContainerType == ContainerType.FOUNDATION) return false;

        // An ace may have taken another foundation.
        var destination = game.GetCardContainerObject(move.Destination, move.DestinationId)!;
        if (destination is Foundation) destination = game.GetDropZones(card).Find(zone => zone is Foundation) ?? destination;
        var steps = game.UndoManager.UndoRecords.Count;
        table.Drag(card, destination);
        if (game.UndoManager.UndoRecords.Count == steps) throw Failure($"{card} can't go to {destination.ContainerType} {destination.Id} any more");
        return true;
    }

    /// <summary>Since others have left stock and waste, the card doesn't come with the same tap as before.</summary>
    private void BringForward(Table table, Card card)
    {
        var (stock, waste) = (table.Game.Stock, table.Game.Waste);
        if (stock is null || waste is null) return;
        for (var taps = 2 * (stock.CardsCount + waste.CardsCount); taps > 0 && card != waste.TopCard && card.ContainerType is ContainerType.STOCK or ContainerType.WASTE; taps--)
            table.TapStock();
    }
}

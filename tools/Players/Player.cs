using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>Plays one whole game from a number of its own: the same number always plays the same game.</summary>
public sealed class Player
{
    private const int LongestGame = 400;
    private const int StepsWithoutGain = 60;

    private readonly Table _table;
    private readonly Random _random;
    private readonly bool _isGreedy;

    // The board and score that each undo has to bring back, by the number of steps then on the undo stack.
    private readonly Dictionary<int, (string Board, int Score)> _past = [];
    private int _steps;

    private Player(Table table, int seed)
    {
        _table = table;
        _random = new Random(seed);
        _isGreedy = seed % 2 == 0;
    }

    private BaseGameController Game => _table.Game;

    /// <summary>Says whether the game was won. Throws when a truth breaks.</summary>
    public static bool Play(Table table, SolitaireType type, int seed)
    {
        var player = new Player(table, seed);
        if (Singletons.Instance.OptionsManager.IsAutoplayObviousMovesOn != (seed % 4 < 2))
            Singletons.Instance.OptionsManager.ChangeOption(OptionType.AUTOPLAY_OBVIOUS_MOVES);
        table.Deal(type, player._random.Next(1, 10_000_000));
        return player.PlayToTheEnd();
    }

    private bool PlayToTheEnd()
    {
        Remember();
        Truths.Hold(_table);
        var best = int.MinValue;
        for (int step = 0, last = 0; step < LongestGame && step - last < StepsWithoutGain && Game.GameState == SolitaireGameState.DURING_GAME; step++)
        {
            Act();
            Truths.Hold(_table);
            CompareWithPast();
            var progress = Game.HowManyCardsInFoundations() * 2 - Game.AllContainers().Where(container => container is Pile)
                .Sum(pile => pile.Cards.Count(card => !card.IsFacingFront));
            if (progress <= best) continue;
            best = progress;
            last = step;
        }
        var isWon = Game.GameState == SolitaireGameState.GAME_FINISHED;
        if (!isWon) TakeEverythingBack();
        return isWon;
    }

    private void Act()
    {
        if (Game.IsAutoCompletePossible() && _random.Next(4) == 0)
        {
            _table.Complete();
            if (Game.GameState != SolitaireGameState.GAME_FINISHED) throw new BrokenTruthException("the automatic completion stopped before the end");
            return;
        }
        var choice = _random.Next(100);
        if (choice < 3) SaveAndLoad();
        else if (choice < 8) _table.Undo();
        else if (choice < 25) TapAnything();
        else if (Game.Rules.MovingCardToFoundationRule == MovingCardToFoundationRule.PAIR_OF_SAME_RANK) TurnPair();
        else MoveSomething();
    }

    // Only this game hides what the player should remember.
    private void TurnPair()
    {
        List<Card> cards = [.. Game.Cells.SelectMany(cell => cell.Cards)];
        var first = cards[_random.Next(cards.Count)];
        _table.Tap(first);
        _table.Tap(cards.Find(card => card != first && card.Rank == first.Rank)!);
    }

    private void TapAnything()
    {
        List<Card> cards = [.. Game.AllContainers().SelectMany(container => container.Cards)];
        _table.Tap(cards[_random.Next(cards.Count)], waitForAnimations: _random.Next(4) > 0);
        if (_random.Next(3) == 0) _table.Tap(cards[_random.Next(cards.Count)]);
        _table.Ui.FinishAnimations();
    }

    private void MoveSomething()
    {
        List<(Card? Card, BaseSolitaireObject? Zone, int Worth)> moves = [];
        if (Game.Stock is { } stock && (stock.NotEmpty || Game.Waste is { NotEmpty: true })) moves.Add((null, null, 20));
        foreach (var card in Game.GetAllDraggableCards())
            foreach (var zone in Game.GetDropZones(card))
                if (card.ContainerType != ContainerType.STOCK) moves.Add((card, zone, Worth(card, zone)));
        if (moves.Count == 0)
        {
            _table.TapStock();
            return;
        }
        var chosen = _isGreedy ? moves.MaxBy(move => move.Worth + _random.Next(20)) : moves[_random.Next(moves.Count)];
        if (chosen.Card is null) _table.TapStock();
        else if (_random.Next(3) == 0) _table.Tap(chosen.Card);
        else _table.Drag(chosen.Card, chosen.Zone!);
    }

    private int Worth(Card card, BaseSolitaireObject zone)
    {
        if (card.ContainerType == ContainerType.FOUNDATION) return 0;
        var origin = Game.GetCardContainerObject(card)!;
        var position = origin.GetCardPositionInContainer(card);
        var below = position > 0 ? origin.Cards[position - 1] : null;
        if (zone is Foundation || Game.Rules.IsPyramidShapedLayout) return 60;
        var worth = below switch
        {
            { IsFacingFront: false } => 50,
            null when origin is Pile && zone.NotEmpty => 40,
            { } when below.Suit == card.Suit && below.Rank == card.Rank + 1 => 0,
            _ => 15,
        };
        return worth + (zone.TopCard?.Suit == card.Suit ? 10 : 0) - (zone is Cell ? 10 : 0);
    }

    private void SaveAndLoad()
    {
        Game.HideRevealedCards();
        var saved = _table.Save();
        var (board, steps, stats) = (Truths.Board(Game), saved.savedUndosJson, saved.savedStatsJson);
        _table.Load(saved);
        saved = _table.Save();
        if (Truths.Board(Game) != board || saved.savedUndosJson != steps || saved.savedStatsJson != stats)
            throw new BrokenTruthException("a loaded game differs from the saved one");
    }

    private void Remember() => _past[Game.UndoManager.UndoRecords.Count] = (Truths.Board(Game), Game.InGameStats.Score);

    private void CompareWithPast()
    {
        var steps = Game.UndoManager.UndoRecords.Count;
        if (steps < _steps) CompareUndone();
        else Remember();
        _steps = steps;
    }

    private void CompareUndone()
    {
        foreach (var future in _past.Keys.Where(steps => steps > Game.UndoManager.UndoRecords.Count).ToList()) _past.Remove(future);
        if (!_past.TryGetValue(Game.UndoManager.UndoRecords.Count, out var past)) return;
        if (Truths.Board(Game) != past.Board) throw new BrokenTruthException("undo brings back another board");
        if (Game.InGameStats.Score > past.Score) throw new BrokenTruthException($"undo raises the score from {past.Score} to {Game.InGameStats.Score}");
    }

    private void TakeEverythingBack()
    {
        if (!Game.Rules.IsUndoAllowed) return;
        while (Game.UndoManager.UndoRecords.Count > 0)
        {
            _table.Undo();
            Truths.Hold(_table);
            CompareUndone();
        }
        if (Game.InGameStats.Score != Game.Rules.ScoreRules.StartingScore)
            throw new BrokenTruthException($"the dealt board has a score of {Game.InGameStats.Score}");
    }
}

/*
 * Plays a game step by step and checks it after each one. Play sets the options from the seed,
 * deals and hands over to PlayToTheEnd, where Act makes a move, Truths.Hold tests the table and
 * CompareWithPast sets the board against what was remembered. A game that isn't won is then undone
 * to the deal, if its rules allow undo. PlayAtRandom uses only the move choice, without these
 * checks.
 */
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>Plays one whole game from a number of its own: the same number always plays the same game.</summary>
public sealed class Player
{
    private const int LongestGame = 400;
    private const int StepsWithoutGain = 60;

    private readonly Table table;
    private readonly Random random;
    private readonly bool isGreedy;

    // The board and score that each undo has to bring back, by the number of steps then on the undo stack.
    private readonly Dictionary<int, (string Board, int Score)> past = [];
    /// <summary>
    /// The undo count after the last step. A lower count now means that the step took something
    /// back.
    /// </summary>
    private int steps;

    private Player(Table table, int seed)
    {
        this.table = table;
        random = new Random(seed);
        isGreedy = seed % 2 == 0;
    }

    private BaseGameController Game => table.Game;

    /// <summary>Says whether the game was won. Throws when a truth breaks.</summary>
    public static bool Play(Table table, SolitaireType type, int seed)
    {
        var player = new Player(table, seed);
        // ChangeOption switches the option over, so it is called only when the setting differs.
        // Seeds 0 and 1 of every four play with automatic moves, 2 and 3 without; as even seeds
        // are greedy, four seeds in a row cover all combinations.
        if (Singletons.Instance.OptionsManager.IsAutoplayObviousMovesOn != (seed % 4 < 2))
            Singletons.Instance.OptionsManager.ChangeOption(OptionType.AUTOPLAY_OBVIOUS_MOVES);
        table.Deal(type, player.random.Next(1, 10_000_000));
        return player.PlayToTheEnd();
    }

    /// <summary>Goes on with the game on the table, without any aim.</summary>
    public static void PlayAtRandom(Table table, int seed, int moves)
    {
        // Doubling and adding one makes the seed odd, which switches greed off.
        var player = new Player(table, seed * 2 + 1);
        for (; moves > 0 && player.Game.GameState == SolitaireGameState.DURING_GAME; moves--) player.MoveSomething();
    }

    private bool PlayToTheEnd()
    {
        // Records the deal itself, so that an undo back to the first board has something to be
        // compared with.
        Remember();
        Truths.Hold(table);
        var best = int.MinValue;
        for (int step = 0, last = 0; step < LongestGame && step - last < StepsWithoutGain && Game.GameState == SolitaireGameState.DURING_GAME; step++)
        {
            Act();
            Truths.Hold(table);
            CompareWithPast();
            // A card on a foundation counts two, a face-down card in a pile minus one: 5 up and 8
            // hidden give 2, and turning one over gives 3. Only a new best resets the wait, so
            // moving cards to and fro ends the game after 60 steps.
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
        if (Game.IsAutoCompletePossible() && random.Next(4) == 0)
        {
            table.Complete();
            if (Game.GameState != SolitaireGameState.GAME_FINISHED) throw new BrokenTruthException("the automatic completion stopped before the end");
            return;
        }
        // Of 100 draws, 3 save and load, 5 undo, 17 tap anything and 75 make a proper move.
        var choice = random.Next(100);
        if (choice < 3) SaveAndLoad();
        else if (choice < 8) table.Undo();
        else if (choice < 25) TapAnything();
        else if (Game.Rules.MovingCardToFoundationRule == MovingCardToFoundationRule.PAIR_OF_SAME_RANK) TurnPair();
        else MoveSomething();
    }

    // Only this game hides what the player should remember.
    private void TurnPair()
    {
        List<Card> cards = [.. Game.Cells.SelectMany(cell => cell.Cards)];
        var first = cards[random.Next(cards.Count)];
        table.Tap(first);
        // Relies on the cells still holding another card of the same rank.
        table.Tap(cards.Find(card => card != first && card.Rank == first.Rank)!);
    }

    private void TapAnything()
    {
        List<Card> cards = [.. Game.AllContainers().SelectMany(container => container.Cards)];
        // One time in four the animations are left waiting, so a second tap can meet cards still
        // on their way. The list was made before the first tap, so the second may hit a card that
        // has moved since.
        table.Tap(cards[random.Next(cards.Count)], waitForAnimations: random.Next(4) > 0);
        if (random.Next(3) == 0) table.Tap(cards[random.Next(cards.Count)]);
        table.Ui.FinishAnimations();
    }

    private void MoveSomething()
    {
        List<(Card? Card, BaseSolitaireObject? Zone, int Worth)> moves = [];
        // A move without a card stands for a tap on the stock, offered while stock or waste has
        // cards.
        if (Game.Stock is { } stock && (stock.NotEmpty || Game.Waste is { NotEmpty: true })) moves.Add((null, null, 20));
        foreach (var card in Game.GetAllDraggableCards())
            foreach (var zone in Game.GetDropZones(card))
                if (card.ContainerType != ContainerType.STOCK) moves.Add((card, zone, Worth(card, zone)));
        if (moves.Count == 0)
        {
            table.TapStock();
            return;
        }
        // The noise of 0 to 19 settles close calls but never turns round a gap of 20: a move worth
        // 40 always beats the stock's 20, which reaches 39 at most.
        var chosen = isGreedy ? moves.MaxBy(move => move.Worth + random.Next(20)) : moves[random.Next(moves.Count)];
        // A tap leaves the destination to the game, so the card may go elsewhere than to the
        // chosen zone.
        if (chosen.Card is null) table.TapStock();
        else if (random.Next(3) == 0) table.Tap(chosen.Card);
        else table.Drag(chosen.Card, chosen.Zone!);
    }

    private int Worth(Card card, BaseSolitaireObject zone)
    {
        if (card.ContainerType == ContainerType.FOUNDATION) return 0;
        var origin = Game.GetCardContainerObject(card)!;
        var position = origin.GetCardPositionInContainer(card);
        var below = position > 0 ? origin.Cards[position - 1] : null;
        if (zone is Foundation || Game.Rules.IsPyramidShapedLayout) return 60;
        // Uncovering a hidden card is worth most, then emptying a pile. Moving a pile's last card
        // to an empty zone gains no space and gets 15, and breaking a run of one suit gets 0.
        // Uncovering a hidden card by a move onto its own suit makes 50 + 10 = 60, as much as a
        // foundation.
        var worth = below switch
        {
            { IsFacingFront: false } => 50,
            null when origin is Pile && zone.NotEmpty => 40,
            { } when card.ContinuesSuitOf(below) => 0,
            _ => 15,
        };
        return worth + (zone.TopCard?.Suit == card.Suit ? 10 : 0) - (zone is Cell ? 10 : 0);
    }

    private void SaveAndLoad()
    {
        // Has to come before the save, so that both boards compared below are without revealed
        // cards.
        Game.HideRevealedCards();
        var saved = table.Save();
        if (!saved.HoldsItsDeck()) throw new BrokenTruthException("a saved game would be refused");
        var (board, steps, stats) = (Truths.Board(Game), saved.savedUndosJson, saved.savedStatsJson);
        table.Load(saved);
        // Saved a second time because undo steps and statistics are compared in their saved form.
        saved = table.Save();
        if (Truths.Board(Game) != board || saved.savedUndosJson != steps || saved.savedStatsJson != stats)
            throw new BrokenTruthException("a loaded game differs from the saved one");
    }

    private void Remember() => past[Game.UndoManager.UndoRecords.Count] = (Truths.Board(Game), Game.InGameStats.Score);

    private void CompareWithPast()
    {
        var steps = Game.UndoManager.UndoRecords.Count;
        if (steps < this.steps) CompareUndone();
        else Remember();
        this.steps = steps;
    }

    private void CompareUndone()
    {
        // Entries above the present count belong to moves now taken back; new moves may reach
        // those counts with other boards.
        foreach (var future in this.past.Keys.Where(steps => steps > Game.UndoManager.UndoRecords.Count).ToList()) this.past.Remove(future);
        // A step can add several undo records but is remembered only at its end. After going from
        // 4 to 6, an undo to 5 finds no entry and isn't compared.
        if (!this.past.TryGetValue(Game.UndoManager.UndoRecords.Count, out var past)) return;
        if (Truths.Board(Game) != past.Board) throw new BrokenTruthException("undo brings back another board");
        // Undo may cost points, so a lower score passes.
        if (Game.InGameStats.Score > past.Score) throw new BrokenTruthException($"undo raises the score from {past.Score} to {Game.InGameStats.Score}");
    }

    private void TakeEverythingBack()
    {
        if (!Game.Rules.IsUndoAllowed) return;
        while (Game.UndoManager.UndoRecords.Count > 0)
        {
            table.Undo();
            Truths.Hold(table);
            CompareUndone();
        }
        // With all undone, the score must be exactly the starting one, a stricter test than the
        // one after each undo.
        if (Game.InGameStats.Score != Game.Rules.ScoreRules.StartingScore)
            throw new BrokenTruthException($"the dealt board has a score of {Game.InGameStats.Score}");
    }
}

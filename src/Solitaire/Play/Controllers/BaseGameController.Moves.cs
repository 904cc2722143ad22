/*
 * Carries out taps, drops and deals from the stock. A move goes through the same steps: record it
 * for undo, take the cards off, put them on their destination, queue the animations with
 * Table.AddMove and start them with FlushMovement. MoveCardToContainer does this for cards on the
 * board, and the Deal methods and MoveCardsFromWasteBackToStock for the stock. Afterwards come the
 * moves that the rules demand, obvious automatic moves, and the test for a won or lost game.
 * GameState guards the entrances, so a finished game ignores taps.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// The road of a move: what taps, drops and the stock do. The model changes at once, the board shows it afterwards.
public abstract partial class BaseGameController
{
    public void MoveWasAttempted()
    {
        LastPlayerTapTime = World.Current.Time;
        // Tested before firstTouchWasMade is set below, so a Vegas game counts as one play however
        // many moves are tried.
        if (!firstTouchWasMade && SolitaireType.IsVegas())
            Singletons.Instance.PellixManager.IncrementDailyPlays();
        firstTouchWasMade = true;
        Table.TerminateHintsAndNotifications();
        if (!timer.TimerIsRunning) timer.StartTimer(InGameStats.PreciseTimer);
        solverManager?.CloseAndStopSolver(SolverWindowCloseReason.CARD_MANUALLY_MOVED);
    }

    public virtual void CardClicked(Card card)
    {
        if (GameState == SolitaireGameState.GAME_FINISHED) return;
        // The top card of the stock is dealt, any other card is moved automatically.
        if (Stock is null || card != Stock.TopCard)
        {
            RecordTap();
            AutoMoveCard(card, false);
            return;
        }
        switch (Rules.StockDealDestination)
        {
            case StockDealDestination.WASTE: DealFromStockToWaste(); break;
            case StockDealDestination.PILES: DealFromStockToPiles(); break;
            case StockDealDestination.FOUNDATION: DealFromStockToFoundation(); break;
        }
        MoveWasCompleted();
        if (Stock.IsEmpty && Rules.CountsRedeals) Table.SetStockImageAndNumberOfStockRedeals(false);
    }

    /// <summary>A tap on the place of the stock itself: turns the waste over.</summary>
    public void StockClicked()
    {
        if (GameState == SolitaireGameState.GAME_FINISHED || Stock is not { IsEmpty: true }) return;
        // The count rises with each redeal: where two are allowed, counts 0 and 1 pass and 2 gets
        // the sound of an empty stock.
        if (Waste is not { NotEmpty: true } || InGameStats.StockRedeals >= Rules.NumberOfStockRedeals())
        {
            Table.PlaySFX(SoundableActions.EMPTY_STOCK);
            return;
        }
        MoveCardsFromWasteBackToStock(Stock, Waste);
        MoveWasCompleted();
        CheckIfJourneyGameWonOrLost();
    }

    protected void AutoMoveCard(Card card, bool fromAutoplayObviousMoves)
    {
        // The option silences the player's taps, not the automatic moves.
        if (!fromAutoplayObviousMoves && Singletons.Instance.OptionsManager.DisableTap) return;
        var zones = GetDropZones(card);
        // An automatic move without a destination ends quietly. A tap with legal zones can also
        // end without one, when the game's choice refuses them, and then the card shows that it
        // can't move.
        if (fromAutoplayObviousMoves || (zones.Count > 0 && IsDraggable(card)))
        {
            if (ChooseDropZoneForAutoMove(false, card, zones) is { } destination)
                MoveCardToContainer(destination, card, true, fromAutoplayObviousMoves);
            else if (!fromAutoplayObviousMoves)
                Table.NonDraggableCardClicked(card.CardUIConnector);
            return;
        }
        ShowNonDraggableAnimation(card);
        // A draggable card that comes this far has no drop zone. Where the number of free cells
        // limits a move, that limit may be the reason, so the player is told about it.
        if (Rules.MovingCardFromPileRule != MovingCardFromPileRule.ONLY_ORDERED_SET_WITH_FREECELLS_LIMIT
            || card.ContainerType != ContainerType.PILE || !IsDraggable(card)) return;
        if (GetFreecellHiddenDropZones(card) is { Count: > 0 } hiddenZones)
            Table.ShowFreecellImpossibleMoveExplanation(hiddenZones, GetCardsToMove(card).Count);
    }

    /// <summary>Only for cards that look as if they could move.</summary>
    private void ShowNonDraggableAnimation(Card card)
    {
        var looksFree = card.ContainerType switch
        {
            ContainerType.FOUNDATION => card.IsTopCard && Rules.AreCardsInFoundationMoveable,
            ContainerType.PILE => card.IsFacingFront,
            _ => card.IsTopCard && !IsCovered(card),
        };
        if (looksFree) Table.NonDraggableCardClicked(card.CardUIConnector);
    }

    /// <summary>The one path of a legal move. False when the move is illegal: nothing has changed then.</summary>
    public bool MoveCardToContainer(BaseSolitaireObject destination, Card card, bool isNewUndoSequence, bool isFollowUpMove)
    {
        // The destination is checked again here, whoever chose it. Whether the card can be picked
        // up isn't asked; for taps AutoMoveCard has done so.
        if (!GetDropZones(card).Contains(destination)) return false;
        RecordMove(destination, card, isNewUndoSequence, null);
        // Fetched before the cards move, because afterwards the card names its new container and
        // the old one could no longer reveal its top card.
        var origin = GetCardContainerObject(card)!;
        AddCardsToTop(destination, TakeCardsToMove(card), true);
        AddFlipMoveIfTHereWasFlipToFront(origin.RevealTopCard());
        Table.FlushMovement();
        MoveWasCompleted();
        if (Stock is { IsEmpty: true } && Waste is { IsEmpty: true }) Table.SetStockImageAndNumberOfStockRedeals(true);

        // A card taken down from a foundation would only be played up again.
        if (origin is not Foundation)
        {
            MakeMovesThatRulesDemand(destination);
            TryToAutoplayObviousMove(isFollowUpMove);
        }

        // A follow-up move runs this whole method inside the calls above and may have ended the
        // game already, so the state is tested before a result is reported.
        if (IsPlaying && IsGameWon()) GameWon();
        else if (CheckIfJourneyGameLost()) JourneyGameLost();
        return true;
    }

    private void MoveWasCompleted()
    {
        HintManager.UpdateSavedPreviousHints(false);
        HintWasUsedBeforeThisMove = false;
        Table.UpdateAfterMoveCompleted(false);
    }

    /// <summary>One action of the player counts as one move, however many steps it takes. Call it before the card leaves.</summary>
    protected void RecordMove(BaseSolitaireObject destination, Card card, bool isNewSequence, ScoreableAction? scoreableAction)
    {
        UndoManager.RecordUndo(destination, card, isNewSequence, scoreableAction);
        // Undo needs every step, the statistics just the first one: a deal to ten piles makes ten
        // undo records and one move.
        if (isNewSequence) InGameStats.RecordMove(destination, card, true);
    }

    public void AddCardToTop(BaseSolitaireObject destination, Card card, bool shouldPlaySfx) =>
        AddCardsToTop(destination, [card], shouldPlaySfx);

    /// <summary>
    /// Cards come bottom to top, so the last in the list ends on top. The model is changed in the
    /// first loop, and the second queues the animations, which the caller starts with
    /// Table.FlushMovement.
    /// </summary>
    public void AddCardsToTop(BaseSolitaireObject destination, IReadOnlyList<Card> cards, bool shouldPlaySfx)
    {
        var origins = new IContainerView?[cards.Count];
        for (var i = 0; i < cards.Count; i++)
        {
            // Read before the card is added, while it still names the container it came from. Null
            // when there is none.
            origins[i] = GetCardContainerObject(cards[i])?.UIConnector;
            destination.AddCardToTop(cards[i], i == cards.Count - 1);
        }
        // Asked after the cards have arrived, so that a streak they complete is noticed and the
        // ordinary sound left out. The sound goes with the first card alone, or it would be
        // repeated for each.
        var sound = shouldPlaySfx && !ExistsFullStreakToGoToFoundation(destination) ? SoundOfMoveTo(destination) : null;
        for (var i = 0; i < cards.Count; i++)
            Table.AddMove(new Move(MoveType.CHANGE_CONTAINER, GameState == SolitaireGameState.AUTO_COMPLETE,
                cards[i].CardUIConnector, origins[i], destination.UIConnector, i == 0 ? sound : null));
    }

    private SoundableActions? SoundOfMoveTo(BaseSolitaireObject destination) => destination.ContainerType switch
    {
        ContainerType.WASTE => SoundableActions.MOVE_TO_WASTE,
        ContainerType.PILE => SoundableActions.MOVE_TO_PILE,
        ContainerType.FOUNDATION when GameState == SolitaireGameState.AUTO_COMPLETE => SoundableActions.MOVE_TO_FOUNDATION_DURING_AUTOCOMPLETE,
        ContainerType.FOUNDATION => SoundableActions.MOVE_TO_FOUNDATION_DURING_GAME,
        ContainerType.CELL => SoundableActions.MOVE_TO_CELL,
        _ => null,
    };

    protected void AddFlipMoveIfTHereWasFlipToFront(Card? flippedCard)
    {
        if (flippedCard is null) return;
        Table.AddMove(new Move(MoveType.FLIP, GameState == SolitaireGameState.AUTO_COMPLETE, flippedCard.CardUIConnector, null, null, null)
        {
            CardShouldBeHighlightedAfterFlip = true,
        });
    }

    /// <summary>The card and every card on it, bottom to top.</summary>
    public List<Card> GetCardsToMove(Card card) => GetCardContainerObject(card)!.GetCardsUntilTop(card);

    /// <summary>The same cards, taken off their container.</summary>
    public List<Card> TakeCardsToMove(Card card) => GetCardContainerObject(card)!.RemoveCardsFromTop(card);

    protected void DealFromStockToWaste()
    {
        // With three cards to a deal and two left in the stock, two are dealt.
        var amount = Math.Min(Rules.StockCardsAmountToDeal, Stock!.CardsCount);
        var cards = new List<Card>(amount);
        for (var i = 0; i < amount; i++)
        {
            // The first card opens the undo sequence and the others join it, so one undo takes
            // back the whole deal. It must be recorded while the card is still on the stock.
            RecordMove(Waste!, Stock.TopCard!, i == 0, null);
            cards.Add(Stock.RemoveCardFromTop(true));
        }
        AddCardsToTop(Waste!, cards, true);
        Table.FlushMovement();
        TryToAutoplayObviousMove(isFollowUpMove: false);
        CheckIfJourneyGameWonOrLost();
    }

    private void DealFromStockToPiles()
    {
        Table.UpdateBeforeFlushMovement(null, true, false);
        Table.PlaySFX(SoundableActions.SPIDER_DEAL);
        // Stops at whichever runs out first: four cards for ten piles go to the first four.
        for (var i = 0; i < Piles.Count && Stock!.NotEmpty; i++)
        {
            RecordMove(Piles[i], Stock.TopCard!, i == 0, null);
            var card = Stock.RemoveCardFromTop(true);
            card.Flip(true, true);
            AddCardToTop(Piles[i], card, i == 0);
        }
        Table.FlushMovement();
        // Waits until all piles have their card, so that moves demanded by the rules don't mix
        // with the deal.
        foreach (var pile in Piles) MakeMovesThatRulesDemand(pile);
        TryToAutoplayObviousMove(isFollowUpMove: false);

        // The last cards of the stock can complete the last suits.
        if (IsPlaying && IsGameWon()) GameWon();
    }

    private void DealFromStockToFoundation()
    {
        // The card goes to the first foundation without a test of suit or rank, as a deal and not
        // as a move by MoveCardToContainer.
        RecordMove(Foundations[0], Stock!.TopCard!, true, null);
        var card = Stock.RemoveCardFromTop(true);
        card.Flip(true, true);
        AddCardToTop(Foundations[0], card, false);
        Table.PlaySFX(SoundableActions.MOVE_TO_WASTE);
        Table.FlushMovement();
    }

    private void MoveCardsFromWasteBackToStock(Stock stock, Waste waste)
    {
        Table.UpdateBeforeFlushMovement(null, false, true);
        Table.PlaySFX(SoundableActions.WASTE_BACK_TO_STOCK);
        InGameStats.RecordStockRedeal();
        var cards = new List<Card>(waste.CardsCount);
        while (waste.NotEmpty)
        {
            // Taking from the top turns the order round. A waste of A, B, C with C on top is
            // collected as C, B, A, so A lies on top of the stock and is dealt first again.
            RecordMove(stock, waste.TopCard!, cards.Count == 0, null);
            cards.Add(waste.RemoveCardFromTop(true));
        }
        AddCardsToTop(stock, cards, false);
        Table.FlushMovement();
    }

    /// <summary>
    /// Journey levels and onboarding chapters have their own aims. Elsewhere the rules decide, and
    /// without a special condition the whole deck must lie on the foundations.
    /// </summary>
    public bool IsGameWon() => CurrentPlayMode switch
    {
        PlayMode.JOURNEY => IsJourneyLevelWon(),
        PlayMode.ONBOARDING => IsOnboardingChapterWon(),
        _ => Rules.WinningCondition switch
        {
            WinningCondition.ALL_PILES_ARE_EMPTY => Piles.All(pile => pile.IsEmpty),
            WinningCondition.THE_PYRAMID_IS_EMPTY => Cells.All(cell => cell.IsEmpty),
            _ => HowManyCardsInFoundations() == Rules.DeckRules.NumberOfCardsInDeck,
        },
    };

    protected void GameWon()
    {
        // Set before the manager is told, so that whatever it calls finds the game finished.
        GameState = SolitaireGameState.GAME_FINISHED;
        gameManager.GameWon();
    }

    /// <summary>
    /// Just closes the board to further play; JourneyGameLost also updates the table and reports to
    /// the manager.
    /// </summary>
    public void GameLost() => GameState = SolitaireGameState.GAME_FINISHED;

    public bool CheckIfJourneyGameLost() =>
        CurrentPlayMode == PlayMode.JOURNEY && GameState == SolitaireGameState.DURING_GAME && IsJourneyGameLost();

    public void JourneyGameLost()
    {
        Table.UpdateAfterMoveCompleted(false);
        GameState = SolitaireGameState.GAME_FINISHED;
        gameManager.JourneyGameLost();
    }

    /// <summary>
    /// For deals to the waste and redeals, which don't pass through MoveCardToContainer and its
    /// test at the end.
    /// </summary>
    private void CheckIfJourneyGameWonOrLost()
    {
        if (CurrentPlayMode != PlayMode.JOURNEY) return;
        if (IsPlaying && IsGameWon()) GameWon();
        else if (CheckIfJourneyGameLost()) JourneyGameLost();
    }
}

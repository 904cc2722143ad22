namespace Calyra.Solitaire;

/// <summary>Played by taps alone: two cards are turned, and a pair of one rank leaves.</summary>
public sealed class MemoryGameController(SolitaireType solitaireType) : BasePairingGameController(solitaireType)
{
    private const float CARD_REVEAL_DURATION = 1f;
    private const float DURATION_BEFORE_REMOVING_REVEALED_PAIR_FROM_BOARD = 0.5f;

    private Card? revealedCard1;
    private Card? revealedCard2;
    private bool currentlyRevealedPairIsAMatch;

    protected override void DealCards()
    {
        foreach (var cell in Cells) AddCardToTop(cell, Deck.DrawTopCard(false), false);
    }

    public override void Load(SavedGame savedGame)
    {
        base.Load(savedGame);
        foreach (var cell in Cells) cell.TopCard?.Flip(false, true);
        // The save may have come while the last pair was still on its way out.
        if (IsGameWon()) GameWon();
    }

    public override bool IsDraggable(Card card) => false;

    public override List<BaseSolitaireObject> GetDropZones(Card card) => [Foundations[0]];

    public override BaseSolitaireObject? ChooseDropZoneForAutoMove(bool isForHint, Card card, List<BaseSolitaireObject> dropZones) => null;

    public override void CardClicked(Card card)
    {
        if (GameState == SolitaireGameState.GAME_FINISHED || currentlyRevealedPairIsAMatch
            || card.ContainerType != ContainerType.CELL || card == revealedCard1 || card == revealedCard2)
            return;
        if (revealedCard2 is not null) HideRevealedCards();

        card.Flip(true, true);
        Table.PlaySFX(TurnUp(card));
    }

    /// <summary>Also takes back the pending turn: it would hide a card of the next attempt.</summary>
    public override void HideRevealedCards()
    {
        Table.CancelRevealCards();
        revealedCard1?.Flip(false, true);
        revealedCard2?.Flip(false, true);
        revealedCard1 = revealedCard2 = null;
    }

    private SoundableActions TurnUp(Card card)
    {
        if (revealedCard1 is not { } first)
        {
            revealedCard1 = card;
            return SoundableActions.PICKUP_CARD;
        }

        if (IsPairOfCardsCanGoToFoundation(first, card))
        {
            currentlyRevealedPairIsAMatch = true;
            revealedCard1 = null;
            MoveCardToFoundation(first);
            MoveCardToFoundation(card);
            Table.RedrawPlayAreaWithDelay(DURATION_BEFORE_REMOVING_REVEALED_PAIR_FROM_BOARD, PairWentToFoundation);
            return SoundableActions.MOVE_TO_FOUNDATION_DURING_GAME;
        }

        revealedCard2 = card;
        InGameStats.RecordSingleMove();
        Table.RevealCards(first.CardUIConnector, card.CardUIConnector, CARD_REVEAL_DURATION, HideRevealedCards);
        return SoundableActions.PICKUP_CARD;
    }

    /// <summary>The view stays where it is until the delayed redraw.</summary>
    private void MoveCardToFoundation(Card card)
    {
        var foundation = Foundations[0];
        InGameStats.RecordMove(foundation, card, false);
        foundation.AddCardToTop(GetCardContainerObject(card)!.RemoveCardFromTop(true), true);
    }

    private void PairWentToFoundation()
    {
        // The player may have left the game in the meantime.
        if (GameState == SolitaireGameState.GAME_FINISHED) return;
        currentlyRevealedPairIsAMatch = false;
        if (IsGameWon()) GameWon();
    }
}

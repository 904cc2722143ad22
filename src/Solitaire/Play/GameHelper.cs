using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Steps of the automatic completion that have to wait until the cards of the step before lie still. A family's new
/// step replaces the one that still waits.
/// </summary>
public sealed class GameHelper : Component
{
    private const float LongestWait = 7;

    private Routine? _klondikeAutoComplete;
    private Routine? _spiderAutoComplete;
    private Routine? _scorpionAutoComplete;

    protected override void OnCreated() => Singletons.Instance.GameHelper = this;

    public void RunKlondikeAutoComplete() => Replace(ref _klondikeAutoComplete, MoveKlondikeCard);
    public void RunSpiderAutoComplete() => Replace(ref _spiderAutoComplete, MoveSpiderCards);
    public void RunScorpionAutoComplete() => Replace(ref _scorpionAutoComplete, MoveScorpionCards);

    public void StopKlondikeAutoCompleteRoutine() => Stop(_klondikeAutoComplete);
    public void StopSpiderAutoCompleteRoutine() => Stop(_spiderAutoComplete);
    public void StopScorpionAutoCompleteRoutine() => Stop(_scorpionAutoComplete);

    public void GameEnded()
    {
        StopKlondikeAutoCompleteRoutine();
        StopSpiderAutoCompleteRoutine();
        StopScorpionAutoCompleteRoutine();
    }

    private void Replace(ref Routine? routine, Action<BaseGameController> move)
    {
        Stop(routine);
        routine = Run(MoveWhenCardsLieStill(move));
    }

    private IEnumerator<Wait?> MoveWhenCardsLieStill(Action<BaseGameController> move)
    {
        if (Singletons.Instance.Game is not { } game) yield break;
        var startTime = World!.Time;
        while (Singletons.Instance.UIManager.IsMovementInProcess && World.Time - startTime <= LongestWait)
            yield return Wait.Seconds(0.1f);
        if (game.GameState == SolitaireGameState.AUTO_COMPLETE) move(game);
    }

    private static void MoveKlondikeCard(BaseGameController game)
    {
        if (!game.AttemptToMovePileCardToFoundation()) game.TryToMoveCardsFromStockOrWaste();
    }

    private static void MoveSpiderCards(BaseGameController game)
    {
        foreach (var pile in game.Piles)
            if (game.GetBottomDraggableCard(pile) is { } card && game.AttemptToMoveCardToSameSuitPile(card)) return;
        foreach (var pile in game.Piles)
            if (game.GetBottomDraggableCard(pile) is { } card && card != pile.BottomCard && game.AttemptToMoveCardToEmptyPile(card)) return;
    }

    private static void MoveScorpionCards(BaseGameController game)
    {
        foreach (var destination in game.Piles)
            if (destination.TopCard is { } top && CardThatContinues(top) is { } card && game.AttemptToMoveCardToSameSuitPile(card)) return;
        foreach (var pile in game.Piles)
            for (var i = 1; i < pile.CardsCount; i++)
                if (IsWorthAnEmptyPile(pile.Cards[i - 1], pile.Cards[i]) && game.AttemptToMoveCardToEmptyPile(pile.Cards[i])) return;

        Card? CardThatContinues(Card top) => game.Piles.Where(pile => pile.TopCard != top).SelectMany(pile => pile.Cards)
            .FirstOrDefault(card => card.Suit == top.Suit && card.Rank == top.Rank - 1);

        bool IsWorthAnEmptyPile(Card below, Card card) => game.SolitaireType switch
        {
            SolitaireType.SCORPION => card.Rank == Rank.KING,
            SolitaireType.EASY_SCORPION => below.Suit != card.Suit || below.Rank != card.Rank + 1,
            _ => false,
        };
    }
}

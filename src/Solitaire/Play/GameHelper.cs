using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Makes the steps of an automatic completion wait until the cards of the step before lie still. Every card that
/// arrives asks for the next step: a new request replaces the one that still waits.
/// </summary>
public sealed class GameHelper : Component
{
    private const float LongestWait = 7;

    private Routine? autoComplete;

    protected override void OnCreated() => Singletons.Instance.GameHelper = this;

    public void RunAutoCompleteMove(Action move)
    {
        Stop(autoComplete);
        autoComplete = Run(MoveWhenCardsLieStill(move));
    }

    public void GameEnded() => Stop(autoComplete);

    private IEnumerator<Wait?> MoveWhenCardsLieStill(Action move)
    {
        var startTime = World!.Time;
        while (Singletons.Instance.UIManager.IsMovementInProcess && World.Time - startTime <= LongestWait)
            yield return Wait.Seconds(0.1f);
        if (Singletons.Instance.Game is { GameState: SolitaireGameState.AUTO_COMPLETE }) move();
    }
}

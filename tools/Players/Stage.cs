using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>The whole program with its scene, in a window that nobody sees.</summary>
public sealed class Stage : IDisposable
{
    public Stage(int width = 1074, int height = 1905)
    {
        Singletons.Reset();
        Host = new HeadlessHost(width, height);
        Host.World.ChangeScene(GameScene.Build);
        if (!Host.Until(() => Singletons.Instance.Game is { GameState: SolitaireGameState.DURING_GAME }))
            throw new BrokenTruthException("the program doesn't start a game");
    }

    public HeadlessHost Host { get; }
    public BaseGameController Game => Singletons.Instance.Game!;

    public void Deal(SolitaireType type, int dealNumber) =>
        Singletons.Instance.GameManager.StartGameRequested(new GameStartupData { SolitaireType = type, PlayMode = PlayMode.RANDOM, SeedNumber = dealNumber });

    /// <summary>A move that the game allows, or the stock.</summary>
    public void TapSomething(Random random)
    {
        var cards = Game.GetAllDraggableCards().FindAll(card => Game.GetDropZones(card).Count > 0);
        if (Game.Stock?.TopCard is { } top) cards.Add(top);
        if (cards.Count > 0) ((CardUIConnector)cards[random.Next(cards.Count)].CardUIConnector).CardClicked();
    }

    public void Dispose() => Host.Dispose();
}

using Calyra.Engine;
using Calyra.Solitaire;

return WindowHost.Run(new WindowSettings("Calyra Solitaire"), new Store(), world => world.ChangeScene(GameScene.Build));

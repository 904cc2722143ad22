using Calyra.Engine;
using Calyra.Solitaire;

GameScene.Prepare();
var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
return WindowHost.Run(new WindowSettings("Calyra Solitaire"), new Store(Path.Combine(data, "Calyra Solitaire")), world => world.ChangeScene(args.Contains("--demo") ? DemoScene.Build : GameScene.Build));

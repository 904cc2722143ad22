using Calyra.Engine;
using Calyra.Solitaire;

var preparation = GameScene.Prepare();
var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
var exitCode = WindowHost.Run(new WindowSettings("Calyra Solitaire"), new Store(Path.Combine(data, "Calyra Solitaire")),
    world => world.ChangeScene(args.Contains("--demo") ? DemoScene.Build : GameScene.Build));

// Without a screen the program ends at once; its libraries must not go while they are at work.
await preparation;
return exitCode;

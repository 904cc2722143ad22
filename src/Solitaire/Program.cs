/*
 * Prints the licences on request, or else claims the data folder and runs the game window until it
 * closes. A start that gets no claim ends with code 0 before any scene is prepared.
 */
using Calyra.Engine;
using Calyra.Solitaire;

if (args.Contains("--licences"))
{
    Licences.Print();
    return 0;
}

NativeMemory.ShareBetweenThreads();
var data = Path.Combine(
    Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Calyra Solitaire");
// Held until the program returns, after the preparation has been awaited.
using var claim = SecondStart.Claim(data);
if (claim is null) return 0;

var preparation = GameScene.Prepare();
var settings = new WindowSettings("Calyra Solitaire", 1440, 900) { Icon = Drawings.Whole("progress/appicon") };
var exitCode = WindowHost.Run(settings, Task.Run(() => new Store(data)), world =>
{
    // Post hands the request to the world rather than touching the window from the listener.
    SecondStart.Listen(data, isInSight => world.Post(() =>
    {
        world.Device.BringToFront();
        isInSight();
    }));
    if (args.Contains("--from-reminder")) Singletons.Instance.Outside = new OutsideServices(world.Store) { Notifications = { HasOpenedProgram = true } };
    world.ChangeScene(GameScene.Build);
});

// Without a screen the program ends at once; its libraries must not go while they are at work.
await preparation;
return exitCode;

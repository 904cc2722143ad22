/*
 * Picks one benchmark by the arguments, or runs all of them in turn if none match; "page" is the
 * child process that FirstPages starts for itself.
 */
using Calyra.Benchmarks;
using Calyra.Engine;
using Calyra.Solitaire;

NativeMemory.ShareBetweenThreads();
if (ProgramStart.IsBareWindow(args)) return ProgramStart.OpenBareWindow();

if (args is ["page", var page, var pageWidth, var pageHeight])
{
    FirstPages.Open(Enum.Parse<WindowType>(page), int.Parse(pageWidth), int.Parse(pageHeight));
    return 0;
}

if (args is ["start"]) { ProgramStart.Run(); return 0; }
if (args is ["window"]) { WindowDrawing.Run(); return 0; }
if (args is ["pages", var widthOfPages, var heightOfPages]) { FirstPages.Run(int.Parse(widthOfPages), int.Parse(heightOfPages)); return 0; }
// Whatever the fourth argument says, its presence alone chooses the long play.
if (args is ["game", var width, var height, ..]) { RunningGame.Run(int.Parse(width), int.Parse(height), playsLong: args.Length > 3); return 0; }
SceneDrawing.Run();
Board.Run();
WindowDrawing.Run();
RunningGame.Run(1280, 900, playsLong: false);
FirstPages.Run(1280, 900);
ProgramStart.Run();
return 0;

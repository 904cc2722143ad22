using Calyra.Benchmarks;
using Calyra.Engine;

NativeMemory.ShareBetweenThreads();
if (ProgramStart.IsBareWindow(args)) return ProgramStart.OpenBareWindow();

if (args is ["start"]) { ProgramStart.Run(); return 0; }
if (args is ["window"]) { WindowDrawing.Run(); return 0; }
if (args is ["game", var width, var height, ..]) { RunningGame.Run(int.Parse(width), int.Parse(height), playsLong: args.Length > 3); return 0; }
SceneDrawing.Run();
Board.Run();
WindowDrawing.Run();
RunningGame.Run(1280, 900, playsLong: false);
ProgramStart.Run();
return 0;

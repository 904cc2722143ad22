Calyra.Benchmarks.SceneDrawing.Run();
Calyra.Benchmarks.Board.Run();

Calyra.Benchmarks.SceneDrawing.Run();

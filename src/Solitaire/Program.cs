Console.WriteLine("Calyra Solitaire");

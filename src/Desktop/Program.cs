Console.WriteLine("Kestrane");

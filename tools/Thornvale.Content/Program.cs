Console.WriteLine("Thornvale");

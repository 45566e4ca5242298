using BenchmarkDotNet.Running;

// dotnet run -c Release --project benchmarks/Thornvale.Benchmarks -- --filter '*Frame*'
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);

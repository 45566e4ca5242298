using System.Reflection;
using BenchmarkDotNet.Running;

// dotnet run -c Release --project benchmarks/Thornvale.Benchmarks -- --filter '*Frame*'
BenchmarkSwitcher.FromAssembly(Assembly.GetExecutingAssembly()).Run(args);

using System.Diagnostics;
using Thornvale.Content;
using Thornvale.Content.Building;

// Thornvale.Content <repository> <output folder>: makes what changed and packs the bundles.
try
{
    var watch = Stopwatch.StartNew();
    var result = ContentBuild.Run(args[0], args[1]);
    Console.WriteLine($"Content: made {result.Made} of {result.Assets} assets, packed {result.Written} of {result.Bundles} bundles in {watch.Elapsed.TotalSeconds:F1} s");
    return 0;
}
catch (ContentException e)
{
    foreach (var line in e.Message.Split('\n')) Console.Error.WriteLine($"content: error CONTENT: {line}");
    return 1;
}

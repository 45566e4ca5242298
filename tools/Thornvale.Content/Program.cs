using System.Diagnostics;
using Thornvale.Content;
using Thornvale.Content.Building;
using Thornvale.Content.Figures;
using Thornvale.Content.Sources;

// <repository> <output folder>                    makes what changed, packs the bundles, and writes the program's icon and the licences of what was used
// <repository> sheet <picture.png> [expression]   draws the pictures whose names match side by side
// <repository> figures <picture.png> [...]        draws figures side by side (see FigureSheet)
try
{
    if (args is [_, "figures", ..]) return FigureSheet.Run(args[0], args[2..]);
    if (args is [var repository, "sheet", var file, ..])
    {
        ContactSheet.Draw(repository, file, args.ElementAtOrDefault(3) ?? "");
        return 0;
    }
    var watch = Stopwatch.StartNew();
    var (assets, cache) = (ContentBuild.List(new Workshop(args[0])), AssetCache.Shared);
    var result = ContentBuild.Run(assets, cache, Path.Combine(args[1], "content"));
    ProgramIcon.Write(Path.Combine(args[1], "Thornvale.ico"), assets, cache);
    NodePackages.CopyLicences(Path.Combine(args[1], "licences"));
    Console.WriteLine($"Content: made {result.Made} of {result.Assets} assets, " +
        $"packed {result.Written} of {result.Bundles} bundles in {watch.Elapsed.TotalSeconds:F1} s");
    return 0;
}
catch (ContentException e)
{
    foreach (var line in e.Message.Split('\n')) Console.Error.WriteLine($"content: error CONTENT: {line}");
    return 1;
}

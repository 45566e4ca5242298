using System.IO.Compression;

namespace Thornvale.Content.Building;

/// <summary>Writes assets into one bundle: a ZIP archive whose entries are stored as they are.</summary>
public static class BundleFile
{
    static readonly DateTimeOffset Day = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static void Write(string file, IEnumerable<(Asset Asset, Made Made)> content)
    {
        var work = file + ".new";
        using (var archive = new ZipArchive(File.Create(work), ZipArchiveMode.Create))
            foreach (var (asset, made) in content)
            {
                // Pictures and sounds are compressed already; texts gain a lot.
                var entry = archive.CreateEntry(asset.Path, asset.Extension == "json" ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
                entry.LastWriteTime = Day;
                entry.Comment = made.Note;
                using var stream = entry.Open();
                stream.Write(made.Content);
            }
        File.Move(work, file, overwrite: true);
    }
}

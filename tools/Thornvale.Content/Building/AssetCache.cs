using System.Text;
using Thornvale.Content.Sources;

namespace Thornvale.Content.Building;

/// <summary>Finished assets by the hash of their key. All working copies share it.</summary>
public sealed class AssetCache(string folder)
{
    static readonly TimeSpan Keep = TimeSpan.FromDays(14);
    readonly string _folder = Directory.CreateDirectory(folder).FullName;
    int _made;

    public static AssetCache Shared => new(Path.Combine(Cache.Folder, "assets"));

    /// <summary>How many assets had to be made.</summary>
    public int MadeCount => _made;

    public Made Get(Asset asset)
    {
        var file = Path.Combine(_folder, Workshop.Hash(asset.Key));
        if (File.Exists(file)) return Read(file);
        Interlocked.Increment(ref _made);
        Made made;
        try { made = asset.Make(); }
        catch (ContentException e) { throw new ContentException($"{asset.Path}: {e.Message}"); }
        Write(file, made);
        return made;
    }

    /// <summary>Removes what no build has asked for in two weeks.</summary>
    public void Tidy()
    {
        foreach (var file in new DirectoryInfo(_folder).EnumerateFiles())
            if (TimeProvider.System.GetUtcNow() - file.LastWriteTimeUtc > Keep) file.Delete();
    }

    /// <summary>A cached asset is its note, a line break, and its content.</summary>
    static Made Read(string file)
    {
        var bytes = File.ReadAllBytes(file);
        int end = Array.IndexOf(bytes, (byte)'\n');
        if (TimeProvider.System.GetUtcNow() - File.GetLastWriteTimeUtc(file) > Keep / 4)
            File.SetLastWriteTimeUtc(file, TimeProvider.System.GetUtcNow().UtcDateTime);
        return new(bytes[(end + 1)..], Encoding.UTF8.GetString(bytes, 0, end));
    }

    /// <summary>Written beside its place and moved there, since another build may want the same asset at the same time.</summary>
    static void Write(string file, Made made)
    {
        var work = $"{file}.{Guid.NewGuid():N}";
        File.WriteAllBytes(work, [.. Encoding.UTF8.GetBytes(made.Note + "\n"), .. made.Content]);
        try { File.Move(work, file, overwrite: true); }
        catch (IOException) when (File.Exists(file)) { File.Delete(work); } // the other one was faster and is being read
    }
}

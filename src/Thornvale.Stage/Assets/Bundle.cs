using System.IO.Compression;

namespace Thornvale.Stage;

/// <summary>
/// A file of assets. It is a plain ZIP archive: each asset is the entry "kind/name.extension" (sprite, font, figure, sound, particles, data),
/// and the entry's comment may carry a note, such as the measures of a picture. Opening a bundle reads only its table of contents.
/// Any thread may read.
/// </summary>
public sealed class Bundle : IDisposable
{
    readonly Lock _reading = new();
    /// <summary>Empty once the bundle is closed: its pictures may be remembered much longer, and the table of a large one takes more memory than they do.</summary>
    Dictionary<string, ZipArchiveEntry> _entries;
    ZipArchive? _archive;

    public Bundle(string name, Stream content)
    {
        Name = name;
        _archive = new ZipArchive(content, ZipArchiveMode.Read);
        _entries = _archive.Entries.ToDictionary(e => e.FullName[..e.FullName.LastIndexOf('.')]);
    }

    public static Bundle Open(string file)
    {
        try { return new(Path.GetFileName(file), File.OpenRead(file)); }
        catch (InvalidDataException e) { throw new InvalidDataException($"{file}: {e.Message}", e); }
    }

    public string Name { get; }

    /// <summary>The names of the assets of one kind.</summary>
    public IEnumerable<string> Names(string kind) =>
        _entries.Keys.Where(k => k.StartsWith(kind + "/", StringComparison.Ordinal)).Select(k => k[(kind.Length + 1)..]);

    public bool Has(string kind, string name) => _entries.ContainsKey($"{kind}/{name}");

    /// <summary>What the content build noted about an asset; empty when it noted nothing.</summary>
    public string Note(string kind, string name) => _entries[$"{kind}/{name}"].Comment;

    /// <summary>The bytes of an asset.</summary>
    public byte[] Read(string kind, string name)
    {
        var entry = _entries[$"{kind}/{name}"];
        var bytes = new byte[entry.Length];
        lock (_reading)
        {
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
        }
        return bytes;
    }

    public void Dispose()
    {
        _archive?.Dispose();
        (_archive, _entries) = (null, []);
    }
}

using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Thornvale.Stage;

/// <summary>Finds the layout files: those that the assemblies carry, and those of folders, which go first. A file's name is its template's name.</summary>
sealed class LayoutFiles
{
    const string Prefix = "layouts/";
    readonly Dictionary<string, (string Path, Func<Stream> Open)> _files = [];
    readonly Dictionary<string, XElement> _parsed = [];

    public IEnumerable<string> Names => _files.Keys;
    public bool Has(string name) => _files.ContainsKey(name);
    public string PathOf(string name) => _files[name].Path;

    public void Add(Assembly assembly)
    {
        foreach (string resource in assembly.GetManifestResourceNames())
            if (resource.StartsWith(Prefix, StringComparison.Ordinal)) Add(resource[Prefix.Length..], () => assembly.GetManifestResourceStream(resource)!);
    }

    public void Add(string path, Func<Stream> open)
    {
        string name = Path.GetFileNameWithoutExtension(path);
        if (_files.TryGetValue(name, out var other)) throw new InvalidOperationException($"two layout files are named {name}: {other.Path} and {path}");
        _files[name] = (path, open);
    }

    /// <summary>Takes the place of a file with the same name.</summary>
    public void Replace(string path)
    {
        string name = Path.GetFileNameWithoutExtension(path);
        _files[name] = (path, () => File.OpenRead(path));
        _parsed.Remove(name);
    }

    public XElement Root(string name)
    {
        if (_parsed.TryGetValue(name, out var known)) return known;
        var (path, open) = _files[name];
        using var stream = open();
        try
        {
            var root = XDocument.Load(stream, LoadOptions.SetLineInfo).Root!;
            root.AddAnnotation(path);
            return _parsed[name] = root;
        }
        catch (XmlException e) { throw new LayoutException(new(path, e.LineNumber, e.LinePosition, e.Message)); }
    }

    public static LayoutError Error(XObject at, string message)
    {
        var (line, element) = ((IXmlLineInfo)at, at as XElement ?? at.Parent!);
        return new(element.AncestorsAndSelf().Last().Annotation<string>()!, line.LineNumber, line.LinePosition, message);
    }
}

using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;
using Thornvale.Content.Sources;

namespace Thornvale.Content.Drawing;

/// <summary>The icon shapes by name. Safe to ask from several threads.</summary>
public static partial class Icons
{
    static readonly Lazy<Dictionary<string, string>> Bodies = new(Read);
    static readonly ConcurrentDictionary<string, SKPath> Known = new(), Boards = new();

    public static IEnumerable<string> Names => Bodies.Value.Keys;

    /// <summary>The icon as it is in the set, on a canvas of 512 units.</summary>
    public static SKPath Shape(string name) => Known.GetOrAdd(name, static n =>
    {
        if (!Bodies.Value.TryGetValue(n, out var body))
        {
            var alike = Names.Where(other => n.Split('-').Any(other.Split('-').Contains)).Take(30);
            throw new ContentException($"no icon is named '{n}'; there are {string.Join(", ", alike)}");
        }
        return Settled(SKPath.ParseSvgPathData(string.Join(' ', PathData().Matches(body).Select(m => m.Groups[1].Value))));
    });

    /// <summary>The icon's board: every contour filled by itself, so that all holes are closed.</summary>
    public static SKPath Board(string name) => Boards.GetOrAdd(name, static n => Settled(Close(Shape(n))));

    /// <summary>The icon with its tight bounds centred on a point and its longer side `size` long.</summary>
    public static SKPath At(string name, float x, float y, float size)
    {
        var p = Shape(name);
        return p.Map(Shapes.Fit(p.TightBounds, x, y, size));
    }

    /// <summary>Every contour of the shape filled by itself and united.</summary>
    public static SKPath Close(SKPath shape)
    {
        using var measure = new SKPathMeasure(shape, false, 2);
        SKPath all = new();
        do
        {
            using var b = new SKPathBuilder();
            if (!measure.GetSegment(0, measure.Length, b, true)) continue;
            b.Close();
            using var one = b.Detach();
            all = all.Union(one);
        }
        while (measure.NextContour());
        return all;
    }

    /// <summary>A path works its bounds out on the first question; asked here, threads may share it afterwards.</summary>
    static SKPath Settled(SKPath p)
    {
        _ = p.Bounds;
        _ = p.IsConvex;
        return p;
    }

    static Dictionary<string, string> Read()
    {
        using var file = File.OpenRead(NodePackages.File("@iconify-json/game-icons/icons.json"));
        using var json = JsonDocument.Parse(file);
        var bodies = json.RootElement.GetProperty("icons").EnumerateObject().ToDictionary(i => i.Name, i => i.Value.GetProperty("body").GetString()!);
        if (json.RootElement.TryGetProperty("aliases", out var aliases))
            foreach (var a in aliases.EnumerateObject())
                if (bodies.TryGetValue(a.Value.GetProperty("parent").GetString()!, out var body)) bodies.TryAdd(a.Name, body);
        return bodies;
    }

    [GeneratedRegex(" d=\"([^\"]+)\"")]
    private static partial Regex PathData();
}

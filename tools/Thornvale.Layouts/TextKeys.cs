using System.Text.RegularExpressions;
using Thornvale.Stage;

namespace Thornvale.Layouts;

/// <summary>
/// Finds keys in code that no text has. Whatever begins with the first word of a key and a dot is meant as one, or as the beginning of some.
/// Where it is neither, its line says so: <c>// no text</c>, and why.
/// </summary>
sealed partial class TextKeys(IReadOnlyCollection<string> keys)
{
    readonly HashSet<string> _firstWords = [.. keys.Select(key => key.Split('.')[0])];
    readonly string[] _sorted = [.. keys.Order(StringComparer.Ordinal)];

    /// <summary>A line for each, in the form that the build and editors turn into a link.</summary>
    public IEnumerable<string> Check(string file) =>
        from line in File.ReadLines(file).Index()
        where !line.Item.Contains("// no text", StringComparison.Ordinal)
        from match in Key().Matches(line.Item)
        let key = match.Groups["key"].Value
        where _firstWords.Contains(key.Split('.')[0]) && !Begins(key)
        select $"{file}({line.Index + 1},{match.Groups["key"].Index + 1}): error LAYOUT: there is no text '{key}'{Suggestion.For(key, keys)}";

    bool Begins(string key)
    {
        var place = Array.BinarySearch(_sorted, key, StringComparer.Ordinal);
        return place >= 0 || ~place < _sorted.Length && _sorted[~place].StartsWith(key, StringComparison.Ordinal);
    }

    /// <summary>A string up to its first parameter. Neither the end of a longer one (<c>folder + "a.b"</c>) nor the name of a file.</summary>
    [GeneratedRegex("""(?<!\+ \$?)"(?<key>[a-z]\w*\.(?!html"|log")[\w.]*)["{]""")]
    private static partial Regex Key();
}

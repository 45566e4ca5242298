using System.Text.RegularExpressions;
using Thornvale.Core.Shared;

namespace Thornvale.Layouts;

/// <summary>
/// Compares translations with the English texts beside them: what the game fills in or draws must be the same. What a language lacks is no mistake, since players
/// read it in English, but a translator can ask for it.
/// </summary>
static partial class Translations
{
    const string English = "texts.en.json", Help = "src/Thornvale.Server/World/help";

    /// <summary>A line for each slip, in the form that the build and editors turn into a link.</summary>
    public static IEnumerable<string> Check(string file)
    {
        var language = Path.GetFileName(file).Split('.')[1];
        var english = Read(Path.Combine(Path.GetDirectoryName(file)!, English));
        return from entry in TextFile.Read(file)
               let slip = !english.TryGetValue(entry.Key, out var original) ? "the English texts have no such key"
                   : original.Texts.Count != entry.Texts.Count ? $"there are {original.Texts.Count} texts in English"
                   : original.Texts.Zip(entry.Texts, (one, other) => Compare(entry.Key, one, other, language)).FirstOrDefault(found => found != null)
               where slip != null
               select $"{file}({entry.Line},1): error LAYOUT: {entry.Key}: {slip}";
    }

    /// <summary>The keys and pages that a language lacks, with the English words.</summary>
    public static IEnumerable<string> Missing(string language) =>
    [
        .. from file in Directory.GetFiles("src", English, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
           where !file.Contains("/bin/", StringComparison.Ordinal) && !file.Contains("\\bin\\", StringComparison.Ordinal)
           let own = file.Replace(English, $"texts.{language}.json")
           let known = Read(own)
           from entry in TextFile.Read(file)
           where !known.ContainsKey(entry.Key)
           select $"{own}: \"{entry.Key}\": {string.Join(" | ", entry.Texts).ReplaceLineEndings("\\n")}",
        .. from page in Directory.GetFiles(Path.Combine(Help, "en"), "*.html", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
           let own = Path.Combine(Help, language, Path.GetRelativePath(Path.Combine(Help, "en"), page))
           where !File.Exists(own)
           select own,
    ];

    static Dictionary<string, TextEntry> Read(string file) =>
        File.Exists(file) ? TextFile.Read(file).DistinctBy(entry => entry.Key).ToDictionary(entry => entry.Key) : [];

    static string? Compare(string key, string english, string other, string language)
    {
        var (places, marks, forms) = (Found(Place(), english), Found(Mark(), english), Plural.FormsIn(language));
        if (!places.SequenceEqual(Found(Place(), other))) return $"it needs the places {string.Join(' ', places)}";
        if (!marks.SequenceEqual(Found(Mark(), other))) return $"it needs the marks {string.Join(' ', marks)}";
        if (Words().Matches(other).FirstOrDefault(words => words.Value.Count(sign => sign == '|') != forms) is { } wrong) return $"{wrong} needs {forms} words";
        return !key.Contains('.') && english.Contains(": ", StringComparison.Ordinal) != other.Contains(": ", StringComparison.Ordinal) ? "a name ends with \": \"" : null;
    }

    static IEnumerable<string> Found(Regex what, string text) => what.Matches(text).Select(match => match.Value).Order(StringComparer.Ordinal);

    [GeneratedRegex(@"(?<=\{)[^{}|]*")]
    private static partial Regex Place();

    [GeneratedRegex(@"</?[a-z]+[^<>]*>")]
    private static partial Regex Mark();

    [GeneratedRegex(@"\{[^{}]*\|[^{}]*\}")]
    private static partial Regex Words();
}

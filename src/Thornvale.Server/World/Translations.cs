using System.Collections.Concurrent;

namespace Thornvale.Server.World;

/// <summary>The texts of a world by key, in each language that it speaks. They are read when somebody needs them: most players have them already.</summary>
/// <param name="version">Changes with any text.</param>
public sealed class Translations(IEnumerable<string> languages, Func<string, IReadOnlyDictionary<string, string>> read, Func<string> version)
{
    readonly Lazy<HashSet<string>> _languages = new(() => [.. languages]);
    readonly Lazy<string> _version = new(version);
    readonly ConcurrentDictionary<string, Lazy<IReadOnlyDictionary<string, string>>> _texts = [];

    public string Version => _version.Value;

    /// <summary>In English for a language that the world does not speak.</summary>
    public IReadOnlyDictionary<string, string> this[string language] =>
        _texts.GetOrAdd(_languages.Value.Contains(language) ? language : "en", name => new(() => read(name))).Value;
}

namespace Thornvale.Server.World;

/// <summary>The texts of a world by key, in each language that it speaks. They are read when somebody wants to play in it.</summary>
/// <param name="version">Changes with any text.</param>
public sealed class Translations(IEnumerable<string> languages, Func<string, IReadOnlyDictionary<string, string>> read, string version)
{
    readonly Dictionary<string, Lazy<IReadOnlyDictionary<string, string>>> _texts =
        languages.ToDictionary(language => language, language => new Lazy<IReadOnlyDictionary<string, string>>(() => read(language)));

    public string Version => version;

    /// <summary>In English for a language that the world does not speak.</summary>
    public IReadOnlyDictionary<string, string> this[string language] => (_texts.GetValueOrDefault(language) ?? _texts["en"]).Value;
}

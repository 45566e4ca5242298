using System.Reflection;
using System.Text.Json;

namespace Thornvale.Client.Services.Localization;

/// <summary>The texts that come with the program: a file texts.LANGUAGE.json beside each feature.</summary>
public sealed class BuiltInTexts(IEnumerable<Assembly> assemblies)
{
    static readonly JsonReaderOptions Options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public bool Speak(string language) => Files(language).Any();

    /// <summary>Each start waits for it, so it goes without a serializer.</summary>
    public void Read(string language, Dictionary<string, string> texts)
    {
        foreach (var (assembly, name) in Files(language))
        {
            using var file = assembly.GetManifestResourceStream(name)!;
            var content = new byte[file.Length];
            file.ReadExactly(content);
            var reader = new Utf8JsonReader(content, Options);
            for (var key = ""; reader.Read();)
                if (reader.TokenType == JsonTokenType.PropertyName) key = reader.GetString()!;
                else if (reader.TokenType == JsonTokenType.String) texts[key] = reader.GetString()!;
        }
    }

    IEnumerable<(Assembly, string)> Files(string language) =>
        from assembly in assemblies
        from name in assembly.GetManifestResourceNames()
        where name.StartsWith("texts/", StringComparison.Ordinal) && name.EndsWith($"texts.{language}.json", StringComparison.Ordinal)
        select (assembly, name);
}

using System.Reflection;
using Newtonsoft.Json;

namespace Thornvale.Client.Services.Localization;

/// <summary>The texts that come with the program: a file texts.LANGUAGE.json beside each feature.</summary>
public sealed class BuiltInTexts(IEnumerable<Assembly> assemblies)
{
    public bool Speak(string language) => Files(language).Any();

    public Dictionary<string, string> Read(string language)
    {
        var texts = new Dictionary<string, string>();
        foreach (var (assembly, name) in Files(language))
        {
            using var reader = new StreamReader(assembly.GetManifestResourceStream(name)!);
            foreach (var (key, text) in JsonConvert.DeserializeObject<Dictionary<string, string>>(reader.ReadToEnd())!) texts.Add(key, text);
        }
        return texts;
    }

    IEnumerable<(Assembly, string)> Files(string language) =>
        from assembly in assemblies
        from name in assembly.GetManifestResourceNames()
        where name.StartsWith("texts/", StringComparison.Ordinal) && name.EndsWith($"texts.{language}.json", StringComparison.Ordinal)
        select (assembly, name);
}

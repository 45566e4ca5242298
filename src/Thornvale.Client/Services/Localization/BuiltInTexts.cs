using System.Reflection;
using Newtonsoft.Json;

namespace Thornvale.Client.Services.Localization;

/// <summary>The texts that come with the program: a file texts.LANGUAGE.json beside each feature.</summary>
public sealed class BuiltInTexts(IEnumerable<Assembly> assemblies)
{
    public Dictionary<string, string> Read(string language)
    {
        var texts = new Dictionary<string, string>();
        foreach (var assembly in assemblies)
            foreach (var name in assembly.GetManifestResourceNames())
            {
                if (!name.StartsWith("texts/", StringComparison.Ordinal) || !name.EndsWith($"texts.{language}.json", StringComparison.Ordinal)) continue;
                using var reader = new StreamReader(assembly.GetManifestResourceStream(name)!);
                foreach (var (key, text) in JsonConvert.DeserializeObject<Dictionary<string, string>>(reader.ReadToEnd())!) texts.Add(key, text);
            }
        return texts;
    }
}

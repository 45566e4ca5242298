using System.Net;
using System.Security.Cryptography;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Json;

namespace Thornvale.Server.World;

/// <summary>The data files of the world: JSON with comments. A mistake in a file names it.</summary>
sealed class WorldFiles(string folder)
{
    static readonly JsonLoadSettings LoadSettings = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };
    static readonly JsonSerializer Strict = CreateStrict();

    public JObject Read(string name) => Load(Path.Combine(folder, name));

    /// <summary>The files of a folder by name, without those that hold texts.</summary>
    public IEnumerable<(string Name, JObject Content)> ReadFolder(string name) => Directory.EnumerateFiles(Path.Combine(folder, name), "*.json")
        .Where(path => !IsTexts(path)).Order(StringComparer.Ordinal).Select(path => (Path.GetFileNameWithoutExtension(path), Load(path)));

    /// <summary>The texts beside the data, with the names of their folders. What the language lacks is said in English.</summary>
    public IEnumerable<(string Folder, JObject Content)> ReadTexts(string language)
    {
        foreach (var english in Directory.EnumerateFiles(folder, "texts.en.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var (place, texts) = (Path.GetDirectoryName(english)!, Load(english));
            var own = Path.Combine(place, $"texts.{language}.json");
            if (own != english && File.Exists(own))
                foreach (var (key, text) in Load(own)) texts[key] = text;
            yield return (Path.GetFileName(place), texts);
        }
    }

    /// <summary>A file of texts is called "texts.LANGUAGE.json".</summary>
    public IEnumerable<string> Languages() =>
        Directory.EnumerateFiles(folder, "texts.*.json", SearchOption.AllDirectories).Select(path => Path.GetFileName(path).Split('.')[1]).Distinct();

    public string HashOfTexts()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Directory.EnumerateFiles(folder, "texts.*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            hash.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    /// <summary>What a help page calls itself, in English where it isn't translated.</summary>
    public string ReadTitle(string page, string language)
    {
        var own = Path.Combine(folder, "help", language, page);
        var text = File.ReadAllText(File.Exists(own) ? own : Path.Combine(folder, "help", "en", page));
        return WebUtility.HtmlDecode(text.Split("<title>")[1].Split("</title>")[0]);
    }

    static bool IsTexts(string path) => Path.GetFileName(path).StartsWith("texts.", StringComparison.Ordinal);

    static JObject Load(string path)
    {
        try
        {
            using var reader = new JsonTextReader(File.OpenText(path));
            return JObject.Load(reader, LoadSettings);
        }
        catch (JsonException exception)
        {
            throw new InvalidDataException($"{path}: {exception.Message}", exception);
        }
    }

    /// <summary>Makes a record of the model. A member that the record does not have is a mistake.</summary>
    public static T Create<T>(JObject json)
    {
        using var reader = json.CreateReader();
        return Strict.Deserialize<T>(reader)!;
    }

    public static void Populate(JObject json, object target)
    {
        using var reader = json.CreateReader();
        Strict.Populate(reader, target);
    }

    static JsonSerializer CreateStrict()
    {
        var serializer = JsonSerializer.Create(ModelJson.Settings);
        serializer.MissingMemberHandling = MissingMemberHandling.Error;
        return serializer;
    }
}

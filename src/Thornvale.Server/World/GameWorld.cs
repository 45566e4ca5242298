using System.Security.Cryptography;
using System.Text;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;

namespace Thornvale.Server.World;

/// <summary>What all players share and nobody changes: the configuration and the texts, ready to be sent.</summary>
public sealed class GameWorld
{
    readonly IReadOnlyDictionary<string, (IReadOnlyDictionary<string, string> Texts, string Hash)> _translations;

    /// <param name="translations">The texts of each language, by key.</param>
    public GameWorld(GameConfig config, IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> translations)
    {
        Config = config;
        config.VersionHash = null;
        config.VersionHash = HashOf(ModelJson.Write(config));
        ConfigJson = ModelJson.Write(config);
        _translations = translations.ToDictionary(language => language.Key, language => (language.Value, HashOf(ModelJson.Write(language.Value))));
    }

    public GameConfig Config { get; }
    /// <summary>The configuration as it is sent; writing it anew for each client would take longer than all else.</summary>
    public string ConfigJson { get; }

    /// <summary>Nothing for a language that the world does not speak.</summary>
    public (IReadOnlyDictionary<string, string> Texts, string Hash)? Translations(string language) => _translations.TryGetValue(language, out var found) ? found : null;

    static string HashOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];
}

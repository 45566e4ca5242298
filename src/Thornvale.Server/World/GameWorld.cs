using System.Security.Cryptography;
using System.Text;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;

namespace Thornvale.Server.World;

/// <summary>What all players share and no request changes: the configuration and the texts, ready to be sent.</summary>
public sealed class GameWorld
{
    Content _content;

    /// <summary>Replaced whole, so that a request never meets half of a new world.</summary>
    sealed record Content(GameConfig Config, string ConfigJson, Dictionary<string, (IReadOnlyDictionary<string, string> Texts, string Hash)> Translations);

    /// <param name="translations">The texts of each language, by key.</param>
    public GameWorld(GameConfig config, IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> translations) =>
        _content = Prepare(config, translations);

    public GameConfig Config => _content.Config;
    /// <summary>The configuration as it is sent; writing it anew for each client would take longer than all else.</summary>
    public string ConfigJson => _content.ConfigJson;

    /// <summary>Nothing for a language that the world does not speak.</summary>
    public (IReadOnlyDictionary<string, string> Texts, string Hash)? Translations(string language) =>
        _content.Translations.TryGetValue(language, out var found) ? found : null;

    /// <returns>Whether the new world differs from the old one.</returns>
    public bool Replace(GameConfig config, IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> translations)
    {
        var before = Hashes();
        _content = Prepare(config, translations);
        return !before.SetEquals(Hashes());
    }

    HashSet<string> Hashes() => [_content.Config.VersionHash!, .. _content.Translations.Select(language => language.Key + language.Value.Hash)];

    static Content Prepare(GameConfig config, IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> translations)
    {
        config.VersionHash = null;
        config.VersionHash = HashOf(ModelJson.Write(config));
        return new(config, ModelJson.Write(config),
            translations.ToDictionary(language => language.Key, language => (language.Value, HashOf(ModelJson.Write(language.Value)))));
    }

    static string HashOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];
}

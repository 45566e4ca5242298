using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Frames;
using Thornvale.Server.Players;

namespace Thornvale.Server.World;

/// <summary>What all players share and no request changes: the configuration and the texts, ready to be sent, and the rules of the server alone.</summary>
public sealed class GameWorld(WorldContent content)
{
    Prepared _prepared = new(content);

    public GameConfig Config => _prepared.Content.Config;
    public Switches Switches => _prepared.Content.Switches;
    public Economy Economy => _prepared.Content.Economy;
    public IReadOnlyDictionary<string, MarketPlan> Markets => _prepared.Content.Markets;
    public CustomMarketPlan CustomMarket => _prepared.Content.CustomMarket;
    public SummonWeek SummonWeek => _prepared.Content.SummonWeek;
    public IReadOnlyDictionary<string, OfferPlan> Offers => _prepared.Content.Offers;
    public CompanyPlan Company => _prepared.Content.Company;
    public MissionsPlan Missions => _prepared.Content.Missions;
    public IReadOnlyDictionary<string, EventPlan> Events => _prepared.Content.Events;
    public CalendarsPlan Calendars => _prepared.Content.Calendars;
    public IReadOnlyDictionary<string, CodePlan> Codes => _prepared.Content.Codes;
    public FirstBattle FirstBattle => _prepared.Content.FirstBattle;
    public CreatureBuilder Creatures => _prepared.Content.Creatures;
    public IReadOnlyDictionary<string, HeroSkillTreeConfig> SkillTrees => _prepared.Content.SkillTrees;

    /// <summary>Changes with all that makes heroes as strong as they are.</summary>
    public string HeroesHash => _prepared.HeroesHash;

    public List<BattleSpecialRule> RulesOf(string battleId) => _prepared.Content.BattleRules.GetValueOrDefault(battleId, []);

    /// <summary>The configuration as it is sent: writing and packing it anew for each client would take longer than all else.</summary>
    public PackedBytes PackedConfig => _prepared.PackedConfig.Value;

    /// <summary>In English for a language that the world does not speak.</summary>
    public (IReadOnlyDictionary<string, string> Texts, string Hash) Translations(string language) =>
        _prepared.Translations.TryGetValue(language, out var found) ? found : _prepared.Translations["en"];

    /// <returns>Whether the players see anything new in it.</returns>
    public bool Replace(WorldContent content)
    {
        var before = Config.VersionHash;
        _prepared = new(content);
        return Config.VersionHash != before;
    }

    /// <summary>Replaced whole, so that a request never meets half of a new world.</summary>
    sealed class Prepared
    {
        public Prepared(WorldContent content)
        {
            Content = content;
            content.Config.VersionHash = null;
            // Of all that players see, so that a client's configuration tells whether its whole world is old.
            content.Config.VersionHash = HashOf(string.Concat(ModelJson.Write(content.Config), ModelJson.Write(content.Translations),
                ModelJson.Write(content.Switches), ModelJson.Write(content.SkillTrees)));
            HeroesHash = HashOf(string.Concat(content.Config.VersionHash, ModelJson.Write(content.Economy),
                content.Creatures.Growth, typeof(HeroRecords).Module.ModuleVersionId));
            PackedConfig = new(() => new(Encoding.UTF8.GetBytes(ModelJson.Write(content.Config)), CompressionLevel.Optimal));
            Translations = content.Translations.ToDictionary(language => language.Key, language => (language.Value, HashOf(ModelJson.Write(language.Value))));
        }

        public WorldContent Content { get; }
        /// <summary>Most clients have it already.</summary>
        public Lazy<PackedBytes> PackedConfig { get; }
        public string HeroesHash { get; }
        public Dictionary<string, (IReadOnlyDictionary<string, string> Texts, string Hash)> Translations { get; }

        static string HashOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..16];
    }
}

using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Frames;

namespace Thornvale.Server.World;

/// <summary>What all players share and no request changes: the configuration and the texts, ready to be sent, and the rules of the server alone.</summary>
public sealed class GameWorld
{
    volatile Task<Prepared> _prepared;

    public GameWorld(WorldContent content) : this(Task.FromResult(new Prepared(content))) { }

    GameWorld(Task<Prepared> prepared) => _prepared = prepared;

    /// <summary>It may still be read while the server begins: players can sign in, and only who needs it waits.</summary>
    public static GameWorld From(Task<WorldContent> content)
    {
        return new(Prepare());

        async Task<Prepared> Prepare() => new(await content);
    }

    Prepared Current => _prepared.GetAwaiter().GetResult();

    public GameConfig Config => Current.Content.Config;
    public Switches Switches => Current.Content.Switches;
    public Economy Economy => Current.Content.Economy;
    public IReadOnlyDictionary<string, MarketPlan> Markets => Current.Content.Markets;
    public CustomMarketPlan CustomMarket => Current.Content.CustomMarket;
    public SummonWeek SummonWeek => Current.Content.SummonWeek;
    public IReadOnlyDictionary<string, OfferPlan> Offers => Current.Content.Offers;
    public CompanyPlan Company => Current.Content.Company;
    public MissionsPlan Missions => Current.Content.Missions;
    public IReadOnlyDictionary<string, EventPlan> Events => Current.Content.Events;
    public CalendarsPlan Calendars => Current.Content.Calendars;
    public IReadOnlyDictionary<string, CodePlan> Codes => Current.Content.Codes;
    public FirstBattle FirstBattle => Current.Content.FirstBattle;
    public CreatureBuilder Creatures => Current.Content.Creatures;
    public IReadOnlyDictionary<string, HeroSkillTreeConfig> SkillTrees => Current.Content.SkillTrees;

    /// <summary>Changes with all that players see.</summary>
    public string VersionHash => Current.VersionHash;

    /// <summary>Changes with all that makes heroes as strong as they are.</summary>
    public string HeroesHash => Current.HeroesHash;

    /// <summary>Its fights have rules, too.</summary>
    public const string Arena = "arena";

    public List<BattleSpecialRule> RulesOf(string battleId) => Current.Content.BattleRules.GetValueOrDefault(battleId, []);

    /// <summary>The configuration as it is sent: writing and packing it anew for each client would take longer than all else.</summary>
    public PackedBytes PackedConfig => Current.PackedConfig.Value;

    public Translations Translations => Current.Content.Translations;

    /// <returns>Whether the players see anything new in it.</returns>
    public bool Replace(WorldContent content)
    {
        var before = VersionHash;
        _prepared = Task.FromResult(new Prepared(content));
        return VersionHash != before;
    }

    /// <summary>Replaced whole, so that a request never meets half of a new world.</summary>
    sealed class Prepared
    {
        readonly Lazy<(string Version, string Heroes)> _hashes;

        public Prepared(WorldContent content)
        {
            Content = content;
            content.Config.VersionHash = null; // no part of itself
            _hashes = new(() =>
            {
                // Of all that players see, so that a client's configuration tells whether its whole world is old. The code belongs to it: it puts
                // texts together, and heroes.
                var version = HashOf(content.Config, content.Translations.Version, content.Switches, content.SkillTrees, typeof(GameWorld).Module.ModuleVersionId);
                return (version, HashOf(version, content.Economy, content.Creatures.Growth));
            });
            Task.Run(() => _hashes.Value); // while the server starts
            PackedConfig = new(() =>
            {
                content.Config.VersionHash = VersionHash;
                return new(Encoding.UTF8.GetBytes(ModelJson.Write(content.Config)), CompressionLevel.Optimal);
            });
        }

        public WorldContent Content { get; }
        /// <summary>Most clients have it already.</summary>
        public Lazy<PackedBytes> PackedConfig { get; }
        public string VersionHash => _hashes.Value.Version;
        public string HeroesHash => _hashes.Value.Heroes;

        /// <summary>Nothing of the long texts is kept.</summary>
        static string HashOf(params ReadOnlySpan<object> parts)
        {
            using var hash = SHA256.Create();
            using (var writer = new StreamWriter(new CryptoStream(Stream.Null, hash, CryptoStreamMode.Write)))
                foreach (var part in parts) ModelJson.Write(part, writer);
            return Convert.ToHexStringLower(hash.Hash!)[..16];
        }
    }
}

using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Makes the battles in which players compete for the most damage.</summary>
sealed class CompetitionReader(GameConfig config, RegionReader regions, PassiveReader passives, Dictionary<string, List<BattleSpecialRule>> rules)
{
    public void Add(string id, JObject json)
    {
        var competition = WorldFiles.Create<CompetitionFile>(json);
        foreach (var (trap, ability) in competition.Traps) passives.Add(trap, ability, TileColor.NEUTRAL);
        config.BattleActionsConfig.Configs.Add(new BattleConfig
        {
            BattleKey = new BattleKey { Id = id, Difficulty = Difficulty.NORMAL },
            BattleType = BattleType.COMPETITION,
            BattlefieldName = competition.Place,
            Waves = [new BattleConfig.WaveConfig { Enemies = [.. regions.ReadWave(competition.Enemies, competition.Level)] }],
            EventHeroes = competition.Heroes,
        });
        rules[id] = [.. Rules(competition.Traps.Keys, competition.Turns)];
    }

    /// <param name="turns">0 for as many as one likes.</param>
    public static IEnumerable<BattleSpecialRule> Rules(IEnumerable<string> traps, int turns) =>
    [
        .. traps.Select(trap => new BattleSpecialRule { Type = BattleRuleType.CREATURE_MODIFICATION, ModificatorId = trap }),
        .. turns > 0 ? [new() { Type = BattleRuleType.TURN_LIMIT, Value = turns }] : Array.Empty<BattleSpecialRule>(),
    ];

    /// <summary>What a competition's entry says.</summary>
    sealed class CompetitionFile
    {
        /// <summary>The region whose stage it has.</summary>
        public string Place { get; set; } = "";
        public int Level { get; set; }
        public string Enemies { get; set; } = "";
        public int Turns { get; set; }

        /// <summary>Those whose damage counts.</summary>
        public List<string> Heroes { get; set; } = [];

        /// <summary>Abilities that everybody in the battle gets, by their ids.</summary>
        public Dictionary<string, JObject> Traps { get; set; } = [];
    }
}

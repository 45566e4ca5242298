using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Reads the events, and makes a quest of each of their steps, and the battles that they have.</summary>
sealed class EventReader(GameConfig config, RegionReader regions, PassiveReader passives, Dictionary<string, List<BattleSpecialRule>> rules,
    Dictionary<string, List<Economy.Find>> finds)
{
    sealed class File
    {
        public List<EventReward> UsualPrizes { get; set; } = [];
        public Dictionary<string, EventPlan> Events { get; set; } = [];
    }

    public Dictionary<string, EventPlan> Read(JObject json)
    {
        var file = WorldFiles.Create<File>(json);
        foreach (var (id, plan) in file.Events)
        {
            if (plan.Prizes.Count == 0) plan.Prizes = file.UsualPrizes;
            foreach (var (index, step) in plan.Steps.Keys.Index()) config.QuestsConfig.Add(QuestId(id, index), QuestReader.Create(step, config));
            foreach (var (trap, ability) in plan.Traps) passives.Add(trap, ability, TileColor.NEUTRAL);
            foreach (var (difficulty, battles) in plan.Battles)
                foreach (var (index, waves) in battles.Waves.Index())
                {
                    var battle = CreateBattle($"{id}_{difficulty.ToString().ToLowerInvariant()}.{index + 1}", difficulty, battles, waves,
                        finds.GetValueOrDefault(id, []));
                    config.BattleActionsConfig.Configs.Add(battle);
                    plan.BattleIds.Add(battle.BattleKey.Id);
                    rules[battle.BattleKey.Id] = [.. plan.Rules.Select(rule => new BattleSpecialRule { Type = rule.Key, ModificatorId = rule.Value }),
                        .. CompetitionReader.Rules(plan.Traps.Keys, plan.Turns)];
                }
        }
        return file.Events;
    }

    BattleConfig CreateBattle(string id, Difficulty difficulty, EventPlan.BattleSet battles, string waves, List<Economy.Find> finds)
    {
        var all = waves.Split('|');
        return new()
        {
            BattleKey = new() { Id = id, Difficulty = difficulty },
            BattleType = BattleType.EVENT,
            BattlefieldName = battles.Place,
            Cost = new() { Name = "default_energy", Amount = 3 + (int)difficulty },
            Waves = [.. all.Select(wave => new BattleConfig.WaveConfig { Enemies = [.. regions.ReadWave(wave, battles.Level)] })],
            PotentialRewards = ["coin", .. finds.SelectMany(find => find.At(battles.Level))],
        };
    }

    public static string QuestId(string eventId, int step) => $"{eventId}_{step + 1}";
}

using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Makes the skill trees, which share one graph and its prices, and their passive abilities.</summary>
sealed class SkillTreeReader(PassiveReader passives, WorldTexts texts)
{
    /// <summary>All heroes have the same trees.</summary>
    public const string MainId = "heroes";

    public Dictionary<string, HeroSkillTreeConfig> Read(JObject file)
    {
        var graph = file["graph"]!.ToObject<int[][]>()!;
        var costs = file["abilityCosts"]!.ToObject<int[]>()!;
        HeroSkillTreeConfig.MainStat[] levels =
        [
            .. file["levelCosts"]!.Values<int>().Zip(file["levelPercents"]!.Values<float>())
                .Select(level => new HeroSkillTreeConfig.MainStat { UpgradeCost = level.First, IncreasePercentValue = level.Second }),
        ];
        var trees = new Dictionary<string, HeroSkillTreeConfig>();
        foreach (var (statistic, abilities) in (JObject)file["trees"]!)
        {
            var id = $"tree_{statistic}".ToLowerInvariant();
            trees.Add(id, new()
            {
                Id = id,
                MainAttribute = Enum.Parse<CreatureAttribute>(statistic),
                MaxStatLevel = levels.Length,
                MainStatsUpgrades = levels,
                AllNodes = [.. graph.Select((next, place) => new HeroSkillTreeConfig.Node
                {
                    Id = SkillTreeRules.GetAbility(id, place),
                    IconId = $"skill_{abilities![place]!["icon"]}",
                    PassiveAbilityId = AddAbility(id, place, (JObject)abilities[place]!),
                    UnlockCost = costs[place],
                    NodesUnlocking = next,
                    RequiredNodesToUnlock = [.. Enumerable.Range(0, graph.Length).Where(before => graph[before].Contains(place))],
                })],
            });
        }
        return trees;
    }

    string AddAbility(string tree, int place, JObject ability)
    {
        var id = SkillTreeRules.GetAbility(tree, place);
        passives.Add(id, ability, TileColor.NEUTRAL);
        texts.Learn(id, ability);
        return id;
    }
}

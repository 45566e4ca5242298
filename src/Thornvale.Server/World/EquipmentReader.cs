using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Makes what a team takes along: boosters, relics, and the sets of gear.</summary>
sealed class EquipmentReader(GameConfig config, SkillReader skills, PassiveReader passives, SkillLevels levels)
{
    const string Picture = "icon";

    /// <summary>What a piece for each slot is called in ids and pictures, and the statistics that it may have first.</summary>
    static readonly (GearSlotType Slot, string Name, Statistics[] Main)[] Slots =
    [
        (GearSlotType.WEAPON, "weapon", [Statistics.ATTACK]),
        (GearSlotType.HEAD, "helmet", [Statistics.HEALTH]),
        (GearSlotType.ARMOR, "armor", [Statistics.DEFENSE]),
        (GearSlotType.GLOVES, "gloves", [Statistics.CRI_CHANCE, Statistics.CRI_DAMAGE, Statistics.ATTACK, Statistics.HEALTH, Statistics.DEFENSE]),
        (GearSlotType.SHOES, "boots", [Statistics.SPEED, Statistics.ATTACK, Statistics.HEALTH, Statistics.DEFENSE]),
        (GearSlotType.OFF_HAND, "amulet", [Statistics.ACCURACY, Statistics.RESISTANCE, Statistics.ATTACK, Statistics.HEALTH, Statistics.DEFENSE]),
    ];

    /// <summary>The first three slots give points, the others shares where the statistic has both.</summary>
    const int SlotsWithPoints = 3;

    /// <summary>A potion is drunk whole: it has a skill, but no levels.</summary>
    public void AddBooster(string id, JObject json)
    {
        var skillId = $"booster_{id}";
        levels.Add(skillId, json, false, (levelId, content) => skills.Add(levelId, content["skill"]!, $"item_{json[Picture] ?? id}_icon", TileColor.NEUTRAL));
        var record = Without(json, "skill", Picture);
        record["BoosterConfigId"] = id;
        record["BoosterIconId"] = json[Picture] ?? id;
        record["SkillConfigId"] = skillId;
        config.BoostersConfig.Boosters.Add(WorldFiles.Create<BoosterConfig>(record));
    }

    /// <summary>A relic is a passive ability that grows.</summary>
    public void AddRelic(string id, JObject json)
    {
        var ability = new JObject((JObject)json["ability"]!) { [Picture] = "awaken" };
        levels.Add($"relic_{id}", ability, true, (levelId, level) => passives.Add(levelId, level, TileColor.NEUTRAL));
        var record = Without(json, "ability");
        record["RelicId"] = id;
        record["Name"] = id;
        record["Icon"] = $"relic_{id}";
        record["PassiveEffectId"] = $"relic_{id}";
        config.RelicsConfig.Relics.Add(WorldFiles.Create<RelicConfig>(record));
    }

    /// <summary>A set has a piece for every slot. Wearing enough of them gives a statistic or a passive ability.</summary>
    public void AddGearSet(string id, JObject json)
    {
        var set = new GearSetConfig { SetConfigId = id, ItemsRequired = (int)json["pieces"]! };
        if (json["ability"] is JObject ability)
        {
            passives.Add($"set_{id}", ability, TileColor.NEUTRAL);
            set.SetEffect.Add(new() { EffectType = GearSetConfig.EffectType.PASSIVE, Effect = $"set_{id}" });
        }
        else
        {
            var bonus = json.Properties().Last();
            var statistic = Enum.Parse<Statistics>(bonus.Name, true);
            bool isCritical = statistic is Statistics.CRI_CHANCE or Statistics.CRI_DAMAGE; // these are shares already, and grow by more of them
            set.SetEffect.Add(new()
            {
                EffectType = GearSetConfig.EffectType.STAT,
                Stat = new StatModifier { ModificationType = isCritical ? ModificationType.ADD : ModificationType.FACTOR, Statistics = statistic },
                Value = (float)bonus.Value / (isCritical ? 100 : 1),
            });
        }
        config.GearSetConfig.Add(set);
        foreach (var (index, (slot, name, main)) in Slots.Index())
        {
            config.GearConfig.Add(new GearSetModification
            {
                GearConfigId = $"{id}_{name}",
                Set = id,
                SlotType = slot,
                PossibleMainStats = [.. main.Select(stat => Find(stat, asPoints: index < SlotsWithPoints))],
                PossibleAdditionalStats = [.. config.GearStatsConfig.Select(stat => stat.StatModification)],
            });
        }
    }

    /// <summary>What heroes of a class look for when gear is chosen for them, as points and as a share.</summary>
    public void AddClass(CreatureClass creatureClass, Dictionary<Statistics, float> weights) => config.AutoEquipConfig.Add(creatureClass,
    [
        .. config.GearStatsConfig.Select(stat => stat.StatModification).Where(stat => weights.ContainsKey(stat.Statistics))
            // nobody does better than always
            .Select(stat => new AutoEquipConfig.Entry { Stat = stat, Weight = weights[stat.Statistics], Limit = stat.Statistics == Statistics.CRI_CHANCE ? 1 : -1 }),
    ]);

    StatModifier Find(Statistics stat, bool asPoints)
    {
        var kinds = config.GearStatsConfig.Select(entry => entry.StatModification).Where(modifier => modifier.Statistics == stat).ToArray();
        return Array.Find(kinds, modifier => modifier.ModificationType == ModificationType.ADD == asPoints) ?? kinds[0];
    }

    static JObject Without(JObject json, params string[] members) => new(json.Properties().Where(member => !members.Contains(member.Name)));
}

using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>
/// Makes creatures from what the roster says of them, the profile of their kind, and their own file: an active skill, passive abilities, and where their
/// statistics differ.
/// </summary>
sealed class CreatureReader(GameConfig config, Profiles profiles, SkillReader skills, PassiveReader passives, SkillLevels levels)
{
    /// <summary>How well a creature plays by itself. Heroes always know whom a skill is for: nobody wants to see the healthy healed beside the dying.</summary>
    const float HeroSkill = 0.9f;
    const float EnemySkill = 0.75f;

    public void Add(JObject entry, JObject file, CreatureSize size, bool isHero)
    {
        var creature = new CreatureConfig
        {
            CreatureConfigId = (string)entry["id"]!,
            AppearanceId = (string)entry["id"]!,
            FamilyId = (string?)entry["family"] ?? (string)entry["id"]!,
            Color = Read<TileColor>(entry, "color"),
            Faction = Read<CreatureFaction>(entry, "faction"),
            Class = Read<CreatureClass>(entry, "class"),
            Rarity = Read<CreatureRarity>(entry, "rarity"),
            Size = size,
            OptimalTileTargetChance = isHero ? HeroSkill : EnemySkill,
            OptimalTileMatchChance = isHero ? HeroSkill : EnemySkill,
            OptimalSkllTargetChance = isHero || NamesTarget(file) ? 1 : EnemySkill,
        };
        if (isHero && creature.Color is < TileColor.RED or >= TileColor.NEUTRAL)
            throw new InvalidDataException(
                $"{creature.CreatureConfigId} is {creature.Color}, but heroes are red, green, blue, yellow or purple: no dust awakens others.");
        creature.BaseAscension = (int)creature.Rarity;
        SetStatistics(creature, file["stats"] as JObject, isHero);
        AddSkill(creature, file, isHero);
        creature.PassiveAbilities = [.. AddPassives(creature, file, isHero)];
        if (isHero)
            creature.LeaderSkillConfigId = AddLeaderSkill(creature);
        config.CreaturesConfig.Creatures.Add(creature);
    }

    /// <summary>The card says whom the skill is for, "the weakest hero" say, and the player counts on it.</summary>
    static bool NamesTarget(JObject file) => file.SelectTokens("skill..prefer").Any();

    static T Read<T>(JObject entry, string name) where T : struct, Enum => Enum.Parse<T>((string)entry[name]!);

    void SetStatistics(CreatureConfig creature, JObject? own, bool isHero)
    {
        var stats = profiles.Base
            .With(profiles.Classes.GetValueOrDefault(creature.Class))
            .With(profiles.Rarities.GetValueOrDefault(creature.Rarity))
            .With(profiles.Colors.GetValueOrDefault(creature.Color))
            .With(profiles.Sizes.GetValueOrDefault(creature.Size))
            .With(isHero ? null : profiles.Enemies)
            .With(own == null ? null : WorldFiles.Create<Profiles.Statistics>(own));
        var growth = profiles.Growth(1, creature.BaseAscension);
        creature.BaseHealth = (int)(stats.Health * growth);
        creature.BaseAttack = (int)(stats.Attack * growth);
        creature.BaseDefense = (int)(stats.Defense * growth);
        creature.SpeedGainFactor = MathF.Round(stats.Speed);
        creature.ManaGainFactor = MathF.Round(stats.Mana);
        creature.CriticalChanceFactor = MathF.Round(stats.CriticalChance, 2);
        creature.CriticalDamageFactor = MathF.Round(stats.CriticalDamage, 2);
        creature.BaseResistance = stats.Resistance;
        creature.BaseAccuracy = stats.Accuracy;
    }

    void AddSkill(CreatureConfig creature, JObject file, bool isHero)
    {
        if (file["skill"] is not { } skill)
            return;
        creature.SkillConfigId = creature.CreatureConfigId;
        var icon = $"skill_{file["icon"] ?? throw new InvalidDataException($"{creature.CreatureConfigId} has a skill without an icon.")}";
        levels.Add(creature.CreatureConfigId, new JObject { ["skill"] = skill }, isHero, (id, level) =>
            skills.Add(id, level["skill"]!, icon, creature.Color, creature.Rarity));
    }

    IEnumerable<string> AddPassives(CreatureConfig creature, JObject file, bool isHero)
    {
        var number = 0;
        foreach (var passive in file["passives"]?.Cast<JObject>() ?? [])
        {
            var id = $"{creature.CreatureConfigId}_passive{(++number == 1 ? "" : $"_{number}")}";
            levels.Add(id, passive, isHero, (levelId, level) => passives.Add(levelId, level, creature.Color, creature.Rarity));
            yield return id;
        }
        if (profiles.SizeAbilities.GetValueOrDefault(creature.Size) is not { } shared)
            yield break;
        var sharedId = $"size_{creature.Size}".ToLowerInvariant();
        if (config.PassiveAbilitiesConfig.GetConfig(sharedId) == null)
            passives.Add(sharedId, shared, TileColor.NEUTRAL);
        yield return sharedId;
    }

    /// <summary>A leader raises one statistic of everybody who has its colour. Leaders of one kind share the ability.</summary>
    string AddLeaderSkill(CreatureConfig creature)
    {
        var statistic = profiles.LeaderStatistics[creature.Class];
        var color = creature.Color.ToString().ToLowerInvariant();
        var id = $"leader_{color}_{statistic}_{(int)creature.Rarity}";
        if (config.PassiveAbilitiesConfig.GetConfig(id) != null)
            return id;
        // These two are counted in points.
        var strength = profiles.LeaderStrengths[creature.Rarity] * (statistic is "accuracy" or "resistance" ? 100 : 1);
        passives.Add(id, new JObject
        {
            ["icon"] = "leader", ["category"] = "add_mod", ["condition"] = $"target.color.{color}", ["mods"] = new JObject { [statistic] = strength },
        }, creature.Color, creature.Rarity);
        return id;
    }
}

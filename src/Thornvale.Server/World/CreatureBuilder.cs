namespace Thornvale.Server.World;

/// <summary>Makes creatures with the statistics that their level and ascension give them.</summary>
public sealed class CreatureBuilder
{
    public const int MaxAscension = 6;
    public const int LevelsPerAscension = 10;

    readonly GameConfig _config;
    readonly Profiles _profiles;

    internal CreatureBuilder(GameConfig config, Profiles profiles) => (_config, _profiles) = (config, profiles);

    /// <summary>How fast creatures grow, with their level and with their ascension.</summary>
    public (float PerLevel, float PerAscension) Growth => (_profiles.GrowthPerLevel, _profiles.GrowthPerAscension);

    /// <summary>The ascension that a creature needs for a level.</summary>
    public static int AscensionFor(int level) => Math.Clamp((level - 1) / LevelsPerAscension + 1, 1, MaxAscension);

    /// <summary>A creature as battles list it.</summary>
    public static CreatureDescription Describe(CreatureConfig creature, int level) => new()
    {
        CreatureConfigId = creature.CreatureConfigId,
        AppearanceId = creature.AppearanceId,
        Color = creature.Color,
        Rarity = creature.Rarity,
        Size = creature.Size,
        Level = level,
        Ascension = AscensionFor(level),
    };

    /// <param name="skillLevel">The level of the creature's skills, for those that have levels; from 1.</param>
    public Creature Build(string creatureId, int instanceId, int level, int ascension, int skillLevel = 1)
    {
        var creature = new SimpleHero { Id = instanceId, CreatureConfigId = creatureId, Level = level, Ascension = ascension }
            .ToCreature(_config.CreaturesConfig);
        creature.SkillLevel = creature.PassiveSkillLevel = skillLevel - 1;
        SetOwnValues(creature);
        return creature;
    }

    /// <summary>What a creature has by itself: statistics by level and ascension, and its skills at their levels, which its record counts from 0.</summary>
    public void SetOwnValues(Creature creature)
    {
        var config = _config.CreaturesConfig.GetCreatureConfig(creature.CreatureConfigId)
            ?? throw new KeyNotFoundException($"There is no creature \"{creature.CreatureConfigId}\".");
        creature.FamilyId = config.FamilyId;
        creature.OptimalSkllTargetChance = config.OptimalSkllTargetChance;
        // The configuration has the statistics with which the creature begins.
        var isEnemy = config.LeaderSkillConfigId.Length == 0; // only heroes can lead
        var haste = isEnemy ? _profiles.HasteOf(config.Size, creature.Level) : (Health: 1, Attack: 1);
        var growth = GrowthAt(creature.Level);
        var nextLevel = GrowthAt(creature.Level + 1) - growth;
        creature.Health = creature.StartHealth = (int)(config.BaseHealth * growth * haste.Health);
        creature.Attack = (int)(config.BaseAttack * growth * haste.Attack);
        creature.Defense = (int)(config.BaseDefense * growth);
        creature.StatsIncrease = new()
        {
            HealthIncrease = config.BaseHealth * nextLevel, AttackIncrease = config.BaseAttack * nextLevel, DefenseIncrease = config.BaseDefense * nextLevel,
        };
        creature.CriticalChanceFactor = config.CriticalChanceFactor;
        creature.CriticalDamageFactor = config.CriticalDamageFactor;
        creature.SpeedGainFactor = config.SpeedGainFactor;
        creature.ManaGainFactor = config.ManaGainFactor;
        creature.Resistance = config.BaseResistance;
        creature.Accuracy = config.BaseAccuracy;
        creature.SkillConfigId = AtLevel(config.SkillConfigId, creature.SkillLevel + 1);
        creature.PassiveAbilities = Array.ConvertAll(config.PassiveAbilities, ability => AtLevel(ability, creature.PassiveSkillLevel + 1));
        creature.Power = PowerOf(creature);

        float GrowthAt(int level) => _profiles.Growth(level, creature.Ascension, isEnemy) / _profiles.Growth(1, config.BaseAscension);
    }

    public static int PowerOf(Creature creature) => (int)(creature.Health * 0.25f + creature.Attack * 3 + creature.Defense * 2);

    string AtLevel(string id, int level) =>
        _config.SkillsLevelsConfig.GetLevelsSkillConfig(id) is { } levels ? levels.GetSkillIdForLevel(Math.Clamp(level, 1, levels.MaxLevel)) : id;
}

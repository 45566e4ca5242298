using Thornvale.Core.Model.Config;

namespace Thornvale.Core.Model.State;

/// <summary>A hero in short: what differs from its configuration.</summary>
public class SimpleHero
{
    public int Id { get; set; }
    public string CreatureConfigId { get; set; } = "";
    public int Level { get; set; }
    public int Ascension { get; set; }
    public int Awakening { get; set; }
    public string LeveledActiveSkillId { get; set; } = "";
    public string[] LeveledPassiveSkills { get; set; } = [];
    public CreatureRelic? Relic { get; set; }
    public int BloodStars { get; set; }

    /// <summary>The hero with the statistics of its configuration. Fails for a hero that the configuration does not know.</summary>
    public virtual Creature ToCreature(CreaturesConfig creatures)
    {
        var config = creatures.GetCreatureConfig(CreatureConfigId) ?? throw new KeyNotFoundException($"There is no creature \"{CreatureConfigId}\".");
        return new()
        {
            Id = Id,
            CreatureConfigId = CreatureConfigId,
            Level = Level,
            Ascension = Ascension,
            Awakening = Awakening,
            Relic = Relic,
            BloodStars = BloodStars,
            AppearanceId = config.AppearanceId,
            Color = config.Color,
            Rarity = config.Rarity,
            Size = config.Size,
            Class = config.Class,
            FamilyId = config.FamilyId,
            StartHealth = config.BaseHealth,
            Health = config.BaseHealth,
            Attack = config.BaseAttack,
            Defense = config.BaseDefense,
            CriticalDamageFactor = config.CriticalDamageFactor,
            CriticalChanceFactor = config.CriticalChanceFactor,
            SpeedGainFactor = config.SpeedGainFactor,
            ManaGainFactor = config.ManaGainFactor,
            Resistance = config.BaseResistance,
            Accuracy = config.BaseAccuracy,
            SkillConfigId = config.SkillConfigId,
            PassiveAbilities = config.PassiveAbilities,
            LeaderSkillConfigId = config.LeaderSkillConfigId,
            OptimalTileTargetChance = config.OptimalTileTargetChance,
            OptimalTileMatchChance = config.OptimalTileMatchChance,
            OptimalSkllTargetChance = config.OptimalSkllTargetChance,
        };
    }
}

/// <summary>The statistics that the server has computed for a hero.</summary>
public class CreatureData
{
    public int Health { get; set; }
    public int Attack { get; set; }
    public int Defense { get; set; }
    public float CriticalDamageFactor { get; set; }
    public float CriticalChanceFactor { get; set; }
    public float SpeedGainFactor { get; set; }
    public float ManaGainFactor { get; set; }
    public int Resistance { get; set; }
    public int Accuracy { get; set; }
    public string SkillConfigId { get; set; } = "";
    public string[] PassiveAbilities { get; set; } = [];
    public int SkillLevel { get; set; }
    public int PassiveSkillLevel { get; set; }
}

/// <summary>An opponent's hero.</summary>
public class PvpSimpleHero : SimpleHero
{
    public CreatureData? CreatureData { get; set; }
    public Stats EquipmentStats { get; set; }

    public override Creature ToCreature(CreaturesConfig creatures)
    {
        var creature = base.ToCreature(creatures);
        if (CreatureData is not { } data) return creature;
        creature.StartHealth = creature.Health = data.Health;
        creature.Attack = data.Attack;
        creature.Defense = data.Defense;
        creature.CriticalDamageFactor = data.CriticalDamageFactor;
        creature.CriticalChanceFactor = data.CriticalChanceFactor;
        creature.SpeedGainFactor = data.SpeedGainFactor;
        creature.ManaGainFactor = data.ManaGainFactor;
        creature.Resistance = data.Resistance;
        creature.Accuracy = data.Accuracy;
        creature.SkillConfigId = data.SkillConfigId;
        creature.SkillLevel = data.SkillLevel;
        creature.PassiveAbilities = data.PassiveAbilities;
        creature.PassiveSkillLevel = data.PassiveSkillLevel;
        creature.EquipmentStats = EquipmentStats;
        return creature;
    }

    public SimpleHero ToSimpleHero() => this;
}

/// <summary>A hero in a guild war's team.</summary>
public class GuildWarHero : SimpleHero
{
    public CreatureData? CreatureData { get; set; }
    public GuildWarHeroEquipment? Equipment { get; set; }

    public static GuildWarHero FromCreature(Creature creature) => new()
    {
        Id = creature.Id,
        CreatureConfigId = creature.CreatureConfigId,
        Level = creature.Level,
        Ascension = creature.Ascension,
        Awakening = creature.Awakening,
        Relic = creature.Relic,
        BloodStars = creature.BloodStars,
    };
}

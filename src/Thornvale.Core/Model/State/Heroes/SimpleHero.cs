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

using System.ComponentModel;

namespace Thornvale.Core.Model.State;

/// <summary>A hero, enemy or titan as the server describes it. The statistics are final: they contain all bonuses.</summary>
public class Creature
{
    public int Id { get; set; }
    public int StorageIndex { get; set; }
    public string CreatureConfigId { get; set; } = "";
    public string AppearanceId { get; set; } = "";
    public TileColor Color { get; set; }
    public int Experience { get; set; }
    public int Ascension { get; set; }
    public int Level { get; set; }
    public int Power { get; set; }
    public int Awakening { get; set; }
    public CreatureRarity Rarity { get; set; }
    public CreatureSize Size { get; set; }
    public CreatureClass Class { get; set; }
    public string FamilyId { get; set; } = "";

    /// <summary>The health with which the creature enters a battle.</summary>
    public int StartHealth { get; set; }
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
    public int SkillLevel { get; set; }
    public string[] PassiveAbilities { get; set; } = [];
    public int PassiveSkillLevel { get; set; }
    public string LeaderSkillConfigId { get; set; } = "";
    public float OptimalTileTargetChance { get; set; }
    public float OptimalTileMatchChance { get; set; }
    public float OptimalSkllTargetChance { get; set; }
    public int LastUsed { get; set; }
    public CapturingFeature[] LockedBy { get; set; } = [];
    public CreatureStatsUpdate StatsIncrease { get; set; }
    public Equipment Equipment { get; set; }
    public Stats EquipmentStats { get; set; }
    public Stats CrystaliumStats { get; set; }
    public Stats AwakeningStats { get; set; }
    public Stats SkillTreeStats { get; set; }
    public CreatureRelic? Relic { get; set; }

    /// <summary>The gear sets in effect.</summary>
    public string[] ActiveSets { get; set; } = [];

    [DefaultValue(0f), JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public float ScaleMultiplier { get; set; } = 1;
    public float VitalBarWidthScaleMultiplier { get; set; }
    public int BloodStars { get; set; }
    public string MainSkillTreeId { get; set; } = "";
    public SkillTree[] SkillTrees { get; set; } = [];

    public Creature Clone() => (Creature)MemberwiseClone();
}

public class CreatureRelic
{
    public int Id { get; set; }
    public int Level { get; set; }
    public string ConfigId { get; set; } = "";
}

public class SkillTree
{
    public string Id { get; set; } = "";
    public int MainStatLevel { get; set; }
    public List<int> OwnedNodes { get; set; } = [];
}

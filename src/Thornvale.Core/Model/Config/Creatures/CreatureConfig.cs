namespace Thornvale.Core.Model.Config;

/// <summary>The static data of a hero, boss or titan.</summary>
public class CreatureConfig
{
    public string CreatureConfigId { get; set; } = "";
    public string AppearanceId { get; set; } = "";
    public string Name { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
    public CreatureSize Size { get; set; }
    public TileColor Color { get; set; }
    public CreatureClass Class { get; set; }
    public CreatureFaction Faction { get; set; }
    public float CriticalDamageFactor { get; set; }
    public float CriticalChanceFactor { get; set; }
    public float SpeedGainFactor { get; set; }
    public float ManaGainFactor { get; set; }
    public int BaseAscension { get; set; }
    public int BaseResistance { get; set; }
    public int BaseAccuracy { get; set; }
    public int BaseDefense { get; set; }
    public int BaseAttack { get; set; }
    public int BaseHealth { get; set; }

    /// <summary>Creatures with the same family are variants of one another.</summary>
    public string FamilyId { get; set; } = "";
    public string SkillConfigId { get; set; } = "";
    public string LeaderSkillConfigId { get; set; } = "";
    public string[] PassiveAbilities { get; set; } = [];
    public float OptimalTileTargetChance { get; set; }
    public float OptimalTileMatchChance { get; set; }

    /// <summary>Spelled as the server spells it.</summary>
    public float OptimalSkllTargetChance { get; set; }
}

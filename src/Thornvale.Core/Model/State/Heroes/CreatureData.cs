namespace Thornvale.Core.Model.State;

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

    public void ApplyTo(Creature creature)
    {
        creature.StartHealth = creature.Health = Health;
        creature.Attack = Attack;
        creature.Defense = Defense;
        creature.CriticalDamageFactor = CriticalDamageFactor;
        creature.CriticalChanceFactor = CriticalChanceFactor;
        creature.SpeedGainFactor = SpeedGainFactor;
        creature.ManaGainFactor = ManaGainFactor;
        creature.Resistance = Resistance;
        creature.Accuracy = Accuracy;
        creature.SkillConfigId = SkillConfigId;
        creature.SkillLevel = SkillLevel;
        creature.PassiveAbilities = PassiveAbilities;
        creature.PassiveSkillLevel = PassiveSkillLevel;
    }
}

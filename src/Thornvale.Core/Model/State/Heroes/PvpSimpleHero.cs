namespace Thornvale.Core.Model.State;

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

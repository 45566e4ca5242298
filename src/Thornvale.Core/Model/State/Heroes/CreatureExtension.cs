using System.Numerics;

namespace Thornvale.Core.Model.State;

/// <summary>A creature's own statistics: the final values without the bonuses of gear, crystalium, awakening and skill tree.</summary>
public static class CreatureExtension
{
    public static int BaseHealth(this Creature creature) => creature.Health - creature.Bonus(stats => stats.Health);

    public static int BaseAttack(this Creature creature) => creature.Attack - creature.Bonus(stats => stats.Attack);

    public static int BaseDefense(this Creature creature) => creature.Defense - creature.Bonus(stats => stats.Defense);

    public static float BaseCriticalDamageFactor(this Creature creature) => creature.CriticalDamageFactor - creature.Bonus(stats => stats.CriticalDamageFactor);

    public static float BaseCriticalChanceFactor(this Creature creature) => creature.CriticalChanceFactor - creature.Bonus(stats => stats.CriticalChanceFactor);

    public static float BaseSpeedGainFactor(this Creature creature) => creature.SpeedGainFactor - creature.Bonus(stats => stats.SpeedGainFactor);

    public static float BaseManaGainFactor(this Creature creature) => creature.ManaGainFactor - creature.Bonus(stats => stats.ManaGainFactor);

    public static int BaseResistance(this Creature creature) => creature.Resistance - creature.Bonus(stats => stats.Resistance);

    public static int BaseAccuracy(this Creature creature) => creature.Accuracy - creature.Bonus(stats => stats.Accuracy);

    public static float GetBaseStat(this Creature creature, Statistics stat) => stat switch
    {
        Statistics.HEALTH => creature.BaseHealth(),
        Statistics.ATTACK => creature.BaseAttack(),
        Statistics.DEFENSE => creature.BaseDefense(),
        Statistics.SPEED => creature.BaseSpeedGainFactor(),
        Statistics.RESISTANCE => creature.BaseResistance(),
        Statistics.ACCURACY => creature.BaseAccuracy(),
        Statistics.CRI_CHANCE => creature.BaseCriticalChanceFactor(),
        Statistics.CRI_DAMAGE => creature.BaseCriticalDamageFactor(),
        _ => 0,
    };

    static T Bonus<T>(this Creature creature, Func<Stats, T> of) where T : INumber<T> =>
        of(creature.EquipmentStats) + of(creature.CrystaliumStats) + of(creature.AwakeningStats) + of(creature.SkillTreeStats);
}

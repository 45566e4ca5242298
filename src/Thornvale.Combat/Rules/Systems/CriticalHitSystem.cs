/*
 * Rolls for critical hits and computes their damage factor, both shifted by colour affinity
 * through ByAffinity.
 */
namespace Thornvale.Combat.Rules;

/// <summary>Critical hits, which come easier and hit harder against a weaker colour.</summary>
public static class CriticalHitSystem
{
    /// <summary>
    /// The comparison is strict: a roll equal to the chance is no critical hit.
    /// </summary>
    public static bool IsCriticalHit(float criticalChance, IBattleRandom random) => random.NextFloat() < criticalChance;

    public static bool IsCriticalHit(CreatureBattleState attacker, CreatureBattleState target, BattlefieldConfig config, IBattleRandom random) =>
        IsCriticalHit(ByAffinity(attacker, target, attacker.CriticalChance, config.ColorAffinityCriticalChanceModification), random);

    public static float CalculateCriticalDamageFactor(CreatureBattleState attacker, CreatureBattleState target, BattlefieldConfig config) =>
        ByAffinity(attacker, target, attacker.CriticalDamageFactor, config.ColorAffinityCriticalDamageModification);

    /// <summary>
    /// With a value of 0.2 and a modification of 0.1, an affinity of 1 gives 0.3 and -1 gives 0.1.
    /// The result stops at 0, while neutral colours return the value untouched.
    /// </summary>
    static float ByAffinity(CreatureBattleState attacker, CreatureBattleState target, float value, float modification)
    {
        var affinity = attacker.CreatureColor.AffinityTo(target.CreatureColor);
        return affinity == 0 ? value : Math.Max(0, value + affinity * modification);
    }
}
